/*
 * Turns the settings of a form field, and two texts that serve as models for its looks, into a
 * working TextInput. Init builds that input on its first call; later calls keep it with its
 * listeners, and only read the direction of writing again and empty the text. The content type
 * decides which pattern limits the typing and whether the letters are masked.
 */
using System.Text.RegularExpressions;

namespace Marivos.Engine;

/// <summary>A field to type into in either direction of writing. It takes the keyboard and listeners only once it is set up.</summary>
public sealed class InputFieldBlend : Box
{
    private TextInput? _input;

    public enum ContentType
    {
        /// <summary>
        /// Pin both masks the text and admits digits only, while Password masks it without
        /// restricting the characters.
        /// </summary>
        Standard, Autocorrected, IntegerNumber, DecimalNumber, Alphanumeric, Name, EmailAddress, Password, Pin, Custom,
    }

    public enum InputType { Standard, AutoCorrect, Password }
    public enum CharacterValidation { None, Integer, Decimal, Alphanumeric, Name, EmailAddress }

    /// <summary>What is typed looks like the one, and what stands there before like the other.</summary>
    public required TextBlend textComponent { get; init; }
    public required TextBlend placeholder { get; init; }

    /// <summary>Only with Custom do the input type and the validation count; the others bring their own.</summary>
    public ContentType m_ContentType { get; init; }
    public InputType m_InputType { get; init; }
    public CharacterValidation m_CharacterValidation { get; init; }
    public char m_AsteriskChar { get; init; } = '*';
    public float m_CaretBlinkRate { get; init; } = 0.85f;
    public Colour m_SelectionColor { get; init; } = Colour.Of(0xA8CEFF);
    public int m_CharacterLimit { get; init; } = int.MaxValue;
    public float m_CaretWidth { get; init; } = 1;
    public Colour m_CaretColor { get; init; } = Colour.Of(0x323232);
    /// <summary>
    /// Unless this is set, m_CaretColor is ignored and the caret takes the colour of the typed
    /// text.
    /// </summary>
    public bool m_CustomCaretColor { get; init; }
    public bool m_ReadOnly { get; init; }

    /// <summary>
    /// With any type but Custom, m_InputType has no say: Standard stays readable even if the input
    /// type is Password.
    /// </summary>
    private bool IsSecret => m_ContentType is ContentType.Password or ContentType.Pin
        || m_ContentType == ContentType.Custom && m_InputType == InputType.Password;

    /// <summary>What the text may look like while it is being typed.</summary>
    private string? Pattern => (m_ContentType, m_CharacterValidation) switch
    {
        (ContentType.Pin, _) => "^[0-9]*$",
        (ContentType.IntegerNumber, _) or (ContentType.Custom, CharacterValidation.Integer) => "^-?[0-9]*$",
        (ContentType.DecimalNumber, _) or (ContentType.Custom, CharacterValidation.Decimal) => "^-?[0-9]*([.,][0-9]*)?$",
        (ContentType.Alphanumeric, _) or (ContentType.Custom, CharacterValidation.Alphanumeric) => "^[A-Za-z0-9]*$",
        (ContentType.Name, _) or (ContentType.Custom, CharacterValidation.Name) => @"^(?![ '-])(?!.*[ '-]{2})[\p{L}\p{M} '-]*$",
        (ContentType.EmailAddress, _) or (ContentType.Custom, CharacterValidation.EmailAddress) =>
            @"^(?!.*\.\.)[\w.!#$%&'*+/=?^`{|}~-]*(@[\w.-]*)?$",
        _ => null,
    };

    public bool RTL() => Get<I18n>().RightToLeft;

    public void Init()
    {
        // Made only once, because a second input would lack the listeners added to the first.
        if (_input == null)
            Add(_input = MakeInput());
        // Set on each call, so that a field set up again after a change of language follows the
        // new direction.
        _input.Reading = RTL() ? Reading.RightToLeft : Reading.LeftToRight;
        Clear();
    }

    /// <summary>
    /// Without an input this does nothing, and so do the two methods below: a listener added before
    /// Init is dropped, not kept for later.
    /// </summary>
    public void Clear() => _input?.Text = "";
    public void AddSubmitListener(Action<string> action) => _input?.onEndEdit += action;
    public void AddValueChangedListener(Action<string> action) => _input?.onValueChanged += action;

    /// <summary>
    /// Works before and after Init: the model keeps the text for MakeInput to copy, and an input
    /// that already exists gets it directly.
    /// </summary>
    public void InitPlaceHolder(string? value)
    {
        placeholder.text = value;
        _input?.Placeholder.Text = value;
    }

    private TextInput MakeInput()
    {
        var left = new Vector2(0, 0.5f);
        // Text, font, size and colour are copied once, so later changes to a model don't reach the
        // label.
        Label Like(TextBlend model) =>
            new() { Text = model.text, Face = model.Font, Size = model.FontSize, Tint = model.Color, Anchor = left, Pivot = left };
        (Label typed, Label hint) = (Like(textComponent), Like(placeholder));
        // The picture is plain white, so that the tint alone gives the caret its colour; its
        // height is the size of the typed text.
        var caret = new Image
        {
            Picture = Get<Pictures>().Add("caret", new Painting(Vector2.Zero, Vector2.One, 4, (_, _) => Colour.White)),
            Tint = m_CustomCaretColor ? m_CaretColor : typed.Tint,
            KeepsSize = true, Width = m_CaretWidth, Height = typed.Size, Anchor = left,
        };
        // The new labels take the place of the two models, which would otherwise show the same
        // texts a second time.
        textComponent.Active = placeholder.Active = false;
        // A limit of 0 or less means none, and without a pattern Admits stays null. The patterns
        // have to accept unfinished text, or nobody could type their way to a whole one: "-" and
        // "3," pass as decimals, "anna@" as an address, and the empty text passes them all.
        // "Anne-Marie" passes as a name, but "Anne--" doesn't.
        return new TextInput
        {
            Fills = true, Clips = true, Interactable = !m_ReadOnly, Limit = m_CharacterLimit > 0 ? m_CharacterLimit : int.MaxValue,
            Admits = Pattern is { } pattern ? new Regex(pattern).IsMatch : null, Asterisk = IsSecret ? m_AsteriskChar : null,
            BlinkRate = m_CaretBlinkRate, SelectionColour = m_SelectionColor,
            Label = typed, Placeholder = hint, Caret = caret, Children = [hint, typed, caret],
        };
    }
}
