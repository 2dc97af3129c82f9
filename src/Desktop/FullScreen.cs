using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Marivos.Desktop;

/// <summary>
/// The library only takes the frame off the window and stretches it. Window managers on Linux make of that what they like, so there they
/// are asked for what is meant, and whether it is so whenever something has changed: the player may also leave it by a shortcut of the
/// desktop.
/// </summary>
internal sealed unsafe class FullScreen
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
    private bool _isGranted;

    /// <summary>For the window that was opened last.</summary>
    public FullScreen(string title)
    {
        if (_display == 0)
            return;
        _state = X11.Number(_display, "_NET_WM_STATE");
        _full = X11.Number(_display, "_NET_WM_STATE_FULLSCREEN");

        // The library keeps the window's number to itself, but the server tells it with each change of the title.
        Raylib.SetWindowTitle(title);
        _ = X11.Await(_display, out X11.Event change, &IsOfTitle, X11.Number(_display, "_NET_WM_NAME"));
        _window = change.Window;
        _watched = (uint)_state;
        _read = X11.SetReader(_display, X11.Change, &Read);
        _hasChanged = true; // the desktop may have filled the screen with it before we listened
    }

    /// <summary>Costs nothing while nothing changes: the server's answer would hold up each frame.</summary>
    public bool IsOn
    {
        get
        {
            if (_hasChanged)
            {
                _hasChanged = false;
                _isGranted = Lists(_window, _state);
            }
            return _isGranted || Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode);
        }
    }

    /// <summary>For a new window. The desktop may have filled the screen with it already.</summary>
    public void Begin() => Turn(On);

    public void Toggle() => Turn(Other);

    private void Turn(nint way)
    {
        if (_display != 0 && Lists(X11.Root(_display), X11.Number(_display, "_NET_SUPPORTED")))
        {
            Ask(way);
            return;
        }
        Raylib.ToggleBorderlessWindowed();
        Raylib.ClearWindowState(ConfigFlags.TopmostWindow); // it would hide the window that the player changes to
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

    /// <summary>Whether full screen is in that list of the window.</summary>
    private bool Lists(nint window, nint list)
    {
        _ = X11.Read(_display, window, list, 0, Longest, 0, 0, out _, out _, out nint count, out _, out nint* items);
        bool found = new ReadOnlySpan<nint>(items, (int)count).Contains(_full);
        _ = X11.Free(items);
        return found;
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
