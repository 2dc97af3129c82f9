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

    [Theory]
    [InlineData("0 REWARD, 0 COMPLETE, 1 REWARD, 2 complete", "0 REWARD, 2 COMPLETE")]
    [InlineData("0 FAIL, 1 COMPLETE", "0 FAIL, 1 COMPLETE")]
    [InlineData("0 2, 1 nonsense", "")]
    public void A_good_end_drops_the_others_of_its_kind_and_a_failure_only_itself(string answers, string expected)
    {
        Actions actions = Calvex.Instance.Actions;
        List<string> heard = [];
        string[] ids =
        [
            .. "012".Select(name => actions._AddAction(FlattenAction.EnumFlatten<AdResult>(result => heard.Add($"{name} {result}")))),
        ];
        foreach ((string id, string category) in ids.Zip(["VIDEO", "VIDEO", "INTERSTITIAL"]))
            actions._AddOneshotActioId(category, id);
        foreach (string answer in answers.Split(", "))
            Calvex.Instance.OnResult($$"""{"identifier":"{{ids[answer[0] - '0']}}","value":"{{answer[2..]}}"}""");
        Assert.Equal(expected, string.Join(", ", heard));
    }

    [Fact]
    public void Answers_in_text_reach_callback_and_listener_unless_they_make_no_sense()
    {
        Calvex calvex = Calvex.Instance;
        var listener = new Listener();
        calvex.SetAdListener(listener);
        calvex.OnResult(Payload(calvex.Actions._AddAction(FlattenAction.UnitFlatten(() => listener.Add("closed"))), null));
        calvex.OnResult(Payload(calvex.Actions._AddAction(FlattenAction.JsonFlatten<RealNameResult>(_ => listener.Add("named"))), "{}"));
        calvex.OnResult("{");
        calvex.OnAdEvent(Payload("OnAdShown", """{"type":"video"}"""));
        calvex.OnAdEvent(Payload("OnAdRevenue", """{"type":"BANNER","networkName":"gulls","ecpm":2}"""));
        calvex.OnAdEvent(Payload("OnAdShown", """{"type":"poster"}"""));
        calvex.OnAdEvent(Payload("OnAdEaten", """{"type":"video"}"""));
        Assert.Equal(["closed", "named", "show VIDEO", "gulls 2"], listener);

        static string Payload(string id, string? value) =>
            Json.Serialize(new Dictionary<string, string?> { ["identifier"] = id, ["value"] = value });
    }

    [Fact]
    public void A_record_without_its_morning_still_reminds()
    {
        var store = new Store { [NotificationManager.NotificationSaveDataPath] = """{"AdCountDT":null}""" };
        using var robot = new HeadlessRobot(HeadlessRobot.Bare() with { System = _system, WallClock = _clock, Store = store });
        robot.Get<NotificationManager>().AdCountResetNoti();
        Assert.Equal([("adCount", 8 * 60)], _reminders.Minutes);
    }

    [Fact]
    public void Events_are_plain_lines_without_what_names_the_player()
    {
        _system.Events!.Clear();
        Calvex.Instance.TrackEvent(
            EventEndPoint.OWN,
            "tea",
            new Dictionary<string, object?>
            {
                ["a"] = 1.5f,
                ["emailid"] = "me@home",
                ["b"] = new object?[] { true, null, "é\"\n", AdType.VIDEO },
            }
        );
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

    private sealed class Listener : List<string>, AdListener
    {
        public void OnAdShow(Ad ad) => Add($"show {ad.Type}");

        public void OnAdClicked(Ad ad) => Add("click");

        public void OnAdClosed(Ad ad) => Add("close");

        public void OnAdRewarded(Ad ad) => Add("reward");

        public void OnAdRevenue(Ad ad) => Add($"{ad.NetworkName} {ad.Revenue}");
    }

    private sealed class Reminders : DummyNotifications
    {
        public List<(string, int)> Minutes { get; } = [];

        public override void ScheduleLocalNotification(string body, long seconds, string tag, string title, bool replaces, bool inFront) =>
            Minutes.Add((tag, (int)Math.Round(seconds / 60.0)));
    }
}
