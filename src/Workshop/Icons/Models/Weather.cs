/*
 * Builds the weather and sky icons on a Model, with WeatherIcons as the list of names and
 * builders. Cloud and Porthole are shared parts: Cloud serves Rain and Rainbow, and Porthole gives
 * Aurora and Sunset their round frame. Those two must keep their scenery inside the frame's
 * opening of radius 0.72 and in front of its sky disc, whose face is at z = 0.10. Crescent and
 * rainbow are full shapes with a part cut away inside a Melt scope.
 */
using static Marivos.Workshop.IconClay;

namespace Marivos.Workshop;

// The sky and the sea.
internal static partial class IconModels
{
    private static (string Name, Action<Model> Build)[] WeatherIcons =>
        [
            ("sun", Sun),
            ("rain", Rain),
            ("moon", Moon),
            ("wave", Wave),
            ("snow", Snow),
            ("rainbow", Rainbow),
            ("aurora", Aurora),
            ("sunset", Sunset),
        ];

    private static void Sun(Model model)
    {
        // Ten rays at steps of 36 degrees close the circle. They start at 0.68, leaving a gap of
        // 0.10 round the face.
        for (int i = 0; i < 10; i++)
            using (model.At(0, 0, -0.06f, 0, 0, i * 36))
                model.Cookie(0, 0.78f, 0, 0.22f, Orange, [-0.13f, -0.10f, 0.13f, -0.10f, 0, 0.20f], 0.07f);
        model.Ball(0, 0, 0, 0.58f, 0.58f, 0.44f, Yellow);
        model.Eyes(0, 0.08f, 0.42f, 0.17f, 0.065f);
        model.Tube(Brown, 0.032f, -0.15f, -0.12f, 0.42f, 0, -0.20f, 0.42f, 0.15f, -0.12f, 0.42f);
        foreach (int i in Sides)
            model.Ball(i * 0.32f, -0.08f, 0.345f, 0.08f, 0.055f, 0.03f, Orange);
    }

    private static void Rain(Model model)
    {
        Cloud(model, 0, 0.26f, 0, 1.1f, Glaze("#dbe8f5"));
        // The frame carries the place and the drop is drawn at its origin, so each one leans on
        // the spot instead of swinging round the middle of the icon.
        foreach (var (x, y) in new[] { (-0.46f, -0.44f), (0, -0.36f), (0.46f, -0.44f), (-0.24f, -0.80f), (0.24f, -0.80f) })
            using (model.At(x, y, 0.05f, 0, 0, -14))
                Drop(model, Blue, 0, 0, 0, 0.30f);
    }

    private static void Cloud(Model model, float x, float y, float z, float size, Material s)
    {
        // The box gives the cloud its flat underside at -0.36, level with the lowest points of the
        // two outer balls. Position and size go into the frame, so callers need not adjust the
        // puffs.
        using (model.At(x, y, z, 0, 0, 0, size))
        using (model.Melt(0.06f))
        {
            model.Ball(-0.42f, -0.06f, 0, 0.34f, 0.30f, 0.28f, s);
            model.Ball(0, 0.14f, 0, 0.46f, 0.42f, 0.34f, s);
            model.Ball(0.44f, -0.04f, 0, 0.36f, 0.32f, 0.28f, s);
            model.Box(0, -0.36f, 0, 1.3f, 0.34f, 0.46f, 0.16f, s);
        }
    }

    private static void Moon(Model model)
    {
        using (model.At(0, 0, 0, 0, 0, -16))
        using (model.Melt(0.03f))
        {
            model.Ball(0, 0, 0, 0.80f, 0.80f, 0.34f, Yellow);
            // The cutting ball is 1.2 deep against the moon's 0.34, so it goes right through and
            // leaves a crescent. The stars come after the scope, or they would lie in the hollow
            // being cut.
            model.Cut().Ball(0.40f, 0.12f, 0, 0.62f, 0.62f, 1.2f, Yellow);
        }
        model.Cookie(0.40f, 0.16f, 0.1f, 0.16f, Lemon, Star(5, 0.25f, 0.13f), 0.05f);
        model.Cookie(0.74f, 0.62f, 0, 0.12f, White, Star(5, 0.14f, 0.075f), 0.03f);
    }

