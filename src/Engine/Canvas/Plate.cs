namespace Marivos.Engine;

/// <summary>The picture of a plate. Skins of one name are painted once.</summary>
public abstract class Skin : Recipe
{
    public abstract string Name { get; }

    /// <summary>So far it reaches beyond its box on every side: contour, shadow, tails.</summary>
    public abstract float Margin { get; }

    /// <summary>Its corners keep their size and the rest stretches. Any other is painted anew for each size.</summary>
    public abstract bool Stretches { get; }
}

public delegate Skin Painter(Vector2 size, Tone tone);

/// <summary>The painted body of a widget: panel, card, button, pill. Nothing is painted before it is shown.</summary>
public class Plate : Drawn
{
    /// <summary>A plate that pops up is larger than it will be for a moment, and has no detail to lose.</summary>
    private const float Overshoot = 1.15f;

    private (Skin Skin, Picture Picture)? _wanted;
    private (Skin Skin, Picture Picture)? _seen;
    private Vector2 _paintedFor;

    public Plate() => TurnsWithLayout = true;

    public required Painter Painter
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                _wanted = null;
            }
        }
    }

    public Tone Tone
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                _wanted = null;
            }
        }
    }

    /// <summary>So much of it is drawn, from its left.</summary>
    public float Fill { get; set; } = 1;

    protected override float Reach => base.Reach + 100;

    protected internal override void Draw(Frame frame)
    {
        if (WantedPicture() is not { } wanted)
            return;
        float density = frame.Density * Frame.Enlargement(InWorld) / Overshoot;

        // The old look stays until the new one is baked: a button must not blink when it is first pressed.
        if (wanted.Use(density))
            _seen = _wanted;
        if (_seen is not var (seen, picture))
            return;
        var margin = new Vector2(seen.Margin);
        if (Fill < 1)
            frame.PutPart(picture, InWorld, -Pivot * Extent - margin, Extent + margin * 2, FillKind.Horizontal, Fill, Light);
        else
            frame.Put(picture, InWorld, -Pivot * Extent - margin, Extent + margin * 2, density, Light);
    }

    internal override void Foresee(Urgency urgency, float density) => WantedPicture()?.Claim(urgency, Picture.Finest);

    /// <summary>None while it is too small to be seen.</summary>
    private Picture? WantedPicture()
    {
        Vector2 size = Vector2.Round(Extent);
        if (size.X < 1 || size.Y < 1)
            return null;
        if (_wanted == null || !_wanted.Value.Skin.Stretches && size != _paintedFor)
        {
            Skin skin = Painter(_paintedFor = size, Tone);
            _wanted = (skin, Get<Pictures>().Add(skin.Name, skin));
        }
        return _wanted.Value.Picture;
    }
}
