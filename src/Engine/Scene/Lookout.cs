namespace Marivos.Engine;

/// <summary>
/// Sees to it that nothing pops in when the camera moves. It goes round the scene, a part in each frame, and has what is near the
/// view fetched sharp and all else as a sketch.
/// </summary>
internal sealed class Lookout(World world)
{
    public const int FramesInARound = 8;

    /// <summary>What is near begins this share of the view's height outside it.</summary>
    private const float NearShare = 0.3f;

    private int _part;

    /// <param name="density">The screen's pixels for each unit of the world.</param>
    public void LookAtNextPart(View view, float density)
    {
        Area near = view.Area.Widened(MathF.Abs(view.Height) * NearShare);
        ReadOnlySpan<Area> covered = world.Covered;
        int first = covered.Length * _part / FramesInARound;
        int end = covered.Length * (_part + 1) / FramesInARound;
        _part = (_part + 1) % FramesInARound;
        for (int slot = first; slot < end; slot++)
            if (!covered[slot].IsNowhere)
                world.At(slot).Foresee(covered[slot].Meets(near) ? Urgency.Near : Urgency.Far, density);
    }

    public void LookAtAll(View view, float density)
    {
        for (int part = 0; part < FramesInARound; part++)
            LookAtNextPart(view, density);
    }
}
