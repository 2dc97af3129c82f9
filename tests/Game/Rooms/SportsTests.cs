/*
 * Covers the yoga class in the gym and the squash and bowling games in the arena. The gym tests
 * measure when a class starts and whether it closes the door; the arena tests follow which game a
 * guest is given and how ball and pins keep up with the player. Time passes only when the robot
 * runs, so the limits below are game seconds.
 */
namespace Marivos.Tests;

public class SportsTests
{
    [Fact]
    public void A_class_with_empty_mats_begins_fifteen_seconds_after_the_last_came()
    {
        using var venue = new Venue("Gym");
        venue.Hire(EmployeeType.GymCoach);
        Visitor first = venue.Invite();
        // The first guest is ten seconds ahead, so a wait counted from the first arrival would end
        // too early and fail the check at 14.5 seconds.
        venue.Robot.Run(10);
        Visitor second = venue.Invite();
        venue.Robot.Until(() => second.Is(VisitorFSMState.Yoga));
        venue.Robot.Run(14.5f);
        Assert.Equal("front_idle", first.PersonSk.Playing);
        venue.Robot.Run(1);
        Assert.All([first, second], pupil => Assert.Equal("front_jumpingjack", pupil.PersonSk.Playing));
        // Both must be at the same point of the animation, not just in the same pose.
        Assert.Equal(first.PersonSk.Time, second.PersonSk.Time, 0.001f);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_full_class_does_not_wait_and_shuts_the_door(bool coached)
    {
        using var venue = new Venue("Gym");
        var gym = (GymFsmImpl)venue.Director;
        if (coached)
            venue.Hire(EmployeeType.GymCoach);
        // Three mats and a line of four.
        Assert.Equal(3 + 4, venue.Fill());
        venue.Robot.Until(() => venue.Guests.Count(guest => guest.Is(VisitorFSMState.Yoga)) == 3, 30);
        venue.Robot.Until(gym.IsBusy, 2.2f);
        // Without a coach the class leaves one job for the player; with one there is none.
        Assert.Equal(coached ? 0 : 1, venue.Jobs.Count());

        LivePages.Grow(venue.Room, level: 3);
        // Growing adds room, but nobody from the line may join a class that has begun, so the
        // count stays at three.
        Assert.Equal(3, venue.TakenPlaces.Count());
        venue.SeeAllOut(byHand: true);
    }

    [Fact]
    public void Squash_goes_first_then_bowling_and_a_court_is_given_away_while_its_player_rests()
    {
        using var venue = new Venue("Arena");
        Assert.Equal(7 + 4, venue.Fill());
        venue.Robot.Until(() => venue.Director.LineUpVisitors.Count > 0);
        Assert.Equal("Squash Lane Lane Ball Ball", string.Join(" ", venue.Guests.Take(5).Select(GameOf)));

        venue.Robot.Until(() => venue.TakenPlaces.Any(place => place.StartsWith("Locker")), 60);
        // Five games are in use and one locker besides: the court of the player who rests has
        // already gone to the next guest.
        Assert.Equal(5 + 1, venue.TakenPlaces.Count());

        // The last task names the game, and cutting its final digit gives the kind, so "Squash1"
        // becomes "Squash".
        static string GameOf(Visitor guest) => guest.Data.TaskInfos[^1].CustomId[..^1];
    }

    [Fact]
    public void A_ball_is_seen_only_with_its_player()
    {
        using var venue = new Venue("Arena");
        BallInPlay ball = ((Arena)venue.Room).Balls["Squash1"];
        Visitor guest = venue.Invite();
        venue.Robot.Until(() => ball.Shown, 30);
        Assert.True(guest.Is(VisitorFSMState.PlaySquash));
        foreach (bool seen in (bool[])[false, true])
        {
            guest.ShowContent(seen);
            // The ball follows its player on a step of the game, so a short run is needed before
            // it is checked.
            venue.Robot.Run(0.1f);
            Assert.Equal(seen, ball.Shown);
        }
        venue.Robot.Until(() => !ball.Shown, 30);
        Assert.True(guest.Is(VisitorFSMState.Walk));
    }

    [Theory, InlineData(0), InlineData(2)]
    public void Pins_fall_wait_through_a_pause_and_stand_again(int look)
    {
        using var venue = new Venue("Arena");
        venue.Room.ChangeDIYItem(Arena.CustomId_Bowling, look, save: true);
        // With no squash court left, the guest has to choose bowling.
        venue.Room.FacilitiesDataDic.Remove(FacilityType.PlaySquashFacility);
        Visitor guest = venue.Invite();
        venue.Robot.Until(() => guest.Is(VisitorFSMState.PlayBowling), 30);
        BowlingPins pins = ((Arena)venue.Room).PinsOf(guest.FirstTask().Target!);
        Node pin = pins.Children[0];
        venue.Robot.Until(() => pin.Rotation != 0, 3);
        Assert.True(pin.Shown);

        MarivosManager.I.Pause("test");
        // A pin is caught in mid-fall; after three paused seconds the tilt must be the same to the
        // last digit.
        float tilt = pin.Rotation;
        venue.Robot.Run(3);
        Assert.Equal(tilt, pin.Rotation);
        MarivosManager.I.Resume("test");
        venue.Robot.Until(() => pins.Playing == PinsMovement.Idle, 3);
        Assert.Equal((0f, 1f), (pin.Rotation, pin.Alpha));

        // Waits for the next throw, so that the reset meets pins in motion. They must stand
        // upright at once, with no step run in between.
        venue.Robot.Until(() => pin.Rotation != 0, 6);
        venue.Room.ResetStatus();
        Assert.Equal((PinsMovement.Idle, 0f), (pins.Playing, pin.Rotation));
    }
}
