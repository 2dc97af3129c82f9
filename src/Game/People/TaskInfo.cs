namespace Marivos;

/// <summary>One piece of work: the state that does it, the message that begins it, and what it is about.</summary>
public sealed class TaskInfo(string state, int message = VisitorFSMMsg.Enter)
{
    public TaskInfo(VisitorFSMState state, int message = VisitorFSMMsg.Enter)
        : this(FSMState.NameOf(state), message) { }

    public TaskInfo(Enum state, int message = VisitorFSMMsg.Enter)
        : this(FSMState.NameOf(state), message) { }

    public string FsmStateName => state;
    public int FsmStateMsg => message;

    /// <summary>Where. Its names follow from it, and so does the way there, from the deck as well as from inside the room.</summary>
    public BITrigger? Target { get; init; }
    public FacilityType FacilityType => Target?.FacilityType ?? FacilityType.None;
    public string CustomId => Target?.CustomId ?? "";

    /// <summary>Where, if there is no target: on the ground that one stands on; for a stroll, in the world.</summary>
    public Vector2 TarPos { get; init; }
    public int TarFloorId { get; init; }

    /// <summary>Having arrived, one steps from the deck into the room.</summary>
    public bool EnterBuilding { get; init; }
    public bool WalkStopAnim { get; init; } = true;

    /// <summary>Which way one faces at <see cref="TarPos"/> or climbs the stairs, and how long the climb takes.</summary>
    public PersonDir Dir { get; init; }
    public float MoveCostTime { get; init; }

    /// <summary>How far above the ground floor that climb ends.</summary>
    public float Elevation { get; init; }

    /// <summary>A second place that matters, such as the chair that a dish is for.</summary>
    public FacilityInfo? RelateInfo { get; init; }

    /// <summary>Whom staff serve, and for how much.</summary>
    public Visitor? Visitor { get; init; }
    public int Coin { get; init; }

    /// <summary>After a walk, when the next task is under way already.</summary>
    public Action? CompleteCb { get; init; }
}
