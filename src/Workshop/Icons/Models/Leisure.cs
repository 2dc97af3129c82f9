/*
 * Builds the icons for sport, shows and shops by adding solids to a Model. Several builders use
 * local functions for a part that appears more than once, such as a pin, a mask, a clapper bar or
 * a die; these capture the Model and draw in whatever At scope is open when they are called. The
 * caller therefore sets the position and the function only the shape. Flat outlines are lists of
 * x, y pairs, passed through Smooth where a curve is wanted.
 */
using static Marivos.Workshop.IconClay;

namespace Marivos.Workshop;

// Sport, shows and shops.
internal static partial class IconModels
{
    /// <summary>
    /// The names say where an icon is used rather than what is drawn, so "gym" builds a dumbbell
    /// and "cinema" a clapper. The array is made again on each read.
    /// </summary>
    private static (string Name, Action<Model> Build)[] LeisureIcons =>
        [
            ("gym", Dumbbell),
            ("arena", Basketball),
            ("golf", Golf),
            ("bowling", Bowling),
            ("theatre", Masks),
            ("music", Microphone),
            ("cinema", Clapper),
            ("playroom", Teddy),
            ("dice", Dice),
            ("paw", Paw),
            ("ring", Ring),
            ("dress", Dress),
            ("shoe", Shoe),
        ];

    private static void Dumbbell(Model model)
    {
        // The inner scope lays the upright bar on its side, and the outer one then turns and tilts
        // the finished dumbbell. Inside, y therefore runs along the bar.
        using (model.At(0, 0, 0, 4, 0, 28))
        using (model.At(0, 0, 0, 0, 0, 90))
        {
            model.Can(0, -1.02f, 0, 0.11f, 2.04f, 0.04f, Steel);
            foreach (int i in Sides)
            {
                // A Can is placed by its lower end, so taking off half its height centres the
                // plate on i * 0.54. For i = 1 it spans 0.41 to 0.67, and the small plate follows
                // from 0.69 to 0.91.
                model.Can(0, i * 0.54f - 0.13f, 0, 0.52f, 0.26f, 0.08f, Red);
                model.Can(0, i * 0.80f - 0.11f, 0, 0.38f, 0.22f, 0.07f, Navy);
            }
        }
    }

    /// <summary>Ball games.</summary>
    private static void Basketball(Model model)
    {
        using (model.At(0, 0, 0, 10, 0, 18))
        {
            model.Ball(0, 0, 0, 0.80f, Glaze("#ff8226"));
            // The seams have radius 0.79 and a thickness of 0.035 on a ball of 0.80, so they are
            // half sunk and stand out by 0.025.
            model.Ring(0, 0, 0, 0.79f, 0.035f, Dark);
            model.Hoop(0, 0, 0, 0.79f, 0.035f, Dark);
            using (model.At(0, 0, 0, 90))
                model.Hoop(0, 0, 0, 0.79f, 0.035f, Dark);
            foreach (int i in Sides)
                using (model.At(i * 0.52f, 0, 0, 90))
                    model.Hoop(0, 0, 0, 0.60f, 0.035f, Dark);
        }
    }

    private static void Golf(Model model)
    {
        model.Can(0, -0.82f, 0, 0.90f, 0.24f, 0.10f, Green);
        // The flattened ball is centred on the top of the turf at -0.58, so only its upper half
        // shows, as a low mound 0.06 high.
        model.Ball(0.0f, -0.58f, 0, 0.80f, 0.06f, 0.74f, Glaze("#8fe05a"));
        model.Can(0.10f, -0.56f, -0.1f, 0.14f, 0.05f, 0.02f, Dark);
        model.Rod(0.10f, -0.52f, -0.1f, 0.10f, 0.88f, -0.1f, 0.045f, White);
        model.Cookie(0.12f, 0.58f, -0.1f, 0.12f, Red, [0, 0.28f, 0.74f, 0, 0, -0.28f], 0.04f);
        model.Ball(-0.36f, -0.36f, 0.36f, 0.20f, White);
    }

