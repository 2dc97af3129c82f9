/*
 * Builds one TextInput for the current direction of writing and passes clearing and listeners on
 * to it. The two TextBlends serve as models: MakeInput copies their style, then hides them. Init
 * has to come first, and again after the language changes direction, because Input yields null
 * while the field and RTL disagree, and Clear and both listener methods then do nothing. The m_
 * settings are read when the field is made, where Lines, Keyboard, IsSecret and Pattern turn them
 * into what TextInput takes.
 */
using System.Text.RegularExpressions;

namespace Marivos.Engine;

/// <summary>A field to type into in either direction of writing. It takes the keyboard and listeners only once it is set up.</summary>
public sealed class InputFieldBlend : Box
{
    private TextInput? _input;

    public enum ContentType
    {
        Standard,
        Autocorrected,
        IntegerNumber,
        DecimalNumber,
        Alphanumeric,
        Name,
        EmailAddress,
        Password,
        Pin,
        Custom,
    }

    public enum InputType
    {
        Standard,
        AutoCorrect,
        Password,
    }

    public enum CharacterValidation
    {
        None,
        Integer,
        Decimal,
        Alphanumeric,
        Name,
        EmailAddress,
    }

    /// <summary>What is typed looks like the one, and what stands there before like the other.</summary>
    public required TextBlend textComponent { get; init; }
    public required TextBlend placeholder { get; init; }

    /// <summary>Only with Custom do input type, keyboard and validation count; the others bring their own.</summary>
    public ContentType m_ContentType { get; init; }
    public InputType m_InputType { get; init; }
    public CharacterValidation m_CharacterValidation { get; init; }
    public KeyboardType m_KeyboardType { get; init; }
    public bool m_HideMobileInput { get; init; }

    /// <summary>Numbers, names, addresses and secrets always have one line.</summary>
    public LineType m_LineType { get; init; }
    public char m_AsteriskChar { get; init; } = '*';
    public float m_CaretBlinkRate { get; init; } = 0.85f;
    /// <summary>
    /// 192 / 255f is about 0.75; in whole numbers it would be 0.
    /// </summary>
    public Colour m_SelectionColor { get; init; } = Colour.Of(0xA8CEFF).Fade(192 / 255f);

    /// <summary>0 for none.</summary>
    public int m_CharacterLimit { get; init; }
    public float m_CaretWidth { get; init; } = 1;
    public Colour m_CaretColor { get; init; } = Colour.Of(0x323232);
    public bool m_CustomCaretColor { get; init; }
    public bool m_ReadOnly { get; init; }

    /// <summary>None until it has been set up for the direction of the player's language.</summary>
    private TextInput? Input => _input?.RunsLeftwards == RTL() ? _input : null;

    /// <summary>
    /// Names those that may have more lines, so a content type added later has one line unless it
    /// is listed here.
    /// </summary>
    private LineType Lines =>
        m_ContentType is ContentType.Standard or ContentType.Autocorrected or ContentType.Custom ? m_LineType : LineType.SingleLine;

    /// <summary>
    /// Autocorrection is on for Autocorrected whatever m_InputType says, and for Custom only with
    /// AutoCorrect: Password with AutoCorrect gives false. Types not listed, such as Name and
    /// Password, get the default keyboard.
    /// </summary>
    private KeyboardOptions Keyboard =>
        new(
            m_ContentType switch
            {
                ContentType.IntegerNumber or ContentType.Pin => KeyboardType.NumberPad,
                ContentType.DecimalNumber => KeyboardType.DecimalPad,
                ContentType.Alphanumeric => KeyboardType.Letters,
                ContentType.EmailAddress => KeyboardType.EmailAddress,
                ContentType.Custom => m_KeyboardType,
                _ => KeyboardType.Default,
            },
            (m_ContentType, m_InputType) is (ContentType.Autocorrected, _) or (ContentType.Custom, InputType.AutoCorrect),
            m_HideMobileInput
        );

    /// <summary>
    /// The &amp;&amp; binds tighter than the ||, so m_InputType counts only for Custom: a Pin is
    /// masked even with InputType.Standard.
    /// </summary>
    private bool IsSecret =>
        m_ContentType is ContentType.Password or ContentType.Pin
        || m_ContentType == ContentType.Custom && m_InputType == InputType.Password;

