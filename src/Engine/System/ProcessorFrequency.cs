using System.Globalization;

namespace Marivos.Engine;

/// <summary>
/// Only Linux tells how fast a processor can run. What Windows tells is the frequency at rest, by which a fast laptop would be
/// among the weakest.
/// </summary>
public static class ProcessorFrequency
{
    private const string LinuxFolder = "/sys/devices/system/cpu/cpufreq";
    private const int KilohertzInMegahertz = 1000;

    /// <summary>Of the fastest core; none where it is not told.</summary>
    /// <param name="folder">It holds one folder for each group of like cores.</param>
    public static int? HighestMegahertz(string folder = LinuxFolder)
    {
        try
        {
            return Directory.Exists(folder) ? Directory.EnumerateDirectories(folder).Max(Megahertz) : null;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    private static int? Megahertz(string cores)
    {
        string file = Path.Combine(cores, "cpuinfo_max_freq");
        if (!File.Exists(file) || !int.TryParse(File.ReadAllText(file), CultureInfo.InvariantCulture, out int kilohertz))
            return null;
        return kilohertz > 0 ? kilohertz / KilohertzInMegahertz : null;
    }
}