    private static void Bowling(Model model)
    {
        void Pin(float x, float z, float roll)
        {
            // The scope's origin is the foot of the pin, so a roll tips the pin about its base.
            using (model.At(x, -0.72f, z, 0, 0, roll))
            {
                // After the material come pairs of radius and height, from the base up to 1.44.
                // The first and last radius are 0, which closes the pin at both ends, and the
                // narrowest point between them is the neck, 0.10 at height 1.02.
                model.Lathe(
                    0,
                    0,
                    0,
                    0.04f,
                    White,
                    0,
                    0,
                    0.16f,
                    0,
                    0.27f,
                    0.42f,
                    0.22f,
                    0.74f,
                    0.10f,
                    1.02f,
                    0.14f,
                    1.26f,
                    0.08f,
                    1.42f,
                    0,
                    1.44f
                );
                model.Ring(0, 0.94f, 0, 0.15f, 0.035f, Red);
                model.Ring(0, 1.06f, 0, 0.135f, 0.035f, Red);
            }
        }
        // The two pins lean away from each other behind the ball, 6 degrees one way and 10 the
        // other.
        Pin(-0.34f, -0.34f, 6);
        Pin(0.42f, -0.38f, -10);
        model.Ball(-0.02f, -0.30f, 0.50f, 0.56f, Blue);
        foreach (var (x, y) in new[] { (-0.08f, 0.02f), (0.10f, 0.05f), (0.04f, -0.13f) })
            model.Ball(x, y - 0.10f, 1.00f, 0.065f, 0.065f, 0.05f, Dark);
    }

    private static void Masks(Model model)
    {
        void Mask(Material material, bool glad)
        {
            // Eyes and mouth are cut within the same scope as the face, so they are taken out of
            // this mask's own solid.
            using (model.Melt(0.02f))
            {
                model.Cookie(
                    0,
                    0,
                    0,
                    0.26f,
                    material,
                    Smooth(-0.46f, 0.50f, 0, 0.40f, 0.46f, 0.50f, 0.46f, 0, 0.26f, -0.42f, 0, -0.56f, -0.26f, -0.42f, -0.46f, 0),
                    0.10f
                );
                // The sad eyes use i in their heights as well: for i = 1 the ends are at -0.06 and
                // 0.06, and for i = -1 the other way round, so the two slants mirror each other.
                foreach (int i in Sides)
                    model
                        .Cut()
                        .Cookie(
                            i * 0.20f,
                            0.14f,
                            0.1f,
                            0.4f,
                            Dark,
                            glad
                                ? Smooth(-0.13f, -0.05f, 0, 0.07f, 0.13f, -0.05f, 0, 0)
                                : Smooth(-0.13f, i * -0.06f, 0, 0.05f, 0.13f, i * 0.06f, 0, -0.05f),
                            0.02f
                        );
                // The glad mouth has its corners at 0.06 and dips to -0.20, while the sad one has
                // its corners at -0.16 and arches up to 0.08.
                model
                    .Cut()
                    .Cookie(
                        0,
                        -0.22f,
                        0.1f,
                        0.4f,
                        Dark,
                        glad
                            ? Smooth(-0.26f, 0.06f, 0, 0, 0.26f, 0.06f, 0.15f, -0.14f, 0, -0.20f, -0.15f, -0.14f)
                            : Smooth(-0.22f, -0.16f, 0, -0.04f, 0.22f, -0.16f, 0.14f, 0.04f, 0, 0.08f, -0.14f, 0.04f),
                        0.02f
                    );
            }
            // A dark plate behind the face shows through the openings. It is added after the scope
            // has closed, so the cuts leave it whole.
            model.Cookie(0, 0, -0.08f, 0.06f, Dark, Smooth(-0.40f, 0.44f, 0.40f, 0.44f, 0.40f, 0, 0, -0.5f, -0.40f, 0), 0.02f);
        }
        using (model.At(0.42f, 0.22f, -0.26f, 0, 0, -14))
            Mask(Purple, false);
        using (model.At(-0.32f, -0.14f, 0.18f, 0, 0, 10))
            Mask(Yellow, true);
    }

