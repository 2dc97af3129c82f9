/*
 * Turns the furniture of a room's plan into pieces with pictures. The constructor calls Furnish
 * for each item once floors and walls are in place; it sends the item to Cover, Flooring, Inlay or
 * Stand, and each adds to the shared list _pieces. What lies flat gets a fixed depth there, while
 * the rest keeps a null depth and is ranked after all pieces are known. Stand has Layers split
 * some pieces into several cutouts, so that a person can be drawn between a seat and its back.
 */
namespace Marivos.Content;

internal sealed partial class RoomDraft
{
    /// <summary>Before whoever sits on the same piece, behind the next piece.</summary>
    private const double OverSitter = -0.9 * Step;

    /// <summary>
    /// Read in two places that must agree: Layers cuts a separate back for these names, and Rank
    /// gives that back a thin box of its own in the depth order. Names must match the plan's
    /// exactly, or the sitter is drawn over the back.
    /// </summary>
    private static readonly HashSet<string> SeatsWithABack =
    [
        "chair",
        "card chair",
        "cinema seat",
        "velvet chair",
        "sofa",
        "corner sofa",
        "armchair",
        "armchair and low table",
        "resting chair",
        "sun chair",
        "deck chair",
        "rest bench",
    ];

    /// <summary>These only keep walkers away or mark a spot.</summary>
    private static readonly HashSet<string> Unseen = ["closed door", "rack of weights", "outside the bow rail"];

    /// <summary>
    /// The order of the tests decides. A decoration with floor paint wins even for a piece as large
    /// as the room, so that its styles are kept; only then does the size, compared exactly, make it
    /// the room's plain floor.
    /// </summary>
    private void Furnish(FurniturePlan furniture)
    {
        // Skipped items get no piece and no rank, but they stay in the plan, where the tests for
        // free walls and for waiting pieces still count them.
        if (Unseen.Contains(furniture.Name))
            return;
        DecorationPlan? decoration = DecorationOf(furniture);
        // Style 0 is asked as a probe: null means that the decoration is no floor, and the piece
        // goes on to the other cases.
        if (decoration != null && Variants.Floor(_kind, decoration.Name, 0, furniture.Size, _colours.Tones) != null)
            Cover(furniture, decoration);
        else if (furniture.Size == _plan.Footprint)
            _pieces.Add(Flooring(furniture, _colours.Floor));
        else if (furniture.Name == "carpet")
            Inlay(furniture);
        else
            Stand(furniture, decoration);
    }

    private void Cover(FurniturePlan floor, DecorationPlan decoration)
    {
        // Only the width is compared, so a strip as wide as the room but less deep counts too.
        // Such a floor lies at 0.0035, over the room's floor at 0.004 and under rugs at 0.003, and
        // its card shows a square of 4 by 4 instead of its whole outline.
        bool wallToWall = floor.Size.X == _plan.Footprint.X;
        Cutout[][] styles = ForEachStyle(style =>
        {
            // Furnish has checked style 0 only. A decoration that has paint for that style must
            // have it for each of the others, since null is not handled here.
            FloorPaint paint = Variants.Floor(_kind, decoration.Name, style, floor.Size, _colours.Tones)!;
            Vector2[] sample = wallToWall ? new CellBox(Vector2.Zero, new Vector2(4)).Corners : OutlineOf(floor);
            Recipe Draw(float density) => new FloorRecipe(paint, sample, Vector2.Zero) { Density = density };
            AddThumbnail(decoration, style, Draw);
            // SampleOf is null unless the kind is a shortened template, as with cabins. The name
            // carries the tones, so the same cabin on two decks gets two samples, and it must
            // equal the Sample set on the piece below.
            if (style == 0 && SampleOf(decoration) is { } own)
                _pictures.Add($"{own}", new Thumbnail(Draw));
            return [Painted(floor, paint, style)];
        });
        _pieces.Add(new Piece(floor, styles, decoration) { Depth = wallToWall ? CoveringDepth : RugDepth, Sample = SampleOf(decoration) });
    }

