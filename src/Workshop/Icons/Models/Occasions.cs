/*
 * Builds the icons for feasts, timekeeping and messages. OccasionsIcons maps each name to a method
 * that takes just the Model, so plain method names are enough. Clock and Timer add their own
 * fittings and then leave the face to Dial, while the other methods work alone. Pieces that lean
 * together are added inside one At scope, and loose ones after it closes. Shapes that should merge
 * go inside a Melt scope, where Cut removes material instead of adding it.
 */
using static Marivos.Workshop.IconClay;

namespace Marivos.Workshop;

// Feasts, time, and what waits for the player.
internal static partial class IconModels
{
    /// <summary>
    /// The getter makes a new array on each read, so a caller that looks up many names does better
    /// to hold on to one copy.
    /// </summary>
    private static (string Name, Action<Model> Build)[] OccasionsIcons =>
        [
            ("party", Party),
            ("sparkles", Sparkles),
            ("lantern", Lantern),
            ("calendar", Calendar),
            ("hourglass", Hourglass),
            ("clock", Clock),
            ("timer", Timer),
            ("lock", Lock),
            ("hand", Hand),
            ("praise", Praise),
            ("tip", Tip),
            ("toast", Toast),
        ];

    private static void Party(Model model)
    {
        // The cone is built upright and the scope then leans it 38 degrees to the right. Streamers
        // and confetti come after the scope, so their coordinates are those of the icon and not of
        // the cone.
        using (model.At(-0.35f, -0.38f, 0, 0, 0, -38))
        {
            // The last argument is the radius at the top, so the cone widens from 0.05 to 0.40
            // over its height of 1.05.
            model.Can(0, -0.55f, 0, 0.05f, 1.05f, 0.02f, Purple, 0.40f);
            // Each ring follows the cone's slope, (0.40 - 0.05) / 1.05 = 0.333, measured from the
            // cone's foot at -0.55. At height 0.05 that gives 0.05 + 0.333 * 0.60 = 0.25. A new
            // cone size needs a new slope here.
            foreach (float height in new[] { -0.25f, 0.05f, 0.32f })
                model.Ring(0, height, 0, 0.05f + 0.333f * (height + 0.55f), 0.05f, Yellow);
            // A flattened ball closes the mouth at y 0.50. Its radius of 0.36 stays inside the
            // cone's 0.40, so a purple rim remains visible.
            model.Ball(0, 0.50f, 0, 0.36f, 0.08f, 0.36f, Glaze("#5a2c9c"));
        }
        // After the colour and thickness, the numbers are read in threes as the points of the
        // path; leaving one out would shift all that follow.
        model.Tube(Red, 0.06f, 0.05f, 0.12f, 0, 0.05f, 0.42f, 0, -0.20f, 0.55f, 0, -0.12f, 0.82f, 0);
        model.Tube(Blue, 0.06f, 0.22f, -0.05f, 0.05f, 0.50f, -0.10f, 0, 0.62f, 0.12f, 0, 0.90f, 0.02f, 0);
        model.Tube(Green, 0.06f, 0.20f, 0.12f, 0.1f, 0.36f, 0.34f, 0, 0.62f, 0.40f, 0, 0.70f, 0.70f, 0);
        // The roll is x * 90, so the scraps lie at different angles without a further column: 0.24
        // gives about 22 degrees and -0.42 about -38.
        foreach (
            var (x, y, s) in new[]
            {
                (0.24f, 0.74f, Yellow),
                (0.88f, 0.36f, Red),
                (-0.42f, 0.34f, Pink),
                (0.46f, 0.92f, Sky),
                (0.86f, -0.28f, Yellow),
                (-0.42f, 0.80f, Green),
            }
        )
            using (model.At(x, y, 0.05f, 30, 20, x * 90))
                model.Box(0, -0.07f, 0, 0.16f, 0.15f, 0.08f, 0.03f, s);
    }

    private static void Sparkles(Model model)
    {
        // The stars shrink in depth and bevel as well as in width, since the bevel of the large
        // one would swallow the narrow points of the small ones.
        model.Cookie(-0.16f, -0.06f, 0, 0.26f, Yellow, Star(4, 0.74f, 0.21f), 0.08f);
        model.Cookie(0.52f, 0.52f, 0.05f, 0.20f, Lemon, Star(4, 0.36f, 0.11f), 0.06f);
        model.Cookie(0.50f, -0.52f, 0.05f, 0.18f, Orange, Star(4, 0.27f, 0.08f), 0.05f);
    }

