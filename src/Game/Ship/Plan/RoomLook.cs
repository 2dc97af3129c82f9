namespace Marivos;

/// <summary>
/// All that one sees of a room but its people: floor, walls and furniture, in the room's own units. It knows no rules and shows
/// what it is told; at first that is level 1 in the plainest style.
/// </summary>
public sealed class RoomLook : Node
{
    /// <summary>Who hides whom at one level, and the depth of each piece then.</summary>
    public sealed record Ranks(DepthOrder Order, IReadOnlyList<double> Depths);

    private Ranks Now => RanksByLevel[Math.Clamp(Level, 1, RanksByLevel.Count) - 1];

    public int Level { get; private set; } = 1;
    public required RoomPlan Plan { get; init; }

    /// <summary>Of all levels, hidden ones too.</summary>
    public required IReadOnlyList<PieceLook> Pieces { get; init; }
    public required IReadOnlyList<Ranks> RanksByLevel { private get; init; }

    /// <summary>Of whoever stands, sits or lies at a cell, and of a plate on a table there. It counts from the room's depth.</summary>
    public double DepthAt(Vector2 cell) => Now.Order.At(cell);

    /// <summary>Shows the pieces of a level and hides all others. Where furniture moves, depths change with it.</summary>
    public void ShowLevel(int level)
    {
        RankFor(level);
        foreach (PieceLook piece in Pieces)
            piece.Active = piece.Plan.ExistsAt(level);
    }

    /// <summary>Only the depths of a level: in a working room the pieces hang below triggers, which show and hide them.</summary>
    public void RankFor(int level)
    {
        Level = level;
        for (int i = 0; i < Pieces.Count; i++)
            Pieces[i].Z = Now.Depths[i] - (Pieces[i].Parent is BITrigger trigger ? trigger.Z : 0);
    }

    /// <summary>Gives all pieces of a decoration the look of that order, those of later levels too.</summary>
    public void ShowStyle(string decorationId, int order)
    {
        foreach (PieceLook piece in PiecesOf(decorationId))
            piece.Style = order;
    }

    public IEnumerable<PieceLook> PiecesOf(string decorationId) => Pieces.Where(piece => piece.Decoration?.Id == decorationId);

    /// <summary>By its id. Of a piece that moves with the levels, the place that is shown now.</summary>
    public PieceLook? Piece(string id) => Pieces.Where(piece => piece.Name == id).OrderByDescending(piece => piece.Active).FirstOrDefault();
}

/// <summary>A piece of furniture, a wall or a floor. Its name is its id in the plan; it stands on its middle.</summary>
public sealed class PieceLook : Node
{
    private readonly Node?[] _made;
    private readonly Func<int, Node> _make;

    /// <param name="make">Gives the pictures of a style; asked when that is first shown.</param>
    public PieceLook(int styles, Func<int, Node> make)
    {
        _made = new Node?[styles];
        _make = make;
        Style = 0;
    }

    public required FurniturePlan Plan { get; init; }
    public DecorationPlan? Decoration { get; init; }

    /// <summary>A picture of its first style; none where that looks the same in all rooms of the kind.</summary>
    public string? Sample { get; init; }
    public int Styles => _made.Length;

    /// <summary>
    /// The order of its decoration; one that it does not have shows the plainest. A cubicle has those of <see cref="Toilet"/>.
    /// </summary>
    public int Style
    {
        get;
        set
        {
            _made[field]?.Active = false;
            field = value >= 0 && value < Styles ? value : 0;
            if (_made[field] == null)
                Add(_made[field] = _make(field));
            _made[field]!.Active = true;
        }
    }
}
