using System.Globalization;

namespace Marivos.Engine;

/// <summary>One line to type into. A tap gives it the keyboard; Enter, Escape or a tap elsewhere takes it away.</summary>
public class TextInput : Box, ITouched, IUpdate
{
    private int _caret;
    private float _blink, _left;
    private bool _allSelected;
    private string _secret = "";

    public TextInput() => CatchesTaps = true;

    /// <summary>All three hang on their left side in one box, which cuts off what is too long.</summary>
    public required Label Label { get; init => (field, value.RichText, _left) = (value, false, value.X); }
    public required Label Placeholder { get; init; }
    public required Box Caret { get; init; }

    /// <summary>In characters as a reader counts them.</summary>
    public int Limit { get; init; } = int.MaxValue;

    /// <summary>Is asked about the text as it would be with each new character.</summary>
    public Predicate<string>? Admits { get; init; }

    /// <summary>Stands in for every character, and nothing can be copied.</summary>
    public char? Asterisk { get; init; }

    /// <summary>In blinks a second.</summary>
    public float BlinkRate { get; init; } = 1;
    public Colour SelectionColour { get; init; } = Theme.Link;
    public bool Focused { get; private set; }
    public Action<string>? onValueChanged { get; set; }
    public Action<string>? onEndEdit { get; set; }

    public string Text { get => Asterisk == null ? Label.Text : _secret; set => Replace(0, Text.Length, value); }

    private Pointer Pointer => field ??= Get<Pointer>();

    public void Focus() => (Focused, _blink) = (Answers, 0);

    public void Touch(TouchPhase phase)
    {
        if (phase != TouchPhase.Press)
            return;
        Focus();
        float x = Label.ToLocal(Pointer.Current.Place).X;
        x = RunsLeftwards ? Label.Width - x : x;
        (_caret, _allSelected) =
            (StringInfo.ParseCombiningCharacters(Text).Append(Text.Length).MinBy(at => MathF.Abs(Label.CaretX(at) - x)), false);
    }

    public void Update(float deltaTime)
    {
        if (Focused && (!Shown || Pointer.Escape || (Pointer.Keys & Key.Enter) != 0 || PressedElsewhere()))
        {
            (Focused, _allSelected) = (false, false);
            onEndEdit?.Invoke(Text);
        }
        if (Focused && (Pointer.Keys != Key.None || Pointer.Typed != ""))
            Edit(Pointer.Keys, Pointer.Typed);
        _blink = (_blink + deltaTime * BlinkRate) % 1;
        (Caret.Active, Placeholder.Active, Label.WashFactor) = (Focused && _blink < 0.6f, Text == "", _allSelected ? 1 : 0);
        float at = RunsLeftwards ? Label.Width - Label.CaretX(_caret) : Label.CaretX(_caret);
        Label.X = _left - MathF.Max(0, at + _left * 2 - ((Box)Label.Parent!).Width);
        (Caret.X, Label.Wash) = (Label.X + at, SelectionColour);
    }

    private bool PressedElsewhere() =>
        Pointer.Touches.Count > 0 && Pointer.Touches[0] is { Phase: FingerPhase.Began } touch && !Covers(touch.Place);

    private void Edit(Key keys, string typed)
    {
        ISystemServices system = Get<ISystemServices>();
        int before = StringInfo.ParseCombiningCharacters(Text).LastOrDefault(at => at < _caret);
        int after = _caret + StringInfo.GetNextTextElementLength(Text, _caret);
        if (_allSelected && Asterisk == null && (keys & (Key.Copy | Key.Cut)) != 0)
            system.Clipboard = Text;
        if (keys.HasFlag(Key.Paste))
            typed += system.Clipboard;
        if (_allSelected && (typed != "" || (keys & (Key.Backspace | Key.Delete | Key.Cut)) != 0))
            Replace(0, Text.Length, typed);
        else if (typed != "" || (keys & (Key.Backspace | Key.Delete)) != 0)
            Replace(keys.HasFlag(Key.Backspace) ? before : _caret, keys.HasFlag(Key.Delete) ? after : _caret, typed);
        else
            _caret = keys switch { Key.Left => before, Key.Right => after, Key.Home => 0, Key.End => Text.Length, _ => _caret };
        (_allSelected, _blink) = (keys == Key.SelectAll || _allSelected && keys == Key.Copy, 0);
    }

    /// <summary>What is pasted may be anything: line breaks and what does not fit are left out.</summary>
    private void Replace(int from, int to, string typed)
    {
        string old = Text, rest = old.Remove(from, to - from);
        typed = string.Concat(typed.Where(letter => !char.IsControl(letter)));
        if (Admits != null)
            typed = typed.Aggregate("", (kept, letter) => Admits(rest.Insert(from, kept + letter)) ? kept + letter : kept);
        var fresh = new StringInfo(typed);
        int room = Math.Min(fresh.LengthInTextElements, Limit - new StringInfo(rest).LengthInTextElements);
        typed = room > 0 ? fresh.SubstringByTextElements(0, room) : "";
        (_secret, _caret) = (rest.Insert(from, typed), from + typed.Length);
        Label.Text = Asterisk is { } asterisk ? new string(asterisk, _secret.Length) : _secret;
        if (Text != old)
            onValueChanged?.Invoke(Text);
    }
}
