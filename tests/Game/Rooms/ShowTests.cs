/*
 * Opens a cinema, an opera house or a poker room and checks the start rule, the cleaning
 * afterwards and the effect of staff. HasBegun hides the difference between the theatre and poker
 * directors, so the same waits serve both. A test sets up staff and seats first, invites guests,
 * and then steps the game until the show starts or a time limit shows that it does not.
 */
namespace Marivos.Tests;

/// <summary>When a film, a concert or a hand of poker begins, and what follows it.</summary>
public class ShowTests
{
    [Theory]
    [InlineData("Cinema", 8, 0), InlineData("Cinema", 2, 15), InlineData("OperaHouse", 8, 0), InlineData("OperaHouse", 2, 15)]
    [InlineData("YLZX", 4, 0), InlineData("YLZX", 2, 15)]
    public void It_begins_when_all_places_are_taken_or_a_while_after_the_last_guest_sat_down(string template, int guests, double wait)
    {
        using var venue = new Venue(template);
        LivePages.HireAll(venue.Room);
        for (int i = 0; i < guests; i++)
            venue.Invite();
        // The clock is read on the step on which the last guest is seated, since the wait counts
        // from there and not from the invitation.
        venue.Robot.Until(() => venue.Guests.All(guest => guest.IsSeated));
        double seated = venue.Robot.Seconds;
        venue.Robot.Until(() => HasBegun(venue), 20);

        // Eight guests start the cinema at once, while two have to wait 15 seconds; 0.1 allows for
        // the length of a step.
        Assert.Equal(wait, venue.Robot.Seconds - seated, 0.1);
    }

    [Fact]
    public void A_film_waits_for_who_has_no_ticket_yet_and_nobody_comes_in_until_the_hall_is_clean()
    {
        using var venue = new Venue("Cinema");
        Visitor first = venue.Invite();
        venue.Robot.Until(() => first.payBox.Shown);
        venue.Serve();
        // This guest is left without a ticket on purpose, and the start has to wait for it.
        venue.Invite();
        venue.Robot.Until(() => first.IsSeated);
        Assert.Equal((0.6f, true), (first.Elevation, first.Raised));
        // Twenty seconds are longer than the usual 15, so only the unpaid guest can be holding the
        // film back.
        Assert.False(venue.Robot.Within(20, () => HasBegun(venue)));

        venue.Serve();
        venue.Robot.Until(() => HasBegun(venue));
        // The span covers the film and the dirty hall after it. Without a cleaner the hall stays
        // shut until the job below is done by hand.
        Assert.False(venue.Robot.Within(80, venue.Director.CanEnter));
        Assert.False(HasBegun(venue));
        Assert.Single(venue.Jobs).OnManualBtnClick();
        venue.Robot.Until(venue.Director.CanEnter, 9);
    }

    [Theory, InlineData("Cinema"), InlineData("OperaHouse")]
    public void A_start_that_falls_into_a_cleaning_is_made_up_for(string template)
    {
        using var venue = new Venue(template);
        venue.Hire(EmployeeType.Cashier);
        Visitor guest = venue.Invite();
        venue.Robot.Until(() => guest.IsSeated);
        ((TheatreFsmImpl)venue.Director).HandleClean();
        // Again longer than the 15-second wait, so the start falls due while the hall is being
        // cleaned and must not happen.
        Assert.False(venue.Robot.Within(20, () => HasBegun(venue)));
        // Finishing the cleaning job must bring on the missed start within 9 seconds, without a
        // new guest to trigger it.
        venue.Serve();
        venue.Robot.Until(() => HasBegun(venue), 9);
    }

