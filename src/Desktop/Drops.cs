using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Marivos.Desktop;

/// <summary>
/// The game has no use for what is dropped on its window, but the library takes it, and a link of more than 4095 letters, as pictures in
/// a browser have them, overflows its memory. Only Linux hands over more than files: there the window hears of no dragging.
/// </summary>
internal static unsafe partial class Drops
{
    private const string X11 = "libX11.so.6";
    private const int Message = 33;

    /// <summary>Where a message says what it is about, as it comes from the server.</summary>
    private const int Topic = 8;

    private static uint _enter;
    private static delegate* unmanaged[Cdecl]<nint, nint, nint, int> _read;

    /// <summary>For the window that was opened last.</summary>
    public static void Refuse()
    {
        if (!OperatingSystem.IsLinux() || Display() is not (not 0 and var display))
            return;
        _enter = (uint)Number(display, "XdndEnter", 0);
        _read = SetReader(display, Message, &Read);
    }

    /// <summary>Zero for a message that nobody is to see. What a drag tells after its first means nothing without that.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Read(nint display, nint message, nint sent) => *(uint*)(sent + Topic) == _enter ? 0 : _read(display, message, sent);

    [LibraryImport("libGL.so.1", EntryPoint = "glXGetCurrentDisplay")]
    private static partial nint Display();

    [LibraryImport(X11, EntryPoint = "XInternAtom", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Number(nint display, string topic, int onlyIfKnown);

    [LibraryImport(X11, EntryPoint = "XESetWireToEvent")]
    private static partial delegate* unmanaged[Cdecl]<nint, nint, nint, int> SetReader(
        nint display,
        int kind,
        delegate* unmanaged[Cdecl]<nint, nint, nint, int> reader
    );
}
