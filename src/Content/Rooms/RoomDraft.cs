namespace Marivos.Content;

/// <summary>A room's plan worked out for one deck: each piece with its place, its depth and its pictures in every style.</summary>
internal sealed partial class RoomDraft
{
    private const double Step = 0.0001;

    /// <summary>What lies flat is behind all that stands, in this order.</summary>
    private const double FloorDepth = 0.004,
        CoveringDepth = 0.0035,
        RugDepth = 0.003,
        UpperFloorDepth = 0.002;

    private readonly RoomPlan _plan;
    private readonly RoomColours _colours;
    private readonly PictureList _pictures;
    private readonly List<Piece> _pieces = [];
    private readonly DepthOrder _order;

    /// <summary>Mirrored plans share their decorations.</summary>
    private readonly string _kind;

    /// <summary>A washroom whose door is at its left.</summary>
    private readonly bool _flipped;

    /// <param name="Styles">The pictures of each style.</param>
    private sealed record Piece(FurniturePlan Plan, Cutout[][] Styles, DecorationPlan? Decoration = null)
    {
        /// <summary>In units above the ground floor.</summary>
        public float Lift { get; init; }
        public bool Raised { get; init; }
        public int Layer { get; init; }

        /// <summary>Given for what lies flat; all others get theirs by rank.</summary>
        public double? Depth { get; set; }
    }

    public RoomDraft(RoomPlan plan, int floor, string front, PictureList pictures)
    {
        (_plan, _pictures, _colours, _flipped) = (plan, pictures, RoomColours.Of(plan.Template, floor), front != plan.Front);
        _kind = plan.Template.StartsWith("GuestRoom") ? plan.Template[..^2] : plan.Template;
        LayFloors();
        RaiseWalls();
        foreach (FurniturePlan furniture in plan.Furniture)
            Furnish(furniture);
        Piece[] standing = [.. _pieces.Where(piece => piece.Depth == null)];
        _order = new DepthOrder([.. standing.Select(piece => new DepthOrder.Thing(piece.Plan.Box, piece.Layer))], Step);
        for (int i = 0; i < standing.Length; i++)
            standing[i].Depth = _order[i];
        // Who sits is ranked against the pieces of all levels. So a seat comes as far forward as those that it replaces, or its
        // back would lie behind the guest.
        foreach (Piece seat in standing.Where(piece => SeatsWithABack.Contains(piece.Plan.Name)))
            seat.Depth = standing.Where(other => other == seat || Replace(seat.Plan, other.Plan)).Min(other => other.Depth);
    }

    public RoomLook Make(Catalogue from)
    {
        PieceLook[] pieces =
        [
            .. _pieces.Select(piece => new PieceLook(piece.Styles.Length, style => Cutout.Group(from, piece.Styles[style]))
            {
                Name = piece.Plan.Same ?? piece.Plan.Id,
                Plan = piece.Plan,
                Decoration = piece.Decoration,
                Active = piece.Plan.ExistsAt(1),
                Place = _plan.ToUnits(piece.Plan.Box.Middle) + new Vector2(0, piece.Lift),
                Z = piece.Depth!.Value,
                Raised = piece.Raised,
            }),
        ];
        return new RoomLook
        {
            Name = _plan.Template,
            Plan = _plan,
            Pieces = pieces,
            Order = _order,
            Children = pieces,
        };
    }

    private static bool Replace(FurniturePlan one, FurniturePlan other) =>
        (one.Level > other.Until || other.Level > one.Until) && one.Box.Overlaps(other.Box);

    private static float InCells(float units) => units / Projection.CellHeight;

    private static Cutout[][] ForEachStyle(Func<int, Cutout[]> draw) => [.. Enumerable.Range(0, Variants.Count).Select(draw)];

    private DecorationPlan? DecorationOf(FurniturePlan furniture)
    {
        // The gym's machines follow the corner that they stand in.
        string? key = furniture.Name switch
        {
            "running machine" => "RunningArea",
            "exercise bike" => "SpinningArea",
            "weights corner" or "weights corner, large" => "WeightliftingArea",
            _ => furniture.Same == null ? furniture.Diy : _plan.Furniture.First(first => first.Id == furniture.Same).Diy,
        };
        return _plan.Decorations.FirstOrDefault(decoration => decoration.Id == key || decoration.Name == key);
    }
}
