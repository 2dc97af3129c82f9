namespace Marivos;

/// <summary>A corner of the ship where people of the scenery pass their time. Its places fill in their order.</summary>
public sealed record HauntPlan(string Name, IReadOnlyList<IdlerPlan> Places)
{
    /// <summary>The deck in whose cells the places are given, or 0 in a room.</summary>
    public int Floor { get; init; }

    /// <summary>The template of the room in whose cells they are given, and the level that it needs for them.</summary>
    public string Room { get; init; } = "";
    public int Level { get; init; }

    public Attire Attire { get; init; }

    /// <summary>The bustle, from 0 to 1, at which the last place is taken.</summary>
    public float Full { get; init; } = 1;
}

/// <param name="Does">Movements without their side, which take turns.</param>
public sealed record IdlerPlan(Vector2 Cell, int Face, IReadOnlyList<string> Does)
{
    /// <summary>The puppet of one of the crew, who are there even without guests. Otherwise it is a holidaymaker.</summary>
    public string? Crew { get; init; }

    /// <summary>In cells above the floor, or above the height of a chair.</summary>
    public float Up { get; init; }

    /// <summary>The other end of a straight way that is gone to and fro, at so many cells a second.</summary>
    public Vector2? To { get; init; }
    public float Pace { get; init; } = 1;

    /// <summary>The marker of the room that has the first right to this place: a guest's chair, or the party.</summary>
    public string? Yields { get; init; }
}
