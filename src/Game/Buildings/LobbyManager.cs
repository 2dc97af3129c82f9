/*
 * Looks after the save records of the rent-collecting managers, one per floor, and passes orders
 * on to the guest rooms of that floor. A record's floor id leads to its config row, to its rooms
 * and to the service center that shows it. Level and storage meet in StorageAt, which both the
 * full-store test and the displayed estimate go through. Changes to a record are lasting only once
 * the list is saved, which SaveData does and HandleOldUserData does for itself.
 */
namespace Marivos;

/// <summary>The records of the managers who collect the rent of a deck. A manager's store counts collections, not coins.</summary>
public sealed class LobbyManager : AbstractExecutor
{
    /// <summary>Whose rent counts for a room without a resident.</summary>
    private const RoleType PlainGuest = (RoleType)400001;

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private AssetsManager Assets => field ??= Get<AssetsManager>();

    public LobbyMgrSaveData GetLobbyMgrSaveData(int floorId) => Save.LobbyMgrListData.LobbyMgrDic[floorId];

    public void SaveData(LobbyMgrSaveData data)
    {
        Save.LobbyMgrListData.LobbyMgrDic[data.FloorId] = data;
        Save.SaveLobbyMgrListData();
    }

    /// <summary>
    /// Does nothing if the floor has no center in the dictionary or one of another kind, whereas
    /// FocusServiceCenter needs the floor to be there.
    /// </summary>
    public void RefreshLobbyMgrView(int floorId) =>
        (BuildingManager.I.AllServiceCenterDic.GetValueOrDefault(floorId) as ServiceCenterBase)?.RefreshLobbyMgrView();

    /// <summary>
    /// A negative storage means no limit, so such a store is never full. With a storage of 5, a
    /// count of 4 gives false and 5 gives true.
    /// </summary>
    public bool IsStoreCoinCountMax(LobbyMgrSaveData data) => StorageAt(data, data.Lv) is >= 0 and var most && data.StoreCoinCount >= most;

    public bool IsLobbyMgrMaxLv(LobbyMgrSaveData data) => data.Lv >= Assets.LobbyManagerConfigDic[data.FloorId].MaxLv;

    public void CheckAutoCollectCoin(LobbyMgrSaveData data) => RoomsOf(data).ForEach(room => room.CheckAutoCollectCoin());

    public void StopCollectCoin(LobbyMgrSaveData data) => RoomsOf(data).ForEach(room => room.StopCollectCoin());

    public void ResetAndBeginCollectCoin(LobbyMgrSaveData data) => RoomsOf(data).ForEach(room => room.ResetAndBeginCollectCoin());

    public void FocusServiceCenter(int floorId) => BuildingManager.I.AllServiceCenterDic[floorId].FocusCenter();

    /// <summary>The caller has taken the price.</summary>
    public void LobbyManagerUpgrade(LobbyMgrSaveData data)
    {
        data.Lv++;
        // The new level is saved before the rooms start over, so whatever they read from the
        // record is already the new level.
        SaveData(data);
        ResetAndBeginCollectCoin(data);
    }

    /// <summary>About how many coins the store of a level holds, with the residents of today.</summary>
    public string CaluStoreCoinStr(LobbyMgrSaveData data, int lv)
    {
        int storage = StorageAt(data, lv);
        if (storage < 0)
            return "∞";
        // The average runs over the floor's rooms. A floor without rooms counts as one room of the
        // first guest room row, let to the plain guest. That fallback is worked out on each call,
        // so the table must hold such a row even when the floor has rooms.
        double rent = BuildingManager
            .I.GetAllGuestRooms()
            .Where(room => room.Config.Floor == data.FloorId)
            .Select(room => Rent(ResidentOf(room.bId), room.Config))
            .DefaultIfEmpty(Rent(null, Assets.BuildingInfoDic.Values.First(row => row.Tag == BuildingTag.GuestRoom)))
            .Average();
        // The fraction is cut off, not rounded: a rent of 12.5 and a storage of 5 give 62.
        return $"{((int)(rent * storage)).ToBigNum()}";
    }

    /// <summary>Whoever bought a manager when there were no levels yet gets the highest. It is tried once.</summary>
    public void HandleOldUserData()
    {
        LobbyMgrListSaveData list = Save.LobbyMgrListData;
        if (list.IsHandleOldUserData)
            return;
        // The mark is set and saved before the version is looked at, so a player who doesn't
        // qualify isn't examined again either.
        list.IsHandleOldUserData = true;
        Save.SaveLobbyMgrListData();
        if (!Get<UserManager>().FirstVersionLowThan("1.4.13"))
            return;
        foreach (LobbyMgrSaveData bought in list.LobbyMgrDic.Values.Where(data => data.State == LobbyMgrState.Owned))
            bought.Lv = Assets.LobbyManagerConfigDic[bought.FloorId].MaxLv;
        Save.SaveLobbyMgrListData();
    }

    private static List<GuestRoom> RoomsOf(LobbyMgrSaveData data) => BuildingManager.I.GetGuestRoomsByFloorId(data.FloorId);

    private int StorageAt(LobbyMgrSaveData data, int lv)
    {
        LobbyManagerConfig config = Assets.LobbyManagerConfigDic[data.FloorId];
        // Levels count from 1 and Infos from 0. Level 0 reads the first row, and a level above the
        // highest reads the last.
        return config.Infos[Math.Clamp(lv, 1, config.MaxLv) - 1].Storage;
    }

    private VisitorConfig? ResidentOf(int roomId) =>
        Get<SolicitingManager>().IsRoomHadSetResidentVisitor(roomId).Info is { } resident
            ? Assets.GetVisitorConfig(resident.RoleType)
            : null;

    private double Rent(VisitorConfig? resident, BuildingConfig room) =>
        BuildingManager.I.GetResidentInCome(resident ?? Assets.GetVisitorConfig(PlainGuest)!, room).ToDouble();
}
