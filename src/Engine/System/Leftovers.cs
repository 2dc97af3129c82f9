using System.Runtime.InteropServices;

namespace Marivos.Engine;

public static class Leftovers
{
    private const int MostHeapsSetting = -8;
    private const int MostHeaps = 2;

    /// <summary>Only the usual C library of Linux can be told about its heaps.</summary>
    private static bool HeapsListen =>
        OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "malloc_trim", out _);

    /// <summary>Before any thread is started: each would get a heap of its own, and leave a megabyte or two in it.</summary>
    public static void ShareHeaps()
    {
        if (HeapsListen)
            _ = Set(MostHeapsSetting, MostHeaps);
    }

    /// <summary>
    /// Gives the system back what loading and baking have left with the collector and the C library, which would keep it for good.
    /// It takes some hundredths of a second: for a moment when the game stands still anyway.
    /// </summary>
    public static void Sweep()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        SweepHeaps();
    }

    /// <summary>The same of the C library alone, which holds nobody up. For whoever has finished a longer piece of work.</summary>
    public static void SweepHeaps()
    {
        if (HeapsListen)
            _ = Trim(0);
    }

    [DllImport("libc", EntryPoint = "mallopt")]
    private static extern int Set(int setting, int value);

    [DllImport("libc", EntryPoint = "malloc_trim")]
    private static extern int Trim(nuint kept);
}
