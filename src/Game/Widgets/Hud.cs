namespace Marivos;

/// <summary>Avatar, level star and experience; at the top level a badge takes the bar's place.</summary>
public sealed class LevelPlate : CardButton
{
    public required Framed Avatar { get; init; }
    public required Icon Star { get; init; }
    public required Label Level { get; init; }
    public required Bar Bar { get; init; }

    /// <summary>In the place of the bar at the top level.</summary>
    public required Box Top { get; init; }
    public required Dot Dot { get; init; }
}

/// <summary>In port: the berth, and the next port once it is chosen.</summary>
public sealed class PortStrip : Box
{
    public required Label Berth { get; init; }
    public required Label Next { get; init; }
}

/// <summary>At sea: the way made so far, and the time left in a tab below.</summary>
public sealed class SeaStrip : Box
{
    public required Icon Ship { get; init; }
    public required Amount Time { get; init; }

    public float Part
    {
        get => Ship.Anchor.X;
        set => Ship.Anchor = new Vector2(Math.Clamp(value, 0, 1), 0.5f);
    }
}

/// <summary>An event at sea, half outside the window: its picture in a ring that runs out, and for a moment its name.</summary>
public sealed class EventTab : CardButton
{
    public required Icon Icon { get; init; }
    public required Arc Left { get; init; }
    public required Label Time { get; init; }
    public required Badge Title { get; init; }
}

/// <summary>The speed-up at sea: what is left of it runs out around the propeller.</summary>
public sealed class SpeedUp : SlabButton
{
    public required Arc Gauge { get; init; }
    public required Box Rays { get; init; }
    public required Icon Propeller { get; init; }
    public required Badge Badge { get; init; }
    public required Dot Dot { get; init; }

    /// <summary>None while it is not running.</summary>
    public float? Left
    {
        set
        {
            Gauge.Active = Rays.Active = value != null;
            Gauge.Part = MathF.Max(0.02f, value ?? 0);
            Gauge.Colour = value <= 0.2f ? Theme.Red.Body : Theme.Lime;
            Badge.Tone = value == null ? Theme.Yellow : Theme.Green;
        }
    }
}

/// <summary>One stop of the lift between the decks.</summary>
public sealed class LiftButton : SlabButton
{
    public required Box Arrow { get; init; }
    public required Icon Lock { get; init; }

    /// <summary>A shut deck looks grey, but still hears the tap: the player is told what opens it.</summary>
    public void Show(bool shown, bool shut)
    {
        Tone =
            shut ? Theme.Grey
            : shown ? Theme.Yellow
            : Theme.Blue;
        Arrow.Active = shown;
        Lock.Active = shut;
        Caption.Label.Active = !shut && Text != "";
    }
}

/// <summary>Stands over a room or a person and hangs on its tip. Its parts are hidden until they are needed.</summary>
public sealed class Marker : ScaleButton2D
{
    public required Framed Body { get; init; }
    public required Dot Dot { get; init; }

    /// <summary>How far a job is.</summary>
    public required Arc Done { get; init; }
    public required Stars Stars { get; init; }
}

/// <summary>A marker with a picture at its left, and beside it a sum or a time, alone or over a bar.</summary>
public sealed class WideMarker : ScaleButton2D
{
    public required Plate Body { get; init; }
    public required Icon Icon { get; init; }
    public required Amount Amount { get; init; }
    public required Stars Stars { get; init; }
    public required Bar Bar { get; init; }
    public required Badge Badge { get; init; }

    public Tone Tone
    {
        get => Body.Tone;
        set
        {
            bool paper = value == Theme.Cream;
            Body.Tone = value;
            Amount.Label.Tint = paper ? Theme.Ink : Theme.White;
            Amount.Contour = paper ? Colour.Clear : value.Contour;
        }
    }
}
