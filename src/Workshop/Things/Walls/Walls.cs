/*
 * Builds a straight wall from the floor up, centred on x = 0, and a matching post for its ends or
 * corners. Walls up to 1.3 high are only panelled; taller ones also get a rail and hangings, which
 * WallHangings draws in equal slots.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>Walls of any length, running along x and seen from +z.</summary>
public static class Walls
{
    public static void Wall(Model model, float length, float height, Tones tones, string decor = "")
    {
        Material cap = Material.Clay(Tones.Cap);
        Material paint = Material.Clay(tones.Wall);
        Material low = Material.Clay(tones.Panel);
        model.Box(0, 0, 0, length, height, 0.13f, 0.02f, paint);
        model.Box(0, height - 0.02f, 0, length + 0.08f, 0.075f, 0.21f, 0.03f, cap);
        model.Box(0, 0, 0.06f, length, 0.10f, 0.07f, 0.02f, cap);
        float panel = height > 1.3f ? 0.60f : height - 0.06f;
        model.Box(0, 0.02f, 0.045f, length, panel, 0.06f, 0.01f, low);
        // Fits whole panels of about 0.62: a length of 2 gives 3 panels of 0.667. At least one
        // remains, so a short wall does not divide by zero.
        int count = Math.Max(1, (int)MathF.Round(length / 0.62f));
        float s = length / count;
        for (int i = 0; i < count; i++)
            model.Box(
                -length / 2 + s * (i + 0.5f),
                0.16f,
                0.075f,
                s - 0.14f,
                panel - 0.24f,
                0.03f,
                0.012f,
                Material.Clay(Shade(tones.Panel, 1.07f))
            );
        if (height <= 1.3f)
            return;
        model.Box(0, 0.60f, 0.06f, length, 0.05f, 0.07f, 0.02f, cap);
        if (decor.Length == 0)
            return;
        float step = length / decor.Length;
        // Only the arch is too tall for some walls.
        float arch = MathF.Min(1, (height - 0.62f) / 1.6f);
        for (int i = 0; i < decor.Length; i++)
            using (model.At(-length / 2 + step * (i + 0.5f), 0.62f + (height - 0.62f) / 2, 0.07f, size: decor[i] == 'G' ? arch : 1))
                WallHangings.Hang(model, decor[i], tones);
    }

    public static void Post(Model model, float height, Tones tones)
    {
        model.Box(0, 0, 0, 0.22f, height + 0.03f, 0.22f, 0.04f, Material.Clay(tones.Panel));
        model.Box(0, height, 0, 0.28f, 0.09f, 0.28f, 0.04f, Material.Clay(Tones.Cap));
    }
}