    private static void Wave(Model model)
    {
        // The outline climbs the back of the wave, passes over the crest to the lip at (0.64,
        // 0.18), returns under the curl to (0.06, -0.06) and runs out along the trough. Point
        // order matters, as neighbours in the list are joined.
        model.Cookie(
            0,
            0,
            0,
            0.50f,
            Blue,
            Smooth(
                -0.86f,
                -0.66f,
                -0.80f,
                -0.10f,
                -0.46f,
                0.48f,
                0.06f,
                0.66f,
                0.50f,
                0.50f,
                0.64f,
                0.18f,
                0.44f,
                0.26f,
                0.20f,
                0.20f,
                0.06f,
                -0.06f,
                0.20f,
                -0.34f,
                0.56f,
                -0.42f,
                0.86f,
                -0.40f,
                0.88f,
                -0.66f
            ),
            0.12f
        );
        model.Tube(White, 0.10f, -0.52f, 0.44f, 0.10f, -0.14f, 0.70f, 0.10f, 0.26f, 0.72f, 0.10f, 0.58f, 0.54f, 0.10f, 0.70f, 0.18f, 0.10f);
        foreach (var (x, y, r) in new[] { (0.66f, 0.12f, 0.13f), (0.52f, 0.20f, 0.10f), (0.82f, 0.36f, 0.07f), (0.36f, 0.78f, 0.09f) })
            model.Ball(x, y, 0.12f, r, White);
        // The wave's front face is at z = 0.25, so streaks centred at 0.26 show as raised lines.
        model.Tube(Sky, 0.05f, -0.58f, -0.40f, 0.26f, -0.52f, 0.02f, 0.26f, -0.28f, 0.34f, 0.26f);
        model.Tube(Sky, 0.05f, -0.26f, -0.46f, 0.26f, -0.24f, -0.06f, 0.26f, -0.06f, 0.18f, 0.26f);
    }

    private static void Snow(Model model)
    {
        // One arm is drawn upright and rolled in steps of 60 degrees. The twigs go as far sideways
        // as up (0.22 and 0.22, 0.12 and 0.12), so they branch off at 45 degrees.
        for (int i = 0; i < 6; i++)
            using (model.At(0, 0, 0, 0, 0, i * 60))
            {
                model.Rod(0, 0, 0, 0, 0.82f, 0, 0.085f, Glaze("#7fd8ff"));
                foreach (int j in Sides)
                {
                    model.Rod(0, 0.46f, 0, j * 0.22f, 0.68f, 0, 0.07f, Glaze("#7fd8ff"));
                    model.Rod(0, 0.24f, 0, j * 0.12f, 0.36f, 0, 0.055f, Glaze("#7fd8ff"));
                }
            }
        model.Ball(0, 0, 0.02f, 0.17f, 0.17f, 0.13f, White);
    }

    private static void Rainbow(Model model)
    {
        Material[] c = [Red, Orange, Yellow, Green, Blue, Purple];
        // Bands lie 0.105 apart but are 0.136 thick, so they overlap without gaps. The box ends at
        // y = -0.42, the hoops' centre, and removes the lower half. A scope for each band keeps
        // the colours from fusing.
        for (int i = 0; i < 6; i++)
            using (model.Melt(0.01f))
            {
                model.Hoop(0, -0.42f, 0, 0.92f - i * 0.105f, 0.068f, c[i]);
                model.Cut().Box(0, -2.42f, 0, 4, 2, 0.3f, 0.01f, White);
            }
        // The clouds cover the cut ends of the arch.
        Cloud(model, -0.64f, -0.42f, 0.16f, 0.62f, White);
        Cloud(model, 0.64f, -0.42f, 0.16f, 0.62f, White);
    }

