/*
 * Works out which chests the album's tabs have earned, pays the diamonds of single pages and tells
 * the main screen whether to mark the album's entrance. The bars are built once and kept in _bars;
 * Evaluate fills them with the number reached and the state of each chest in the save. A bar is
 * therefore only as fresh as its last Evaluate. After progress or a taken chest, call
 * GetRefreshProgressBarDataByType before anything that asks which chests wait, such as
 * RefreshEntranceTip.
 */
namespace Marivos;

/// <summary>A chest on the bar of a tab.</summary>
public sealed class ProgressBarGift
{
    public int progressId { get; init; }

    /// <summary>Its place on the bar, from 0 to 1.</summary>
    public float giftBtnPos { get; init; }
    /// <summary>
    /// Counted in unlocked entries of the tab, like curReachedNum.
    /// </summary>
    public int targetValue { get; init; }
    public int CoinReward { get; init; }
    public int DiamondReward { get; init; }
    /// <summary>
    /// This and isPickUped are copies that Evaluate takes from the save; setting them here does not
    /// change the save.
    /// </summary>
    public bool isCanPickedUp { get; set; }
    public bool isPickUped { get; set; }
    public bool Waits => isCanPickedUp && !isPickUped;
}

/// <summary>How far a tab of the album is filled, as of its last refresh.</summary>
public sealed class ProgressBarData
{
    public List<ProgressBarGift> progressBarGifts { get; init; } = [];
    /// <summary>
    /// The target of the tab's last chest, at which the bar is full.
    /// </summary>
    public int totalValue { get; init; }
    public int curReachedNum { get; set; }
    /// <summary>
    /// 15 of 60 gives 0.25. It goes above 1 once more is unlocked than the last chest asks for.
    /// </summary>
    public float progressPercent => totalValue == 0 ? 0 : curReachedNum / (float)totalValue;

    /// <summary>
    /// Null if no chest on this bar has the id.
    /// </summary>
    public ProgressBarGift? GetBarGiftItemDataById(int nProgressId) => progressBarGifts.Find(gift => gift.progressId == nProgressId);
}

/// <summary>The album as a whole: the chests that its tabs earn, and whether anything in it waits for the player.</summary>
public sealed class CollectIllustratedManager : AbstractExecutor
{
    private Dictionary<IllustratedType, ProgressBarData>? _bars;

    /// <summary>
    /// The first read builds all the bars; later ones return the same objects without evaluating
    /// them again.
    /// </summary>
    public Dictionary<IllustratedType, ProgressBarData> ProgressBarDataDic
    {
        get
        {
            AnalyseData();
            return _bars!;
        }
    }

    public RoleCollectionManager RoleCollectionManager => Get<RoleCollectionManager>();
    public PortCollectionManager PortCollectionManager => Get<PortCollectionManager>();
    public EventCollectionManager EventCollectionManager => Get<EventCollectionManager>();

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private TrackManager Track => field ??= Get<TrackManager>();
    /// <summary>
    /// Keyed by the chest's id alone, so an id used in two tabs would share one state.
    /// </summary>
    private Dictionary<int, CollectGift> Chests => Save.CollectProgressSaveData.CollectProgressDictionary;

    /// <summary>
    /// Later calls do nothing. The last row of a tab sets the scale, so the rows must end with the
    /// highest target: 10, 20 and 40 put the chests at 0.25, 0.5 and 1. A tab without rows would
    /// throw here.
    /// </summary>
    public void AnalyseData() =>
        _bars ??= Get<AssetsManager>()
            .CollectProgressDictionary.ToDictionary(
                tab => tab.Key,
                tab =>
                    Evaluate(
                        tab.Key,
                        new ProgressBarData
                        {
                            totalValue = tab.Value[^1].Value,
                            progressBarGifts =
                            [
                                .. tab.Value.Select(row => new ProgressBarGift
                                {
                                    progressId = row.Id,
                                    targetValue = row.Value,
                                    giftBtnPos = row.Value / (float)tab.Value[^1].Value,
                                    CoinReward = row.CoinReward,
                                    DiamondReward = row.DiamondReward,
                                }),
                            ],
                        }
                    )
            );

    public ProgressBarData GetRefreshProgressBarDataByType(IllustratedType illustratedType) =>
        Evaluate(illustratedType, ProgressBarDataDic[illustratedType]);

    /// <summary>
    /// Asks the chapters afresh on each call, while curReachedNum holds the number of the last
    /// Evaluate.
    /// </summary>
    public int GetQuantityReachedNumByType(IllustratedType illustratedType) =>
        illustratedType switch
        {
            IllustratedType.Person => RoleCollectionManager.UnlockNum,
            IllustratedType.Port => PortCollectionManager.UnlockNum,
            IllustratedType.SpecialEvent => EventCollectionManager.UnlockNum,
            _ => 0,
        };

    /// <summary>
    /// Writes as well as reads: the answer is stored with the chest, which is added if missing, and
    /// the save is written on each call. As it is worked out anew, it can turn false again if the
    /// number reached falls.
    /// </summary>
    public bool GetIsCanPickUpByCollectType(int nProgressId, int reachedNum, int triggerTargetValue)
    {
        bool reached = Chests.GetOrAdd(nProgressId).IsCanPickUp = reachedNum >= triggerTargetValue;
        Save.SaveCollectionProgress();
        return reached;
    }

    /// <summary>
    /// The tab plays no part in the answer. A chest seen for the first time is added, and only then
    /// is the save written.
    /// </summary>
    public bool GetIsPickUped(int nProgressId, IllustratedType _)
    {
        if (Chests.TryAdd(nProgressId, new CollectGift()))
            Save.SaveCollectionProgress();
        return Chests[nProgressId].IsPicked;
    }

