namespace Marivos.Tests;

public sealed class AbsenceTests
{
    private readonly SimulatedClock _clock = new();

    private HeadlessRobot Start(Store? store = null)
    {
        var robot = new HeadlessRobot(HeadlessRobot.Bare(store) with { WallClock = _clock });
        robot.Get<MarivosManager>().LoadReady = true;
        return robot;
    }

    [Theory]
    [InlineData(true, 300, 0, 0)]
    [InlineData(true, 301, 301, 5)]
    [InlineData(true, 3_600_000, 3_596_400, 59_940)]
    [InlineData(false, 5000, 0, 0)]
    public void Time_away_counts_once_from_five_minutes_on(bool hasResident, int away, float seconds, int minutes)
    {
        using HeadlessRobot robot = Start();
        var user = robot.Get<UserManager>();
        robot.Get<MarivosSaveModel>().TutorialData.ResidentVisitor = hasResident;
        user.SetExitGameDate();
        _clock.Pass(TimeSpan.FromSeconds(away));
        user.CaluOfflineTime(isFirst: false);
        Assert.Equal((seconds, minutes), (user.OfflineSeconds, user.OfflineMinutes));
        user.OfflineSeconds = 0;
        user.CaluOfflineTime(isFirst: false);
        Assert.Equal(0, user.OfflineSeconds);
    }

