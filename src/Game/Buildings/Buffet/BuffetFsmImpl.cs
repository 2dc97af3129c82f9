using static Marivos.FacilityType;

namespace Marivos;

/// <summary>Two helpings, a meal, the cash desk. A chair is taken from the door on, and until the cleaner or the player has cleared its plate.</summary>
public sealed class BuffetFsmImpl(Buffet buffet) : BuildingFsmImpl(buffet), ITablesToClean
{
    private static readonly FacilityType[] Counters = [BuffetFood, BuffetIceCream, BuffetDrinks, BuffetCake];

    /// <summary>The tables that nobody has begun to clean, oldest first.</summary>
    private readonly List<TaskInfo> _cleanerCacheTasks = [];
    private readonly HashSet<string> _dirtyChairs = [];
    private Cleaner? _cleaner;

    /// <summary>By id: left by their guests and not clean yet.</summary>
    public IReadOnlySet<string> DirtyChairs => _dirtyChairs;

    public override int Capacity() => buffet.FindFacilityCount(BuffetChair);

    public override bool CanEnter() =>
        buffet.FindIdleFacilitiesCount(BuffetChair) > 0 && !IsLineUp()
            ? Visitors.Count < Capacity() + buffet.EnterLineUpCount
            : EntryLine.Count + OnTheRoadVisitors.Count < buffet.EnterLineUpCount;

    public override bool HadEmployee(EmployeeType type) => type == EmployeeType.Cleaner ? _cleaner != null : base.HadEmployee(type);

    public void AddCleaner(Cleaner cleaner)
    {
        _cleaner = cleaner;
        cleaner.Follow(this, CleanFSMstate.Idle, new CleanerIdleState(cleaner), new CleanerBuffetCleanState(cleaner, this));
    }

    protected override FSMState[] MakeStates(Visitor visitor) => [new VisitorBuffetFoodState(visitor), new VisitorBuffetEatState(visitor)];

    public override bool TryToConsume(Visitor visitor, bool isLineUp)
    {
        if (QueryIdleFoodTypes(None).Count == 0 || Take(BuffetChair, visitor) is not { } chair)
            return false;
        ComeIn(visitor, isLineUp, ToTakeFood(visitor, SecondHelpingAndMeal));
        return true;

        void SecondHelpingAndMeal() => visitor.Do([.. ToTakeFood(visitor, null), .. Visit(chair, VisitorFSMState.BuffetEat)]);
    }

    public List<FacilityType> QueryIdleFoodTypes(FacilityType ignore)
    {
        List<FacilityType> idle = [];
        foreach (FacilityType type in Counters)
            if (type != ignore && buffet.FindIdleFacilitiesCount(type) > 0)
                idle.Add(type);
        return idle;
    }

    /// <summary>Keeps a place at any counter for the guest. No tasks if all are in use.</summary>
    /// <param name="cb">Called when the food is on the plate.</param>
    public TaskInfo[] ToTakeFood(Visitor visitor, Action? cb)
    {
        List<FacilityType> free = QueryIdleFoodTypes(None);
        if (free.Count == 0)
            return [];
        Utils.ListRandom(free);
        BITrigger counter = Take(free[0], visitor)!;
        return [WalkTo(counter), new TaskInfo(VisitorFSMState.BuffetTake) { Target = counter, CompleteCb = cb }];
    }

    public void VisitorToPay(Visitor visitor, bool IsSetIdle)
    {
        if (IsSetIdle)
            Free(visitor.FirstTask().Target);
        VisitorPrepareToPay(visitor);
    }

    /// <param name="task">The meal that is over.</param>
    public void SetCleanerTask(TaskInfo task)
    {
        BITrigger chair = task.Target!;
        var job = new TaskInfo(CleanFSMstate.BuffetClean) { Target = chair };
        _dirtyChairs.Add(chair.CustomId);
        _cleanerCacheTasks.Add(job);
        chair.PutOnTable(buffet.UsedPlate);
        if (_cleaner != null)
            CleanerTaskPlay();
        else
            buffet.AddCleanView(chair.Relates[0].WorldPlace, job);
    }

    public int CleanerCacheTaskCount() => _cleanerCacheTasks.Count;

    public void CleanerTaskPlay()
    {
        if (_cleaner is not { Data.Status: not PersonStatus.Busy } || _cleanerCacheTasks is not [var oldest, ..])
            return;
        _cleanerCacheTasks.Remove(oldest);
        _cleaner.Data.Status = PersonStatus.Busy;
        _cleaner.Do(oldest);
    }

    public void RemoveCleanerTask(TaskInfo tarTask) => _cleanerCacheTasks.RemoveAll(task => task.CustomId == tarTask.CustomId);

    /// <summary>A chair is free only without a plate before it.</summary>
    public override void Free(BITrigger? place)
    {
        base.Free(place);
        if (place is not { FacilityType: BuffetChair })
            return;
        _dirtyChairs.Remove(place.CustomId);
        place.ClearTable();
    }

    public override void StartOperation(ManualOperationView view) => RemoveCleanerTask(view.Task!);

    public override void HandleOperationComplete(ManualOperationView view, TaskInfo? task)
    {
        RemoveCleanerTask(task!);
        Free(task!.Target);
        NotiVisitorLineUp();
    }

    /// <summary>A new cleaner finds clean what was the player's. The tables that wait for her go on waiting.</summary>
    public override void ContinueToRun()
    {
        base.ContinueToRun();
        if (_cleaner == null)
            return;
        CompleteAll(OperationType.Clean);
        CleanerTaskPlay();
    }

    public override void ResetStatus()
    {
        base.ResetStatus();
        _cleanerCacheTasks.Clear();
        _dirtyChairs.Clear();
    }
}
