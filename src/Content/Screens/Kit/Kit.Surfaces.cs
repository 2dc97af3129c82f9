using static Marivos.Engine.Theme;

namespace Marivos.Content;

// The bodies that everything else stands on, titles and dialogs.
public sealed partial class Kit
{
    public Plate Plate(Rect r, Painter painter, Tone tone = default) => Put(new Plate { Painter = painter, Tone = tone }, r);

    /// <summary>For the one-off shape that no widget has. The name must tell all that the strokes depend on.</summary>
    public Plate Paint(Rect r, string name, Strokes strokes, Tone tone = default, float margin = 8) =>
        Plate(r, (size, now) => PaintedSkin.Whole(name, size, now, margin, strokes), tone);

    /// <summary>A soft-cornered box of one colour; its tint is that colour.</summary>
    public Plate Round(Rect r, float radius, Colour colour) => Round(r, radius, White, White).With(plate => plate.Tint = colour);

    public Plate Round(Rect r, float radius, Colour top, Colour low) =>
        Plate(r, Skins.Round(MathF.Max(radius, 0.5f)), new Tone(top, low, low, low));

    public Plate Block(Rect r, Tone tone, float radius = 0) => Plate(r, Skins.Block(radius), tone);

    public Plate Shadow(Rect r, float radius, float drop, float blur, float alpha) =>
        Plate(r, Skins.Shadow(radius, drop, blur)).With(plate => plate.Alpha = alpha);

    /// <summary>The soft dark edge inside the top of a hollow.</summary>
    public Plate Hollow(Rect r, float radius, float depth, float alpha) =>
        Plate(r, Skins.Hollow(radius, depth)).With(plate => plate.Alpha = alpha);

    /// <summary>The yellow ring around whatever is chosen.</summary>
    public Plate Chosen(Rect r, float radius = 0) => Plate(r, Skins.Chosen(radius));

    /// <summary>Paper in a sea-blue frame: every dialog and every sheet. Taps don't go through it.</summary>
    public Plate Panel(Rect r) => Plate(r, Skins.Panel).With(panel => panel.CatchesTaps = true);

    /// <summary>A white pill for stars or a sum, often across a picture's edge.</summary>
    public Plate Pill(Rect r) => Plate(r, Skins.Pill);

    /// <summary>A field sunk into paper.</summary>
    public Plate Well(Rect r, int rgb = 0xF3D9AE, bool pill = false) => Plate(r, Skins.Well(pill), new Tone(rgb, rgb, rgb, rgb));

    /// <summary>A line of a list.</summary>
    public Plate Row(Rect r) => Plate(r, Skins.Row);

    /// <summary>Good news in a row of its own.</summary>
    public Plate GoodRow(Rect r) => Plate(r, Skins.GoodRow);

    /// <summary>Dark glass: whatever is written over the scene stands on it.</summary>
    public Plate Glass(Rect r, float radius = 0, float alpha = 0.8f) => Plate(r, Skins.Glass(radius, alpha));

    /// <summary>The sunny frame around a list or what a tab shows.</summary>
    public Plate Shelf(Rect r) => Opening(Plate(r, Skins.Shelf), r.Inset(10), false);

    /// <summary>A coloured field with light behind what it shows. What is in it is cut off at its edges.</summary>
    public Plate Stage(Rect r, Tone tone, float light = 0.6f) => Opening(Plate(r, Skins.Stage(light), tone), r, true);

    /// <summary>A stage in a golden frame: prizes, packs, guests of honour.</summary>
    public Plate Treasure(Rect r, Tone tone) => Opening(Plate(r, Skins.Treasure, tone), r, true);

    /// <summary>A raised card on paper or over the dimmed scene.</summary>
    public Card Card(Rect r, Tone? tone = null, bool chosen = false)
    {
        (Box group, Plate body, Plate ring) = Body(r, Skins.Card, tone ?? Cream, chosen);
        return Become(group, new Card { Body = body, Ring = ring });
    }

