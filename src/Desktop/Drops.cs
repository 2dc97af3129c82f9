using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Marivos.Desktop;

/// <summary>
/// The game has no use for what is dropped on its window, but the library takes it, and a link of more than 4095 letters, as pictures in
/// a browser have them, overflows its memory. Only Linux hands over more than files: there the window hears of no dragging.
/// </summary>
internal static unsafe class Drops
{
    private static uint _enter;
    private static delegate* unmanaged[Cdecl]<nint, nint, nint, int> _read;

    /// <summary>For the window that was opened last.</summary>
    public static void Refuse()
    {
        if (X11.Display is not (not 0 and var display))
            return;
        _enter = (uint)X11.Number(display, "XdndEnter");
        _read = X11.SetReader(display, X11.Message, &Read);
    }

    /// <summary>Zero for a message that nobody is to see. What a drag tells after its first means nothing without that.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Read(nint display, nint message, nint sent) =>
        *(uint*)(sent + X11.Topic) == _enter ? 0 : _read(display, message, sent);
}
