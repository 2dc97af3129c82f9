/*
 * Leads a waiter through his jobs as a chain of states, fed from the director's list. An order job
 * takes him to the chair and ends by putting the dish on the chef's list; a fetch job takes him to
 * the counter and runs on into serving, which sets the guest eating. Then WaiterNextAction gives
 * him the next job where he stands, or sends him back to his post. His status turns busy when a
 * job is handed out and idle again on entering the idle state, so FindIdleWaiters passes over him
 * in between.
 */
namespace Marivos;

/// <summary>The four last only name how long the player takes to carry a dish in each kind of restaurant.</summary>
public enum WaiterFSMState
{
    Idle = 2000,
    Walk = 2001,
    OrderFood = 2002,
    TakeFood = 2003,
    Serving = 2004,
    OrderDrinkPub = 2005,
    TakeFood_Restaurant = 9084,
    TakeFood_FruitJuiceShop = 9085,
    TakeFood_PetHouse = 9086,
    TakeFood_WestRestaurant = 9087,
}

/// <summary>The director of a restaurant or of the pub.</summary>
public interface IDirectsWaiters
{
    /// <summary>The next job, or else back to the post.</summary>
    void WaiterNextAction(RestaurantWaiter waiter);
}

/// <summary>Takes orders and carries dishes.</summary>
public sealed class RestaurantWaiter : Employee
{
    public const int AskForWork = 0;
    public const int TakeOrder = 2;
    public const int Fetch = 3;
    public const int Serve = 4;
    public const int Served = 5;
    public const int GoBack = 6;
    public const int TakeDrinkOrder = 7;
    public const string Front_Food_SlotName = "panzi";

    /// <summary>The tray, with one of the two on it.</summary>
    public required Node foodFollower { get; init; }
    public required Node foodItem { get; init; }
    public required Node drinkItem { get; init; }

    /// <summary>Only for the states of a restaurant.</summary>
    public RestaurantFsmImpl Director => (RestaurantFsmImpl)FsmImpl!;

    protected override OperationType Operation => OperationType.Order;
    protected override (Enum, int)? Rest => (WaiterFSMState.Idle, AskForWork);

    public override void Init(EmployeeSaveData eData, PersonData personData, Node buildingContainer)
    {
        base.Init(eData, personData, buildingContainer);
        // Chosen once for the building, so a pet house shows the food item; ShowFood later only
        // shows or hides the tray.
        drinkItem.Active = personData.BuildingType is BuildingType.FruitJuiceShop or BuildingType.Pub;
        foodItem.Active = !drinkItem.Active;
    }

    public override void ChangePlayerAnimation(PersonDir dir) => Face(dir, foodFollower.Active ? "serve" : "walk");

    public override void ResetStatus() => ShowFood(false);

    public void ShowFood(bool show)
    {
        foodFollower.Active = show;
        if (show)
            PersonSk.Stick(foodFollower, Front_Food_SlotName);
        else
            PersonSk.Unstick(foodFollower);
    }
}

public sealed class WaiterIdleState(RestaurantWaiter waiter) : EmployeeFSMState(waiter, WaiterFSMState.Idle)
{
    /// <summary>
    /// From here on FindIdleWaiters can pick him. A job that comes while he still walks back stays
    /// on the list unless a colleague is free.
    /// </summary>
    public override void OnEnter() => waiter.Data.Status = PersonStatus.Idle;

    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        if (cmd != RestaurantWaiter.AskForWork)
            return;
        // Old tasks go first, as WaiterNextAction may give him a new one at once. With an empty
        // list it does nothing, since he is in the idle state already.
        waiter.CompleteAllTask();
        ((IDirectsWaiters)FsmImpl).WaiterNextAction(waiter);
    }
}

/// <summary>Back to the post.</summary>
public sealed class WaiterWalkState(RestaurantWaiter waiter) : EmployeeFSMState(waiter, WaiterFSMState.Walk, RestaurantWaiter.GoBack)
{
    protected override void Begin(TaskInfo task) =>
        waiter.Walk(waiter.Trigger.EmployeeOriLocPos, waiter.NextTask, waiter.Trigger.EmployeeOriDir);
}

public sealed class WaiterOrderState(RestaurantWaiter waiter)
    : EmployeeFSMState(waiter, WaiterFSMState.OrderFood, RestaurantWaiter.TakeOrder)
{
    protected override void Begin(TaskInfo task) =>
        waiter.Walk(
            task.Target!,
            () =>
            {
                waiter.Face(task.Target!.StandDirA, "records");
                PerformDelay(waiter.WorkTime(FsmImpl.CaluOrderTime()), DoNext, waiter.SetWorkProgress);
            }
        );

    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        if (cmd == CommonFSMMsg.Skip)
            DoNext();
    }

    private void DoNext()
    {
        waiter.HideProgress(true);
        // Comes before CompleteTask, because the chair is read from the task in hand. With the
        // check off, the order is added even if this chair has one listed.
        waiter.Director.AddChefCookTask(waiter.FirstTask().Target!, check: false);
        waiter.CompleteTask();
        waiter.Director.WaiterNextAction(waiter);
    }
}

public sealed class WaiterTakeFoodState(RestaurantWaiter waiter) : FSMState(WaiterFSMState.TakeFood, RestaurantWaiter.Fetch)
{
    private const float PickUpSeconds = 1;

    protected override void Begin(TaskInfo task)
    {
        BITrigger point = task.Target!;
        RestaurantFsmImpl director = waiter.Director;
        waiter.Walk(waiter.Building.StandBLocPos(point), Reach, point.StandDirB);

        void Reach()
        {
            waiter.Face(point.StandDirB, "take");
            PerformDelay(PickUpSeconds, Carry);
        }

        void Carry()
        {
            // The place is freed and cleared before the chef is asked: ChefAcceptOrder needs room
            // on the counter and may put a waiting dish on this very place, which a later HideFood
            // would wipe away.
            director.Free(point);
            director.HideFood(point.CustomId);
            director.ChefAcceptOrder();
            waiter.Do(new TaskInfo(WaiterFSMState.Serving, RestaurantWaiter.Serve) { Target = director.ChairOf(task) });
        }
    }
}

public sealed class WaiterServeFoodState(RestaurantWaiter waiter) : FSMState(WaiterFSMState.Serving, RestaurantWaiter.Serve)
{
    private const float BowSeconds = 1;

    protected override void Begin(TaskInfo task)
    {
        // Shown before he sets off, because ChangePlayerAnimation chooses "serve" or "walk" by
        // whether the tray is visible.
        waiter.ShowFood(true);
        waiter.Walk(
            task.Target!,
            () =>
            {
                waiter.ShowFood(false);
                waiter.Face(task.Target!.StandDirA, "bowing");
                // Finds the guest through the chair's visitor id; if nobody is found, nothing
                // happens and the waiter carries on.
                waiter.Director.VisitorToEat(task.Target);
                waiter.Do(new TaskInfo(WaiterFSMState.Serving, RestaurantWaiter.Served));
            }
        );
    }

    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        if (cmd == RestaurantWaiter.Served)
            PerformDelay(BowSeconds, () => waiter.Director.WaiterNextAction(waiter));
    }
}
