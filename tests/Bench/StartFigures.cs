using System.Diagnostics;
using Marivos.Content;
using Marivos.Desktop;

namespace Marivos.Bench;

public static class StartFigures
{
    public const string WindowStart = "--window-start";

    private const int Runs = 3;

    private static readonly string[] Moments = ["window open", "first picture: the loading screen, whole", "loaded, and the scene built"];
    private static readonly string[] Aims = ["", "under 1000 ms", "under 3000 ms"];

    [Measure]
    public static void FromTheStartOfTheProcess()
    {
        double[][] runs = [.. Enumerable.Range(0, Runs).Select(_ => InNewProcess())];
        foreach ((int moment, string what) in Moments.Index())
            Figures.Print($"after the start: {what}", $"{runs.Select(run => run[moment]).Order().ElementAt(Runs / 2):0} ms", Aims[moment]);
    }

    /// <summary>What the new process does: it names each moment as it comes.</summary>
    public static void StartInAWindow()
    {
        HeadStart.Begin("bench");
        using var screen = new DesktopScreen("Marivos", 1280, 720);
        Console.WriteLine(Moments[0]);
        var machine = new Machine(screen, new Silence(), new Store(), typeof(Gallery).Assembly) { System = new DesktopSystem(null) };
        using var game = new Game(machine);
        long last = Stopwatch.GetTimestamp();
        for (bool seen = false, loaded = false; !seen || !loaded;)
        {
            long now = Stopwatch.GetTimestamp();
            game.Step(default, (float)Stopwatch.GetElapsedTime(last, now).TotalSeconds);
            game.Draw();
            last = now;
            if (!seen && (seen = !game.Get<Pictures>().Busy && (loaded || game.Get<Stage>().Canvas.All<LoadingPanel>() is [_])))
                Console.WriteLine(Moments[1]);
            if (!loaded && (loaded = game.Loaded))
                Console.WriteLine(Moments[2]);
        }
    }

    private static double[] InNewProcess()
    {
        var watch = Stopwatch.StartNew();
        var start = new ProcessStartInfo("dotnet", [typeof(StartFigures).Assembly.Location, WindowStart]) { RedirectStandardOutput = true };
        using Process child = Process.Start(start)!;
        double[] times = [.. Moments.Select(_ => double.NaN)];
        while (child.StandardOutput.ReadLine() is { } line)
            if (Array.IndexOf(Moments, line) is >= 0 and var moment)
                times[moment] = watch.Elapsed.TotalMilliseconds;
        return times;
    }
}
