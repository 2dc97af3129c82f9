/*
 * Builds animals, balloons and landmarks seen at a distance, and lists them by name in
 * SightsIcons. The builders write into the Model they are given and share nothing else. Repeated
 * parts come from a helper called at several places and sizes: Burst within Fireworks, Hill within
 * Peak, and Balloon, which serves both its own icon and the pair in Balloons. Nested At scopes add
 * up, so a helper's numbers are relative to whatever scope its caller has open.
 */
using static Marivos.Workshop.IconClay;

namespace Marivos.Workshop;

// What is seen from the railing.
internal static partial class IconModels
{
    /// <summary>
    /// Balloon needs two colours as well as the model, so a lambda supplies them; the other entries
    /// match the delegate as they are.
    /// </summary>
    private static (string Name, Action<Model> Build)[] SightsIcons =>
        [
            ("whale", Whale),
            ("dolphin", Dolphin),
            ("fireworks", Fireworks),
            ("balloon", model => Balloon(model, "#f2453a", "#ffc526")),
            ("balloons", Balloons),
            ("statue", Statue),
            ("peak", Peak),
            ("ice", Ice),
        ];

    private static void Whale(Model model)
    {
        using (model.At(0, 0, 0, 8))
        {
            // The tapering rod starts inside the body, and the shared Melt group joins the two, so
            // the tail grows out of it without a seam.
            using (model.Melt(0.10f))
            {
                model.Ball(0.14f, -0.18f, 0, 0.76f, 0.56f, 0.54f, Blue);
                model.Rod(-0.40f, -0.18f, 0, -0.84f, 0.20f, 0, 0.30f, Blue, 0.12f);
            }
            foreach (int i in Sides)
                using (model.At(-0.88f, 0.26f, 0, i * 38, 0, 20))
                    model.Ball(-0.08f, 0.12f, i * 0.20f, 0.12f, 0.10f, 0.26f, Blue);
            // The belly is a slightly smaller ball set 0.13 lower. It reaches -0.765 where the
            // body ends at -0.74, so white shows below while its upper part stays hidden in the
            // blue.
            model.Ball(0.17f, -0.31f, 0.02f, 0.715f, 0.455f, 0.525f, White);
            model.Ball(0.58f, -0.10f, 0.43f, 0.075f, 0.09f, 0.06f, Dark);
            model.Ball(0.57f, -0.06f, 0.49f, 0.028f, White);
            model.Ball(0.46f, -0.24f, 0.50f, 0.09f, 0.05f, 0.04f, Pink);
            using (model.At(0.10f, -0.42f, 0.52f, 20, 40, 20))
                model.Ball(0, -0.08f, 0, 0.15f, 0.26f, 0.07f, Glaze("#1f74cc"));
        }
        // The spout stands outside the turned scope, so the body's 8 degrees do not apply to it.
        // Both jets leave from (0.20, 0.38) and part by the sign of i.
        foreach (int i in Sides)
        {
            model.Tube(Sky, 0.07f, 0.20f, 0.38f, 0, 0.20f + i * 0.06f, 0.66f, 0, 0.20f + i * 0.26f, 0.80f, 0, 0.20f + i * 0.42f, 0.66f, 0);
            model.Ball(0.20f + i * 0.44f, 0.58f, 0, 0.09f, Sky);
        }
        model.Ball(0.20f, 0.84f, 0, 0.08f, Sky);
    }

    private static void Dolphin(Model model)
    {
        Material material = Glaze("#3f9fe8");
        // Points come in fours, x, y, z and radius, from snout to tail. The back is thickest at
        // the fourth point, with a radius of 0.32.
        model.Worm(
            material,
            0.82f,
            0.10f,
            0,
            0.05f,
            0.66f,
            0.20f,
            0,
            0.10f,
            0.48f,
            0.36f,
            0,
            0.24f,
            0.14f,
            0.46f,
            0,
            0.32f,
            -0.28f,
            0.28f,
            0,
            0.28f,
            -0.60f,
            -0.10f,
            0,
            0.16f,
            -0.74f,
            -0.46f,
            0,
            0.08f
        );
        // This second body is thinner but lies lower and further forward. Near x 0.14 it reaches
        // down to 0.07 where the first stops at 0.14, and that difference is the white belly.
        model.Worm(
            White,
            0.76f,
            0.07f,
            0.03f,
            0.05f,
            0.46f,
            0.24f,
            0.06f,
            0.19f,
            0.14f,
            0.32f,
            0.06f,
            0.25f,
            -0.20f,
            0.18f,
            0.05f,
            0.21f,
            -0.50f,
            -0.10f,
            0.03f,
            0.11f
        );
        model.Cookie(-0.04f, 0.76f, 0, 0.14f, material, Smooth(-0.30f, 0.20f, -0.10f, 0.12f, 0.14f, -0.10f, -0.16f, -0.10f), 0.05f);
        // The -10 turns both tail fins the same way, to 32 and -52 degrees for sides 1 and -1, and
        // leaves the 84 degrees between them unchanged.
        foreach (int i in Sides)
            using (model.At(-0.76f, -0.54f, 0, 0, 0, i * 42 - 10))
                model.Ball(0, -0.14f, i * 0.03f, 0.10f, 0.24f, 0.07f, material);
        using (model.At(0.18f, 0.20f, 0.26f, 0, 24, -34))
            model.Ball(0, -0.18f, 0, 0.11f, 0.26f, 0.06f, Glaze("#2c86d0"));
        model.Ball(0.54f, 0.38f, 0.20f, 0.06f, 0.07f, 0.04f, Dark);
        model.Ball(0.53f, 0.41f, 0.24f, 0.022f, White);
        // Colour follows height: the two small drops above -0.5 are Sky, and the five lower ones
        // are White foam.
        foreach (
            var (x, y, r) in new[]
            {
                (-0.30f, -0.66f, 0.17f),
                (-0.02f, -0.74f, 0.20f),
                (0.28f, -0.68f, 0.15f),
                (-0.56f, -0.78f, 0.13f),
                (0.50f, -0.78f, 0.11f),
                (0.10f, -0.44f, 0.08f),
                (0.44f, -0.48f, 0.07f),
            }
        )
            model.Ball(x, y, 0.1f, r, y > -0.5f ? Sky : White);
    }

