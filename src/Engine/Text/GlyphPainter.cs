/*
 * Turns a glyph's outline into a white bitmap, filled and, for a stroke above 0, stroked as well.
 * Paint measures the path, has MakeRoom provide a large enough square surface, draws there and
 * copies the used corner into a packed array. Surface, canvas, pixmap and array are shared by
 * successive calls and replaced together when a larger glyph comes.
 */
using SkiaSharp;

namespace Marivos.Engine;

/// <summary>Where letters are painted, one after the other. A surface of its own for each would cost more than the letter.</summary>
internal sealed class GlyphPainter : IDisposable
{
    private const int LeastSide = 128;

    private readonly SKPaint _white = new()
    {
        Color = SKColors.White,
        IsAntialias = true,
        StrokeJoin = SKStrokeJoin.Round,
    };
    private SKSurface? _surface;
    private SKPixmap? _painted;
    private SKCanvas _canvas = null!;
    private byte[] _pixels = [];

    /// <param name="stroke">Around the outline, half of it outside.</param>
    /// <returns>Good until the next is painted.</returns>
    public Bitmap Paint(SKPath path, float stroke, float shift)
    {
        // Half of the stroke lies outside the path, and one more pixel leaves room for smoothed
        // edges.
        SKRect bounds = SKRect.Inflate(path.Bounds, stroke / 2 + 1, stroke / 2 + 1);
        int left = (int)MathF.Floor(bounds.Left);
        int top = (int)MathF.Floor(bounds.Top);
        // Only the right edge takes the shift: bounds from -0.7 to 9.8 with a shift of 0.5 give
        // left -1 and width 12.
        int width = (int)MathF.Ceiling(bounds.Right + shift) - left;
        int height = (int)MathF.Ceiling(bounds.Bottom) - top;
        MakeRoom(Math.Max(width, height));
        _canvas.Clear();
        _canvas.ResetMatrix();
        _canvas.Translate(shift - left, -top);
        _white.Style = SKPaintStyle.Fill;
        _canvas.DrawPath(path, _white);
        _white.Style = SKPaintStyle.Stroke;
        _white.StrokeWidth = stroke;
        // Skia draws a stroke of width 0 as a hairline, which would thicken plain letters.
        if (stroke > 0)
            _canvas.DrawPath(path, _white);
        // The surface's rows are usually longer than the glyph's, so each is cut to width * 4
        // bytes and packed behind the one before.
        int row = width * 4;
        ReadOnlySpan<byte> painted = _painted!.GetPixelSpan();
        for (int y = 0; y < height; y++)
            painted.Slice(y * _painted.RowBytes, row).CopyTo(_pixels.AsSpan(y * row));
        return new Bitmap(width, height, _pixels) { Origin = new Vector2(-left, -top) };
    }

    public void Dispose()
    {
        _painted?.Dispose();
        _surface?.Dispose();
        _white.Dispose();
    }

    private void MakeRoom(int side)
    {
        // Before the first glyph the width is null, the comparison is false and a surface gets
        // made.
        if (side <= _painted?.Width)
            return;
        _painted?.Dispose();
        _surface?.Dispose();
        side = Math.Max(side, LeastSide);
        _surface = SKSurface.Create(new SKImageInfo(side, side, SKColorType.Rgba8888, SKAlphaType.Premul));
        _canvas = _surface.Canvas;
        _painted = _surface.PeekPixels();
        _pixels = new byte[side * side * 4];
    }
}
