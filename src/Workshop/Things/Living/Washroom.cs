/*
 * Builds washroom fittings centred on the origin, with their backs towards -z. Toilet and Basin
 * have fixed sizes and blend their bowls in Melt blocks, while Cubicle scales with width and depth
 * and draws its own simpler toilet, only when its door is open.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>Basins, toilets and cubicles.</summary>
public static class Washroom
{
    public static void Toilet(Model model)
    {
        model.Box(0, 0.30f, -0.20f, 0.46f, 0.44f, 0.20f, 0.06f, White);
        model.Box(0, 0.72f, -0.20f, 0.50f, 0.05f, 0.24f, 0.02f, White);
        using (model.Melt(0.05f))
        {
            model.Can(0, 0, -0.02f, 0.14f, 0.2f, 0.04f, White, 0.14f);
            model.Ball(0, 0.30f, 0.05f, 0.22f, 0.14f, 0.26f, White);
        }
        model.Ball(0, 0.39f, 0.06f, 0.21f, 0.045f, 0.26f, Material.Clay("#7fcdbb"));
        model.Ball(0.12f, 0.79f, -0.2f, 0.03f, Gold);
    }

    public static void Basin(Model model)
    {
        model.Box(0, 0.04f, 0, 0.70f, 0.48f, 0.44f, 0.05f, Material.Clay("#7fcdbb"));
        model.Box(0, 0.5f, 0, 0.78f, 0.07f, 0.50f, 0.03f, Cream);
        using (model.Melt(0.01f))
        {
            model.Ball(0, 0.60f, 0.03f, 0.25f, 0.11f, 0.18f, White);
            // The cutting ball is centred 0.08 higher than the bowl, so it opens the top at 0.71
            // but stops at 0.56, leaving 0.07 of floor above the bowl's underside at 0.49.
            model.Cut().Ball(0, 0.68f, 0.03f, 0.21f, 0.12f, 0.145f, White);
        }
        model.Rod(0, 0.55f, -0.18f, 0, 0.76f, -0.18f, 0.022f, Gold);
        // Starts where the upright ends, so both rods must share the point at y 0.76 and z -0.18.
        model.Rod(0, 0.76f, -0.18f, 0, 0.74f, -0.06f, 0.02f, Gold);
        model.Ball(-0.18f, 0.28f, 0.23f, 0.025f, Gold);
        model.Ball(0.18f, 0.28f, 0.23f, 0.025f, Gold);
        model.Can(0.30f, 0.57f, -0.05f, 0.045f, 0.12f, 0.015f, Coral);
    }

    public static void Cubicle(Model model, float width, float depth, bool open = false)
    {
        const float height = 1.15f;
        model.Box(0, 0, -depth / 2 + 0.05f, width, height, 0.08f, 0.03f, Material.Glaze("#eafaf8"));
        foreach (int side in Sides)
            model.Box(side * (width / 2 - 0.03f), 0.05f, 0, 0.07f, height, depth - 0.06f, 0.025f, Material.Glaze("#f4fffd"));
        // Open, the door panel stands along the left wall and the toilet is in view. The return
        // then skips the closed door, whose panel, inset and knob would otherwise fill the front.
        if (open)
        {
            model.Box(0.13f - width / 2, 0.10f, 0.05f, 0.07f, height - 0.10f, depth - 0.24f, 0.03f, Material.Clay("#5fb98f"));
            model.Can(0, 0, -depth * 0.15f, 0.14f, 0.3f, 0.05f, White, 0.21f);
            model.Box(0, 0.25f, 0.2f - depth / 2, 0.42f, 0.4f, 0.18f, 0.05f, White);
            return;
        }
        model.Box(0, 0.10f, depth / 2 - 0.07f, width - 0.16f, height - 0.10f, 0.07f, 0.03f, Material.Clay("#5fb98f"));
        model.Box(0, 0.28f, depth / 2 - 0.04f, width - 0.42f, height - 0.46f, 0.05f, 0.02f, Material.Clay("#7fcea6"));
        model.Ball(width * 0.28f, 0.55f, depth / 2, 0.04f, Gold);
    }
}
