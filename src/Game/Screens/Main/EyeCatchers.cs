namespace Marivos;

/// <summary>Moves its parent again and again for as long as that is shown.</summary>
public abstract class EyeCatcher : Node
{
    private Sequence? _running;

    protected abstract Sequence OneRound(Node target);

    protected override void OnShown(bool shown)
    {
        _running?.Kill();
        if (Parent is not { } target)
            return;
        target.Scale = 1;
        target.Rotation = 0;
        _running = shown ? OneRound(target).Loop() : null;
    }
}

/// <summary>Two shakes, a swell, a rest: for a mark that wants to be noticed.</summary>
public sealed class TipsAnim : EyeCatcher
{
    public float shakeAngle { get; init; } = -9;
    public float shakeDur { get; init; } = 0.15f;
    public int shakeCount { get; init; } = 2;
    public float scaleDur { get; init; } = 0.3f;
    public float animScale { get; init; } = 1.2f;
    public float interTime { get; init; } = 1;

    protected override Sequence OneRound(Node target)
    {
        Sequence round = Animate();
        for (int shake = 0; shake < shakeCount; shake++)
            round.Append(shakeDur, target.Turning(0, shakeAngle)).Append(shakeDur, target.Turning(shakeAngle, 0));
        return round.Append(scaleDur, target.Scaling(1, animScale)).Append(scaleDur, target.Scaling(animScale, 1)).Interval(interTime);
    }
}

/// <summary>Two heartbeats and a rest.</summary>
public sealed class ZoomAnimation : EyeCatcher
{
    protected override Sequence OneRound(Node target)
    {
        Sequence round = Animate();
        for (int beat = 0; beat < 2; beat++)
            round.Append(0.1f, target.Scaling(1, 0.9f)).Append(0.1f, target.Scaling(0.9f, 1.1f)).Append(0.15f, target.Scaling(1.1f, 1));
        return round.Interval(2);
    }
}

/// <summary>Leads the band of light over its parent: again and again, or once whenever it is played.</summary>
public sealed class UIShinyDataQuarn : Node
{
    private Sequence? _sweep;

    public bool SetLoop { get; set; } = true;
    public bool PlaysByItself { get; set; } = true;
    public float Duration { get; set; } = Shine.Sweep;

    public void Play()
    {
        var body = (Drawn)Parent!;
        _sweep?.Kill();
        _sweep = Animate()
            .Append(
                Duration,
                share =>
                {
                    body.Shines = share < 1;
                    body.ShineAt = share;
                },
                Ease.Linear
            );
        if (SetLoop)
            _sweep.Interval(Shine.Pause).Loop();
    }

    protected override void OnStart()
    {
        if (PlaysByItself)
            Play();
    }
}
