/*
 * Builds the freight icons of IconModels, such as fruit, pottery and cloth, out of simple solids.
 * FreightIcons maps each icon's name to a builder, which receives a Model, adds its shapes to it
 * and returns nothing. Position and rotation come from At scopes, and shapes that belong to one
 * body, with any cuts into it, share a Melt scope. Repeated parts come from loops that turn or
 * shift one piece, while Coral and Pyramid use local functions for their branches and steps. Many
 * sizes are matched by hand to a neighbouring shape, so changing one often means changing the
 * other.
 */
using static Marivos.Workshop.IconClay;

namespace Marivos.Workshop;

// What the routes of the ports carry.
internal static partial class IconModels
{
    /// <summary>
    /// Makes a new array on each read. The name and the method differ for "orange" alone, because
    /// Orange is already the name of a material that these builders use.
    /// </summary>
    private static (string Name, Action<Model> Build)[] FreightIcons =>
        [
            ("orange", Fruit),
            ("coral", Coral),
            ("teapot", Teapot),
            ("olive", Olive),
            ("tile", Tile),
            ("dumpling", Dumpling),
            ("silk", Silk),
            ("date", Date),
            ("cotton", Cotton),
            ("pyramid", Pyramid),
            ("vase", Vase),
            ("cheese", Cheese),
            ("wool", Wool),
        ];

    private static void Fruit(Model model)
    {
        model.Ball(-0.12f, 0, 0, 0.66f, 0.64f, 0.62f, Orange);
        model.Tube(Brown, 0.05f, -0.12f, 0.60f, 0, -0.08f, 0.76f, 0);
        using (model.At(0.14f, 0.74f, 0, 20, 0, 24))
            model.Ball(0, 0, 0, 0.30f, 0.13f, 0.07f, Green);
        using (model.At(0.50f, -0.30f, 0.44f, 8, -8))
        {
            model.Disc(0, 0, 0, 0.44f, 0.18f, Orange, 0.06f);
            model.Disc(0, 0, 0.05f, 0.38f, 0.12f, White, 0.02f);
            // Draws one wedge with its point towards the centre and lets At roll it round. The
            // 360f keeps the division in floating point: i = 1 gives 51.43 degrees, where whole
            // numbers would give 51 and uneven gaps. The outer edge, at 0.20 + 0.09 = 0.29, stays
            // inside the white disc of 0.38.
            for (int i = 0; i < 7; i++)
            {
                float angle = i * MathF.Tau / 7;
                using (model.At(0, 0, 0.11f, 0, 0, i * 360f / 7))
                    model.Cookie(0, 0.20f, 0, 0.07f, Yellow, [0, -0.10f, 0.085f, 0.09f, -0.085f, 0.09f], 0.025f);
            }
        }
    }

    private static void Coral(Model model)
    {
        model.Ball(0, -0.78f, 0, 0.80f, 0.18f, 0.60f, Glaze("#ffd98a"));
        // Draws one rod, then calls itself for two thinner, shorter rods from its end until deep
        // reaches 0, where a pale ball closes the tip. A depth of 3 gives 15 rods and 8 tips. deep
        // must not start below 0, or the test for 0 is not met on the way down.
        void Branch(float x, float y, float angle, float length, float radius, int deep)
        {
            // The angle is measured from straight up, with positive values leaning right, hence
            // Sin for x and Cos for y. The first stem goes from (-0.05, -0.76) at -0.10 to about
            // (-0.09, -0.36).
            float nx = x + length * MathF.Sin(angle);
            float ny = y + length * MathF.Cos(angle);
            model.Rod(x, y, 0, nx, ny, 0, radius, deep % 2 == 0 ? Glaze("#ff5a64") : Glaze("#ff5a64"), radius * 0.86f);
            if (deep == 0)
            {
                model.Ball(nx, ny, 0, radius * 1.2f, Glaze("#ff9a9a"));
                return;
            }
            // Children start at 0.84 of the radius, just under the 0.86 at which the parent ends,
            // so they don't stick out at the joint. The unequal angles and lengths keep the coral
            // from looking symmetrical.
            Branch(nx, ny, angle - 0.42f, length * 0.80f, radius * 0.84f, deep - 1);
            Branch(nx, ny, angle + 0.44f, length * 0.74f, radius * 0.84f, deep - 1);
        }
        // The stems start at -0.76, below the top of the sand at -0.78 + 0.18 = -0.60, which
        // buries their roots.
        Branch(-0.05f, -0.76f, -0.10f, 0.40f, 0.17f, 3);
        Branch(-0.16f, -0.76f, -0.80f, 0.36f, 0.14f, 2);
        Branch(0.14f, -0.76f, 0.80f, 0.38f, 0.14f, 2);
        model.Cookie(0.50f, -0.60f, 0.36f, 0.14f, Yellow, Star(5, 0.22f, 0.11f), 0.06f);
        model.Ball(-0.50f, -0.62f, 0.34f, 0.14f, 0.11f, 0.13f, Purple);
    }

