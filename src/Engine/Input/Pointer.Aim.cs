namespace Marivos.Engine;

// A tap is meant for what the player saw, and a hand that is on its way can't be called back. So whatever has only just come, still
// moves or was covered a moment ago lets the tap pass. What comes under a hand that rests has to be noticed first, and a price to be read.
public sealed partial class Pointer
{
    /// <summary>From something new on the screen to the first tap that can know of it.</summary>
    private const double ReactionTime = 0.2;

    /// <summary>The same for what has come under a resting hand.</summary>
    private const double NoticingTime = 0.9;

    /// <summary>The same for a price there. Who has gone to it has seen it.</summary>
    private const double ReadingTime = 2;

    /// <summary>So long such a hand must have been still before it pays, or goes elsewhere.</summary>
    private const double Rest = 1.5;

    /// <summary>The second half of a double click comes within this time. It pays nothing, and meant what the first has closed.</summary>
    private const double DoubleClick = 0.45;

    /// <summary>Wherever they go, taps that follow each other faster were not aimed one by one.</summary>
    private const double Haste = 0.45;

    /// <summary>In units of the canvas: so far a hand that taps on and on may stray.</summary>
    private const float SameSpot = 40;

    private const double BetweenLooks = 0.05;

    /// <summary>In units of the canvas, from one look to the next: a scene that slides faster under the hand is not aimed at.</summary>
    private const float FastSlide = 20;

    /// <summary>What goes so soon after Escape or a button was sent away by it, and the player knows what lies behind.</summary>
    private const double WayOut = 0.6;

    private readonly GoneMarkers _goneMarkers = new(stage, camera, clock);
    private (Vector2 Pixel, double Time) _rest = (default, double.NegativeInfinity);
    private (Vector2 Pixel, Vector2 Point)? _seen;
    private double _sceneSlid = double.NegativeInfinity;
    private (Vector2 Pixel, double Time) _uncovered = (default, double.NegativeInfinity);
    private double _paid = double.NegativeInfinity;
    private double _escaped = double.NegativeInfinity;
    private double _tappedCanvas = double.NegativeInfinity;
    private double _looked;
    private (Vector2 Pixel, double Time) _lastTap = (default, double.NegativeInfinity);
    private ITouched? _lastHeard;
    private double _hasteBegan;

    /// <summary>What the last button said that was tapped here. One that only leads on changes nothing.</summary>
    private int _meant;

    private double SinceLastTap => clock.Seconds - _lastTap.Time;

    /// <summary>What lay under the hand at the last look. If that has gone meanwhile, it has uncovered something else.</summary>
    private Box? Under
    {
        get;
        set
        {
            if (field is { IsInReach: false } && !WentByPlayer(field))
                _uncovered = (Place, clock.Seconds);
            field = value;
        }
    }

    /// <summary>By a key, or by a tap on it after which the hand has gone on. A hand that stays may only tap twice.</summary>
    private bool WentByPlayer(Box cover) => Age(_escaped) < WayOut || cover == _lastHeard && !IsSameSpot(Place, _lastTap.Pixel);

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
        if (Under is { IsInReach: false })
            Under = null;
        _goneMarkers.Remember(byPlayer: Age(Math.Max(_escaped, _tappedCanvas)) < WayOut);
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
        bool inScene = listener is Node { InScene: true };
        if (inScene && Age(_sceneSlid) < ReactionTime)
            return false;
        double uncovered = IsSameSpot(pixel, _uncovered.Pixel) ? _uncovered.Time : double.NegativeInfinity;
        if (listener is Button button)
            return IsMeant(button, uncovered, pixel);
        double here = IsSameSpot(pixel, _rest.Pixel) ? _rest.Time : clock.Seconds;
        return !inScene || IsNoticed(uncovered, pixel) && !_goneMarkers.AreAt(pixel, since: here);
    }

    private bool IsMeant(Button button, double uncovered, Vector2 pixel)
    {
        button.Watch(clock.Seconds);
        double came = Math.Max(uncovered, button.StandsSince);
        if (Age(came) < ReactionTime)
            return false;
        if (button.Toll != Toll.None && SinceLastTap < DoubleClick && IsSameSpot(pixel, _lastTap.Pixel))
            return false;
        if (button.Toll == Toll.Dear)
            return IsPriceMeant(Math.Max(came, _paid), pixel);
        // Whoever serves quickly means each marker that comes up in the scene.
        if (button.GoesOn || IsNoticed(button.InScene ? uncovered : came, pixel))
            return SinceLastTap > RestFor(button) || !CameUnderTheHand(came, pixel);
        // Who hurries through rewards may take one after the other, but a double click closes only one window.
        bool wasBehind = button.StandsSince < uncovered;
        return button.Meaning == _meant && !(wasBehind && Age(uncovered) < DoubleClick);
    }

    private static double RestFor(Button button)
    {
        bool liesBesideAWindow = button.Fills && !button.GoesOn;
        return button.LeadsAway ? Rest
            : liesBesideAWindow ? NoticingTime
            : 0;
    }

    private bool IsPriceMeant(double came, Vector2 pixel)
    {
        if (CameUnderTheHand(came + ReactionTime, pixel))
            return Age(came) > ReadingTime && SinceLastTap > Rest;
        double aimed = SinceLastTap < Haste ? _hasteBegan : clock.Seconds;
        return aimed - came >= ReactionTime;
    }

    private double Age(double came) => clock.Seconds - came;

    private bool IsNoticed(double came, Vector2 pixel) => Age(came) > (CameUnderTheHand(came, pixel) ? NoticingTime : ReactionTime);

    private bool CameUnderTheHand(double came, Vector2 pixel) => _rest.Time < came && IsSameSpot(pixel, _rest.Pixel);

    private bool IsSameSpot(Vector2 pixel, Vector2 other) => Vector2.Distance(pixel, other) < SameSpot * stage.Canvas.Scale;

    private void CountTap(ITouched? heard, Vector2 pixel)
    {
        if (SinceLastTap >= Haste)
            _hasteBegan = clock.Seconds;
        if (heard is Button { GoesOn: false } button)
            _meant = button.Meaning;
        else if (!IsSameSpot(pixel, _lastTap.Pixel))
            _meant = 0;
        _lastTap = (pixel, clock.Seconds);
        _lastHeard = heard;
        if (heard is Node { InScene: false })
            _tappedCanvas = clock.Seconds;
    }
}
