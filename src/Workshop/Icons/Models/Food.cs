/*
 * Builds the food and drink icons of IconModels out of simple solids. FoodIcons pairs each icon's
 * name with the method that models it; the builder gets a Model, adds its shapes to it and returns
 * nothing. The builders keep no state between calls, so what they produce lives in the Model
 * alone. At and Melt open scopes that a using closes, so a shape's place in the code decides which
 * scopes it falls under. Fork, Straw and Slice are parts called by the builders and have no entry
 * in the table.
 */
using static Marivos.Workshop.IconClay;

namespace Marivos.Workshop;

// What is eaten and drunk aboard.
internal static partial class IconModels
{
    /// <summary>
    /// An expression body, so each read makes a new array; no shape is added until a Build delegate
    /// is called. The names are plain strings, so renaming a method leaves its icon's name as it
    /// was.
    /// </summary>
    private static (string Name, Action<Model> Build)[] FoodIcons =>
        [
            ("plate", Plate),
            ("burger", Burger),
            ("steak", Steak),
            ("cloche", Cloche),
            ("meal", Meal),
            ("cake", Cake),
            ("coffee", Coffee),
            ("drink", Drink),
            ("juice", Juice),
            ("cocktail", Cocktail),
            ("beer", Beer),
            ("pan", Pan),
        ];

    private static void Plate(Model model)
    {
        model.Disc(0, 0, -0.04f, 0.58f, 0.10f, White, 0.04f);
        model.Hoop(0, 0, 0.02f, 0.52f, 0.055f, Sky);
        model.Disc(0, 0, 0.01f, 0.36f, 0.09f, Glaze("#fff3dc"), 0.03f);
        Fork(model, -0.80f, 0, 0.06f, 0, Grey);
        model.Rod(0.80f, -0.72f, 0.06f, 0.80f, 0, 0.06f, 0.075f, Grey, 0.055f);
        model.Cookie(0.82f, 0.32f, 0.06f, 0.09f, Grey, Smooth(-0.06f, -0.34f, 0.10f, -0.26f, 0.14f, 0.10f, 0, 0.36f, -0.07f, 0.34f), 0.03f);
    }

    /// <summary>
    /// Works in coordinates local to At, so x, y, z and roll move the fork as a whole. The tube
    /// runs down from (-0.15, 0.62) through (0, 0.14) and up to (0.15, 0.62), giving the outer
    /// tines; the last rod also ends at 0.62 to keep the three level.
    /// </summary>
    private static void Fork(Model model, float x, float y, float z, float roll, Material material)
    {
        using (model.At(x, y, z, 0, 0, roll))
        {
            model.Rod(0, -0.72f, 0, 0, 0.10f, 0, 0.075f, material, 0.05f);
            model.Tube(material, 0.045f, -0.15f, 0.62f, 0, -0.15f, 0.28f, 0, 0, 0.14f, 0, 0.15f, 0.28f, 0, 0.15f, 0.62f, 0);
            model.Rod(0, 0.14f, 0, 0, 0.62f, 0, 0.045f, material);
        }
    }

