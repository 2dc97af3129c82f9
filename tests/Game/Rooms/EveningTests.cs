namespace Marivos.Tests;

/// <summary>What pub, cinema, opera house and game room have in common.</summary>
public class EveningTests
{
    [Theory]
    [InlineData("Pub", "orderBox payBox", "^sit juice$")]
    [InlineData("Cinema", "payBox manualBtn", "^cinema sit cinema gasp laugh applaud$")]
    [InlineData("OperaHouse", "payBox manualBtn", "^money sit listen applaud$")]
    [InlineData("YLZX", "manualBtn payBox", "^sit sitplay$")]
    public void The_robot_serves_a_guest_by_hand_and_gets_the_money(string template, string taps, string way)
    {
        using var venue = new Venue(template);
        venue.Robot.Get<SceneViewCtrl>().SetMainCamera(venue.Room.WorldPlace, 6);
        Visitor guest = venue.Invite();
        List<string> poses = venue.Poses(guest);
        BigNum before = venue.Save.GetCoin();
        foreach (string button in taps.Split(' '))
            venue.Robot.Tap(button);
        venue.Robot.Until(() => !venue.Jobs.Any());
        venue.SeeAllOut();

        Assert.Matches(way, string.Join(" ", poses));
        Assert.Equal(before + venue.Director.CaluEarning(guest).ToBigNum(), venue.Save.GetCoin());
        Assert.True(venue.Director.CanEnter());
    }

    [Theory]
    [InlineData("Pub", 1, 10, true), InlineData("Pub", 6, 16, false), InlineData("YLZX", 1, 8, true), InlineData("YLZX", 6, 8, false)]
    [InlineData("Cinema", 6, 16, false), InlineData("OperaHouse", 6, 18, false)]
    public void A_full_house_is_served_and_pays_and_the_staff_go_back_to_their_posts(string template, int level, int guests, bool byHand)
    {
        using var venue = new Venue(template, level);
        if (!byHand)
            LivePages.HireAll(venue.Room);
        Assert.Equal(guests, venue.Fill());
        BigNum before = venue.Save.GetCoin();
        venue.SeeAllOut(byHand);

        Assert.Equal(before + venue.Guests.Sum(venue.Director.CaluEarning).ToBigNum(), venue.Save.GetCoin());
        Assert.All(venue.Guests, guest => Assert.Equal((0f, false, false), (guest.Elevation, guest.Raised, guest.IsWatchAFilm)));
        venue.Robot.Until(() => venue.Room.UnlockEmployeeDic.Values.All(staff => staff.Place == staff.Trigger.EmployeeOriLocPos), 30);
    }

    [Theory]
    [InlineData("Cinema", EmployeeType.Cleaner), InlineData("OperaHouse", EmployeeType.Cleaner), InlineData("YLZX", EmployeeType.Dealer)]
    public void A_new_hire_ends_the_job_that_waited_for_the_player(string template, EmployeeType role)
    {
        using var venue = new Venue(template);
        venue.Hire(EmployeeType.Cashier);
        venue.Invite();
        venue.Robot.Until(() => venue.Jobs.Any());
        venue.Hire(role);
        venue.Director.ContinueToRun();

        Assert.Empty(venue.Jobs);
        venue.SeeAllOut();
        Assert.True(venue.Director.CanEnter());
    }

    [Theory]
    [InlineData("Cinema", EmployeeType.Cleaner, 0.6f), InlineData("OperaHouse", EmployeeType.Performer, 0.3f)]
    [InlineData("OperaHouse", EmployeeType.Cleaner, 0), InlineData("Pub", EmployeeType.Singer, 0.166f)]
    public void Staff_stand_on_the_floor_of_their_post_and_their_buttons_rise_with_it(string template, EmployeeType role, float height)
    {
        using var venue = new Venue(template);
        venue.Hire(role);
        Employee employee = Assert.Single(venue.Room.UnlockEmployeeDic.Values);
        Node hiring = venue.Room.EmployeeUnlockTriggerDic[employee.Trigger.EmployeeID];

        Assert.Equal(height, employee.PersonSk.WorldPlace.Y - employee.WorldPlace.Y, 0.001f);
        Assert.Equal(height, hiring.WorldPlace.Y - employee.WorldPlace.Y, 0.001f);
        Assert.Equal(height + employee.UpgradeConPoint.Y, employee.UpgradeConPoint.WorldPlace.Y - employee.WorldPlace.Y, 0.001f);
    }
}
