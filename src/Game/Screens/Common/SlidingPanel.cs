namespace Marivos;

/// <summary>A sheet that slides up from below the window while the scene darkens, and leaves the same way.</summary>
public abstract class SlidingPanel : ScenePausingPanel
{
    /// <summary>How far a title or a cross may stand over the sheet's upper edge.</summary>
    private const float Overhang = 60;

    private Sequence? _showSeq;
    private Sequence? _opening;

    public Curve showCurve { get; init; } = Ease.OutCubic;
    public float showAnimDua { get; init; } = 0.3f;
    public required Button bgImg { get; init; }

    /// <summary>It is on its way out and takes no more orders.</summary>
    protected bool Leaves { get; private set; }

    protected void SlideIn(Action? completeCb, float restY = 0, float pause = 0)
    {
        _showSeq?.Kill();
        Box sheet = TweenTarget!;
        sheet.Y = -(Height + sheet.Height) / 2 - Overhang;
        bgImg.Alpha = 0;
        Leaves = LetsTapsThrough = false;
        isTweenEnd = false;
        _showSeq = Animate()
            .Append(showAnimDua, sheet.MovingY(sheet.Y, restY), showCurve)
            .Join(showAnimDua, bgImg.Fading(0, CommonPopUpPanel.DimAlpha), Ease.Linear);

        // The pause is no part of the slide, or the way out would begin with it.
        _opening?.Kill();
        _opening = Animate()
            .Interval(showAnimDua + pause)
            .Then(() =>
            {
                isTweenEnd = true;
                completeCb?.Invoke();
            });
    }

    protected void SlideOut(Action completeCb)
    {
        Leaves = true;
        _opening?.Kill();
        _showSeq!.PlayBackwards(completeCb);
    }

    /// <summary>Closed by the player, who may tap what lies behind at once.</summary>
    protected void SlideAway()
    {
        LetsTapsThrough = true;
        SlideOut(ClosePanel);
    }

    protected override void OnHide()
    {
        _showSeq?.Kill();
        _opening?.Kill();
        base.OnHide();
    }
}
