namespace Marivos.Tests;

/// <summary>What opens by itself waits for its turn, and an arrival waits for it.</summary>
public sealed class QueueTests
{
    [Theory]
    [InlineData(8, typeof(SignDayPanel), typeof(SailingStarGiftPanel))]
    [InlineData(12, typeof(SignDayPanel), typeof(SkinMergeGiftPanel))]
    public void Whoever_comes_back_when_the_voyage_is_over_sees_each_greeting_before_the_port(int level, params Type[] greetings)
    {
        using var game = new Aboard(level, before: save => PutToSea(save, secondsLeft: 0.1f), greeted: true);
        foreach (Type greeting in greetings)
        {
            game.Robot.Run(2);
            Assert.Equal([greeting], Open(game));
            Assert.False(game.Save.SailingSaveData.IsAtWharf);
            game.Robot.Escape();
        }
        game.Robot.Until(() => game.Save.SailingSaveData.IsAtWharf, 2);
    }

    [Fact]
    public void An_arrival_that_was_cut_short_goes_on_before_the_greetings()
    {
        Machine machine = HeadlessRobot.Bare();
        using (var before = new Aboard(8, machine))
        {
            before.Save.SailingSaveData.IsArriving = true;
            before.Save.SaveSailingData();
        }
        using var game = new Aboard(machine: machine, greeted: true);
        game.Robot.Tap("fastForwardBtn", 60);
        game.Robot.Tap("confirmBtn", 5);
        Type[] order = [typeof(SavingGiftPanel), typeof(SignDayPanel), typeof(DailyGiftPanel), typeof(SailingStarGiftPanel)];
        foreach (Type next in order)
        {
            game.Robot.Until(() => Open(game).SequenceEqual([next]), 10);
            game.Robot.Run(1.5f);
            game.Robot.Escape();
        }
    }

    [Fact]
    public void What_waits_for_the_end_of_a_guide_comes_after_it_and_after_an_arrival_in_between()
    {
        using var game = new Aboard(8, before: save => PutToSea(save, secondsLeft: 3));
        TutorialManager guides = game.Robot.Get<TutorialManager>();
        var waiting = new PanelPopData(game.Robot.Get<SailingStarGiftExecutor>(), []);
        game.Save.TutorialData.ClearArea = false;
        guides.ClearAreaStep();
        AutoPopLayerManger.I.Insert2PopList(waiting);
        game.Robot.Run(1);
        Assert.Equal((TutMode.ClearArea, false), (guides.CurMode(), waiting.Executor.IsShowing));
        game.Robot.Get<TutorialPanelExecutor>().Hide(destroy: true, hard: true);
        game.Robot.Get<ShopPanelUIExecutor>().Show(); // which no arrival waits for
        game.Robot.Until(() => game.Save.SailingSaveData.IsAtWharf, 5);
        game.Robot.Until(() => game.Robot.Get<SettlementUIExecutor>().IsShowing, 60);
        Assert.False(waiting.Executor.IsShowing);
        game.Robot.Tap("fastForwardBtn", 5);
        game.Robot.Tap("confirmBtn", 5);
        game.Robot.Tap("SavingGiftPanel/closeBtn", 5); // the last one comes first
        game.Robot.Until(() => waiting.Executor.IsShowing, 10);
    }

    [Theory]
    [InlineData(typeof(BuySpeedUpPanel), 3, false)]
    [InlineData(typeof(MarivosSkinPanel), 900, true)]
    [InlineData(typeof(PortBuildingPanel), 900, true)]
    public void A_voyage_that_is_over_earns_nothing_more_however_long_the_player_is_away(Type screen, float steam, bool waits)
    {
        const int Left = 60;
        using var game = new Aboard(8, before: save => PutToSea(save, Left));
        HeadlessRobot robot = game.Robot;
        SailingSaveData voyage = game.Save.SailingSaveData;
        SpeedUpSaveData steamLeft = game.Save.SpeedUpSaveData;
        Canteen canteen = Canteen.Open(robot);
        canteen.HireCashier();
        Crowd.Board(12);
        robot.Stepped += () => canteen.Data.StoreCoinCount = 0; // a full till would end the earning
        var ashore = robot.Get<PortBuildingManager>();
        ashore.StartPortBuildTime(PortType.Barcelona, 2);
        steamLeft.Timer = steam;
        robot.Get<MainUIExecutor>().RefreshSpeeding();
        if (screen == typeof(MarivosSkinPanel))
            AutoPopLayerManger.I.Insert2PopList(new PanelPopData(robot.Get<MarivosSkinUIExecutor>(), []));
        else if (screen == typeof(PortBuildingPanel))
            robot.Get<PortBuildingExecutor>().Show(PortType.Barcelona);
        robot.Until(() => Open(game).SequenceEqual([screen]), steam + 1);

        robot.Run(Left);
        Assert.Equal(waits, !voyage.IsAtWharf);
        var atTheEnd = (voyage.ConsumeEarning, steamLeft.Timer, voyage.SailingTotalTimer);
        Assert.True(voyage.ConsumeEarning > 0);
        robot.Run(10 * Left);
        Assert.Equal(atTheEnd, (voyage.ConsumeEarning, steamLeft.Timer, voyage.SailingTotalTimer));
        Assert.False(ashore.IsBeginPortBuild(PortType.Barcelona));

        robot.Escape();
        robot.Until(() => voyage.IsAtWharf, 3);
        Assert.Equal(atTheEnd.ConsumeEarning, game.Save.SettleSaveData.ConsumeEarning);
    }

    private static void PutToSea(MarivosSaveModel save, float secondsLeft)
    {
        SailingSaveData voyage = save.SailingSaveData;
        voyage.IsAtWharf = false;
        voyage.isFirstSail = false;
        voyage.EndPort = PortType.Boston;
        voyage.DuaTime = 600;
        voyage.SailingTotalTimer = voyage.DuaTime - secondsLeft;
    }

    private static IEnumerable<Type> Open(Aboard game) =>
        game.Robot.Get<Stage>().Canvas.All<ScenePausingPanel>().Where(screen => screen.Shown).Select(screen => screen.GetType());
}
