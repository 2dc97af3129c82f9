namespace Marivos;

// The work of the waiters and of the kitchen, each first come, first served.
public partial class RestaurantFsmImpl
{
    private readonly OrderedDictionary<int, RestaurantWaiter> _waiterDic = [];
    private readonly List<TaskInfo> _waiterCacheTasks = [];
    private readonly List<TaskInfo> _chefCacheTasks = [];

    /// <summary>Done, with no room on the counter: for a moment a new chef and the player may both be cooking.</summary>
    private readonly Queue<TaskInfo> _cooked = [];
    private Chef? _chef;

    private bool HasRoomOnCounter => Restaurant.FindIdleFacilitiesCount(FacilityType.FoodPoint) > 0;

    public void AddWaiter(RestaurantWaiter waiter)
    {
        if (_waiterDic.TryAdd(waiter.EmployeeSaveData.EId, waiter))
            waiter.Follow(
                this,
                WaiterFSMState.Idle,
                new WaiterIdleState(waiter),
                new WaiterOrderState(waiter),
                new WaiterWalkState(waiter),
                new WaiterTakeFoodState(waiter),
                new WaiterServeFoodState(waiter)
            );
    }

    public void AddChef(Chef chef)
    {
        _chef = chef;
        chef.Follow(this, ChefFSMState.Idle, new ChefIdleState(chef), new ChefCookState(chef));
    }

    public void AddWaiterOrderTask(Visitor visitor, BITrigger chair)
    {
        _waiterCacheTasks.Add(new TaskInfo(WaiterFSMState.OrderFood, RestaurantWaiter.TakeOrder) { Target = chair, Visitor = visitor });
        WaiterAcceptTask();
    }

    public TaskInfo AddWaiterTakeFoodTask(BITrigger foodPoint, FacilityInfo chairInfo)
    {
        var fetch = new TaskInfo(WaiterFSMState.TakeFood, RestaurantWaiter.Fetch) { Target = foodPoint, RelateInfo = chairInfo };
        _waiterCacheTasks.Add(fetch);
        WaiterAcceptTask();
        return fetch;
    }

    public List<RestaurantWaiter> FindIdleWaiters()
    {
        List<RestaurantWaiter> idle = [];
        foreach (RestaurantWaiter waiter in _waiterDic.Values)
            if (waiter.Data.Status == PersonStatus.Idle)
                idle.Add(waiter);
        idle.Sort(static (one, other) => one.EmployeeSaveData.EId.CompareTo(other.EmployeeSaveData.EId));
        return idle;
    }

    public bool HadIdleWaiterByMark(int mark)
    {
        foreach (RestaurantWaiter waiter in _waiterDic.Values)
            if (waiter.Trigger.EmployeeMark == mark)
                return waiter.Data.Status == PersonStatus.Idle;
        return false;
    }

    /// <summary>Hands out the first job, if somebody is free. A dish goes to the waiter at its end of the counter.</summary>
    public void WaiterAcceptTask()
    {
        if (_waiterCacheTasks is not [var job, ..] || FindIdleWaiters() is not [var first, ..] idle)
            return;
        bool isDish = job.FacilityType == FacilityType.FoodPoint;
        WaiterAcceptFirstTask(idle.Find(waiter => isDish && waiter.Trigger.EmployeeMark == job.Target!.PriorityEmployeeMark) ?? first);
    }

    public void WaiterAcceptFirstTask(RestaurantWaiter waiter)
    {
        TaskInfo job = _waiterCacheTasks[0];
        _waiterCacheTasks.RemoveAt(0);
        // One who was hired a moment ago may find a dish that still has its button.
        if (Restaurant.ManualOperationViews[OperationType.TakeFood].Find(view => view.Task == job) is { } button)
        {
            RemoveTimeOutHand(button);
            Restaurant.RemoveOperationView(button);
        }
        waiter.Data.Status = PersonStatus.Busy;
        waiter.Do(job);
    }

    public void WaiterNextAction(RestaurantWaiter waiter)
    {
        if (_waiterCacheTasks.Count > 0)
            WaiterAcceptFirstTask(waiter);
        else if (!waiter.Fsm!.IsIn(WaiterFSMState.Idle))
            waiter.Do(new TaskInfo(WaiterFSMState.Walk, RestaurantWaiter.GoBack), new TaskInfo(WaiterFSMState.Idle));
    }

    /// <param name="check">Not if that chair's order waits already.</param>
    public void AddChefCookTask(BITrigger chair, bool check)
    {
        if (check && _chefCacheTasks.Exists(order => order.Target == chair))
            return;
        _chefCacheTasks.Add(new TaskInfo(ChefFSMState.Cook, Chef.Cook) { Target = chair });
        ChefAcceptOrder();
    }

    /// <summary>Whenever the kitchen may be able to go on. Nothing is begun that could not be put down.</summary>
    public void ChefAcceptOrder()
    {
        while (_cooked.Count > 0 && HasRoomOnCounter)
            SelectIdleFoodPoint(_cooked.Dequeue());
        if (_chef == null)
            CookOperation();
        else if (_chef.Data.Status == PersonStatus.Idle && NextOrder() is { } order)
        {
            _chef.Data.Status = PersonStatus.Busy;
            _chef.Do(order);
        }
    }

    /// <summary>The player cooks, one dish at a time.</summary>
    public void CookOperation()
    {
        if (Restaurant.ManualOperationViews[Restaurant.CookOperationType].Count == 0 && NextOrder() is { } order)
            AddTimeOut(OperationTimeOutType.Cook, Restaurant.AddCookView(order).TutPoint);
    }

    public static void ChefToIdle(Chef chef) => chef.Do(new TaskInfo(ChefFSMState.Idle));

    /// <summary>Puts what was cooked on the counter, near a free waiter if there is a choice.</summary>
    public void SelectIdleFoodPoint(TaskInfo task)
    {
        List<BITrigger> free =
        [
            .. Restaurant.FindIdleFacilities(FacilityType.FoodPoint).Select(place => Restaurant.FindTrigger(place.Id)!),
        ];
        if (free.Count == 0)
        {
            _cooked.Enqueue(task);
            return;
        }
        BITrigger point = free.Find(place => _waiterDic.Count > 1 && HadIdleWaiterByMark(place.PriorityEmployeeMark)) ?? free[0];
        Restaurant.FindFacilityData(point)!.Status = FacilityStatus.Busy;
        TaskInfo fetch = AddWaiterTakeFoodTask(point, new FacilityInfo(task.FacilityType, task.CustomId));
        if (Restaurant.DisplayFood(fetch, showManualView: _waiterDic.Count == 0) is { } button)
            AddTimeOut(OperationTimeOutType.TakeFood, button.TutPoint);
    }

    /// <summary>The player has carried the dish.</summary>
    public void TakeFood(TaskInfo task)
    {
        _waiterCacheTasks.Remove(task);
        HideFood(task.CustomId);
        Free(task.Target);
        VisitorToEat(ChairOf(task));
        ChefAcceptOrder();
    }

    public void HideFood(string customId) => Restaurant.HideFood(customId);

    public BITrigger ChairOf(TaskInfo fetch) => Restaurant.FindTrigger(fetch.RelateInfo!.CustomId)!;

    private TaskInfo? NextOrder()
    {
        if (_chefCacheTasks is not [var order, ..] || !HasRoomOnCounter)
            return null;
        _chefCacheTasks.RemoveAt(0);
        return order;
    }
}
