using Marivos.Workshop;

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
        var behind = new Button { Extent = new(300) };
        canvas[EUILayer.overlay].Add(behind);
        List<float> widths = [];
        robot.Until(() =>
        {
            widths.Add(screen.progressBar.Part * LoadingPanel.progressMaxW);
            return robot.Game.Loaded;
        });
        Assert.Equal(widths.Order(), widths);
        Assert.Equal((70, 647), (MathF.Round(widths[0]), MathF.Round(widths[^1])));
        robot.Until(() => screen.Destroyed, atMost: 1);
        Assert.False(robot.Get<Pointer>().Hears(robot.PixelOf(behind))); // a click was meant for the loading screen
        Assert.Equal("LifetimeScope_Main", robot.Get<LifetimeQuarnUtility>().Parent!.Name);
        Assert.Empty(robot.Get<Log>().TakeErrors());
    }

    [Fact]
    public void No_scene_is_seen_before_its_pictures_are_baked_neither_the_first_nor_a_later_one()
    {
        using var oven = new Oven();
        Machine machine = HeadlessRobot.Bare() with
        {
            Screen = new NoScreen { AtlasSize = 4096 },
            PictureCache = oven,
        };
        using var robot = new Robot(new Game(machine));
        Canvas canvas = robot.Get<Stage>().Canvas;
        robot.Stepped += robot.Draw;
        bool backKeyPassed = false;
        robot.Stepped += () => backKeyPassed |= robot.Get<Pointer>().Escape;
        robot.Until(() => robot.Game.Loaded);
        SeesOnlyTheLoadingScreenUntilTheOvenOpens();

        oven.Door.Reset();
        robot.Get<Stage>().World.Add(new Image { Picture = robot.Get<Pictures>().Add("hull", new ClayRecipe(_ => { })) });
        robot.Get<Pictures>().Cut();
        robot.Draw();
        SeesOnlyTheLoadingScreenUntilTheOvenOpens();
        Assert.Empty(robot.Get<Log>().TakeErrors());

        void SeesOnlyTheLoadingScreenUntilTheOvenOpens()
        {
            Assert.False(SeesTheWorld());
            Assert.False(robot.Within(4, SeesTheWorld));
            Assert.InRange(Assert.Single(canvas.All<LoadingPanel>()).progressBar.Part, 0, 0.99f);
            robot.Escape();
            Assert.False(backKeyPassed);
            oven.Door.Set();
            Patience.Until(() => canvas.All<LoadingPanel>() is [], () => robot.Run(0.1f));
            Assert.True(SeesTheWorld());
        }

        bool SeesTheWorld() => robot.Frame.Runs[0].Pass < Pass.Marks;
    }

    [Fact]
    public void The_first_picture_does_not_wait_for_the_ship_to_be_drafted()
    {
        using var game = new Game(HeadlessRobot.Bare());
        for (int frame = 0; frame < 10 && game.Get<Stage>().Canvas.All<LoadingPanel>() is []; frame++)
            game.Step(default, 0);
        game.Draw();
        Assert.Single(game.Get<Stage>().Canvas.All<LoadingPanel>());
        Assert.False(game.Get<Catalogue>().NeededLists);
    }

    [Fact]
    public void The_loading_screen_speaks_the_players_language_once_the_saved_game_has_told_it()
    {
        var store = new Store { ["UserSettingsDataPath"] = JsonUtils.ToJson(new UserSettings(SystemLanguageExtend.German)) };
        using var robot = new Robot(new Game(HeadlessRobot.Bare(store)));
        robot.Until(() => robot.Game.Loaded);
        Assert.Equal("Wir legen ab", Assert.Single(robot.Get<Stage>().Canvas.All<LoadingPanel>()).Words.Text);
    }

    [Fact]
    public void A_picture_fills_the_window_that_has_opened_since_the_last_step()
    {
        using var game = new Game(HeadlessRobot.Bare());
        for (int frame = 0; frame < 5; frame++)
            game.Step(default, 0);
        var window = (NoScreen)game.Get<IScreen>();
        window.Width = 1600;
        window.Height = 1000;
        game.Draw();
        LoadingPanel loading = Assert.Single(game.Get<Stage>().Canvas.All<LoadingPanel>());
        Assert.InRange(Vector2.Distance(loading.ToWorld(loading.Centre + loading.Extent / 2), new Vector2(1600, 1000)), 0, 1);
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

    [Theory, InlineData("1.1.9", true), InlineData("1.2.0", false)]
    public void A_game_that_is_too_old_is_wiped_and_its_diamonds_come_back_once(string firstVersion, bool wiped)
    {
        var old = new Store
        {
            ["PropertyPath"] = """{"Lv":12}""",
            ["UserDataPath"] = $$"""{"FirstVersion":"{{firstVersion}}","ShopPayDiamond":70}""",
        };
        using (var robot = new HeadlessRobot(old, scene: true))
        {
            Assert.Equal((wiped, wiped), (robot.Get<ClearAllDataExecutor>().IsShowing, MarivosManager.I.MarivosBody == null));
            if (!wiped)
                return;
            robot.Tap("confirmBtn", 2);
            Assert.True(robot.Game.QuitAsked);
        }
        Store next = Reopened(old);
        for (int start = 0; start < 2; start++)
        {
            using var robot = new HeadlessRobot(next, scene: true);
            var save = robot.Get<MarivosSaveModel>();
            Assert.Equal(start == 0, robot.Get<Stage>().World.All<NightSceneFilm>().Count == 1);
            robot.Until(() => robot.Get<TutorialPanelExecutor>().IsShowing);
            Assert.Equal(start == 0, robot.Get<RegainDiamondExecutor>().IsShowing);
            if (start == 0)
                robot.Tap("confirmBtn");
            Assert.Equal((1, robot.Get<AssetsManager>().GlobalSettings.BeginDiamond + 70), (save.GetLv(), save.GetDiamond()));
        }
    }

    [Fact]
    public void A_game_that_a_tester_wiped_starts_like_a_new_one()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        string file = Path.Combine(folder, "game.json");
        using (var game = new Aboard(5, HeadlessRobot.Bare(new Store(file)) with { Developer = true }))
        {
            game.Build(Aboard.Restaurant);
            game.Robot.Get<Store>().FlushAndWait();
            game.Robot.Get<ModifierExecutor>().Show();
            game.Robot.Tap("clearDataBtn", 2);
            game.Robot.Run(3);
            Assert.True(game.Robot.Game.QuitAsked);
        }
        var store = new Store(file);
        Assert.Empty(store.Keys);
        using (var robot = new HeadlessRobot(store, scene: true))
        {
            robot.Until(() => MarivosManager.I.LoadReady);
            Assert.Equal((1, null), (robot.Get<MarivosSaveModel>().GetLv(), BuildingManager.I.GetBuilding(Aboard.Restaurant, true)));
        }
        Directory.Delete(folder, recursive: true);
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

    private static Store Reopened(Store closed)
    {
        var store = new Store();
        foreach (string key in closed.Keys)
            store[key] = closed[key];
        return store;
    }

    /// <summary>Gives blanks, and those of clay only while its door is open.</summary>
    private sealed class Oven() : PictureCache(""), IDisposable
    {
        public ManualResetEventSlim Door { get; } = new();

        public void Dispose() => Door.Set();

        protected override string? KeyOf(Recipe recipe) => null;

        protected override Bitmap Bake(Recipe recipe, float seenWith)
        {
            if (recipe is ClayRecipe)
                Door.Wait();
            return new Bitmap(8, 8);
        }
    }
}
