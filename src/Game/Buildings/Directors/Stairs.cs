namespace Marivos;

/// <summary>The way between the two storeys of a room: to the foot of the stairs, over a landing, to their end.</summary>
public static class Stairs
{
    private const float LowerFlightSeconds = 1.6f;
    private const float UpperFlightSeconds = 1;

    /// <summary>The landing between the flights lies at this share of the storey's height.</summary>
    private const float Landing = 0.64f;

    public static TaskInfo[] Up(RoomPlan plan)
    {
        IReadOnlyList<Vector2> way = plan.Fields.StairUpTriggers;
        return
        [
            Walk(plan, way[0]),
            Climb(plan, way[1], Landing, PersonDir.RigthUp, LowerFlightSeconds),
            Climb(plan, way[2], 1, PersonDir.LeftUp, UpperFlightSeconds),
        ];
    }

    public static TaskInfo[] Down(RoomPlan plan)
    {
        IReadOnlyList<Vector2> way = plan.Fields.StairDownTriggers;
        return
        [
            Walk(plan, way[0]),
            Climb(plan, way[1], Landing, PersonDir.RigthDown, UpperFlightSeconds),
            Climb(plan, way[2], 0, PersonDir.LeftDown, LowerFlightSeconds),
        ];
    }

    private static TaskInfo Walk(RoomPlan plan, Vector2 cell) =>
        new(VisitorFSMState.Walk) { TarPos = plan.ToUnits(cell), WalkStopAnim = false };

    private static TaskInfo Climb(RoomPlan plan, Vector2 cell, float storeys, PersonDir dir, float seconds) =>
        new(VisitorFSMState.Lift, VisitorFSMMsg.ClimbStairsMsg)
        {
            TarPos = plan.ToUnits(cell),
            Elevation = storeys * plan.Upper[0].Height,
            Dir = dir,
            MoveCostTime = seconds,
        };
}
