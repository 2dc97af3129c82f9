namespace Marivos;

/// <summary>What every kind of room gets from its template.</summary>
/// <param name="Container">Holds the look, all triggers and all obstacles.</param>
/// <param name="LevelSteps">What comes, goes or moves by itself as the room grows; each is told the level.</param>
public sealed record RoomParts(SlotPlan Slot, RoomLook Look, Node Container, IReadOnlyList<Action<int>> LevelSteps);

/// <summary>Unseen, it takes the taps on a room's floor, on what stands there and on the walls behind.</summary>
internal sealed class RoomCollider : Image
{
    /// <summary>In units: most furniture is lower.</summary>
    private const float FurnitureHeight = 0.3f;

    /// <summary>Behind all in the room, whose own buttons come first.</summary>
    private const double Depth = 0.01;

    private static readonly float CellRise = Cells.ToUnits(Vector2.One).Y;

    private readonly RoomPlan _plan;
    private readonly CellBox _floor;

    public RoomCollider(RoomPlan plan)
    {
        _plan = plan;
        _floor = new CellBox(Vector2.Zero, plan.Footprint);
        Name = "collider";
        Z = Depth;
        CatchesTaps = true;
    }

    public override bool Covers(Vector2 world)
    {
        Vector2 place = ToLocal(world);
        Vector2 cell = _plan.ToCell(place);
        return _floor.Contains(cell) || _floor.Contains(_plan.ToCell(place - new Vector2(0, FurnitureHeight))) || IsOnWallBehind(cell);
    }

    private bool IsOnWallBehind(Vector2 cell)
    {
        Vector2 beyond = cell - _plan.Footprint;
        bool isRight = beyond.X > beyond.Y;
        float up = MathF.Max(beyond.X, beyond.Y);
        Vector2 foot = cell - new Vector2(up);
        float along = isRight ? foot.Y : foot.X;
        string side = isRight ? "a+" : "b+";
        for (int i = 0; i < _plan.Walls.Count; i++)
        {
            WallPlan wall = _plan.Walls[i];
            if (wall.Side == side && along >= wall.From && along <= wall.To && up >= 0 && up * CellRise <= wall.Height)
                return true;
        }
        return false;
    }
}
