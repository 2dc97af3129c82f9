using Raylib_cs;

namespace Marivos.Desktop;

internal static class WindowOpening
{
    public static void Open(string title, int width, int height)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        // Only macOS has to be asked for all its pixels; elsewhere a window has them anyway and the flag spoils the mouse's place.
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow | ConfigFlags.VSyncHint |
            (OperatingSystem.IsMacOS() ? ConfigFlags.HighDpiWindow : 0));
        Raylib.InitWindow(width, height, title);
        if (!Raylib.IsWindowReady())
            throw new PlainFault("No window could be opened. Marivos needs a screen and a graphics driver with OpenGL 3.3.");
    }
}
