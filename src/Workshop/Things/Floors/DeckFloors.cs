/*
 * Computes floor colours point by point, mostly as FloorPaint functions that take a position along
 * and aside and give back a lit colour. The outer method converts its colour strings once and the
 * returned function reuses them for each point it is asked about. Inside, tests run from special
 * marks to plain ground and the first match wins, so their order is part of the pattern. Some
 * paints wrap another one and fall back to it where they have nothing to draw. Medallion and
 * Compass instead colour a single point, given as an offset from their centre, and Star turns
 * Medallion into a paint.
 */
namespace Marivos.Workshop;

/// <summary>Floors that are laid out for one place: avenues, courts and round carpets.</summary>
public static class DeckFloors
{
    /// <summary>The avenue: cream stone at both sides, gold line, red cloth with a diamond in each second cell.</summary>
    public static FloorPaint Avenue(float from, float to)
    {
        var stone = Floors.Tiles("#fbe8c8", "#f3d9b0", 0.5f, 0.3f);
        Vector3 red = Material.Hex("#bf4550");
        Vector3 dark = Material.Hex("#a83744");
        Vector3 gold = Material.Hex("#f0b653");
        return (along, aside) =>
        {
            // Distance to the nearer long edge. It is negative outside from and to, so such points
            // get stone as well.
            float side = MathF.Min(aside - from, to - aside);
            float mid = MathF.Abs(aside - (from + to) / 2);
            if (side < 0.95f)
                return stone(along, aside);
            float e = side - 0.95f;
            // A small slope where the carpet begins: t falls from 1 to 0 over 0.05, and half way,
            // at e = 0.025, it is 0.5 with a shade of 0.2. Beyond the middle t changes sign,
            // because the other edge slopes the opposite way.
            var (t, d) = e < 0.05f ? (1 - e / 0.05f, 0.4f * (1 - e / 0.05f)) : (0, 0);
            if (aside > (from + to) / 2)
                t = -t;
            if (e < 0.11f || e is > 0.20f and < 0.25f)
                return Floors.Lit(gold, 0, -t * 0.6f, d, 0.25f);
            // Along the avenue the pattern repeats every 3. q is 0 in the middle of a repeat and
            // 1.5 at its ends, so k, the larger of q and mid, draws nested squares round the
            // middle, while o draws a small one where two repeats meet.
            float q = MathF.Abs(Floors.Fract(along / 3) - 0.5f) * 3;
            float k = MathF.Max(q, mid);
            float o = MathF.Max(MathF.Abs(q - 1.5f), mid);
            // Read from the inside out: q = 0.3 and mid = 0.45 give k = 0.45, which is the outer
            // gold frame. The thin dark line near mid 0.95 comes after the squares and never
            // covers them.
            var colour =
                k < 0.16f ? gold
                : k < 0.40f ? dark
                : k < 0.47f ? gold
                : k < 0.62f ? red
                : o < 0.11f ? gold
                : mid is > 0.92f and < 0.97f ? dark
                : red;
            float pile = 0.965f + 0.07f * Paint.Noise(new(along * 9, aside * 9, 1));
            return Floors.Lit(colour * pile, 0, 0, 0, 0.04f);
        };
    }

