using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;

namespace Marivos.Engine;

/// <summary>
/// Text in any script, on the canvas or in the world, in the colour of its tint. It is as large as its letters, and knows that
/// as soon as anything is set. Given limits it wraps and shrinks until it keeps them.
/// </summary>
public partial class Label : Drawn
{
    public const float UsualLeading = 1.28f;

    private const float SmallestReadable = 22;
    private const float SmallestShare = 0.55f;
    private const float SmallestShareOfSmall = 0.8f;

    private readonly Paragraph _paragraph = new();
    private readonly List<char> _letters = [];
    private string? _text = "";
    private SystemLanguageExtend _shapedFor = SystemLanguageExtend.Unknown;

    /// <summary>May hold the tags color, size and sprite. Setting it ends following a <see cref="Key"/>.</summary>
    [AllowNull]
    public string Text
    {
        get => _text ??= Letters.ToString();
        set
        {
            SetText(value);
            _text = value ?? "";
        }
    }

    /// <summary>The id of a text, which is shown in the player's language from now on.</summary>
    public string? Key
    {
        get => Localization?.Key;
        set => Say(value);
    }

    /// <summary>What keeps the text in the player's language, once there is a key.</summary>
    public Localization? Localization { get; private set; }

    /// <summary>The text as it is read, without tags.</summary>
    public string Plain => RichText ? TextServices.Shaper.WithoutTags(Letters) : Text;

    /// <summary>Off for what a player has typed.</summary>
    public bool RichText
    {
        get;
        set => SetAndShape(ref field, value);
    } = true;

    /// <summary>For a text that is not in the player's language, such as the name of another one.</summary>
    public SystemLanguageExtend? Language
    {
        get;
        set => SetAndShape(ref field, value);
    }

    public Face Face
    {
        get;
        set => SetAndShape(ref field, value);
    }
    public float Size
    {
        get;
        set => SetAndArrange(ref field, value);
    } = 32;

    /// <summary>From one line to the next, for letters of size 1.</summary>
    public float Leading
    {
        get;
        set => SetAndArrange(ref field, value);
    } = UsualLeading;

    /// <summary>Of its lines among themselves. Where the whole stands is a matter of the pivot.</summary>
    public Align Align
    {
        get;
        set => SetAndArrange(ref field, value);
    } = Align.Center;

    /// <summary>0 for no limit, as with the other two.</summary>
    public float MaxWidth
    {
        get;
        set => SetAndArrange(ref field, value);
    }
    public float MaxHeight
    {
        get;
        set => SetAndArrange(ref field, value);
    }
    public int MaxLines
    {
        get;
        set => SetAndArrange(ref field, value);
    } = 1;

    /// <summary>For what a player types: a word that is too long for a line is cut, and nothing shrinks for the width.</summary>
    public bool CutsWords
    {
        get;
        set => SetAndArrange(ref field, value);
    }

    /// <summary>The least that is still good to read.</summary>
    public float MinSize
    {
        get => field > 0 ? field : MathF.Max(Size * SmallestShare, MathF.Min(SmallestReadable, Size * SmallestShareOfSmall));
        set;
    }

    /// <summary>So many characters are drawn, counted without tags. The others keep their room.</summary>
    public int Revealed { get; set; } = int.MaxValue;

    /// <summary>Counted without tags; a picture is one.</summary>
    public int LetterCount { get; private set; }

    public int LineCount => _letters.Count == 0 ? 0 : _paragraph.LineCount;
    public float LineHeight => ShownSize * Leading;

    /// <summary>What is left of <see cref="Size"/> after shrinking.</summary>
    public float ShownSize => Size * _paragraph.Share;

    /// <summary>The text is too long for its place. It is shown whole all the same, smaller than <see cref="MinSize"/>.</summary>
    public bool Overflows => _paragraph.Share < 1 && ShownSize < MinSize;

    /// <summary>Where a shorter line stands: 0 left, 1 right.</summary>
    internal float Lean => (_shapedFor.RightToLeft ? Align.Right - Align : (int)Align) / 2f;

    private ReadOnlySpan<char> Letters => CollectionsMarshal.AsSpan(_letters);
    private TextServices TextServices => field ??= Get<TextServices>();
    private protected I18n I18n => field ??= Get<I18n>();
    private SystemLanguageExtend WrittenIn => Language ?? I18n.CurrentLanguageExtend;

    /// <summary>Shows the text of an id with its placeholders filled, in the player's language from now on.</summary>
    public void Say(string? key, params object?[] parts) => Localize(key is "" ? null : key, parts, null);

    /// <summary>Shows a text that is put together from others, and does so anew for each language.</summary>
    public void Compose(Func<string?> text) => Localize(null, [], text);

    /// <summary>For numbers that change all the time: nothing is allocated.</summary>
    public void SetText(ReadOnlySpan<char> text)
    {
        Localization?.Forget();
        Write(text);
    }

    /// <summary>How far from the left edge the place before a character lies.</summary>
    public float CaretX(int letter) => _paragraph.CaretX(letter, Lean);

    public int LineOf(int letter) => _paragraph.LineOf(letter);

    internal int FirstLetterOf(int line) => _paragraph.FirstLetterOf(line);

    internal float WidthOf(int line) => _paragraph.WidthOf(line);

    internal void Write(ReadOnlySpan<char> text)
    {
        if (text.SequenceEqual(Letters))
            return;
        _letters.Clear();
        _letters.AddRange(text);
        _text = null;
        _rewrites = _rewrites + 1;
        Shape();
    }

    internal void FollowLanguage()
    {
        if (_letters.Count > 0 && _shapedFor != WrittenIn)
            Shape();
    }

    protected override void OnShown(bool shown)
    {
        base.OnShown(shown);
        if (shown)
            FollowLanguage();
    }

    private void SetAndShape<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Shape();
    }

    private void SetAndArrange<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Typeset();
    }

    private void Shape()
    {
        _shapedFor = WrittenIn;
        LetterCount = TextServices.Shaper.Shape(Letters, RichText, _shapedFor, Face, _paragraph.Glyphs);
        Typeset();
    }

    private void Typeset()
    {
        _paragraph.Arrange(Size, Leading, Lean, new TextRoom(MaxWidth, MaxHeight, MaxLines, CutsWords));
        Width = _paragraph.Extent.X;
        Height = _paragraph.Extent.Y;
    }

    private void Localize(string? key, object?[] parts, Func<string?>? composer)
    {
        if (Localization == null)
            Add(Localization = new Localization());
        Localization.Parts = parts;
        Localization.Composer = composer;
        Localization.Key = key;
    }
}
