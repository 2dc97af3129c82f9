/*
 * Builds and serves the album's pages of sea events. The pages come from the configuration the
 * first time they are asked for and are then kept, while the save data tells which events were
 * met. A sighting enters through OnUnlockedNewPort, which brings the kept page up to date and then
 * informs the screens and the tracker. Sorting and the red marks go through the base class, which
 * gets its pages, marks and rewards from the overrides here.
 */
namespace Marivos;

public sealed class EventCollectionDetail : CollectionDetail
{
    /// <summary>
    /// Hides the base int Id, which MakePage leaves at 0. Code that holds a plain CollectionDetail
    /// has to read Number instead.
    /// </summary>
    public new SailingEventType Id { get; init; }
}

/// <summary>The album's pages of what happens at sea, each marked from the first sighting until its reward is taken.</summary>
public sealed class EventCollectionManager : AlbumChapter<SailingEventType, EventCollectionDetail>
{
    public List<EventCollectionDetail> EventCollectDetailList => EventSortList();

    /// <summary>Only what has a page counts: a treasure is met too, but fills none.</summary>
    public int UnlockNum => Pages.Count(page => IsEventUnLocked(page.Id));
    public Dictionary<SailingEventType, bool> EventCollectRedMarkDic => Save.EventCollectSaveData.EventCollectRedMarkDic;

    protected override Dictionary<SailingEventType, bool> RedMarks => EventCollectRedMarkDic;
    protected override CollectedRewardSaveData<SailingEventType> Rewards => Save.EventCollectedRewardSaveData;

    /// <summary>
    /// The comparison goes by enum value, so Treasure and whatever lies below it get no page. The
    /// list is kept after the first read, so later changes must be written into its pages.
    /// </summary>
    protected override List<EventCollectionDetail> Pages =>
        field ??= [.. Assets._eventCollectionConfigDic.Values.Where(row => row.EventType > SailingEventType.Treasure).Select(MakePage)];

    /// <summary>The event is among those met already.</summary>
    public void OnUnlockedNewPort(SailingEventType sailingEventType)
    {
        // An event without a page, such as Treasure, stops here and leaves no mark, tip or report.
        if (GetEventDetailByTypeInList(sailingEventType) is not { } page)
            return;
        // The page may have been made while the event was still unmet, and its flag does not
        // follow the save data.
        page.IsUnlocked = true;
        SetRedMark(sailingEventType, true);
        Get<MainUIExecutor>().RefreshCollectTip(true);
        Get<IllustratedPanelUIExecutor>().UnLockEvent(IllustratedType.SpecialEvent, (int)sailingEventType);
        if (Assets.GetEventControlDetail(sailingEventType) is { } row)
            Get<TrackManager>().IllustratedCollectEvent(IllustratedType.SpecialEvent, row.Id);
    }

    /// <summary>
    /// The key alone counts, whatever value is stored under it.
    /// </summary>
    public bool IsEventUnLocked(SailingEventType tempEventType) => Save.VisitorEventSaveData.SailingEventDic.ContainsKey(tempEventType);

    public EventCollectionDetail? GetEventDetailByTypeInList(SailingEventType tempEventType) =>
        Pages.Find(page => page.Id == tempEventType);

    public List<EventCollectionDetail> EventSortList() => SortedPages;

    public bool GetEventIsRedMark(SailingEventType tempEventId) => ReadRedMark(tempEventId);

    /// <summary>For developers: meets the next event.</summary>
    public void TestAddEvent()
    {
        // The list is sorted first, so the next event is the first locked one in album order.
        if (EventCollectDetailList.Find(page => !page.IsUnlocked) is { } next)
            Get<EventManager>().AddSailingEvent(next.Id);
    }

    protected override EventCollectionDetail? PageOf(SailingEventType id) => GetEventDetailByTypeInList(id);

    protected override void SaveRedMarks() => Save.SaveEventCollectRedMark();

    private EventCollectionDetail MakePage(EventCollectionConfig row)
    {
        // Making a page also enters its reward in the save data, so the first read of Pages has
        // this side effect.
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
