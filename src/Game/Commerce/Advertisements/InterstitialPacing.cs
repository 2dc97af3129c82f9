namespace Marivos;

/// <summary>As it comes from outside.</summary>
public sealed record OnlineADCtrlInfo(OnlineInterCtrlInfo? insCtrl);

/// <summary>When a break may come unasked. Times are seconds.</summary>
public sealed record OnlineInterCtrlInfo
{
    public bool @switch { get; init; }

    /// <summary>Peace after the start of the game, after such a break, and after one that the player asked for.</summary>
    public float firstCdTime { get; init; }
    public float cdTime { get; init; }
    public float afVideoTime { get; init; }

    /// <summary>Occasions that are let pass after such a break, and after one that the player asked for.</summary>
    public int step { get; init; }
    public int afVideoStep { get; init; }

    /// <summary>The lowest ship level.</summary>
    public int offset { get; init; }
}

/// <summary>Keeps unasked breaks rare. It remembers nothing from one start of the game to the next.</summary>
public sealed class InterstitialPacing
{
    private DateTime? _lastShown;
    private DateTime? _lastRewarded;
    private int _toSkip;

    public DateTime Started { get; set; }

    /// <summary>Asking counts as an occasion.</summary>
    public bool Admit(OnlineInterCtrlInfo rules, int shipLevel, DateTime now)
    {
        if (!rules.@switch || shipLevel < rules.offset || (now - Started).TotalSeconds < rules.firstCdTime)
            return false;
        if (Within(rules.afVideoTime, _lastRewarded) || Within(rules.cdTime, _lastShown))
            return false;
        return rules is { step: <= 0, afVideoStep: <= 0 } || --_toSkip < 0;

        bool Within(float seconds, DateTime? since) => seconds > 0 && (now - since)?.TotalSeconds < seconds;
    }

    public void Shown(OnlineInterCtrlInfo rules, DateTime now)
    {
        _lastShown = now;
        _toSkip = rules.step;
    }

    public void Rewarded(OnlineInterCtrlInfo? rules, DateTime now)
    {
        _lastRewarded = now;
        _toSkip = rules?.afVideoStep ?? _toSkip;
    }
}
