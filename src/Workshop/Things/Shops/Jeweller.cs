/*
 * Models the fittings of a jewellery shop: showcases, a crown on a canopied pedestal, a lit mirror
 * and a small champagne table. Each method adds its shapes to the Model from the floor up, with
 * each layer starting a little below the top of the last so that no gap shows. Showcase chooses
 * its goods by kind and their number by size. LampMirror calls Boutique.Mirror for the mirror
 * itself and sets lamps along its frame.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>Showcases under bright lamps.</summary>
public static class Jeweller
{
    public static void Showcase(Model model, float width, float depth, int kind)
    {
        model.Box(0, 0, 0, width - 0.04f, 0.40f, depth - 0.04f, 0.05f, Material.Glaze("#fff6ee"));
        model.Box(0, 0, 0, width, 0.07f, depth, 0.025f, Brass);
        model.Box(0, 0.38f, 0, width, 0.05f, depth, 0.02f, Brass);
        model.Box(0, 0.41f, 0, width - 0.06f, 0.04f, depth - 0.06f, 0.01f, Material.Clay(kind == 2 ? "#35508c" : "#7b3f8c"));
        // One piece for each 0.3 of width, rounded down, and never fewer than two: width 1.3 gives
        // 4, spaced 0.305 apart.
        int count = Math.Max(2, (int)(width / 0.3f));
        // A case deeper than 0.8 gets a second row. At depth 1 the rows lie at z -0.23 and 0.23; a
        // single row lies in the middle.
        int rows = depth > 0.8f ? 2 : 1;
        for (int row = 0; row < rows; row++)
        for (int i = 0; i < count; i++)
        {
            float x = -width / 2 + 0.04f + (i + 0.5f) * (width - 0.08f) / count;
            float z = rows == 1 ? 0 : (row - 0.5f) * depth * 0.46f;
            // Row 1 starts two colours further on, so stones behind each other differ. The colour
            // is used by the last branch below, not by kinds 2 and 3.
            string colour = new[] { "#ff5f7a", "#5fd6f0", "#8fe36b", "#ffffff", "#c58be8" }[(i + row * 2 + kind) % 5];
            // Kind 2 lays out flat gold rings with a white disc, and kind 3 loops of pale beads;
            // any other kind shows a ring stood nearly upright with a glowing stone on top. The
            // beads go round in steps of 0.7 radians, and nine of these, 6.3, just about close the
            // circle.
            if (kind == 2)
            {
                model.Ring(x, 0.50f, z, 0.07f, 0.022f, Gold);
                model.Can(x, 0.47f, z + 0.07f, 0.055f, 0.05f, 0.015f, White);
            }
            else if (kind == 3)
                for (int k = 0; k < 9; k++)
                    model.Ball(x + MathF.Cos(k * 0.7f) * 0.10f, 0.475f, z + MathF.Sin(k * 0.7f) * 0.13f, 0.032f, Material.Glaze("#fffaf6"));
            else
            {
                using (model.At(x, 0.53f, z, 0, 74))
                    model.Ring(0, 0, 0, 0.065f, 0.016f, Gold);
                model.Ball(x, 0.615f, z, 0.042f, Material.Light(colour, 0.65f));
            }
        }
        // Four posts up to 0.74, where the next two loops lay the rails along x and then along z.
        // All three use the same inset of 0.03, so the corners meet.
        foreach (int side in Sides)
        foreach (int end in Sides)
            model.Rod(
                side * (width / 2 - 0.03f),
                0.42f,
                end * (depth / 2 - 0.03f),
                side * (width / 2 - 0.03f),
                0.74f,
                end * (depth / 2 - 0.03f),
                0.016f,
                Gold
            );
        foreach (int end in Sides)
            model.Rod(
                -width / 2 + 0.03f,
                0.74f,
                end * (depth / 2 - 0.03f),
                width / 2 - 0.03f,
                0.74f,
                end * (depth / 2 - 0.03f),
                0.018f,
                Gold
            );
        // Here end picks the left or right side, not front or back as in the loop before.
        foreach (int end in Sides)
            model.Rod(
                end * (width / 2 - 0.03f),
                0.74f,
                -depth / 2 + 0.03f,
                end * (width / 2 - 0.03f),
                0.74f,
                depth / 2 - 0.03f,
                0.018f,
                Gold
            );
    }

    /// <summary>
    /// Width sets the radius of the pedestal, posts and canopy, while the crown and its cushion
    /// have fixed sizes and all heights stay put. A narrow width thus shrinks the stand but not the
    /// crown.
    /// </summary>
    public static void Crown(Model model, float width)
    {
        model.Can(0, 0, 0, width * 0.46f, 0.10f, 0.04f, Brass);
        model.Can(0, 0.08f, 0, width * 0.38f, 0.46f, 0.05f, Marble);
        model.Can(0, 0.52f, 0, width * 0.44f, 0.07f, 0.03f, Brass);
        model.Ball(0, 0.62f, 0, 0.20f, 0.07f, 0.20f, Material.Clay("#7b3f8c"));
        model.Can(0, 0.69f, 0, 0.15f, 0.12f, 0.02f, Gold, 0.18f);
        for (int i = 0; i < 6; i++)
        {
            // 1.047 is a sixth of a circle in radians. Each spike leans out from radius 0.17 to
            // 0.20 and thins towards its tip at 0.94, and the stone at 0.97 has to keep the tip's
            // radius to sit on it.
            float angle = i * 1.047f;
            model.Rod(
                MathF.Cos(angle) * 0.17f,
                0.78f,
                MathF.Sin(angle) * 0.17f,
                MathF.Cos(angle) * 0.20f,
                0.94f,
                MathF.Sin(angle) * 0.20f,
                0.035f,
                Gold,
                0.015f
            );
            model.Ball(
                MathF.Cos(angle) * 0.20f,
                0.97f,
                MathF.Sin(angle) * 0.20f,
                0.035f,
                Material.Light(i % 2 == 0 ? "#ff5f7a" : "#7fe3f0", 0.7f)
            );
        }
        model.Ball(0, 0.84f, 0, 0.12f, 0.12f, 0.12f, Velvet);
        for (int i = 0; i < 4; i++)
        {
            // Quarter turns begun at an eighth put the canopy posts on the diagonals, at 45, 135,
            // 225 and 315 degrees.
            float angle = i * 1.571f + 0.785f;
            model.Rod(
                MathF.Cos(angle) * width * 0.42f,
                0.56f,
                MathF.Sin(angle) * width * 0.42f,
                MathF.Cos(angle) * width * 0.42f,
                1.25f,
                MathF.Sin(angle) * width * 0.42f,
                0.02f,
                Gold
            );
        }
        // Starts at 1.24, just under the post ends at 1.25, so the canopy rests on them.
        model.Can(0, 1.24f, 0, width * 0.45f, 0.06f, 0.025f, Brass);
        model.Ball(0, 1.33f, 0, 0.07f, Gold);
    }

    public static void LampMirror(Model model, float width, float depth)
    {
        Boutique.Mirror(model, width, depth);
        // The lamps lie outside the mirror's leaning scope, so they follow it by arithmetic: 0.025
        // back for each 0.24 up is a slope of about 6 degrees, the same as in Mirror. They run
        // from y 0.26 to 1.22 on both edges.
        for (int i = 0; i < 5; i++)
            foreach (int end in Sides)
                model.Ball(end * (width / 2 - 0.02f), 0.26f + i * 0.24f, 0.07f - i * 0.025f, 0.045f, Material.Light("#ffe9a8", 1));
    }

    public static void ChampagneTable(Model model)
    {
        model.Can(0, 0, 0, 0.17f, 0.04f, 0.015f, Gold);
        model.Can(0, 0.02f, 0, 0.04f, 0.42f, 0.01f, Gold);
        model.Can(0, 0.43f, 0, 0.31f, 0.05f, 0.02f, Marble);
        // Bucket and glasses stand at 0.48, the top of the marble. The bottle starts inside the
        // bucket at 0.58 and leans out past its rim at 0.64.
        model.Can(-0.05f, 0.48f, 0, 0.10f, 0.16f, 0.02f, Steel, 0.13f);
        model.Rod(-0.05f, 0.58f, 0, 0.02f, 0.86f, 0.02f, 0.045f, Material.Glaze("#2f6a4a"), 0.022f);
        foreach (int side in Sides)
            model.Can(0.17f, 0.48f, side * 0.09f, 0.018f, 0.15f, 0.005f, Material.Light("#ffe08a", 0.5f), 0.035f);
    }
}
