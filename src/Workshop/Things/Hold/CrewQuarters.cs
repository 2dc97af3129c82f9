using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>What the crew live with below the waterline: washing, provisions and spare parts.</summary>
public static class CrewQuarters
{
    /// <summary>The guests' holiday clothes, hung up to dry.</summary>
    public static void WashingLine(Model model, float width)
    {
        const float top = 1.7f;
        float end = width / 2 - 0.12f;
        foreach (int side in Sides)
        {
            model.Can(side * end, 0, 0, 0.17f, 0.07f, 0.02f, DarkIron);
            model.Rod(side * end, 0.05f, 0, side * end, top + 0.06f, 0, 0.045f, Brass);
        }
        model.Rod(-end, top, 0, end, top, 0, 0.018f, Cream);
        int count = (int)(width / 0.68f);
        for (int i = 0; i < count; i++)
            using (model.At((i + 0.5f - count / 2f) * (width - 0.5f) / count, top, 0, size: 1.45f))
                Garment(model, i, Bright[i * 3 % Bright.Length]);
    }

    private static void Garment(Model model, int number, string hex)
    {
        Material plain = Material.Clay(hex);
        Material striped = Material.Clay(hex, Pattern.Stripes, "#fff6e6", 1.6f);
        switch (number % 4)
        {
            case 0: // a shirt
                model.Box(0, -0.52f, 0, 0.3f, 0.5f, 0.08f, 0.035f, striped);
                foreach (int side in Sides)
                    using (model.At(side * 0.17f, -0.08f, 0, 0, 0, side * 38))
                        model.Box(0, -0.2f, 0, 0.13f, 0.24f, 0.08f, 0.035f, striped);
                break;
            case 1: // a towel
                model.Box(0, -0.72f, 0, 0.36f, 0.74f, 0.07f, 0.03f, Towel);
                model.Box(0, -0.62f, 0, 0.37f, 0.1f, 0.08f, 0.02f, plain);
                break;
            case 2: // a dress
                model.Box(0, -0.62f, 0, 0.34f, 0.6f, 0.09f, 0.035f, plain, taper: -0.3f);
                break;
            default: // a pair of socks
                foreach (int side in Sides)
                {
                    model.Rod(side * 0.08f, -0.06f, 0, side * 0.08f, -0.3f, 0, 0.055f, striped);
                    model.Rod(side * 0.08f, -0.32f, 0, side * 0.08f + 0.08f, -0.35f, 0, 0.055f, plain);
                }
                break;
        }
        foreach (int side in Sides)
            model.Box(side * 0.1f, -0.05f, 0, 0.035f, 0.1f, 0.11f, 0.012f, Oak);
    }

    /// <summary>Folded linen on its way to the cabins.</summary>
    public static void LinenCart(Model model)
    {
        foreach (int side in Sides)
        foreach (int end in Sides)
            model.Ball(side * 0.38f, 0.08f, end * 0.22f, 0.08f, DarkIron);
        model.Box(0, 0.13f, 0, 1, 0.1f, 0.62f, 0.04f, Teal);
        model.Rod(-0.48f, 0.2f, 0.26f, -0.56f, 0.78f, 0.26f, 0.03f, Brass);
        model.Rod(-0.48f, 0.2f, -0.26f, -0.56f, 0.78f, -0.26f, 0.03f, Brass);
        model.Rod(-0.56f, 0.78f, 0.26f, -0.56f, 0.78f, -0.26f, 0.035f, Brass);
        for (int pile = 0; pile < 2; pile++)
        for (int layer = 0; layer < 4 - pile; layer++)
            model.Box(
                -0.2f + pile * 0.44f,
                0.22f + layer * 0.115f,
                0,
                0.4f,
                0.12f,
                0.5f,
                0.055f,
                (layer + pile) % 3 == 1 ? Material.Clay("#7fcdbb") : Towel
            );
    }

    /// <summary>Hams, a string of sausages and cheese on a rail.</summary>
    public static void Larder(Model model, float width)
    {
        float end = width / 2 - 0.1f;
        foreach (int side in Sides)
            model.Rod(side * end, 0, 0, side * end, 1.5f, 0, 0.05f, Oak);
        model.Rod(-end, 1.48f, 0, end, 1.48f, 0, 0.045f, Oak);
        Material ham = Material.Glaze("#d9705f");
        int count = (int)(width / 0.45f);
        for (int i = 0; i < count; i++)
        {
            float x = (i + 0.5f - count / 2f) * (width - 0.4f) / count;
            model.Rod(x, 1.46f, 0, x, 1.26f, 0, 0.014f, Cream);
            if (i % 3 == 2)
                for (int link = 0; link < 4; link++)
                    model.Ball(x + (link % 2 - 0.5f) * 0.05f, 1.18f - link * 0.15f, 0, 0.065f, 0.09f, 0.065f, Material.Glaze("#b5483c"));
            else
                using (model.Melt(0.05f))
                    model.Rod(x, 1.2f, 0, x, 0.86f, 0, 0.06f, ham, 0.17f);
            if (i % 3 == 0)
                model.Ball(x, 0.74f, 0, 0.1f, 0.05f, 0.1f, Cream);
        }
        model.Box(0, 0, 0, width - 0.3f, 0.3f, 0.5f, 0.04f, Oak);
        for (int i = 0; i < 3; i++)
            model.Can((i - 1) * width * 0.26f, 0.3f, 0.02f, 0.2f, 0.15f, 0.03f, Material.Glaze(i == 1 ? "#e2574c" : "#ffc94f"));
    }

