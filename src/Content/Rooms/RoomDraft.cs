namespace Marivos.Content;

/// <summary>A room's plan worked out for one deck: each piece with its place, its depth and its pictures in every style.</summary>
internal sealed partial class RoomDraft
{
    private const double Step = 0.0001;

    /// <summary>What lies flat is behind all that stands, in this order.</summary>
    private const double FloorDepth = 0.004;
    private const double CoveringDepth = 0.0035;
    private const double RugDepth = 0.003;
    private const double UpperFloorDepth = 0.002;

    private readonly RoomPlan _plan;
    private readonly RoomColours _colours;
    private readonly PictureList _pictures;
    private readonly List<Piece> _pieces = [];
    private readonly RoomLook.Ranks[] _ranks;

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
        public double? Depth { get; init; }

        /// <summary>Shows the first style, where its colours are those of the room.</summary>
        public string? Sample { get; init; }
    }

    public RoomDraft(RoomPlan plan, int floor, string front, PictureList pictures)
    {
        _plan = plan;
        _pictures = pictures;
        _colours = RoomColours.Of(plan.Template, floor);
        _flipped = front != plan.Front;
        _kind = plan.Template.StartsWith("GuestRoom") ? plan.Template[..^2] : plan.Template;
        LayFloors();
        RaiseWalls();
        foreach (FurniturePlan furniture in plan.Furniture)
            Furnish(furniture);
        _ranks = [.. Enumerable.Range(1, plan.Levels).Select(Rank)];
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
                Sample = piece.Sample,
                Place = _plan.ToUnits(piece.Plan.Box.Middle) + new Vector2(0, piece.Lift),
                Raised = piece.Raised,
            }),
        ];
        var room = new RoomLook
        {
            Name = _plan.Template,
            Plan = _plan,
            Pieces = pieces,
            RanksByLevel = _ranks,
            Children = pieces,
        };
        room.ShowLevel(1);
        return room;
    }

    /// <summary>Pieces of later levels are ranked too, for a preview, unless their floor is still taken.</summary>
    private RoomLook.Ranks Rank(int level)
    {
        bool Waits(FurniturePlan piece) =>
            piece.Level > level
            && _plan.Furniture.Any(other => other.ExistsAt(level) && other.Until < piece.Level && other.Box.Overlaps(piece.Box));
        List<Piece> standing = [.. _pieces.Where(piece => piece.Depth == null && piece.Plan.Until >= level && !Waits(piece.Plan))];
        IEnumerable<DepthOrder.Thing> things = standing.Select(piece => new DepthOrder.Thing(RankedBox(piece.Plan), piece.Layer));
        IEnumerable<DepthOrder.Thing> backs = standing.Select(piece => piece.Plan).Where(TurnsItsBack).Select(BackOf);
        var order = new DepthOrder([.. things, .. backs], Step);
        Dictionary<Piece, double> ranked = standing.Index().ToDictionary(one => one.Item, one => order[one.Index]);
        return new RoomLook.Ranks(
            order,
            [.. _pieces.Select(piece => piece.Depth ?? ranked.GetValueOrDefault(piece, order.At(piece.Plan.Cell)))]
        );
    }

    private static bool TurnsItsBack(FurniturePlan seat) => SeatsWithABack.Contains(seat.Name) && seat.Face is 1 or 2;

    /// <summary>A back is drawn before whoever sits there. With a rank of its own it still leaves room for whoever stands before it.</summary>
    private static DepthOrder.Thing BackOf(FurniturePlan seat)
    {
        const float Thickness = 0.1f;
        Vector2 size = seat.Face == 1 ? seat.Size with { Y = Thickness } : seat.Size with { X = Thickness };
        return new DepthOrder.Thing(CellBox.From(seat.Cell, size), Layer: 1);
    }

    private static CellBox RankedBox(FurniturePlan piece) => piece.LargestStyle == null ? piece.Box : piece.LargestBox;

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
