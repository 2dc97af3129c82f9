namespace Marivos.Tests;

/// <summary>What a hasty hand meets behind a screen that it has closed, and on one that it has opened.</summary>
public sealed class HasteTests
{
    [Theory]
    [InlineData("shop"), InlineData("map"), InlineData("album")]
    public void A_double_click_on_the_cross_opens_nothing_behind_the_screen(string name)
    {
        using Aboard game = Managing.Rich(20);
        UIExecutor screen = name switch
        {
            "shop" => game.Robot.Get<ShopPanelUIExecutor>(),
            "map" => game.Robot.Get<PortExecutor>(),
            _ => game.Robot.Get<IllustratedPanelUIExecutor>(),
        };
        foreach (float between in (float[])[0.2f, 0.25f, 0.3f, 0.45f])
        {
            screen.Show();
            game.Robot.Run(2);
            game.Robot.DoubleClick("closeBtn", between);
            Assert.False(game.Robot.Get<UISystem>().HasDialogOpen, $"{between} s");
        }
    }

    [Theory, InlineData(0.4f, false), InlineData(0.6f, true)]
    public void Whoever_closes_a_screen_may_soon_go_on_behind_it(float later, bool heard)
    {
        using Aboard game = Managing.Rich(20);
        game.Robot.Run(1);
        Vector2 album = game.Robot.PixelOf(game.Robot.Find("roleCollectBtn")!);
        game.Robot.Get<ShopPanelUIExecutor>().Show();
        game.Robot.Run(2);
        game.Robot.Click(game.Robot.PixelOf(game.Robot.Find("closeBtn")!));
        game.Robot.Run(later);
        game.Robot.Click(album);
        game.Robot.Run(1);
        Assert.Equal(heard, game.Robot.Get<IllustratedPanelUIExecutor>().IsShowing);
    }

    [Fact]
    public void A_tap_is_heard_as_soon_as_a_message_has_gone_by_itself()
    {
        using Aboard game = Managing.Rich(20);
        game.Robot.Run(1);
        Vector2 album = game.Robot.PixelOf(game.Robot.Find("roleCollectBtn")!);
        var message = game.Robot.Get<ToastUIExecutor>();
        message.Say(R.Strings.Setting_title_copied);
        while (message.IsShowing)
            game.Robot.Run(0.1f);
        game.Robot.Click(album);
        game.Robot.Run(1);
        Assert.True(game.Robot.Get<IllustratedPanelUIExecutor>().IsShowing);
    }

    /// <param name="bId">A room with its next level under the arrow back.</param>
    [Theory]
    [InlineData(Aboard.Restaurant, 0.2f), InlineData(Aboard.Restaurant, 0.3f)]
    [InlineData(Aboard.JuiceBar, 0.25f), InlineData(Aboard.Cabin, 0.25f)]
    public void A_double_click_on_the_way_back_from_decorating_buys_nothing(int bId, float between)
    {
        using Aboard game = Managing.Rich(30);
        game.Manage(bId, level: 2);
        game.Tap("DiyBtn");
        BigNum coins = game.Save.GetCoin();
        game.Robot.DoubleClick("BackUpGradeBtn", between);
        Assert.Equal((coins, DIYMode.Upgrade), (game.Save.GetCoin(), game.Ship.CurDiyMode));
    }

    [Theory, InlineData(0.7f, true), InlineData(0.9f, false)]
    public void A_hand_that_taps_on_does_not_close_the_window_that_it_has_just_opened(float later, bool stays)
    {
        using var robot = new HeadlessRobot();
        var offer = robot.Get<BuySpeedUpUIExecutor>();
        offer.Show();
        robot.Run(1);
        Vector2 beside = robot.Reach(offer.GetPanel()!.All<Dimmer>()[0])!.Value;
        offer.Hide();
        robot.Run(1);
        robot.Click(beside);
        offer.Show();
        robot.Run(later);
        robot.Click(beside);
        robot.Run(1);
        Assert.Equal(stays, offer.IsShowing);
    }

    [Fact]
    public void Whoever_clicks_too_near_a_window_to_close_it_does_so_a_little_further_away()
    {
        using var robot = new HeadlessRobot();
        var offer = robot.Get<BuySpeedUpUIExecutor>();
        offer.Show();
        robot.Run(1);
        Dimmer dimmer = offer.GetPanel()!.All<Dimmer>()[0];
        var middle = new Vector2(960, 540);
        float edge = Enumerable.Range(0, 960).First(x => !dimmer.IsBesideTheWindow(middle with { X = x }));
        robot.Click(middle with { X = edge + 10 });
        robot.Run(0.3f);
        Assert.True(offer.IsShowing);
        robot.Click(middle with { X = edge - 10 });
        robot.Run(1);
        Assert.False(offer.IsShowing);
    }
}