    public static void MilkChurns(Model model)
    {
        foreach ((float x, float z) in ((float, float)[])[(-0.3f, -0.12f), (0.3f, -0.16f), (0.02f, 0.24f)])
        {
            model.Can(x, 0, z, 0.2f, 0.46f, 0.05f, Steel);
            model.Can(x, 0.44f, z, 0.19f, 0.14f, 0.03f, Steel, 0.11f);
            model.Can(x, 0.57f, z, 0.13f, 0.08f, 0.03f, Material.Glaze("#5f8fe0"));
            model.Ring(x, 0.3f, z, 0.2f, 0.022f, Material.Glaze("#5f8fe0"));
        }
    }

    /// <summary>It leans on its chock; front at +z.</summary>
    public static void SpareAnchor(Model model)
    {
        Material paint = MachineRed;
        model.Box(0, 0, -0.34f, 1.1f, 0.3f, 0.3f, 0.05f, Oak);
        using (model.At(0, 0.16f, 0.18f, 0, -24))
        {
            model.Rod(0, 0.1f, 0, 0, 1.5f, 0, 0.1f, paint, 0.075f);
            model.Rod(-0.42f, 1.22f, 0, 0.42f, 1.22f, 0, 0.06f, paint);
            foreach (int side in Sides)
            {
                model.Rod(0, 0.06f, 0, side * 0.46f, 0.18f, 0, 0.1f, paint, 0.08f);
                model.Rod(side * 0.46f, 0.18f, 0, side * 0.66f, 0.5f, 0, 0.08f, paint, 0.045f);
                model.Ball(side * 0.55f, 0.44f, 0, 0.14f, 0.17f, 0.06f, paint);
                model.Ball(side * 0.44f, 1.22f, 0, 0.085f, Brass);
            }
            using (model.At(0, 1.66f, 0, 0, 90))
                model.Ring(0, 0, 0, 0.13f, 0.04f, Steel);
        }
    }

    /// <summary>Four brass blades on a cradle.</summary>
    public static void SparePropeller(Model model)
    {
        foreach (int side in Sides)
            model.Box(side * 0.62f, 0, 0, 0.2f, 0.26f, 1.9f, 0.04f, Oak);
        model.Can(0, 0.14f, 0, 0.34f, 0.42f, 0.08f, Gold, 0.26f);
        model.Ball(0, 0.6f, 0, 0.22f, Gold);
        for (int blade = 0; blade < 4; blade++)
            using (model.At(0, 0.38f, 0, 45 + blade * 90))
            using (model.At(0.72f, 0, 0, 0, 26))
                model.Ball(0, 0, 0, 0.52f, 0.06f, 0.36f, blade % 2 == 0 ? Gold : Brass);
    }

    /// <summary>Bucket, axe and extinguisher before a red board.</summary>
    public static void FirePoint(Model model)
    {
        model.Box(0, 0, -0.1f, 0.86f, 1.1f, 0.1f, 0.03f, MachineRed);
        model.Box(0, 0.62f, -0.05f, 0.74f, 0.36f, 0.06f, 0.02f, PaleIron);
        using (model.At(-0.18f, 0.8f, 0.02f, 0, 90))
            model.Ring(0, 0, 0, 0.12f, 0.045f, Material.Clay("#f0d9a8", Pattern.Weave, "#d9b878"));
        model.Rod(0.1f, 0.7f, 0.01f, 0.3f, 0.92f, 0.01f, 0.022f, Oak);
        model.Box(0.28f, 0.84f, 0.01f, 0.13f, 0.11f, 0.05f, 0.02f, Steel);
        model.Can(-0.2f, 0, 0.16f, 0.12f, 0.42f, 0.05f, Material.Glaze("#f0563f"));
        model.Can(-0.2f, 0.42f, 0.16f, 0.04f, 0.08f, 0.015f, DarkIron);
        model.Can(0.2f, 0, 0.17f, 0.12f, 0.24f, 0.02f, Material.Glaze("#f0563f"), 0.17f);
        model.Can(0.2f, 0.2f, 0.17f, 0.14f, 0.03f, 0.01f, Material.Clay("#f0dfc0"));
    }
}
