using System.Diagnostics;

namespace Brisvale;

/// <summary>
/// A virus scanner or a sync client looks at each new file for a moment. Meanwhile Windows neither replaces nor deletes it; other systems do.
/// </summary>
public static class HeldFiles
{
    private static readonly TimeSpan LongestLook = TimeSpan.FromSeconds(1);
    private static readonly TimeSpan BetweenTries = TimeSpan.FromSeconds(0.05);

    /// <summary>How Windows says so, beside a plain refusal: the last three come from replacing.</summary>
    public static bool IsMet(Exception fault) =>
        fault is IOException && (uint)fault.HResult is 0x80070020 or 0x80070497 or 0x80070498 or 0x80070499;

    /// <summary>Takes the step as soon as they let go.</summary>
    public static void Await(Action step) =>
        Await(() =>
        {
            step();
            return true;
        });

    /// <inheritdoc cref="Await(Action)"/>
    public static T Await<T>(Func<T> step)
    {
        long start = Stopwatch.GetTimestamp();
        while (true)
            try
            {
                return step();
            }
            catch (Exception fault)
                when (OperatingSystem.IsWindows()
                    && (IsMet(fault) || fault is UnauthorizedAccessException)
                    && Stopwatch.GetElapsedTime(start) < LongestLook
                )
            {
                Thread.Sleep(BetweenTries);
            }
    }
}
