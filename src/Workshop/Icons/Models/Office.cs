/*
 * Builds the icons for post, paperwork and the counter. OfficeIcons ties each name to its method,
 * and "chart" and "up" both come from Bars, told apart by a flag. Order calls Pencil for its
 * second object, and Mail and Cards place a Heart; the remaining methods use the Model directly.
 * Flat details are laid on a surface by giving them a slightly larger z, so the depth of a base
 * shape and the z of what lies on it have to change together.
 */
using static Marivos.Workshop.IconClay;

namespace Marivos.Workshop;

// Post, lists and announcements.
internal static partial class IconModels
{
    /// <summary>
    /// The getter makes a new array on each read. The names are the keys of the icons and need not
    /// match the methods: "reception" runs Bell and "film" runs Film.
    /// </summary>
    private static (string Name, Action<Model> Build)[] OfficeIcons =>
        [
            ("mail", Mail),
            ("book", Book),
            ("chart", model => Bars(model, false)),
            ("up", model => Bars(model, true)),
            ("clipboard", Clipboard),
            ("order", Order),
            ("megaphone", Megaphone),
            ("film", Film),
            ("reception", Bell),
            ("card", Cards),
            ("till", Till),
        ];

    private static void Mail(Model model)
    {
        using (model.At(0, 0, 0, 0, 0, 6))
        {
            model.Box(0, -0.52f, 0, 1.60f, 1.06f, 0.22f, 0.07f, White);
            // The lower fold peaks at y 0.06 and the upper flap comes down to -0.10, so they
            // overlap, and the flap's larger z puts it in front. The seal then covers the flap's
            // tip.
            model.Cookie(0, 0, 0.11f, 0.08f, Glaze("#d6e6f7"), [-0.70f, -0.42f, 0, 0.06f, 0.70f, -0.42f], 0.02f);
            model.Cookie(0, 0, 0.15f, 0.10f, Glaze("#f3f8ff"), [-0.74f, 0.48f, 0.74f, 0.48f, 0, -0.10f], 0.03f);
            model.Disc(0, -0.08f, 0.22f, 0.20f, 0.10f, Red, 0.04f);
            Heart(model, Rose, 0, -0.07f, 0.28f, 0.18f);
        }
    }

    private static void Book(Model model)
    {
        using (model.At(0, 0, 0, 8, 0, 4))
        {
            // The pages are 0.06 shorter than the covers at top and bottom, and the covers reach
            // slightly into them in depth, so no gap shows at the joint.
            model.Box(0.03f, -0.76f, 0, 1.16f, 1.46f, 0.34f, 0.04f, Cream);
            model.Box(0, -0.82f, 0.19f, 1.26f, 1.58f, 0.09f, 0.04f, Blue);
            model.Box(0, -0.82f, -0.19f, 1.26f, 1.58f, 0.09f, 0.04f, Blue);
            model.Box(-0.60f, -0.82f, 0, 0.14f, 1.58f, 0.46f, 0.06f, Navy);
            model.Disc(0.05f, 0.06f, 0.24f, 0.40f, 0.08f, Yellow, 0.03f);
            model.Anchor(0.05f, 0.07f, 0.30f, 0.58f, 0.085f, Navy);
            // The ribbon ends at y -0.98, below the covers' edge at -0.82, and its upper end is
            // hidden between the pages.
            model.Box(0.36f, -0.98f, 0.05f, 0.16f, 0.3f, 0.05f, 0.02f, Red);
        }
    }

    /// <summary>
    /// Without the arrow the bars are 0.50, 0.92 and 1.34 high; with it they are 0.30, 0.56 and
    /// 0.82, which leaves room for the arrow above them. Each colour list has three entries to
    /// match the loop.
    /// </summary>
    private static void Bars(Model model, bool arrow)
    {
        Material[] colours = arrow ? [Green, Green, Green] : [Red, Yellow, Blue];
        model.Box(0, -0.80f, 0, 1.66f, 0.14f, 0.52f, 0.05f, Cream);
        for (int i = 0; i < 3; i++)
            model.Box(-0.50f + i * 0.50f, -0.70f, 0, 0.36f, (arrow ? 0.30f : 0.5f) + i * (arrow ? 0.26f : 0.42f), 0.36f, 0.06f, colours[i]);
        if (!arrow)
            return;
        // The path lies at z 0.28, in front of the bars, whose faces end at 0.18. The head is a
        // triangle that points up, rolled 45 degrees to continue the last stretch of the path.
        model.Tube(Yellow, 0.09f, -0.72f, -0.10f, 0.28f, -0.30f, 0.22f, 0.28f, 0.02f, 0.16f, 0.28f, 0.50f, 0.62f, 0.28f);
        using (model.At(0.60f, 0.72f, 0.28f, 0, 0, -45))
            model.Cookie(0, 0, 0, 0.20f, Yellow, [-0.24f, -0.12f, 0.24f, -0.12f, 0, 0.22f], 0.06f);
    }

