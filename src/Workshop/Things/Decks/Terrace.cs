using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>What stands in the open air.</summary>
public static class Terrace
{
    public static void DeckChair(Model model, string hex = "#f0705f")
    {
        var cloth = Material.Clay(hex, Pattern.Stripes, "#fff6e6", 1.6f);
        foreach (int side in Sides)
        {
            model.Rod(side * 0.29f, 0.24f, -0.30f, side * 0.29f, 0.22f, 0.78f, 0.035f, Oak);
            model.Rod(side * 0.29f, 0.24f, -0.28f, side * 0.29f, 0.74f, -0.72f, 0.035f, Oak);
            foreach (float z in new[] { -0.25f, 0.66f })
                model.Rod(side * 0.29f, 0.22f, z, side * 0.29f, 0.035f, z, 0.035f, Oak);
            model.Rod(side * 0.29f, 0.55f, -0.55f, side * 0.29f, 0.04f, -0.68f, 0.025f, Oak);
        }
        model.Box(0, 0.24f, 0.25f, 0.54f, 0.10f, 1.08f, 0.045f, cloth);
        using (model.At(0, 0.29f, -0.28f, 0, -41))
            model.Box(0, 0, 0, 0.54f, 0.66f, 0.10f, 0.045f, cloth);
        using (model.At(0, 0.66f, -0.56f, 0, -41))
            model.Box(0, -0.04f, 0.03f, 0.40f, 0.17f, 0.13f, 0.06f, Material.Clay("#fff6e6"));
    }

    public static void Parasol(Model model, string colour = "#f0705f")
    {
        model.Can(0, 0, 0, 0.20f, 0.09f, 0.03f, Cream);
        model.Rod(0, 0.05f, 0, 0, 1.75f, 0, 0.035f, Oak);
        using (model.Melt(0.03f))
        {
            var cloth = Material.Clay(colour, Pattern.Fan, "#fff6e6", 0.5f);
            model.Ball(0, 1.45f, 0, 0.98f, 0.50f, 0.98f, cloth);
            model.Cut().Ball(0, 1.36f, 0, 0.97f, 0.49f, 0.97f, Material.Clay("#e8b7a0"));
            for (int i = 0; i < 8; i++)
                using (model.At(0, 1.44f, 0, i * 45 + 22.5f))
                    model.Cut().Ball(1.02f, -0.12f, 0, 0.20f, 0.22f, 0.40f, cloth);
        }
        model.Ball(0, 1.95f, 0, 0.05f, Gold);
    }

    /// <summary>Coloured lamps on a wire between two posts.</summary>
    public static void Garland(Model model, float width)
    {
        const float top = 2.1f;
        float end = width / 2 - 0.1f;
        float Height(float x) => top - 0.42f * (1 - x * x / (end * end));
        foreach (int side in Sides)
        {
            model.Can(side * end, 0, 0, 0.14f, 0.08f, 0.025f, Navy);
            model.Rod(side * end, 0.05f, 0, side * end, top + 0.08f, 0, 0.045f, Cream);
            model.Ball(side * end, top + 0.14f, 0, 0.07f, Gold);
        }
        int count = (int)(width / 0.42f);
        float step = 2 * end / count;
        for (int i = 0; i < count; i++)
        {
            float x = -end + i * step;
            model.Rod(x, Height(x), 0, x + step, Height(x + step), 0, 0.016f, Navy);
            string[] colours = ["#ffe08a", "#ff9f8a", "#9fe6dc", "#ffc9e0"];
            model.Ball(
                x + step / 2,
                Height(x + step / 2) - 0.1f,
                0,
                0.085f,
                0.1f,
                0.085f,
                Material.Light(colours[i % colours.Length], 0.9f)
            );
        }
    }