    /// <summary>Only marks the chest as taken; the caller pays what is in it.</summary>
    public void SetIsPickUpedTrueById(int nProgressId, IllustratedType curShowType, Action? cb)
    {
        // A chest that is already taken is not refused, so the caller must check Waits first. The
        // flag is stored before the callback and the count, so the number that is tracked includes
        // this chest.
        Chests.GetOrAdd(nProgressId).IsPicked = true;
        Save.SaveCollectionProgress();
        cb?.Invoke();
        Track.IllustratedProgressNum(GetPickUpedTrueNum());
        Track.IllustratedCollectAllEvent(curShowType, nProgressId);
    }

    /// <summary>
    /// Each call copies the list, so sorting or trimming the result leaves the chapter's own list
    /// alone; the pages in it are the same objects. Any tab but the first two gets the events.
    /// </summary>
    public IReadOnlyList<CollectionDetail> PagesOf(IllustratedType tab) =>
        tab switch
        {
            IllustratedType.Person => [.. RoleCollectionManager.RoleCollectionDetails],
            IllustratedType.Port => [.. PortCollectionManager.PortCollectDetailList],
            _ => [.. EventCollectionManager.EventCollectDetailList],
        };

    /// <summary>The diamonds for having met what the page shows; 0 if they are taken, or if it was never met.</summary>
    public int WaitingFor(CollectionDetail page)
    {
        // A page of another kind, or one with no reward recorded, ends up as 0.
        RewardData? reward = page switch
        {
            RoleCollectionDetail guest => Save.RoleCollectedRewardSaveData.GetCollectedReward(guest.Id),
            PortCollectionDetail port => Save.PortCollectedRewardSaveData.GetCollectedReward(port.Id),
            EventCollectionDetail sight => Save.EventCollectedRewardSaveData.GetCollectedReward(sight.Id),
            _ => null,
        };
        return page.IsUnlocked && reward is { IsReward: false } ? reward.RewardCoin : 0;
    }

    /// <summary>Pays the diamonds that wait for a page, once, and tells how many they were. The counters are left to their flight.</summary>
    public int TakeRewardOf(CollectionDetail page)
    {
        int diamonds = WaitingFor(page);
        // This makes a repeated call harmless: once the reward is marked as taken, WaitingFor
        // gives 0 and nothing is paid again.
        if (diamonds == 0)
            return 0;
        Save.AddDiamond(diamonds, AddPropertyType.Collection);
        // In each case MarkRewarded has to come before ClearRedMarkById, which leaves the mark
        // alone while the reward still waits. In the other order the page would stay marked after
        // its diamonds are paid.
        switch (page)
        {
            case RoleCollectionDetail { Id: var role }:
                Save.RoleCollectedRewardSaveData.MarkRewarded(role);
                Save.SaveRoleCollectedReward();
                RoleCollectionManager.ClearRedMarkById(role);
                break;
            case PortCollectionDetail { Id: var port }:
                Save.PortCollectedRewardSaveData.MarkRewarded(port);
                Save.SavePortCollectedReward();
                PortCollectionManager.ClearRedMarkById(port);
                break;
            case EventCollectionDetail { Id: var sight }:
                Save.EventCollectedRewardSaveData.MarkRewarded(sight);
                Save.SaveEventCollectedReward();
                EventCollectionManager.ClearRedMarkById(sight);
                break;
        }
        Track.IllustratedUnlockItem();
        Track.IllustratedCollectNum();
        return diamonds;
    }

    /// <summary>
    /// Counts over all tabs together, the ports included.
    /// </summary>
    public int GetPickUpedTrueNum() => Chests.Values.Count(chest => chest.IsPicked);

    public bool GetPersonIsHadRedPoint() => Save.RoleCollectionListSaveData.RoleDataDic.Values.Any(role => role.RedMark);

    public bool GetEventIsHasRedPoint() => Save.EventCollectSaveData.EventCollectRedMarkDic.ContainsValue(true);

    public bool GetPortIsHadRedPoint() => Save.PortCollectSaveData.PortCollectRedMarkDic.ContainsValue(true);

    // The album has no tab for the ports, so nothing of theirs may call the player to it.
    public bool GetGiftBarIsHadRedPoint() => GetNotPickGiftTypes().Exists(tab => tab != IllustratedType.Port);

    /// <summary>
    /// Names a tab once, however many of its chests wait, and goes by the state of the last
    /// Evaluate.
    /// </summary>
    public List<IllustratedType> GetNotPickGiftTypes() =>
        [.. ProgressBarDataDic.Where(tab => tab.Value.progressBarGifts.Exists(gift => gift.Waits)).Select(tab => tab.Key)];

    /// <summary>
    /// The red marks of the ports are left out here too, for the same reason as their chests.
    /// </summary>
    public void RefreshEntranceTip() =>
        Get<MainUIExecutor>().RefreshCollectTip(GetPersonIsHadRedPoint() || GetEventIsHasRedPoint() || GetGiftBarIsHadRedPoint());

    /// <summary>
    /// Changes the given bar in place and returns it. The number reached must be set first, as the
    /// chests are measured against it: with 12 unlocked, a chest at 10 can be taken and one at 20
    /// can't. Both calls in the loop may write to the save, so even a mere refresh does.
    /// </summary>
    private ProgressBarData Evaluate(IllustratedType tab, ProgressBarData bar)
    {
        bar.curReachedNum = GetQuantityReachedNumByType(tab);
        foreach (ProgressBarGift gift in bar.progressBarGifts)
        {
            gift.isCanPickedUp = GetIsCanPickUpByCollectType(gift.progressId, bar.curReachedNum, gift.targetValue);
            gift.isPickUped = GetIsPickUped(gift.progressId, tab);
        }
        return bar;
    }
}
