/*
 * Builds the ship icons and their neighbours on the water, in the air and on the shore.
 * VesselsIcons maps names to builders, and three of its entries call Liner with stage 1, 2 or 3,
 * which picks size, colours, decks and funnels in one routine. Funnel serves both as an icon of
 * its own and as a part of Liner, dropping its fine detail when small. The builders keep no state
 * of their own; they draw through the Model's current frame and Melt group, so a Cut has to share
 * a scope with the shape it trims and stay apart from the others.
 */
using static Marivos.Workshop.IconClay;

namespace Marivos.Workshop;

// The liner, her parts, and who else is about.
internal static partial class IconModels
{
    private static (string Name, Action<Model> Build)[] VesselsIcons =>
        [
            ("liner-1", model => Liner(model, 1)),
            ("liner", model => Liner(model, 2)),
            ("liner-3", model => Liner(model, 3)),
            ("funnel", model => Funnel(model, 0, -0.7f, 0, 1)),
            ("helm", Helm),
            ("propeller", Propeller),
            ("lifeboat", Lifeboat),
            ("sail", Sail),
            ("helicopter", Helicopter),
            ("lighthouse", Lighthouse),
        ];

    /// <summary>
    /// Expects stage 1 to 3. Colours and levels treat higher numbers like 3 or like the middle
    /// stage, but the funnel count is the stage itself and would go on growing.
    /// </summary>
    private static void Liner(Model model, int stage)
    {
        float length =
            stage == 1 ? 0.78f
            : stage == 2 ? 1
            : 1.08f;
        Material hull = stage == 1 ? Glaze("#d98a48") : Navy;
        Material deck = stage == 3 ? Gold : White;
        // Gives the hull seen from above as x, z pairs: from the blunt stern at -0.98 along one
        // side to the bow point at 1.06 and back along the other. The factor k stretches the
        // length only, while wide is the half breadth, so a slab's overhang is set separately in
        // the two directions.
        float[] Plan(float k, float wide) =>
            [
                -0.98f * length * k,
                -wide * 0.7f,
                -0.80f * length * k,
                -wide,
                0.40f * length * k,
                -wide,
                0.80f * length * k,
                -wide * 0.62f,
                1.06f * length * k,
                0,
                0.80f * length * k,
                wide * 0.62f,
                0.40f * length * k,
                wide,
                -0.80f * length * k,
                wide,
                -0.98f * length * k,
                wide * 0.7f,
            ];
        using (model.At(0, 0, 0, -12))
        {
            // The three slabs overlap in height so no gap shows: the keel ends at -0.58 over a
            // hull starting at -0.60, and the hull ends at -0.18 over a rim starting at -0.22.
            model.Slab(0, -0.74f, 0, 0.16f, 0.03f, stage == 1 ? Glaze("#a85f2c") : Red, Plan(0.90f, 0.27f));
            model.Slab(0, -0.60f, 0, 0.42f, 0.03f, hull, Plan(0.96f, 0.30f), 0.22f);
            model.Slab(0, -0.22f, 0, 0.10f, 0.03f, stage == 3 ? Yellow : White, Plan(1.01f, 0.33f));
            float wide = 1.30f * length;
            float y = -0.14f;
            int levels =
                stage == 1 ? 1
                : stage == 2 ? 2
                : 3;
            // Decks are 0.24 high but step by 0.25, and each is shorter and shallower than the one
            // below. Afterwards y is 0.01 above the last roof, and the funnels rely on that.
            for (int i = 0; i < levels; i++, y += 0.25f)
            {
                float x = -0.10f * length - i * 0.02f;
                float ww = wide - i * 0.22f;
                model.Box(x, y, 0, ww, 0.24f, 0.50f - i * 0.05f, 0.05f, i == levels - 1 && stage == 3 ? deck : White);
                // The cast rounds down, so a window gets at least 0.20 of wall and the row is
                // spread over the full deck. At stage 2 the widths 1.30 and 1.08 give 6 and 5
                // windows.
                int count = (int)(ww / 0.20f);
                for (int k = 0; k < count; k++)
                    model.Box(x - ww / 2 + (k + 0.5f) * ww / count, y + 0.07f, 0.25f - i * 0.025f, 0.10f, 0.10f, 0.04f, 0.03f, Blue);
                // This pane sits on the forward end wall, looking towards the bow.
                model.Box(x + ww / 2, y + 0.07f, 0, 0.04f, 0.10f, 0.30f, 0.02f, Blue);
            }
            int funnels = stage;
            // Centres the row on -0.12 * length: two funnels stand 0.18 to either side, three at
            // -0.36, 0 and 0.36. Dividing by 2f matters, since whole-number division would push a
            // pair off centre. The 0.02 taken from y sinks the feet into the roof.
            for (int i = 0; i < funnels; i++)
                Funnel(model, (i - (funnels - 1) / 2f) * 0.36f - 0.12f * length, y - 0.02f, 0, 0.36f, -8);
            if (stage > 1)
                for (int i = 0; i < 6; i++)
                    model.Ball(-0.62f + i * 0.24f, -0.38f, 0.33f, 0.045f, 0.045f, 0.03f, Lemon);
            // Called inside the turned frame, unlike in Lifeboat, so the water is drawn in the
            // ship's own frame.
            model.Water(-0.74f, 1.06f * length, 0.46f);
        }
    }

