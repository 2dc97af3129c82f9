using Raylib_cs;

namespace Marivos.Desktop;

/// <summary>
/// The library knows only how a button stands at the end of a frame, so a tap on a touch pad, down and up at once, would be
/// lost. But every button event overwrites its current gesture: we leave a mark there and look whether it has survived.
/// </summary>
internal sealed class LeftButton
{
    private const uint SetGesture = 17;
    private const Gesture Mark = Gesture.PinchOut;

    private bool _marked;

    /// <summary>Once a frame. A tap counts as down for one frame.</summary>
    public bool IsDown()
    {
        bool tapped = _marked && Raylib.GetGestureDetected() != Mark;
        for (MouseButton button = MouseButton.Left; button <= MouseButton.Back; button++)
            tapped &= !Raylib.IsMouseButtonDown(button) && !Raylib.IsMouseButtonReleased(button);
        var marking = new AutomationEvent { Type = SetGesture };
        unsafe
        {
            marking.Params[0] = (int)Mark;
        }
        Raylib.PlayAutomationEvent(marking);
        _marked = Raylib.GetGestureDetected() == Mark;
        return tapped || Raylib.IsMouseButtonDown(MouseButton.Left);
    }
}
