using System.Globalization;

namespace Marivos.Engine;

/// <summary>In both kinds with many lines the text wraps; only in the last does Enter begin a new one.</summary>
public enum LineType
{
    SingleLine,
    MultiLineSubmit,
    MultiLineNewline,
}

public enum KeyboardType
{
    Default,
    Letters,
    NumbersAndPunctuation,
    Address,
    NumberPad,
    PhonePad,
    EmailAddress,
    DecimalPad,
}

/// <summary>What a field would like of a keyboard on the screen. A real one pays no heed.</summary>
/// <param name="HidesInput">The keyboard shows no line of its own with the text.</param>
public readonly record struct KeyboardOptions(KeyboardType Type, bool Corrects, bool HidesInput);

/// <summary>A field to type into. A tap gives it the keyboard; Enter, Escape or a tap elsewhere takes it away.</summary>
public class TextInput : Box, ITouched, IUpdate
{
    private const Key Erasing = Key.Backspace | Key.Delete;

    private readonly Selection _selection = new() { Active = false };
    private int _caret;
    private float _blink;
    private float _lifted;
    private Vector2 _home;
    private string _secret = "";

    public TextInput() => CatchesTaps = true;

    /// <summary>All three hang in one box, which cuts off what is too long: on their left side, or for many lines on its top.</summary>
    public required Label Label
    {
        get;
        init
        {
            field = value;
            value.RichText = false;
            _home = value.Place;
            _selection.Text = value;
            value.Add(_selection);
        }
    }

    public required Label Placeholder { get; init; }
    public required Box Caret { get; init; }

    /// <summary>In characters as a reader counts them.</summary>
    public int Limit { get; init; } = int.MaxValue;

    /// <summary>Is asked about the text as it would be with each new character.</summary>
    public Predicate<string>? Admits { get; init; }

    /// <summary>Stands in for every character, and nothing can be copied.</summary>
    public char? Asterisk { get; init; }
    public LineType LineType { get; init; }
    public KeyboardOptions Keyboard { get; init; }

    /// <summary>The player can move in it and copy it, but change nothing.</summary>
    public bool ReadOnly { get; init; }
    public bool SelectsOnFocus { get; init; }

    /// <summary>In blinks a second.</summary>
    public float BlinkRate { get; init; } = 1;
    public Colour SelectionColour { get; init; } = Theme.Link;
    public bool Focused { get; private set; }
    public Action<string>? onValueChanged { get; set; }

    /// <summary>Only for Enter, where the end of editing is told however it came.</summary>
    public Action<string>? onSubmit { get; set; }
    public Action<string>? onEndEdit { get; set; }

    public string Text
    {
        get => Asterisk == null ? Label.Text : _secret;
        set => Replace(0, Text.Length, value);
    }

    private Pointer Pointer => field ??= Get<Pointer>();
    private Box Window => (Box)Label.Parent!;
    private bool AllSelected
    {
        get => _selection.Active;
        set => _selection.Active = value;
    }

    public void Focus()
    {
        AllSelected = SelectsOnFocus && Answers && !Focused;
        Focused = Answers;
        Pointer.Typist = this;
        _blink = 0;
    }

    public void Unfocus()
    {
        Focused = false;
        AllSelected = false;
    }

    public void SelectAll() => AllSelected = true;

    public MouseShape ShapeOver(Box target) => Answers ? MouseShape.Caret : MouseShape.Arrow;

    public void Touch(TouchPhase phase)
    {
        if (phase != TouchPhase.Press)
            return;
        Focus();
        Vector2 at = Label.ToLocal(Pointer.Current.Place) + Label.Pivot * Label.Extent;
        _caret = Nearest(RunsLeftwards ? Label.Width - at.X : at.X, (int)((Label.Height - at.Y) / Label.LineHeight));
    }

    public void Update(float deltaTime)
    {
        bool submits = Pointer.Keys.HasFlag(Key.Enter) && LineType != LineType.MultiLineNewline;
        if (Focused && Shown && (Pointer.Keys != Key.None || Pointer.Typed != ""))
            Edit(Pointer.Keys, Pointer.Typed);
        if (Focused && (!Shown || Pointer.Escape || submits || PressedElsewhere()))
        {
            Unfocus();
            if (submits)
                onSubmit?.Invoke(Text);
            onEndEdit?.Invoke(Text);
        }
        _blink = (_blink + deltaTime * BlinkRate) % 1;
        Caret.Active = Focused && _blink < 0.6f;
        Placeholder.Active = Text == "";
        _selection.Tint = SelectionColour;
        FollowCaret();
    }

