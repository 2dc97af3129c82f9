namespace Marivos;

/// <summary>Tells whoever taps on a button that does not hear a hasty hand what it costs, and to take a breath. See Pointer.TapsOn.cs.</summary>
public sealed class HastyHandAnnouncer : AbstractExecutor
{
    private const int DoubleClicks = 3;
    private const double Forgotten = 2;
    private const double BetweenWords = 1.5;

    private ITouched? _refuses;
    private int _times;
    private double _last;

    /// <summary>What was spoken of last, and when.</summary>
    private (ITouched? What, double Time) _said;

    private Clock Clock => field ??= Get<Clock>();

    protected override void OnInit() => Get<Pointer>().Refused += OnRefused;

    private void OnRefused(ITouched what, Answer why)
    {
        if (what is not SlabButton || what.Toll == Toll.None && !what.WantsAim)
            return;
        double now = Clock.Seconds;
        bool again = what == _refuses && now - _last < Forgotten;
        (_refuses, _times, _last) = (what, again ? _times + 1 : 1, now);
        // A price in diamonds is named at once: the hand may pause before it taps on.
        bool mayBeDoubleClick = why == Answer.DoubleClick && what.Toll.Diamonds == 0 && _times < DoubleClicks;
        bool isSaid = what == _said.What && now - _said.Time < BetweenWords;
        if (mayBeDoubleClick || isSaid)
            return;
        _said = (what, now);
        Tell(what.Toll.Diamonds);
    }

    private void Tell(int diamonds)
    {
        var toast = Get<ToastUIExecutor>();
        if (diamonds == 0)
            toast.Say(R.Strings.Main_des_hasty);
        else
            toast.Show(new Phrase(() => I18n.GetFormattedText(R.Strings.Main_des_hasty_price, diamonds)));
    }
}
