using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>The engine, its tanks and its pumps.</summary>
public static class Machinery
{
    public static void Gauge(Model model, float x, float y, float z, float radius = 0.10f)
    {
        using (model.At(x, y, z, 0, 90))
        {
            model.Can(0, -0.02f, 0, radius, 0.06f, 0.02f, Brass);
            model.Can(0, 0.03f, 0, radius * 0.78f, 0.025f, 0.01f, Glass);
            model.Rod(0, 0.06f, 0, radius * 0.4f, 0.06f, -radius * 0.4f, 0.012f, MachineRed);
        }
    }

    public static void Wheel(Model model, float x, float y, float z, float radius = 0.17f, Material? material = null)
    {
        using (model.At(x, y, z, 0, 90))
        {
            model.Ring(0, 0, 0, radius, 0.03f, material ?? MachineRed);
            model.Rod(-radius, 0, 0, radius, 0, 0, 0.018f, material ?? MachineRed);
            model.Rod(0, 0, -radius, 0, 0, radius, 0.018f, material ?? MachineRed);
            model.Ball(0, 0, 0, 0.045f, Brass);
        }
    }

    public static void Lights(Model model, float x, float y, float z, int count)
    {
        string[] colours = ["#7ce87c", "#ffcf4a", "#ff6a55", "#6fd7f0"];
        for (int i = 0; i < count; i++)
            model.Ball(x + i * 0.11f, y, z, 0.034f, Material.Light(colours[i * 3 % 4], 1));
    }

