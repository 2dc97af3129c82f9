namespace Marivos;

// One record for each room and each passenger. The model keeps no copy: every load reads anew.
public sealed partial class MarivosSaveModel
{
    private int _visitorId;

    public static string BuildingDataSaveKey(int bId) => SavedGame.KeyOf<BuildingSaveData>(bId);

    public static string BuildingEmployeeDataSaveKey(int bId) => SavedGame.KeyOf<BuildingEmployeeSaveData>(bId);

    public static string VisitorInfoSaveKey(int id) => SavedGame.KeyOf<VisitorInfo>(id);

    // A record with another id than its key's is a stranger, and would be written back over somebody else's.
    public BuildingSaveData? LoadBuildingData(int bId) =>
        Storage.ReadData<BuildingSaveData>(BuildingDataSaveKey(bId)) is { } data && data.Id == bId ? data : null;

    public BuildingEmployeeSaveData? LoadBuildingEmployeeData(int bId) =>
        Storage.ReadData<BuildingEmployeeSaveData>(BuildingEmployeeDataSaveKey(bId)) is { } data && data.BId == bId ? data : null;

    public VisitorInfo? LoadVisitorInfo(int id) =>
        Storage.ReadData<VisitorInfo>(VisitorInfoSaveKey(id)) is { } info && info.Id == id ? info : null;

    /// <summary>Everybody aboard, in the order in which they came.</summary>
    public List<VisitorInfo> LoadAllVisitorInfos() => [.. VisitorIdSaveData.AllIds.Select(CurrentVisitorInfo).OfType<VisitorInfo>()];

    // Who stands aboard holds a record and writes it now and then: a change to a copy from the store would be overwritten.
    public VisitorInfo? CurrentVisitorInfo(int id) => VisitorManager.I.AllVisitors.GetValueOrDefault(id)?.Info ?? LoadVisitorInfo(id);

    public BuildingSaveData? CurrentBuildingData(int bId) => BuildingManager.I.GetBuilding(bId, true)?.Data ?? LoadBuildingData(bId);

    /// <summary>Also of those that are still being built.</summary>
    public IEnumerable<int> GuestRoomIds() =>
        UICommon.GuestRoomTypes.SelectMany(type => BuildingListSaveData.AllBuildingDic.GetValueOrDefault(type) ?? []);

    public void SaveBuildingData(BuildingSaveData bData, bool syncToBuilding)
    {
        if (syncToBuilding)
            BuildingManager.I.GetBuilding(bData.Type, bData.Id, true)?.SetSaveData(bData);
        Storage.SaveData(BuildingDataSaveKey(bData.Id), bData);
    }

    /// <summary>For a room's takings, which change with every guest who pays.</summary>
    public void PromiseBuildingData(BuildingSaveData bData) =>
        Storage.PromiseData(BuildingDataSaveKey(bData.Id), () => JsonUtils.ToJson(bData));

    public void SaveBuildingStoreCoin(BuildingSaveData data, int value)
    {
        data.StoreCoin += value.ToBigNum();
        BuildingManager.I.GetBuilding(data.Type, data.Id, true)?.SetSaveData(data);
        PromiseBuildingData(data);
    }

    public void DeleteBuildingData(int bId) => Storage.DeleteData(BuildingDataSaveKey(bId));

    public EmployeeSaveData? GetEmployeeSaveData(int bId, int eId) => LoadBuildingEmployeeData(bId)?.GetEmployeeData(eId);

    public void SaveBuildingEmployeeData(BuildingEmployeeSaveData eData) => Storage.SaveData(BuildingEmployeeDataSaveKey(eData.BId), eData);

    public void DeleteBuildingEmployeeData(int bId) => Storage.DeleteData(BuildingEmployeeDataSaveKey(bId));

    public void SaveVisitorInfo(VisitorInfo info) => Storage.SaveData(VisitorInfoSaveKey(info.Id), info);

    public void RemoveVisitorInfo(int id, bool removeId)
    {
        Storage.DeleteData(VisitorInfoSaveKey(id));
        if (removeId)
            RemoveVisitorId(id, save: true);
    }

    /// <summary>Counts from 1, begins again after the largest number, and passes over those that somebody still has.</summary>
    public int CreateNewVisitorId()
    {
        do _visitorId = _visitorId is < 0 or int.MaxValue ? 1 : _visitorId + 1;
        while (VisitorIdSaveData.AllIds.Contains(_visitorId) || VisitorManager.I.AllVisitors.ContainsKey(_visitorId));
        Store.SetInt(SaveKeys.VisitorIdKey, _visitorId == int.MaxValue ? 0 : _visitorId);
        return _visitorId;
    }

    public void AddNewVisitorId(int id)
    {
        if (VisitorIdSaveData.AllIds.AddOnce(id))
            SaveVisitorIdData();
    }

    public void RemoveVisitorId(int id, bool save)
    {
        VisitorIdSaveData.AllIds.Remove(id);
        if (save)
            SaveVisitorIdData();
    }

    public void ClearAllVisitorIds()
    {
        VisitorIdSaveData.AllIds.Clear();
        SaveVisitorIdData();
    }
}
