namespace Marivos;

/// <summary>The running missions: a chain in which each opens the next, and a set that is renewed every day.</summary>
public sealed partial class MissionManager : AbstractExecutor
{
    public const int HandTipMId = 900004;
    public const int QuestionnaireMId = 910000;

    /// <summary>No longer given; old saved games may hold them.</summary>
    public static readonly IReadOnlyList<int> Video999MIds = [900319, 900320, 900321];

    private const int TutorialWaiterId = 300002;

    private List<MissionItemInfo> _items = [];
    private int _targetVideoCount;
    private int _totalVisitorCapacity;

    /// <summary>Rooms keep their red tips to themselves until a mission has introduced them.</summary>
    public bool CanShowRedTips => Record.RedDotSwitch;
    public bool CheckShowHandTip => !IsMissionComplete(HandTipMId);

    /// <summary>No level to come holds another mission of the chain.</summary>
    public bool IsChainComplete => Assets.GetMissionConfigsWithNotComplete(Assets.MarivosMaxLv).All(row => IsMissionComplete(row.Id));

    /// <summary>As they stood at the last refresh, which is what the mission button shows.</summary>
    public IReadOnlyList<MissionItemInfo> Running => _items;

    public bool HasPayToClaim => _items.Exists(item => item.ItemState == MissionItemState.Completed);

    /// <summary>The tab that the list shows; none while it is closed.</summary>
    public MissionItemType missionItemType { get; set; }

    /// <summary>The list has made way for a reward. Its player has not left it, and finds there what it showed.</summary>
    public bool IsClaiming { get; set; }

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private AssetsManager Assets => field ??= Get<AssetsManager>();
    private MissionSaveData Record => Save.MissionSaveData;

    /// <summary>How many midnights the daily missions have seen; fewer than none after the clock was set back.</summary>
    private int? DailyAge => TimeSystem.DaysSince(Record.DailyDT);

    protected override void OnInit() => Save.ListenLevelUp(OnLevelUp);

    /// <summary>When the rooms stand aboard.</summary>
    public void Launch()
    {
        RetireOldMissions();
        _items = [.. Record.CurIds.Select(id => CreateMissionInfo(Assets.GetMissionConfig(id)!, isNew: false))];
        AddDailyMission();
        AddMissionWithNotComplete();
        RecordMissionLastProgress(MissionItemType.None);
    }

    /// <summary>Up to date, with those that have become due, in the order in which they are shown. The list is the caller's.</summary>
    public List<MissionItemInfo> GetMissionItems(MissionItemType itemType)
    {
        RefreshAllItems();
        AddMissionWithNotComplete();
        AddDailyMission();
        _items = [.. _items.OrderBy(Rank)];
        return _items.FindAll(item => item.IsOfKind(itemType));
    }

    /// <summary>The tab that the list opens on.</summary>
    public MissionItemType PrioritizeDisplayItem()
    {
        RefreshAllItems();
        MissionItemInfo? first = _items
            .Where(item => item.ShowRedDot)
            .MinBy(item => (item.ItemState != MissionItemState.Completed, item.IsDaily));
        return first is { IsDaily: true } ? MissionItemType.Daily : MissionItemType.Main;
    }

    /// <summary>Also announces each mission that has been completed, once.</summary>
    /// <param name="isInit">Only looks.</param>
    public bool IsShowReddot(bool isInit)
    {
        RefreshAllItems();
        foreach (MissionItemInfo item in isInit ? [] : _items.FindAll(item => item.ItemState == MissionItemState.Completed))
            if ((item.IsDaily ? Record.DailyNotiIdDic : Record.NotiIdDic).TryAdd(item.MId, 1))
            {
                Save.SaveMissionData();
                Get<MainUIExecutor>().ShowMissionComplete();
            }
        return _items.Exists(item => item.ShowRedDot);
    }

    /// <summary>The player has claimed it. Its rewards are the caller's affair.</summary>
    public void MissionComplete(MissionItemInfo info)
    {
        if (_items.RemoveAll(item => item.MId == info.MId) == 0)
            return;
        MissionConfig row = info.MissionConfig;
        if (row.Type == MissionType.BuildingCollectCoin)
            CountCoinsAnew(row);
        if (row.Prompt)
        {
            Record.RedDotSwitch = true;
            MarivosManager.I.MarivosBody?.RefreshBuildingOptionView();
            Get<CollectIllustratedManager>().RefreshEntranceTip();
        }
        Record.CurIds.Remove(row.Id);
        Record.CarriedCounts.Remove(row.Id);
        NoteAsComplete(row);
        AddThoseDue(row.PostId.Select(Assets.GetMissionConfig));
        if (row.Id == HandTipMId)
            (BuildingManager.I.GetBuilding(UICommon.TutorialRestaurantBId, false)?.FsmImpl as RestaurantFsmImpl)?.CloseHandTimeOutTip();
        AddDailyMission();
        Save.SaveMissionData();
        NotifiRefreshUI();
    }

    /// <summary>From this ship level on there are daily missions.</summary>
    public int FirstDailyLevel => Assets.DailyMissionConfigDic.Values.Min(row => row.Level);

    /// <summary>
    /// The player has the ship again, and no list has come back after the reward. If midnight has passed meanwhile, what was finished before
    /// it still waits there until the next one.
    /// </summary>
    public void EndClaiming() => IsClaiming &= DailyAge == 1;

    public void NotifiRefreshUI() => Get<MainUIExecutor>().RefreshMission();

    public bool IsMissionComplete(int mId) => Record.CompleteIds.ContainsKey(mId) || Record.DailyCompleteIds.ContainsKey(mId);

    public bool IsMissionRunning(int mId) => Record.CurIds.Contains(mId);