    private static void Teapot(Model model)
    {
        model.Ball(0, -0.10f, 0, 0.60f, 0.52f, 0.58f, Teal);
        model.Can(0, -0.68f, 0, 0.36f, 0.14f, 0.04f, Teal);
        model.Can(0, 0.32f, 0, 0.38f, 0.12f, 0.05f, White, 0.32f);
        model.Ball(0, 0.52f, 0, 0.11f, Yellow);
        model.Ring(0, -0.06f, 0, 0.595f, 0.045f, White);
        // The numbers come in fours: x, y, z and the radius at that point. The spout thins from
        // 0.17 to 0.09, and its first point lies inside the body so that no gap opens.
        model.Worm(Teal, 0.46f, -0.24f, 0, 0.17f, 0.74f, -0.06f, 0, 0.11f, 0.84f, 0.26f, 0, 0.09f, 0.98f, 0.36f, 0, 0.09f);
        model.Tube(Teal, 0.085f, -0.50f, 0.20f, 0, -0.92f, 0.22f, 0, -0.92f, -0.26f, 0, -0.50f, -0.34f, 0);
        // Lowering z with the squares of x and y approximates the curve of the belly, so the dots
        // lie near its surface. For (0.28, -0.26) it gives 0.54 - 0.044 = 0.496.
        foreach (var (x, y) in new[] { (-0.24f, 0.12f), (0.10f, 0.18f), (-0.06f, -0.30f), (0.28f, -0.26f), (-0.38f, -0.26f) })
            model.Ball(x, y, 0.54f - 0.3f * x * x - 0.3f * y * y, 0.055f, 0.055f, 0.04f, Yellow);
    }

    private static void Olive(Model model)
    {
        model.Tube(Brown, 0.05f, -0.72f, 0.66f, 0, -0.20f, 0.42f, 0, 0.40f, 0.46f, 0, 0.80f, 0.70f, 0);
        foreach (
            var (x, y, r) in new[]
            {
                (-0.60f, 0.42f, 40f),
                (-0.36f, 0.74f, -30f),
                (0.10f, 0.74f, 30f),
                (0.56f, 0.80f, 50f),
                (0.66f, 0.38f, -40f),
            }
        )
            using (model.At(x, y, 0, 0, 0, r))
                model.Ball(0, 0, 0, 0.10f, 0.30f, 0.06f, Green);
        // The stem starts inside the olive and ends at 0.6 of its x on the twig, at height 0.44:
        // -0.30 leads to -0.18 and 0.34 to 0.20. Moving the twig means changing that height.
        foreach (var (x, y, s) in new[] { (-0.30f, -0.22f, Glaze("#7fae2e")), (0.34f, -0.30f, Glaze("#5a3a6e")) })
        {
            model.Rod(x, y + 0.2f, 0.1f, x * 0.6f, 0.44f, 0, 0.03f, Leaf);
            model.Ball(x, y, 0.12f, 0.33f, 0.42f, 0.32f, s);
            model.Ball(x - 0.12f, y + 0.16f, 0.40f, 0.05f, 0.09f, 0.03f, White);
        }
    }

    private static void Tile(Model model)
    {
        model.Box(0, -0.72f, 0, 1.44f, 1.44f, 0.24f, 0.07f, White);
        model.Hoop(0, 0, 0.11f, 0.40f, 0.055f, Blue);
        // Only one quarter of the pattern is written out; rolling it by 0, 90, 180 and 270 degrees
        // makes the rest. The corner piece reaches 0.52 + 0.10 = 0.62, inside the tile's half
        // width of 0.72.
        for (int i = 0; i < 4; i++)
            using (model.At(0, 0, 0, 0, 0, i * 90))
            {
                model.Cookie(0, 0.26f, 0.13f, 0.08f, Blue, Smooth(0, 0.26f, 0.13f, 0, 0, -0.20f, -0.13f, 0), 0.025f);
                model.Cookie(0.52f, 0.52f, 0.11f, 0.09f, Yellow, [0.10f, 0.10f, 0.10f, -0.16f, -0.16f, 0.10f], 0.03f);
                model.Ball(0, 0.58f, 0.11f, 0.075f, 0.075f, 0.05f, Teal);
            }
        model.Ball(0, 0, 0.14f, 0.11f, 0.11f, 0.07f, Yellow);
    }