    private static void Microphone(Model model)
    {
        using (model.At(0, 0, 0, 0, 0, -38))
        {
            model.Can(0, -0.92f, 0, 0.13f, 1.12f, 0.04f, Purple, 0.22f);
            model.Can(0, 0.16f, 0, 0.28f, 0.14f, 0.04f, Yellow);
            model.Ball(0, 0.52f, 0, 0.40f, Grey);
            foreach (int i in new[] { -1, 0, 1 })
                model.Ring(0, 0.52f + i * 0.17f, 0, 0.40f * MathF.Sqrt(1 - i * i * 0.18f), 0.028f, Iron);
            // Four full hoops, 45 degrees apart, look like eight upright wires, so a half turn is
            // enough.
            foreach (int i in new[] { 0, 1, 2, 3 })
                using (model.At(0, 0.52f, 0, i * 45))
                    model.Hoop(0, 0, 0, 0.395f, 0.024f, Iron);
            model.Box(0, -0.20f, 0.20f, 0.10f, 0.20f, 0.06f, 0.03f, Yellow);
        }
        // Drawn after the tilted scope has ended, so the note stays upright beside the microphone.
        Note(model, -0.62f, 0.52f, 0.05f, 0.7f, Red);
    }

    private static void Note(Model model, float x, float y, float z, float size, Material s)
    {
        // Position and size are applied here, so the head, stem and flag stay joined at any scale.
        // The flag starts exactly at the stem's top, (0.03, 0.30).
        using (model.At(x, y, z, 0, 0, 0, size))
        {
            model.Ball(-0.14f, -0.36f, 0, 0.20f, 0.15f, 0.12f, s);
            model.Rod(0.03f, -0.34f, 0, 0.03f, 0.30f, 0, 0.055f, s);
            model.Tube(s, 0.075f, 0.03f, 0.30f, 0, 0.22f, 0.16f, 0, 0.28f, -0.02f, 0);
        }
    }

    private static void Clapper(Model model)
    {
        model.Box(0, -0.76f, 0, 1.58f, 1.02f, 0.26f, 0.07f, Glaze("#39415c"));
        // Draws one striped bar around x = 0 with its lower edge at y = 0, so both uses below
        // differ only in their scope.
        void Bar()
        {
            model.Box(0, 0, 0, 1.60f, 0.27f, 0.28f, 0.05f, White);
            for (int i = 0; i < 4; i++)
                model.Cookie(
                    -0.62f + i * 0.40f,
                    0.135f,
                    0.05f,
                    0.21f,
                    Glaze("#39415c"),
                    [-0.12f, -0.12f, 0.06f, -0.12f, 0.16f, 0.12f, -0.02f, 0.12f],
                    0.01f
                );
        }
        using (model.At(0, 0.24f, 0))
            Bar();
        // The first scope puts the hinge at the left and tilts it, and the second moves the bar
        // 0.76 along the tilted direction. Swapping them would turn the bar about its middle
        // instead of its end.
        using (model.At(-0.76f, 0.56f, 0, 0, 0, 17))
        using (model.At(0.76f, 0, 0))
            Bar();
        model.Cookie(0, -0.26f, 0.16f, 0.12f, Yellow, Star(5, 0.34f, 0.18f), 0.04f);
    }

