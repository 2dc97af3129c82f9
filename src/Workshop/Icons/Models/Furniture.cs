/*
 * Builds the furnishing icons as small 3D scenes made of rounded solids. A table pairs icon names
 * with methods that take a Model and add shapes to it; they return nothing, so the Model carries
 * the whole result. Placement goes through At and blending through Melt, both scopes that last
 * until their using ends, so where a shape lands depends on the blocks around it. Going by the
 * numbers, Box and Can rise from the y they are given and are centred in x and z, while Ball is
 * placed by its centre.
 */
using static Marivos.Workshop.IconClay;

namespace Marivos.Workshop;

// What a room is furnished with.
internal static partial class IconModels
{
    /// <summary>
    /// The body runs on every read and makes a new array each time, so keep the result if it is
    /// needed more than once. A new builder has no effect on the table until it gets a row here.
    /// </summary>
    private static (string Name, Action<Model> Build)[] FurnitureIcons =>
        [
            ("chair", Chair),
            ("sofa", Sofa),
            ("plant", Plant),
            ("painting", Painting),
            ("bulb", Bulb),
            ("table", Table),
            ("lamp", Lamp),
            ("rug", Rug),
            ("floor", Floor),
            ("wall", Wall),
            ("mirror", Mirror),
            ("wardrobe", Wardrobe),
            ("television", Television),
        ];

    private static void Chair(Model model)
    {
        // Turns the whole chair about its upright axis. The backrest opens its own scope inside
        // this one, so it is turned as well as tilted.
        using (model.At(0, 0, 0, -14))
        {
            foreach (int i in Sides)
            {
                // Only x is multiplied by i, so 1 and -1 give mirrored legs. The top at -0.20 lies
                // inside the seat board, which spans -0.26 to -0.11, and that hides the joint. The
                // last number narrows the foot from 0.085 to 0.065.
                model.Rod(i * 0.38f, -0.20f, 0.34f, i * 0.44f, -0.88f, 0.40f, 0.085f, Wood, 0.065f);
                model.Rod(i * 0.38f, -0.20f, -0.34f, i * 0.44f, -0.88f, -0.42f, 0.085f, Wood, 0.065f);
                model.Rod(i * 0.40f, -0.2f, -0.40f, i * 0.42f, 0.74f, -0.52f, 0.085f, Wood);
            }
            model.Box(0, -0.26f, 0, 1.02f, 0.15f, 0.98f, 0.06f, Wood);
            // The cushion starts 0.03 below the top of the board at -0.11, so no gap shows between
            // them.
            model.Box(0, -0.14f, 0.02f, 0.92f, 0.18f, 0.88f, 0.085f, Red);
            using (model.At(0, 0.26f, -0.46f, 0, -7))
            {
                model.Box(0, 0, 0, 0.90f, 0.56f, 0.12f, 0.06f, Wood);
                model.Box(0, 0.07f, 0.07f, 0.70f, 0.42f, 0.12f, 0.055f, Red);
            }
        }
    }

    private static void Sofa(Model model)
    {
        Material a = Teal;
        Material b = Glaze("#42d0c6");
        // The two loops combine into four feet, i choosing left or right and j front or back. They
        // reach up to -0.48 and so end inside the base, which starts at -0.54.
        foreach (int i in Sides)
        foreach (int j in Sides)
            model.Can(i * 0.72f, -0.70f, j * 0.28f, 0.06f, 0.22f, 0.02f, Wood, 0.08f);
        model.Box(0, -0.54f, -0.30f, 1.78f, 1.08f, 0.34f, 0.15f, a);
        model.Box(0, -0.54f, 0, 1.78f, 0.34f, 0.88f, 0.10f, a);
        foreach (int i in Sides)
        {
            // A width of 0.68 centred 0.34 from the middle makes the two cushions meet at x = 0
            // and end at 0.68, just inside the arm, whose inner face is at 0.82 - 0.15 = 0.67.
            // Change the width and the offset together.
            model.Box(i * 0.34f, -0.26f, 0.08f, 0.68f, 0.26f, 0.74f, 0.11f, b);
            model.Box(i * 0.34f, -0.04f, -0.14f, 0.66f, 0.50f, 0.22f, 0.10f, b);
            model.Box(i * 0.82f, -0.54f, 0.04f, 0.30f, 0.76f, 0.92f, 0.14f, a);
        }
        using (model.At(-0.42f, 0.12f, 0.14f, 10, -14, 12))
            model.Box(0, -0.16f, 0, 0.40f, 0.38f, 0.16f, 0.075f, Yellow);
    }

