using System.Runtime.InteropServices;

namespace Marivos.Desktop;

public sealed partial class DesktopClock : IWallClock
{
    // The clocks that go on while the machine sleeps; the runtime's own tick count does so on Windows only.
    private const int LinuxBootTime = 7;
    private const int MacMonotonic = 6;

    private const string LinuxBootId = "/proc/sys/kernel/random/boot_id";
    private const int WindowsTimeOfDay = 3;

    public string BootId { get; } = ReadBootId();

    public DateTime Now => DateTime.UtcNow;

    public TimeSpan SinceBoot =>
        !OperatingSystem.IsWindows() && ReadClock(OperatingSystem.IsLinux() ? LinuxBootTime : MacMonotonic, out Moment moment) == 0
            ? TimeSpan.FromSeconds(moment.Seconds) + TimeSpan.FromTicks(moment.Nanoseconds / TimeSpan.NanosecondsPerTick)
            : TimeSpan.FromMilliseconds(Environment.TickCount64);

    private static string ReadBootId()
    {
        if (OperatingSystem.IsWindows())
            return AskWindows(WindowsTimeOfDay, out WindowsTimes times, Marshal.SizeOf<WindowsTimes>(), 0) == 0 ? times.BootId : "";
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

    [LibraryImport("ntdll", EntryPoint = "NtQuerySystemInformation")]
    private static partial int AskWindows(int topic, out WindowsTimes answer, int size, nint written);

    private readonly record struct Moment(long Seconds, long Nanoseconds);

    private readonly record struct WindowsTimes(long Boot, long Now, long Zone, long ZoneId, long BootCorrection, long Slept)
    {
        /// <summary>When the machine was started, by the clock of that moment: whoever sets the clock moves the other two as far.</summary>
        public string BootId => $"{Boot - BootCorrection}";
    }
}
