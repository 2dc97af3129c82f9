namespace Marivos.Tests;

/// <summary>Map, departure and settlement over a real ship, by clicks alone.</summary>
public sealed class VoyageScreenTests
{
    [Fact]
    public void A_whole_voyage_from_the_map_to_the_bill()
    {
        using Aboard game = Aboard.InPort(level: 4);
        HeadlessRobot robot = game.Robot;
        SailingSaveData voyage = game.Save.SailingSaveData;
        game.Save.SettleSaveData.TotalEarningHistoryList = [1000];
        robot.Tap("beginSailBtn", 5);
        robot.Run(0.5f);
        Assert.Empty(robot.FindLongTexts());
        robot.Tap("ShowPortItemBtn", 2);
        Assert.NotNull(robot.FindText("Lv. 7"));
        robot.Tap("CardBarcelona/SetBtn", 2);
        Assert.Equal((PortType.Barcelona, false), (voyage.EndPort, voyage.UnLockPortDic[PortType.Barcelona]));
        robot.Run(0.6f);
        Assert.Empty(robot.FindLongTexts());
        robot.Tap("NoAssuresBtn", 2);
        robot.Until(() => robot.Sees("ConfirmBtn"), 5);
        robot.Tap("desBtn", 2);
        Assert.Empty(robot.FindLongTexts());
        robot.Tap("explanationBtn", 2);
        robot.Tap("ConfirmBtn", 2);
        Assert.Empty(robot.FindLongTexts());

        // Exactly enough will do, and a second click costs nothing more.
        game.Save.PropertySaveData.Oil = voyage.OilCost;
        robot.Tap("startSailingBtn", 2);
        robot.Run(0.2f);
        robot.TryTap(robot.Find("startSailingBtn"));
        robot.Until(() => robot.Get<SailingPopUpExecutor>().IsShowing, 2);
        Assert.Equal(0, game.Save.GetOil());
        Assert.Empty(robot.FindLongTexts());
        robot.Until(() => !voyage.IsAtWharf && !robot.Get<SailingPopUpExecutor>().IsShowing && !game.Ship.PauseMark, 60);

        robot.Get<SailingManager>().AddConsumeEarning(1234);
        voyage.SailingTotalTimer = voyage.DuaTime - 1;

        // The view of the deck holds still until the clouds have covered it.
        Vector2 view = robot.Get<Camera>().Place;
        robot.Until(() => voyage.IsAtWharf, 5);
        Assert.True(Vector2.Distance(view, robot.Get<Camera>().Place) < 0.01f);
        robot.Tap("fastForwardBtn", 60);
        robot.Until(() => robot.Sees("tutorialConBtn"), 2);
        Assert.Empty(robot.FindLongTexts());
        robot.Tap("tutorialConBtn", 2);
        robot.Tap("billBtn", 2);
        Assert.Empty(robot.FindLongTexts());
        robot.Tap("billCloseBtn", 2);
        BigNum coins = game.Save.PropertySaveData.Coin;
        robot.Tap("confirmBtn", 2);
        robot.Tap("GetRewardBtn", 5);
        robot.Tap("SavingGiftPanel/closeBtn", 5);
        robot.Until(() => robot.Find("beginSailBtn") is { } button && robot.Reach(button) != null, 10);
        Assert.Equal((PortType.Barcelona, 1, coins), (voyage.StartPort, voyage.CompleteSailCount, game.Save.PropertySaveData.Coin));
    }

    [Fact]
    public void The_first_voyage_is_compared_with_none_and_leads_over_the_piggy_bank_to_the_second()
    {
        using Aboard game = Aboard.InPort();
        game.Save.TutorialData.SailSettle = game.Save.TutorialData.SecondSail = false;
        game.Save.SailingSaveData.ConsumeEarning = 88;
        game.Save.SailingSaveData.CompleteSailCount = 1;
        game.Robot.Get<SettleManager>().AtPortSettle();
        game.Robot.Get<SettlementUIExecutor>().Show();
        game.Robot.Run(2.5f);
        Assert.False(game.Robot.Get<Stage>().Canvas.All<BillItem>().Exists(bill => bill.compare.Active));
        game.Robot.Tap("tutorialConBtn", 2);
        game.Robot.Tap("confirmBtn", 2);
        game.Robot.Tap("GetRewardBtn", 5);
        Assert.Equal(TutMode.None, game.Robot.Get<TutorialManager>().CurMode());
        game.Robot.Tap("SavingGiftPanel/closeBtn", 5);
        game.Robot.Until(() => game.Robot.Get<TutorialManager>().CurMode() == TutMode.SecondSail, 1);
    }

