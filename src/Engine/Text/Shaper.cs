using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;
using HarfBuzzSharp;

namespace Marivos.Engine;

/// <summary>One shape of a font, or a picture, in a text.</summary>
internal struct Glyph
{
    /// <summary>None for a picture and for the end of a line.</summary>
    public FontFile? Font;
    public ushort Id;
    public TextStyle Style;

    /// <summary>The first character that it stands for, counted without tags.</summary>
    public int Letter;
    public byte Level;
    public bool IsSpace;
    public bool EndsLine;
    public bool MayBeginLine;

    /// <summary>A line that began here would tear a word apart: only where there is no room for better.</summary>
    public bool IsInsideWord;

    /// <summary>For letters of size 1.</summary>
    public float Advance;
    public Vector2 Offset;

    /// <summary>Its place on its base line, from the upper left corner of the text, and its size there.</summary>
    public Vector2 Place;
    public float Size;
}

/// <summary>Turns a text into glyphs in the order of reading: tags, directions, a font for each character, joined letters.</summary>
internal sealed class Shaper(Pictures pictures) : IDisposable
{
    /// <summary>The side of a picture in a line, and the room before and behind it, for letters of size 1.</summary>
    public const float PictureSide = 1.2f;
    public const float PictureMargin = 0.08f;

    private const char InvisibleSpace = '\u200B';
    private const string NeverFirst =
        "、。，．！？：；）」』】》〉〕”’…ー～〜・ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶゝゞヽヾ々!?,.:;)%％";
    private const string NeverLast = "（「『【《〈〔“‘(";

    private readonly Markup _markup = new(pictures);
    private readonly List<byte> _levels = [];
    private HarfBuzzSharp.Buffer? _buffer;

    public void Dispose() => _buffer?.Dispose();

    public string WithoutTags(ReadOnlySpan<char> text)
    {
        _markup.Read(text, hasTags: true);
        return _markup.Letters.ToString().Replace($"{Markup.PictureMark}", "").Replace($"{InvisibleSpace}", "");
    }

    /// <summary>Answers how many characters the text has without its tags.</summary>
    public int Shape(ReadOnlySpan<char> tagged, bool hasTags, SystemLanguageExtend language, Face face, List<Glyph> glyphs)
    {
        glyphs.Clear();
        if (tagged.IsEmpty)
            return 0;
        _markup.Read(tagged, hasTags);
        ReadOnlySpan<char> text = _markup.Letters;
        CollectionsMarshal.SetCount(_levels, text.Length);
        BidiOrder.FindLevels(text, language.RightToLeft, CollectionsMarshal.AsSpan(_levels));
        FontFile[] chain = Fonts.Installed.For(language, face);
        for (int start = 0, end; start < text.Length; start = end)
        {
            FontFile? font = Choose(chain, text[start..], null, out int length);
            end = start + length;
            if (font == null)
            {
                float advance = text[start] == Markup.PictureMark ? PictureSide + 2 * PictureMargin : 0;
                glyphs.Add(At(start) with { Advance = advance, Offset = new Vector2(PictureMargin, 0) });
                continue;
            }
            while (
                end < text.Length
                && _levels[end] == _levels[start]
                && IsWrittenAlike(text[start], text[end])
                && Choose(chain, text[end..], font, out length) == font
            )
                end += length;
            ShapeRun(start, end, font, glyphs);
        }
        FindBreaks(text, language == SystemLanguageExtend.Japanese, CollectionsMarshal.AsSpan(glyphs));
        return text.Length;
    }

    private static void FindBreaks(ReadOnlySpan<char> text, bool japanese, Span<Glyph> glyphs)
    {
        for (int i = 1; i < glyphs.Length; i++)
        {
            int letter = glyphs[i].Letter;
            if (letter <= glyphs[i - 1].Letter)
                continue;
            glyphs[i].MayBeginLine = MayBreak(text[letter - 1], text[letter]);
            glyphs[i].IsInsideWord = japanese && !JapanesePhrases.BeginsAt(text, letter);
        }
    }

    private void ShapeRun(int start, int end, FontFile font, List<Glyph> glyphs)
    {
        bool backwards = _levels[start] % 2 == 1;
        _buffer ??= new HarfBuzzSharp.Buffer();
        _buffer.ClearContents();
        _buffer.AddUtf16(_markup.Letters, start, end - start);
        _buffer.GuessSegmentProperties();
        _buffer.Direction = backwards ? Direction.RightToLeft : Direction.LeftToRight;
        font.Shaper.Shape(_buffer);
        ReadOnlySpan<GlyphInfo> shapes = _buffer.GetGlyphInfoSpan();
        ReadOnlySpan<GlyphPosition> places = _buffer.GetGlyphPositionSpan();
        for (int n = 0; n < shapes.Length; n++)
        {
            int i = backwards ? shapes.Length - 1 - n : n;
            glyphs.Add(
                At((int)shapes[i].Cluster) with
                {
                    Font = font,
                    Id = (ushort)shapes[i].Codepoint,
                    Advance = places[i].XAdvance * font.Unit,
                    Offset = new Vector2(places[i].XOffset, places[i].YOffset) * font.Unit,
                }
            );
        }
    }

    private Glyph At(int letter) =>
        new()
        {
            Letter = letter,
            Style = _markup.Styles[letter],
            Level = _levels[letter],
            IsSpace = _markup.Letters[letter] is ' ' or InvisibleSpace or '\u3000' or '\n',
            EndsLine = _markup.Letters[letter] == '\n',
        };

    /// <summary>The first font that has the character. Marks stay with their letter and a space with the word before it.</summary>
    private static FontFile? Choose(FontFile[] chain, ReadOnlySpan<char> text, FontFile? before, out int length)
    {
        Rune.DecodeFromUtf16(text, out Rune letter, out length);
        if (letter.Value is '\n' or Markup.PictureMark)
            return null;
        UnicodeCategory kind = Rune.GetUnicodeCategory(letter);
        if (kind == UnicodeCategory.Format)
            return before ?? chain[0];
        bool follows = kind is UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark or UnicodeCategory.SpaceSeparator;
        if (follows && before != null && before.Has(letter.Value))
            return before;
        foreach (FontFile font in chain)
            if (font.Has(letter.Value))
                return font;
        return chain[0];
    }

    /// <summary>A run is shaped by the rules of its first letter, and one font holds both Latin and Devanagari.</summary>
    private static bool IsWrittenAlike(char first, char next) =>
        first is >= '\u0900' and <= '\u097F' || next is not (>= '\u0900' and <= '\u097F');

    private static bool MayBreak(char before, char after)
    {
        if (after is ' ' or InvisibleSpace || NeverFirst.Contains(after) || NeverLast.Contains(before))
            return false;
        if (before is ' ' or InvisibleSpace)
            return after != Markup.PictureMark;
        if (char.IsAsciiDigit(before) && IsDense(after)) // a number keeps its unit
            return false;
        return before == '-' && char.IsLetter(after) || IsDense(before) || IsDense(after);

        static bool IsDense(char letter) =>
            letter is >= '\u2E80' and <= '\u30FF' or >= '\u3400' and <= '\u9FFF' or >= '\uFF00' and <= '\uFF9F';
    }
}
