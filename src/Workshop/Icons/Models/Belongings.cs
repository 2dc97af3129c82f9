/*
 * Builds six clay icons of tools and belongings, and lists each name beside the method that shapes
 * it. A method adds its parts to the Model it is handed and keeps nothing between calls. An At or
 * a Melt holds only for its using block, so moving a part across a brace changes its place or what
 * it blends with. Parts are fitted by small overlaps in height and depth, where one shifted number
 * can open a gap or bury a detail. Proportions count for more than size, since baking scales the
 * picture to the frame.
 */
using static Marivos.Workshop.IconClay;

namespace Marivos.Workshop;

// What decorators use and passengers lose.
internal static partial class IconModels
{
    private static (string Name, Action<Model> Build)[] BelongingsIcons =>
        [("palette", Palette), ("brush", Brush), ("shirt", Shirt), ("guitar", Guitar), ("bowtie", BowTie), ("headset", Headset)];

    private static void Palette(Model model)
    {
        using (model.At(0, 0, 0, 0, -8))
        {
            using (model.Melt(0.02f))
            {
                model.Cookie(
                    0,
                    0,
                    0,
                    0.18f,
                    Glaze("#d8924e"),
                    Smooth(
                        -0.82f,
                        0.06f,
                        -0.62f,
                        0.50f,
                        0,
                        0.66f,
                        0.62f,
                        0.46f,
                        0.84f,
                        0,
                        0.62f,
                        -0.42f,
                        0.28f,
                        -0.34f,
                        0.06f,
                        -0.50f,
                        -0.10f,
                        -0.66f,
                        -0.56f,
                        -0.54f
                    ),
                    0.06f
                );
                // The thumb hole is a ball taken out of the slab. It reaches 0.6 to the front and
                // back while the slab is only 0.18 thick, so the hole goes right through.
                model.Cut().Ball(0.34f, -0.12f, 0, 0.15f, 0.12f, 0.6f, Glaze("#8a5226"));
            }
            // The slab's face lies at 0.09, half its thickness. A dab reaches 0.08 either way from
            // 0.11, so from 0.03 to 0.19: its back is sunk and its front shows as a low dome.
            foreach (
                var (x, y, s) in new[]
                {
                    (-0.52f, -0.20f, Red),
                    (-0.56f, 0.18f, Yellow),
                    (-0.22f, 0.42f, Green),
                    (0.20f, 0.42f, Blue),
                    (0.56f, 0.16f, Purple),
                }
            )
                model.Ball(x, y, 0.11f, 0.17f, 0.15f, 0.08f, s);
        }
        // A small brush laid over the palette, turned as a whole. Can counts y from its foot, so
        // the handle runs from -0.80 to 0.25 and the steel from 0.22 to 0.42, where the red tip
        // starts. The overlap of 0.03 hides the joint.
        using (model.At(0.28f, 0.06f, 0.30f, 0, 0, -42))
        {
            model.Can(0, -0.80f, 0, 0.055f, 1.05f, 0.02f, Navy, 0.075f);
            model.Can(0, 0.22f, 0, 0.085f, 0.20f, 0.02f, Steel);
            model.Rod(0, 0.42f, 0, 0, 0.68f, 0, 0.12f, Red, 0.03f);
        }
    }

    private static void Brush(Model model)
    {
        using (model.At(0, 0, 0, 0, 0, -40))
        {
            model.Rod(0, -0.86f, 0, 0, -0.06f, 0, 0.10f, Red, 0.15f);
            model.Can(0, -0.10f, 0, 0.17f, 0.24f, 0.03f, Steel, 0.27f);
            // Box also counts y from its foot. The steel ends at 0.32 and the bristles start at
            // 0.28, so no gap shows between them.
            model.Box(0, 0.12f, 0, 0.62f, 0.20f, 0.30f, 0.06f, Steel);
            model.Box(0, 0.28f, 0, 0.58f, 0.50f, 0.24f, 0.06f, Cream);
            using (model.Melt(0.05f))
            {
                // The paint is 0.62 by 0.28 against the bristles' 0.58 by 0.24, so it covers them
                // by 0.02 on each side. The two balls reach below its foot at 0.52, down to 0.32
                // and 0.34, and melt into it as uneven drips.
                model.Box(0, 0.52f, 0, 0.62f, 0.32f, 0.28f, 0.10f, Blue);
                model.Ball(-0.20f, 0.50f, 0.06f, 0.12f, 0.18f, 0.12f, Blue);
                model.Ball(0.14f, 0.48f, 0.06f, 0.10f, 0.14f, 0.12f, Blue);
            }
        }
    }

    private static void Shirt(Model model)
    {
        var material = Blue;
        // The outline is a run of x and y pairs, given without Smooth. Its left half mirrors the
        // right, so a point moved on one side, such as the sleeve's 0.80, 0.22, needs its twin at
        // -0.80, 0.22 moved too.
        model.Cookie(
            0,
            0,
            0,
            0.32f,
            material,
            [
                -0.30f,
                0.58f,
                -0.14f,
                0.50f,
                0,
                0.46f,
                0.14f,
                0.50f,
                0.30f,
                0.58f,
                0.80f,
                0.22f,
                0.62f,
                -0.08f,
                0.42f,
                0.06f,
                0.42f,
                -0.70f,
                -0.42f,
                -0.70f,
                -0.42f,
                0.06f,
                -0.62f,
                -0.08f,
                -0.80f,
                0.22f,
            ],
            0.09f
        );
        model.Tube(White, 0.07f, -0.28f, 0.64f, 0.08f, -0.12f, 0.46f, 0.17f, 0.12f, 0.46f, 0.17f, 0.28f, 0.64f, 0.08f);
        model.Anchor(0, -0.12f, 0.18f, 0.62f, 0.09f, White);
    }

