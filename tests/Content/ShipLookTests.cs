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
            ("double bed", 2, true), (cabin.Piece("Bed1")!.Plan.Name, cabin.Piece("Bed1")!.Style, cabin.Piece("Porthole")!.Active));
        Assert.Single(cabin.PiecesOf("Bed1"), bed => bed.Active);
    }

    [Fact]
    public void Whoever_sits_is_before_the_seat_and_behind_its_back()
    {
        int backs = 0;
        foreach (RoomLook room in Plan.Slots.DistinctBy(slot => slot.Template).Select(slot => ShipLooks.Room(From, slot.Id)))
        {
            room.ShowLevel(room.Plan.Levels);
            foreach (Vector2 seat in room.Plan.Markers.Select(marker => marker.SeatLater ?? marker.Seat).OfType<Vector2>())
            foreach (
                PieceLook piece in room.Pieces.Where(piece => piece is { Active: true, Plan.Blocks: true } && piece.Plan.Box.Contains(seat))
            )
            {
                double sitter = room.DepthAt(seat);
                Assert.True(sitter < piece.Z, $"{room.Name}: somebody sits behind the {piece.Plan.Name} at {seat}");
                foreach (Image back in piece.All<Image>().Where(image => image.Z < 0))
                {
                    Assert.True(piece.Z + back.Z < sitter, $"{room.Name}: somebody sits on the back of the {piece.Plan.Name} at {seat}");
                    backs++;
                }
            }
        }
        Assert.True(backs > 50);
    }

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
}
