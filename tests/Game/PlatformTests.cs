namespace Marivos.Tests;

public sealed class PlatformTests : IDisposable
{
    private readonly SimulatedClock _clock = new() { Now = new DateTime(2026, 6, 1, 23, 0, 0, DateTimeKind.Local) };
    private readonly Reminders _reminders = new();
    private readonly NoSystem _system;
    private readonly HeadlessRobot _robot;

    public PlatformTests()
    {
        _system = new NoSystem { Notifications = _reminders, Events = [] };
        _robot = new HeadlessRobot(HeadlessRobot.Bare() with { System = _system, WallClock = _clock });
    }

    [Fact]
    public void Every_wish_for_a_sponsor_break_is_answered_exactly_once()
    {
        Calvex calvex = Calvex.Instance;
        List<string> answers = [];
        List<Action<AdResult>> cards = [];
        calvex.SponsorBreak = null;
        Ask("no card");
        calvex.SponsorBreak = cards.Add;
        Ask("first");
        Ask("meanwhile");
        _robot.Run(0.1f);
        cards[0](AdResult.REWARD);
        Ask("second");
        cards[0](AdResult.REWARD);
        cards[1](AdResult.FAIL);
        calvex.SponsorBreak = _ => throw new IOException();
        Ask("broken");
        _robot.Run(0.1f);
        Assert.Equal(["no card FAIL", "meanwhile FAIL", "first REWARD", "second FAIL", "broken FAIL"], answers);
        Assert.Single(_robot.Get<Log>().TakeErrors());

        void Ask(string name) => calvex.ShowAd(AdType.VIDEO, result => answers.Add($"{name} {result}"));
    }

    [Fact]
    public void Events_are_plain_lines_without_what_names_the_player()
    {
        _system.Events!.Clear();
        Calvex.Instance.TrackEvent(EventEndPoint.OWN, "tea", new Dictionary<string, object?>
        {
            ["a"] = 1.5f, ["emailid"] = "me@home", ["b"] = new object?[] { true, null, "é\"\n", AdType.VIDEO },
        });
        Assert.Equal(["""trackEvent OWN tea {"a":1.5,"b":[true,null,"\u00e9\"\n","VIDEO"]}"""], _system.Events);
        Assert.Throws<ArgumentException>(() => Calvex.Instance.SetUserProperty(EventEndPoint.OWN, "born", DateTime.MinValue));
    }

    [Fact]
    public void Errors_are_reported_unless_they_are_known_noise()
    {
        Log.Error("The anchor is stuck");
        Log.Error("Asking failed: Network is unreachable");
        Log.Warning("The tea is cold");
        Assert.Equal(["message: The anchor is stuck stack:"], _system.Exceptions);
        _robot.Get<Log>().TakeErrors();
    }

    [Fact]
    public void Reminders_aim_at_midnight_and_once_a_day_at_the_morning()
    {
        var manager = _robot.Get<NotificationManager>();
        manager.SetNoti();
        manager.PortRevenueNoti(0);
        manager.AdCountResetNoti();
        manager.AdCountResetNoti();
        _clock.Pass(TimeSpan.FromHours(9));
        manager.AdCountResetNoti();
        Assert.Equal([("dailyMission", 60), ("adCount", 8 * 60), ("adCount", 23 * 60)], _reminders.Minutes);
        Assert.Contains("06/03/2026 07:00:00", _robot.Get<Store>()["NotificationSaveData"]);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Takings_are_promised_only_if_a_guest_brings_some(bool earns)
    {
        var save = _robot.Get<MarivosSaveModel>();
        RoleType role = Enum.GetValues<RoleType>()
            .First(role => _robot.Get<AssetsManager>().GetVisitorConfig(role) is { } row && row.AdditionalBenefits != 0 == earns);
        save.TutorialData.ResidentVisitor = true;
        save.SaveVisitorInfo(new VisitorInfo(1, role, default, 0, "", false, 0));
        save.AddNewVisitorId(1);
        _robot.Get<NotificationManager>().OfflineRevenueNoti();
        Assert.Equal(earns ? [("offlineRevenue", 240)] : [], _reminders.Minutes);
    }

    public void Dispose() => _robot.Dispose();

    private sealed class Reminders : DummyNotifications
    {
        public List<(string, int)> Minutes { get; } = [];

        public override void ScheduleLocalNotification(string body, long seconds, string tag, string title, bool replaces, bool inFront) =>
            Minutes.Add((tag, (int)Math.Round(seconds / 60.0)));
    }
}
