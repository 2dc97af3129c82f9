using System.Runtime.InteropServices;

namespace Marivos.Engine;

public static class Leftovers
{
    /// <summary>
    /// Gives the system back what loading and baking have left with the collector and the C library, which would keep it for good.
    /// It takes some hundredths of a second: for a moment when the game stands still anyway.
    /// </summary>
    public static void Sweep()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        if (OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "malloc_trim", out _))
            _ = Trim(0);
    }

    [DllImport("libc", EntryPoint = "malloc_trim")]
    private static extern int Trim(nuint kept);
}