    private static void Teddy(Model model)
    {
        Material fur = Glaze("#c98042");
        Material pale = Glaze("#f3cf9c");
        foreach (int i in Sides)
        {
            // The dark fur goes in first and the pale patch is set further forward, so that it
            // shows on the surface; the feet, belly and snout follow the same pattern.
            model.Ball(i * 0.42f, 0.72f, -0.04f, 0.22f, 0.22f, 0.14f, fur);
            model.Ball(i * 0.42f, 0.72f, 0.07f, 0.12f, 0.12f, 0.06f, pale);
            model.Ball(i * 0.60f, -0.22f, 0.16f, 0.18f, 0.30f, 0.18f, fur);
            model.Ball(i * 0.40f, -0.72f, 0.34f, 0.26f, 0.24f, 0.24f, fur);
            model.Ball(i * 0.40f, -0.72f, 0.54f, 0.15f, 0.14f, 0.06f, pale);
        }
        model.Ball(0, -0.40f, 0, 0.54f, 0.52f, 0.44f, fur);
        model.Ball(0, -0.42f, 0.30f, 0.32f, 0.34f, 0.17f, pale);
        // The head reaches down to -0.12 and the body up to 0.12, so they overlap and need no
        // neck. The bow is placed in front of that joint.
        model.Ball(0, 0.36f, 0.04f, 0.58f, 0.48f, 0.48f, fur);
        model.Ball(0, 0.24f, 0.42f, 0.24f, 0.19f, 0.16f, pale);
        model.Ball(0, 0.33f, 0.58f, 0.09f, 0.065f, 0.05f, Dark);
        model.Eyes(0, 0.44f, 0.47f, 0.22f, 0.07f);
        model.Tube(Dark, 0.02f, -0.08f, 0.20f, 0.57f, 0, 0.16f, 0.58f, 0.08f, 0.20f, 0.57f);
        Bow(model, 0, -0.16f, 0.42f, 0.60f, Red, Glaze("#b3222a"));
    }

    private static void Dice(Model model)
    {
        void Die(Material material, int front, int top)
        {
            // The cube is centred on the origin, from -0.42 to 0.42, which lets one pip routine
            // serve several faces by quarter turns.
            model.Box(0, -0.42f, 0, 0.84f, 0.84f, 0.84f, 0.15f, material);
            // Draws pips on the front face, at z = 0.42. Only 1, 3 and 5 have their own layouts;
            // any other count gets the two-pip diagonal, so showing 4 or 6 needs another arm.
            void Pips(int count)
            {
                (float, float)[] at = count switch
                {
                    1 => [(0, 0)],
                    3 => [(-0.2f, 0.2f), (0, 0), (0.2f, -0.2f)],
                    5 => [(-0.2f, 0.2f), (0, 0), (0.2f, -0.2f), (0.2f, 0.2f), (-0.2f, -0.2f)],
                    _ => [(-0.2f, 0.2f), (0.2f, -0.2f)],
                };
                foreach (var (x, y) in at)
                    model.Ball(x, y, 0.42f, 0.085f, 0.085f, 0.03f, material == White ? Red : White);
            }
            Pips(front);
            // A quarter turn about x carries the front face's layout to the top, and the later
            // turn about the upright axis carries it to a side.
            using (model.At(0, 0, 0, 0, -90))
                Pips(top);
            using (model.At(0, 0, 0, 90))
                Pips(3);
        }
        using (model.At(0.42f, 0.18f, -0.30f, 24, 0, -14))
            Die(Red, 5, 1);
        using (model.At(-0.34f, -0.24f, 0.36f, -10, 0, 10))
            Die(White, 5, 3);
    }

    private static void Paw(Model model)
    {
        model.Disc(0, 0, -0.08f, 0.92f, 0.16f, Orange, 0.06f);
        model.Hoop(0, 0, 0, 0.84f, 0.06f, Yellow);
        model.Cookie(
            0,
            -0.24f,
            0.06f,
            0.20f,
            White,
            Smooth(0, 0.26f, 0.26f, 0.08f, 0.36f, -0.18f, 0.14f, -0.24f, 0, -0.18f, -0.14f, -0.24f, -0.36f, -0.18f, -0.26f, 0.08f),
            0.07f
        );
        foreach (var (x, y, r) in new[] { (-0.46f, 0.08f, -20f), (-0.18f, 0.36f, -6f), (0.18f, 0.36f, 6f), (0.46f, 0.08f, 20f) })
            using (model.At(x, y, 0.08f, 0, 0, -r))
                model.Ball(0, 0, 0, 0.14f, 0.19f, 0.11f, White);
    }