    /// <summary>The engine room: plates, a yellow line along the walls and a great gear let into the middle.</summary>
    public static FloorPaint EngineRoom(string hex)
    {
        var plates = Floors.Plates(hex);
        Vector3 yellow = Material.Hex("#f6b93a");
        Vector3 dark = Material.Hex("#6b5a4c");
        Vector3 brass = Material.Hex("#e0a24c");
        Vector3 red = Material.Hex("#b5483c");
        return (along, aside) =>
        {
            // The room is fixed at 14 by 10 here; this is the distance to the nearest wall, and
            // the yellow line lies between 0.34 and 0.46 from it.
            float side = MathF.Min(MathF.Min(along, 14 - along), MathF.Min(aside, 10 - aside));
            if (side is > 0.34f and < 0.46f)
                return Floors.Lit(yellow, 0, 0, 0, 0.2f);
            float x = along - 7.2f;
            float y = aside - 3.1f;
            float r = MathF.Sqrt(x * x + y * y);
            // The angle is counted in teeth, 14 to a full turn. The cosine in the next step peaks
            // once per tooth, which moves the rim between 1.55 in the gaps and 1.75 on the teeth.
            float a = MathF.Atan2(y, x) / MathF.Tau * 14;
            float rim = 1.55f + 0.20f * Floors.Step(-0.25f, 0.25f, MathF.Cos(a * MathF.Tau));
            if (r > rim)
                return plates(along, aside);
            // The red windows rescale the angle to five per turn and fill about two thirds of each
            // fifth. Whole numbers of teeth and windows are needed, or a seam shows where Atan2
            // jumps from half a turn to minus half.
            return Floors.Lit(
                r > rim - 0.07f ? dark
                    : r is > 1.28f and < 1.36f ? dark
                    : r > 0.62f && r < 1.1f && MathF.Abs(Floors.Fract(a * 5 / 14f) - 0.5f) < 0.33f ? red
                    : r < 0.28f ? dark
                    : brass,
                0,
                0,
                0,
                0.45f
            );
        };
    }

    public static FloorPaint Grating(string hex, float from = 0, float to = 0)
    {
        Vector3 colour = Material.Hex(hex);
        Vector3 yellow = Material.Hex("#ffc23a");
        return (along, aside) =>
        {
            // With the default from and to, both 0, the next test fails and the grating has no
            // border. Otherwise the outer 0.30 is solid, with slanting yellow stripes between 0.08
            // and 0.24.
            float side = MathF.Min(aside - from, to - aside);
            if (to > from && side < 0.30f)
                return Floors.Lit(
                    side is > 0.08f and < 0.24f
                        ? Floors.Fract((along + aside) * 1.2f) < 0.5f
                            ? yellow
                            : colour * 0.5f
                        : colour * 0.9f,
                    0,
                    0,
                    0,
                    0.2f
                );
            float a = Floors.Fract(along * 4);
            float b = Floors.Fract(aside * 4);
            // Four bars to a unit both ways, each 0.36 of a cell or 0.09 wide. A point is a hole
            // only if it misses the bars in both directions.
            bool bar = a < 0.36f || b < 0.36f;
            return Floors.Lit(bar ? colour * 1.25f : colour * 0.45f, 0, 0, bar ? 0 : 0.4f, 0.3f);
        };
    }

    /// <summary>A part of the hold with a line painted round it.</summary>
    public static FloorPaint Bay(FloorPaint floor, CellBox box, string line)
    {
        Vector3 paint = Material.Hex(line);
        return (along, aside) =>
        {
            var cell = new Vector2(along, aside);
            // Per axis the distance to the nearer side of the box, negative outside it. The
            // smaller of the two therefore places the line just within the box and leaves points
            // outside to the floor.
            Vector2 inside = Vector2.Min(cell - box.Low, box.High - cell);
            return MathF.Min(inside.X, inside.Y) is > 0.12f and < 0.26f ? Floors.Lit(paint, 0, 0, 0, 0.2f) : floor(along, aside);
        };
    }

    /// <summary>A round carpet let into another floor.</summary>
    public static FloorPaint Star(FloorPaint under, CellBox box, string dark, string light) =>
        (along, aside) =>
        {
            Vector2 off = new Vector2(along, aside) - box.Middle;
            // Only the X size sets the radius, so a box that is smaller in Y would be overrun by
            // the circle. The Vector3.One handed on is Medallion's answer for points outside its
            // circle, which the length test already sends to the floor beneath.
            float radius = box.Size.X / 2;
            return off.LengthSquared() < radius * radius ? Medallion(off.X, off.Y, radius, dark, light, Vector3.One) : under(along, aside);
        };