    private static void Aurora(Model model)
    {
        Porthole(model, Glaze("#1b2a70"), Gold);
        for (int i = 0; i < 21; i++)
        {
            // a hanging curtain: green at its hem, violet above
            float x = -0.62f + i * 0.062f;
            // The hem follows a sine of x. For the middle strand x is 0 and the foot is about
            // -0.04.
            float foot = -0.08f + 0.11f * MathF.Sin(x * 5.2f + 0.4f);
            // The strand ends 0.08 inside the round opening or about 0.58 above its foot,
            // whichever is lower: at x = 0 that is 0.54, at the edges about 0.29. Here x must stay
            // within 0.72, or the square root gives NaN, which the length test below lets through.
            float top = MathF.Min(MathF.Sqrt(0.72f * 0.72f - x * x) - 0.08f, foot + 0.58f + 0.03f * (i % 2));
            if (top < foot + 0.12f)
                continue;
            float mid = foot + (top - foot) * 0.50f;
            float z = 0.11f + 0.05f * MathF.Cos(x * 10);
            model.Rod(x, mid, z, x, top, z, 0.050f, Glaze("#a85cf0"), 0.030f);
            // The green half is thicker and 0.01 nearer, so it covers the seam at mid.
            model.Rod(x, foot, z + 0.01f, x, mid, z + 0.01f, 0.056f, Glaze("#3df0a4"), 0.052f);
        }
        model.Cookie(
            0,
            -0.50f,
            0.16f,
            0.14f,
            White,
            [-0.48f, -0.04f, -0.26f, 0.14f, -0.08f, 0.02f, 0.14f, 0.18f, 0.48f, -0.04f, 0.30f, -0.18f, -0.30f, -0.18f],
            0.04f
        );
    }

    /// <summary>A view of the night or the evening in a round frame.</summary>
    private static void Porthole(Model model, Material sky, Material frame)
    {
        // The rim spans radii 0.72 to 0.92 and hides the edge of the disc at 0.84.
        model.Disc(0, 0, 0, 0.84f, 0.20f, sky, 0.04f);
        model.Hoop(0, 0, 0.06f, 0.82f, 0.10f, frame);
    }

    private static void Sunset(Model model)
    {
        Porthole(model, Glaze("#ff8a4a"), Gold);
        // The last two numbers bound the arc in degrees, so 20 to 160 gives a cap closed by a
        // straight line. The sea below uses 188 to 352 the same way, which puts its horizon near y
        // = -0.10.
        model.Cookie(0, 0, 0.10f, 0.08f, Glaze("#ff5f6a"), Oval(0, 0.18f, 0.70f, 0.50f, 20, 20, 160), 0.02f);
        // The sun reaches down to -0.38, but its front at z = 0.20 lies behind the sea's at 0.24,
        // so it seems to sink.
        model.Disc(0, 0.02f, 0.14f, 0.40f, 0.12f, Lemon, 0.04f);
        model.Cookie(0, 0, 0.18f, 0.12f, Glaze("#2b6fd8"), Oval(0, 0, 0.71f, 0.71f, 20, 188, 352), 0.02f);
        // The w is half a length, and it shrinks downward so the reflection narrows.
        foreach (var (y, w) in new[] { (-0.18f, 0.30f), (-0.32f, 0.20f), (-0.46f, 0.12f) })
            model.Rod(-w, y, 0.25f, w, y, 0.25f, 0.04f, Yellow);
        foreach (var (x, y, w) in new[] { (-0.40f, 0.34f, 0.17f), (-0.26f, 0.42f, 0.13f), (0.44f, 0.22f, 0.15f) })
            model.Ball(x, y, 0.16f, w, 0.05f, 0.05f, Glaze("#ffd9c0"));
    }
}
