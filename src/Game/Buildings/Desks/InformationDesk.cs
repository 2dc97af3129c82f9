/*
 * Takes a guest from arrival to the way out. VisitorTask first tries to book an idle counter
 * through VisitorToInformation and otherwise puts the guest into one of two lines. When a guest is
 * done, VisitorToExit offers the counter to the head of its own line and sends the guest to the
 * exit on the same side. A Side ties counter, exit and line together and is found by the counter's
 * CustomId.
 */
namespace Marivos;

/// <summary>The desk of the first deck: two counters, each with a line and a way out of its own.</summary>
public sealed class InformationDesk(RoomParts parts) : ServiceCenterBase(parts)
{
    protected override void SetUp()
    {
        base.SetUp();
        // The constructor looks up the triggers at once, so they must be there by now.
        FsmImpl = new InformationDeskFsmImpl(this);
    }
}

public sealed class InformationDeskFsmImpl : BuildingFsmImpl
{
    public const string CustomId_Exit1 = "Exit1";
    public const string CustomId_Exit2 = "Exit2";
    public const string CustomId_ConsultPoint1 = "ConsultPoint1";
    public const string CustomId_ConsultPoint2 = "ConsultPoint2";

    private readonly Side[] _sides;

    public InformationDeskFsmImpl(InformationDesk desk)
        : base(desk)
    {
        _sides = [Lay(CustomId_ConsultPoint1, CustomId_Exit1, marked: false), Lay(CustomId_ConsultPoint2, CustomId_Exit2, marked: true)];

        Side Lay(string counter, string exit, bool marked)
        {
            // Reads as (FMark != 0) == marked: places with FMark 0 form the first counter's line,
            // the others the second's. The split is made once, at construction.
            List<BITrigger> places = desk.EnterLineUpTriggers.FindAll(place => place.FMark != 0 == marked);
            return new Side(desk.FindTrigger(counter)!, desk.FindTrigger(exit)!, new WaitingLine(() => places), places.Count);
        }
    }

    public override int Capacity() => Building.EnterLineUpTriggers.Count;

    /// <summary>
    /// Guests still on their way count too. With 2 counters and 8 places in line, the tenth guest
    /// is let in at a count of 9 and the eleventh is refused.
    /// </summary>
    public override bool CanEnter() => Visitors.Count < Capacity() + Building.FindFacilityCount(FacilityType.Information);

    protected override FSMState[] MakeStates(Visitor visitor) => [new VisitorInformationState(visitor)];

    protected override void SetOut(Visitor visitor) => EnterIntoBuilding(visitor, true);

    public override void VisitorTask(Visitor visitor)
    {
        if (VisitorToInformation(visitor, ""))
            return;
        // With both lines full the guest still joins one of them, picked from both.
        Side[] withRoom = Array.FindAll(_sides, side => side.Line.Count < side.Places);
        Side chosen = Building.Get<RandomSource>().Pick(withRoom.Length > 0 ? withRoom : _sides);
        chosen.Line.Join(visitor, () => NotiVisitorLineUp(chosen.Counter.CustomId));
    }

    /// <param name="customId">The counter; empty for any. False if it is taken.</param>
    public bool VisitorToInformation(Visitor visitor, string customId)
    {
        FacilityData? counter =
            customId == ""
                ? Building.FindIdleFacility(FacilityType.Information, random: true)
                : Building.FindFacilityData(FacilityType.Information, customId);
        // The pattern fails for null too, so a counter that wasn't found is refused like a busy
        // one.
        if (counter is not { Status: FacilityStatus.Idle })
            return false;
        counter.VisitorUse(visitor.Info.Id);
        visitor.Do(Visit(Building.FindTrigger(counter.Id)!, VisitorFSMState.Information));
        return true;
    }

    /// <summary>A counter serves only its own line.</summary>
    public void NotiVisitorLineUp(string customId) => SideOf(customId).Line.Offer(visitor => VisitorToInformation(visitor, customId));

    public override void VisitorToExit(Visitor visitor)
    {
        // Read before Do replaces the tasks. It must still name one of the two counters, or SideOf
        // throws.
        string counter = visitor.FirstTask().CustomId;
        NotiVisitorLineUp(counter);
        visitor.Do(new TaskInfo(VisitorFSMState.Exit) { Target = SideOf(counter).Exit });
    }

    public override void RemoveVisitor(Visitor visitor)
    {
        base.RemoveVisitor(visitor);
        // The base class knows only its own lines; without this a guest who is gone would keep a
        // place here.
        Array.ForEach(_sides, side => side.Line.Remove(visitor));
    }

    public override void ResetStatus()
    {
        base.ResetStatus();
        Array.ForEach(_sides, side => side.Line.Clear());
    }

    private Side SideOf(string counter) => _sides.First(side => side.Counter.CustomId == counter);

    private sealed record Side(BITrigger Counter, BITrigger Exit, WaitingLine Line, int Places);
}

public sealed class VisitorInformationState(Visitor visitor) : VisitorStayState(visitor, VisitorFSMState.Information)
{
    protected override void Settle() => Visitor.Face(Spot.StandDirA, "ask");

    protected override void GoOn() => FsmImpl.VisitorToExit(Visitor);
}
