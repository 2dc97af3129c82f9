// The long run: SEEDS cruises of HOURS each, and a random player after each. Every seed has a process of its own, so that the memory
// measured is its own.
using System.Diagnostics;
using System.Globalization;
using Marivos.Soak;

const int AtOnce = 3;
const string OneSeed = "--seed";
const string OneRandomPlay = "--random";
const double ShareOfRandomPlay = 1 / 24.0;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
if (
    args is [OneRandomPlay, var luck, var duration, .. var saved]
    && int.TryParse(luck, out int dice)
    && double.TryParse(duration, out double time)
)
{
    var length = TimeSpan.FromHours(time);
    RandomFindings found = saved is [var folder]
        ? RandomPlay.Run(dice, length, new Store(Path.Combine(folder, "game.json")))
        : RandomPlay.Run(dice, length);
    Console.WriteLine(found);
    return found.Faults.Count == 0 ? 0 : 1;
}

bool alone = args is [OneSeed, ..];
string[] numbers = alone ? args[1..] : args;
if (
    numbers.Length > 2
    || !int.TryParse(numbers.ElementAtOrDefault(0) ?? "10", out int seeds)
    || seeds < 1
    || !double.TryParse(numbers.ElementAtOrDefault(1) ?? "24", out double hours)
    || !(hours > 0)
)
{
    Console.Error.WriteLine(
        $"""
        ./test --soak [SEEDS] [HOURS]
        ./test --soak {OneSeed} SEED [HOURS]               one of them again
        ./test --soak {OneRandomPlay} SEED HOURS [FOLDER]    only the random player, perhaps with the saved game of a folder
        """
    );
    return 2;
}
if (alone)
{
    Findings cruise = Cruise.Run(seeds, TimeSpan.FromHours(hours));
    RandomFindings random = RandomPlay.Run(seeds, TimeSpan.FromHours(hours * ShareOfRandomPlay));
    Console.WriteLine($"seed {seeds}: {cruise}\n  random player: {random}");
    return cruise.Faults.Count + random.Faults.Count == 0 ? 0 : 1;
}

int failed = 0;
await Parallel.ForAsync(
    1,
    seeds + 1,
    new ParallelOptions { MaxDegreeOfParallelism = AtOnce },
    async (seed, stop) =>
    {
        string[] words = [typeof(Cruise).Assembly.Location, OneSeed, $"{seed}", $"{hours}"];
        using Process run = Process.Start(new ProcessStartInfo("dotnet", words) { RedirectStandardOutput = true })!;
        Console.Write(await run.StandardOutput.ReadToEndAsync(stop));
        await run.WaitForExitAsync(stop);
        if (run.ExitCode != 0)
            Interlocked.Increment(ref failed);
    }
);
Console.WriteLine($"{seeds - failed} passed, {failed} failed");
return failed == 0 ? 0 : 1;