    private static void Burger(Model model)
    {
        model.Can(0, -0.62f, 0, 0.74f, 0.28f, 0.11f, Glaze("#e59a3f"));
        model.Can(0, -0.36f, 0, 0.80f, 0.24f, 0.10f, Glaze("#7a3b20"));
        // The turn by 40 has its own scope, so that only the cheese is rotated. Its corners lie
        // 0.59 * 1.41 = 0.83 from the axis, just past the 0.80 patty, which is why they show.
        using (model.At(0, -0.10f, 0, 40))
            model.Box(0, 0, 0, 1.18f, 0.07f, 1.18f, 0.03f, Yellow);
        model.Can(0, -0.02f, 0, 0.74f, 0.12f, 0.05f, Red);
        // The count is even so that the high and low leaves (0.15 and 0.11) still alternate where
        // the circle closes, between i = 13 and i = 0.
        for (int i = 0; i < 14; i++)
        {
            float angle = i * MathF.Tau / 14;
            model.Ball(0.70f * MathF.Cos(angle), 0.11f + 0.04f * (i % 2), 0.70f * MathF.Sin(angle), 0.18f, 0.07f, 0.18f, Green);
        }
        using (model.Melt(0.05f))
        {
            model.Ball(0, 0.22f, 0, 0.80f, 0.56f, 0.80f, Glaze("#f0a445"));
            // Takes the underside off the bun: the box rises from -0.6 to 0.18 and is wider than
            // the ball, leaving the dome above 0.18. It shares the Melt scope with the ball it
            // cuts.
            model.Cut().Box(0, -0.6f, 0, 3, 0.78f, 3, 0.02f, Glaze("#f0a445"));
        }
        // Scatters the seeds in a spiral: 2.4 radians is close to the golden angle, and the square
        // root spaces them evenly by area. The height follows the bun's curve, so r = 0.09 gives y
        // = 0.77 for the first seed and r = 0.49 gives 0.66 for the last. From i = 23 on, r * r
        // would pass 0.66 and the root would be NaN.
        for (int i = 0; i < 9; i++)
        {
            float angle = i * 2.4f;
            float r = 0.17f * MathF.Sqrt(i + 0.3f);
            model.Ball(
                r * MathF.Cos(angle),
                0.22f + 0.55f * MathF.Sqrt(1 - r * r / 0.66f),
                r * MathF.Sin(angle),
                0.05f,
                0.035f,
                0.04f,
                Cream
            );
        }
    }

    private static void Steak(Model model)
    {
        // A using declaration, so the tilt lasts to the end of the method and covers plate, meat
        // and garnish alike.
        using var tilt = model.At(0, 0, 0, 0, 26);
        model.Can(0, -0.34f, 0, 0.74f, 0.12f, 0.05f, White, 1.0f);
        model.Can(0, -0.25f, 0, 0.78f, 0.04f, 0.01f, Sky);
        // The quarter turn lays the upright outlines flat, so their thickness becomes height and
        // the second outline's z of -0.10 shifts it vertically.
        using (model.At(-0.05f, -0.08f, 0.05f, 10, 90))
        {
            model.Cookie(
                0,
                0,
                0,
                0.26f,
                Glaze("#a44a2a"),
                Smooth(-0.58f, 0, -0.30f, -0.34f, 0.20f, -0.36f, 0.52f, -0.06f, 0.36f, 0.26f, -0.22f, 0.34f),
                0.10f
            );
            model.Cookie(
                0,
                0,
                -0.10f,
                0.12f,
                Glaze("#c8623a"),
                Smooth(-0.44f, 0, -0.24f, -0.24f, 0.16f, -0.26f, 0.38f, -0.06f, 0.24f, 0.16f, -0.18f, 0.22f),
                0.04f
            );
        }
        // Shifting both ends by i * 0.22 keeps the sear marks parallel: they start at x = -0.38,
        // -0.16 and 0.06 and each runs 0.26 to the right.
        foreach (int i in new[] { -1, 0, 1 })
            model.Rod(i * 0.22f - 0.16f, 0.10f, 0.2f, i * 0.22f + 0.10f, 0.10f, -0.2f, 0.035f, Glaze("#5e2414"));
        model.Ball(0.60f, -0.02f, 0.36f, 0.17f, Green);
        model.Ball(0.46f, -0.02f, 0.54f, 0.15f, Leaf);
        model.Ball(-0.56f, -0.03f, 0.42f, 0.17f, Red);
        model.Box(0.02f, 0.10f, 0, 0.20f, 0.10f, 0.20f, 0.03f, Lemon);
    }

    private static void Cloche(Model model)
    {
        model.Can(0, -0.56f, 0, 0.80f, 0.10f, 0.04f, Gold, 0.98f);
        using (model.Melt(0.01f))
        {
            model.Ball(0, -0.42f, 0, 0.78f, 0.96f, 0.78f, Grey);
            // The box top is at -2 + 1.58 = -0.42, the height of the ball's centre, so exactly the
            // upper half stays. The white ring below uses the same height to cover the cut edge;
            // move all three together.
            model.Cut().Box(0, -2, 0, 3, 1.58f, 3, 0.01f, Grey);
        }
        model.Ring(0, -0.42f, 0, 0.77f, 0.06f, White);
        model.Can(0, 0.50f, 0, 0.08f, 0.12f, 0.02f, Gold);
        model.Ball(0, 0.68f, 0, 0.14f, Yellow);
        model.Ball(-0.34f, 0.12f, 0.56f, 0.10f, 0.22f, 0.05f, White);
    }

