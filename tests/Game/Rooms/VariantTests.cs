/*
 * Checks how a room swaps the variants of its decorations. ChangeDIYItem is tested for making,
 * showing and saving a variant, and DisplayDIYItem for moving the seats that go with it. Variants
 * lists the children that are variants, in order, with whether each is shown, so that doubles and
 * wrong choices are both seen.
 */
namespace Marivos.Tests;

public sealed class VariantTests
{
    [Fact]
    public void A_variant_is_made_once_and_trying_one_on_is_not_choosing_it()
    {
        using var venue = new Venue("Restaurant");
        Building room = venue.Room;
        BITrigger floor = venue.Room.FindTrigger("Floor")!;
        foreach (int order in (int[])[2, 1, 2])
            room.ChangeDIYItem("Floor", order, save: false);
        // Order 2 was asked for twice but exists once, in the place where it was first made. It is
        // shown, while the saved choice below is still 0.
        Assert.Equal([(0, false), (2, true), (1, false)], Variants(floor));
        Assert.Equal(0, room.GetCurDIYItemTrigger(floor)!.DIYOrder);

        // There is no variant 99, so the room falls back to 0 and makes no new child for it.
        room.ChangeDIYItem("Floor", 99, save: true);
        Assert.Equal([(0, true), (2, false), (1, false)], Variants(floor));
        Assert.All(room.Look.PiecesOf("Floor"), piece => Assert.Equal(0, piece.Style));
    }

    [Theory]
    [InlineData(2, 1)]
    [InlineData(1, 0)]
    [InlineData(3, 0)]
    public void Seats_follow_a_variant_that_names_a_place_for_each(int places, float movedTo)
    {
        using var venue = new Venue("Restaurant");
        BITrigger[] seats = [new(), new()];
        var round = new BITrigger
        {
            BIType = BuildingItemType.DIYItem,
            DIYOrder = 1,
            DIYVisitorPosList = [.. Enumerable.Repeat(Vector2.One, places)],
        };
        venue.Room.DisplayDIYItem(
            new BITrigger
            {
                CanDIY = true,
                VisitorCons = seats,
                Children = [round, .. seats],
            },
            1
        );
        Assert.All(seats, seat => Assert.Equal(new Vector2(movedTo), seat.Place));
    }

    [Fact]
    public void The_showpiece_that_was_chosen_last_stops_glittering_in_a_pause()
    {
        using var venue = new Venue("JewelryStore");
        venue.Room.ChangeDIYItem("MiddleArea", 2, save: true);
        // Single also proves that the plumes of the showpieces not chosen are hidden.
        Plume glitter = Assert.Single(venue.Room.All<Plume>(), plume => plume.Shown);
        MarivosManager.I.Pause("test");
        Assert.Equal(0, glitter.Speed);
        MarivosManager.I.Resume("test");
        Assert.Equal(1, glitter.Speed);
    }

    private static IEnumerable<(int, bool)> Variants(BITrigger decoration) =>
        decoration.Children.Select(Building.GetDIYTrigger).OfType<BITrigger>().Select(variant => (variant.DIYOrder, variant.Active));
}
