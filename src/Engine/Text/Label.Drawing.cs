using System.Runtime.InteropServices;

namespace Marivos.Engine;

[Flags]
public enum FontStyle
{
    Normal = 0,
    Bold = 1,
    Italic = 2,
    BoldAndItalic = Bold | Italic,
}

public partial class Label
{
    private const float OutlineShare = 0.17f;
    private const float DropShare = 0.38f;
    private const float BoldShare = 0.05f;
    private const float Slant = 0.2f;

    /// <summary>A label with digits that has had so many texts is taken for a counter, which will need them all.</summary>
    private const int RewritesOfACounter = 4;

    private int _rewrites;
    private Matrix3x2 _lastPlace;
    private float _restingScale;

    /// <summary>Around the letters, and again a little lower, so that they stand on something.</summary>
    public Colour Outline { get; set; } = Colour.Clear;

    /// <summary>Of the stroke, half of which lies under the letter. Left at 0 it follows the size.</summary>
    public float OutlineWidth { get; set; }

    /// <summary>Drawn from the same letters, thickened or slanted: the text takes no more room for it.</summary>
    public FontStyle FontStyle { get; set; }

    protected internal override void Draw(Frame frame)
    {
        Matrix3x2 place = InWorld;
        var box = new Vector2(Width, Height);
        Vector2 middle = (Middle - Pivot) * box;
        Vector2 spare = box - _paragraph.Extent;
        float scale = new Vector2(place.M21, place.M22).Length();
        if (_letters.Count == 0 || scale == 0 || Cover <= 0)
            return;

        // Under a mirrored canvas or person the letters turn back about their own middle.
        var turn = Matrix3x2.CreateScale(place.GetDeterminant() < 0 ? -1 : 1, 1);
        turn.Translation = middle;
        place = Matrix3x2.CreateTranslation(spare.X * Lean - box.X / 2, _paragraph.Extent.Y / 2) * turn * place;

        // At rest on the canvas each pixel of a glyph meets one of the screen. Whatever moves makes do with glyphs that exist.
        bool inWorld = Slot >= 0;
        bool upright = place.M12 == 0 && place.M11 > 0 && MathF.Abs(place.M11 - place.M22) < 1e-4f;
        bool sharp = !inWorld && upright && place == _lastPlace;
        _lastPlace = place;
        if (sharp || _restingScale == 0)
            _restingScale = sharp ? scale : Stage!.Canvas.ScaleY;
        bool nearRest = !inWorld && scale / _restingScale is > 0.25f and < 1.3f;
        var pen = new Pen(
            frame,
            place,
            nearRest ? _restingScale
                : inWorld ? scale * TextServices.WorldScale
                : scale,
            nearRest,
            sharp
        );

        float cover = (Light.Bits >> 24) / 255f;
        if (Outline != Colour.Clear)
        {
            float stroke = OutlineWidth > 0 ? OutlineWidth * _paragraph.Share : ShownSize * OutlineShare;

            // It fades faster than the letters, or its layers would show through them.
            Colour outline = Outline.Fade(cover * cover * cover);
            DrawGlyphs(pen, stroke, stroke * DropShare, outline, cover);
            DrawGlyphs(pen, stroke, 0, outline, cover);
        }
        DrawGlyphs(pen, 0, 0, Light, cover);
        if ((FontStyle & FontStyle.Bold) != 0)
            DrawGlyphs(pen, ShownSize * BoldShare, 0, Light, cover, tagsColour: true);
    }

    private void DrawGlyphs(in Pen pen, float stroke, float drop, Colour colour, float cover, bool tagsColour = false)
    {
        float slant = (FontStyle & FontStyle.Italic) != 0 ? Slant : 0;
        GlyphAtlas.Sheet? sheet = null;
        FontFile? font = null;
        float size = 0;
        float pixels = 0;
        foreach (ref readonly Glyph glyph in CollectionsMarshal.AsSpan(_paragraph.Glyphs))
        {
            if (glyph.IsSpace || glyph.Letter >= Revealed)
                continue;
            if (glyph.Font == null)
            {
                if (stroke == 0 && glyph.Style.Picture is { } inline)
                    pen.Frame.Put(inline, pen.Place, glyph.Place, new Vector2(glyph.Size * Shaper.PictureSide), Colour.White.Fade(cover));
                continue;
            }
            if (glyph.Font != font || glyph.Size != size)
            {
                font = glyph.Font;
                size = glyph.Size;
                pixels = pen.PixelsFor(glyph.Size);
                sheet = TextServices.Atlas.For(font, pixels, MathF.Ceiling(stroke / size * pixels * 4) / 4);
            }
            if (_rewrites >= RewritesOfACounter && pen.Steady && char.IsAsciiDigit(_letters[glyph.Letter]))
                sheet!.PaintADigit();
            Colour tint = (stroke == 0 || tagsColour) && glyph.Style.Colour is { } tagged ? tagged.Fade(cover) : colour;
            Vector2 foot = glyph.Place - new Vector2(0, drop);
            if (pen.Sharp && slant == 0 && pixels < GlyphAtlas.MostPixels)
            {
                foot = Vector2.Transform(foot, pen.Place);
                float x = MathF.Round(foot.X * 2) / 2;
                float whole = MathF.Floor(x);
                if (sheet!.Get(glyph.Id, halfway: x != whole) is { } exact)
                    pen.Frame.Put(exact, Matrix3x2.CreateTranslation(whole, MathF.Round(foot.Y)), tint);
            }
            else if (sheet!.Get(glyph.Id, halfway: false) is { } picture)
            {
                float scale = size / pixels;
                pen.Frame.Put(picture, new Matrix3x2(scale, 0, scale * slant, scale, foot.X, foot.Y) * pen.Place, tint);
            }
        }
    }

    /// <param name="Scale">Pixels for a unit of the label.</param>
    /// <param name="Steady">The scale will last; otherwise glyphs come in few sizes, two for each doubling.</param>
    private readonly record struct Pen(Frame Frame, Matrix3x2 Place, float Scale, bool Steady, bool Sharp)
    {
        public float PixelsFor(float size)
        {
            float pixels = MathF.Max(size * Scale, 2);
            pixels = Steady ? MathF.Round(pixels * 2) / 2 : MathF.Round(MathF.Pow(2, MathF.Ceiling(MathF.Log2(pixels) * 2) / 2));
            return MathF.Min(pixels, GlyphAtlas.MostPixels);
        }
    }
}