    /// <summary>A bowl with rice and vegetables.</summary>
    private static void Meal(Model model)
    {
        using (model.Melt(0.01f))
        {
            model.Can(0, -0.70f, 0, 0.36f, 0.14f, 0.04f, Blue);
            // The numbers after the material are pairs of radius and height, from the foot up. The
            // last pair, 0.85 at 0.12, is the rim, which the white ring then follows.
            model.Turn(0, 0, 0, Blue, 0.34f, -0.62f, 0.60f, -0.42f, 0.78f, -0.14f, 0.85f, 0.12f);
        }
        model.Ring(0, 0.12f, 0, 0.84f, 0.06f, White);
        using (model.Melt(0.05f))
        {
            model.Ball(-0.14f, 0.18f, 0, 0.58f, 0.38f, 0.56f, White);
            model.Ball(0.20f, 0.14f, -0.1f, 0.50f, 0.26f, 0.50f, White);
        }
        foreach (
            var (x, y, z, s) in new[]
            {
                (0.46f, 0.28f, 0.36f, Orange),
                (0.22f, 0.30f, 0.54f, Green),
                (0.58f, 0.30f, 0.06f, Red),
                (0.34f, 0.40f, 0.18f, Yellow),
                (0.00f, 0.24f, 0.68f, Orange),
            }
        )
            model.Ball(x, y, z, 0.16f, 0.12f, 0.15f, s);
        // The lower ends are 0.16 apart and the upper ends 0.22, so the chopsticks spread slightly
        // towards the top.
        foreach (int i in new[] { 0, 1 })
            model.Rod(-0.36f + i * 0.16f, 0.20f, -0.1f, 0.06f + i * 0.22f, 1.00f, -0.5f, 0.04f, Wood);
    }

    private static void Cake(Model model)
    {
        using (model.At(0, 0, 0, 62))
        {
            // Stacks slices of one wedge outline, with y as the underside. Each layer starts a
            // little below the top of the one before, as with -0.62 + 0.30 = -0.32 against -0.34,
            // so no gap shows. The value of grow is added to the base 0.03, making 0.045 for the
            // cream and 0.06 for the icing.
            void Layer(float y, float height, Material material, float grow = 0) =>
                model.Slab(0, y, 0, height, 0.03f + grow, material, [-0.58f, 0.62f, 0, -0.86f, 0.58f, 0.62f]);
            Layer(-0.62f, 0.30f, Glaze("#f3c06a"));
            Layer(-0.34f, 0.12f, White, 0.015f);
            Layer(-0.23f, 0.28f, Glaze("#f3c06a"));
            Layer(0.03f, 0.17f, Pink, 0.03f);
            model.Ball(0, 0.32f, 0.22f, 0.24f, 0.16f, 0.24f, White);
            model.Ball(0, 0.50f, 0.22f, 0.17f, Red);
            // The drips sit at z = 0.66, just in front of the outline's back edge at 0.62, so they
            // stand out from the icing.
            for (int i = 0; i < 3; i++)
                model.Ball(-0.36f + i * 0.36f, 0.04f, 0.66f, 0.12f, 0.16f, 0.07f, Pink);
        }
    }

    private static void Coffee(Model model)
    {
        model.Can(0, -0.66f, 0, 0.60f, 0.09f, 0.04f, White, 0.86f);
        using (model.Melt(0.01f))
        {
            model.Turn(0, 0, 0, Red, 0.30f, -0.56f, 0.48f, -0.36f, 0.56f, -0.05f, 0.58f, 0.28f);
            // Hollows the cup from 0.12 up to 0.72, well past the rim at 0.28, so the top is open.
            // The 0.50 radius leaves a wall of 0.08 at the rim, and the coffee added next has the
            // same radius and reaches 0.16, hiding the floor of the cut.
            model.Cut().Can(0, 0.12f, 0, 0.50f, 0.6f, 0.02f, White);
        }
        model.Can(0, 0.02f, 0, 0.50f, 0.14f, 0.02f, Glaze("#7a4324"));
        model.Ball(0.02f, 0.16f, 0.05f, 0.24f, 0.02f, 0.16f, Glaze("#f2cf9b"));
        model.Tube(Red, 0.08f, 0.52f, 0.10f, 0, 0.88f, 0.10f, 0, 0.84f, -0.24f, 0, 0.46f, -0.32f, 0);
        // Sides scales the place of each wisp but not its bends of -0.10 and 0.08, so the wisps
        // curve the same way instead of mirroring each other.
        foreach (int i in Sides)
            model.Tube(White, 0.055f, i * 0.18f, 0.42f, 0, i * 0.18f - 0.10f, 0.58f, 0, i * 0.18f + 0.08f, 0.74f, 0, i * 0.18f, 0.92f, 0);
    }

