using static Marivos.FacilityType;

namespace Marivos;

public sealed class Gym(RoomParts parts) : Building(parts)
{
    /// <summary>In units: over the heads of the class.</summary>
    private static readonly Vector2 OverTheMats = new(0, 0.5f);

    private GymFsmImpl Director => GetFsmImpl<GymFsmImpl>()!;

    public void AddYogaView()
    {
        float seconds = Director.CaluBehaviorTime((int)CoachFSMstate.Yoga);
        AddOperationView(OperationType.Yoga, seconds, operationP!.WorldPlace + OverTheMats, Director, null);
    }

    protected override void SetUp() => FsmImpl = new GymFsmImpl(this);

    protected override void SubActivateEmployee(EmployeeSaveData eData, Employee employee)
    {
        if (employee is Cashier cashier)
            Director.AddCashier(cashier);
        else if (employee is GymnasiumCoach coach)
            Director.AddCymCoach(coach);
    }
}

/// <summary>Everybody joins a yoga class, then takes a machine and a rest if there is room. The coach leads the class, or the player.</summary>
public sealed class GymFsmImpl(Gym gym) : BuildingFsmImpl(gym)
{
    /// <summary>So long after the last one came, a class begins although mats are empty.</summary>
    public const float YogaTimeOut = 15;

    private static readonly (FacilityType Place, VisitorFSMState Sport)[] Machines =
    [
        (GymRunningMachine, VisitorFSMState.RunningMachine),
        (GymWeightlifting, VisitorFSMState.Weightlifting),
        (GymSpinning, VisitorFSMState.Spinning),
    ];

    private readonly List<Visitor> _toYogaVisitors = [];
    private readonly List<Visitor> _waitReadyYogaVisitors = [];
    private GymnasiumCoach? _coach;

    /// <summary>A class waits for the player's tap, or runs.</summary>
    private bool _isBusying;

    private bool IsClassFull => _waitReadyYogaVisitors.Count == GetFacilityCount();

    public int GetFacilityCount() => gym.FindFacilityCount(GymYoga);

    public override int Capacity() => GetFacilityCount();

    public override bool CanEnter() => Visitors.Count < Capacity() + gym.EnterLineUpCount;

    /// <summary>Nobody comes in during a class.</summary>
    public bool IsBusy() => _coach == null ? _isBusying : _coach.Data.Status == PersonStatus.Busy;

    public override bool HadEmployee(EmployeeType type) => type == EmployeeType.GymCoach ? _coach != null : base.HadEmployee(type);

    public void AddCymCoach(GymnasiumCoach coach)
    {
        _coach = coach;
        coach.Follow(this, CoachFSMstate.Idle, new CoachIdleState(coach), new CoachYogaState(coach), new CoachTalkState(coach));
    }

    protected override FSMState[] MakeStates(Visitor visitor) =>
        [
            new VisitorYogaState(visitor),
            new VisitorGymRunningState(visitor),
            new VisitorGymWeightliftingState(visitor),
            new VisitorGymSpinningState(visitor),
            new VisitorGymChiarState(visitor),
        ];

    public override bool TryToConsume(Visitor visitor, bool isLineUp)
    {
        if (IsBusy() || Take(GymYoga, visitor) is not { } mat)
            return false;
        _toYogaVisitors.Add(visitor);
        ComeIn(visitor, isLineUp, Visit(mat, VisitorFSMState.Yoga));
        return true;
    }

    /// <summary>The guest stands on the mat.</summary>
    public void AddVisitorToYogaList(Visitor visitor)
    {
        _toYogaVisitors.Remove(visitor);
        if (_waitReadyYogaVisitors.Contains(visitor))
            return;
        _waitReadyYogaVisitors.Add(visitor);
        PerformDelay(YogaTimeOut, ForceBeginTexas);
        if (_coach != null)
            _coach.Do(new TaskInfo(CoachFSMstate.Talk, GymnasiumCoach.Greet));
        else if (IsClassFull && !_isBusying)
            AskThePlayer();
    }

    /// <summary>The coach has greeted a newcomer.</summary>
    public void CheckYogaStart()
    {
        if (IsClassFull)
            BeginYoga();
        else
            ResetCoachIdle();
    }

    /// <summary>The class has waited long enough. Who is still on the way to a mat sets the clock anew.</summary>
    public void ForceBeginTexas()
    {
        if (_waitReadyYogaVisitors.Count == 0 || _toYogaVisitors.Count > 0 || IsBusy())
            return;
        if (_coach != null)
            BeginYoga();
        else
            AskThePlayer();
    }

    public void BeginYoga()
    {
        _isBusying = true;
        foreach (Visitor pupil in _waitReadyYogaVisitors)
            pupil.Tell(VisitorFSMMsg.StartYoga);
        _coach?.Do(new TaskInfo(CoachFSMstate.Yoga, GymnasiumCoach.Lead));
    }

    public void EndYoga()
    {
        ResetCoachIdle();
        Visitor[] pupils = [.. _waitReadyYogaVisitors];
        _waitReadyYogaVisitors.Clear();
        foreach (Visitor pupil in pupils)
            pupil.Tell(VisitorFSMMsg.EndYoga);
    }

    public void ResetCoachIdle() => _coach?.SwitchIdleState();

    public void AfterYogaPushNextSport(Visitor visitor)
    {
        var free = Machines.Where(machine => gym.FindIdleFacilitiesCount(machine.Place) > 0).ToList();
        Utils.ListRandom(free);
        if (free is [var (place, sport), ..])
            visitor.Do(Visit(Take(place, visitor)!, sport));
        else
            ToRestChiar(visitor);
        NotiVisitorLineUp();
    }

    public void ToRestChiar(Visitor visitor)
    {
        if (Take(GymRestChair, visitor) is { } bench)
            visitor.Do(Visit(bench, VisitorFSMState.RestChair));
        else
            VisitorPrepareToPay(visitor);
    }

    public override void StartOperation(ManualOperationView view) => BeginYoga();

    public override void HandleOperationComplete(ManualOperationView view, TaskInfo? task)
    {
        EndYoga();
        _isBusying = false;
    }

    /// <summary>A new coach lets go the class that was the player's.</summary>
    public override void ContinueToRun()
    {
        base.ContinueToRun();
        if (_coach != null)
            CompleteAll(OperationType.Yoga);
    }

    public override void RemoveVisitor(Visitor visitor)
    {
        base.RemoveVisitor(visitor);
        _toYogaVisitors.Remove(visitor);
        _waitReadyYogaVisitors.Remove(visitor);
    }

    public override void ResetStatus()
    {
        base.ResetStatus();
        _toYogaVisitors.Clear();
        _waitReadyYogaVisitors.Clear();
        _isBusying = false;
    }

    private void AskThePlayer()
    {
        gym.AddYogaView();
        _isBusying = true;
    }
}
