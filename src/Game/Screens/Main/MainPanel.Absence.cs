namespace Marivos;

// Behind another window the game goes on. Only while it is minimised, or while the machine sleeps, is the player away.
public sealed partial class MainPanel
{
    private int _absencesSeen;
    private long _returnedInFrame = -1;
    private DateTime _today;
    private float _untilCalendar;

    private UserManager User => field ??= Get<UserManager>();
    private Pointer Pointer => field ??= Get<Pointer>();

    /// <summary>Once for each absence that was long enough to count.</summary>
    public void ShowOfflineReward()
    {
        bool wasAway = User.Absences > _absencesSeen;
        _absencesSeen = User.Absences;
        if (!wasAway || !Sailing.HaveOfflineRevenue)
            return;
        OfflineRewardUIExecutor earnings = Get<OfflineRewardUIExecutor>();
        if (earnings.GetPanel() != null)
            earnings.RefreshUI(); // it is still open from the absence before
        else if (!UISystem.IsWaiting(earnings)) // or they would open twice when the wheel closes
            earnings.Show();
    }

    private void ListenForAbsence()
    {
        _absencesSeen = User.Absences;
        _today = TimeSystem.GetLoacalTime().Date;
        Pointer.FocusChanged += OnFocusChanged;
        Pointer.MinimisedChanged += OnMinimisedChanged;
        User.WokeUp += OnWokeUp;
    }

    private void StopListeningForAbsence()
    {
        Pointer.FocusChanged -= OnFocusChanged;
        Pointer.MinimisedChanged -= OnMinimisedChanged;
        User.WokeUp -= OnWokeUp;
    }

    private void OnFocusChanged(bool _)
    {
        TimeSystem.OnApplicationQuit();
        TurnTheDay();
    }

    private void OnMinimisedChanged(bool minimised)
    {
        if (minimised)
            Leave();
        else
            Return();
        OnFocusChanged(!minimised);
    }

    private void OnWokeUp(bool _)
    {
        if (_returnedInFrame != Get<Clock>().FrameCount) // a window that comes back after long looks like a sleep as well
            Return();
        TurnTheDay();
    }

    private void Leave()
    {
        User.Update(0); // notices a sleep: some systems minimise the window as they wake
        User.SetExitGameDate();
        Get<StaminaManager>().ResetTimer();
        Get<StaminaManager>().RecallNoti();
        Get<NotificationManager>().OfflineRevenueNoti();
    }

    private void Return()
    {
        _returnedInFrame = Get<Clock>().FrameCount;
        if (Save.IsManualOperationComplete() && !Sailing.IsAtPort())
            Get<SailingPopUpExecutor>().Show(R.Strings.Main_text_continue);
        User.CaluOfflineTime(isFirst: false);
        MarivosManager.I.HandleBGM();
        ShowOfflineReward();
        RefreshActivityTips();
        Get<StaminaManager>().CaluOfflineStamina();
    }

    /// <summary>An open list of missions keeps its day: what it shows as done can still be claimed.</summary>
    private void WatchForMidnight(float deltaTime)
    {
        if ((_untilCalendar -= deltaTime) > 0)
            return;
        _untilCalendar = 1;
        if (Get<MainUIExecutor>().PlayerHasShip)
            Get<MissionManager>().EndClaiming();
        DateTime today = TimeSystem.GetLoacalTime().Date;
        if (today == _today || Get<MissionUIExecutor>().IsShowing || Get<GetRewardUIExecutor>().IsShowing)
            return; // the list comes back after the reward of a mission
        _today = today;
        Get<MissionManager>().GetMissionItems(MissionItemType.Daily);
        missionBtn.CheckRedDot(false);
        RefreshActivityTips();
        TurnTheDay();
    }

    /// <summary>Open screens are told in any case: one that opened a moment ago may have begun the new day before us.</summary>
    private void TurnTheDay()
    {
        GiftManager.I.CatchUpWithTheClock();
        Save.ShopADTimeStamp(TimeSystem.GetLoacalTime());
        foreach (IShowsToday screen in Get<Stage>().Canvas.All<UIPanel>().Where(panel => panel.Shown).OfType<IShowsToday>())
            screen.BeginDay();
    }
}