    /// <summary>
    /// The roll is -lean, so a negative lean tips the top towards -x, which is the stern on the
    /// liner. Here y is the foot of the funnel.
    /// </summary>
    private static void Funnel(Model model, float x, float y, float z, float size, float lean = -6)
    {
        using (model.At(x, y, z, 0, 0, -lean, size))
        {
            model.Can(0, 0, 0, 0.46f, 1.30f, 0.03f, Red, 0.40f);
            model.Can(0, 0.56f, 0, 0.445f, 0.20f, 0.02f, White, 0.435f);
            model.Can(0, 1.10f, 0, 0.42f, 0.30f, 0.04f, Navy, 0.41f);
            model.Can(0, 1.36f, 0, 0.32f, 0.05f, 0.01f, Dark);
            // Liner's funnels at size 0.36 stop here, without base ring, star or smoke. Returning
            // inside the using still closes the frame.
            if (size < 0.7f)
                return;
            model.Can(0, -0.08f, 0, 0.58f, 0.16f, 0.05f, White);
            model.Cookie(0, 0.66f, 0.42f, 0.10f, Navy, Star(5, 0.13f, 0.07f), 0.03f);
            using (model.Melt(0.05f))
            {
                model.Ball(0.10f, 1.56f, 0, 0.20f, Glaze("#e6eef6"));
                model.Ball(0.30f, 1.74f, 0, 0.26f, Glaze("#e6eef6"));
                model.Ball(0.58f, 1.84f, 0, 0.17f, Glaze("#e6eef6"));
            }
        }
    }

    private static void Helm(Model model)
    {
        Material wood = Glaze("#d07a34");
        // A spoke and its grip are drawn upright once and rolled round in steps of 45 degrees. The
        // gap between them, 0.62 to 0.66, is hidden in the rim, which covers 0.435 to 0.685.
        for (int i = 0; i < 8; i++)
            using (model.At(0, 0, 0, 0, 0, i * 45))
            {
                model.Rod(0, 0.1f, 0, 0, 0.62f, 0, 0.06f, wood);
                model.Rod(0, 0.66f, 0, 0, 0.92f, 0, 0.065f, Glaze("#f0a050"), 0.095f);
            }
        model.Hoop(0, 0, 0, 0.56f, 0.125f, wood);
        model.Hoop(0, 0, 0.10f, 0.56f, 0.045f, Yellow);
        model.Disc(0, 0, 0, 0.25f, 0.30f, Gold, 0.07f);
        model.Cookie(0, 0, 0.17f, 0.08f, White, Star(5, 0.15f, 0.08f), 0.03f);
    }

    private static void Propeller(Model model)
    {
        // The outer frame rolls the blade into place; the inner one moves it 0.16 out from the hub
        // and twists it 30 degrees about its own length. Swapping the two would twist it about
        // another axis. With four blades, opposite ones share a colour.
        for (int i = 0; i < 4; i++)
            using (model.At(0, 0, 0, 0, 0, i * 90 + 20))
            using (model.At(0, 0.16f, 0, 30))
                model.Cookie(
                    0,
                    0,
                    0,
                    0.15f,
                    i % 2 == 0 ? Gold : Yellow,
                    Smooth(-0.10f, 0, -0.34f, 0.34f, -0.26f, 0.66f, 0.06f, 0.78f, 0.30f, 0.54f, 0.24f, 0.24f, 0.10f, 0),
                    0.05f
                );
        model.Disc(0, 0, 0, 0.25f, 0.40f, Gold, 0.08f);
        model.Ball(0, 0, 0.22f, 0.20f, 0.20f, 0.20f, Lemon);
    }

