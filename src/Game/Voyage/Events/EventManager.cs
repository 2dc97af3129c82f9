using static Marivos.EventControlGroup;

namespace Marivos;

/// <summary>What happens on a voyage. Events come in three groups, and each group has at most one at a time.</summary>
public sealed partial class EventManager : AbstractExecutor, ITick
{
    /// <summary>Events close before the voyage ends. Nobody asks for help so shortly before that the player could not answer.</summary>
    private const float SecondsToAnswer = 20;

    private readonly EventGroup _sights;
    private readonly EventGroup _searches;
    private readonly EventGroup _tips;
    private readonly EventGroup[] _groups;

    public EventManager()
    {
        _sights = new EventGroup(SailingEvent, CloseCurEvent);
        _searches = new EventGroup(FindTreasure, CloseTreasureEvent);
        _tips = new EventGroup(TipEvent, CloseVisitorTipEvent);
        _groups = [_sights, _searches, _tips];
    }

    /// <summary>The groups that hold an event.</summary>
    public Dictionary<EventControlGroup, SailingEventType> _sailingEventTypes { get; } = [];

    /// <summary>The group is open for new events.</summary>
    public bool Begin => _sights.IsOpen;
    public bool FindGoodsBegin => _searches.IsOpen;
    public bool TipBegin => _tips.IsOpen;

    /// <summary>The first group has had its draw, and gets the next when an event of it has closed.</summary>
    public bool IsDistributeVisitor { get; private set; }

    /// <summary>A sight was drawn: somebody should be sent to the foredeck.</summary>
    public bool IsTriggerSceneryEvent { get; set; }
    public bool IsDisplaySceneryEvent { get; private set; }

    public bool IsFlotsamEventCD
    {
        get => _sights.CountsDown;
        set => _sights.CountsDown = value;
    }

    public bool IsTreasureCD => _searches.CountsDown;
    public Visitor? SceneryVisitor => _sights.Visitor;
    public Visitor? FindGoodsVisitor => _searches.Visitor;
    public int TreasureFloor { get; private set; }

    /// <summary>What a search is given from its beginning, not what is left of one that goes on.</summary>
    public string RemainingTreasureTimeStr => Units.Seconds(SecondsFor(Record.TreasureEventType));

    /// <summary>What lets the searching passenger carry on.</summary>
    public Action? TreasureEventAction => _searches.CarryOn;

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private AssetsManager Assets => field ??= Get<AssetsManager>();
    private MarivosManager Ship => field ??= Get<MarivosManager>();
    private RandomSource RandomSource => field ??= Get<RandomSource>();
    private PortBuildingManager PortWorks => field ??= Get<PortBuildingManager>();
    private VisitorEventSaveData Record => Save.VisitorEventSaveData;
    private SailingSaveData Voyage => Save.SailingSaveData;
    private bool HasAudience => Record.RoleTypes.Count > 0 && Save.TutorialData.MissionReward;

    public SailingEventType CurEvent() => Record.EventType;

    public void SaveData() => Save.SaveVisitorEventData();

    /// <summary>A tap on the party in the pool.</summary>
    public void AddEventClickCount()
    {
        Record.EventClickCount++;
        SaveData();
    }

    public void BeginNewEvent()
    {
        if (Voyage.isFirstSail || Begin && FindGoodsBegin && TipBegin)
            return;
        Record.Clear(true);
        foreach (EventGroup group in _groups)
            group.IsOpen = true;
        // A draw of the last voyage that came to nothing must not keep this one from its own.
        IsDistributeVisitor = false;
        SetTarTime();
        SetTreasureTarTime();
        SetVisitorTipTarTime();
        SaveData();
    }

    /// <summary>No event outlives the program: a voyage that is taken up again begins its events anew.</summary>
    public void RestartEventData()
    {
        Record.TreasureEventType = Record.TipEventType = SailingEventType.None;
        if (Voyage.IsAtWharf)
            return;
        Voyage.RefreshResidueTime();
        if (Enum.GetValues<SailingEventType>().Any(type => Assets.GetEventControlDetail(type)?.EventCloseTime <= Voyage.ResidueTime))
            BeginNewEvent();
        else
            EndEvent();
    }

    public void Tick(float deltaTime)
    {
        if (!Ship.LoadReady || Ship.PauseMark)
            return;
        foreach (EventGroup group in _groups)
            group.CloseIfAbandoned();
        if (Voyage.IsAtWharf || PortWorks.IsPortBuilding || Voyage.SailingTotalTimer < _sights.DueAt || IsDistributeVisitor)
            return;
        if (Voyage.ResidueTime <= (RowsOf(SailingEvent) is [var first, ..] ? first.EventCloseTime : 0))
            return;
        IsDistributeVisitor = true;
        SailingEventType type = Draw(Candidates(SailingEvent));
        if (type.IsSight)
            IsTriggerSceneryEvent = true;
        else if (type.IsProp && Begin && HasAudience)
            TriggerEvent(type, null);
    }

