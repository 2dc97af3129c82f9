using static Marivos.VisitorFSMState;

namespace Marivos;

/// <summary>
/// What guests can do in a room that offers them more than one thing. No struct: lists of those are compiled when they are first
/// used, in the midst of a frame.
/// </summary>
public sealed record Occupation(FacilityType Place, VisitorFSMState Stay);

// Who serves the guests, staff or the player, and how long it takes.
public abstract partial class BuildingFsmImpl
{
    public Cashier? Cashier { get; private set; }
    public ClothingShopSale? Sale { get; private set; }

    protected WaitingLine ConsultLine { get; } = new(() => building.ConsultPointTriggers);

    public void AddCashier(Cashier cashier)
    {
        Cashier = cashier;
        cashier.Follow(this, CashierFSMState.Idle, new CashierIdleState(cashier), new CashierSettlementState(cashier));
    }

    public void AddSale(ClothingShopSale sale)
    {
        Sale = sale;
        sale.Follow(this, SaleFSMState.Idle, new SaleIdleState(sale), new SaleConsultState(sale));
    }

    public virtual bool HadEmployee(EmployeeType type) =>
        type == EmployeeType.Cashier && Cashier != null || type == EmployeeType.Salesman && Sale != null;

    /// <summary>The guest asks the player, with a button.</summary>
    public virtual void VisitorToManualState(Visitor visitor, VisitorManualType manualType)
    {
        int bill = manualType == VisitorManualType.Pay && Cashier == null ? CaluEarning(visitor) : 0;
        visitor.ShowManualCon(manualType, Cashier != null, bill);
        visitor.SwitchFsmState(CommonManual, VisitorFSMMsg.Enter, manualType);
    }

    /// <summary>The player has tapped the guest's button, or staff have taken over: no more reminders are needed.</summary>
    public virtual void OnAttended(Visitor visitor, VisitorManualType work) { }

    /// <summary>The player has taken the order. The guest's first task names the seat.</summary>
    public virtual void CompleteOrder(Visitor visitor) { }

    /// <summary>A waiter has been hired while the guest waited to order.</summary>
    public virtual void CallWaiter(Visitor visitor) { }

    public virtual void ConsultComplete(Visitor visitor) { }

    public bool CanConsult() => building.FindIdleFacilitiesCount(FacilityType.ConsultPoint) > 0;

    /// <summary>False if nobody can be advised now; the guest then goes on as before.</summary>
    public bool HandleConsult(Visitor visitor, bool isLineUp)
    {
        if (Take(FacilityType.ConsultPoint, visitor) is not { } point)
            return false;
        ComeIn(visitor, isLineUp, new TaskInfo(Consult) { Target = point });
        return true;
    }

    public void SaleToConsult(Visitor visitor) => Sale!.AddJob(new TaskInfo(SaleFSMState.Consult) { Visitor = visitor });

    /// <summary>Keeps a free place for a guest: any, or the one of the lowest rank. None if all are in use.</summary>
    public BITrigger? Take(FacilityType type, Visitor visitor, bool random = true)
    {
        FacilityData? place = building.FindIdleFacility(type, random);
        place?.VisitorUse(visitor.Info.Id);
        return place == null ? null : building.FindTrigger(place.Id);
    }

    /// <summary>The same where two kinds of place will do: each is as likely, however many it has.</summary>
    protected BITrigger? TakeEither(FacilityType one, FacilityType other, Visitor visitor) =>
        Utils.JudgeProbability(50) ? Take(one, visitor) ?? Take(other, visitor) : Take(other, visitor) ?? Take(one, visitor);

    /// <summary>One that has a place now: each is as likely, however many places it has. None if all are in use.</summary>
    protected Occupation? AnyFree(Occupation[] occupations)
    {
        List<Occupation> free = [.. occupations.Where(one => building.FindIdleFacilitiesCount(one.Place) > 0)];
        Utils.ListRandom(free);
        return free is [var first, ..] ? first : null;
    }

