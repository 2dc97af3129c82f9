namespace Marivos.Engine;

// A hand may tap on in one place, because nothing has happened yet or from habit, while something else comes up there. As long as it
// neither pauses nor goes elsewhere, it does not pay what it hasn't seen, and double clicks pay once.
public sealed partial class Pointer
{
    /// <summary>So long a hand that taps on doesn't pay diamonds again.</summary>
    private const double BetweenPayments = 7;

    /// <summary>So long a room leaves a hand that hammers on it unheard, and what wants to be aimed at.</summary>
    private static readonly (double Room, double Aimed) Insistence = (1.2, 3);

    /// <summary>However it trembles or drifts, a hand that taps on doesn't get so far from one tap to the next.</summary>
    private const float Elsewhere = 70;

    /// <summary>With what has heard it, if anything has.</summary>
    private (Vector2 Pixel, double Time, ITouched? Heard) _lastTap = (default, Always, null);

    /// <summary>When anything last heard a tap, there or elsewhere.</summary>
    private double _lastHeard = Always;

    /// <summary>So far, in pixels, the hand has been from there since.</summary>
    private float _farFromLastTap;

    /// <summary>Where the button was that has heard it: whoever taps on may do so anywhere on it.</summary>
    private (Vector2 Low, Vector2 High) _lastButton;

    /// <summary>Since when the hand taps on in one place.</summary>
    private double _tapsOnSince;

    /// <summary>The last price in diamonds that it has paid meanwhile.</summary>
    private (ITouched? What, int Diamonds, double Time) _paid = (null, 0, Always);

    /// <summary>So soon after another tap in the same place it takes nothing from the player: it may be the rest of a double click.</summary>
    private static double PauseBefore(ITouched what) =>
        what.Toll switch
        {
            { Diamonds: > 0 } => 0.7,
            { Other: true } => 0.55,
            _ => 0,
        };

    /// <summary>
    /// Whoever empties a till by hammering does not want the room, nor does who opens a room want to leave it. But a hand that has not
    /// been heard for so long does.
    /// </summary>
    private bool InsistsOn(ITouched what) =>
        what is not Button { Fills: false } && clock.Seconds - _lastHeard > (what.WantsAim ? Insistence.Aimed : Insistence.Room);

    /// <summary>After it a hand that has tapped on means what it taps. The player is told how long it is before diamonds.</summary>
    private static double Breather(ITouched? what) => what is { Toll.Diamonds: > 0 } ? 3 : 2;

    private bool TapsOn(ITouched? what, Vector2 pixel) => clock.Seconds - _lastTap.Time < Breather(what) && !WentElsewhere(pixel);

    private bool WentElsewhere(Vector2 pixel)
    {
        float far = MathF.Max(_farFromLastTap, Vector2.Distance(pixel, _lastTap.Pixel));
        bool isOnLastButton = Vector2.Clamp(pixel, _lastButton.Low, _lastButton.High) == pixel;
        return far >= Elsewhere * stage.Canvas.Scale && !isOnLastButton;
    }

    private bool Knows(ITouched what, double stands)
    {
        if (clock.Seconds - _paid.Time < BetweenPayments)
            return false;
        return stands <= _tapsOnSince || IsBackAfterPaying(what);
    }

    /// <summary>At the same price, and on a screen that was there all the time.</summary>
    private bool IsBackAfterPaying(ITouched what)
    {
        double screenStands = ((Node)what).Above<UIPanel>()?.StandsSince ?? Always;
        return what == _paid.What && what.Toll.Diamonds <= _paid.Diamonds && screenStands <= _tapsOnSince;
    }

    private void NoteTap(Vector2 pixel, ITouched? what, Answer answer)
    {
        bool heard = answer == Answer.Heard;
        if (heard)
            _lastHeard = clock.Seconds;
        bool hammers = !heard && what == _lastTap.Heard && what is { Toll.Diamonds: 0 };
        if (hammers)
            return; // whoever hammers on one button means it, and is heard as soon as that is due
        if (!TapsOn(what, pixel))
            (_tapsOnSince, _paid) = (clock.Seconds, (null, 0, Always));
        if (heard && what is { Toll.Diamonds: > 0 })
            _paid = (what, what.Toll.Diamonds, clock.Seconds);
        _lastTap = (pixel, clock.Seconds, heard ? what : null);
        _lastButton = heard && what is Button { InScene: false, Fills: false } button ? AreaOf(button) : default;
        _farFromLastTap = 0;
    }

    private static (Vector2 Low, Vector2 High) AreaOf(Box box)
    {
        Vector2 corner = box.ToWorld(box.Centre - box.Extent / 2);
        Vector2 opposite = box.ToWorld(box.Centre + box.Extent / 2);
        return (Vector2.Min(corner, opposite), Vector2.Max(corner, opposite));
    }
}