    private static void Drink(Model model)
    {
        model.Can(0, -0.92f, 0, 0.36f, 0.10f, 0.04f, Glaze("#c8ecf8"));
        model.Can(0, -0.86f, 0, 0.07f, 0.34f, 0.02f, Glaze("#c8ecf8"));
        // The two profiles meet at the same pair, radius 0.40 at height -0.02, so the colours join
        // without a step. Change that pair in both calls.
        model.Turn(0, 0, 0, Orange, 0.08f, -0.58f, 0.28f, -0.46f, 0.40f, -0.24f, 0.40f, -0.02f);
        model.Turn(0, 0, 0, Yellow, 0.40f, -0.02f, 0.37f, 0.14f, 0.40f, 0.30f, 0.47f, 0.42f);
        model.Ring(0, 0.44f, 0, 0.47f, 0.045f, Glaze("#e4f7ff"));
        Straw(model, 0.10f, 0.2f, 0.05f, 0.12f, 0.56f, Red);
        Slice(model, 0.44f, 0.44f, 0.16f, Orange, Yellow);
        using (model.At(-0.22f, 0.44f, 0.05f, 0, 0, 24))
        {
            model.Rod(0, 0, 0, 0, 0.42f, 0, 0.025f, Wood);
            // The last argument is the top radius; narrowing from 0.36 to 0.05 turns the can into
            // the cone of a parasol on the tilted stick.
            model.Can(0, 0.30f, 0, 0.36f, 0.20f, 0.03f, Pink, 0.05f);
        }
    }

    /// <summary>
    /// Two rods share the joint at (x + dx, y + height). dx leans the lower part and may be
    /// negative, but the tip goes 0.20 to the right regardless: in Juice it runs from -0.05 to
    /// -0.19 and back to 0.01.
    /// </summary>
    private static void Straw(Model model, float x, float y, float z, float dx, float height, Material material)
    {
        model.Rod(x, y, z, x + dx, y + height, z, 0.045f, material);
        model.Rod(x + dx, y + height, z, x + dx + 0.20f, y + height + 0.10f, z, 0.045f, material);
    }

    /// <summary>Half a fruit on the rim.</summary>
    private static void Slice(Model model, float x, float y, float z, Material peel, Material flesh)
    {
        // Peel, pith and flesh step forward in z by 0, 0.02 and 0.06, so that each smaller layer
        // shows in front of the larger one.
        model.Disc(x, y, z, 0.27f, 0.10f, peel, 0.04f);
        model.Disc(x, y, z + 0.02f, 0.22f, 0.09f, White, 0.02f);
        // Six segments, 60 degrees apart, go all the way round. They reach 0.12 + 0.065 = 0.185
        // from the centre and so leave a white border inside the 0.22 disc.
        for (int i = 0; i < 6; i++)
        {
            float angle = i * MathF.Tau / 6;
            model.Ball(x + 0.12f * MathF.Cos(angle), y + 0.12f * MathF.Sin(angle), z + 0.06f, 0.065f, 0.065f, 0.03f, flesh);
        }
    }

    private static void Juice(Model model)
    {
        model.Can(0, -0.88f, 0, 0.36f, 1.20f, 0.06f, Orange, 0.50f);
        model.Can(0, -0.90f, 0, 0.37f, 0.10f, 0.04f, Glaze("#e4f7ff"));
        model.Ring(0, 0.34f, 0, 0.50f, 0.05f, Glaze("#e4f7ff"));
        Straw(model, -0.05f, 0.1f, 0, -0.14f, 0.74f, Green);
        Slice(model, 0.40f, 0.42f, 0.18f, Orange, Yellow);
        model.Ball(-0.28f, -0.16f, 0.32f, 0.06f, 0.28f, 0.05f, Glaze("#ffd08a"));
    }

