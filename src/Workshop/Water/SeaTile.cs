/*
 * Computes a bitmap of lit waves whose opposite edges meet. Bake first fills an array with the
 * height and foam of every pixel, then makes a second pass that reads neighbouring heights to get
 * slopes and colours; the first pass must be complete before the second begins. Everything that
 * varies with position repeats after one whole tile, and any new term must do so too or a seam
 * will show. Cap is independent of this and paints a single crest of foam.
 */
using System.Runtime.InteropServices;

namespace Marivos.Workshop;

/// <summary>A piece of open sea that fits itself on all sides: little crescent waves, modelled and lit like the clay.</summary>
public sealed class SeaTile : Recipe
{
    private const int Density = 96;
    private const int Width = 16 * Density;
    private const int Height = 10 * Density;

    /// <summary>Pixels for one cell's length of water, across the screen and down it.</summary>
    private static readonly Vector2 Cell = new Vector2(0.7071f, 0.442f) * Density;

    private static readonly Vector3 Deep = Material.Hex("#0a7ba3");
    private static readonly Vector3 Middle = Material.Hex("#1ba6c0");
    private static readonly Vector3 Shallow = Material.Hex("#6fe0d2");
    private static readonly Vector3 White = Material.Hex("#f4fffb");

    public override string Fingerprint() => "sea tile 2";

    /// <summary>The white of one breaking crest.</summary>
    public static Recipe Cap() =>
        new Painting(
            new Vector2(-0.6f, -0.16f),
            new Vector2(0.6f, 0.06f),
            144,
            (x, y) =>
            {
                // Distance from the arc y = -0.3x², so the foam follows a curve. At x = ±0.6 the
                // foam is at most exp(-2.52) = 0.08, below the 0.2 where Soft starts, so it fades
                // out before the picture's sides.
                float off = y + x * x * 0.3f;
                float foam = MathF.Exp(-x * x * 7) * MathF.Exp(-off * off * (off > 0 ? 1500 : 3500));
                return Colour.Of(new Vector3(0.93f, 0.99f, 0.98f), Soft(0.2f, 0.75f, foam));
            }
        );

    public override Bitmap Bake()
    {
        var waves = new (float Height, float Cap)[Width * Height];
        Parallel.For(0, waves.Length, i => waves[i] = Waves(new Vector2((float)(i % Width) / Width, (float)(i / Width) / Height)));
        var bitmap = new Bitmap(Width, Height) { Density = Density };
        Parallel.For(
            0,
            Height,
            y =>
            {
                // Each worker writes only its own row. The cast relies on a Colour being four
                // bytes.
                Span<Colour> row = MemoryMarshal.Cast<byte, Colour>(bitmap.Pixels.AsSpan(y * Width * 4, Width * 4));
                for (int x = 0; x < Width; x++)
                {
                    (float height, float cap) = waves[y * Width + x];
                    // The remainder wraps to the opposite edge: the last column is compared with
                    // column 0 and the last row with row 0.
                    var next = new Vector2(waves[y * Width + (x + 1) % Width].Height, waves[(y + 1) % Height * Width + x].Height);
                    Vector2 slope = (next - new Vector2(height)) * Cell;
                    row[x] = Colour.Of(Water(new Vector2((float)x / Width, (float)y / Height), height, slope, cap));
                }
            }
        );
        return bitmap;
    }

    private static Vector3 Water(Vector2 at, float height, Vector2 slope, float cap)
    {
        var normal = Vector3.Normalize(Vector3.UnitY - (Model.Right * slope.X + new Vector3(0.7071f, 0, 0.7071f) * slope.Y) * 0.16f);
        Vector2 turn = at * MathF.Tau;
        // Whole multiples of a turn keep the patches continuous across the edges.
        float patch = MathF.Sin(turn.X * 3 + MathF.Sin(turn.Y * 2) * 1.4f) * MathF.Sin(turn.Y * 4 + MathF.Sin(turn.X * 2 + 1));
        var colour = Vector3.Lerp(Vector3.Lerp(Deep, Middle, 0.92f + patch * 0.12f), Shallow, Math.Clamp(height * 0.36f, 0, 0.6f));
        colour *= 0.34f + 0.92f * MathF.Max(0, Vector3.Dot(normal, Model.Sun));
        float glint = MathF.Pow(MathF.Max(0, Vector3.Dot(normal, Vector3.Normalize(Model.Sun - Model.Into))), 70);
        colour += new Vector3(1, 0.97f, 0.88f) * (glint * 0.30f);
        // Foam goes on after the lighting, so shade does not darken it, and covers at most 85 per
        // cent.
        return Baker.Film(Vector3.Lerp(colour, White, Soft(0.30f, 0.62f, cap) * 0.85f));
    }

    private static (float Height, float Cap) Waves(Vector2 at)
    {
        // Bends the grid slightly so its rows don't show. The 4 and 3 must stay whole numbers for
        // the tile to repeat.
        at += new Vector2(MathF.Sin(at.Y * MathF.Tau * 4), MathF.Sin(at.X * MathF.Tau * 3)) * new Vector2(0.0097f, 0.008f);
        (float large, float cap) = Crests(at, 14, 24, 3);
        return (large + 0.30f * Crests(at, 33, 52, 11).Height, cap);
    }

    /// <summary>One wave to a cell of a loose grid: soft back, steep front.</summary>
    private static (float Height, float Cap) Crests(Vector2 at, int columns, int rows, int seed)
    {
        // One whole tile is added to keep coordinates positive, since the int casts round towards
        // zero and a negative remainder would pick a wrong cell.
        at = (at + Vector2.One) * new Vector2(columns, rows);
        float highest = 0;
        float cap = 0;
        for (int i = 0; i < 9; i++)
        {
            int x = (int)at.X + i % 3 - 1;
            int y = (int)at.Y + i / 3 - 1;
            // Only the dice use wrapped cells; distances need the unwrapped x and y. That gives a
            // wave crossing the edge the same shape on both sides.
            int column = x % columns;
            int row = y % rows;
            float size = Dice(column + seed * 13, row + 71);
            float along = at.X - (x + 0.2f + 0.6f * Dice(column + seed, row));
            float across = at.Y - (y + 0.2f + 0.6f * Dice(column, row + seed * 5 + 9)) - along * along * (0.55f + 0.4f * size);
            float length = MathF.Exp(-along * along * (13 - 6 * size));
            // The sign of across picks the side: 0.1 in front leaves exp(-1.6) = 0.20 of the
            // height, 0.1 behind still 0.87.
            float height = length * MathF.Exp(-across * across * (across > 0 ? 160 : 14)) * (0.35f + 0.65f * size);
            // Overlapping waves add only 35 per cent of the lower one: 0.8 and 0.4 give 0.94.
            highest = MathF.Max(highest, height) + 0.35f * MathF.Min(highest, height);
            if (size > 0.62f)
                cap = MathF.Max(cap, length * MathF.Exp(-across * across * 620) * (size - 0.4f) * 1.9f);
        }
        return (highest, cap);
    }

    private static float Dice(int x, int y)
    {
        // The same cell must give the same number each time, as neighbouring pixels visit it
        // again. The products may overflow and rely on wrapping. The result runs from 0 to 1
        // inclusive.
        uint bits = (uint)(x * 374761393 + y * 668265263);
        bits = (bits ^ bits >> 13) * 1274126177u;
        return ((bits ^ bits >> 16) & 0xFFFF) / 65535f;
    }

    private static float Soft(float from, float to, float value)
    {
        value = Math.Clamp((value - from) / (to - from), 0, 1);
        return value * value * (3 - 2 * value);
    }
}
