/*
 * Counts the frames with a missing picture while a robot plays and the picture cache starts out
 * empty. WithAnEmptyCache starts a process of its own with a scratch cache folder; PlayInAWindow
 * lets the robot play there minute by minute. After each step Show draws, counts and sleeps to
 * keep a real pace, so the run takes about as long as the minutes played.
 */
using System.Diagnostics;
using Marivos.Content;
using Marivos.Desktop;

namespace Marivos.Bench;

/// <summary>The robot plays at a player's pace in a real window while an empty cache fills: how often does it see a picture missing?</summary>
public sealed class FirstMinutesFigures
{
    public const string Alone = "--first-minutes";

    private const int Minutes = 10;

    /// <summary>Not that of the game which the cache warmer's scout plays.</summary>
    private const int Seed = 7;

    private static readonly TimeSpan FrameTime = TimeSpan.FromSeconds(Robot.FrameTime);

    private readonly CacheWarmer _cacheWarmer = new();
    private readonly Stopwatch _frame = Stopwatch.StartNew();
    /// <summary>
    /// Start and Stop do not reset it, so it adds up the waits of the whole run.
    /// </summary>
    private readonly Stopwatch _curtain = new();
    private int _frames;
    private int _halfDrawn;

    [Measure]
    public static void WithAnEmptyCache()
    {
        DirectoryInfo scratch = StartFigures.EmptyCache();
        var start = new ProcessStartInfo("dotnet", [typeof(FirstMinutesFigures).Assembly.Location, Alone, $"{Minutes}"]);
        // Holds for the new process only; the cache folder of this one stays as it is.
        start.Environment["XDG_CACHE_HOME"] = scratch.FullName;
        using Process alone = Process.Start(start)!;
        // The scratch folder may go only when the player has ended, as it works in it until then.
        alone.WaitForExit();
        scratch.Delete(recursive: true);
    }

    public static void PlayInAWindow(int minutes)
    {
        using var window = new DesktopScreen("Bench", 1280, 720);
        var figures = new FirstMinutesFigures();
        var career = new RobotCareer(new Machine(window, new Silence(), new Store(), GameContent.Assembly, Seed));
        career.Sit(
            (robot, player) =>
            {
                robot.Stepped += () => figures.Show(robot);
                for (int minute = 1; minute <= minutes; minute++)
                {
                    player.Play(60);
                    figures.Print(minute);
                }
            }
        );
    }

    private void Show(Robot robot)
    {
        Pictures pictures = robot.Get<Pictures>();
        Stage stage = robot.Get<Stage>();
        robot.Draw();
        if (robot.Game.Loaded)
            _cacheWarmer.Begin(robot.Get<IScreen>().Height);
        if (stage.Curtained)
            WaitBehindTheCurtain(robot, pictures);
        else
        {
            _frames++;
            // A frame counts once, however many pictures it misses. Frames behind the curtain
            // count in neither number.
            _halfDrawn += pictures.GapsSeen > 0 ? 1 : 0;
        }
        // Sleeps only for what is left of the frame's time. A slow frame is not made up for later,
        // as the clock starts anew each time.
        if (FrameTime - _frame.Elapsed is { Ticks: > 0 } rest)
            Thread.Sleep(rest);
        _frame.Restart();
    }

    /// <summary>Its time stands still meanwhile: the robot has less patience than a player.</summary>
    private void WaitBehindTheCurtain(Robot robot, Pictures pictures)
    {
        // The warmer rests during the wait, so that it does not compete with the pictures the
        // curtain waits for.
        _cacheWarmer.Paused = true;
        _curtain.Start();
        // Ends when the curtain is gone or no picture is awaited any more. It draws without
        // stepping the game.
        while (robot.Get<Stage>().Curtained && pictures.Awaited > 0)
        {
            Thread.Sleep(FrameTime * 3);
            robot.Draw();
        }
        _curtain.Stop();
        _cacheWarmer.Paused = false;
    }

    private void Print(int minute)
    {
        // The counts run from the start of play and are not reset: the line for minute 3 covers
        // minutes 1 to 3.
        Figures.Print($"with an empty cache, up to minute {minute}: frames of {_frames} that miss a picture", $"{_halfDrawn}", "none");
        Figures.Print("  waited behind the loading screen", $"{_curtain.Elapsed.TotalSeconds:0} s");
    }
}
