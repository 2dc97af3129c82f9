namespace Marivos.Tests;

public sealed class LiveryScreenTests : IDisposable
{
    private const int Purse = 2000;

    private readonly Aboard _game = new(level: 12, before: Seasoned);

    private Robot Robot => _game.Robot;
    private MarivosSaveModel Save => _game.Save;
    private MarivosSkinType Worn => Save.MarivosSkinSaveData.CurSkin;
    private GiftManager Gifts => Robot.Get<GiftManager>();
    private MarivosSkinUIExecutor Wardrobe => Robot.Get<MarivosSkinUIExecutor>();
    private SkinMergeGiftExecutor Bundle => Robot.Get<SkinMergeGiftExecutor>();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(MarivosSkinType.Xmas, 440, false)]
    [InlineData(MarivosSkinType.BreakIce, 600, true)]
    [InlineData(MarivosSkinType.Hallowmas, 440, false)]
    [InlineData(MarivosSkinType.Frog, 440, false)]
    public void Each_card_leads_to_the_shop_of_its_livery_which_the_liner_then_wears(MarivosSkinType livery, int cost, bool wardrobeReturns)
    {
        Robot.Tap("skinBtn", 2);
        Robot.Run(1.5f);
        Robot.Tap(Wardrobe.GetPanel()!.All<MarivosSkinItem>().Single(card => card.SkinConfig.Id == livery).activityBtn);
        Assert.Equal(livery != MarivosSkinType.BreakIce, Robot.Sees("companion"));
        Buy("payBtn");
        Assert.Equal((livery, Purse - cost, wardrobeReturns), (Worn, Save.GetDiamond(), Wardrobe.IsShowing));
        Assert.False(Robot.Get<MarivosSkinManager>().ShopOf(livery)!.IsShowing);
    }

    [Fact]
    public void The_bundle_fills_the_wardrobe_in_which_the_player_chooses()
    {
        Robot.Tap("skinMergeBtn", 2);
        Buy("allPayBtn");
        UIPanel newcomers = Robot.Get<NewRolePanelExecutor>().GetPanel()!;
        Assert.Equal((true, 0), (Wardrobe.IsShowing, newcomers.Alpha));
        Assert.Equal((MarivosSkinType.Original, Purse - 1020, false), (Worn, Save.GetDiamond(), Bundle.IsShowing));
        Assert.True(new RobotPlayer(Robot).PlayUntil(() => Worn == MarivosSkinType.Xmas, 60));
    }

    [Fact]
    public void At_the_start_the_liveries_wait_for_the_greeting_that_pays()
    {
        using var game = new Aboard(level: 12, before: Seasoned, greeted: true);
        var bundle = game.Robot.Get<SkinMergeGiftExecutor>();
        var log = game.Robot.Get<SignDayPanelExecutor>();
        Assert.Equal((true, false), (log.IsShowing, bundle.IsShowing));
        game.Robot.Tap("SignDayPanel/closeBtn", 5);
        game.Robot.Until(() => bundle.IsShowing, 2);
    }

    [Fact]
    public void The_robot_buys_a_livery_when_it_can_spare_the_diamonds()
    {
        Save.SailingSaveData.CompleteSailCount = 0;
        Wardrobe.Show();
        Assert.True(new RobotPlayer(Robot).PlayUntil(() => Worn == MarivosSkinType.Xmas, 60));
    }

    [Fact]
    public void The_bundle_runs_out_on_its_open_screen_and_the_chart_then_leads_to_the_wardrobe()
    {
        Gifts.ShinMergeGiftData.ActivityTime = 4;
        Robot.Tap("skinMergeBtn", 2);
        Label clock = ((SkinMergeGiftPanel)Bundle.GetPanel()!).timeText;
        Robot.Until(() => clock.Text == "00:00:01", 4);
        Robot.Until(() => !Bundle.IsShowing, 2);
        Assert.False(Robot.Sees("skinMergeBtn"));
        Assert.False(Robot.Get<TutorialManager>().SkinMergeShop());
        Robot.Get<PortExecutor>().Show();
        Robot.Run(1);
        Robot.Tap("shinDoorBtn", 2);
        Robot.Run(1);
        Assert.NotNull(Robot.Reach(((MarivosSkinPanel)Wardrobe.GetPanel()!).closeBtn));
    }

    [Theory]
    [InlineData(PortType.Boston, true)]
    [InlineData(PortType.None, false)]
    public void The_shortage_of_oil_leads_to_the_liveries_once_a_route_is_set(PortType destination, bool offered)
    {
        Save.SailingSaveData.StartPort = PortType.Miami;
        Save.SailingSaveData.EndPort = destination;
        var shortage = Robot.Get<AllNotEnoughUIExecutor>();
        shortage.Show(GoodsType.Oil, 5);
        Robot.Run(1);
        Robot.TryTap(((AllNotEnoughPanel)shortage.GetPanel()!)._enoughStartItem.Go);
        Assert.Equal(offered, Bundle.IsShowing);
    }

    [Theory]
    [InlineData(MarivosSkinType.Original, true, "Oil -20%")]
    [InlineData(MarivosSkinType.Frog, false, "Oil -20% (as now)")]
    public void A_saving_of_oil_is_advertised_only_to_a_liner_that_lacks_it(MarivosSkinType worn, bool advertised, string terms)
    {
        Robot.Get<MarivosSkinManager>().ChangeSkin(worn);
        Robot.Get<PortExecutor>().Show();
        Robot.Get<SkinShopExecutor>().Show();
        var chart = (PortPanel)Robot.Get<PortExecutor>().GetPanel()!;
        Robot.Until(() => Robot.Get<SkinShopExecutor>().IsShowing, 2);
        var shop = (SkinShopPanel)Robot.Get<SkinShopExecutor>().GetPanel()!;
        Assert.Equal((advertised, advertised), (chart.shinDoorBtn.Active, shop.img_christmas_countdown_big.Active));
        Assert.Equal(terms, shop.Sheet.staminaDeratePerText.Text);
    }

    [Fact]
    public void What_waits_behind_the_feast_of_the_tenth_level_comes_after_the_bundle()
    {
        Save.PropertySaveData.Lv = 10;
        var log = Robot.Get<SignDayPanelExecutor>();
        Robot.Get<AutoPopLayerManger>().Insert2PopList(new PanelPopData(log, [true]));
        var feast = Robot.Get<ShipBodyLevelUpUIExecutor>();
        feast.Show();
        feast.Hide(destroy: true, hard: true);
        Robot.Run(1);
        Assert.Equal((true, false), (Bundle.IsShowing, log.IsShowing));
        Robot.Run(1);
        Robot.Escape();
        Robot.Run(0.1f);
        Assert.Equal((false, true), (Bundle.IsShowing, log.IsShowing));
    }

    private static void Seasoned(MarivosSaveModel save)
    {
        save.PropertySaveData.Diamond = Purse;
        save.GrantLevelRewards();
    }

    private void Buy(string button)
    {
        Robot.Run(1);
        Robot.Tap(button, 2);
        Robot.Run(0.5f);
        Robot.Tap("PurchaseConfirmPanel/confirmBtn", 2);
        Robot.Run(1);
    }
}
