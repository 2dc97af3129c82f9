namespace Marivos.Engine;

/// <summary>
/// Sees to it that nothing pops in when the camera moves. It goes round the scene, a part in each frame, and has what is near the
/// view fetched sharp and all else as a sketch.
/// </summary>
internal sealed class Lookout(World world)
{
    public const int FramesInARound = 8;

    /// <summary>What is near begins this share of the view's height outside it.</summary>
    private const float NearShare = 0.2f;

    /// <summary>While the camera moves, what is near lies where it will be in so many frames: nothing behind it, and twice as much ahead.</summary>
    private const int FramesAhead = 12;

    private int _part;
    private Vector2 _lastMiddle;

    /// <param name="density">The screen's pixels for each unit of the world.</param>
    public void LookAtNextPart(View view, float density)
    {
        Area near = AreaNear(view.Area);
        ReadOnlySpan<Area> covered = world.Covered;
        int first = covered.Length * _part / FramesInARound;
        int end = covered.Length * (_part + 1) / FramesInARound;
        _part = (_part + 1) % FramesInARound;
        for (int slot = first; slot < end; slot++)
        {
            if (covered[slot].Meets(near))
                world.At(slot).Foresee(Urgency.Near, density);
            if (!covered[slot].IsNowhere)
                world.At(slot).Foresee(Urgency.Far, density);
        }
    }

    public void LookAtAll(View view, float density)
    {
        for (int part = 0; part < FramesInARound; part++)
            LookAtNextPart(view, density);
    }

    private Area AreaNear(Area inView)
    {
        float margin = inView.Half.Y * 2 * NearShare;
        Vector2 ahead = Vector2.Clamp((inView.Middle - _lastMiddle) * FramesAhead, new Vector2(-margin), new Vector2(margin));
        _lastMiddle = inView.Middle;
        return (inView with { Middle = inView.Middle + ahead }).Widened(margin);
    }
}
