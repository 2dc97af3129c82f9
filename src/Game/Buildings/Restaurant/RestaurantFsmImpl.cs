namespace Marivos;

/// <summary>
/// Seats the guests and keeps two lists of work, the waiters' and the chef's. What nobody is hired for becomes a button for the
/// player. A meal goes: chair, order, stove, counter, table, cash desk.
/// </summary>
public partial class RestaurantFsmImpl(Restaurant restaurant) : BuildingFsmImpl(restaurant), IDirectsWaiters
{
    public virtual Meal Meal { get; } = new(VisitorFSMState.Eat, "food", "meal", PersonDir.LeftUp);

    public Restaurant Restaurant => restaurant;

    public override int Capacity() => restaurant.FindFacilityCount(FacilityType.DiningChair);

    /// <summary>One place is kept for the guest with whom a new player learns to serve.</summary>
    public override bool CanEnter() =>
        Visitors.Count < restaurant.EnterLineUpCount + Capacity() - (Save.IsManualOperationComplete() ? 0 : 1);

    protected override FSMState[] MakeStates(Visitor visitor) => [new VisitorOrderState(visitor), new VisitorEatState(visitor)];

    public override bool TryToConsume(Visitor visitor, bool isLineUp)
    {
        if (!Save.IsManualOperationComplete() && !visitor.Info.TutorialMark || Take(FacilityType.DiningChair, visitor) is not { } chair)
            return false;
        visitor.Data.UsingFacilityId = chair.CustomId;
        ComeIn(visitor, isLineUp, Visit(chair, VisitorFSMState.OrderFood));
        return true;
    }

    public override bool HadEmployee(EmployeeType type) =>
        type switch
        {
            EmployeeType.Waiter => _waiterDic.Count > 0,
            EmployeeType.Chef => _chef != null,
            _ => base.HadEmployee(type),
        };

    public override void CallWaiter(Visitor visitor) => AddWaiterOrderTask(visitor, visitor.FirstTask().Target!);

    public override void CompleteOrder(Visitor visitor) => AddChefCookTask(visitor.FirstTask().Target!, check: true);

    public override void StartOperation(ManualOperationView view)
    {
        if (view.OperationType == OperationType.TakeFood)
            _waiterCacheTasks.Remove(view.Task!);
        RemoveTimeOutHand(view);
    }

    public override void HandleOperationComplete(ManualOperationView view, TaskInfo? task)
    {
        // First: the next job may be shown by this very view.
        RemoveTimeOutHand(view);
        if (view.OperationType == OperationType.TakeFood)
            TakeFood(task!);
        else
        {
            SelectIdleFoodPoint(task!);
            ChefAcceptOrder();
        }
    }

    /// <summary>What waited for the player's tap is done for free where somebody has been hired for it.</summary>
    public override void ContinueToRun()
    {
        // Before any work is handed out, or a waiter would fetch a dish that is on the table already.
        if (HadEmployee(EmployeeType.Waiter))
            CompleteAll(OperationType.TakeFood);
        base.ContinueToRun();
        if (HadEmployee(EmployeeType.Chef))
            CompleteAll(restaurant.CookOperationType);
        ChefAcceptOrder();
        for (int i = 0; i < _waiterDic.Count; i++)
            WaiterAcceptTask();
    }

    public override void ResetStatus()
    {
        base.ResetStatus();
        _waiterCacheTasks.Clear();
        _chefCacheTasks.Clear();
        _cooked.Clear();
        ForgetTimeOuts();
    }

    /// <summary>The meal is on the table.</summary>
    public void VisitorToEat(BITrigger chair)
    {
        if (Visitors.GetValueOrDefault(restaurant.FindFacilityData(chair)?.VisitorID ?? FacilityData.Nobody) is { } guest)
            guest.Do(new TaskInfo(VisitorFSMState.Eat) { Target = chair });
    }
}