    private static void Fireworks(Model model)
    {
        // A ray is modelled once, pointing up at full size, and At turns and scales it. With a
        // count of 12 the rays are 30 degrees apart. Spark and streak swap colours on alternate
        // rays, so an even count is needed for the pattern to close.
        void Burst(float x, float y, float size, Material a, Material b, int count)
        {
            for (int i = 0; i < count; i++)
                using (model.At(x, y, 0, 0, 0, i * 360f / count, size))
                {
                    model.Rod(0, 0.26f, 0, 0, 0.62f, 0, 0.035f, i % 2 == 0 ? a : b, 0.07f);
                    model.Ball(0, 0.86f, 0, i % 2 == 0 ? 0.095f : 0.07f, i % 2 == 0 ? b : a);
                }
            // The core is drawn after the scopes have ended, so it must apply x, y and size
            // itself.
            model.Ball(x, y, 0, 0.12f * size, White);
        }
        Burst(-0.18f, 0.22f, 0.90f, Red, Yellow, 12);
        Burst(0.64f, -0.46f, 0.52f, Blue, Sky, 8);
        Burst(-0.58f, -0.70f, 0.40f, Purple, Pink, 8);
    }

    private static void Balloons(Model model)
    {
        // This balloon is smaller and further back, at z -0.5 against 0.3, which gives the pair
        // its depth. Balloon's own turn is applied inside this scope.
        using (model.At(0.50f, 0.34f, -0.5f, 0, 0, 0, 0.66f))
            Balloon(model, "#2b8fe8", "#f1f6ff");
        using (model.At(-0.34f, -0.14f, 0.3f, 0, 0, 0, 0.84f))
            Balloon(model, "#f2453a", "#ffc526");
    }

    private static void Balloon(Model model, string colour, string stripes)
    {
        Material cloth = Glaze(colour, Pattern.Fan, stripes, 0.5f);
        // The usings close in reverse order, so the cloth is joined while the 10 degree turn still
        // holds. Basket, ropes and rings come later and are not turned. The cone's top, 0.04, lies
        // well above the ball's underside, -0.28, so the two overlap.
        using (model.At(0, 0, 0, 10))
        using (model.Melt(0.10f))
        {
            model.Ball(0, 0.36f, 0, 0.66f, 0.64f, 0.66f, cloth);
            model.Can(0, -0.36f, 0, 0.18f, 0.40f, 0.03f, cloth, 0.46f);
        }
        model.Ring(0, 0.32f, 0, 0.665f, 0.05f, White);
        model.Ring(0, -0.37f, 0, 0.19f, 0.04f, White);
        // The two loops give four ropes, one for each pairing of left or right with front or back.
        // They end at -0.66, inside the basket's rim, which spans -0.70 to -0.62.
        foreach (int i in Sides)
        foreach (int j in Sides)
            model.Rod(i * 0.14f, -0.38f, j * 0.10f, i * 0.17f, -0.66f, j * 0.13f, 0.022f, Brown);
        model.Box(0, -0.98f, 0, 0.42f, 0.34f, 0.36f, 0.06f, Glaze("#c27a3a"));
        model.Box(0, -0.70f, 0, 0.47f, 0.08f, 0.41f, 0.035f, Glaze("#8f5226"));
    }

