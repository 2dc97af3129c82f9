using Marivos.Workshop;

namespace Marivos.Tests;

public sealed class ShipLookTests : IDisposable
{
    private readonly HeadlessRobot _robot = new();

    private static ShipPlan Plan => ShipLooks.Plan;
    private Catalogue From => _robot.Get<Catalogue>();

    public void Dispose() => _robot.Dispose();

    [Fact]
    public void Every_name_in_the_plans_has_a_model_and_no_model_is_empty()
    {
        Assert.NotEmpty(Plan.Outside.Port.standPoints);
        string nothing = new Model().Fingerprint();
        Assert.Empty(
            ShipLooks
                .Pictures()
                .AsParallel()
                .Where(picture => picture.Item2 is ClayRecipe clay && clay.Make() is var model && Grounded(model).Fingerprint() == nothing)
                .Select(picture => picture.Item1)
        );

        static Model Grounded(Model model)
        {
            model.Ground = true;
            return model;
        }
    }

    [Fact]
    public void Every_look_that_is_sold_has_a_card_and_differs_from_its_sisters_in_the_room()
    {
        Dictionary<string, Recipe> recipes = ShipLooks.Pictures().ToDictionary();
        IReadOnlyList<DIYItemInfo> sold = From.Tables.Rows<DIYItemInfo>("DIYItemConfig");
        foreach (SlotPlan slot in Plan.Slots.DistinctBy(slot => slot.Template))
        {
            RoomLook room = ShipLooks.Room(From, slot.Id);
            foreach (DecorationPlan decoration in room.Plan.Decorations)
            {
                PieceLook piece = room.PiecesOf(decoration.Id).Last();
                HashSet<string?> seen = [];
                foreach (
                    DIYItemDetail look in sold.Single(item => (int)item.BType == room.Plan.BType && item.ID == decoration.Name).Details
                )
                {
                    room.ShowStyle(decoration.Id, look.Order);
                    Picture shown = piece.Children.Single(style => style.Active).All<Image>()[0].Picture!;
                    Assert.True(seen.Add(recipes[shown.Name].Fingerprint()), $"{look.Texture} looks like another");
                    Assert.Contains(look.Texture, recipes.Keys);
                }
            }
        }
    }

    [Fact]
    public void A_piece_that_moves_with_the_levels_is_found_where_it_stands_and_keeps_its_style()
    {
        RoomLook cabin = ShipLooks.Room(From, 101001);
        cabin.ShowStyle("Bed1", 2);
        Assert.Equal(("bed", false), (cabin.Piece("Bed1")!.Plan.Name, cabin.Piece("Porthole")!.Active));
        cabin.ShowLevel(4);
        Assert.Equal(
            ("double bed", 2, true),
            (cabin.Piece("Bed1")!.Plan.Name, cabin.Piece("Bed1")!.Style, cabin.Piece("Porthole")!.Active)
        );
        Assert.Single(cabin.PiecesOf("Bed1"), bed => bed.Active);
    }

    [Fact]
    public void Whoever_sits_is_before_the_seat_and_behind_its_back()
    {
        int backs = 0;
        foreach (RoomLook room in Plan.Slots.DistinctBy(slot => slot.Template).Select(slot => ShipLooks.Room(From, slot.Id)))
        {
            room.ShowLevel(room.Plan.Levels);
            foreach (Vector2 seat in room.Plan.Markers.SelectMany(SeatsOf))
            foreach (
                PieceLook piece in room.Pieces.Where(piece => piece is { Active: true, Plan.Blocks: true } && piece.Plan.Box.Contains(seat))
            )
            {
                double sitter = room.DepthAt(seat);
                Assert.True(sitter < piece.Z, $"{room.Name}: somebody sits behind the {piece.Plan.Name} at {seat}");
                foreach (Image back in piece.All<Image>().Where(image => image.Z < 0))
                {
                    Assert.True(piece.Z + back.Z < sitter, $"{room.Name}: somebody sits on the back of the {piece.Plan.Name} at {seat}");
                    if (piece.Plan.Face is 1 or 2)
                        Assert.True(
                            room.DepthAt(piece.Plan.Cell - new Vector2(0.2f)) < piece.Z + back.Z,
                            $"{room.Name}: a back hides a passer-by"
                        );
                    backs++;
                }
            }
        }
        Assert.True(backs > 50);

        static IEnumerable<Vector2> SeatsOf(MarkerPlan marker) =>
            marker.Seat is { } seat
                ? [seat, .. marker.Also.Select(also => seat + new Vector2(also[0], also[1]) - marker.Stand!.Value)]
                : [];
    }

