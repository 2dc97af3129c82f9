using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>What travels in the cargo hold.</summary>
public static class Cargo
{
    public static void Crate(Model model)
    {
        model.Box(0, 0.03f, 0, 0.66f, 0.54f, 0.66f, 0.02f, Material.Clay("#c58a52", Pattern.Wood, "#a86f3b"));
        foreach (int side in Sides)
        {
            model.Box(side * 0.31f, 0, 0, 0.10f, 0.60f, 0.74f, 0.02f, Oak);
            foreach (float y in new[] { 0f, 0.50f })
                model.Box(0, y, side * 0.33f, 0.72f, 0.10f, 0.08f, 0.02f, Oak);
        }
        using (model.At(0, 0.30f, 0.34f, 0, 0, 38))
            model.Box(0, -0.045f, 0, 0.66f, 0.09f, 0.05f, 0.02f, Oak);
        model.Box(0, 0.56f, 0, 0.56f, 0.05f, 0.66f, 0.02f, Material.Clay("#d99a5b", Pattern.Wood, "#b9743b"));
    }

    public static void BoxedPiano(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width, 0.95f, depth * 0.9f, 0.03f, Material.Clay("#d9a566", Pattern.Wood, "#b9743b"));
        foreach (int side in Sides)
            model.Box(side * (width / 2 - 0.1f), 0, 0, 0.14f, 1.0f, depth, 0.02f, Oak);
        model.Box(0, 0.42f, depth * 0.45f, width, 0.12f, 0.06f, 0.02f, Oak);
        model.Box(0.2f, 0.62f, depth * 0.46f, 0.46f, 0.2f, 0.04f, 0.01f, MachineRed);
    }

    public static void MailBags(Model model, float width, float depth)
    {
        for (int i = 0; i < 6; i++)
        {
            float x = -width * 0.3f + i % 3 * width * 0.3f;
            float z = -depth * 0.2f + i / 3 * depth * 0.4f;
            using (model.Melt(0.05f))
            {
                model.Ball(x, 0.24f, z, 0.25f, 0.27f, 0.22f, Material.Clay(i % 2 == 0 ? "#e8d3a4" : "#d9bf8a"));
                model.Ball(x, 0.52f, z, 0.10f, 0.09f, 0.10f, Material.Clay("#e8d3a4"));
            }
            model.Ring(x, 0.47f, z, 0.085f, 0.022f, MachineRed);
        }
    }

    public static void LuggageNets(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width, 0.10f, depth, 0.03f, Oak);
        for (int i = 0; i < 9; i++)
            using (
                model.At(
                    -width * 0.32f + i % 3 * width * 0.32f,
                    0.10f + i / 6 * 0.32f,
                    (i / 3 % 2 - 0.5f) * depth * 0.42f,
                    i * 37 % 20 - 10
                )
            )
                model.Box(
                    0,
                    0,
                    0,
                    0.56f,
                    0.32f,
                    0.40f,
                    0.07f,
                    Material.Glaze(new[] { "#f0705f", "#3fb0ac", "#ffc145", "#5f8fe0", "#8a5236" }[i * 2 % 5])
                );
    }

    public static void CrateStack(Model model, float width, float depth)
    {
        int count = (int)(width / 0.95f);
        int k = (int)(depth / 0.85f);
        for (int i = 0; i < count; i++)
        for (int j = 0; j < k; j++)
        for (int q = 0; q < 1 + (i * 3 + (k - j) * 2) % 3; q++)
            using (
                model.At(
                    -width / 2 + (i + 0.5f) * width / count,
                    q * 0.68f,
                    -depth / 2 + (j + 0.5f) * depth / k,
                    (i * 7 + j * 5 + q * 3) % 9 - 4,
                    0,
                    0,
                    1.12f
                )
            )
                Crate(model);
    }

    public static void Car(Model model, float width, float depth)
    {
        var sheet = Material.Clay("#f3ead6");
        foreach (int side in Sides)
        foreach (int end in Sides)
            using (model.At(side * width * 0.32f, 0.2f, end * depth * 0.36f, 0, 90))
                model.Can(0, -0.08f, 0, 0.22f, 0.16f, 0.04f, DarkIron);
        using (model.Melt(0.18f))
        {
            model.Box(0, 0.18f, 0, width * 0.94f, 0.42f, depth * 0.84f, 0.16f, sheet);
            model.Box(-width * 0.04f, 0.5f, 0, width * 0.46f, 0.48f, depth * 0.70f, 0.18f, sheet);
        }
        model.Rod(-width * 0.40f, 0.64f, -depth * 0.36f, -width * 0.30f, 0.64f, depth * 0.40f, 0.03f, MachineRed);
        model.Rod(width * 0.34f, 0.64f, -depth * 0.36f, width * 0.30f, 0.64f, depth * 0.40f, 0.03f, MachineRed);
        foreach (int end in Sides)
            model.Ball(width * 0.47f, 0.40f, end * depth * 0.26f, 0.08f, Material.Light("#ffe7a8", 0.8f));
    }

    public static void Barrels(Model model, float width, float depth)
    {
        int count = (int)(width / 0.72f);
        int k = (int)(depth / 0.72f);
        for (int i = 0; i < count; i++)
        for (int j = 0; j < k; j++)
            using (model.At(-width / 2 + (i + 0.5f) * width / count, 0, -depth / 2 + (j + 0.5f) * depth / k))
            {
                model.Can(0, 0, 0, 0.25f, 0.34f, 0.04f, Oak, 0.31f);
                model.Can(0, 0.34f, 0, 0.31f, 0.34f, 0.04f, Oak, 0.25f);
                foreach (float y in new[] { 0.1f, 0.58f })
                    model.Ring(0, y, 0, 0.275f, 0.022f, DarkIron);
                model.Can(0, 0.66f, 0, 0.2f, 0.03f, 0.01f, Material.Clay("#b9743b"));
            }
    }

    public static void Containers(Model model, float width, float depth)
    {
        foreach (
            var (x, y, z, colour) in new[]
            {
                (0f, 0f, -depth * 0.26f, "#d9604f"),
                (0f, 0f, depth * 0.26f, "#3f8fa8"),
                (-width * 0.10f, 1.18f, -depth * 0.26f, "#f0b04a"),
            }
        )
        {
            model.Box(x, y, z, width * 0.94f, 1.14f, depth * 0.46f, 0.04f, Material.Glaze(colour));
            for (int i = 0; i < 14; i++)
                model.Box(
                    x - width * 0.44f + i * width * 0.0677f,
                    y + 0.10f,
                    z + depth * 0.23f,
                    0.12f,
                    0.94f,
                    0.05f,
                    0.02f,
                    Material.Glaze(colour)
                );
            model.Box(x, y + 1.08f, z, width * 0.95f, 0.08f, depth * 0.47f, 0.02f, Material.Glaze(colour));
            model.Box(x + width * 0.16f, y + 0.42f, z + depth * 0.24f, 0.9f, 0.30f, 0.05f, 0.01f, PaleIron);
        }
    }

    public static void Crane(Model model)
    {
        model.Can(0, 0, 0, 0.55f, 0.22f, 0.05f, DarkIron);
        model.Box(0, 0.2f, 0, 0.6f, 0.62f, 0.6f, 0.06f, Material.Glaze("#ffc145"));
        model.Box(0, 0.42f, 0.29f, 0.42f, 0.28f, 0.05f, 0.02f, Glass);
        model.Rod(0, 0.8f, 0, 0.75f, 2.1f, 0.45f, 0.075f, Material.Glaze("#ffc145"));
        model.Rod(0.75f, 2.1f, 0.45f, 0.75f, 1.05f, 0.45f, 0.016f, Steel);
        using (model.At(0.75f, 0.95f, 0.45f, 0, 90))
            model.Ring(0, 0, 0, 0.09f, 0.03f, MachineRed);
    }

    /// <summary>On its way to a zoo, and curious.</summary>
    public static void CratedGiraffe(Model model)
    {
        Material coat = Material.Clay("#f6c455", Pattern.Dots, "#b9743b", 0.55f);
        Material hoof = Material.Clay("#8a5236");
        using (model.Melt(0.03f))
        {
            model.Box(0, 0, 0, 1.3f, 1, 1.3f, 0.04f, Oak);
            model.Cut().Box(0, 0.12f, 0, 1.12f, 1.2f, 1.12f, 0.03f, Walnut);
        }
        foreach (int side in Sides)
        {
            model.Box(side * 0.6f, 0, 0.64f, 0.16f, 1.03f, 0.1f, 0.02f, Cedar);
            model.Box(0.64f, 0, side * 0.6f, 0.1f, 1.03f, 0.16f, 0.02f, Cedar);
        }
        model.Box(0, 0.4f, 0.66f, 1.1f, 0.14f, 0.07f, 0.02f, Cedar);
        model.Ball(0, 0.62f, -0.1f, 0.42f, 0.36f, 0.5f, coat);
        using (model.Melt(0.08f))
        {
            model.Rod(0, 0.75f, 0.05f, 0.05f, 1.85f, 0.2f, 0.19f, coat, 0.13f);
            model.Ball(0.05f, 1.96f, 0.26f, 0.17f, 0.16f, 0.2f, coat);
            model.Ball(0.05f, 1.9f, 0.46f, 0.11f, 0.1f, 0.13f, Material.Clay("#fbe0a0"));
        }
        foreach (int side in Sides)
        {
            model.Rod(0.05f + side * 0.07f, 2.08f, 0.2f, 0.05f + side * 0.09f, 2.28f, 0.18f, 0.028f, coat);
            model.Ball(0.05f + side * 0.09f, 2.3f, 0.18f, 0.05f, hoof);
            model.Ball(0.05f + side * 0.22f, 2.04f, 0.16f, 0.09f, 0.045f, 0.05f, coat);
            model.Ball(0.05f + side * 0.13f, 2.01f, 0.37f, 0.036f, Material.Glaze("#3a2430"));
        }
        for (int i = 0; i < 6; i++)
            model.Ball(0.03f, 1 + i * 0.16f, -0.1f + i * 0.022f, 0.05f, 0.1f, 0.06f, hoof);
    }

    public static void ForkLift(Model model)
    {
        foreach (int side in Sides)
        foreach (int end in Sides)
            using (model.At(side * 0.34f, 0.17f, end * 0.38f, 0, 0, 90))
                model.Can(0, -0.08f, 0, 0.17f, 0.16f, 0.04f, DarkIron);
        model.Box(0, 0.16f, -0.1f, 0.7f, 0.42f, 0.95f, 0.08f, Material.Glaze("#ff8a3d"));
        model.Box(0, 0.55f, -0.16f, 0.46f, 0.12f, 0.4f, 0.05f, DarkIron);
        foreach (int side in Sides)
        {
            model.Rod(side * 0.28f, 0.5f, 0.30f, side * 0.28f, 1.32f, 0.16f, 0.03f, DarkIron);
            model.Rod(side * 0.28f, 0.5f, -0.5f, side * 0.28f, 1.32f, -0.42f, 0.03f, DarkIron);
            model.Rod(side * 0.2f, 0.05f, 0.5f, side * 0.2f, 1.15f, 0.5f, 0.04f, Steel);
            model.Box(side * 0.2f, 0.06f, 0.82f, 0.10f, 0.05f, 0.62f, 0.02f, Steel);
        }
        model.Box(0, 1.30f, -0.13f, 0.74f, 0.07f, 0.78f, 0.03f, Material.Glaze("#ff8a3d"));
    }
}
