/*
 * Keeps the index of a room's markers and decides which of them count at a level. InitTriggers
 * enters the markers by custom id and by point role. HandleCustomIdsByLevel then moves ids between
 * the locked and unlocked sets, and HandleTriggersByLevel turns those sets into shown nodes and
 * FacilityData entries, from which the Find methods answer. Hiring unlocks related ids through
 * SetRelatesLocked and runs the same pass again, so the pass has to bear being repeated.
 */
namespace Marivos;

// The markers of a room, which of them its level shows, and the places that they offer.
public partial class Building
{
    /// <summary>
    /// One list, filled anew by each IdleByRank call. A result that is to be kept must be copied,
    /// as FindIdleFacilities does.
    /// </summary>
    private readonly List<FacilityData> _idle = [];
    private const int LongestEntryQueue = 4;

    /// <summary>The front of a queue comes first.</summary>
    public List<BITrigger> EnterLineUpTriggers { get; } = [];
    public List<BITrigger> PayLineUpTriggers { get; } = [];
    public List<BITrigger> PayLineUpNearestTriggers { get; } = [];
    public List<BITrigger> CheckPointTriggers { get; } = [];
    public List<BITrigger> EntrancePointTriggers { get; } = [];
    public List<BITrigger> ConsultPointTriggers { get; } = [];

    /// <summary>
    /// If two markers share an id, the later one holds the entry.
    /// </summary>
    public Dictionary<string, BITrigger> CustomIdTriggerDic { get; } = [];
    /// <summary>
    /// SetLocked puts an id into one of these two sets and takes it out of the other. An id in
    /// neither is neither shown nor hidden by the level pass.
    /// </summary>
    public HashSet<string> UnlockCustomIds { get; } = [];
    public HashSet<string> LockCustomIds { get; } = [];
    public HashSet<string> DIYCustomIds { get; } = [];
    /// <summary>
    /// By type, then by custom id. An entry holds the status of its place, so it is kept over
    /// repeated level passes and dropped when the id is locked.
    /// </summary>
    public Dictionary<FacilityType, Dictionary<string, FacilityData>> FacilitiesDataDic { get; } = [];

    /// <summary>
    /// Six markers give 4, two give 2; the list itself keeps them all.
    /// </summary>
    public int EnterLineUpCount => Math.Min(EnterLineUpTriggers.Count, LongestEntryQueue);

    /// <summary>What stands in the way inside at its level, whether the room is shown or not.</summary>
    public IEnumerable<LayerHandle> Obstacles => buildingContainer.All<LayerHandle>().Where(IsInPlace);

    /// <summary>The first marker of a kind: where a bubble hangs, where a manager stands.</summary>
    public BITrigger? Anchor(MarkerKind kind) => buildingContainer.All<BITrigger>().Find(trigger => trigger.Marker?.Kind == kind);

    public BITrigger? FindTrigger(string customID) => CustomIdTriggerDic.GetValueOrDefault(customID);

    /// <summary>
    /// Fails for a room without an entrance marker, so such a room must not be asked.
    /// </summary>
    public BITrigger GetEntranceTrigger() => EntrancePointTriggers[0];

    public bool DidItemUnlocked(string customId) => UnlockCustomIds.Contains(customId);

    /// <summary>
    /// Taken places are included. Unlike FindFacilities, it gives an empty list for an unknown
    /// type.
    /// </summary>
    public List<BITrigger> FindTriggers(FacilityType fType) =>
        [.. FindFacilities(fType)?.Select(facility => CustomIdTriggerDic[facility.Id]) ?? []];

    /// <summary>None, not an empty list, if the room never had one of that type.</summary>
    public List<FacilityData>? FindFacilities(FacilityType fType) => FacilitiesDataDic.GetValueOrDefault(fType)?.Values.ToList();

    public List<FacilityData> FindIdleFacilities(FacilityType fType) => [.. IdleByRank(fType)];

    public FacilityData? FindIdleFacility(FacilityType fType, bool random)
    {
        // The pattern fails on an empty list, so null means that no place is idle. The first one
        // has the lowest FMark.
        if (IdleByRank(fType) is not [var first, ..] idle)
            return null;
        return random ? Get<RandomSource>().Pick(idle) : first;
    }

