namespace Marivos;

/// <summary>The inside of a room. Its cells count from its own lowest corner.</summary>
/// <param name="Map">What is walked on: the footprint and the porch before the door.</param>
/// <param name="Root">The cell where the room's node stands.</param>
public sealed record RoomPlan(
    string Template,
    int BType,
    int Levels,
    Vector2 Footprint,
    CellBox Map,
    Vector2 Root,
    string Front,
    string About,
    IReadOnlyList<WallPlan> Walls,
    IReadOnlyList<OpeningPlan> Openings,
    RoomFields Fields,
    IReadOnlyList<FurniturePlan> Furniture,
    IReadOnlyList<MarkerPlan> Markers
)
{
    public IReadOnlyList<DecorationPlan> Decorations { get; init; } = [];
    public IReadOnlyList<UpperFloorPlan> Upper { get; init; } = [];
    public IReadOnlyList<string> CodeMoves { get; init; } = [];
    public IReadOnlyList<string> Notes { get; init; } = [];

    /// <summary>With them a room has a floor of its own from wall to wall, and without them it shows that of the deck.</summary>
    public bool HasWalls => Walls.Any(wall => wall.Height > 0);

    /// <summary>A cell of the ground floor in the room's own units.</summary>
    public Vector2 ToUnits(Vector2 cell) => Cells.ToUnits(cell - Root);

    public Vector2 ToCell(Vector2 place) => Cells.FromUnits(place) + Root;

    /// <summary>How far above the ground floor one stands there, in units.</summary>
    public float HeightAt(Vector2 cell)
    {
        for (int i = 0; i < Upper.Count; i++)
            if (Upper[i].Rect.Contains(cell))
                return Upper[i].Height;
        return 0;
    }

    public float HeightOf(MarkerPlan marker) => HeightAt(marker.At!.Value) + marker.Height;

    /// <summary>Where a cell is seen: on a raised floor that is higher than <see cref="ToUnits"/>.</summary>
    public Vector2 Lifted(Vector2 cell) => ToUnits(cell) + new Vector2(0, HeightAt(cell));
}

/// <param name="Side">"b-" front, "b+" back, "a-" left, "a+" right; "all" with no height for an open place.</param>
public sealed record WallPlan(string Side, float From, float To, float Height);

public sealed record OpeningPlan(string Side, float From, float To, string Name);

/// <param name="From">Where people arrive on it.</param>
public sealed record UpperFloorPlan(string Name, CellBox Rect, float Height, Vector2 From, bool Open = false);

/// <summary>Something whose look the player chooses.</summary>
/// <param name="Name">The key of its texts and pictures.</param>
public sealed record DecorationPlan(string Id, string Name);

/// <param name="Cell">Its lowest corner.</param>
public sealed record FurniturePlan(string Name, Vector2 Cell, Vector2 Size, int Level)
{
    public string Id { get; init; } = "";

    /// <summary>The last level that has it.</summary>
    public int Until { get; init; } = int.MaxValue;
    public int Face { get; init; }
    public float Height { get; init; }
    public bool Blocks { get; init; } = true;

    /// <summary>The decoration that it belongs to.</summary>
    public string? Diy { get; init; }

    /// <summary>What it stands or hangs on.</summary>
    public string? On { get; init; }

    /// <summary>This is a later place of the piece with that id.</summary>
    public string? Same { get; init; }

    /// <summary>The marker that it moves with.</summary>
    public string? Rides { get; init; }

    /// <summary>"code" if no upgrade step shows it, but the room itself.</summary>
    public string? By { get; init; }

    /// <summary>Corner and size of the floor that its largest look needs.</summary>
    public IReadOnlyList<float>? Largest { get; init; }

    /// <summary>The look that is drawn to fill that floor.</summary>
    public int? LargestStyle { get; init; }
    public string? Note { get; init; }

    public CellBox Box => CellBox.From(Cell, Size);

    public CellBox LargestBox =>
        Largest is [var along, var across, var width, var depth] ? CellBox.From(new(along, across), new(width, depth)) : Box;

    public bool ExistsAt(int level) => level >= Level && level <= Until;
}

public enum MarkerKind
{
    Point,
    Facility,
    Employee,
    EmployeeUnlock,
    Exit,
    CoinBubble,
    OperationPoint,
    ResidentPoint,
    TutResidentPoint,
    IncomeView,
    PartyView,
    LobbyManager,
    Virtual,
}

/// <summary>A place where somebody stands, sits or works, or where something is shown.</summary>
public sealed record MarkerPlan(MarkerKind Kind, string Id, int Level)
{
    public Vector2? At { get; init; }
    public int Face { get; init; }

    /// <summary>Of a point: "EntrancePoint", "LineUpPoint", "PayLineUpPoint" or "CheckPoint".</summary>
    public string? Point { get; init; }
    public int FacilityType { get; init; }
    public int FMark { get; init; }
    public Vector2? Stand { get; init; }
    public int StandFace { get; init; }
    public Vector2? StandB { get; init; }
    public int StandFaceB { get; init; }
    public bool SecondStand { get; init; }
    public Vector2? Seat { get; init; }
    public int SeatFace { get; init; }
    public int EmployeeID { get; init; }
    public string? Role { get; init; }
    public string? Anim { get; init; }
    public int EmployeeMark { get; init; }
    public int PriorityEmployeeMark { get; init; }
    public bool Walks { get; init; }

    /// <summary>Of the furniture that it stands on, in units.</summary>
    public float Height { get; init; }

    /// <summary>The upper floor that it lies on.</summary>
    public string? Region { get; init; }
    public string? SameAs { get; init; }
    public string? Note { get; init; }
    public IReadOnlyList<SpotPlan> Relates { get; init; } = [];
    public IReadOnlyList<SpotPlan> ExtraObjs { get; init; } = [];

    /// <summary>Further places where the room puts it: along, across, first level, last level.</summary>
    public IReadOnlyList<IReadOnlyList<float>> Also { get; init; } = [];
}

/// <summary>Something that belongs to a marker: the plate before a chair, the way into a court.</summary>
public sealed record SpotPlan(string Name, Vector2? At = null, string? Id = null, int FacilityType = 0, int EmployeeID = 0);

/// <summary>What only some kinds of room have.</summary>
/// <param name="Bounds">What the camera may see while decorating, in units: width, height, offset x, offset y.</param>
public sealed record RoomFields(IReadOnlyList<float> Bounds)
{
    public IReadOnlyList<Vector2> LineUpAExitTriggers { get; init; } = [];
    public IReadOnlyList<Vector2> LiftUpTriggers { get; init; } = [];
    public IReadOnlyList<Vector2> LiftDownTriggers { get; init; } = [];
    public IReadOnlyList<Vector2> StairUpTriggers { get; init; } = [];
    public IReadOnlyList<Vector2> StairDownTriggers { get; init; } = [];
    public IReadOnlyList<Vector2> ChiropracticPointList { get; init; } = [];
    public IReadOnlyList<int> defaultUnLockCustomIds { get; init; } = [];
    public string? MidlleAreaBITrigger { get; init; }
}
