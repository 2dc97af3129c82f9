using static Marivos.Engine.Theme;

namespace Marivos.Content;

// Lines, paragraphs and pictures. A text that begins with $ is an id of the language tables, any other stands as it is.
public sealed partial class Kit
{
    /// <summary>One line; y is the middle of its capital letters. A contour makes it readable on colour.</summary>
    public Label Write(
        string text,
        float x,
        float y,
        float size,
        Colour color,
        Align align = Align.Left,
        Face face = Face.Heading,
        Colour? contour = null,
        float maxWidth = 0
    ) =>
        Put(
            Letters(text, size, color, contour, face, maxWidth)
                .With(label =>
                {
                    label.Align = align;
                    label.Pivot = new(Share(align), 0.5f);
                }),
            x,
            y
        );

    /// <summary>Sentences that break into lines, the first with its middle on y. With a height they shrink until they fit.</summary>
    public Label Paragraph(
        string text,
        float x,
        float y,
        float width,
        float size,
        Colour color,
        Align align = Align.Left,
        Face face = Face.Body,
        float maxHeight = 0
    )
    {
        Label label = Letters(text, size, color, null, face, lines: 0);
        label.MaxWidth = width;
        label.MaxHeight = maxHeight;
        label.Align = align;
        label.Pivot = new Vector2(Share(align), 1);
        return Put(label, x + width * Share(align), y - size * 0.64f);
    }

    /// <summary>Sentences in the middle of a field, as large as they fit.</summary>
    public Label Paragraph(string text, Rect field, float size, Colour color, Align align = Align.Center, Face face = Face.Body)
    {
        Label label = Letters(text, size, color, null, face, lines: 0);
        label.MaxWidth = field.Width;
        label.MaxHeight = field.Height;
        label.Align = align;
        label.Pivot = new Vector2(Share(align), 0.5f);
        return Put(label, field.Left + field.Width * Share(align), field.MidY);
    }

    /// <summary>An amount with its picture before it.</summary>
    public Amount Sum(
        string? icon,
        string amount,
        float cx,
        float cy,
        float size,
        Colour? color = null,
        Colour? contour = null,
        float maxWidth = 0,
        Align align = Align.Center
    )
    {
        float mark = size * 1.3f;
        float gap = size * 0.16f;
        float room = maxWidth > 0 && icon != null ? maxWidth - mark - gap : maxWidth;
        var picture = new Icon
        {
            Shows = icon,
            Extent = new(mark),
            Contour = contour ?? default,
            SignSize = 0.8f,
            Active = icon != null,
        };
        Label label = Letters(amount, size, color ?? (contour == null ? Ink : White), contour, maxWidth: room).Hidden(amount == "");
        return Put(
            new Amount
            {
                Icon = picture,
                Label = label,
                Spacing = gap,
                Pivot = new(Share(align), 0.5f),
                Children = [picture, label],
            },
            cx,
            cy
        );
    }

    /// <summary>An old price with a stroke through it.</summary>
    public Label Struck(string text, float cx, float cy, float size, Colour color)
    {
        Label label = Write(text, cx, cy, size, color, Align.Center);
        In(label).At(Side.Wide).Round(Rect.Around(cx, cy, 16, 4.5f), 2, Bad).Rotation = 4;
        return label;
    }

    /// <summary>A heading with a thin rule on both sides.</summary>
    public Label Heading(string text, float cx, float cy, float width, float size = 34)
    {
        // The rules hang on the text, whatever its length, and are cut off at the full width.
        Label label = In(Clip(Rect.Around(cx, cy, width, size * 2))).Write(text, cx, cy, size, Ink, Align.Center, maxWidth: width - 80);
        In(label).At(Side.Left).Round(new Rect(cx - 20 - width / 2, cy - 1.5f, width / 2, 3), 1.5f, Hex(0xDDB27A));
        In(label).At(Side.Right).Round(new Rect(cx + 20, cy - 1.5f, width / 2, 3), 1.5f, Hex(0xDDB27A));
        return label;
    }

    /// <summary>The line under a feast.</summary>
    public Label Continue(string text, float cy) => Write(text, Width / 2, cy, 38, White, Align.Center, contour: Feast, maxWidth: 1200);

    /// <summary>A field to type into.</summary>
    public TextInput Input(Rect r, string placeholder, int limit = 24, float size = 32, bool masked = false)
    {
        Box group = Group(r);
        In(group).At(Side.All).Well(r, 0xFFFDF6);
        Kit k = In(In(group).At(Side.All).Clip(r.Inset(14) with { Top = r.Top, Height = r.Height })).At(Side.Left);
        return Become(
            group,
            new TextInput
            {
                Placeholder = k.Write(placeholder, r.Left + 22, r.MidY, size, InkSoft.Fade(0.6f), face: Face.Body),
                Label = k.Write("", r.Left + 22, r.MidY, size, Ink, face: Face.Body),
                Caret = k.Round(Rect.Around(r.Left + 22, r.MidY, 3, size * 1.1f), 1.5f, Link),
                Limit = limit,
                Asterisk = masked ? '•' : null,
            }
        );
    }

    /// <summary>Any picture by its name, fitted into a square; see <see cref="Engine.Icon.Shows"/>.</summary>
    public Icon Show(string? name, float cx, float cy, float size, Colour? contour = null, bool grey = false) =>
        Put(
            new Icon
            {
                Shows = name,
                Contour = contour ?? default,
                SignSize = 0.8f,
                Grey = grey ? 1 : 0,
            },
            Rect.Disc(cx, cy, size / 2)
        );

    /// <summary>A glossy icon. A sticker has a white rim, for places over the scene; the turn is clockwise.</summary>
    public Icon Icon(string? name, float cx, float cy, float size, bool sticker = false, float alpha = 1, float turn = 0) =>
        Put(
            new Icon
            {
                Shows = name,
                Sticker = sticker,
                Alpha = alpha,
                Rotation = -turn,
            },
            Rect.Disc(cx, cy, size / 2)
        );

    /// <summary>A plain sign in one colour.</summary>
    public Icon Glyph(string name, float cx, float cy, float size, Colour color, Colour? contour = null) =>
        Put(
            new Icon
            {
                Shows = "sign/" + name,
                SignColour = color,
                Contour = contour ?? default,
            },
            Rect.Disc(cx, cy, size / 2)
        );

    /// <summary>The hand of the guides; it hangs on the end of its finger.</summary>
    public Box Hand(float x, float y, float turn = -24, float size = 150) =>
        Group(Rect.Disc(x, y, 0))
            .With(hand => In(hand).Icon("hand", x + size * 0.36f, y + size * 0.5f, size, turn: turn).TurnsWithLayout = true);

    private static float Share(Align align) =>
        align == Align.Left ? 0
        : align == Align.Center ? 0.5f
        : 1;

    private static Label Letters(
        string text,
        float size,
        Colour color,
        Colour? contour,
        Face face = Face.Heading,
        float maxWidth = 0,
        int lines = 1
    )
    {
        var label = new Label
        {
            Size = size,
            Face = face,
            Tint = color,
            Outline = contour ?? default,
            MaxWidth = maxWidth,
            MaxLines = lines,
        };
        if (text.StartsWith('$'))
            label.Key = text[1..];
        else
            label.Text = text;
        return label;
    }
}
