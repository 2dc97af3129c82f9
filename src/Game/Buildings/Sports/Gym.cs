/*
 * Runs a gym in which guests gather on mats for a shared class and then go on to a machine, a
 * chair and paying. Gym passes its staff to GymFsmImpl, which holds the class, the coach and the
 * busy flag. TryToConsume reserves a mat; the guest's arrival there reaches AddVisitorToYogaList,
 * and a full class or a long wait leads to BeginYoga. With a coach his own state ends the class,
 * without one the player's operation does. EndYoga then sends the pupils on through
 * AfterYogaPushNextSport.
 */
using static Marivos.FacilityType;

namespace Marivos;

public sealed class Gym(RoomParts parts) : Building(parts)
{
    /// <summary>In units: over the heads of the class.</summary>
    private static readonly Vector2 OverTheMats = new(0, 0.5f);

    private GymFsmImpl Director => GetFsmImpl<GymFsmImpl>()!;

    public void AddYogaView()
    {
        // The length is looked up under the number of the coach's yoga state, the key his own
        // class uses too.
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

    private static readonly Occupation[] Machines =
    [
        new(GymRunningMachine, VisitorFSMState.RunningMachine),
        new(GymWeightlifting, VisitorFSMState.Weightlifting),
        new(GymSpinning, VisitorFSMState.Spinning),
    ];

    private readonly Gathering _class = new(YogaTimeOut);
    private GymnasiumCoach? _coach;

    /// <summary>The class waits for the player to lead it, or the player is leading.</summary>
    private bool _isBusying;

    private bool IsClassFull => _class.Seated.Count == GetFacilityCount();

    public int GetFacilityCount() => gym.FindFacilityCount(GymYoga);

    public override int Capacity() => GetFacilityCount();

    /// <summary>
    /// Some may wait in line: with 6 mats and an EnterLineUpCount of 4, a guest is let in at a
    /// count of 9 but not at 10.
    /// </summary>
    public override bool CanEnter() => Visitors.Count < Capacity() + gym.EnterLineUpCount;

    /// <summary>Nobody comes in during a class.</summary>
    public bool IsBusy() => _isBusying || _coach?.Data.Status == PersonStatus.Busy;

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
        // IsBusy is asked first, so that a guest refused for a running class does not take hold of
        // a mat.
        if (IsBusy() || Take(GymYoga, visitor) is not { } mat)
            return false;
        _class.Expect(visitor);
        ComeIn(visitor, isLineUp, Visit(mat, VisitorFSMState.Yoga));
        return true;
    }

    /// <summary>The guest stands on the mat.</summary>
    public void AddVisitorToYogaList(Visitor visitor)
    {
        _class.Seat(visitor);
        // With a coach the check for a full class waits until his greeting ends, in
        // CheckYogaStart. Without one, _isBusying keeps a guest who fills the last mat after the
        // timeout from raising a second request.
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

    /// <summary>The class has waited long enough.</summary>
    public void ForceBeginTexas()
    {
        // OnUpdate calls this on each update for as long as HasWaitedEnough holds, so a class that
        // is running or already offered to the player has to be skipped here.
        if (IsBusy())
            return;
        if (_coach != null)
            BeginYoga();
        else
            AskThePlayer();
    }

    public void BeginYoga()
    {
        foreach (Visitor pupil in _class.Seated)
            pupil.Tell(VisitorFSMMsg.StartYoga);
        _coach?.Do(new TaskInfo(CoachFSMstate.Yoga, GymnasiumCoach.Lead));
    }

    public void EndYoga()
    {
        // The coach goes first: IsBusy reads his status, and each pupil told below frees a mat and
        // calls on the waiting line.
        ResetCoachIdle();
        foreach (Visitor pupil in _class.Release())
            pupil.Tell(VisitorFSMMsg.EndYoga);
    }

    public void ResetCoachIdle() => _coach?.SwitchIdleState();

    public void AfterYogaPushNextSport(Visitor visitor)
    {
        // The pattern fails on null, so a guest who finds no free machine goes to rest. Nothing
        // comes between AnyFree and Take, hence the place is still free.
        if (AnyFree(Machines) is var (place, sport))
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

    /// <summary>A new coach lets go the class that was the player's: first, so that the line finds the mats free.</summary>
    public override void ContinueToRun()
    {
        if (_coach != null)
            CompleteAll(OperationType.Yoga);
        base.ContinueToRun();
    }

    public override void OnUpdate(float deltaTime, float speedUpDeltaTime)
    {
        base.OnUpdate(deltaTime, speedUpDeltaTime);
        _class.Wait(speedUpDeltaTime);
        if (_class.HasWaitedEnough)
            ForceBeginTexas();
    }

    public override void RemoveVisitor(Visitor visitor)
    {
        base.RemoveVisitor(visitor);
        // A guest who is gone must neither count towards a full class nor be sent its messages.
        _class.Remove(visitor);
    }

    public override void ResetStatus()
    {
        base.ResetStatus();
        _class.Clear();
        _isBusying = false;
    }

    private void AskThePlayer()
    {
        gym.AddYogaView();
        _isBusying = true;
    }
}
