using System.Runtime.InteropServices;

namespace Marivos.Desktop;

public sealed partial class DesktopClock : IWallClock
{
    // The clocks that go on while the machine sleeps; the runtime's own tick count does so on Windows only.
    private const int LinuxBootTime = 7;
    private const int MacMonotonic = 6;

    private const string LinuxBootId = "/proc/sys/kernel/random/boot_id";

    public string BootId { get; } = ReadBootId();

    public DateTime Now => DateTime.UtcNow;

    public TimeSpan SinceBoot =>
        !OperatingSystem.IsWindows() && ReadClock(OperatingSystem.IsLinux() ? LinuxBootTime : MacMonotonic, out Moment moment) == 0
            ? TimeSpan.FromSeconds(moment.Seconds) + TimeSpan.FromTicks(moment.Nanoseconds / TimeSpan.NanosecondsPerTick)
            : TimeSpan.FromMilliseconds(Environment.TickCount64);

    private static string ReadBootId()
    {
        try
        {
            return OperatingSystem.IsLinux() ? File.ReadAllText(LinuxBootId).Trim() : "";
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return ""; // a sandbox may keep it to itself
        }
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int ReadClock(int clock, out Moment moment);

    private readonly record struct Moment(long Seconds, long Nanoseconds);
}
