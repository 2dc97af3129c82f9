namespace Marivos.Engine;

/// <summary>What becomes of a tap.</summary>
public enum Answer
{
    Heard,

    /// <summary>What it hit has not stood long enough: see the table.</summary>
    TooSoon,

    /// <summary>It is the second half of a double click, and would have taken something.</summary>
    DoubleClick,
}

// A tap is meant for what the player saw, and a hand that is on its way can't be called back. So what a tap hits must have stood for
//
//                                  when the hand came    or by now
//     a list or a slider                        0 s          0 s
//     a price in diamonds                       0.5 s        2 s
//     the same on a screen that nobody has      0.5 s        never
//       asked for
//     a marker in the scene                     0.2 s        0.2 s
//     anything else                             0.2 s        0.9 s
//
// And what has a toll does not hear the second half of a double click, nor any tap that follows another there so soon.
public sealed partial class Pointer
{
    private const double DoubleClick = 0.55;
    private const double BetweenLooks = 0.05;

    /// <summary>In units of the canvas: so far a hand may stray and still be in the same place.</summary>
    private const float Stray = 40;

    private (Vector2 Pixel, double Came) _hand = (default, double.NegativeInfinity);
    private (ITouched? What, Toll Toll, double Came) _underHand;
    private (ITouched? Heard, Vector2 Pixel, double Time) _lastTap = (null, default, double.NegativeInfinity);
    private double _looked;

    /// <summary>A tap that was not heard, and why.</summary>
    public event Action<ITouched, Answer>? Refused;

    /// <summary>What a tap here would get.</summary>
    public Answer Ask(Vector2 pixel) => Listener<ITouched>(Hit(pixel)) is { } listener ? Ask(listener, pixel) : Answer.Heard;

    private static (double WhenHandCame, double ByNow) Needed(ITouched listener) =>
        listener is IDragged ? (0, 0)
        : listener.Toll.Diamonds > 0 ? (0.5, IsUnasked(listener) ? double.PositiveInfinity : 2)
        : listener is Button { InScene: true } ? (0.2, 0.2)
        : (0.2, 0.9);

    private static bool IsUnasked(ITouched offer) => ((Node)offer).Above<UIPanel>() is { Unasked: true };

    private Answer Ask(ITouched listener, Vector2 pixel)
    {
        double now = clock.Seconds;
        if (listener.Toll != Toll.None && now - _lastTap.Time < DoubleClick && IsSamePlace(pixel, _lastTap.Pixel))
            return Answer.DoubleClick;
        WatchHand();
        bool handIsHere = IsSamePlace(pixel, _hand.Pixel);
        double handCame = handIsHere ? _hand.Came : now;
        double came = ((Node)listener).ShownSince;
        if (handIsHere || listener == _underHand.What)
            came = Math.Max(came, _underHand.Came);
        (double whenHandCame, double byNow) = Needed(listener);
        return handCame - came >= whenHandCame || now - came >= byNow ? Answer.Heard : Answer.TooSoon;
    }

    private void LookAround()
    {
        bool handCame = !IsSamePlace(Place, _hand.Pixel);
        if (handCame)
            _hand = (Place, clock.Seconds);
        if (handCame || clock.Seconds - _looked >= BetweenLooks)
            WatchHand(handCame);
    }

    /// <summary>Notices when something comes to lie under the hand, or begins to cost something else.</summary>
    private void WatchHand(bool handCame = false)
    {
        _looked = clock.Seconds;
        ITouched? what = Listener<ITouched>(Hit(_hand.Pixel));
        Toll toll = what?.Toll ?? Toll.None;
        if (what == _underHand.What && toll == _underHand.Toll)
            return;
        bool stoodBefore = what != _underHand.What && (handCame || WasTappedAway(_underHand.What));
        _underHand = (what, toll, stoodBefore ? double.NegativeInfinity : _looked);
    }

    /// <summary>Then the player knows what lay behind it. But a hand that stays where a window was may only have tapped twice.</summary>
    private bool WasTappedAway(ITouched? gone) =>
        gone != null && gone == _lastTap.Heard && (gone is Button { InScene: true } || !IsSamePlace(_hand.Pixel, _lastTap.Pixel));

    private bool IsSamePlace(Vector2 pixel, Vector2 other) => Vector2.Distance(pixel, other) < Stray * stage.Canvas.Scale;
}
