/*
 * Keeps track of which ports are open and serves both the chart and the album from that. The open
 * ports are the keys of UnLockPortDic in the save; locked ones go from UnlockReached through
 * SetPort to SailingManager once the level reaches their UnlockLevel. A destination can only be
 * picked when the first ports are open, so GetPort calls InitPortInfo itself. Album pages are
 * built once and carry their own IsUnlocked, which OnUnlockedNewPort must set when a port opens
 * later.
 */
namespace Marivos;

public sealed class PortCollectionDetail : CollectionDetail
{
    /// <summary>
    /// Hides the Id of CollectionDetail: through a reference of the base type the base's own Id is
    /// read, which MakePage leaves unset.
    /// </summary>
    public new PortType Id { get; init; }
}

/// <summary>Knows the ports: which are open, how far they are, where to go next, and their pages in the album.</summary>
public sealed class PortCollectionManager : AlbumChapter<PortType, PortCollectionDetail>
{
    /// <summary>
    /// Used for a port without data. With data the minutes are multiplied: a TimeCost of 3 gives
    /// 180.
    /// </summary>
    private const float UnchartedSeconds = 120;

    private readonly List<PortType> _chart = [];

    public int UnlockNum => Voyage.UnLockPortDic.Count;

    public List<PortCollectionDetail> PortCollectDetailList => SortedPages;

    protected override List<PortCollectionDetail> Pages => field ??= [.. Assets._portCollectionConfigDic.Values.Select(MakePage)];
    protected override Dictionary<PortType, bool> RedMarks => Save.PortCollectSaveData.PortCollectRedMarkDic;
    protected override CollectedRewardSaveData<PortType> Rewards => Save.PortCollectedRewardSaveData;

    private SailingManager Sailing => field ??= Get<SailingManager>();
    private SailingSaveData Voyage => Save.SailingSaveData;

    private IEnumerable<PortData> LockedPorts =>
        Assets.GetPortDic().Values.Where(port => port.Id != PortType.AllPort && !IsPortUnLocked(port.Id));

    /// <summary>The ports of a new game are no news.</summary>
    public void InitPortInfo()
    {
        if (UnlockNum == 0)
            UnlockReached(isNew: false);
    }

    public void AddPort() => UnlockReached(isNew: true);

    public void SetPort(PortType portType, bool isNew)
    {
        Get<TrackManager>().PortUnlockEF(portType);
        Sailing.AddPort(portType, isNew);
    }

    public bool IsPortUnLocked(PortType tempType) => Voyage.UnLockPortDic.ContainsKey(tempType);

    /// <summary>Seconds. A port is equally far from everywhere.</summary>
    public float GetSailingTime(PortType _, PortType endId) => Assets.GetPortData(endId)?.TimeCost * 60 ?? UnchartedSeconds;

    public int GetSailingOil(PortType endId) => Assets.GetPortData(endId)?.OilCost ?? 0;

    public string GetTime(float time) => Utils.HoursMinutesSeconds(long.CreateSaturating(time));

    /// <summary>Where the next voyage goes. Until the guide has shown the chart, the liner plies between Miami and Boston.</summary>
    public PortType GetPort()
    {
        InitPortInfo();
        if (Voyage.EndPort != PortType.None)
            return Voyage.EndPort;
        List<PortType> others = [.. Voyage.UnLockPortDic.Keys.Where(port => port != Voyage.StartPort)];
        // Before the guide only Miami and Boston count; if neither is among the others, the pick
        // is made from all of those. It is not stored here, so two calls can differ.
        List<PortType> known = others.FindAll(port => Save.TutorialData.Setport || port is PortType.Miami or PortType.Boston);
        if (others.Count == 0)
            return Voyage.StartPort == PortType.Boston ? PortType.Miami : PortType.Boston;
        return Get<RandomSource>().Pick(known.Count > 0 ? known : others);
    }

    /// <summary>Where the liner is, where it goes, the other open ports, then those to come. Always the same list, filled anew.</summary>
    public List<PortType> SetPortList()
    {
        _chart.Clear();
        // False sorts before true: the start port's key begins with false, the destination's with
        // true, false, and the rest, with true, true, follow by their order, where a port without
        // data counts as 0.
        _chart.AddRange(
            Voyage
                .UnLockPortDic.Keys.Where(port => port != PortType.AllPort)
                .OrderBy(port => (port != Voyage.StartPort, port != Voyage.EndPort, Assets.GetPortData(port)?.order ?? 0))
        );
        _chart.AddRange(LockedPorts.OrderBy(port => port.UnlockLevel).Select(port => port.Id));
        return _chart;
    }

    /// <summary>No port is new on the chart any more.</summary>
    public void SetPortListStatus()
    {
        // The keys are copied, so the loop holds even if AddPort changes the dictionary.
        foreach (PortType port in Voyage.UnLockPortDic.Keys.ToArray())
            SetProtListStatus(port);
    }

    public void SetProtListStatus(PortType portType)
    {
        // Without this test AddPort would open a locked port.
        if (IsPortUnLocked(portType))
            Sailing.AddPort(portType, isShowNewIcon: false);
    }

    public PortCollectionDetail? GetPortDetailByTypeInList(PortType tempPortType) => Pages.Find(page => page.Id == tempPortType);

    public List<PortType> GetLockList() => [.. PortCollectDetailList.Where(page => !page.IsUnlocked).Select(page => page.Id)];

    public bool GetPortIsRedMark(PortType tempPortId) => ReadRedMark(tempPortId);

    public void OnUnlockedNewPort(PortType tempPortType)
    {
        // A port without a page is passed over here, but its red mark is still set.
        GetPortDetailByTypeInList(tempPortType)?.IsUnlocked = true;
        SetRedMark(tempPortType, true);
    }

    /// <summary>For developers: opens the next port, whatever the level.</summary>
    public void TestAddPort()
    {
        // The first locked page in the album's order, which need not be the port with the lowest
        // UnlockLevel.
        if (GetLockList() is [var next, ..])
            Sailing.AddPort(next, isShowNewIcon: true);
    }

    protected override PortCollectionDetail? PageOf(PortType id) => GetPortDetailByTypeInList(id);

    protected override void SaveRedMarks() => Save.SavePortCollectRedMark();

    private void UnlockReached(bool isNew)
    {
        // LockedPorts walks the port table and only looks up the open ones, so ports may be opened
        // inside the loop. At level 5, ports with UnlockLevel 3 and 5 open and one with 8 stays
        // locked.
        foreach (PortData port in LockedPorts.Where(port => port.UnlockLevel <= Save.GetLv()))
            SetPort(port.Id, isNew);
    }

    private PortCollectionDetail MakePage(PortCollectionConfig row)
    {
        // Building a page also hands its reward to the save data, for locked ports too.
        Save.PortCollectedRewardSaveData.AddUnlockPort(row.Id, row.Reward);
        return new PortCollectionDetail
        {
            Id = row.Id,
            NameKey = row.NameKey,
            Texture = row.PortTexture,
            Icon = row.PortIcon,
            DesKey = row.DesKey,
            StarNum = row.Level,
            IsUnlocked = IsPortUnLocked(row.Id),
            RedMark = GetPortIsRedMark(row.Id),
            CoinReward = row.Reward,
        };
    }
}