    private static void Dumpling(Model model)
    {
        model.Can(0, -0.66f, 0, 0.84f, 0.40f, 0.04f, Glaze("#d99a52"));
        foreach (float y in new[] { -0.62f, -0.30f })
            model.Ring(0, y, 0, 0.84f, 0.06f, Glaze("#b87433"));
        model.Can(0, -0.30f, 0, 0.78f, 0.05f, 0.01f, Glaze("#f0cf98"));
        foreach (var (x, z) in new[] { (-0.36f, -0.20f), (0.38f, -0.18f), (0f, 0.34f) })
        {
            model.Ball(x, -0.08f, z, 0.36f, 0.27f, 0.34f, White);
            // Eight pleats run from near the top of the bun down its side. The outer reach is 0.24
            // in x but 0.22 in z, because the bun itself is narrower in z. The small ball added
            // after the loop covers their inner ends.
            for (int i = 0; i < 8; i++)
            {
                float angle = i * MathF.Tau / 8;
                model.Rod(
                    x + 0.05f * MathF.Cos(angle),
                    0.20f,
                    z + 0.05f * MathF.Sin(angle),
                    x + 0.24f * MathF.Cos(angle),
                    0.06f,
                    z + 0.22f * MathF.Sin(angle),
                    0.04f,
                    Glaze("#fff3dc"),
                    0.06f
                );
            }
            model.Ball(x, 0.22f, z, 0.07f, Glaze("#fff3dc"));
        }
        foreach (int i in Sides)
            model.Tube(White, 0.05f, i * 0.22f, 0.44f, 0, i * 0.22f - 0.09f, 0.60f, 0, i * 0.22f + 0.08f, 0.74f, 0, i * 0.22f, 0.90f, 0);
    }

    private static void Silk(Model model)
    {
        Material[] c = [Red, Purple, Teal];
        // The first number picks the colour from c, so it has to stay within that array's three
        // entries. The turn by 90 lays each roll down, which makes local y its length.
        foreach (var (i, x, y, z) in new[] { (0, -0.36f, -0.36f, 0.1f), (1, 0.42f, -0.36f, -0.1f), (2, 0.02f, 0.28f, -0.05f) })
            using (model.At(x, y, z, 0, 90))
            {
                model.Can(0, -0.62f, 0, 0.36f, 1.24f, 0.05f, c[i]);
                model.Can(0, 0.58f, 0, 0.12f, 0.08f, 0.02f, Wood);
                // The roll runs from -0.62 to 0.62, so these two rings lie on its end face, like
                // the edges of wound cloth.
                model.Ring(0, 0.62f, 0, 0.20f, 0.02f, Glaze("#ffd0c8"));
                model.Ring(0, 0.62f, 0, 0.28f, 0.02f, Glaze("#ffd0c8"));
                foreach (float height in new[] { -0.3f, 0.3f })
                    model.Ring(0, height, 0, 0.355f, 0.03f, Gold);
            }
        using (model.At(-0.72f, -0.40f, 0.2f, 0, 0, 8))
            model.Box(0, -0.44f, 0.1f, 0.08f, 0.56f, 1.0f, 0.03f, Red);
    }

