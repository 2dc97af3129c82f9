using System.Runtime.InteropServices;
using Marivos.Desktop;

namespace Marivos.Tests;

/// <summary>What other programs on the same screen can do to the game.</summary>
[Collection("There is one window at a time")]
public sealed partial class DisplayServerTests
{
    private const string X11 = "libX11.so.6";
    private const int Appearance = 19;
    private const int Message = 33;
    private const int SizeOfEvent = 24;
    private const int Numbers = 4;
    private const int InPlace = 0;
    private const int Behind = 2;
    private const nint Managers = 1 << 19;
    private const nint On = 1;
    private const nint Iconic = 3;

    /// <summary>Unless somebody listens, the library ends the process, and this test with it.</summary>
    [Fact]
    public void The_game_goes_on_when_the_window_of_another_program_has_gone()
    {
        SkipWithoutX11();
        const nint Gone = 1;
        bool isLost = false;
        using var screen = new DesktopScreen("Test", 640, 360);
        using var lostScreen = new LostScreen(() => isLost = true);
        nint display = Display();

        _ = Show(display, Gone);
        _ = Await(display, 0);

        Assert.False(isLost);
    }

    [Theory]
    [InlineData("XdndEnter", false)]
    [InlineData("WM_PROTOCOLS", true)]
    public void The_window_hears_of_no_dragging(string topic, bool isHeard)
    {
        SkipWithoutX11();
        using var screen = new DesktopScreen("Test", 640, 360);
        nint display = Display();
        nint window = NewWindow(display, Desktop(display), 0, 0, 1, 1, 0, 0, 0);
        nint[] message = new nint[SizeOfEvent];
        message[0] = Message;
        message[4] = window;
        message[5] = Number(display, topic, 0);
        message[6] = 32; // bits in each of its numbers

        _ = Send(display, window, 0, 0, message);
        _ = Await(display, 0);

        Assert.Equal(isHeard, Take(display, window, Message, message) != 0);
    }

    /// <summary>The window gets it a moment after it was asked for.</summary>
    [Fact]
    public void The_first_picture_has_the_size_of_the_window()
    {
        SkipWithoutX11();
        string file = Path.GetTempFileName();
        using var screen = new DesktopScreen("Test", file);
        (int, int) size = (screen.Width, screen.Height);
        screen.Dispose();
        WindowPlace place = WindowPlace.Stored(file)!.Value;
        Assert.Equal((place.PixelsWide, place.PixelsHigh), size);
        File.Delete(file);
    }

    /// <summary>This test is the window manager: it hears what the game asks for, and grants it.</summary>
    [Fact]
    public void Full_screen_is_asked_for_and_remembered()
    {
        SkipWithoutX11();
        string file = Path.GetTempFileName();
        using var screen = new DesktopScreen("Test", file);
        nint display = Display();
        nint full = Number(display, "_NET_WM_STATE_FULLSCREEN", 0);
        _ = Add(display, Desktop(display), Number(display, "_NET_SUPPORTED", 0), Numbers, 32, Behind, [full], 1);
        _ = Listen(display, Desktop(display), Managers);
        nint[] wish = new nint[SizeOfEvent];

        screen.ToggleFullScreen();
        _ = Await(display, 0);
        Assert.NotEqual(0, TakeAny(display, Message, wish));
        nint window = wish[4];
        _ = Title(display, window, out nint title);
        Assert.Equal(("Test", full), (Marshal.PtrToStringUTF8(title), wish[8]));

        _ = Add(display, window, wish[5], Numbers, 32, Behind, [full], 1);
        _ = Await(display, 0);
        screen.Show(new Frame());
        screen.Dispose();
        Assert.True(WindowPlace.Stored(file)?.FullScreen);

        // It must not ask for a change: the desktop may have filled the screen with the new window by itself.
        nint manager = Connect(0);
        _ = Listen(manager, Desktop(manager), Managers);
        _ = Await(manager, 0);
        new DesktopScreen("Test", file).Dispose();
        _ = Await(manager, 0);
        Assert.NotEqual(0, TakeAny(manager, Message, wish));
        Assert.Equal((On, full), (wish[7], wish[8]));
        _ = Disconnect(manager);
        File.Delete(file);
    }

