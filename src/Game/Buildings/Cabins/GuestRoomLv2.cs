/*
 * Leads a stateroom guest through sofa, toilet and bed, one booking at a time. SetOut makes the
 * first choice through ToNextTask, and each state's GoOn calls it again when its stay is over. The
 * visitor's own list of done stays carries the progress between calls, so the director keeps none.
 */
namespace Marivos;

/// <summary>The stateroom: sofa, bathroom and bed, each once in a visit.</summary>
public sealed class GuestRoomLv2(RoomParts parts) : GuestRoom(parts)
{
    protected override void SetUp()
    {
        base.SetUp();
        FsmImpl = new GuestRoomLv2FsmImpl(this);
    }
}

public sealed class GuestRoomLv2FsmImpl(GuestRoomLv2 room) : BuildingFsmImpl(room)
{
    /// <summary>
    /// The order here is the order of preference, searched from the top at each call.
    /// </summary>
    private static readonly (FacilityType Spot, VisitorFSMState Stay)[] Evening =
    [
        (FacilityType.Sofa, VisitorFSMState.SitOnSofa),
        (FacilityType.Toilet, VisitorFSMState.Toilet_Lv2),
        (FacilityType.Bed, VisitorFSMState.Sleep),
    ];

    public override int Capacity() => room.Data.Buff.Capacity;

    public override bool CanEnter() => Visitors.Count < room.FindFacilityCount(FacilityType.Bed);

    protected override FSMState[] MakeStates(Visitor visitor) =>
        [new VisitorSitOnSofaState(visitor), new VisitorRoomToiletState(visitor), new VisitorSleepState(visitor)];

    protected override void SetOut(Visitor visitor) => ToNextTask(visitor, firstEnter: true);

    /// <summary>The first thing that is not done yet and is free. What is taken now is tried again the next time.</summary>
    public void ToNextTask(Visitor visitor, bool firstEnter)
    {
        foreach ((FacilityType type, VisitorFSMState stay) in Evening)
        {
            // The done check stands first so that Take is not called for a stop already made. If
            // the sofa is occupied on entry, the guest starts with the toilet, then tries the sofa
            // again before the bed.
            if (visitor.Data.HadDone(FSMState.NameOf(stay)) || Take(type, visitor, random: type == FacilityType.Toilet) is not { } spot)
                continue;
            // Marked when booked, not when finished, so the next search passes it over.
            visitor.Data.AddDone(FSMState.NameOf(stay));
            if (firstEnter)
                SetOutForPlace(visitor, Visit(spot, stay));
            else
                visitor.Do(Visit(spot, stay));
            return;
        }
        // A guest who finds nothing on entry is turned away; one who has already had a stay leaves
        // by the normal exit.
        if (firstEnter)
            TurnAway(visitor);
        else
            VisitorToExit(visitor);
    }
}

public sealed class VisitorSitOnSofaState(Visitor visitor) : VisitorStayState(visitor, VisitorFSMState.SitOnSofa)
{
    protected override VisitorFSMState Time => VisitorFSMState.SitOnSofa_Lv2;

    protected override void Settle() => Visitor.SitOn(Spot);

    /// <summary>
    /// The cast ties this state to the stateroom's director; in another building it would throw.
    /// </summary>
    protected override void GoOn() => ((GuestRoomLv2FsmImpl)FsmImpl).ToNextTask(Visitor, firstEnter: false);
}

public sealed class VisitorRoomToiletState(Visitor visitor) : VisitorStayState(visitor, VisitorFSMState.Toilet_Lv2)
{
    protected override void Settle()
    {
        Visitor.SitOn(Spot);
        Visitor.ShowMosaic(true);
    }

    protected override void GoOn() => ((GuestRoomLv2FsmImpl)FsmImpl).ToNextTask(Visitor, firstEnter: false);
}
