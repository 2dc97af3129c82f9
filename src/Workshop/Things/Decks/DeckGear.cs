/*
 * Builds gear for the open deck out of cans, rods, rings and boxes added to the Model passed in.
 * The methods stand alone, keep nothing between calls and can be used in any order. Parts are
 * stacked from the floor up and overlap slightly, so no gap shows at a joint. A can stands upright
 * by itself; where one must lie or lean, a model.At block tilts the frame, and the y inside that
 * block then runs along the tilted axis.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>Winches, masts and flags at both ends of the ship.</summary>
public static class DeckGear
{
    /// <summary>
    /// Width scales the radii only; the heights are fixed, so a wider compass is no taller.
    /// </summary>
    public static void Compass(Model model, float width)
    {
        model.Can(0, 0, 0, width * 0.30f, 0.10f, 0.04f, Walnut);
        model.Can(0, 0.08f, 0, width * 0.20f, 0.42f, 0.04f, Walnut, width * 0.28f);
        model.Can(0, 0.48f, 0, width * 0.36f, 0.14f, 0.05f, Brass);
        model.Can(0, 0.60f, 0, width * 0.30f, 0.03f, 0.01f, White);
        for (int i = 0; i < 4; i++)
        {
            // Quarter turns, moved by 0.3 so that the points don't line up with the axes. The
            // first is coral to stand out from the rest, and a length of 0.26 stays inside the
            // dial of 0.30.
            float angle = i * 1.571f + 0.3f;
            model.Rod(
                0,
                0.635f,
                0,
                MathF.Cos(angle) * width * 0.26f,
                0.635f,
                MathF.Sin(angle) * width * 0.26f,
                0.03f,
                i == 0 ? Coral : Navy,
                0.008f
            );
        }
    }

    public static void AnchorWinches(Model model, float depth)
    {
        // The bases are 1.5 deep and their centres 0.6 * depth apart, so they stay clear of each
        // other only when depth is above 2.5.
        foreach (int end in Sides)
            using (model.At(0, 0, end * depth * 0.30f))
            {
                model.Box(0, 0, 0, 1.2f, 0.16f, 1.5f, 0.05f, Navy);
                foreach (int side in Sides)
                    model.Box(0, 0.1f, side * 0.62f, 0.5f, 0.62f, 0.16f, 0.06f, Material.Glaze("#2c5590"));
                // Tilted by 90 degrees, the drum's y runs along z. It reaches 0.55 both ways, and
                // the cheeks begin at 0.54, so its ends are just buried in them.
                using (model.At(0, 0.5f, 0, 0, 90))
                {
                    model.Can(0, -0.55f, 0, 0.26f, 1.1f, 0.05f, Material.Glaze("#e2574c"));
                    for (int i = 0; i < 6; i++)
                        model.Ring(0, -0.4f + i * 0.16f, 0, 0.28f, 0.05f, Steel);
                }
            }
    }

    public static void ForemastWithBell(Model model)
    {
        model.Can(0, 0, 0, 0.3f, 0.14f, 0.05f, Navy);
        // The last argument narrows the mast from 0.10 to 0.06; the gold ball reaches down to 4.16
        // and covers the tip at 4.2.
        model.Rod(0, 0.1f, 0, 0, 4.2f, 0, 0.10f, White, 0.06f);
        model.Rod(-0.8f, 3.1f, 0, 0.8f, 3.1f, 0, 0.05f, White);
        model.Ball(0, 4.3f, 0, 0.14f, Gold);
        model.Can(0, 1.15f, 0.24f, 0.17f, 0.24f, 0.05f, Gold, 0.08f);
        model.Ball(0, 2.6f, 0.1f, 0.14f, Material.Light("#ffe7a8", 1));
    }

    public static void CoiledRopes(Model model)
    {
        // Upper turns are smaller, 0.28, 0.25 and 0.22, so each coil narrows as it rises.
        foreach (int side in Sides)
            for (int k = 0; k < 3; k++)
                model.Ring(
                    side * 0.38f,
                    0.07f + k * 0.10f,
                    0,
                    0.28f - k * 0.03f,
                    0.06f,
                    Material.Clay("#e0b878", Pattern.Weave, "#c99a58")
                );
    }

    public static void Ventilators(Model model)
    {
        foreach (int side in Sides)
        {
            model.Can(side * 0.4f, 0, 0, 0.18f, 0.8f, 0.03f, White);
            // Leans the cowl forward by 70 degrees. Inside, the can widens from 0.20 to 0.30
            // towards its mouth, and the red disc ends 0.02 beyond it so that it can be seen.
            using (model.At(side * 0.4f, 0.95f, 0.05f, 0, 70))
            {
                model.Can(0, -0.14f, 0, 0.20f, 0.3f, 0.05f, White, 0.30f);
                model.Can(0, 0.13f, 0, 0.24f, 0.05f, 0.02f, Material.Glaze("#e2574c"));
            }
        }
    }

    public static void SternFlag(Model model)
    {
        model.Rod(0, 0, 0, 0, 3.4f, 0, 0.06f, Oak);
        model.Ball(0, 3.46f, 0, 0.09f, Gold);
        using (model.At(0.05f, 2.3f, 0))
        {
            // The numbers after the material are six corners as x and y pairs, from the lower left
            // round to the upper left. Both middle points lie 0.10 higher than their neighbours,
            // which gives the cloth its bend.
            model.Plate(
                0.75f,
                0.5f,
                0,
                0.05f,
                0.02f,
                Material.Glaze("#2c5590"),
                -0.72f,
                -0.46f,
                0,
                -0.36f,
                0.72f,
                -0.46f,
                0.72f,
                0.42f,
                0,
                0.52f,
                -0.72f,
                0.42f
            );
            model.Ball(0.75f, 0.52f, 0.03f, 0.24f, 0.24f, 0.03f, Gold);
        }
    }

    public static void SternLantern(Model model)
    {
        model.Can(0, 0, 0, 0.22f, 0.10f, 0.04f, Navy);
        model.Rod(0, 0.05f, 0, 0, 2.6f, 0, 0.06f, Navy);
        model.Can(0, 2.6f, 0, 0.20f, 0.42f, 0.05f, Material.Light("#ffe7a8", 1), 0.26f);
        // Starts 0.02 below the top of the lamp, so roof and glass meet without a slit.
        model.Can(0, 3.0f, 0, 0.32f, 0.18f, 0.04f, Gold, 0.08f);
    }
}
