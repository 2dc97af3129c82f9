namespace Marivos.Tests;

/// <summary>The robot on the real screens: a new player from the night film on, and one for whom a later guide has become due.</summary>
public sealed class FirstRoadTests : IDisposable
{
    private const float AtMost = 600;

    private static readonly (int Width, int Height)[] Windows = [(1280, 720), (2560, 1080), (1024, 768)];
    private static readonly SystemLanguageExtend[] Languages = [SystemLanguageExtend.Arabic, SystemLanguageExtend.German];

    private static readonly TutMode[] FirstVoyage =
    [
        TutMode.Prologue,
        TutMode.FirstFloor,
        TutMode.BuildRestaurant,
        TutMode.Recruit,
        TutMode.ConfirmVisitor,
        TutMode.ManualOperation,
        TutMode.MissionReward,
        TutMode.ResidentVisitor,
        TutMode.RecruitEmployee,
        TutMode.SecondSail,
    ];

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory();

    public void Dispose() => _folder.Delete(recursive: true);

    public static TheoryData<TutMode> LastGuides =>
        [TutMode.SecondSail, TutMode.DIY, TutMode.Setport, TutMode.ClearArea, TutMode.PortInvest];

    [Theory, MemberData(nameof(LastGuides))]
    public void Stray_taps_the_back_key_and_other_windows_and_languages_do_no_harm(TutMode last)
    {
        Machine machine = Before(last);
        var window = (NoScreen)machine.Screen;
        using var robot = new HeadlessRobot(machine, scene: true);
        var player = new RobotPlayer(robot);
        List<TutMode> seen = [];
        int asked = 0;
        player.Guide.Asked += (mode, step) =>
        {
            seen.AddOnce(mode);
            bool mayBeOld = mode is >= TutMode.FirstFloor and <= TutMode.MissionReward;
            Assert.Equal(mayBeOld && !robot.Get<MissionUIExecutor>().IsShowing, robot.Sees("loginBtn"));
            (window.Width, window.Height) = Windows[++asked % Windows.Length];
            robot.Get<I18n>().CurrentLanguageExtend = Languages[asked % Languages.Length];
            robot.Escape();
            TutorialPanel overlay = robot.Get<TutorialPanelExecutor>().Overlay!;
            foreach (Vector2 corner in (Vector2[])[new(60, 60), new(window.Width - 60, window.Height - 60), new(60, window.Height - 60)])
                if (overlay.Fingertip != null && overlay.hollowMask.Covers(corner))
                    robot.TapAt(corner);
            Assert.Equal((mode, step), (overlay.Mode, overlay.Step));
        };

        Assert.True(player.PlayUntil(() => IsThrough(robot, last), AtMost), string.Join('\n', player.Diary.Lines));
        Assert.Equal(last == TutMode.SecondSail ? FirstVoyage : [last], seen);
        Assert.True(player.PlayUntil(() => !robot.Get<MarivosManager>().PauseMark && !robot.Get<SceneViewCtrl>().IsPaused, 10));
    }

    /// <summary>Also between the steps, while the camera travels or the captain comes and goes.</summary>
    [Theory, MemberData(nameof(LastGuides))]
    public void Somebody_who_taps_all_over_the_guides_gets_through(TutMode last)
    {
        using var robot = new HeadlessRobot(Before(last), scene: true);
        var player = new RobotPlayer(robot);
        var whim = new Random(7);
        bool IsGuided() =>
            robot.Get<TutorialManager>().CurMode() != TutMode.None
            && robot.Get<TutorialPanelExecutor>().Overlay is not { StandsAside: true };
        bool Through()
        {
            for (int taps = 0; taps < 6 && IsGuided(); taps++)
            {
                var pixel = new Vector2(whim.Next(1920), whim.Next(1080));
                robot.Step(new Input(pixel, true));
                robot.Step(new Input(pixel, false, Escape: taps == 0));
            }
            return IsThrough(robot, last);
        }

        Assert.True(player.PlayUntil(Through, AtMost), string.Join('\n', player.Diary.Lines));
    }

