/*
 * Turns a place on the floor into a lit colour by arithmetic alone, with no picture stored. A
 * factory converts its colours once and returns a function that FloorRecipe then calls for many
 * places. Such a function mostly divides the place by the size of a piece, takes the floor as the
 * number of the piece and the fraction as the spot within it. The number goes through Hash to vary
 * the tone, the fraction through Edge for tilt and groove, and Lit combines them. The functions
 * keep no state of their own, so neighbouring windows can be baked apart and still match.
 */
namespace Marivos.Workshop;

/// <summary>Floors, painted by the place under each pixel with the light of the models. Places count in cells.</summary>
public static class Floors
{
    /// <summary>
    /// Gives the same value from 0 to 1, both ends included, for the same pair of numbers, so a
    /// piece keeps its tone across pixels and bakes. Callers add offsets such as 40 or 9 to draw
    /// independent values for one piece.
    /// </summary>
    public static float Hash(int x, int y)
    {
        // Products of large or negative numbers overflow and must wrap around, so this needs
        // unchecked arithmetic.
        uint h = (uint)(x * 374761393 + y * 668265263 + 1013);
        h = (h ^ (h >> 13)) * 1274126177u;
        return ((h ^ (h >> 16)) & 0xFFFF) / 65535f;
    }

    /// <summary>
    /// Rises smoothly from 0 at a to 1 at b and stays flat outside; halfway gives 0.25 * 2 = 0.5.
    /// The two limits must differ, or the division has no meaning.
    /// </summary>
    public static float Step(float a, float b, float value)
    {
        value = Math.Clamp((value - a) / (b - a), 0, 1);
        return value * value * (3 - 2 * value);
    }

    /// <summary>
    /// Counts up from the floor, so negative places continue the pattern unbroken: -0.25 gives
    /// 0.75. Rounding can lift a tiny negative value to exactly 1, which callers that index by it
    /// must allow for.
    /// </summary>
    public static float Fract(float value) => value - MathF.Floor(value);

    /// <summary>Lights a spot of a flat floor; tu and tv tilt it, deep darkens a groove.</summary>
    public static Vector3 Lit(Vector3 colour, float tiltAlong = 0, float tiltAside = 0, float deep = 0, float gloss = 0.1f)
    {
        // Without tilt this points straight up as (0, 1, 0); a tilt along of 0.75 gives (0, 0.8,
        // -0.6).
        var n = Vector3.Normalize(new(-tiltAside, 1, -tiltAlong)); // the modelling space looks the other way
        // At deep 1 the last two factors fall to 0.25 and 0.45; at 0 both stay 1.
        return Baker.Lit(colour, gloss, 40, 0.2f, 0, n, 1 - 0.75f * deep, 1 - 0.55f * deep);
    }

    /// <summary>A round edge of width e at both ends of a cell's side; gives tilt and groove.</summary>
    public static (float Tilt, float Deep) Edge(float f, float size, float e)
    {
        // The fraction becomes a distance in cells to the nearer end, so e means the same width
        // whatever the size of the piece.
        float near = MathF.Min(f, 1 - f) * size;
        if (near > e)
            return (0, 0);
        // Runs from 0 where the rounding begins to 1 at the very end. With size 1 and e 0.03, f =
        // 0.01 gives k = 0.67, a tilt of -0.5 and a groove of about 0.36; the far end mirrors the
        // tilt with a plus sign.
        float k = 1 - near / e;
        return ((f < 0.5f ? -1 : 1) * k * 0.75f, k * k * 0.8f);
    }

    public static FloorPaint Planks(string hex, float wide = 0.25f, float length = 2.6f, bool across = false, float gloss = 0.12f)
    {
        var colour = Material.Hex(hex);
        return (along, aside) =>
        {
            // Swapping the place lets the rest work as if planks ran along; the tilts are swapped
            // back when handed to Lit.
            if (across)
                (along, aside) = (aside, along);
            float r = aside / wide;
            int row = (int)MathF.Floor(r);
            // Shifts each row by its own share of a plank, so that the end joints of neighbouring
            // rows don't line up.
            float s = along / length + Hash(row, 5) * 0.97f;
            int part = (int)MathF.Floor(s);
            float tone = 0.90f + 0.17f * Hash(row, part + 40);
            // Noise changes far faster aside than along, which stretches it into streaks that
            // follow the plank. The row number moves the sample, so streaks don't run on into the
            // next row.
            float grain =
                Paint.Noise(new(along * 1.1f + row * 7, aside * 13, 2)) * 0.7f + Paint.Noise(new(along * 4, aside * 34, 6)) * 0.3f;
            var (tiltAside, groove) = Edge(Fract(r), wide, 0.022f);
            var (tiltAlong, otherGroove) = Edge(Fract(s), length, 0.022f);
            // Red and blue move in opposite directions by at most 0.025, making a plank warmer or
            // cooler.
            float red = 1 + 0.05f * (Hash(part, row + 9) - 0.5f);
            return Lit(
                colour * (tone * (0.93f + 0.14f * grain)) * new Vector3(red, 1, 2 - red),
                across ? tiltAside : tiltAlong,
                across ? tiltAlong : tiltAside,
                MathF.Max(groove, otherGroove),
                gloss
            );
        };
    }