    private static void Clipboard(Model model)
    {
        using (model.At(0, 0, 0, 0, 0, 5))
        {
            model.Box(0, -0.84f, 0, 1.24f, 1.58f, 0.16f, 0.07f, Glaze("#c9803f"));
            model.Box(0, -0.74f, 0.07f, 1.02f, 1.30f, 0.08f, 0.03f, White);
            model.Box(0, 0.56f, 0.10f, 0.58f, 0.24f, 0.16f, 0.06f, Steel);
            model.Hoop(0, 0.80f, 0.06f, 0.09f, 0.05f, Steel);
            for (int i = 0; i < 3; i++)
            {
                // Rows lie at y 0.26, -0.12 and -0.50. All marks are placed relative to y, so the
                // spacing can be changed here alone.
                float y = 0.26f - i * 0.38f;
                model.Box(0.16f, y - 0.05f, 0.11f, 0.50f, 0.10f, 0.05f, 0.02f, Glaze("#a9c6e6"));
                // The first two rows get a tick and the last an empty box, which shows a list
                // still under way.
                if (i < 2)
                    model.Tube(Green, 0.055f, -0.40f, y + 0.01f, 0.15f, -0.33f, y - 0.08f, 0.15f, -0.18f, y + 0.12f, 0.15f);
                else
                    model.Box(-0.30f, y - 0.08f, 0.11f, 0.17f, 0.17f, 0.06f, 0.03f, Grey);
            }
        }
    }

    private static void Order(Model model)
    {
        using (model.At(-0.08f, 0, 0, 0, 0, 6))
        {
            model.Box(0, -0.80f, 0, 1.18f, 1.46f, 0.20f, 0.05f, White);
            model.Box(0, 0.44f, 0, 1.22f, 0.26f, 0.24f, 0.05f, Teal);
            for (int i = 0; i < 5; i++)
                model.Rod(-0.44f + i * 0.22f, 0.60f, 0.06f, -0.44f + i * 0.22f, 0.78f, 0.02f, 0.04f, Steel);
            // The last line is shorter but stays flush left: -0.18 - 0.25 is -0.43, the same edge
            // as 0 - 0.43 for the full lines. A new width needs a new centre.
            for (int i = 0; i < 4; i++)
                model.Box(i == 3 ? -0.18f : 0, 0.18f - i * 0.24f, 0.09f, i == 3 ? 0.5f : 0.86f, 0.08f, 0.04f, 0.02f, Glaze("#a9c6e6"));
        }
        // Called after the pad's scope has closed, so the pad's offset and its 6 degree roll are
        // not added to the pencil's own.
        Pencil(model, 0.46f, -0.20f, 0.26f, 0.85f, -38);
    }

    /// <summary>
    /// Built upright with the tip at the bottom; the scope then places, scales and rolls it as one
    /// piece.
    /// </summary>
    private static void Pencil(Model model, float x, float y, float z, float size, float roll)
    {
        using (model.At(x, y, z, 0, 0, roll, size))
        {
            model.Can(0, -0.46f, 0, 0.13f, 0.92f, 0.02f, Yellow);
            model.Can(0, 0.44f, 0, 0.135f, 0.12f, 0.02f, Steel);
            model.Can(0, 0.54f, 0, 0.13f, 0.17f, 0.06f, Pink);
            // The wood widens from 0.03 to 0.13, the radius of the barrel, and ends just inside
            // it. The lead below widens to 0.05, about the wood's radius at that height, so the
            // two cones read as one point.
            model.Can(0, -0.70f, 0, 0.03f, 0.26f, 0.01f, Cream, 0.13f);
            model.Can(0, -0.77f, 0, 0.012f, 0.12f, 0.008f, Dark, 0.05f);
        }
    }

    private static void Megaphone(Model model)
    {
        // The horn is built upright along y. The inner scope lays it over by 72 degrees, and the
        // outer one then turns the result towards the viewer.
        using (model.At(0, 0, 0, 20, 0, 0))
        using (model.At(0, 0.05f, 0, 0, 0, -72))
        {
            model.Rod(-0.16f, -0.28f, 0, -0.62f, -0.42f, 0, 0.10f, Navy);
            model.Can(0, -0.72f, 0, 0.24f, 0.40f, 0.06f, Yellow);
            // The radius grows from 0.20 to 0.62 and the top lies at y 0.61, which is why the
            // white ring sits at 0.60 with a radius of 0.60.
            model.Can(0, -0.34f, 0, 0.20f, 0.95f, 0.03f, Red, 0.62f);
            model.Ring(0, 0.60f, 0, 0.60f, 0.08f, White);
            model.Can(0, 0.52f, 0, 0.54f, 0.08f, 0.02f, Glaze("#a82a2a"));
            model.Ball(0, 0.58f, 0, 0.17f, 0.14f, 0.17f, Yellow);
        }
    }

