/*
 * Breaks the glyphs of a text into lines, shrinks them until they keep to their room, and places
 * them for drawing. Shaper fills the list of glyphs; Arrange must run after it, since the lines
 * hold indices into that list. Lines are measured at full size and Share is multiplied in
 * afterwards, so trying a smaller size means breaking again at a wider limit. Questions about
 * lines and carets are answered from the last Arrange.
 */
using System.Runtime.InteropServices;

namespace Marivos.Engine;

/// <summary>Left and right change places in a language that is read from the right.</summary>
public enum Align
{
    /// <summary>
    /// The numbers count: Label halves them into its lean, 0, 0.5 or 1, and subtracts them from
    /// Right for a language read from the right. Another order would move the lines.
    /// </summary>
    Left,
    Center,
    Right,
}

/// <summary>The room that a text has. Nothing limits it where a number is 0.</summary>
internal readonly record struct TextRoom(float Width, float Height, int Lines, bool CutsWords);

/// <summary>The glyphs of one text, broken into lines and put in their places. Doing it again allocates nothing.</summary>
internal sealed class Paragraph
{
    private const float ShrinkStep = 0.96f;
    private const float SmallestShare = 0.2f;
    /// <summary>
    /// Five steps of 0.96 leave 0.815; the sixth, 0.783, falls below this and ends the search for
    /// whole words.
    /// </summary>
    private const float SmallestForWholeWords = 0.8f;
    /// <summary>
    /// Forgives rounding when a width is divided by Share and multiplied by it again: 1000.05 still
    /// fits into 1000.
    /// </summary>
    private const float Slack = 1.0001f;
    private const int BalanceSteps = 6;

    /// <summary>
    /// Indices into Glyphs, End excluded. Spaces dropped at a line's end lie between its End and
    /// the next Start. Width and Size are those before shrinking.
    /// </summary>
    private readonly List<(int Start, int End, float Width, float Size)> _lines = [];
    private readonly List<int> _order = [];
    private float _size;
    private float _widest;
    private float _sizesOfLines;
    private bool _cutsWords;

    /// <summary>In a script without spaces: lines may end within a word, since there is no room for whole ones.</summary>
    private bool _tearsWords;
    /// <summary>
    /// Counted anew by each Break. It stays 0 while _tearsWords is on, because every chance then
    /// passes for a whole word.
    /// </summary>
    private int _tornWords;

    public List<Glyph> Glyphs { get; } = [];
    public int LineCount => _lines.Count;
    public Vector2 Extent { get; private set; }

    /// <summary>How much of their size the letters kept to find room.</summary>
    public float Share { get; private set; } = 1;

    /// <param name="lean">Where a shorter line stands: 0 left, 1 right.</param>
    public void Arrange(float size, float leading, float lean, TextRoom room)
    {
        _size = size;
        _cutsWords = room.CutsWords;
        bool wraps = room.Width > 0 && room.Lines != 1;
        Share = 1;
        _tearsWords = false;
        Break(wraps ? room.Width : float.MaxValue);
        // A failed attempt leaves Share reduced, so the second one starts again from full size,
        // now with breaks inside words allowed.
        if (wraps && !KeepsWords(room, leading))
        {
            Share = 1;
            _tearsWords = true;
            Break(room.Width);
        }
        // Letters at 0.75 in a room of 300 are broken as full-sized ones in 400. The lower bound
        // ends the loop for a text that never fits.
        while (wraps && !_cutsWords && !Fits(room, leading) && Share > SmallestShare)
        {
            Share *= ShrinkStep;
            Break(room.Width / Share);
        }
        // Before the shares are settled below, because breaking again changes _widest.
        if (wraps && lean == 0.5f && _lines.Count > 1)
            Balance();
        // All the shrinking that an unwrapped text gets for its width: 400 in a room of 300 gives
        // 0.75. A width of 0 divides to infinity, which leaves Share as it was.
        if (room.Width > 0 && !_cutsWords)
            Share = MathF.Min(Share, room.Width / _widest);
        if (room.Height > 0)
            Share = MathF.Min(Share, room.Height / (_sizesOfLines * leading));
        Extent = new Vector2(_widest, _sizesOfLines * leading) * Share;
        Place(leading, lean);
    }

    public float WidthOf(int line) => _lines[line].Width * Share;

    /// <summary>Beyond the last line: more than any.</summary>
    public int FirstLetterOf(int line) =>
        line >= _lines.Count ? int.MaxValue
        : _lines[line].Start < Glyphs.Count ? Glyphs[_lines[line].Start].Letter
        : Glyphs[^1].Letter + 1;

    /// <summary>
    /// The last line that begins at or before the letter; a letter past the end belongs to the last
    /// line.
    /// </summary>
    public int LineOf(int letter)
    {
        int line = 0;
        while (line + 1 < _lines.Count && FirstLetterOf(line + 1) <= letter)
            line++;
        return line;
    }

    public float CaretX(int letter, float lean)
    {
        if (Glyphs.Count == 0)
            return 0;
        (int start, int end, _, _) = _lines[LineOf(letter)];
        // Stays the answer on a line without glyphs.
        float x = Extent.X * lean;
        foreach (ref readonly Glyph glyph in CollectionsMarshal.AsSpan(Glyphs)[start..end])
        {
            bool before = glyph.Letter >= letter;
            bool backwards = glyph.Level % 2 == 1;
            // An odd level runs from right to left. The caret stands at the near edge of the first
            // glyph at or after the letter, else at the far edge of the last one passed; for a
            // backwards glyph near is right. The offset is taken off because Place contains it.
            x = glyph.Place.X + (before == backwards ? glyph.Advance - glyph.Offset.X : -glyph.Offset.X) * glyph.Size;
            if (before)
                break;
        }
        return x;
    }

