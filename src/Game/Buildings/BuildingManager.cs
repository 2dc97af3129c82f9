namespace Marivos;

/// <summary>Owns every room aboard: makes new ones, brings back the saved ones, and answers what concerns them all.</summary>
public sealed partial class BuildingManager : Manager<BuildingManager>
{
    public const int UseWaterBuildingId = 102012;
    public const int UsePowerBuildingId = 102013;
    public const int UseFuelBuildingId = 101030;

    /// <summary>Just before the cover that dims the ship while decorating.</summary>
    private const double PreviewZ = UICommon.DIYCover_Z - 1;

    private readonly Dictionary<BuildingType, Dictionary<int, Building>> _allBuilding = Enum.GetValues<BuildingType>()
        .Distinct()
        .ToDictionary(type => type, _ => new Dictionary<int, Building>());
    private readonly Dictionary<int, int> _floorCompleteBuildDic = [];

    /// <summary>Previews that are not in use, by their slot: rooms of one template differ from deck to deck.</summary>
    private readonly Dictionary<int, Building> _cacheBuildingDic = [];
    private Building? _repairBuilding;

    public static IReadOnlyList<int> LH_BuildingId { get; } = [UseWaterBuildingId, UsePowerBuildingId, UseFuelBuildingId];

    /// <summary>By floor.</summary>
    public Dictionary<int, Building> AllServiceCenterDic { get; } = [];

    /// <summary>Saved rooms on decks that are not open, by floor. They come back with their deck.</summary>
    public Dictionary<int, List<int>> OldUserIgnoreBIdsDic { get; } = [];

    /// <summary>What all complete rooms use.</summary>
    public int UseWater { get; private set; }
    public int UseElectric { get; private set; }

    private AssetsManager Assets => field ??= Get<AssetsManager>();
    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private MarivosManager Ship => field ??= Get<MarivosManager>();
    private DeckJPSUtility Walking => field ??= Get<DeckJPSUtility>();
    private MarivosBodyCtrl Body => Ship.MarivosBody;
    private MainUIExecutor MainUI => field ??= Get<MainUIExecutor>();
    private MissionManager Missions => field ??= Get<MissionManager>();
    private TrackManager Track => field ??= Get<TrackManager>();

    public BuildingConfig? GetBuildingInfo(int bId) => Assets.GetBuildingInfo(bId);

    public int GetBehaviorTime(int id) => Assets.GetBehaviorTime(id);

    public List<int> QueryBuildingIds(BuildingType type) => Save.BuildingListSaveData.AllBuildingDic.GetOrAdd(type);

    public int GetFloorCompleteBuildCount(int floor) => _floorCompleteBuildDic.GetValueOrDefault(floor);

    public static string GetBuildingPrefabName(BuildingConfig bConfig) => bConfig.PrefabName;

    public AssetDeliveryType QueryAssetDeliveryTypeByBId(int bId) => Assets.QueryAssetDeliveryTypeByBId(bId);

    public bool IsBuildingDownload(AssetDeliveryType assetType) => Get<GPAssetPackMgr>().IsDownload(assetType);

    /// <summary>On its deck, which must be open.</summary>
    public Vector2 GetBuildingPos(int bId)
    {
        Vector3 place = Body.GetBuildingOptionView(bId)!.BuildingPos;
        return new Vector2(place.X, place.Y);
    }

    /// <param name="ignoreBuilding">Also one that is still being built; the same in the following.</param>
    public Building? GetBuilding(BuildingType type, int id, bool ignoreBuilding = false) =>
        _allBuilding.GetValueOrDefault(type)?.GetValueOrDefault(id) is { } found && (ignoreBuilding || IsComplete(found)) ? found : null;

    public Building? GetBuilding(int bId, bool ignoreBuilding = false) =>
        GetBuildingInfo(bId) is { } config ? GetBuilding(config.BType, bId, ignoreBuilding) : null;

    public Building? GetBuildingByType(BuildingType bType) => _allBuilding.GetValueOrDefault(bType)?.Values.FirstOrDefault();

    public List<Building> GetAllBuildings(bool ignoreBuilding = false) =>
        [.. _allBuilding.Values.SelectMany(ofType => ofType.Values).Where(building => ignoreBuilding || IsComplete(building))];

    public List<Building> GetBuildings(BuildingType type, bool ignoreBuilding = false) =>
        [.. QueryBuildingIds(type).Select(id => GetBuilding(type, id, ignoreBuilding)).OfType<Building>()];

    public List<Building> GetAllGuestRooms() => [.. UICommon.GuestRoomTypes.SelectMany(type => GetBuildings(type))];