    /// <summary>
    /// Counts directly, without IdleByRank, so it needs no sorting and leaves the shared list
    /// alone.
    /// </summary>
    public int FindIdleFacilitiesCount(FacilityType fType)
    {
        int idle = 0;
        if (FacilitiesDataDic.TryGetValue(fType, out var ofType))
            foreach (FacilityData facility in ofType.Values)
                idle += facility.Status == FacilityStatus.Idle ? 1 : 0;
        return idle;
    }

    public int FindFacilityCount(FacilityType fType) => FacilitiesDataDic.GetValueOrDefault(fType)?.Count ?? 0;

    public FacilityData? FindFacilityData(BITrigger trigger) => FindFacilityData(trigger.FacilityType, trigger.CustomId);

    public FacilityData? FindFacilityData(FacilityType fType, string customId) =>
        FacilitiesDataDic.GetValueOrDefault(fType)?.GetValueOrDefault(customId);

    public Vector2 TriggerLocPos(Node trigger) => ToLocal(trigger.WorldPlace);

    public Vector2 StandALocPos(BITrigger trigger) => ToLocal(trigger.StandAPos);

    public Vector2 StandBLocPos(BITrigger trigger) => ToLocal(trigger.StandBPos);

    /// <summary>Of whoever sits on it: between the seat and its back.</summary>
    public double TriggerLocPosZ(Node trigger) => DepthAt(TriggerLocPos(trigger));

    public int GetEmployeeId(BITrigger trigger) => trigger.EmployeeID;

    /// <summary>Shows what the level has, hides the rest, and plans the ways anew. Places that are taken stay taken.</summary>
    /// <param name="isPreview">The first level in its plain look, for a room that is not built.</param>
    public void HandleTriggersByLevel(bool isPreview = false)
    {
        int level = isPreview ? 1 : Data.Level;
        // Has to run first: the loop below only reads the two sets that this brings up to date.
        HandleCustomIdsByLevel(level);
        foreach ((string id, BITrigger trigger) in CustomIdTriggerDic)
        {
            // Locked is asked first, so it wins should an id stand in both sets.
            if (LockCustomIds.Contains(id))
            {
                trigger.Active = false;
                // Takes the place out of every search, whatever its status. If the id is unlocked
                // later, OfferPlace starts it with a new entry.
                FacilitiesDataDic.GetValueOrDefault(trigger.FacilityType)?.Remove(id);
            }
            else if (UnlockCustomIds.Contains(id))
            {
                ShowLockTrigger(trigger);
                OfferPlace(trigger);
                // Related markers get their places together with their owner; those already
                // entered keep their entry.
                foreach (BITrigger related in trigger.Relates)
                    OfferPlace(related);
            }
            if (trigger.CanDIY && !isPreview)
                DisplayDIYItem(trigger, Data.GetCurDIYItemOrderId(id));
        }
        AdjustItemPos(level);
        // Comes last, so that the ways are baked from markers already shown, hidden and moved for
        // this level. A preview leaves them untouched.
        if (!isPreview)
            Get<DeckJPSUtility>().BakeChildren(bId, this);
    }

    /// <summary>Applies the upgrade steps that lead to a level. Nothing is ever taken back.</summary>
    public void HandleCustomIdsByLevel(int lv)
    {
        // Level 1 applies no step, level 3 the first two. Each call replays from the first step,
        // so where steps disagree the later one decides.
        foreach (BuildingUpgradeInfo step in UpgradeConfig?.Upgrade.Take(lv - 1) ?? [])
        {
            DIYCustomIds.UnionWith(step.DIYIds);
            foreach (string id in step.UnlockIds)
            {
                SetLocked(id, false);
                SetRelatesLocked(FindTrigger(id), false);
            }
            // Locking follows unlocking within a step: an id named in both lists ends locked.
            foreach (string id in step.LockIds)
            {
                SetLocked(id, true);
                DIYCustomIds.Remove(id);
                // RetainRelates lets the related markers stay open when their owner is locked.
                if (FindTrigger(id) is { RetainRelates: false } trigger)
                    SetRelatesLocked(trigger, true);
            }
        }
    }

    public void ShowLockTrigger(BITrigger trigger) => ShowAndChangeFacilityColor(trigger, Colour.White);

    /// <summary>Puts in place what the plan moves from level to level. Also for the next level, in a preview.</summary>
    protected virtual void AdjustItemPos(int level)
    {
        foreach (Action<int> step in _levelSteps)
            step(level);
    }

