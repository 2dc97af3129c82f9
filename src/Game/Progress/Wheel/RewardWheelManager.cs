namespace Marivos;

/// <summary>The lucky wheel: one free turn a day, a few more for sponsor breaks with a rest between them.</summary>
public sealed class RewardWheelManager : AbstractExecutor, IUpdate
{
    private const int FirstWheel = 0;
    private const int EarlyWheel = 1;
    private const int LateWheel = 2;
    private const int LastEarlyLevel = 3;
    private const int RestSeconds = 60;

    private int _restLeft;
    private float _second;

    /// <summary>A turn was granted and the wheel has not come to rest.</summary>
    public bool IsStartRotate { get; set; }
    public int GetRewardItemIndex { get; private set; }
    public bool IsAdCD => _restLeft > 0;
    public int TurnTimes => Record.TurnTimes;
    public int TotalTimes => Assets.GlobalSettings.TurntableADLimit + 1;
    public bool IsNeedAutoPopUI => TurnTimes == 0;
    public DateTime GetCurDay => TimeSystem.GetLoacalTime().Date;
    public DateTime GetRecordDay => Record.RecordDate;

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private AssetsManager Assets => field ??= Get<AssetsManager>();
    private RewardWheelPanelUIExecutor Screen => field ??= Get<RewardWheelPanelUIExecutor>();
    private RewardWheelSaveData Record => Save.RewardWheelSaveData;

    public bool IsArriveLimitLv() => Save.GetLv() >= Assets.TurntableUnlockLv;

    public void RefreshTime()
    {
        if (GetRecordDay == GetCurDay)
            return;
        Record.RecordDate = GetCurDay;
        Record.TurnTimes = 0;
        Save.SaveRewardWheelSaveData();
    }

    public void TurnWheel()
    {
        RefreshTime();
        IsStartRotate = false;
        if (TurnTimes >= TotalTimes)
            Get<ToastUIExecutor>().Say(R.Strings.Main_des_build);
        else if (TurnTimes == 0)
            Grant(byBreak: false);
        else
            Get<TrackManager>()
                .ShowIncentiveVideo(
                    "ad_turntable",
                    watched =>
                    {
                        if (watched)
                            Grant(byBreak: true);
                    }
                );
    }

    public void AddTurnTime()
    {
        Record.TurnTimes++;
        Record.RecordDate = GetCurDay;
        Get<TrackManager>().WheelTurnNum(TurnTimes);
        Save.SaveRewardWheelSaveData();
        if (TurnTimes >= TotalTimes)
            Get<NotificationManager>().AdCountResetNoti();
    }

    public void GetRandomRewardConfig()
    {
        Record.CurShowWheelId =
            Record.isFirstTurn ? FirstWheel
            : Save.GetLv() <= LastEarlyLevel ? EarlyWheel
            : LateWheel;
        Save.SaveRewardWheelSaveData();
    }

    public WheelConfig? GetWheelInfo()
    {
        GetRandomRewardConfig();
        return Assets._rewardWheelConfig.GetValueOrDefault(Record.CurShowWheelId);
    }

    public int GetRandomRewardIndex() =>
        GetRewardItemIndex = Utils.GetRandomByListArr([.. GetWheelInfo()!.Infos.Select(slot => slot.Weight)]);

    public void ChangeFirstTurn()
    {
        if (!Record.isFirstTurn)
            return;
        Record.isFirstTurn = false;
        Save.SaveRewardWheelSaveData();
        Get<MainUIExecutor>().RefreshMission();
    }

    public void StartAdCD()
    {
        _restLeft = RestSeconds;
        _second = 0;
    }

    public string UpdateADCDTimeText() => Utils.MinutesSeconds(_restLeft);

    public void Update(float deltaTime)
    {
        if (!IsAdCD || (_second += deltaTime) < 1)
            return;
        _restLeft--;
        _second = 0;
        Screen.UpdateAdText();
    }

    private void Grant(bool byBreak)
    {
        // A break may outlast both the day and the screen; its turn is owed all the same.
        RefreshTime();
        if (Screen.GetPanel() == null)
            Screen.Show();
        AddTurnTime();
        if (byBreak)
            Get<TrackManager>().AdWheelTurnNum(TurnTimes);
        IsStartRotate = true;
        Screen.StartTurned(byBreak);
    }
}
