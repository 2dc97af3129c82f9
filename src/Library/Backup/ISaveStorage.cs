namespace Brisvale;

public enum LoadState
{
    loading,
    Success,
    Failed,
}

/// <summary>How far a transfer has come. It is the state beside it that tells of success.</summary>
public sealed class LoadResult
{
    public const int ObjectMissing = (int)PlaceFault.Missing;
    public const int Damaged = -13031;

    // What the system says of a disk: each once as Unix puts it, and once as Windows does.
    private const int NoSpaceLeft = 28;
    private const int DiskFull = unchecked((int)0x80070070);
    private const int ReadOnlyDisk = 30;
    private const int WriteProtected = unchecked((int)0x80070013);

    public float progress { get; set; }
    public bool isSuccess { get; set; }
    public string? msg { get; set; }

    /// <summary>Why it has failed; 0 where that isn't known.</summary>
    public int errorCode { get; set; }

    /// <summary>What a download has brought.</summary>
    public List<FormatData>? fdList { get; set; }

    /// <summary>The newest copy is lost or damaged, and this is the one before it.</summary>
    public bool isPrevious { get; set; }
    public byte[]? bytes { get; set; }

    public static int CodeOf(Exception fault) =>
        fault switch
        {
            PlaceException known => (int)known.Fault,
            InvalidDataException => Damaged,
            UnauthorizedAccessException => (int)PlaceFault.Forbidden,
            IOException { HResult: ReadOnlyDisk or WriteProtected } => (int)PlaceFault.Forbidden,
            IOException { HResult: NoSpaceLeft or DiskFull } => (int)PlaceFault.Full,
            _ when HeldFiles.IsMet(fault) => (int)PlaceFault.Locked,
            _ => (int)PlaceFault.Unreachable,
        };
}

/// <summary>The codes of the saves in a folder.</summary>
/// <param name="lastModified">In Unix seconds.</param>
public sealed record SaveData(long lastModified, IReadOnlyList<string> storageList)
{
    public string code => "Saves";
}

public delegate void LoadCallback(LoadState state, LoadResult result);
public delegate void OnReadSaveList(bool isSuccess, string? msg, List<SaveData>? saves);

/// <summary>
/// Keeps containers away from this machine, with a list of them in each player's folder. It is asked only while there is a player,
/// and may answer on any thread.
/// </summary>
public interface ISaveStorage
{
    void ReadSaveList(string folder, OnReadSaveList listener);

    /// <summary>The player has left: the codes that it knows of are no longer anybody's.</summary>
    void ForgetSaveList();

    /// <summary>The container has just been written to its create folder.</summary>
    void UploadFile(string folder, FormatData fd, LoadCallback callback);
    void UploadAllFile(string folder, LoadCallback callback);
    void CodeDownloadFile(string folder, string code, LoadCallback callback);
    void DownLoadAllFile(string folder, LoadCallback callback);

    /// <param name="code">With or without the ending of its file.</param>
    void DeleteFile(string folder, string code, LoadCallback? callback);
    void DeleteAllFile(string folder, LoadCallback callback);
}
