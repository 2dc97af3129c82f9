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
    private const string NoDriver = "No window can be opened: Marivos needs a graphics driver with OpenGL 3.3.";

    private static readonly (string Warning, string Sentence)[] Hopeless =
    [
        (
            "Failed to initialize GLFW",
            "The screen does not answer, so no window can be opened. With --headless the game plays without one."
        ),
        ("Failed to determine Monitor", "No window can be opened: there is no monitor that is switched on."),
        ("Failed to initialize", NoDriver),
        ("Error: 65542", NoDriver), // no OpenGL at all
        ("Error: 65543", NoDriver), // too old a version
        ("Error: 65545", NoDriver), // no pixel format
        ("dummy context", NoDriver), // Windows has a driver that doesn't work
        ("selected pixel format", NoDriver),
        ("opengl32.dll", NoDriver),
    ];

    public static void Open(string title, int width, int height)
    {
        if (OperatingSystem.IsLinux() && Lacking() is { } sentence)
            throw new StartupError(sentence);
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

    private static string? Lacking()
    {
        try
        {
            NativeLibrary.Load("raylib", typeof(Raylib).Assembly, null);
        }
        catch (DllNotFoundException fault)
        {
            return WhyNotLoaded(fault);
        }
        if (IsSet("DISPLAY"))
            return NativeLibrary.TryLoad(Gl.OnLinux, out _) ? null : $"Marivos needs {Gl.OnLinux}, which is not installed here.";
        return IsSet("WAYLAND_DISPLAY")
            ? "Marivos needs Xwayland, which is not running here."
            : "There is no screen to open a window on. With --headless the game plays without one.";
    }

    private static string WhyNotLoaded(DllNotFoundException fault)
    {
        if (RuntimeInformation.ProcessArchitecture != Architecture.X64)
            return "On Linux, Marivos needs an Intel or AMD processor with 64 bits.";
        return fault.Message.Contains("GLIBC_") // the version that it asks for
            ? "This Linux is too old for Marivos, which needs Debian 12, Ubuntu 22.04 or any other with glibc 2.35 or later."
            : NativeParts.Missing("raylib");
    }

    private static bool IsSet(string variable) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(variable));

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Hear(int level, sbyte* format, sbyte* arguments)
    {
        string warning = Logging.GetLogMessage((nint)format, (nint)arguments);
        string? sentence = Array.Find(Hopeless, known => warning.Contains(known.Warning)).Sentence;
        if (sentence == null)
            return;
        MessageBox.Show(sentence);
        Exit.Now(1);
    }
}
