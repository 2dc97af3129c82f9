namespace Brisvale;

// Loose files of any kind, in a folder of their own beside the saves. The list of saves knows nothing of them.
public sealed partial class FirebaseStorageMgr
{
    public const int MostBytesInMemory = 1 << 20;

    private const string Custom = "custom";

    internal void UploadCustom(string folder, string name, Func<byte[]> content, LoadCallback callback) =>
        Run(callback, (place, result) => place.Put(Address($"{folder}/{Custom}", name), content(), Progress(callback, result)));

    /// <param name="localPath">None: into the download folder, and the report says where.</param>
    internal void DownloadCustom(string folder, string name, string? localPath, LoadCallback callback) =>
        Run(
            callback,
            (place, result) =>
            {
                string target = localPath ?? $"{Library.DownloadFolder}{Custom}/{name}";
                Fetch(place, Address($"{folder}/{Custom}", name), target, Progress(callback, result));
                result.isSuccess = true;
                result.msg = localPath == null ? target : "Download finished.";
            }
        );

    internal void DownloadBytes(LoadCallback callback) =>
        Run(
            callback,
            (place, result) =>
            {
                result.bytes = place.Get(storageRef ?? "", MostBytesInMemory);
                result.isSuccess = true;
            }
        );
}

/// <summary>Single files of any kind to the player's folder and back.</summary>
public sealed class BrisvaleSaveTools(FirebaseStorageMgr storage)
{
    public void UploadBytes(string name, byte[] bytes, LoadCallback callback) =>
        storage.Library.ForUser(callback, folder => storage.UploadCustom(folder, name, () => bytes, callback));

    /// <summary>The file is read now: if it can't be, the caller gets the exception.</summary>
    public void UploadStream(string name, string localFilePath, LoadCallback callback) =>
        storage.Library.ForUser(callback, _ => UploadBytes(name, File.ReadAllBytes(localFilePath), callback));

    /// <summary>The file is read when its turn has come.</summary>
    public void UploadFile(string name, string localFilePath, LoadCallback callback) =>
        storage.Library.ForUser(callback, folder => storage.UploadCustom(folder, name, () => File.ReadAllBytes(localFilePath), callback));

    public void DownloadStream(string name, LoadCallback callback) =>
        storage.Library.ForUser(callback, folder => storage.DownloadCustom(folder, name, null, callback));

    /// <summary>The object that was addressed last.</summary>
    public void DownloadBytes(LoadCallback callback) => storage.Library.ForUser(callback, _ => storage.DownloadBytes(callback));

    /// <param name="localPath">Of the file to be written.</param>
    public void DownloadFile(string name, string localPath, LoadCallback callback) =>
        storage.Library.ForUser(callback, folder => storage.DownloadCustom(folder, name, Path.GetFullPath(localPath), callback));
}
