/*
 * Builds the icons for prizes and supplies by adding solids to the Model that is passed in. Drum
 * and Certificate are reused by Drums and Certificates, which place several copies at different
 * depths. Drum, Heart, Drop and Key take a position and size with defaults, so the same shape can
 * stand alone or be put into a larger scene. Those values go into an At scope, and the shapes
 * inside keep fixed local coordinates.
 */
using static Marivos.Workshop.IconClay;

namespace Marivos.Workshop;

// What is won and used up.
internal static partial class IconModels
{
    /// <summary>
    /// Drum, Heart, Drop and Key are wrapped in lambdas because a method with optional parameters
    /// does not convert to Action&lt;Model&gt; by its name alone. The array is made again on each
    /// read.
    /// </summary>
    private static (string Name, Action<Model> Build)[] GoodsIcons =>
        [
            ("oil", model => Drum(model)),
            ("oil-2", Drums),
            ("certificate", model => Certificate(model)),
            ("certificates", Certificates),
            ("exp", Experience),
            ("star", model => model.Cookie(0, 0, 0, 0.54f, Yellow, Star(5, 0.64f, 0.33f), 0.26f)),
            ("glow", Glow),
            ("heart", model => Heart(model, Red)),
            ("bolt", Bolt),
            ("water", model => Drop(model, Sky)),
            ("ticket", Ticket),
            ("key", model => Key(model)),
        ];

    /// <summary>
    /// Only the can takes its colour from hex. The bands, lid, cap and emblem keep their own
    /// colours whatever is passed.
    /// </summary>
    private static void Drum(Model model, float x = 0, float y = 0, float z = 0, float size = 1, string hex = "#2b8fe8")
    {
        var s = Glaze(hex);
        using (model.At(x, y, z, 0, 0, 0, size))
        {
            model.Can(0, -0.72f, 0, 0.50f, 1.44f, 0.04f, s);
            foreach (float height in new[] { -0.68f, -0.24f, 0.24f, 0.68f })
                model.Ring(0, height, 0, 0.50f, 0.055f, Glaze("#6fc0ff"));
            // The lid starts at 0.70, inside the can that ends at 0.72, and stands 0.02 above it.
            model.Can(0, 0.70f, 0, 0.44f, 0.04f, 0.01f, Glaze("#1d6cc0"));
            model.Can(0.20f, 0.72f, 0.12f, 0.09f, 0.07f, 0.02f, Yellow);
            // A flattened ball and a rod that narrows from 0.09 to 0.02 blend into a drop-shaped
            // emblem on the front.
            using (model.Melt(0.05f))
            {
                model.Ball(0, -0.05f, 0.50f, 0.15f, 0.15f, 0.06f, Yellow);
                model.Rod(0, 0, 0.52f, 0, 0.19f, 0.50f, 0.09f, Yellow, 0.02f);
            }
        }
    }

    private static void Drums(Model model)
    {
        // The two rear drums are raised by 0.1 so that they show above the one in front.
        Drum(model, -0.52f, 0.1f, -0.45f);
        Drum(model, 0.56f, 0.1f, -0.42f);
        Drum(model, 0.02f, 0, 0.35f);
    }

    private static void Certificate(Model model)
    {
        using (model.At(0, 0, 0, 0, 0, 6))
        {
            model.Box(0, -0.56f, 0, 1.55f, 1.12f, 0.12f, 0.05f, Blue);
            model.Box(0, -0.46f, 0.05f, 1.33f, 0.92f, 0.06f, 0.03f, Cream);
            model.Box(0, 0.20f, 0.08f, 0.80f, 0.12f, 0.05f, 0.02f, Blue);
            foreach (float y in new[] { 0.02f, -0.15f })
                model.Box(-0.10f, y, 0.075f, 0.9f, 0.065f, 0.04f, 0.02f, Wood);
            foreach (int i in Sides)
                using (model.At(0.48f, -0.30f, 0.09f, 0, 0, i * 16))
                    model.Box(0, -0.50f, 0, 0.20f, 0.5f, 0.05f, 0.02f, Red);
            model.Cookie(0.48f, -0.24f, 0.14f, 0.12f, Gold, Star(12, 0.30f, 0.25f), 0.03f);
            model.Cookie(0.48f, -0.24f, 0.21f, 0.06f, White, Star(5, 0.15f, 0.075f), 0.02f);
        }
    }

    private static void Certificates(Model model)
    {
        // The scope adds to the 6 degree roll inside Certificate, so the three sheets lie at 15, 1
        // and 6 degrees. The last is the lowest and furthest forward.
        using (model.At(-0.06f, 0.30f, -0.5f, 0, 0, 9))
            Certificate(model);
        using (model.At(0.05f, 0.10f, -0.25f, 0, 0, -5))
            Certificate(model);
        using (model.At(0, -0.2f, 0))
            Certificate(model);
    }

