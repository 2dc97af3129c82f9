namespace Marivos;

public sealed class OfflineIAPData
{
    public List<OfflineRoleType> Id = [OfflineRoleType.VisitorName_400046];
}

/// <summary>The assistants who work for the player during an absence. Everybody has the first.</summary>
public sealed class OfflineIAPManager : Manager<OfflineIAPManager>
{
    public const string OfflineIAPSaveData = nameof(OfflineIAPSaveData);

    private OfflineIAPData _data = null!;

    // The time away is counted before the main screen is there, so the record must not wait for that.
    public override void Init() => InitManager(ThisScope);

    public void InitManager(ILifeScope lifeScope)
    {
        _data = lifeScope.Get<StorageSystem>().ReadData<OfflineIAPData>(OfflineIAPSaveData) ?? new();
        _data.Id = [.. _data.Id.Distinct()]; // reading adds to the first assistant
    }

    /// <summary>True for one who works for the player.</summary>
    public bool IsNoAssistantId(OfflineRoleType id) => _data.Id.Contains(id);

    public void SaveOfflineIAP(OfflineRoleType id)
    {
        if (_data.Id.AddOnce(id))
        {
            Get<OfflineRewardUIExecutor>().RefreshUI();
        }
        SaveData();
    }

    public void SaveData() => Get<StorageSystem>().SaveData(OfflineIAPSaveData, _data);
}
