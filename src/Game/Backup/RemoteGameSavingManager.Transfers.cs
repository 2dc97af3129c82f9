using Brisvale;

namespace Marivos;

// None of these can cost a ship: what fails leaves both saves as they were.
public sealed partial class RemoteGameSavingManager
{
    public const string FormatDataKey = "MarivoSaveData";
    public const string DataSyncPauseId = nameof(DataSyncPauseId);

    /// <summary>Beside the saved game: the ships that a restore has replaced, each with her level and her minutes of play behind it.</summary>
    public const string BeforeRestore = ".before-restore";

    private bool _isUploading;

    /// <summary>Also if that came too late to stop the transfer: the ship aboard then stays as she is.</summary>
    private bool _hasCancelled;

    /// <summary>The id of a text that says why the last deletion failed; none if the player has cancelled it.</summary>
    public string? DeletionFault { get; private set; }

    private Store Store => Get<Store>();

    /// <summary>While one is under way, another is dropped without an answer.</summary>
    public void SyncDataToRemote(LoadCallback? cb)
    {
        if (_isUploading)
            return;
        _isUploading = true;
        foreach (string token in TrackManager.AdjustUserKeys.Where(Store.HasKey))
            Get<MarivosSaveModel>().AddAdjustUserKey(token);
        WriteAllDown();
        FormatData container = Library.CreateFormatData(FormatDataKey);
        container.IsSealed = true;
        PackAsJustPlayed(container);
        container.UpLoad(Reporting(Report));

        void Report(LoadState state, LoadResult result)
        {
            _isUploading = state == LoadState.loading;
            if (state == LoadState.Success)
                Get<UserManager>().CountAsPlayed();
            cb?.Invoke(state, result);
        }
    }

    /// <summary>Fetches the copy and changes nothing. Without one, the result says why.</summary>
    public void LookAshore(Action<CopyAshore?, LoadResult> seen) => Download(null, seen);

    /// <summary>After a success nothing is saved any more, and the game must end.</summary>
    public void SyncDataToLocal(LoadCallback? cb)
    {
        _hasCancelled = false;
        Download(cb, Arrived);

        void Arrived(CopyAshore? copy, LoadResult result)
        {
            if (_hasCancelled)
                result.errorCode = (int)PlaceFault.Cancelled;
            bool restored = copy != null && !_hasCancelled && Restore(copy, result);
            cb?.Invoke(restored ? LoadState.Success : LoadState.Failed, result);
        }
    }

    /// <summary>The ship goes only when it is certain that no copy is left.</summary>
    public void DeleteAllData(Action<bool>? cb)
    {
        _hasCancelled = false;
        Library.CreateFormatData(FormatDataKey).Delete(Reporting(Report));

        void Report(LoadState state, LoadResult result)
        {
            bool gone = state == LoadState.Success || result.errorCode == LoadResult.ObjectMissing;
            bool deleted = gone && !_hasCancelled && DeleteLocalData();
            DeletionFault = _hasCancelled ? null : WhyNotDeleted(gone, result);
            if (deleted)
                LogOut();
            cb?.Invoke(deleted);
        }
    }

    private static string WhyNotDeleted(bool copyIsGone, LoadResult result) =>
        copyIsGone ? R.Strings.Setting_fault_disk : BackupFaults.TextOf(result);

    /// <summary>With the copies that a start would fall back on. False if the disk won't let go of her.</summary>
    public bool DeleteLocalData()
    {
        try
        {
            Store.Erase(keptAs: BeforeRestore);
            Storage.DeleteAll();
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error("The saved game can't be deleted", fault);
            return false;
        }
    }

    /// <summary>What is only saved now and then.</summary>
    private void WriteAllDown()
    {
        Get<UserManager>().SaveGameTimer();
        Storage.Push();
        Store.Flush();
    }

    /// <summary>Whoever saves a ship ashore has chosen her, so the copy is as new as today. She herself is so only once it has arrived.</summary>
    private void PackAsJustPlayed(FormatData container)
    {
        UserManager user = Get<UserManager>();
        Instant played = user.UserData.LastPlayed;
        float since = user.UserData.PlayedSince;
        user.CountAsPlayed();
        user.SaveData();
        SaveEntries.Pack(Store, container);
        user.UserData.LastPlayed = played;
        user.UserData.PlayedSince = since;
        user.SaveData();
    }

    private void Download(LoadCallback? progress, Action<CopyAshore?, LoadResult> arrived)
    {
        Library.CreateFormatData(FormatDataKey).DownLoad(Reporting(Report));

        void Report(LoadState state, LoadResult result)
        {
            if (state == LoadState.loading)
                progress?.Invoke(state, result);
            else
                arrived(state == LoadState.Success ? CopyAshore.From(result, new SaveCheck(Get<Tables>())) : null, result);
        }
    }

    // Laid over this ship key by key, a small one would inherit the staff and the rooms that it has no word for.
    // Whoever misses the great one tries again and again, and each time a small one is kept: she must not push the great one out.
    private bool Restore(CopyAshore copy, LoadResult result)
    {
        MarivosManager.I.Pause(DataSyncPauseId);
        try
        {
            WriteAllDown();
            string ending = $"{BeforeRestore}-{Get<MarivosSaveModel>().GetLv()}-{Get<UserManager>().GameTimeForMinute()}";
            Store.Exchange(SaveEntries.IsCarried, copy.Records, keepOldAs: ending);
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            result.isSuccess = false;
            result.msg = fault.Message;
            result.errorCode = BackupFaults.DiskFailed;
            return false;
        }
        finally
        {
            MarivosManager.I.Resume(DataSyncPauseId);
        }
    }

    /// <summary>A password that is no longer accepted is forgotten, so that the next transfer asks for the new one.</summary>
    private LoadCallback Reporting(LoadCallback report) =>
        SignIn.OnMainThread(
            (state, result) =>
            {
                if (state == LoadState.Failed && result.errorCode == (int)PlaceFault.Refused)
                    LogOut();
                report(state, result);
            }
        );
}
