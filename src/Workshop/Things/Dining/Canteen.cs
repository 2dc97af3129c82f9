/*
 * Draws the furniture and food of a buffet and a grill restaurant, each method adding its shapes
 * to the given model around the origin. HotCounter, DrinkRow and Island first draw a counter
 * through Counters and then set things on its top, so their heights must agree with the counter's.
 * Where a width is given, it mostly decides how many pieces fit or how far apart they stand. No
 * state is kept between calls; LargeMenuBoard merely draws MenuBoard at a larger scale.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>Buffet and steak house.</summary>
public static class Canteen
{
    /// <param name="served">Every third place is kept free for a dish that waits for its waiter.</param>
    public static void HotCounter(Model model, float width, float depth, Tones tones, int kind, bool served = false)
    {
        Counters.Counter(model, width, depth, tones);
        // The cast rounds down, so each place is at least as wide as the divisor, except where the
        // minimum of two applies. A width of 2.6 gives 4 places of 0.65, the first centred at
        // -0.975; with served it gives 3 wider ones.
        int count = Math.Max(2, (int)(width / (served ? 0.67f : 0.62f)));
        for (int i = 0; i < count; i++)
        {
            float x = -width / 2 + (i + 0.5f) * width / count;
            // Tested before the kind, so a free place stays free whatever is served. The first is
            // the second place, then the fifth, and it gets only a thin mat in the trim colour.
            if (served && i % 3 == 1)
                model.Box(x, CounterTop, 0, width / count - 0.06f, 0.02f, depth - 0.16f, 0.008f, Material.Clay(tones.Trim));
            else if (kind == 0)
            {
                // The seven pieces fill a grid of three columns by integer division: two full
                // rows, then one piece alone in the third. One colour serves the whole pan, and
                // the six colours start again at the seventh place.
                model.Box(x, CounterTop, 0, width / count - 0.08f, 0.07f, depth - 0.2f, 0.025f, Steel);
                for (int k = 0; k < 7; k++)
                    model.Ball(
                        x + (k % 3 - 1) * 0.13f,
                        CounterTop + 0.085f + 0.02f * (k % 2),
                        (k / 3 - 1) * 0.15f,
                        0.075f,
                        0.05f,
                        0.07f,
                        Material.Glaze(new[] { "#e88b3a", "#e2574c", "#7cc04e", "#ffcf5a", "#c97b3d", "#ffe9b0" }[i % 6])
                    );
            }
            else if (kind == 1)
                Kitchen.Dish(model, x, CounterTop, 0, i % 2 == 0 ? 1 : 2);
            else
            {
                // Taken for each kind other than 0 and 1. Here k / 3 is a whole number, 0 or 1,
                // before 0.5 is taken off, so the two rows lie at -0.1 and 0.1, and each row has
                // its own colour.
                model.Box(x, CounterTop, 0, width / count - 0.06f, 0.06f, depth - 0.18f, 0.02f, Material.Glaze("#dff6fb"));
                for (int k = 0; k < 6; k++)
                    model.Ball(
                        x + (k % 3 - 1) * 0.12f,
                        CounterTop + 0.08f,
                        (k / 3 - 0.5f) * 0.2f,
                        0.075f,
                        0.06f,
                        0.075f,
                        Material.Glaze(new[] { "#7cc04e", "#e2574c", "#a5d86a", "#ffd35c", "#8f5fb8" }[(i + k / 3) % 5])
                    );
            }
        }
        // the shelf of glass over the food
        foreach (int side in Sides)
            model.Rod(
                side * (width / 2 - 0.08f),
                CounterTop,
                -depth / 2 + 0.12f,
                side * (width / 2 - 0.08f),
                CounterTop + 0.42f,
                -depth / 2 + 0.12f,
                0.025f,
                Brass
            );
        // The shelf is 0.445 high at its top, so it covers the ends of the posts at 0.42. It
        // reaches further over the food than behind the posts. Only kind 0 gets a glowing one.
        model.Box(
            0,
            CounterTop + 0.40f,
            -depth / 2 + 0.18f,
            width,
            0.045f,
            0.26f,
            0.02f,
            kind == 0 ? Material.Light("#ffc98a", 0.55f) : CaseGlass
        );
    }

    /// <summary>Low, so that the island behind it is still seen.</summary>
    public static void DrinkRow(Model model, float width, float depth)
    {
        // Given to the counter and used again as the base of the glasses; the two must stay the
        // same, or the glasses float or sink.
        const float Height = 0.4f;
        Counters.Counter(model, width, depth, Tones.Of("#f0705f", "#fff1d8"), Height);
        // The last glass stands at least 0.08 from the end, just more than its rim of 0.05 * 1.4 =
        // 0.07, so a new size or spacing must be checked against that. Three neighbours share a
        // colour before the next is taken.
        for (int i = 0; i < (int)(width / 0.22f); i++)
            Dining.Drink(model, -width / 2 + 0.14f + i * 0.22f, Height, i % 2 * 0.24f - 0.08f, Bright[i / 3 % 7], 1.4f);
    }

    /// <summary>
    /// The bowls start from the left and the machine stands right of the middle, both placed by
    /// width but with fixed sizes. Below a width of about 1.75 the last bowl runs into the machine.
    /// </summary>
    public static void Island(Model model, float width, float depth)
    {
        Counters.Counter(model, width, depth, Tones.Of("#3fb0ac", "#fff1d8"));
        model.Box(width * 0.26f, CounterTop, 0, 0.62f, 0.42f, 0.36f, 0.07f, Material.Glaze("#ff9fb8"));
        model.Box(width * 0.26f, CounterTop + 0.42f, 0, 0.5f, 0.08f, 0.3f, 0.03f, White);
        foreach (int side in Sides)
        {
            model.Rod(
                width * 0.26f + side * 0.14f,
                CounterTop + 0.26f,
                0.18f,
                width * 0.26f + side * 0.14f,
                CounterTop + 0.18f,
                0.22f,
                0.03f,
                Steel
            );
            // The cone shares its x with the spout above, and its white top ends at 0.16, just
            // under the spout's end at 0.18.
            model.Can(width * 0.26f + side * 0.14f, CounterTop, 0.24f, 0.02f, 0.08f, 0.01f, Material.Clay("#e0a050"), 0.045f);
            model.Ball(width * 0.26f + side * 0.14f, CounterTop + 0.11f, 0.24f, 0.05f, White);
        }
        // The colours below are picked by i without a remainder, so a fourth bowl needs a fourth
        // colour.
        for (int i = 0; i < 3; i++)
        {
            float x = -width * 0.38f + i * 0.34f;
            model.Ball(x, CounterTop + 0.06f, 0, 0.13f, 0.07f, 0.13f, White);
            model.Ball(x, CounterTop + 0.11f, 0, 0.10f, 0.06f, 0.10f, Material.Glaze(new[] { "#e2574c", "#7a4424", "#8fd36b" }[i]));
        }
    }

    public static void LargeMenuBoard(Model model)
    {
        using (model.At(0, 0, 0, 0, 0, 0, 1.15f))
            MenuBoard(model);
    }

    public static void FlowerArch(Model model, float width)
    {
        foreach (int side in Sides)
        {
            model.Box(side * (width / 2 + 0.02f), 0, 0, 0.16f, 1.5f, 0.18f, 0.05f, Cream);
            for (int k = 0; k < 4; k++)
                model.Ball(side * (width / 2 + 0.03f), 0.3f + k * 0.33f, 0.07f, 0.11f, k % 2 == 0 ? Leaf : LeafDark);
        }
        // Ten steps of 0.314 make about half a turn, so the sine is near zero at both ends and the
        // leaves meet the posts at 1.5, with the crown at 1.82 for i = 5. The loop includes 10, or
        // the right end would stay bare.
        for (int i = 0; i <= 10; i++)
        {
            float x = -width / 2 + i * width / 10;
            float y = 1.5f + 0.32f * MathF.Sin(i * 0.314f);
            model.Ball(x, y, 0, 0.15f, i % 2 == 0 ? Leaf : LeafDark);
            if (i % 2 == 0)
                Plants.Flower(model, x, y + 0.06f, 0.12f, Bright[i % 7], 1.8f);
        }
    }

    /// <summary>On its board, with two of the things that go with it.</summary>
    public static void Steak(Model model, int kind)
    {
        model.Can(0, 0, 0, 0.2f, 0.03f, 0.012f, DarkWood);
        model.Ball(-0.02f, 0.055f, 0.04f, 0.125f, 0.05f, 0.095f, Material.Glaze(kind % 2 == 0 ? "#b5523a" : "#d9773f"));
        for (int k = 0; k < 3; k++)
            model.Rod(-0.09f + k * 0.06f, 0.097f, -0.01f, -0.06f + k * 0.06f, 0.097f, 0.09f, 0.011f, Material.Clay("#5a2a20"));
        // The two sides are neighbours in this list, so they differ. Kind 4 gives the darker meat
        // with the second and third colours. A negative kind would give a negative index and
        // throw.
        string[] sides = ["#7cc04e", "#ffcf5a", "#e2574c"];
        model.Ball(0.08f, 0.05f, -0.1f, 0.055f, 0.045f, 0.055f, Material.Glaze(sides[kind % 3]));
        model.Ball(-0.04f, 0.05f, -0.115f, 0.05f, 0.04f, 0.05f, Material.Glaze(sides[(kind + 1) % 3]));
    }

    public static void OakTable(Model model, float width, float depth)
    {
        foreach (int side in Sides)
            model.Box(side * (width / 2 - 0.18f), 0, 0, 0.13f, 0.42f, depth * 0.7f, 0.03f, DarkWood);
        // The top covers 0.39 to 0.49: the legs end inside it at 0.42, and what is laid on the
        // table starts at 0.49.
        model.Box(0, 0.39f, 0, width, 0.10f, depth, 0.04f, Material.Glaze("#c98450", Pattern.Wood, "#a8663a", 1));
        foreach (int side in Sides)
            model.Box(side * width * 0.28f, 0.49f, 0, 0.42f, 0.015f, 0.58f, 0.007f, Material.Clay("#fff1d8"));
        model.Can(0, 0.49f, 0, 0.04f, 0.16f, 0.02f, Material.Glaze("#2f6a4a"));
        model.Can(0, 0.64f, 0, 0.018f, 0.08f, 0.01f, Brass);
        model.Can(0, 0.49f, 0.26f, 0.035f, 0.02f, 0.01f, White);
        model.Ball(0, 0.575f, 0.26f, 0.045f, Material.Glaze("#a8304a"));
        model.Rod(0, 0.5f, 0.26f, 0, 0.56f, 0.26f, 0.01f, White);
    }

    public static void Grill(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width, 0.52f, depth, 0.04f, Material.Clay("#b5523f", Pattern.Checks, "#c9644d", 1.2f));
        model.Box(0, 0.50f, 0.02f, width + 0.03f, 0.07f, depth + 0.04f, 0.03f, Material.Clay("#5d4a4a"));
        model.Box(0, 0.54f, 0.02f, width - 0.4f, 0.05f, depth - 0.14f, 0.015f, Material.Light("#ff7a2a", 1));
        // Three bars are left out so that the grate keeps clear of the ends: a width of 2 gives 15
        // - 3 = 12 bars, from -0.72 to 0.71. Below 0.52 there are none.
        for (int i = 0; i < (int)(width / 0.13f) - 3; i++)
            model.Rod(
                -width / 2 + 0.28f + i * 0.13f,
                0.60f,
                -depth * 0.34f,
                -width / 2 + 0.28f + i * 0.13f,
                0.60f,
                depth * 0.38f,
                0.014f,
                Material.Clay("#4b4046")
            );
        for (int i = 0; i < (int)(width / 0.44f); i++)
        {
            float x = -width / 2 + 0.42f + i * 0.44f;
            model.Ball(x, 0.645f, 0.03f, 0.12f, 0.05f, 0.09f, Material.Glaze(i % 3 == 1 ? "#e0a050" : "#a04a32"));
        }
        // Centres at a quarter of the width and radii of a fifth keep the two hoods apart at each
        // width. The neck stays at 0.16, so the hood narrows upwards only when the width is above
        // about 0.84.
        foreach (int side in Sides)
        {
            float x = side * width * 0.25f;
            model.Can(x, 0.98f, -0.05f, width * 0.20f, 0.10f, 0.03f, Brass);
            model.Can(x, 1.05f, -0.05f, width * 0.19f, 0.34f, 0.05f, Copper, 0.16f);
            model.Can(x, 1.36f, -0.05f, 0.13f, 0.34f, 0.03f, Copper);
            model.Ring(x, 1.44f, -0.05f, 0.135f, 0.025f, Brass);
        }
    }

    public static void GlassCase(Model model, float width, float depth, float height, int kind)
    {
        model.Box(0, 0, 0, width, 0.14f, depth, 0.03f, DarkWood);
        model.Box(
            0,
            0.12f,
            -0.02f,
            width - 0.04f,
            height - 0.18f,
            depth - 0.08f,
            0.03f,
            Material.Light(kind == 0 ? "#8a4a3a" : "#5a3a34", 0.25f)
        );
        model.Box(0, height - 0.09f, 0, width + 0.02f, 0.10f, depth + 0.02f, 0.035f, DarkWood);
        foreach (int side in Sides)
            model.Box(side * (width / 2 - 0.03f), 0.1f, 0, 0.07f, height - 0.15f, depth, 0.02f, Brass);
        // Kind 0 hangs large pieces in a single row, while the other kinds stack small ones. A
        // case 1.5 wide and 1.7 high holds 3 of the first, or 5 rows of 7 of the others.
        int count = (int)((width - 0.2f) / (kind == 0 ? 0.36f : 0.17f));
        int rows = kind == 0 ? 1 : Math.Max(2, (int)(height / 0.3f));
        for (int row = 0; row < rows; row++)
        for (int i = 0; i < count; i++)
        {
            float x = -width / 2 + 0.1f + (i + 0.5f) * (width - 0.2f) / count;
            float y = 0.2f + row * (height - 0.3f) / rows;
            if (kind == 0)
            {
                model.Ball(
                    x,
                    y + height * 0.28f,
                    depth / 2 - 0.08f,
                    0.13f,
                    height * 0.22f,
                    0.07f,
                    Material.Glaze(i % 2 == 0 ? "#c9503f" : "#b5433a")
                );
                model.Ball(x, y + height * 0.24f, depth / 2 - 0.03f, 0.06f, height * 0.12f, 0.04f, Material.Glaze("#ffd9c2"));
                // The rod starts a little inside the top of the piece, which ends at y + 0.5 *
                // height, so the two stay joined up to the lid.
                model.Rod(x, y + height * 0.46f, depth / 2 - 0.08f, x, height - 0.1f, depth / 2 - 0.08f, 0.015f, Steel);
            }
            else if (kind == 1)
                using (model.At(x, y + 0.09f, depth / 2 - 0.06f, 0, 90))
                    model.Can(0, -0.04f, 0, 0.065f, 0.07f, 0.02f, Material.Glaze((i + row) % 3 == 0 ? "#8a2b3c" : "#3f7a4d"));
            else
            {
                model.Can(
                    x,
                    y,
                    depth / 2 - 0.10f,
                    0.06f,
                    0.17f,
                    0.02f,
                    Material.Light(new[] { "#e8983a", "#c9642a", "#ffcf5a" }[(i + row) % 3], 0.4f)
                );
                model.Can(x, y + 0.17f, depth / 2 - 0.10f, 0.025f, 0.06f, 0.01f, DarkWood);
            }
        }
        // Each shelf lies 0.05 below the base line of its row. The lowest row needs none, as it is
        // just above the plinth, so the loop starts at 1.
        if (kind != 0)
            for (int row = 1; row < rows; row++)
                model.Box(0, 0.15f + row * (height - 0.3f) / rows, 0.02f, width - 0.06f, 0.035f, depth - 0.03f, 0.01f, Oak);
    }

    public static void MenuBoard(Model model)
    {
        // The two boards stand 0.28 apart at the foot and lean 12 degrees towards each other, so
        // they meet at the top. Only the one on the +z side is written on.
        foreach (int side in Sides)
            using (model.At(0, 0.0f, side * 0.14f, 0, side * -12))
            {
                model.Box(0, 0.02f, 0, 0.52f, 0.74f, 0.05f, 0.02f, Oak);
                if (side > 0)
                {
                    model.Box(0, 0.10f, 0.02f, 0.42f, 0.56f, 0.04f, 0.01f, Material.Clay("#3d5a55"));
                    model.Ball(0, 0.56f, 0.045f, 0.06f, 0.04f, 0.01f, Material.Clay("#ffd35c"));
                    for (int i = 0; i < 4; i++)
                        model.Rod(
                            -0.13f,
                            0.44f - i * 0.085f,
                            0.045f,
                            0.05f + 0.04f * (i % 3),
                            0.44f - i * 0.085f,
                            0.045f,
                            0.012f,
                            Material.Clay("#fff6e6")
                        );
                }
            }
    }
}
