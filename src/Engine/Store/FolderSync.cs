using System.Runtime.InteropServices;

namespace Marivos.Engine;

/// <summary>A new name of a file outlasts a power cut only once its folder has reached the disk. The runtime can't open a folder.</summary>
internal static partial class FolderSync
{
    private const int ReadOnly = 0;

    /// <summary>Some file systems refuse, and have no need of it: that is no failure.</summary>
    public static void Flush(string folder)
    {
        if (OperatingSystem.IsWindows())
            return;
        int handle = Open(folder, ReadOnly);
        if (handle < 0)
            return;
        _ = Sync(handle);
        _ = Close(handle);
    }

    [LibraryImport("libc", EntryPoint = "open", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Open(string path, int flags);

    [LibraryImport("libc", EntryPoint = "fsync")]
    private static partial int Sync(int handle);

    [LibraryImport("libc", EntryPoint = "close")]
    private static partial int Close(int handle);
}
