namespace Marivos.Engine;

// A hand that is on its way can't be called back: what it meets may have come up only just now, and was not meant. So whatever comes up
// is deaf for a moment. What WantsPause, such as a price in diamonds, also leaves a hand that taps on in one place unheard: the second half
// of a double click pays nothing, opens no room and closes no window. But whoever has only just missed it, or slipped on it, may tap again
// at once, unless it costs diamonds.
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

    /// <summary>From the middle of a tap that has missed, in units of the canvas.</summary>
    private const float NearMiss = 20;

    private static readonly float[] Eighths = [.. Enumerable.Range(0, 8).Select(eighth => eighth * MathF.Tau / 8)];
    private static readonly Vector2[] Nearby =
    [
        default,
        .. Eighths.Select(angle => NearMiss * new Vector2(MathF.Cos(angle), MathF.Sin(angle))),
    ];

    /// <summary>Where the last tap was heard, and when the hand last tapped there.</summary>
    private (Vector2 Pixel, double Time) _lastTap = (default, double.NegativeInfinity);

    /// <summary>What was near when the hand began to tap there. Until a tap does something, the hand may still mean it.</summary>
    private ITouched[] _missed = [];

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
        if (!HasStood(what))
            return "it has only just come up";
        if (!what.WantsPause || !TapsOn(pixel))
            return null;
        bool isMeant = what is not Button { Diamonds: > 0 } && _missed.Contains(what);
        return isMeant ? null : "it wants a pause after the last tap";
    }

    private bool HasStood(ITouched what) => clock.Seconds - Math.Max(((Node)what).StandsSince, stage.ScreensChanged) >= Moment;

    private bool TapsOn(Vector2 pixel) => clock.Seconds - _lastTap.Time < PauseBetweenTaps && IsNearLastTap(pixel);

    private bool IsNearLastTap(Vector2 pixel) => Vector2.Distance(pixel, _lastTap.Pixel) < SamePlace * stage.Canvas.Scale;

    private void NoteTap(Vector2 pixel, bool heard)
    {
        if (heard && !TapsOn(pixel))
            _missed = Near(pixel);
        if (heard)
            _lastTap.Pixel = pixel;
        if (IsNearLastTap(pixel))
            _lastTap.Time = clock.Seconds;
    }

    /// <summary>Who drags something is not tapping on.</summary>
    private void ForgetTap() => _lastTap.Time = double.NegativeInfinity;

    private ITouched[] Near(Vector2 pixel) =>
        [.. Nearby.Select(way => Listener<ITouched>(Hit(pixel + way * stage.Canvas.Scale))).OfType<ITouched>().Where(HasStood)];
}
