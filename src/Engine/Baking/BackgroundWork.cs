using System.Runtime.InteropServices;

namespace Marivos.Engine;

/// <summary>
/// Work beside the frames. It lets them go first where there are fewer cores than threads, and it is over before the process ends:
/// that takes down the libraries which it paints with, and a painter in their midst would crash.
/// </summary>
public static class BackgroundWork
{
    private static readonly CancellationTokenSource Ending = new();
    private static int _underWay;

    /// <summary>The process is about to end, and whatever goes wrong from now on is of no interest.</summary>
    public static bool IsCalledOff => Ending.IsCancellationRequested;

    /// <summary>For work that nobody waits for.</summary>
    public static Thread Start(string name, Action work)
    {
        var thread = new Thread(() =>
        {
            Lower(ThreadPriority.Lowest, niceness: 2);
            Do(work);
        })
        {
            IsBackground = true,
            Name = name,
        };
        thread.Start();
        return thread;
    }

    /// <summary>False if it was called off, before it began or in its midst.</summary>
    public static bool Do(Action work)
    {
        using Piece piece = Begin();
        try
        {
            StopIfCalledOff();
            work();
            return true;
        }
        catch (Exception) when (IsCalledOff)
        {
            return false;
        }
    }

    /// <summary>A short piece, which is not called off but waited for. Dispose of it when it is done.</summary>
    public static Piece Begin()
    {
        Interlocked.Increment(ref _underWay);
        return default;
    }

    /// <summary>Whatever takes longer asks this now and then.</summary>
    /// <exception cref="OperationCanceledException">It is called off.</exception>
    public static void StopIfCalledOff() => Ending.Token.ThrowIfCancellationRequested();

    /// <summary>All of it, and for good. True as soon as everybody has stopped, false if somebody does not for so long.</summary>
    public static bool CallOff(TimeSpan patience)
    {
        Ending.Cancel();
        return SpinWait.SpinUntil(() => Volatile.Read(ref _underWay) == 0, patience);
    }

    /// <summary>For the calling thread, and for good.</summary>
    internal static void LowerPriority() => Lower(ThreadPriority.BelowNormal, niceness: 1);

    public readonly ref struct Piece
    {
        public void Dispose() => Interlocked.Decrement(ref _underWay);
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
