/*
 * Shapes five festive figures, mostly by loops that set parts round a circle or mirror them left
 * and right. SeasonsIcons pairs a name with the method that builds it, and the Model passed in is
 * what receives the shapes. Parts are layered by depth: a larger z brings an eye, a tooth or a
 * chip forward of the body behind it.
 */
using static Marivos.Workshop.IconClay;

namespace Marivos.Workshop;

// The feasts of the year.
internal static partial class IconModels
{
    private static (string Name, Action<Model> Build)[] SeasonsIcons =>
        [("fir", Fir), ("pumpkin", Pumpkin), ("bat", Bat), ("frog", Frog), ("biscuit", Biscuit)];

    private static void Fir(Model model)
    {
        model.Can(0, -0.94f, 0, 0.14f, 0.34f, 0.03f, Brown);
        model.Can(0, -0.96f, 0, 0.34f, 0.10f, 0.04f, Red);
        // The three tiers start at -0.68, -0.24 and 0.20 and end at -0.02, 0.37 and 0.76, so a
        // tier's tip is hidden inside the next one up.
        for (int i = 0; i < 3; i++)
            model.Can(0, -0.68f + i * 0.44f, 0, 0.72f - i * 0.17f, 0.66f - i * 0.05f, 0.07f, i % 2 == 0 ? Leaf : Green, 0.12f - i * 0.03f);
        Material[] c = [Red, Yellow, Blue, Orange, Pink];
        int k = 0;
        // The radii follow the tiers' slopes. The lowest cone is about 0.61 wide at y -0.56, so
        // baubles centred at 0.66 sit half sunk in it; reshape a tier and its row must follow.
        foreach (var (y, r, n, turn) in new[] { (-0.56f, 0.66f, 7, 0.2f), (-0.14f, 0.50f, 6, 0.7f), (0.30f, 0.34f, 5, 0.2f) })
            for (int i = 0; i < n; i++)
            {
                float angle = turn + i * MathF.Tau / n;
                // k runs on from row to row, so the colours do not restart: the second row begins
                // at k = 7, which gives 7 % 5 = 2, Blue.
                model.Ball(r * MathF.Cos(angle), y, r * MathF.Sin(angle), 0.09f, c[k++ % 5]);
            }
        model.Cookie(0, 0.92f, 0, 0.14f, Yellow, Star(5, 0.24f, 0.13f), 0.05f);
    }

    private static void Pumpkin(Model model)
    {
        // Nine lobes at 40 degrees close the circle. Nine is odd, so lobes 8 and 0, which meet,
        // are both Orange.
        for (int i = 0; i < 9; i++)
            using (model.At(0, -0.08f, 0, i * 40))
                model.Ball(0, 0, 0.34f, 0.30f, 0.58f, 0.42f, i % 2 == 0 ? Orange : Glaze("#ff9a3a"));
        // Worm takes its points in fours, x, y, z and a radius, so the stalk can thin from 0.13 to
        // 0.08. Tube takes one radius first and then plain triples.
        model.Worm(Leaf, 0, 0.40f, 0, 0.13f, 0.02f, 0.62f, 0, 0.09f, 0.16f, 0.78f, 0, 0.08f);
        // The eyes are glowing plates set into the front, not holes. Multiplying the tip's x by
        // the side leans both towards the nose.
        foreach (int i in Sides)
            model.Cookie(i * 0.27f, 0.08f, 0.69f, 0.12f, Lit("#ffe94a", 0.7f), [-0.12f, -0.08f, 0.12f, -0.08f, i * -0.02f, 0.13f], 0.03f);
        model.Cookie(
            0,
            -0.26f,
            0.70f,
            0.12f,
            Lit("#ffe94a", 0.7f),
            [
                -0.42f,
                0.10f,
                -0.22f,
                0.04f,
                -0.15f,
                -0.05f,
                -0.07f,
                0.02f,
                0.07f,
                0.02f,
                0.15f,
                -0.05f,
                0.22f,
                0.04f,
                0.42f,
                0.10f,
                0.26f,
                -0.14f,
                0,
                -0.22f,
                -0.26f,
                -0.14f,
            ],
            0.03f
        );
    }

