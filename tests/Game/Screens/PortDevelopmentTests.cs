namespace Marivos.Tests;

/// <summary>Building in a port and trading from it, by clicks alone.</summary>
public sealed class PortDevelopmentTests
{
    private const PortType Port = PortType.Boston;

    [Fact]
    public void A_building_is_paid_hurried_and_its_chest_pays_once()
    {
        using Aboard game = Aboard.InPort(level: 7);
        HeadlessRobot robot = game.Robot;
        PropertySaveData purse = game.Save.PropertySaveData;
        IReadOnlyList<PortInfo> rows = robot.Get<AssetsManager>().GetPortData(Port)!.Infos;
        purse.Coin = new BigNum(rows[0].ConsumptionNum - 1);
        purse.Diamond = 500;
        PortBuildingPanel panel = Visit(game);
        Assert.Empty(robot.FindLongTexts());

        // The second plot, at the price of the first construction.
        robot.Tap("portBuildBtn3", 2);
        robot.Tap("payBtn", 2);
        Assert.True(robot.Get<AllNotEnoughUIExecutor>().IsShowing);
        robot.Get<AllNotEnoughUIExecutor>().Hide(hard: true);
        Assert.Empty(robot.FindLongTexts());
        purse.Coin = new BigNum(rows[0].ConsumptionNum);
        robot.Tap("payBtn", 2);
        Assert.Equal((BigNum.Zero, "0%"), (purse.Coin, panel.CountDownText.Text));
        Assert.Equal(25, robot.Get<MarivosSaveModel>().PercentBuilt(Port)); // a route that asks for so much is open already

        robot.Tap("chest1", 2);
        Assert.Equal((true, 500), (panel.RawardInfo.Active, purse.Diamond));
        robot.Tap("buildTimeBtn", 2);
        robot.Run(0.4f);
        Assert.Empty(robot.FindLongTexts());
        int price = int.Parse(((PriceButton)robot.Find("DiamondBuyBtn")!).Price.Text);
        purse.Diamond = 0;
        robot.Tap("DiamondBuyBtn", 2);
        robot.Run(1);
        Assert.Equal(0, robot.Find("DiamondBuyBtn")!.Above<UIPanel>()!.Children[0].Alpha); // or its words would run between the cards
        robot.Escape();
        purse.Diamond = 500;
        robot.Tap("DiamondBuyBtn", 2);
        robot.Until(() => panel.Rows[1].Ready.Active && panel.CountDownText.Text == "25%", 3);
        Label name = panel.Rows[1].Title;
        robot.TapAt(name.ToWorld(name.Centre)); // the row is as good as its chest
        robot.Run(2);
        robot.Tap("chest1", 2);
        Assert.Equal((500 - price + rows[1].DiamondReward, new BigNum(rows[1].CoinReward)), (purse.Diamond, purse.Coin));

        robot.Tap("backBtn", 2);
        robot.Until(() => panel.Destroyed && robot.Find("beginSailBtn") is { } sail && robot.Reach(sail) != null, 5);
        Assert.Equal((PortType.Miami, false), (ShipAndWharfManager.I.WharfCtrl.PortType, robot.Get<SceneViewCtrl>().IsPaused));
    }

