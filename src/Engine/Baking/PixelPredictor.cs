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

    /// <summary>Puts the green of a pixel in the place of its red and blue, and nothing elsewhere.</summary>
    private static Vector128<byte> GreenOverOthers => Vector128.Create(0xFF01FF01u).AsByte();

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

    /// <summary>Turns a row of differences back into pixels.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Restore(Span<uint> row, ReadOnlySpan<uint> above)
    {
        Vector128<byte> left = default;
        Vector128<byte> aboveLeft = default;
        for (int x = 0; x < row.Length; x++)
        {
            Vector128<byte> difference = Load(row[x]);
            Vector128<byte> over = Load(above[x]);
            left = Expected(left, over, aboveLeft) + difference + Vector128.Shuffle(difference, GreenOverOthers);
            aboveLeft = over;
            row[x] = Store(left);
        }
    }

    /// <summary>As if colours rose evenly, but never beyond both neighbours: left + above - aboveLeft, which can't overflow so.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector128<byte> Expected(Vector128<byte> left, Vector128<byte> above, Vector128<byte> aboveLeft)
    {
        Vector128<byte> least = Vector128.Min(left, above);
        Vector128<byte> most = Vector128.Max(left, above);
        return least + most - Vector128.Min(Vector128.Max(aboveLeft, least), most);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector128<byte> Load(uint pixel) => Vector128.CreateScalar(pixel).AsByte();

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static uint Store(Vector128<byte> pixel) => pixel.AsUInt32().ToScalar();
}
