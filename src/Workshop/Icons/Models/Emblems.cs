/*
 * Models eight emblems in clay, and lists each name beside the method that shapes it; the shared
 * icon list takes them in from there. The flamingo, the camel and the gondola are built in profile
 * along x, so details of the near side sit at positive z, while the lobster, the dragon and the
 * koala face the front and mirror their pairs through Sides. Details show only where they stand a
 * little proud of the part behind, so depths must be changed together. Stacked parts overlap for
 * the same reason, to leave no gaps. No method depends on another having run.
 */
using static Marivos.Workshop.IconClay;

namespace Marivos.Workshop;

// The emblems of the eight ports.
internal static partial class IconModels
{
    private static (string Name, Action<Model> Build)[] EmblemsIcons =>
        [
            ("flamingo", Flamingo),
            ("lobster", Lobster),
            ("paella", Paella),
            ("tulip", Tulip),
            ("gondola", Gondola),
            ("camel", Camel),
            ("dragon", Dragon),
            ("koala", Koala),
        ];

    private static void Flamingo(Model model)
    {
        Material p = Glaze("#ff6f96");
        Material q = Glaze("#ff9ab6");
        model.Rod(0.06f, -0.30f, 0.06f, 0.06f, -0.94f, 0.06f, 0.045f, p);
        model.Rod(0.06f, -0.95f, 0.06f, 0.24f, -0.96f, 0.12f, 0.05f, p);
        // The folded leg goes behind the standing one, at -0.05 against 0.06, and its foot ends
        // close to the other's knee.
        model.Tube(p, 0.045f, -0.12f, -0.30f, -0.05f, -0.20f, -0.60f, -0.05f, 0.02f, -0.62f, -0.05f);
        using (model.Melt(0.08f))
        {
            model.Ball(-0.06f, -0.10f, 0, 0.50f, 0.34f, 0.34f, p);
            model.Rod(-0.40f, -0.04f, 0, -0.74f, 0.06f, 0, 0.18f, p, 0.05f);
        }
        // The wing's front lies at 0.28 + 0.12 = 0.40 and the body's at 0.34, so the wing stands
        // out. It is outside the Melt above, and so is not blended into the body.
        using (model.At(-0.14f, -0.02f, 0.28f, 0, 0, 10))
            model.Ball(0, 0, 0, 0.38f, 0.22f, 0.12f, q);
        // Worm takes points of four numbers, the last being the thickness there. The neck's x goes
        // 0.30, 0.58, 0.40, 0.24, 0.42, which makes the S bend, and its last point lies inside the
        // head's ball, so the joint is hidden.
        model.Worm(
            p,
            0.30f,
            -0.02f,
            0,
            0.17f,
            0.58f,
            0.20f,
            0,
            0.12f,
            0.40f,
            0.50f,
            0,
            0.105f,
            0.24f,
            0.74f,
            0,
            0.11f,
            0.42f,
            0.94f,
            0,
            0.15f
        );
        model.Ball(0.50f, 0.92f, 0, 0.20f, 0.18f, 0.17f, p);
        model.Worm(White, 0.62f, 0.90f, 0, 0.10f, 0.80f, 0.82f, 0, 0.085f);
        // The dark tip starts 0.02 from the end of the white part and is slightly thinner, so the
        // two join without a gap before the beak hooks down.
        model.Worm(Dark, 0.82f, 0.80f, 0, 0.08f, 0.88f, 0.66f, 0, 0.045f);
        model.Ball(0.54f, 0.97f, 0.16f, 0.045f, 0.055f, 0.03f, Dark);
    }

