using System.Runtime.InteropServices;

namespace Marivos.Engine;

/// <summary>Lets the frame go first where there are fewer cores than threads. It holds for the calling thread, and for good.</summary>
internal static class Courtesy
{
    public static void StepBack() => Lower(ThreadPriority.BelowNormal, niceness: 1);

    private static void Lower(ThreadPriority priority, int niceness)
    {
        // On Linux the runtime leaves priorities alone, but there each thread has a niceness of its own.
        if (OperatingSystem.IsLinux())
            _ = Nice(niceness);
        else
            Thread.CurrentThread.Priority = priority;
    }

    [DllImport("libc", EntryPoint = "nice")]
    private static extern int Nice(int more);
}
