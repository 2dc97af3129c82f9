using static Marivos.FacilityType;
using static Marivos.VisitorFSMMsg;

namespace Marivos;

public sealed class SaunaRoom(RoomParts parts) : Building(parts)
{
    /// <summary>In units: over the face of who lies on a bed.</summary>
    private static readonly Vector2 OverTheBed = new(0, 0.5f);

    private SaunaRoomFsmImpl Director => GetFsmImpl<SaunaRoomFsmImpl>()!;

    /// <summary>Whose station stands at a bed, hired or not.</summary>
    public static int ChiropractorOf(BITrigger bed) => ((BITrigger)bed.ExtraObjs[0]).EmployeeID;

    /// <summary>A chiropractor is on offer only once the bed is there.</summary>
    public override Dictionary<int, BITrigger> GetEmployUnlockTriggerDic()
    {
        List<BITrigger> beds = FindTriggers(SaunaRoomBedFacilityPoint);
        if (beds.Count == 0)
            return EmployeeUnlockTriggerDic;
        IEnumerable<int> offered = beds.Select(ChiropractorOf).Union(Plan.Fields.defaultUnLockCustomIds);
        return offered.Where(EmployeeUnlockTriggerDic.ContainsKey).ToDictionary(id => id, id => EmployeeUnlockTriggerDic[id]);
    }

    public void AddChiropracticView(int indexPos, BITrigger bed) =>
        AddOperationView(
            OperationType.Chiropractic,
            Director.CaluBehaviorTime(VisitorFSMState.SaunaRoomBedState),
            ToWorld(Plan.ToUnits(Plan.Fields.ChiropracticPointList[indexPos]) + OverTheBed),
            Director,
            new TaskInfo(ChiropractorFSMState.Massaging, Chiropractor.Massage) { Target = bed }
        );

    protected override void SetUp() => FsmImpl = new SaunaRoomFsmImpl(this);

    protected override void SubActivateEmployee(EmployeeSaveData eData, Employee employee)
    {
        if (employee is Cashier cashier)
            Director.AddCashier(cashier);
        else if (employee is Chiropractor chiropractor)
            Director.AddChiropractor(chiropractor);
    }
}

/// <summary>Changing, sweating, a massage: each is left out if it has no free place. Every bed has its own chiropractor, or the player.</summary>
public sealed class SaunaRoomFsmImpl(SaunaRoom sauna) : BuildingFsmImpl(sauna)
{
    /// <summary>By the employee's id.</summary>
    private readonly Dictionary<int, Chiropractor> _chiropractorDic = [];

    /// <summary>By the bed's mark.</summary>
    private readonly Dictionary<int, Visitor> _lyingVisitorDic = [];

    public override Attire Attire => Attire.Robe;

    public override bool CanEnter() => Visitors.Count < sauna.EnterLineUpCount + sauna.FindFacilityCount(SaunaRoomBedFacilityPoint);

    public override bool HadEmployee(EmployeeType type) =>
        type == EmployeeType.Chiropractor ? _chiropractorDic.Count > 0 : base.HadEmployee(type);

    public void AddChiropractor(Chiropractor chiropractor)
    {
        if (_chiropractorDic.TryAdd(chiropractor.EmployeeSaveData.EId, chiropractor))
            chiropractor.Follow(this, ChiropractorFSMState.Idle, new ChiropractorWorkState(chiropractor));
    }

    protected override FSMState[] MakeStates(Visitor visitor) => [new SaunaRoomState(visitor)];

    public override bool TryToConsume(Visitor visitor, bool isLineUp)
    {
        if ((GotoSeat(visitor) ?? GotoWaitChiropractic(visitor)) is not { } station)
            return false;
        ComeIn(visitor, isLineUp, [.. GotoChange(visitor) ?? [], .. station]);
        return true;
    }

    /// <summary>The guest has sweated enough.</summary>
    public void AfterSeat(Visitor visitor)
    {
        if (GotoWaitChiropractic(visitor) is { } massage)
            visitor.Do(massage);
        else
            VisitorPrepareToPay(visitor);
    }

    /// <summary>The guest lies on the bed of their first task.</summary>
    public void AddChiropracticWorkTask(Visitor visitor)
    {
        BITrigger bed = visitor.FirstTask().Target!;
        _lyingVisitorDic.TryAdd(bed.FMark, visitor);
        if (_chiropractorDic.GetValueOrDefault(SaunaRoom.ChiropractorOf(bed)) is { Data.Status: PersonStatus.Idle } chiropractor)
            chiropractor.Do(new TaskInfo(ChiropractorFSMState.Idle, Chiropractor.Massage) { Target = bed });
        else
            sauna.AddChiropracticView(bed.FMark, bed);
    }

    /// <param name="task">Names the bed.</param>
    public void OnChiropractorComplete(TaskInfo task)
    {
        if (_lyingVisitorDic.Remove(task.Target!.FMark, out Visitor? visitor) && Holds(visitor))
            visitor.Do(new TaskInfo(VisitorFSMState.SaunaRoomState, SaunaRoomEndChiropracticMsg) { Target = task.Target });
    }

    public override void HandleOperationComplete(ManualOperationView view, TaskInfo? task) => OnChiropractorComplete(task!);

    /// <summary>A new chiropractor lets go the guest who was waiting for the player.</summary>
    public override void ContinueToRun()
    {
        base.ContinueToRun();
        foreach (ManualOperationView view in sauna.ManualOperationViews[OperationType.Chiropractic].ToArray())
            if (_chiropractorDic.Values.Any(hired => hired.Trigger.EmployeeMark == view.Task!.Target!.FMark))
                OnOperationComplete(view, removeView: true);
    }

    public override void ResetStatus()
    {
        base.ResetStatus();
        _lyingVisitorDic.Clear();
    }

    private TaskInfo[]? GotoChange(Visitor visitor) => Book(SaunaRoomChangeFacilityPoint, SaunaRoomChangeMsg, visitor);

    private TaskInfo[]? GotoSeat(Visitor visitor) => Book(SaunaRoomSeatFacilityPoint, SaunaRoomSeatMsg, visitor);

    private TaskInfo[]? GotoWaitChiropractic(Visitor visitor) => Book(SaunaRoomBedFacilityPoint, SaunaRoomWaitChiropracticMsg, visitor);

    /// <summary>The way to a station and the stay there; none if it has no free place.</summary>
    private TaskInfo[]? Book(FacilityType station, int message, Visitor visitor) =>
        Take(station, visitor) is { } place ? Visit(place, VisitorFSMState.SaunaRoomState, message) : null;
}
