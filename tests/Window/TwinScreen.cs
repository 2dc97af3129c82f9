using System.Runtime.InteropServices;
using Marivos.Desktop;
using Raylib_cs;

namespace Marivos.Tests;

/// <summary>A window that is drawn as on a graphics card, and beside it what the processor paints of the same frame.</summary>
internal sealed unsafe class TwinScreen : IScreen, IDisposable
{
    private readonly DesktopScreen _window = new("Marivos", 1280, 720, hasCard: true);
    private readonly FramePainter _painter = new();

    public int Width => _window.Width;
    public int Height => _window.Height;
    public int AtlasSize => _window.AtlasSize;

    public bool GrowAtlas(int width, int height) => _window.GrowAtlas(width, height) && _painter.GrowAtlas(width, height);

    public void Write(int level, int x, int y, int width, int height, ReadOnlySpan<uint> rgba)
    {
        _window.Write(level, x, y, width, height, rgba);
        _painter.Write(level, x, y, width, height, rgba);
    }

    /// <summary>Only <see cref="Difference"/> looks.</summary>
    public void Show(Frame frame) { }

    /// <summary>Of the two pictures: the mean of all colours, from 0 to 255, and the greatest among squares of so many pixels.</summary>
    public (double Mean, double Greatest) Difference(Frame frame, int square)
    {
        _window.Render(frame);
        byte* drawn = Rlgl.ReadScreenPixels(Width, Height);
        ReadOnlySpan<byte> painted = MemoryMarshal.AsBytes(_painter.Paint(frame, Width, Height));
        double sum = 0;
        double greatest = 0;
        for (int top = 0; top + square <= Height; top += square)
        for (int left = 0; left + square <= Width; left += square)
        {
            double difference = DifferenceWithin(left, top, square, drawn, painted);
            sum += difference;
            greatest = Math.Max(greatest, difference);
        }
        Raylib.MemFree(drawn);
        return (sum / (Width / square * (Height / square)), greatest);
    }

    public void Dispose()
    {
        _window.Dispose();
        _painter.Dispose();
    }

    /// <summary>Of the square's mean colours: a graphics card mixes neighbouring pixels a little differently.</summary>
    private double DifferenceWithin(int left, int top, int square, byte* drawn, ReadOnlySpan<byte> painted)
    {
        Vector3 difference = default;
        for (int y = top; y < top + square; y++)
        for (int x = left; x < left + square; x++)
        {
            int at = (y * Width + x) * 4;
            difference += new Vector3(drawn[at] - painted[at], drawn[at + 1] - painted[at + 1], drawn[at + 2] - painted[at + 2]);
        }
        difference = Vector3.Abs(difference) / (square * square);
        return Math.Max(difference.X, Math.Max(difference.Y, difference.Z));
    }
}