    /// <summary>The round carpet before a service desk. In a suite the upper floor is the carpet.</summary>
    private void Inlay(FurniturePlan carpet)
    {
        if (_plan.Upper.Count > 0)
            return;
        // The pattern is given distances from the carpet's corner, so the middle is taken off to
        // centre it. Its radius is a little over half the width: a carpet 4 wide gives 2.03
        // against an outline of 2, so no bare rim is left at the edge.
        Vector2 middle = carpet.Size / 2;
        string dark = _colours.Tones.Accent;
        string light = _kind == "ServiceCenter" ? "#8fd0ae" : "#e3a3a8";
        _pieces.Add(
            Flooring(
                carpet,
                (along, aside) => DeckFloors.Medallion(along - middle.X, aside - middle.Y, middle.X + 0.03f, dark, light, Vector3.One)
            )
        );
    }

    private void Stand(FurniturePlan furniture, DecorationPlan? decoration)
    {
        // From here on sizes are as seen from the front, X for width and Y for depth; the picture
        // is turned back by the face's yaw in Layers.
        int face = PictureList.FaceOf(furniture.Size, furniture.Face);
        Vector2 size = PictureList.FromFront(furniture.Size, face);
        bool takesTurns = furniture.Name is "fitting room" or "sun chair" || decoration?.Name == "ChairSet";
        // Counts pieces of this name added so far, without this one: the first gets 0, the second
        // 1. It therefore follows the order of the plan. All others get 0.
        int number = takesTurns ? _pieces.Count(piece => piece.Plan.Name == furniture.Name) : 0;
        // For something on a wall this is the middle of the picture; for the rest it is the first
        // raised floor's height, which tells moving stairs how far to climb.
        float up = WallOf(furniture) is { } wall ? HangingHeight(wall) : InCells(_plan.Upper.FirstOrDefault()?.Height ?? 0);
        var space = new FurnitureSpace(furniture.Name, size.X, size.Y, _colours.Tones, number, up);
        bool flat = furniture is { Blocks: false, On: null } && !furniture.Name.StartsWith("door frame");
        bool stage = furniture.Name == "stage";
        // Measured just short of the middle, so a piece centred exactly on the edge of a raised
        // floor is read from the low side: (4, 3) is looked up at (3.99, 2.99).
        float height = _plan.HeightAt(furniture.Box.Middle - new Vector2(0.01f));

        Cutout[] Draw(int style)
        {
            if (decoration == null)
                return Layers(
                    space,
                    face,
                    $"{space.Tones.Accent}{space.Tones.Panel}{space.Tones.Style}",
                    model => space.Usual(model),
                    flat
                );
            Action<Model> Look(FurnitureSpace space) => model => Variants.Furniture(_kind, decoration.Name, style, space)(model);
            // A card shows a short stretch of what is long, and of a gym's corner the machine.
            if (furniture.Name is not ("running area" or "spinning area"))
                AddThumbnail(
                    decoration,
                    style,
                    density => new ClayRecipe(Look(flat ? space : space with { Width = MathF.Min(space.Width, 3), OnCard = true }), density)
                    {
                        Yaw = 75,
                        Ground = false,
                    }
                );
            // One style may take more room than the others. The piece is placed by the middle of
            // its usual box, so that style's cutouts must be shifted by the difference: middles at
            // (2, 2) and (2.5, 2) give a shift of half a cell along X. Without a largest style the
            // shift is zero.
            CellBox floor = style == furniture.LargestStyle ? furniture.LargestBox : furniture.Box;
            Vector2 extent = PictureList.FromFront(floor.Size, face);
            FurnitureSpace filled = space with { Width = extent.X, Depth = extent.Y };
            Vector2 aside = Cells.ToUnits(floor.Middle - furniture.Box.Middle);
            Cutout[] layers = Layers(filled, face, $"{_kind} {space.Tones.Accent} {decoration.Name} {style}", Look(filled), flat);
            return [.. layers.Select(layer => layer with { Place = layer.Place + aside })];
        }

        Cutout[][] styles = decoration != null ? ForEachStyle(Draw) : [Draw(0)];
        // For a cubicle the index means a state and not a decoration: 0 as usual, 1 taken, 2 open.
        // Keep this order, as the pictures are picked by number.
        if (furniture.Name == "cubicle")
            styles =
            [
                styles[0],
                Layers(space, face, "taken", model => (space.Usual + Dressing.Dye("#7fcea6", "#f58f7c"))(model), flat),
                Layers(space, face, "open", model => Washroom.Cubicle(model, space.Width, space.Depth, open: true), flat),
            ];
        // Layer puts what hangs on a seen wall behind other things, and what stands on another
        // piece before it. A stage is not lifted, though it still counts as raised when its spot
        // is, and when flat it lies at the depth of the upper floors.
        _pieces.Add(
            new Piece(furniture, styles, decoration)
            {
                Lift =
                    stage ? 0
                    : furniture.On == "pool" ? 0.05f
                    : height,
                Raised = height > 0,
                Layer =
                    furniture.On == null || furniture.Name == "wall panelling" ? 0
                    : WallOf(furniture) == null ? 1
                    : -1,
                Depth =
                    !flat ? null
                    : stage ? UpperFloorDepth
                    : RugDepth,
            }
        );
    }

