using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>Everything between a deck and the water, running along x and seen from +z.</summary>
public static class ShipSide
{
    public const float Storey = 1.25f;

    /// <summary>A covered lifeboat on slim davits, hanging outside the rail.</summary>
    public static void LifeBoat(Model model)
    {
        Material material = Material.Glaze("#fffaf0");
        Material c = Material.Glaze("#ff8040");
        Material white = material;
        using (model.Melt(0.10f))
        {
            model.Ball(0, 0.42f, 0, 1.95f, 0.56f, 0.66f, material);
            model.Box(0, 0.02f, 0, 2.2f, 0.34f, 0.66f, 0.16f, material);
        }
        model.Ball(0, 0.58f, 0, 1.80f, 0.58f, 0.60f, c);
        model.Box(0, 0.95f, 0, 1.15f, 0.26f, 0.56f, 0.12f, c);
        model.Box(0, 0.98f, 0.02f, 0.95f, 0.13f, 0.58f, 0.05f, Material.Glaze("#4b9fc4"));
        for (int i = 0; i < 5; i++)
            model.Ball(-1.0f + i * 0.5f, 0.70f, 0.50f + 0.04f * (2 - Math.Abs(i - 2)), 0.10f, 0.08f, 0.05f, Material.Glaze("#3d6d8f"));
        for (int i = 0; i < 9; i++)
            model.Ball(-1.44f + i * 0.36f, 0.34f - 0.03f * (i % 2), 0.64f - 0.022f * (i - 4) * (i - 4) * 0.5f, 0.035f, c);
        foreach (int side in Sides)
        {
            model.Rod(side * 1.5f, 0.55f, -0.98f, side * 1.5f, 1.75f, -0.92f, 0.05f, white);
            model.Rod(side * 1.5f, 1.75f, -0.92f, side * 1.5f, 1.90f, -0.1f, 0.045f, white, 0.035f);
            model.Rod(side * 1.5f, 1.88f, -0.1f, side * 1.5f, 0.8f, 0, 0.018f, Steel);
            model.Ball(side * 1.5f, 0.86f, 0, 0.05f, Gold);
        }
    }

    /// <summary>Rail posts and three bars with a teak top.</summary>
    public static void Rail(Model model, float length)
    {
        var white = Material.Glaze("#fffaf0");
        foreach (float y in new[] { 0.17f, 0.34f, 0.51f })
            model.Rod(-length / 2, y, 0, length / 2, y, 0, 0.022f, white);
        model.Box(0, 0.66f, 0, length + 0.02f, 0.08f, 0.14f, 0.035f, Oak);
        foreach (float x in Spread(length, 1))
        {
            model.Can(x, 0, 0, 0.045f, 0.68f, 0.01f, white);
            model.Can(x, 0, 0, 0.075f, 0.05f, 0.02f, white);
        }
    }

    /// <summary>The ship's side under a deck: white storeys with windows, then the hull down to the water.</summary>
    public static void Hull(Model model, float length, float depth, int storeys = 0)
    {
        // this side never sees the sun: it glows a little, or the ship looks black
        model.Box(0, -0.07f, -0.02f, length, 0.07f, 0.30f, 0.03f, Material.Light("#f4dcb4", 0.3f));
        for (int k = 0; k < storeys; k++)
        {
            float y = -0.07f - (k + 1) * Storey;
            model.Box(0, y, -0.12f, length, Storey, 0.24f, 0.02f, Material.Light("#efdcc8", 0.52f));
            model.Box(0, y, -0.02f, length, 0.09f, 0.32f, 0.03f, Material.Light("#fff6e6", 0.7f));
            model.Box(0, y + Storey - 0.16f, -0.02f, length, 0.05f, 0.24f, 0.02f, Material.Light("#f0b653", 0.6f));
            float pane = MathF.Min(0.6f, (length - 0.4f) / 2);
            foreach (float x in Spread(length, 2))
            {
                model.Box(x, y + 0.30f, -0.02f, 2 * pane + 0.1f, 0.56f, 0.10f, 0.06f, Material.Light("#fff3e2", 0.6f));
                foreach (int side in Sides)
                    model.Box(x + side * pane / 2, y + 0.36f, 0.0f, pane - 0.06f, 0.44f, 0.10f, 0.04f, Material.Light("#8cc4da", 0.55f));
            }
        }
        float top = -storeys * Storey;
        depth += top;
        model.Box(0, top - depth, -0.12f, length, depth - 0.02f, 0.24f, 0.02f, Material.Light("#2f5c9a", 0.45f));
        model.Box(0, top - 0.30f, -0.10f, length, 0.26f, 0.25f, 0.03f, Material.Light("#fbe9d4", 0.55f));
        model.Box(0, top - 0.33f, -0.09f, length, 0.045f, 0.25f, 0.015f, Material.Light("#f0b653", 0.6f));
        model.Box(0, top - depth - 0.2f, -0.09f, length, 0.38f, 0.24f, 0.03f, Material.Light("#e2574c", 0.45f));
        foreach (float x in Spread(length, 2))
            using (model.At(x, top - 0.58f, 0, 0, 90))
            {
                model.Ring(0, 0.005f, 0, 0.13f, 0.04f, Gold);
                model.Can(0, -0.05f, 0, 0.12f, 0.055f, 0.01f, Material.Light("#9fdcf0", 0.6f));
            }
    }