    private static void Bat(Model model)
    {
        Material material = Glaze("#7a4fc0");
        Material d = Glaze("#5a34a0");
        foreach (int i in Sides)
        {
            var outline = Smooth(
                0.16f,
                0.10f,
                0.34f,
                0.46f,
                0.74f,
                0.72f,
                0.94f,
                0.30f,
                0.86f,
                -0.10f,
                0.70f,
                0.02f,
                0.56f,
                -0.26f,
                0.40f,
                -0.10f,
                0.20f,
                -0.26f
            );
            // The wing is drawn for the positive side. Stepping by two flips the x values and
            // leaves y alone, so a point at (0.74, 0.72) becomes (-0.74, 0.72).
            if (i < 0)
                for (int k = 0; k < outline.Length; k += 2)
                    outline[k] = -outline[k];
            using (model.At(0, 0, 0, i * -14))
                model.Cookie(0, 0, 0, 0.16f, d, outline, 0.05f);
            model.Cookie(i * 0.22f, 0.42f, 0, 0.16f, material, [-0.11f, -0.12f, 0.11f, -0.12f, i * 0.06f, 0.22f], 0.05f);
            model.Ball(i * 0.14f, 0.14f, 0.30f, 0.10f, 0.11f, 0.06f, White);
            // The pupil reaches z 0.385 and the white 0.36; a smaller z would sink it out of
            // sight.
            model.Ball(i * 0.13f, 0.13f, 0.355f, 0.05f, 0.06f, 0.03f, Dark);
            model.Cookie(i * 0.08f, -0.14f, 0.32f, 0.05f, White, [-0.035f, 0.04f, 0.035f, 0.04f, 0, -0.06f], 0.015f);
            model.Ball(i * 0.10f, -0.44f, 0.06f, 0.07f, 0.06f, 0.07f, d);
        }
        model.Ball(0, 0, 0.02f, 0.36f, 0.40f, 0.30f, material);
        model.Tube(Dark, 0.022f, -0.14f, -0.06f, 0.315f, 0, -0.11f, 0.33f, 0.14f, -0.06f, 0.315f);
    }

    private static void Frog(Model model)
    {
        Material material = Glaze("#5cc83c");
        Material b = Glaze("#d3f2a0");
        // The eye bumps share the body's Melt group and material, to join it as one skin. The
        // belly comes after the scope closes and stays a shape of its own.
        using (model.Melt(0.08f))
        {
            model.Ball(0, -0.10f, 0, 0.74f, 0.52f, 0.50f, material);
            foreach (int i in Sides)
                model.Ball(i * 0.38f, 0.34f, 0.06f, 0.26f, material);
        }
        model.Ball(0, -0.34f, 0.20f, 0.56f, 0.27f, 0.36f, b);
        foreach (int i in Sides)
        {
            model.Ball(i * 0.38f, 0.38f, 0.25f, 0.18f, 0.19f, 0.10f, White);
            model.Ball(i * 0.36f, 0.37f, 0.34f, 0.10f, 0.12f, 0.05f, Dark);
            // The 0.03 is not multiplied by i, so both glints sit left of their pupils, at 0.33
            // and -0.39, as if lit from one side.
            model.Ball(i * 0.36f - 0.03f, 0.42f, 0.38f, 0.035f, White);
            model.Ball(i * 0.52f, -0.10f, 0.39f, 0.11f, 0.07f, 0.04f, Pink);
            model.Ball(i * 0.07f, 0.04f, 0.50f, 0.025f, Leaf);
        }
        model.Tube(Glaze("#2d7a2a"), 0.035f, -0.46f, -0.02f, 0.43f, -0.22f, -0.17f, 0.53f, 0.22f, -0.17f, 0.53f, 0.46f, -0.02f, 0.43f);
        model.Ball(0, -0.66f, 0, 0.92f, 0.08f, 0.62f, Leaf);
    }

    private static void Biscuit(Model model)
    {
        using (model.At(0, 0, 0, 0, 0, -6))
        {
            model.Disc(0, 0, 0, 0.80f, 0.26f, Glaze("#dc9a4c"), 0.12f);
            model.Disc(0, 0, 0.06f, 0.68f, 0.18f, Glaze("#eab468"), 0.07f);
            // A chip's turn comes from its own x, which saves a column in the table: 0.46 gives
            // 41.4 degrees. The chips are slightly oval, so the turn shows.
            foreach (
                var (x, y) in new[]
                {
                    (-0.32f, 0.34f),
                    (0.24f, 0.42f),
                    (0.46f, 0.02f),
                    (0.02f, 0.04f),
                    (-0.46f, -0.10f),
                    (-0.12f, -0.42f),
                    (0.32f, -0.36f),
                }
            )
                using (model.At(x, y, 0.15f, 0, 0, x * 90))
                    model.Ball(0, 0, 0, 0.125f, 0.105f, 0.07f, Glaze("#5c2f1c"));
        }
    }
}
