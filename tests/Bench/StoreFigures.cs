/*
 * Measures how long a frame is held up by Flush when the store contains 600 records of 1000
 * characters. The rest of the saving is awaited outside the timing, and the median of 31 rounds is
 * printed.
 */
using System.Diagnostics;

namespace Marivos.Bench;

public static class StoreFigures
{
    [Measure]
    public static void Saving()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        using (var store = new Store(Path.Combine(folder, "game.json")))
        {
            for (int record = 0; record < 600; record++)
                store.SetString($"Record_{record}", new string('x', 1000));
            double[] times = new double[31];
            for (int round = 0; round < times.Length; round++)
            {
                // Changes a value in each round, so that there is something new to save.
                store.SetInt("round", round);
                long start = Stopwatch.GetTimestamp();
                store.Flush();
                times[round] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
                // Waits for the writing to end, so the next timed Flush doesn't meet an unfinished
                // one.
                store.FlushAndWait();
            }
            Array.Sort(times);
            Figures.Print("the frame's share of saving 600 records of 1 KB", $"{times[times.Length / 2]:0.000} ms", "under 1 ms");
        }
        Directory.Delete(folder, recursive: true);
    }
}
