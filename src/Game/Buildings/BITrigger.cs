namespace Marivos;

public enum BuildingItemType
{
    None = 0,
    Virtual = 1,
    Point = 2,
    Facility = 4,
    Employee = 5,
    DIYItem = 6,
    EmployeeUnlock = 7,
}

public enum BuildingItemPoint
{
    CheckPoint,
    LineUpPoint,
    PayLineUpPoint,
    PayLineUpNearestPoint,
    EntrancePoint,
    ConsultPoint,
}

public enum EmployeeOriAnim
{
    Front_idle,
    Back_idle,
    Front_write,
    Front_records,
    Front_standidle,
    Front_promote,
    Side_idle,
    Front_cashregister,
    Front_click,
}

/// <summary>
/// A marker in a room: a seat, a place in a queue, somebody's post, a piece of furniture. What hangs below it is seen, and
/// stands in the way, only while it is active. Its depth is that of whoever stands or sits on it.
/// </summary>
public sealed class BITrigger : Node
{
    public BuildingItemType BIType { get; init; } = BuildingItemType.Virtual;

    /// <summary>Empty for one that nobody looks up.</summary>
    public string CustomId { get; init; } = "";

    /// <summary>What it was made from, if it is not furniture.</summary>
    public MarkerPlan? Marker { get; init; }

    /// <summary>Hidden until an upgrade unlocks it.</summary>
    public bool IsLock { get; init; }

    /// <summary>Unlocked and locked with this one. Of a place to sit or lie, the first is the seat itself.</summary>
    public IReadOnlyList<BITrigger> Relates { get; init; } = [];

    /// <summary>Its related triggers stay when it is locked.</summary>
    public bool RetainRelates { get; init; }

    /// <summary>Where a plate or a dish is put down, and the like. Of a post, the first is the parent of its employee.</summary>
    public IReadOnlyList<Node> ExtraObjs { get; init; } = [];

    public Vector2 StandOffsetA { get; set; }
    public PersonDir StandDirA { get; init; }
    public bool SecondStand { get; init; }
    public Vector2 StandOffsetB { get; init; }
    public PersonDir StandDirB { get; init; }

    public FacilityType FacilityType { get; init; }

    /// <summary>Tells places of one kind apart. Where guests don't get just any free place, the lowest is given first.</summary>
    public int FMark { get; init; }
    public int PriorityEmployeeMark { get; init; }
    public BuildingItemPoint ArrestPoint { get; init; }

    public bool CanDIY { get; init; }

    /// <summary>It can be decorated from the first level on.</summary>
    public bool DefaultDIY { get; init; }
    public string DIYNameKey { get; init; } = "";
    public Vector2 diyOptionOffset { get; init; }

    /// <summary>Of a variant, which look it is; of the decoration above it, which one is shown now.</summary>
    public int DIYOrder { get; set; }

    /// <summary>Of a decoration: places that go with its look. A variant that names a place for each of them moves them there.</summary>
    public IReadOnlyList<BITrigger> VisitorCons { get; init; } = [];
    public IReadOnlyList<Vector2> DIYVisitorPosList { get; init; } = [];

    /// <summary>Whose post it is, hired or not.</summary>
    public Employee? Employee { get; init; }
    public int EmployeeID { get; init; }
    public int EmployeeMark { get; init; }
    public Vector2 EmployeeOriLocPos { get; init; }
    public PersonDir EmployeeOriDir { get; init; }
    public EmployeeOriAnim EmployeeOriAnim { get; init; }
    public bool EmployeeOriFlipX => EmployeeOriDir is PersonDir.LeftUp or PersonDir.LeftDown;
    public string EmployeeOriAnimName => field ??= Enum.GetName(EmployeeOriAnim)?.ToLowerInvariant() ?? "";

    /// <summary>In the world, as the next two.</summary>
    public Vector2 StandAPos => WorldPlace + StandOffsetA;
    public Vector2 StandBPos => WorldPlace + StandOffsetB;
    public Vector2 DIYOptionPos => WorldPlace + diyOptionOffset;
}
