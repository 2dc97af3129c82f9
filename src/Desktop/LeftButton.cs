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

    /// <summary>
    /// On Windows a double click on the title bar maximises the window while the button is still down. The game then hears only that it
    /// comes up, which would pass for a tap. Clicks that last longer than a frame count even then.
    /// </summary>
    private const double SecondsAfterResizing = 1;

    private bool _marked;
    private double _resized = double.NegativeInfinity;

    /// <summary>Once a frame. A tap counts as down for one frame.</summary>
    public bool IsDown()
    {
        if (OperatingSystem.IsWindows() && Raylib.IsWindowResized())
        {
            _resized = Raylib.GetTime();
            _marked = false;
        }
        bool tapped = _marked && Raylib.GetGestureDetected() != Mark;
        for (MouseButton button = MouseButton.Left; button <= MouseButton.Back; button++)
            tapped &= !Raylib.IsMouseButtonDown(button) && !Raylib.IsMouseButtonReleased(button);
        var marking = new AutomationEvent { Type = SetGesture };
        unsafe
        {
            marking.Params[0] = (int)Mark;
        }
        Raylib.PlayAutomationEvent(marking);
        _marked = Raylib.GetGestureDetected() == Mark && Raylib.GetTime() > _resized + SecondsAfterResizing;
        return tapped || Raylib.IsMouseButtonDown(MouseButton.Left);
    }
}
