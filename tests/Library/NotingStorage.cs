/*
 * Stands in for a save storage in tests: a call adds a line to Asked and, where there is a
 * callback, reports success before it returns. Tests then compare the lines and their order.
 */
using Brisvale;

namespace Marivos.Tests;

/// <summary>Notes what it is asked, and answers that all went well.</summary>
public sealed class NotingStorage : ISaveStorage
{
    public List<string> Asked { get; } = [];

    public void ForgetSaveList() => Asked.Add("forget");

    public void UploadAllFile(string folder, LoadCallback callback) => Note($"up all {folder}", callback);

    public void CodeDownloadFile(string folder, string code, LoadCallback callback) => Note($"down {code} {folder}", callback);

    public void DownLoadAllFile(string folder, LoadCallback callback) => Note($"down all {folder}", callback);

    public void DeleteFile(string folder, string code, LoadCallback? callback) => Note($"delete {code} {folder}", callback);

    public void DeleteAllFile(string folder, LoadCallback callback) => Note($"delete all {folder}", callback);

    /// <summary>
    /// Reads the length from disk, so the file must exist by now. Folder and name are joined as
    /// they are, so the folder must end in a separator.
    /// </summary>
    public void UploadFile(string folder, FormatData fd, LoadCallback callback) =>
        Note($"up {new FileInfo(fd.localCreatePath + fd.GetFileName()).Length} bytes {folder}", callback);

    public void ReadSaveList(string folder, OnReadSaveList listener) => Note($"list {folder}", (_, _) => listener(true, null, []));

    private void Note(string what, LoadCallback? callback)
    {
        // Noted before the callback, so that requests made inside it come later in the list.
        Asked.Add(what);
        callback?.Invoke(LoadState.Success, new LoadResult());
    }
}