    private static void Lantern(Model model)
    {
        model.Hoop(0, 0.92f, 0, 0.12f, 0.035f, Gold);
        model.Can(0, 0.60f, 0, 0.32f, 0.16f, 0.04f, Gold);
        // The half-height of 0.62 returns in the rib formula below as its square, 0.3844, and the
        // caps at top and bottom are placed to cover the poles.
        model.Ball(0, 0, 0, 0.74f, 0.62f, 0.74f, Lit("#ff5a3c", 0.45f));
        for (int i = 0; i < 8; i++)
            using (model.At(0, 0, 0, i * 22.5f, 90))
            using (model.At(0, 0, 0, 0, 0, 90))
                model.Ring(0, 0, 0, 0.1f, 0.001f, Red);
        // The ellipse gives the body's radius at each height: at 0.42 it is 0.74 * sqrt(1 - 0.1764
        // / 0.3844), about 0.54. A height beyond 0.62 would put a negative number under the root
        // and yield NaN.
        foreach (float height in new[] { -0.42f, -0.21f, 0, 0.21f, 0.42f })
            model.Ring(0, height, 0, 0.74f * MathF.Sqrt(1 - height * height / 0.3844f), 0.035f, Glaze("#d92c22"));
        model.Can(0, -0.74f, 0, 0.32f, 0.16f, 0.04f, Gold);
        model.Rod(0, -0.76f, 0, 0, -0.92f, 0, 0.03f, Gold);
        model.Can(0, -1.22f, 0, 0.13f, 0.32f, 0.03f, Yellow, 0.07f);
    }

    private static void Calendar(Model model)
    {
        model.Box(0, -0.74f, 0, 1.42f, 1.34f, 0.26f, 0.08f, White);
        model.Box(0, 0.22f, 0, 1.46f, 0.44f, 0.30f, 0.08f, Red);
        // The quarter turn sets the binding rings edge-on to the viewer. They reach from y 0.49 to
        // 0.79, so they pass into the header, whose top is at 0.66.
        foreach (float x in new[] { -0.40f, 0.40f })
            using (model.At(x, 0.64f, 0, 90))
                model.Hoop(0, 0, 0, 0.15f, 0.05f, Steel);
        for (int i = 0; i < 12; i++)
        {
            // Cell 6 is column 2 of row 1, at x 0.15, and is left out to make room for the larger
            // yellow day added after the loop. Moving the marked day means changing both.
            if (i == 6)
                continue;
            // Integer division picks the row and the remainder the column, four to a row. Cell 9,
            // for example, has row 2 and column 1, so x is -0.15 and y is -0.62.
            model.Box(-0.45f + i % 4 * 0.30f, 0 - i / 4 * 0.28f - 0.06f, 0.13f, 0.19f, 0.18f, 0.05f, 0.02f, Glaze("#a9c6e6"));
        }
        model.Box(0.15f, -0.39f, 0.13f, 0.28f, 0.27f, 0.09f, 0.03f, Yellow);
    }

    private static void Hourglass(Model model)
    {
        using (model.At(0, 0, 0, 0, 0, -10))
        {
            foreach (int i in Sides)
            {
                // A Can rises from its y, so taking off 0.09, half its height, centres the plates
                // on 0.82 above and below the middle.
                model.Can(0, i * 0.82f - 0.09f, 0, 0.56f, 0.18f, 0.06f, Glaze("#b5652f"));
                model.Ring(0, i * 0.70f, 0, 0.44f, 0.05f, Gold);
            }
            // The numbers are pairs of radius and height, from the bottom up, spun round the
            // upright axis. The radius of 0.09 at height 0 is the waist.
            model.Turn(
                0,
                0,
                0,
                Glaze("#c2eeff"),
                0.36f,
                -0.72f,
                0.42f,
                -0.50f,
                0.30f,
                -0.20f,
                0.09f,
                0,
                0.30f,
                0.20f,
                0.42f,
                0.50f,
                0.36f,
                0.72f
            );
            // The sand is made a little wider than the glass, 0.445 against 0.42 at height -0.50,
            // so that it shows on the outside. The upper sand does the same; if the glass grows,
            // both must grow with it.
            model.Turn(0, 0, 0, Yellow, 0.38f, -0.72f, 0.445f, -0.50f, 0.40f, -0.34f, 0.20f, -0.24f, 0.04f, -0.16f);
            model.Turn(0, 0, 0, Yellow, 0.07f, -0.06f, 0.115f, 0, 0.325f, 0.20f, 0.42f, 0.38f);
            // The posts stand at 60, 180 and 300 degrees, so one is behind and none crosses the
            // middle of the front. Their ends at 0.75 lie inside the plates, which begin at 0.73.
            foreach (int i in new[] { 0, 1, 2 })
                using (model.At(0, 0, 0, 60 + i * 120))
                    model.Rod(0, -0.75f, 0.50f, 0, 0.75f, 0.50f, 0.055f, Wood);
        }
    }

