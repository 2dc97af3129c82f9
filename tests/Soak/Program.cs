// The long run: SEEDS cruises of HOURS each. Every seed has a process of its own, so that the memory measured is its own.
using System.Diagnostics;
using System.Globalization;
using Marivos.Soak;

const int AtOnce = 3;
const string OneSeed = "--seed";

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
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
    Console.Error.WriteLine($"./test --soak [SEEDS] [HOURS]    or one of them again: ./test --soak {OneSeed} SEED [HOURS]");
    return 2;
}
if (alone)
{
    Findings findings = Cruise.Run(seeds, TimeSpan.FromHours(hours));
    Console.WriteLine($"seed {seeds}: {findings}");
    return findings.Faults.Count == 0 ? 0 : 1;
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