    private static void Lobster(Model model)
    {
        Material a = Red;
        Material b = Glaze("#ff6a50");
        using (model.At(0, 0, 0, 0, -6))
        {
            using (model.Melt(0.05f))
            {
                model.Ball(0, 0.12f, 0, 0.32f, 0.44f, 0.26f, a);
                model.Ball(0, 0.44f, 0, 0.20f, 0.20f, 0.2f, a);
            }
            // Four rings of the tail. They are 0.15 apart but 0.23 high, so neighbours overlap by
            // 0.08. Width shrinks from 0.28 to 0.16 and the two colours take turns, which keeps
            // the rings apart to the eye.
            for (int i = 0; i < 4; i++)
                model.Ball(0, -0.26f - i * 0.15f, 0, 0.28f - i * 0.04f, 0.115f, 0.22f - i * 0.025f, i % 2 == 0 ? b : a);
            // Here radius holds an angle in degrees, not a length. The five blades turn about one
            // point at the tail's end; each is centred 0.15 below it with a half length of 0.19,
            // so they overlap at the root and spread out as a fan.
            foreach (float radius in new[] { -44f, -22, 0, 22, 44 })
                using (model.At(0, -0.80f, 0, 0, 0, radius))
                    model.Ball(0, -0.15f, 0, 0.11f, 0.19f, 0.07f, b);
            foreach (int i in Sides)
            {
                model.Tube(a, 0.075f, i * 0.24f, 0.30f, 0, i * 0.58f, 0.22f, 0, i * 0.62f, 0.52f, 0.02f);
                using (model.At(i * 0.60f, 0.74f, 0.04f, 0, 0, i * -8))
                {
                    // The left claw is the right one with x negated and the points after the first
                    // in reverse order, so both outlines run round the same way. A change to one
                    // must be carried over to the other like that. The claw's foot is at 0.74 -
                    // 0.26 = 0.48, below the arm's end at 0.52, which closes the joint.
                    model.Cookie(
                        0,
                        0,
                        0,
                        0.26f,
                        a,
                        i > 0
                            ? Smooth(
                                -0.04f,
                                -0.26f,
                                0.22f,
                                -0.06f,
                                0.22f,
                                0.26f,
                                0.06f,
                                0.40f,
                                0.02f,
                                0.10f,
                                -0.08f,
                                0.04f,
                                -0.20f,
                                0.24f,
                                -0.22f,
                                0,
                                -0.16f,
                                -0.20f
                            )
                            : Smooth(
                                0.04f,
                                -0.26f,
                                0.16f,
                                -0.20f,
                                0.22f,
                                0,
                                0.20f,
                                0.24f,
                                0.08f,
                                0.04f,
                                -0.02f,
                                0.10f,
                                -0.06f,
                                0.40f,
                                -0.22f,
                                0.26f,
                                -0.22f,
                                -0.06f
                            ),
                        0.09f
                    );
                }
                // Three legs to a side. From one leg to the next the hip drops by 0.14, the knee
                // by 0.16 and the foot by 0.18, so the legs spread apart towards their feet: the
                // hips are at 0.10, -0.04 and -0.18, the feet at -0.16, -0.34 and -0.52.
                for (int j = 0; j < 3; j++)
                    model.Tube(
                        b,
                        0.045f,
                        i * 0.26f,
                        0.10f - j * 0.14f,
                        0,
                        i * 0.54f,
                        0.04f - j * 0.16f,
                        0,
                        i * 0.66f,
                        -0.16f - j * 0.18f,
                        0
                    );
                model.Ball(i * 0.13f, 0.58f, 0.14f, 0.085f, White);
                // The pupil's front is at 0.255 and the white's at 0.225; level with it or further
                // back, the pupil would be swallowed.
                model.Ball(i * 0.13f, 0.60f, 0.21f, 0.045f, Dark);
                model.Tube(b, 0.025f, i * 0.07f, 0.62f, 0.05f, i * 0.12f, 0.92f, 0, i * 0.24f, 1.08f, 0);
            }
        }
    }