    /// <summary>The main engine: six cylinders, a red flywheel at its right end.</summary>
    public static void Engine(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width, 0.14f, depth, 0.04f, DarkIron);
        model.Box(-0.45f, 0.10f, 0, width - 1.5f, 0.62f, depth * 0.62f, 0.10f, Iron);
        model.Box(-0.45f, 0.62f, 0, width - 1.7f, 0.16f, depth * 0.50f, 0.05f, PaleIron);
        int count = 6;
        float span = width - 2.2f;
        for (int i = 0; i < count; i++)
        {
            float x = -0.45f - span / 2 + (i + 0.5f) * span / count;
            model.Can(x, 0.74f, 0, 0.36f, 0.46f, 0.05f, Copper);
            model.Ring(x, 0.90f, 0, 0.36f, 0.035f, Brass);
            model.Can(x, 1.17f, 0, 0.30f, 0.12f, 0.04f, PaleIron);
            model.Can(x, 1.27f, 0, 0.11f, 0.14f, 0.03f, Brass);
            model.Ball(x, 1.42f, 0, 0.07f, MachineRed);
            using (model.At(x, 0.40f, depth * 0.31f, 0, 90))
            {
                model.Can(0, 0, 0, 0.21f, 0.06f, 0.02f, Brass);
                model.Can(0, 0.045f, 0, 0.16f, 0.03f, 0.01f, i % 2 == 0 ? Material.Light("#ffb04a", 0.85f) : Material.Glaze("#2f5f6a"));
            }
            model.Rod(x, 1.0f, -0.30f, x, 1.12f, -0.72f, 0.085f, Copper);
            Gauge(model, x + span / count / 2, 0.68f, depth * 0.27f, 0.075f);
        }
        model.Rod(-0.45f - span / 2, 1.14f, -0.78f, -0.45f + span / 2 + 0.3f, 1.14f, -0.78f, 0.17f, Copper);
        foreach (int i in new[] { 0, 2, 4, 6 })
            using (model.At(-0.45f - span / 2 + i * span / 6, 1.14f, -0.78f, 0, 0, 90))
                model.Ring(0, 0, 0, 0.175f, 0.035f, Brass);
        model.Rod(-width / 2 + 0.35f, 1.14f, -0.78f, -width / 2 + 0.35f, 0.1f, -0.78f, 0.14f, Copper);
        using (model.At(width / 2 - 0.55f, 0.88f, 0, 0, 0, 90))
        {
            model.Ring(0, 0, 0, 0.78f, 0.13f, MachineRed);
            model.Can(0, -0.10f, 0, 0.20f, 0.24f, 0.05f, Brass);
            for (int i = 0; i < 6; i++)
            {
                float angle = i * 1.047f;
                model.Rod(0, 0, 0, MathF.Cos(angle) * 0.74f, 0, MathF.Sin(angle) * 0.74f, 0.055f, MachineRed);
            }
        }
        model.Rod(width / 2 - 1.2f, 0.88f, 0, width / 2 - 0.05f, 0.88f, 0, 0.12f, Steel);
        model.Box(width / 2 - 0.55f, 0, 0, 0.5f, 0.2f, 1.3f, 0.05f, DarkIron);
    }

    public static void Tank(Model model, float width, string hex = "")
    {
        var material = hex == "" ? Copper : Material.Glaze(hex);
        float radius = width * 0.46f;
        model.Can(0, 0, 0, radius * 0.85f, 0.12f, 0.03f, DarkIron);
        model.Can(0, 0.10f, 0, radius, 0.86f, 0.14f, material);
        model.Ball(0, 0.90f, 0, radius * 0.93f, 0.24f, radius * 0.93f, material);
        model.Ring(0, 0.30f, 0, radius, 0.03f, Brass);
        model.Ring(0, 0.76f, 0, radius, 0.03f, Brass);
        model.Can(0, 1.08f, 0, 0.09f, 0.14f, 0.03f, Brass);
        model.Rod(0, 1.18f, 0, radius * 0.8f, 1.18f, 0, 0.05f, Brass);
        model.Rod(radius * 0.8f, 1.18f, 0, radius * 0.8f, 0.9f, 0, 0.05f, Brass);
        Gauge(model, 0, 0.55f, radius, 0.11f);
    }

    public static void Tanks(Model model, float width)
    {
        int count = (int)MathF.Round(width / 2.05f);
        for (int i = 0; i < count; i++)
            using (model.At(-width / 2 + (i + 0.5f) * width / count, 0, 0))
            {
                Tank(model, 1.95f, i % 2 == 0 ? "#5fb9cf" : "#73c9da");
                using (model.At(0, 0.55f, 0.87f, 0, 90))
                {
                    model.Ring(0, 0.02f, 0, 0.23f, 0.04f, Brass);
                    model.Can(0, -0.02f, 0, 0.22f, 0.05f, 0.01f, Material.Light("#bff4ff", 0.8f));
                }
            }
        model.Rod(-width / 2 + 0.6f, 1.28f, 0, width / 2 - 0.6f, 1.28f, 0, 0.08f, Copper);
    }

    public static void Pump(Model model, float width, float depth, string hex = "#3f8f8c")
    {
        model.Box(0, 0, 0, width * 0.92f, 0.10f, depth * 0.92f, 0.03f, DarkIron);
        using (model.At(-width * 0.08f, 0.40f, 0, 0, 0, 90))
        {
            model.Can(0, -width * 0.26f, 0, 0.27f, width * 0.50f, 0.07f, Material.Glaze(hex));
            model.Ring(0, -width * 0.10f, 0, 0.27f, 0.03f, Brass);
            model.Ring(0, width * 0.10f, 0, 0.27f, 0.03f, Brass);
        }
        model.Rod(width * 0.30f, 0.40f, 0, width * 0.30f, 0.86f, 0, 0.08f, Copper);
        model.Rod(width * 0.30f, 0.86f, 0, width * 0.30f, 0.86f, -depth * 0.36f, 0.08f, Copper);
        Wheel(model, -width * 0.08f, 0.40f, depth * 0.36f, 0.15f);
        model.Ball(-width * 0.08f, 0.72f, 0, 0.07f, Brass);
    }

    public static void Column(Model model, float width)
    {
        model.Can(0, 0, 0, width * 0.42f, 0.12f, 0.03f, DarkIron);
        model.Can(0, 0.1f, 0, width * 0.36f, 0.95f, 0.08f, Material.Glaze("#f0f7f5"));
        model.Can(0, 0.34f, 0, width * 0.37f, 0.40f, 0.02f, Material.Light("#7fdcee", 0.7f));
        model.Ball(0, 1.05f, 0, width * 0.34f, 0.13f, width * 0.34f, Copper);
        model.Ring(0, 0.30f, 0, width * 0.37f, 0.03f, Brass);
        model.Ring(0, 0.78f, 0, width * 0.37f, 0.03f, Brass);
    }

    public static void Panel(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width, 0.92f, depth, 0.06f, Material.Glaze("#ece0c6"));
        model.Box(0, 0.88f, 0, width + 0.05f, 0.07f, depth + 0.04f, 0.03f, Iron);
        Gauge(model, -width * 0.26f, 0.66f, depth / 2, 0.13f);
        Gauge(model, width * 0.10f, 0.66f, depth / 2, 0.13f);
        Lights(model, -width * 0.30f, 0.40f, depth / 2, 5);
        model.Box(0, 0.10f, depth / 2, width - 0.2f, 0.18f, 0.04f, 0.01f, DarkIron);
        model.Rod(width * 0.36f, 0.60f, depth / 2 + 0.02f, width * 0.36f, 0.74f, depth / 2 + 0.1f, 0.03f, MachineRed);
    }

    public static void ControlDesk(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width, 0.46f, depth, 0.05f, Iron);
        model.Box(0, 0.08f, depth / 2 - 0.01f, width - 0.2f, 0.28f, 0.04f, 0.02f, Material.Glaze("#56a9a3"));
        using (model.At(0, 0.46f, 0.02f, 0, 18))
        {
            model.Box(0, 0, 0, width + 0.04f, 0.07f, depth + 0.02f, 0.03f, PaleIron);
            for (int i = 0; i < 7; i++)
                model.Ball(
                    -width * 0.4f + i * width * 0.13f,
                    0.08f,
                    0.12f,
                    0.038f,
                    Material.Light(
                        i % 3 == 0 ? "#ff6a55"
                            : i % 3 == 1 ? "#7ce87c"
                            : "#ffcf4a",
                        1
                    )
                );
            for (int i = 0; i < 3; i++)
            {
                model.Can(-width * 0.32f + i * width * 0.32f, 0.06f, -0.10f, 0.10f, 0.04f, 0.015f, Brass);
                model.Can(-width * 0.32f + i * width * 0.32f, 0.095f, -0.10f, 0.078f, 0.015f, 0.005f, Glass);
            }
        }
    }

    public static void CatWalk(Model model, float width)
    {
        for (float x = -width / 2; x <= width / 2 + 0.01f; x += width / 8)
            model.Rod(x, 0, 0, x, 0.52f, 0, 0.03f, Brass);
        model.Rod(-width / 2, 0.53f, 0, width / 2, 0.53f, 0, 0.035f, Brass);
        model.Rod(-width / 2, 0.29f, 0, width / 2, 0.29f, 0, 0.022f, Brass);
    }

    public static void Cooler(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width, 0.62f, depth * 0.8f, 0.06f, Iron);
        for (int i = 0; i < 7; i++)
            model.Box(-width * 0.36f + i * width * 0.12f, 0.12f, depth * 0.38f, 0.06f, 0.38f, 0.08f, 0.02f, Copper);
        model.Rod(-width * 0.3f, 0.7f, 0, width * 0.3f, 0.7f, 0, 0.08f, Copper);
        foreach (int side in Sides)
            model.Rod(side * width * 0.3f, 0.55f, 0, side * width * 0.3f, 0.7f, 0, 0.08f, Copper);
    }

    public static void Turbo(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width * 0.8f, 0.14f, depth * 0.9f, 0.04f, DarkIron);
        using (model.At(0, 0.52f, 0, 0, 90))
        {
            using (model.Melt(0.05f))
            {
                model.Ring(0, 0, 0, 0.26f, 0.15f, Copper);
                model.Rod(0.3f, 0, 0, 0.32f, 0, -0.5f, 0.13f, Copper);
            }
            model.Can(0, -0.05f, 0, 0.14f, 0.24f, 0.04f, Brass);
        }
    }

    public static void Cleaner(Model model, float width)
    {
        model.Box(0, 0, 0, width * 0.85f, 0.12f, 0.8f, 0.03f, DarkIron);
        model.Can(0, 0.10f, 0, 0.36f, 0.34f, 0.05f, Iron);
        model.Can(0, 0.42f, 0, 0.34f, 0.24f, 0.05f, Copper, 0.16f);
        model.Can(0, 0.64f, 0, 0.10f, 0.14f, 0.03f, Brass);
        Gauge(model, 0, 0.28f, 0.36f, 0.09f);
    }

    public static void Telegraph(Model model)
    {
        model.Can(0, 0, 0, 0.18f, 0.06f, 0.02f, Brass);
        model.Can(0, 0.04f, 0, 0.07f, 0.52f, 0.02f, Brass);
        using (model.At(0, 0.72f, 0, 45, 70))
        {
            model.Can(0, -0.08f, 0, 0.24f, 0.16f, 0.05f, Brass);
            model.Can(0, 0.06f, 0, 0.19f, 0.05f, 0.02f, Material.Glaze("#fff3cf"));
            for (int i = 0; i < 6; i++)
                model.Ball(MathF.Cos(i * 1.047f) * 0.13f, 0.11f, MathF.Sin(i * 1.047f) * 0.13f, 0.025f, i % 2 == 0 ? MachineRed : Iron);
            model.Rod(0, 0.12f, 0, 0.05f, 0.14f, -0.28f, 0.025f, MachineRed);
        }
    }
}
