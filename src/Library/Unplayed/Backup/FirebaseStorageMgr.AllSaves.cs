/*
 * Carries a whole folder of saves up, down or away in one go. Upload and download pass their own
 * step to ForAllKnown, which walks the saves in _saveList and folds their progress into one
 * figure. Deletion with a callback goes by the list stored in the folder instead, and reports file
 * by file through DeleteOneOfAll.
 */
namespace Brisvale;

// For a game with more than one save. Where there is none, these have nothing to report and never answer.
public sealed partial class FirebaseStorageMgr
{
    public void UploadAllFile(string folder, LoadCallback callback) =>
        ForAllKnown(
            callback,
            "Uploading",
            "Failed to upload file,ErrMsg:",
            (place, code, _, progress) => Upload(place, folder, code + ContainerEnding, progress),
            done: "All files uploaded successfully"
        );

    public void DownLoadAllFile(string folder, LoadCallback callback) =>
        ForAllKnown(
            callback,
            "Downloading",
            "Failed to download:",
            (place, code, result, progress) => FetchContainer(place, folder, code + ContainerEnding, result, progress)
        );

    /// <summary>All that the folder's list names, with a report for each, and then the list.</summary>
    public void DeleteAllFile(string folder, LoadCallback callback) =>
        Run(
            null,
            (place, _) =>
            {
                IReadOnlyList<string> codes = ReadList(place, folder).storageList;
                // A failure that Attempt returns as a state is reported and the loop goes on to
                // the next file. If the list names nothing, the callback isn't called here, but
                // the list is still deleted.
                for (int i = 0; i < codes.Count; i++)
                    DeleteOneOfAll(place, Address(folder, FileNameOf(codes[i])), isLast: i == codes.Count - 1, callback);
                _saveList = [];
                place.Delete(Address(folder, SaveListName));
            }
        );

    /// <summary>These and the list, without a report.</summary>
    public void DeleteAllFile(string folder, IEnumerable<string> fdList)
    {
        foreach (string name in fdList.Append(SaveListName))
            DeleteFile(folder, name, null);
    }

    private static void DeleteOneOfAll(Place place, string path, bool isLast, LoadCallback callback)
    {
        // A fresh result for each file, so the message of one can't show up in the report of the
        // next.
        var result = new LoadResult();
        LoadState state = Attempt(_ => place.Delete(path), result);
        if (state == LoadState.Failed)
            result.msg = "Deletion failed! ErrMsg:" + result.msg;
        else if (!isLast)
            result.msg = "Deleting";
        callback(state, result);
    }

    private void ForAllKnown(
        LoadCallback callback,
        string underWay,
        string failed,
        Action<Place, string, LoadResult, Action<float>> carry,
        string? done = null
    )
    {
        // Shared by both local functions: CarryAll sets it once it has read the list, and Report
        // looks at it before it calls back.
        bool hasNone = false;
        Run(Report, CarryAll);

        void CarryAll(Place place, LoadResult result)
        {
            // A copy, so the number that progress is divided by stays right if the list is changed
            // meanwhile.
            string[] codes = [.. _saveList];
            hasNone = codes is [];
            result.msg = underWay;
            Action<float> progress = Progress(callback, result);
            // One file's share becomes a share of the whole: halfway through the third of 4 gives
            // (2 + 0.5) / 4 = 0.625.
            foreach ((int nth, string code) in codes.Index())
                carry(place, code, result, share => progress((nth + share) / codes.Length));
            result.isSuccess = true;
            result.msg = done;
        }

        void Report(LoadState state, LoadResult result)
        {
            if (state == LoadState.Failed)
                result.msg = failed + result.msg;
            if (!hasNone)
                callback(state, result);
        }
    }
}
