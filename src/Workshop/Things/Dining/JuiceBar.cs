/*
 * Adds the furniture of a juice bar to the model that the caller passes in, built up from boxes,
 * cans, balls and rods. Nothing is returned or kept between calls, so the only result is what has
 * been added to the model. Width runs along x, height along y from the floor, and depth along z
 * with the front at plus half the depth. StrawBar is the one that combines others: it sets
 * FruitBar in front and StrawBack behind it, while the remaining pieces stand alone.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>Fruit, straw and long boards.</summary>
public static class JuiceBar
{
    public static void LongBoard(Model model, float width, float depth, Tones tones)
    {
        foreach (int side in Sides)
        {
            model.Box(side * (width / 2 - 0.3f), 0, 0, 0.12f, 0.48f, depth - 0.25f, 0.03f, Cream);
        }
        model.Box(0, 0.46f, 0, width, 0.08f, depth, 0.035f, Material.Glaze("#e0a765", Pattern.Wood, "#c98f50"));
        // Offsets are fixed at -1.545, -0.515, 0.515 and 1.545 and don't follow width, so the
        // board has to be about 3.4 wide to carry all four. The colour index gives 0, 2, 4 and 6,
        // four different entries.
        for (int i = 0; i < 4; i++)
            model.Can((i - 1.5f) * 1.03f, 0.535f, 0, 0.15f, 0.015f, 0.005f, Material.Clay(Bright[i * 2 % 7]));
        model.Can(0, 0.54f, 0, 0.06f, 0.12f, 0.02f, Material.Clay(tones.Accent));
        Plants.Flower(model, 0, 0.66f, 0, "#ff8b5e", 1.4f);
    }

    public static void FruitBar(Model model, float width, float depth)
    {
        Counters.Counter(model, width, depth, Tones.Of("#ff9b45", "#fff1d8"));
        // The tilt of 90 turns local height towards the front, so the slice can be stacked like a
        // plate lying flat and still face the guest.
        using (model.At(-width * 0.02f, 0.32f, depth / 2 - 0.03f, 0, 90))
        {
            model.Can(0, 0, 0, 0.24f, 0.06f, 0.03f, Material.Glaze("#ff8a2b"));
            model.Can(0, 0.035f, 0, 0.20f, 0.04f, 0.01f, Material.Glaze("#fff0c9"));
            for (int i = 0; i < 8; i++)
            {
                // 0.785 is about an eighth of a turn, so eight segments close the circle; 0.2 only
                // turns the whole pattern.
                float angle = i * 0.785f + 0.2f;
                model.Ball(MathF.Cos(angle) * 0.11f, 0.075f, MathF.Sin(angle) * 0.11f, 0.05f, 0.02f, 0.05f, Material.Glaze("#ffab3d"));
            }
        }
        foreach (var (x, colour) in new[] { (-0.42f, "#ff9f6b"), (-0.34f, "#8fd36b"), (0.05f, "#ff6f91") })
        {
            model.Can(x * width, CounterTop, -0.06f, 0.11f, 0.09f, 0.03f, Material.Glaze("#51606f"), 0.09f);
            // The body spans 0.08 to 0.32 above the counter, overlapping the foot below and the
            // lid above by 0.01 so that no gap shows.
            model.Can(x * width, CounterTop + 0.08f, -0.06f, 0.075f, 0.24f, 0.02f, Material.Glaze(colour), 0.105f);
            model.Can(x * width, CounterTop + 0.31f, -0.06f, 0.105f, 0.05f, 0.02f, Material.Glaze("#51606f"));
        }
        foreach (float x in new[] { -0.17f, 0.28f })
        {
            model.Ball(x * width, CounterTop + 0.07f, 0, 0.28f, 0.09f, 0.22f, Material.Clay("#c98b54"));
            string[] colours = ["#ff8a2b", "#e2574c", "#ffd23f", "#8fcf4d", "#ff8a2b", "#e2574c", "#ffd23f"];
            for (int i = 0; i < 7; i++)
            {
                // Six steps of 1.05 make a full turn, so the seventh fruit would land on the
                // first. It gets radius 0 and an extra 0.08 of height instead, and crowns the
                // pile.
                float angle = i * 1.05f;
                float radius = i == 6 ? 0 : 0.14f;
                model.Ball(
                    x * width + MathF.Cos(angle) * radius,
                    CounterTop + 0.17f + (i == 6 ? 0.08f : 0),
                    MathF.Sin(angle) * radius * 0.8f,
                    0.082f,
                    Material.Glaze(colours[i])
                );
            }
        }
        for (int i = 0; i < 4; i++)
            Dining.Drink(model, width * 0.14f + (i - 1.5f) * 0.15f, CounterTop, 0.12f, Bright[i * 3 % 7], 1.4f);
        using (model.At(width * 0.43f, CounterTop, 0))
        {
            model.Box(0, 0, 0, 0.3f, 0.06f, 0.3f, 0.02f, Oak);
            for (int i = 0; i < 3; i++)
                model.Ball(-0.07f + i * 0.07f, 0.10f, 0.02f * i, 0.055f, Material.Glaze("#ffd23f"));
        }
    }

    public static void StrawBack(Model model, float width, float depth)
    {
        Shelves.Shelf(model, width, depth - 0.1f, 1.22f, 0, "#c98f5c");
        // The cast rounds down and the strips then stretch to fill the width plus 0.15 of overhang
        // at both ends. A width of 2 gives 6 strips of about 0.383. Below 0.30 the count is 0 and
        // no strip is drawn.
        int count = (int)(width / 0.30f);
        float step = (width + 0.3f) / count;
        for (int i = 0; i < count; i++)
            using (model.At(-width / 2 - 0.15f + (i + 0.5f) * step, 1.58f, -0.30f, 0, 30))
            {
                model.Box(
                    0,
                    0,
                    0.16f,
                    step + 0.01f,
                    0.10f,
                    0.54f,
                    0.04f,
                    Material.Clay(i % 2 == 0 ? "#f0c36a" : "#e8b558", Pattern.Wood, "#cf9640", 1.5f)
                );
                model.Ball(0, 0.02f, 0.42f, step * 0.5f, 0.08f, 0.05f, Material.Clay(i % 2 == 0 ? "#e8b558" : "#dda54a"));
            }
        foreach (int side in Sides)
            model.Rod(side * (width / 2 - 0.05f), 0, 0.12f, side * (width / 2 - 0.05f), 1.45f, 0.12f, 0.04f, Material.Clay("#c58a52"));
    }

    public static void Crates(Model model, float width, float depth, string fruit = "#ff8a2b")
    {
        for (int i = 0; i < 4; i++)
        {
            float x = (i % 2 - 0.5f) * width * 0.5f;
            float z = (i / 2 - 0.5f) * depth * 0.5f;
            float y = i == 0 ? 0.34f : 0;
            // Only the first of the four places is a stack: an empty crate on the floor carries
            // the filled one, whose fruit starts from the raised y.
            if (i == 0)
                Box(x, 0, z);
            Box(x, y, z);
            for (int k = 0; k < 9; k++)
                model.Ball(
                    x + (k % 3 - 1) * 0.19f,
                    y + 0.33f,
                    z + (k / 3 - 1) * 0.16f,
                    0.10f,
                    Material.Glaze(k % 4 == 3 ? "#ffb53d" : fruit)
                );
        }
        // Inside this method a plain Box call means this local function, which takes its size from
        // the captured width and depth; model.Box is the primitive.
        void Box(float x, float y, float z)
        {
            model.Box(x, y, z, width * 0.46f, 0.32f, depth * 0.46f, 0.03f, Material.Clay("#d9a566", Pattern.Wood, "#b9743b"));
            model.Box(x, y + 0.11f, z, width * 0.47f, 0.05f, depth * 0.47f, 0.015f, Material.Clay("#b9743b"));
        }
    }

    public static void IceMachine(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width - 0.1f, 0.80f, depth - 0.06f, 0.08f, Material.Glaze("#e8f1f5"));
        model.Box(0, 0.36f, depth / 2 - 0.06f, width - 0.3f, 0.30f, 0.05f, 0.03f, Material.Glaze("#7fcbe6"));
        model.Box(0, 0.10f, depth / 2 - 0.05f, width - 0.3f, 0.16f, 0.05f, 0.02f, Material.Clay("#2fa7a0"));
        // Integer division splits six cubes into two rows of three, at heights 0.42 and 0.52.
        for (int i = 0; i < 6; i++)
            model.Box(-0.2f + i % 3 * 0.2f, 0.42f + i / 3 * 0.1f, depth / 2 - 0.02f, 0.09f, 0.08f, 0.05f, 0.02f, Material.Glaze("#ffffff"));
        model.Ball(0, 0.84f, 0, 0.12f, 0.08f, 0.12f, Material.Glaze("#bfe8f6"));
    }

    public static void StrawBar(Model model, float width)
    {
        FruitBar(model, width, 0.75f);
        using (model.At(0, 0, -0.6f))
            StrawBack(model, width, 0.6f);
    }
}