    /// <summary>The ship's side from within: plates, ribs and a pipe.</summary>
    public static void Ribs(Model model, float length, float height)
    {
        model.Box(0, 0, 0, length, height, 0.12f, 0.02f, Material.Clay("#5d7f94"));
        model.Box(0, height - 0.03f, 0, length, 0.09f, 0.24f, 0.03f, Material.Clay(Tones.Cap));
        for (float x = -length / 2 + 0.5f; x < length / 2; x += 1)
        {
            model.Box(x, 0, 0.08f, 0.14f, height, 0.14f, 0.03f, Material.Clay("#7699ac"));
            if (height > 1)
                for (int k = 0; k < 5; k++)
                    model.Ball(x, 0.25f + k * height / 5.4f, 0.16f, 0.028f, Brass);
        }
        if (height < 1)
            return;
        model.Rod(-length / 2, height * 0.74f, 0.24f, length / 2, height * 0.74f, 0.24f, 0.085f, Copper);
        model.Rod(-length / 2, height * 0.60f, 0.22f, length / 2, height * 0.60f, 0.22f, 0.05f, Brass);
        for (float x = -length / 2 + 1; x < length / 2; x += 4)
        {
            model.Box(x, height * 0.80f, 0.16f, 0.2f, 0.28f, 0.1f, 0.03f, Brass);
            model.Ball(x, height * 0.80f + 0.12f, 0.28f, 0.13f, Material.Light("#ffd98a", 1));
            Machinery.Wheel(model, x + 2, height * 0.74f, 0.36f, 0.15f);
        }
    }

    public static void Gate(Model model)
    {
        foreach (int side in Sides)
        {
            model.Box(side * 0.95f, 0, 0, 0.18f, 1.25f, 0.22f, 0.05f, Material.Glaze("#fff6e6"));
            model.Ball(side * 0.95f, 1.36f, 0, 0.13f, Material.Light("#ffe38a", 0.95f));
        }
        for (int i = 0; i < 7; i++)
            model.Ball(
                -0.85f + i * 0.283f,
                1.25f + 0.22f * MathF.Sin((i + 0.5f) * 0.45f),
                0,
                0.14f,
                i % 2 == 0 ? Leaf : Material.Clay("#ff6f91")
            );
        model.Box(0, 0.005f, -0.2f, 1.7f, 0.04f, 0.9f, 0.015f, Material.Clay("#c23b4e"));
    }

    /// <summary>One cell of foam along the waterline, in one of a few kinds.</summary>
    public static void Foam(Model model, int kind)
    {
        using (model.Melt(0.05f))
            for (int i = 0; i < 13; i++)
            {
                float radius = 0.05f + 0.07f * Floors.Hash(i, kind);
                float away = 0.12f + 0.13f * Floors.Hash(kind + 9, i);
                model.Ball(-0.55f + i * 0.092f, -0.01f, away, radius * 1.25f, radius * 0.75f, radius, SeaFoam);
            }
    }

    /// <summary>The red plates below the hold's floor.</summary>
    public static void Keel(Model model, float length)
    {
        model.Box(0, -1.15f, 0, length, 1.12f, 0.12f, 0.02f, Material.Light("#8f3a3f", 0.35f));
        model.Box(0, -0.10f, 0.02f, length, 0.10f, 0.16f, 0.03f, Material.Light("#d9c7a8", 0.3f));
        for (float x = -length / 2 + 0.5f; x < length / 2; x++)
            model
                .Ball(x, -0.28f, 0.07f, 0.035f, Material.Light("#c46a5f", 0.4f))
                .Ball(x, -0.95f, 0.07f, 0.035f, Material.Light("#b05550", 0.4f));
    }

    /// <summary>Evenly and about so far apart. The stretches round the bow are short, and nothing may lie on their seams.</summary>
    private static IEnumerable<float> Spread(float length, float apart)
    {
        int count = Math.Max(1, (int)MathF.Round(length / apart));
        return Enumerable.Range(0, count).Select(i => ((i + 0.5f) / count - 0.5f) * length);
    }
}