    /// <summary>Painted on the planks: a frame, and at each end a triangle of three fields that points to the middle.</summary>
    public static FloorPaint Shuffleboard(FloorPaint planks, CellBox box)
    {
        const float line = 0.035f;
        const float foot = 0.6f;
        const float length = 2.4f;
        Vector3 white = Material.Hex("#fffaf0");
        Vector3[] fields = [Material.Hex("#5fa8c9"), Material.Hex("#f2b84a"), Material.Hex("#ef7a62")];
        return (along, aside) =>
        {
            Vector3 wood = planks(along, aside);
            var cell = new Vector2(along, aside);
            // Distances to the nearer end and the nearer side. Using the nearer end draws both
            // triangles with one calculation. Points outside the box come out negative and would
            // count as frame, so the paint belongs inside its box.
            Vector2 edge = Vector2.Min(cell - box.Low, box.High - cell);
            float off = MathF.Abs(aside - box.Middle.Y);
            // Runs from 0 at the triangle's base, 0.6 from the end, to 1 at its tip, 3.0 from the
            // end. For a box 2 across, the point 1.8 from the end has into = 0.5 and half = 0.35.
            float into = (edge.X - foot) / length;
            float half = (box.Size.Y / 2 - 0.3f) * (1 - into);
            bool isFrame = MathF.Min(edge.X, edge.Y) < line * 2;
            bool isInside = into > 0 && off < half;
            bool isRim = into is > 0 and < 1 && MathF.Abs(off - half) < line;
            // The distance to the nearest third, turned back into floor units so that this line is
            // as thick as the others.
            bool isStep = isInside && MathF.Abs(into * 3 - MathF.Round(into * 3)) * length / 3 < line;
            if (isFrame || isRim || isStep)
                return Vector3.Lerp(wood, Floors.Lit(white), 0.85f);
            // Inside the triangle into is below 1, since half reaches 0 at the tip, so the index
            // is 0, 1 or 2; this needs a box more than 0.6 across. Blending at 0.7 lets the grain
            // show through.
            return isInside ? Vector3.Lerp(wood, Floors.Lit(fields[(int)(into * 3)]), 0.7f) : wood;
        };
    }

    /// <summary>A carpet with an anchor in every second field, gold on its colour, and a band along both sides.</summary>
    public static FloorPaint Anchors(string hex, string field, string gold, float from, float to)
    {
        Vector3 a = Material.Hex(hex);
        Vector3 b = Material.Hex(field);
        Vector3 g = Material.Hex(gold);
        return (along, aside) =>
        {
            float side = MathF.Min(aside - from, to - aside);
            float pile = 0.965f + 0.07f * Paint.Noise(new(along * 9, aside * 9, 1));
            if (side < 0.34f)
                return Floors.Lit((side is > 0.10f and < 0.22f ? g : b) * pile, 0, 0, 0, 0.05f);
            float s = 1.45f;
            float r = MathF.Floor((aside - from) / s);
            // Odd rows shift by half a field, so the anchors stand like bricks. x and y are
            // measured from the field's middle and run from -0.725 to 0.725.
            float x = (Floors.Fract(along / s + ((int)r & 1) * 0.5f) - 0.5f) * s;
            float y = (Floors.Fract((aside - from) / s) - 0.5f) * s;
            // seen from the corner of the ship upright means along both axes
            float p = (x - y) * 0.7071f;
            // A turn by 45 degrees, 0.7071 being one over the square root of 2: x = y = 0.1 gives
            // p = 0 and q = 0.141, straight up the anchor.
            float q = (x + y) * 0.7071f;
            const float t = 0.045f;
            // Four strokes: the shank, the crossbar at q = 0.16, the ring round q = 0.30 and the
            // arc of the arms, kept only below -0.06. The ring and arc touch the shank's ends, so
            // moving one means moving the others.
            bool anchor =
                MathF.Abs(p) < t && q is > -0.30f and < 0.24f
                || MathF.Abs(q - 0.16f) < t && MathF.Abs(p) < 0.15f
                || MathF.Abs(MathF.Sqrt(p * p + (q - 0.30f) * (q - 0.30f)) - 0.075f) < 0.032f
                || q < -0.06f && MathF.Abs(MathF.Sqrt(p * p + (q + 0.04f) * (q + 0.04f)) - 0.27f) < t;
            return Floors.Lit((anchor ? g : a) * pile, 0, 0, 0, 0.05f);
        };
    }

