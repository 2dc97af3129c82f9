namespace Marivos.Engine;

/// <summary>A field to type into in either direction of writing. It takes the keyboard and listeners only once it is set up.</summary>
public sealed class InputFieldBlend : Box
{
    private TextInput? _input;

    /// <summary>What is typed looks like the one, and what stands there before like the other.</summary>
    public required TextBlend textComponent { get; init; }
    public required TextBlend placeholder { get; init; }

    public int m_CharacterLimit { get; init; } = int.MaxValue;
    public float m_CaretWidth { get; init; } = 1;
    public Colour m_CaretColor { get; init; } = Colour.Of(0x323232);
    public bool m_CustomCaretColor { get; init; }
    public bool m_ReadOnly { get; init; }

    public bool RTL() => Get<I18n>().RightToLeft;

    public void Init()
    {
        if (_input == null)
            Add(_input = MakeInput());
        _input.Reading = RTL() ? Reading.RightToLeft : Reading.LeftToRight;
        Clear();
    }

    public void Clear() => _input?.Text = "";
    public void AddSubmitListener(Action<string> action) => _input?.onEndEdit += action;
    public void AddValueChangedListener(Action<string> action) => _input?.onValueChanged += action;

    public void InitPlaceHolder(string? value)
    {
        placeholder.text = value;
        _input?.Placeholder.Text = value;
    }

    private TextInput MakeInput()
    {
        var left = new Vector2(0, 0.5f);
        Label Like(TextBlend model) =>
            new() { Text = model.text, Face = model.Font, Size = model.FontSize, Tint = model.Color, Anchor = left, Pivot = left };
        (Label typed, Label hint) = (Like(textComponent), Like(placeholder));
        var caret = new Image
        {
            Picture = Get<Pictures>().Add("caret", new Painting(Vector2.Zero, Vector2.One, 4, (_, _) => Colour.White)),
            Tint = m_CustomCaretColor ? m_CaretColor : typed.Tint,
            KeepsSize = true, Width = m_CaretWidth, Height = typed.Size, Anchor = left,
        };
        textComponent.Active = placeholder.Active = false;
        return new TextInput
        {
            Fills = true, Clips = true, Interactable = !m_ReadOnly, Limit = m_CharacterLimit,
            Label = typed, Placeholder = hint, Caret = caret, Children = [hint, typed, caret],
        };
    }
}
