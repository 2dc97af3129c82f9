using System.Globalization;

namespace Marivos.Tests;

public sealed class TimeZoneTests
{
    private const int Work = 1200;
    private const int Room = 7;
    private const double Tolerance = 1;
    private const PortType Port = PortType.Miami;

    private readonly Store _store = new() { ["TutorialDataPath"] = """{"ResidentVisitor":true}""" };
    private readonly SimulatedClock _clock = new() { Now = new DateTime(2026, 10, 25, 0, 55, 0, DateTimeKind.Utc) };

    [Theory]
    [InlineData("Europe/Berlin", "Europe/Berlin", 660, 660)] // summer time ends in between
    [InlineData("UTC", "Asia/Tokyo", 660, 660)]
    [InlineData("Asia/Tokyo", "America/Los_Angeles", 660, 660)]
    [InlineData("UTC", "UTC", -86_400, 0)] // a wrong clock is put right
    public void Waits_count_the_time_that_has_really_passed(string quitIn, string startIn, int clockMoves, int counted)
    {
        using (HeadlessRobot first = Start(quitIn))
            BeginEveryWait(first);
        _clock.Now = _clock.Now.AddSeconds(clockMoves);
        _clock.BootId = "switched on again";

        using HeadlessRobot robot = Start(startIn);
        var save = robot.Get<MarivosSaveModel>();
        var user = robot.Get<UserManager>();
        BuildingSaveData room = save.LoadBuildingData(Room)!;
        user.CaluOfflineTime(isFirst: true);
        Assert.Equal(counted, user.OfflineSeconds, Tolerance);
        Assert.All(Waited(), seconds => Assert.Equal(counted, seconds, Tolerance));
        _clock.Pass(TimeSpan.FromSeconds(100));
        Assert.All(Waited(), seconds => Assert.Equal(counted + 100, seconds, Tolerance));

        double[] Waited() =>
            [
                Work - room.UpgradeTs.TotalSeconds,
                Work - save.PortBuildingData.PortBuildData[Port].TimeLeft().TotalSeconds,
                Work - save.PortBuildingData.PortInvestTime[Port].TimeLeft().TotalSeconds,
                -(save.PropertySaveData.GetStaminaDT() - TimeSystem.Now).TotalSeconds,
            ];
    }

    [Fact]
    public void Work_that_began_in_the_future_begins_anew_only_once()
    {
        Machine machine = HeadlessRobot.Bare() with { WallClock = _clock };
        using (var game = new Aboard(level: 8, machine))
        {
            game.Begin(Aboard.JuiceBar).Data.TimeCold = Work;
            game.Buildings.GetBuilding(Aboard.JuiceBar, true)!.SaveData();
            game.Robot.Get<PortBuildingManager>().StartPortInvestTime(Port, new PortInvertInfo { CDTime = Work }, 1);
        }
        _clock.Now = _clock.Now.AddDays(-1);
        _clock.BootId = "switched on again";
        using (var game = new Aboard(machine: machine))
            game.Robot.Run(1.5f);
        _clock.Pass(TimeSpan.FromSeconds(Work));

        using var later = new Aboard(machine: machine);
        Assert.NotNull(later.Buildings.GetBuilding(Aboard.JuiceBar));
        Assert.Equal(TimeSpan.Zero, later.Save.PortBuildingData.PortInvestTime[Port].TimeLeft());
    }

    [Theory]
    [InlineData("Asia/Tokyo", "10/25/2026 09:55:00 +09:00", 25)]
    [InlineData("America/Los_Angeles", "10/24/2026 17:55:00 -07:00", 24)]
    public void The_day_and_the_stored_text_are_the_local_ones(string zone, string text, int day)
    {
        using HeadlessRobot robot = Start(zone);
        Assert.Equal(($$"""{"str":"{{text}}"}""", day), (JsonUtils.ToJson(TimeSystem.Now), TimeSystem.GetLoacalTime().Day));
    }

    [Fact]
    public void A_date_without_an_offset_is_local_time()
    {
        const string Text = "12/18/2026 03:57:52";
        Assert.Equal(DateTime.Parse(Text, CultureInfo.InvariantCulture), Instant.Parse(Text).Time.LocalDateTime);
    }

    [Fact]
    public void A_noted_day_stays_that_day_in_another_time_zone()
    {
        const string Text = """{"LastSignTime":"2026-06-01T00:00:00+05:00"}""";
        Assert.Equal(new DateTime(2026, 6, 1), JsonUtils.ToObject<SignDaySaveData>(Text)!.LastSignTime);
    }

    private HeadlessRobot Start(string zone)
    {
        _clock.Zone = TimeZoneInfo.FindSystemTimeZoneById(zone);
        return new HeadlessRobot(HeadlessRobot.Bare(_store) with { WallClock = _clock });
    }

    private static void BeginEveryWait(HeadlessRobot robot)
    {
        var save = robot.Get<MarivosSaveModel>();
        var room = new BuildingSaveData(Room, BuildingType.None);
        room.SetUpgradeDT(TimeSystem.Now, Work);
        save.SaveBuildingData(room, syncToBuilding: false);
        save.PortBuildingData.PortBuildData[Port] = new PortBuildInfo { dateTime = TimeSystem.Now.AddSeconds(Work), MaxTime = Work };
        robot.Get<PortBuildingManager>().StartPortInvestTime(Port, new PortInvertInfo { CDTime = Work }, 1);
        save.PropertySaveData.SetStaminaDT();
        save.SaveProperty();
        robot.Get<UserManager>().SetExitGameDate();
    }
}
