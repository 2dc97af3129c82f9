using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Marivos.Desktop;

/// <summary>The last words of a game that has no window. Somebody who started it with a click has no terminal to read them in.</summary>
internal static partial class MessageBox
{
    private const string Title = "Marivos";
    private const uint ErrorIcon = 0x10;

    /// <summary>What a command that lacks a library ends with. Some need the very one whose absence we have to tell.</summary>
    private const int Broken = 127;

    /// <summary>Our scripts say so of a virtual screen, where a box would wait for a click for ever.</summary>
    private static readonly bool Unseen = Environment.GetEnvironmentVariable("MARIVOS_UNSEEN") != null;

    /// <summary>Returns when it has been read.</summary>
    public static void Show(string sentence)
    {
        Console.Error.WriteLine(sentence);
        if (Unseen || !Console.IsErrorRedirected)
            return;
        if (OperatingSystem.IsWindows())
            _ = ShowOnWindows(0, sentence, Title, ErrorIcon);
        else
            _ = Commands(sentence).Any(Runs);
    }

    /// <summary>Whichever of these the desktop has.</summary>
    private static string[][] Commands(string sentence) =>
        OperatingSystem.IsMacOS()
            ?
            [
                ["osascript", "-e", "on run words", "-e", "display alert (item 1 of words)", "-e", "end run", sentence],
            ]
            :
            [
                ["zenity", "--error", "--no-markup", "--title", Title, "--text", sentence],
                ["kdialog", "--title", Title, "--error", sentence],
                ["xmessage", "-center", "-title", Title, sentence],
            ];

    private static bool Runs(string[] command)
    {
        try
        {
            using Process box = Process.Start(command[0], command[1..]);
            box.WaitForExit();
            return box.ExitCode != Broken;
        }
        catch (Win32Exception)
        {
            return false; // not installed
        }
    }

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowOnWindows(nint owner, string text, string title, uint kind);
}
