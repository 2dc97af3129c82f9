namespace Marivos;

/// <summary>A room where one sits down, orders, is served, eats and pays.</summary>
public class Restaurant(RoomParts parts) : Building(parts)
{
    /// <summary>In units: clear of the dishes that wait on the counter.</summary>
    private static readonly Vector2 OverTheCook = new(0, 0.9f);

    private const float HandAngle = 55;
    private static readonly Vector2 HandOffset = new(0.5f, -0.3f);

    /// <summary>What is served here. A guest gets on the table what stood on the counter.</summary>
    public required IReadOnlyList<Picture> Menu { get; init; }

    /// <summary>Points at what a new player has left waiting.</summary>
    public HandCtrl2D? handCtrl2D
    {
        get;
        init => buildingContainer.Add((field = value)!);
    }

    public ManualOperationView? TutTakeFoodView { get; private set; }
    public OperationType CookOperationType => Data.Type == BuildingType.FruitJuiceShop ? OperationType.Drink : OperationType.Cook;

    private RestaurantFsmImpl Director => GetFsmImpl<RestaurantFsmImpl>()!;

    protected override void SetUp()
    {
        FsmImpl = new RestaurantFsmImpl(this);
        // The first guest must come to the door that the guide shows.
        if (bId == UICommon.TutorialRestaurantBId)
            CheckPointTriggers.RemoveAll(point => point.FMark == 1);
    }

    protected override void SubActivateEmployee(EmployeeSaveData eData, Employee employee)
    {
        if (employee is RestaurantWaiter waiter)
            Director.AddWaiter(waiter);
        else if (employee is Chef chef)
            Director.AddChef(chef);
        else if (employee is Cashier cashier)
            Director.AddCashier(cashier);
    }

    public override void OnDiyModeChanged(DIYMode diyMode)
    {
        base.OnDiyModeChanged(diyMode);
        handCtrl2D?.ShowCon(diyMode == DIYMode.None);
    }

    public override void ShowAllOperationViews(bool show)
    {
        base.ShowAllOperationViews(show);
        handCtrl2D?.ShowCon(show);
    }

    public override void ResetStatus()
    {
        base.ResetStatus();
        foreach (BITrigger place in FindTriggers(FacilityType.FoodPoint).Concat(FindTriggers(FacilityType.DiningChair)))
            HideFood(place.CustomId);
    }

    public bool ShowHandTips(OperationTimeOutData waiting)
    {
        if (handCtrl2D == null || waiting.TarTrans.Destroyed)
            return false;
        handCtrl2D.Play(waiting.TarTrans.WorldPlace, HandAngle, HandOffset.X, HandOffset.Y);
        return true;
    }

    public void HideHandTips() => handCtrl2D?.Stop();

    public ManualOperationView AddCookView(TaskInfo task) =>
        AddOperationView(CookOperationType, Director.CaluCookTime(), operationP!.WorldPlace + OverTheCook, Director, task);

    /// <param name="task">Names the place on the counter, and the chair that the dish is for.</param>
    public ManualOperationView? DisplayFood(TaskInfo task, bool showManualView)
    {
        BITrigger point = task.Target!;
        PutDown(point, FindTrigger(task.RelateInfo!.CustomId)!);
        if (!showManualView)
            return null;
        ManualOperationView view = AddOperationView(
            OperationType.TakeFood,
            Director.CaluTakeFoodTime(),
            point.ExtraObjs[1].WorldPlace,
            Director,
            task
        );
        if (Director.IsGuided)
        {
            TutTakeFoodView = view;
            TutorialManager.ManualOperation_Step6(view);
        }
        return view;
    }

    /// <summary>Shows the meal of a chair's guest, on the counter or on the table before the chair.</summary>
    public void PutDown(BITrigger place, BITrigger chair) => place.PutOnTable(Menu, FindFacilityData(chair)!.VisitorID);

    /// <summary>Clears a place on the counter, or the table before a chair.</summary>
    public void HideFood(string customId) => FindTrigger(customId)?.ClearTable();
}

public sealed class FruitJuiceShop(RoomParts parts) : Restaurant(parts)
{
    protected override void SetUp() => FsmImpl = new FruitJuiceShopFsmImpl(this);
}

public sealed class PetHouse(RoomParts parts) : Restaurant(parts)
{
    protected override void SetUp() => FsmImpl = new PetHouseFsmImpl(this);
}

public sealed class WesternRestaurant(RoomParts parts) : Restaurant(parts)
{
    protected override void SetUp() => FsmImpl = new WesternRestaurantFsmImpl(this);
}

public sealed class FruitJuiceShopFsmImpl(FruitJuiceShop shop) : RestaurantFsmImpl(shop)
{
    public override Meal Meal { get; } = new(VisitorFSMState.Drink, "juice", "drinks", PersonDir.RigthUp);
}

public sealed class PetHouseFsmImpl(PetHouse house) : RestaurantFsmImpl(house)
{
    public override Meal Meal { get; } = new(VisitorFSMState.Eat_PetHouse, "food", "drinks", PersonDir.RigthUp);
}

public sealed class WesternRestaurantFsmImpl(WesternRestaurant restaurant) : RestaurantFsmImpl(restaurant)
{
    public override Meal Meal { get; } = new(VisitorFSMState.Eat_WesternRestaurant, "food", "meal", PersonDir.RigthUp);
}

/// <summary>What tells one kind of restaurant from another.</summary>
/// <param name="Time">Names how long a guest takes over it.</param>
/// <param name="Eating">The guest's movement.</param>
/// <param name="Cooking">The chef's movement.</param>
/// <param name="Stove">Where the chef turns for it.</param>
public sealed record Meal(VisitorFSMState Time, string Eating, string Cooking, PersonDir Stove);
