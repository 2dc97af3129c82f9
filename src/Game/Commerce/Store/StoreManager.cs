namespace Marivos;

public sealed class StoreRecordData
{
    /// <summary>All sponsor breaks that were seen to their end.</summary>
    public int ADTIMES_ALL;
}

/// <summary>Keeps the count of the sponsor breaks.</summary>
public sealed class StoreManager : AbstractExecutor
{
    public StoreRecordData StoreRecordData { get; set; } = null!;

    protected override void OnInit() =>
        StoreRecordData = Get<StorageSystem>().ReadData<StoreRecordData>(SavedGame.KeyOf<StoreRecordData>()) ?? new();

    public void SaveData() => Get<StorageSystem>().SaveData(SavedGame.KeyOf<StoreRecordData>(), StoreRecordData);
}
