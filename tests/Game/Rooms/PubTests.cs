/*
 * Plays the pub through a Venue and checks its waiter, its singer and its movable furniture.
 * Guests are invited first and the robot runs the game until they reach the state a test needs;
 * only then does the test hire, reset or refurnish. What follows is compared with guest states,
 * recorded poses or positions noted before the change.
 */
namespace Marivos.Tests;

public class PubTests
{
    [Fact]
    public void A_new_waiter_takes_over_the_orders_and_does_not_go_home_between_them()
    {
        using var venue = new Venue("Pub");
        Visitor[] guests = [venue.Invite(), venue.Invite(), venue.Invite()];
        venue.Robot.Until(() => guests.All(guest => guest.orderBox.Shown));
        venue.Hire(EmployeeType.Waiter);
        venue.Director.ContinueToRun();
        Employee waiter = Assert.Single(venue.Room.UnlockEmployeeDic.Values);
        HashSet<Visitor> served = [];

        // The check sits inside the polled condition, so it holds at each step and not just at the
        // end. While one of the three guests still lacks a drink the waiter must stay in the order
        // state, and on the step that serves the third he must have left it.
        venue.Robot.Until(() =>
        {
            served.UnionWith(guests.Where(guest => guest.Is(VisitorFSMState.Drink_Pub)));
            Assert.Equal(served.Count < guests.Length, waiter.Fsm!.IsIn(WaiterFSMState.OrderDrinkPub));
            return served.Count == guests.Length;
        });
        Assert.Equal(PersonStatus.Idle, waiter.Data.Status);
    }

    [Fact]
    public void After_a_reset_the_tables_are_clear_and_the_singer_goes_through_her_songs_again()
    {
        using var venue = new Venue("Pub");
        LivePages.HireAll(venue.Room);
        Visitor guest = venue.Invite();
        venue.Robot.Until(() => Drinks() == 1);
        guest.ResetStatus(readyOutShip: false);
        venue.Room.ResetStatus();
        // Recording starts after the reset, so songs from before it cannot slip into the list. The
        // closing "sing" shows that the round starts over within the 61 seconds.
        List<string> songs = venue.Poses(venue.Room.UnlockEmployeeDic.Values.OfType<Singer>().Single());
        venue.Robot.Run(61);

        Assert.Equal(["sing", "swinging", "wave", "sing"], songs);
        Assert.Equal(0, Drinks());

        int Drinks() => venue.Room.All<Image>().Count(image => image is { Name: "dish", Parent.Active: true });
    }

    [Theory]
    [InlineData(3, 1, "F_Drink1 F_Drink2 F_Drink3"), InlineData(3, 2, ""), InlineData(4, 0, "F_Drink4 F_Drink5 F_Drink6")]
    public void Places_move_with_counter_and_sofa_and_take_stool_drink_and_guest_along(int level, int counter, string moved)
    {
        using var venue = new Venue("Pub", level: 3);
        Building pub = venue.Room;
        venue.Fill();
        venue.Robot.Until(() => venue.Guests.Count(guest => guest.IsSeated) == pub.Capacity);
        // The positions are copied as values here, because the same trigger objects are moved by
        // the growth and the new counter below.
        Dictionary<BITrigger, Vector2> before = pub.FindTriggers(FacilityType.PubDrink)
            .ToDictionary(place => place, place => place.StandAPos);
        LivePages.Grow(pub, level);
        pub.ChangeDIYItem(Pub.CustomId_BarCounter, counter, save: true);

        // Only places whose position differs are named. At level 3 the growth asks for nothing
        // new, so counter 1 alone moves the first three places, and counter 2 moves none.
        Assert.Equal(moved, string.Join(" ", before.Where(was => was.Key.StandAPos != was.Value).Select(was => was.Key.CustomId)));
        foreach (BITrigger place in before.Keys)
        {
            Visitor guest = BaseFsmImpl.FindVisitor(pub.FindFacilityData(place)!.VisitorID)!;
            Assert.Equal(0, Vector2.Distance(place.Relates[0].WorldPlace, guest.WorldPlace), 0.001f);
            // Not every place has a stool riding on it, so the stool is compared only where one is
            // found.
            if (pub.Look.Pieces.FirstOrDefault(piece => piece.Plan.Rides == place.CustomId) is { } stool)
                Assert.Equal(0, Vector2.Distance(stool.WorldPlace, guest.WorldPlace), 0.05f);
        }
        venue.SeeAllOut(byHand: true);
    }
}
