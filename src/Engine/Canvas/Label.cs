namespace Marivos.Engine;

/// <summary>One line of text. Its width is known as soon as the text is set.</summary>
public sealed class Label : Drawn
{
    private Font Font => field ??= Get<Catalogue>().Font;

    public float Size { get; init; } = 32;

    public string Text
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            (Width, Height) = (Engine.Font.Measure(value) * Size, Size);
        }
    } = "";

    /// <summary>A text of the tables, shown in the player's language.</summary>
    public string Key { get; init; } = "";

    protected override void OnShown(bool shown)
    {
        base.OnShown(shown);
        if (shown && Key != "")
            Text = Get<I18n>().GetText(Key);
    }

    protected internal override void Draw(Frame frame)
    {
        Vector2 at = new Vector2(Width, Height) * -Pivot;
        foreach (char letter in Text)
        {
            Picture picture = Font[letter];
            frame.Put(picture, InWorld, at, new Vector2(5, Font.Height) * (Size / Font.Height), Light);
            at.X += Font.Advance * Size;
        }
    }
}