    private static void Paella(Model model)
    {
        // The pan is built flat and tipped by 38 as a whole, so that its food is seen from above.
        // Heights below are counted from the pan, not from the picture.
        using (model.At(0, 0, 0, 0, 38))
        {
            model.Can(0, -0.14f, 0, 0.76f, 0.22f, 0.05f, Glaze("#4a5268"), 0.84f);
            model.Can(0, 0.05f, 0, 0.76f, 0.07f, 0.03f, Yellow);
            foreach (int i in Sides)
                using (model.At(i * 0.92f, 0.06f, 0))
                    model.Ring(0, 0, 0, 0.14f, 0.055f, Red);
            // Grains are laid in a sunflower spiral: a turn of 2.4 radians, about 137.5 degrees,
            // never lines them up in spokes, and the square root gives each the same area. The
            // radius goes from 0.17 * sqrt(0.5) = 0.12 to 0.17 * sqrt(13.5) = 0.62. With a grain's
            // 0.10 that is 0.72, inside the rice's 0.76; a fifteenth grain would still fit, a
            // sixteenth would not.
            for (int i = 0; i < 14; i++)
            {
                float angle = i * 2.4f;
                float r = 0.17f * MathF.Sqrt(i + 0.5f);
                model.Ball(r * MathF.Cos(angle), 0.12f, r * MathF.Sin(angle), 0.10f, 0.045f, 0.08f, i % 3 == 0 ? Amber : Lemon);
            }
            // Three curled prawns at 30, 150 and 270 degrees. The mussels below start at 90, so
            // the two kinds alternate every 60 degrees.
            for (int i = 0; i < 3; i++)
                using (model.At(0, 0.17f, 0, i * 120 + 30))
                {
                    model.Worm(
                        Orange,
                        0.22f,
                        0,
                        0.14f,
                        0.04f,
                        0.34f,
                        0.03f,
                        -0.06f,
                        0.09f,
                        0.50f,
                        0.03f,
                        0,
                        0.10f,
                        0.54f,
                        0.03f,
                        0.16f,
                        0.07f,
                        0.44f,
                        0.02f,
                        0.26f,
                        0.04f
                    );
                }
            for (int i = 0; i < 3; i++)
                using (model.At(0, 0.18f, 0, i * 120 + 90))
                {
                    // The shell's top is at 0.07 and the filling's at 0.04 + 0.05 = 0.09, so the
                    // orange shows inside a navy edge.
                    model.Ball(0.46f, 0, 0.02f, 0.17f, 0.07f, 0.10f, Navy);
                    model.Ball(0.46f, 0.04f, 0.03f, 0.11f, 0.05f, 0.06f, Orange);
                }
            foreach (var (x, z) in new[] { (0.02f, 0.02f), (-0.18f, 0.62f), (0.10f, -0.60f), (0.62f, 0.28f) })
                model.Ball(x, 0.17f, z, 0.075f, Green);
            model.Can(-0.02f, 0.14f, 0.06f, 0.16f, 0.06f, 0.02f, Lemon);
            // The white disc is 0.04 narrower all round than the lemon one and ends at 0.22
            // against 0.20, which leaves a yellow rind.
            model.Can(-0.02f, 0.17f, 0.06f, 0.12f, 0.05f, 0.01f, White);
        }
    }

    private static void Tulip(Model model)
    {
        // The stem ends at 0.14, inside the bloom, whose ball reaches down to 0.
        model.Tube(Leaf, 0.07f, 0, -0.92f, 0, 0.03f, -0.40f, 0, 0, 0.14f, 0);
        foreach (int i in Sides)
            model.Worm(
                Green,
                0,
                -0.88f,
                0.02f,
                0.06f,
                i * 0.24f,
                -0.58f,
                0.04f,
                0.13f,
                i * 0.42f,
                -0.16f,
                0.04f,
                0.10f,
                i * 0.50f,
                0.14f,
                0,
                0.02f
            );
        using (model.Melt(0.02f))
        {
            model.Ball(0, 0.42f, -0.06f, 0.40f, 0.42f, 0.26f, Glaze("#e8344a"));
            model.Can(0, 0.5f, -0.06f, 0.30f, 0.3f, 0.02f, Glaze("#e8344a"), 0.26f);
        }
        // The side petals mirror each other in x and in their turn of 9 degrees. The middle one
        // stands in front, at 0.20, in a paler red so that it parts from them. Its tip is at 0.44
        // + 0.06 + 0.50 = 1.00, above the ball's top at 0.84, and so the flower gets its points.
        foreach (
            var (x, z, r, s) in new[]
            {
                (-0.24f, -0.04f, 9f, Glaze("#e8344a")),
                (0.24f, -0.04f, -9f, Glaze("#e8344a")),
                (0f, 0.20f, 0f, Glaze("#ff5a68")),
            }
        )
            using (model.At(x, 0.44f, z, 0, 0, r))
                model.Cookie(
                    0,
                    0.06f,
                    0,
                    0.30f,
                    s,
                    Smooth(0, 0.50f, 0.19f, 0.16f, 0.18f, -0.20f, 0, -0.38f, -0.18f, -0.20f, -0.19f, 0.16f),
                    0.10f
                );
    }

