using Brisvale;

namespace Marivos;

public enum SettingDataSyncType
{
    Upload,
    Download,

    /// <summary>After a sign-in: if there is a copy, it is offered unasked.</summary>
    ForceDownload,
}

/// <summary>Shows this ship beside the copy ashore, and on the player's word carries the one over the other.</summary>
public sealed class SettingDataSyncView : AccountView
{
    public const float ProgressBarMinW = 11;
    public const float ProgressBarMaxW = 564;

    /// <summary>An upload to a folder is over in a blink: the full bar stays long enough to be seen.</summary>
    private const float ShowsFullBar = 0.5f;

    private SettingDataSyncType _syncType;
    private Action? _onClose;

    /// <summary>Counts the openings, so that a slow answer to an earlier one is told apart.</summary>
    private int _showing;
    private bool _looks;

    public required Label titleText { get; init; }
    public required Box confirmView { get; init; }
    public required Label descrText { get; init; }
    public required AccountShipCard hereCard { get; init; }
    public required AccountShipCard ashoreCard { get; init; }
    public required Box outwardImg { get; init; }
    public required Box homewardImg { get; init; }
    public required AccountConfirmCtrl uploadBtn { get; init; }
    public required AccountConfirmCtrl downloadBtn { get; init; }
    public required Box progressView { get; init; }
    public required Label progressTitle { get; init; }
    public required Label progressText { get; init; }
    public required Button cancelBtn { get; init; }
    public required Bar bar { get; init; }

    /// <summary>Sails along the bar, from its left end.</summary>
    public required Box barShip { get; init; }

    private bool Uploads => _syncType == SettingDataSyncType.Upload;
    private MarivosSaveModel Save => Get<MarivosSaveModel>();

    public void Show(SettingDataSyncType syncType, Action? onClose)
    {
        _syncType = syncType;
        _onClose = onClose;
        titleText.Key = Uploads ? R.Strings.Setting_des_upload : R.Strings.Setting_des_download;
        descrText.Key = Uploads ? R.Strings.Setting_des_upload_description : R.Strings.Setting_des_download_description;
        progressTitle.Key = Uploads ? R.Strings.Setting_des_uploading : R.Strings.Setting_des_downloading;
        uploadBtn.Active = outwardImg.Active = Uploads;
        downloadBtn.Active = homewardImg.Active = !Uploads;
        uploadBtn.Init(R.Strings.Setting_des_upload, OnUploadClick);
        downloadBtn.Init(R.Strings.Setting_des_download, OnDownloadClick);
        Bind(cancelBtn, OnCancelClick);
        hereCard.Show(Save.GetLv(), Get<UserManager>().UserData.LastPlayed.Time.LocalDateTime);
        ShowProgress(false);
        Open();
        if (syncType != SettingDataSyncType.ForceDownload)
            LookAshore();
        else if (!CanRequest)
            Close();
        else if (Save.TutorialData.MissionReward)
            LookAshore();
        else
            Download(); // a ship that is still in her first guides has nothing to lose
    }

    public void OnProgressUpdate(float progress)
    {
        float width = Math.Clamp(progress * ProgressBarMaxW, ProgressBarMinW, ProgressBarMaxW);
        bar.Part = width / ProgressBarMaxW;
        barShip.X = width;
        float percent = Math.Clamp(progress * 100, 0, 100);
        progressText.Text = Units.Percent($"<color=#13911C>{percent:F2}</color>");
    }

    public void ShowProgress(bool underWay)
    {
        IsRequseting = underWay;
        progressView.Active = underWay;
        confirmView.Active = !underWay;
        closeBtn.Active = !underWay;
        cancelBtn.Interactable = true;
        OnProgressUpdate(0);
    }

    protected override void OnClosed()
    {
        if (_looks)
            Remote.Cancel(); // nobody waits for the answer, and the next transfer shall not
        _onClose?.Invoke();
    }

