namespace Marivos;

/// <summary>A large dialog with a cross, which rises with a sound to where its template has put it.</summary>
public abstract class SheetPanel : SlidingPanel
{
    private float? _restY;

    public required Button closeBtn { get; init; }

    /// <summary>Not while it comes or goes.</summary>
    protected bool TakesOrders => isTweenEnd && !Leaves;

    protected void Rise(Action? risen = null)
    {
        _restY ??= TweenTarget!.Y;
        AudioManager.PlayOnce("Se_PopUp");
        SlideIn(risen, _restY.Value);
    }

    protected void Sink()
    {
        if (!Leaves)
            SlideAway();
    }
}
