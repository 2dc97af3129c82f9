namespace Marivos;

// How far each mission has come, and whether the player could do something about it right now.
public sealed partial class MissionManager
{
    private const int DailyWheelMId = 910008;

    public void RefreshAllItems()
    {
        foreach (MissionItemInfo item in _items)
            RefreshMissionItem(item);
    }

    public void RefreshMissionItem(MissionItemInfo info)
    {
        MissionConfig row = info.MissionConfig;
        BuildingSaveData? room = RoomOf(info);
        BuildingConfigLevel? work = WorkOf(row);
        (int value, bool beckons) = row.Type switch
        {
            MissionType.Build => (Count(room is { CompleteBuild: true }), room == null && CanPay(work)),
            MissionType.BuildUpgrade => (room?.Level ?? 0, room is { IsUpgrading: false } && CanPay(work)),
            MissionType.UnlockEmployee => (Count(Staff(row) != null), room != null && CanPay(Training(row, 1))),
            MissionType.EmployeeLevel => Staff(row) is { } staff ? (staff.Lv, CanPay(Training(row, row.Value))) : (0, false),
            MissionType.UnlockArea => (Count(Save.IsAreaUnlock(row.AreaId)), true),
            MissionType.Turntable => (TurnsToday(), row.Id == DailyWheelMId),
            MissionType.SignIn => Save.SignDaySaveData.LastSignTime.Date != TimeSystem.GetLoacalTime().Date ? (0, true) : (1, false),
            MissionType.OpenIllustrated => (Count(Record.OpenIllustratedMark), true),
            MissionType.Login => (Count(Get<RemoteGameSavingManager>().IsLogin() || Record.OpenLoginMark), true),
            MissionType.Questionnaire => (Count(Record.QuestionnaireMark), Record.QuestionnaireMark),
            MissionType.BuildingCollectCoin => (CoinsOf(row), false),
            _ => (CountOf(row), false),
        };
        bool underWay = (row.Type, room) is (MissionType.Build, { IsBuilding: true }) or (MissionType.BuildUpgrade, { IsUpgrading: true });
        info.CurValue = new BigNum(value);
        if (WasAnnounced(row) && info.CurValue < info.TargetValue)
            info.CurValue = info.TargetValue;
        if (info.CurValue >= info.TargetValue)
            info.ItemState = MissionItemState.Completed;
        else if (info.ItemState != MissionItemState.Completed) // what was done before midnight can still be claimed
            info.ItemState = underWay ? MissionItemState.UnderWay : MissionItemState.NotStarted;
        info.ShowRedDot = beckons || info.ItemState == MissionItemState.Completed;
        info.CurProgress = ProgressOf(info, room);
        info.WorkTime = work?.UpgradeTime;
    }

    /// <summary>The player has seen these: their bars need not move again.</summary>
    public void RecordMissionLastProgress(MissionItemType type)
    {
        foreach (MissionItemInfo item in _items.Where(item => item.IsOfKind(type)))
            item.SetLastProgress(ProgressOf(item, RoomOf(item)));
    }

    /// <summary>During an upgrade the bar shows the work, not the level, and begins anew.</summary>
    public void SetBuildUpgradeLastProgress(int bId, bool reset)
    {
        foreach (MissionItemInfo item in UpgradesOf(bId))
            item.SetLastProgress(reset ? 0 : item.CaluProgress);
    }

    public string TimeFormatConversion(int second) => Units.TwoUnits(second);

    /// <summary>A mission of the chain that the player was told is done. It stays so, whatever the next day begins anew.</summary>
    private bool WasAnnounced(MissionConfig row) => !row.IsDaily && Record.NotiIdDic.ContainsKey(row.Id);

    private static int Count(bool done) => done ? 1 : 0;

    private static float ProgressOf(MissionItemInfo item, BuildingSaveData? room) =>
        item.ItemState != MissionItemState.UnderWay || room == null ? item.CaluProgress
        : item.MissionConfig.Type == MissionType.Build ? room.BuildProgress
        : room.UpgradeProgress;

    private BuildingSaveData? RoomOf(MissionItemInfo item) =>
        item.MissionConfig.BId == 0 ? null : Save.CurrentBuildingData(item.MissionConfig.BId);

    /// <summary>The level that a mission asks to be built.</summary>
    private BuildingConfigLevel? WorkOf(MissionConfig row) =>
        row.Type is MissionType.Build or MissionType.BuildUpgrade
            ? Assets.GetBuildingInfo(row.BId)?.LvInfos.ElementAtOrDefault(row.Type == MissionType.Build ? 0 : row.Value - 1)
            : null;

    private EmployeeSaveData? Staff(MissionConfig row) => Save.GetEmployeeSaveData(row.BId, row.EId);

    private EmployeeUpgradeInfo? Training(MissionConfig row, int level) =>
        Assets.GetEmployeeUpgradeConfig(row.EId)?.Upgrades.ElementAtOrDefault(level - 1);

    private bool CanPay(BuildingConfigLevel? work) => work != null && Save.GetCoin() >= new BigNum(work.CoinCost);

    private bool CanPay(EmployeeUpgradeInfo? training) => training != null && Save.Affords(training.PayType, training.Cost);

    // The wheel turns its page only when somebody looks at it: yesterday's turns must not do today's mission.
    private int TurnsToday() =>
        Save.RewardWheelSaveData.RecordDate.Date == TimeSystem.GetLoacalTime().Date ? Save.RewardWheelSaveData.TurnTimes : 0;
}
