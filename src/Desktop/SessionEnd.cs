using System.Runtime.InteropServices;
using Raylib_cs;

namespace Marivos.Desktop;

/// <summary>
/// Windows tells only the window that its session ends, and ends the process as soon as the window has answered. So the game is
/// saved before that, on the window's thread and between two steps of the game.
/// </summary>
internal sealed partial class SessionEnd : IDisposable
{
    private const uint EndSession = 0x16;
    private const int WindowProcedure = -4;

    private delegate nint Procedure(nint window, uint message, nint first, nint second);

    private readonly Procedure _procedure;
    private readonly nint _window;
    private readonly nint _before;

    public unsafe SessionEnd(Action save)
    {
        _procedure = (window, message, first, second) =>
        {
            bool isCertain = first != 0; // another program may still have refused
            if (message != EndSession || !isCertain)
                return Call(_before, window, message, first, second);
            save();
            Exit.Now(0);
            return 0;
        };
        if (!OperatingSystem.IsWindows())
            return;
        _window = (nint)Raylib.GetWindowHandle();
        _before = Set(_window, WindowProcedure, Marshal.GetFunctionPointerForDelegate(_procedure));
    }

    public void Dispose()
    {
        if (OperatingSystem.IsWindows())
            Set(_window, WindowProcedure, _before);
        GC.KeepAlive(_procedure);
    }

    [LibraryImport("user32", EntryPoint = "SetWindowLongPtrW")]
    private static partial nint Set(nint window, int what, nint value);

    [LibraryImport("user32", EntryPoint = "CallWindowProcW")]
    private static partial nint Call(nint procedure, nint window, uint message, nint first, nint second);
}
