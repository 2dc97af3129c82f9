/*
 * Builds small decorative sculptures by adding coloured shapes to the Model that the caller passes
 * in. The methods return nothing and don't call one another; the eye material is all they share.
 * Those that take just a Model can be handed over by name as a furniture recipe, as Variants does
 * with the chandelier, while the cloud bedding needs the bed's measures and is run after the bed
 * on the same model.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>Little sculptures that only one look needs.</summary>
internal static class Showpieces
{
    private static readonly Material Eye = Material.Glaze("#3a2430");

    public static void Chef(Model model)
    {
        model.Can(0, 0, 0, 0.24f, 0.1f, 0.03f, Walnut).Ball(0, 0.38f, 0, 0.22f, 0.3f, 0.2f, White).Ring(0, 0.62f, 0, 0.11f, 0.035f, Coral);
        model
            .Ball(0, 0.78f, 0, 0.17f, Material.Skin("#f3c09a"))
            .Can(0, 0.88f, 0, 0.14f, 0.16f, 0.03f, White)
            .Ball(0, 1.08f, 0, 0.21f, 0.12f, 0.21f, White);
        model.Rod(0.18f, 0.5f, 0, 0.32f, 0.58f, 0.14f, 0.05f, White);
        Kitchen.Dish(model, 0.34f, 0.62f, 0.16f, 2);
        foreach (int side in Sides)
            model.Ball(side * 0.06f, 0.81f, 0.155f, 0.02f, Eye).Ball(side * 0.055f, 0.73f, 0.16f, 0.06f, 0.025f, 0.025f, Soil);
    }

    public static void ChocolateFountain(Model model)
    {
        Material chocolate = Material.Glaze("#7a4428");
        // Each tier is 0.26 higher and 0.08 narrower than the one below: gold rims of 0.34, 0.26
        // and 0.18 hold chocolate of 0.3, 0.22 and 0.14.
        for (int i = 0; i < 3; i++)
            model
                .Can(0, i * 0.26f, 0, 0.1f, 0.1f, 0.02f, Gold, 0.34f - i * 0.08f)
                .Can(0, 0.08f + i * 0.26f, 0, 0.3f - i * 0.08f, 0.2f, 0.03f, chocolate, 0.06f);
        model.Ball(0, 0.84f, 0, 0.07f, MachineRed);
    }

    public static void Presents(Model model)
    {
        // Sizes go 1, 0.8, 0.6 and turns 0, 25, 50, each counted afresh because the using ends one
        // placement before the next. Bright is read at 0, 3 and 6, so it needs seven entries.
        for (int i = 0; i < 3; i++)
            using (model.At(0, i * 0.2f, 0, i * 25, size: 1 - i * 0.2f))
                model
                    .Box(0, 0, 0, 0.42f, 0.24f, 0.42f, 0.03f, Material.Glaze(Bright[i * 3]))
                    .Box(0, 0, 0, 0.08f, 0.255f, 0.44f, 0.01f, Gold)
                    .Box(0, 0, 0, 0.44f, 0.255f, 0.08f, 0.01f, Gold);
    }

    public static void Cairn(Model model)
    {
        // Centres lie 0.1 apart while each stone reaches 0.065 up and down, so neighbours sink
        // 0.03 into each other and leave no gap.
        for (int i = 0; i < 4; i++)
            model.Ball(
                i % 2 * 0.02f,
                0.06f + i * 0.1f,
                0,
                0.19f - i * 0.04f,
                0.065f,
                0.16f - i * 0.03f,
                Material.Glaze(i % 2 == 0 ? "#6f6b7c" : "#9a96a4")
            );
    }

    public static void Penguin(Model model)
    {
        Material coat = Material.Glaze("#35405f");
        Material beak = Material.Glaze("#ff9f3d");
        model.Ball(0, 0.17f, 0, 0.12f, 0.17f, 0.11f, coat).Ball(0, 0.36f, 0, 0.09f, coat).Ball(0, 0.17f, 0.05f, 0.09f, 0.14f, 0.08f, White);
        model.Rod(0, 0.35f, 0.07f, 0, 0.34f, 0.14f, 0.03f, beak, 0.01f);
        foreach (int side in Sides)
            model.Ball(side * 0.04f, 0.39f, 0.07f, 0.022f, White).Ball(side * 0.06f, 0.015f, 0.08f, 0.045f, 0.02f, 0.06f, beak);
    }

    public static void Seal(Model model)
    {
        Material fur = Material.Glaze("#b9c2d2");
        model.Ball(0, 0, 0, 0.4f, 0.14f, 0.32f, Material.Clay("#8b8794"));
        // The scope holds just body, head and tail; flippers and face are added after it ends, so
        // it doesn't affect them.
        using (model.Melt(0.08f))
            model
                .Ball(0, 0.25f, 0, 0.34f, 0.17f, 0.19f, fur)
                .Ball(-0.24f, 0.31f, 0.14f, 0.16f, fur)
                .Rod(0.25f, 0.25f, 0, 0.46f, 0.38f, 0, 0.09f, fur, 0.04f);
        model.Ball(0.5f, 0.42f, 0, 0.06f, 0.03f, 0.14f, fur).Ball(-0.02f, 0.16f, 0.22f, 0.12f, 0.035f, 0.08f, fur);
        model.Ball(-0.28f, 0.28f, 0.27f, 0.07f, 0.05f, 0.05f, White).Ball(-0.29f, 0.31f, 0.31f, 0.025f, Eye);
        foreach (int side in Sides)
            model.Ball(-0.27f + side * 0.075f, 0.37f, 0.265f + side * 0.012f, 0.032f, 0.01f, 0.015f, Eye);
    }

    public static void Chandelier(Model model)
    {
        model.Can(0, 0, 0, 0.19f, 0.1f, 0.03f, Gold, 0.08f).Rod(0, 0, 0, 0, 1.35f, 0, 0.03f, Gold).Ball(0, 1.42f, 0, 0.07f, Dressing.Bulb);
        // Ten arms 36 degrees apart alternate between a wide low ring and a narrow high one; an
        // odd count would put two wide arms side by side.
        for (int i = 0; i < 10; i++)
        {
            (float radius, float y) = i % 2 == 0 ? (0.3f, 1) : (0.17f, 1.2f);
            float x = MathF.Cos(i * MathF.Tau / 10) * radius;
            float z = MathF.Sin(i * MathF.Tau / 10) * radius;
            model
                .Rod(0, y - 0.12f, 0, x, y, z, 0.018f, Gold)
                .Ball(x, y + 0.07f, z, 0.055f, Dressing.Bulb)
                .Ball(x, y - 0.12f, z, 0.035f, 0.07f, 0.035f, Dressing.Crystal);
        }
    }

    /// <summary>What makes a bed float: a cloud at its head that the moon looks over, and puffs along its sides and foot.</summary>
    public static void CloudBedding(Model model, float width, float depth)
    {
        Material cloud = Material.Light("#f3f7ff", 0.45f);
        // The bed is centred on z 0 with its head at the negative end: a depth of 2 gives -0.92.
        float head = 0.08f - depth / 2;
        using (model.Melt(0.09f))
        {
            model.Ball(0, 0.78f, head, 0.29f * width, 0.56f, 0.2f, cloud);
            foreach (int side in Sides)
                model.Ball(side * 0.34f * width, 0.54f, head, 0.18f * width, 0.42f, 0.19f, cloud);
            model.Box(0, 0.1f, head, width, 0.4f, 0.26f, 0.12f, cloud);
        }
        using (model.Melt(0.12f))
        {
            // Dividing by 6f, one less than the count, runs the puffs from -0.5 to 0.5 of the
            // depth, so they reach both ends. An integer 6 would round most steps to 0.
            for (int i = 0; i < 7; i++)
                foreach (int side in Sides)
                    model.Ball(side * width / 2, 0.13f, (i / 6f - 0.5f) * depth, 0.16f + i % 2 * 0.05f, cloud);
            // The swell is offset by one from the sides: the first puff is 0.21 and covers the
            // 0.16 side puff at the same corner.
            for (int i = 0; i < 8; i++)
                model.Ball((i / 7f - 0.5f) * width, 0.13f, depth / 2, 0.16f + (i + 1) % 2 * 0.05f, cloud);
        }
        Emblems.Moon.Build(model, new Vector3(0.33f * width, 1.22f, head + 0.1f), 0.27f, glow: 0.9f);
        Emblems.Star.Build(model, new Vector3(-0.33f * width, 1.12f, head + 0.1f), 0.17f, glow: 0.7f);
    }
}
