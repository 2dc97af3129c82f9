namespace Marivos.Content;

/// <summary>Something in a room that moves only to the eye. It watches the rules, keeps the pace of life aboard and fades in and out.</summary>
/// <param name="reach">How far from its place it draws, in units.</param>
public abstract class Prop(float reach) : Drawn, IUpdate
{
    private const float FadeSeconds = 0.5f;

    /// <summary>Before it floats lose their fineness, the time starts again.</summary>
    private const float LongestRun = 3600;

    public required Func<bool> Runs { get; init; }

    /// <summary>Game time since it began to run.</summary>
    protected float Seconds { get; private set; }

    /// <summary>From 0, not seen, to 1.</summary>
    protected float Strength { get; private set; }

    protected override float Reach => reach;
    protected override bool RestsWhileHidden => true;

    private MarivosManager Ship => field ??= Get<MarivosManager>();

    public void Update(float deltaTime)
    {
        float gameTime = Ship.PauseMark ? 0 : deltaTime * Ship.GameSpeed;
        Strength = Math.Clamp(Strength + (Runs() ? gameTime : -gameTime) / FadeSeconds, 0, 1);
        Seconds = Strength > 0 ? (Seconds + gameTime) % LongestRun : 0;
    }

    protected sealed override void Draw(Frame frame)
    {
        if (Strength > 0)
            Show(frame);
    }

    protected abstract void Show(Frame frame);

    /// <summary>Upright, and facing the viewer.</summary>
    /// <param name="tilt">In radians.</param>
    protected void Put(Frame frame, Picture picture, Vector2 place, float size, Colour tint, float tilt = 0)
    {
        Matrix3x2 placed = Matrix3x2.CreateScale(size) * Matrix3x2.CreateRotation(tilt) * Matrix3x2.CreateTranslation(place);
        frame.Put(picture, placed * InWorld, Dimmed(tint));
    }

    protected ShapePoint KnotAt(Vector2 place, Colour tint, Vector2 inPicture = default) =>
        new(Vector2.Transform(place, InWorld), inPicture, Dimmed(tint));

    /// <summary>Fills the part of a pane between two heights, with colours that run into each other.</summary>
    protected void Fill(Frame frame, in Pane pane, float foot, float top, Colour below, Colour above)
    {
        float side = pane.Size.X / 2;
        frame.Quad(
            null,
            KnotAt(pane.At(new(-side, top)), above),
            KnotAt(pane.At(new(side, top)), above),
            KnotAt(pane.At(new(side, foot)), below),
            KnotAt(pane.At(new(-side, foot)), below)
        );
    }

    /// <summary>Lays a picture on a pane. What reaches over the edge is cut off, before the tilt.</summary>
    protected void Lay(Frame frame, in Pane pane, Picture picture, Vector2 middle, Vector2 radii, Colour tint, float tilt = 0)
    {
        Vector2 low = Vector2.Max(middle - radii, new(-pane.Size.X / 2, 0));
        Vector2 high = Vector2.Min(middle + radii, new(pane.Size.X / 2, pane.Size.Y));
        if (low.X >= high.X || low.Y >= high.Y)
            return;
        var turn = Matrix3x2.CreateRotation(tilt, middle);
        ReadOnlySpan<Vector2> corners = [new(low.X, high.Y), high, new(high.X, low.Y), low];
        Span<ShapePoint> knots = stackalloc ShapePoint[corners.Length];
        for (int i = 0; i < corners.Length; i++)
            knots[i] = KnotAt(pane.At(Vector2.Transform(corners[i], turn)), tint, (corners[i] - middle + radii) / radii / 2);
        frame.Quad(picture, knots[0], knots[1], knots[2], knots[3]);
    }

    private Colour Dimmed(Colour tint) => tint.Times(Light).Fade(Strength);
}

/// <summary>A rectangle on a piece of furniture: a screen, a table top. Places on it count in cells from the middle of its foot.</summary>
/// <param name="Foot">In units, as the next two: a cell to the right and a cell up.</param>
public readonly record struct Pane(Vector2 Foot, Vector2 Right, Vector2 Up, Vector2 Size)
{
    public static readonly Vector2 Along = Cells.ToUnits(Vector2.UnitX);
    public static readonly Vector2 Across = Cells.ToUnits(Vector2.UnitY);
    public static readonly Vector2 Upright = new(0, Projection.CellHeight);

    public Vector2 At(Vector2 place) => Foot + Right * place.X + Up * place.Y;
}