    private static void Plant(Model model)
    {
        // The last argument of Can is the radius at the top, so the pot widens from 0.34 to 0.48.
        model.Can(0, -0.84f, 0, 0.34f, 0.62f, 0.05f, Orange, 0.48f);
        model.Can(0, -0.32f, 0, 0.54f, 0.17f, 0.06f, Glaze("#ffa04a"));
        model.Can(0, -0.20f, 0, 0.44f, 0.07f, 0.02f, Glaze("#5a3524"));
        // Nine leaves fan out from the soil. The first four stand steep and close in, and the
        // other five reach further out and lower.
        for (int i = 0; i < 9; i++)
        {
            // The angle is in radians: 2.4 is about 137.5 degrees, the golden angle, which keeps
            // successive leaves from lining up above one another.
            float angle = i * 2.4f;
            float r = i < 4 ? 0.30f : 0.62f;
            // Inner leaves step down from 0.86 to 0.68. Outer ones repeat three heights through i
            // % 3, so i = 4 to 8 gives 0.50, 0.58, 0.42, 0.50 and 0.58.
            float h = i < 4 ? 0.86f - i * 0.06f : 0.42f + i % 3 * 0.08f;
            // A using declaration ends with the loop body, so the two halves of one leaf melt
            // together but separate leaves do not.
            using var lump = model.Melt(0.03f);
            float x = r * MathF.Cos(angle);
            float z = r * MathF.Sin(angle) * 0.7f;
            var material = i % 2 == 0 ? Green : Leaf;
            // The leaf is two tapered rods sharing the point 55% of the way out. Both have radius
            // 0.17 there, so the outline swells and narrows without a step; keep the two radii
            // equal.
            model.Rod(0, -0.18f, 0, x * 0.55f, h * 0.55f, z * 0.55f, 0.04f, material, 0.17f);
            model.Rod(x * 0.55f, h * 0.55f, z * 0.55f, x, h, z, 0.17f, material, 0.03f);
        }
    }

    private static void Painting(Model model)
    {
        model.Box(0, -0.64f, 0, 1.64f, 1.28f, 0.18f, 0.07f, Gold);
        // Each layer of the picture comes a little further forward than the one behind: the
        // frame's front is at 0.09, the sky's at 0.12 and the sea's at 0.14. With equal depths the
        // faces would coincide.
        model.Box(0, -0.50f, 0.06f, 1.36f, 1.00f, 0.12f, 0.02f, Glaze("#7fd4f7"));
        model.Box(0, -0.50f, 0.08f, 1.36f, 0.36f, 0.12f, 0.02f, Blue);
        model.Disc(0.36f, 0.22f, 0.12f, 0.17f, 0.08f, Yellow, 0.03f);
        model.Box(0, -0.15f, 0.10f, 1.36f, 0.05f, 0.09f, 0.02f, White);
        // The outline is a flat list of x, y pairs measured from the position given first, here a
        // hull 0.60 wide at the top and 0.40 at the bottom.
        model.Cookie(-0.24f, -0.24f, 0.16f, 0.08f, Red, [-0.30f, 0.06f, 0.30f, 0.06f, 0.20f, -0.10f, -0.20f, -0.10f], 0.02f);
        model.Cookie(-0.20f, 0.10f, 0.16f, 0.07f, White, [-0.02f, 0.30f, -0.02f, -0.18f, 0.26f, -0.18f], 0.02f);
        model.Cookie(-0.30f, 0.06f, 0.16f, 0.07f, White, [0, 0.22f, 0, -0.14f, -0.18f, -0.14f], 0.02f);
        model.Tube(Gold, 0.03f, -0.40f, 0.62f, -0.05f, 0, 0.92f, -0.05f, 0.40f, 0.62f, -0.05f);
    }

    private static void Bulb(Model model)
    {
        // The neck rises to -0.04 and the ball reaches down to -0.36, so they overlap and blend
        // into one pear shape. The cap, added after the scope, keeps its hard edge.
        using (model.Melt(0.10f))
        {
            model.Ball(0, 0.26f, 0, 0.62f, Lit("#ffd83a", 0.5f));
            model.Can(0, -0.44f, 0, 0.26f, 0.40f, 0.05f, Lit("#ffd83a", 0.5f), 0.34f);
        }
        model.Can(0, -0.72f, 0, 0.26f, 0.32f, 0.05f, Grey);
        foreach (float height in new[] { -0.66f, -0.54f })
            model.Ring(0, height, 0, 0.26f, 0.045f, Iron);
        model.Can(0, -0.84f, 0, 0.12f, 0.14f, 0.05f, Dark);
        model.Ball(-0.24f, 0.48f, 0.46f, 0.11f, 0.15f, 0.06f, White);
        // The rays turn about the ball's centre. Subtracting 90 makes 90 the upright ray, because
        // the rod is modelled pointing up. It starts 0.78 from the centre, which leaves a gap of
        // 0.16 outside the ball's radius of 0.62.
        foreach (float angle in new[] { 20f, 55, 90, 125, 160 })
            using (model.At(0, 0.26f, 0, 0, 0, angle - 90))
                model.Rod(0, 0.78f, 0, 0, 0.94f, 0, 0.055f, Orange);
    }