    /// <summary>White marble: quiet slabs, a double gold line along the edges and gold stars down the middle.</summary>
    public static FloorPaint GoldMarble(Vector2 low, Vector2 high)
    {
        Vector3 white = Material.Hex("#fff6ee");
        Vector3 rose = Material.Hex("#f6e2da");
        Vector3 vein = Material.Hex("#dcc3c2");
        Vector3 gold = Material.Hex("#e6ae56");
        Vector3 wine = Material.Hex("#a04a5c");
        // True if the floor is longer in X; a square floor counts as long in Y. The function below
        // calls its first coordinate u because this name is taken.
        bool along = high.X - low.X > high.Y - low.Y;
        return (u, aside) =>
        {
            float side = MathF.Min(MathF.Min(aside - low.Y, high.Y - aside), MathF.Min(u - low.X, high.X - u));
            if (side is > 0.30f and < 0.38f or > 0.50f and < 0.54f)
                return Floors.Lit(gold, 0, 0, 0, 0.4f);
            // a star every four cells on the long axis
            float p = along ? u - low.X : aside - low.Y;
            // Distance from the centre line, while p runs down the long axis. With a period of 4
            // the stars are centred at p = 2, 6, 10 and so on, and only floors longer than 20 get
            // them.
            float q = along ? aside - (low.Y + high.Y) / 2 : u - (low.X + high.X) / 2;
            float x = (Floors.Fract(p / 4) - 0.5f) * 4;
            float d = MathF.Sqrt(x * x + q * q);
            if (d < 0.78f && MathF.Max(high.X - low.X, high.Y - low.Y) > 20)
            {
                float a = MathF.Atan2(q, x) / MathF.Tau * 8;
                // 0 on the axis of a point of the star and 1 half way to the next, which pulls its
                // outline from 0.66 in to about 0.18. The two sides of a point get gold and wine,
                // so it looks folded.
                float f = MathF.Abs(Floors.Fract(a + 0.5f) - 0.5f) * 2;
                if (d > 0.70f)
                    return Floors.Lit(gold, 0, 0, 0, 0.4f);
                return Floors.Lit(d < 0.66f * (1 - f * 0.72f) ? (Floors.Fract(a + 0.5f) < 0.5f ? gold : wine) : white, 0, 0, 0, 0.4f);
            }
            int column = (int)MathF.Floor(u / 1.25f);
            int row = (int)MathF.Floor(aside / 1.25f);
            var (tiltAlong, groove) = Floors.Edge(Floors.Fract(u / 1.25f), 1.25f, 0.022f);
            var (tiltAside, otherGroove) = Floors.Edge(Floors.Fract(aside / 1.25f), 1.25f, 0.022f);
            // The first noise is shifted for each slab, so that veins break off at the joints; the
            // finer one runs on across them.
            float n =
                Paint.Noise(new(u * 1.1f + column * 9, aside * 1.1f + row * 5, 3)) + 0.4f * Paint.Noise(new(u * 3.1f, aside * 3.1f, 8));
            // A vein appears where the noise comes within 0.05 of 0.7 and fades to either side,
            // which turns a smooth field into thin lines.
            float k = 1 - Floors.Step(0, 0.05f, MathF.Abs(n - 0.7f));
            // The sum is taken before the &, so slabs alternate like a chessboard, and the parity
            // also holds for negative columns and rows.
            return Floors.Lit(
                Vector3.Lerp((column + row & 1) == 0 ? white : rose, vein, k * 0.45f),
                tiltAlong * 0.6f,
                tiltAside * 0.6f,
                MathF.Max(groove, otherGroove) * 0.4f,
                0.45f
            );
        };
    }

