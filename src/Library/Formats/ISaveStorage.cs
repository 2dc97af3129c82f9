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
    public float progress { get; set; }
    public bool isSuccess { get; set; }
    public string? msg { get; set; }

    /// <summary>The storage's own number for a failed delete.</summary>
    public int errorCode { get; set; }

    /// <summary>What a download has brought.</summary>
    public List<FormatData>? fdList { get; set; }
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
