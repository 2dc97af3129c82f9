/*
 * Builds floor coverings as thin stacked layers centred on the origin. Each higher layer is
 * smaller and ends slightly above the one below, which leaves the lower one visible as a border
 * and keeps their top faces apart.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>What lies flat on a floor.</summary>
public static class Rugs
{
    public static void Rug(Model model, string colour = "#f0705f", string second = "#ffe1a8", float width = 2.4f, float depth = 1.6f)
    {
        // The three layers end at 0.034, 0.042 and 0.050.
        model.Box(0, 0.004f, 0, width, 0.03f, depth, 0.014f, Material.Clay(second));
        model.Box(0, 0.012f, 0, width - 0.16f, 0.03f, depth - 0.16f, 0.012f, Material.Clay(colour));
        model.Box(0, 0.020f, 0, width - 0.5f, 0.03f, depth - 0.5f, 0.012f, Material.Clay(second, Pattern.Dots, colour, 0.8f));
        // One tassel per 0.1 of depth on both short ends: a depth of 1.6 gives 16 pairs, from z
        // -0.75 to 0.75.
        for (int i = 0; i < (int)(depth / 0.1f); i++)
            foreach (int side in Sides)
                model.Rod(
                    side * width / 2,
                    0.018f,
                    -depth / 2 + 0.05f + i * 0.1f,
                    side * (width / 2 + 0.07f),
                    0.014f,
                    -depth / 2 + 0.05f + i * 0.1f,
                    0.014f,
                    Material.Clay(second)
                );
    }

    public static void RoundRug(Model model, string colour = "#2fa7a0", float radius = 1.1f) =>
        model.Can(0, 0.004f, 0, radius, 0.035f, 0.015f, Material.Clay(colour, Pattern.Rings, "#fff1d8", 0.7f));

    /// <summary>
    /// Only the discs follow radius; the anchor has a fixed size and reaches about 0.7 from the
    /// centre. To lie wholly on the inner disc, which is radius - 0.2, it needs a radius of about
    /// 0.92 or more.
    /// </summary>
    public static void AnchorRug(Model model, float radius)
    {
        model.Can(0, 0.004f, 0, radius, 0.032f, 0.015f, Material.Clay("#3f7fc0"));
        model.Can(0, 0.010f, 0, radius - 0.10f, 0.032f, 0.012f, Material.Clay("#fff1d8"));
        model.Can(0, 0.015f, 0, radius - 0.2f, 0.032f, 0.012f, Material.Clay("#3f7fc0"));
        var material = Material.Clay("#fff1d8");
        // Just under the top disc's surface at 0.047, so about half of each rod's thickness stands
        // out as relief.
        const float y = 0.045f;
        model.Rod(0, y, -0.45f, 0, y, 0.55f, 0.055f, material);
        model.Rod(-0.25f, y, -0.22f, 0.25f, y, -0.22f, 0.05f, material);
        model.Rod(-0.5f, y, 0.15f, -0.3f, y, 0.48f, 0.05f, material);
        model.Rod(0.5f, y, 0.15f, 0.3f, y, 0.48f, 0.05f, material);
        model.Rod(-0.3f, y, 0.48f, 0, y, 0.58f, 0.05f, material);
        model.Rod(0.3f, y, 0.48f, 0, y, 0.58f, 0.05f, material);
        model.Ring(0, y, -0.58f, 0.10f, 0.035f, material);
    }
}
