namespace Marivos;

/// <summary>Shown with the <see cref="AssetDeliveryType"/> that is missing.</summary>
public sealed class GPDownloadUIExecutor() : DialogExecutor(EUILayer.top, typeof(GPDownloadPanel), late: true);

/// <summary>Fetches a part of the ship that is not on this computer. For one that is, it closes at once.</summary>
public sealed class GPDownloadPanel : CommonPopUpPanel
{
    private AssetDeliveryType _assetType;

    public required Box downloadFailCon { get; init; }
    public required Box downloadingCon { get; init; }
    public required Box WarningImg { get; init; }
    public required SlabButton downloadBtn { get; init; }
    public required Button closeBtn { get; init; }
    public required Label titleText { get; init; }
    public required Bar bar { get; init; }

    private GPAssetPackMgr Packs => field ??= Get<GPAssetPackMgr>();

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        closeBtn.OnClick(ClosePanel);
        downloadBtn.OnClick(() =>
        {
            ShowStatus(AssetDownloadStatus.Downloading, initial: false);
            Packs.DownloadAsset(_assetType, null, null);
        });
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        ShowAnim();
        LockCamera();
        _assetType = (AssetDeliveryType)args[0]!;
        Packs.ListenDownloadProgress(_assetType, ShowProgress);
        Packs.ListenDownloadResult(_assetType, status => ShowStatus(status, initial: false));
        ShowProgress(0);
        ShowStatus(Packs.QueryDownloadStatus(_assetType), initial: true);
    }

    public void ShowProgress(float share)
    {
        bar.Part = share;
        bar.Text = $"{bar.Part * 100:F2}%/100%";
    }

    public void ShowStatus(AssetDownloadStatus status, bool initial)
    {
        if (status == AssetDownloadStatus.Complete)
        {
            ClosePanel();
            return;
        }
        bool runs = status == AssetDownloadStatus.Downloading;
        bool failed = !runs && !initial;
        downloadingCon.Active = runs;
        downloadFailCon.Active = !runs;
        WarningImg.Active = failed;
        titleText.Key =
            runs ? R.Strings.Main_title_downloading
            : failed ? R.Strings.Main_title_fail
            : R.Strings.Main_title_download;
        downloadBtn.Caption.Label.Key = failed ? R.Strings.Main_button_retry : R.Strings.Turntable_title_start;
    }

    protected override void OnHide()
    {
        base.OnHide();
        Packs.RemoveDownloadProgress(_assetType);
        Packs.RemoveDownloadResult(_assetType);
    }
}
