namespace Marivos.Tests;

/// <summary>The robot on the real screens: a new player from the night film on, and one for whom a later guide has become due.</summary>
public sealed class FirstRoadTests
{
    private const float AtMost = 600;

    private static readonly (int Width, int Height)[] Windows = [(1280, 720), (2560, 1080), (1024, 768)];
    private static readonly SystemLanguageExtend[] Languages = [SystemLanguageExtend.Arabic, SystemLanguageExtend.German];

    private static readonly TutMode[] FirstVoyage =
    [
        TutMode.Prologue, TutMode.FirstFloor, TutMode.BuildRestaurant, TutMode.Recruit, TutMode.ConfirmVisitor, TutMode.ManualOperation,
        TutMode.MissionReward, TutMode.ResidentVisitor, TutMode.RecruitEmployee, TutMode.SecondSail,
    ];

    public static TheoryData<TutMode> LastGuides =>
        [TutMode.SecondSail, TutMode.DIY, TutMode.Setport, TutMode.ClearArea, TutMode.PortInvest];

    [Theory, MemberData(nameof(LastGuides))]
    public void StrayTapsTheBackKeyAndOtherWindowsAndLanguagesDoNoHarm(TutMode last)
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
            (window.Width, window.Height) = Windows[++asked % Windows.Length];
            robot.Get<I18n>().CurrentLanguageExtend = Languages[asked % Languages.Length];
            robot.Escape();
            TutorialPanel overlay = robot.Get<TutorialPanelExecutor>().Overlay!;
            foreach (Vector2 corner in (Vector2[])[new(60, 60), new(window.Width - 60, window.Height - 60), new(window.Width - 60, 60)])
                if (overlay.Fingertip != null && overlay.hollowMask.Covers(corner))
                    robot.TapAt(corner);
            Assert.Equal((mode, step), (overlay.Mode, overlay.Step));
        };

        Assert.True(player.PlayUntil(() => IsThrough(robot, last), AtMost), string.Join('\n', player.Diary.Lines));
        Assert.Equal(last == TutMode.SecondSail ? FirstVoyage : [last], seen);
        Assert.True(player.PlayUntil(() => !robot.Get<MarivosManager>().PauseMark && !robot.Get<SceneViewCtrl>().IsPaused, 10));
    }

    [Theory, MemberData(nameof(LastGuides))]
    public void ARestartAtEveryStepLeadsOn(TutMode last)
    {
        Machine machine = Before(last);
        List<(TutMode, int)> leftAt = [];
        for (bool through = false; !through;)
        {
            using var robot = new HeadlessRobot(machine, scene: true);
            var player = new RobotPlayer(robot);
            TutorialManager guides = robot.Get<TutorialManager>();
            bool IsNew() => guides.CurMode() != TutMode.None && !leftAt.Contains((guides.CurMode(), guides.CurStep()));
            Assert.True(player.PlayUntil(() => (through = IsThrough(robot, last)) || IsNew(), AtMost),
                $"After {leftAt.LastOrDefault()}:\n{string.Join('\n', player.Diary.Lines)}");
            leftAt.Add((guides.CurMode(), guides.CurStep()));
        }
        Assert.Contains((last, 1), leftAt);
    }

    private static Machine Before(TutMode guide)
    {
        if (guide == TutMode.SecondSail)
            return HeadlessRobot.Bare();
        using var game = new Aboard(level: 4);
        game.Build(Aboard.Restaurant);
        MarivosSaveModel save = game.Save;
        save.AddCoin(100_000, AddPropertyType.Task, false, false);
        save.AddInvest(500, AddPropertyType.Task);
        (save.SailingSaveData.isFirstSail, save.SailingSaveData.CompleteSailCount) = (false, 2);
        save.MissionSaveData.CompleteIds[TutorialPanel.DIYMId] = 1;
        typeof(TutorialData).GetField($"{guide}")!.SetValue(save.TutorialData, false);
        save.SaveSailingData();
        save.SaveMissionData();
        save.SaveTutorialData();
        return game.Machine;
    }

    private static bool IsThrough(Robot robot, TutMode guide) => robot.Get<TutorialManager>().CurMode() == TutMode.None &&
        typeof(TutorialData).GetField($"{guide}")!.GetValue(robot.Get<MarivosSaveModel>().TutorialData) is true;
}
