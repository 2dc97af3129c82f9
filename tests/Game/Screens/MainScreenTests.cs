namespace Marivos.Tests;

public sealed class MainScreenTests : IDisposable
{
    private readonly HeadlessRobot _robot = new();

    private MarivosSaveModel Save => _robot.Get<MarivosSaveModel>();
    private MainUIExecutor Main => _robot.Get<MainUIExecutor>();
    private MainPanel Panel => (MainPanel)Main.GetPanel()!;

    public void Dispose() => _robot.Dispose();

    [Fact]
    public void Before_it_is_shown_messages_are_lost_and_questions_get_the_default()
    {
        Main.ShowAllMainUI(false);
        Assert.Equal("none", Main.InvokeReturn(MainPanel.GetCoinIcon, "none"));
        Open();
        Assert.Same(Panel.moneyBtn.View.Icon, Main.GetCoinIcon());
        Assert.Null(Main.InvokeReturn(103, "none"));
    }

    [Fact]
    public void A_gain_waits_for_its_flight_and_spending_shows_at_once()
    {
        Save.PropertySaveData.Coin = 100.ToBigNum();
        Save.PropertySaveData.Diamond = 10;
        Open();
        Save.AddCoin(50.ToBigNum(), AddPropertyType.None);
        Save.AddDiamond(90, AddPropertyType.None);
        Assert.Equal(("100", "10"), Balances());
        PropertyAnimaManager.I.PlayPropertyAnima(Currency.Coin, PropertyChange.Add, true);
        PropertyAnimaManager.I.PlayPropertyAnima(Currency.Diamond, PropertyChange.Add, true);
        _robot.Run(0.7f);
        Assert.Equal("150", Balances().Coins);
        Assert.InRange(int.Parse(Balances().Diamonds), 11, 99);

        Save.ReduceCoin(30.ToBigNum()); // in the middle of the roll, which must not come back
        _robot.Run(0.1f);
        Assert.Equal(("120", "100"), Balances());

        (string Coins, string Diamonds) Balances() => (Panel.moneyBtn.View.Text, Panel.diamondBtn.View.Text);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_mission_finished_while_the_edges_are_out_is_announced_once_when_they_are_back_unless_it_is_claimed(bool claimed)
    {
        Open();
        Box notice = Panel.missionBtn.completeView;
        Main.ShowAllMainUI(false);
        _robot.Run(0.5f);
        Assert.All<Box>(
            [Panel.missionBtn.btn, Panel.beginSailView.beginSailBtn, Panel.capacityBtn, Panel.shippingBtn, Panel.buildEngineerBtn],
            button => Assert.Null(_robot.Reach(button))
        );
        MissionItemInfo mission = FinishAMission();
        Assert.False(notice.Active);
        if (claimed)
            _robot.Get<MissionManager>().MissionComplete(mission);
        foreach (bool announced in new[] { !claimed, false })
        {
            Main.ShowAllMainUI(true);
            Assert.Equal(announced, _robot.Within(1, () => notice.Active));
            _robot.Run(2.2f);
        }
        Assert.NotNull(_robot.Reach(Panel.beginSailView.beginSailBtn));
    }

    [Fact]
    public void The_level_bar_begins_again_at_a_new_level()
    {
        int demand = _robot.Get<AssetsManager>().GetMarivosLvExpDemand(1);
        int next = _robot.Get<AssetsManager>().GetMarivosLvExpDemand(2);
        Save.PropertySaveData.Exp = demand - 1;
        Open();
        LevelPlate plate = Panel.expView.View;
        Assert.Equal($"{demand - 1}/{demand}", plate.Bar.Text);
        Save.AddExp(4);
        Assert.Equal(("2", 0), (plate.Level.Text, plate.Bar.Part));
        _robot.Run(0.6f);
        Assert.Equal($"3/{next}", plate.Bar.Text);
    }

    [Theory]
    [InlineData(10, "10/100", true, true)]
    [InlineData(11, "11/100", false, true)]
    [InlineData(1200, "999/100", false, false)]
    public void The_oil_gauge(int oil, string text, bool red, bool countsDown)
    {
        Save.PropertySaveData.Oil = oil;
        Save.PropertySaveData.MaxOil = 100;
        Open();
        OilGauge gauge = Panel.fuelOilBtn.View;
        Assert.Equal((text, red, countsDown), (gauge.Bar.Text, gauge.Bar.Tone == Theme.Red, gauge.Next.Active));
    }

    [Theory]
    [InlineData(90.5f, "1m 30s")]
    [InlineData(0, "0m 0s")]
    public void The_strip_counts_the_voyage_down(float left, string text)
    {
        Save.SailingSaveData.SailingTotalTimer = 3600 - left;
        OpenAtSea();
        Assert.Equal(text, Panel.shippingProgressView.AtSea.Time.Label.Plain);
    }

    [Fact]
    public void Without_a_destination_the_strip_names_any_port()
    {
        Open();
        Assert.Equal("Any port", Panel.shippingProgressView.InPort.Next.Plain);
    }

    [Fact]
    public void A_speed_up_runs_out_at_sea_and_the_game_slows_down()
    {
        Save.SpeedUpSaveData.Timer = 2;
        OpenAtSea();
        Assert.True(MarivosManager.I.GameSpeed > 1 && _robot.Sees("speedUpBtn"));
        _robot.Get<SpeedUpManager>().RunDown(2.1f);
        Main.Update(0);
        Assert.Equal((1, 0, false), (MarivosManager.I.GameSpeed, Save.SpeedUpSaveData.Timer, _robot.Sees("speedUpBtn")));
    }

    [Fact]
    public void The_strip_toggles_the_destination_and_fits_every_language()
    {
        OpenAtSea();
        Panel.SignDayBtn.Active = Panel.RewardWheelBtn.Active = Panel.roleCollectBtn.Active = Panel.residentReplaceBtn.Active = true;
        Panel.PortBuildBtn.Active = true;
        _robot.Tap("shippingBtn");
        _robot.Run(0.4f);
        Assert.Contains(
            I18n.GetTextOrNull(_robot.Get<AssetsManager>().GetPortName(PortType.HongKong)!)!,
            Panel.shippingTimeView.Bubble.Text
        );
        Assert.Empty(_robot.FindLongTexts());
        _robot.Tap("shippingBtn");
        _robot.Run(0.4f);
        Assert.False(Panel.shippingTimeView.Active);
    }

    [Fact]
    public void In_port_it_fits_every_language()
    {
        Open();
        FinishAMission();
        _robot.Run(0.5f);
        Assert.True(Panel.missionBtn.completeView.Shown);
        Assert.Empty(_robot.FindLongTexts());
    }

    [Theory]
    [InlineData(false, 400, 0)]
    [InlineData(true, 290, 0)]
    [InlineData(true, 400, 1)]
    public void Only_a_minimised_window_is_time_away_and_it_counts_once(bool minimised, int seconds, int absences)
    {
        OpenAtSea();
        _robot.Get<UserManager>().CaluOfflineTime(isFirst: true);
        for (int second = 0; second < seconds; second++)
            _robot.Game.Step(default(Input) with { Unfocused = true, Minimised = minimised }, 1);
        _robot.Run(0.1f);
        _robot.Game.Step(default(Input) with { Minimised = minimised }, 0.1f);
        _robot.Run(0.1f);
        Assert.Equal(absences, _robot.Get<UserManager>().Absences);
    }

    [Fact]
    public void A_window_that_is_minimised_as_the_machine_wakes_has_been_away_all_the_same()
    {
        OpenAtSea();
        MarivosManager.I.LoadReady = true;
        var user = _robot.Get<UserManager>();
        user.CaluOfflineTime(isFirst: true);
        _robot.Game.Step(default(Input) with { Minimised = true }, 3600);
        _robot.Run(0.1f);
        Assert.Equal((1, 60), (user.Absences, user.OfflineMinutes));
    }

    [Fact]
    public void The_port_dot_is_remembered_until_an_investment_runs()
    {
        Open();
        PortType port = Save.SailingSaveData.UnLockPortDic.Keys.First();
        var investment = Save.PortBuildingData.PortInvestTime[port] = new PortInvestDate();
        int price = _robot.Get<AssetsManager>().PortInvestComfigs[port].Infos[0].InvestmentAmount;
        Save.PropertySaveData.Coin = default;
        Save.PropertySaveData.Invest = 0;
        Save.AddInvest(price - 1, AddPropertyType.None);
        Assert.False(Panel.PortBuildBtnTagTips.Active);
        Save.AddInvest(1, AddPropertyType.None);
        Save.ReduceInvest(price);
        Assert.True(Panel.PortBuildBtnTagTips.Active);
        investment.IsBeginCD = true;
        Main.ShowPortBuildBtnTagTips();
        Assert.False(Panel.PortBuildBtnTagTips.Active);
    }

    [Fact]
    public void A_padlock_opens_and_goes()
    {
        Open();
        LiftButton stop = Panel.floorSelect.Stops[2];
        Assert.Equal(Theme.Grey, stop.Tone);
        Panel.floorSelect.PlayFloorLockAnim(2);
        _robot.Run(1.2f);
        Assert.Equal((false, Theme.Blue), (stop.Lock.Active, stop.Tone));
    }

    [Fact]
    public void Queued_screens_open_last_first()
    {
        UIExecutor quit = _robot.Get<GameQuitUIExecutor>();
        UIExecutor toast = _robot.Get<ToastUIExecutor>();
        AutoPopLayerManger.I.Insert2PopList(new PanelPopData(quit, null!));
        AutoPopLayerManger.I.Insert2PopList(new PanelPopData(toast, ["Ahoy"]));
        AutoPopLayerManger.I.PopNextUIExecutor();
        Assert.Equal((false, true), (quit.IsShowing, toast.IsShowing));
        AutoPopLayerManger.I.PopNextUIExecutor();
        AutoPopLayerManger.I.PopNextUIExecutor();
        Assert.True(quit.IsShowing);
    }

    [Fact]
    public void The_ripples_are_no_dialog_and_the_back_key_asks_to_leave()
    {
        Open();
        Main.HideAllOverlayPanel();
        _robot.Step(new Input(new Vector2(700, 400), true));
        ClickedRound ripple = Assert.Single(_robot.Get<Stage>().Canvas.All<ClickedRound>(), round => round.Active);
        Assert.True(Vector2.Distance(ripple.WorldPlace, new Vector2(700, 400)) < 0.1f);
        Assert.False(_robot.Get<SceneCreator>().CheckHadShowingPanel() || _robot.Sees("modifierBtn"));
        _robot.Escape();
        Assert.True(_robot.Get<GameQuitUIExecutor>().IsShowing);
    }

    private void Open()
    {
        Save.TutorialData.CloseAll();
        Save.SailingSaveData.isFirstSail = false;
        _robot.Get<MissionManager>().Launch();
        Main.Show();
        _robot.Run(0.1f);
    }

    private MissionItemInfo FinishAMission()
    {
        MissionManager missions = _robot.Get<MissionManager>();
        MissionItemInfo mission = missions
            .GetMissionItems(MissionItemType.Main)
            .First(item => item.MissionConfig.Type == MissionType.Build);
        var room = new BuildingSaveData(mission.MissionConfig.BId, BuildingType.Restaurant) { CompleteBuild = true };
        Save.SaveBuildingData(room, syncToBuilding: false);
        missions.NotifiRefreshUI();
        return mission;
    }

    private void OpenAtSea()
    {
        SailingSaveData voyage = Save.SailingSaveData;
        voyage.IsAtWharf = false;
        voyage.EndPort = PortType.HongKong;
        voyage.DuaTime = 3600;
        Open();
    }
}
