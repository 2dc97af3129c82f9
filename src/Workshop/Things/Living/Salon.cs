/*
 * Builds showpieces for a room, each standing on the origin with its front towards +z. Bodies that
 * should look like one piece are joined in Melt blocks, and hollows are made by a Cut inside the
 * same block as the shape they open. Details such as keys, fish and water are added afterwards,
 * set partly into the surface that carries them. AquariumWall alone is built from another method
 * here, repeating Aquarium across a width.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>Fine things that make a room: piano, globe, aquarium, fountain.</summary>
public static class Salon
{
    public static void Piano(Model model, bool bench = true)
    {
        var black = Material.Glaze("#3b2b4a");
        foreach (var (x, z) in new[] { (-0.55f, 0.35f), (0.55f, 0.35f), (0.1f, -0.55f) })
            model.Can(x, 0, z, 0.05f, 0.36f, 0.015f, Gold);
        using (model.Melt(0.03f))
        {
            model.Box(0, 0.34f, 0.20f, 1.50f, 0.24f, 0.62f, 0.06f, black);
            model.Ball(-0.28f, 0.46f, -0.30f, 0.44f, 0.12f, 0.52f, black);
            model.Box(-0.25f, 0.34f, -0.1f, 0.94f, 0.24f, 0.5f, 0.06f, black);
        }
        model.Box(0, 0.50f, 0.54f, 1.36f, 0.06f, 0.20f, 0.02f, Material.Glaze("#fffaf0", Pattern.Stripes, "#cfc4bb", 3));
        for (int i = 0; i < 14; i++)
            if (i % 7 != 2 && i % 7 != 6)
                model.Box(-0.58f + i * 0.09f, 0.55f, 0.50f, 0.045f, 0.03f, 0.11f, 0.01f, black);
        // The frame's origin is the hinge at the left edge. The lid is offset by 0.42, about half
        // its 0.85 width, so it swings up about that edge and not about its middle.
        using (model.At(-0.66f, 0.60f, -0.2f, 0, 0, 52))
            model.Box(0.42f, 0, 0, 0.85f, 0.05f, 0.95f, 0.02f, black);
        model.Rod(0.1f, 0.58f, -0.1f, -0.12f, 1.12f, -0.15f, 0.015f, Gold);
        if (!bench)
            return;
        model.Box(0, 0.28f, 1.05f, 0.62f, 0.12f, 0.34f, 0.05f, Material.Clay("#c23b4e"));
        foreach (int side in Sides)
            model.Rod(side * 0.25f, 0.3f, 1.05f, side * 0.27f, 0.03f, 1.05f, 0.035f, Gold);
    }

    public static void Aquarium(Model model)
    {
        model.Box(0, 0, 0, 1.3f, 0.42f, 0.50f, 0.05f, Walnut);
        model.Box(0, 0.42f, 0, 1.22f, 0.56f, 0.44f, 0.05f, Material.Glaze("#7fdbe8"));
        model.Box(0, 0.95f, 0, 1.30f, 0.08f, 0.50f, 0.035f, Walnut);
        model.Box(0, 0.41f, 0, 1.24f, 0.12f, 0.46f, 0.03f, Material.Clay("#f6dca0"));
        // The fish sit at z 0.22, the front face of the 0.44 deep water block, so half of each
        // body stands out of it. The tail is at x - 0.10 and the eye at x + 0.05, which makes them
        // face right.
        foreach (var (x, y, colour) in new[] { (-0.35f, 0.72f, "#ff8a2b"), (0.1f, 0.62f, "#ffd23f"), (0.38f, 0.80f, "#ff6f91") })
        {
            model.Ball(x, y, 0.22f, 0.09f, 0.06f, 0.03f, Material.Glaze(colour));
            model.Ball(x - 0.10f, y, 0.22f, 0.035f, 0.06f, 0.02f, Material.Glaze(colour));
            model.Ball(x + 0.05f, y + 0.01f, 0.25f, 0.012f, Material.Glaze("#3a2430"));
        }
        for (int i = 0; i < 4; i++)
            model.Rod(-0.5f + i * 0.07f, 0.5f, 0.21f, -0.52f + i * 0.08f, 0.66f + 0.07f * (i % 2), 0.21f, 0.022f, Leaf);
        model.Ball(0.45f, 0.55f, 0.21f, 0.08f, 0.06f, 0.03f, Coral);
    }

    public static void Globe(Model model)
    {
        model.Can(0, 0, 0, 0.18f, 0.05f, 0.02f, Walnut);
        model.Rod(0, 0.03f, 0, 0, 0.40f, 0, 0.03f, Gold);
        // The ring shares the ball's centre at 0.64, and its radius of 0.285 leaves it clear of
        // the 0.25 ball at any tilt.
        using (model.At(0, 0.64f, 0, 0, 70, 20))
            model.Ring(0, 0, 0, 0.285f, 0.02f, Gold);
        model.Ball(0, 0.64f, 0, 0.25f, Material.Glaze("#54b9d9"));
        using (model.Melt(0.06f))
        {
            model.Ball(-0.08f, 0.72f, 0.15f, 0.12f, 0.10f, 0.09f, Leaf);
            model.Ball(-0.03f, 0.58f, 0.19f, 0.08f, 0.10f, 0.06f, Leaf);
        }
        model.Ball(0.18f, 0.68f, 0.04f, 0.09f, 0.13f, 0.12f, Leaf);
    }

    public static void Fountain(Model model)
    {
        using (model.Melt(0.02f))
        {
            model.Can(0, 0, 0, 0.62f, 0.26f, 0.05f, Cream, 0.68f);
            // The cut starts at 0.08, leaving a floor, and runs past the rim at 0.26 so that the
            // basin is open at the top.
            model.Cut().Can(0, 0.08f, 0, 0.54f, 0.3f, 0.03f, Cream);
        }
        // The water's radius of 0.56 is wider than the 0.54 hollow, so its edge sinks into the
        // wall without a gap.
        model.Can(0, 0.05f, 0, 0.56f, 0.13f, 0.01f, Material.Glaze("#6fd0e0"));
        model.Can(0, 0.1f, 0, 0.09f, 0.40f, 0.03f, Cream, 0.07f);
        using (model.Melt(0.02f))
        {
            model.Can(0, 0.46f, 0, 0.14f, 0.14f, 0.04f, Cream, 0.34f);
            model.Cut().Can(0, 0.52f, 0, 0.12f, 0.14f, 0.02f, Cream, 0.30f);
        }
        model.Can(0, 0.5f, 0, 0.22f, 0.07f, 0.01f, Material.Glaze("#8fe0ec"));
        model.Can(0, 0.5f, 0, 0.05f, 0.26f, 0.02f, Cream, 0.03f);
        model.Ball(0, 0.80f, 0, 0.08f, Material.Glaze("#d9f6fa"));
        for (int i = 0; i < 7; i++)
        {
            float angle = i * MathF.Tau / 7;
            // Each jet runs from near the rim of the upper bowl down to 0.20, where its thickness
            // just meets the water surface at 0.18.
            model.Rod(
                MathF.Cos(angle) * 0.31f,
                0.56f,
                MathF.Sin(angle) * 0.31f,
                MathF.Cos(angle) * 0.42f,
                0.20f,
                MathF.Sin(angle) * 0.42f,
                0.026f,
                Material.Glaze("#d9f6fa")
            );
        }
    }

    /// <summary>
    /// The tanks keep their size and only their spacing adapts: a width of 4 gives 2.86, rounded to
    /// 3, with centres at -1.33, 0 and 1.33. At least one is placed, however small the width.
    /// </summary>
    public static void AquariumWall(Model model, float width)
    {
        int count = Math.Max(1, (int)MathF.Round(width / 1.4f));
        for (int i = 0; i < count; i++)
            using (model.At(-width / 2 + (i + 0.5f) * width / count, 0, 0))
                Aquarium(model);
    }
}
