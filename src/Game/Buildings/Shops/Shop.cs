namespace Marivos;

/// <summary>In every shop one is advised, picks something, and pays.</summary>
public abstract class Shop(RoomParts parts) : Building(parts)
{
    protected override void SubActivateEmployee(EmployeeSaveData eData, Employee employee)
    {
        if (employee is Cashier cashier)
            FsmImpl!.AddCashier(cashier);
        else if (employee is ClothingShopSale sale)
            FsmImpl!.AddSale(sale);
    }
}

/// <summary>Goes to be advised, by the staff or else by the player. The director's <c>ConsultComplete</c> ends it.</summary>
public sealed class VisitorConsultState(Visitor visitor) : TouristFSMState(visitor, VisitorFSMState.Consult)
{
    protected override void Begin(TaskInfo task) =>
        Visitor.Walk(
            task.Target!,
            () =>
            {
                Visitor.Face(task.Target!.StandDirA, "ask");
                if (FsmImpl.HadEmployee(EmployeeType.Salesman))
                    FsmImpl.SaleToConsult(Visitor);
                else
                    FsmImpl.VisitorToManualState(Visitor, VisitorManualType.Consult);
            }
        );
}

public sealed class VisitorPickUpState(Visitor visitor) : VisitorStayState(visitor, VisitorFSMState.PickUp)
{
    protected override VisitorFSMState Time => Building.Data.Type == BuildingType.GiftStore ? VisitorFSMState.PickGift : base.Time;

    protected override void Settle() => Visitor.Face(Spot.StandDirA, "take");

    protected override void GoOn() => Visitor.NextTask();

    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        if (cmd != VisitorFSMMsg.GotoPay)
            return;
        if (FsmImpl is GiftStoreFsmImpl store)
            store.VisitorToPay(Visitor);
        else
            FsmImpl.VisitorPrepareToPay(Visitor);
    }
}
