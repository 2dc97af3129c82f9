using System.Diagnostics;

namespace Marivos.Bench;

/// <summary>Marks a static function that measures something and prints it through <see cref="Figures"/>.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class MeasureAttribute : Attribute;

/// <summary>Measuring and printing, the same way for all.</summary>
public static class Figures
{
    private static readonly TimeSpan WarmUp = TimeSpan.FromSeconds(0.4);

    public static void Print(string what, string result, string aim = "") => Console.WriteLine($"{what, -72} {result, 16}   {aim}");

    /// <summary>The median of so many runs in milliseconds, once the compiler has had time to do its best.</summary>
    public static double Milliseconds(Action work, int runs = 200)
    {
        for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start) < WarmUp; )
            work();
        double[] times = new double[runs];
        for (int i = 0; i < runs; i++)
        {
            long start = Stopwatch.GetTimestamp();
            work();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(times);
        return times[runs / 2];
    }

    public static long BytesAllocated(Action work)
    {
        long before = GC.GetAllocatedBytesForCurrentThread();
        work();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}