    private static void Statue(Model model)
    {
        Material material = Clay("#a9b3b8");
        Material d = Clay("#8794a0");
        model.Ball(0, -0.84f, 0, 0.86f, 0.20f, 0.64f, Green);
        model.Ball(-0.46f, -0.66f, 0.34f, 0.16f, 0.12f, 0.14f, Leaf);
        using (model.At(0, 0, 0, 8))
        {
            // Brow, nose, lips and chin are joined with the blocks of head and body, so the face
            // looks carved from one stone. The eyes and the mouth line follow outside the group,
            // with their own darker colour.
            using (model.Melt(0.07f))
            {
                model.Box(0, -0.74f, 0, 0.86f, 1.00f, 0.66f, 0.18f, material);
                model.Box(0, 0.10f, 0, 0.76f, 0.74f, 0.60f, 0.16f, material);
                model.Box(0, 0.38f, 0.24f, 0.82f, 0.20f, 0.28f, 0.09f, material);
                model.Box(0, -0.10f, 0.34f, 0.24f, 0.54f, 0.28f, 0.09f, material, -0.2f);
                model.Box(0, -0.44f, 0.28f, 0.48f, 0.12f, 0.20f, 0.06f, material);
                model.Box(0, -0.72f, 0.22f, 0.60f, 0.24f, 0.28f, 0.10f, material);
            }
            foreach (int i in Sides)
            {
                // The eyes come forward to 0.36 and the brow to 0.38, so they stay recessed
                // beneath it.
                model.Ball(i * 0.23f, 0.28f, 0.30f, 0.13f, 0.08f, 0.06f, Glaze("#4d5a68"));
                model.Box(i * 0.44f, -0.20f, 0.02f, 0.13f, 0.56f, 0.24f, 0.06f, d);
            }
            model.Box(0, -0.34f, 0.37f, 0.38f, 0.035f, 0.04f, 0.015f, Glaze("#4d5a68"));
        }
    }

    private static void Peak(Model model)
    {
        // Sizes inside are shares of radius and height, so one recipe fits both peaks. The foot at
        // -0.66 is the middle of the meadow, which rises to -0.52 and hides the cones' lower
        // edges.
        void Hill(float x, float z, float radius, float height, Material rock)
        {
            using (model.At(x, -0.66f, z, 20))
            {
                model.Can(0, 0, 0, radius, height, 0.03f, rock, 0.06f);
                // The cap must stay just outside the rock. With radius 0.70 the rock is 0.329 wide
                // at 0.58 of its height and the cap 0.338. It ends at 0.58 + 0.47 = 1.05 of the
                // height, so the rock's tip is covered.
                model.Can(0, height * 0.58f, 0, radius * 0.44f + 0.03f, height * 0.47f, 0.03f, White, 0.09f);
                // Seven lumps sit along the cap's lower edge and break its straight line; i % 2
                // makes them 0.13 or 0.18 tall in turn.
                for (int i = 0; i < 7; i++)
                {
                    float angle = i * MathF.Tau / 7;
                    model.Ball(
                        radius * 0.44f * MathF.Cos(angle),
                        height * 0.57f,
                        radius * 0.44f * MathF.Sin(angle),
                        0.10f,
                        0.13f + 0.05f * (i % 2),
                        0.10f,
                        White
                    );
                }
            }
        }
        Hill(-0.40f, -0.20f, 0.56f, 0.98f, Glaze("#6f8fd0"));
        Hill(0.26f, 0, 0.70f, 1.46f, Glaze("#5678be"));
        model.Ball(0, -0.66f, 0.1f, 1.02f, 0.14f, 0.74f, Green);
        foreach (var (x, z) in new[] { (-0.62f, 0.46f), (-0.34f, 0.60f), (0.70f, 0.44f) })
            model.Can(x, -0.60f, z, 0.15f, 0.36f, 0.02f, Leaf, 0.02f);
    }

    private static void Ice(Model model)
    {
        Material[] c = [Glaze("#a8e6ff"), Glaze("#5cc4f4"), Glaze("#dcf7ff")];
        using (model.At(0, -0.06f, 0, 14))
        {
            // The can must come first, since the boxes trim what is already in the group. They
            // share one scope here because the berg is what lies inside all eight at once.
            using (model.Melt(0))
            {
                model.Can(0, -0.40f, 0, 0.86f, 1.30f, 0.01f, c[0]);
                (float, float, float, int)[] cuts =
                [
                    (0, 62, 0.56f, 0),
                    (70, 70, 0.60f, 1),
                    (135, 64, 0.52f, 2),
                    (200, 72, 0.58f, 1),
                    (270, 58, 0.50f, 2),
                    (320, 74, 0.62f, 0),
                    (30, 30, 0.70f, 2),
                    (230, 26, 0.66f, 1),
                ];
                // Only the box's top face bites: its underside is at far - 4 and its sides are 2
                // away, beyond the can. That face is a plane at distance far from the centre, down
                // degrees from upright and aside degrees round. So (0, 62, 0.56, 0) slices the
                // front 0.56 out, and a smaller far cuts deeper.
                foreach (var (aside, down, far, k) in cuts)
                    using (model.At(0, 0, 0, aside, down))
                        model.Keep().Box(0, far - 4, 0, 4, 4, 4, 0.02f, c[k]);
            }
        }
        model.Ball(0, -0.50f, 0, 1.0f, 0.14f, 0.78f, Blue);
        // Nine steps of 0.7 make 6.3 radians, close to a full turn, so the floes spread evenly.
        // Radii of 0.74 and 0.56 keep them on the water's oval.
        for (int i = 0; i < 9; i++)
        {
            float angle = i * 0.7f;
            model.Ball(0.74f * MathF.Cos(angle), -0.40f, 0.56f * MathF.Sin(angle), 0.16f, 0.07f, 0.12f, White);
        }
    }
}