    /// <summary>An upgrade may have taken the place away meanwhile.</summary>
    public virtual void Free(BITrigger? place)
    {
        if (place != null)
            building.FindFacilityData(place)?.SetIdle();
    }

    /// <summary>The time in the table, less what the room's level takes off.</summary>
    public float CaluBehaviorTime(int state) => Math.Max(0, Assets.GetBehaviorTime(state) - building.Data.Buff.Speed);

    public float CaluBehaviorTime(VisitorFSMState state) => CaluBehaviorTime((int)state);

    public float CaluPayTime() =>
        CaluBehaviorTime(
            building.Data.Type switch
            {
                BuildingType.Restaurant => Pay_Restaurant,
                BuildingType.FruitJuiceShop => Pay_FruitJuiceShop,
                BuildingType.Cinema => Pay_Cinema,
                BuildingType.ClothingShop => Pay_ClothingShop,
                BuildingType.Hydrotherapy => Pay_Hydrotherapy,
                BuildingType.Gym => Pay_Gym,
                BuildingType.YLZX => Pay_YLZX,
                BuildingType.Buffet => Pay_Buffet,
                BuildingType.Pub => Pay_Pub,
                BuildingType.GiftStore => Pay_GiftStore,
                BuildingType.PetHouse => Pay_PetHouse,
                BuildingType.OperaHouse => Pay_OperaHouse,
                BuildingType.Arena => Pay_Arena,
                BuildingType.SaunaRoom => Pay_SaunaRoom,
                BuildingType.WestrnRestaurant => Pay_WesternRestaurant,
                BuildingType.JewelryStore => Pay_Jewelry,
                _ => PayTheBill,
            }
        );

    public float CaluOrderTime() =>
        CaluBehaviorTime(
            building.Data.Type switch
            {
                BuildingType.Restaurant => Order_Restaurant,
                BuildingType.FruitJuiceShop => OrderDrink_FruitJuiceShop,
                BuildingType.Pub => Order_Pub,
                BuildingType.PetHouse => Order_PetHouse,
                BuildingType.WestrnRestaurant => Order_WesternRestaurant,
                _ => OrderFood,
            }
        );

    public float CaluCookTime() => CaluBehaviorTime((int)Kitchen.Cook);

    public float CaluTakeFoodTime()
    {
        if (building.TutorialManager.CurMode() != TutMode.None)
            return 1;
        return CaluBehaviorTime((int)Kitchen.TakeFood);
    }

    public float CaluConsultTime() =>
        CaluBehaviorTime(
            (int)(
                building.Data.Type switch
                {
                    BuildingType.GiftStore => SaleFSMState.Consult_GiftStore,
                    BuildingType.JewelryStore => SaleFSMState.Consult_JewelryStore,
                    _ => SaleFSMState.Consult_ClothingShop,
                }
            )
        );

    /// <summary>Rows of the table of behaviour times.</summary>
    private (ChefFSMState Cook, WaiterFSMState TakeFood) Kitchen =>
        building.Data.Type switch
        {
            BuildingType.FruitJuiceShop => (ChefFSMState.Cook_FruitJuiceShop, WaiterFSMState.TakeFood_FruitJuiceShop),
            BuildingType.PetHouse => (ChefFSMState.Cook_PetHouse, WaiterFSMState.TakeFood_PetHouse),
            BuildingType.WestrnRestaurant => (ChefFSMState.Cook_WestRestaurant, WaiterFSMState.TakeFood_WestRestaurant),
            _ => (ChefFSMState.Cook_Restaurant, WaiterFSMState.TakeFood_Restaurant),
        };

    private void OfferStaff(Func<Visitor, bool> to)
    {
        foreach (Visitor visitor in Visitors.Values.ToArray())
            if (visitor.Fsm?.IsIn(CommonManual) == true && to(visitor))
                visitor.Tell(VisitorFSMMsg.ManualToAuto);
    }
}