    /// <summary>The sports hall: maple with the lines of a small court before the squash boxes.</summary>
    public static FloorPaint Court()
    {
        var maple = Floors.Planks("#ecbd7c", 0.22f, 2.8f, false, 0.4f);
        Vector3 white = Material.Hex("#fffaf0");
        Vector3 blue = Material.Hex("#7fa8d6");
        Vector3 orange = Material.Hex("#efa468");
        return (along, aside) =>
        {
            // The offsets are taken from the middle of the court's near edge, the point the large
            // arc is drawn round.
            float x = along - 3.2f;
            float y = aside - 0.55f;
            float r = MathF.Sqrt(x * x + y * y);
            if (along is > 0.3f and < 6.1f && aside is > 0.3f and < 4.9f)
            {
                // White lines: the four borders, the arc of radius 2.5, and the lane 0.9 to either
                // side of the middle, closed at y = 2.1. They are tested first so that they lie
                // over the orange and blue.
                if (
                    along < 0.38f
                    || along > 6.02f
                    || aside < 0.38f
                    || aside > 4.82f
                    || MathF.Abs(r - 2.5f) < 0.045f
                    || MathF.Abs(x) < 0.9f && (MathF.Abs(MathF.Abs(x) - 0.86f) < 0.045f && y < 2.1f || MathF.Abs(y - 2.1f) < 0.045f)
                )
                    return Floors.Lit(white, 0, 0, 0, 0.3f);
                return Floors.Lit(MathF.Abs(x) < 0.9f && y < 2.1f ? orange : blue, 0, 0, 0, 0.2f)
                    * (0.97f + 0.06f * Paint.Noise(new(along * 3, aside * 3, 2)));
            }
            return maple(along, aside);
        };
    }

    /// <summary>A round carpet let into the floor: rings, a star and eight small lights.</summary>
    public static Vector3 Medallion(float along, float aside, float r, string dark, string light, Vector3 under)
    {
        // Scaled so that 1 is the rim; the limits below are fractions of the radius and the
        // pattern grows with r.
        float d = MathF.Sqrt(along * along + aside * aside) / r;
        if (d > 1)
            return under;
        Vector3 a = Material.Hex(dark);
        Vector3 b = Material.Hex(light);
        Vector3 gold = Material.Hex("#f0b653");
        Vector3 cream = Material.Hex("#fff3dc");
        float w = MathF.Atan2(aside, along) / MathF.Tau * 8;
        // 0 on the axis of one of eight points and 1 between two. It shapes the star and also
        // places the eight small gold fields, which lie on the same axes.
        float f = MathF.Abs(Floors.Fract(w + 0.5f) - 0.5f) * 2;
        // The gold ring from 0.70 to 0.74 has to come before the star, and the star before the
        // plain ground.
        return Floors.Lit(
            d > 0.94f ? gold
                : d > 0.90f ? cream
                : d is > 0.70f and < 0.74f ? gold
                : d > 0.74f ? (f < 0.35f && d is > 0.78f and < 0.86f ? gold : b)
                : d < 0.62f * (1 - f * 0.75f) ? (Floors.Fract(w + 0.5f) < 0.5f ? gold : cream)
                : a,
            0,
            0,
            0,
            0.12f
        );
    }

    /// <summary>Hall floor with a compass star.</summary>
    public static Vector3 Compass(float along, float aside, float r, Vector3 under)
    {
        float d = MathF.Sqrt(along * along + aside * aside) / r;
        if (d > 1)
            return under;
        Vector3 blue = Material.Hex("#2f6fa8");
        Vector3 light = Material.Hex("#8fcbe6");
        Vector3 gold = Material.Hex("#f0b653");
        Vector3 cream = Material.Hex("#fff3dc");
        float a = MathF.Atan2(aside, along) / MathF.Tau * 8;
        float f = MathF.Abs(Floors.Fract(a + 0.5f) - 0.5f) * 2;
        // The nearest of the eight points, even ones being long. Adding 8 after the remainder
        // keeps it positive: -3 becomes 5, a short point. Both -4 and 4 come out even, so the
        // point at the angle's seam is drawn whole.
        bool big = (((int)MathF.Round(a) % 8 + 8) & 1) == 0;
        float star = (big ? 0.82f : 0.55f) * (1 - f * 0.8f);
        // The star is tested before the light ring, so the long points cross it, and the centre
        // within 0.1 stays a plain gold disc.
        var colour =
            d > 0.94f ? gold
            : d > 0.90f ? cream
            : d < star && d > 0.1f ? (Floors.Fract(a + 0.5f) < 0.5f ? gold : cream)
            : d <= 0.1f ? gold
            : d > 0.60f && d < 0.63f ? light
            : blue;
        return Floors.Lit(colour, 0, 0, 0, 0.15f);
    }
}
