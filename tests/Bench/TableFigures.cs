/*
 * Measures how fast a game loads its tables and records, both in fresh processes and once more in
 * this one. Loading first writes a saved game, then starts this program five times with ColdStart,
 * upon which the program's entry calls TimeColdStart. The child answers with one line of two whole
 * numbers, which InNewProcess reads back. Its output must therefore hold nothing else.
 */
using System.Diagnostics;
using Marivos.Content;

namespace Marivos.Bench;

public static class TableFigures
{
    public const string ColdStart = "--cold-start";

    private const int Runs = 5;

    [Measure]
    public static void Loading()
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory();
        string savedGame = Path.Combine(folder.FullName, "game.json");
        WriteEveryRecord(savedGame);
        int[][] runs = [.. Enumerable.Range(0, Runs).Select(_ => InNewProcess(savedGame))];
        folder.Delete(recursive: true);
        Figures.Print("cold process: engine and catalogue made", $"{Median(0)} ms");
        Figures.Print("cold process: then all services, tables and records loaded", $"{Median(1)} ms", "under 300 ms");
        double again = Figures.Milliseconds(() => Game.WithoutScene(Bare(new Store())).Dispose(), 50);
        Figures.Print("one more game in the same process", $"{again:F2} ms");

        // Takes one column over all runs: 0 for the engine, 1 for the load. Of five sorted values,
        // index 2 is the median.
        int Median(int figure) => runs.Select(run => run[figure]).Order().ElementAt(Runs / 2);
    }

    /// <summary>What the new process does. The first game never takes a step: it only parts the engine's start from the load.</summary>
    public static void TimeColdStart(string savedGame)
    {
        var watch = Stopwatch.StartNew();
        using (var first = new Game(Bare(new Store())))
            _ = first.Get<Catalogue>().Addresses; // the templates are read aside, and belong to this figure
        long engine = watch.ElapsedMilliseconds;
        using var game = Game.WithoutScene(Bare(new Store(savedGame)));
        // The second number is the load alone: if the engine is ready at 120 ms and the game at
        // 300, the line reads "120 180".
        Console.WriteLine($"{engine} {watch.ElapsedMilliseconds - engine}");
    }

    private static Machine Bare(Store store) => new(new NoScreen(), new Silence(), store, GameContent.Assembly);

    private static void WriteEveryRecord(string savedGame)
    {
        var store = new Store(savedGame);
        using var game = Game.WithoutScene(Bare(store));
        // Finds the writers by reflection: public methods whose name begins with Save and that
        // take no parameters. A new one of that form is included by itself; one with parameters is
        // left out.
        foreach (var writer in typeof(MarivosSaveModel).GetMethods())
            if (writer.Name.StartsWith("Save", StringComparison.Ordinal) && writer.GetParameters() is [])
                writer.Invoke(game.Get<MarivosSaveModel>(), null);
        // The file has to be complete before the children open it.
        store.FlushAndWait();
    }

    private static int[] InNewProcess(string savedGame)
    {
        string[] arguments = [typeof(TableFigures).Assembly.Location, ColdStart, savedGame];
        using Process child = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
        // Reads to the end of the output, which also waits for the child to close it. The line
        // break after the second number does no harm, as int.Parse allows white space.
        return [.. child.StandardOutput.ReadToEnd().Split(' ').Select(int.Parse)];
    }
}
