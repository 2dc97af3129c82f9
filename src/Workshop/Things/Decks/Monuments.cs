using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>Statues and showpieces of the avenues.</summary>
public static class Monuments
{
    public static void ShipOnTable(Model model)
    {
        model.Can(0, 0, 0, 0.26f, 0.05f, 0.02f, Gold);
        model.Can(0, 0.03f, 0, 0.07f, 0.36f, 0.02f, Oak);
        model.Can(0, 0.37f, 0, 0.56f, 0.08f, 0.035f, Oak);
        model.Can(0, 0.44f, 0, 0.44f, 0.03f, 0.012f, Material.Glaze("#54b9d9"));
        using (model.At(0, 0.53f, 0, -28, 0, 0, 0.46f))
            SeaLife.SailBoat(model, "#f0705f", "#fff6e6");
    }

    public static void Statue(Model model, bool helmsman)
    {
        model.Box(0, 0, 0, 1.30f, 0.12f, 1.30f, 0.04f, Brass);
        model.Box(0, 0.10f, 0, 1.12f, 0.34f, 1.12f, 0.05f, Marble);
        model.Box(0, 0.42f, 0, 1.22f, 0.08f, 1.22f, 0.03f, Brass);
        foreach (int k in new[] { 0, 1 })
            using (model.At(0, 0.2f, 0, k * 90))
                model.Box(0, 0, 0.56f, 0.5f, 0.14f, 0.04f, 0.015f, Gold);
        var material = Material.Metal("#f5c264");
        using var up = model.At(0, 0.50f, 0, 45);
        if (helmsman)
        {
            using (model.Melt(0.05f))
            {
                foreach (int side in Sides)
                    model.Rod(side * 0.10f, 0, 0, side * 0.09f, 0.42f, 0, 0.085f, material);
                model.Can(0, 0.36f, 0, 0.21f, 0.44f, 0.08f, material, 0.15f);
                foreach (int side in Sides)
                {
                    model.Rod(side * 0.17f, 0.74f, 0, side * 0.27f, 0.58f, 0.2f, 0.06f, material);
                }
            }
            model.Ball(0, 1.02f, 0, 0.22f, 0.23f, 0.22f, material);
            model.Can(0, 1.14f, 0, 0.23f, 0.09f, 0.03f, material, 0.26f);
            using (model.At(0, 0.52f, 0.34f, 0, 90))
            {
                model.Ring(0, 0, 0, 0.26f, 0.04f, material);
                for (int i = 0; i < 8; i++)
                    model.Rod(0, 0, 0, MathF.Cos(i * 0.785f) * 0.36f, 0, MathF.Sin(i * 0.785f) * 0.36f, 0.022f, material);
            }
            return;
        }
        // a diver just before the jump: arms up, on a wave
        using (model.Melt(0.06f))
            for (int i = 0; i < 7; i++)
                model.Ball(
                    MathF.Cos(i * 0.9f) * 0.22f,
                    0.06f + 0.03f * (i % 2),
                    MathF.Sin(i * 0.9f) * 0.22f,
                    0.14f,
                    0.11f,
                    0.14f,
                    Material.Glaze("#7fd6e4")
                );
        using (model.At(0, 0.12f, 0, 0, 8))
        {
            using (model.Melt(0.05f))
            {
                foreach (int side in Sides)
                    model.Rod(side * 0.08f, 0, 0, side * 0.09f, 0.40f, 0.02f, 0.085f, material);
                model.Can(0, 0.34f, 0.02f, 0.17f, 0.40f, 0.08f, material, 0.16f);
                foreach (int side in Sides)
                    model.Rod(side * 0.16f, 0.70f, 0.02f, side * 0.10f, 1.34f, 0.10f, 0.055f, material);
            }
            model.Ball(0, 0.94f, 0.04f, 0.20f, 0.21f, 0.20f, material);
        }
    }

    public static void IceBuffet(Model model, float width, float depth)
    {
        foreach (int side in Sides)
            model.Box(side * (width / 2 - 0.25f), 0, 0, 0.3f, 0.4f, depth - 0.3f, 0.03f, Material.Clay("#fff4e2"));
        model.Box(0, 0.04f, 0, width - 0.04f, 0.42f, depth - 0.04f, 0.06f, Material.Clay("#fff4e2"));
        model.Box(0, 0.43f, 0, width, 0.05f, depth, 0.02f, Material.Clay("#8c2f42"));
        for (int i = 0; i < 8; i++)
            Kitchen.Dish(model, -width / 2 + 0.35f + i % 4 * (width - 0.7f) / 3, 0.48f, i < 4 ? -0.42f : 0.42f, i * 3 + 1);
        var ice = Material.Light("#c9f2fa", 0.55f);
        model.Can(0, 0.48f, 0, 0.34f, 0.10f, 0.04f, Steel);
        using (model.At(0, 0.62f, 0, 45))
        using (model.Melt(0.06f))
        {
            model.Ball(0, 0.12f, 0, 0.34f, 0.17f, 0.20f, ice);
            model.Rod(0.22f, 0.15f, 0, 0.30f, 0.42f, 0, 0.07f, ice, 0.05f);
            model.Rod(0.30f, 0.42f, 0, 0.20f, 0.58f, 0, 0.05f, ice);
            model.Ball(0.25f, 0.60f, 0, 0.09f, 0.075f, 0.075f, ice);
            foreach (int side in Sides)
                using (model.At(-0.05f, 0.2f, side * 0.17f, 0, side * 25, 20))
                    model.Ball(0, 0.08f, 0, 0.26f, 0.16f, 0.05f, ice);
        }
    }

    public static void FountainWithPalms(Model model, float width, float depth)
    {
        using (model.At(0, 0, 0, 0, 0, 0, width * 0.55f))
            Salon.Fountain(model);
        foreach (int side in Sides)
        foreach (int end in Sides)
            using (model.At(side * (width / 2 - 0.4f), 0, end * (depth / 2 - 0.4f), side * 30 + end * 50, 0, 0, 1.25f))
                Plants.PalmPot(model, side == end ? "#3fb0ac" : "#f0705f");
    }
}
