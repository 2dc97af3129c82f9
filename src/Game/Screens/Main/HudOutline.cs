namespace Marivos;

/// <summary>
/// The pixels that the bars and buttons of the main screen cover, also while it has faded for a screen with a top line of its own in
/// the same place. All markers ask, so it is measured once in a frame.
/// </summary>
public sealed class HudOutline(MainPanel screen)
{
    private readonly Clock _clock = screen.Get<Clock>();
    private readonly List<Box> _parts = screen.All<Box>().FindAll(IsSolid);
    private readonly List<(Vector2 Middle, Vector2 Half)> _covered = [];
    private long _measuredInFrame = -1;

    /// <summary>Whether any of it lies over the box with this middle and half this size.</summary>
    public bool Overlaps(Vector2 middle, Vector2 half)
    {
        if (_measuredInFrame != _clock.FrameCount)
            Measure();
        foreach ((Vector2 Middle, Vector2 Half) part in _covered)
        {
            Vector2 gap = Vector2.Abs(part.Middle - middle) - part.Half - half;
            if (gap.X < 0 && gap.Y < 0)
                return true;
        }
        return false;
    }

    private static bool IsSolid(Box box) => box is SlabButton or EventTab or Counter or OilGauge or ExpView or ShippingProgressView;

    private void Measure()
    {
        _measuredInFrame = _clock.FrameCount;
        _covered.Clear();
        foreach (Box part in _parts)
        {
            if (!part.Shown)
                continue;
            Vector2 middle = part.ToWorld(part.Centre);
            _covered.Add((middle, Vector2.Abs(part.ToWorld(part.Centre + part.Extent / 2) - middle)));
        }
    }
}