    [Theory]
    [InlineData(true, "DiamondAssuresBtn", 10, 0, true)]
    [InlineData(true, "DiamondAssuresBtn", 9, 9, false)]
    [InlineData(true, "AdAssuresBtn", 9, 9, true)]
    [InlineData(false, "DiamondAssuresBtn", 3, 3, true)]
    public void A_redraw_costs_what_it_says_and_gives_the_buttons_back(bool guideDone, string button, int diamonds, int left, bool redraws)
    {
        using Aboard game = Aboard.InPort();
        game.Save.TutorialData.Recruit = guideDone;
        game.Save.PropertySaveData.Diamond = diamonds;
        AssuresPanel panel = OpenDeparture(game);
        game.Robot.Tap("NoAssuresBtn", 2);
        game.Robot.Tap(button, 5);
        Assert.Equal(redraws, game.Robot.Within(10, () => !panel.ConfirmBtn.Active));
        Assert.Equal((left, !redraws), (game.Save.GetDiamond(), game.Robot.Get<NotEnoughDiamondExecutor>().IsShowing));
        Assert.Equal($"{left}", panel.Recruits._diamondBtn.View.Text);
        game.Robot.Until(() => panel.ConfirmBtn.Active && !panel.AssuresPanelMask.Active, 5);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(40)]
    public void The_entrance_ends_however_many_come(int recruits)
    {
        using Aboard game = Aboard.InPort();
        AssuresContent list = OpenDeparture(game).Recruits;
        var display = new SolicitingDisplay { VacantRoomInfos = { new(GuestRoomLevel.Level1, 2) { CurNum = 2 } } };
        display.Infos.AddRange(
            Enumerable
                .Range(0, recruits)
                .Select(i => new SolicitingVisitorInfo(RoleType.Model)
                {
                    RoleIcon = "img_photo_400001",
                    FillRoomLevel = i is 0 or 39 ? GuestRoomLevel.Level1 : GuestRoomLevel.None,
                })
        );
        bool ended = false;
        list.Active = true;
        list.SetContentInfo(display, _ => ended = true, _isFirst: false);
        game.Robot.Until(() => ended, 5);
        Assert.Equal(2, list.Rooms[GuestRoomLevel.Level1].Taken);
        Assert.All(list.All<AssuresItem>().Where(card => card.Active), card => Assert.Equal((1, "0m"), (card.Scale, card.Card.Stay.Text)));
    }

    [Fact]
    public void Who_taps_on_and_on_hurries_no_recruit_and_pays_nothing()
    {
        using Aboard game = Aboard.InPort();
        game.Save.PropertySaveData.Diamond = 100;
        AssuresPanel panel = OpenDeparture(game);
        Vector2 pixel = game.Robot.Reach(panel.NoAssuresBtn)!.Value;
        TapUntil(() => panel.Recruits.Shown);
        double began = game.Robot.Seconds;
        TapUntil(() => panel.ConfirmBtn.Shown);
        int recruits = panel.Recruits.All<AssuresItem>().Count(card => card.Shown);
        Assert.InRange(game.Robot.Seconds - began, 0.15 * (recruits - 1) + 0.5, 5);
        TapUntil(() => panel.startSailingBtn.Shown);
        Assert.Equal(100, game.Save.GetDiamond());

        void TapUntil(Func<bool> reached)
        {
            const int BetweenTaps = 7;
            for (int frame = 0; frame < 150 && !reached(); frame++)
                game.Robot.Step(new Input(pixel, frame % BetweenTaps == 0));
            Assert.True(reached());
        }
    }

    /// <summary>The hand taps for forty seconds where the price will come up, and pays ten diamonds each time it is heard.</summary>
    [Theory]
    [InlineData(0.2f, 0, 1)]
    [InlineData(0.7f, 0, 1)]
    [InlineData(0.9f, 4, 12)]
    [InlineData(1.4f, 4, 12)]
    public void A_steady_hand_draws_again_and_a_hasty_one_has_to_pause(float between, int least, int most)
    {
        using Aboard game = Aboard.InPort();
        game.Save.TutorialData.Recruit = true;
        game.Save.PropertySaveData.Diamond = 1000;
        AssuresPanel panel = OpenDeparture(game);
        game.Robot.Tap("NoAssuresBtn", 2);
        game.Robot.Until(() => panel.DiamondAssuresBtn.Shown, 10);
        Vector2 price = game.Robot.PixelOf(panel.DiamondAssuresBtn, panel.DiamondAssuresBtn.Centre);
        double next = game.Robot.Seconds;
        for (double end = next + 40; game.Robot.Seconds < end; )
        {
            bool taps = game.Robot.Seconds >= next;
            if (taps)
                next += between;
            game.Robot.Step(new Input(price, taps));
        }
        Assert.InRange((1000 - game.Save.GetDiamond()) / 10, least, most);
    }

    [Fact]
    public void The_back_key_closes_the_explanation_then_waits_for_the_recruits_and_gives_the_ship_back()
    {
        using Aboard game = Aboard.InPort();
        AssuresPanel panel = OpenDeparture(game);
        game.Robot.Tap("NoAssuresBtn", 2);
        game.Robot.Tap("desBtn", 5);
        game.Robot.Escape();
        game.Robot.Escape();
        game.Robot.Run(1);
        Assert.Equal((false, true), (panel.DesView.Shown, panel.Recruits.Shown));
        game.Robot.Tap("ConfirmBtn", 2);
        game.Robot.Escape();
        game.Robot.Until(() => !panel.Shown && !game.Ship.PauseMark, 2);

        game.Save.PropertySaveData.Oil = 1;
        OpenDeparture(game);
        game.Robot.Tap("startSailingBtn", 2);
        game.Robot.Run(1);
        Assert.True(game.Robot.Get<AllNotEnoughUIExecutor>().IsShowing && game.Robot.Get<SailingManager>().IsAtPort());
    }

