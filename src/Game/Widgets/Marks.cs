namespace Marivos;

/// <summary>A text with its picture before it, about a common middle.</summary>
public class Amount : Line
{
    public required Icon Icon { get; init; }
    public required Label Label { get; init; }

    public string Text
    {
        get => Label.Text;
        set
        {
            Label.Text = value;
            Label.Active = value != "";
        }
    }

    public Colour Contour
    {
        set => Label.Outline = Icon.Contour = value;
    }

    public void Show(string? icon, string text)
    {
        Icon.Shows = icon;
        Icon.Active = icon != null;
        Text = text;
    }

    /// <summary>Allocates nothing: over the ship sums change several times a second.</summary>
    public void Show(BigNum sum)
    {
        Span<char> text = stackalloc char[BigNum.MostLetters];
        Label.SetText(text[..sum.Write(text)]);
        Label.Active = true;
    }

    /// <summary>With words that follow the language.</summary>
    public void Compose(string? icon, Func<string?> text)
    {
        Icon.Shows = icon;
        Icon.Active = icon != null;
        Label.Active = true;
        Label.Compose(text);
    }
}

/// <summary>A short text on a coloured pill that is as wide as the text asks for.</summary>
public class Badge : Line
{
    public required Plate Body { get; init; }
    public required Label Label { get; init; }

    public string Text
    {
        get => Label.Text;
        set => Label.Text = value;
    }
    public Tone Tone
    {
        get => Body.Tone;
        set
        {
            Body.Tone = value;
            Label.Outline = value.Contour;
        }
    }
}

/// <summary>The title of a dialog or a feast.</summary>
public sealed class Ribbon : Badge
{
    public Sequence Unroll() => Animate().Append(0.2f, share => ScaleX = float.Lerp(0.5f, 1, share), Ease.OutBack);
}

/// <summary>Something waits here. It pops once when it appears, then rests.</summary>
public sealed class Dot : Badge
{
    /// <summary>Kept, since the tiles of the gift bar come and go with their dots for as long as the game runs.</summary>
    private Sequence? _pop;

    /// <summary>Hidden for none.</summary>
    public int Count
    {
        set
        {
            Text = value > 99 ? "99+" : value.ToString();
            Active = value > 0;
        }
    }

    protected override void OnShown(bool shown)
    {
        if (!shown)
            return;
        if (_pop == null)
            _pop = Animate().Append(0.3f, this.Scaling(0, 1), Ease.OutBack);
        else
            _pop.Restart();
    }
}

/// <summary>A body with a text on it: a seal, a bubble, a pill, a heading between rules.</summary>
public sealed class Tag : Box
{
    public required Plate Body { get; init; }
    public required Label Label { get; init; }

    public string Text
    {
        get => Label.Text;
        set => Label.Text = value;
    }
}

/// <summary>So many of a row of stars are lit. The others are hollow, or take no room where there are no hollow ones.</summary>
public sealed class Stars : Line
{
    public required bool Hollow { get; init; }

    public int Lit
    {
        get;
        set
        {
            field = value;
            for (int i = 0; i < Children.Count; i++)
            {
                var star = (Icon)Children[i];
                bool lit = i < value;
                star.Shows = lit ? "star" : "sign/star";
                star.Scale = lit ? 1.06f : 1;
                star.Active = lit || Hollow;
            }
        }
    }
}

public enum ChestState
{
    Locked,
    Ready,
    Taken,
}

public sealed class Chest : CustomScaleButton
{
    public required Icon Icon { get; init; }
    public required Box Glow { get; init; }

    /// <summary>Its icon; the open one has "-open" behind that name.</summary>
    public string Kind { get; init; } = "chest";

    /// <summary>The row that it belongs to: a tap anywhere there is meant for the chest.</summary>
    public Box? Row { get; set; }

    public ChestState State
    {
        get;
        set
        {
            field = value;
            Icon.Shows = value == ChestState.Taken ? Kind + "-open" : Kind;
            Glow.Active = value == ChestState.Ready;
            Icon.Grey = value == ChestState.Locked ? 1 : 0;
            Icon.Scale = Glow.Active ? 1.12f : 1;
        }
    }

    public override bool Covers(Vector2 world) => base.Covers(world) || Row?.Covers(world) == true;
}

/// <summary>A panel with its title. All that stands on it is its child, so it comes and goes as one.</summary>
public sealed class Dialog : Box
{
    public required Ribbon Title { get; init; }

    /// <summary>Hidden where there is only one way on.</summary>
    public required SlabButton Close { get; init; }

    /// <summary>To close it is an answer, which a click beside it is not.</summary>
    public Dialog Asks()
    {
        Close.WayOut = WayOut.Answer;
        return this;
    }
}
