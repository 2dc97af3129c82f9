using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>The gym. What a guest looks at while training is at +z.</summary>
public static class Fitness
{
    /// <summary>Belt and screen are two sprites: the runner comes between.</summary>
    public static void Treadmill(Model model, bool belt, bool screen)
    {
        if (belt)
        {
            model.Box(0, 0.02f, 0, 0.80f, 0.13f, 1.62f, 0.06f, Pale);
            model.Box(0, 0.10f, -0.06f, 0.54f, 0.07f, 1.42f, 0.025f, Material.Clay("#3e4658", Pattern.Stripes, "#4a5368", 1));
            foreach (int side in Sides)
                model.Box(side * 0.35f, 0.13f, -0.06f, 0.08f, 0.04f, 1.40f, 0.015f, Coral);
        }
        if (!screen)
            return;
        model.Box(0, 0.06f, 0.70f, 0.78f, 0.20f, 0.26f, 0.07f, Material.Glaze("#ff6f5e"));
        foreach (int side in Sides)
        {
            model.Rod(side * 0.34f, 0.15f, 0.70f, side * 0.34f, 0.66f, 0.74f, 0.042f, Grey);
            model.Rod(side * 0.34f, 0.60f, 0.72f, side * 0.34f, 0.56f, 0.28f, 0.032f, Grey);
        }
        using (model.At(0, 0.62f, 0.76f, 0, -22))
        {
            model.Box(0, 0, 0, 0.76f, 0.22f, 0.09f, 0.04f, Pale);
            model.Box(0, 0.05f, 0.03f, 0.50f, 0.11f, 0.05f, 0.015f, Coral);
        }
    }

    public static void Bike(Model model)
    {
        var red = Material.Glaze("#ff6f5e");
        foreach (int side in Sides)
            model.Box(0, 0.01f, side * 0.46f, 0.54f, 0.07f, 0.12f, 0.03f, Grey);
        model.Rod(0, 0.07f, -0.46f, 0, 0.07f, 0.46f, 0.045f, Grey);
        using (model.At(0, 0.32f, 0.26f, 0, 0, 90))
        {
            model.Can(0, -0.06f, 0, 0.26f, 0.12f, 0.04f, red);
            model.Can(0, -0.075f, 0, 0.13f, 0.15f, 0.03f, Pale);
        }
        model.Rod(0, 0.1f, -0.18f, 0, 0.48f, -0.24f, 0.045f, Grey);
        model.Ball(0, 0.52f, -0.24f, 0.15f, 0.055f, 0.18f, Black);
        model.Rod(0, 0.4f, 0.30f, 0, 0.86f, 0.42f, 0.045f, Grey);
        model.Rod(-0.24f, 0.88f, 0.30f, 0.24f, 0.88f, 0.30f, 0.03f, Black);
        model.Rod(0, 0.86f, 0.42f, 0, 0.88f, 0.30f, 0.03f, Grey);
        model.Box(0, 0.90f, 0.44f, 0.30f, 0.20f, 0.07f, 0.03f, ScreenGlow);
    }

    /// <summary>Mats on a soft green floor; the plan's places lie on them.</summary>
    public static void Yoga(Model model, float width, float depth)
    {
        model.Box(0, 0.002f, 0, width, 0.03f, depth, 0.014f, Material.Clay("#fff6e0"));
        model.Box(0, 0.008f, 0, width - 0.16f, 0.03f, depth - 0.16f, 0.014f, Material.Clay("#86c98f"));
        string[] hex = ["#ff8fb0", "#ffc145", "#7fc8f0", "#c58be8", "#ff9b6b"];
        int count = 0;
        foreach (var (a, b) in new[] { (1.3f, 2.0f), (3.0f, 2.0f), (1.3f, 3.9f), (3.0f, 3.9f), (4.7f, 2.9f) })
            using (model.At(a - 0.6f - width / 2, 0.03f, depth / 2 - (b - 1.1f)))
            {
                model.Box(0, 0.005f, 0, 0.72f, 0.035f, 1.5f, 0.015f, Material.Clay(hex[count]));
                using (model.At(0, 0.055f, -0.76f, 0, 0, 90))
                    model.Can(0, -0.36f, 0, 0.075f, 0.72f, 0.03f, Material.Clay(hex[count]));
                count++;
            }
    }

    public static void Mat(Model model, float width, float depth, string colour, string second)
    {
        model.Box(0, 0.002f, 0, width, 0.03f, depth, 0.014f, Material.Clay(second));
        model.Box(0, 0.008f, 0, width - 0.14f, 0.03f, depth - 0.14f, 0.014f, Material.Clay(colour, Pattern.Speckle, second));
    }