    private void InitTriggers()
    {
        foreach (BITrigger trigger in All<BITrigger>())
        {
            if (trigger.CustomId != "")
                Register(trigger);
            // A marker can be in both indexes, as id and role are tested apart. A role without a
            // list gives null and is passed over.
            if (trigger.BIType == BuildingItemType.Point)
                PointsOf(trigger.ArrestPoint)?.Add(trigger);
        }
    }

    private void Register(BITrigger trigger)
    {
        string id = trigger.CustomId;
        // A taken id is reported, not refused: the assignment below still replaces the earlier
        // marker.
        if (FindTrigger(id) is { } earlier)
            Log.Error($"自定义ID重复 已存在: {Name} {earlier.Name} CustomId: {id} {trigger.Name} (this custom id is taken)");
        CustomIdTriggerDic[id] = trigger;
        // An employee's marker that is not locked goes into neither set, so the level pass leaves
        // its visibility alone; TakePost shows the employee.
        if (trigger.IsLock)
            Note(LockCustomIds, nameof(LockCustomIds));
        else if (trigger.BIType != BuildingItemType.Employee)
        {
            Note(UnlockCustomIds, nameof(UnlockCustomIds));
            if (trigger is { CanDIY: true, DefaultDIY: true })
                Note(DIYCustomIds, nameof(DIYCustomIds));
        }

        void Note(HashSet<string> ids, string setName)
        {
            if (!ids.Add(id))
                Log.Error($"{setName} 自定义ID重复 已存在: CustomId: {id} {trigger.Name} (this custom id is taken)");
        }
    }

    private List<BITrigger>? PointsOf(BuildingItemPoint role) =>
        role switch
        {
            BuildingItemPoint.CheckPoint => CheckPointTriggers,
            BuildingItemPoint.LineUpPoint => EnterLineUpTriggers,
            BuildingItemPoint.PayLineUpPoint => PayLineUpTriggers,
            BuildingItemPoint.PayLineUpNearestPoint => PayLineUpNearestTriggers,
            BuildingItemPoint.EntrancePoint => EntrancePointTriggers,
            BuildingItemPoint.ConsultPoint => ConsultPointTriggers,
            _ => null,
        };

    private void OfferPlace(BITrigger trigger)
    {
        // Only a missing entry is made. Replacing one would turn a taken place into a new one at
        // the next level pass. A facility without an id cannot be looked up, so it is not offered.
        if (trigger is { BIType: BuildingItemType.Facility, CustomId: not "" } && FindFacilityData(trigger) == null)
            FacilitiesDataDic.GetOrAdd(trigger.FacilityType)[trigger.CustomId] = new FacilityData(trigger.CustomId, trigger.FacilityType);
    }

    private void SetLocked(string id, bool locked)
    {
        (locked ? LockCustomIds : UnlockCustomIds).Add(id);
        (locked ? UnlockCustomIds : LockCustomIds).Remove(id);
    }

    /// <summary>
    /// Takes null, since FindTrigger may find nothing. It goes one step deep: what the related
    /// markers relate to is not followed.
    /// </summary>
    private void SetRelatesLocked(BITrigger? trigger, bool locked)
    {
        foreach (BITrigger related in trigger?.Relates ?? [])
            if (related.CustomId != "")
                SetLocked(related.CustomId, locked);
    }

    /// <summary>
    /// Climbs to the container, and one inactive parent on the way is enough for a no. The
    /// container's own Active is not asked, which is why a hidden room still has obstacles. The
    /// node must lie below the container, or the climb runs out of parents.
    /// </summary>
    private bool IsInPlace(Node node) => node == buildingContainer || node.Active && IsInPlace(node.Parent!);

    /// <summary>Good until the next call. Those of one rank keep their order.</summary>
    private List<FacilityData> IdleByRank(FacilityType fType)
    {
        _idle.Clear();
        if (!FacilitiesDataDic.TryGetValue(fType, out var ofType))
            return _idle;
        foreach (FacilityData facility in ofType.Values)
        {
            if (facility.Status != FacilityStatus.Idle)
                continue;
            int place = _idle.Count;
            // Only a higher rank is passed, never an equal one. Ranks 2, 1, 2 become 1, 2, 2, with
            // the two equal ones in their first order.
            while (place > 0 && RankOf(_idle[place - 1]) > RankOf(facility))
                place--;
            _idle.Insert(place, facility);
        }
        return _idle;

        int RankOf(FacilityData facility) => CustomIdTriggerDic[facility.Id].FMark;
    }
}