    [Theory]
    [InlineData(0.1f)]
    [InlineData(0.2f)]
    [InlineData(0.35f)]
    public void A_double_click_on_the_first_guests_does_not_set_sail(float between)
    {
        using var robot = new HeadlessRobot(scene: true);
        TutorialManager guides = robot.Get<TutorialManager>();
        var player = new RobotPlayer(robot);
        Assert.True(player.PlayUntil(() => (guides.CurMode(), guides.CurStep()) == (TutMode.Recruit, 10), AtMost));
        robot.Until(() => robot.Get<TutorialPanelExecutor>().Overlay?.Fingertip != null, 5);
        robot.Run(1);
        Vector2 pixel = robot.PixelOf(robot.Find("ConfirmBtn")!);
        for (int click = 0; click < 3; click++)
        {
            robot.Step(new Input(pixel, true));
            robot.Step(new Input(pixel, false));
            for (double end = robot.Seconds + between; robot.Seconds < end; )
                robot.Step(new Input(pixel, false));
        }
        robot.Run(1);
        Assert.True(robot.Sees("startSailingBtn"));
    }

    /// <param name="killed">The game ends without its last chance to save.</param>
    [Theory]
    [InlineData(TutMode.SecondSail, false), InlineData(TutMode.SecondSail, true), InlineData(TutMode.DIY, false)]
    [InlineData(TutMode.Setport, false), InlineData(TutMode.ClearArea, false), InlineData(TutMode.PortInvest, false)]
    public void A_restart_at_every_step_leads_on(TutMode last, bool killed)
    {
        string? file = killed ? Path.Combine(_folder.FullName, "game.json") : null;
        Machine machine = Before(last, new Store(file));
        List<(TutMode, int)> leftAt = [];
        for (bool through = false; !through; )
        {
            using var robot = new HeadlessRobot(machine, scene: true);
            var player = new RobotPlayer(robot);
            TutorialManager guides = robot.Get<TutorialManager>();
            bool IsNew() => guides.CurMode() != TutMode.None && !leftAt.Contains((guides.CurMode(), guides.CurStep()));
            Assert.True(
                player.PlayUntil(() => (through = IsThrough(robot, last)) || IsNew(), AtMost),
                $"After {leftAt.LastOrDefault()}:\n{string.Join('\n', player.Diary.Lines)}"
            );
            leftAt.Add((guides.CurMode(), guides.CurStep()));
            if (!killed)
                continue;
            machine.Store.FlushAndWait();
            machine.Store.RefuseWrites();
            machine = machine with { Store = new Store(file) };
        }
        Assert.Contains((last, 1), leftAt);
    }

    private static Machine Before(TutMode guide, Store? store = null)
    {
        if (guide == TutMode.SecondSail)
            return HeadlessRobot.Bare(store);
        using var game = new Aboard(level: 4, HeadlessRobot.Bare(store));
        game.Build(Aboard.Restaurant);
        MarivosSaveModel save = game.Save;
        save.AddCoin(100_000, AddPropertyType.Task);
        save.AddInvest(500, AddPropertyType.Task);
        save.SailingSaveData.isFirstSail = false;
        save.SailingSaveData.CompleteSailCount = 2;
        save.MissionSaveData.CompleteIds[TutorialPanel.DIYMId] = 1;
        typeof(TutorialData).GetField($"{guide}")!.SetValue(save.TutorialData, false);
        save.SaveSailingData();
        save.SaveMissionData();
        save.SaveTutorialData();
        return game.Machine;
    }

    private static bool IsThrough(Robot robot, TutMode guide) =>
        robot.Get<TutorialManager>().CurMode() == TutMode.None
        && typeof(TutorialData).GetField($"{guide}")!.GetValue(robot.Get<MarivosSaveModel>().TutorialData) is true;
}
