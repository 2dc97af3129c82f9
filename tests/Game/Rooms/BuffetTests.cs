namespace Marivos.Tests;

public class BuffetTests
{
    [Fact]
    public void A_chair_and_its_plate_stay_until_somebody_cleans_or_the_ship_is_in_port()
    {
        using var venue = new Venue("Buffet");
        venue.Hire(EmployeeType.Cashier);
        Visitor[] guests = [venue.Invite(), venue.Invite()];
        venue.Robot.Until(() => !guests.Any(venue.Director.Holds), 90);
        Assert.Equal((2, 2), (venue.TakenPlaces.Count(), Plates(venue)));

        venue.Jobs.First().OnManualBtnClick();
        venue.Robot.Run(5);
        Assert.Equal((1, 1), (venue.TakenPlaces.Count(), Plates(venue)));

        venue.Room.ResetStatus();
        venue.Robot.Run(1);
        Assert.Equal(0, Plates(venue));
        venue.SeeAllOut();
    }

    [Fact]
    public void The_cleaner_keeps_her_waiting_tables_through_an_upgrade()
    {
        using var venue = new Venue("Buffet");
        LivePages.HireAll(venue.Room);
        venue.Fill();
        venue.Robot.Until(() => ((BuffetFsmImpl)venue.Director).CleanerCacheTaskCount() > 1, 90);
        venue.Room.Upgrade();
        venue.SeeAllOut();
    }

    [Fact]
    public void With_every_counter_in_use_a_guest_waits_and_keeps_no_chair()
    {
        using var venue = new Venue("Buffet");
        foreach (FacilityType counter in ((BuffetFsmImpl)venue.Director).QueryIdleFoodTypes(FacilityType.None))
            venue.Room.FacilitiesDataDic.Remove(counter);
        Visitor guest = venue.Invite();
        venue.Robot.Until(() => venue.Director.LineUpVisitors.Contains(guest));
        Assert.Empty(venue.TakenPlaces);
    }

    [Fact]
    public void The_drinks_machine_may_come_with_an_upgrade()
    {
        using var venue = new Venue("Buffet");
        Vector2 before = venue.Room.FindTrigger(Buffet.CustomId_Drinks1)!.Place;
        venue.Room.UnlockCustomIds.RemoveWhere(id => id.StartsWith(Buffet.CustomId_BeverageMachine, StringComparison.Ordinal));
        venue.Room.ChangeDIYItem(Buffet.CustomId_BeverageMachine, 0, save: false);
        Assert.Equal(before, venue.Room.FindTrigger(Buffet.CustomId_Drinks1)!.Place);
    }

    private static int Plates(Venue venue) => venue.Room.All<Image>().Count(image => image is { Name: "dish", Shown: true });
}
