namespace Marivos.Tests;

/// <summary>What gym, arena, sauna, bath house and buffet have in common, some of it with the rooms of the evening.</summary>
public class LeisureTests
{
    [Theory]
    [InlineData("Gym", "^jumpingjack (run|spining) sit$"), InlineData("Arena", "^playsquash sit$")]
    [InlineData("SaunaRoom", "^sit sleep$"), InlineData("Hydrotherapy", "^(soak sidesit|sleep)$")]
    [InlineData("Buffet", "^take fetch take fetch food$")]
    public void The_robot_serves_a_guest_by_hand_and_gets_the_money(string template, string way)
    {
        using var venue = new Venue(template);
        venue.Robot.Get<SceneViewCtrl>().SetMainCamera(venue.Room.WorldPlace, 6);
        Visitor guest = venue.Invite();
        List<string> poses = venue.Poses(guest);
        BigNum before = venue.Save.GetCoin();
        if (template is "Gym" or "SaunaRoom" or "Buffet")
            venue.Robot.Tap("manualBtn", 90);
        venue.Robot.Tap("payBox", 90);
        venue.SeeAllOut();

        Assert.Matches(way, string.Join(" ", poses));
        Assert.Equal(before + venue.Director.CaluEarning(guest).ToBigNum(), venue.Save.GetCoin());
    }

    [Theory]
    [InlineData("Gym", "Bg"), InlineData("Arena", "Bowling"), InlineData("SaunaRoom", null)]
    [InlineData("Hydrotherapy", "dibanDIY"), InlineData("Buffet", "Floor")]
    [InlineData("Pub", "BarCounter"), InlineData("Cinema", "Floor"), InlineData("OperaHouse", null), InlineData("YLZX", "diban")]
    public void The_robot_builds_upgrades_decorates_and_staffs_it(string template, string? decoration)
    {
        using Aboard game = Managing.Rich(level: 40);
        game.Save.PropertySaveData.Coin = int.MaxValue.ToBigNum();
        int id = ShipLooks.Plan.Slots.First(slot => slot.Template == template).Id;
        BuildingConfig config = game.Buildings.GetBuildingInfo(id)!;
        FloorManager.ChangeFloor(config.Floor, false);
        game.Ship.MarivosBody.FloorDic[config.Floor].LockAreaViews.GetValueOrDefault(config.ShadowID)?.OnClearBtnClick();
        game.Robot.Run(3);
        game.Ship.GetBuildingOptionView(id)!.Focus();
        game.Robot.Run(1.5f);
        game.Tap($"Slot{id}/buildBtn", "buildingBtn");
        game.Pass(config.BuildTime);
        game.Robot.Run(4);
        game.Tap($"Slot{id}/upgradeBtn", "buildingBtn");
        game.Pass(config.LvInfos[1].UpgradeTime);
        game.Robot.Run(1);
        Building room = game.Buildings.GetBuilding(id)!;
        Assert.Equal(2, room.Data.Level);

        game.Tap($"Slot{id}/upgradeBtn", "hireBtn", "lockBtn");
        Assert.Single(room.UnlockEmployeeDic.Values, employee => employee.Shown);
        if (decoration == null)
            return;
        if (room.IsFullStaff(false))
            game.Tap("receiveBtn", "bgBtn");
        game.Tap("DiyBtn");
        game.Robot.Tap(room.All<DIYOptionView>().Single(pin => pin.Shown && pin.CustomId == decoration).All<Button>()[0]);
        game.Robot.Run(1.6f);
        game.Tap("style1/FDesBtn", "style1/PayBtn");
        Assert.Equal(1, room.Data.GetCurDIYItemOrderId(decoration));
    }

    [Theory, InlineData("SaunaRoom"), InlineData("Hydrotherapy")]
    public void Guests_wear_a_robe_from_door_to_door_and_swimwear_in_the_tub(string template)
    {
        using var venue = new Venue(template);
        venue.Fill();
        venue.Robot.Stepped += () =>
            Assert.All(venue.Guests.Where(venue.Director.Holds), guest => Assert.Equal(Due(guest), guest.PersonSk.Attire));
        venue.SeeAllOut(byHand: true);

        Attire Due(Visitor guest) =>
            guest.Is(VisitorFSMState.Bathtub_Hydrotherapy) ? Attire.Swim
            : guest.Data.PathID == venue.Room.bId ? Attire.Robe
            : Attire.Own;
    }

    [Theory, InlineData("Gym", EmployeeType.GymCoach), InlineData("SaunaRoom", EmployeeType.Chiropractor)]
    [InlineData("Buffet", EmployeeType.Cleaner)]
    public void A_new_hire_ends_the_job_that_waited_for_the_player(string template, EmployeeType role)
    {
        using var venue = new Venue(template);
        Visitor guest = venue.Invite();
        venue.Robot.Until(() => venue.Jobs.Any(), 90);
        string[] taken = [.. venue.TakenPlaces];
        venue.Hire(role);
        venue.Director.ContinueToRun();

        Assert.Empty(venue.Jobs);
        Assert.Empty(venue.TakenPlaces.Intersect(taken));
        Assert.True(guest.Is(VisitorFSMState.Walk));
    }
}
