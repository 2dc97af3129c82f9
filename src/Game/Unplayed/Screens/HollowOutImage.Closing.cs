/*
 * Sets the place, size and target of the hole, at once or over time. The timed overloads hand
 * Change a function of the share elapsed: a round hole blends radius and corner size, the other
 * kind blends its size. Change keeps one running sequence in _closing, and a new one replaces it.
 */
namespace Marivos;

// A hole that closes in by itself. The guides move theirs in each frame.
public sealed partial class HollowOutImage
{
    private Sequence? _closing;

    public void SetTarget(Box? targetRect) => this.targetRect = targetRect;

    public void SetTarget(Vector2 size) => this.size = size;

    public void SetTargets(IReadOnlyList<Box> rects) => RaycastFilterTargets = rects;

    public void SetTarget(
        Vector2 origin,
        float startRadius,
        float endRadius,
        Vector2 startCornorSize,
        Vector2 endCornorSize,
        float duration,
        Box? targetRect,
        Action? onComplete = null
    ) =>
        Change(
            origin,
            true,
            duration,
            targetRect,
            onComplete,
            share =>
            {
                // From 200 to 100, a share of 0.25 gives a radius of 175.
                radius = float.Lerp(startRadius, endRadius, share);
                cornerSize = Vector2.Lerp(startCornorSize, endCornorSize, share);
            }
        );

    /// <summary>
    /// Both corner sizes are zero here, so the corners stay at zero throughout.
    /// </summary>
    public void SetTarget(Vector2 origin, float startRadius, float endRadius, float duration, Box? targetRect, Action? onComplete = null) =>
        SetTarget(origin, startRadius, endRadius, default, default, duration, targetRect, onComplete);

    public void SetTarget(Vector2 origin, Vector2 startSize, Vector2 endSize, float duration, Box? targetRect, Action? onComplete = null) =>
        Change(origin, false, duration, targetRect, onComplete, share => size = Vector2.Lerp(startSize, endSize, share));

    /// <summary>The way between two points, turned clockwise and laid off from the middle of the hole.</summary>
    public Vector2 CalculatePoint(Vector2 originPoint, Vector2 topPoint, float degreeAngle) =>
        origin + Vector2.Transform(topPoint - originPoint, Matrix3x2.CreateRotation(-float.DegreesToRadians(degreeAngle)));

    private void Change(Vector2 to, bool round, float duration, Box? open, Action? onComplete, Action<float> shape)
    {
        origin = to;
        HollowCircle = round;
        targetRect = open;
        // A sequence still running would go on writing its own shape over the new one.
        _closing?.Kill();
        // A share of 0 puts the start size in place now, so the old size does not show at the new
        // origin.
        shape(0);
        _closing = Animate().Append(duration, shape).Then(() => onComplete?.Invoke());
    }
}
