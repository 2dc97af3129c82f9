/*
 * Takes restaurants, a pet house and a juice shop through whole meals, served by staff, by the
 * player or by both in turn. Each test opens a Venue, lets guests in and steps the game with the
 * robot until a wanted state is reached. Recorders for poses and trays have to be attached before
 * the steps they should see. Many tests end with SeeAllOut, which also fails if a place or a job
 * is left over.
 */
namespace Marivos.Tests;

public class RestaurantTests
{
    /// <summary>
    /// Hidden dishes are not removed from the tree, so a dish counts only while its parent is
    /// active.
    /// </summary>
    private static int Dishes(Venue venue) => venue.Room.All<Image>().Count(image => image is { Name: "dish", Parent.Active: true });

    [Fact]
    public void Guests_who_wait_at_a_full_till_do_not_stand_in_one_another()
    {
        using var venue = new Venue("PetHouse", level: 99);
        LivePages.HireAll(venue.Room);
        venue.Room.Data.StoreCoin = 1.ToBigNum();
        // The till is set to the very count at which the cashier's store is full, so nobody can
        // finish paying until SeeAllOut empties it.
        venue.Room.Data.StoreCoinCount = venue.Director.Cashier!.StoreCoinCount;
        int guests = venue.Fill();
        MarivosManager.I.HandleSpeedUp(4);
        // One guest is missing from the line, hence the minus one; the two seconds after it let
        // the others walk to their spots.
        venue.Robot.Until(() => venue.Director.PayLineUpVisitors.Count == guests - 1);
        venue.Robot.Run(2);
        // Each guest is within 0.25 of himself, so exactly one match means that no other guest
        // stands there.
        Assert.All(venue.Guests, one => Assert.Single(venue.Guests, other => Vector2.Distance(one.Place, other.Place) < 0.25f));
        venue.SeeAllOut();
    }

    [Fact]
    public void Without_staff_the_player_takes_the_order_cooks_carries_and_takes_the_money()
    {
        using var venue = new Venue("Restaurant");
        venue.Robot.Get<SceneViewCtrl>().SetMainCamera(venue.Room.WorldPlace, 6);
        Visitor guest = venue.Invite();
        List<string> poses = venue.Poses(guest);
        BigNum before = venue.Save.GetCoin();

        venue.Robot.Tap("orderBox");
        // Once the order is taken the guest must be exactly on the seat that belongs to the place.
        Assert.Equal(venue.Room.FindTrigger(guest.Data.UsingFacilityId)!.Relates[0].WorldPlace, guest.WorldPlace);
        // The jobs have to come in this order. No dish exists while cooking is offered, and one
        // does by the time it can be carried. Single also fails if both jobs are open at once.
        foreach (OperationType job in (OperationType[])[OperationType.Cook, OperationType.TakeFood])
        {
            venue.Robot.Until(() => venue.Jobs.Any(view => view.OperationType == job));
            Assert.Equal(job == OperationType.Cook ? 0 : 1, Dishes(venue));
            venue.Robot.Tap(venue.Jobs.Single().manualBtn);
        }
        venue.Robot.Until(() => guest.Is(VisitorFSMState.Eat));
        Assert.Equal(1, Dishes(venue));
        venue.Robot.Tap("payBox");
        venue.SeeAllOut();

        // Consecutive equal poses are recorded once, so a second sitting or a second meal would
        // lengthen this list.
        Assert.Equal(["sit", "food"], poses);
        Assert.Equal(before + venue.Director.CaluEarning(guest).ToBigNum(), venue.Save.GetCoin());
        Assert.Equal(0, Dishes(venue));
    }

    [Theory]
    [InlineData("Restaurant", 1, true), InlineData("Restaurant", 6, false), InlineData("FruitJuiceShop", 6, false)]
    [InlineData("FruitJuiceShop", 2, true), InlineData("PetHouse", 6, false), InlineData("WestrnRestaurant", 6, false)]
    public void A_full_house_and_its_line_are_all_fed_once_and_all_pay(string template, int level, bool byHand)
    {
        using var venue = new Venue(template, level);
        if (!byHand)
            LivePages.HireAll(venue.Room);
        // The room lets in its capacity and four more, who have to wait in line until a place is
        // free.
        Assert.Equal(venue.Room.Capacity + 4, venue.Fill());
        // The recorders are attached before SeeAllOut runs the game; poses taken earlier than this
        // would be lost.
        List<string>[] poses = [.. venue.Guests.Select(venue.Poses)];
        BigNum before = venue.Save.GetCoin();
        venue.SeeAllOut(byHand);

        Assert.All(poses, taken => Assert.Equal(["sit", template == "FruitJuiceShop" ? "juice" : "food"], taken));
        // The sum over all guests catches both a guest who leaves without paying and one who is
        // charged twice.
        Assert.Equal(before + venue.Guests.Sum(venue.Director.CaluEarning).ToBigNum(), venue.Save.GetCoin());
        // Staff may still be walking when the last guest has gone, so they get up to 20 seconds to
        // reach their posts.
        venue.Robot.Until(() => venue.Room.UnlockEmployeeDic.Values.All(staff => staff.Place == staff.Trigger.EmployeeOriLocPos), 20);
    }

