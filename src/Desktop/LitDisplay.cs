using System.Diagnostics;
using System.Runtime.InteropServices;
using Tmds.DBus.Protocol;

namespace Marivos.Desktop;

/// <summary>
/// Keeps the display from dimming and from going to sleep while it shows the game: whoever only watches the ship moves no mouse. When
/// the process ends, however that comes, the system takes the wish back by itself.
/// </summary>
public sealed partial class LitDisplay
{
    private const uint UntilAskedAgain = 0x80000000;
    private const uint DisplayIsNeeded = 2;
    private const string Bus = "DBUS_SESSION_BUS_ADDRESS";
    private const string Keeper = "org.freedesktop.ScreenSaver";

    private bool _isSeen;
    private DBusConnection? _desktop;
    private Process? _wakeful;

    /// <summary>In each frame, on the window's thread: Windows keeps the wish of a thread for as long as that lives.</summary>
    public void Follow(bool isSeen)
    {
        if (isSeen == _isSeen)
            return;
        _isSeen = isSeen;
        if (OperatingSystem.IsWindows())
            _ = SetState(isSeen ? UntilAskedAgain | DisplayIsNeeded : UntilAskedAgain);
        else if (OperatingSystem.IsMacOS())
            FollowOnMac();
        else
            FollowOnDesktop();
    }

    private void FollowOnMac()
    {
        if (_isSeen)
            _wakeful = Process.Start("caffeinate", ["-d", "-w", $"{Environment.ProcessId}"]);
        else
            _wakeful?.Kill();
    }

    /// <summary>
    /// There the wish holds as long as the line on which it came. The library would also look for a bus that has no name here, and fail
    /// where the identifier of the machine is empty, as in containers.
    /// </summary>
    private void FollowOnDesktop()
    {
        _desktop?.Dispose();
        _desktop = _isSeen && Environment.GetEnvironmentVariable(Bus) is [_, ..] address ? new DBusConnection(address) : null;
        if (_desktop is { } line)
            Task.Run(() => Ask(line));
    }

    private static async Task Ask(DBusConnection line)
    {
        try
        {
            await line.ConnectAsync();
            await line.CallMethodAsync(Wish(line));
        }
        catch (Exception fault) when (fault is DBusExceptionBase or ObjectDisposedException)
        {
            // Nobody looks after the display here, or the window has gone again.
        }
    }

    private static MessageBuffer Wish(DBusConnection line)
    {
        using MessageWriter writer = line.GetMessageWriter();
        writer.WriteMethodCallHeader(Keeper, "/org/freedesktop/ScreenSaver", Keeper, "Inhibit", "ss");
        writer.WriteString("Marivos");
        writer.WriteString("The ship is under way");
        return writer.CreateMessage();
    }

    [LibraryImport("kernel32", EntryPoint = "SetThreadExecutionState")]
    private static partial uint SetState(uint wish);
}
