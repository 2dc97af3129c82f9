using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>Everything with water, steam and towels.</summary>
public static class Baths
{
    public static void Duck(Model model, float x, float y, float z, float size = 1)
    {
        using (model.At(x, y, z, 30, 0, 0, size))
        {
            model.Ball(0, 0.03f, 0, 0.075f, 0.055f, 0.09f, Material.Glaze("#ffd23f"));
            model.Ball(0, 0.11f, 0.05f, 0.05f, Material.Glaze("#ffd23f"));
            model.Ball(0, 0.10f, 0.105f, 0.022f, Material.Glaze("#ff8b3d"));
        }
    }

    /// <summary>A round tub of glazed clay on a step; the guest sits in the water.</summary>
    public static void Tub(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width, 0.08f, depth + 0.04f, 0.035f, Material.Clay("#f7dfb8"));
        using (model.Melt(0.03f))
        {
            model.Ball(0, 0.26f, 0, width * 0.47f, 0.34f, depth * 0.49f, White);
            model.Cut().Box(0, 0.44f, 0, 3, 1, 3, 0.01f, White);
            model.Cut().Ball(0, 0.40f, 0, width * 0.40f, 0.30f, depth * 0.41f, White);
        }
        model.Can(0, 0.20f, 0, depth * 0.385f, 0.15f, 0.01f, BathWater);
        using (model.At(0, 0, 0))
            model.Ball(0, 0.30f, 0, width * 0.395f, 0.06f, depth * 0.405f, BathWater);
        for (int i = 0; i < 11; i++)
        {
            float angle = i * 2.4f + width;
            float radius = 0.72f + 0.15f * (i % 3);
            model.Ball(
                MathF.Cos(angle) * radius * width * 0.36f,
                0.355f,
                MathF.Sin(angle) * radius * depth * 0.36f,
                0.055f + 0.022f * (i % 3),
                Lather
            );
        }
        model.Rod(-width * 0.30f, 0.42f, -depth * 0.44f, -width * 0.30f, 0.64f, -depth * 0.44f, 0.032f, Gold);
        model.Rod(-width * 0.30f, 0.64f, -depth * 0.44f, -width * 0.24f, 0.58f, -depth * 0.28f, 0.028f, Gold);
        Duck(model, width * 0.28f, 0.36f, depth * 0.12f, 1.1f);
    }

    public static void Massage(Model model, float width, float depth)
    {
        foreach (int side in Sides)
        foreach (int end in Sides)
            model.Box(side * (width / 2 - 0.12f), 0, end * (depth / 2 - 0.24f), 0.09f, 0.26f, 0.09f, 0.02f, Oak);
        model.Box(0, 0.10f, 0, width - 0.2f, 0.05f, depth - 0.4f, 0.02f, Oak);
        for (int i = 0; i < 3; i++)
            model.Box(
                0,
                0.14f + i * 0.04f,
                depth * 0.25f - i * 0.02f,
                0.42f,
                0.045f,
                0.32f,
                0.02f,
                i % 2 == 0 ? Towel : Material.Clay("#7fcdbb")
            );
        model.Box(0, 0.23f, 0, width - 0.06f, 0.12f, depth - 0.06f, 0.055f, Towel);
        model.Box(0, 0.245f, depth * 0.18f, width - 0.02f, 0.115f, depth * 0.40f, 0.05f, Material.Clay("#7fcdbb"));
        model.Box(0, 0.33f, -depth / 2 + 0.24f, width * 0.62f, 0.09f, 0.30f, 0.045f, Material.Clay("#bfe9e2"));
    }

    public static void Rest(Model model, float width, string hex)
    {
        using (model.At(0, -0.05f, 0, 0, 0, 0, width * 1.08f))
        {
            var material = Material.Clay(hex);
            model.Box(0, 0.05f, 0, 0.74f, 0.12f, 0.80f, 0.05f, Cedar);
            using (model.Melt(0.04f))
            {
                model.Box(0, 0.15f, 0.03f, 0.72f, 0.18f, 0.74f, 0.08f, material);
                using (model.At(0, 0.2f, -0.30f, 0, -14))
                    model.Box(0, 0, 0, 0.72f, 0.62f, 0.18f, 0.09f, material);
            }
            model.Box(0, 0.60f, -0.34f, 0.5f, 0.16f, 0.24f, 0.08f, Towel);
            foreach (int side in Sides)
                model.Box(side * 0.38f, 0.22f, 0.0f, 0.10f, 0.22f, 0.66f, 0.045f, Cedar);
        }
    }

    public static void Towels(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width, 0.07f, depth, 0.03f, Cedar);
        foreach (int side in Sides)
            model.Box(side * (width / 2 - 0.04f), 0, 0, 0.08f, 0.54f, depth, 0.03f, Cedar);
        model.Box(0, 0.47f, 0, width, 0.07f, depth, 0.03f, Cedar);
        int count = (int)(width / 0.34f);
        string[] colours = ["#7fcdbb", "#fffaf0", "#f7a8b8", "#fffaf0", "#ffd98a", "#fffaf0"];
        for (int i = 0; i < count; i++)
        {
            float x = -width / 2 + 0.2f + i * (width - 0.4f) / (count - 1);
            for (int k = 0; k < 2; k++)
                using (model.At(x, 0.17f + k * 0.15f, 0.05f, 0, 90))
                {
                    model.Can(0, -depth / 2 + 0.08f, 0, 0.085f, depth - 0.14f, 0.03f, Material.Clay(colours[(i + k * 3) % 6]));
                }
            if (i % 2 == 0)
                using (model.At(x, 0.62f, 0, 0, 90))
                    model.Can(0, -0.2f, 0, 0.085f, 0.4f, 0.03f, Material.Clay(colours[(i + 2) % 6]));
        }
        model.Can(width * 0.10f, 0.54f, 0.05f, 0.07f, 0.15f, 0.03f, Material.Glaze("#2fa7a0"), 0.05f);
        Plants.Flower(model, width * 0.10f, 0.70f, 0.05f, "#ff8fb0", 1.6f);
    }

    public static void SaunaBench(Model model, float width, float depth)
    {
        foreach (int side in Sides)
            model.Box(side * (width / 2 - 0.12f), 0, 0, 0.10f, 0.22f, depth - 0.1f, 0.02f, Cedar);
        int count = 4;
        for (int i = 0; i < count; i++)
            model.Box(0, 0.20f, -depth / 2 + (i + 0.5f) * depth / count, width, 0.09f, depth / count - 0.03f, 0.03f, Cedar);
        if (width > 3)
        {
            model.Box(0, 0.52f, -depth / 2 + 0.03f, width, 0.10f, 0.05f, 0.02f, Cedar);
            model.Box(0, 0.74f, -depth / 2 + 0.03f, width, 0.10f, 0.05f, 0.02f, Cedar);
            model.Can(width / 2 - 0.3f, 0.29f, 0.05f, 0.14f, 0.2f, 0.03f, Cedar, 0.17f);
            model.Ring(width / 2 - 0.3f, 0.40f, 0.05f, 0.165f, 0.018f, Gold);
        }
    }

    /// <summary>Darker than the benches that stand on them.</summary>
    public static void Duckboards(Model model, float width, float depth)
    {
        model.Box(0, 0.002f, 0, width, 0.02f, depth, 0.008f, Material.Clay("#7a4630"));
        int count = (int)(depth / 0.27f);
        for (int i = 0; i < count; i++)
        {
            float z = depth * ((i + 0.5f) / count - 0.5f);
            model.Box(0, 0.01f, z, width - 0.1f, 0.03f, depth / count - 0.05f, 0.012f, Material.Clay(i % 2 == 0 ? "#b4683f" : "#a85f3b"));
        }
    }

    public static void Slate(Model model, float width, float depth)
    {
        model.Box(0, 0.002f, 0, width, 0.02f, depth, 0.008f, Material.Clay("#c9d0da"));
        int along = (int)(width / 0.7f);
        int across = (int)(depth / 0.7f);
        for (int i = 0; i < along; i++)
        for (int k = 0; k < across; k++)
        {
            float x = width * ((i + 0.5f) / along - 0.5f);
            float z = depth * ((k + 0.5f) / across - 0.5f);
            var tile = Material.Clay((i + k) % 2 == 0 ? "#66758c" : "#74849b");
            model.Box(x, 0.006f, z, width / along - 0.05f, 0.025f, depth / across - 0.05f, 0.01f, tile);
        }
    }

    public static void Bucket(Model model)
    {
        model.Can(0, 0, 0, 0.17f, 0.3f, 0.02f, Cedar, 0.22f);
        model.Can(0, 0.28f, 0, 0.18f, 0.03f, 0.01f, BathWater);
        model.Ring(0, 0.08f, 0, 0.185f, 0.018f, Gold);
        model.Ring(0, 0.23f, 0, 0.21f, 0.018f, Gold);
        model.Rod(0, 0.28f, 0, 0.24f, 0.58f, -0.05f, 0.025f, Oak);
    }

    public static void Stove(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width, 0.08f, depth, 0.03f, Material.Clay("#6b5a4c"));
        model.Box(0, 0.06f, 0, width - 0.12f, 0.40f, depth - 0.1f, 0.05f, Material.Glaze("#4d4654"));
        model.Box(0, 0.14f, depth / 2 - 0.06f, width * 0.5f, 0.2f, 0.04f, 0.02f, Material.Light("#ff8a3a", 1));
        for (int i = 0; i < 14; i++)
            model.Ball(
                -width * 0.32f + i % 5 * width * 0.16f,
                0.50f + 0.07f * (i * 3 % 2) + (i > 9 ? 0.08f : 0),
                -depth * 0.28f + i / 5 * depth * 0.28f,
                0.10f,
                0.085f,
                0.09f,
                i % 4 == 1 ? Material.Light("#ff9a4a", 0.8f) : Material.Clay(i % 2 == 0 ? "#8b8794" : "#a39fab")
            );
    }

    public static void Pool(Model model, float width, float depth, bool cold)
    {
        using (model.Melt(0.02f))
        {
            model.Box(0, 0, 0, width, 0.20f, depth, 0.08f, cold ? Cedar : White);
            model.Cut().Box(0, 0.06f, 0, width - 0.22f, 0.4f, depth - 0.22f, 0.06f, White);
        }
        model.Box(
            0,
            0.02f,
            0,
            width - 0.2f,
            0.13f,
            depth - 0.2f,
            0.02f,
            cold ? Material.Glaze("#58b8e0", Pattern.Marble, "#a8e4f4", 0.9f) : BathWater
        );
        if (!cold)
            return;
        for (int i = 0; i < 5; i++)
            using (model.At(-width * 0.32f + i * width * 0.16f, 0.12f, (i % 2 - 0.5f) * depth * 0.4f, i * 33))
                model.Box(0, 0, 0, 0.15f, 0.09f, 0.13f, 0.03f, Material.Glaze("#eefaff"));
    }

    public static void RoundPool(Model model, float radius)
    {
        model.Can(0, 0, 0, radius, 0.10f, 0.04f, Material.Clay("#f7dfb8"));
        using (model.Melt(0.02f))
        {
            model.Can(0, 0.05f, 0, radius - 0.12f, 0.30f, 0.08f, White);
            model.Cut().Can(0, 0.12f, 0, radius - 0.36f, 0.5f, 0.05f, White);
        }
        model.Can(0, 0.06f, 0, radius - 0.34f, 0.20f, 0.01f, BathWater);
        for (int i = 0; i < 26; i++)
        {
            float angle = i * 2.4f;
            float q = (radius - 0.5f) * MathF.Sqrt((i + 0.5f) / 26);
            model.Ball(MathF.Cos(angle) * q, 0.265f, MathF.Sin(angle) * q, 0.06f + 0.03f * (i % 3), 0.05f, 0.06f + 0.03f * (i % 3), Lather);
        }
        Duck(model, radius * 0.2f, 0.28f, radius * 0.3f, 1.3f);
    }

    public static void Whirlpool(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width + 0.1f, 0.10f, depth + 0.08f, 0.03f, Gold);
        using (model.Melt(0.02f))
        {
            model.Box(0, 0.06f, 0, width, 0.34f, depth, 0.14f, Material.Glaze("#fff6ee", Pattern.Marble, "#e6c9be", 1.2f));
            model.Cut().Box(0, 0.16f, 0, width - 0.26f, 0.6f, depth - 0.26f, 0.16f, White);
        }
        model.Box(0, 0.14f, 0, width - 0.24f, 0.18f, depth - 0.24f, 0.06f, BathWater);
        for (int i = 0; i < 16; i++)
        {
            float angle = i * 2.4f;
            model.Ball((i / 15f - 0.5f) * (width - 0.6f), 0.33f, MathF.Sin(angle) * (depth * 0.28f), 0.05f + 0.025f * (i % 3), Lather);
        }
        foreach (int side in Sides)
        {
            model.Rod(side * width * 0.42f, 0.4f, -depth / 2 + 0.07f, side * width * 0.42f, 0.62f, -depth / 2 + 0.07f, 0.03f, Gold);
            model.Rod(side * width * 0.42f, 0.62f, -depth / 2 + 0.07f, side * width * 0.40f, 0.57f, -depth / 2 + 0.22f, 0.028f, Gold);
        }
        Duck(model, width * 0.34f, 0.34f, 0.1f);
    }

    public static void Frosted(Model model, float width, float height)
    {
        model.Box(0, 0, 0, width, height, 0.07f, 0.025f, Material.Glaze("#d3eef0"));
        model.Box(0, height - 0.04f, 0, width + 0.03f, 0.06f, 0.10f, 0.02f, Gold);
        model.Box(0, 0, 0, width + 0.02f, 0.05f, 0.09f, 0.015f, Gold);
        for (int i = 0; i < 2; i++)
            model.Box(0, 0.32f + i * 0.22f, 0.02f, width - 0.1f, 0.04f, 0.05f, 0.01f, White);
    }
}
