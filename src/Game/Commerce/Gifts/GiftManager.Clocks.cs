namespace Marivos;

// The limited-time and the endless offer count seconds of play; the daily offer and the bundle also run while the player is away.
public sealed partial class GiftManager
{
    private SecondTimer _sailingTimer;
    private SecondTimer _endlessTimer;
    private SecondTimer _dailyTimer;
    private SecondTimer _mergeSkinTime;

    private RemoteGameSavingManager Remote => field ??= Get<RemoteGameSavingManager>();

    /// <summary>From the main screen's own frame, which goes on under an offer that has stopped the ship.</summary>
    public override void OnUpdate(float deltaTime)
    {
        if (Remote.InLogout)
            return;
        if (_sailingTimer.Ticks(deltaTime) && IsStartSalingStarGift())
            TickLimitedTime();
        if (_endlessTimer.Ticks(deltaTime) && IsStartEndlessGift())
            TickEndless();
        if (_dailyTimer.Ticks(deltaTime) && IsStartDailyGift())
            TickDaily();
        if (ShinMergeGiftData.ActivityTime > 0 && _mergeSkinTime.Ticks(deltaTime))
            TickSkinMerge();
    }

    /// <summary>At the start, at midnight, after a sleep, and when the window is looked at again.</summary>
    public void CatchUpWithTheClock()
    {
        InitDailyTime();
        RefreshDailyPayCount();
        InitSkinMergeGift();
    }

    /// <summary>An offer that ran by the wall clock has run out by it, or begins anew with all its seconds of play.</summary>
    private int SecondsLeftOfOld(GiftType giftType, int seconds, ref Instant start)
    {
        double elapsed = Math.Floor(TimeSystem.Since(ref start).TotalSeconds);
        start = default;
        return elapsed < seconds ? RunTimeOf(giftType) : 0;
    }
}
