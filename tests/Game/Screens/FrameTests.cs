namespace Marivos.Tests;

/// <summary>What every screen inherits from the frame.</summary>
public sealed class FrameTests
{
    /// <summary>A screen of the test's own lies where the main screen would, and counts what gets through.</summary>
    [Theory, MemberData(nameof(GalleryPages.Wanted), MemberType = typeof(GalleryPages))]
    public void The_back_key_never_gets_through_a_screen_neither_while_it_opens_nor_later(string page)
    {
        using var robot = new HeadlessRobot();
        UISystem screens = robot.Get<UISystem>();
        var under = new Underneath();
        robot.Get<Catalogue>().Add(nameof(EmptyView), _ => new EmptyView { isTweenEnd = true, CatchesTaps = false });
        new SmallScope(scope => scope.Serve(under), LifetimeScope.Running).Pelorn();
        under.Show();
        Gallery.Open(robot.Game, page);
        foreach (float wait in (float[])[0.05f, 0.3f, 1, 1])
        {
            robot.Run(wait);
            if (!robot.Get<Stage>().Canvas.All<UIPanel>().Any(IsAScreen))
                break;
            GameQuitUIExecutor quit = robot.Get<GameQuitUIExecutor>();
            bool askedAlready = quit.IsShowing;
            robot.Escape();
            Assert.Equal(0, under.Presses);
            Assert.True(askedAlready || !quit.IsShowing);
        }

        bool IsAScreen(UIPanel panel) =>
            panel is not (EmptyView or MainPanel or ToastPanel or CoinAnimPanel or ClickedWavePanel)
            && Enum.GetValues<EUILayer>().SelectMany(screens.GetShowingPanel).Any(screen => screen.GetPanel() == panel);
    }

    [Theory]
    [InlineData("Reward"), InlineData("LevelUp"), InlineData("NewFeature"), InlineData("VoyageSettlement"), InlineData("HarbourBuilding")]
    public void The_back_key_goes_on_where_a_tap_would(string page)
    {
        using var screen = new WatchedPage(page);
        for (int press = 0; press < 3 && screen.Panel.Shown; press++)
        {
            screen.Step(new Input(default, false, Escape: true));
            for (int frame = 0; frame < 180; frame++)
                screen.Step(default);
        }
        Assert.False(screen.Panel.Shown);
    }

    [Fact]
    public void A_screen_that_fails_to_open_gives_back_the_ship_and_the_camera()
    {
        using var game = new Aboard(1);
        var broken = new GetRewardInfo { RewardInfos = [null!] };
        Assert.ThrowsAny<Exception>(() => game.Robot.Get<GetRewardUIExecutor>().Show(broken));
        Assert.False(game.Ship.PauseMark);
        Assert.False(game.Robot.Get<SceneViewCtrl>().IsPaused);
    }

    [Fact]
    public void A_screen_that_opens_late_in_a_frame_is_laid_out_when_that_frame_is_drawn()
    {
        using var game = new Aboard(1);
        DiyUIExecutor screen = game.Robot.Get<DiyUIExecutor>();
        game.Robot.Get<Stage>().World.Animate().Call(() => screen.OpenBuild(Aboard.Cabin));
        game.Robot.Until(() => screen.IsShowing);
        DiyPanel panel = (DiyPanel)screen.GetPanel()!;
        Vector2[] drawn = [.. panel.All<Box>().Select(box => box.Place)];
        panel.All<Layout>().Where(layout => layout.Shown).ToList().ForEach(layout => layout.Arrange());
        Assert.Equal(drawn, panel.All<Box>().Select(box => box.Place));
    }

    private sealed class EmptyView : UIPanel;

    private sealed class Underneath : UIExecutor
    {
        public int Presses { get; private set; }

        public override EUILayer UILayer => EUILayer.bottom;
        public override Type PanelType => typeof(EmptyView);

        public override bool Escape()
        {
            Presses++;
            return true;
        }
    }
}