    private void FollowCaret()
    {
        if (LineType != LineType.SingleLine)
        {
            Label.MaxLines = 0;
            Label.CutsWords = true;
            Label.MaxWidth = Window.Width - _home.X * 2 - Caret.Width;
            float top = Label.LineOf(_caret) * Label.LineHeight;
            float room = Window.Height + _home.Y * 2;
            _lifted = MathF.Max(0, MathF.Min(MathF.Max(_lifted, top + Label.LineHeight - room), MathF.Min(top, Label.Height - room)));
            Label.Y = _home.Y + _lifted;
            Caret.Y = Label.Y - top - Label.LineHeight / 2;
        }
        float at = RunsLeftwards ? Label.Width - Label.CaretX(_caret) : Label.CaretX(_caret);
        Label.X = _home.X - MathF.Max(0, at + _home.X * 2 + Caret.Width - Window.Width);
        Caret.X = Label.X + at;
    }

    private bool PressedElsewhere() =>
        Pointer.Touches.Count > 0 && Pointer.Touches[0] is { Phase: FingerPhase.Began } touch && !Covers(touch.Place);

    private int[] Stops(int line) =>
        [.. StringInfo.ParseCombiningCharacters(Text).Append(Text.Length).Where(at => Label.LineOf(at) == line)];

    private int Nearest(float x, int line) =>
        Stops(Math.Clamp(line, 0, Math.Max(0, Label.LineCount - 1))).DefaultIfEmpty(_caret).MinBy(at => MathF.Abs(Label.CaretX(at) - x));

    private void Edit(Key keys, string typed)
    {
        ISystemServices system = Get<ISystemServices>();
        int before = StringInfo.ParseCombiningCharacters(Text).LastOrDefault(at => at < _caret);
        int line = Label.LineOf(_caret);
        int after = _caret + StringInfo.GetNextTextElementLength(Text, _caret);
        if (AllSelected && Asterisk == null && (keys & (Key.Copy | Key.Cut)) != 0)
            system.Clipboard = Text;
        if (keys.HasFlag(Key.Paste))
            typed += system.Clipboard;
        if (keys.HasFlag(Key.Enter) && LineType == LineType.MultiLineNewline)
            typed += "\n";
        if (!ReadOnly && AllSelected && (typed != "" || (keys & (Erasing | Key.Cut)) != 0))
            Replace(0, Text.Length, typed);
        else if (!ReadOnly && (typed != "" || (keys & Erasing) != 0))
            Replace(keys.HasFlag(Key.Backspace) ? before : _caret, keys.HasFlag(Key.Delete) ? after : _caret, typed);
        else
            _caret = keys switch
            {
                Key.Left => before,
                Key.Right => after,
                Key.Up or Key.Down => Nearest(Label.CaretX(_caret), line + (keys == Key.Up ? -1 : 1)),
                Key.Home => Stops(line).FirstOrDefault(_caret),
                Key.End => Stops(line).LastOrDefault(_caret),
                _ => _caret,
            };
        AllSelected = keys == Key.SelectAll || AllSelected && keys == Key.Copy;
        _blink = 0;
    }

    /// <summary>What is pasted may be anything: what does not belong here and what does not fit is left out.</summary>
    private void Replace(int from, int to, string typed)
    {
        string old = Text;
        string rest = old.Remove(from, to - from);
        typed = string.Concat(typed.Where(letter => !char.IsControl(letter) || letter == '\n' && LineType == LineType.MultiLineNewline));
        if (Admits != null)
            typed = typed.Aggregate("", (kept, letter) => Admits(rest.Insert(from, kept + letter)) ? kept + letter : kept);
        var fresh = new StringInfo(typed);
        int room = Math.Min(fresh.LengthInTextElements, Limit - new StringInfo(rest).LengthInTextElements);
        typed = room > 0 ? fresh.SubstringByTextElements(0, room) : "";
        _secret = rest.Insert(from, typed);
        _caret = from + typed.Length;
        Label.Text = Asterisk is { } asterisk ? new string(asterisk, _secret.Length) : _secret;
        if (Text != old)
            onValueChanged?.Invoke(Text);
    }

    /// <summary>Lies over each line of a label, so thinly that the letters show through.</summary>
    private sealed class Selection : Drawn
    {
        public Selection()
        {
            AnchorMin = Vector2.Zero;
            AnchorMax = Vector2.One;
        }

        public Label Text { get; set; } = null!;

        protected internal override void Draw(Frame frame)
        {
            for (int line = 0; line < Text.LineCount; line++)
            {
                var size = new Vector2(Text.WidthOf(line), Text.LineHeight);
                var corner = new Vector2((Width - size.X) * Text.Lean, Height - (line + 1) * size.Y);
                frame.Rectangle(InWorld, corner - Extent / 2, size, Light.Fade(0.5f));
            }
        }
    }
}