    [Fact]
    public void A_construction_that_ends_while_it_is_on_offer_costs_nothing()
    {
        using Aboard game = Aboard.InPort(level: 7);
        HeadlessRobot robot = game.Robot;
        game.Save.PropertySaveData.Coin = 900_000.ToBigNum();
        game.Save.PropertySaveData.Diamond = 500;
        PortBuildingPanel panel = Visit(game);
        robot.Tap("portBuildBtn2", 2);
        robot.Tap("payBtn", 2);
        PortBuildInfo site = game.Save.PortBuildingData.PortBuildData[Port];
        site.MaxTime = 240;
        site.dateTime = TimeSystem.Now.AddSeconds(site.MaxTime);
        robot.Tap("buildTimeBtn", 2);
        PortCtrl port = ShipAndWharfManager.I.WharfCtrl.GetCurPortCtrl!;
        Node plot = port.Gardens.Children[0];
        Assert.Equal((true, plot.Place, false), (port.Site.Active, port.Site.Place, plot.Active));
        int price = Price();
        game.Pass(120);
        robot.Run(0.1f);
        Assert.InRange(Price(), 1, price / 2);
        game.Pass(120);
        robot.Until(() => panel.Rows[0].Ready.Active, 3);
        Assert.Equal((false, 500), (robot.Sees("DiamondBuyBtn"), game.Save.GetDiamond()));
        Assert.Equal((false, false), (port.Site.Active, plot.Active)); // the building stands there

        int Price() => int.Parse(((PriceButton)robot.Find("DiamondBuyBtn")!).Price.Text);
    }

    [Fact]
    public void A_route_pays_what_its_card_promised_but_not_before_its_time()
    {
        using Aboard game = Aboard.InPort(level: 7);
        HeadlessRobot robot = game.Robot;
        PropertySaveData purse = game.Save.PropertySaveData;
        PortInvertInfo route = robot.Get<AssetsManager>().PortInvestComfigs[Port].Infos[0];
        purse.Coin = BigNum.Zero;
        purse.Invest = route.InvestmentAmount;
        PortBuildingPanel panel = Visit(game);
        robot.Tap("InvestBtn", 3);
        robot.Run(0.5f);
        Assert.Empty(robot.FindLongTexts());
        Assert.False(robot.Sees("Route3/investBtn"));
        string promised = ((PortInvestInfoItem)robot.Find("Route1")!).invesrtCoin.Text;
        robot.Tap("Route1/investBtn", 2);
        robot.Tap("InvestConBtn", 2);
        Assert.Equal((0, BigNum.Zero, true), (purse.Invest, purse.Coin, robot.Get<ToastUIExecutor>().IsShowing));

        game.Pass(route.CDTime);
        robot.Until(() => panel.InvestCoin.Active, 3);
        Assert.Empty(robot.FindLongTexts());
        robot.Tap("InvestConBtn", 5);
        Assert.Equal((promised, promised, true), (purse.Coin.ToString(), panel.ProCpinText.Text, panel.InvestBtn.Active));
    }

    [Fact]
    public void At_sea_the_liner_waits_with_its_arrival_and_is_found_again()
    {
        using Aboard game = Aboard.InPort(level: 7);
        HeadlessRobot robot = game.Robot;
        SailingSaveData voyage = game.Save.SailingSaveData;
        robot.Get<SolicitingManager>().GetSolicitList();
        robot.Get<MainUIExecutor>().BeginSail();
        robot.Until(() => !voyage.IsAtWharf, 60);
        robot.Get<PortBuildingManager>().StartPortBuildTime(PortType.Miami, 2);
        game.Save.SavePortBuildingData(PortType.Miami, 2);
        robot.Get<PortBuildingManager>().EndPortBuildTime(PortType.Miami);
        PortBuildingPanel panel = Visit(game);
        robot.Tap("PortBuildingPanel/PortBuildBtn", 2);
        robot.Run(0.5f);
        robot.Tap("PortMiami/ItemBtn", 2);
        robot.Until(() => panel.Rows[0].Ready.Active, 5);

        voyage.SailingTotalTimer = voyage.DuaTime;
        robot.Run(2);
        Assert.False(voyage.IsAtWharf);
        robot.Tap("backBtn", 2);
        robot.Until(() => robot.Get<SettlementUIExecutor>().IsShowing, 60);
        Assert.True(ShipAndWharfManager.I.ShipCtrl.Skin.Shown && ShipAndWharfManager.I.WharfCtrl.GetCurPortCtrl!.Shown);
    }

