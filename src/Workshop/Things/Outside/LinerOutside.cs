/*
 * Builds the outside of a liner from simple solids on the given Model, with Build as the entry
 * point. Most positions are counted in plan cells, from the bow aft and across the deck, and Z and
 * X turn them into model units around the ship's middle. Outline shapes the hull, House the
 * storeys above it, and Storey, Windows and Rail draw the repeated parts. Build works upwards, and
 * its levels rest on deck, storey and sun, so changing one moves what stands above. Lettering,
 * lifeboats and side windows are placed on the positive x side.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>The whole liner seen from outside, after the outline of its decks.</summary>
public static class LinerOutside
{
    /// <summary>
    /// Plan cells per model unit, about 4.58: 110 cells of length become 24 units. Without the f
    /// the division would give 4.
    /// </summary>
    public const float Cell = 110 / 24f;
    private static readonly Stuff Navy = Stuff.Glaze("#2c5590");
    private static readonly Stuff Red = Stuff.Glaze("#e2574c");
    private static readonly Stuff White = Stuff.Glaze("#fffaf2");
    private static readonly Stuff Warm = Stuff.Light("#ffe2a0", 0.5f);
    private static readonly Stuff Pane = Stuff.Glaze("#4b9fc4");
    private static readonly Stuff Teak = Stuff.Clay("#e3ac6b", Pattern.Wood, "#cd9454");
    private static readonly Stuff Yellow = Stuff.Glaze("#ffc130");
    /// <summary>
    /// Rows hold along (0 at the bow, 110 at the stern) and across (middle at 14.5). They run from
    /// the bow down the positive x side and back up the other, the last joining the first. Build
    /// also takes the first eight for the bow rail, so changes there move that rail too.
    /// </summary>
    private static readonly float[,] Plan =
    {
        { 0, 15 },
        { 0.7f, 13.2f },
        { 2, 11.5f },
        { 5, 8 },
        { 9, 5 },
        { 14, 2.5f },
        { 20, 0.5f },
        { 26, -0.5f },
        { 65, -0.5f },
        { 104, -0.5f },
        { 107.5f, 1 },
        { 109.5f, 4 },
        { 110, 9 },
        { 110, 20 },
        { 109.5f, 25 },
        { 107.5f, 28 },
        { 104, 29.5f },
        { 65, 29.5f },
        { 26, 29.5f },
        { 20, 29 },
        { 14, 27.5f },
        { 9, 25 },
        { 5, 22 },
        { 2, 18.5f },
        { 0.7f, 16.8f },
    };

    /// <summary>
    /// The bow comes out at +12, cell 55 at 0 and the stern at -12.
    /// </summary>
    private static float Z(float along) => (55 - along) / Cell;

    /// <summary>
    /// Flips the axis: across -0.5 lands at about +3.27 and 29.5 at -3.27.
    /// </summary>
    private static float X(float across) => (14.5f - across) / Cell;

    /// <summary>The deck's outline, grown or shrunk a little.</summary>
    public static float[] Outline(float grow = 0)
    {
        // cutting the corners twice makes the bow round
        var p = new List<Vector2>();
        for (int i = 0; i < Plan.GetLength(0); i++)
            p.Add(new(X(Plan[i, 1]), Z(Plan[i, 0])));
        for (int round = 0; round < 2; round++)
        {
            var q = new List<Vector2>();
            for (int i = 0; i < p.Count; i++)
            {
                Vector2 a = p[i],
                    b = p[(i + 1) % p.Count];
                // Each round puts two points in place of one, so 25 become 100. The cut is a
                // quarter of the edge but at most 0.35 units: on the 8.5 unit side edge t falls to
                // 0.04, where a quarter would take 2.1 units.
                float t = MathF.Min(0.25f, 0.35f / (b - a).Length());
                q.Add(Vector2.Lerp(a, b, t));
                q.Add(Vector2.Lerp(a, b, 1 - t));
            }
            p = q;
        }
        return
        [
            .. p.SelectMany(v =>
            {
                // Shares out grow by direction. Amidships radius is about |x|, so the sides move
                // by all of grow, while at the bow x hardly moves. Lengthwise the shift rises with
                // |z| and is full from 11 units on.
                float radius = MathF.Sqrt(v.X * v.X + v.Y * v.Y * 0.1f);
                return new[] { v.X + grow * v.X / radius, v.Y + grow * MathF.Sign(v.Y) * MathF.Min(1, MathF.Abs(v.Y) / 11) };
            }),
        ];
    }

    /// <summary>A deck house from one cell along to another: round towards the bow, softly cornered aft.</summary>
    private static float[] House(float from, float to, float wide, float grow = 0)
    {
        // Gives flat x, z pairs: 11 round the front, then 4 for the cut corners aft. The parameter
        // wide is half the breadth, so 2.62 makes a house 5.24 across.
        var p = new List<float>();
        float front = Z(from) + grow,
            back = Z(to) - grow,
            width = wide + grow,
            radius = width * 0.9f;
        for (int i = 0; i <= 10; i++)
        {
            float angle = (i / 10f - 0.5f) * MathF.PI;
            // Powers below 1 make the front squarer than an ellipse. A fractional power of a
            // negative number is NaN, so the sine is raised without its sign, and Max catches a
            // cosine that rounds to just below zero at the ends.
            p.Add(width * MathF.Sign(MathF.Sin(angle)) * MathF.Pow(MathF.Abs(MathF.Sin(angle)), 0.75f));
            p.Add(front - radius + radius * MathF.Pow(MathF.Max(0, MathF.Cos(angle)), 0.8f));
        }
        p.AddRange([width, back + 0.4f, width - 0.4f, back, -width + 0.4f, back, -width, back + 0.4f]);
        return [.. p];
    }

    /// <summary>
    /// The three layers overlap in height so that no gap shows. The white rim is grown by 0.16 and
    /// the teak by 0.04, which leaves the rim as a ledge, and the next storey starts inside the
    /// teak.
    /// </summary>
    private static void Storey(Model model, float from, float to, float wide, float y, float height, Stuff stuff)
    {
        model.Slab(0, y, 0, height, 0.04f, stuff, House(from, to, wide));
        model.Slab(0, y + height - 0.06f, 0, 0.13f, 0.05f, White, House(from, to, wide, 0.16f));
        model.Slab(0, y + height, 0, 0.09f, 0.03f, Teak, House(from, to, wide, 0.04f));
    }

    /// <summary>
    /// Takes as many windows as step allows, then spreads them evenly: 35 to 58 is 5.02 units, so a
    /// step of 0.80 gives 6 windows 0.84 apart. A stretch shorter than one step gets none.
    /// </summary>
    private static void Windows(Model model, float from, float to, float wide, float y, float step, float width, float height, int warm)
    {
        int count = (int)((to - from) / Cell / step);
        for (int i = 0; i < count; i++)
        {
            float z = Z(from) - (i + 0.5f) * (to - from) / Cell / count;
            model.Box(wide, y, z, 0.06f, height + 0.10f, width + 0.10f, 0.02f, White);
            // Lights two in any seven neighbours, and warm shifts which: with 0 they are windows
            // 0, 3, 7 and 10.
            model.Box(wide + 0.025f, y + 0.05f, z, 0.06f, height, width, 0.02f, (i * 5 + warm) % 7 < 2 ? Warm : Pane);
        }
    }

    private static void Rail(Model model, float from, float to, float x, float y)
    {
        model.Rod(x, y + 0.30f, Z(from), x, y + 0.30f, Z(to), 0.028f, Oak);
        model.Rod(x, y + 0.16f, Z(from), x, y + 0.16f, Z(to), 0.015f, White);
        for (float a = from; a <= to; a += 3.2f)
            model.Rod(x, y, Z(a), x, y + 0.29f, Z(a), 0.018f, White);
    }

    public static void Build(Model model)
    {
        const float deck = 2.24f,
            storey = 0.97f;
        float side = X(-0.5f);
        // hull: red below, dark blue, a white band under the rail
        model.Slab(0, -0.5f, 0, 0.95f, 0.06f, Red, Outline(-0.10f));
        model.Slab(0, 0.42f, 0, 1.55f, 0.05f, Navy, Outline(-0.02f));
        // Each gold line covers the join of two hull colours, and its outline is grown slightly
        // more than theirs, or it would sink into them.
        model.Slab(0, 0.42f, 0, 0.06f, 0.02f, Gold, Outline(0.0f));
        model.Slab(0, 1.95f, 0, 0.34f, 0.05f, White, Outline(0.05f));
        model.Slab(0, 2.22f, 0, 0.08f, 0.03f, Teak, Outline(-0.03f));
        model.Slab(0, 1.93f, 0, 0.05f, 0.02f, Gold, Outline(0.065f));
        for (int i = 0; i < 22; i++)
        {
            float a = 27 + i * 3.6f;
            // Keeps the stretch for the name bare: portholes from 30.6 to 48.6 drop out and the
            // row resumes at 52.2.
            if (a is > 29 and < 52)
                continue;
            using (model.At(side + 0.04f, 1.32f, Z(a), 0, 0, -90))
            {
                model.Ring(0, 0.01f, 0, 0.135f, 0.038f, Gold);
                model.Can(0, -0.04f, 0, 0.13f, 0.07f, 0.01f, i % 3 == 0 ? Warm : Stuff.Light("#7fcbe6", 0.6f));
            }
        }
        using (model.At(side, 0, Z(30), 90))
            Lettering.Write(model, "MARIVOS", 0, 0.86f, 0.01f, 0.78f, White, 0.115f);
        // foredeck: pool, chairs, mast
        using (model.Melt(0.02f))
        {
            model.Box(0, deck, Z(14.2f), 1.95f, 0.16f, 1.85f, 0.07f, White);
            // Hollows the basin out of the box. The water is drawn after the scope, 0.05 wider
            // than the hole so that its edges run into the wall.
            model.Cut().Box(0, deck + 0.04f, Z(14.2f), 1.65f, 0.3f, 1.55f, 0.06f, White);
        }
        model.Box(0, deck + 0.01f, Z(14.2f), 1.7f, 0.11f, 1.6f, 0.02f, Stuff.Glaze("#5fd6e6", Pattern.Marble, "#a9f0f2", 0.8f));
        model.Ring(0.3f, deck + 0.14f, Z(13), 0.15f, 0.05f, Stuff.Glaze("#ff8fb0"));
        foreach (int s in Sides)
            for (int i = 0; i < 4; i++)
                model.Box(
                    s * 1.45f, deck + 0.05f, Z(11.2f + i * 2.4f), 0.55f, 0.11f, 0.28f, 0.04f,
                    Stuff.Clay(i % 2 == 0 ? "#f0705f" : "#3fb0ac", Pattern.Stripes, "#fff6e6", 2.2f));
        model.Rod(0, deck, Z(4.2f), 0, deck + 1.9f, Z(4.6f), 0.05f, White);
        model.Ball(0, deck + 1.95f, Z(4.6f), 0.07f, Gold);
        foreach (float x in new[] { -0.45f, 0.45f })
            model.Can(x, deck, Z(6.6f), 0.16f, 0.26f, 0.05f, Navy);
        for (int i = 1; i < 8; i++)
        {
            float x0 = X(Plan[i - 1, 1]) - 0.04f,
                z0 = Z(Plan[i - 1, 0]),
                x1 = X(Plan[i, 1]) - 0.04f,
                z1 = Z(Plan[i, 0]);
            model.Rod(x0, deck + 0.32f, z0, x1, deck + 0.32f, z1, 0.035f, Oak);
            model.Rod(x0, deck + 0.16f, z0, x1, deck + 0.16f, z1, 0.018f, White);
            model.Rod(x1, deck, z1, x1, deck + 0.32f, z1, 0.022f, White);
        }
        Rail(model, 26, 59, side - 0.03f, deck + 0.04f);
        // The breaks at 59 to 62 and 67 to 70 leave the doors at 60 and 68 open to the side.
        Rail(model, 62, 67, side - 0.03f, deck + 0.04f);
        Rail(model, 70, 106, side - 0.03f, deck + 0.04f);
        // three storeys, each a little shorter
        float w1 = 2.62f,
            w2 = 2.50f,
            w3 = 2.22f;
        Storey(model, 23, 104, w1, deck, storey, White);
        Storey(model, 25, 101, w2, deck + storey, storey, Stuff.Glaze("#fff0dc"));
        Storey(model, 28, 92, w3, deck + 2 * storey, storey, White);
        Windows(model, 35, 58, w1, deck + 0.18f, 0.80f, 0.50f, 0.48f, 0);
        Windows(model, 71, 102, w1, deck + 0.18f, 0.80f, 0.50f, 0.48f, 3);
        Windows(model, 36, 98, w2, deck + storey + 0.24f, 0.72f, 0.44f, 0.46f, 1);
        Windows(model, 38, 89, w3, deck + 2 * storey + 0.24f, 0.68f, 0.42f, 0.44f, 4);
        foreach (float a in new[] { 60f, 68f })
        {
            model.Box(w1 + 0.02f, deck + 0.02f, Z(a), 0.07f, 0.72f, 0.74f, 0.04f, Gold);
            model.Box(w1 + 0.05f, deck + 0.02f, Z(a), 0.06f, 0.64f, 0.60f, 0.03f, Stuff.Light("#ffe7b0", 0.6f));
        }
        // windows round the front
        foreach (var (from, width, y) in new[] { (23f, w1, deck), (25f, w2, deck + storey), (28f, w3, deck + 2 * storey) })
            for (int i = -4; i <= 6; i++)
            {
                // P has to match the front curve in House, or the panes leave the wall.
                float a = i * 0.215f,
                    radius = width * 0.9f;
                Vector2 P(float t) =>
                    new(
                        width * MathF.Sign(MathF.Sin(t)) * MathF.Pow(MathF.Abs(MathF.Sin(t)), 0.75f),
                        Z(from) - radius + radius * MathF.Pow(MathF.Max(0, MathF.Cos(t)), 0.8f));
                Vector2 p = P(a),
                    d = P(a + 0.03f) - P(a - 0.03f);
                // d runs along the wall, taken from points on either side of the pane, and gives
                // the yaw in degrees: 0 at the tip, nearing 90 on the flank.
                using (model.At(p.X, y + 0.24f, p.Y, MathF.Atan2(-d.Y, d.X) * 57.2958f))
                    model.Box(0, 0, 0.02f, 0.36f, 0.46f, 0.06f, 0.03f, Pane);
            }
        Rail(model, 36, 99, w1 + 0.06f, deck + storey + 0.06f);
        Rail(model, 38, 90, w2 + 0.04f, deck + 2 * storey + 0.06f);
        Rail(model, 40, 90, w3 + 0.02f, deck + 3 * storey + 0.06f);
        for (int i = 0; i < 6; i++)
            using (model.At(w1 + 0.22f, deck + storey + 0.12f, Z(42 + i * 9.4f), 90, 0, 0, 0.40f))
                ShipSide.LifeBoat(model);
        // bridge and sun deck
        float sun = deck + 3 * storey + 0.06f;
        model.Box(0, sun, Z(35.5f), 4.0f, 0.72f, 1.5f, 0.14f, White);
        model.Box(0.05f, sun + 0.22f, Z(35.1f), 3.95f, 0.32f, 1.5f, 0.05f, Pane);
        model.Box(0, sun + 0.70f, Z(35.4f), 4.3f, 0.11f, 1.8f, 0.05f, Red);
        foreach (float x in new[] { -1.3f, -0.45f, 0.45f, 1.3f })
            model.Box(x, sun + 0.20f, Z(34.9f) + 0.62f, 0.09f, 0.36f, 0.3f, 0.02f, White);
        model.Rod(0, sun + 0.75f, Z(38), 0, sun + 2.5f, Z(39), 0.055f, White, 0.03f);
        model.Rod(-0.55f, sun + 1.7f, Z(38.5f), 0.55f, sun + 1.7f, Z(38.5f), 0.03f, White);
        model.Ball(0.9f, sun + 0.98f, Z(36.5f), 0.24f, White);
        model.Ball(0, sun + 2.55f, Z(39), 0.07f, Gold);
        // The funnel is built upright and the scope leans it 8 degrees aft. The colour bands are
        // slightly wider than the yellow beneath, so that they show.
        foreach (float a in new[] { 47f, 61f })
            using (model.At(0, sun - 0.02f, Z(a), 0, -8))
            {
                model.Can(0, 0, 0, 0.86f, 0.30f, 0.07f, White, 0.80f);
                model.Can(0, 0.25f, 0, 0.72f, 1.32f, 0.06f, Yellow, 0.68f);
                model.Can(0, 0.78f, 0, 0.725f, 0.34f, 0.02f, Red, 0.71f);
                model.Can(0, 1.50f, 0, 0.70f, 0.30f, 0.05f, Navy, 0.69f);
                model.Can(0, 1.75f, 0, 0.56f, 0.08f, 0.02f, Stuff.Clay("#26364f"));
                using (model.At(0.70f, 0.95f, 0, 0, 0, -90))
                {
                    model.Can(0, -0.04f, 0, 0.24f, 0.09f, 0.03f, Gold);
                    model.Can(0, 0.03f, 0, 0.18f, 0.05f, 0.02f, White);
                    model.Ball(0, 0.08f, 0, 0.08f, 0.03f, 0.08f, Red);
                }
            }
        using (model.Melt(0.02f))
        {
            model.Box(0, sun - 0.04f, Z(76), 2.3f, 0.22f, 2.7f, 0.09f, White);
            model.Cut().Box(0, sun + 0.06f, Z(76), 1.95f, 0.4f, 2.35f, 0.08f, White);
        }
        model.Box(0, sun, Z(76), 2.0f, 0.12f, 2.4f, 0.02f, Stuff.Glaze("#5fd6e6", Pattern.Marble, "#a9f0f2", 0.8f));
        foreach (
            var (x, a, colour) in new[]
            {
                (1.7f, 68f, "#3fb0ac"),
                (1.75f, 54f, "#f0705f"),
                (1.7f, 83f, "#ffc145"),
                (1.6f, 42.5f, "#ff8fb0"),
            }
        )
        {
            model.Rod(x, sun, Z(a), x, sun + 0.66f, Z(a), 0.028f, Oak);
            model.Ball(x, sun + 0.62f, Z(a), 0.46f, 0.15f, 0.46f, Stuff.Clay(colour, Pattern.Fan, "#fff6e6", 0.5f));
        }
        for (int i = 0; i < 5; i++)
            model.Box(
                1.6f, sun + 0.03f, Z(71.5f + i * 2.1f), 0.58f, 0.11f, 0.26f, 0.04f,
                Stuff.Clay(i % 2 == 0 ? "#f0705f" : "#3fb0ac", Pattern.Stripes, "#fff6e6", 2.2f));
        // bunting over everything
        string[] flags = ["#f0705f", "#ffc83d", "#3fb0ac", "#5f8fe0", "#ff8fb0"];
        void Line(Vector3 a, Vector3 b, int count, float sag)
        {
            // 4t(1 - t) is 0 at the ends and 1 halfway, so sag is the dip in the middle.
            Vector3 P(float t) => Vector3.Lerp(a, b, t) - Vector3.UnitY * (sag * 4 * t * (1 - t));
            for (int i = 0; i < count; i++)
            {
                Vector3 p = P(i / (float)count),
                    q = P((i + 1f) / count),
                    c = (p + q) / 2;
                model.Rod(p, q, 0.016f, 0.016f, White);
                model.Box(c.X, c.Y - 0.24f, c.Z, 0.035f, 0.23f, 0.22f, 0.012f, Stuff.Clay(flags[i % 5]), -0.5f);
            }
        }
        // The lines meet at the top of the tall mast, so moving a mast means moving these points.
        // Counts of 22 and 34 both give about 0.37 units a flag.
        Line(new(0, deck + 1.9f, Z(4.6f)), new(0, sun + 2.45f, Z(39)), 22, 0.45f);
        Line(new(0, sun + 2.45f, Z(39)), new(0, sun + 1.4f, Z(96)), 34, 0.3f);
    }
}
