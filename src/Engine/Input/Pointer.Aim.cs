namespace Marivos.Engine;

// A tap is meant for what the player saw, and a hand that is on its way can't be called back. So whatever has only just come, still
// moves or was covered a moment ago lets the tap pass.
public sealed partial class Pointer
{
    /// <summary>From something new on the screen to a tap that knows of it.</summary>
    private const double ReactionTime = 0.25;

    /// <summary>The same for a price that has come under a resting hand: who has gone there has seen it.</summary>
    private const double ReadingTime = 1;

    /// <summary>The second half of a double click comes within this time, and meant what the first has closed.</summary>
    private const double DoubleClick = 0.45;

    /// <summary>Taps that follow each other faster are one gesture, begun for what was there at its first.</summary>
    private const double Breath = 0.8;

    /// <summary>In units of the canvas: so far a hand that taps on and on may stray.</summary>
    private const float SameSpot = 40;

    private const double BetweenLooks = 0.05;

    /// <summary>In units of the canvas, from one look to the next: a scene that slides faster under the hand is not aimed at.</summary>
    private const float FastSlide = 20;

    private Box? _under;
    private (Vector2 Pixel, double Time) _rest = (default, double.NegativeInfinity);
    private (Vector2 Pixel, Vector2 Point)? _seen;
    private double _sceneSlid = double.NegativeInfinity;
    private (Vector2 Pixel, double Time) _uncovered = (default, double.NegativeInfinity);
    private double _lastTap = double.NegativeInfinity;
    private double _paid = double.NegativeInfinity;
    private double _gestureBegan;
    private double _looked;

    /// <summary>When the gesture began that a tap just now belongs to.</summary>
    private double Gesture => clock.Seconds - _lastTap < Breath ? _gestureBegan : clock.Seconds;

    /// <summary>False while a tap here would be let pass, because what is here has only just come.</summary>
    public bool IsReady(Vector2 pixel)
    {
        Box? target = Hit(pixel);
        return Listener<ITouched>(target) is not { } listener || IsMeant(listener, pixel);
    }

    /// <summary>Something dear has just been paid. Whoever taps on pays nothing more until the hand has rested.</summary>
    public void RestAfterPayment() => _paid = clock.Seconds;

    private void LookAround()
    {
        if (!IsSameSpot(Place, _rest.Pixel))
            _rest = (Place, clock.Seconds);
        if (_under is { Shown: false })
        {
            _uncovered = (Place, clock.Seconds);
            _under = null;
        }
        if (clock.Seconds - _looked < BetweenLooks)
            return;
        _looked = clock.Seconds;
        if (_seen is { } seen && Vector2.Distance(camera.ToScreen(seen.Point), seen.Pixel) > FastSlide * stage.Canvas.Scale)
            _sceneSlid = _looked;
        _seen = (Place, camera.ToWorld(Place));
        WatchButtons();
    }

    private void WatchButtons()
    {
        int kept = 0;
        List<Button> buttons = stage.Buttons;
        for (int i = 0; i < buttons.Count; i++)
            if (buttons[i].Watch(_looked))
                buttons[kept++] = buttons[i];
        buttons.RemoveRange(kept, buttons.Count - kept);
    }

    private bool IsMeant(ITouched listener, Vector2 pixel)
    {
        var button = listener as Button;
        bool inScene = listener is Node { InScene: true };
        if (inScene && IsNews(_sceneSlid, clock.Seconds))
            return false;
        // Who hurries through rewards may tap on and on. A price, or the room behind a bubble, waits until the hand has rested.
        bool spends = button is { Spends: true };
        double aimed = spends || button == null && inScene ? Gesture : clock.Seconds;
        if (spends && (IsNews(_paid, aimed) || CameUnderTheHand(button!, pixel) && aimed - button!.StandsSince < ReadingTime))
            return false;
        if (button != null && IsNews(button.StandsSince, aimed))
            return false;
        if (!IsSameSpot(pixel, _uncovered.Pixel))
            return true;
        bool wasBehind = !inScene && button?.StandsSince < _uncovered.Time;
        return !IsNews(_uncovered.Time, aimed) && !(wasBehind && clock.Seconds - _uncovered.Time < DoubleClick);
    }

    private bool CameUnderTheHand(Button button, Vector2 pixel) => _rest.Time < button.StandsSince && IsSameSpot(pixel, _rest.Pixel);

    private bool IsSameSpot(Vector2 pixel, Vector2 other) => Vector2.Distance(pixel, other) < SameSpot * stage.Canvas.Scale;

    private static bool IsNews(double since, double aimed) => aimed - since < ReactionTime;

    private void CountTap()
    {
        _gestureBegan = Gesture;
        _lastTap = clock.Seconds;
    }
}
