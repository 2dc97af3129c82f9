using SkiaSharp;

namespace Marivos.Workshop;

/// <summary>Paints the body of a widget over a rectangle, in units of the canvas with y downwards.</summary>
public delegate void Strokes(SKCanvas canvas, SKRect r, Shades tone);

/// <summary>A skin that is painted with strokes.</summary>
public sealed class PaintedSkin : Skin
{
    private const float Tallest = 420;
    private const float MostPixels = 700_000;

    private readonly Vector2 _size;
    private readonly Tone _tone;
    private readonly float _corner;
    private readonly Strokes _strokes;

    private PaintedSkin(string name, Vector2 size, Tone tone, float corner, float margin, Strokes strokes)
    {
        _size = size;
        _tone = tone;
        _corner = corner;
        _strokes = strokes;
        Margin = margin;
        Name = FormattableString.Invariant($"skin/{name} {size.X}x{size.Y} {corner:0.#} {tone}");
    }

    public override string Name { get; }
    public override float Margin { get; }
    public override bool Stretches => _corner > 0;

    /// <summary>Painted at its full size. The name must tell all that the strokes depend on besides size and tone.</summary>
    public static Skin Whole(string name, Vector2 size, Tone tone, float margin, Strokes strokes) =>
        new PaintedSkin(name, size, tone, 0, margin, strokes);

    /// <summary>
    /// Painted narrow and stretched between its corners. It keeps its height, so that light and gloss lie right; and it is wide
    /// enough for its blurred shadow to be even in the middle.
    /// </summary>
    public static Skin NinePart(string name, Vector2 size, Tone tone, float radius, float margin, Strokes strokes)
    {
        float corner = MathF.Ceiling(radius + 4 + margin / 4);
        return new PaintedSkin(name, Vector2.Min(size, new Vector2(corner * 2 + 6, Tallest)), tone, corner, margin, strokes);
    }

    public override Bitmap Bake() => BakeFor(float.PositiveInfinity);

    public override Bitmap BakeFor(float seenWith)
    {
        Vector2 whole = _size + new Vector2(Margin * 2);
        float finest = MathF.Min(2, MathF.Sqrt(MostPixels / (whole.X * whole.Y)));
        float density = finest / 2 >= seenWith ? finest / 2 : finest;
        int width = (int)MathF.Ceiling(whole.X * density);
        int height = (int)MathF.Ceiling(whole.Y * density);
        var bitmap = new Bitmap(width, height, Paint(new SKImageInfo(width, height, SKColorType.Rgba8888))) { Density = density };
        if (density < finest)
            bitmap.SharpUpTo = density;
        if (Stretches)
        {
            int Edge(int length) => Math.Min((int)((_corner + Margin) * density), (length - 1) / 2);
            bitmap.Edges = new Edges(Edge(bitmap.Width), Edge(bitmap.Height), Edge(bitmap.Width), Edge(bitmap.Height));
        }
        return bitmap;
    }

    private SKData Paint(SKImageInfo form)
    {
        SKData pixels = SKData.Create(form.BytesSize);
        using SKSurface surface = SKSurface.Create(form, pixels.Data, form.RowBytes);
        SKCanvas canvas = surface.Canvas;
        canvas.Clear();
        canvas.Scale(form.Width / (_size.X + Margin * 2), form.Height / (_size.Y + Margin * 2));
        canvas.Translate(Margin, Margin);
        _strokes(canvas, new SKRect(0, 0, _size.X, _size.Y), _tone);
        return pixels;
    }
}
