/*
 * Books a suite guest's whole visit in advance and then plays it stop by stop. SetOut calls
 * ToNextTask once, which takes every free spot and lines up the tasks between the stairs and the
 * exit. Each SuiteState settles the guest at its spot and, when the stay ends, moves on to the
 * next task without choosing anything.
 */
using static Marivos.FacilityType;
using static Marivos.VisitorFSMMsg;

namespace Marivos;

/// <summary>Two storeys: sofa, bed and balcony above, the bathroom below.</summary>
public sealed class PresidentialSuite(RoomParts parts) : GuestRoom(parts)
{
    protected override void SetUp()
    {
        base.SetUp();
        FsmImpl = new PresidentialSuiteFsmImpl(this);
    }
}

public sealed class PresidentialSuiteFsmImpl(PresidentialSuite suite) : BuildingFsmImpl(suite)
{
    public override int Capacity() => suite.Data.Buff.Capacity;

    /// <summary>
    /// Capacity is the limit here, not the number of beds, since a tour can go on without a bed.
    /// </summary>
    public override bool CanEnter() => Visitors.Count < Capacity();

    /// <summary>
    /// A stay booked in ToNextTask needs its state in this list.
    /// </summary>
    protected override FSMState[] MakeStates(Visitor visitor) =>
        [
            new VipRoomSofaState(visitor),
            new VipRoomSleepState(visitor),
            new VipRoomYangTaiChairState(visitor),
            new VisitorBathState(visitor),
            new VipMaTongState(visitor),
            new VipRoomSinkState(visitor),
        ];

    protected override void SetOut(Visitor visitor) => ToNextTask(visitor);

    /// <summary>The whole tour is booked at once. What is taken now is left out.</summary>
    public void ToNextTask(Visitor visitor)
    {
        // The list is complete before the guest sets out, so later spots are held from the start,
        // and one that comes free meanwhile is not picked up. With bed and bath taken, the tour is
        // up, sofa, chair, down, toilet, sink, exit. Even with nothing free, the stairs and the
        // exit remain.
        SetOutForPlace(
            visitor,
            [
                .. Stairs.Up(suite.Plan),
                .. Stop(VipRoomSofaFacilityPoint, VisitorFSMState.VipRoomSofaState, VipGotoSofaMsg),
                .. Stop(VipRoomBedFacilityPoint, VisitorFSMState.VipRoomSleepState, VipSleepMsg),
                .. Stop(VipRoomChairFacilityPoint, VisitorFSMState.VipYangTaiSitState, VipYangTaiChairMsg),
                .. Stairs.Down(suite.Plan),
                .. Stop(VipRoomBathFacilityPoint, VisitorFSMState.Bathtub_Hydrotherapy, Enter),
                .. Stop(VipRoomMaTongFacilityPoint, VisitorFSMState.VipMaTongState, VipMaTongMsg),
                .. Stop(VipRoomSinkFacilityPoint, VisitorFSMState.VipWashState, VipSinkWashMsg),
                new TaskInfo(VisitorFSMState.Exit) { Target = suite.ExitTrigger },
            ]
        );

        // A taken spot gives an empty array, which adds nothing to the tour. The stay and message
        // must be the pair that the matching state passes to its base, as with VipRoomSleepState
        // and VipSleepMsg.
        TaskInfo[] Stop(FacilityType type, VisitorFSMState stay, int message) =>
            Take(type, visitor) is { } spot ? Visit(spot, stay, message) : [];
    }
}

/// <summary>One stop of a tour that is booked already.</summary>
public abstract class SuiteState(Visitor visitor, VisitorFSMState name, int begins) : VisitorStayState(visitor, name, begins)
{
    /// <summary>
    /// The exit task at the end of the list is what finishes the visit.
    /// </summary>
    protected override void GoOn() => Visitor.NextTask();
}

public sealed class VipRoomSofaState(Visitor visitor) : SuiteState(visitor, VisitorFSMState.VipRoomSofaState, VipGotoSofaMsg)
{
    protected override void Settle() => Visitor.SitOn(Spot, "sidesit");
}

public sealed class VipRoomSleepState(Visitor visitor) : SuiteState(visitor, VisitorFSMState.VipRoomSleepState, VipSleepMsg)
{
    protected override void Settle()
    {
        // The guest changes before lying down, as in the other cabins.
        Visitor.PersonSk.Attire = Attire.Night;
        Visitor.Recline(Spot);
    }
}

public sealed class VipRoomYangTaiChairState(Visitor visitor) : SuiteState(visitor, VisitorFSMState.VipYangTaiSitState, VipYangTaiChairMsg)
{
    protected override void Settle() => Visitor.SitOn(Spot, "halfrecline");
}

public sealed class VipMaTongState(Visitor visitor) : SuiteState(visitor, VisitorFSMState.VipMaTongState, VipMaTongMsg)
{
    protected override void Settle()
    {
        Visitor.SitOn(Spot);
        Visitor.ShowMosaic(true);
    }
}

public sealed class VipRoomSinkState(Visitor visitor) : SuiteState(visitor, VisitorFSMState.VipWashState, VipSinkWashMsg)
{
    /// <summary>
    /// The one stop of these where the guest stays standing, so it needs a direction to face and
    /// not a seat.
    /// </summary>
    protected override void Settle() => Visitor.Face(Spot.StandDirA, "washhand");
}
