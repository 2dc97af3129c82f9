using SkiaSharp;

namespace Marivos.Engine;

/// <summary>White pictures of single glyphs and of their outlines, painted for the size that they have on the screen.</summary>
internal sealed class GlyphAtlas(Pictures pictures, Clock clock) : IDisposable
{
    /// <summary>Larger letters are stretched.</summary>
    public const float MostPixels = 256;

    /// <summary>By the game's clock: on a busy machine letters would have to be painted again in a frame that is to cost nothing.</summary>
    private const int FramesKept = 600;

    private readonly Dictionary<(FontFile Font, float Pixels, float Stroke), Sheet> _sheets = [];

    // Made for the first letter: Skia then looks through the fonts of the system, and a game without a window draws none.
    private GlyphPainter? _painter;

    /// <summary>Good for this frame only. Sizes that nobody has used for a while make room for a new one.</summary>
    public Sheet For(FontFile font, float pixels, float stroke)
    {
        long now = clock.FrameCount;
        if (!_sheets.TryGetValue((font, pixels, stroke), out Sheet? sheet))
        {
            foreach ((var key, Sheet old) in _sheets)
                if (now - old.LastUsed > FramesKept && _sheets.Remove(key))
                    old.Release();
            _sheets[(font, pixels, stroke)] = sheet = new Sheet(pictures, _painter ??= new GlyphPainter(), font, pixels, stroke);
        }
        sheet.LastUsed = now;
        return sheet;
    }

    public void Dispose() => _painter?.Dispose();

    /// <summary>The glyphs of one font in one size: filled, or with a stroke around them. Their unit is the pixel.</summary>
    internal sealed class Sheet(Pictures pictures, GlyphPainter painter, FontFile font, float pixels, float stroke)
    {
        private readonly Dictionary<int, Picture?> _painted = [];
        private ushort[]? _digits;
        private int _digitsPainted;

        public long LastUsed { get; set; }

        /// <param name="halfway">Painted half a pixel to the right, so that sharp letters are still evenly spaced.</param>
        public Picture? Get(ushort glyph, bool halfway)
        {
            int key = glyph * 2 + (halfway ? 1 : 0);
            if (!_painted.TryGetValue(key, out Picture? picture))
                _painted[key] = picture = Paint(glyph, halfway ? 0.5f : 0) is { } bitmap ? pictures.Hold(bitmap) : null;
            return picture;
        }

        /// <summary>The next of the ten, on and between pixels, until all are there: a clock then ticks without painting.</summary>
        public void PaintADigit()
        {
            _digits ??= font.Typeface.GetGlyphs("0123456789");
            if (_digitsPainted == _digits.Length * 2)
                return;
            Get(_digits[_digitsPainted / 2], halfway: _digitsPainted % 2 == 1);
            _digitsPainted++;
        }

        public void Release()
        {
            foreach (Picture? picture in _painted.Values)
                if (picture != null)
                    pictures.Release(picture);
        }

        private Bitmap? Paint(ushort glyph, float shift)
        {
            using var sized = new SKFont(font.Typeface, pixels * font.Scale) { Hinting = SKFontHinting.None, Subpixel = true };
            using SKPath? path = sized.GetGlyphPath(glyph);
            if (path == null || path.IsEmpty)
                return null;
            return painter.Paint(path, stroke, shift);
        }
    }
}

/// <summary>What all labels of one game share.</summary>
internal sealed class TextServices(Pictures pictures, IScreen screen, Clock clock) : Scope
{
    public Shaper Shaper { get; } = new(pictures);
    public GlyphAtlas Atlas { get; } = new(pictures, clock);

    /// <summary>So many pixels of the screen make a unit of the world.</summary>
    public float WorldScale => screen.Height / (2 * Camera.Size);

    private Camera Camera => field ??= Get<Camera>();

    protected override void Disposeable(bool disposing)
    {
        Shaper.Dispose();
        Atlas.Dispose();
    }
}
