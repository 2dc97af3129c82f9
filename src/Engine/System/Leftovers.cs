using System.Globalization;
using System.Runtime.InteropServices;

namespace Marivos.Engine;

public static class Leftovers
{
    private const int MostHeapsSetting = -8;
    private const int MostHeaps = 2;
    private const int LeastOutsideSetting = -3;
    private const int LeastOutside = 64 << 10;

    /// <summary>Drivers make their shaders with it, and hardly ever need it again: 45 MB of code.</summary>
    private const string ShaderCompiler = "libLLVM";
    private const int NotNeeded = 4;

    /// <summary>What lies where in this process.</summary>
    private const string Map = "/proc/self/maps";

    /// <summary>Only the usual C library of Linux can be told about its heaps.</summary>
    private static bool HeapsListen =>
        OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "malloc_trim", out _);

    /// <summary>
    /// Before any thread is started: each would get a heap of its own, and leave a megabyte or two in it. Larger things, such as painted
    /// plates, lie outside of the heaps, where nothing is left of them.
    /// </summary>
    public static void ShareHeaps()
    {
        if (!HeapsListen)
            return;
        _ = Set(MostHeapsSetting, MostHeaps);
        _ = Set(LeastOutsideSetting, LeastOutside);
    }

    /// <summary>
    /// Gives the system back what loading and baking have left with the collector, the C library and the driver, which would keep it
    /// for good. It takes some hundredths of a second: for a moment when the game stands still anyway.
    /// </summary>
    public static void Sweep()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        SweepHeaps();
        if (HeapsListen && File.Exists(Map))
            ForgetShaderCompiler();
    }

    /// <summary>What the last change of scene has left, so that the collector does not hold up the next one. It takes some thousandths.</summary>
    public static void SweepLatest() => GC.Collect(0);

    /// <summary>The same of the C library alone, which holds nobody up. For whoever has finished a longer piece of work.</summary>
    public static void SweepHeaps()
    {
        if (HeapsListen)
            _ = Trim(0);
    }

    /// <summary>Nobody writes to code, so whatever is needed once more comes back from its file by itself.</summary>
    private static void ForgetShaderCompiler()
    {
        foreach (string part in File.ReadLines(Map))
        {
            if (!part.Contains(ShaderCompiler) || !part.Contains(" r-xp "))
                continue;
            string[] ends = part[..part.IndexOf(' ')].Split('-');
            nint start = nint.Parse(ends[0], NumberStyles.HexNumber);
            nint end = nint.Parse(ends[1], NumberStyles.HexNumber);
            _ = Advise(start, end - start, NotNeeded);
        }
    }

    [DllImport("libc", EntryPoint = "mallopt")]
    private static extern int Set(int setting, int value);

    [DllImport("libc", EntryPoint = "malloc_trim")]
    private static extern int Trim(nuint kept);

    [DllImport("libc", EntryPoint = "madvise")]
    private static extern int Advise(nint start, nint length, int advice);
}
