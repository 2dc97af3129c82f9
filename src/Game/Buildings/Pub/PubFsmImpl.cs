/*
 * Directs the pub's guests, waiter and singer. A guest sits down and orders, either through the
 * waiter's list or by hand of the player, and both ways end in AddVisitorDrink, which gives the
 * guest the task of drinking. After that the guest clears the table and goes to pay. Orders wait
 * in one list, and the waiter's status decides whether he may take the next, so it has to be Idle
 * before WaiterAcceptTask is called. The singer's songs run beside all this and only affect how
 * some guests drink.
 */
namespace Marivos;

/// <summary>There is no kitchen: as soon as waiter or player has taken the order, the drink is there.</summary>
public sealed class PubFsmImpl(Pub pub) : BuildingFsmImpl(pub), IDirectsWaiters
{
    /// <summary>
    /// Orders not yet handed out, oldest first. The one the waiter is working on is no longer in
    /// here.
    /// </summary>
    private readonly List<TaskInfo> _waiterCacheTasks = [];
    private RestaurantWaiter? _waiter;
    private Singer? _singer;

    public override int Capacity() => pub.FindFacilityCount(FacilityType.PubDrink);

    /// <summary>
    /// Those in line count as visitors too: with 10 places and a line of 4, the 14th still gets in
    /// and the 15th doesn't.
    /// </summary>
    public override bool CanEnter() => Visitors.Count < Capacity() + pub.EnterLineUpCount;

    protected override FSMState[] MakeStates(Visitor visitor) => [new VisitorPubDrinkState(visitor)];

    public override bool TryToConsume(Visitor visitor, bool isLineUp)
    {
        if (Take(FacilityType.PubDrink, visitor) is not { } place)
            return false;
        // This visit only seats the guest and places the order. Drinking is a second task in the
        // same state, with another message.
        ComeIn(visitor, isLineUp, Visit(place, VisitorFSMState.Drink_Pub, VisitorFSMMsg.PubSitDownMsg));
        return true;
    }

    public override bool HadEmployee(EmployeeType type) =>
        type switch
        {
            EmployeeType.Waiter => _waiter != null,
            EmployeeType.Singer => _singer != null,
            _ => base.HadEmployee(type),
        };

    public void AddWaiter(RestaurantWaiter waiter)
    {
        _waiter = waiter;
        waiter.Follow(
            this,
            WaiterFSMState.Idle,
            new WaiterIdleState(waiter),
            new WaiterWalkState(waiter),
            new WaiterOrderDrinkPubState(waiter)
        );
    }

    public void AddSinger(Singer singer)
    {
        _singer = singer;
        singer.Follow(this, SingerFSMstate.Front_sing, new SingerSingState(singer));
        // Starts her at once; without this she would stand idle until the next reset of the pub.
        AddSingerSingTask();
    }

    /// <summary>Her three songs, from the first.</summary>
    public void AddSingerSingTask() =>
        _singer?.Do(
            new TaskInfo(SingerFSMstate.Front_sing, SingerFSMMsg.SingMsg),
            new TaskInfo(SingerFSMstate.Front_sing, SingerFSMMsg.Swinging),
            new TaskInfo(SingerFSMstate.Front_sing, SingerFSMMsg.Wave)
        );

    /// <summary>
    /// The place is read from the guest's first task, so this may only be called while the guest is
    /// busy with the visit to that place.
    /// </summary>
    public override void CallWaiter(Visitor visitor) => AddWaiterOrderTask(visitor, visitor.FirstTask().Target!);

    public override void CompleteOrder(Visitor visitor) => VisitorManualToDrink(visitor, visitor.FirstTask().Target!);

    public void AddWaiterOrderTask(Visitor visitor, BITrigger place)
    {
        _waiterCacheTasks.Add(
            new TaskInfo(WaiterFSMState.OrderDrinkPub, RestaurantWaiter.TakeDrinkOrder) { Target = place, Visitor = visitor }
        );
        WaiterAcceptTask();
    }

    public void VisitorManualToDrink(Visitor visitor, BITrigger place)
    {
        // The player was faster, so the order is struck from the list; otherwise the waiter would
        // still come for it.
        _waiterCacheTasks.RemoveAll(order => order.Target == place);
        AddVisitorDrink(visitor, place);
    }

    public static void AddVisitorDrink(Visitor visitor, BITrigger place) =>
        visitor.Do(new TaskInfo(VisitorFSMState.Drink_Pub, VisitorFSMMsg.PubOderDrinkMsg) { Target = place });