    private static void Experience(Model model)
    {
        model.Cookie(0, 0, 0, 0.30f, Purple, Star(5, 0.86f, 0.50f), 0.16f);
        // The smaller star's front is at 0.12 + 0.17 = 0.29, well ahead of the purple one's at
        // 0.15, which is left as a rim.
        model.Cookie(0, 0, 0.12f, 0.34f, Yellow, Star(5, 0.46f, 0.24f), 0.16f);
    }

    private static void Glow(Model model)
    {
        model.Cookie(0, 0, -0.1f, 0.16f, Glaze("#ff9d1e"), Star(10, 0.98f, 0.66f, 18), 0.05f);
        model.Cookie(0, 0, 0.08f, 0.40f, Lemon, Star(5, 0.52f, 0.27f), 0.19f);
    }

    private static void Heart(Model model, Material s, float x = 0, float y = 0, float z = 0, float size = 1)
    {
        // The outline is twelve x, y pairs that start at the notch (0, 0.26), go down the right
        // side to the tip (0, -0.56) and come back up the left. Each side point has a mirror
        // image, such as (0.20, 0.44) and (-0.20, 0.44), so move both or the heart turns lopsided.
        using (model.At(x, y, z, 0, 0, 0, size))
            model.Cookie(
                0,
                0,
                0,
                0.44f,
                s,
                Smooth(
                    0,
                    0.26f,
                    0.20f,
                    0.44f,
                    0.46f,
                    0.42f,
                    0.58f,
                    0.20f,
                    0.50f,
                    -0.06f,
                    0.26f,
                    -0.32f,
                    0,
                    -0.56f,
                    -0.26f,
                    -0.32f,
                    -0.50f,
                    -0.06f,
                    -0.58f,
                    0.20f,
                    -0.46f,
                    0.42f,
                    -0.20f,
                    0.44f
                ),
                0.20f
            );
    }

    /// <summary>
    /// The seven corners go in without Smooth, which keeps the zigzag angular; only the edges are
    /// rounded, by the last argument.
    /// </summary>
    private static void Bolt(Model model) =>
        model.Cookie(
            0,
            0,
            0,
            0.36f,
            Yellow,
            [0.16f, 0.74f, -0.46f, -0.12f, -0.08f, -0.12f, -0.20f, -0.76f, 0.46f, 0.16f, 0.06f, 0.16f, 0.36f, 0.74f],
            0.15f
        );

    private static void Drop(Model model, Material s, float x = 0, float y = 0, float z = 0, float size = 1)
    {
        using (model.At(x, y, z, 0, 0, 0, size))
        {
            // The cone starts at 0.12, inside the ball that reaches up to 0.30, and the melt
            // smooths the shoulder between them. The white highlight comes after the scope so that
            // it stays a separate spot.
            using (model.Melt(0.14f))
            {
                model.Ball(0, -0.20f, 0, 0.50f, s);
                model.Rod(0, 0.12f, 0, 0, 0.72f, 0, 0.30f, s, 0.05f);
            }
            model.Ball(-0.20f, -0.08f, 0.42f, 0.08f, 0.15f, 0.05f, White);
        }
    }

    private static void Ticket(Model model)
    {
        foreach (int i in new[] { 1, 0 })
            using (model.At(i * 0.10f, i * 0.30f, -i * 0.22f, 0, 0, 14 + i * 14))
            {
                var material = i == 0 ? Red : Orange;
                using (model.Melt(0.01f))
                {
                    model.Box(0, -0.40f, 0, 1.6f, 0.80f, 0.16f, 0.06f, material);
                    foreach (int j in Sides)
                        using (model.At(j * 0.80f, 0, 0, 0, 90))
                            model.Cut().Can(0, -0.2f, 0, 0.17f, 0.4f, 0.01f, material);
                }
                model.Box(0, -0.29f, 0.03f, 1.08f, 0.58f, 0.14f, 0.03f, Cream);
                model.Cookie(0, 0, 0.12f, 0.10f, Yellow, Star(5, 0.24f, 0.13f), 0.04f);
            }
    }

    private static void Key(Model model, float x = 0, float y = 0, float z = 0, float size = 1)
    {
        using (model.At(x, y, z, 0, 0, -42, size))
        {
            model.Hoop(0, 0.48f, 0, 0.27f, 0.12f, Gold);
            model.Rod(0, 0.14f, 0, 0, -0.80f, 0, 0.10f, Gold);
            model.Ring(0, 0.08f, 0, 0.10f, 0.06f, Lemon);
            // Both teeth start at x = 0.04, inside the shaft of radius 0.10, so they join it
            // without a gap. The lower one reaches 0.36 and the upper one 0.28.
            model.Box(0.20f, -0.82f, 0, 0.32f, 0.17f, 0.17f, 0.05f, Gold);
            model.Box(0.16f, -0.54f, 0, 0.24f, 0.15f, 0.17f, 0.05f, Gold);
        }
    }
}