    private static void Table(Model model)
    {
        model.Can(0, -0.84f, 0, 0.46f, 0.12f, 0.05f, Wood);
        model.Can(0, -0.74f, 0, 0.12f, 0.70f, 0.03f, Wood);
        model.Can(0, -0.10f, 0, 0.90f, 0.16f, 0.06f, Glaze("#e09a52"));
        model.Can(0, 0.05f, 0, 0.46f, 0.03f, 0.01f, Red);
        model.Can(0, 0.06f, 0, 0.16f, 0.34f, 0.05f, White, 0.11f);
        foreach (var (x, y, s) in new[] { (-0.17f, 0.60f, Yellow), (0.17f, 0.62f, Pink), (0, 0.78f, Red) })
        {
            // The stems all start at 0.34, below the vase's rim at 0.06 + 0.34 = 0.40, so their
            // common origin is hidden.
            model.Rod(0, 0.34f, 0, x, y, 0, 0.03f, Leaf);
            for (int i = 0; i < 5; i++)
            {
                // Five petals share a full turn, 72 degrees apart, on a circle of 0.09 around the
                // flower's middle.
                float angle = i * MathF.Tau / 5;
                model.Ball(x + 0.09f * MathF.Cos(angle), y + 0.09f * MathF.Sin(angle), 0.03f, 0.075f, 0.075f, 0.05f, s);
            }
            // The yellow flower gets an orange heart, as a lemon one would hardly show against its
            // petals.
            model.Ball(x, y, 0.08f, 0.055f, s == Yellow ? Orange : Lemon);
        }
    }

    private static void Lamp(Model model)
    {
        model.Can(0, -0.86f, 0, 0.38f, 0.12f, 0.05f, Gold);
        model.Can(0, -0.78f, 0, 0.06f, 0.80f, 0.02f, Gold);
        model.Ball(0, -0.42f, 0, 0.13f, Gold);
        model.Can(0, -0.06f, 0, 0.66f, 0.84f, 0.04f, Lit("#ffd257", 0.45f), 0.36f);
        // The two trims repeat the shade's lower and upper radii, 0.66 and 0.36, and must change
        // with them.
        model.Ring(0, -0.05f, 0, 0.66f, 0.05f, Orange);
        model.Ring(0, 0.77f, 0, 0.36f, 0.045f, Orange);
        model.Rod(0.30f, -0.1f, 0.3f, 0.30f, -0.36f, 0.3f, 0.022f, Gold);
        model.Ball(0.30f, -0.40f, 0.3f, 0.055f, Red);
    }

    private static void Rug(Model model)
    {
        // Turns the flat rug by 14 degrees and then tips it by 58, so that its upper side faces
        // the viewer.
        using (model.At(0, 0, 0, 14, 58))
        {
            model.Box(0, -0.06f, 0, 1.60f, 0.10f, 1.16f, 0.04f, Red);
            // Tops rise in steps of 0.02, at 0.04, 0.06 and 0.08, while the sizes shrink, so a rim
            // of each lower layer stays visible as a border.
            model.Box(0, 0.00f, 0, 1.36f, 0.06f, 0.92f, 0.02f, Lemon);
            model.Box(0, 0.02f, 0, 1.20f, 0.06f, 0.76f, 0.02f, Red);
            model.Slab(0, 0.04f, 0, 0.06f, 0.02f, Lemon, [-0.40f, 0, 0, 0.27f, 0.40f, 0, 0, -0.27f]);
            model.Slab(0, 0.07f, 0, 0.06f, 0.02f, Teal, [-0.20f, 0, 0, 0.14f, 0.20f, 0, 0, -0.14f]);
            for (int i = 0; i < 8; i++)
                foreach (int j in Sides)
                    model.Rod(j * 0.80f, -0.02f, -0.50f + i * 0.143f, j * 0.94f, -0.03f, -0.50f + i * 0.143f, 0.035f, Lemon);
        }
    }

    private static void Floor(Model model)
    {
        using (model.At(0, 0, 0, 45 + 24, 30))
        {
            model.Box(0, -0.16f, 0, 1.36f, 0.16f, 1.36f, 0.03f, Glaze("#b4702f"));
            for (int i = 0; i < 3; i++)
            for (int j = 0; j < 3; j++)
                model.Box(-0.44f + i * 0.44f, -0.02f, -0.44f + j * 0.44f, 0.42f, 0.09f, 0.42f, 0.03f, (i + j) % 2 == 0 ? White : Teal);
        }
    }

