/*
 * Composes the floors and rugs on offer out of the helpers in Floors. Some methods make a ground
 * paint; the extension methods wrap a paint in another that decides place by place whether to draw
 * its own motif or ask the one beneath. Chained calls therefore stack, with the last one on top,
 * and the lower paint runs only where the upper leaves it bare. Sizes and middles are in the same
 * cells as the place, which passes down unchanged.
 */
using static Marivos.Workshop.Floors;

namespace Marivos.Workshop;

/// <summary>The floors and rugs that a player can choose. Paints are laid over each other like the real thing.</summary>
public static class Patterns
{
    /// <summary>
    /// Pattern 0 draws no motif, so the second colour has no effect.
    /// </summary>
    public static FloorPaint Plain(string hex) => Carpet(hex, hex, 0);

    public static FloorPaint Stripes(float width, params string[] colours)
    {
        Vector3[] linear = [.. colours.Select(Material.Hex)];
        return (along, aside) =>
        {
            (float tilt, float groove) = Edge(Fract(along / width), width, 0.025f);
            // One repeat spans all colours: with width 0.5 and three of them, 1.2 along gives 0.8
            // of a repeat and index 2. The remainder catches a fraction rounded up to 1. At least
            // one colour is needed, or it divides by zero.
            return Lit(
                linear[(int)(Fract(along / width / linear.Length) * linear.Length) % linear.Length] * Pile(along, aside),
                tilt * 0.5f,
                0,
                groove * 0.3f
            );
        };
    }

    public static FloorPaint Waves(string ground, string pale, string deep, float apart = 1.5f)
    {
        Vector3 between = Material.Hex(ground);
        Vector3 shore = Material.Hex(pale);
        Vector3 middle = Material.Hex(deep);
        return (along, aside) =>
        {
            // Zero in the middle of a wave, 1 between two. Sway and wavelength both scale with
            // apart, so the shape stays the same at any size.
            float away = MathF.Abs(Fract((aside + apart * 0.18f * MathF.Sin(along * 3.2f / apart)) / apart) - 0.5f) * 2;
            (float tiltAlong, float groove) = Edge(Fract(along * 4), 0.25f, 0.018f);
            (float tiltAside, float otherGroove) = Edge(Fract(aside * 4), 0.25f, 0.018f);
            // Deep up to 0.18, pale from 0.24 to 0.50, ground from 0.56, with soft passages
            // between.
            Vector3 colour = Vector3.Lerp(Vector3.Lerp(middle, shore, Step(0.18f, 0.24f, away)), between, Step(0.50f, 0.56f, away));
            return Lit(colour * Pile(along, aside), tiltAlong * 0.4f, tiltAside * 0.4f, MathF.Max(groove, otherGroove) * 0.3f, 0.3f);
        };
    }

    public static FloorPaint Herringbone(string hex)
    {
        Vector3 wood = Material.Hex(hex);
        return (along, aside) =>
        {
            int row = (int)MathF.Floor(aside / 0.7f);
            // The added zigzag runs between 0 and 0.7 and turns at each row's edge, so boards
            // slant 45 degrees one way, then the other, and meet at the seam.
            float slanted = (along + MathF.Abs(Fract(aside / 1.4f) - 0.5f) * 1.4f) / 0.3f;
            (float tilt, float groove) = Edge(Fract(slanted), 0.3f, 0.025f);
            (float tiltAside, float seam) = Edge(Fract(aside / 0.7f), 0.7f, 0.015f);
            return Lit(
                wood * (0.86f + 0.1f * (row & 1) + 0.14f * Hash((int)MathF.Floor(slanted), row)),
                tilt,
                tiltAside,
                MathF.Max(groove, seam),
                0.34f
            );
        };
    }