    public List<GuestRoom> GetGuestRoomsByFloorId(int floorId) =>
        [.. GetAllBuildings().OfType<GuestRoom>().Where(room => room.Config.Tag == BuildingTag.GuestRoom && room.Config.Floor == floorId)];

    /// <summary>Begins to build; the caller has seen to price and engineer. Nothing happens for a room that is there.</summary>
    /// <param name="isDefault">It stands at once, without a sound.</param>
    public void CreateBuilding(BuildingUpgradeEntrance entrance, BuildingType buildingType, int bId, bool isDefault)
    {
        if (_allBuilding[buildingType].ContainsKey(bId))
            return;
        BuildingConfig config = GetBuildingInfo(bId)!;
        Building building = GetBuildingObj(config);
        building.Entrance = entrance;
        Enlist(building, config);
        var data = new BuildingSaveData(bId, buildingType) { CompleteBuild = isDefault };
        if (isDefault)
        {
            data.RefreshBuff();
            AddFloorCompleteBuildCount(config.Floor);
            HandOverDecorations(data);
        }
        else
        {
            data.BuildingState = BuildingState.Building;
            data.SetBuildDT(TimeSystem.Now, config.BuildTime);
        }
        Walking.AddChildren(config.Floor, building, building.Slot.Place);
        Save.SaveBuildingData(data, true);
        Save.BuildingListSaveData.AddBuilding(data);
        Save.SaveBuildingListData();
        building.OptionView.Refresh();
        if (isDefault && !building.IsMaxLevel())
            Track.BuildingLvUp(entrance, data);
        if (!isDefault)
        {
            Walking.Bake(config.Floor);
            AddUpdateBuilding(building);
            building.OptionView.Focus(null);
            AudioManager.PlayOnce("Se_Purchase");
            MainUI.RefreshMission();
            MainUI.RefreshCapacity();
        }
        building.CheckBuildState();
        RefreshUseWaterAndElectric();
    }

    /// <summary>Brings back all saved rooms. One whose record is lost is left out, so that the game still starts.</summary>
    public void RecoverBuilding()
    {
        foreach (int id in Save.BuildingListSaveData.AllBuildingDic.Values.SelectMany(ids => ids).ToList())
            if (GetBuildingInfo(id) is { } config && !Body.FloorDic.ContainsKey(config.Floor))
                OldUserIgnoreBIdsDic.GetOrAdd(config.Floor).Add(id);
            else
                RecoverSingleBuilding(GetBuildingInfo(id), Save.LoadBuildingData(id));
        RefreshUseWaterAndElectric();
    }

    /// <summary>Work that ended while the game was closed is complete, without smoke and sound.</summary>
    public void RecoverSingleBuilding(BuildingConfig? buildConfig, BuildingSaveData? buildingData)
    {
        if (buildConfig == null || buildingData?.Type != buildConfig.BType)
        {
            Log.Error($"The saved room {buildConfig?.Id ?? buildingData?.Id} can't be brought back");
            return;
        }
        if (_allBuilding[buildConfig.BType].ContainsKey(buildConfig.Id))
            return;
        buildingData.RefreshBuff();
        if (!buildingData.CompleteBuild)
            buildingData.BuildingState = BuildingState.Building;
        else if (buildingData.IsBuilding || IsMaxLevel(buildingData))
            buildingData.BuildingState = BuildingState.None;
        if (buildingData.IsUpgrading && buildingData.UpgradeTs < TimeSpan.Zero)
            HandleUpgradeBuildData(BuildingUpgradeEntrance.None, buildingData);
        // Only now: whoever hears of the upgrade must not find a room that has no record yet.
        Building building = GetBuildingObj(buildConfig);
        Enlist(building, buildConfig);
        building.SetSaveData(buildingData, () => Walking.AddChildren(buildConfig.Floor, building, building.Slot.Place));
        if (buildingData.CompleteBuild)
            AddFloorCompleteBuildCount(buildConfig.Floor);
        else if (buildingData.BuildTs <= TimeSpan.Zero)
            HandleCompltetBuildData(building);
        if (buildingData.BuildingState != BuildingState.None)
        {
            AddUpdateBuilding(building);
            building.SaveData(); // its start may have lain in the future, or had no offset yet
        }
        if (buildingData.Type == BuildingType.LH_DynamicRoom)
            MendOldOilTank(buildingData.Buff.OilMax);
        building.CheckBuildState();
    }

