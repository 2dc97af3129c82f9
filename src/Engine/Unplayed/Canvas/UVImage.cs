namespace Marivos.Engine;

/// <summary>
/// A picture that slides sideways through its own frame, unless all is paused. One that is tiled, partly filled or has edges stands still.
/// </summary>
public sealed class UVImage : Image, IUpdate
{
    public UVImage() => KeepsSize = true;

    /// <summary>In widths a second.</summary>
    public float uSpeed { get; set; }
    public double curU { get; private set; }

    private LifetimeScopeHelper Scopes => field ??= Get<GameLoop>().Helper;
    private bool IsSimple => !Tiled && Fill >= 1 && Picture?.Edges == default(Edges);

    public void SetSpeed(float value) => uSpeed = value;

    public void Update(float deltaTime)
    {
        if (IsSimple && !Scopes.Pause)
            curU += deltaTime * uSpeed;
    }

    protected internal override void Draw(Frame frame)
    {
        if (IsSimple && Picture!.Use())
            frame.Tile(Picture, InWorld, Spread.Corner, Spread.Size, Spread.Size, new Vector2((float)(-curU % 1), 0), Light);
        else
            base.Draw(frame);
    }
}
