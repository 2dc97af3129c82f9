using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>The grand stair and what one meets round it.</summary>
public static class Halls
{
    /// <summary>The stair to the next deck, rising away from the viewer; front at +z.</summary>
    public static void GrandStair(Model model, string carpet = "#c23b4e")
    {
        const float width = 3.5f;
        const float run = 5.5f;
        const float rise = 2.55f;
        const int count = 10;
        for (int i = 0; i < count; i++)
        {
            float z = 3.75f - (i + 0.5f) * run / count;
            float height = rise * (i + 1) / count;
            model.Box(0, 0, z, width, height, run / count + 0.02f, 0.03f, Cream);
            model.Box(0, height - 0.02f, z + 0.02f, width * 0.62f, 0.06f, run / count + 0.05f, 0.02f, Stuff.Clay(carpet));
            foreach (int side in Sides)
                model.Box(side * width * 0.32f, height - 0.02f, z + 0.02f, 0.07f, 0.065f, run / count + 0.05f, 0.02f, Gold);
        }
        model.Box(0, 0, -2.75f, 4.5f, rise, 2, 0.04f, Cream);
        model.Box(0, rise - 0.04f, -2.70f, 4.1f, 0.08f, 1.5f, 0.03f, Stuff.Clay(carpet));
        model.Box(0, rise - 0.03f, -2.70f, 3.8f, 0.08f, 1.2f, 0.03f, Gold);
        model.Box(0, rise - 0.02f, -2.70f, 3.7f, 0.08f, 1.1f, 0.03f, Stuff.Clay(carpet));
        model.Box(0, rise, -3.62f, 4.5f, 0.62f, 0.22f, 0.05f, Cream);
        using (model.At(0, rise + 0.75f, -3.62f, 0, 90))
            model.Can(0, -0.11f, 0, 0.98f, 0.22f, 0.05f, Cream);
        foreach (int side in Sides)
        {
            model.Box(side * 1.95f, rise, -3.5f, 0.34f, 0.72f, 0.34f, 0.05f, Cream);
            model.Ball(side * 1.95f, rise + 0.92f, -3.5f, 0.22f, Stuff.Light("#ffe7a8", 0.95f));
            model.Box(side * 1.35f, rise + 0.16f, -3.5f, 0.6f, 0.3f, 0.05f, 0.02f, Gold);
        }
        foreach (int side in Sides)
        {
            float x = side * (width / 2 + 0.16f);
            model.Rod(x, 0.62f, 3.62f, x, rise + 0.55f, -1.75f, 0.07f, Walnut);
            for (int i = 0; i < count; i++)
            {
                float z = 3.75f - (i + 0.5f) * run / count;
                float height = rise * (i + 1) / count;
                model.Box(x, 0, z, 0.20f, height + 0.10f, run / count + 0.02f, 0.03f, Stuff.Clay("#ffe9c9"));
                model.Can(x, height + 0.08f, z, 0.045f, 0.42f, 0.02f, Gold);
            }
            model.Box(x, 0, 3.6f, 0.42f, 0.75f, 0.42f, 0.05f, Walnut);
            model.Box(x, 0.74f, 3.6f, 0.48f, 0.08f, 0.48f, 0.03f, Gold);
            model.Rod(x, 0.8f, 3.6f, x, 1.35f, 3.6f, 0.035f, Gold);
            model.Ball(x, 1.55f, 3.6f, 0.21f, Stuff.Light("#ffe7a8", 0.95f));
        }
        using (model.At(0, rise + 0.80f, -3.50f, 0, 90))
        {
            model.Can(0, -0.02f, 0, 0.62f, 0.14f, 0.05f, Gold);
            model.Can(0, 0.09f, 0, 0.52f, 0.06f, 0.02f, White);
            model.Rod(0, 0.17f, 0, 0, 0.17f, -0.34f, 0.035f, Navy);
            model.Rod(0, 0.17f, 0, 0.24f, 0.17f, 0.1f, 0.04f, Navy);
        }
    }

    public static void LinerModel(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width, 0.12f, depth, 0.04f, Gold);
        model.Box(0, 0.08f, 0, width - 0.16f, 0.52f, depth - 0.16f, 0.05f, Walnut);
        model.Box(0, 0.58f, 0, width - 0.04f, 0.08f, depth - 0.04f, 0.03f, Gold);
        model.Box(0, 0.64f, 0, width - 0.3f, 0.05f, depth - 0.3f, 0.02f, Stuff.Glaze("#3fa9cf"));
        using (model.At(0, 0.70f, 0, 0, 0, 0, 0.125f))
            ToyLiner.Build(model);
        model.Box(0, 0.28f, depth / 2 - 0.07f, 1.0f, 0.18f, 0.04f, 0.02f, Gold);
    }

    public static void NewsCounter(Model model, float width, float depth)
    {
        Counters.Counter(model, width, depth, Tones.Of("#2f6fa8", "#fff1d8"));
        for (int i = 0; i < 5; i++)
            model.Box(
                -width / 2 + 0.25f + i * 0.36f,
                CounterTop,
                0,
                0.28f,
                0.05f + 0.04f * (i % 3),
                0.36f,
                0.015f,
                Stuff.Clay(i % 2 == 0 ? "#fffaf0" : Bright[i])
            );
    }

    public static void Magazines(Model model, float width)
    {
        model.Box(0, 0, 0, width, 1.12f, 0.16f, 0.04f, Walnut);
        for (int row = 0; row < 3; row++)
        for (int i = 0; i < 6; i++)
            using (model.At(-width / 2 + 0.2f + i * (width - 0.4f) / 5, 0.10f + row * 0.33f, 0.08f, 0, -10))
                model.Box(0, 0, 0, 0.24f, 0.28f, 0.05f, 0.015f, Stuff.Clay(Bright[(i * 3 + row * 2) % 7]));
    }

    public static void Timetables(Model model, float width, float height)
    {
        model.Box(0, 0, 0, width, height, 0.22f, 0.05f, Walnut);
        model.Box(0, 0.12f, 0.08f, width - 0.16f, height - 0.24f, 0.09f, 0.02f, Stuff.Clay("#27507f"));
        int count = (int)(width / 0.7f);
        for (int i = 0; i < count; i++)
        for (int k = 0; k < 3; k++)
            model.Box(
                -width / 2 + (i + 0.5f) * width / count,
                0.19f + k * 0.16f,
                0.115f,
                width / count - 0.22f,
                0.07f,
                0.04f,
                0.01f,
                Stuff.Light((i + k) % 4 == 0 ? "#ffd35c" : "#dff2ff", 0.7f)
            );
        model.Box(0, height - 0.03f, 0, width + 0.04f, 0.08f, 0.28f, 0.03f, Gold);
        foreach (int side in Sides)
            model.Can(side * (width / 2 - 0.2f), height + 0.04f, 0, 0.10f, 0.14f, 0.03f, Cream);
        foreach (int side in Sides)
            model.Ball(side * (width / 2 - 0.2f), height + 0.26f, 0, 0.17f, Leaf);
    }
}