    public static void SeatBench(Model model, float width, float depth)
    {
        foreach (int side in Sides)
            model.Box(side * (width / 2 - 0.18f), 0, 0, 0.12f, 0.26f, depth - 0.1f, 0.03f, Gold);
        model.Box(0, 0.22f, 0, width, 0.09f, depth, 0.04f, Oak);
        model.Box(0, 0.28f, 0, width - 0.10f, 0.07f, depth - 0.08f, 0.03f, Material.Clay("#fff1d8"));
    }

    /// <summary>A steamer chair lying along x, head at -x.</summary>
    public static void Steamer(Model model, string hex)
    {
        var cloth = Material.Clay(hex, Pattern.Stripes, "#fff6e6", 1.7f);
        foreach (int side in Sides)
        {
            model.Rod(-0.28f, 0.21f, side * 0.24f, 0.66f, 0.19f, side * 0.24f, 0.032f, Oak);
            foreach (float x in new[] { -0.2f, 0.55f })
                model.Rod(x, 0.20f, side * 0.24f, x, 0.03f, side * 0.24f, 0.032f, Oak);
            model.Rod(-0.26f, 0.20f, side * 0.24f, -0.66f, 0.52f, side * 0.24f, 0.032f, Oak);
        }
        model.Box(0.20f, 0.20f, 0, 0.94f, 0.09f, 0.46f, 0.04f, cloth);
        using (model.At(-0.30f, 0.24f, 0, 0, 0, -38))
            model.Box(-0.24f, 0, 0, 0.52f, 0.09f, 0.46f, 0.04f, cloth);
        using (model.At(-0.58f, 0.52f, 0, 0, 0, -38))
            model.Box(0, 0, 0, 0.16f, 0.11f, 0.36f, 0.05f, Cream);
    }

    public static void SideTable(Model model)
    {
        model.Can(0, 0, 0, 0.12f, 0.04f, 0.015f, Cream);
        model.Can(0, 0.02f, 0, 0.03f, 0.26f, 0.01f, Cream);
        model.Can(0, 0.27f, 0, 0.2f, 0.05f, 0.02f, Cream);
        Dining.Drink(model, 0.03f, 0.32f, 0, "#ff9f6b", 1.4f);
    }

    public static void BandStand(Model model, float width)
    {
        model.Can(0, 0, 0, width * 0.46f, 0.22f, 0.06f, Material.Clay("#c23b4e"));
        model.Can(0, 0.18f, 0, width * 0.43f, 0.08f, 0.03f, Oak);
    }

    public static void Shower(Model model)
    {
        model.Can(0, 0, 0, 0.25f, 0.06f, 0.02f, Cream);
        model.Rod(0, 0, -0.15f, 0, 1.5f, -0.15f, 0.04f, Gold);
        model.Can(0, 1.45f, 0, 0.12f, 0.06f, 0.02f, Gold);
    }

    public static void DivingBoard(Model model)
    {
        model.Box(0, 0, -0.3f, 0.6f, 0.5f, 0.5f, 0.05f, White);
        model.Box(0, 0.5f, 0.2f, 0.4f, 0.07f, 1.4f, 0.03f, Material.Clay("#3fb0ac"));
    }

    public static void TerraceBar(Model model, float width, float depth, Tones tones)
    {
        // bar, bottles behind, stools before it
        using (model.At(0, 0, 0.0f))
        {
            Counters.Counter(model, width, 0.5f, tones);
            for (int i = 0; i < (int)(width / 0.4f); i++)
                Dining.Drink(model, -width / 2 + 0.3f + i * 0.4f, CounterTop, 0, Bright[i * 2 % 7], 1.5f);
        }
        using (model.At(0, 0, -depth / 2 + 0.25f))
            Shelves.Shelf(model, width, 0.4f, 1.22f, 0, tones.Style == 2 ? "#8a5236" : "#c98f5c");
        for (int i = 0; i < (int)(width / 0.95f); i++)
            using (model.At(-width / 2 + 0.5f + i * 0.95f, 0, depth / 2 - 0.25f))
                Seats.Stool(model, tones.Accent);
    }

