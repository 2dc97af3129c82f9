namespace Marivos;

/// <summary>A restaurant where one serves oneself.</summary>
public sealed class Buffet(RoomParts parts) : Building(parts)
{
    public const string CustomId_IceCream1 = "F_IceCream1";
    public const string CustomId_IceCream2 = "F_IceCream2";
    public const string CustomId_IceCreamMachine = "IceCreamMachine";
    public const string CustomId_IceCream_Style2 = "IceCreamMachine-Style2";
    public const string CustomId_Drinks1 = "F_Drinks1";
    public const string CustomId_Drinks2 = "F_Drinks2";
    public const string CustomId_BeverageMachine = "BeverageMachine";
    public const string CustomId_BeverageMachine_Style1_a = "BeverageMachine-Style1_a";
    public const string CustomId_BeverageMachine_Style2_a = "BeverageMachine-Style2_a";
    public const string CustomId_BeverageMachine_Style2_b = "BeverageMachine-Style2_b";
    public const string CustomId_BeverageMachine_Style3 = "BeverageMachine-Style3";

    /// <summary>In units: the button for cleaning hangs over the back of the chair.</summary>
    private static readonly Vector2 OverTheChair = new(0, 0.4f);

    /// <summary>Where guests stand at the small ice-cream machine.</summary>
    private static readonly (Vector2 First, Vector2 Second) IceCreamPlaces = (new(0.57f, 1.41f), new(-0.5f, 0.73f));

    /// <summary>The same at each size of the drinks machine but the last. The largest comes first: smaller ones stay unlocked.</summary>
    private static readonly (string Style, Vector2 First, Vector2 Second)[] DrinksPlaces =
    [
        (CustomId_BeverageMachine_Style2_b, new(0.155f, -0.063f), new(1.744f, 0.947f)),
        (CustomId_BeverageMachine_Style2_a, new(0.155f, -0.063f), new(1.241f, 1.134f)),
        (CustomId_BeverageMachine_Style1_a, new(-0.315f, 0.124f), new(1.241f, 1.134f)),
    ];

    public required IReadOnlyList<Picture> Menu { get; init; }
    public required Picture UsedPlate { get; init; }

    private BuffetFsmImpl Director => GetFsmImpl<BuffetFsmImpl>()!;

    public override void DisplayDIYItem(BITrigger fTrigger, int orderId)
    {
        base.DisplayDIYItem(fTrigger, orderId);
        if (fTrigger.CustomId == CustomId_IceCreamMachine && !DidItemUnlocked(CustomId_IceCream_Style2))
        {
            MoveCounter(CustomId_IceCream1, IceCreamPlaces.First);
            MoveCounter(CustomId_IceCream2, IceCreamPlaces.Second);
        }
        else if (fTrigger.CustomId == CustomId_BeverageMachine && !DidItemUnlocked(CustomId_BeverageMachine_Style3))
            MoveDrinks();
    }

    /// <param name="pos">Of the seat, in the world.</param>
    public void AddCleanView(Vector2 pos, TaskInfo task)
    {
        float seconds = Director.CaluBehaviorTime((int)CleanFSMstate.BuffetClean);
        AddOperationView(OperationType.Clean, seconds, pos + OverTheChair, Director, task);
    }

    public override void ResetStatus()
    {
        base.ResetStatus();
        foreach (BITrigger chair in FindTriggers(FacilityType.BuffetChair))
            chair.ClearTable();
    }

    protected override void SetUp() => FsmImpl = new BuffetFsmImpl(this);

    protected override void SubActivateEmployee(EmployeeSaveData eData, Employee employee)
    {
        if (employee is Cashier cashier)
            Director.AddCashier(cashier);
        else if (employee is Cleaner cleaner)
            Director.AddCleaner(cleaner);
    }

    /// <summary>Nothing moves while the room has no machine yet.</summary>
    private void MoveDrinks()
    {
        foreach ((string style, Vector2 first, Vector2 second) in DrinksPlaces)
            if (DidItemUnlocked(style))
            {
                MoveCounter(CustomId_Drinks1, first);
                MoveCounter(CustomId_Drinks2, second);
                return;
            }
    }

    private void MoveCounter(string customId, Vector2 place)
    {
        BITrigger counter = FindTrigger(customId)!;
        counter.Place = place;
        counter.Z = DepthAt(place);
    }
}
