using System.Runtime.InteropServices;

namespace Marivos.Engine;

/// <summary>Lets the frame go first where there are fewer cores than threads.</summary>
public static class BackgroundThread
{
    /// <summary>For the calling thread, and for good.</summary>
    internal static void LowerPriority() => Lower(ThreadPriority.BelowNormal, niceness: 1);

    /// <summary>For work that nobody waits for. It ends with the program.</summary>
    public static Thread Start(string name, Action work)
    {
        var thread = new Thread(() =>
        {
            Lower(ThreadPriority.Lowest, niceness: 2);
            work();
        })
        {
            IsBackground = true,
            Name = name,
        };
        thread.Start();
        return thread;
    }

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