    private static void Lifeboat(Model model)
    {
        using (model.At(0, 0, 0, -8))
        {
            model.Slab(0, -0.52f, 0, 0.50f, 0.08f, White, Oval(0, 0, 0.86f, 0.34f, 18), 0.5f);
            model.Slab(0, -0.06f, 0, 0.14f, 0.05f, Red, Oval(0, 0, 0.98f, 0.40f, 18));
            // The box reaches up to y = 0.04 and cuts away the lower part of the orange ball,
            // leaving a dome. That edge is hidden by the red rail, whose top is at 0.08. The
            // separate scope keeps the cut off the hull.
            using (model.Melt(0.01f))
            {
                model.Ball(0, 0.02f, 0, 0.92f, 0.46f, 0.38f, Orange);
                model.Cut().Box(0, -1, 0, 3, 1.04f, 3, 0.01f, Orange);
            }
            model.Box(0.42f, 0.26f, 0, 0.34f, 0.28f, 0.36f, 0.07f, Orange);
            model.Box(0.42f, 0.34f, 0.02f, 0.36f, 0.13f, 0.37f, 0.03f, Sky);
            foreach (float x in new[] { -0.50f, -0.20f, 0.10f })
                model.Disc(x, 0.18f, 0.36f, 0.08f, 0.08f, Sky, 0.02f);
            // The loops of rope join end to end: one ends at -0.48 + i * 0.28, where the next
            // begins, and its depth term i - 1.5 equals the next one's i - 2.5. For i = 0 the
            // shared point is x = -0.48, z = 0.325. Change both ends together.
            for (int i = 0; i < 6; i++)
                model.Tube(
                    White,
                    0.025f,
                    -0.76f + i * 0.28f,
                    -0.02f,
                    0.40f - MathF.Abs(i - 2.5f) * 0.05f,
                    -0.62f + i * 0.28f,
                    -0.18f,
                    0.42f - MathF.Abs(i - 2.5f) * 0.05f,
                    -0.48f + i * 0.28f,
                    -0.02f,
                    0.40f - MathF.Abs(i - 1.5f) * 0.05f
                );
        }
        // Drawn after the frame has closed, so the water does not take the boat's turn of -8
        // degrees.
        model.Water(-0.50f, 0.98f, 0.46f);
    }

    private static void Sail(Model model)
    {
        model.Slab(0, -0.72f, 0, 0.34f, 0.05f, Red, [-0.62f, -0.16f, 0.34f, -0.20f, 0.76f, 0, 0.34f, 0.20f, -0.62f, 0.16f], 0.6f);
        model.Slab(0, -0.40f, 0, 0.07f, 0.03f, Wood, [-0.66f, -0.18f, 0.40f, -0.22f, 0.86f, 0, 0.40f, 0.22f, -0.66f, 0.18f]);
        model.Rod(0, -0.40f, 0, 0, 0.98f, 0, 0.045f, Wood);
        // The straight edge of this sail falls at x = -0.08 and that of the next at 0.12, on
        // either side of the mast.
        model.Cookie(-0.10f, 0, 0, 0.12f, White, [0.02f, 0.88f, 0.02f, -0.24f, -0.60f, -0.24f, -0.34f, 0.30f], 0.04f);
        model.Cookie(0.12f, 0, 0.02f, 0.12f, Sky, [0, 0.72f, 0.56f, -0.24f, 0, -0.24f], 0.04f);
        model.Cookie(-0.14f, 0.90f, 0, 0.06f, Red, [0.08f, 0.10f, -0.20f, 0, 0.08f, -0.08f], 0.02f);
        // The sail's front is at z = 0.06, so the flattened ball shows as a mark standing 0.04 out
        // of it.
        model.Ball(-0.32f, 0.06f, 0.07f, 0.10f, 0.10f, 0.03f, Red);
        model.Water(-0.70f, 0.88f, 0.42f);
    }

