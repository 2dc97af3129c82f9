using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>Lanes, courts and glass walls.</summary>
public static class SportsHall
{
    public static void Bowling(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width, 0.12f, depth, 0.03f, Stuff.Clay("#3d5688"));
        float step = width / 4;
        for (int i = 0; i < 4; i++)
        {
            float x = -width / 2 + step * (i + 0.5f);
            model.Box(
                x,
                0.05f,
                0.05f,
                step - 0.26f,
                0.10f,
                depth - 0.2f,
                0.02f,
                Stuff.Glaze(i % 2 == 0 ? "#f0bd78" : "#e9b069", Pattern.Wood, "#d9995a", 1.4f)
            );
            for (int k = -1; k <= 1; k++)
                model.Box(x + k * 0.16f, 0.145f, depth * 0.18f + MathF.Abs(k) * 0.16f, 0.05f, 0.012f, 0.22f, 0.004f, Stuff.Clay("#d9503f"));
            int pin = 0;
            for (int row = 0; row < 3; row++)
            for (int k = 0; k <= row; k++)
            {
                float atX = x + (k - row / 2f) * 0.19f;
                float atZ = -depth / 2 + 0.92f - row * 0.17f;
                if ((i * 5 + pin++) % 7 == 3)
                    continue;
                model.Can(atX, 0.14f, atZ, 0.055f, 0.18f, 0.04f, White, 0.05f);
                model.Ball(atX, 0.36f, atZ, 0.042f, White);
                model.Ring(atX, 0.30f, atZ, 0.036f, 0.012f, Coral);
            }
        }
        // the board over the pins
        model.Box(0, 0.10f, -depth / 2 + 0.14f, width, 0.92f, 0.22f, 0.05f, Stuff.Clay("#2f4a80"));
        model.Box(0, 0.62f, -depth / 2 + 0.32f, width, 0.44f, 0.20f, 0.06f, Stuff.Glaze("#ff8a3d"));
        for (int i = 0; i < 4; i++)
        {
            float x = -width / 2 + step * (i + 0.5f);
            model.Box(
                x,
                0.69f,
                -depth / 2 + 0.42f,
                step - 0.3f,
                0.28f,
                0.04f,
                0.015f,
                Stuff.Light(i % 2 == 0 ? "#7fe3f0" : "#ffe38a", 0.8f)
            );
            model.Ball(x, 0.83f, -depth / 2 + 0.44f, 0.09f, 0.09f, 0.02f, Stuff.Clay("#2f4a80"));
        }
    }

    public static void Balls(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width, 0.10f, depth, 0.04f, Grey);
        foreach (int side in Sides)
        foreach (int end in Sides)
            model.Rod(
                side * (width / 2 - 0.05f),
                0.05f,
                end * (depth / 2 - 0.05f),
                side * (width / 2 - 0.05f),
                0.80f,
                end * (depth / 2 - 0.05f),
                0.03f,
                Grey
            );
        bool wide = width > depth;
        float length = MathF.Max(width, depth);
        int count = Math.Max(2, (int)(length / 0.33f));
        for (int row = 0; row < 2; row++)
        {
            model.Box(0, 0.12f + row * 0.36f, 0, width - 0.04f, 0.04f, depth - 0.04f, 0.015f, Pale);
            for (int i = 0; i < count; i++)
            {
                float q = -length / 2 + (i + 0.5f) * length / count;
                model.Ball(wide ? q : 0, 0.29f + row * 0.36f, wide ? 0 : q, 0.145f, Stuff.Glaze(row == 0 ? "#ff8a3d" : Bright[i * 2 % 7]));
            }
        }
    }

    public static void Hoop(Model model, float width)
    {
        // the court lies in front of the board
        model.Can(0, 0, -0.05f, 0.26f, 0.10f, 0.04f, Stuff.Clay("#3d5688"));
        model.Rod(0, 0.05f, -0.05f, 0, 1.4f, -0.05f, 0.06f, Stuff.Clay("#3d5688"));
        model.Box(0, 1.18f, 0.0f, width, 0.72f, 0.07f, 0.03f, White);
        model.Box(0, 1.30f, 0.03f, 0.46f, 0.32f, 0.05f, 0.015f, Coral);
        model.Box(0, 1.34f, 0.04f, 0.36f, 0.24f, 0.05f, 0.015f, White);
        model.Box(0, 1.18f, -0.03f, width - 0.1f, 0.6f, 0.05f, 0.02f, Stuff.Clay("#ff8a3d"));
        model.Ring(0, 1.30f, 0.30f, 0.22f, 0.03f, Stuff.Glaze("#ff6a3d"));
        for (int i = 0; i < 8; i++)
        {
            float angle = i * 0.785f;
            model.Rod(
                MathF.Cos(angle) * 0.21f,
                1.29f,
                0.30f + MathF.Sin(angle) * 0.21f,
                MathF.Cos(angle + 0.3f) * 0.13f,
                1.02f,
                0.30f + MathF.Sin(angle + 0.3f) * 0.13f,
                0.013f,
                White
            );
        }
    }

    public static void Stand(Model model, float width, float depth)
    {
        // the game is in front: the viewer sees the backs of the seats
        for (int row = 0; row < 2; row++)
        {
            float z = depth / 2 - (row + 0.5f) * depth / 2;
            model.Box(0, 0, z, width, 0.16f + row * 0.26f, depth / 2, 0.03f, Stuff.Clay(row == 0 ? "#4f74b8" : "#3d5f9f"));
            int count = (int)(width / 0.6f);
            for (int i = 0; i < count; i++)
            {
                float x = -width / 2 + (i + 0.5f) * width / count;
                model.Box(
                    x,
                    0.14f + row * 0.26f,
                    z - 0.02f,
                    0.44f,
                    0.12f,
                    0.36f,
                    0.05f,
                    Stuff.Clay((i + row) % 2 == 0 ? "#ff8a3d" : "#fff1d8")
                );
                model.Box(
                    x,
                    0.22f + row * 0.26f,
                    z - 0.19f,
                    0.44f,
                    0.30f,
                    0.09f,
                    0.04f,
                    Stuff.Clay((i + row) % 2 == 0 ? "#ff8a3d" : "#fff1d8")
                );
            }
        }
    }

    /// <summary>The frame of a glass wall; its pane is a second, clear sprite.</summary>
    public static void GlassFrame(Model model, float width, float height, string hex = "#f2f4f7")
    {
        var stuff = Stuff.Glaze(hex);
        model.Box(0, 0, 0, width, 0.07f, 0.10f, 0.02f, stuff);
        model.Box(0, height - 0.05f, 0, width, 0.06f, 0.10f, 0.02f, stuff);
        int count = Math.Max(1, (int)MathF.Round(width / 1.4f));
        for (int i = 0; i <= count; i++)
            model.Rod(-width / 2 + i * width / count, 0, 0, -width / 2 + i * width / count, height, 0, 0.035f, stuff);
    }

    public static void GlassPane(Model model, float width, float height)
    {
        model.Box(0, 0.05f, 0, width, height - 0.08f, 0.03f, 0.01f, Stuff.Light("#bff0f6", 0.6f));
        for (float x = -width / 2 + 0.5f; x < width / 2 - 0.2f; x += 1.3f)
            using (model.At(x, 0.12f, 0.02f, 0, 0, -24))
            {
                model.Box(0, 0, 0, 0.09f, height * 0.72f, 0.02f, 0.005f, Stuff.Light("#ffffff", 1));
                model.Box(0.16f, 0, 0, 0.04f, height * 0.72f, 0.02f, 0.005f, Stuff.Light("#ffffff", 1));
            }
    }

    public static void Cup(Model model)
    {
        model.Box(0, 0, 0, 0.7f, 0.46f, 0.7f, 0.05f, Stuff.Clay("#3d5688"));
        model.Box(0, 0.44f, 0, 0.78f, 0.07f, 0.78f, 0.03f, Gold);
        model.Box(0, 0.18f, 0.34f, 0.42f, 0.14f, 0.04f, 0.01f, Gold);
        model.Can(0, 0.50f, 0, 0.18f, 0.06f, 0.02f, Gold, 0.12f);
        model.Can(0, 0.55f, 0, 0.05f, 0.16f, 0.02f, Gold);
        model.Can(0, 0.70f, 0, 0.12f, 0.34f, 0.03f, Gold, 0.25f);
        foreach (int side in Sides)
            using (model.At(side * 0.25f, 0.88f, 0, 0, 90))
                model.Ring(0, 0, 0, 0.11f, 0.028f, Gold);
    }

    public static void CourtWall(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width, 1.55f, depth, 0.04f, Stuff.Clay("#fff1d8"));
        model.Box(0, 0.62f, depth / 2, width, 0.06f, 0.03f, 0.01f, Coral);
        model.Box(0, 1.2f, depth / 2, width, 0.05f, 0.03f, 0.01f, Coral);
    }
}