    /// <summary>GNOME calls both iconic.</summary>
    [Fact]
    public void A_window_on_another_desktop_is_not_minimised()
    {
        SkipWithoutX11();
        nint manager = Connect(0);
        nint hidden = Number(manager, "_NET_WM_STATE_HIDDEN", 0);
        _ = Add(manager, Desktop(manager), Number(manager, "_NET_SUPPORTED", 0), Numbers, 32, Behind, [hidden], 1);
        _ = Listen(manager, Desktop(manager), Managers);
        _ = Await(manager, 0);
        using var screen = new DesktopScreen("Test", 640, 360);
        nint[] appearance = new nint[SizeOfEvent];
        _ = Await(manager, 0);
        Assert.NotEqual(0, TakeAny(manager, Appearance, appearance));
        nint window = appearance[5];

        nint state = Number(manager, "WM_STATE", 0);
        _ = Add(manager, window, state, state, 32, InPlace, [Iconic, 0], 2);
        _ = Await(manager, 0);
        screen.Show(new Frame());
        Assert.False(screen.IsMinimised);

        _ = Add(manager, window, Number(manager, "_NET_WM_STATE", 0), Numbers, 32, Behind, [hidden], 1);
        _ = Await(manager, 0);
        screen.Show(new Frame());
        Assert.True(screen.IsMinimised);
        _ = Disconnect(manager);
    }

    private static void SkipWithoutX11() => Assert.SkipUnless(OperatingSystem.IsLinux(), "Only there such a server shows the window");

    [LibraryImport("libGL.so.1", EntryPoint = "glXGetCurrentDisplay")]
    private static partial nint Display();

    [LibraryImport(X11, EntryPoint = "XOpenDisplay")]
    private static partial nint Connect(nint name);

    [LibraryImport(X11, EntryPoint = "XCloseDisplay")]
    private static partial int Disconnect(nint display);

    [LibraryImport(X11, EntryPoint = "XDefaultRootWindow")]
    private static partial nint Desktop(nint display);

    [LibraryImport(X11, EntryPoint = "XCreateSimpleWindow")]
    private static partial nint NewWindow(
        nint display,
        nint parent,
        int x,
        int y,
        int width,
        int height,
        int border,
        nint edge,
        nint ground
    );

    [LibraryImport(X11, EntryPoint = "XMapWindow")]
    private static partial int Show(nint display, nint window);

    [LibraryImport(X11, EntryPoint = "XInternAtom", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Number(nint display, string topic, int onlyIfKnown);

    [LibraryImport(X11, EntryPoint = "XSendEvent")]
    private static partial int Send(nint display, nint window, int passOn, nint mask, [In] nint[] message);

    [LibraryImport(X11, EntryPoint = "XCheckTypedWindowEvent")]
    private static partial int Take(nint display, nint window, int kind, [Out] nint[] message);

    [LibraryImport(X11, EntryPoint = "XCheckTypedEvent")]
    private static partial int TakeAny(nint display, int kind, [Out] nint[] message);

    [LibraryImport(X11, EntryPoint = "XSelectInput")]
    private static partial int Listen(nint display, nint window, nint kinds);

    [LibraryImport(X11, EntryPoint = "XFetchName")]
    private static partial int Title(nint display, nint window, out nint title);

    [LibraryImport(X11, EntryPoint = "XChangeProperty")]
    private static partial int Add(nint display, nint window, nint topic, nint kind, int bits, int where, [In] nint[] items, int count);

    /// <summary>Until the server has done all that it was asked for.</summary>
    [LibraryImport(X11, EntryPoint = "XSync")]
    private static partial int Await(nint display, int forget);
}
