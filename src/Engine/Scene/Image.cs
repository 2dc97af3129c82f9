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

    protected override float Reach =>
        KeepsSize || Tiled
            ? base.Reach
            : Picture switch
            {
                null => 0,
                { Reach: > 0 } => Picture.Reach,
                _ => GuessedReach,
            };

    protected override (Vector2 Corner, Vector2 Size) Spread =>
        KeepsSize || Tiled || Picture == null ? base.Spread : (-Picture.Pivot * Picture.Size, Picture.Size);

    protected internal override void Draw(Frame frame)
    {
        if (Picture == null || !Picture.Use())
            return;
        if (Pass == Pass.Floor && Picture.Shadow != null)
            DrawShadowUnderRug(frame);
        (Vector2 corner, Vector2 size) = Spread;
        if (Tiled || ScrollSpeed != default || _scrolled != default)
            frame.Tile(Picture, InWorld, corner, size, Tiled ? Picture.Size : size, Scroll(frame.Seconds), Light);
        else if (Fill < 1)
            frame.PutPart(Picture, InWorld, corner, size, FillKind, Fill, Light);
        else
            frame.Put(Picture, InWorld, corner, size, Light);
    }

    protected internal override void DrawShadow(Frame frame)
    {
        if (CastsShadow && !KeepsSize && Picture?.Shadow is { } shadow)
            frame.Put(shadow, InWorld, Light);
    }

    private protected override void OnSettled()
    {
        base.OnSettled();
        if (Picture is not { Ready: false } || Picture == _awaited)
            return;
        _awaited = Picture;
        Picture.Prepare();
        if (Picture is { Order: not null, Reach: 0 })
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
        frame.Put(Picture!.Shadow!, InWorld, Light.Fade(0.7f));
        frame.Effects = own;
    }

    private Vector2 Scroll(double seconds)
    {
        _scrolled += ScrollSpeed * (float)Math.Min(seconds - _scrolledAt, 0.1);
        _scrolledAt = seconds;
        return _scrolled = new Vector2(_scrolled.X % 1, _scrolled.Y % 1);
    }
}
