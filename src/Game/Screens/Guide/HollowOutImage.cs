namespace Marivos;

/// <summary>
/// A cover with a hole. What it shows and what it lets through are two things: taps pass only inside <see cref="targetRect"/>.
/// </summary>
public sealed partial class HollowOutImage : Drawn
{
    public HollowOutImage() => CatchesTaps = true;

    public Box? targetRect { get; set; }

    /// <summary>Where taps pass while there is no <see cref="targetRect"/>.</summary>
    public IReadOnlyList<Box> RaycastFilterTargets { get; private set; } = [];

    /// <summary>Without it the hole is a plain rectangle of <see cref="size"/>.</summary>
    public bool HollowCircle { get; set; } = true;

    /// <summary>Only the hole is filled.</summary>
    public bool Reverse { get; set; }

    public Vector2 origin { get; private set; }
    public float radius { get; private set; } = 300;

    /// <summary>Half the length of the straight edges.</summary>
    public Vector2 cornerSize
    {
        get;
        set => field = Vector2.Max(value, Vector2.Zero);
    }

    /// <summary>Points within each rounded corner.</summary>
    public int precision { get; private set; } = 25;
    public Vector2 size { get; private set; }

    public RoundedOutline Hole => HollowCircle ? new(origin, cornerSize, radius, precision) : new(origin, size, 0, 0);

    public void SetTarget(Vector2 origin, float radius, int precision)
    {
        this.origin = origin;
        this.radius = radius;
        this.precision = precision;
    }

    public override bool Covers(Vector2 world)
    {
        if (targetRect != null)
            return base.Covers(world) && !targetRect.Covers(world);
        for (int i = 0; i < RaycastFilterTargets.Count; i++)
            if (RaycastFilterTargets[i].Covers(world))
                return false;
        return base.Covers(world);
    }

    /// <summary>A band from the hole to beyond all edges: unlike fans from the corners, it holds when the hole lies on an edge.</summary>
    protected override void Draw(Frame frame)
    {
        frame.PushClip(InWorld, -Pivot * Extent, Extent);
        if (Reverse)
            Hole.Fill(frame, InWorld, Light);
        else
            Hole.Band(frame, InWorld, 0, Light, 2 * (Extent.Length() + origin.Length()), Light);
        frame.PopClip();
    }
}

/// <summary>All points at <paramref name="Radius"/> from a rectangle.</summary>
/// <param name="Corner">Half the size of that rectangle.</param>
public readonly record struct RoundedOutline(Vector2 Origin, Vector2 Corner, float Radius, int Precision)
{
    public Vector2 Half => Corner + new Vector2(Radius);

    private int Count => 4 * (Precision + 2);

    /// <summary>What lies between two distances from it, shaded from the one to the other.</summary>
    public void Band(Frame frame, in Matrix3x2 place, float near, Colour nearColour, float far, Colour farColour)
    {
        ShapePoint inner = At(0, near, place, nearColour);
        ShapePoint outer = At(0, far, place, farColour);
        for (int i = 1; i <= Count; i++)
        {
            ShapePoint nextInner = At(i % Count, near, place, nearColour);
            ShapePoint nextOuter = At(i % Count, far, place, farColour);
            frame.Quad(null, inner, outer, nextOuter, nextInner);
            inner = nextInner;
            outer = nextOuter;
        }
    }

    public void Fill(Frame frame, in Matrix3x2 place, Colour colour)
    {
        Vector2 middle = Vector2.Transform(Origin, place);
        for (int i = 0; i < Count; i++)
            frame.Triangle(middle, At(i, 0, place, colour).Place, At((i + 1) % Count, 0, place, colour).Place, colour);
    }

    /// <summary>Clockwise from the right end of the upper edge.</summary>
    private ShapePoint At(int index, float beyond, in Matrix3x2 place, Colour colour)
    {
        (int quarter, int step) = Math.DivRem(index, Precision + 2);
        (float sine, float cosine) = MathF.SinCos((quarter + step / (Precision + 1f)) * MathF.PI / 2);
        Vector2 pivot = Origin + Corner * new Vector2(quarter < 2 ? 1 : -1, quarter is 0 or 3 ? 1 : -1);
        return new ShapePoint(Vector2.Transform(pivot + new Vector2(sine, cosine) * (Radius + beyond), place), default, colour);
    }
}

/// <summary>The golden rim of the hole, and the ring that runs outwards from it.</summary>
public sealed class TutorialGlow : Drawn
{
    private const float Run = 110;
    private const float Feather = 1.5f;

    private float _pulse;

    public RoundedOutline Around { get; set; }

    public void Play()
    {
        Active = true;
        this.StopAnimations();
        Animate().Append(TutorialPanel.glowAnimDur, share => _pulse = share, Ease.Linear).Loop();
    }

    protected override void Draw(Frame frame)
    {
        Ring(frame, 2, 6, 1);
        Ring(frame, 16, 9, 0.35f);
        Ring(frame, 6 + Run * Ease.OutCubic(_pulse), 13, 0.7f * (1 - Ease.InOutQuad(_pulse)));
    }

    private void Ring(Frame frame, float distance, float width, float strength)
    {
        float near = distance - width / 2;
        float far = distance + width / 2;
        Colour colour = Light.Fade(strength);
        Around.Band(frame, InWorld, near - Feather, colour.Fade(0), near, colour);
        Around.Band(frame, InWorld, near, colour, far, colour);
        Around.Band(frame, InWorld, far, colour, far + Feather, colour.Fade(0));
    }
}
