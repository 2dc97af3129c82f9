namespace Marivos.Engine;

/// <summary>
/// Sees to it that nothing pops in when the camera moves. It goes round the scene, a part in each frame, and has what is near the
/// view fetched sharp and all else as a sketch.
/// </summary>
internal sealed class PicturePrefetcher(World world, Pictures pictures)
{
    public const int FramesInARound = 8;

    /// <summary>What is near begins this share of the view's height outside it.</summary>
    private const float NearShare = 0.2f;

    /// <summary>While the camera moves, what is near reaches to where it will be in so many frames, and less far to all other sides.</summary>
    private const int FramesAhead = 8;
    private const float NarrowestMargin = 0.25f;

    /// <summary>So much of each frame's way counts for the speed: a mouse does not report in every frame.</summary>
    private const float Smoothing = 0.5f;

    /// <summary>A camera that has gone this share of the margin does not wait for the round.</summary>
    private const float Stride = 0.25f;

    private static readonly Area WholeScene = new(default, new Vector2(1e6f));

    private int _part;
    private Vector2 _lastMiddle;
    private Vector2 _speed;
    private Area _lastNear;

    /// <param name="density">The screen's pixels for each unit of the world.</param>
    public void LookAtNextPart(View view, float density)
    {
        Area near = AreaNear(view.Area);
        int slots = world.Covered.Length;
        int first = slots * _part / FramesInARound;
        int end = slots * (_part + 1) / FramesInARound;
        _part = (_part + 1) % FramesInARound;
        float gone = Vector2.Distance(near.Middle, _lastNear.Middle) + Vector2.Distance(near.Half, _lastNear.Half);
        if (gone > Margin(view.Area) * Stride)
            LookAtAllThatIs(near, density);
        else
            Claim(first..end, near, Urgency.Near, density);
        Claim(first..end, WholeScene, Urgency.Far, density);
    }

    public void LookAtAll(View view, float density)
    {
        _lastMiddle = view.Area.Middle;
        _speed = default;
        LookAtAllThatIs(AreaNear(view.Area), density);
        Claim(.., WholeScene, Urgency.Far, density);
    }

    private static float Margin(Area inView) => inView.Half.Y * 2 * NearShare;

    private void LookAtAllThatIs(Area near, float density)
    {
        _lastNear = near;
        pictures.NoteCameraMoved();
        Claim(.., near, Urgency.Near, density);
    }

    private void Claim(Range slots, Area within, Urgency urgency, float density)
    {
        ReadOnlySpan<Area> covered = world.Covered;
        (int first, int count) = slots.GetOffsetAndLength(covered.Length);
        for (int slot = first; slot < first + count; slot++)
            if (covered[slot].Meets(within))
                world.At(slot).Foresee(urgency, density);
    }

    private Area AreaNear(Area inView)
    {
        float margin = Margin(inView);
        var fastest = new Vector2(2 * margin / FramesAhead);
        _speed = Vector2.Lerp(_speed, Vector2.Clamp(inView.Middle - _lastMiddle, -fastest, fastest), Smoothing);
        _lastMiddle = inView.Middle;
        Vector2 ahead = _speed * FramesAhead;
        Area soon = inView with { Middle = inView.Middle + ahead };
        return inView.With(soon).Widened(MathF.Max(margin - ahead.Length(), margin * NarrowestMargin));
    }
}