    private static void Gondola(Model model)
    {
        model.Ball(0, -0.50f, 0, 1.06f, 0.10f, 0.50f, Sky);
        model.Cookie(
            0,
            0,
            0,
            0.50f,
            Glaze("#39415c"),
            Smooth(
                -0.92f,
                0.36f,
                -0.84f,
                0.02f,
                -0.56f,
                -0.18f,
                0,
                -0.24f,
                0.56f,
                -0.18f,
                0.86f,
                0.10f,
                0.98f,
                0.62f,
                0.84f,
                0.60f,
                0.74f,
                0.20f,
                0.48f,
                0,
                0,
                -0.05f,
                -0.50f,
                0,
                -0.74f,
                0.16f,
                -0.82f,
                0.38f
            ),
            0.10f
        );
        // The gold line runs at 0.27, just before the hull's side at 0.25, so it is partly sunk.
        // It follows the hull's curve by its own points and must be moved along with the outline.
        model.Tube(Gold, 0.035f, -0.74f, 0.02f, 0.27f, -0.46f, -0.12f, 0.27f, 0, -0.17f, 0.27f, 0.46f, -0.12f, 0.27f, 0.74f, 0.06f, 0.27f);
        model.Box(-0.06f, -0.12f, 0, 0.62f, 0.24f, 0.36f, 0.09f, Red);
        model.Box(-0.34f, 0.02f, 0, 0.14f, 0.34f, 0.38f, 0.06f, Glaze("#c42a30"));
        model.Ball(0.96f, 0.66f, 0, 0.10f, Gold);
        // Each tooth is 0.15 lower and 0.03 further in than the last. That follows the lean of the
        // prow, whose outline comes in by 0.12 over a drop of 0.52, or about 0.035 for 0.15.
        for (int i = 0; i < 3; i++)
            model.Box(1.02f - i * 0.03f, 0.48f - i * 0.15f, 0, 0.18f, 0.08f, 0.08f, 0.03f, Gold);
        using (model.At(-0.58f, 0.06f, 0)) // the gondolier
        {
            model.Can(0, 0, 0, 0.13f, 0.22f, 0.03f, Navy);
            model.Can(0, 0.20f, 0, 0.14f, 0.26f, 0.05f, White);
            // The stripes reach out to 0.135 + 0.022 = 0.157, past the shirt's 0.14, so they show
            // as thin raised bands.
            foreach (float y in new[] { 0.26f, 0.36f })
                model.Ring(0, y, 0, 0.135f, 0.022f, Red);
            model.Ball(0, 0.60f, 0, 0.18f, Glaze("#f3c09a"));
            model.Can(0, 0.68f, 0, 0.27f, 0.05f, 0.02f, Lemon);
            model.Can(0, 0.70f, 0, 0.17f, 0.12f, 0.03f, Lemon);
            model.Ring(0, 0.74f, 0, 0.17f, 0.025f, Red);
            // The oar's lower end is at 0.06 - 0.54 = -0.48 in the boat's own heights, level with
            // the water.
            model.Rod(0.26f, 0.72f, 0.16f, -0.28f, -0.54f, 0.30f, 0.035f, Wood);
            // The arm ends on the oar: where the oar passes y 0.48 it is at about x 0.16 and z
            // 0.19, and the hand is at 0.17 and 0.18. If the oar is moved, this end must follow.
            model.Rod(0.08f, 0.40f, 0.05f, 0.17f, 0.48f, 0.18f, 0.05f, White);
        }
    }

