/*
 * Leads a guest through the washroom: a cubicle, then a basin if one is free, then the exit.
 * ToiletFsmImpl takes the cubicle and lines up a walk and three tasks that all target it.
 * VisitorToiletState plays them by their message, and NextTask after a delay moves the guest from
 * one to the next. Its Exit step hands over to VisitorToWash, which frees the cubicle, and
 * VisitorWashState ends the visit. Toilet keeps the look of doors and mats in step.
 */
namespace Marivos;

/// <summary>The washroom. Which of its two doors is open follows from its slot.</summary>
public sealed class Toilet(RoomParts parts) : Building(parts)
{
    public const string CustomId_Carpet1 = "Carpet1";
    public const string CustomId_Carpet2 = "Carpet2";

    /// <summary>The looks of a cubicle.</summary>
    public const int Vacant = 0;
    public const int Taken = 1;
    public const int Open = 2;

    protected override void SetUp() => FsmImpl = new ToiletFsmImpl(this);

    /// <summary>Only the door that is used has a mat.</summary>
    protected override void AdjustItemPos(int level)
    {
        base.AdjustItemPos(level);
        // With the entrance at Door2 the second mat shows and the first is hidden; any other
        // entrance gives the reverse.
        bool flipped = GetEntranceTrigger().CustomId == ToiletFsmImpl.CustomId_Door2;
        FindTrigger(CustomId_Carpet1)!.Active = !flipped;
        FindTrigger(CustomId_Carpet2)!.Active = flipped;
    }

    /// <summary>
    /// The piece is named after the trigger's mark, so a mark of 2 asks for Box2. The look must
    /// have a piece for the mark of each cubicle.
    /// </summary>
    public PieceLook CubicleOf(string customId) => Look.Piece($"Box{FindTrigger(customId)!.FMark}")!;

    /// <param name="show">The door is shut.</param>
    /// <param name="enter">With somebody behind it.</param>
    public void ShowToiletDoor(string customId, bool show, bool enter) =>
        CubicleOf(customId).Style =
            !show ? Open
            : enter ? Taken
            : Vacant;

    public override void ResetStatus()
    {
        base.ResetStatus();
        foreach (BITrigger cubicle in FindTriggers(FacilityType.Toilet))
            ShowToiletDoor(cubicle.CustomId, show: true, enter: false);
    }
}

/// <summary>Cubicle, basin and out again. It costs nothing, and nobody queues.</summary>
public sealed class ToiletFsmImpl(Toilet toilet) : BuildingFsmImpl(toilet)
{
    public const string CustomId_Door2 = "Door2";

    /// <summary>
    /// Cubicles alone set the limit; a shortage of basins just shortens the visit.
    /// </summary>
    public override int Capacity() => toilet.FindFacilityCount(FacilityType.Toilet);

    public override bool CanEnter() => Visitors.Count < Capacity();

    protected override FSMState[] MakeStates(Visitor visitor) => [new VisitorToiletState(visitor), new VisitorWashState(visitor)];

    protected override void SetOut(Visitor visitor) => VisitorToToilet(visitor);

    public void VisitorToToilet(Visitor visitor)
    {
        if (Take(FacilityType.Toilet, visitor) is not { } cubicle)
            TurnAway(visitor);
        else
            SetOutForPlace(visitor, WalkTo(cubicle), Step(VisitorFSMMsg.Enter), Step(VisitorFSMMsg.Toilet), Step(VisitorFSMMsg.Exit));

        // Called in the branch where a cubicle was taken, so the target is set.
        TaskInfo Step(int message) => new(VisitorFSMState.Toilet, message) { Target = cubicle };
    }

    public void VisitorToWash(Visitor visitor, BITrigger cubicle)
    {
        // Given back before the basin is sought, so the cubicle can be taken again while this
        // guest washes.
        Free(cubicle);
        if (Take(FacilityType.Wash, visitor, random: false) is { } basin)
            visitor.Do(Visit(basin, VisitorFSMState.Wash));
        else
            VisitorToExit(visitor);
    }
}

/// <summary>Three tasks: in through the open door, a while behind it, and out.</summary>
public sealed class VisitorToiletState(Visitor visitor) : TouristFSMState(visitor, VisitorFSMState.Toilet)
{
    private const float DoorSeconds = 1;

    private Toilet Room => (Toilet)Building;

    protected override void Begin(TaskInfo task)
    {
        // As show is false, enter has no effect here: the look becomes Open.
        Room.ShowToiletDoor(task.CustomId, show: false, enter: true);
        PerformDelay(DoorSeconds, Visitor.NextTask, Visitor.SteppingInto(task.Target!));
    }

    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        switch (cmd, datas)
        {
            case (VisitorFSMMsg.Toilet, [TaskInfo task]):
                Room.ShowToiletDoor(task.CustomId, show: true, enter: true);
                Visitor.ShowPlayer(false);
                Resume();
                break;
            case (VisitorFSMMsg.Resume, _):
                Resume();
                break;
            // The door shows Vacant first, then the guest steps out; VisitorToWash comes last
            // because it frees the cubicle and gives the guest a new goal.
            case (VisitorFSMMsg.Exit, [TaskInfo task]):
                Room.ShowToiletDoor(task.CustomId, show: true, enter: false);
                Visitor.StepOutOf(task.Target!);
                ((ToiletFsmImpl)FsmImpl).VisitorToWash(Visitor, task.Target!);
                break;
        }
    }

    /// <summary>
    /// Waits the full time again when called a second time, as no elapsed part is kept.
    /// </summary>
    public override void Resume() => PerformDelay(FsmImpl.CaluBehaviorTime(VisitorFSMState.Toilet), Visitor.NextTask);
}

public sealed class VisitorWashState(Visitor visitor) : VisitorStayState(visitor, VisitorFSMState.Wash)
{
    protected override void Settle() => Visitor.Face(Spot.StandDirA, "washhand");

    protected override void GoOn() => FsmImpl.VisitorToExit(Visitor);
}
