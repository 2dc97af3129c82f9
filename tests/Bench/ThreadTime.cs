using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Marivos.Bench;

/// <summary>How long this thread has worked, whatever else the machine is busy with. Elsewhere than on Linux, plain time.</summary>
public static class ThreadTime
{
    private const int ThreadClock = 3;

    private readonly record struct Reading(long Seconds, long Nanoseconds);

    public static double Milliseconds =>
        OperatingSystem.IsLinux() && Read(ThreadClock, out Reading time) == 0
            ? time.Seconds * 1e3 + time.Nanoseconds / 1e6
            : Stopwatch.GetElapsedTime(0).TotalMilliseconds;

    [DllImport("libc", EntryPoint = "clock_gettime")]
    private static extern int Read(int clock, out Reading time);
}
