/*
 * Admits a guest only while the count is below the number of ServiceAsk places, books a place on
 * arrival in TryToConsume, and shows the guest out after the stay without any payment.
 */
namespace Marivos;

/// <summary>The desk of an upper deck. It lets in no more than can ask at once, so nobody waits.</summary>
public sealed class ServiceCenter(RoomParts parts) : ServiceCenterBase(parts)
{
    protected override void SetUp()
    {
        base.SetUp();
        FsmImpl = new ServiceCenterFsmImpl(this);
    }
}

public sealed class ServiceCenterFsmImpl(ServiceCenter desk) : BuildingFsmImpl(desk)
{
    public override int Capacity() => desk.FindFacilityCount(FacilityType.ServiceAsk);

    public override bool CanEnter() => Visitors.Count < Capacity();

    protected override FSMState[] MakeStates(Visitor visitor) => [new VisitorServiceAskState(visitor)];

    protected override void SetOut(Visitor visitor) => EnterIntoBuilding(visitor, true);

    public override bool TryToConsume(Visitor visitor, bool isLineUp)
    {
        if (Take(FacilityType.ServiceAsk, visitor) is { } spot)
            visitor.Do(Visit(spot, VisitorFSMState.ServiceAsk));
        else
            VisitorToExit(visitor);
        // True even when no place was found: the guest already has the way out as a task, and
        // false would make VisitorTask queue or turn them away as well.
        return true;
    }
}

public sealed class VisitorServiceAskState(Visitor visitor) : VisitorStayState(visitor, VisitorFSMState.ServiceAsk)
{
    /// <summary>
    /// Both desks share this state; only the entry for the time depends on the type.
    /// </summary>
    protected override VisitorFSMState Time =>
        Building.Data.Type == BuildingType.ServiceCenter_3F ? VisitorFSMState.ServiceAsk_F3 : VisitorFSMState.ServiceAsk_F2;

    protected override void Settle() => Visitor.Face(Spot.StandDirA, "ask");

    protected override void GoOn() => FsmImpl.VisitorToExit(Visitor);
}
