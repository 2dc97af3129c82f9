namespace Marivos;

public sealed class ClothingShop(RoomParts parts) : Shop(parts)
{
    protected override void SetUp() => FsmImpl = new ClothingShopFsmImpl(this);
}

/// <summary>A customer picks two things and tries them on, in a fitting room that is kept for them from the door on.</summary>
public sealed class ClothingShopFsmImpl(ClothingShop shop) : BuildingFsmImpl(shop)
{
    /// <summary>This level brings new rails.</summary>
    private const int RefitLevel = 3;

    public override int Capacity() => shop.FindFacilityCount(FacilityType.ClothingFittingRoom);

    public override bool CanEnter() => Visitors.Count < shop.EnterLineUpCount + Capacity();

    protected override FSMState[] MakeStates(Visitor visitor) =>
        [new VisitorConsultState(visitor), new VisitorPickUpState(visitor), new VisitorWearState(visitor)];

    public override bool TryToConsume(Visitor visitor, bool isLineUp)
    {
        if (!CanConsult() || Take(FacilityType.ClothingFittingRoom, visitor) is not { } fittingRoom)
            return false;
        visitor.Data.ReserveCustomId = fittingRoom.CustomId;
        return HandleConsult(visitor, isLineUp);
    }

    public override void ConsultComplete(Visitor visitor)
    {
        Free(visitor.FirstTask().Target);
        NotiVisitorLineUp();
        visitor.Data.MarkValue = PersonMarkValue.ClothingShopPickUp;
        visitor.Do([.. Browse(), .. Browse(), .. TryOn(visitor)]);

        TaskInfo[] Browse() => Take(FacilityType.ClothingPickUp, visitor) is { } rail ? Visit(rail, VisitorFSMState.PickUp) : [];
    }

    public void VisitorToPay(Visitor visitor)
    {
        Free(visitor.FirstTask().Target);
        VisitorPrepareToPay(visitor);
    }

    /// <summary>Who is at the rails then goes to try on at once.</summary>
    public override void BuildingUpgrade()
    {
        if (shop.Data.Level != RefitLevel)
            return;
        foreach (Visitor customer in Visitors.Values.Where(IsAtTheRails).ToArray())
        {
            foreach (TaskInfo dropped in customer.Data.TaskInfos.Where(task => task.FacilityType == FacilityType.ClothingPickUp))
                Free(dropped.Target);
            customer.CancelFsmDelay();
            customer.Do(TryOn(customer));
        }

        static bool IsAtTheRails(Visitor customer) =>
            customer.Data
                is { MarkValue: PersonMarkValue.ClothingShopPickUp, TaskInfos: [.., { FacilityType: FacilityType.ClothingFittingRoom }] };
    }

    /// <summary>Straight to the cash desk if the fitting room has gone meanwhile.</summary>
    private TaskInfo[] TryOn(Visitor visitor) =>
        shop.FindFacilityData(FacilityType.ClothingFittingRoom, visitor.Data.ReserveCustomId) != null
            ? Visit(shop.FindTrigger(visitor.Data.ReserveCustomId)!, VisitorFSMState.Wear)
            : [new TaskInfo(VisitorFSMState.PickUp, VisitorFSMMsg.GotoPay)];
}

/// <summary>Behind the curtain.</summary>
public sealed class VisitorWearState(Visitor visitor) : TouristFSMState(visitor, VisitorFSMState.Wear)
{
    /// <summary>Of the time in the table.</summary>
    private const float CurtainSeconds = 0.4f;

    protected override void Begin(TaskInfo task)
    {
        Visitor.Data.MarkValue = PersonMarkValue.None;
        PerformDelay(CurtainSeconds, Change, Visitor.SteppingInto(task.Target!));

        void Change()
        {
            Visitor.ShowPlayer(false);
            PerformDelay(FsmImpl.CaluBehaviorTime(VisitorFSMState.Wear) - CurtainSeconds, ComeOut);
        }

        void ComeOut()
        {
            Visitor.StepOutOf(task.Target!);
            ((ClothingShopFsmImpl)FsmImpl).VisitorToPay(Visitor);
        }
    }
}
