/*
 * Builds the furniture and dishes of a kitchen by adding primitive shapes to the caller's model,
 * in whatever frame is current there. Stove and Fridge draw one appliance of fixed size around the
 * origin, and Stoves and ColdStore repeat them in equal cells along a given width. Dish draws one
 * serving at a given point and is used here to dress the cupboard. The two counters start from the
 * shared Counters.Counter and lay their own things on CounterTop, so that call fixes the surface
 * they rely on.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>Stoves, cold stores and the counters where dishes wait.</summary>
public static class Kitchen
{
    public static void Stove(Model model)
    {
        model.Box(0, 0, 0, 0.96f, 0.70f, 0.66f, 0.05f, Material.Glaze("#e8edf0"));
        model.Box(0, 0.68f, 0, 1.0f, 0.06f, 0.70f, 0.025f, Material.Glaze("#4b5563"));
        model.Box(0, 0.12f, 0.33f, 0.74f, 0.36f, 0.04f, 0.02f, Material.Glaze("#3d4a5a"));
        model.Rod(-0.3f, 0.54f, 0.37f, 0.3f, 0.54f, 0.37f, 0.022f, Steel);
        for (int i = 0; i < 4; i++)
            model.Ball(-0.33f + i * 0.22f, 0.62f, 0.335f, 0.03f, Coral);
        model.Can(-0.23f, 0.74f, 0, 0.17f, 0.20f, 0.03f, Material.Glaze("#e2574c"));
        model.Can(-0.23f, 0.90f, 0, 0.145f, 0.05f, 0.01f, Material.Glaze("#ffb35c"));
        model.Rod(-0.42f, 0.88f, 0, -0.04f, 0.88f, 0, 0.025f, Walnut);
        // The second can is cut out of the first. It starts 0.03 above the pan's base, which
        // leaves a floor, and ends at 0.87, above the rim at 0.82, so that the pan is open at the
        // top.
        using (model.Melt(0.01f))
        {
            model.Can(0.25f, 0.74f, 0.02f, 0.15f, 0.08f, 0.02f, Steel, 0.19f);
            model.Cut().Can(0.25f, 0.77f, 0.02f, 0.13f, 0.10f, 0.02f, Steel, 0.17f);
        }
        model.Ball(0.25f, 0.77f, 0.02f, 0.10f, 0.03f, 0.10f, Material.Glaze("#ffd35c"));
        model.Rod(0.40f, 0.81f, 0.06f, 0.62f, 0.86f, 0.2f, 0.022f, Walnut);
    }

    public static void Fridge(Model model)
    {
        model.Box(0, 0.03f, 0, 0.84f, 1.42f, 0.66f, 0.08f, Material.Glaze("#8fd3d1"));
        // The lower door ends at 0.86 and the upper one starts at 0.90; the strip of body left
        // between them reads as the gap.
        model.Box(0, 0.08f, 0.32f, 0.78f, 0.78f, 0.07f, 0.03f, Material.Glaze("#a5e0dc"));
        model.Box(0, 0.90f, 0.32f, 0.78f, 0.50f, 0.07f, 0.03f, Material.Glaze("#a5e0dc"));
        model.Rod(-0.28f, 0.60f, 0.39f, -0.28f, 0.80f, 0.39f, 0.025f, Steel);
        model.Rod(-0.28f, 0.96f, 0.39f, -0.28f, 1.14f, 0.39f, 0.025f, Steel);
        model.Box(0.12f, 1.14f, 0.36f, 0.16f, 0.14f, 0.02f, 0.005f, Material.Clay("#ffd35c"));
        model.Ball(0.22f, 1.05f, 0.36f, 0.03f, Coral);
    }

    /// <summary>
    /// The point x, y, z is the middle of the dish's underside, so y must be the height of the
    /// surface it stands on.
    /// </summary>
    public static void Dish(Model model, float x, float y, float z, int kind)
    {
        // Kinds repeat after seven, so 7 looks like 0. The default branch draws kind 6 and also
        // takes negative remainders: -1 % 7 stays -1 in C#.
        switch (kind % 7)
        {
            case 0:
                model.Can(x, y, z, 0.17f, 0.02f, 0.01f, Steel);
                model.Ball(x, y + 0.02f, z, 0.155f, 0.14f, 0.155f, Steel);
                model.Ball(x, y + 0.17f, z, 0.025f, Gold);
                break;
            case 1:
                model.Can(x, y, z, 0.05f, 0.05f, 0.02f, White);
                model.Can(x, y + 0.04f, z, 0.19f, 0.03f, 0.012f, White);
                model.Can(x, y + 0.06f, z, 0.14f, 0.10f, 0.03f, Material.Clay("#f7a8b8"));
                // 1.257 is a fifth of a turn, which spreads five berries evenly round the cake.
                for (int i = 0; i < 5; i++)
                    model.Ball(x + MathF.Cos(i * 1.257f) * 0.10f, y + 0.17f, z + MathF.Sin(i * 1.257f) * 0.10f, 0.026f, Coral);
                break;
            case 2:
                model.Box(x, y, z, 0.34f, 0.04f, 0.26f, 0.015f, White);
                // Three to a row and two rows. Because a row has an odd length, alternating by i
                // also alternates between the rows and gives a checker pattern.
                for (int i = 0; i < 6; i++)
                    model.Ball(
                        x - 0.1f + i % 3 * 0.1f,
                        y + 0.06f,
                        z - 0.05f + i / 3 * 0.1f,
                        0.048f,
                        Material.Glaze(i % 2 == 0 ? "#e88b3a" : "#e2574c")
                    );
                break;
            case 3:
                model.Can(x, y, z, 0.12f, 0.12f, 0.03f, Material.Glaze("#2fa7a0"));
                model.Can(x, y + 0.09f, z, 0.10f, 0.05f, 0.01f, Material.Glaze("#ffb35c"));
                break;
            case 4:
                Dining.Drink(model, x - 0.08f, y, z, "#ff9f6b", 1.3f);
                Dining.Drink(model, x + 0.05f, y, z + 0.05f, "#ffd35c", 1.3f);
                Dining.Drink(model, x + 0.02f, y, z - 0.09f, "#8fd36b", 1.3f);
                break;
            case 5:
                model.Can(x, y, z, 0.17f, 0.03f, 0.01f, White, 0.20f);
                model.Ball(x, y + 0.04f, z, 0.15f, 0.06f, 0.15f, Material.Glaze("#7cc04e"));
                model.Ball(x + 0.05f, y + 0.08f, z, 0.04f, Material.Glaze("#e2574c"));
                model.Ball(x - 0.06f, y + 0.08f, z + 0.04f, 0.04f, Material.Glaze("#ffd35c"));
                break;
            default:
                model.Can(x, y, z, 0.16f, 0.03f, 0.01f, Oak);
                model.Ball(x - 0.03f, y + 0.06f, z, 0.10f, 0.06f, 0.07f, Material.Clay("#d99348"));
                model.Ball(x + 0.07f, y + 0.05f, z + 0.04f, 0.07f, 0.05f, 0.06f, Material.Clay("#e8b26a"));
                break;
        }
    }

    public static void FoodCounter(Model model, float width, float depth, Tones tones)
    {
        // The mats below are kept only if their outer edge, 0.33 from the middle, lies on the
        // counter. At width 3 the limit is 1.5, so -1.125 and 0.875 stay and the outer two go; all
        // four need a width above 5.91.
        Counters.Counter(model, width, depth, tones);
        // Food stands here only when it has been cooked: four mats wait for it, between piles of plates.
        // The short piece on a decoration's card has room only for those in the middle.
        foreach (float x in ((float[])[-2.625f, -1.125f, 0.875f, 2.375f]).Where(x => MathF.Abs(x) + 0.33f < width / 2))
            model.Box(x, CounterTop - 0.01f, 0, 0.66f, 0.02f, 0.46f, 0.01f, Material.Clay(tones.Accent));
        // Piles keep a wider margin of 0.5. At width 4.5 the limit is 2.25, so the right pile
        // (2.125) stands and the left one (2.375) is dropped. Plates rise by 0.035 but are 0.028
        // thick, which leaves a thin gap between them.
        foreach (float x in ((float[])[-1.875f, 1.625f]).Where(x => MathF.Abs(x) + 0.5f < width / 2))
            for (int plate = 0; plate < 4; plate++)
                model.Can(x, CounterTop + plate * 0.035f, 0, 0.11f, 0.028f, 0.01f, White, 0.17f);
        model.Can(0, CounterTop, 0, 0.09f, 0.02f, 0.01f, Walnut);
        model.Ball(0, CounterTop + 0.02f, 0, 0.075f, Gold);
        foreach (int side in Sides)
        {
            model.Can(side * (width / 2 - 0.28f), CounterTop, 0, 0.07f, 0.15f, 0.03f, White);
            Plants.Flower(model, side * (width / 2 - 0.28f), CounterTop + 0.15f, 0, "#ff6f91", 1.7f);
        }
    }

    public static void OysterBar(Model model, float width, float depth, Tones tones)
    {
        // The with expression makes a copy with two colours replaced; the caller's tones stay as
        // they were.
        Counters.Counter(model, width, depth, tones with { Accent = "#4f9fc0", Trim = "#bfe8ee" });
        model.Box(0, CounterTop, 0, width - 0.2f, 0.06f, depth - 0.16f, 0.03f, Material.Glaze("#dff6fb"));
        for (int i = 0; i < 16; i++)
        {
            // Sixteen shells have fifteen gaps between them, so dividing by 15 puts the first and
            // last exactly 0.25 from the ends. The sine scatters them in depth by up to 0.15, in
            // the same way on each call.
            float x = -width / 2 + 0.25f + i * (width - 0.5f) / 15;
            float z = 0.15f * MathF.Sin(i * 2.3f);
            model.Ball(
                x,
                CounterTop + 0.07f,
                z,
                0.055f,
                0.035f,
                0.045f,
                i % 4 == 1 ? Material.Glaze("#ffd93f")
                    : i % 4 == 3 ? Material.Glaze("#f58f7c")
                    : Material.Glaze("#efe2d2")
            );
        }
    }

    public static void KitchenCupboard(Model model, float width, float depth)
    {
        // Rounding picks the number of doors whose width comes closest to 0.75, and step then
        // fills the width exactly: width 2 gives 3 doors of about 0.667. A width under 0.375 gives
        // no doors.
        int count = (int)MathF.Round(width / 0.75f);
        float step = width / count;
        model.Box(0, 0, 0, width, 0.60f, depth - 0.06f, 0.05f, Material.Clay("#8fd0c8"));
        model.Box(0, 0.58f, 0.01f, width, 0.07f, depth, 0.03f, White);
        for (int i = 0; i < count; i++)
        {
            float x = -width / 2 + step * (i + 0.5f);
            model.Box(x, 0.10f, depth / 2 - 0.05f, step - 0.09f, 0.42f, 0.05f, 0.02f, Material.Clay("#b5e3da"));
            model.Ball(x + step * 0.3f, 0.36f, depth / 2, 0.03f, Gold);
        }
        model.Box(0, 1.02f, -depth / 2 + 0.14f, width - 0.1f, 0.05f, 0.26f, 0.02f, Oak);
        // The count alone could run past the shelf because the row starts 0.2 in, so the check on
        // x ends it early. At width 2 the count is 8, but the eighth jar would stand at 0.88,
        // beyond the limit of 0.85, and seven are drawn.
        for (int i = 0; i < (int)(width / 0.24f); i++)
        {
            float x = -width / 2 + 0.2f + i * 0.24f;
            if (x > width / 2 - 0.15f)
                break;
            model.Can(x, 1.07f, -depth / 2 + 0.14f, 0.07f, 0.13f + 0.05f * (i % 2), 0.02f, Material.Glaze(Bright[i % 7]));
        }
        // 0.65 is the top of the white worktop, 0.58 plus 0.07; change them together or the dishes
        // float or sink.
        Dish(model, -width * 0.3f, 0.65f, 0, 6);
        Dish(model, 0, 0.65f, 0.03f, 3);
        Dish(model, width * 0.3f, 0.65f, 0, 5);
    }

    public static void Stoves(Model model, float width)
    {
        // Width 3.3 gives three cells of 1.1 with centres at -1.1, 0 and 1.1. The last argument of
        // At scales a stove from 1.0 wide to 0.88, leaving room between neighbours. Below half a
        // cell, 0.55, nothing is drawn.
        int count = (int)MathF.Round(width / 1.1f);
        for (int i = 0; i < count; i++)
            using (model.At(-width / 2 + (i + 0.5f) * width / count, 0, 0, 0, 0, 0, 0.88f))
                Stove(model);
    }

    public static void ColdStore(Model model, float width)
    {
        // Same layout as Stoves with cells near 0.95: width 2 gives two fridges at -0.5 and 0.5,
        // at full size.
        int count = (int)MathF.Round(width / 0.95f);
        for (int i = 0; i < count; i++)
            using (model.At(-width / 2 + (i + 0.5f) * width / count, 0, 0))
                Fridge(model);
    }
}