    /// <summary>Rather a little smaller than with a word torn apart.</summary>
    private bool KeepsWords(TextRoom room, float leading)
    {
        while (_tornWords > 0 || !Fits(room, leading))
        {
            Share *= ShrinkStep;
            if (_cutsWords || Share < SmallestForWholeWords)
                return false;
            Break(room.Width / Share);
        }
        return true;
    }

    private bool Fits(TextRoom room, float leading) =>
        _widest * Share <= room.Width * Slack
        && (room.Lines == 0 || _lines.Count <= room.Lines)
        && (room.Height == 0 || _sizesOfLines * leading * Share <= room.Height * Slack);

    /// <summary>Centred lines of about one length, rather than a lonely last word.</summary>
    private void Balance()
    {
        int count = _lines.Count;
        int torn = _tornWords;
        float enough = _widest;
        float tooLittle = _widest / 2;
        for (int i = 0; i < BalanceSteps; i++)
        {
            // Halves the span between a width that keeps the line count and one taken as too
            // narrow. From 640 and 320, six steps leave them 5 apart.
            float width = (enough + tooLittle) / 2;
            Break(width);
            if (_lines.Count == count && _tornWords <= torn)
                enough = width;
            else
                tooLittle = width;
        }
        // The last width tried may have failed, so the lines are made once more from the best.
        Break(enough);
    }

    /// <summary>A word that is too long makes its line too wide, unless it may be cut.</summary>
    private void Break(float width)
    {
        ReadOnlySpan<Glyph> glyphs = CollectionsMarshal.AsSpan(Glyphs);
        _lines.Clear();
        _widest = 0;
        _sizesOfLines = 0;
        _tornWords = 0;
        int start = 0;
        int chance = 0;
        int whole = 0;
        float used = 0;
        for (int i = 0; i < glyphs.Length; i++)
        {
            used += glyphs[i].Advance * SizeOf(glyphs[i]);
            // With cutting on, a line without any chance may break before the glyph that
            // overflows, but not between glyphs of the same letter.
            if (
                glyphs[i].MayBeginLine
                || _cutsWords && chance <= start && used > width * Slack && i > start && glyphs[i].Letter > glyphs[i - 1].Letter
            )
                chance = i;
            if (chance == i && (_tearsWords || !glyphs[i].IsInsideWord))
                whole = i;
            // Spaces may hang over the edge, and a line without a chance runs on too wide.
            if (!glyphs[i].EndsLine && (glyphs[i].IsSpace || used <= width * Slack || chance <= start))
                continue;
            int next =
                glyphs[i].EndsLine ? i + 1
                : whole > start ? whole
                : chance;
            if (next == chance && whole != chance)
                _tornWords++;
            int end = next;
            while (end > start && glyphs[end - 1].IsSpace)
                end--;
            AddLine(glyphs, start, end);
            start = chance = whole = next;
            // Glyphs from the new start on are measured again, as they now belong to the next
            // line.
            i = next - 1;
            used = 0;
        }
        // Added even when empty: a text that closes with a line end gets an empty last line, and
        // one without glyphs still has one line.
        AddLine(glyphs, start, glyphs.Length);
    }

    private void AddLine(ReadOnlySpan<Glyph> glyphs, int start, int end)
    {
        float width = 0;
        // An empty line has no glyph to measure and takes the height of the label's size.
        float size = start == end ? _size : 0;
        foreach (ref readonly Glyph glyph in glyphs[start..end])
        {
            width = width + glyph.Advance * SizeOf(glyph);
            size = MathF.Max(size, SizeOf(glyph));
        }
        _lines.Add((start, end, width, size));
        _widest = MathF.Max(_widest, width);
        _sizesOfLines = _sizesOfLines + size;
    }

    private void Place(float leading, float lean)
    {
        Span<Glyph> glyphs = CollectionsMarshal.AsSpan(Glyphs);

        // Capitals stand in the middle of their line, whatever room their font leaves above and below.
        float capHeight = 0;
        float top = 0;
        foreach (ref readonly Glyph glyph in glyphs)
            if (glyph.Font != null && !glyph.IsSpace)
                capHeight = MathF.Max(capHeight, glyph.Font.CapHeight);
        foreach ((int start, int end, float width, float size) in _lines)
        {
            _order.Clear();
            for (int i = start; i < end; i++)
                _order.Add(i);
            // From the order of reading to that of the eye, as x runs from left to right.
            BidiOrder.Reorder(glyphs, CollectionsMarshal.AsSpan(_order));
            float x = (_widest - width) * lean;
            float middle = top - size * leading / 2;
            foreach (int i in _order)
            {
                ref Glyph glyph = ref glyphs[i];
                glyph.Size = SizeOf(glyph) * Share;
                // Measured by the line's largest size, so that small and large letters share a
                // base line. At size 32, leading 1.28 and capitals of 0.7, the first lies at
                // -20.48 - 11.2 = -31.68.
                float y = glyph.Font == null ? middle - SizeOf(glyph) * Shaper.PictureSide / 2 : middle - capHeight * size / 2;
                glyph.Place = new Vector2(x, y) * Share + glyph.Offset * glyph.Size;
                x += glyph.Advance * SizeOf(glyph);
            }
            top -= size * leading;
        }
    }

    private float SizeOf(in Glyph glyph) => glyph.Style.Size ?? _size;
}
