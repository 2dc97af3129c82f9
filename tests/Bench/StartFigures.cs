/*
 * Starts the real program as a child process and times the lines it prints at known moments of its
 * start. Start does this for one run and returns a time for each entry of Moments, in the same
 * order. FromTheStartOfTheProcess repeats it on one data folder and reports medians, while
 * WithAnEmptyCache runs it once with a cache folder from EmptyCache.
 */
using System.Diagnostics;
using Marivos.Desktop;

namespace Marivos.Bench;

public static class StartFigures
{
    private const int Runs = 7;

    /// <summary>
    /// The first text must equal the line that the program prints, and the position is the index
    /// into the times of a run. Scene has to stay last, because the measure with an empty cache
    /// takes the last time as its own.
    /// </summary>
    private static readonly (string What, string Aim)[] Moments =
    [
        (StartupLog.Window, ""),
        (StartupLog.Picture, "under 1000 ms"),
        (StartupLog.Loaded, "under 3000 ms"),
        (StartupLog.Scene, ""),
    ];

    /// <summary>The real program, as a player starts it. One start goes before, which leaves its pictures and notes in the cache.</summary>
    [Measure]
    public static void FromTheStartOfTheProcess()
    {
        DirectoryInfo data = Directory.CreateTempSubdirectory();
        // Eight starts, one after the other, on the same data folder. The first is only there to
        // fill the cache and is skipped below.
        double[][] runs = [.. Enumerable.Range(0, 1 + Runs).Select(_ => Start(data.FullName))];
        data.Delete(recursive: true);
        foreach ((int moment, (string what, string aim)) in Moments.Index())
        {
            // With seven sorted times, index 3 is the median. A moment that was missed is NaN,
            // which sorts to the front and so shows up as the lowest time.
            double[] times = [.. runs.Skip(1).Select(run => run[moment]).Order()];
            Figures.Print($"after the start: {what}", $"{times[Runs / 2]:0} ms ({times[0]:0} to {times[^1]:0})", aim);
        }
    }

    /// <summary>The very first start, on four cores where the system can be told so.</summary>
    [Measure]
    public static void WithAnEmptyCache()
    {
        DirectoryInfo scratch = EmptyCache();
        double[] times = Start(Path.Combine(scratch.FullName, "save"), "1920x1080", cache: scratch.FullName);
        scratch.Delete(recursive: true);
        Figures.Print($"with an empty cache on four cores: {StartupLog.Scene}", $"{times[^1] / 1000:0.0} s", "under 20 s");
    }

    /// <summary>A folder for caches that holds nothing but the fonts.</summary>
    public static DirectoryInfo EmptyCache()
    {
        DirectoryInfo scratch = Directory.CreateTempSubdirectory();
        string fonts = Path.Combine(Path.GetDirectoryName(PictureCache.UsersFolder)!, "fonts-1");
        // A link instead of a copy: the program finds the fonts at the usual place within the new
        // cache, and deleting the scratch folder removes only the link.
        Directory.CreateSymbolicLink(Path.Combine(scratch.CreateSubdirectory("marivos").FullName, "fonts-1"), fonts);
        return scratch;
    }

    private static double[] Start(string data, string window = "1280x720", string? cache = null)
    {
        string[] arguments = [typeof(DesktopScreen).Assembly.Location, "--timed", "--data", data, "--window", window];
        // Binds the program to cores 0 to 3 through taskset, but only on Linux and when a cache
        // folder is given. The ordinary starts may use every core.
        ProcessStartInfo start =
            cache != null && OperatingSystem.IsLinux() ? new("taskset", ["-c", "0-3", "dotnet", .. arguments]) : new("dotnet", arguments);
        start.RedirectStandardOutput = true;
        if (cache != null)
            start.Environment["XDG_CACHE_HOME"] = cache;
        // Starts before the process does, so the runtime's own start is part of each time.
        var watch = Stopwatch.StartNew();
        using Process game = Process.Start(start)!;
        double[] times = [.. Moments.Select(_ => double.NaN)];
        // Reads until the child closes its output, which also makes the starts follow each other.
        // Lines that name no moment give index -1 and are passed over.
        while (game.StandardOutput.ReadLine() is { } line)
            if (Array.FindIndex(Moments, moment => moment.What == line) is >= 0 and var come)
                times[come] = watch.Elapsed.TotalMilliseconds;
        return times;
    }
}