    public static void Weights(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width, 0.07f, depth, 0.03f, Material.Clay("#5d6a80"));
        model.Box(0, 0.03f, 0.08f, width - 0.3f, 0.055f, depth - 0.5f, 0.02f, Material.Clay("#6f7d95", Pattern.Speckle, "#8b98ad"));
        // dumbbells along the back, discs at the side
        for (int row = 0; row < 2; row++)
        {
            float y = 0.22f + row * 0.28f;
            float z = -depth / 2 + 0.26f - row * 0.10f;
            model.Box(0, y, z, width - 0.1f, 0.05f, 0.24f, 0.02f, Grey);
            int count = (int)(width / 0.30f);
            for (int i = 0; i < count; i++)
            {
                float x = -width / 2 + (i + 0.5f) * width / count;
                string colour = Bright[(i + row * 2) % 7];
                model.Rod(x, y + 0.13f, z - 0.09f, x, y + 0.13f, z + 0.09f, 0.025f, Steel);
                foreach (int end in Sides)
                    model.Ball(x, y + 0.13f, z + end * 0.10f, 0.09f, 0.09f, 0.05f, Material.Glaze(colour));
            }
        }
        foreach (int side in Sides)
            model.Rod(
                side * (width / 2 - 0.06f),
                0.05f,
                -depth / 2 + 0.2f,
                side * (width / 2 - 0.06f),
                0.72f,
                -depth / 2 + 0.12f,
                0.035f,
                Grey
            );
        model.Can(width / 2 - 0.20f, 0.06f, depth / 2 - 0.2f, 0.17f, 0.07f, 0.03f, Material.Glaze("#ffc145"));
        model.Can(width / 2 - 0.20f, 0.13f, depth / 2 - 0.2f, 0.14f, 0.07f, 0.03f, Material.Glaze("#3fb0ac"));
        model.Ball(-width / 2 + 0.22f, 0.24f, depth / 2 - 0.22f, 0.16f, 0.15f, 0.16f, Material.Glaze("#ff6f5e"));
        model.Ring(-width / 2 + 0.22f, 0.42f, depth / 2 - 0.22f, 0.07f, 0.025f, Grey);
    }

    public static void Lockers(
        Model model,
        float width,
        float depth,
        string colour = "#3fb0ac",
        string second = "#ffc145",
        float height = 1.22f
    )
    {
        model.Box(0, 0, 0, width, 0.08f, depth - 0.04f, 0.02f, Black);
        model.Box(0, 0.06f, -0.01f, width, height - 0.06f, depth - 0.06f, 0.04f, Cream);
        int count = Math.Max(1, (int)MathF.Round(width / 0.48f));
        float step = width / count;
        for (int i = 0; i < count; i++)
        for (int k = 0; k < 2; k++)
        {
            float x = -width / 2 + step * (i + 0.5f);
            float y = 0.12f + k * (height - 0.14f) / 2;
            model.Box(
                x,
                y,
                depth / 2 - 0.06f,
                step - 0.06f,
                (height - 0.22f) / 2,
                0.05f,
                0.02f,
                Material.Glaze((i + k) % 2 == 0 ? colour : second)
            );
            for (int q = 0; q < 2; q++)
                model.Box(x, y + (height - 0.22f) / 2 - 0.12f - q * 0.06f, depth / 2 - 0.03f, step * 0.45f, 0.025f, 0.02f, 0.008f, Cream);
            model.Ball(x + step * 0.28f, y + 0.16f, depth / 2 - 0.02f, 0.025f, Steel);
        }
        model.Ball(-width * 0.2f, height + 0.07f, 0, 0.12f, 0.08f, 0.12f, Material.Clay("#ff8fb0"));
        model.Box(width * 0.2f, height, 0, 0.3f, 0.15f, 0.24f, 0.05f, Material.Clay("#5f8fe0"));
    }

    public static void Bench(Model model, float width, float depth, string hex)
    {
        foreach (int side in Sides)
            model.Box(side * (width / 2 - 0.16f), 0, 0, 0.10f, 0.24f, depth - 0.14f, 0.03f, Grey);
        model.Box(0, 0.20f, 0, width, 0.12f, depth - 0.04f, 0.055f, Material.Clay(hex));
        for (int i = 1; i < (int)(width / 0.5f); i++)
            model.Box(
                -width / 2 + i * width / (int)(width / 0.5f),
                0.215f,
                0,
                0.03f,
                0.11f,
                depth - 0.03f,
                0.01f,
                Material.Clay(Shade(hex, 0.82f))
            );
    }

    public static void PunchBag(Model model)
    {
        model.Can(0, 0, 0, 0.34f, 0.09f, 0.04f, Grey);
        model.Rod(-0.26f, 0.05f, -0.05f, -0.26f, 1.62f, -0.05f, 0.04f, Grey);
        model.Rod(-0.26f, 1.62f, -0.05f, 0.08f, 1.62f, 0, 0.035f, Grey);
        model.Rod(0.08f, 1.62f, 0, 0.08f, 1.36f, 0, 0.012f, Steel);
        model.Can(0.08f, 0.48f, 0, 0.19f, 0.88f, 0.08f, Material.Glaze("#e2503f"));
        model.Ring(0.08f, 0.74f, 0, 0.185f, 0.022f, White);
        model.Ring(0.08f, 1.10f, 0, 0.185f, 0.022f, White);
    }

    public static void ExerciseBalls(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width, 0.08f, depth, 0.03f, Grey);
        for (int i = 0; i < 4; i++)
            model.Ball(
                (i % 2 - 0.5f) * width * 0.48f,
                0.30f + (i == 3 ? 0.3f : 0),
                (i / 2 - 0.5f) * depth * 0.48f,
                0.24f,
                Material.Glaze(Bright[i * 2 % 7])
            );
    }

    public static void JuiceCounter(Model model, float width, float depth, Tones tones)
    {
        Counters.Counter(model, width, depth, tones with { Accent = "#3fb0ac" });
        for (int i = 0; i < (int)(width / 0.26f); i++)
            Dining.Drink(model, -width / 2 + 0.16f + i * 0.26f, CounterTop, 0.05f * (i % 2), Bright[i * 3 % 7], 1.6f);
    }
}