    private static void Clock(Model model)
    {
        foreach (int i in Sides)
        {
            model.Rod(i * 0.40f, -0.5f, 0, i * 0.56f, -0.86f, 0, 0.09f, Gold);
            using (model.At(i * 0.48f, 0.62f, 0, 0, 0, i * -38))
            {
                using (model.Melt(0.01f))
                {
                    model.Ball(0, 0, 0, 0.30f, 0.27f, 0.27f, Yellow);
                    // The box ends at y -0.02 and takes away the ball below that, leaving a dome
                    // for the bell. It has to follow the ball inside the same Melt.
                    model.Cut().Box(0, -0.6f, 0, 1, 0.58f, 1, 0.01f, Yellow);
                }
                model.Ball(0, 0.28f, 0, 0.06f, Gold);
            }
        }
        model.Tube(Gold, 0.05f, -0.2f, 0.78f, 0, 0, 0.94f, 0, 0.2f, 0.78f, 0);
        Dial(model, 0.72f, Red, Navy);
    }

    /// <summary>
    /// Widths scale with radius but depths are fixed, so a larger dial is no thicker. The z values
    /// climb from the body through the white face at 0.20 and the hands at 0.23 to the hub at 0.25,
    /// and must keep that order to stay visible. One hand takes the given colour; the other is red
    /// for both callers.
    /// </summary>
    private static void Dial(Model model, float radius, Material body, Material hand)
    {
        model.Disc(0, 0, 0, radius, 0.36f, body, 0.10f);
        model.Disc(0, 0, 0.12f, radius * 0.80f, 0.16f, White, 0.03f);
        model.Hoop(0, 0, 0.18f, radius * 0.87f, 0.07f, body);
        for (int i = 0; i < 4; i++)
        {
            float angle = i * MathF.PI / 2;
            model.Ball(radius * 0.62f * MathF.Cos(angle), radius * 0.62f * MathF.Sin(angle), 0.20f, 0.045f, hand);
        }
        model.Rod(0, 0, 0.23f, 0, radius * 0.52f, 0.23f, 0.05f, hand);
        model.Rod(0, 0, 0.23f, radius * 0.36f, -radius * 0.16f, 0.23f, 0.05f, Red);
        model.Ball(0, 0, 0.25f, 0.075f, hand);
    }

    private static void Timer(Model model)
    {
        model.Can(0, 0.66f, 0, 0.11f, 0.20f, 0.03f, Gold);
        model.Can(0, 0.82f, 0, 0.19f, 0.15f, 0.05f, Yellow);
        // Rolling about the centre of the dial carries the second, smaller button round the rim by
        // 40 degrees; it is still described as if it stood at the top.
        using (model.At(0, 0, 0, 0, 0, -40))
        {
            model.Can(0, 0.66f, 0, 0.07f, 0.2f, 0.03f, Gold);
            model.Can(0, 0.80f, 0, 0.11f, 0.10f, 0.04f, Yellow);
        }
        Dial(model, 0.74f, Blue, Navy);
    }

    private static void Lock(Model model)
    {
        // Seven points bend the shackle. Both ends stop at y -0.05, well below the body's top at
        // 0.16, so they vanish into it.
        model.Tube(
            Steel,
            0.11f,
            -0.36f,
            -0.05f,
            0,
            -0.36f,
            0.38f,
            0,
            -0.22f,
            0.66f,
            0,
            0,
            0.76f,
            0,
            0.22f,
            0.66f,
            0,
            0.36f,
            0.38f,
            0,
            0.36f,
            -0.05f,
            0
        );
        model.Box(0, -0.80f, 0, 1.22f, 0.96f, 0.56f, 0.15f, Gold);
        model.Box(0, -0.72f, 0.10f, 1.02f, 0.80f, 0.42f, 0.10f, Yellow);
        model.Ball(0, -0.25f, 0.31f, 0.12f, 0.12f, 0.04f, Dark);
        model.Box(0, -0.54f, 0.31f, 0.10f, 0.28f, 0.05f, 0.02f, Dark, -0.3f);
    }

