/*
 * Carries a bitmap's measures without its pixels, and derives from them where the picture lies
 * around its hanging point. Write and Read share one layout of nine four-byte numbers, 36 bytes in
 * all, so a change of order or type in one must be made in the other.
 */
using System.Runtime.InteropServices;

namespace Marivos.Engine;

/// <summary>All of a <see cref="Bitmap"/> but its pixels, as it stands before them in a file.</summary>
internal readonly record struct BitmapHead(int Width, int Height, Vector2 Origin, float Density, Edges Edges)
{
    public BitmapHead(Bitmap bitmap)
        : this(bitmap.Width, bitmap.Height, bitmap.Origin, bitmap.Density, bitmap.Edges) { }

    public bool IsEmpty => Width == 0 || Height == 0;
    public Vector2 Pixels => new(Width, Height);

    /// <summary>In units.</summary>
    public Vector2 Size => Pixels / Density;
    /// <summary>
    /// Origin counts down from the top, the pivot up from the bottom: 100 by 50 with origin (50,
    /// 10) gives (0.5, 0.8). An empty picture would divide by zero.
    /// </summary>
    public Vector2 Pivot => IsEmpty ? default : new Vector2(Origin.X / Width, 1 - Origin.Y / Height);

    /// <summary>In units, around the point that it hangs on.</summary>
    public Area Area => Area.Between(-Pivot * Size, (Vector2.One - Pivot) * Size);

    /// <exception cref="InvalidDataException">It claims more pixels than there can be.</exception>
    public static BitmapHead Read(Stream file, long mostPixels)
    {
        Span<int> numbers = stackalloc int[9];
        file.ReadExactly(MemoryMarshal.AsBytes(numbers));
        (int width, int height) = (numbers[0], numbers[1]);
        // Multiplied as longs, so huge sides can't wrap around and pass. A side of zero counts as
        // one: 0 by 5000 is measured as 5000.
        if (width < 0 || height < 0 || Math.Max(width, 1L) * Math.Max(height, 1L) > mostPixels)
            throw new InvalidDataException($"No picture measures {width} by {height}");
        // Takes the same bits as floats, without converting their values.
        ReadOnlySpan<float> lengths = MemoryMarshal.Cast<int, float>(numbers[2..5]);
        var edges = new Edges(numbers[5], numbers[6], numbers[7], numbers[8]);
        return new BitmapHead(width, height, new Vector2(lengths[0], lengths[1]), lengths[2], edges);
    }

    public void Write(BinaryWriter writer)
    {
        writer.Write(Width);
        writer.Write(Height);
        foreach (float number in (ReadOnlySpan<float>)[Origin.X, Origin.Y, Density])
            writer.Write(number);
        foreach (int edge in (ReadOnlySpan<int>)[Edges.Left, Edges.Top, Edges.Right, Edges.Bottom])
            writer.Write(edge);
    }
}