    private static void Cocktail(Model model)
    {
        model.Can(0, -0.92f, 0, 0.38f, 0.09f, 0.04f, Glaze("#c8ecf8"));
        model.Can(0, -0.86f, 0, 0.065f, 0.70f, 0.02f, Glaze("#c8ecf8"));
        model.Can(0, -0.22f, 0, 0.05f, 0.62f, 0.02f, Glaze("#c8ecf8"), 0.68f);
        // The drink ends at -0.02 + 0.43 = 0.41, level with the rim ring, and its top radius of
        // 0.63 stays within the glass's 0.68.
        model.Can(0, -0.02f, 0, 0.30f, 0.43f, 0.02f, Pink, 0.63f);
        model.Ring(0, 0.41f, 0, 0.68f, 0.045f, Glaze("#e4f7ff"));
        model.Rod(-0.30f, 0.24f, 0.1f, 0.52f, 0.82f, 0, 0.03f, Wood);
        model.Ball(0.04f, 0.48f, 0.06f, 0.16f, Green);
        model.Ball(0.24f, 0.63f, 0.03f, 0.12f, Red);
    }

    private static void Beer(Model model)
    {
        model.Can(-0.12f, -0.82f, 0, 0.52f, 1.20f, 0.08f, Yellow);
        // Upright ribs on the front of the mug, from -1.2 to 1.2 radians around its axis at x =
        // -0.12. Both ends share x and z; for i = 2 that is 0.36 and 0.18. A radius of 0.51 sinks
        // them partly into the 0.52 wall.
        foreach (int i in new[] { -2, -1, 0, 1, 2 })
            model.Rod(
                -0.12f + 0.51f * MathF.Sin(i * 0.6f),
                -0.62f,
                0.51f * MathF.Cos(i * 0.6f),
                -0.12f + 0.51f * MathF.Sin(i * 0.6f),
                0.14f,
                0.51f * MathF.Cos(i * 0.6f),
                0.07f,
                Lemon
            );
        model.Tube(Glaze("#ffe9a8"), 0.09f, 0.36f, 0.16f, 0, 0.78f, 0.12f, 0, 0.80f, -0.40f, 0, 0.36f, -0.50f, 0);
        using (model.Melt(0.06f))
        {
            model.Can(-0.12f, 0.26f, 0, 0.54f, 0.24f, 0.08f, White);
            // Seven steps of 0.9 make 6.3 radians, almost a full turn, so the foam closes into a
            // ring. Another count needs another step.
            for (int i = 0; i < 7; i++)
                model.Ball(-0.12f + 0.38f * MathF.Cos(i * 0.9f), 0.52f, 0.38f * MathF.Sin(i * 0.9f), 0.22f, White);
            model.Ball(-0.12f, 0.60f, 0, 0.30f, White);
            model.Ball(-0.44f, 0.20f, 0.40f, 0.10f, 0.20f, 0.08f, White);
        }
    }

    private static void Pan(Model model)
    {
        // Pan, handle and egg share this scope, so they turn and tilt as one.
        using (model.At(0, 0, 0, 24, 46))
        {
            model.Can(-0.14f, -0.12f, 0.14f, 0.66f, 0.24f, 0.06f, Glaze("#4a5268"), 0.76f);
            model.Can(-0.14f, 0.09f, 0.14f, 0.65f, 0.05f, 0.01f, Glaze("#343b4f"));
            model.Rod(0.40f, 0.08f, -0.36f, 0.86f, 0.10f, -0.82f, 0.10f, Red, 0.13f);
            using (model.Melt(0.06f))
            {
                model.Ball(-0.16f, 0.13f, 0.14f, 0.44f, 0.07f, 0.40f, White);
                model.Ball(0.08f, 0.13f, 0.36f, 0.24f, 0.06f, 0.20f, White);
                model.Ball(-0.40f, 0.13f, -0.04f, 0.22f, 0.06f, 0.20f, White);
            }
            // Added after the Melt scope has closed, which keeps the yolk apart from the three
            // blobs that make up the white.
            model.Ball(-0.16f, 0.19f, 0.16f, 0.21f, 0.15f, 0.20f, Yellow);
        }
    }
}