    /// <summary>Hands the oldest order to the waiter, if he is free; also on his way back to the post.</summary>
    public void WaiterAcceptTask()
    {
        // Without a waiter, with a busy one or with an empty list this does nothing, so it can be
        // called whenever something may have changed.
        if (_waiter is not { Data.Status: PersonStatus.Idle } || _waiterCacheTasks is not [var order, ..])
            return;
        _waiterCacheTasks.RemoveAt(0);
        // Order and status are settled before he sets out, so a further call finds him busy and
        // the order gone.
        _waiter.Data.Status = PersonStatus.Busy;
        _waiter.Do(order);
    }

    public void WaiterNextAction(RestaurantWaiter waiter)
    {
        // The waiter must be Idle here, or WaiterAcceptTask would leave him without a task.
        if (_waiterCacheTasks.Count > 0)
            WaiterAcceptTask();
        else
            waiter.Do(new TaskInfo(WaiterFSMState.Walk, RestaurantWaiter.GoBack));
    }

    public override void ContinueToRun()
    {
        base.ContinueToRun();
        // Orders may have piled up, and nothing else would hand them out until a new one came in.
        WaiterAcceptTask();
    }

    public override void ResetStatus()
    {
        base.ResetStatus();
        _waiterCacheTasks.Clear();
    }
}

/// <summary>Sits down and asks for a drink; when that has come, drinks it and goes to pay.</summary>
public sealed class VisitorPubDrinkState(Visitor visitor)
    : VisitorStayState(visitor, VisitorFSMState.Drink_Pub, VisitorFSMMsg.PubOderDrinkMsg)
{
    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        // The drinking message is left to the base state, which goes on to Settle. Only sitting
        // down is handled here.
        if (cmd != VisitorFSMMsg.PubSitDownMsg)
            return;
        Visitor.SitOn(Spot);
        // With a waiter the order goes on his list; without one the guest waits for the player to
        // take it.
        if (FsmImpl.HadEmployee(EmployeeType.Waiter))
            FsmImpl.CallWaiter(Visitor);
        else
            FsmImpl.VisitorToManualState(Visitor, VisitorManualType.OrderPubDrink);
    }

    protected override void Settle()
    {
        // Only guests with an even id raise the glass, and only if there is a singer. Guest 6
        // toasts her, guest 7 keeps to the juice.
        bool singsAlong = FsmImpl.HadEmployee(EmployeeType.Singer) && Visitor.Info.Id % 2 == 0;
        Visitor.SitOn(Spot, singsAlong ? "toast" : "juice");
        Spot.PutOnTable(((Pub)Building).Menu, Visitor.Info.Id);
    }

    protected override void GoOn()
    {
        // The glass goes while the guest still holds the spot, so the next one finds the table
        // empty.
        Spot.ClearTable();
        FsmImpl.VisitorPrepareToPay(Visitor);
    }
}

public sealed class WaiterOrderDrinkPubState(RestaurantWaiter waiter)
    : EmployeeFSMState(waiter, WaiterFSMState.OrderDrinkPub, RestaurantWaiter.TakeDrinkOrder)
{
    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        // Skipping ends the order the same way as the full working time does, so the guest still
        // gets the drink.
        if (cmd == CommonFSMMsg.Skip)
            ToExit();
    }

    protected override void Begin(TaskInfo task)
    {
        waiter.ShowFood(true);
        waiter.Walk(task.Target!, TakeOrder);

        void TakeOrder()
        {
            waiter.ShowFood(false);
            waiter.Face(task.Target!.StandDirA, "drinks");
            // The work starts only on arrival, so the walk isn't part of the order time.
            PerformDelay(waiter.CaluBehaviorTimeByWorkTime(FsmImpl.CaluOrderTime()), ToExit, waiter.SetWorkProgress);
        }
    }

    private void ToExit()
    {
        // The order is still his first task at this point, and guest and place are read from it.
        // With no task left there is nothing to finish.
        if (waiter.Data.TaskInfos is not [var order, ..])
            return;
        var director = (PubFsmImpl)FsmImpl;
        waiter.ShowFood(false);
        waiter.HideProgress(true);
        // Has to come before WaiterNextAction, since a busy waiter is given no order.
        waiter.Data.Status = PersonStatus.Idle;
        // A guest whom the pub no longer holds gets no drink, but the waiter goes on to his next
        // order all the same.
        if (director.Holds(order.Visitor))
            PubFsmImpl.AddVisitorDrink(order.Visitor, order.Target!);
        director.WaiterNextAction(waiter);
    }
}
