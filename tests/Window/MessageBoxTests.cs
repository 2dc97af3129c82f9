using System.Diagnostics;
using Marivos.Desktop;

namespace Marivos.Tests;

public sealed class MessageBoxTests
{
    /// <summary>The box of this desktop is a script that only leaves a file.</summary>
    [Theory]
    [InlineData(null, true)]
    [InlineData("yes", false)]
    public void A_game_without_a_window_says_why_in_a_box_unless_nobody_could_see_it(string? unseen, bool hasBox)
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        string box = Path.Combine(folder, "zenity");
        File.WriteAllText(box, "#!/bin/sh\ntouch \"$0.shown\"\n");
        if (!OperatingSystem.IsWindows())
            File.SetUnixFileMode(box, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        string[] arguments = [typeof(DesktopScreen).Assembly.Location, "--data", Path.Combine(folder, "save")];
        var start = new ProcessStartInfo("dotnet", arguments) { RedirectStandardError = true };
        start.Environment["PATH"] = $"{folder}:{Environment.GetEnvironmentVariable("PATH")}";
        start.Environment["DISPLAY"] = ":65000"; // no such screen
        start.Environment["MARIVOS_UNSEEN"] = unseen;

        using Process game = Process.Start(start)!;
        Assert.Contains(
            "The screen does not answer",
            Patience.For(game.StandardError.ReadToEndAsync(TestContext.Current.CancellationToken))
        );
        game.WaitForExit();

        Assert.Equal(1, game.ExitCode);
        Assert.Equal(hasBox, File.Exists($"{box}.shown"));
        Directory.Delete(folder, recursive: true);
    }
}