    [Theory, InlineData("Cinema"), InlineData("OperaHouse")]
    public void Who_pays_and_finds_no_seat_leaves_by_the_door_and_holds_up_no_show(string template)
    {
        using var venue = new Venue(template);
        venue.Hire(EmployeeType.Cashier);
        // All seats but the first are marked busy, so two paying guests compete for one.
        foreach (BITrigger seat in venue.Room.FindTriggers(SeatsOf(template)).Skip(1))
            venue.Room.FindFacilityData(seat)!.Status = FacilityStatus.Busy;
        Visitor[] guests = [venue.Invite(), venue.Invite()];
        venue.Robot.Until(() => HasBegun(venue));

        // One guest is still held by the room and the other is gone; had the second stayed, the
        // show could have waited for it.
        Assert.Single(guests, venue.Director.Holds);
        Assert.Empty(venue.Jobs);
    }

    [Fact]
    public void With_a_cleaner_but_no_pianist_the_opera_opens_again_when_she_is_back()
    {
        using var venue = new Venue("OperaHouse");
        venue.Hire(EmployeeType.Cleaner);
        // Read while the cleaner is the only employee, because Single would fail once the cashier
        // is hired.
        Employee cleaner = Assert.Single(venue.Room.UnlockEmployeeDic.Values);
        List<string> poses = venue.Poses(cleaner);
        venue.Hire(EmployeeType.Cashier);
        venue.Invite();
        venue.Robot.Until(() => HasBegun(venue));
        venue.Robot.Until(venue.Director.CanEnter);

        Assert.Equal(["floor"], poses);
        // On the very step on which guests may enter again, the cleaner must already stand at her
        // post.
        Assert.Equal(cleaner.Trigger.EmployeeOriLocPos, cleaner.Place);
    }

    [Fact]
    public void A_reset_in_the_middle_of_a_concert_leaves_the_pianist_standing_at_the_post()
    {
        using var venue = new Venue("OperaHouse");
        LivePages.HireAll(venue.Room);
        Performer pianist = venue.Room.UnlockEmployeeDic.Values.OfType<Performer>().Single();
        Visitor guest = venue.Invite();
        venue.Robot.Until(() => pianist.PersonSk.Playing == "back_playpiano");
        // The guest is reset before the room, so that no seat is still in use when the room clears
        // its own state.
        guest.ResetStatus(readyOutShip: false);
        venue.Room.ResetStatus();

        Assert.Equal((false, pianist.Trigger.EmployeeOriLocPos, 0.3f), (pianist.IsSeated, pianist.Place, pianist.Elevation));
        Assert.True(venue.Director.CanEnter());
    }

    [Fact]
    public void Nobody_joins_the_poker_table_during_a_hand()
    {
        using var venue = new Venue("YLZX");
        LivePages.HireAll(venue.Room);
        venue.Invite();
        venue.Robot.Until(() => HasBegun(venue));
        Visitor late = venue.Invite();
        venue.Robot.Run(5);
        // The newcomer is in line and not at the table after five seconds, and has to leave the
        // line as soon as the hand ends.
        Assert.Equal([late], venue.Director.LineUpVisitors);
        venue.Robot.Until(() => !HasBegun(venue));
        Assert.Empty(venue.Director.LineUpVisitors);
    }

    [Theory, InlineData("YLZX"), InlineData("Gym")]
    public void New_staff_end_the_round_that_waited_for_the_player_and_call_the_line(string template)
    {
        using var venue = new Venue(template);
        venue.Fill();
        venue.Robot.Until(() => venue.Jobs.Any() && venue.Director.LineUpVisitors.Count > 0);
        Visitor next = venue.Director.LineUpVisitors[0];
        LivePages.HireAll(venue.Room);

        // No step is run after the hiring, so both the job and the line must be settled within the
        // call itself.
        Assert.Empty(venue.Jobs);
        Assert.DoesNotContain(next, venue.Director.LineUpVisitors);
    }

    private static FacilityType SeatsOf(string template) =>
        template == "Cinema" ? FacilityType.CinemaSeat : FacilityType.OperaHouseSeatFacilityPoint;

    /// <summary>
    /// A director of another kind yields false, so a wait on it would run out instead of passing.
    /// </summary>
    private static bool HasBegun(Venue venue) => venue.Director is TheatreFsmImpl { IsPlaying: true } or YLZXFsmImpl { IsHandPlayed: true };
}
