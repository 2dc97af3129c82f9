using System.Runtime.InteropServices;

namespace Marivos.Engine;

/// <summary>Pixels that are painted into: a part of the screen, or of a coarser picture of it.</summary>
internal sealed unsafe class PixelPlane(int width, int height) : IDisposable
{
    private const uint Covered = 0xFF000000;

    // One row more, since a coarse picture is read between its rows.
    private readonly uint* _pixels = (uint*)NativeMemory.AllocZeroed((nuint)(width * (height + 1) + PixelRows.AtATime), sizeof(uint));

    /// <summary>What it shows at the moment.</summary>
    public PixelRect Place { get; private set; } = new(0, 0, width, height);

    public void MoveTo(int left, int top) => Place = new PixelRect(left, top, left + width, top + height);

    public void Fill(Colour colour) => new Span<uint>(_pixels, width * height).Fill(colour.Bits);

    public uint* At(int x, int y) => _pixels + (y - Place.Top) * width + x - Place.Left;

    public Span<uint> Row(int y) => new(At(Place.Left, y), width);

    /// <summary>Of a part of a row, the pixels that are not yet covered, and all between them.</summary>
    public (int From, int To) FindOpen(int y, int from, int to)
    {
        uint* row = At(0, y);
        while (from < to && row[from] >= Covered)
            from++;
        while (from < to && row[to - 1] >= Covered)
            to--;
        return (from, to);
    }

    /// <summary>The same for a rectangle.</summary>
    public PixelRect FindOpen(in PixelRect within)
    {
        var open = new PixelRect(within.Right, within.Bottom, within.Left, within.Top);
        for (int y = within.Top; y < within.Bottom; y++)
        {
            (int from, int to) = FindOpen(y, within.Left, within.Right);
            if (from < to)
                open = new PixelRect(Math.Min(open.Left, from), Math.Min(open.Top, y), Math.Max(open.Right, to), y + 1);
        }
        return open;
    }

    public void Dispose() => NativeMemory.Free(_pixels);
}
