using System.Runtime.InteropServices;

namespace Marivos.Desktop;

/// <summary>There a program with a window has no terminal, not even the one in which it was called.</summary>
internal static partial class TerminalOfWindows
{
    private const uint OfTheCaller = uint.MaxValue;

    /// <summary>Before the first word is written. No harm if there is none.</summary>
    public static void Join()
    {
        if (OperatingSystem.IsWindows())
            _ = Attach(OfTheCaller);
    }

    [LibraryImport("kernel32", EntryPoint = "AttachConsole")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool Attach(uint process);
}
