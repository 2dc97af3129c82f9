namespace Marivos.Desktop;

/// <summary>Held while the program runs: two games on one folder would each overwrite what the other has saved.</summary>
internal sealed class FolderLock : IDisposable
{
    /// <summary>How Linux, macOS and Windows say that somebody else holds a file.</summary>
    private static readonly int[] HeldByAnother = [11, 35, unchecked((int)0x80070020)];

    private readonly FileStream? _mark;

    /// <param name="folder">None for a game that is not saved.</param>
    public FolderLock(string? folder)
    {
        if (folder == null)
            return;
        try
        {
            Directory.CreateDirectory(folder);
            _mark = new FileStream(Path.Combine(folder, "in-use"), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Refusal = HeldByAnother.Contains(fault.HResult) ? StartRefusal.RunsAlready : StartRefusal.FolderReadOnly;
        }
    }

    /// <summary>None if the folder is ours.</summary>
    public StartRefusal? Refusal { get; }

    public void Dispose() => _mark?.Dispose();
}
