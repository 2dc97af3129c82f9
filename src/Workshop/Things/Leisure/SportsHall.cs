/*
 * Builds the equipment of a sports hall, from bowling lanes and ball racks to courts, glass walls
 * and a podium, by adding shapes to the caller's Model. The methods keep no state, and the few
 * public constants and pin positions let callers set the movable pins on lanes that Bowling draws.
 * Bowling and HeadPin work out the lane centres separately and have to agree. Podium reuses Cup at
 * a smaller size, while Hoop draws its two rectangles through a local function. Rows of seats,
 * balls and posts are counted from the given size and then spread evenly.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>Lanes, courts and glass walls.</summary>
public static class SportsHall
{
    /// <summary>
    /// HeadPin and Bowling both divide the width by this. At width 4 either one puts lane 0 at x =
    /// -1.5 and lane 3 at 1.5, so a change to one formula must be made in the other.
    /// </summary>
    public const int Lanes = 4;
    /// <summary>
    /// The top of the lanes in Bowling, which writes it out as a box from 0.05 with a height of
    /// 0.10. The two have to change together, or things set at this height will float or sink.
    /// </summary>
    public const float LaneHeight = 0.15f;

    /// <summary>In cells along and across, from the first pin.</summary>
    public static readonly Vector2[] PinSpots =
    [
        new(0, 0),
        new(-0.12f, 0.2f),
        new(0.12f, 0.2f),
        new(-0.24f, 0.4f),
        new(0, 0.4f),
        new(0.24f, 0.4f),
    ];

    /// <summary>In cells along and across, from the middle of the alley.</summary>
    public static Vector2 HeadPin(int lane, float width, float depth) => new(width * ((lane + 0.5f) / Lanes - 0.5f), depth / 2 - 1.15f);

    public static void Pin(Model model, Material body, Material collar)
    {
        // Belly, neck and head overlap inside one scope and share one material. The collar is
        // added after the scope has ended, so it remains a separate band around the neck.
        using (model.Melt(0.04f))
        {
            model.Ball(0, 0.13f, 0, 0.075f, 0.135f, 0.075f, body);
            model.Rod(0, 0.2f, 0, 0, 0.36f, 0, 0.03f, body);
            model.Ball(0, 0.38f, 0, 0.048f, body);
        }
        model.Ring(0, 0.3f, 0, 0.038f, 0.016f, collar);
    }

    /// <summary>
    /// Centred on the origin rather than standing on y = 0, so the caller has to lift it by its
    /// radius of 0.135 to rest it on a floor.
    /// </summary>
    public static void Basketball(Model model)
    {
        model.Ball(0, 0, 0, 0.135f, Material.Glaze("#f2762e"));
        // The two rolls differ by 90, which sets the seams at right angles to each other. The cast
        // gives the bracketed list a type, without which foreach could not take it.
        foreach (int roll in (int[])[20, 110])
            using (model.At(0, 0, 0, 45, 0, roll))
                model.Ring(0, 0, 0, 0.129f, 0.012f, Material.Clay("#5b3320"));
    }

    /// <summary>Without its pins, which move.</summary>
    public static void Bowling(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width, 0.12f, depth, 0.03f, Material.Clay("#3d5688"));
        float step = width / Lanes;
        for (int i = 0; i < Lanes; i++)
        {
            float x = -width / 2 + step * (i + 0.5f);
            model.Box(
                x,
                0.05f,
                0.05f,
                step - 0.26f,
                0.10f,
                depth - 0.2f,
                0.02f,
                Material.Glaze(i % 2 == 0 ? "#f0bd78" : "#e9b069", Pattern.Wood, "#d9995a", 1.4f)
            );
            // Abs moves the two outer marks 0.16 toward the front while the middle one stays back,
            // so the three point toward the pins. They start at 0.145 and end at 0.157, just above
            // the lane surface.
            for (int k = -1; k <= 1; k++)
                model.Box(
                    x + k * 0.16f,
                    0.145f,
                    depth * 0.18f + MathF.Abs(k) * 0.16f,
                    0.05f,
                    0.012f,
                    0.22f,
                    0.004f,
                    Material.Clay("#d9503f")
                );
        }
        // the board over the pins
        model.Box(0, 0.10f, -depth / 2 + 0.14f, width, 0.92f, 0.22f, 0.05f, Material.Clay("#2f4a80"));
        model.Box(0, 0.62f, -depth / 2 + 0.32f, width, 0.44f, 0.20f, 0.06f, Material.Glaze("#ff8a3d"));
        for (int i = 0; i < Lanes; i++)
        {
            float x = -width / 2 + step * (i + 0.5f);
            model.Box(
                x,
                0.69f,
                -depth / 2 + 0.42f,
                step - 0.3f,
                0.28f,
                0.04f,
                0.015f,
                Material.Light(i % 2 == 0 ? "#7fe3f0" : "#ffe38a", 0.8f)
            );
            model.Ball(x, 0.83f, -depth / 2 + 0.44f, 0.09f, 0.09f, 0.02f, Material.Clay("#2f4a80"));
        }
    }

    public static void Balls(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width, 0.10f, depth, 0.04f, Grey);
        foreach (int side in Sides)
        foreach (int end in Sides)
            model.Rod(
                side * (width / 2 - 0.05f),
                0.05f,
                end * (depth / 2 - 0.05f),
                side * (width / 2 - 0.05f),
                0.80f,
                end * (depth / 2 - 0.05f),
                0.03f,
                Grey
            );
        // The balls follow the longer side; with equal sides the test is false and they run along
        // z.
        bool wide = width > depth;
        float length = MathF.Max(width, depth);
        // Each ball is 0.29 across, so a pitch of at least 0.33 leaves a gap: length 1.5 gives 4
        // balls at 0.375. The minimum of 2 takes over for lengths below 0.66, where the pitch
        // becomes tighter.
        int count = Math.Max(2, (int)(length / 0.33f));
        for (int row = 0; row < 2; row++)
        {
            model.Box(0, 0.12f + row * 0.36f, 0, width - 0.04f, 0.04f, depth - 0.04f, 0.015f, Pale);
            for (int i = 0; i < count; i++)
            {
                float q = -length / 2 + (i + 0.5f) * length / count;
                // Only the upper row varies in colour: i * 2 % 7 visits 0, 2, 4, 6, 1, 3, 5 before
                // it repeats, so neighbours differ in index. Bright needs at least seven entries
                // for this.
                model.Ball(
                    wide ? q : 0,
                    0.29f + row * 0.36f,
                    wide ? 0 : q,
                    0.145f,
                    Material.Glaze(row == 0 ? "#ff8a3d" : Bright[i * 2 % 7])
                );
            }
        }
    }

    public static void Hoop(Model model, float width)
    {
        // the court lies in front of the board
        model.Can(0, 0, -0.05f, 0.26f, 0.10f, 0.04f, Material.Clay("#3d5688"));
        model.Rod(0, 0.05f, -0.05f, 0, 1.22f, -0.05f, 0.05f, Material.Clay("#3d5688"));
        // a board of glass, of which only the marks are seen: the viewer looks at the ring through it
        Outline(width, 1.2f, 0.72f, 0.04f, White);
        Outline(0.46f, 1.2f, 0.42f, 0.025f, Coral);
        model.Rod(0, 1.22f, 0, 0, 1.3f, 0.1f, 0.03f, Coral);
        model.Ring(0, 1.30f, 0.30f, 0.22f, 0.03f, Material.Glaze("#ff6a3d"));
        for (int i = 0; i < 8; i++)
        {
            // Eight steps of 0.785 radians make about one full turn. The lower end of each string
            // is 0.3 radians further round and at radius 0.13 instead of 0.21, so the net twists
            // and narrows downward.
            float angle = i * 0.785f;
            model.Rod(
                MathF.Cos(angle) * 0.21f,
                1.29f,
                0.30f + MathF.Sin(angle) * 0.21f,
                MathF.Cos(angle + 0.3f) * 0.13f,
                1.02f,
                0.30f + MathF.Sin(angle + 0.3f) * 0.13f,
                0.013f,
                White
            );
        }

        void Outline(float wide, float foot, float high, float thick, Material material)
        {
            foreach (int side in Sides)
            {
                // Side -1 gives the foot and side 1 the top edge, so each pass adds one upright
                // and one crossbar, and two passes close the rectangle.
                float y = foot + high * (side + 1) / 2;
                model.Rod(side * wide / 2, foot, 0, side * wide / 2, foot + high, 0, thick, material);
                model.Rod(-wide / 2, y, 0, wide / 2, y, 0, thick, material);
            }
        }
    }

    public static void Stand(Model model, float width, float depth)
    {
        // the game is in front: the viewer sees the backs of the seats
        for (int row = 0; row < 2; row++)
        {
            // Row 0 is centred at depth / 4 and row 1 at -depth / 4. The seat heights add the same
            // 0.26 per row as the step under them, so the rise has to be changed in all three
            // boxes.
            float z = depth / 2 - (row + 0.5f) * depth / 2;
            model.Box(0, 0, z, width, 0.16f + row * 0.26f, depth / 2, 0.03f, Material.Clay(row == 0 ? "#4f74b8" : "#3d5f9f"));
            // Widths below 0.6 give no seats, only the steps. Width 2 gives 3 seats at a pitch of
            // 0.67.
            int count = (int)(width / 0.6f);
            for (int i = 0; i < count; i++)
            {
                float x = -width / 2 + (i + 0.5f) * width / count;
                model.Box(
                    x,
                    0.14f + row * 0.26f,
                    z - 0.02f,
                    0.44f,
                    0.12f,
                    0.36f,
                    0.05f,
                    Material.Clay((i + row) % 2 == 0 ? "#ff8a3d" : "#fff1d8")
                );
                model.Box(
                    x,
                    0.22f + row * 0.26f,
                    z - 0.19f,
                    0.44f,
                    0.30f,
                    0.09f,
                    0.04f,
                    Material.Clay((i + row) % 2 == 0 ? "#ff8a3d" : "#fff1d8")
                );
            }
        }
    }

    /// <summary>The frame of a glass wall; its pane is a second, clear sprite.</summary>
    public static void GlassFrame(Model model, float width, float height, string hex = "#f2f4f7")
    {
        var material = Material.Glaze(hex);
        model.Box(0, 0, 0, width, 0.07f, 0.10f, 0.02f, material);
        model.Box(0, height - 0.05f, 0, width, 0.06f, 0.10f, 0.02f, material);
        // Counts bays, and the inclusive loop sets one post more: width 4 rounds 2.86 to 3 bays
        // and 4 posts. The minimum of 1 keeps both end posts and prevents a division by zero.
        int count = Math.Max(1, (int)MathF.Round(width / 1.4f));
        for (int i = 0; i <= count; i++)
            model.Rod(-width / 2 + i * width / count, 0, 0, -width / 2 + i * width / count, height, 0, 0.035f, material);
    }

    public static void GlassPane(Model model, float width, float height)
    {
        // Reaches 0.02 into the lower and the upper rail of GlassFrame for the same height, so no
        // slit shows between pane and frame.
        model.Box(0, 0.05f, 0, width, height - 0.08f, 0.03f, 0.01f, Material.Light("#bff0f6", 0.6f));
        // Pairs of slanted streaks start 0.5 from the left edge and stop 0.2 short of the right.
        // Width 3 gets pairs at -1 and 0.3; a pane of 0.7 or less gets none.
        for (float x = -width / 2 + 0.5f; x < width / 2 - 0.2f; x += 1.3f)
            using (model.At(x, 0.12f, 0.02f, 0, 0, -24))
            {
                model.Box(0, 0, 0, 0.09f, height * 0.72f, 0.02f, 0.005f, Material.Light("#ffffff", 1));
                model.Box(0.16f, 0, 0, 0.04f, height * 0.72f, 0.02f, 0.005f, Material.Light("#ffffff", 1));
            }
    }

    public static void Cup(Model model)
    {
        model.Box(0, 0, 0, 0.7f, 0.46f, 0.7f, 0.05f, Material.Clay("#3d5688"));
        model.Box(0, 0.44f, 0, 0.78f, 0.07f, 0.78f, 0.03f, Gold);
        model.Box(0, 0.18f, 0.34f, 0.42f, 0.14f, 0.04f, 0.01f, Gold);
        model.Can(0, 0.50f, 0, 0.18f, 0.06f, 0.02f, Gold, 0.12f);
        model.Can(0, 0.55f, 0, 0.05f, 0.16f, 0.02f, Gold);
        model.Can(0, 0.70f, 0, 0.12f, 0.34f, 0.03f, Gold, 0.25f);
        foreach (int side in Sides)
            using (model.At(side * 0.25f, 0.88f, 0, 0, 90))
                model.Ring(0, 0, 0, 0.11f, 0.028f, Gold);
    }

    public static void Scoreboard(Model model, float width, float depth)
    {
        var frame = Material.Clay("#2f4a80");
        foreach (int side in Sides)
        {
            model.Box(side * (width / 2 - 0.3f), 0, 0, 0.3f, 0.08f, depth, 0.03f, frame);
            model.Rod(side * (width / 2 - 0.3f), 0.05f, 0, side * (width / 2 - 0.3f), 0.8f, 0, 0.055f, Grey);
        }
        model.Box(0, 0.7f, 0, width, 1, 0.18f, 0.06f, frame);
        model.Box(0, 1.62f, 0, width + 0.06f, 0.14f, 0.24f, 0.05f, Material.Glaze("#ff8a3d"));
        foreach (int side in Sides)
        {
            var lit = Material.Light(side < 0 ? "#7fe3f0" : "#ffe38a", 0.9f);
            float x = side * width / 4;
            // 3 : 2, in bars of light
            for (int bar = 0; bar < 3; bar++)
                model.Box(x, 0.86f + bar * 0.27f, 0.09f, 0.42f, 0.09f, 0.04f, 0.02f, lit);
            // This upper right upright belongs to both digits, which already share the three level
            // bars.
            model.Box(x + 0.165f, 1.13f, 0.09f, 0.09f, 0.36f, 0.04f, 0.02f, lit);
            // Side cancels differently here: on the left it gives x + 0.165, a lower right upright
            // that completes the 3, and on the right x - 0.165, a lower left one that completes
            // the 2.
            model.Box(x - side * 0.165f, 0.86f, 0.09f, 0.09f, 0.36f, 0.04f, 0.02f, lit);
            // Each pass adds one dot of the colon, at 1.05 and then at 1.29.
            model.Ball(0, 1.17f + side * 0.12f, 0.09f, 0.05f, White);
        }
    }

    public static void Podium(Model model, float width, float depth)
    {
        (float Height, Material Medal)[] steps = [(0.42f, Steel), (0.6f, Gold), (0.3f, Material.Glaze("#d98a52"))];
        float step = width / steps.Length;
        foreach ((int i, (float height, Material medal)) in steps.Index())
        {
            // Subtracting 1 centres the row for three steps: at width 3 they stand at -1, 0 and 1.
            // Another number of entries would need another offset.
            float x = (i - 1) * step;
            model.Box(x, 0, 0, step, height, depth, 0.04f, White);
            model.Box(x, height - 0.03f, 0, step + 0.02f, 0.06f, depth + 0.04f, 0.025f, Material.Clay("#ff8a3d"));
            model.Ball(x, height / 2, depth / 2, 0.11f, 0.11f, 0.03f, medal);
        }
        // Set by hand to the gold step: its height of 0.6 plus trim ends at 0.63, so the cup sinks
        // in by 0.01. Raising that step means raising this too.
        using (model.At(0, 0.62f, 0, size: 0.45f))
            Cup(model);
    }

    public static void SquashFloor(Model model, float width, float depth)
    {
        model.Box(0, 0.002f, 0, width, 0.02f, depth, 0.008f, Material.Clay("#8fd0b8"));
        model.Box(0, 0.01f, 0, width, 0.02f, 0.07f, 0.008f, White);
        // Centred at depth / 4 with length depth / 2, so it runs from the cross line to the front
        // edge and leaves the back half undivided.
        model.Box(0, 0.01f, depth / 4, 0.07f, 0.02f, depth / 2, 0.008f, White);
        foreach (int side in Sides)
            model.Box(side * (width / 2 - 0.33f), 0.008f, 0.35f, 0.62f, 0.02f, 0.62f, 0.008f, Material.Clay("#ffb27a"));
    }

    public static void CourtWall(Model model, float width, float depth)
    {
        // The height is fixed at 1.55 and not taken from the caller; the two red lines are on the
        // +z face.
        model.Box(0, 0, 0, width, 1.55f, depth, 0.04f, Material.Clay("#fff1d8"));
        model.Box(0, 0.62f, depth / 2, width, 0.06f, 0.03f, 0.01f, Coral);
        model.Box(0, 1.2f, depth / 2, width, 0.05f, 0.03f, 0.01f, Coral);
    }
}