    private void LookAshore()
    {
        int showing = ++_showing;
        _looks = true;
        uploadBtn.Held = downloadBtn.Held = true;
        ashoreCard.ShowNone(R.Strings.Main_des_wait);
        Remote.LookAshore(
            (copy, result) =>
            {
                if (showing == _showing && Shown)
                    OnSeen(copy, result);
            }
        );
    }

    private void OnSeen(CopyAshore? copy, LoadResult result)
    {
        _looks = false;
        if (LeftForPassword())
            return;
        downloadBtn.Held = copy == null;
        uploadBtn.Held = copy == null && !BackupFaults.IsAboutTheCopy(result);
        if (copy != null)
            Ask(copy);
        else if (_syncType == SettingDataSyncType.ForceDownload)
            GiveUpForced(result);
        else
            ashoreCard.ShowNone(BackupFaults.TextOf(result));
    }

    private void Ask(CopyAshore copy)
    {
        ashoreCard.Show(copy.Level, copy.SavedAt);
        if (IsStepBack(copy))
            descrText.Key = R.Strings.Setting_des_stepback;
        else if (Uploads)
            descrText.Key = R.Strings.Setting_des_uploadconfirmation;
        else
            descrText.Key = copy.IsPrevious ? R.Strings.Setting_des_previouscopy : R.Strings.Setting_des_downloadconfirmation2;
    }

    /// <summary>
    /// What would go has the higher level, or more of the same one: whoever does this every day no longer reads the cards. Dates tell less:
    /// a game that was left running is always the later one.
    /// </summary>
    private bool IsStepBack(CopyAshore copy)
    {
        int lead = (Save.GetLv(), Save.GetLvExp()).CompareTo((copy.Level, copy.Exp));
        return Uploads ? lead < 0 : lead > 0;
    }

    // A new place has no copy, and that is no news.
    private void GiveUpForced(LoadResult result)
    {
        Close();
        if (result.errorCode != LoadResult.ObjectMissing && !BackupFaults.IsCancelled(result))
            Toast(BackupFaults.TextOf(result));
    }

    private void OnUploadClick()
    {
        if (!CanRequest)
            return;
        ShowProgress(true);
        Track.UploadDataBtnClick();
        Remote.SyncDataToRemote(OnUploadReport);
    }

    private void OnUploadReport(LoadState state, LoadResult result)
    {
        OnProgressUpdate(result.progress);
        if (state == LoadState.loading)
            return;
        Track.UploadData(state == LoadState.Success ? Successful : Unsuccessful);
        if (state == LoadState.Success)
            Animate().Interval(ShowsFullBar).Then(EndUpload);
        else
            ReturnAfterFailure(R.Strings.Setting_des_uploadfailed, result);
    }

    private void OnCancelClick()
    {
        cancelBtn.Interactable = false;
        Remote.Cancel();
    }

    private void EndUpload()
    {
        IsRequseting = false;
        Close();
        Toast(R.Strings.Setting_des_uploadsuccessful);
    }

    private void OnDownloadClick()
    {
        if (!CanRequest)
            return;
        Track.DownloadDataBtnClick();
        Download();
    }

    private void Download()
    {
        ShowProgress(true);
        Remote.SyncDataToLocal(OnDownloadReport);
    }

    private void OnDownloadReport(LoadState state, LoadResult result)
    {
        OnProgressUpdate(result.progress);
        if (state == LoadState.loading)
            return;
        IsRequseting = false;
        if (_syncType == SettingDataSyncType.Download)
            Track.DownloadData(state == LoadState.Success ? Successful : Unsuccessful);
        if (state == LoadState.Success)
            Get<RestartPanelExecutor>().ShowRestored();
        else if (_syncType == SettingDataSyncType.ForceDownload)
            GiveUpForced(result);
        else
            ReturnAfterFailure(R.Strings.Setting_title_downloadfailed, result);
    }

    private void ReturnAfterFailure(string toastId, LoadResult result)
    {
        if (LeftForPassword())
            return;
        ShowProgress(false);
        if (BackupFaults.IsCancelled(result))
            return;
        descrText.Key = BackupFaults.TextOf(result);
        Toast(toastId);
    }
}
