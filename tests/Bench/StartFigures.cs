using System.Diagnostics;
using Marivos.Desktop;

namespace Marivos.Bench;

public static class StartFigures
{
    private const int Runs = 7;

    private static readonly (string What, string Aim)[] Moments =
    [
        (StartMoments.Window, ""),
        (StartMoments.Picture, "under 1000 ms"),
        (StartMoments.Loaded, "under 3000 ms"),
    ];

    /// <summary>The real program, as a player starts it. One start goes before, which leaves its pictures and notes in the cache.</summary>
    [Measure]
    public static void FromTheStartOfTheProcess()
    {
        DirectoryInfo data = Directory.CreateTempSubdirectory();
        double[][] runs = [.. Enumerable.Range(0, 1 + Runs).Select(_ => Start(data.FullName))];
        data.Delete(recursive: true);
        foreach ((int moment, (string what, string aim)) in Moments.Index())
        {
            double[] times = [.. runs.Skip(1).Select(run => run[moment]).Order()];
            Figures.Print($"after the start: {what}", $"{times[Runs / 2]:0} ms ({times[0]:0} to {times[^1]:0})", aim);
        }
    }

    private static double[] Start(string data)
    {
        string[] arguments = [typeof(DesktopScreen).Assembly.Location, "--timed", "--data", data, "--window", "1280x720"];
        var watch = Stopwatch.StartNew();
        using Process game = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
        double[] times = [.. Moments.Select(_ => double.NaN)];
        while (game.StandardOutput.ReadLine() is { } line)
            if (Array.FindIndex(Moments, moment => moment.What == line) is >= 0 and var come)
                times[come] = watch.Elapsed.TotalMilliseconds;
        return times;
    }
}