    private static void Guitar(Model model)
    {
        using (model.At(0, 0, 0, 0, 0, -38))
        {
            model.Cookie(
                0,
                -0.42f,
                0,
                0.30f,
                Glaze("#e07a2c"),
                Smooth(
                    0,
                    0.50f,
                    0.28f,
                    0.42f,
                    0.32f,
                    0.16f,
                    0.26f,
                    0.02f,
                    0.44f,
                    -0.22f,
                    0.30f,
                    -0.50f,
                    0,
                    -0.56f,
                    -0.30f,
                    -0.50f,
                    -0.44f,
                    -0.22f,
                    -0.26f,
                    0.02f,
                    -0.32f,
                    0.16f,
                    -0.28f,
                    0.42f
                ),
                0.07f
            );
            // The paler top is a narrower copy of the body, which leaves a darker rim around it.
            // Its face lies at 0.04 + 0.13 = 0.17 against the body's 0.15; without that step of
            // 0.02 the two faces would fall together.
            model.Cookie(
                0,
                -0.42f,
                0.04f,
                0.26f,
                Glaze("#ffb45a"),
                Smooth(
                    0,
                    0.42f,
                    0.22f,
                    0.35f,
                    0.25f,
                    0.16f,
                    0.20f,
                    0.02f,
                    0.36f,
                    -0.22f,
                    0.24f,
                    -0.42f,
                    0,
                    -0.48f,
                    -0.24f,
                    -0.42f,
                    -0.36f,
                    -0.22f,
                    -0.20f,
                    0.02f,
                    -0.25f,
                    0.16f,
                    -0.22f,
                    0.35f
                ),
                0.03f
            );
            model.Disc(0, -0.34f, 0.17f, 0.15f, 0.05f, Dark, 0.02f);
            model.Hoop(0, -0.34f, 0.18f, 0.17f, 0.03f, Brown);
            model.Box(0, -0.76f, 0.18f, 0.34f, 0.08f, 0.08f, 0.03f, Brown);
            model.Box(0, -0.14f, 0.16f, 0.17f, 0.98f, 0.09f, 0.03f, Brown);
            model.Box(0, 0.80f, 0.14f, 0.26f, 0.34f, 0.10f, 0.04f, Glaze("#c0582a"));
            // The head is 0.26 wide, so its side is at 0.13. A peg at 0.17 with radius 0.055
            // starts at 0.115 and is thus held in the wood.
            foreach (int i in Sides)
            foreach (float y in new[] { 0.88f, 1.02f })
                model.Ball(i * 0.17f, y, 0.14f, 0.055f, White);
            // The strings run at 0.24, clear of the neck's face at 0.205 and the bridge's at 0.22.
            // They start over the bridge, at -0.72, and end over the head, at 0.82.
            foreach (int i in Sides)
                model.Rod(i * 0.035f, -0.72f, 0.24f, i * 0.035f, 0.82f, 0.24f, 0.012f, Cream);
        }
    }

    private static void BowTie(Model model)
    {
        foreach (int i in Sides)
        {
            // The wings are one shape with x negated. Their narrow ends lie 0.46 - 0.34 = 0.12
            // from the middle, inside the knot's half width of 0.16, so the knot hides them.
            model.Cookie(
                i * 0.46f,
                0,
                0,
                0.34f,
                Red,
                i > 0
                    ? Smooth(-0.34f, 0.10f, 0.26f, 0.38f, 0.34f, 0, 0.26f, -0.38f, -0.34f, -0.10f)
                    : Smooth(0.34f, 0.10f, -0.26f, 0.38f, -0.34f, 0, -0.26f, -0.38f, 0.34f, -0.10f),
                0.12f
            );
            // The dots lie at 0.17, half the wing's thickness, so they are half sunk in its face.
            // Multiplying x by i mirrors the pattern.
            foreach (var (x, y) in new[] { (0.42f, 0.16f), (0.66f, -0.04f), (0.44f, -0.20f), (0.64f, 0.28f), (0.66f, -0.32f) })
                model.Ball(i * x, y, 0.17f, 0.06f, 0.06f, 0.025f, White);
        }
        model.Box(0, -0.22f, 0.06f, 0.32f, 0.44f, 0.38f, 0.11f, Glaze("#c42a30"));
    }

    private static void Headset(Model model)
    {
        model.Tube(
            Purple,
            0.10f,
            -0.62f,
            -0.10f,
            0,
            -0.60f,
            0.42f,
            0,
            -0.30f,
            0.80f,
            0,
            0.30f,
            0.80f,
            0,
            0.60f,
            0.42f,
            0,
            0.62f,
            -0.10f,
            0
        );
        model.Tube(Yellow, 0.07f, -0.24f, 0.84f, 0, 0, 0.90f, 0, 0.24f, 0.84f, 0);
        // The turn of 90 lays the cans on their sides, so their y runs across the head.
        // Subtracting half a can's height centres it: for i = 1 the dark one spans 0.07 to 0.25
        // and the yellow one -0.20 to -0.10, showing past opposite ends of the purple one, which
        // spans -0.15 to 0.15. For i = -1 the signs swap, which keeps the same colour facing the
        // head on both sides.
        foreach (int i in Sides)
            using (model.At(i * 0.62f, -0.28f, 0, 0, 0, 90))
            {
                model.Can(0, -0.15f, 0, 0.38f, 0.30f, 0.10f, Purple);
                model.Can(0, i * 0.16f - 0.09f, 0, 0.32f, 0.18f, 0.08f, i > 0 ? Dark : Dark);
                model.Can(0, i * -0.15f - 0.05f, 0, 0.22f, 0.10f, 0.04f, Yellow);
            }
    }
}