    public static void Hammocks(Model model, float width, float depth)
    {
        for (int row = 0; row < 3; row++)
        {
            float z = depth / 2 - 0.4f - row * 1.0f;
            foreach (int side in Sides)
            {
                model.Rod(side * (width / 2 - 0.1f), 0, z, side * (width / 2 - 0.1f), 1.02f, z, 0.07f, Oak);
                model.Ball(side * (width / 2 - 0.1f), 1.08f, z, 0.08f, Gold);
            }
            model.Ball(0, 0.62f, z, width * 0.36f, 0.05f, 0.25f, Material.Clay(Bright[row * 2], Pattern.Stripes, "#fff6e6", 1.5f), -0.28f);
            foreach (int side in Sides)
            foreach (int end in Sides)
                model.Rod(side * width * 0.33f, 0.80f, z + end * 0.14f, side * (width / 2 - 0.12f), 0.98f, z, 0.012f, Cream);
            model.Ball(width * 0.25f, 0.73f, z, 0.15f, 0.06f, 0.16f, Cream);
        }
    }

    public static void RubberDuck(Model model)
    {
        model.Ball(0, 0.24f, 0, 0.46f, 0.26f, 0.56f, Material.Glaze("#ffd23f"));
        model.Ball(0, 0.70f, 0.30f, 0.30f, Material.Glaze("#ffd23f"));
        model.Ball(0, 0.66f, 0.62f, 0.15f, 0.07f, 0.12f, Material.Glaze("#ff8b3d"));
        foreach (int side in Sides)
            model.Ball(side * 0.15f, 0.78f, 0.53f, 0.045f, Material.Glaze("#3a2430"));
        model.Ring(0, 0.20f, 0, 0.52f, 0.10f, Material.Glaze("#ffdf6b"));
    }

    /// <summary>The bell boy's gilded luggage trolley.</summary>
    public static void Trolley(Model model)
    {
        model.Box(0, 0.12f, 0, 1.10f, 0.08f, 0.60f, 0.035f, Material.Clay("#c23b4e"));
        model.Box(0, 0.09f, 0, 1.14f, 0.05f, 0.64f, 0.02f, Gold);
        foreach (int side in Sides)
        foreach (int end in Sides)
        {
            model.Ball(side * 0.44f, 0.06f, end * 0.24f, 0.06f, Material.Glaze("#4a3a44"));
            model.Rod(side * 0.50f, 0.15f, end * 0.26f, side * 0.46f, 0.95f, end * 0.20f, 0.022f, Gold);
            model.Rod(side * 0.46f, 0.95f, end * 0.20f, 0, 1.16f, 0, 0.022f, Gold);
        }
        model.Ball(0, 1.18f, 0, 0.05f, Gold);
        model.Box(-0.22f, 0.19f, 0, 0.50f, 0.24f, 0.42f, 0.05f, Material.Glaze("#3fb0ac"));
        model.Box(0.26f, 0.19f, 0, 0.36f, 0.40f, 0.40f, 0.05f, Material.Glaze("#f0705f"));
        model.Box(-0.20f, 0.42f, 0, 0.42f, 0.20f, 0.34f, 0.05f, Material.Glaze("#ffc145"));
        model.Can(0.26f, 0.58f, 0, 0.15f, 0.16f, 0.03f, Material.Clay("#f58fb0"));
        model.Rod(-0.30f, 0.62f, 0, -0.10f, 0.62f, 0, 0.02f, Walnut);
    }

    public static void Telescope(Model model)
    {
        model.Can(0, 0, 0, 0.15f, 0.05f, 0.02f, Navy);
        model.Rod(0, 0.03f, 0, 0, 0.62f, 0, 0.04f, Navy);
        using (model.At(0, 0.72f, 0, 0, 78))
        {
            model.Can(0, -0.2f, 0, 0.07f, 0.44f, 0.02f, Gold, 0.10f);
            model.Ring(0, 0.22f, 0, 0.09f, 0.02f, Navy);
        }
    }
}
