namespace Marivos;

/// <summary>Notices a finger that stirs round a point of the window, in one direction and without a sharp turn.</summary>
public sealed class GestureAround : Node, IUpdate
{
    private const float FullTurn = 360;
    private const float SampleShare = 0.25f;

    private Vector2? _last;
    private Vector2? _step;

    public bool bIsClockWise { get; init; }

    /// <summary>The ring in which the finger counts is this wide, in pixels, and begins at <see cref="fGestureRadiusFix"/>.</summary>
    public float fGestureRadius { get; init; } = 50;
    public float fGestureRadiusFix { get; init; } = 10;

    /// <summary>Degrees for each second of stirring.</summary>
    public float fRotateFactor { get; init; } = 500;

    /// <summary>A pixel.</summary>
    public Vector2 AroundCenterPoint { get; set; }

    /// <summary>Below zero for clockwise. It adds up over all drags.</summary>
    public float TotalRotate { get; private set; }

    private Pointer Pointer => field ??= Get<Pointer>();

    public void Update(float deltaTime)
    {
        if (Pointer.Touches is not [{ Phase: not (FingerPhase.Ended or FingerPhase.Canceled) } finger, ..])
        {
            _last = null;
            _step = null;
            return;
        }
        Vector2 step = finger.Place - (_last ??= finger.Place);
        float distance = Vector2.Distance(finger.Place, AroundCenterPoint);
        if (distance <= fGestureRadiusFix || distance >= fGestureRadius + fGestureRadiusFix)
        {
            _last = finger.Place;
            _step = null;
        }
        else if (step.Length() > fGestureRadius * SampleShare)
            Sample(finger.Place, step, deltaTime);
    }

    private void Sample(Vector2 place, Vector2 step, float deltaTime)
    {
        Vector2? before = _step;
        _step = step;
        _last = place;
        if (before is not { } earlier)
            return;
        float clockwise = step.X * earlier.Y - step.Y * earlier.X;
        if (Vector2.Dot(step, earlier) <= 0 || (bIsClockWise ? clockwise <= 0 : clockwise >= 0))
        {
            _step = null;
            return;
        }
        TotalRotate += (bIsClockWise ? -fRotateFactor : fRotateFactor) * deltaTime;
        if (MathF.Abs(TotalRotate) > FullTurn)
            Log.Info("Around callbakc here");
    }
}