    /// <summary>Round things strewn over a floor: pebbles when they are large, confetti when they are small.</summary>
    public static FloorPaint Strewn(this FloorPaint under, float apart, float radius, params string[] colours)
    {
        Vector3[] linear = [.. colours.Select(Material.Hex)];
        return (along, aside) =>
        {
            // Space is cut into squares holding one thing each, and a shift per row hides the
            // columns.
            int row = (int)MathF.Floor(aside / apart);
            float shifted = along / apart + Hash(row, 3);
            int column = (int)MathF.Floor(shifted);
            float size = radius / apart * (0.75f + 0.25f * Hash(column, row + 7));
            // Keeps the circle within its square, since neighbouring squares aren't looked at.
            // With radius 0.2 and apart 1 the middle stays between 0.2 and 0.8; radius must not
            // exceed half of apart.
            Vector2 middle = new Vector2(size) + new Vector2(Hash(column, row), Hash(row + 31, column)) * (1 - 2 * size);
            Vector2 off = (new Vector2(Fract(shifted), Fract(aside / apart)) - middle) / size;
            if (off.LengthSquared() >= 1)
                return under(along, aside);
            // The offset, 0 in the middle and 1 at the rim, doubles as the tilt and rounds the
            // thing like a dome.
            return Lit(linear[(int)(Hash(column + 11, row) * 97) % linear.Length], off.X * 0.45f, off.Y * 0.45f, 0, 0.3f);
        };
    }

    /// <summary>An emblem again and again, upright for the viewer, in its own colours or in one.</summary>
    public static FloorPaint Repeating(this FloorPaint under, Emblem emblem, float apart, float radius, string? hex = null)
    {
        Vector3? dye = hex == null ? null : Material.Hex(hex);
        return (along, aside) =>
        {
            // Measured in cells from the middle of the repeat; divided by radius, it reaches the
            // emblem with length 1 at that radius.
            var off = new Vector2(Fract(along / apart) - 0.5f, Fract(aside / apart) - 0.5f) * apart;
            return emblem.ColourAt(Upright(off / radius)) is { } colour ? Lit((dye ?? colour) * Pile(along, aside)) : under(along, aside);
        };
    }

    /// <summary>
    /// A single emblem around middle; where it has no colour, the paint beneath shows.
    /// </summary>
    public static FloorPaint Inlaid(this FloorPaint under, Emblem emblem, Vector2 middle, float radius) =>
        (along, aside) =>
            emblem.ColourAt(Upright((new Vector2(along, aside) - middle) / radius)) is { } colour
                ? Lit(colour * Pile(along, aside))
                : under(along, aside);

    /// <summary>Bands from the edge inward, each of the same width.</summary>
    public static FloorPaint Bordered(this FloorPaint field, Vector2 size, float width, params string[] bands) =>
        Banded(field, width, bands, at => MathF.Min(MathF.Min(at.X, size.X - at.X), MathF.Min(at.Y, size.Y - at.Y)));

    /// <summary>
    /// Measures inward from the largest circle that fits the size; places outside it count as the
    /// edge and take the first band.
    /// </summary>
    public static FloorPaint Ringed(this FloorPaint field, Vector2 size, float width, params string[] bands) =>
        Banded(field, width, bands, at => MathF.Min(size.X, size.Y) / 2 - Vector2.Distance(at, size / 2));

    /// <summary>Another paint within a circle.</summary>
    public static FloorPaint Disc(this FloorPaint under, Vector2 middle, float radius, FloorPaint disc) =>
        (along, aside) => Vector2.Distance(new Vector2(along, aside), middle) < radius ? disc(along, aside) : under(along, aside);

    private static FloorPaint Banded(FloorPaint field, float width, string[] bands, Func<Vector2, float> inside)
    {
        Vector3[] linear = [.. bands.Select(Material.Hex)];
        return (along, aside) =>
        {
            // Distance inward from the edge, with places beyond it held at 0.
            float far = MathF.Max(0, inside(new Vector2(along, aside)));
            // With width 0.1 and three bands, 0.25 takes the last band and 0.35 the field. The
            // minimum guards against the division rounding up to the band count; without bands
            // only the field is painted. The groove fades out within 0.05 cells of the edge.
            return far >= width * linear.Length
                ? field(along, aside)
                : Lit(linear[Math.Min(linear.Length - 1, (int)(far / width))] * Pile(along, aside), 0, 0, 0.5f * (1 - Step(0, 0.05f, far)));
        };
    }

    /// <summary>
    /// Turns by 45 degrees without changing lengths, so a radius still holds: (1, 0) becomes
    /// (0.7071, 0.7071).
    /// </summary>
    private static Vector2 Upright(Vector2 off) => new Vector2(off.X - off.Y, off.X + off.Y) * 0.7071f;

    /// <summary>
    /// The same noise at the same scale as in Carpet, so a motif laid on a carpet carries on its
    /// pile.
    /// </summary>
    private static float Pile(float along, float aside) => 0.965f + 0.07f * Paint.Noise(new Vector3(along * 9, aside * 9, 1));
}
