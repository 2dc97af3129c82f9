namespace Marivos;

public class GiftStore(RoomParts parts) : Shop(parts)
{
    protected override void SetUp() => FsmImpl = new GiftStoreFsmImpl(this);
}

/// <summary>A customer looks at two shelves, or at as many as are free.</summary>
public sealed class GiftStoreFsmImpl(GiftStore store) : BuildingFsmImpl(store)
{
    public const int MaxShoppingVisitorCount = 3;

    /// <summary>Advised, and not yet on the way to pay.</summary>
    private int _shoppingVisitorCount;

    public override int Capacity() => MaxShoppingVisitorCount;

    public override bool CanEnter() => Visitors.Count < store.EnterLineUpCount;

    protected override FSMState[] MakeStates(Visitor visitor) => [new VisitorConsultState(visitor), new VisitorPickUpState(visitor)];

    public override bool TryToConsume(Visitor visitor, bool isLineUp) =>
        _shoppingVisitorCount < MaxShoppingVisitorCount
        && store.FindIdleFacilitiesCount(FacilityType.GiftStoreGoodsShelf) > 0
        && HandleConsult(visitor, isLineUp);

    public override void ConsultComplete(Visitor visitor)
    {
        _shoppingVisitorCount++;
        Free(visitor.FirstTask().Target);
        NotiVisitorLineUp();
        visitor.Do([.. Browse(), .. Browse(), new TaskInfo(VisitorFSMState.PickUp, VisitorFSMMsg.GotoPay)]);

        TaskInfo[] Browse() => Take(FacilityType.GiftStoreGoodsShelf, visitor) is { } shelf ? Visit(shelf, VisitorFSMState.PickUp) : [];
    }

    public void VisitorToPay(Visitor visitor)
    {
        _shoppingVisitorCount = Math.Max(0, _shoppingVisitorCount - 1);
        VisitorPrepareToPay(visitor);
    }

    public override void ResetStatus()
    {
        base.ResetStatus();
        _shoppingVisitorCount = 0;
    }
}