    [Theory]
    [InlineData(false, false, 290)]
    [InlineData(false, false, 10, 10)]
    [InlineData(true, false, 310)]
    [InlineData(true, false, 160, 160)]
    [InlineData(true, true, 10)]
    public void After_weeks_away_a_ship_is_dated_by_her_last_play_until_she_is_played_or_saved_ashore(
        bool isNew,
        bool saved,
        params int[] sittings
    )
    {
        var store = new Store();
        Play(60);
        DateTime left = _clock.Now;
        _clock.Pass(TimeSpan.FromDays(21));
        DateTime[] dates = [.. sittings.Select(Play)];
        Assert.Equal(isNew ? _clock.Now : left, dates[^1], TimeSpan.FromSeconds(3));

        DateTime Play(int seconds)
        {
            _clock.Pass(TimeSpan.FromHours(1));
            using HeadlessRobot robot = Start(store);
            var user = robot.Get<UserManager>();
            user.CaluOfflineTime(isFirst: true);
            robot.Run(seconds);
            if (saved)
                user.CountAsPlayed();
            return user.UserData.LastPlayed.Time.LocalDateTime;
        }
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Whoever_looks_at_a_screen_plays_unless_it_is_where_one_signs_in(bool signsIn)
    {
        using var game = new Aboard(8);
        UserData user = game.Robot.Get<UserManager>().UserData;
        Instant longAgo = user.LastPlayed = Instant.Parse("05/10/2026 08:00:00");
        UIExecutor screen = signsIn ? game.Robot.Get<SettingPanelExecutor>() : game.Robot.Get<MissionUIExecutor>();
        screen.Show();
        game.Robot.Run(310);
        Assert.Equal(signsIn, user.LastPlayed == longAgo);
    }

    [Fact]
    public void The_absence_runs_from_the_last_seconds_of_play_through_the_next_loading()
    {
        var store = new Store { ["TutorialDataPath"] = """{"ResidentVisitor":true}""" };
        using (HeadlessRobot first = Start(store))
        {
            first.Get<UserManager>().CaluOfflineTime(isFirst: true);
            first.Run(63);
        }
        _clock.Pass(TimeSpan.FromHours(1));
        using HeadlessRobot robot = Start(store);
        var user = robot.Get<UserManager>();
        robot.Run(5);
        user.CaluOfflineTime(isFirst: true);
        Assert.InRange(user.OfflineSeconds, 3605, 3608);
        Assert.Equal(1, user.GameTimeForMinute());
    }

    [Theory]
    [InlineData("1.1.0", null, true)]
    [InlineData("99.0", "99.0", true)]
    [InlineData("beta", null, false)]
    public void Damaged_dates_pay_nothing_and_the_version_only_rises(string stored, string? version, bool oldUser)
    {
        using HeadlessRobot robot = Start(
            new Store
            {
                ["TutorialDataPath"] = """{"ResidentVisitor":true}""",
                ["PropertyPath"] = """{"MaxOil":50,"StaminaDT":"soon"}""",
                ["UserDataPath"] = $$$"""{"Version":"{{{stored}}}","FirstVersion":"{{{stored}}}","ExitGameDate":{"str":"soon"}}""",
            }
        );
        var user = robot.Get<UserManager>();
        robot.Get<StaminaManager>().Start();
        user.CaluOfflineTime(isFirst: true);
        Assert.Equal((0, 0), (user.OfflineSeconds, robot.Get<MarivosSaveModel>().GetOil()));
        Assert.Equal((version ?? UserManager.RunningVersion, oldUser), (user.UserData.Version, user.UserData.OldUser()));
        Assert.Equal(stored == "1.1.0", user.FirstVersionLowThan("1.2.0"));
    }

    [Theory]
    [InlineData(0.9, 0)]
    [InlineData(3.9, 3)]
    [InlineData(200_000, 20)]
    public void Oil_comes_in_whole_portions_while_away_up_to_a_full_tank(double intervals, int portions)
    {
        using HeadlessRobot robot = Start();
        var save = robot.Get<MarivosSaveModel>();
        var stamina = robot.Get<StaminaManager>();
        GlobalSettings settings = robot.Get<AssetsManager>().GlobalSettings;
        save.PropertySaveData.MaxOil = 20 * settings.StaminaRecoverValue;
        stamina.Start();
        _clock.Pass(TimeSpan.FromSeconds(intervals * settings.StaminaRecoverInterval));
        stamina.CaluOfflineStamina();
        stamina.CaluOfflineStamina();
        Assert.Equal(portions * settings.StaminaRecoverValue, save.GetOil());
    }

    [Fact]
    public void The_countdown_begins_with_the_first_drop_spent_and_its_portion_may_overfill()
    {
        using HeadlessRobot robot = Start();
        var save = robot.Get<MarivosSaveModel>();
        var stamina = robot.Get<StaminaManager>();
        GlobalSettings settings = robot.Get<AssetsManager>().GlobalSettings;
        List<string> shown = [];
        List<PropertyChange> changes = [];
        save.SetOilMax(100);
        stamina.ListenRecoverTimeChanged(shown.Add);
        stamina.ListenOilValueChanged((change, _) => changes.Add(change));
        stamina.Start();
        _clock.Pass(TimeSpan.FromHours(1));
        save.ReduceOil(1);
        _clock.Pass(TimeSpan.FromSeconds(settings.StaminaRecoverInterval - 66));
        robot.Run(0.5f);
        Assert.Equal(["01:05", "01:05"], shown);
        _clock.Pass(TimeSpan.FromSeconds(70));
        robot.Run(1);
        Assert.Equal((99 + settings.StaminaRecoverValue, "00:00", 3), (save.GetOil(), shown[^1], shown.Count));
        Assert.Equal([PropertyChange.Reduce, PropertyChange.Add], changes);
    }

    [Fact]
    public void A_thrifty_skin_saves_oil_rounded_against_the_player()
    {
        using HeadlessRobot robot = Start();
        var assets = robot.Get<AssetsManager>();
        MarivosSkinConfig skin = assets.MarivosSkinConfigs.First(row => row.StaminaDeratePer > 0);
        assets.GetPortDic()[PortType.None] = new PortData { OilCost = 101 };
        Assert.Equal(101, robot.Get<StaminaManager>().CaluSailCost(PortType.None));
        robot.Get<MarivosSaveModel>().MarivosSkinSaveData.CurSkin = Enum.GetValues<MarivosSkinType>()
            .First(type => assets.GetSkinConfig(type) == skin);
        Assert.Equal(101 - skin.StaminaDeratePer, robot.Get<StaminaManager>().CaluSailCost(PortType.None));
    }

    [Fact]
    public void Reminders_tell_of_a_full_tank_not_before_an_hour_and_of_fresh_videos_once_they_are_used_up()
    {
        var reminders = new Reminders();
        using var robot = new HeadlessRobot(HeadlessRobot.Bare() with { System = new NoSystem { Notifications = reminders } });
        var save = robot.Get<MarivosSaveModel>();
        GlobalSettings settings = robot.Get<AssetsManager>().GlobalSettings;
        save.SetOilMax(1000);
        robot.Get<StaminaManager>().Start();
        save.ADDDiamondAdCount(settings.DiamondAdLimit - 1);
        Assert.Equal(new() { ["oneDay"] = 86_400 }, reminders.Due);
        save.ReduceOil(1);
        Assert.Equal(3600, reminders.Due["fuel"]);
        save.ReduceOil(50 * settings.StaminaRecoverValue);
        Assert.Equal(51 * settings.StaminaRecoverInterval, reminders.Due["fuel"]);
        save.ADDDiamondAdCount(1);
        Assert.Contains("adCount", reminders.Due.Keys);
    }

    private sealed class Reminders : INotifications
    {
        public Dictionary<string, long> Due { get; } = [];

        public void ScheduleLocalNotification(string body, long after, string tag, string title, bool cancelPrevious, bool inForeground) =>
            Due[tag] = after;

        public void RequestAuthorization(Action<bool> callback) => callback(true);

        public bool IsNotificationEnabled() => true;

        public void SetIsPaidUser() { }

        public void Cancel(string tag) { }

        public void CancelAll() { }

        public void OpenNotificationSettings() { }
    }
}
