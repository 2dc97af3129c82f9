using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Marivos.Engine;

/// <summary>
/// Tells pixels by how far each is from what its neighbours to the left and above let expect, and red and blue by how far they are off
/// more than green. Soft shades pack to two thirds of their size so. Floors, whose patterns repeat pixel for pixel, pack better plain.
/// </summary>
internal static class PixelPredictor
{
    /// <summary>How it packs is tried with so many pixels from the middle of a bitmap.</summary>
    private const int TrialPixels = 16 << 10;

    /// <summary>As many as a vector holds pixels.</summary>
    private const int RowsAtOnce = 4;

    /// <summary>Puts the green of each pixel in the place of its red and blue, and nothing elsewhere.</summary>
    private static Vector128<byte> GreenOverOthers => Vector128.Create(0xFF01FF01u, 0xFF05FF05, 0xFF09FF09, 0xFF0DFF0D).AsByte();

    private static Vector128<uint> OneRowDown => Vector128.Create(0u, 0, 1, 2);

    /// <summary>Whether a bitmap packs smaller by its differences.</summary>
    public static bool Suits(Bitmap bitmap)
    {
        if (bitmap.Width == 0)
            return false;
        int rows = Math.Min(bitmap.Height, Math.Max(1, TrialPixels / bitmap.Width));
        Span<uint> pixels = MemoryMarshal.Cast<byte, uint>(bitmap.Pixels.AsSpan());
        Span<uint> trial = pixels.Slice((bitmap.Height - rows) / 2 * bitmap.Width, rows * bitmap.Width);
        return PictureFile.PackedLength(Differences(trial, bitmap.Width)) < PictureFile.PackedLength(trial);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static uint[] Differences(ReadOnlySpan<uint> pixels, int width)
    {
        var differences = new uint[pixels.Length];
        ReadOnlySpan<uint> above = new uint[width];
        for (int start = 0; start < pixels.Length; start += width)
        {
            ReadOnlySpan<uint> row = pixels.Slice(start, width);
            Vector128<byte> left = default;
            Vector128<byte> aboveLeft = default;
            for (int x = 0; x < width; x++)
            {
                Vector128<byte> pixel = Load(row[x]);
                Vector128<byte> over = Load(above[x]);
                Vector128<byte> difference = pixel - Expected(left, over, aboveLeft);
                differences[start + x] = Store(difference - Vector128.Shuffle(difference, GreenOverOthers));
                left = pixel;
                aboveLeft = over;
            }
            above = row;
        }
        return differences;
    }

    /// <summary>Turns whole rows of differences back into pixels.</summary>
    /// <param name="above">The row before them, or a clear one.</param>
    public static void Restore(Span<uint> rows, int width, ReadOnlySpan<uint> above)
    {
        while (!rows.IsEmpty)
        {
            Span<uint> some = rows[..Math.Min(rows.Length, RowsAtOnce * width)];
            RestoreAslant(some[..width], Row(some, 1, width), Row(some, 2, width), Row(some, 3, width), above[..width]);
            above = some[^width..];
            rows = rows[some.Length..];
        }
    }

    /// <summary>Nothing if there are not so many.</summary>
    private static Span<uint> Row(Span<uint> rows, int number, int width) =>
        number * width < rows.Length ? rows.Slice(number * width, width) : [];

    /// <summary>
    /// Each pixel needs the one before it, so a single row would keep the processor waiting. Of four rows it does one pixel each at a time,
    /// in every row one further left, where those above are known already.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void RestoreAslant(Span<uint> first, Span<uint> second, Span<uint> third, Span<uint> fourth, ReadOnlySpan<uint> above)
    {
        Vector128<byte> left = default;
        Vector128<byte> aboveLeft = default;
        for (int x = 0; x < above.Length + RowsAtOnce - 1; x++)
        {
            Vector128<byte> difference = Vector128.Create(At(first, x), At(second, x - 1), At(third, x - 2), At(fourth, x - 3)).AsByte();
            Vector128<byte> over = Vector128.Shuffle(left.AsUInt32(), OneRowDown).WithElement(0, At(above, x)).AsByte();
            left = Expected(left, over, aboveLeft) + (difference + Vector128.Shuffle(difference, GreenOverOthers));
            aboveLeft = over;
            Put(left, 0, first, x);
            Put(left, 1, second, x - 1);
            Put(left, 2, third, x - 2);
            Put(left, 3, fourth, x - 3);
        }
    }

    /// <summary>Beside a row all is clear.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static uint At(ReadOnlySpan<uint> row, int x) => (uint)x < (uint)row.Length ? row[x] : 0;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static void Put(Vector128<byte> pixels, int number, Span<uint> row, int x)
    {
        if ((uint)x < (uint)row.Length)
            row[x] = pixels.AsUInt32().GetElement(number);
    }

    /// <summary>As if colours rose evenly, but never beyond both neighbours: left + above - aboveLeft.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector128<byte> Expected(Vector128<byte> left, Vector128<byte> above, Vector128<byte> aboveLeft)
    {
        Vector128<byte> least = Vector128.SubtractSaturate(left, Vector128.SubtractSaturate(aboveLeft, above));
        Vector128<byte> most = Vector128.AddSaturate(left, Vector128.SubtractSaturate(above, aboveLeft));
        return Vector128.Min(Vector128.Max(above, least), most);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector128<byte> Load(uint pixel) => Vector128.CreateScalar(pixel).AsByte();

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static uint Store(Vector128<byte> pixel) => pixel.AsUInt32().ToScalar();
}