    [Theory, InlineData(0), InlineData(12)]
    public void Staff_who_are_hired_in_the_middle_of_it_all_take_over_and_no_dish_is_served_twice(int secondsUntilThePanelCloses)
    {
        using var venue = new Venue("Restaurant", 2);
        venue.Fill();
        venue.Robot.Until(() => venue.Guests.Count(guest => guest.Is(VisitorFSMState.CommonManual)) == 5);
        // Four of the five waiting guests order and the fifth is left, so that orders both taken
        // and untaken are open when the staff arrives. ToList fixes the four before the first
        // click changes a state that the filter reads.
        venue
            .Guests.Where(guest => guest.Is(VisitorFSMState.CommonManual))
            .Take(4)
            .ToList()
            .ForEach(guest => guest.OnManualClick(VisitorManualType.Order));
        venue.Robot.Until(() => venue.Jobs.Any());
        venue.Jobs.Single().OnManualBtnClick();
        venue.Robot.Until(() => venue.Jobs.Count() == 2);

        // One dish waits on the counter, and the last free place is promised to the open stove.
        var director = (RestaurantFsmImpl)venue.Director;
        // The waiter is recorded before being hired, so the first "serve" pose cannot be missed.
        List<string> served = venue.Poses(venue.Room.GetEmployee(300002));
        venue.Hire(EmployeeType.Chef);
        director.ChefAcceptOrder();
        // With 0 the rest of the staff comes at the same moment as the chef; with 12 the chef has
        // time to cook alone first.
        venue.Robot.Run(secondsUntilThePanelCloses);
        LivePages.HireAll(venue.Room);
        int carried = 0;
        foreach (RestaurantWaiter waiter in venue.Room.UnlockEmployeeDic.Values.OfType<RestaurantWaiter>())
        {
            // Declared inside the loop, so each waiter's handler keeps its own flag, while the
            // count is shared by them all.
            bool had = false;
            venue.Robot.Stepped += () =>
            {
                // Counts only the step on which a tray appears. A tray carried for 50 steps adds
                // 1, not 50.
                carried = carried + (waiter.foodFollower.Active && !had ? 1 : 0);
                had = waiter.foodFollower.Active;
            };
        }
        // These guests have their meal before the robot steps again, so no counted tray stands for
        // them. It has to be read before SeeAllOut.
        int byPlayer = venue.Guests.Count(guest => guest.Is(VisitorFSMState.Eat));
        venue.SeeAllOut();

        Assert.InRange(byPlayer, 1, 2);
        // One tray for each remaining guest: a dish served twice would make the count too high, a
        // dish lost would make it too low.
        Assert.Equal(venue.Guests.Count - byPlayer, carried);
        Assert.Contains("serve", served);
    }

    [Fact]
    public void Until_the_player_has_learnt_to_serve_only_the_marked_guest_sits_down()
    {
        using var venue = new Venue("Restaurant", guided: true);
        Assert.Equal(7, venue.Fill());
        // Invite does not ask CanEnter, so this guest comes in although Fill has just stopped at a
        // full line. The mark is set before the robot steps again.
        Visitor marked = venue.Invite();
        marked.Info.TutorialMark = true;
        venue.Robot.Run(10);
        // The seven who came earlier get no place at all, although the marked guest came last.
        Assert.Equal([marked.Data.UsingFacilityId], venue.TakenPlaces);
        Assert.Equal(7, venue.Director.LineUpVisitors.Count);
    }

    [Fact]
    public void The_hand_points_at_money_before_an_order_and_waits_anew_after_each_tap()
    {
        using var venue = new Venue("Restaurant");
        // While this is false no hand may appear, which the three seconds below check with two
        // guests already waiting.
        venue.Save.TutorialData.MissionReward = false;
        var director = (RestaurantFsmImpl)venue.Director;
        Visitor payer = venue.Invite();
        // The first guest is served up to the meal before the second is invited, so that one waits
        // to pay while the other waits to order.
        venue.Robot.Until(() =>
        {
            venue.Serve();
            return payer.Is(VisitorFSMState.Eat);
        });
        Visitor diner = venue.Invite();
        venue.Robot.Until(() => payer.Is(VisitorFSMState.CommonManual) && diner.Is(VisitorFSMState.CommonManual));
        venue.Robot.Run(3);
        Assert.Null(director.CurTimeOut);

        venue.Save.TutorialData.MissionReward = true;
        venue.Robot.Run(0.1f);
        // Money goes first: both guests wait, yet the hand picks the one who pays.
        Assert.Same(payer.TimeOutPoint, director.CurTimeOut?.TarTrans);
        payer.OnManualClick(VisitorManualType.Pay);
        // The wait after a tap is pinned from both sides: no hand after 1.9 seconds, and the hand
        // at the other guest by 2.2.
        venue.Robot.Run(1.9f);
        Assert.False(director.Restaurant.handCtrl2D!.Active);
        venue.Robot.Run(0.3f);
        Assert.Same(diner.TimeOutPoint, director.CurTimeOut?.TarTrans);
        director.CloseHandTimeOutTip();
        // Closing the tip must keep the hand away, even though the second guest still waits.
        venue.Robot.Run(5);
        Assert.False(director.Restaurant.handCtrl2D.Active);
    }

    [Fact]
    public void In_port_tables_and_trays_are_cleared_and_the_next_guests_are_served_as_ever()
    {
        using var venue = new Venue("Restaurant", 3);
        LivePages.HireAll(venue.Room);
        venue.Fill();
        var waiter = (RestaurantWaiter)venue.Room.GetEmployee(300002);
        // The reset has to hit the worst moment, with a tray in the waiter's hands and a dish in
        // sight.
        venue.Robot.Until(() => waiter.foodFollower.Active && Dishes(venue) > 0);
        venue.Room.ResetStatus();
        venue.Robot.Run(20);
        Assert.Equal((0, false, PersonStatus.Idle), (Dishes(venue), waiter.foodFollower.Active, waiter.Data.Status));
        // A second full house shows that the reset left no place, order or waiter blocked.
        venue.Fill();
        venue.SeeAllOut();
    }
}