    /// <summary>A card that answers to the pointer.</summary>
    public CardButton CardButton(Rect r, Tone? tone = null, bool chosen = false)
    {
        (Box group, Plate body, Plate ring) = Body(r, Skins.Card, tone ?? Cream, chosen);
        return Become(group, new CardButton { Body = body, Ring = ring });
    }

    /// <summary>A title as wide as its text. Blue to read or work on, red to decide or to celebrate, purple for offers.</summary>
    public Ribbon Ribbon(float cx, float cy, string title, Tone? tone = null, float height = Measures.Title, float maxWidth = 1200)
    {
        var body = new Plate { Painter = Skins.Ribbon, Fills = true };
        Label label = Letters(title, height * 0.58f, White, null, maxWidth: maxWidth - 50);
        return Put(
            new Ribbon
            {
                Body = body,
                Label = label,
                Tone = tone ?? Red,
                Children = [body, label],
                Padding = new Padding(height * 0.65f, 0),
                Least = new(MathF.Min(height * 3.4f, maxWidth), height),
                Most = new(maxWidth, height),
            },
            cx,
            cy
        );
    }

    /// <summary>A panel with its title and, unless there is only one way on, its close button.</summary>
    public Dialog Dialog(Rect r, string title, Tone? tone = null, bool close = true, float? titleWidth = null)
    {
        Box group = Group(r);
        Kit k = In(group);
        k.At(Side.All).Panel(r);
        Ribbon ribbon = k.At(Side.Top).Ribbon(r.MidX, r.Top + 14, title, tone, maxWidth: titleWidth ?? r.Width - (close ? 260 : 240));
        SlabButton cross = k.At(Side.TopRight).Close(r.Right - 24, r.Top + 24).Hidden(!close);
        ribbon.SortingOrder = cross.SortingOrder = 1; // light and pictures on the paper stay behind them
        return Become(group, new Dialog { Title = ribbon, Close = cross });
    }

    /// <summary>The title and the close button of a screen that fills the window.</summary>
    public (Ribbon Title, SlabButton Close) TopTitle(string title, Tone tone, float cx = 0) =>
        (
            At(Side.Top).Ribbon(cx > 0 ? cx : Width / 2, Measures.TopLine, title, tone),
            At(Side.TopRight).Close(Width - 63, Measures.TopLine)
        );

    /// <summary>A speech bubble or hint; its tail ends at the tip.</summary>
    public Plate Bubble(Rect r, float tipX, float tipY) => Plate(r, Skins.Bubble(new Vector2(tipX - r.Left, tipY - r.Top), r.Size));

    /// <summary>A bubble with one line, as wide as that needs. It hangs on the end of its tail, which is on this side of it.</summary>
    public Badge Hint(string text, float tipX, float tipY, Side tail = Side.Bottom, float size = 28)
    {
        const float Tail = 22;
        Vector2 pivot = Point(tail);
        Vector2 outwards = (pivot - Box.Middle) * new Vector2(2, -2) * Tail;
        Vector2 planned = new(100, size + 34);
        var body = new Plate { Painter = Skins.Bubble(planned * new Vector2(pivot.X, 1 - pivot.Y) + outwards, planned), Fills = true };
        Label label = Letters(text, size, Ink, null, maxWidth: 900);
        return Put(
            new Badge
            {
                Body = body,
                Label = label,
                Children = [body, label],
                Pivot = pivot,
                Padding = new Padding(30, 0),
                Least = planned,
                Most = planned with { X = 960 },
            },
            tipX - outwards.X,
            tipY - outwards.Y
        );
    }

    private Plate Opening(Plate plate, Rect inner, bool clips) =>
        Holding(plate, In(plate).At(Side.All).Put(new Box { Clips = clips }, inner));

    private (Box Group, Plate Body, Plate Ring) Body(Rect r, Painter painter, Tone tone, bool chosen = false, float radius = 0)
    {
        Box group = Group(r);
        Kit k = In(group).At(Side.All);
        return (group, k.Plate(r, painter, tone), k.Chosen(r, radius).Hidden(!chosen));
    }
}
