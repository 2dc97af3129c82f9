namespace Marivos.Engine;

/// <summary>How a picture grows with its fill: from the left, from below, or with the clock from twelve.</summary>
public enum FillKind
{
    Horizontal,
    Vertical,
    Radial,
}

/// <summary>A picture, as large as it was painted or stretched over its box.</summary>
public class Image : Drawn
{
    /// <summary>Until a picture has been baked nobody knows its size: this near to the view it counts as seen.</summary>
    private const float GuessedReach = 4;

    private static readonly Effects ShadowOnFloor = new(0, Colour.Of(0x2A0C3C), 1);

    private Picture? _awaited;
    private Vector2 _scrolled;
    private double _scrolledAt;

    public Picture? Picture
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>For bars, plates and icons: the picture fills the box. Otherwise it hangs on the node at its own size.</summary>
    public bool KeepsSize
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>The picture is repeated over the box at its own size.</summary>
    public bool Tiled
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>In pictures a second: what leaves at one side comes in at the other. It may change without a jump.</summary>
    public Vector2 ScrollSpeed { get; set; }

    /// <summary>How much of it is drawn, from 0 to 1.</summary>
    public float Fill { get; set; } = 1;
    public FillKind FillKind { get; set; }

    public bool CastsShadow { get; set; } = true;

    /// <summary>Pictures that it may turn to any moment: in the world they are kept at hand like its own.</summary>
    protected virtual IReadOnlyList<Picture?> Upcoming => [];

    protected override float Reach => KeepsSize || Tiled ? base.Reach : GuessedReach;

    private protected override Area Covered =>
        KeepsSize || Tiled ? base.Covered
        : Picture == null ? new Area(InWorld.Translation, default)
        : Picture.Area?.Placed(InWorld) ?? base.Covered;

    protected override (Vector2 Corner, Vector2 Size) Spread =>
        KeepsSize || Tiled || Picture == null ? base.Spread : (-Picture.Pivot * Picture.Size, Picture.Size);

    /// <summary>Only then can it be told from its place how large its pixels are seen.</summary>
    private bool HangsAtItsSize => !KeepsSize && !Tiled && Fill >= 1 && !Scrolls;

    private bool Scrolls => ScrollSpeed != default || _scrolled != default;

    protected internal override void Draw(Frame frame)
    {
        if (Picture == null)
            return;
        if (Pass == Pass.Floor && Picture.AtHand?.Shadow != null)
            DrawShadowUnderRug(frame);
        (Vector2 corner, Vector2 size) = Spread;
        if (HangsAtItsSize)
            frame.Put(Picture, InWorld, Light);
        else if (Tiled || Scrolls)
            frame.Tile(Picture, InWorld, corner, size, Tiled ? Picture.Size : size, Scroll(frame.Seconds), Light);
        else if (Fill < 1)
            frame.PutPart(Picture, InWorld, corner, size, FillKind, Fill, Light);
        else
            frame.Put(Picture, InWorld, corner, size, Light);
    }

    protected internal override void DrawShadow(Frame frame)
    {
        if (CastsShadow && !KeepsSize)
            PutShadow(frame, Light);
    }

    internal override void Foresee(Urgency urgency, float density)
    {
        density *= Frame.Enlargement(InWorld);
        if (HangsAtItsSize)
            Picture?.Foresee(urgency, density);
        else
            Picture?.Claim(urgency, Picture.Finest);
        IReadOnlyList<Picture?> upcoming = Upcoming;
        for (int i = 0; i < upcoming.Count; i++)
            upcoming[i]?.Foresee(urgency, density);
    }

    private protected override void OnSettled()
    {
        base.OnSettled();
        if (Picture is not { Ready: false, Owner.HasAtlas: true } || Picture == _awaited)
            return;
        _awaited = Picture;
        if (Slot < 0)
            Picture.Prepare();
        else if (Picture.Area == null)
            (Picture.Waiting ??= []).Add(this);
    }

    private protected override void OnHidden()
    {
        base.OnHidden();
        _awaited = null;
    }

    /// <summary>The shadow pass comes after all floors and would darken the rug itself.</summary>
    private void DrawShadowUnderRug(Frame frame)
    {
        if (!CastsShadow || KeepsSize)
            return;
        Effects own = frame.Effects;
        frame.Effects = ShadowOnFloor;
        PutShadow(frame, Light.Fade(0.7f));
        frame.Effects = own;
    }

    private void PutShadow(Frame frame, Colour tint)
    {
        if (Picture?.AtHand?.Shadow is { } shadow)
            frame.PutAsItIs(shadow, InWorld, tint);
    }

    private Vector2 Scroll(double seconds)
    {
        _scrolled += ScrollSpeed * (float)Math.Min(seconds - _scrolledAt, 0.1);
        _scrolledAt = seconds;
        return _scrolled = new Vector2(_scrolled.X % 1, _scrolled.Y % 1);
    }
}
