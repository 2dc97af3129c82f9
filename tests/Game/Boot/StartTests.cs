namespace Marivos.Tests;

public sealed class StartTests
{
    [Fact]
    public void The_bar_runs_full_before_the_scene_is_built_and_then_the_loading_screen_goes()
    {
        using var robot = new Robot(new Game(HeadlessRobot.Bare()));
        Canvas canvas = robot.Get<Stage>().Canvas;
        robot.Until(() => canvas.All<LoadingPanel>() is [_], atMost: 0.2f);
        LoadingPanel screen = canvas.All<LoadingPanel>()[0];
        List<float> widths = [];
        robot.Until(() =>
        {
            widths.Add(screen.progressBar.Part * LoadingPanel.progressMaxW);
            return robot.Game.Loaded;
        });
        Assert.Equal(widths.Order(), widths);
        Assert.Equal((70, 647), (MathF.Round(widths[0]), MathF.Round(widths[^1])));
        robot.Until(() => screen.Destroyed, atMost: 1);
        Assert.Equal("LifetimeScope_Main", robot.Get<LifetimeQuarnUtility>().Parent!.Name);
        Assert.Empty(robot.Get<Log>().TakeErrors());
    }

    [Fact]
    public void Services_that_never_answer_cost_eight_seconds_once_and_one_from_then_on()
    {
        var store = new Store();
        foreach (int seconds in (int[])[8, 1])
        {
            using var robot = new Robot(new Game(HeadlessRobot.Bare(store) with { System = new NoSystem { Launches = false } }));
            robot.Until(() => robot.Get<GameLoop>().Innermost is GamePrepareLifetimeScope);
            Assert.InRange(robot.Get<Clock>().Seconds, seconds, seconds + 0.1);
            Calvex.Instance.OnLaunchFlowComplete();
            robot.Until(() => robot.Game.Loaded);
            Assert.Empty(robot.Get<Log>().TakeErrors());
        }
    }

    [Fact]
    public void Services_that_answer_in_time_leave_no_mark()
    {
        using var robot = new HeadlessRobot();
        robot.Run(9);
        Assert.False(robot.Get<Store>().HasKey(GameManager.GameInitTimeOutKey));
    }

    [Fact]
    public void The_game_can_be_left_and_entered_again()
    {
        using var robot = new HeadlessRobot();
        var first = robot.Get<MarivosSaveModel>();
        robot.Get<StorageSystem>().CommitData("farewell", 1);
        robot.Get<ModuleSystem>().Exit(MarivosModule.Id);
        robot.Get<ModuleSystem>().Enter(MarivosModule.Id);
        robot.Run(1);
        Assert.NotSame(first, robot.Get<MarivosSaveModel>());
        Assert.Equal("1", robot.Get<Store>()["farewell"]);
    }

    [Fact]
    public void A_tester_chooses_a_scheme_by_hand()
    {
        using var robot = new HeadlessRobot();
        var screen = new ABTestUIExecutor();
        new SmallScope(scope => scope.Serve(screen), LifetimeScope.Running).Pelorn();
        robot.Get<Store>().DeleteKey(ABTestUIExecutor.AB_NAME);
        bool set = false;
        screen.Show((Action)(() => set = screen.HadSet()));
        robot.Tap("schemeB");
        Assert.Equal((true, "B", null), (set, robot.Get<Store>()[ABTestUIExecutor.AB_NAME], screen.GetPanel()));
    }
}