    /// <summary>A sponsor's film.</summary>
    private static void Film(Model model)
    {
        model.Box(0, -0.55f, 0, 1.60f, 1.14f, 0.28f, 0.14f, Purple);
        model.Box(0, -0.44f, 0.08f, 1.34f, 0.90f, 0.18f, 0.08f, Glaze("#5a2c9c"));
        model.Cookie(0.03f, 0.01f, 0.22f, 0.16f, Yellow, [-0.20f, -0.28f, 0.28f, 0, -0.20f, 0.28f], 0.06f);
        // The neck overlaps both the screen above and the foot below, so the three parts look
        // joined.
        model.Box(0, -0.72f, 0, 0.3f, 0.2f, 0.2f, 0.04f, Purple);
        model.Box(0, -0.82f, 0, 0.84f, 0.13f, 0.42f, 0.05f, Glaze("#7f43c4"));
    }

    private static void Bell(Model model)
    {
        model.Can(0, -0.66f, 0, 0.92f, 0.18f, 0.07f, Glaze("#8a4a2c"));
        model.Can(0, -0.50f, 0, 0.82f, 0.08f, 0.03f, Glaze("#a86038"));
        using (model.Melt(0.01f))
        {
            model.Ball(0, -0.38f, 0, 0.74f, 0.78f, 0.74f, Gold);
            // The box reaches up to y -0.36 and removes the lower part of the ball, leaving a
            // dome. The ring added next covers the cut edge and closes the gap down to the base at
            // -0.42.
            model.Cut().Box(0, -2, 0, 3, 1.64f, 3, 0.01f, Gold);
        }
        model.Ring(0, -0.36f, 0, 0.75f, 0.065f, Lemon);
        model.Can(0, 0.36f, 0, 0.08f, 0.16f, 0.02f, Gold);
        model.Can(0, 0.48f, 0, 0.17f, 0.12f, 0.05f, Lemon);
        // This white spot lies on the dome's surface as a painted gleam; it has to be moved if the
        // dome changes size.
        model.Ball(-0.34f, 0.06f, 0.52f, 0.09f, 0.19f, 0.05f, White);
    }

    private static void Cards(Model model)
    {
        // The cards fan out with rolls of 24, 2 and -20 degrees. Math.Abs lowers the outer two by
        // 0.06, and the z step of 0.14 exceeds the card depth of 0.08, so they do not cut into
        // each other.
        for (int i = 0; i < 3; i++)
            using (model.At(-0.36f + i * 0.34f, 0.02f - MathF.Abs(i - 1) * 0.06f, i * 0.14f, 0, 0, 24 - i * 22))
            {
                var material =
                    i == 0 ? Blue
                    : i == 1 ? Yellow
                    : White;
                model.Box(0, -0.68f, 0, 0.94f, 1.34f, 0.08f, 0.035f, material);
                // The first two cards show a coloured back and skip the rest; the front one alone
                // gets the heart and its corner pips.
                if (i < 2)
                {
                    model.Box(0, -0.58f, 0.02f, 0.74f, 1.14f, 0.07f, 0.02f, i == 0 ? Sky : Lemon);
                    continue;
                }
                Heart(model, Red, 0, 0, 0.05f, 0.56f);
                // Using j in both x and y puts the pips in opposite corners, upper left and lower
                // right.
                foreach (int j in Sides)
                    model.Ball(j * -0.32f, j * 0.50f, 0.04f, 0.07f, 0.07f, 0.02f, Red);
            }
    }

    private static void Till(Model model)
    {
        model.Box(0, -0.80f, 0, 1.50f, 0.40f, 1.06f, 0.07f, Red);
        model.Box(0, -0.72f, 0.52f, 1.26f, 0.24f, 0.08f, 0.03f, Glaze("#c42a30"));
        model.Ball(0, -0.60f, 0.58f, 0.07f, Yellow);
        model.Box(0, -0.42f, -0.16f, 1.30f, 0.48f, 0.70f, 0.08f, Glaze("#ff6152"));
        // The keys share the scope of the sloping panel, so they are laid out on a flat grid and
        // tilt with it.
        using (model.At(0, -0.30f, 0.26f, 0, 38))
        {
            model.Box(0, 0, 0, 1.26f, 0.14f, 0.62f, 0.05f, Glaze("#ff6152"));
            for (int i = 0; i < 4; i++)
            for (int j = 0; j < 2; j++)
                model.Box(-0.42f + i * 0.28f, 0.10f, -0.12f + j * 0.25f, 0.19f, 0.12f, 0.17f, 0.04f, i == 3 ? Yellow : White);
        }
        model.Box(0, 0.02f, -0.28f, 0.16f, 0.36f, 0.16f, 0.04f, Iron);
        model.Box(0, 0.34f, -0.22f, 0.96f, 0.46f, 0.22f, 0.07f, Navy);
        model.Box(0, 0.42f, -0.14f, 0.80f, 0.30f, 0.10f, 0.03f, Glaze("#7ff0a8"));
        model.Disc(0, 0.57f, -0.08f, 0.10f, 0.05f, Gold, 0.02f);
    }
}
