using Brisvale;

namespace Marivos;

public sealed partial class RemoteGameSavingManager
{
    public const float FakeDataSyncTime = 0.5f;

    /// <summary>What a pretended transfer pretends to carry. Nothing fills it.</summary>
    private readonly Dictionary<string, string> _allDataDic = [];

    /// <summary>Reports like a transfer and touches nothing, for trying a screen without a place.</summary>
    public async Task FakeDataSync(bool isUpload, LoadCallback? cb)
    {
        var result = new LoadResult();
        for (float timer = 0; timer < FakeDataSyncTime; await Get<MainThread>().Wait(0))
        {
            timer += Get<Clock>().FrameTime;
            result.progress = timer / FakeDataSyncTime;
            cb?.Invoke(LoadState.loading, result);
        }
        result.isSuccess = _allDataDic.Count > 0;
        cb?.Invoke(result.isSuccess ? LoadState.Success : LoadState.Failed, result);
        if (isUpload)
            _isUploading = false;
    }
}