    /// <summary>A passenger stands on the foredeck. The action lets them carry on, at once if they get no event.</summary>
    public void AssignSceneryEvent(Visitor visitor, Action action)
    {
        bool due = !IsDisplaySceneryEvent && Begin && HasAudience && Voyage.SailingTotalTimer >= _sights.DueAt;
        if (due)
            TriggerEvent(Draw([.. RowsOf(SailingEvent).Where(CastRole).Where(row => !row.EventType.IsProp && HasTurnsLeft(row))]), visitor);
        if (!due || SceneryVisitor != visitor)
            action();
    }

    /// <param name="visitor">None for what passes the ship by itself.</param>
    public void TriggerEvent(SailingEventType eventType, Visitor? visitor)
    {
        if (eventType == SailingEventType.None || AddEventControlGrops(SailingEvent, eventType, true))
            return;
        _sights.Visitor = visitor;
        IsDisplaySceneryEvent = true;
        Record.EventType = eventType;
        Record.EventTotalTime = RowOf(eventType).Duration;
        Record.EventTimer = 0;
        if (eventType.IsProp)
            ShipAndWharfManager.I.Event_ExtraVisitor(eventType);
        else
        {
            ShipAndWharfManager.I.HideEventPrefab();
            visitor!.ShowEventTip(eventType, null, true, R.Strings.Event_title_landscape);
            ShowSailingEventBtn(true);
        }
        Count(eventType);
    }

    /// <summary>A passenger has reached the end of a stroll. If they lose something, the action waits for the event's end.</summary>
    public void AssignTreasureEvent(Visitor visitor, Action action)
    {
        bool open = FindGoodsBegin && !PortWorks.IsPortBuilding && CanBeAnswered(FindTreasure);
        bool due = open && FindGoodsVisitor == null && Voyage.SailingTotalTimer >= _searches.DueAt;
        SailingEventType type = due ? Draw(Candidates(FindTreasure)) : SailingEventType.None;
        if (type != SailingEventType.None && !Save.TutorialData.FindGoods)
            type = SailingEventType.Headset;
        if (type == SailingEventType.None || AddEventControlGrops(FindTreasure, type, true))
        {
            action();
            return;
        }
        Record.TreasureEventType = type;
        _searches.Visitor = visitor;
        TreasureFloor = visitor.Data.Floor;
        _searches.CarryOn = action;
        visitor.ShowEventTip(type, null, true, type.IsLostThing ? R.Strings.Event_des_reward2 : R.Strings.Event_title_box);
        ShowFindGoodsEventBtn(true);
        Count(type);
    }

    /// <summary>A passenger is about to eat. If they want to tip, the action waits for the event's end.</summary>
    public void VisitorTipEvent(Visitor visitor, Action action)
    {
        bool open = TipBegin && CanBeAnswered(TipEvent);
        bool due = open && _tips.Visitor == null && Voyage.SailingTotalTimer >= _tips.DueAt;
        EventControlDetail? row = due ? TipOf(visitor.Info.RoleType) : null;
        if (row == null || AddEventControlGrops(TipEvent, row.EventType, true))
        {
            action();
            return;
        }
        Record.TipEventType = row.EventType;
        _tips.Visitor = visitor;
        _tips.CarryOn = action;
        visitor.ShowEventTip(row.EventType, null, true, R.Strings.Event_des_comment2);
        ShowTipEventBtn(true);
        Count(row.EventType);
    }

    /// <summary>The player has agreed to a detour. The nearing port does not take back what the ship sails on for.</summary>
    public void BeginDetour()
    {
        if (SceneryVisitor is not { } visitor)
            return;
        EventControlDetail sight = RowOf(Record.EventType);
        Get<SailingManager>().AddSailingTime(Whole(sight.Duration));
        visitor.Tell(VisitorFSMMsg.SceneryCD, sight.Duration, sight.EventType);
        _sights.CountsDown = true;
    }

    /// <summary>Whole seconds, as they are promised. In port lost things and sights are out of reach.</summary>
    public float SecondsFor(SailingEventType type) => MathF.Floor(MathF.Min(RowOf(type).Duration, Voyage.ResidueTime));

    /// <summary>The player has agreed to search.</summary>
    public void BeginSearch()
    {
        if (FindGoodsVisitor is not { } visitor)
            return;
        FoundGoods(TreasureFloor);
        visitor.HideEventTip();
        visitor.Tell(VisitorFSMMsg.FindGoodsCD, SecondsFor(Record.TreasureEventType), Record.TreasureEventType);
        _searches.CountsDown = true;
    }