    /// <summary>
    /// Square blocks of 0.625 cells (1 / 1.6), each of four strips 0.156 wide, turned a quarter
    /// from block to block.
    /// </summary>
    public static FloorPaint Parquet(string hex)
    {
        var colour = Material.Hex(hex);
        return (along, aside) =>
        {
            int column = (int)MathF.Floor(along * 1.6f);
            int row = (int)MathF.Floor(aside * 1.6f);
            float fu = along * 1.6f - column;
            float fv = aside * 1.6f - row;
            // The lowest bit also alternates properly for negative sums, where a remainder could
            // be -1.
            bool turn = ((column + row) & 1) == 0;
            // From here a runs the length of a strip and b across the four, whichever way the
            // block lies; tilts and grain are turned back below.
            float a = turn ? fu : fv;
            float b = turn ? fv : fu;
            // The limit holds the strip at 3 should rounding bring the fraction up to 1.
            int s = Math.Min(3, (int)(b * 4));
            float tone = 0.91f + 0.14f * Hash(column * 4 + s, row * 3 + (turn ? 50 : 0));
            float grain = Paint.Noise(new((turn ? along : aside) * 2, (turn ? aside : along) * 22, 3));
            var (tb, groove) = Edge(Fract(b * 4), 0.156f, 0.016f);
            var (ta, otherGroove) = Edge(a, 0.625f, 0.016f);
            return Lit(colour * (tone * (0.94f + 0.12f * grain)), turn ? ta : tb, turn ? tb : ta, MathF.Max(groove, otherGroove), 0.34f);
        };
    }

    public static FloorPaint Tiles(string first, string second, float size = 1, float gloss = 0.30f, bool diamond = false)
    {
        var one = Material.Hex(first);
        var other = Material.Hex(second);
        return (along, aside) =>
        {
            // Turns the grid by 45 degrees. Applied twice, this formula gives back the place,
            // which is why the tilts below return to the floor's axes by the same sum and
            // difference.
            if (diamond)
                (along, aside) = ((along + aside) * 0.7071f, (along - aside) * 0.7071f);
            int column = (int)MathF.Floor(along / size);
            int row = (int)MathF.Floor(aside / size);
            float tone = 0.97f + 0.05f * Hash(column, row) + 0.03f * (Paint.Noise(new(along * 3, aside * 3, column * 5 + row)) - 0.5f);
            var (tiltAlong, groove) = Edge(Fract(along / size), size, 0.030f);
            var (tiltAside, otherGroove) = Edge(Fract(aside / size), size, 0.030f);
            if (diamond)
                (tiltAlong, tiltAside) = ((tiltAlong + tiltAside) * 0.7f, (tiltAlong - tiltAside) * 0.7f);
            return Lit(
                (((column + row) & 1) == 0 ? one : other) * tone,
                tiltAlong,
                tiltAside,
                MathF.Max(groove, otherGroove) * 0.8f,
                gloss
            );
        };
    }

    /// <summary>
    /// Pattern 1 gives dots, 2 squares and 3 four-petalled flowers; other numbers leave k at 0 and
    /// so only the first colour.
    /// </summary>
    public static FloorPaint Carpet(string first, string second, int pattern = 1, float size = 0.7f)
    {
        var one = Material.Hex(first);
        var other = Material.Hex(second);
        return (along, aside) =>
        {
            float r = MathF.Floor(aside / size);
            // Odd rows move by half a repeat. Both offsets run from -0.5 to 0.5 around the motif's
            // middle, so the limits below are shares of size, not cells.
            float du = Fract(along / size + ((int)r & 1) * 0.5f) - 0.5f;
            float dv = aside / size - r - 0.5f;
            float k = 0;
            if (pattern == 1)
                k = 1 - Step(0.15f, 0.20f, MathF.Sqrt(du * du + dv * dv));
            if (pattern == 2)
                k = 1 - Step(0.13f, 0.17f, MathF.Max(MathF.Abs(du), MathF.Abs(dv)));
            if (pattern == 3)
            {
                float turn = MathF.Atan2(dv, du);
                float d = MathF.Sqrt(du * du + dv * dv);
                // The radius swells from 0.055 on the axes to 0.11 on the diagonals, which makes
                // the petals; a quarter of the first colour still shows through.
                k = (1 - Step(0.9f, 1.1f, d / (0.055f + 0.055f * MathF.Pow(MathF.Abs(MathF.Cos(turn * 2 + 0.785f * 2)), 3)))) * 0.75f;
            }
            float pile = 0.965f + 0.07f * Paint.Noise(new(along * 9, aside * 9, 1));
            return Lit(Vector3.Lerp(one, other, k) * pile, 0, 0, 0, 0.03f);
        };
    }

