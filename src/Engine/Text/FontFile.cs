using HarfBuzzSharp;
using SkiaSharp;

namespace Marivos.Engine;

/// <summary>One font, opened when a letter is first looked up in it. It never changes, so all games and threads share it.</summary>
internal sealed class FontFile
{
    private const float SquareHeight = 0.76f;
    private const float UsualCapHeight = 0.7f;

    private readonly Lazy<(Font Shaper, int UnitsPerEm, float CapHeight)> _opened;
    private readonly Lazy<SKTypeface> _typeface;

    /// <param name="path">None for a font without letters.</param>
    /// <param name="square">East Asian characters fill a square that stands a little higher than capitals.</param>
    public FontFile(string? path, float scale = 1, bool square = false)
    {
        Scale = scale;
        // Mapped once for both libraries, which would each read all of it into memory: 10 MB for a Chinese one.
        var file = new Lazy<SKData?>(() => path == null ? null : SKData.Create(path));
        _typeface = new(() => (file.Value == null ? null : SKTypeface.FromData(file.Value)) ?? SKTypeface.Default);
        _opened = new(() =>
        {
            var face = new HarfBuzzSharp.Face(
                file.Value is { } data ? new Blob(data.Data, (int)data.Size, MemoryMode.ReadOnly) : Blob.Empty,
                0
            );
            var shaper = new Font(face);
            shaper.SetScale(face.UnitsPerEm, face.UnitsPerEm);
            bool measured = shaper.TryGetNominalGlyph('H', out uint capital);
            measured &= shaper.TryGetGlyphExtents(capital, out GlyphExtents extents);
            float capHeight =
                square ? SquareHeight
                : measured ? extents.YBearing * scale / face.UnitsPerEm
                : UsualCapHeight;
            return (shaper, face.UnitsPerEm, capHeight);
        });
    }

    /// <summary>Evens out designs whose letters are small for their size.</summary>
    public float Scale { get; }

    public Font Shaper => _opened.Value.Shaper;
    public SKTypeface Typeface => _typeface.Value;

    /// <summary>What one of the shaper's units is for letters of size 1.</summary>
    public float Unit => Scale / _opened.Value.UnitsPerEm;

    /// <summary>For letters of size 1.</summary>
    public float CapHeight => _opened.Value.CapHeight;

    public bool Has(int codePoint) => Shaper.TryGetNominalGlyph(codePoint, out _);
}