    private static void Camel(Model model)
    {
        Material material = Glaze("#e0a050");
        Material d = Glaze("#c07f34");
        // The far legs, at negative z, take the darker colour and stand 0.06 further along x, so
        // that they show behind the near ones and read as being in shade.
        foreach (var (x, z) in new[] { (-0.40f, 0.18f), (-0.34f, -0.18f), (0.24f, 0.18f), (0.30f, -0.18f) })
        {
            model.Rod(x, -0.16f, z, x, -0.80f, z, 0.115f, z > 0 ? material : d, 0.075f);
            model.Ball(x + 0.03f, -0.86f, z, 0.115f, 0.07f, 0.10f, d);
        }
        // The humps rise to 0.58 over a back at 0.32, and the Melt rounds the dips between them.
        // Legs and neck stay outside it and are merely pushed into the body.
        using (model.Melt(0.09f))
        {
            model.Ball(-0.06f, 0, 0, 0.56f, 0.32f, 0.30f, material);
            model.Ball(-0.28f, 0.30f, 0, 0.20f, 0.28f, 0.20f, material);
            model.Ball(0.17f, 0.30f, 0, 0.20f, 0.28f, 0.20f, material);
        }
        model.Worm(material, 0.38f, 0, 0, 0.19f, 0.66f, 0.06f, 0, 0.14f, 0.74f, 0.38f, 0, 0.12f, 0.74f, 0.62f, 0, 0.14f);
        model.Ball(0.80f, 0.72f, 0, 0.21f, 0.16f, 0.16f, material);
        model.Ball(0.98f, 0.66f, 0, 0.14f, 0.11f, 0.125f, Glaze("#f0c080"));
        model.Ball(0.82f, 0.78f, 0.145f, 0.045f, 0.055f, 0.03f, Dark);
        foreach (int i in Sides)
            model.Ball(0.66f, 0.88f, i * 0.09f, 0.05f, 0.09f, 0.04f, d);
        model.Ball(1.05f, 0.70f, 0.09f, 0.022f, Dark);
        // The blanket is 0.66 across, or 0.33 to a side, against the body's 0.30, so it hangs just
        // outside. The yellow trim is 0.01 wider again on each side. All three boxes are centred
        // at -0.06, about midway between the humps at -0.28 and 0.17.
        model.Box(-0.06f, -0.14f, 0, 0.34f, 0.50f, 0.66f, 0.07f, Red);
        model.Box(-0.06f, -0.15f, 0, 0.36f, 0.09f, 0.68f, 0.03f, Yellow);
        model.Box(-0.06f, 0.32f, 0, 0.30f, 0.12f, 0.36f, 0.05f, Purple);
        model.Tube(material, 0.035f, -0.60f, 0.06f, 0, -0.74f, -0.02f, 0, -0.74f, -0.24f, 0);
        model.Ball(-0.74f, -0.28f, 0, 0.06f, d);
    }

    private static void Dragon(Model model)
    {
        Material material = Glaze("#2fb86a");
        Material b = Glaze("#8fe27a");
        // Nine spines fan out about one point behind the head, from -116 to 116 degrees in steps
        // of 29. The middle one, i = 4, stands upright, and as even ones are red, both ends are
        // red too. Another count needs a new start angle, minus half of the whole spread, to stay
        // even on both sides.
        for (int i = 0; i < 9; i++)
            using (model.At(0, 0.04f, -0.16f, 0, 0, -116 + i * 29))
                model.Cookie(0, 0.74f, 0, 0.20f, i % 2 == 0 ? Red : Orange, [-0.15f, -0.14f, 0.15f, -0.14f, 0, 0.24f], 0.06f);
        using (model.Melt(0.08f))
        {
            model.Ball(0, 0.14f, 0, 0.62f, 0.52f, 0.46f, material);
            model.Ball(0, -0.28f, 0.24f, 0.46f, 0.30f, 0.40f, material);
        }
        // The pale jaw reaches down to -0.60 where the muzzle stops at -0.58, so it shows along
        // the underside.
        model.Ball(0, -0.40f, 0.26f, 0.42f, 0.20f, 0.38f, b);
        foreach (int i in Sides)
        {
            model.Worm(Gold, i * 0.30f, 0.50f, 0, 0.13f, i * 0.42f, 0.82f, 0, 0.085f, i * 0.32f, 1.06f, 0, 0.03f);
            model.Ball(i * 0.66f, 0.28f, 0, 0.17f, 0.12f, 0.07f, material);
            model.Ball(i * 0.25f, 0.22f, 0.42f, 0.17f, 0.18f, 0.10f, White);
            model.Ball(i * 0.23f, 0.20f, 0.51f, 0.09f, 0.11f, 0.05f, Dark);
            // The shift of -0.03 is not multiplied by i, so both glints sit on the same side of
            // their pupils, at 0.20 and -0.26, as one light would put them. Mirrored glints would
            // look cross-eyed.
            model.Ball(i * 0.23f - 0.03f, 0.25f, 0.55f, 0.03f, White);
            // The turn changes sign with the side, so the brows slant as mirror images.
            using (model.At(i * 0.26f, 0.42f, 0.44f, 0, 0, i * 18))
                model.Box(0, -0.04f, 0, 0.38f, 0.11f, 0.12f, 0.05f, Red);
            model.Ball(i * 0.17f, -0.12f, 0.58f, 0.11f, 0.09f, 0.08f, material);
            model.Ball(i * 0.17f, -0.13f, 0.66f, 0.04f, 0.03f, 0.02f, Dark);
            model.Tube(Gold, 0.04f, i * 0.30f, -0.18f, 0.54f, i * 0.62f, -0.10f, 0.50f, i * 0.78f, -0.34f, 0.44f, i * 0.96f, -0.26f, 0.4f);
            // The outline is a bare triangle without Smooth, its point downwards, which keeps the
            // fang sharp.
            model.Cookie(i * 0.24f, -0.44f, 0.58f, 0.07f, White, [-0.06f, 0.07f, 0.06f, 0.07f, 0, -0.09f], 0.02f);
        }
        model.Tube(Dark, 0.022f, -0.34f, -0.30f, 0.56f, 0, -0.38f, 0.65f, 0.34f, -0.30f, 0.56f);
    }