    public bool IsQuestionnaireComplete() => Record.QuestionnaireMark;

    public bool HadCollectCoinMission() => FindMissionConfigByType(MissionType.BuildingCollectCoin) != null;

    public bool IsMissionCanAdd(MissionConfig? mConfig)
    {
        if (mConfig is not { } row || row.FrontId != 0 && !IsMissionComplete(row.FrontId))
            return false;
        if (IsMissionComplete(row.Id) || IsMissionRunning(row.Id) || Save.GetLv() < row.Level)
            return false;
        return row is not { IsDaily: true, Type: MissionType.Turntable } || Save.GetLv() >= Assets.TurntableUnlockLv;
    }

    public MissionConfig? FindMissionConfigByType(MissionType missionType)
    {
        foreach (MissionItemInfo item in _items)
            if (item.MissionConfig.Type == missionType)
                return item.MissionConfig;
        return null;
    }

    public MissionConfig? FindBuildLevelMissionConfig(int bId) => UpgradesOf(bId).LastOrDefault()?.MissionConfig;

    /// <summary>Whether the mission to hire the restaurant's waiter runs.</summary>
    public (bool, MissionConfig?) CanRecruitEmployeeTutorial()
    {
        MissionConfig? row = GetMissionItems(MissionItemType.None)
            .Select(item => item.MissionConfig)
            .FirstOrDefault(each =>
                each is { Type: MissionType.UnlockEmployee, BId: UICommon.TutorialRestaurantBId, EId: TutorialWaiterId }
            );
        return (row != null, row);
    }

    private IEnumerable<MissionItemInfo> UpgradesOf(int bId) =>
        _items.Where(item => item.MissionConfig.Type == MissionType.BuildUpgrade && item.MissionConfig.BId == bId);

    private void OnLevelUp(int _)
    {
        GetMissionItems(MissionItemType.None);
        NotifiRefreshUI();
    }

    private (int Group, double Within) Rank(MissionItemInfo item) =>
        item switch
        {
            { ItemState: MissionItemState.Completed } => (0, 0),
            { ItemState: MissionItemState.UnderWay } => (1, RoomOf(item)?.RemainingTime ?? 0),
            { ShowRedDot: true } => (2, 0),
            _ => (item.IsDaily ? 4 : 3, -item.CaluProgress),
        };

    private void NoteAsComplete(MissionConfig row)
    {
        if (IsMissionComplete(row.Id))
            return;
        (row.IsDaily ? Record.DailyCompleteIds : Record.CompleteIds)[row.Id] = 1;
        if (row.IsDaily)
            Get<TrackManager>().DailyMissionComplete(row);
        else
            Get<TrackManager>().MissionComplete(row.Id);
    }

    /// <summary>A saved game may be older than the tables.</summary>
    private void RetireOldMissions()
    {
        List<int> kept = [.. Record.CurIds.Distinct()];
        if (kept.RemoveAll(Video999MIds.Contains) > 0)
        {
            foreach (int id in Video999MIds)
                Record.CompleteIds.TryAdd(id, 1);
            if (!IsMissionComplete(QuestionnaireMId))
                kept.AddOnce(QuestionnaireMId);
        }
        if (kept.RemoveAll(id => Assets.GetMissionConfig(id) == null) is > 0 and var gone)
            Log.Warning($"{gone} of the running missions no longer exist");
        if (kept.SequenceEqual(Record.CurIds))
            return;
        Record.CurIds = kept;
        Save.SaveMissionData();
    }

    public void AddMissionWithNotComplete() => AddThoseDue(Assets.GetMissionConfigsWithNotComplete(Save.GetLv()));

    /// <summary>
    /// Whoever has the list before them can still claim all that was finished before midnight; whoever left it for a reward, until the next.
    /// </summary>
    private bool KeepsYesterday =>
        (missionItemType != MissionItemType.None || IsClaiming && DailyAge == 1)
        && _items.Exists(item => item is { IsDaily: true, ItemState: MissionItemState.Completed });

    private void AddDailyMission()
    {
        int? days = DailyAge;
        if (days > 0 && KeepsYesterday)
            return;
        if (days > 0)
        {
            CarryCountsOver();
            Record.Clear();
            Record.CurIds.RemoveAll(Assets.IsDailyMission);
            _items.RemoveAll(item => item.IsDaily);
        }
        if (days != 0)
        {
            Record.SetDailyDTToday();
            Save.SaveMissionData();
        }
        AddThoseDue(Assets.DailyMissionConfigDic.Values);
    }

    private void AddThoseDue(IEnumerable<MissionConfig?> rows)
    {
        int before = _items.Count;
        foreach (MissionConfig row in rows.OfType<MissionConfig>().Where(IsMissionCanAdd))
        {
            if (row is { IsDaily: true, Type: MissionType.WatchVideo })
                _targetVideoCount = row.Value;
            Record.CurIds.Add(row.Id);
            _items.Add(CreateMissionInfo(row, isNew: true));
        }
        if (_items.Count > before)
            Save.SaveMissionData();
    }

    private MissionItemInfo CreateMissionInfo(MissionConfig row, bool isNew)
    {
        if (isNew && row.Type == MissionType.BuildingCollectCoin)
            CountCoinsAnew(row);
        bool forEachPlace = row.Type == MissionType.RecruitmentCumulativeStar;
        if (forEachPlace && _totalVisitorCapacity == 0)
            _totalVisitorCapacity = MarivosManager.I.GetTotalCapacity();
        var item = new MissionItemInfo(row) { TargetValue = new BigNum(row.Value * (forEachPlace ? _totalVisitorCapacity : 1)) };
        RefreshMissionItem(item);
        item.SetLastProgress(item.CaluProgress);
        return item;
    }
}
