using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>Tables and machines of the game room.</summary>
public static class Amusements
{
    public static void Arcade(Model model)
    {
        var body = Material.Glaze("#7b4fa3");
        model.Box(0, 0, 0, 0.66f, 0.60f, 0.62f, 0.06f, body);
        model.Box(0, 0.5f, -0.17f, 0.66f, 0.80f, 0.28f, 0.06f, body);
        using (model.At(0, 0.60f, 0.17f, 0, 12))
            model.Box(0, 0, 0, 0.62f, 0.06f, 0.32f, 0.02f, Material.Glaze("#ffc145"));
        using (model.At(0, 0.68f, 0.05f, 0, -24))
        {
            model.Box(0, 0, 0, 0.58f, 0.50f, 0.08f, 0.03f, Material.Glaze("#4a2f6b"));
            model.Box(0, 0.06f, 0.03f, 0.46f, 0.38f, 0.05f, 0.02f, Material.Light("#53d8e0", 0.8f));
            model.Box(-0.08f, 0.14f, 0.05f, 0.10f, 0.10f, 0.03f, 0.01f, Material.Light("#ffdd55", 1));
            model.Box(0.10f, 0.27f, 0.05f, 0.08f, 0.08f, 0.03f, 0.01f, Material.Light("#ff6f91", 1));
        }
        model.Box(0, 1.24f, -0.14f, 0.68f, 0.17f, 0.30f, 0.05f, Material.Light("#ff8fb0", 0.6f));
        model.Rod(-0.14f, 0.66f, 0.22f, -0.14f, 0.76f, 0.22f, 0.018f, Steel);
        model.Ball(-0.14f, 0.78f, 0.22f, 0.045f, Coral);
        model.Ball(0.08f, 0.66f, 0.23f, 0.035f, Coral);
        model.Ball(0.18f, 0.66f, 0.21f, 0.035f, Teal);
    }

    public static void Poker(Model model, float width, float depth)
    {
        foreach (int side in Sides)
            model.Can(side * width * 0.25f, 0, 0, 0.14f, 0.40f, 0.03f, Walnut, 0.10f);
        using (model.Melt(0.02f))
        {
            model.Box(0, 0.36f, 0, width - depth, 0.12f, depth, 0.05f, Walnut);
            foreach (int side in Sides)
                model.Can(side * (width - depth) / 2, 0.36f, 0, depth / 2, 0.12f, 0.05f, Walnut);
        }
        model.Box(0, 0.44f, 0, width - depth, 0.05f, depth - 0.24f, 0.01f, Material.Clay("#3fa06a"));
        foreach (int side in Sides)
            model.Can(side * (width - depth) / 2, 0.44f, 0, depth / 2 - 0.12f, 0.05f, 0.01f, Material.Clay("#3fa06a"));
        // The bank, beside the dealer; the middle is kept free for the cards.
        for (int stack = 0; stack < 4; stack++)
        for (int chip = 0; chip < 2 + stack % 3; chip++)
            model.Can(0.36f + stack * 0.13f, 0.49f + chip * 0.035f, -0.38f, 0.06f, 0.034f, 0.012f, Material.Glaze(Bright[stack * 2]));
        model.Box(-0.5f, 0.49f, -0.36f, 0.2f, 0.06f, 0.16f, 0.01f, Material.Clay("#c9413f"));
    }

    public static void SlotMachine(Model model, float width, float depth, bool back)
    {
        var body = Material.Glaze("#e0457b");
        model.Box(0, 0, 0, width - 0.14f, 0.52f, depth, 0.06f, body);
        model.Box(0, 0.48f, -0.08f, width - 0.14f, 0.62f, depth - 0.16f, 0.06f, Material.Glaze("#7a3fa8"));
        model.Box(0, 1.06f, -0.06f, width - 0.06f, 0.20f, depth - 0.10f, 0.08f, Material.Light("#ffd84a", 0.8f));
        if (back)
        {
            model.Box(0, 0.2f, depth / 2 - 0.02f, width - 0.34f, 0.3f, 0.04f, 0.02f, Grey);
            return;
        }
        using (model.At(0, 0.62f, depth / 2 - 0.16f, 0, -10))
        {
            model.Box(0, 0, 0, width - 0.26f, 0.30f, 0.05f, 0.02f, Gold);
            for (int i = -1; i <= 1; i++)
            {
                model.Box(i * 0.17f, 0.04f, 0.025f, 0.14f, 0.22f, 0.04f, 0.01f, Material.Light("#fffaf0", 0.7f));
                model.Ball(i * 0.17f, 0.15f, 0.05f, 0.045f, 0.045f, 0.015f, Material.Glaze(Bright[(i + 1) * 2]));
            }
        }
        model.Box(0, 0.46f, depth / 2 - 0.06f, width - 0.2f, 0.08f, 0.20f, 0.03f, Gold);
        for (int i = 0; i < 3; i++)
            model.Ball(-0.16f + i * 0.16f, 0.55f, depth / 2 - 0.04f, 0.035f, Material.Light(Bright[i * 2], 0.9f));
        model.Rod(width / 2 - 0.08f, 0.62f, 0, width / 2 - 0.02f, 0.92f, 0, 0.022f, Steel);
        model.Ball(width / 2 - 0.02f, 0.96f, 0, 0.05f, Coral);
        for (int i = 0; i < 5; i++)
            model.Ball(-0.28f + i * 0.14f, 1.16f, depth / 2 - 0.09f, 0.035f, Material.Light("#fff6d0", 1));
    }