    /// <summary>A white glove that points up.</summary>
    private static void Hand(Model model)
    {
        using (model.At(0, 0, 0, 10, 0, 14))
        {
            // Palm, index finger and thumb merge into one form. The curled fingers are added after
            // this scope so that the creases between them remain.
            using (model.Melt(0.06f))
            {
                model.Box(0, -0.46f, 0, 0.84f, 0.66f, 0.40f, 0.18f, White);
                model.Rod(-0.24f, 0.08f, 0, -0.24f, 0.76f, 0.02f, 0.165f, White, 0.15f);
                model.Rod(-0.42f, -0.26f, 0.10f, -0.68f, 0.02f, 0.16f, 0.15f, White, 0.13f);
            }
            // Each folded finger runs from the knuckle forwards and down, and each next one sits
            // lower, which gives the fist its slope: the starts are at y 0.10, 0.05 and 0.
            for (int i = 0; i < 3; i++)
                model.Rod(
                    0.05f + i * 0.21f - 0.02f,
                    0.10f - i * 0.05f,
                    0.10f,
                    0.04f + i * 0.20f - 0.02f,
                    -0.14f - i * 0.03f,
                    0.24f,
                    0.13f,
                    White,
                    0.12f
                );
            model.Can(0, -0.78f, 0, 0.40f, 0.36f, 0.08f, Blue, 0.36f);
            model.Ring(0, -0.44f, 0, 0.36f, 0.06f, Yellow);
        }
    }

    private static void Praise(Model model)
    {
        // Merging the box with a rod that thins from 0.16 to 0.04 gives the speech bubble its
        // tail.
        using (model.Melt(0.03f))
        {
            model.Box(0, -0.40f, 0, 1.60f, 1.16f, 0.32f, 0.15f, White);
            model.Rod(-0.36f, -0.34f, 0, -0.52f, -0.78f, 0, 0.16f, White, 0.04f);
        }
        Heart(model, Red, 0, 0.20f, 0.20f, 0.74f);
    }

    private static void Tip(Model model)
    {
        // Tilting the whole tray towards the viewer by 26 degrees shows what lies on it.
        using (model.At(0, 0, 0, 0, 26))
        {
            model.Can(0, -0.20f, 0, 0.70f, 0.14f, 0.05f, Grey, 0.92f);
            model.Can(0, -0.08f, 0, 0.78f, 0.04f, 0.01f, Steel);
            using (model.At(-0.10f, -0.02f, -0.14f, 24))
            {
                model.Box(0, 0, 0, 1.06f, 0.06f, 0.54f, 0.02f, Green);
                model.Can(0, 0.03f, 0, 0.16f, 0.05f, 0.01f, Glaze("#c8f0a8"));
            }
            // The first three coins form a pile with steps of 0.13, equal to a coin's height; the
            // fourth lies alone on the left.
            foreach (var (x, y, z) in new[] { (0.34f, 0, 0.26f), (0.34f, 0.13f, 0.26f), (0.32f, 0.26f, 0.28f), (-0.18f, 0.02f, 0.42f) })
            {
                model.Can(x, y, z, 0.28f, 0.13f, 0.04f, Gold);
                model.Ring(x, y + 0.12f, z, 0.22f, 0.035f, Lemon);
            }
        }
    }

    private static void Toast(Model model)
    {
        // The sign in i sets each glass to its side and leans it inwards, so that the rims meet
        // near the middle. The small z offset lets one rim pass in front of the other.
        foreach (int i in Sides)
            using (model.At(i * 0.40f, 0, i * 0.06f, 0, 0, i * 20))
            {
                model.Can(0, -0.90f, 0, 0.30f, 0.09f, 0.04f, Glaze("#c8ecf8"));
                model.Can(0, -0.84f, 0, 0.06f, 0.44f, 0.02f, Glaze("#c8ecf8"));
                model.Turn(0, 0, 0, Yellow, 0.08f, -0.42f, 0.27f, -0.16f, 0.31f, 0.14f, 0.30f, 0.34f);
                model.Ring(0, 0.48f, 0, 0.29f, 0.04f, Glaze("#e4f7ff"));
                model.Can(0, 0.34f, 0, 0.30f, 0.14f, 0.02f, White);
                foreach (var (x, y) in new[] { (-0.10f, 0.02f), (0.10f, 0.16f), (0.04f, -0.16f) })
                    model.Ball(x, y, 0.28f, 0.045f, White);
            }
        model.Cookie(0, 0.82f, 0.05f, 0.14f, Orange, Star(4, 0.26f, 0.08f), 0.04f);
        model.Cookie(-0.62f, 0.80f, 0, 0.10f, Lemon, Star(4, 0.15f, 0.05f), 0.03f);
        model.Cookie(0.62f, 0.84f, 0, 0.10f, Lemon, Star(4, 0.15f, 0.05f), 0.03f);
    }
}
