/*
 * Builds a detailed toy ocean liner into the caller's Model, with the bow toward +x and y upward.
 * Build is the one entry point and works from the hull up through the decks, funnels and flags to
 * the small fittings. Plan and Oval produce half outlines that Mirror closes into flat x, z arrays
 * for the slabs, while Tier, Windows and Rail repeat the parts of a deck. Heights are plain
 * numbers that rest on one another, so raising one layer means moving what stands on it. The
 * portholes, the rows of deck windows, the rails and the lifeboats are placed only on the +z side.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>The liner as a toy, for the glass case in the avenue.</summary>
public static class ToyLiner
{
    /// <summary>
    /// These materials are created once and shared by the helpers and Build, so changing one
    /// recolours each part that uses it.
    /// </summary>
    private static readonly Material Hull = Material.Glaze("#fff7ea");
    private static readonly Material Boot = Material.Glaze("#2f5c94");
    private static readonly Material Stripe = Material.Glaze("#f0705f");
    private static readonly Material Teak = Material.Clay("#e0a765", Pattern.Wood, "#c98f50");
    private static readonly Material Pane = Material.Glaze("#4b9fc4");
    private static readonly Material Warm = Material.Light("#ffe2a0", 0.45f);
    private static readonly Material House = Material.Glaze("#fffaf2");

    /// <summary>Plan of the hull: round stern, pointed bow.</summary>
    private static float[] Plan(float length, float wide, float tip = 0)
    {
        // Points run from stern to bow along +z, in units of half the length and half the width.
        // The stern quarter circle goes from (-1, 0.35) to (-0.80, 1), which leaves a flat piece
        // across the very back.
        var half = new List<(float X, float Z)>();
        for (int i = 0; i <= 5; i++)
        {
            float angle = i * MathF.PI / 10;
            half.Add((-0.80f - 0.20f * MathF.Cos(angle), 0.35f + 0.65f * MathF.Sin(angle)));
        }
        // t stops at 8/9 because the bow point itself would lie on the centre line and be doubled
        // by the mirroring. Mirror adds that point once, from tip.
        for (int i = 0; i < 9; i++)
        {
            float t = i / 9f;
            half.Add((0.22f + 0.78f * t, 1 - MathF.Pow(t, 2.3f)));
        }
        return Mirror(half, length, wide, tip);
    }

    /// <summary>
    /// Walks the half outline forward on +z, adds the tip if there is one, then walks back on -z,
    /// giving one unbroken loop. A point with z 0 in half would appear twice. Plan's 15 points with
    /// a tip become 31, or 62 numbers.
    /// </summary>
    private static float[] Mirror(List<(float X, float Z)> half, float length, float wide, float tip)
    {
        var p = new List<float>();
        foreach (var (x, z) in half)
        {
            p.Add(x * length);
            p.Add(z * wide);
        }
        if (tip > 0)
        {
            p.Add(length + tip);
            p.Add(0);
        }
        for (int i = half.Count - 1; i >= 0; i--)
        {
            p.Add(half[i].X * length);
            p.Add(-half[i].Z * wide);
        }
        return [.. p];
    }

    /// <summary>Plan of a deck house: round in front, softly cornered behind.</summary>
    private static float[] Oval(float length, float wide, float grow = 0)
    {
        // Unlike Plan, this works in real lengths, which is why Mirror gets a scale of 1. The
        // corner radius is fixed, so wide + grow should not fall below 0.7. A positive grow pushes
        // the outline out on all sides, as Tier needs for its overhanging edge.
        var half = new List<(float X, float Z)>();
        float radius = 0.7f;
        for (int i = 0; i <= 3; i++)
        {
            float angle = i * MathF.PI / 6;
            half.Add((-length - grow + radius - radius * MathF.Cos(angle), wide + grow - radius + radius * MathF.Sin(angle)));
        }
        float q = wide * 0.85f;
        for (int i = 0; i <= 5; i++)
        {
            // The last angle is 1.35, short of a quarter turn, so the front ends in a small flat
            // piece and the cosine stays positive for the power.
            float angle = i * 0.27f;
            half.Add((length + grow - q + q * MathF.Sin(angle), (wide + grow) * MathF.Pow(MathF.Cos(angle), 0.62f)));
        }
        return Mirror(half, 1, 1, 0);
    }

    private static void Windows(Model model, float x0, float x1, float y, float z, float step, float width, float height)
    {
        // Rounds to the nearest whole number of windows and then stretches the spacing to fit.
        // From -9.0 to 5.0 with a step of 0.86 this gives 16 windows, 0.875 apart.
        int count = (int)MathF.Round((x1 - x0) / step);
        float d = (x1 - x0) / count;
        for (int i = 0; i < count; i++)
        {
            float x = x0 + (i + 0.5f) * d;
            model.Box(x, y, z, width + 0.10f, height + 0.10f, 0.06f, 0.02f, House);
            // The second window of every four is lit, so the lights follow a fixed pattern and not
            // chance.
            model.Box(x, y + 0.05f, z + 0.02f, width, height, 0.06f, 0.02f, i % 4 == 1 ? Warm : Pane);
        }
    }

    /// <summary>
    /// The finished deck surface lies at y + height + 0.12, and that is where the next tier should
    /// stand. The first tier gives 2.6 + 1.10 + 0.12 = 3.82, the y passed for the second.
    /// </summary>
    private static void Tier(Model model, float x0, float x1, float wide, float y, float height, Material material)
    {
        float c = (x0 + x1) / 2;
        float length = (x1 - x0) / 2;
        model.Slab(c, y, 0, height, 0.04f, material, Oval(length, wide));
        model.Slab(c, y + height - 0.04f, 0, 0.14f, 0.05f, House, Oval(length, wide, 0.14f));
        model.Slab(c, y + height + 0.03f, 0, 0.09f, 0.03f, Teak, Oval(length, wide, 0.02f));
    }

    private static void Rail(Model model, float x0, float x1, float y, float z)
    {
        model.Rod(x0, y + 0.30f, z, x1, y + 0.30f, z, 0.030f, Oak);
        model.Rod(x0, y + 0.16f, z, x1, y + 0.16f, z, 0.016f, House);
        // One post more than there are gaps, so both ends get one. A rail of 14.4 has 20 gaps of
        // 0.72. The count is also a divisor, so the rail must be at least 0.7 long.
        int count = (int)((x1 - x0) / 0.7f);
        for (int i = 0; i <= count; i++)
        {
            float x = x0 + (x1 - x0) * i / count;
            model.Rod(x, y, z, x, y + 0.29f, z, 0.020f, House);
        }
    }

    public static void Build(Model model)
    {
        // hull
        model.Slab(0, -0.4f, 0, 1.0f, 0.08f, Boot, Plan(11.6f, 3.05f, 0.2f), 0.012f);
        // Each layer of the hull begins a little below the top of the one before, here 0.55
        // against 0.60, so no gap opens between them. The outlines grow from layer to layer, which
        // flares the sides.
        model.Slab(0, 0.55f, 0, 1.75f, 0.08f, Hull, Plan(11.9f, 3.2f, 0.4f), 0.018f);
        model.Slab(0, 0.56f, 0, 0.07f, 0.02f, Gold, Plan(11.86f, 3.21f, 0.4f));
        model.Slab(0, 2.26f, 0, 0.26f, 0.05f, Stripe, Plan(12.15f, 3.32f, 0.55f));
        model.Slab(0, 2.50f, 0, 0.10f, 0.04f, Hull, Plan(12.22f, 3.38f, 0.55f));
        model.Slab(0, 2.53f, 0, 0.10f, 0.03f, Teak, Plan(12.0f, 3.2f, 0.5f));
        for (int i = 0; i < 17; i++)
        {
            float x = -9.6f + i * 0.98f;
            // x only grows, so the row can end here. The last porthole is at 4.12, leaving the
            // side ahead of it free for the name.
            if (x > 4.2f)
                break;
            // Leaves a gap around x -2: the portholes that would fall at -2.74 and -1.76 are
            // skipped.
            if (MathF.Abs(x + 2) < 0.8f)
                continue;
            using (model.At(x, 1.52f, 3.29f, 0, 90))
            {
                model.Ring(0, 0, 0, 0.19f, 0.045f, Gold);
                model.Can(0, -0.05f, 0, 0.18f, 0.075f, 0.01f, i % 3 == 0 ? Warm : Pane);
            }
        }
        // The hull already narrows toward the bow here, so the name is turned by 12.5 degrees to
        // follow the side.
        using (model.At(4.9f, 0, 3.14f, 12.5f))
            Lettering.Write(model, "MARIVOS", 0, 1.22f, 0.06f, 0.66f, Material.Glaze("#2f5c94"), 0.11f);
        // bow: raised deck, anchor, winch
        float[] fore =
        [
            6.9f,
            2.15f,
            8.4f,
            1.95f,
            10.2f,
            1.15f,
            11.5f,
            0.35f,
            12.3f,
            0,
            11.5f,
            -0.35f,
            10.2f,
            -1.15f,
            8.4f,
            -1.95f,
            6.9f,
            -2.15f,
        ];
        model.Slab(0, 2.55f, 0, 0.42f, 0.06f, Hull, fore);
        // The array mixes x and z, and the value alone tells them apart: each x is at least 6.9
        // and no z exceeds 2.15. A new point must keep to its side of 3, or it would be shrunk the
        // wrong way.
        model.Slab(0, 2.93f, 0, 0.08f, 0.03f, Teak, fore.Select(v => v > 3 ? v - 0.05f : v * 0.92f).ToArray());
        model.Can(9.3f, 3.0f, 0, 0.26f, 0.26f, 0.05f, Boot);
        model.Ring(9.3f, 3.28f, 0, 0.22f, 0.05f, Gold);
        model.Can(8.1f, 3.0f, 0.9f, 0.14f, 0.3f, 0.05f, Stripe);
        model.Can(8.1f, 3.0f, -0.9f, 0.14f, 0.3f, 0.05f, Stripe);
        for (int i = 0; i < 8; i++)
        {
            float t = i / 7f;
            // The factor 0.98 keeps the root positive up to t = 1, so the rail ends 0.29 from the
            // centre line and not on it.
            var a = new Vector3(7.0f + 5.0f * t, 3.0f, 2.05f * MathF.Sqrt(1 - t * 0.98f));
            model.Rod(a.X, 3.0f, a.Z, a.X, 3.34f, a.Z, 0.022f, House);
            if (i < 7)
            {
                float u = (i + 1) / 7f;
                model.Rod(a.X, 3.34f, a.Z, 7.0f + 5.0f * u, 3.34f, 2.05f * MathF.Sqrt(1 - u * 0.98f), 0.028f, Oak);
            }
        }
        // decks
        Tier(model, -10.0f, 6.6f, 2.75f, 2.6f, 1.10f, House);
        Windows(model, -9.0f, 5.0f, 2.86f, 2.80f, 0.86f, 0.52f, 0.55f);
        Tier(model, -9.0f, 5.6f, 2.55f, 3.82f, 1.05f, Material.Glaze("#ffeeda"));
        Windows(model, -8.0f, 4.1f, 4.05f, 2.60f, 0.80f, 0.46f, 0.52f);
        Tier(model, -4.9f, 4.7f, 2.20f, 5.00f, 1.0f, House);
        Windows(model, -4.2f, 3.2f, 5.22f, 2.25f, 0.74f, 0.44f, 0.46f);
        Rail(model, -9.2f, 5.2f, 3.78f, 2.72f);
        Rail(model, -8.2f, 4.4f, 4.98f, 2.50f);
        Rail(model, -4.2f, 3.4f, 6.12f, 2.15f);
        // bridge with its wide front window
        model.Box(3.2f, 6.1f, 0, 1.7f, 0.85f, 3.4f, 0.14f, House);
        // Set forward of the bridge, the pane comes out 0.11 beyond its front, and the next one
        // comes out 0.05 beyond its +z side. Otherwise both would be hidden inside the box.
        model.Box(3.45f, 6.38f, 0, 1.42f, 0.34f, 3.2f, 0.06f, Pane);
        model.Box(3.2f, 6.40f, 0.15f, 1.25f, 0.32f, 3.2f, 0.04f, Pane);
        model.Box(3.2f, 6.92f, 0, 1.95f, 0.12f, 3.65f, 0.05f, Stripe);
        foreach (float z in new[] { -0.9f, 0f, 0.9f })
            model.Box(4.10f, 6.36f, z, 0.12f, 0.38f, 0.08f, 0.02f, House);
        // windows around the round fronts of the decks
        foreach (var (x0, x1, wide, y) in new[] { (-10.0f, 6.6f, 2.75f, 2.86f), (-9.0f, 5.6f, 2.55f, 4.05f), (-4.9f, 4.7f, 2.20f, 5.22f) })
            for (int i = -5; i <= 5; i++)
            {
                float t = i * 0.235f;
                // These formulas repeat the front curve of Oval, with the angle counted from the
                // bow instead of from the side. The factor 0.85 and the exponent 0.62 must match
                // those in Oval, or the windows leave the wall.
                float q = wide * 0.85f;
                float cx = x1 - q + q * MathF.Cos(t);
                float cz = wide * MathF.Pow(MathF.Abs(MathF.Sin(t)), 0.62f) * MathF.Sign(t);
                float t2 = t + 0.02f;
                // Two nearby points on the curve give its direction, and turning that by a right
                // angle gives the way the wall faces. At t = 0 only nx is left, Atan2 returns 90
                // degrees and the window looks straight ahead.
                float nx =
                    wide
                    * (
                        MathF.Pow(MathF.Abs(MathF.Sin(t2)), 0.62f) * MathF.Sign(t2)
                        - MathF.Pow(MathF.Abs(MathF.Sin(t - 0.02f)), 0.62f) * MathF.Sign(t - 0.02f)
                    );
                float nz = -(q * MathF.Cos(t2) - q * MathF.Cos(t - 0.02f));
                using (model.At(cx, y, cz, MathF.Atan2(nx, nz) * 57.2958f))
                    model.Box(0, 0.05f, 0.04f, 0.36f, 0.46f, 0.06f, 0.03f, Pane);
            }
        // funnels, leaning back
        foreach (float x in new[] { -0.2f, -3.2f })
            using (model.At(x, 6.0f, 0, 0, 0, 9))
            {
                // Heights here are measured along the funnel, since the scope leans it 9 degrees
                // toward the stern. The parts overlap going up, and the dark mouth ends at 2.40,
                // 0.03 above the blue top.
                model.Can(0, 0, 0, 0.95f, 0.35f, 0.08f, House, 0.88f);
                model.Can(0, 0.3f, 0, 0.78f, 1.75f, 0.06f, Stripe, 0.73f);
                model.Can(0, 1.25f, 0, 0.775f, 0.30f, 0.02f, House, 0.765f);
                model.Can(0, 1.95f, 0, 0.75f, 0.42f, 0.06f, Boot, 0.74f);
                model.Can(0, 2.30f, 0, 0.60f, 0.10f, 0.02f, Material.Clay("#26364f"));
                using (model.At(0, 1.4f, 0.76f, 0, 90))
                {
                    model.Can(0, -0.04f, 0, 0.30f, 0.09f, 0.03f, Gold);
                    model.Can(0, 0.03f, 0, 0.23f, 0.05f, 0.02f, House);
                    model.Ball(0, 0.08f, 0, 0.10f, 0.03f, 0.10f, Stripe);
                }
            }
        // masts and flags
        model.Rod(2.6f, 7.0f, 0, 2.3f, 9.2f, 0, 0.06f, House, 0.035f);
        model.Rod(2.45f, 8.1f, -0.6f, 2.45f, 8.1f, 0.6f, 0.03f, House);
        model.Ball(2.3f, 9.25f, 0, 0.08f, Gold);
        model.Rod(-10.9f, 2.6f, 0, -11.7f, 4.5f, 0, 0.05f, House);
        model.Box(-11.95f, 3.75f, 0, 0.95f, 0.62f, 0.05f, 0.02f, Stripe, 0, 0.12f);
        model.Ball(-11.95f, 4.06f, 0.03f, 0.17f, 0.17f, 0.03f, House);
        string[] flags = ["#f0705f", "#ffc83d", "#3fb0ac", "#5f8fe0", "#ff8fb0"];
        void Bunting(Vector3 a, Vector3 b, int count, float sag)
        {
            // The term 4 * t * (1 - t) is 0 at both ends and 1 in the middle, so the line keeps
            // its ends and hangs by exactly sag halfway.
            Vector3 P(float t) => Vector3.Lerp(a, b, t) - Vector3.UnitY * (sag * 4 * t * (1 - t));
            for (int i = 0; i < count; i++)
            {
                // The cast to float matters: with whole numbers the quotient would be 0 for each
                // piece.
                var p = P(i / (float)count);
                var q = P((i + 1f) / count);
                model.Rod(p, q, 0.018f, 0.018f, House);
                var c = (p + q) / 2;
                // The pennant is 0.28 tall and starts 0.30 below the line, so its top hangs just
                // under the string. The 5 must stay equal to the number of colours in flags.
                model.Box(c.X, c.Y - 0.30f, c.Z, 0.26f, 0.28f, 0.04f, 0.015f, Material.Clay(flags[i % 5]), -0.55f);
            }
        }
        Bunting(new(12.0f, 3.4f, 0), new(2.35f, 8.9f, 0), 18, 0.7f);
        // A negative sag bends this line upward by 0.15 in the middle.
        Bunting(new(2.3f, 8.9f, 0), new(-11.5f, 4.4f, 0), 25, -0.15f);
        // lifeboats
        for (int i = 0; i < 5; i++)
            using (model.At(-7.4f + i * 2.3f, 3.98f, 3.0f))
                SeaLife.LifeBoat(model);
        // pool deck behind the funnels, with a slide
        using (model.Melt(0.03f))
        {
            model.Box(-6.9f, 4.95f, 0.1f, 2.5f, 0.24f, 2.7f, 0.10f, House);
            // The cut starts at 5.05 and passes the rim at 5.19, leaving a floor and walls 0.2
            // thick. The water is added outside the scope, slightly wider than the basin so that
            // no gap shows, with its surface at 5.13.
            model.Cut().Box(-6.9f, 5.05f, 0.1f, 2.1f, 0.4f, 2.3f, 0.10f, House);
        }
        model.Box(-6.9f, 4.98f, 0.1f, 2.15f, 0.15f, 2.35f, 0.03f, Material.Glaze("#5fd6e6", Pattern.Marble, "#a9f0f2", 0.8f));
        var slide = Material.Glaze("#ffc130");
        var last = Vector3.Zero;
        for (int i = 0; i <= 12; i++)
        {
            // The slide winds through 4.4 radians, about 252 degrees, while it falls from 6.75 to
            // 5.30. Its upper end meets the platform added below, so move the two together.
            float t = i / 12f;
            float angle = t * 4.4f;
            var p = new Vector3(
                -5.75f - 0.55f * MathF.Sin(angle) - 0.5f * t,
                6.75f - 1.45f * t,
                -0.85f + 0.55f * (1 - MathF.Cos(angle)) * 0.9f
            );
            // The first point only fills last. Without this test a rod would run there from the
            // model's origin.
            if (i > 0)
                model.Rod(last, p, 0.17f, 0.17f, slide);
            last = p;
        }
        model.Can(-5.65f, 5.0f, -0.95f, 0.09f, 1.75f, 0.02f, House);
        model.Can(-5.65f, 6.68f, -0.95f, 0.36f, 0.08f, 0.03f, Stripe);
        model.Can(-5.65f, 7.25f, -0.95f, 0.46f, 0.34f, 0.03f, Material.Clay("#3fb0ac"), 0.04f);
        foreach (int side in Sides)
            model.Rod(-5.65f + side * 0.28f, 6.7f, -0.95f, -5.65f + side * 0.28f, 7.3f, -0.95f, 0.025f, House);
        model.Ring(-7.3f, 5.14f, 0.6f, 0.17f, 0.06f, Material.Glaze("#ff8fb0"));
        model.Ring(-6.5f, 5.14f, 0.85f, 0.17f, 0.06f, Material.Glaze("#8fd36b"));
        foreach (
            var (x, z, colour) in new[]
            {
                (-8.5f, 1.9f, "#f0705f"),
                (-7.6f, 1.95f, "#3fb0ac"),
                (-6.7f, 1.95f, "#f0705f"),
                (-5.8f, 1.95f, "#3fb0ac"),
            }
        )
        {
            model.Box(x, 4.98f, z, 0.36f, 0.13f, 0.62f, 0.04f, Material.Clay(colour, Pattern.Stripes, "#fff6e6", 2.2f));
        }
        // life on the sun deck: loungers, vents, radar domes
        for (int i = 0; i < 5; i++)
        {
            float x = 1.0f - i * 0.42f;
            if (i < 3)
                model.Box(x, 6.12f, -1.6f, 0.30f, 0.13f, 0.7f, 0.04f, Material.Clay("#3fb0ac", Pattern.Stripes, "#fff6e6", 2.2f));
        }
        model.Ball(2.9f, 7.18f, 1.0f, 0.26f, House);
        model.Ball(3.5f, 7.14f, -0.9f, 0.20f, House);
        model.Can(2.9f, 6.98f, 1.0f, 0.16f, 0.14f, 0.02f, Boot);
        model.Box(1.6f, 6.1f, 0.1f, 0.7f, 0.42f, 0.9f, 0.07f, House);
        model.Can(1.6f, 6.5f, 0.1f, 0.22f, 0.05f, 0.02f, Material.Clay("#8a97a3"));
        model.Can(-1.75f, 6.1f, 0, 0.16f, 0.42f, 0.04f, House);
        using (model.At(-1.75f, 6.55f, 0, 40, 60))
            model.Can(0, -0.05f, 0, 0.16f, 0.26f, 0.05f, Stripe, 0.24f);
        foreach (var (x, z, colour) in new[] { (-1.75f, 1.45f, "#3fb0ac"), (1.5f, 1.55f, "#ffc145"), (-4.4f, 1.3f, "#f0705f") })
        {
            model.Rod(x, 6.05f, z, x, 6.85f, z, 0.03f, Oak);
            model.Ball(x, 6.82f, z, 0.52f, 0.17f, 0.52f, Material.Clay(colour, Pattern.Fan, "#fff6e6", 0.5f));
        }
        // anchor
        using (model.At(10.15f, 0.95f, 1.42f, 38))
        {
            model.Rod(0, 0.62f, 0, 0, 0, 0, 0.05f, Boot);
            model.Rod(-0.26f, 0.16f, 0, 0, -0.02f, 0, 0.05f, Boot);
            model.Rod(0.26f, 0.16f, 0, 0, -0.02f, 0, 0.05f, Boot);
            model.Rod(-0.13f, 0.50f, 0, 0.13f, 0.50f, 0, 0.035f, Boot);
            model.Ring(0, 0.68f, 0, 0.07f, 0.025f, Boot);
        }
        foreach (var (x, z) in new[] { (-10.6f, 1.6f), (-10.6f, -0.2f) })
        {
            model.Box(x, 2.62f, z, 0.9f, 0.16f, 0.40f, 0.05f, Material.Clay("#3fb0ac", Pattern.Stripes, "#fff6e6", 1.5f));
        }
    }
}
