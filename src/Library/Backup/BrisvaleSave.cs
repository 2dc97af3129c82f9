using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;

namespace Brisvale;

/// <summary>The containers of one game, their way to the player's folder in a storage, and the time stamps that go with them.</summary>
public sealed class BrisvaleSave(string dataFolder, ISaveStorage storage, TimeProvider? time = null)
{
    private const string NoUser = "The userId is empty!";

    private readonly ConcurrentDictionary<string, FormatData> _containers = [];
    private string _storageReference = "";
    private string? _userId;

    /// <summary>The one last made for each code.</summary>
    public IReadOnlyDictionary<string, FormatData> fdDic => _containers;

    internal string CreateFolder => dataFolder + "/BrisvaleSave/Create/";
    internal string DownloadFolder => dataFolder + "/BrisvaleSave/Download/";

    private bool HasUser => !string.IsNullOrEmpty(_userId);
    private string UserFolder => $"{_storageReference}/{_userId}/saves";

    public static long ConvertDateTimep(DateTime time) => (time.ToUniversalTime() - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerSecond;

    /// <summary>Seconds or milliseconds.</summary>
    public static bool IsTimestamp(string input) => input.Length is 10 or 13 && input.All(char.IsAsciiDigit);

    /// <summary>Local time, to the second.</summary>
    public static DateTime GetTime(string timeStamp) =>
        DateTimeOffset
            .FromUnixTimeSeconds(long.Parse(timeStamp.AsSpan(0, Math.Min(10, timeStamp.Length)), CultureInfo.InvariantCulture))
            .LocalDateTime;

    /// <summary>From any thread: the storage makes one for each download.</summary>
    public FormatData CreateFormatData(string code) => _containers[code] = new FormatData(code, this);

    public void SetStorageURL(string newUrl) => _storageReference = newUrl + "/saves";

    public void SetUserId(string? userId) => _userId = userId;

    public void ClearUserId()
    {
        _userId = "";
        storage.ForgetSaveList();
    }

    public void ReadSaveList(OnReadSaveList listener)
    {
        if (HasUser)
            storage.ReadSaveList(UserFolder, listener);
        else
            listener(false, NoUser, null);
    }

    public void UpLoadAllSave(LoadCallback callback) => ForUser(callback, folder => storage.UploadAllFile(folder, callback));

    public void DownLoadAllSave(LoadCallback callback) => ForUser(callback, folder => storage.DownLoadAllFile(folder, callback));

    public void DownLoadSave(string code, LoadCallback callback) =>
        ForUser(callback, folder => storage.CodeDownloadFile(folder, code, callback));

    public void DeleteSave(string code, LoadCallback? callback) => ForUser(callback, folder => storage.DeleteFile(folder, code, callback));

    public void DeleteSave(FormatData fd, LoadCallback? callback) => DeleteSave(fd.GetFileName(), callback);

    /// <summary>Without a user there is nothing to clear, and no answer.</summary>
    public void ClearAllSave(LoadCallback callback) => ForUser(null, folder => storage.DeleteAllFile(folder, callback));

    internal void UpLoad(FormatData fd, LoadCallback callback) => ForUser(callback, folder => storage.UploadFile(folder, fd, callback));

    /// <summary>Now, in Unix seconds.</summary>
    internal string TimeStamp() => (time ?? TimeProvider.System).GetUtcNow().ToUnixTimeSeconds().ToString(CultureInfo.InvariantCulture);

    internal void ForUser(LoadCallback? refused, Action<string> work)
    {
        if (HasUser)
            work(UserFolder);
        else
            refused?.Invoke(LoadState.Failed, new LoadResult { msg = NoUser });
    }
}

/// <summary>What the save library has to say is for a debugger only: a release build drops it.</summary>
public static class LogMgr
{
    public static void ShowLog(object? msg) => Debug.WriteLine(msg, "Info");

    public static void ShowLogWarning(object? msg) => Debug.WriteLine(msg, "Warning");

    public static void ShowLogError(object? msg) => Debug.WriteLine(msg, "Error");
}