    private static void Wall(Model model)
    {
        model.Box(0, -0.70f, 0, 1.30f, 1.36f, 0.14f, 0.04f, Glaze("#ffd257", Pattern.Stripes, "#ff9d4a", 1.1f));
        model.Box(0, -0.76f, 0.03f, 1.36f, 0.22f, 0.18f, 0.04f, White);
        // The roll is modelled upright, from -0.74 to 0.74, and laid on its side by the quarter
        // turn. The knobs below lie outside this scope and repeat its height, depth and half
        // length by hand.
        using (model.At(0, 0.72f, 0.06f, 0, 0, 90))
            model.Can(0, -0.74f, 0, 0.16f, 1.48f, 0.05f, Glaze("#ffd257", Pattern.Rings, "#ff9d4a", 1));
        foreach (int i in Sides)
            model.Ball(i * 0.74f, 0.72f, 0.06f, 0.09f, 0.10f, 0.10f, Wood);
    }

    private static void Mirror(Model model)
    {
        model.Cookie(0, 0.06f, 0, 0.18f, Gold, Oval(0, 0, 0.58f, 0.80f, 28), 0.06f);
        // Both radii are 0.12 smaller than the frame's, which leaves an even gold border.
        model.Cookie(0, 0.06f, 0.07f, 0.10f, Glaze("#a8e4ff"), Oval(0, 0, 0.46f, 0.68f, 28), 0.02f);
        foreach (var (x, w) in new[] { (-0.14f, 0.07f), (0.06f, 0.04f) })
            using (model.At(x, 0.14f, 0.13f, 0, 0, -32))
                model.Box(0, -0.32f, 0, w * 2, 0.64f, 0.03f, 0.012f, White);
        model.Ball(0, 0.94f, 0.04f, 0.13f, Yellow);
        foreach (int i in Sides)
            model.Rod(i * 0.24f, -0.72f, 0, i * 0.40f, -0.94f, 0.10f, 0.075f, Gold);
    }

    private static void Wardrobe(Model model)
    {
        foreach (int i in Sides)
            model.Box(i * 0.46f, -0.92f, 0.1f, 0.18f, 0.16f, 0.5f, 0.04f, Brown);
        model.Box(0, -0.80f, 0, 1.24f, 1.56f, 0.66f, 0.06f, Wood);
        model.Box(0, 0.72f, 0, 1.36f, 0.16f, 0.76f, 0.05f, Glaze("#a8632c"));
        foreach (int i in Sides)
        {
            // The doors run from 0.03 to 0.57 on either side, leaving a slit of 0.06 between them,
            // with the knobs close beside it.
            model.Box(i * 0.30f, -0.42f, 0.32f, 0.54f, 1.10f, 0.08f, 0.03f, Glaze("#e6ab66"));
            model.Box(i * 0.30f, -0.32f, 0.36f, 0.36f, 0.90f, 0.05f, 0.02f, Glaze("#d08f4a"));
            model.Ball(i * 0.08f, 0.08f, 0.40f, 0.06f, Yellow);
        }
        model.Box(0, -0.74f, 0.32f, 1.12f, 0.27f, 0.08f, 0.03f, Glaze("#e6ab66"));
        model.Ball(0, -0.60f, 0.38f, 0.055f, Yellow);
    }

    private static void Television(Model model)
    {
        foreach (int i in Sides)
        {
            // Both aerials start from one point inside the cabinet, whose top is at 0.48, and so
            // come out as a V.
            model.Rod(0, 0.42f, 0, i * 0.42f, 0.90f, 0, 0.04f, Steel);
            model.Ball(i * 0.42f, 0.92f, 0, 0.07f, Red);
            model.Rod(i * 0.44f, -0.66f, 0, i * 0.56f, -0.88f, 0, 0.07f, Brown);
        }
        model.Box(0, -0.70f, 0, 1.62f, 1.18f, 0.62f, 0.16f, Orange);
        // The screen is moved left so that its frame ends at x = 0.39, leaving room for the knobs
        // and slots around 0.60.
        model.Box(-0.16f, -0.56f, 0.24f, 1.10f, 0.90f, 0.14f, 0.06f, White);
        model.Box(-0.16f, -0.48f, 0.28f, 0.96f, 0.74f, 0.12f, 0.05f, Glaze("#3cb4ee"));
        model.Cookie(-0.14f, -0.11f, 0.35f, 0.10f, White, [-0.14f, -0.19f, 0.18f, 0, -0.14f, 0.19f], 0.03f);
        foreach (float y in new[] { 0.14f, -0.14f })
            model.Disc(0.60f, y, 0.32f, 0.10f, 0.10f, Lemon, 0.03f);
        for (int i = 0; i < 3; i++)
            model.Rod(0.52f, -0.36f - i * 0.09f, 0.31f, 0.68f, -0.36f - i * 0.09f, 0.31f, 0.02f, Brown);
    }
}