    [Fact]
    public void In_a_room_one_walks_behind_each_thing_that_stands_nearer_and_before_each_that_stands_farther()
    {
        List<string> wrong = [];
        foreach (RoomLook room in SeatedPages.Rooms.Select(one => ShipLooks.Room(From, one.Slot.Id)))
        foreach (int level in Enumerable.Range(1, room.Plan.Levels))
        {
            room.ShowLevel(level);
            PieceLook[] standing = [.. room.Pieces.Where(piece => piece is { Active: true, Plan.Blocks: true, Z: < 0 })];
            for (float along = 0.3f; along < room.Plan.Footprint.X; along += 0.5f)
            for (float across = 0.3f; across < room.Plan.Footprint.Y; across += 0.5f)
            {
                var cell = new Vector2(along, across);
                if (
                    standing.Any(piece =>
                        CellBox.Around(piece.Plan.LargestBox.Middle, piece.Plan.LargestBox.Size + new Vector2(0.2f)).Contains(cell)
                    )
                )
                    continue;
                double depth = room.DepthAt(cell);
                foreach (PieceLook piece in standing)
                    if (
                        along > piece.Plan.Cell.X && across > piece.Plan.Cell.Y
                            ? depth < piece.Z
                            : along < piece.Plan.Box.High.X && across < piece.Plan.Box.High.Y && depth > piece.Z
                    )
                        wrong.Add($"{room.Name} {level}: {piece.Plan.Name} at {piece.Plan.Cell}");
            }
        }
        Assert.True(wrong is [], string.Join('\n', wrong.Distinct()));
    }

    [Fact]
    public void In_a_room_with_walls_nobody_sees_the_coarse_floor_of_the_deck() =>
        Assert.Empty(
            from room in Plan.Slots.DistinctBy(slot => slot.Template).Select(slot => ShipLooks.Room(From, slot.Id))
            where room.Plan.HasWalls
            from level in Enumerable.Range(1, room.Plan.Levels)
            where !room.Pieces.Any(piece => piece.Plan.Size == room.Plan.Footprint && piece.Plan.ExistsAt(level))
            select $"{room.Name} at level {level}"
        );

    [Fact]
    public void What_hangs_on_a_far_wall_has_enough_wall_behind_it() =>
        Assert.Empty(
            from room in Plan.Rooms
            from piece in room.Furniture
            where piece is { On: "wall", Name: not "curtain" }
            let gap = room.Footprint - piece.Cell
            where
                room.Walls.Any(wall =>
                    wall.Side
                        == (
                            gap.Y < 0.5f ? "b+"
                            : gap.X < 0.5f ? "a+"
                            : ""
                        )
                    && wall.Height < 0.8f
                )
            select $"{room.Template}: {piece.Name}"
        );

    [Fact]
    public void No_two_people_are_given_the_same_floor() =>
        Assert.Empty(
            from room in SeatedPages.Rooms.Select(one => Plan.Room(one.Slot.Template))
            from level in Enumerable.Range(1, room.Levels)
            let places = room
                .Markers.Where(marker => marker.Level <= level)
                .Where(marker =>
                    marker
                        is { Kind: MarkerKind.Facility or MarkerKind.Employee, Walks: false }
                            or { Point: "LineUpPoint" or "PayLineUpPoint" }
                )
                .Select(marker => (marker.Id, Cell: FloorOf(marker, level)))
            from one in places
            from other in places
            where string.CompareOrdinal(one.Id, other.Id) < 0 && Vector2.Distance(one.Cell, other.Cell) < 0.65f
            select $"{room.Template}: {one.Id} and {other.Id}"
        );

    [Fact]
    public void On_a_deck_one_walks_behind_each_room_that_lies_nearer_and_before_each_that_lies_farther()
    {
        List<string> wrong = [];
        foreach (DeckPlan plan in Plan.Decks)
        {
            DeckLook deck = ShipLooks.Deck(From, plan.Floor);
            for (int i = 0; i < plan.Map.Cells.X * plan.Map.Cells.Y; i++)
            {
                Vector2 cell = plan.Map.From + new Vector2(i % (int)plan.Map.Cells.X + 0.5f, i / (int)plan.Map.Cells.X + 0.5f);
                if (plan.Slots.Any(slot => slot.Box.Contains(cell)))
                    continue;
                double depth = deck.DepthAt(cell);
                wrong.AddRange(
                    plan.Slots.Where(slot =>
                            cell.X > slot.Corner.X && cell.Y > slot.Corner.Y
                                ? depth < slot.Depth
                                : cell.X < slot.Box.High.X && cell.Y < slot.Box.High.Y && depth > slot.Depth - 0.05
                        )
                        .Select(slot => $"{slot.Name} {slot.Id} on deck {plan.Floor}")
                );
            }
        }
        Assert.Empty(wrong.Distinct());
    }

    /// <summary>The pub's sofa takes its places along when a level moves it.</summary>
    private static Vector2 FloorOf(MarkerPlan marker, int level) =>
        marker is { Seat: { } seat, Also: [[var along, var across, > 1 and var from, _]] } && level >= from
            ? seat + new Vector2(along, across) - marker.Stand!.Value
            : marker.Seat ?? marker.Stand ?? marker.At!.Value;
}