    private static void Date(Model model)
    {
        foreach (int i in new[] { -1, 0, 1 })
            model.Tube(Wood, 0.04f, 0, 0.86f, 0, i * 0.28f, 0.40f, 0.05f, i * 0.40f, -0.10f, 0.05f);
        int k = 0;
        foreach (
            var (x, y) in new[]
            {
                (-0.42f, 0.22f),
                (0.02f, 0.28f),
                (0.44f, 0.20f),
                (-0.62f, -0.16f),
                (-0.20f, -0.12f),
                (0.22f, -0.14f),
                (0.62f, -0.18f),
                (-0.42f, -0.52f),
                (0.02f, -0.52f),
                (0.44f, -0.54f),
            }
        )
        {
            // k goes up here, after choosing the colour but before its use in the depth. The first
            // date takes its colour from 0 and its depth from 1, so depths run 0.10, 0.20, 0 and
            // repeat. Date and cap both read k after this line and so stay together; moving the
            // increment would shift the depths.
            var material = k++ % 2 == 0 ? Glaze("#a4501f") : Glaze("#7e3a18");
            model.Ball(x, y, 0.10f * (k % 3), 0.19f, 0.27f, 0.18f, material);
            model.Ball(x, y + 0.25f, 0.10f * (k % 3), 0.08f, 0.05f, 0.08f, Yellow);
        }
        using (model.At(0.30f, 0.84f, 0, 0, 0, 20))
            model.Ball(0, 0, 0, 0.34f, 0.09f, 0.06f, Green);
        using (model.At(-0.30f, 0.84f, 0, 0, 0, -20))
            model.Ball(0, 0, 0, 0.34f, 0.09f, 0.06f, Leaf);
    }

    private static void Cotton(Model model)
    {
        model.Tube(Brown, 0.06f, 0.05f, -0.94f, 0, -0.02f, -0.50f, 0, 0, -0.16f, 0);
        using (model.At(0.28f, -0.62f, 0, 0, 0, 30))
            model.Ball(0, 0, 0, 0.28f, 0.12f, 0.06f, Green);
        // Five husks, 72 degrees apart, fan out from one centre. Local y points outwards: the wide
        // end lies at 0.30 - 0.34 = -0.04, by the centre, and the tip at 0.64.
        for (int i = 0; i < 5; i++)
            using (model.At(0, -0.24f, 0, i * 72 + 18, 74))
                model.Cookie(0, 0.30f, 0, 0.08f, Glaze("#a8682e"), [-0.16f, -0.34f, 0.16f, -0.34f, 0, 0.34f], 0.03f);
        // Six balls of equal size share one Melt scope, so that they form a single boll.
        using (model.Melt(0.04f))
        {
            foreach (
                var (x, y, z) in new[]
                {
                    (-0.36f, 0.18f, 0.12f),
                    (0.36f, 0.18f, 0.12f),
                    (0f, 0.06f, 0.34f),
                    (0f, 0.46f, 0f),
                    (0f, 0.2f, -0.3f),
                    (0f, 0.24f, 0.26f),
                }
            )
                model.Ball(x, y, z, 0.36f, White);
        }
    }

    private static void Pyramid(Model model)
    {
        model.Ball(0, -0.60f, 0, 1.10f, 0.14f, 0.90f, Glaze("#ffdf9a"));
        // Piles up count blocks, each 0.17 above the last but 0.18 high, so they overlap by 0.01
        // and leave no seam. The cast to float matters: whole-number division would give 0 for
        // each i and leave the blocks at full width. With 1.40 and 7 the top block is 0.20 wide.
        void Steps(float x, float z, float wide, int count)
        {
            for (int i = 0; i < count; i++)
                model.Box(
                    x,
                    -0.56f + i * 0.17f,
                    z,
                    wide * (1 - i / (float)count),
                    0.18f,
                    wide * (1 - i / (float)count),
                    0.02f,
                    i == count - 1 ? Gold
                        : i % 2 == 0 ? Glaze("#eeb24c")
                        : Glaze("#f7c465")
                );
        }
        using (model.At(0, 0, 0, -12))
        {
            Steps(-0.12f, -0.1f, 1.40f, 7);
            Steps(0.66f, 0.46f, 0.62f, 4);
        }
        // Placed outside the turned scope and at z = -0.6, so the sun stays behind the pyramids
        // and does not rotate with them.
        model.Disc(0.70f, 0.60f, -0.6f, 0.22f, 0.12f, Orange, 0.05f);
    }

