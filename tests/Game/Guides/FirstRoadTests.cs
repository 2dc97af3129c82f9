namespace Marivos.Tests;

/// <summary>A new player on the real screens, from the night film on.</summary>
public sealed class FirstRoadTests
{
    private static readonly (int Width, int Height)[] Windows = [(1280, 720), (2560, 1080), (1024, 768)];
    private static readonly SystemLanguageExtend[] Languages = [SystemLanguageExtend.Arabic, SystemLanguageExtend.German];

    [Fact]
    public void ARestlessPlayerIsLedThroughEveryGuide()
    {
        var window = new NoScreen();
        using var robot = new HeadlessRobot(HeadlessRobot.Bare() with { Screen = window }, scene: true);
        var player = new RobotPlayer(robot);
        List<TutMode> seen = [];
        int asked = 0;
        player.Guide.Asked += (mode, step) =>
        {
            seen.AddOnce(mode);
            (window.Width, window.Height) = Windows[++asked % Windows.Length];
            robot.Get<I18n>().CurrentLanguageExtend = Languages[asked % Languages.Length];
            robot.Escape();
            if (robot.Get<TutorialPanelExecutor>().Overlay!.Fingertip is { } finger)
                foreach (Vector2 beside in (Vector2[])[new(60, 60), new(window.Width - 60, window.Height - 60), new(window.Width / 2, 60)])
                    if (Vector2.Distance(beside, finger) > window.Height * 0.45f)
                        robot.TapAt(beside);
            Assert.Equal((mode, step), (robot.Get<TutorialManager>().CurMode(), robot.Get<TutorialManager>().CurStep()));
        };

        Assert.True(player.PlayUntil(() => IsThrough(robot), 3600), string.Join('\n', player.Diary));
        Assert.Equal(Enum.GetValues<TutMode>().Where(IsOnTheRoad), seen.Where(IsOnTheRoad).Order());
    }

    [Fact]
    public void ARestartAtEveryStepLeadsOn()
    {
        Machine machine = HeadlessRobot.Bare();
        HashSet<(TutMode, int)> left = [];
        for (bool through = false; !through;)
        {
            using var robot = new HeadlessRobot(machine, scene: true);
            var player = new RobotPlayer(robot);
            TutorialManager guides = robot.Get<TutorialManager>();
            bool IsNew() => guides.CurMode() != TutMode.None && left.Add((guides.CurMode(), guides.CurStep()));
            Assert.True(player.PlayUntil(() => (through = IsThrough(robot)) || IsNew(), 3600),
                $"After {left.LastOrDefault()}:\n{string.Join('\n', player.Diary)}");
        }
    }

    private static bool IsOnTheRoad(TutMode mode) => mode is >= TutMode.FirstFloor and <= TutMode.DIY or
        TutMode.SecondSail or TutMode.Setport or TutMode.ClearArea or TutMode.RecruitEmployee;

    private static bool IsThrough(Robot robot) => robot.Get<TutorialManager>().CurMode() == TutMode.None &&
        robot.Get<MarivosSaveModel>().TutorialData is { DIY: true, Setport: true, ClearArea: true, RecruitEmployee: true };
}
