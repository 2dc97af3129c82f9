using System.Diagnostics;
using Marivos.Content;
using Marivos.Engine;

namespace Marivos.Bench;

public static class TableFigures
{
    public const string ColdStart = "--cold-start";

    [Measure]
    public static void Loading()
    {
        double[][] runs = [.. Enumerable.Range(0, 5).Select(_ => InNewProcess())];
        Figures.Print("tables and records loaded, cold process", $"{runs.Select(run => run[0]).Order().ElementAt(2):F0} ms", "under 300 ms");
        Figures.Print("the whole headless start, cold process", $"{runs.Select(run => run[1]).Order().ElementAt(2):F0} ms");
        Figures.Print("one more game in the same process", $"{Figures.Milliseconds(() => Start(new Store()).Dispose(), 50):F2} ms");
    }

    /// <summary>In the new process: prints the milliseconds from the first record that is read to the end of the load, and of all.</summary>
    public static void TimeColdStart()
    {
        long start = Stopwatch.GetTimestamp();
        using Game game = Start(new Store());
        Console.WriteLine($"{(int)game.Get<AssetsManager>().LoadTime.TotalMilliseconds} {(int)Stopwatch.GetElapsedTime(start).TotalMilliseconds}");
    }

    private static Game Start(Store store) => Game.WithoutScene(new Machine(new NoScreen(), new Silence(), store, typeof(Gallery).Assembly));

    private static double[] InNewProcess()
    {
        using Process child = Process.Start(new ProcessStartInfo("dotnet", [typeof(TableFigures).Assembly.Location, ColdStart])
        {
            RedirectStandardOutput = true,
        })!;
        return [.. child.StandardOutput.ReadToEnd().Split(' ').Select(double.Parse)];
    }
}