    private static void Vase(Model model)
    {
        // After the colour come pairs of radius and height, from the foot at -0.86 to the rim at
        // 0.82. The widest pair is 0.50 at -0.26 and the neck 0.18 at 0.44. The ring radii below
        // are fitted to this outline and must be changed along with it.
        model.Turn(
            0,
            0,
            0,
            Glaze("#2f9be0"),
            0.26f,
            -0.86f,
            0.24f,
            -0.74f,
            0.50f,
            -0.26f,
            0.44f,
            0.14f,
            0.18f,
            0.44f,
            0.21f,
            0.62f,
            0.36f,
            0.82f
        );
        model.Ring(0, 0.82f, 0, 0.37f, 0.045f, Gold);
        model.Ring(0, 0.48f, 0, 0.20f, 0.05f, Gold);
        model.Ring(0, -0.80f, 0, 0.26f, 0.05f, Gold);
        model.Ring(0, -0.10f, 0, 0.52f, 0.045f, Red);
        model.Ring(0, -0.36f, 0, 0.49f, 0.045f, Yellow);
        // Nine dots, 40 degrees apart, sit midway between the red ring at -0.10 and the yellow one
        // at -0.36. Their circle of 0.535 lies just outside the widest part.
        for (int i = 0; i < 9; i++)
        {
            float angle = i * MathF.Tau / 9;
            model.Ball(0.535f * MathF.Cos(angle), -0.23f, 0.535f * MathF.Sin(angle), 0.06f, White);
        }
        model.Ball(-0.26f, 0.10f, 0.40f, 0.05f, 0.12f, 0.04f, White);
        // Sides multiplies each x here, so the handles mirror each other when its sign changes.
        foreach (int i in Sides)
            model.Tube(Glaze("#7fd0ff"), 0.06f, i * 0.20f, 0.56f, 0, i * 0.56f, 0.54f, 0, i * 0.58f, 0.24f, 0, i * 0.42f, 0.10f, 0);
    }

    private static void Cheese(Model model)
    {
        using (model.At(0, 0, 0, 50))
        using (model.Melt(0.01f))
        {
            model.Slab(0, -0.44f, 0, 0.80f, 0.04f, Yellow, [-0.62f, 0.66f, 0, -0.92f, 0.62f, 0.66f]);
            // The centres lie near or beyond a face, so each ball takes out a hollow instead of a
            // hidden bubble. The top is at 0.36: a ball at 0.42 with radius 0.17 bites 0.11 deep.
            foreach (
                var (x, y, z, r) in new[]
                {
                    (-0.30f, 0.10f, 0.72f, 0.17f),
                    (0.24f, -0.20f, 0.72f, 0.14f),
                    (0.36f, 0.16f, 0.72f, 0.09f),
                    (0.42f, 0.02f, 0f, 0.15f),
                    (0.20f, -0.24f, -0.45f, 0.12f),
                    (0f, 0.42f, 0.30f, 0.17f),
                    (-0.05f, 0.42f, -0.30f, 0.10f),
                    (0.56f, -0.16f, 0.36f, 0.12f),
                }
            )
                model.Cut().Ball(x, y, z, r, Amber);
        }
        // Opens the same turn again so that the rind lines up with the cheese but stays out of the
        // scope with the holes. Its outline repeats the slab's and must be kept equal to it.
        using (model.At(0, 0, 0, 50))
            model.Slab(0, -0.50f, 0, 0.12f, 0.045f, Red, [-0.62f, 0.66f, 0, -0.92f, 0.62f, 0.66f]);
    }

    private static void Wool(Model model)
    {
        Material material = Glaze("#ff7f6a");
        Material t = Glaze("#ff9c84");
        model.Ball(-0.06f, 0, 0, 0.64f, material);
        // Three bundles of five strands, each bundle turned differently about the ball's centre.
        // The radius follows a sphere of 0.645: 0.0406 is (0.13 / 0.645) squared, so the strands
        // measure 0.645, 0.632 and 0.590 from the middle out. A new spacing needs a new constant,
        // and at i = 5 the root would be NaN.
        for (int g = 0; g < 3; g++)
            using (model.At(-0.06f, 0, 0, g * 60 + 20, g * 58 - 20, g * 40))
                for (int i = -2; i <= 2; i++)
                    model.Ring(0, i * 0.13f, 0, 0.645f * MathF.Sqrt(1 - i * i * 0.0406f), 0.05f, g == 1 ? t : material);
        model.Tube(t, 0.05f, 0.30f, -0.56f, 0.2f, 0.64f, -0.66f, 0.2f, 0.84f, -0.50f, 0.2f, 0.98f, -0.62f, 0.2f);
        foreach (int i in Sides)
        {
            // The lower end moves against i and the upper end with it, so each needle passes
            // through the ball to the other side. The knob at 0.68 and 0.86 sits just past the
            // tip.
            model.Rod(-0.06f - i * 0.30f, -0.1f, -0.1f, -0.06f + i * 0.66f, 0.84f, -0.2f, 0.045f, Sky);
            model.Ball(-0.06f + i * 0.68f, 0.86f, -0.2f, 0.10f, Blue);
        }
    }
}
