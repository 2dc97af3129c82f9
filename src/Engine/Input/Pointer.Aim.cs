namespace Marivos.Engine;

// A hand that is on its way can't be called back: what it meets may have come up only just now, and was not meant. So whatever comes up
// is deaf for a moment. What WantsPause, such as a price in diamonds, also leaves a hand that taps on in one place unheard: the second half
// of a double click pays nothing, opens no room and closes no window.
public sealed partial class Pointer
{
    /// <summary>
    /// In seconds since it was shown, came out from behind a screen or rose in price: so long it takes to see that, and to stop. The
    /// slowest double clicks are as long.
    /// </summary>
    private const double Moment = 0.5;

    /// <summary>In seconds since the last tap in the same place.</summary>
    private const double PauseBetweenTaps = 0.8;

    /// <summary>In units of the canvas.</summary>
    private const float SamePlace = 40;

    /// <summary>Where the last tap was heard, and when the hand last tapped there.</summary>
    private (Vector2 Pixel, double Time) _lastTap = (default, double.NegativeInfinity);

    /// <summary>Whether a tap here would be heard, or meets nobody who could.</summary>
    public bool Hears(Vector2 pixel)
    {
        Box? hit = Hit(pixel);
        return GlidingList(hit) == null && (Listener<ITouched>(hit) is not { } what || Hears(what, pixel));
    }

    private bool Hears(ITouched what, Vector2 pixel) => WhyDeaf(what, pixel) == null;

    /// <summary>A finger on a list that glides by means to hold it, and nothing that it meets in there.</summary>
    private static ScrollRect? GlidingList(Node? touched) =>
        touched?.Above<ScrollRect>() is not { } list ? null
        : list.GlidesBy ? list
        : GlidingList(list.Parent);

    private string? WhyDeaf(ITouched what, Vector2 pixel)
    {
        double stands = clock.Seconds - Math.Max(((Node)what).StandsSince, stage.ScreensChanged);
        if (stands < Moment)
            return "it has only just come up";
        bool hasPaused = !TapsOn(pixel) || clock.Seconds - _lastTap.Time >= PauseBetweenTaps;
        return hasPaused || !what.WantsPause ? null : "it wants a pause after the last tap";
    }

    private bool TapsOn(Vector2 pixel) => Vector2.Distance(pixel, _lastTap.Pixel) < SamePlace * stage.Canvas.Scale;

    private void NoteTap(Vector2 pixel, bool heard)
    {
        if (heard)
            _lastTap.Pixel = pixel;
        if (TapsOn(pixel))
            _lastTap.Time = clock.Seconds;
    }
}