    private static void Dress(Model model)
    {
        // The hanger's arms slope from 0.74 to 0.52 and pass the shoulder ends at about 0.56, the
        // height of the dress there. The ends at 0.42 stick out past the shoulders at 0.34.
        model.Tube(Steel, 0.045f, -0.42f, 0.52f, 0, 0, 0.74f, 0, 0.42f, 0.52f, 0);
        model.Tube(Steel, 0.04f, 0, 0.74f, 0, 0.02f, 0.90f, 0, 0.16f, 0.92f, 0, 0.14f, 1.04f, 0);
        model.Cookie(
            0,
            0,
            0,
            0.32f,
            Pink,
            [
                -0.34f,
                0.56f,
                -0.20f,
                0.56f,
                0,
                0.38f,
                0.20f,
                0.56f,
                0.34f,
                0.56f,
                0.28f,
                0.02f,
                0.66f,
                -0.82f,
                -0.66f,
                -0.82f,
                -0.28f,
                0.02f,
            ],
            0.08f
        );
        // The belt covers the waist at y = 0.02, where the outline is narrowest at 0.28 either
        // side, and is deeper than the dress, 0.40 against 0.32, so it shows all round.
        model.Box(0, -0.08f, 0, 0.72f, 0.17f, 0.40f, 0.06f, Yellow);
        for (int i = 0; i < 5; i++)
            model.Ball(-0.56f + i * 0.28f, -0.86f, 0.05f, 0.17f, 0.12f, 0.17f, White);
        foreach (var (x, y) in new[] { (-0.20f, -0.36f), (0.22f, -0.40f), (0, -0.62f) })
            model.Ball(x, y, 0.16f, 0.07f, 0.07f, 0.03f, White);
    }

    private static void Shoe(Model model)
    {
        using (model.At(0, 0, 0, 8, 0, 6))
        {
            // The sole is 0.70 deep and the upper 0.56, which leaves a ledge of 0.07 on either
            // side.
            model.Cookie(
                0,
                0,
                0,
                0.70f,
                White,
                Smooth(-0.80f, -0.34f, 0, -0.38f, 0.66f, -0.34f, 0.90f, -0.42f, 0.80f, -0.58f, 0, -0.60f, -0.78f, -0.58f, -0.88f, -0.46f),
                0.06f
            );
            model.Cookie(
                0,
                0,
                0,
                0.56f,
                Blue,
                Smooth(
                    -0.76f,
                    -0.34f,
                    -0.78f,
                    0.10f,
                    -0.78f,
                    0.54f,
                    -0.50f,
                    0.42f,
                    -0.20f,
                    0.56f,
                    0,
                    0.28f,
                    0.30f,
                    0.04f,
                    0.62f,
                    -0.08f,
                    0.80f,
                    -0.34f
                ),
                0.12f
            );
            model.Ball(0.60f, -0.30f, 0, 0.30f, 0.22f, 0.34f, White);
            // A flattened dark ball at the top of the upper stands for the opening, with no cut
            // needed.
            model.Ball(-0.48f, 0.50f, 0, 0.21f, 0.07f, 0.17f, Dark);
            model.Box(-0.84f, 0, 0, 0.12f, 0.50f, 0.22f, 0.05f, Yellow);
            for (int i = 0; i < 3; i++)
                model.Rod(-0.14f + i * 0.19f, 0.22f - i * 0.13f, 0.31f, 0.02f + i * 0.19f, 0.40f - i * 0.15f, 0.16f, 0.05f, White);
            model.Tube(Yellow, 0.055f, -0.66f, -0.20f, 0.31f, -0.34f, 0.02f, 0.32f, -0.02f, -0.18f, 0.32f, 0.24f, -0.20f, 0.32f);
        }
    }
}
