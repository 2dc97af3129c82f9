namespace Marivos;

public enum AssetDeliveryType
{
    gpfloor1 = 1,
    gpport = 2,
    gplowerhold = 3,
    gpfloor2 = 4,
    gpfloor3 = 5,
    none = 1000,
}

public enum AssetDownloadStatus
{
    Downloading,
    Complete,
    NotStarted,
}

/// <summary>The packs that were ever downloaded, by group. A backup in the cloud carries it along.</summary>
public sealed class AssetDeliveryCache
{
    public Dictionary<string, List<string>> HistoryPackIdDic { get; set; } = [];
}

/// <summary>
/// Says whether the art of a deck or port is on this machine. All of it ships with the game, so every pack is there and whoever
/// asks for a download hears at once that it is done.
/// </summary>
public sealed class GPAssetPackMgr : AbstractExecutor
{
    public const string AssetDeliveryCacheDataPath = "AssetDeliveryCacheDataPath";

    private readonly Dictionary<string, Action<float>> _downloadProgressDic = [];
    private readonly Dictionary<string, Action<AssetDownloadStatus>> _downloadResultDic = [];
    private event Action<AssetDeliveryType>? AssetTypeComplete;

    public AssetDeliveryCache _assetDeliveryCache
    {
        get => field ??= Get<StorageSystem>().ReadData<AssetDeliveryCache>(AssetDeliveryCacheDataPath) ?? new();
        set;
    }

    public void SaveAssetDeliveryCacheData() => Get<StorageSystem>().SaveData(AssetDeliveryCacheDataPath, _assetDeliveryCache);

    public static AssetDeliveryType QueryAssetDeliveryTypeByFloorId(int floorId) =>
        floorId switch
        {
            -1 => AssetDeliveryType.gplowerhold,
            2 => AssetDeliveryType.gpfloor2,
            3 => AssetDeliveryType.gpfloor3,
            _ => AssetDeliveryType.none,
        };

    public static string GetGroupName(string packId) => packId.Split('_')[0];

    public static AssetDeliveryType GetAssetTypeByPackId(string packId) =>
        Enum.GetValues<AssetDeliveryType>().FirstOrDefault(type => $"{type}" == GetGroupName(packId), AssetDeliveryType.none);

    /// <summary>What ships with the game has no pack of its own.</summary>
    public string GetPackId(AssetDeliveryType _) => "";

    public List<string> FindNeedDownloadPackIds() => [];

    public bool IsDownload(string packId) => !FindNeedDownloadPackIds().Contains(packId);

    public bool IsDownload(AssetDeliveryType type) => IsDownload(GetPackId(type));

    public bool IsDownloadByFloorId(int floorId) => IsDownload(QueryAssetDeliveryTypeByFloorId(floorId));

    public bool IsOldUserNeedDownload() => FindNeedDownloadPackIds().Count > 0;

    public AssetDownloadStatus QueryDownloadStatus(AssetDeliveryType type) => QueryDownloadStatus(GetPackId(type));

    public AssetDownloadStatus QueryDownloadStatus(string packId) =>
        IsDownload(packId) ? AssetDownloadStatus.Complete : AssetDownloadStatus.NotStarted;

    /// <summary>A pack has one listener: a second one is ignored.</summary>
    public void ListenDownloadProgress(AssetDeliveryType type, Action<float> action) =>
        _downloadProgressDic.TryAdd(GetPackId(type), action);

    public void RemoveDownloadProgress(AssetDeliveryType type) => _downloadProgressDic.Remove(GetPackId(type));

    public void ListenDownloadResult(AssetDeliveryType type, Action<AssetDownloadStatus> action) =>
        _downloadResultDic.TryAdd(GetPackId(type), action);

    public void RemoveDownloadResult(AssetDeliveryType type) => _downloadResultDic.Remove(GetPackId(type));

    public void ListenAssetTypeComplete(Action<AssetDeliveryType> action) => AssetTypeComplete += action;

    public void RemoveAssetTypeComplete(Action<AssetDeliveryType> action) => AssetTypeComplete -= action;

    public void DownloadAsset(AssetDeliveryType type, Action<float>? progressCb, Action<bool>? resultCb) =>
        DownloadAsset(GetPackId(type), progressCb, resultCb);

    public void DownloadAsset(string packId, Action<float>? progressCb, Action<bool>? resultCb)
    {
        _downloadProgressDic.Remove(packId, out Action<float>? progress);
        _downloadResultDic.Remove(packId, out Action<AssetDownloadStatus>? status);
        progress?.Invoke(1);
        progressCb?.Invoke(1);
        AssetTypeComplete?.Invoke(GetAssetTypeByPackId(packId));
        status?.Invoke(AssetDownloadStatus.Complete);
        resultCb?.Invoke(true);
    }

    public void OldUserBeginDownload(Action<float>? progressCb, Action<bool>? resultCb) =>
        DownloadAsset(AssetDeliveryType.none, progressCb, resultCb);
}
