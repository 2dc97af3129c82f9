/*
 * Builds seats centred on the origin, with the backrest towards -z and the open side towards +z.
 * The upholstered ones follow one scheme: legs first, then a frame joined in a Melt block, then
 * cushions added outside it so that their seams stay visible. Armchair, Sofa, Stool and RoundSofa
 * have fixed sizes, while Couch derives its parts from the width and depth it is given. RoundSofa
 * borrows its palm leaves from Plants.Fronds.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>Sofas, armchairs and stools.</summary>
public static class Seats
{
    public static void Armchair(Model model, string hex = "#f2a65a")
    {
        var material = Material.Clay(hex);
        // The nested loops mirror one leg into all four corners; its foot lies further out than
        // its top, so the legs splay.
        foreach (int side in Sides)
        foreach (int end in Sides)
            model.Rod(side * 0.27f, 0.12f, end * 0.25f, side * 0.30f, 0.03f, end * 0.28f, 0.035f, Walnut);
        using (model.Melt(0.05f))
        {
            model.Box(0, 0.09f, 0, 0.76f, 0.22f, 0.72f, 0.08f, material);
            model.Box(0, 0.15f, -0.28f, 0.74f, 0.66f, 0.20f, 0.10f, material);
            foreach (int side in Sides)
                model.Box(side * 0.33f, 0.15f, 0.02f, 0.17f, 0.38f, 0.68f, 0.08f, material);
        }
        model.Box(0, 0.28f, 0.06f, 0.48f, 0.15f, 0.54f, 0.07f, Material.Clay("#ffe1a8"));
        // The pitch of -22 leans the pillow against the backrest, and the yaw of 8 keeps it from
        // looking squared up.
        using (model.At(0.02f, 0.42f, -0.14f, 8, -22))
            model.Box(0, 0, 0, 0.34f, 0.30f, 0.12f, 0.06f, Teal);
    }

    public static void Sofa(Model model, string hex = "#4aa3a2")
    {
        var material = Material.Clay(hex);
        foreach (int side in Sides)
        foreach (int end in Sides)
            model.Rod(side * 0.72f, 0.12f, end * 0.25f, side * 0.76f, 0.03f, end * 0.28f, 0.035f, Walnut);
        using (model.Melt(0.05f))
        {
            model.Box(0, 0.09f, 0, 1.72f, 0.22f, 0.74f, 0.08f, material);
            model.Box(0, 0.15f, -0.28f, 1.70f, 0.62f, 0.22f, 0.10f, material);
            foreach (int side in Sides)
                model.Box(side * 0.80f, 0.15f, 0.02f, 0.19f, 0.38f, 0.70f, 0.09f, material);
        }
        // Two cushions 0.68 wide, centred 0.70 apart, leave a seam of 0.02 in the middle.
        foreach (int side in Sides)
            model.Box(side * 0.35f, 0.28f, 0.07f, 0.68f, 0.16f, 0.55f, 0.07f, material);
        using (model.At(-0.5f, 0.43f, -0.12f, 14, -22))
            model.Box(0, 0, 0, 0.34f, 0.30f, 0.12f, 0.06f, Material.Clay("#ffd35c"));
        using (model.At(0.5f, 0.43f, -0.12f, -12, -22))
            model.Box(0, 0, 0, 0.34f, 0.30f, 0.12f, 0.06f, Coral);
    }

    public static void Stool(Model model, string hex = "#2fa7a0")
    {
        model.Can(0, 0, 0, 0.19f, 0.04f, 0.018f, Gold);
        model.Can(0, 0.02f, 0, 0.04f, 0.30f, 0.01f, Gold);
        model.Ring(0, 0.14f, 0, 0.14f, 0.018f, Gold);
        model.Can(0, 0.24f, 0, 0.20f, 0.10f, 0.045f, Material.Clay(hex), 0.21f);
    }

    public static void RoundSofa(Model model)
    {
        model.Can(0, 0, 0, 0.98f, 0.12f, 0.04f, Gold);
        model.Can(0, 0.08f, 0, 1.0f, 0.22f, 0.09f, Material.Clay("#c23b4e"));
        using (model.Melt(0.05f))
        {
            model.Can(0, 0.2f, 0, 0.52f, 0.46f, 0.10f, Material.Clay("#d8505f"), 0.44f);
        }
        for (int i = 0; i < 10; i++)
        {
            // 0.628 is about a tenth of a full turn, so the ten studs close the circle. At 0.50
            // from the axis they stand out of the tapering back, which is about 0.475 wide at that
            // height.
            float angle = i * 0.628f;
            model.Ball(MathF.Cos(angle) * 0.50f, 0.46f, MathF.Sin(angle) * 0.50f, 0.035f, Gold);
        }
        model.Can(0, 0.62f, 0, 0.36f, 0.07f, 0.03f, Gold);
        model.Can(0, 0.66f, 0, 0.30f, 0.05f, 0.02f, Soil);
        // The overlapping trunk segments end at 1.20, just under the fronds at 1.22; a change to
        // their count or spacing must move the fronds too.
        for (int i = 0; i < 5; i++)
            model.Can(0, 0.68f + i * 0.10f, 0, 0.06f, 0.12f, 0.02f, Material.Clay("#a8744a"), 0.075f);
        Plants.Fronds(model, 0, 1.22f, 0, 10, 0.78f, 0.12f);
    }

    /// <summary>
    /// Fits a couch to the given width and depth, with arms, back and legs measured from the edges.
    /// Arm and back thickness stay fixed, so only the seat between them stretches.
    /// </summary>
    public static void Couch(Model model, float width, float depth, Tones tones)
    {
        // Lowers the whole couch by 0.04, which brings the leg ends from 0.05 down to 0.01. The
        // frame covers the full method, and the early return below still closes it.
        using (model.At(0, -0.04f, 0, 0, 0, 0, 1))
        {
            var material = Material.Clay(tones.Accent);
            foreach (int side in Sides)
                model.Rod(
                    side * (width / 2 - 0.14f),
                    0.14f,
                    depth * 0.3f,
                    side * (width / 2 - 0.12f),
                    0.05f,
                    depth * 0.34f,
                    0.035f,
                    Walnut
                );
            model.Box(0, 0.14f, -depth / 2 + 0.11f, width - 0.06f, 0.50f, 0.20f, 0.10f, material);
            using (model.Melt(0.05f))
            {
                model.Box(0, 0.09f, 0, width - 0.04f, 0.18f, depth, 0.07f, material);
                foreach (int side in Sides)
                    model.Box(side * (width / 2 - 0.10f), 0.14f, 0.02f, 0.18f, 0.34f, depth - 0.04f, 0.085f, material);
            }
            Material cushion = Material.Clay(Shade(tones.Accent, 1.08f));
            // Below 1.2 the couch becomes an armchair with a single cushion and pillow: a width of
            // 1 gives a cushion of 0.58.
            if (width < 1.2f)
            {
                model.Box(0, 0.24f, 0.06f, width - 0.42f, 0.14f, depth - 0.24f, 0.06f, cushion);
                using (model.At(0, 0.37f, 0.3f - depth / 2, 6, -22))
                    model.Box(0, 0, 0, 0.32f, 0.28f, 0.11f, 0.055f, Material.Clay(tones.Trim));
                return;
            }
            // The seat between the arms is halved, less 0.02 for each cushion: a width of 2 gives
            // two cushions of 0.78 centred at -0.4 and 0.4, with a seam of 0.02.
            foreach (int side in Sides)
                model.Box(side * (width - 0.4f) / 4, 0.24f, 0.06f, (width - 0.4f) / 2 - 0.02f, 0.14f, depth - 0.24f, 0.06f, cushion);
            using (model.At(-width * 0.28f, 0.37f, -0.10f, 14, -22))
                model.Box(0, 0, 0, 0.30f, 0.28f, 0.11f, 0.055f, Material.Clay(tones.Trim));
            using (model.At(width * 0.28f, 0.37f, -0.10f, -12, -22))
                model.Box(0, 0, 0, 0.30f, 0.28f, 0.11f, 0.055f, Material.Clay("#ffd98a"));
        }
    }
}
