namespace Marivos;

/// <summary>A room where one pays first, and then sits down with others to see a show.</summary>
public abstract class Theatre(RoomParts parts) : Building(parts)
{
    public void AddCleanView() =>
        AddOperationView(
            OperationType.Clean,
            FsmImpl!.CaluBehaviorTime((int)CleanFSMstate.CinemaClean),
            operationP!.WorldPlace,
            FsmImpl,
            null
        );

    protected override void SubActivateEmployee(EmployeeSaveData eData, Employee employee)
    {
        if (employee is Cleaner cleaner)
            GetFsmImpl<TheatreFsmImpl>()!.AddCleaner(cleaner);
        else if (employee is Cashier cashier)
            FsmImpl!.AddCashier(cashier);
    }
}

/// <summary>Sells a ticket for each seat, begins the show when the audience has gathered, and has the hall cleaned before the next.</summary>
/// <param name="seats">The kind of place that the audience sits on.</param>
/// <param name="cleanedAt">The marker where the cleaner mops.</param>
/// <param name="timeOut">How long a hall that is not full waits for more guests, in seconds.</param>
public abstract class TheatreFsmImpl(Theatre theatre, FacilityType seats, string cleanedAt, float timeOut) : BuildingFsmImpl(theatre)
{
    private readonly Gathering _audience = new(timeOut);
    private Cleaner? _cleaner;

    /// <summary>The hall waits for the player to clean it.</summary>
    private bool _isCleaning;

    public abstract bool IsPlaying { get; }

    /// <summary>The hall is being cleaned, or waits for it.</summary>
    public bool IsBusy() => _isCleaning || _cleaner?.Data.Status == PersonStatus.Busy;

    public override int Capacity() => theatre.FindFacilityCount(seats);

    public override bool CanEnter() => !IsPlaying && !IsBusy() && Visitors.Count < Capacity();

    public void AddCleaner(Cleaner cleaner)
    {
        _cleaner = cleaner;
        cleaner.Follow(this, CleanFSMstate.Idle, new CleanerIdleState(cleaner), new CleanerCinemaCleanState(cleaner));
    }

    public override bool HadEmployee(EmployeeType type) => type == EmployeeType.Cleaner ? _cleaner != null : base.HadEmployee(type);

    /// <summary>The line for tickets stands inside.</summary>
    protected override void SetOut(Visitor visitor)
    {
        _audience.Expect(visitor);
        EnterIntoBuilding(visitor, true);
    }

    public override bool TryToConsume(Visitor visitor, bool isLineUp)
    {
        if (Take(FacilityType.BuyTicketPoint, visitor) is not { } desk)
            return false;
        visitor.Do(new TaskInfo(VisitorFSMState.PayTheBill) { Target = desk });
        return true;
    }

    public override void CompletePayment(Visitor visitor, int coin, bool isManual)
    {
        SettleAccounts(visitor, coin, isManual);
        Free(visitor.FirstTask().Target);
        NotiVisitorLineUp();
        if (Take(seats, visitor) is { } seat)
        {
            ShowToSeat(visitor, seat);
            return;
        }
        // The plain way out: this guest has never been in the hall.
        _audience.Remove(visitor);
        base.VisitorToExit(visitor);
    }

    /// <summary>A guest has sat down.</summary>
    public void CheckToBegin(Visitor visitor)
    {
        _audience.Seat(visitor);
        if (_audience.Seated.Count >= Capacity())
            BeginShow(_audience.Release());
    }

    /// <summary>The first who leaves starts the cleaning.</summary>
    public void HandleClean()
    {
        if (IsBusy())
            return;
        if (_cleaner != null)
        {
            _cleaner.Do(new TaskInfo(CleanFSMstate.CinemaClean) { Target = theatre.FindTrigger(cleanedAt) });
            return;
        }
        _isCleaning = true;
        theatre.AddCleanView();
    }

    public override void HandleOperationComplete(ManualOperationView view, TaskInfo? task) => _isCleaning = false;

    public override void ContinueToRun()
    {
        base.ContinueToRun();
        if (_cleaner != null)
            CompleteAll(OperationType.Clean);
    }

    public override void OnUpdate(float deltaTime, float speedUpDeltaTime)
    {
        base.OnUpdate(deltaTime, speedUpDeltaTime);
        _audience.Wait(speedUpDeltaTime);
        if (_audience.HasWaitedEnough && !IsBusy())
            BeginShow(_audience.Release());
    }

    public override void RemoveVisitor(Visitor visitor)
    {
        base.RemoveVisitor(visitor);
        _audience.Remove(visitor);
    }

    public override void ResetStatus()
    {
        base.ResetStatus();
        _audience.Clear();
        _isCleaning = false;
    }

    /// <summary>From the ticket desk to the seat that is kept for the guest.</summary>
    protected abstract void ShowToSeat(Visitor visitor, BITrigger seat);

    protected abstract void BeginShow(Visitor[] audience);
}
