using System.Diagnostics;
using Marivos.Desktop;

namespace Marivos.Tests;

public sealed class MessageBoxTests
{
    /// <summary>
    /// The box of this desktop is a script that only leaves a file. The words of a program without a terminal often go to a file, too, and
    /// the disk may be full.
    /// </summary>
    [Theory]
    [InlineData(null, "/dev/stdout", true)]
    [InlineData("yes", "/dev/stdout", false)]
    [InlineData(null, "/dev/full", true)]
    public void A_game_without_a_window_says_why_in_a_box_unless_nobody_could_see_it(string? unseen, string words, bool hasBox)
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        string box = Path.Combine(folder, "zenity");
        File.WriteAllText(box, "#!/bin/sh\ntouch \"$0.shown\"\n");
        if (!OperatingSystem.IsWindows())
            File.SetUnixFileMode(box, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        string[] game = ["dotnet", typeof(DesktopScreen).Assembly.Location, "--data", Path.Combine(folder, "save")];
        var start = new ProcessStartInfo("sh", ["-c", $"exec \"$@\" 2>{words}", "sh", .. game]) { RedirectStandardOutput = true };
        start.Environment["PATH"] = $"{folder}:{Environment.GetEnvironmentVariable("PATH")}";
        start.Environment["DISPLAY"] = ":65000"; // no such screen
        start.Environment["MARIVOS_UNSEEN"] = unseen;

        using Process running = Process.Start(start)!;
        string said = Patience.For(running.StandardOutput.ReadToEndAsync(TestContext.Current.CancellationToken));
        running.WaitForExit();

        Assert.Equal((1, words == "/dev/stdout"), (running.ExitCode, said.Contains("The screen does not answer")));
        Assert.Equal(hasBox, File.Exists($"{box}.shown"));
        Directory.Delete(folder, recursive: true);
    }
}
