/*
 * Adds each boat as simple shapes to the Model the caller passes in, and keeps nothing between
 * calls. Every public method starts with the private Hull extension, which lays the body and the
 * deck and hands the model back, so that masts, cabins and sails can be chained on in the same
 * coordinates. The height given to Hull is the level of the deck, and what stands on it is placed
 * by hand to suit, so a new height means moving those shapes too.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>The boat that belongs to a port. All lie along x and look that way.</summary>
public static class Boats
{
    public static void TallShip(Model model)
    {
        model.Hull("#34405c", 0.5f).Rod(1.1f, 0.45f, 0, 1.8f, 0.75f, 0, 0.04f, Oak);
        for (int mast = -1; mast <= 1; mast++)
            using (model.At(mast * 0.72f, 0.4f, 0, -55, size: mast == 0 ? 1 : 0.82f))
            {
                model.Rod(0, 0, 0, 0, 2.3f, 0, 0.035f, Oak).Ball(0, 2.3f, 0, 0.06f, Velvet);
                // Sails are 0.54 high at steps of 0.62, which leaves a gap of 0.08, and they
                // narrow from 1 to 0.8 to 0.6. The top one ends at 2.13, below the mast's tip at
                // 2.3.
                for (int sail = 0; sail < 3; sail++)
                    model.Box(0, 0.35f + sail * 0.62f, 0.08f, 1 - sail * 0.2f, 0.54f, 0.08f, 0.04f, Cloth("#fff6e6"), -0.1f);
            }
    }

    public static void Barge(Model model)
    {
        model.Hull("#2f7f5f", 0.3f).Box(-0.1f, 0.25f, 0, 1.5f, 0.45f, 0.62f, 0.06f, Cream);
        model.Box(-0.1f, 0.68f, 0, 1.65f, 0.1f, 0.74f, 0.04f, Coral);
        for (int i = 0; i < 4; i++)
            model
                .Box(i * 0.36f - 0.64f, 0.38f, 0, 0.24f, 0.22f, 0.66f, 0.03f, WindowPane)
                .Ball(i * 0.36f - 0.64f, 0.85f, 0, 0.13f, Material.Clay(Bright[i + 2]));
    }

    public static void Felucca(Model model) =>
        model
            .Hull("#fff1d8", 0.3f)
            .Rod(0.3f, 0.2f, 0, 0.3f, 1.5f, 0, 0.04f, Oak)
            .Rod(1.2f, 0.5f, 0, -0.8f, 2.8f, 0, 0.035f, Oak)
            .Plate(0, 0, 0, 0.07f, 0.03f, Cloth("#fff0d0"), 1.1f, 0.58f, -0.78f, 2.7f, -0.65f, 1.5f, -1, 0.6f);

    public static void Junk(Model model)
    {
        model.Hull("#8a4a30", 0.42f).Box(-0.9f, 0.35f, 0, 0.65f, 0.4f, 0.7f, 0.06f, Walnut).Ball(-1.25f, 0.9f, 0.2f, 0.1f, Glass);
        foreach ((float x, float size) in ((float, float)[])[(0, 1), (0.95f, 0.66f)])
            using (model.At(x, 0.5f, 0, size: size))
            {
                model.Rod(0, -0.2f, 0, 0, 2.1f, 0, 0.04f, Walnut);
                model.Plate(0, 0, 0, 0.07f, 0.03f, Cloth("#f0452f"), 0.2f, 0.3f, 0.2f, 1.6f, -0.5f, 2.1f, -0.95f, 1.3f, -0.95f, 0.4f);
                // The battens fan out, since their far ends climb by 0.45 and their near ends by
                // 0.35. The last ends at height 1.75, where the sail already slants inwards from
                // -0.95 to -0.5, so it stops at -0.7 to stay on the cloth.
                for (int batten = 0; batten < 4; batten++)
                    model.Rod(
                        0.2f,
                        0.3f + batten * 0.35f,
                        0.05f,
                        batten == 3 ? -0.7f : -0.95f,
                        0.4f + batten * 0.45f,
                        0.05f,
                        0.03f,
                        Walnut
                    );
            }
    }

    /// <summary>The sun is behind a sail and shines through it.</summary>
    private static Material Cloth(string hex) => Material.Light(hex, 0.45f);

    private static Model Hull(this Model model, string hex, float height)
    {
        // Pairs of x and z around the outline, mirrored across the x axis, with the bow at 1.35
        // and a flat stern at -1.2. Move a point and its mirror together.
        float[] plan =
        [
            1.35f,
            0,
            0.9f,
            0.3f,
            0.3f,
            0.42f,
            -0.8f,
            0.4f,
            -1.2f,
            0.26f,
            -1.2f,
            -0.26f,
            -0.8f,
            -0.4f,
            0.3f,
            -0.42f,
            0.9f,
            -0.3f,
        ];
        // The body starts 0.1 below zero and is that much thicker, so its top stays at height. The
        // deck is the same outline at 92 percent, which leaves a rim.
        return model
            .Slab(0, -0.1f, 0, height + 0.1f, 0.06f, Material.Glaze(hex), plan, 0.3f)
            .Slab(0, height - 0.03f, 0, 0.06f, 0.02f, Oak, [.. plan.Select(measure => measure * 0.92f)]);
    }
}
