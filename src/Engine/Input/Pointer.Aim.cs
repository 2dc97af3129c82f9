namespace Marivos.Engine;

/// <summary>What becomes of a tap.</summary>
public enum Answer
{
    Heard,

    /// <summary>What it hit has not stood long enough.</summary>
    TooSoon,

    /// <summary>It has come up under a hand that taps on, and that has neither paused nor gone elsewhere since.</summary>
    NotAimed,

    /// <summary>It follows another in the same place at once, and would take something from the player.</summary>
    DoubleClick,
}

// A tap is meant for what the player saw, and a hand that is on its way can't be called back. So what a tap hits must have stood for some
// time when the hand came to this place, or else for longer by now. To stand is to be shown, uncovered and no dearer than before.
// Whoever only taps on is watched more closely: see Pointer.TapsOn.cs.
public sealed partial class Pointer
{
    private const double Always = double.NegativeInfinity;

    /// <summary>In seconds: both of the first two, or else the third.</summary>
    private static (double WhenTheHandCame, double ByNow, double Otherwise) MustHaveStood(ITouched what)
    {
        bool isUnasked = ((Node)what).Above<UIPanel>() is { Unasked: true };
        return what switch
        {
            IDragged => (0, 0, 0), // a list or a slider: a finger holds it while it glides
            { Toll: { Diamonds: > 0, Asked: true } } => (0.5, 1, 3),
            { Toll.Diamonds: > 0 } => (0.9, 1.5, 3), // the hand may come for the button that was there the last time
            Button { InScene: true } => (0.2, 0.2, 0.2), // a marker: whoever serves quickly means each
            _ when isUnasked => (0.9, 0.9, 0.9),
            _ => (0.2, 0.2, 0.9), // what costs coins, too
        };
    }

    private const double BetweenLooks = 0.05;

    /// <summary>A marker bobs, and may leave a hand at its edge for so long.</summary>
    private const double Sway = 1;

    /// <summary>In units of the canvas: so far a hand may stray and still be in the same place.</summary>
    private const float Stray = 40;

    /// <summary>The same from the tip of a marker up to its middle.</summary>
    private const float MarkerRise = 58;

    /// <summary>Where the hand is, and when it came there.</summary>
    private (Vector2 Pixel, double Came) _hand = (default, Always);

    /// <summary>What lies there, and since when if that was after the hand.</summary>
    private (ITouched? What, double Since) _underHand = (null, Always);

    /// <summary>What lay there before that, and until when.</summary>
    private (ITouched? What, double Since, double Until) _beforeIt = (null, Always, Always);

    private double _looked;

    /// <summary>A tap that was not heard, and why.</summary>
    public event Action<ITouched, Answer>? Refused;

    /// <summary>What a tap here would get.</summary>
    public Answer Ask(Vector2 pixel) => Listener<ITouched>(Hit(pixel)) is { } what ? Ask(what, pixel) : Answer.Heard;

    private Answer Ask(ITouched what, Vector2 pixel)
    {
        double now = clock.Seconds;
        if (TapsOn(what, pixel) && now - _lastTap.Time < PauseBefore(what) && !InsistsOn(what))
            return Answer.DoubleClick;
        WatchHand();
        bool handIsHere = IsSamePlace(pixel, _hand.Pixel);
        double handCame = handIsHere ? _hand.Came : now;
        double stands = ((Node)what).StandsSince;
        if (handIsHere || what == _underHand.What)
            stands = Math.Max(stands, _underHand.Since);
        if (TapsOn(what, pixel) && what.WantsAim && !Knows(what, stands) && !InsistsOn(what))
            return Answer.NotAimed;
        (double whenTheHandCame, double byNow, double otherwise) = MustHaveStood(what);
        bool wasSeen = handCame - stands >= whenTheHandCame && now - stands >= byNow && (!what.WantsAim || WentElsewhere(pixel));
        return wasSeen || now - stands >= otherwise ? Answer.Heard : Answer.TooSoon;
    }

    private void LookAround()
    {
        _farFromLastTap = MathF.Max(_farFromLastTap, Vector2.Distance(Place, _lastTap.Pixel));
        if (!IsSamePlace(Place, _hand.Pixel) || clock.Seconds - _looked >= BetweenLooks)
            WatchHand();
    }

    /// <summary>Notices when the hand goes elsewhere, and when something else comes to lie under a hand that stays.</summary>
    private void WatchHand()
    {
        _looked = clock.Seconds;
        bool handCame = !IsSamePlace(Place, _hand.Pixel);
        if (handCame)
            _hand = (Place, _looked);
        ITouched? what = Listener<ITouched>(Hit(_hand.Pixel));
        if (what != _underHand.What)
        {
            bool hasOnlySwayed = !handCame && what == _beforeIt.What && _looked - _beforeIt.Until < Sway;
            bool isKnown = handCame || WasTappedAway(_underHand.What);
            double since =
                hasOnlySwayed ? _beforeIt.Since
                : isKnown ? Always
                : _looked;
            _beforeIt = (_underHand.What, _underHand.Since, _looked);
            _underHand = (what, since);
        }
        if (handCame)
            _underHand.Since = Math.Max(_underHand.Since, WhenMarkerLeft(_hand.Pixel));
    }

    /// <summary>Then the player knows what lay behind it. But a hand that stays where a window was may only have tapped twice.</summary>
    private bool WasTappedAway(ITouched? gone) =>
        gone != null && gone == _lastTap.Heard && (gone is Button { InScene: true } || !IsSamePlace(_hand.Pixel, _lastTap.Pixel));

    /// <summary>The hand may have set out for a marker that has left meanwhile, and did not mean the room behind.</summary>
    private double WhenMarkerLeft(Vector2 pixel)
    {
        (Vector2 tip, double time) = stage.LastGoneMarker;
        Vector2 middle = camera.ToScreen(tip) + new Vector2(0, MarkerRise * stage.Canvas.Scale);
        return IsSamePlace(pixel, middle) ? time : Always;
    }

    private bool IsSamePlace(Vector2 pixel, Vector2 other) => Vector2.Distance(pixel, other) < Stray * stage.Canvas.Scale;
}
