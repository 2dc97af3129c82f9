using System.Runtime.InteropServices;

namespace Marivos.Desktop;

/// <summary>The last step of the process, once all is saved and closed.</summary>
internal static partial class Exit
{
    /// <summary>
    /// Bakers may be in the midst of a picture. On the usual way out the libraries that they paint with would be taken down meanwhile,
    /// and one time in a hundred that crashed.
    /// </summary>
    public static int With(int code)
    {
        if (!OperatingSystem.IsWindows())
            AtOnce(code);
        return code;
    }

    /// <summary>Not on Windows.</summary>
    [LibraryImport("libc", EntryPoint = "_exit")]
    public static partial void AtOnce(int code);
}