    /// <summary>What the text may look like while it is being typed.</summary>
    private string? Pattern =>
        (m_ContentType, m_CharacterValidation) switch
        {
            (ContentType.Pin, _) => @"^[0-9]*\z",
            (ContentType.IntegerNumber, _) or (ContentType.Custom, CharacterValidation.Integer) => @"^-?[0-9]*\z",
            (ContentType.DecimalNumber, _) or (ContentType.Custom, CharacterValidation.Decimal) => @"^-?[0-9]*([.,][0-9]*)?\z",
            (ContentType.Alphanumeric, _) or (ContentType.Custom, CharacterValidation.Alphanumeric) => @"^[A-Za-z0-9]*\z",
            (ContentType.Name, _) or (ContentType.Custom, CharacterValidation.Name) => @"^(?![ '-])(?!.*[ '-]{2})[\p{L}\p{M} '-]*\z",
            (ContentType.EmailAddress, _) or (ContentType.Custom, CharacterValidation.EmailAddress) =>
                @"^(?!.*\.\.)[\w.!#$%&'*+/=?^`{|}~-]*(@[\w.-]*)?\z",
            _ => null,
        };

    public bool RTL() => Get<I18n>().RightToLeft;

    /// <summary>After a change of direction the field is a new one, without the listeners of the old.</summary>
    public void Init()
    {
        // Null both before the first call and after a change of direction. Otherwise the field
        // stays with its listeners and is only emptied, so adding them again after each Init would
        // pile them up.
        if (Input == null)
        {
            _input?.Destroy();
            Add(_input = MakeInput(RTL()));
        }
        Clear();
    }

    public void Clear() => Input?.Text = "";

    public void AddValueChangedListener(Action<string> action) => Input?.onValueChanged += action;

    /// <summary>In a field that is read from the right it hears only Enter, in the other any end of editing.</summary>
    public void AddSubmitListener(Action<string> action)
    {
        if (RTL())
            Input?.onSubmit += action;
        else
            Input?.onEndEdit += action;
    }

    public void InitPlaceHolder(string? value)
    {
        // The model keeps the text for a field made later; the one that exists gets it directly,
        // even if it was made for the other direction.
        placeholder.text = value;
        _input?.Placeholder.Text = value;
    }

    private TextInput MakeInput(bool backwards)
    {
        // Middle of the left edge for one line, upper left corner for more, so that further lines
        // grow downwards.
        var left = new Vector2(0, Lines == LineType.SingleLine ? 0.5f : 1);
        // Copies the model's style as it is now; changing the TextBlend afterwards doesn't reach
        // the field. A line spacing of 1 gives the usual leading.
        Label Like(TextBlend model, string? text) =>
            new()
            {
                Text = text,
                Face = backwards ? model.Font_AR : model.Font,
                FontStyle = model.FontStyle,
                Size = model.FontSize,
                Leading = model.LineSpacing * Label.UsualLeading,
                Tint = model.Color,
                Align = Align.Left,
                Anchor = left,
                Pivot = left,
            };
        Label typed = Like(textComponent, "");
        Label hint = Like(placeholder, placeholder.text);
        hint.MaxLines = Lines == LineType.SingleLine ? 1 : 0;
        // Width is read once, so the box needs its width before Init.
        hint.MaxWidth = Width;
        // As high as the font size, not as the field. Without m_CustomCaretColor it takes the
        // text's colour and m_CaretColor is ignored.
        var caret = new Image
        {
            Picture = Get<Pictures>().Add("caret", new Painting(Vector2.Zero, Vector2.One, 4, (_, _) => Colour.White)),
            Tint = m_CustomCaretColor ? m_CaretColor : typed.Tint,
            KeepsSize = true,
            Width = m_CaretWidth,
            Height = typed.Size,
            Anchor = left,
            Pivot = new Vector2(0, 0.5f),
        };
        // The models have been copied; left active, they would show their own text along with the
        // field's.
        textComponent.Active = placeholder.Active = false;
        // A limit of 0 or less becomes int.MaxValue, so 0 means no limit and 12 stays 12. Where
        // Pattern is null, Admits is too, and no Regex is made.
        return new TextInput
        {
            Fills = true,
            Clips = true,
            ReadOnly = m_ReadOnly,
            Limit = m_CharacterLimit > 0 ? m_CharacterLimit : int.MaxValue,
            Admits = Pattern is { } pattern ? new Regex(pattern).IsMatch : null,
            Asterisk = IsSecret ? m_AsteriskChar : null,
            BlinkRate = m_CaretBlinkRate,
            SelectionColour = m_SelectionColor,
            LineType = Lines,
            Keyboard = Keyboard,
            Reading = backwards ? Reading.RightToLeft : Reading.LeftToRight,
            SelectsOnFocus = backwards,
            Label = typed,
            Placeholder = hint,
            Caret = caret,
            Children = [hint, typed, caret],
        };
    }
}
