using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Marivos.Desktop;

/// <summary>
/// When the library can't make a window it writes a warning, carries on and crashes. So we listen to its warnings and leave
/// with a sentence before that; no exception could pass through its native frames.
/// </summary>
internal static unsafe class WindowOpening
{
    // The numbers: no OpenGL at all, too old a version, no pixel format.
    private static readonly string[] Hopeless =
    [
        "Failed to initialize",
        "Failed to determine Monitor",
        "Error: 65542",
        "Error: 65543",
        "Error: 65545",
    ];

    public static void Open(string title, int width, int height)
    {
        // Only macOS has to be asked for all its pixels; elsewhere a window has them anyway and the flag spoils the mouse's place.
        Raylib.SetConfigFlags(
            ConfigFlags.ResizableWindow
                | ConfigFlags.AlwaysRunWindow
                | ConfigFlags.VSyncHint
                | (OperatingSystem.IsMacOS() ? ConfigFlags.HighDpiWindow : 0)
        );
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Hear);
        Raylib.InitWindow(width, height, title);
        Raylib.SetTraceLogCallback(null);
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Drops.Refuse();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Hear(int level, sbyte* format, sbyte* arguments)
    {
        string warning = Logging.GetLogMessage((nint)format, (nint)arguments);
        if (!Hopeless.Any(warning.Contains))
            return;
        MessageBox.Show(
            warning.Contains("initialize GLFW")
                ? "The screen does not answer, so no window can be opened. With --headless the game plays without one."
            : warning.Contains("Monitor") ? "No window can be opened: there is no monitor that is switched on."
            : "No window can be opened: Marivos needs a graphics driver with OpenGL 3.3."
        );
        Exit.Now(1);
    }
}
