namespace Marivos;

/// <summary>
/// Darkens what lies behind a window and keeps taps from it. Unless its screen listens to it, a click on it, beside the window, does
/// what the cross or the arrow back of the window does. Where there is none, or an answer is awaited, it does nothing.
/// </summary>
public sealed class Dimmer : Button
{
    private List<SlabButton>? _waysOut;

    /// <summary>Its screen may hold a second window in front of the first.</summary>
    private SlabButton? FrontWayOut
    {
        get
        {
            _waysOut ??= Parent!.All<SlabButton>().FindAll(static button => button.WayOut != WayOut.None);
            return _waysOut.FindLast(static button => button.Shown);
        }
    }

    protected override void OnPointerClick()
    {
        if (IsHeard)
            base.OnPointerClick();
        else if (FrontWayOut is { WayOut: WayOut.Open } wayOut)
            wayOut.Touch(TouchPhase.Click);
    }
}
