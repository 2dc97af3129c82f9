/*
 * Lets guests rest on a long chair or look through a telescope, and leave without paying. Both
 * kinds of place share one state, and the place the guest holds tells which it is. TryToConsume
 * takes either kind; when a rest on a chair is over, GoOn tries for a telescope and otherwise
 * sends the guest out. Those who leave pass through VisitorToExit, which also notifies the line.
 */
namespace Marivos;

/// <summary>Long chairs and telescopes over the bow. It is free, but one may have to wait.</summary>
public sealed class ObservationDeck(RoomParts parts) : Building(parts)
{
    protected override void SetUp() => FsmImpl = new ObservationDeckFsmImpl(this);
}

public sealed class ObservationDeckFsmImpl(ObservationDeck deck) : BuildingFsmImpl(deck)
{
    private const FacilityType Seat = FacilityType.ObservationDickSit;
    private const FacilityType Telescope = FacilityType.ObservationDickTelescope;

    public override int Capacity() => deck.FindFacilityCount(Seat) + deck.FindFacilityCount(Telescope);

    public override bool CanEnter() => Visitors.Count < Capacity();

    protected override FSMState[] MakeStates(Visitor visitor) => [new ObservationDeckSitState(visitor)];

    public override bool TryToConsume(Visitor visitor, bool isLineUp)
    {
        // With neither kind free nothing has been started, and the caller learns it from the
        // false.
        if (TakeEither(Seat, Telescope, visitor) is not { } spot)
            return false;
        ComeIn(visitor, isLineUp, Stay(spot));
        return true;
    }

    /// <summary>False if none is free.</summary>
    public bool GotoTelescope(Visitor visitor)
    {
        if (Take(Telescope, visitor) is not { } telescope)
            return false;
        // The new task leads back into the same state, this time with the telescope message.
        visitor.Do(Stay(telescope));
        return true;
    }

    public override void VisitorToExit(Visitor visitor)
    {
        NotiVisitorLineUp();
        base.VisitorToExit(visitor);
    }

    /// <summary>
    /// The state is the same for both kinds; only the message differs. The sitting one is what the
    /// state passes to its base class, the telescope one it handles itself.
    /// </summary>
    private static TaskInfo[] Stay(BITrigger spot) =>
        Visit(
            spot,
            VisitorFSMState.ObservationDeckSitState,
            spot.FacilityType == Seat ? VisitorFSMMsg.ObservationDeckSitMsg : VisitorFSMMsg.ObservationDeckTelescopeMsg
        );
}

/// <summary>Who has rested looks through a telescope too, if one is free. Never the other way round.</summary>
public sealed class ObservationDeckSitState(Visitor visitor)
    : VisitorStayState(visitor, VisitorFSMState.ObservationDeckSitState, VisitorFSMMsg.ObservationDeckSitMsg)
{
    private bool Sits => Spot.FacilityType == FacilityType.ObservationDickSit;

    /// <summary>
    /// A telescope has its own entry for the time, though the guest is in the sitting state there.
    /// </summary>
    protected override VisitorFSMState Time => Sits ? base.Time : VisitorFSMState.ObservationDeckTelescopeState;

    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        if (cmd == VisitorFSMMsg.ObservationDeckTelescopeMsg)
            Resume();
    }

    protected override void Settle() => Visitor.Recline(Spot);

    protected override void GoOn()
    {
        // At a telescope the first test already decides, so the guest leaves. From a chair
        // GotoTelescope is tried, and if it succeeds the guest has a new task and must not be sent
        // out.
        if (!Sits || !((ObservationDeckFsmImpl)FsmImpl).GotoTelescope(Visitor))
            FsmImpl.VisitorToExit(Visitor);
    }
}
