using System.Diagnostics;
using Marivos.Desktop;
using Tmds.DBus.Protocol;

namespace Marivos.Tests;

public sealed class LitDisplayTests
{
    private const string Bus = "DBUS_SESSION_BUS_ADDRESS";

    private static readonly TimeSpan Longest = TimeSpan.FromSeconds(20);

    /// <summary>A bus of its own, with this test as the one who looks after the display.</summary>
    [Fact(Timeout = 60_000)]
    public async Task A_linux_desktop_keeps_the_display_on_until_the_game_is_minimised()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux() && File.Exists("/usr/bin/dbus-daemon"), "There is no bus to ask on");
        string[] arguments = ["--session", "--nofork", "--print-address"];
        using Process daemon = Process.Start(new ProcessStartInfo("dbus-daemon", arguments) { RedirectStandardOutput = true })!;
        string? before = Environment.GetEnvironmentVariable(Bus);
        try
        {
            string address = (await daemon.StandardOutput.ReadLineAsync(TestContext.Current.CancellationToken))!;
            using var desktop = new DBusConnection(address);
            await desktop.ConnectAsync();
            var keeper = new Keeper();
            desktop.AddMethodHandler(keeper);
            await desktop.RequestNameAsync("org.freedesktop.ScreenSaver");
            Environment.SetEnvironmentVariable(Bus, address);
            var display = new LitDisplay();

            display.Follow(isSeen: true);
            string game = await keeper.Asked.Task.WaitAsync(Longest, TestContext.Current.CancellationToken);
            Assert.True(await Knows(desktop, game));

            display.Follow(isSeen: false);
            for (int looks = 0; looks < 100 && await Knows(desktop, game); looks++)
                await Task.Delay(100, TestContext.Current.CancellationToken);
            Assert.False(await Knows(desktop, game));
        }
        finally
        {
            Environment.SetEnvironmentVariable(Bus, before);
            daemon.Kill();
        }
    }

    /// <summary>Whether that line to the bus is still open.</summary>
    private static Task<bool> Knows(DBusConnection desktop, string name)
    {
        return desktop.CallMethodAsync(Question(), static (message, _) => message.GetBodyReader().ReadBool());

        MessageBuffer Question()
        {
            using MessageWriter writer = desktop.GetMessageWriter();
            writer.WriteMethodCallHeader("org.freedesktop.DBus", "/org/freedesktop/DBus", "org.freedesktop.DBus", "NameHasOwner", "s");
            writer.WriteString(name);
            return writer.CreateMessage();
        }
    }

    private sealed class Keeper : IPathMethodHandler
    {
        public string Path => "/org/freedesktop/ScreenSaver";
        public bool HandlesChildPaths => false;

        /// <summary>By whom.</summary>
        public TaskCompletionSource<string> Asked { get; } = new(TaskCreationOptions.RunContinuationsAsynchronously);

        public ValueTask HandleMethodAsync(MethodContext context)
        {
            if (context.Request.MemberAsString == "Inhibit")
                Asked.SetResult(context.Request.SenderAsString!);
            using MessageWriter reply = context.CreateReplyWriter("u");
            reply.WriteUInt32(1);
            context.Reply(reply.CreateMessage());
            return default;
        }
    }
}
