namespace Marivos;

public sealed class CutSenceExecutor() : DialogExecutor(EUILayer.overlay, typeof(CutSencePanel))
{
    /// <param name="atCover">Called while nothing can be seen.</param>
    /// <param name="atEnd">Called when the curtain has gone.</param>
    public void Wipe(Action? atCover, Action? atEnd = null) => Show(atCover, atEnd);
}

/// <summary>Clouds close over the scene and part again.</summary>
public sealed class CutSencePanel : UIPanel
{
    private const float CloseSeconds = 0.7f;
    private const float CoveredSeconds = 0.2f;

    /// <summary>How far the clouds reach beyond the middle of the window.</summary>
    private const float Overlap = 520;

    private Sequence? _sequence;
    private Action? _atCover;
    private Action? _atEnd;

    public required Box left { get; init; }
    public required Box right { get; init; }

    /// <summary>The haze behind the two banks.</summary>
    public required Box rightImage { get; init; }

    public override void Show(object?[] args)
    {
        base.Show(args);
        // A curtain that is overtaken by the next still owes its calls.
        _atCover += args.ElementAtOrDefault(0) as Action;
        _atEnd += args.ElementAtOrDefault(1) as Action;
        _sequence?.Kill();
        Close(0);
        _sequence = Animate()
            .Append(CloseSeconds, Close, Ease.OutSine)
            .Call(Cover)
            .Interval(CoveredSeconds)
            .Then(() => _sequence!.PlayBackwards(End));
    }

    private void Close(float share)
    {
        float away = (Width / 2 + Overlap) * (1 - share);
        left.X = -away;
        right.X = away;
        rightImage.Alpha = share * share;
    }

    private void Cover()
    {
        Action? cover = _atCover;
        _atCover = null;
        cover?.Invoke();
    }

    private void End()
    {
        Action? end = _atEnd;
        _atEnd = null;
        Executor.Hide(destroy: false);
        end?.Invoke();
    }
}
