namespace Marivos;

/// <summary>What every kind of room gets from its template.</summary>
/// <param name="Container">Holds the look, all triggers and all obstacles.</param>
/// <param name="LevelSteps">What comes, goes or moves by itself as the room grows; each is told the level.</param>
public sealed record RoomParts(SlotPlan Slot, RoomLook Look, Node Container, IReadOnlyList<Action<int>> LevelSteps);

/// <summary>Unseen, it takes the taps on a room's floor and on what stands there.</summary>
internal sealed class RoomCollider : Image
{
    /// <summary>In units: most furniture is lower.</summary>
    private const float FurnitureHeight = 0.3f;

    /// <summary>Behind all in the room, whose own buttons come first.</summary>
    private const double Depth = 0.01;

    private readonly RoomPlan _plan;

    public RoomCollider(RoomPlan plan)
    {
        _plan = plan;
        Name = "collider";
        Z = Depth;
        CatchesTaps = true;
    }

    public override bool Covers(Vector2 world)
    {
        var floor = new CellBox(Vector2.Zero, _plan.Footprint);
        Vector2 place = ToLocal(world);
        return floor.Contains(_plan.ToCell(place)) || floor.Contains(_plan.ToCell(place - new Vector2(0, FurnitureHeight)));
    }
}
