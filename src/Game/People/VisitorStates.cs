/*
 * Covers guests on the move: walking, queueing, changing decks, paying, leaving and climbing. In
 * most of these states Begin starts Visitor.Walk with the task's goal, and the arrival callback
 * does the real work. The lift state instead waits for messages and moves the guest itself through
 * PerformDelay. Walks, deck changes and climbs end in Visitor.NextTask, while payment and exit are
 * handed to FsmImpl.
 */
using static Marivos.VisitorAnimState;

namespace Marivos;

/// <summary>Stands, until the deck's director has decided.</summary>
public sealed class VisitorIdleState(Visitor visitor) : TouristFSMState(visitor, VisitorFSMState.Idle);

/// <summary>Goes to a place, then on to the next task.</summary>
public sealed class VisitorWalkState(Visitor visitor) : TouristFSMState(visitor, VisitorFSMState.Walk)
{
    private TaskInfo _task = null!;

    /// <summary>
    /// One delegate serves all walks of this state, so the task reaches Arrive through the field
    /// and not through a closure.
    /// </summary>
    private Action OnArrival => field ??= Arrive;

    protected override void Begin(TaskInfo task)
    {
        _task = task;
        // Only a walk to a bare position is given the task's direction.
        if (task.Target is { } target)
            Visitor.Walk(target, OnArrival, task.WalkStopAnim);
        else
            Visitor.Walk(task.TarPos, OnArrival, task.Dir, task.WalkStopAnim);
    }

    private void Arrive()
    {
        TaskInfo done = _task; // the next task may be a walk too
        if (done.EnterBuilding)
            FsmImpl.StepInside(Visitor);
        // Comes after StepInside, so a guest who enters a building is inside before the next task
        // is asked for.
        Visitor.NextTask();
        done.CompleteCb?.Invoke();
    }
}

/// <summary>Goes to a place in a line, and waits there for the director.</summary>
public sealed class VisitorLineUpState(Visitor visitor) : TouristFSMState(visitor, VisitorFSMState.LineUp, VisitorFSMMsg.LineUp)
{
    protected override void Begin(TaskInfo task) =>
        Visitor.Walk(
            task.Target!,
            () =>
            {
                Visitor.ShowLineUpExpression();
                // NextTask is not called here: the list is closed, and new tasks must come from
                // outside.
                Visitor.CompleteAllTask();
            }
        );
}

/// <summary>Goes to the stairs, and is at once at those of another deck.</summary>
public sealed class VisitorConvertFloorState(Visitor visitor) : TouristFSMState(visitor, VisitorFSMState.ConvertFloor)
{
    protected override void Begin(TaskInfo task)
    {
        int floor = Visitor.Data.Floor;
        Visitor.Walk(MarivosManager.I.GetLocPosInDeck(floor, FloorManager.GetConvertPoint(floor)), Arrive);

        // The order matters: the place changes between Leave and Join, and the view follows only
        // once the guest has the new floor. It follows only a guest who is being focused and
        // followed.
        void Arrive()
        {
            StrollPoint stairs = FloorManager.GetConvertPoint(task.TarFloorId);
            Visitor.Leave();
            Visitor.WorldPlace = stairs.ToWorld();
            Visitor.Join(task.TarFloorId);
            Visitor.SetFloor(task.TarFloorId);
            if (MarivosManager.I.IsFocusingVisitor && Visitor.Data.IsFollowing)
                FloorManager.ChangeFloor(task.TarFloorId, true);
            Visitor.PlayIdleAnimation(stairs.PersonDir);
            Visitor.NextTask();
        }
    }
}

/// <summary>Goes to the cash desk and pays there: to the cashier, or else to the player.</summary>
public sealed class VisitorPayState(Visitor visitor) : TouristFSMState(visitor, VisitorFSMState.PayTheBill)
{
    /// <summary>
    /// Worked out when the walk begins and kept, so the cashier and the later CompletePay message
    /// use the same sum.
    /// </summary>
    private int _coin;

    protected override void Begin(TaskInfo task)
    {
        _coin = FsmImpl.CaluEarning(Visitor);
        Visitor.Walk(
            task.Target!,
            () =>
            {
                // Asked on arrival and not at the start, since the answer may change during the
                // walk.
                if (FsmImpl.CanAutoPay())
                    FsmImpl.CashierToSettlement(Visitor, _coin);
                else
                    FsmImpl.VisitorToManualState(Visitor, VisitorManualType.Pay);
            }
        );
    }

    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        if (cmd == VisitorFSMMsg.CompletePay)
            FsmImpl.CompletePayment(Visitor, _coin, isManual: false);
    }
}

/// <summary>
/// Hands the guest to FsmImpl.VisitorExit on arrival and asks for no next task. An exit's world
/// position is first turned into the parent's coordinates, so the guest needs a parent then; TarPos
/// is used as it is.
/// </summary>
public sealed class VisitorExitState(Visitor visitor) : TouristFSMState(visitor, VisitorFSMState.Exit)
{
    protected override void Begin(TaskInfo task) =>
        Visitor.Walk(task.Target is { } exit ? Visitor.Parent!.ToLocal(exit.StandAPos) : task.TarPos, () => FsmImpl.VisitorExit(Visitor));
}

/// <summary>Moves in a straight line, where no way is looked for: on an escalator, on the stairs of a suite.</summary>
public sealed class VisitorLiftState(Visitor visitor) : TouristFSMState(visitor, VisitorFSMState.Lift)
{
    /// <summary>From these levels on, the stairs move by themselves.</summary>
    public const int RidesUpFrom = 4;
    /// <summary>
    /// One level later than upwards: at level 4 a guest stands still going up but walks going down,
    /// and at 5 stands both ways.
    /// </summary>
    public const int RidesDownFrom = 5;

    private const float RideSeconds = 5.6f;

    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        switch (cmd, datas)
        {
            case (VisitorFSMMsg.LiftUp, [TaskInfo task]):
                Visitor.Face(task.Dir, Building.Data.Level < RidesUpFrom ? "walk" : "idle");
                Climb(task, RideSeconds);
                break;
            case (VisitorFSMMsg.LiftDown, [TaskInfo task]):
                Visitor.Face(task.Dir, Building.Data.Level < RidesDownFrom ? "walk" : "idle");
                Climb(task, RideSeconds);
                break;
            case (VisitorFSMMsg.ClimbStairsMsg, [TaskInfo task]):
                Visitor.Leave();
                Visitor.Face(task.Dir, Back_walk, Front_walk);
                Climb(task, task.MoveCostTime);
                break;
            // Stops the climb under way, so that it doesn't go on to NextTask.
            case (VisitorFSMMsg.ForceExit, _):
                CancelPerformDelay();
                break;
        }
    }

    /// <summary>
    /// Start values are read once, so the movement stays linear: from height 0 to 3, a share of 0.5
    /// gives 1.5. Depth is taken from the new place, hence after it is set.
    /// </summary>
    private void Climb(TaskInfo task, float seconds)
    {
        Vector2 from = Visitor.Place;
        float below = Visitor.Elevation;
        PerformDelay(
            seconds,
            Visitor.NextTask,
            share =>
            {
                Visitor.Place = Vector2.Lerp(from, task.TarPos, share);
                Visitor.StandAtHeight(float.Lerp(below, task.Elevation, share));
                Visitor.Z = Building.DepthAt(Visitor.Place);
            }
        );
    }
}
