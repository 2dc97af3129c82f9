namespace Marivos.Tests;

/// <summary>Keys and wheel do what a finger does, and get no further than one.</summary>
public sealed class MouseAndKeysTests
{
    private static readonly Input Space = new() { Typed = " " };
    private static readonly Input Enter = new() { Keys = Key.Enter };

    [Theory]
    [InlineData("Reward", "bgBtn", true)]
    [InlineData("RewardTip", "shadeBtn", true)]
    [InlineData("LevelUp", "continueBtn", true)]
    [InlineData("VoyageExplain", "explanationBtn", true)]
    [InlineData("RewardDouble", "GetRewardBtn", false)]
    [InlineData("Quit", "quitBtn", false)]
    public void Space_and_enter_go_on_but_decide_nothing(string page, string button, bool goesOn)
    {
        foreach (Input key in (Input[])[Space, Enter])
        {
            using var robot = new HeadlessRobot();
            Gallery.Open(robot.Game, page);
            robot.Run(2);
            Box before = robot.Find(button)!;
            robot.Step(key);
            robot.Run(2);
            Assert.Equal(goesOn, !before.Shown);
        }
    }

    [Fact]
    public void The_captain_goes_on_unless_a_notice_stands_before_him_which_also_takes_the_back_key()
    {
        using var robot = new HeadlessRobot();
        Gallery.Open(robot.Game, "GuideSpeech");
        robot.Run(2);
        TutorialManager guides = robot.Get<TutorialManager>();
        foreach (Input key in (Input[])[Space, new(default, false, Escape: true)])
        {
            SaveNotice.Tell(LifetimeScope.Running, R.Strings.Save_des_earlier);
            robot.Run(1);
            robot.Step(key);
            Assert.Equal((false, false, 1), (robot.Sees(nameof(SaveNotice)), robot.Get<Pointer>().Escape, guides.CurStep()));
        }
        robot.Run(1);
        robot.Step(Space);
        Assert.Equal(2, guides.CurStep());
    }

    [Theory]
    [InlineData("nothing", true)]
    [InlineData("dialog", false)]
    [InlineData("field", false)]
    public void Arrows_and_plus_move_only_a_free_view(string inTheWay, bool moves)
    {
        using var game = new Aboard(level: 5);
        HeadlessRobot robot = game.Robot;
        if (inTheWay == "dialog")
            robot.Get<GameQuitUIExecutor>().Show();
        if (inTheWay == "field")
        {
            var k = new Kit(robot.Get<Catalogue>());
            TextInput field = k.Input(new Rect(200, 200, 300, 60), "");
            robot.Get<Stage>().Canvas[EUILayer.top].Add(k.Root);
            field.Focus();
        }
        robot.Run(1);
        Camera camera = robot.Get<Camera>();
        float size = camera.Size;
        robot.Step(new Input { Typed = "+" });
        robot.Run(1);
        Vector2 place = camera.Place;
        for (int frame = 0; frame < 6; frame++)
            robot.Step(new Input { Arrows = Vector2.UnitX });
        robot.Run(1);
        Assert.Equal((moves, moves), (camera.Size < size - 0.4f, camera.Place.X > place.X + 1));
    }

    [Fact]
    public void The_hand_shows_what_takes_a_click_and_a_button_rises_to_it()
    {
        using var robot = new HeadlessRobot();
        Gallery.Open(robot.Game, "Quit");
        robot.Run(1);
        var stay = (SlabButton)robot.Find("resumeBtn")!;
        Assert.Equal((MouseShape.Hand, true), Hover(robot.PixelOf(stay)));
        Assert.Equal((MouseShape.Arrow, false), Hover(new Vector2(5)));
        stay.Interactable = false;
        Assert.Equal((MouseShape.Arrow, false), Hover(robot.PixelOf(stay)));

        (MouseShape, bool) Hover(Vector2 pixel)
        {
            for (int frame = 0; frame < 6; frame++)
                robot.Step(new Input(pixel, false));
            return (robot.Get<Pointer>().Shape, stay.Body.Scale > 1);
        }
    }

    [Fact]
    public void The_wheel_turns_the_pages_of_the_map_and_a_stroke_to_the_side_leads_that_way_in_Arabic_too()
    {
        using var game = new Aboard(level: 4);
        game.Robot.Get<I18n>().CurrentLanguageExtend = SystemLanguageExtend.Arabic;
        game.Robot.Get<PortExecutor>().Show();
        game.Robot.Run(1);
        var map = (PortPanel)game.Robot.Get<PortExecutor>().GetPanel()!;
        if (!map.IsSwitch)
            game.Robot.Tap("switchBtn");
        List<int> pages = [];
        foreach ((int away, int aside) in ((int, int)[])[(1, 0), (0, 1), (1, 0), (0, -1), (-1, 0)])
        {
            game.Robot.Wheel(game.Robot.PixelOf(map.Con), away, aside);
            pages.Add(map.PortPageDic.Index().Single(page => page.Item.Active).Index);
        }
        Assert.Equal([1, 0, 0, 1, 2], pages);
    }

    [Fact]
    public void The_back_key_does_not_ask_to_leave_during_an_arrival()
    {
        using var game = new Aboard(level: 2);
        SailingSaveData voyage = game.Save.SailingSaveData;
        voyage.isFirstSail = false;
        game.Robot.Get<SailingManager>().SetRandomEndPort();
        game.Robot.Get<MainUIExecutor>().BeginSail();
        game.Robot.Until(() => !voyage.IsAtWharf);
        voyage.SailingTotalTimer = voyage.DuaTime;
        game.Robot.Until(() => voyage.IsArriving);
        game.Robot.Until(() =>
        {
            game.Robot.Escape();
            Assert.False(game.Robot.Get<GameQuitUIExecutor>().IsShowing);
            return game.Robot.Get<SettlementUIExecutor>().IsShowing;
        });
    }
}
