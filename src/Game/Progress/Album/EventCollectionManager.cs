namespace Marivos;

public sealed class EventCollectionDetail : CollectionDetail
{
    public new SailingEventType Id { get; init; }
}

/// <summary>The album's pages of what happens at sea, each marked from the first sighting until its reward is taken.</summary>
public sealed class EventCollectionManager : AbstractExecutor
{
    public List<EventCollectionDetail> EventCollectDetailList => EventSortList();

    /// <summary>Only what has a page counts: a treasure is met too, but fills none.</summary>
    public int UnlockNum => Pages.Count(page => IsEventUnLocked(page.Id));
    public Dictionary<SailingEventType, bool> EventCollectRedMarkDic => Save.EventCollectSaveData.EventCollectRedMarkDic;

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private AssetsManager Assets => field ??= Get<AssetsManager>();

    private List<EventCollectionDetail> Pages =>
        field ??= [.. Assets._eventCollectionConfigDic.Values.Where(row => row.EventType > SailingEventType.Treasure).Select(MakePage)];

    /// <summary>The event is among those met already.</summary>
    public void OnUnlockedNewPort(SailingEventType sailingEventType)
    {
        if (GetEventDetailByTypeInList(sailingEventType) is not { } page)
            return;
        page.IsUnlocked = true;
        SetRedMark(sailingEventType, true);
        Get<MainUIExecutor>().RefreshCollectTip(true);
        Get<IllustratedPanelUIExecutor>().UnLockEvent(IllustratedType.SpecialEvent, (int)sailingEventType);
        if (Assets.GetEventControlDetail(sailingEventType) is { } row)
            Get<TrackManager>().IllustratedCollectEvent(IllustratedType.SpecialEvent, row.Id);
    }

    public bool IsEventUnLocked(SailingEventType tempEventType) => Save.VisitorEventSaveData.SailingEventDic.ContainsKey(tempEventType);

    public bool GetEventIsRedMark(SailingEventType tempEventId)
    {
        if (EventCollectRedMarkDic.TryAdd(tempEventId, false))
            Save.SaveEventCollectRedMark();
        return EventCollectRedMarkDic[tempEventId];
    }

    public EventCollectionDetail? GetEventDetailByTypeInList(SailingEventType tempEventType) =>
        Pages.Find(page => page.Id == tempEventType);

    public bool GetIsHasRedMarkById(SailingEventType tempEventType) => GetEventDetailByTypeInList(tempEventType)?.RedMark ?? false;

    /// <summary>The mark stays as long as the event's reward waits.</summary>
    public void ClearRedMarkById(SailingEventType tempEventType)
    {
        if (GetIsHasRedMarkById(tempEventType) && !Save.EventCollectedRewardSaveData.GetIsCollectedReward(tempEventType))
            SetRedMark(tempEventType, false);
    }

    /// <summary>Those met first, and among them those with the most stars.</summary>
    public List<EventCollectionDetail> EventSortList()
    {
        Pages.Sort((a, b) => (b.IsUnlocked, b.StarNum, a.Id).CompareTo((a.IsUnlocked, a.StarNum, b.Id)));
        return Pages;
    }

    /// <summary>For developers: meets the next event.</summary>
    public void TestAddEvent()
    {
        if (EventCollectDetailList.Find(page => !page.IsUnlocked) is { } next)
            Get<EventManager>().AddSailingEvent(next.Id);
    }

    private void SetRedMark(SailingEventType type, bool mark)
    {
        GetEventDetailByTypeInList(type)!.RedMark = EventCollectRedMarkDic[type] = mark;
        Save.SaveEventCollectRedMark();
    }

    private EventCollectionDetail MakePage(EventCollectionConfig row)
    {
        Save.EventCollectedRewardSaveData.AddUnlockEvent(row.EventType, row.Reward);
        return new EventCollectionDetail
        {
            Id = row.EventType,
            NameKey = row.NameKey,
            Icon = row.EventIcon,
            DesKey = row.DesKey,
            StarNum = row.Level,
            IsUnlocked = IsEventUnLocked(row.EventType),
            RedMark = GetEventIsRedMark(row.EventType),
            CoinReward = row.Reward,
        };
    }
}
