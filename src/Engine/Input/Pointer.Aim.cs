namespace Marivos.Engine;

// A tap is meant for what the player saw, and a hand that is on its way can't be called back. So whatever has only just come, still
// moves or was covered a moment ago lets the tap pass, and a hand that taps on in one place does only what it began with.
public sealed partial class Pointer
{
    /// <summary>From something new on the screen to the first tap that can know of it.</summary>
    private const double ReactionTime = 0.2;

    /// <summary>The same for a price that has come under a resting hand: who has gone there has seen it.</summary>
    private const double ReadingTime = 2;

    /// <summary>The second half of a double click comes within this time. It pays nothing, and meant what the first has closed.</summary>
    private const double DoubleClick = 0.45;

    /// <summary>Taps in one place that follow each other faster are one series, begun for what was there at its first.</summary>
    private const double Breath = 0.7;

    /// <summary>What costs nothing is seen after this time, and answers however somebody taps on.</summary>
    private const double Patience = 1;

    /// <summary>The same before a price that was not there at the first of them.</summary>
    private const double LongBreath = 1.5;

    /// <summary>Wherever they go, taps that follow each other faster were not aimed one by one.</summary>
    private const double Haste = 0.45;

    /// <summary>In units of the canvas: so far a hand that taps on and on may stray.</summary>
    private const float SameSpot = 40;

    private const double BetweenLooks = 0.05;

    /// <summary>In units of the canvas, from one look to the next: a scene that slides faster under the hand is not aimed at.</summary>
    private const float FastSlide = 20;

    /// <summary>So long a tap where a marker was in the scene is still meant for it, and not for the room below.</summary>
    private const double AfterImage = 1.2;

    /// <summary>In units of the canvas, from the tip of such a marker.</summary>
    private const float MarkerReach = 110;

    /// <summary>So many markers that have gone are remembered.</summary>
    private const int MarkersKept = 16;

    private readonly (Vector2 Tip, double Time)[] _goneMarkers = new (Vector2, double)[MarkersKept];
    private int _markersGone;
    private Box? _under;
    private (Vector2 Pixel, double Time) _rest = (default, double.NegativeInfinity);
    private (Vector2 Pixel, Vector2 Point)? _seen;
    private double _sceneSlid = double.NegativeInfinity;
    private (Vector2 Pixel, double Time) _uncovered = (default, double.NegativeInfinity);
    private double _paid = double.NegativeInfinity;
    private double _looked;
    private double _lastTap = double.NegativeInfinity;
    private double _hasteBegan;
    private Series _series;

    /// <summary>Taps in one place, one soon after the other.</summary>
    /// <param name="Began">When the hand had rested for a <see cref="Breath"/> before.</param>
    /// <param name="BeganForPrices">The same for a <see cref="LongBreath"/>.</param>
    /// <param name="Meaning">Of the button that it began with. One that only leads on keeps what was meant before.</param>
    private readonly record struct Series(Vector2 Pixel, double Began, double BeganForPrices, int Meaning);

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
        if (_under is { IsInReach: false })
        {
            _uncovered = (Place, clock.Seconds);
            _under = null;
        }
        foreach (Vector2 tip in stage.GoneMarkers)
            _goneMarkers[_markersGone++ % MarkersKept] = (tip, clock.Seconds);
        stage.GoneMarkers.Clear();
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
        if (inScene && IsNews(_sceneSlid, clock.Seconds))
            return false;
        double uncovered = IsSameSpot(pixel, _uncovered.Pixel) ? _uncovered.Time : double.NegativeInfinity;
        double seriesBegan = IsInSeries(pixel, Breath) ? _series.Began : clock.Seconds;
        if (listener is not Button button)
            return !inScene || !IsNews(uncovered, seriesBegan) && !IsWhereAMarkerWas(pixel);
        button.Watch(clock.Seconds);
        double settled = clock.Seconds - Math.Max(uncovered, button.StandsSince);
        if (settled < ReactionTime)
            return false;
        if (button.Spends)
            return IsPriceMeant(button, pixel, seriesBegan);
        bool canWait = button.Fills || button.LeadsAway; // whatever lies beside a window, for instance
        if (settled > Patience && !canWait)
            return true;
        if (button.GoesOn || !IsNews(uncovered, seriesBegan) && (inScene || !IsNews(button.StandsSince, seriesBegan)))
            return true;
        // Who hurries through rewards may take one after the other, but a double click closes only one window.
        bool wasBehind = button.StandsSince < uncovered;
        return button.Meaning == _series.Meaning && !(wasBehind && clock.Seconds - uncovered < DoubleClick);
    }

    private bool IsPriceMeant(Button button, Vector2 pixel, double seriesBegan)
    {
        if (IsInSeries(pixel, DoubleClick))
            return false;
        double began = IsInSeries(pixel, LongBreath) ? _series.BeganForPrices : clock.Seconds;
        double hasteBegan = clock.Seconds - _lastTap < Haste ? _hasteBegan : clock.Seconds;
        bool cameUnderTheHand = _rest.Time < button.StandsSince && IsSameSpot(pixel, _rest.Pixel);
        return !IsNews(_paid, Math.Min(seriesBegan, hasteBegan))
            && !IsNews(button.StandsSince, Math.Min(began, hasteBegan))
            && !(cameUnderTheHand && clock.Seconds - button.StandsSince < ReadingTime);
    }

    private bool IsWhereAMarkerWas(Vector2 pixel)
    {
        foreach ((Vector2 tip, double time) in _goneMarkers.AsSpan(0, Math.Min(_markersGone, MarkersKept)))
            if (clock.Seconds - time < AfterImage && Vector2.Distance(camera.ToScreen(tip), pixel) < MarkerReach * stage.Canvas.Scale)
                return true;
        return false;
    }

    /// <summary>A hand that has gone elsewhere in between has aimed anew.</summary>
    private bool IsInSeries(Vector2 pixel, double breath) =>
        clock.Seconds - _lastTap < breath && _rest.Time <= _lastTap && IsSameSpot(pixel, _series.Pixel);

    private bool IsSameSpot(Vector2 pixel, Vector2 other) => Vector2.Distance(pixel, other) < SameSpot * stage.Canvas.Scale;

    private static bool IsNews(double since, double aimed) => aimed - since < ReactionTime;

    private void CountTap(ITouched? listener, Vector2 pixel)
    {
        double now = clock.Seconds;
        if (now - _lastTap >= Haste)
            _hasteBegan = now;
        bool goesOn = IsInSeries(pixel, Breath);
        int meant = IsSameSpot(pixel, _series.Pixel) ? _series.Meaning : 0;
        _series = new Series(
            goesOn ? _series.Pixel : pixel,
            goesOn ? _series.Began : now,
            IsInSeries(pixel, LongBreath) ? _series.BeganForPrices : now,
            !goesOn && listener is Button { GoesOn: false } button ? button.Meaning : meant
        );
        _lastTap = now;
    }
}
