namespace Marivos;

/// <summary>A body that can wear the yellow ring.</summary>
public class Card : Box
{
    public required Plate Body { get; init; }
    public required Box Ring { get; init; }

    public virtual Tone Tone
    {
        get => Body.Tone;
        set => Body.Tone = value;
    }
    public bool Chosen
    {
        get => Ring.Active;
        set => Ring.Active = value;
    }
}

/// <summary>A picture in a frame: a portrait, an emblem, a round sign, a view of the scene.</summary>
public class Framed : Card
{
    public required Icon Icon { get; init; }

    public string? Shows
    {
        get => Icon.Shows;
        set => Icon.Shows = value;
    }

    /// <summary>Of what is not yet found, only the shape is shown.</summary>
    public bool Unknown
    {
        get => Icon.Unknown;
        set => Icon.Unknown = value;
    }

    public override Tone Tone
    {
        set
        {
            Body.Tone = value;
            Icon.Contour = value.Contour;
        }
    }
}

/// <summary>One thing that is given: its picture, its amount below, and on a prize its name above.</summary>
public sealed class Goods : Framed
{
    private Tone _tone;

    public required Label Amount { get; init; }
    public required Label Title { get; init; }

    /// <summary>Over the picture of what has been taken.</summary>
    public required Box Tick { get; init; }

    public override Tone Tone
    {
        get => _tone;
        set
        {
            _tone = value;
            base.Tone = Off ? Theme.Faded : value;
            Amount.Outline = Body.Tone.Contour;
            Title.Outline = Body.Tone.Contour;
            Icon.Grey = Off ? 1 : 0;
        }
    }

    public bool Off
    {
        get;
        set
        {
            field = value;
            Tone = Tone;
        }
    }

    public void Show(string icon, string amount)
    {
        Icon.Shows = icon;
        Amount.Text = amount;
    }
}

/// <summary>Name, present value, arrow, coming value. The name gives way, the values never do.</summary>
public sealed class Change : Box, ILateUpdate
{
    public required Icon Icon { get; init; }
    public required Label Title { get; init; }
    public required Line Values { get; init; }
    public required Label Now { get; init; }
    public required Icon Arrow { get; init; }
    public required Label Next { get; init; }

    /// <summary>Without a present value the coming one stands alone.</summary>
    public void Show(string? now, string next, bool better = true)
    {
        Tone tone = better ? Theme.Green : Theme.Red;
        Now.Text = now ?? "";
        Next.Text = next;
        Next.Tint = better ? Theme.Good : Theme.Bad;
        Now.Active = now != null;
        Arrow.Active = now != null;
        Arrow.SignColour = tone.Body;
        Arrow.Contour = tone.Contour;
    }

    public void ILateUpdate(float deltaTime)
    {
        if (!Shown)
            return;
        Values.Arrange();
        Title.MaxWidth = MathF.Max(20, Width - Title.X + Values.X - Values.Width - 18);
    }
}

/// <summary>What a passenger's card says; only the face and the stars are always there.</summary>
public sealed record GuestInfo(string Who, int Stars)
{
    /// <summary>Somebody of the cast goes by name, a passenger by the name of a picture.</summary>
    public string Portrait => Who.StartsWith("img_", StringComparison.Ordinal) ? Who : "@" + Who;

    /// <summary>What the passenger brings.</summary>
    public (string Icon, string Value)? Gain { get; init; }

    /// <summary>How long the passenger remains aboard.</summary>
    public string? Stay { get; init; }
    public int Count { get; init; } = 1;

    /// <summary>The pictures of others who share the card.</summary>
    public IReadOnlyList<string> Companions { get; init; } = [];

    /// <summary>The word for somebody new.</summary>
    public string? New { get; init; }

    /// <summary>Better (1) or worse (-1) than whom the player compares with.</summary>
    public int Against { get; init; }

    /// <summary>Lives in another cabin.</summary>
    public bool Busy { get; init; }
    public string? Badge { get; init; }
}

/// <summary>A passenger; the frame's colour follows the stars.</summary>
public sealed class GuestCard : CardButton
{
    /// <summary>How far its two tags reach over its sides, together.</summary>
    private const float Overhang = 16;

    public required Icon Face { get; init; }
    public required IReadOnlyList<Framed> Companions { get; init; }
    public required Stars Stars { get; init; }
    public required Amount Gain { get; init; }
    public required Box Busy { get; init; }
    public required Amount Stay { get; init; }
    public required Badge Corner { get; init; }
    public required Framed Against { get; init; }
    public required Badge Foot { get; init; }

    /// <summary>Is told whether the strip for stars and gain is needed. Without it the portrait fills the card.</summary>
    public required Action<bool> Divide { get; init; }

    public void Show(GuestInfo guest)
    {
        Divide(guest.Stars > 0 || guest.Gain != null);
        Body.Tone = Theme.Rarity(guest.Stars);
        Face.Shows = guest.Portrait;
        ShowCompanions(guest.Companions);
        Stars.Lit = guest.Stars;
        Busy.Active = guest.Busy;
        Gain.Show(guest.Gain?.Icon, guest.Gain?.Value ?? "");
        Gain.Contour = Body.Tone.Contour;
        Stay.Active = guest.Stay != null;
        Stay.Text = guest.Stay ?? "";
        Corner.Active = guest.New != null || guest.Count > 1;
        Corner.Text = guest.New ?? $"x{guest.Count}";
        Corner.Tone = guest.New != null ? Theme.Red : Theme.Blue;
        Against.Active = guest.Against != 0;
        Against.Shows = guest.Against > 0 ? "sign/more" : "sign/less";
        Against.Tone = guest.Against > 0 ? Theme.Green : Theme.Red;
        Foot.Active = guest.Badge != null;
        Foot.Text = guest.Badge ?? "";

        // A long word for "new" takes the whole upper edge, and the stay moves below it.
        Arrange();
        bool crowded = Corner.Active && Stay.Width + Corner.Width > Width + Overhang;
        Stay.Y = Corner.Y - (crowded ? Stay.Height : 0);
    }

    private void ShowCompanions(IReadOnlyList<string> faces)
    {
        foreach ((int i, Framed companion) in Companions.Index())
        {
            companion.Active = i < faces.Count;
            companion.Shows = faces.ElementAtOrDefault(i);
        }
    }
}

/// <summary>The lucky wheel. With its disc not turned, the first prize lies under the pointer; the others follow clockwise.</summary>
public sealed class PrizeWheel : Box
{
    public required Box Disc { get; init; }
    public required IReadOnlyList<(Icon Icon, Label Amount)> Prizes { get; init; }
    public required IReadOnlyList<Plate> Bulbs { get; init; }
    public required Box Pointer { get; init; }
}