    /// <summary>Steel plates with rivets and a tread.</summary>
    public static FloorPaint Plates(string hex)
    {
        var colour = Material.Hex(hex);
        return (along, aside) =>
        {
            int row = (int)MathF.Floor(aside);
            // Plates are two cells long and one wide, with odd rows shifted by one cell.
            float w = along / 2 + (row & 1) * 0.5f;
            int column = (int)MathF.Floor(w);
            float fu = w - column;
            float fv = aside - row;
            var (tiltAlong, groove) = Edge(fu, 2, 0.035f);
            var (tiltAside, otherGroove) = Edge(fv, 1, 0.035f);
            // Folding both distances to the nearer edge lets one rivet, 0.12 cells in from each
            // side, serve all four corners.
            float x = MathF.Min(fu, 1 - fu) * 2 - 0.12f;
            float y = MathF.Min(fv, 1 - fv) - 0.12f;
            float r = MathF.Sqrt(x * x + y * y);
            if (r < 0.045f)
            {
                tiltAlong += x * 9;
                tiltAside += y * 9;
            }
            float a = Fract((along + aside) * 3);
            float b = Fract((along - aside) * 3);
            // Narrow bars on a diagonal grid, in every second square of it. The sum is taken
            // before the bit test, since + binds tighter than &. They only lighten the steel and
            // don't tilt it.
            bool bump =
                MathF.Abs(a - 0.5f) < 0.12f
                && MathF.Abs(b - 0.5f) < 0.34f
                && ((int)MathF.Floor((along + aside) * 3) + (int)MathF.Floor((along - aside) * 3) & 1) == 0;
            return Lit(
                colour * (0.94f + 0.10f * Hash(column, row)) * (bump ? 1.10f : 1),
                tiltAlong,
                tiltAside,
                MathF.Max(groove, otherGroove),
                0.4f
            );
        };
    }

    /// <summary>Little stones laid in waves.</summary>
    public static FloorPaint Waves()
    {
        Vector3 a = Material.Hex("#fff3dc");
        Vector3 b = Material.Hex("#c3e8e0");
        Vector3 colour = Material.Hex("#8fd0cf");
        return (along, aside) =>
        {
            const float s = 0.125f;
            int column = (int)MathF.Floor(along / s);
            int row = (int)MathF.Floor(aside / s);
            float w = Fract((aside + 0.38f * MathF.Sin(along * 1.6f)) / 1.9f);
            // Zero in the middle of a wave and 1 where it meets the next: colour lies inside, b
            // around it, a outermost. The bands cut through stones, whose own tone comes from
            // Hash.
            float k = MathF.Abs(w - 0.5f) * 2;
            var (tiltAlong, groove) = Edge(Fract(along / s), s, 0.016f);
            var (tiltAside, otherGroove) = Edge(Fract(aside / s), s, 0.016f);
            return Lit(
                Vector3.Lerp(Vector3.Lerp(colour, b, Step(0.10f, 0.24f, k)), a, Step(0.40f, 0.54f, k))
                    * (0.95f + 0.08f * Hash(column, row)),
                tiltAlong * 0.5f,
                tiltAside * 0.5f,
                MathF.Max(groove, otherGroove) * 0.35f,
                0.25f
            );
        };
    }

    /// <summary>Soft sports floor: large mats with a speckle.</summary>
    public static FloorPaint Rubber(string first, string second)
    {
        Vector3 one = Material.Hex(first);
        Vector3 other = Material.Hex(second);
        Vector3 dot = Material.Hex("#fff6e0");
        return (along, aside) =>
        {
            int column = (int)MathF.Floor(along / 2);
            int row = (int)MathF.Floor(aside / 2);
            var (tiltAlong, groove) = Edge(Fract(along / 2), 2, 0.03f);
            var (tiltAside, otherGroove) = Edge(Fract(aside / 2), 2, 0.03f);
            // Speckles are tested first and mix from the first colour on both kinds of mat.
            return Lit(
                Paint.Noise(new(along * 17, aside * 17, 4)) > 0.86f ? Vector3.Lerp(one, dot, 0.6f)
                    : (column + row & 1) == 0 ? one
                    : other,
                tiltAlong,
                tiltAside,
                MathF.Max(groove, otherGroove) * 0.6f,
                0.08f
            );
        };
    }
}