    private static void Helicopter(Model model)
    {
        using (model.At(0, -0.10f, 0, 0, 0, -6))
        {
            using (model.Melt(0.08f))
            {
                model.Ball(0.18f, 0, 0, 0.52f, 0.40f, 0.38f, Red);
                model.Rod(-0.20f, 0.08f, 0, -0.98f, 0.20f, 0, 0.17f, Red, 0.075f);
            }
            // The glass is a ball nearly the size of the cabin but reaching 0.02 further at the
            // nose. The first cut removes what lies behind x = 0.29, the second what lies below y
            // = -0.08, leaving a windscreen. In the cabin's scope the cuts would bite into the
            // body too.
            using (model.Melt(0.01f))
            {
                model.Ball(0.22f, 0.02f, 0, 0.50f, 0.385f, 0.385f, Glaze("#8fe0ff"));
                model.Cut().Box(-0.76f, -1, 0, 2.1f, 2, 2, 0.02f, Glaze("#8fe0ff"));
                model.Cut().Box(0, -1.08f, 0, 3, 1, 2, 0.02f, Glaze("#8fe0ff"));
            }
            model.Box(-0.02f, -0.08f, 0.34f, 0.28f, 0.26f, 0.08f, 0.05f, Glaze("#8fe0ff"));
            model.Tube(White, 0.04f, -0.3f, -0.16f, 0.30f, 0.10f, -0.20f, 0.38f, 0.50f, -0.14f, 0.30f);
            model.Cookie(-1.02f, 0.30f, 0, 0.09f, Yellow, [-0.10f, 0.20f, 0.06f, 0.20f, 0.12f, -0.12f, -0.06f, -0.12f], 0.03f);
            using (model.At(-1.0f, 0.22f, 0.10f, 0, 0, 30))
            {
                model.Rod(0, -0.20f, 0, 0, 0.20f, 0, 0.04f, White);
                model.Rod(-0.20f, 0, 0, 0.20f, 0, 0, 0.04f, White);
            }
            model.Rod(0.10f, 0.36f, 0, 0.10f, 0.54f, 0, 0.06f, Iron);
            // Both blades share a frame at the top of the mast, so the turn of 24 degrees keeps
            // them square to each other.
            using (model.At(0.10f, 0.56f, 0, 24))
            {
                model.Box(0, -0.03f, 0, 1.56f, 0.08f, 0.18f, 0.035f, Iron);
                model.Box(0, -0.03f, 0, 0.18f, 0.08f, 1.56f, 0.035f, Iron);
                model.Ball(0, 0.03f, 0, 0.10f, Yellow);
            }
            foreach (int i in Sides)
            {
                foreach (float x in new[] { -0.08f, 0.40f })
                    model.Rod(x, -0.32f, i * 0.18f, x, -0.54f, i * 0.30f, 0.035f, Iron);
                // The last point rises to -0.46, curling the skid up at the nose.
                model.Tube(Iron, 0.045f, -0.34f, -0.56f, i * 0.30f, 0.50f, -0.56f, i * 0.30f, 0.72f, -0.46f, i * 0.30f);
            }
        }
    }

    private static void Lighthouse(Model model)
    {
        // The first rock fills the middle and the other six stand round it on a flattened circle,
        // 0.9 radians apart. One Melt scope over the loop makes them a single mound.
        using (model.Melt(0.08f))
            for (int i = 0; i < 7; i++)
            {
                float angle = i * 0.9f;
                model.Ball(
                    i == 0 ? 0 : 0.44f * MathF.Cos(angle),
                    -0.86f,
                    i == 0 ? 0 : 0.34f * MathF.Sin(angle),
                    0.34f,
                    0.22f,
                    0.30f,
                    Glaze("#9a8a80")
                );
            }
        // The top radius of a band is the bottom radius of the next (0.38, 0.345, 0.31, 0.275,
        // 0.24), so the taper runs on without steps. The bands overlap by 0.01 in height.
        for (int i = 0; i < 4; i++)
            model.Can(0, -0.74f + i * 0.32f, 0, 0.38f - i * 0.035f, 0.33f, 0.01f, i % 2 == 0 ? Red : White, 0.38f - (i + 1) * 0.035f);
        model.Can(0, 0.52f, 0, 0.34f, 0.09f, 0.03f, Navy);
        model.Can(0, 0.60f, 0, 0.20f, 0.30f, 0.03f, Lit("#ffe04a", 0.8f));
        model.Can(0, 0.88f, 0, 0.30f, 0.24f, 0.03f, Red, 0.04f);
        model.Ball(0, 1.14f, 0, 0.06f, Yellow);
        // A beam is narrow at the lamp and four times as wide at its far end. The outline is
        // mirrored by hand because the sign only moves the shape and does not flip it.
        foreach (int i in Sides)
            model.Cookie(
                i * 0.60f,
                0.74f,
                0,
                0.05f,
                Lit("#ffe66a", 0.7f),
                i > 0
                    ? [-0.30f, 0.05f, 0.30f, 0.20f, 0.30f, -0.20f, -0.30f, -0.05f]
                    : [0.30f, 0.05f, -0.30f, 0.20f, -0.30f, -0.20f, 0.30f, -0.05f],
                0.02f
            );
        model.Box(0, -0.72f, 0.36f, 0.18f, 0.28f, 0.08f, 0.04f, Brown);
        model.Box(0, 0.02f, 0.30f, 0.12f, 0.16f, 0.06f, 0.03f, Navy);
    }
}