    [Fact]
    public void The_map_opens_at_the_berth_and_refuses_what_a_tank_cannot_reach()
    {
        using Aboard game = Aboard.InPort(level: 30);
        HeadlessRobot robot = game.Robot;
        Dictionary<PortType, bool> news = game.Save.SailingSaveData.UnLockPortDic;
        robot.Get<PortCollectionManager>().SetPortListStatus();
        game.Save.PropertySaveData.Oil = 0;
        robot.Get<PortExecutor>().Show();
        var panel = (PortPanel)robot.Get<PortExecutor>().GetPanel()!;
        Assert.Equal((true, "0", false), (panel.PortPageDic[2].Shown, panel.bottom.StaminaText.Text, panel.bottom.SetBtn.Active));
        Assert.All(
            news.Keys,
            port => Assert.InRange(robot.Get<AssetsManager>().GetRoleTypesInPort(port).Count, 1, panel.bottom.visitorList.Count)
        );
        robot.Tap("leftBtn", 2);
        robot.Tap("IslandMelbourne/PortItemBtn", 2);
        robot.Tap("bottom/SetBtn", 2);
        robot.Run(0.5f);
        Assert.Empty(robot.FindLongTexts());
        Assert.Equal((true, PortType.None), (robot.Get<OilTankNotEnoughExecutor>().IsShowing, game.Save.SailingSaveData.EndPort));
        robot.Escape();

        // An empty tank that is large enough is the business of the next screen.
        panel.CheckSetEndPort(PortType.Boston);
        Assert.True(robot.Get<AssuresUIExecutor>().IsShowing);
    }

    [Theory]
    [InlineData(4, false)]
    [InlineData(7, true)]
    public void Where_the_map_would_show_locked_ports_only_it_opens_as_a_list(int level, bool asMap)
    {
        using Aboard game = Aboard.InPort(level);
        game.Save.SailingSaveData.StartPort = PortType.Barcelona;
        game.Robot.Get<PortCollectionManager>().SetPortListStatus();
        game.Robot.Get<PortExecutor>().Show();
        Assert.Equal(asMap, ((PortPanel)game.Robot.Get<PortExecutor>().GetPanel()!).IsSwitch);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(7, 10)]
    [InlineData(100, 100)]
    [InlineData(123, 130)]
    [InlineData(1234, 1300)]
    [InlineData(int.MaxValue, 2_200_000_000)]
    public void The_scale_ends_on_a_round_number(int most, long scale) => Assert.Equal(scale, BarChartView.ScaleMaximum(most));

    [Theory]
    [InlineData(0, 0, 0, null)]
    [InlineData(400_000, 100_000, 0.25f, "sign/less")]
    public void The_chart_compares_with_the_voyage_before(int before, int now, float share, string? arrow)
    {
        using Aboard game = Aboard.InPort();
        game.Save.TutorialData.SailSettle = true;
        game.Save.SailingSaveData.CompleteSailCount = 7;
        game.Save.SettleSaveData.PreEarning = before;
        game.Save.SettleSaveData.TotalEarningHistoryList = [before];
        game.Save.SailingSaveData.ConsumeEarning = now;
        game.Robot.Get<SettleManager>().AtPortSettle();
        game.Robot.Get<SettlementUIExecutor>().Show();
        var panel = (SettlementPanel)game.Robot.Get<SettlementUIExecutor>().GetPanel()!;
        BarChartView chart = panel._barChartView;
        game.Robot.Run(2.5f);
        Assert.Equal(
            (share * BarChartView.MaxY, "6", false),
            (chart.Bars[1].Height - chart.Sunk, chart.sailingCountTexts[0].Text, chart.Bars[2].Shown)
        );
        Assert.Equal((arrow, false), (panel.BillItem.compare.Sum.Icon.Shows, panel.BillItem.housingRevenue.Active));
        game.Robot.Tap("bar0");
        Assert.Equal($"{before}", chart.coinText.Text);
    }

    [Fact]
    public void The_back_key_closes_the_bill_before_it_goes_on()
    {
        using var robot = new HeadlessRobot();
        Gallery.Open(robot.Game, "VoyageBill");
        robot.Run(2);
        robot.Escape();
        Assert.Equal((true, false), (robot.Sees("billBtn"), robot.Get<GameQuitUIExecutor>().IsShowing));
        robot.Escape();
        Assert.True(robot.Get<GetRewardUIExecutor>().IsShowing);
    }

    private static AssuresPanel OpenDeparture(Aboard game)
    {
        var departure = game.Robot.Get<AssuresUIExecutor>();
        departure.Show();
        game.Robot.Run(0.5f);
        return (AssuresPanel)departure.GetPanel()!;
    }
}