    private static void Koala(Model model)
    {
        Material material = Glaze("#9aa9bc");
        Material p = Glaze("#ffc2cf");
        foreach (int i in Sides)
        {
            using (model.Melt(0.04f))
            {
                model.Ball(i * 0.66f, 0.38f, -0.06f, 0.36f, 0.34f, 0.18f, material);
                for (int j = 0; j < 4; j++)
                {
                    // Four tufts along the ear's outer edge, at -0.4, 0.2, 0.8 and 1.4 radians, so
                    // from just below its middle nearly to its top. For i = 1 the first is at 0.66
                    // + 0.30 * 0.92 = 0.94 across and 0.27 up. They reach 0.42 from the ear's
                    // middle against its own 0.36, and so ruffle the edge. The factor i stands
                    // outside the bracket to mirror the whole of x.
                    float angle = j * 0.6f - 0.4f;
                    model.Ball(i * (0.66f + 0.30f * MathF.Cos(angle)), 0.38f + 0.28f * MathF.Sin(angle), -0.02f, 0.12f, material);
                }
            }
            // The pink lies outside the Melt, so it keeps a clear edge. Its front is at 0.17 and
            // the ear's at 0.12.
            model.Ball(i * 0.66f, 0.34f, 0.10f, 0.21f, 0.20f, 0.07f, p);
        }
        model.Ball(0, 0, 0, 0.68f, 0.58f, 0.50f, material);
        model.Ball(0, -0.36f, 0.20f, 0.40f, 0.20f, 0.30f, White);
        model.Ball(0, -0.04f, 0.50f, 0.16f, 0.24f, 0.13f, Dark);
        // A single glint, left of the middle and just before the nose's upper front; further back
        // it would sink into the dark.
        model.Ball(-0.05f, 0.07f, 0.62f, 0.04f, 0.06f, 0.02f, White);
        model.Eyes(0, 0.12f, 0.43f, 0.31f, 0.085f);
        model.Tube(Dark, 0.025f, -0.12f, -0.33f, 0.48f, 0, -0.37f, 0.50f, 0.12f, -0.33f, 0.48f);
        foreach (int i in Sides)
            model.Ball(i * 0.42f, -0.14f, 0.38f, 0.10f, 0.065f, 0.04f, p);
        using (model.At(0.50f, -0.52f, 0.36f, 0, 0, -30))
        {
            model.Ball(0, 0, 0, 0.30f, 0.10f, 0.06f, Green);
            model.Ball(0.14f, 0.16f, -0.05f, 0.26f, 0.09f, 0.06f, Leaf);
        }
    }
}