    [Fact]
    public void A_tap_beside_the_light_drops_the_offer_and_a_restart_fills_no_chest_before_its_time()
    {
        const PortType Port = PortType.Miami;
        var game = new Aboard(9, before: save => save.PropertySaveData.Coin = 900_000.ToBigNum());
        game.Robot.Tap("PortBuildBtn", 5);
        game.Robot.Tap($"Port{Port}/ItemBtn", 5);
        game.Robot.Tap("portBuildBtn2", 5);
        game.Robot.Run(1); // sooner, a tap would have been meant for what was there before
        game.Robot.TapAt(new Vector2(700, 400));
        Assert.Equal((false, 1f), (game.Robot.Sees("payBtn"), game.Ship.MarivosBody.DiyCover.Alpha));
        game.Robot.Tap("portBuildBtn2", 5);
        game.Robot.Tap("payBtn", 5);
        game.Dispose();
        using var again = new Aboard(machine: game.Machine);
        Assert.True(again.Robot.Get<PortBuildingManager>().IsBeginPortBuild(Port));
        Assert.Empty(again.Save.PortBuildingData.UnLockPortRawardDic[Port]);
    }

    [Fact]
    public void A_new_port_is_celebrated_and_opens_the_way_to_the_ports()
    {
        using Aboard game = Aboard.InPort();
        MarivosLvInfo level = game.Robot.Get<AssetsManager>().GetMarivosLvInfos().Values.First(row => row.PortUPUnlock);
        game.Save.PropertySaveData.Lv = level.Level;
        var feast = game.Robot.Get<ResearchPortRewardUIExecutor>();
        feast.Show(level);
        game.Robot.Run(1);
        Assert.Empty(game.Robot.FindLongTexts());
        game.Robot.Tap("continueBtn", 2);
        game.Robot.Until(() => !feast.IsShowing && game.Robot.Sees("PortBuildBtn"), 2);
    }

    [Fact]
    public void The_feasts_and_offers_of_a_level_follow_each_other()
    {
        using Aboard game = Aboard.InPort();
        HeadlessRobot robot = game.Robot;
        game.Save.PropertySaveData.Lv = 4;
        MarivosLvInfo level = robot.Get<AssetsManager>().GetMarivosLvInfo(4)!;
        UIExecutor[] order =
        [
            robot.Get<ResearchPortRewardUIExecutor>(),
            robot.Get<ProgressGiftExecutor>(),
            robot.Get<GameQuitUIExecutor>(),
        ];
        foreach (UIExecutor screen in order.Reverse())
            robot.Get<AutoPopLayerManger>().Insert2PopList(new PanelPopData(screen, screen == order[0] ? [level] : []));
        foreach (UIExecutor screen in order)
        {
            robot.Run(0.1f);
            Assert.Equal([screen], order.Where(each => each.IsShowing));
            screen.Hide(destroy: true, hard: true);
        }
    }

    [Theory]
    [InlineData(20, 30, 10)]
    [InlineData(21, 30, 11)]
    [InlineData(90, 2, 4)]
    [InlineData(-5, 2, 0)]
    public void Hurrying_costs_by_the_minute(double seconds, int perMinute, int diamonds) =>
        Assert.Equal(diamonds, new GlobalSettings { BuildSpeedUpMinute = perMinute }.PriceToFinish(seconds));

    private static PortBuildingPanel Visit(Aboard game)
    {
        game.Robot.Get<MainUIExecutor>().ShowPortBuildingBtnUI(true);
        game.Robot.Tap("PortBuildBtn", 5);
        game.Robot.Run(0.5f);
        Assert.Empty(game.Robot.FindLongTexts());
        game.Robot.Tap($"Port{Port}/ItemBtn", 2);
        game.Robot.Until(() => game.Robot.Sees("InvestBtn") && !game.Robot.Get<CutSenceExecutor>().IsShowing, 5);
        return (PortBuildingPanel)game.Robot.Get<PortBuildingExecutor>().GetPanel()!;
    }
}