    /// <summary>The pictures of one look, from back to front.</summary>
    private Cutout[] Layers(FurnitureSpace space, int face, string look, Action<Model> build, bool flat)
    {
        // The picture is asked for under this text, so whatever changes the model must show in it:
        // size, height, number, look and part.
        Cutout Part(string part, Action<Model> model, bool ground = true) =>
            _pictures.Clay(
                $"{space.Name} {space.Width:0.##}x{space.Depth:0.##} {space.Up:0.##} {space.Number} {look} {part}",
                PictureList.Yaw(face),
                model,
                ground
            );

        // Glass needs two cutouts because only the pane is see-through. The frame sits a quarter
        // of OverSitter nearer, 0.0000225, just enough to be drawn over its own pane. The model
        // passed in is not used here.
        if (space.Name is "squash court, glass side" or "glass wall" or "glass wind screen")
        {
            float height = space.Name == "glass wind screen" ? 0.9f : 1.3f;
            return
            [
                Part("pane", model => SportsHall.GlassPane(model, space.Width, height), false) with
                {
                    Alpha = 0.3f,
                },
                Part(
                    "frame",
                    model => SportsHall.GlassFrame(model, space.Width, height, space.Name == "glass wall" ? "#d9a566" : "#f2f4f7")
                ) with
                {
                    Z = OverSitter / 4,
                },
            ];
        }
        Cutout whole = Part("", build) with { Pass = flat ? Pass.Floor : Pass.Things, Halo = HaloOf(space.Name) };
        // Faces up to 2 show their back to the viewer. The part behind the seat is drawn a second
        // time at -0.00009, which is less than one Step of 0.0001: before the sitter, yet still
        // behind the next piece in rank.
        bool away = face <= 2;
        if (away && SeatsWithABack.Contains(space.Name))
            return [whole, Part("back", build + (model => model.KeepBehind(-0.22f * space.Depth)), false) with { Z = OverSitter }];
        if (!away && space.Name == "running machine")
            return [whole, Part("screen", build + (model => model.KeepBefore(0.35f * space.Depth)), false) with { Z = OverSitter }];
        // Depth is counted from the model's middle, so this keeps the last 0.2 at the front edge:
        // for a depth of 3, what lies beyond 1.3. It holds for both directions, unlike seats and
        // running machines.
        if (space.Name is "stair" or "curved stair")
            return [whole, Part("rail", build + (model => model.KeepBefore(space.Depth / 2 - 0.2f)), false) with { Z = OverSitter }];
        if (space.Name is "royal box" or "opera box")
            return [whole, Part("front", build + (model => model.KeepBefore(0.15f * space.Depth)), false) with { Z = OverSitter }];
        if (space.Name is "moving stairs up" or "moving stairs down")
        {
            Cutout rail = Part("rail", model => PictureHouse.StairRail(model, space.Width, space.Depth, space.Up, away), false);
            return [whole, rail with { Z = OverSitter }];
        }
        return [whole];
    }

    private static (Vector2, float)? HaloOf(string name) =>
        name switch
        {
            "lamp" or "work lamp" => (new Vector2(0, 0.55f), 0.6f),
            "barrel table" => (new Vector2(0, 0.33f), 0.35f),
            "stove with stones" or "jukebox" => (new Vector2(0, 0.35f), 0.7f),
            _ => null,
        };

    /// <summary>Cabins share the names of their decorations, but each has its plainest floor and rug in its own colours.</summary>
    private string? SampleOf(DecorationPlan decoration) =>
        _kind == _plan.Template ? null : $"{_kind}_{decoration.Name} {_colours.Tones.Wall} {_colours.Tones.Panel} {_colours.Tones.Accent}";

    /// <summary>Under the name that the table of decorations gives it. The first piece of a decoration stands for all.</summary>
    private void AddThumbnail(DecorationPlan decoration, int style, Func<float, Recipe> recipe) =>
        _pictures.Add($"{_kind}_{decoration.Name}_{style}", new Thumbnail(recipe));
}
