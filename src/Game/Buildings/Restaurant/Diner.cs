/*
 * Takes a guest from the chair to the cash desk in two states. An order goes to the waiters' list
 * or becomes a button for the player, and the meal begins once the director's VisitorToEat gives
 * the guest the eating task. After the meal the guest clears the table, frees the chair and leaves
 * it to pay.
 */
namespace Marivos;

/// <summary>Sits down and asks for somebody to take the order. It ends when the director says that the meal is there.</summary>
public sealed class VisitorOrderState(Visitor visitor) : TouristFSMState(visitor, VisitorFSMState.OrderFood)
{
    protected override void Begin(TaskInfo task)
    {
        Visitor.SitOn(task.Target!);
        Resume();
    }

    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        if (cmd == VisitorFSMMsg.Resume)
            Resume();
    }

    /// <summary>
    /// Looks at the staff anew on each call, so a guest who is resumed after a waiter was hired no
    /// longer needs the player's tap.
    /// </summary>
    public override void Resume()
    {
        if (FsmImpl.HadEmployee(EmployeeType.Waiter))
            FsmImpl.CallWaiter(Visitor);
        else
            FsmImpl.VisitorToManualState(Visitor, VisitorManualType.Order);
    }
}

/// <summary>Eats, gets up and goes to pay.</summary>
public sealed class VisitorEatState(Visitor visitor) : TouristFSMState(visitor, VisitorFSMState.Eat)
{
    private const float GuidedSeconds = 2;

    private RestaurantFsmImpl Director => (RestaurantFsmImpl)FsmImpl;

    protected override void Begin(TaskInfo task)
    {
        BITrigger chair = task.Target!;
        Visitor.Face(chair.Relates[0].StandDirA, Director.Meal.Eating);
        Director.Restaurant.PutDown(chair, chair);
        float seconds = Director.IsGuided ? GuidedSeconds : Director.CaluBehaviorTime(Director.Meal.Time);
        Visitor.Get<EventManager>().VisitorTipEvent(Visitor, Start);

        void Start() => PerformDelay(seconds, () => ToPay(chair));
    }

    private void ToPay(BITrigger chair)
    {
        Director.HideFood(chair.CustomId);
        Director.Free(chair);
        Visitor.GetUp();
        Director.VisitorPrepareToPay(Visitor);
    }
}
