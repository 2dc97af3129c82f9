namespace Marivos;

/// <summary>A deck. All decks share one net of cells; every "Pos" is in the deck's own units.</summary>
/// <param name="Root">Where the deck's node stands in the world.</param>
/// <param name="Floors">Later ones lie over earlier ones.</param>
public sealed record DeckPlan(
    int Floor,
    string Name,
    string About,
    Vector2 Root,
    Vector2 FirstCamera,
    WalkMapPlan Map,
    IReadOnlyList<Vector2> Outline,
    IReadOnlyList<FloorPlan> Floors,
    IReadOnlyList<SlotPlan> Slots,
    IReadOnlyList<DecorPlan> Decor,
    IReadOnlyList<BlockPlan> Blocks,
    IReadOnlyList<LockAreaPlan> LockAreas,
    IReadOnlyList<PointGroupPlan> StrollGroups,
    IReadOnlyList<PointGroupPlan> TreasureGroups,
    PointPlan ConvertPoint
)
{
    /// <summary>Where cell (0, 0) lies in the world.</summary>
    public static readonly Vector2 NetOrigin = new(-19.5f, -16);

    public IReadOnlyList<PointPlan> EnterShipPoints { get; init; } = [];
    public PointPlan? TutEventPoint { get; init; }
    public PointPlan? ReplenishFocusPoint { get; init; }

    public bool IsHold => Floor < 0;

    public Vector2 ToUnits(Vector2 cell) => Cells.ToUnits(cell) + NetOrigin - Root;

    public Vector2 ToCell(Vector2 place) => Cells.FromUnits(place + Root - NetOrigin);
}

/// <summary>The part of a deck that is walked on.</summary>
public sealed record WalkMapPlan(Vector2 Cells, Vector2 From);

public sealed record FloorPlan(string Material, CellBox Rect);

public sealed record BlockPlan(Vector2 Cell, Vector2 Size);

/// <summary>The place of one room.</summary>
/// <param name="BuildingPos">Where the room's node stands, and its depth.</param>
/// <param name="ShadowID">The lock area that covers it, or 0.</param>
public sealed record SlotPlan(
    int Id,
    string Name,
    string Template,
    Vector2 Corner,
    Vector2 Size,
    IReadOnlyList<float> BuildingPos,
    Vector2 FocusPoint,
    string Front,
    IReadOnlyList<Vector2> Entrance,
    IReadOnlyList<Vector2> Exit,
    IReadOnlyList<Vector2> Queue,
    int ShadowID
)
{
    public CellBox Box => CellBox.From(Corner, Size);
    public Vector2 Place => new(BuildingPos[0], BuildingPos[1]);
    public double Depth => BuildingPos[2];
}

/// <summary>What stands on a deck outside the rooms.</summary>
public sealed record DecorPlan(string Name, Vector2 Cell, Vector2 Size)
{
    public IReadOnlyList<DecorPartPlan> Parts { get; init; } = [];
    public int Face { get; init; }
    public bool Blocks { get; init; } = true;

    /// <summary>It appears when that lock area is cleared.</summary>
    public int AreaID { get; init; }

    public CellBox Box => CellBox.From(Cell, Size);
}

/// <param name="Cell">Counted from the corner of the whole.</param>
public sealed record DecorPartPlan(string Name, Vector2 Cell, Vector2 Size);

/// <summary>A part of a deck that is blocked and covered until it is cleared.</summary>
public sealed record LockAreaPlan(int ShadowID, string Template, string Name, IReadOnlyList<CellBox> Rects, double Z, Vector2 ClearButton);

/// <param name="AreaID">The lock area that it opens with, or 0.</param>
public sealed record PointGroupPlan(string Name, int AreaID, IReadOnlyList<PointPlan> Points);

/// <summary>A place to stand, and the face to have there. Outside the ship there are no cells.</summary>
/// <param name="Looks">At what, for whoever reads the plan.</param>
public sealed record PointPlan(Vector2 Pos, Vector2 Cell = default, int Dir = 0, string Looks = "");