    /// <summary>A room on its slot, without a record: the one that was parked, or a new one.</summary>
    public Building GetBuildingObj(BuildingConfig buildConfig)
    {
        string name = GetBuildingPrefabName(buildConfig);
        if (!_cacheBuildingDic.Remove(buildConfig.Id, out Building? building))
            building = Assets.GetBuildingPrefab(TemplateOf(name, buildConfig.Id))!.Instantiate<Building>();
        building.Name = name;
        building.Place = GetBuildingPos(buildConfig.Id);
        building.Active = true;
        Body.GetFloor(buildConfig.Floor).Add(building);
        SetDIYBuildingZ(building, false);
        building.Init();
        return building;
    }

    /// <summary>The bare room on its slot, neither listed nor given a record. None for a room that is listed already.</summary>
    public Building? CreateBuildingByOldData(int bId) =>
        GetBuildingInfo(bId) is { } config && GetBuilding(bId, true) == null ? GetBuildingObj(config) : null;

    /// <summary>The address of a room as it looks on one slot.</summary>
    public static string TemplateOf(string prefabName, int bId) => $"{prefabName}_{bId}";

    /// <summary>Parks a preview. Building on its slot takes that very room.</summary>
    public void CacheBuildingObj(Building building, int bId)
    {
        if (!_cacheBuildingDic.TryAdd(bId, building))
            return;
        building.Active = false;
        Body.tmpCon.Add(building);
    }

    public Building GetBuildingDIYPreviewObj(int bId)
    {
        Building building = GetBuildingObj(GetBuildingInfo(bId)!);
        SetDIYBuildingZ(building, true);
        building.BuildingPreview();
        Get<Pictures>().Cut(); // or the room would stand there bare until its furniture has come
        return building;
    }

    /// <summary>Lifts a room, floor and all, before the cover, or sets it down again.</summary>
    public void SetDIYBuildingZ(Building building, bool enter)
    {
        building.WorldZ = enter ? PreviewZ : building.Slot.Depth;
        building.Raised = enter;
    }

    public void EnterUpgradePreview(Building building)
    {
        SetDIYBuildingZ(building, true);
        building.EnterUpgradePreview();
    }

    public void ExitUpgradePreview(Building building)
    {
        SetDIYBuildingZ(building, false);
        building.ExitUpgradePreview();
    }

    public void EnterDIYMode(bool isEnter)
    {
        foreach (Building building in GetAllBuildings())
        {
            building.ShowCollectCoinView(!isEnter);
            building.ShowAllOperationViews(!isEnter);
            building.ShowEmployeeWorkProgressCon(!isEnter);
        }
    }

    public void NotiAllBuildingContinueToRun() => GetAllBuildings().ForEach(building => building.FsmImpl?.ContinueToRun());

    public void AllColliderEnabled(bool isEnabled) => GetAllBuildings().ForEach(building => building.ColliderEnabled(isEnabled));

    public void UpdateText()
    {
        GetAllBuildings().ForEach(building => building.UpdateText());
        foreach (Building site in _updateBuildings)
        {
            RefreshBuildRemainingTime(site.Data);
            ShowWork(site);
        }
    }

    public void HideAllContents(bool hide)
    {
        foreach (Building building in GetAllBuildings().Where(building => building.Data.Type != BuildingType.Foredeck))
            building.HideContent(hide);
    }

    public void FocusLowerHoldBuilding(BuildingType bType)
    {
        if (LH_BuildingId.FirstOrDefault(id => GetBuildingInfo(id)?.BType == bType) is not (> 0 and int bId))
            return;
        Get<DiyUIExecutor>().OpenUpgrade(bId, BuildingUpgradeEntrance.None);
    }

    public void AddMaintainBuilding(Building building, int duaTime)
    {
        _repairBuilding = building;
        building.Data.IsBroken = true;
        building.Data.SetRepairDT(TimeSystem.Now, duaTime);
        building.SaveData();
    }

    public bool IsExistsMaintainBuilding() => _repairBuilding != null;

    private static bool IsComplete(Building building) => building.Data is { CompleteBuild: true };

    private void AddFloorCompleteBuildCount(int floor) => _floorCompleteBuildDic[floor] = GetFloorCompleteBuildCount(floor) + 1;

    private void Enlist(Building building, BuildingConfig config)
    {
        _allBuilding[config.BType][config.Id] = building;
        if (config.Tag == BuildingTag.ServiceCounter)
            AllServiceCenterDic.TryAdd(config.Floor, building);
    }

    /// <summary>Early versions did not let the tank grow with the engine room.</summary>
    private void MendOldOilTank(int size)
    {
        if (Save.PropertySaveData.MaxOil == size || !Get<UserManager>().FirstVersionLowThan("1.2.2"))
            return;
        Save.PropertySaveData.MaxOil = size;
        Save.SaveProperty();
    }
}
