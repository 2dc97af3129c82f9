using System.Runtime.InteropServices;

namespace Marivos.Desktop;

/// <summary>The last step of the process, once all is saved and closed.</summary>
internal static partial class Exit
{
    /// <summary>The window has gone by then, so nobody sees that it takes a moment.</summary>
    private static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(5);

    /// <summary>
    /// On the usual way out the libraries that bakers paint with are taken down, and one time in a hundred that crashed beneath a baker.
    /// So all are called off first. If one does not come back, the process ends without a farewell.
    /// </summary>
    public static int With(int code)
    {
        if (!BackgroundWork.CallOff(LongestWait))
            AtOnce(code);
        return code;
    }

    /// <summary>
    /// For a game that is saved: as the window closes, the library hands what was copied here to whoever looks after the clipboard, and
    /// waits for an answer for ever.
    /// </summary>
    public static void InAnyCase(int code)
    {
        new Thread(End) { IsBackground = true, Name = "Exit" }.Start();

        void End()
        {
            Thread.Sleep(LongestWait);
            AtOnce(code);
        }
    }

    /// <summary>From wherever the program is.</summary>
    public static void Now(int code) => Environment.Exit(With(code));

    /// <summary>It leaves the runtime's own files in the temporary folder. On Windows the usual way out stops all other threads first.</summary>
    public static void AtOnce(int code)
    {
        if (!OperatingSystem.IsWindows())
            EndProcess(code);
    }

    [LibraryImport("libc", EntryPoint = "_exit")]
    private static partial void EndProcess(int code);
}