    public static void Football(Model model, float width, float depth)
    {
        foreach (int side in Sides)
        foreach (int end in Sides)
            model.Box(side * (width / 2 - 0.1f), 0, end * (depth / 2 - 0.1f), 0.10f, 0.40f, 0.10f, 0.02f, Walnut);
        model.Box(0, 0.34f, 0, width, 0.22f, depth, 0.04f, Material.Glaze("#c9503f"));
        model.Box(0, 0.52f, 0, width - 0.16f, 0.05f, depth - 0.16f, 0.01f, Material.Clay("#5fb86a"));
        model.Box(0, 0.56f, 0, width - 0.16f, 0.012f, 0.03f, 0.004f, White);
        for (int row = 0; row < 4; row++)
        {
            float z = -depth / 2 + 0.3f + row * (depth - 0.6f) / 3;
            model.Rod(-width / 2 - 0.14f, 0.64f, z, width / 2 + 0.14f, 0.64f, z, 0.016f, Steel);
            model.Ball(width / 2 + 0.16f, 0.64f, z, 0.035f, Black);
            for (int i = -1; i <= 1; i++)
            {
                model.Box(i * 0.24f, 0.56f, z, 0.07f, 0.13f, 0.05f, 0.02f, Material.Glaze(row % 2 == 0 ? "#ffc145" : "#5f8fe0"));
                model.Ball(i * 0.24f, 0.72f, z, 0.035f, Material.Clay("#f3c9a0"));
            }
        }
    }

    public static void Claw(Model model, float width)
    {
        model.Box(0, 0, 0, width - 0.08f, 0.44f, width - 0.08f, 0.06f, Material.Glaze("#ff6fa3"));
        model.Box(0, 0.42f, 0, width - 0.14f, 0.05f, width - 0.14f, 0.02f, Gold);
        foreach (int side in Sides)
        foreach (int end in Sides)
            model.Rod(
                side * (width / 2 - 0.09f),
                0.45f,
                end * (width / 2 - 0.09f),
                side * (width / 2 - 0.09f),
                1.12f,
                end * (width / 2 - 0.09f),
                0.035f,
                Gold
            );
        for (int i = 0; i < 9; i++)
            model.Ball(
                -0.22f + i % 3 * 0.22f,
                0.55f + 0.05f * (i * 5 % 3),
                -0.22f + i / 3 * 0.22f,
                0.12f,
                Material.Clay(Bright[i * 3 % 7])
            );
        model.Rod(0.05f, 1.1f, 0, 0.05f, 0.88f, 0, 0.014f, Steel);
        for (int i = 0; i < 3; i++)
            model.Rod(0.05f, 0.88f, 0, 0.05f + MathF.Cos(i * 2.1f) * 0.09f, 0.76f, MathF.Sin(i * 2.1f) * 0.09f, 0.02f, Steel);
        model.Box(0, 1.10f, 0, width, 0.18f, width, 0.07f, Material.Light("#8f6bff", 0.55f));
        model.Ball(0.18f, 0.5f, width / 2 - 0.05f, 0.05f, Coral);
    }

    public static void Fortune(Model model, float width)
    {
        model.Can(0, 0, 0, 0.34f, 0.08f, 0.03f, Gold);
        model.Rod(0, 0.05f, -0.05f, 0, 0.8f, -0.05f, 0.06f, Walnut);
        using (model.At(0, 0.92f, 0.04f, 0, 78))
        {
            model.Can(0, -0.06f, 0, width * 0.50f, 0.10f, 0.04f, Gold);
            model.Can(0, 0.02f, 0, width * 0.45f, 0.05f, 0.015f, Material.Glaze("#ff6f91", Pattern.Fan, "#fff1d8", 0.5f));
            for (int i = 0; i < 8; i++)
            {
                float angle = i * 0.785f + 0.39f;
                model.Ball(MathF.Cos(angle) * width * 0.47f, 0.06f, MathF.Sin(angle) * width * 0.47f, 0.04f, Material.Light("#fff3b0", 1));
            }
            model.Can(0, 0.05f, 0, 0.11f, 0.06f, 0.02f, Gold);
        }
        model.Ball(0, 1.58f, 0.08f, 0.07f, 0.10f, 0.05f, Coral);
    }

    public static void Tennis(Model model, float width, float depth)
    {
        foreach (int side in Sides)
        foreach (int end in Sides)
            model.Rod(
                side * (width / 2 - 0.2f),
                0,
                end * (depth / 2 - 0.3f),
                side * (width / 2 - 0.2f),
                0.44f,
                end * (depth / 2 - 0.3f),
                0.04f,
                Steel
            );
        model.Box(0, 0.42f, 0, width, 0.07f, depth, 0.025f, Material.Glaze("#2f8f9f"));
        model.Box(0, 0.485f, 0, 0.04f, 0.012f, depth, 0.004f, White);
        model.Box(0, 0.48f, 0, width + 0.1f, 0.14f, 0.03f, 0.01f, White);
    }

    public static void CocktailTable(Model model)
    {
        model.Can(0, 0, 0, 0.2f, 0.04f, 0.015f, Gold);
        model.Can(0, 0.02f, 0, 0.04f, 0.55f, 0.01f, Gold);
        model.Can(0, 0.56f, 0, 0.33f, 0.06f, 0.025f, Material.Glaze("#7a3fa8"));
        Dining.Drink(model, 0.12f, 0.62f, 0.05f, "#ff6f91", 1.4f);
        Dining.Drink(model, -0.1f, 0.62f, -0.06f, "#5fe0d0", 1.4f);
    }
}