    public void FoundGoods(int floor)
    {
        SetTreasureTarTime();
        Ship.MarivosBody.ShowTreasure(floor);
    }

    /// <summary>True if the group holds an event already.</summary>
    public bool AddEventControlGrops(EventControlGroup group, SailingEventType eventType, bool isAddType) =>
        isAddType ? !_sailingEventTypes.TryAdd(group, eventType) : _sailingEventTypes.ContainsKey(group);

    public void AddEventContorlGrops(EventControlGroup group, SailingEventType eventType) => _sailingEventTypes.TryAdd(group, eventType);

    public void RemoveEventControlGrops(EventControlGroup group) => _sailingEventTypes.Remove(group);

    public void SceneryEventOperation() => _sights.IsActedOn = true;

    public void TreasureHadOperation() => _searches.IsActedOn = true;

    public void VisitorTipEventOperation() => _tips.IsActedOn = true;

    public void ShowSailingEventBtn(bool show) => Get<MainUIExecutor>().ShowEventBtn(SailingEvent, show);

    public void ShowFindGoodsEventBtn(bool show) => Get<MainUIExecutor>().ShowEventBtn(FindTreasure, show);

    public void ShowTipEventBtn(bool show) => Get<MainUIExecutor>().ShowEventBtn(TipEvent, show);

    /// <summary>The player has met it, and it goes into the album.</summary>
    public void AddSailingEvent(SailingEventType tempType)
    {
        if (
            tempType == SailingEventType.None
            || Assets.EventDetailGroupDic.GetValueOrDefault(tempType) == FindTreasure
            || !Record.SailingEventDic.TryAdd(tempType, true)
        )
            return;
        Get<EventCollectionManager>().OnUnlockedNewPort(tempType);
        SaveData();
    }

    private void SetTarTime() => _sights.DueAt = DueAfter(Assets.GlobalSettings.EventInterval1);

    private void SetTreasureTarTime() => _searches.DueAt = DueAfter(Assets.GlobalSettings.EventInterval2);

    private void SetVisitorTipTarTime() => _tips.DueAt = DueAfter(Assets.GlobalSettings.EventInterval3);

    private float DueAfter(int interval) =>
        Voyage.SailingTotalTimer + interval + RandomSource.Below(Assets.GlobalSettings.EventAdditionalMax);

    private EventControlDetail RowOf(SailingEventType type) => Assets.GetEventControlDetail(type)!;

    private IReadOnlyList<EventControlDetail> RowsOf(EventControlGroup group) =>
        Assets.EventControlConfigDic.GetValueOrDefault(group)?.Events ?? [];

    private bool CanBeAnswered(EventControlGroup group) =>
        RowsOf(group) is [var first, ..] && Voyage.ResidueTime > first.EventCloseTime + SecondsToAnswer;

    private bool HasTurnsLeft(EventControlDetail row) =>
        !Record.PerformCountDic.TryGetValue(row.EventType, out int count) || count < row.MaxCount;

    /// <summary>Asked for each guest who is about to eat.</summary>
    private EventControlDetail? TipOf(RoleType role)
    {
        IReadOnlyList<EventControlDetail> tips = RowsOf(TipEvent);
        for (int i = 0; i < tips.Count; i++)
            if (HasTurnsLeft(tips[i]) && tips[i].RoleTypes.Contains(role))
                return tips[i];
        return null;
    }

    private List<EventControlDetail> Candidates(EventControlGroup group) => [.. RowsOf(group).Where(HasTurnsLeft)];

    /// <summary>False if the event wants somebody of a kind that is not aboard.</summary>
    private bool CastRole(EventControlDetail row)
    {
        RoleType[] aboard = [.. row.RoleTypes.Where(Record.RoleTypes.Contains)];
        if (aboard.Length > 0)
            Record.EventRole = RandomSource.Pick(aboard);
        return aboard.Length > 0 || row.RoleTypes.Count == 0;
    }

    private SailingEventType Draw(List<EventControlDetail> candidates)
    {
        if (candidates is [var only])
            return only.EventType;
        if (candidates.TrueForAll(row => row.Weight <= 0))
            return SailingEventType.None;
        List<int> weights = candidates.ConvertAll(row => Math.Max(0, row.Weight));
        return candidates[Utils.GetRandomByListArr(weights)].EventType;
    }

    private void Count(SailingEventType type)
    {
        Record.PerformCountDic[type] = Record.PerformCountDic.GetValueOrDefault(type) + 1;
        SaveData();
    }
}
