using System.Runtime.InteropServices;

namespace Marivos.Desktop;

/// <summary>
/// When the display server goes away, its library ends the process from within whatever call notices, and no frame comes after
/// that. It calls one handler first, on the window's thread and between two steps of the game. It would also end the process over a
/// single request that fails, as when another program closes in the midst of pasting what was copied here: that is let pass.
/// </summary>
public sealed class LostScreen : IDisposable
{
    private delegate int Handler(nint display);
    private delegate int RequestHandler(nint display, nint fault);

    /// <summary>It stays, since the window's own farewell makes requests, too.</summary>
    private static readonly RequestHandler LetPass = (_, _) => 0;

    private readonly Handler _handler;
    private readonly nint _before;

    public LostScreen(Action save)
    {
        _handler = _ =>
        {
            save();
            Console.Error.WriteLine("The screen has gone.");
            Exit.AtOnce(1); // the graphics driver's own farewell would wait for the screen
            return 0;
        };
        if (!OperatingSystem.IsLinux())
            return;
        _before = X11.SetLossHandler(Marshal.GetFunctionPointerForDelegate(_handler));
        X11.SetRequestHandler(Marshal.GetFunctionPointerForDelegate(LetPass));
    }

    public void Dispose()
    {
        if (OperatingSystem.IsLinux())
            X11.SetLossHandler(_before);
        GC.KeepAlive(_handler);
    }
}
