using System.Runtime.InteropServices;

namespace Marivos.Desktop;

/// <summary>What the game asks of the display server on Linux by itself, since the window's library does not.</summary>
internal static unsafe partial class X11
{
    public const int Message = 33;

    /// <summary>The kind of event that tells of a property.</summary>
    public const int Change = 28;

    /// <summary>Where either of them says what it is about, as it comes from the server.</summary>
    public const int Topic = 8;

    private const string Library = "libX11.so.6";

    /// <summary>That of the window which was opened last; zero on other systems.</summary>
    public static nint Display => OperatingSystem.IsLinux() ? CurrentDisplay() : 0;

    [LibraryImport(Library, EntryPoint = "XDefaultRootWindow")]
    public static partial nint Root(nint display);

    [LibraryImport(Library, EntryPoint = "XInternAtom", StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint Number(nint display, string topic, int onlyIfKnown = 0);

    [LibraryImport(Library, EntryPoint = "XGetWindowProperty")]
    public static partial int Read(
        nint display,
        nint window,
        nint topic,
        nint start,
        nint length,
        int forget,
        nint kind,
        out nint kindThere,
        out int bits,
        out nint count,
        out nint rest,
        out nint* items
    );

    [LibraryImport(Library, EntryPoint = "XFree")]
    public static partial int Free(nint* items);

    /// <summary>Takes the first event that is meant, once it comes, and leaves the others where they are.</summary>
    [LibraryImport(Library, EntryPoint = "XIfEvent")]
    public static partial int Await(
        nint display,
        out Event found,
        delegate* unmanaged[Cdecl]<nint, Event*, nint, int> isMeant,
        nint detail
    );

    [LibraryImport(Library, EntryPoint = "XSendEvent")]
    public static partial int Send(nint display, nint window, int passOn, nint listeners, in Event message);

    [LibraryImport(Library, EntryPoint = "XESetWireToEvent")]
    public static partial delegate* unmanaged[Cdecl]<nint, nint, nint, int> SetReader(
        nint display,
        int kind,
        delegate* unmanaged[Cdecl]<nint, nint, nint, int> reader
    );

    [LibraryImport(Library, EntryPoint = "XSetIOErrorHandler")]
    public static partial nint SetLossHandler(nint handler);

    [LibraryImport(Library, EntryPoint = "XSetErrorHandler")]
    public static partial nint SetRequestHandler(nint handler);

    [LibraryImport(Gl.OnLinux, EntryPoint = "glXGetCurrentDisplay")]
    private static partial nint CurrentDisplay();

    /// <summary>A message, or the change of a property, which begins alike.</summary>
    [StructLayout(LayoutKind.Sequential, Size = 192)]
    public struct Event
    {
        public int Kind;
        public nint Serial;
        public int Sent;
        public nint Display;
        public nint Window;
        public nint Topic;
        public int Bits;
        public nint First;
        public nint Second;
    }
}
