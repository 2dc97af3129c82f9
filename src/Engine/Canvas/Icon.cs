namespace Marivos.Engine;

/// <summary>A picture by its name, fitted into its box and set off from its ground by a shadow, a rim or a contour.</summary>
public class Icon : Image
{
    private const float SignRoom = 1.12f; // signs are drawn with some air around them

    private static readonly string[] Arrows = ["sign/left", "sign/right", "sign/back", "sign/next", "sign/previous", "sign/forward"];
    private static readonly Colour Shade = Colour.Of(0x3A1E08);

    private Picture? _seen;

    public Icon() => KeepsSize = true;

    /// <summary>"coin" is an icon, "sign/lock" a plain sign, "@Cook" a portrait; any other picture goes by its full name.</summary>
    public string? Shows
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            TurnsWithLayout = Arrows.Contains(value);
            Picture = null;
            if (Shown)
                Find();
        }
    }

    public bool IsSign => Shows?.StartsWith("sign/", StringComparison.Ordinal) == true;
    public Colour SignColour { get; set; } = Colour.White;

    /// <summary>Around a sign; pictures have none.</summary>
    public Colour Contour { get; set; }

    /// <summary>The share of the box that a sign takes: beside a picture of its size it would look too large.</summary>
    public float SignSize { get; set; } = 1;

    /// <summary>With a white rim, for places over the scene.</summary>
    public bool Sticker { get; set; }

    /// <summary>Only its shape is shown.</summary>
    public bool Unknown { get; set; }
    public Colour UnknownColour { get; set; } = Colour.Of(0x7C8798);

    /// <summary>Fills its box and lies flat in its frame, as portraits and views do.</summary>
    public bool Flat { get; set; }

    /// <summary>It stands free before a view, with no ground to throw a shadow on.</summary>
    public bool Floats { get; set; }

    /// <summary>Above 0 the picture is cut to the box with corners of this radius.</summary>
    public float Corner { get; set; }

    protected override void OnShown(bool shown)
    {
        base.OnShown(shown);
        if (shown && Picture == null)
            Find();
    }

    private protected override void OnSettled()
    {
        if (Corner > 0)
            Picture?.KeepInOnePiece();
        base.OnSettled();
    }

    protected internal override void Draw(Frame frame)
    {
        // The picture before stays until the next one is baked.
        if ((Corner > 0 ? Picture?.UseInOnePiece() : Picture?.Use()) != false)
            _seen = Picture;
        if (_seen == null || !_seen.Use())
            return;
        Vector2 fits = Extent / _seen.Size;
        Vector2 size = _seen.Size * (Flat ? MathF.Max(fits.X, fits.Y) : MathF.Min(fits.X, fits.Y)) * (IsSign ? SignSize * SignRoom : 1);
        Effects own = frame.Effects;
        float side = MathF.Max(size.X, size.Y);
        if (IsSign)
            DrawAround(frame, size, MathF.Max(1.5f, side * 0.05f), Contour, 0.76f);
        else if (!Flat && !Unknown && !Floats)
            DrawAround(frame, size, side * (Sticker ? 0.05f : 0.02f), Shade.Fade(Sticker ? 0.09f : 0.05f), 0, side * 0.04f);
        if (Sticker)
            DrawAround(frame, size, side * 0.035f, Colour.White);
        frame.Effects = Unknown ? new Effects(0, UnknownColour, 1) : own;
        if (Corner > 0)
            frame.PutRounded(_seen, InWorld, Centre, Extent, size, Corner, Light);
        else
            frame.Put(_seen, InWorld, Centre - size / 2, size, IsSign ? Light.Times(SignColour) : Light);
        frame.Effects = own;
    }

    /// <summary>Its shape in one colour, shifted all around: a contour or, with little cover, a soft shadow.</summary>
    private void DrawAround(Frame frame, Vector2 size, float reach, Colour colour, float foot = 0, float drop = 0)
    {
        if (colour == Colour.Clear)
            return;
        float cover = (colour.Bits >> 24) / 255f;
        int copies = cover < 1 ? 6 : 12;
        frame.Effects = new Effects(0, cover < 1 ? Shade : colour, 1);
        for (int i = 0; i < copies; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / copies);
            Vector2 shift = new Vector2(cos, sin < 0 ? sin * (1 + foot) : sin) * reach - new Vector2(0, drop);
            frame.Put(_seen!, InWorld, Centre - size / 2 + shift, size, Colour.White.Fade(cover * Cover * Cover));
        }
    }

    private void Find()
    {
        if (Shows is null or "")
            return;
        Pictures pictures = Get<Pictures>();
        string name = Shows.TrimStart('@');
        string shorthand = (Shows[0] == '@' ? "portrait/" : "icon/") + name;
        Picture = pictures[pictures.Has(shorthand) ? shorthand : name];
    }
}
