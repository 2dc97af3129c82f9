using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Marivos.Desktop;

/// <summary>
/// Whether the window is minimised, and whether it fills the screen. To fill it, the library only takes the window's frame off and stretches
/// it. Window managers on Linux make of that what they like, so there they are asked for what is meant, and whether it is so whenever
/// something has changed: the player may also leave it by a shortcut of the desktop.
/// </summary>
internal sealed unsafe class WindowState
{
    /// <summary>Who hears a wish: whoever manages the windows on that desktop.</summary>
    private const nint Managers = 1 << 19 | 1 << 20;

    // The ways to wish for it: in any case, or the other way round than now.
    private const nint On = 1;
    private const nint Other = 2;

    /// <summary>More than any list of states has.</summary>
    private const nint Longest = 1024;

    private static uint _watched;
    private static bool _hasChanged;
    private static delegate* unmanaged[Cdecl]<nint, nint, nint, int> _read;

    private readonly nint _display = X11.Display;
    private readonly nint _window;
    private readonly nint _state;
    private readonly nint _full;
    private readonly nint _hidden;
    private readonly bool _tellsHidden;
    private bool _isGranted;
    private bool _isHidden;
    private bool _wasMaximised;

    /// <summary>For the window that was opened last.</summary>
    public WindowState(string title)
    {
        if (_display == 0)
            return;
        _state = X11.Number(_display, "_NET_WM_STATE");
        _full = X11.Number(_display, "_NET_WM_STATE_FULLSCREEN");
        _hidden = X11.Number(_display, "_NET_WM_STATE_HIDDEN");
        _tellsHidden = IsSupported(_hidden);

        // The library keeps the window's number to itself, but the server tells it with each change of the title.
        Raylib.SetWindowTitle(title);
        _ = X11.Await(_display, out X11.Event change, &IsOfTitle, X11.Number(_display, "_NET_WM_NAME"));
        _window = change.Window;
        _watched = (uint)_state;
        _read = X11.SetReader(_display, X11.Change, &Read);
        _hasChanged = true; // the desktop may have filled the screen with it before we listened
    }

    public bool IsFullScreen
    {
        get
        {
            LookAfterChange();
            return _isGranted || Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode);
        }
    }

    /// <summary>GNOME tells the library the same of a window that is only on another desktop, and there the ship is to sail on.</summary>
    public bool IsMinimised
    {
        get
        {
            LookAfterChange();
            return Raylib.IsWindowMinimized() && (_isHidden || !_tellsHidden);
        }
    }

    /// <summary>For a new window. The desktop may have filled the screen with it already.</summary>
    public void BeginFullScreen() => Turn(On);

    public void ToggleFullScreen() => Turn(Other);

    private void Turn(nint way)
    {
        if (_display != 0 && IsSupported(_full))
        {
            Ask(way);
            return;
        }
        bool begins = !Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode);
        if (begins)
            LeaveMaximised();
        Raylib.ToggleBorderlessWindowed();
        Raylib.ClearWindowState(ConfigFlags.TopmostWindow); // it would hide the window that the player changes to
        if (!begins && _wasMaximised)
            Raylib.MaximizeWindow();
    }

    /// <summary>
    /// Windows may keep its taskbar in front of a maximised window, and leaves room for it when the window comes back from there. The window
    /// may have stood on another monitor before it was maximised.
    /// </summary>
    private void LeaveMaximised()
    {
        _wasMaximised = OperatingSystem.IsWindows() && Raylib.IsWindowMaximized();
        if (!_wasMaximised)
            return;
        int monitor = Raylib.GetCurrentMonitor();
        Raylib.RestoreWindow();
        if (Raylib.GetCurrentMonitor() != monitor)
            Raylib.SetWindowMonitor(monitor);
    }

    private void Ask(nint way)
    {
        var wish = new X11.Event
        {
            Kind = X11.Message,
            Window = _window,
            Topic = _state,
            Bits = 32,
            First = way,
            Second = _full,
        };
        _ = X11.Send(_display, X11.Root(_display), 0, Managers, in wish);
    }

    /// <summary>Costs nothing while nothing changes: the server's answer would hold up each frame.</summary>
    private void LookAfterChange()
    {
        if (!_hasChanged)
            return;
        _hasChanged = false;
        nint[] states = ItemsOf(_window, _state);
        _isGranted = states.Contains(_full);
        _isHidden = states.Contains(_hidden);
    }

    private bool IsSupported(nint state) => ItemsOf(X11.Root(_display), X11.Number(_display, "_NET_SUPPORTED")).Contains(state);

    private nint[] ItemsOf(nint window, nint list)
    {
        _ = X11.Read(_display, window, list, 0, Longest, 0, 0, out _, out _, out nint count, out _, out nint* items);
        nint[] copy = new ReadOnlySpan<nint>(items, (int)count).ToArray();
        _ = X11.Free(items);
        return copy;
    }

    /// <summary>Hears of each change on its way to the library.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Read(nint display, nint change, nint sent)
    {
        _hasChanged |= *(uint*)(sent + X11.Topic) == _watched;
        return _read(display, change, sent);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int IsOfTitle(nint display, X11.Event* told, nint title) => told->Kind == X11.Change && told->Topic == title ? 1 : 0;
}
