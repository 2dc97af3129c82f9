/*
 * Gives each guest of the small cabin a bed, a sleep and the way out. SetOut leads to ToSleep,
 * which takes a bed and sends the guest there; VisitorSleepState then lays the guest down, and its
 * GoOn ends the visit. The stateroom uses the same state, so it checks which building it is in.
 */
namespace Marivos;

/// <summary>The small cabin: its guest comes to sleep.</summary>
public sealed class GuestRoomLv1(RoomParts parts) : GuestRoom(parts)
{
    protected override void SetUp()
    {
        base.SetUp();
        FsmImpl = new GuestRoomLv1FsmImpl(this);
    }
}

public sealed class GuestRoomLv1FsmImpl(GuestRoomLv1 room) : BuildingFsmImpl(room)
{
    /// <summary>Its share of the ship's passengers. Only as many as there are beds are inside at once.</summary>
    public override int Capacity() => room.Data.Buff.Capacity;

    public override int ActualCapacity() => room.FindFacilityCount(FacilityType.Bed);

    /// <summary>
    /// Beds set the limit, not Capacity: with a capacity of 6 and 2 beds, a third guest cannot
    /// enter while two are inside.
    /// </summary>
    public override bool CanEnter() => Visitors.Count < ActualCapacity();

    protected override FSMState[] MakeStates(Visitor visitor) => [new VisitorSleepState(visitor)];

    protected override void SetOut(Visitor visitor) => ToSleep(visitor);

    public void ToSleep(Visitor visitor)
    {
        if (Take(FacilityType.Bed, visitor, random: false) is { } bed)
            SetOutForPlace(visitor, Visit(bed, VisitorFSMState.Sleep));
        else
            TurnAway(visitor);
    }

    /// <summary>The new bed stands elsewhere, and a sleeper goes with it.</summary>
    public override void BuildingUpgrade()
    {
        // Guests still on their way are left out; for a sleeper, the first task's target is the
        // bed to lie on.
        foreach (Visitor sleeper in Visitors.Values.Where(guest => guest.Fsm!.IsIn(VisitorFSMState.Sleep)))
            sleeper.Recline(sleeper.FirstTask().Target!);
    }
}

public sealed class VisitorSleepState(Visitor visitor) : VisitorStayState(visitor, VisitorFSMState.Sleep)
{
    protected override VisitorFSMState Time => Building is GuestRoomLv1 ? VisitorFSMState.Sleep_Lv1 : VisitorFSMState.Sleep_Lv2;

    protected override void Settle()
    {
        Visitor.PersonSk.Attire = Attire.Night;
        Visitor.Recline(Spot);
    }

    protected override void GoOn()
    {
        // The stateroom may have stops left, so it chooses what comes next.
        if (FsmImpl is GuestRoomLv2FsmImpl stateroom)
            stateroom.ToNextTask(Visitor, firstEnter: false);
        else
            FsmImpl.VisitorToExit(Visitor);
    }
}
