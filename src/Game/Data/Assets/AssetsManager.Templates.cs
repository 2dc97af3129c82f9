/*
 * Finds templates and keeps those in use at hand. Views, persons and scenery come from
 * dictionaries that LoadLabel fills by label; rooms, ports and port buildings are sought in the
 * Catalogue on first request and kept by Keep. InitBuildingPrefab and LoadPortBuilding fill these
 * stores from the saved game, so it must be loaded before them. The Release methods merely empty a
 * store, and a later request finds the template again.
 */
namespace Marivos;

// Templates by name. They are functions, so each is there at once; one that doesn't exist is null, and the content check finds it.
public sealed partial class AssetsManager
{
    public const string ViewLabel = "ViewPrefabs";
    public const string PersonLabel = "PersonPrefabs";
    public const string SceneryLabel = "SpecialScenery";

    /// <summary>
    /// Lookups in these three don't turn to the Catalogue. A name asked for before its label has
    /// loaded gives null.
    /// </summary>
    private readonly Dictionary<string, Prefab> allViewPrefabPair = [];
    private readonly Dictionary<string, Prefab> allPersonPrefabPair = [];
    private readonly Dictionary<string, Prefab> allSprcialSceneryPair = [];
    private Prefab? _plotPrefab;

    /// <summary>The rooms that the player owns or may build, and any that somebody has asked for.</summary>
    public Dictionary<string, Prefab> _allBuildingPrefabPair { get; } = [];

    /// <summary>The ports that the liner lies in or sails to, and their buildings.</summary>
    public Dictionary<PortType, Prefab> _portPrefab { get; } = [];
    /// <summary>
    /// By port, then by template name. Under supplies the inner dictionary for a port.
    /// </summary>
    public Dictionary<PortType, Dictionary<string, Prefab>> PortBuildingDic { get; } = [];

    public Prefab? MarivosShipPrefab => Find("MarivosShip");
    public Prefab? MarivosBodyPrefab => Find("MarivosBody");

    private Catalogue Catalogue => field ??= Get<Catalogue>();

    public Prefab? GetViewPrefab(string name) => allViewPrefabPair.GetValueOrDefault(name);

    public Prefab? GetPersonPrefab(string name) => allPersonPrefabPair.GetValueOrDefault(name);

    public Prefab? GetSpecialSceneryPrefab(string name) => allSprcialSceneryPair.GetValueOrDefault(name);

    public Figure? GetVisitorSkData(string name) => Catalogue.Figure(name);

    /// <summary>
    /// Callers get no null check here: the name must exist in the Catalogue, or they receive null
    /// in spite of the return type.
    /// </summary>
    public Figure GetEmployeeSkData(string skDataName) => Catalogue.Figure(skDataName)!;

    public Prefab? GetOfflineSpine(string name) => Find(name);

    /// <summary>The opening film; none for a player who has seen it.</summary>
    public Prefab? GetPlotPrefab() => _plotPrefab;

    /// <summary>
    /// Afterwards GetPlotPrefab gives null, as for a player who has seen the film.
    /// </summary>
    public void ReleasePlot() => _plotPrefab = null;

    /// <summary>
    /// Floors 1 to 3 are named by their number, so 2 gives "Floor2"; -1 is the lower hold. Any
    /// other number, 0 included, gives null.
    /// </summary>
    public Prefab? GetFloorPrefab(int floorID) =>
        floorID switch
        {
            1 or 2 or 3 => Find($"Floor{floorID}"),
            -1 => Find("LowerHold"),
            _ => null,
        };

    /// <summary>
    /// Stores what it finds, so the room also appears in _allBuildingPrefabPair from now on.
    /// GetDIYItemPrefab and GetLockAreaPrefab store nothing.
    /// </summary>
    public Prefab? GetBuildingPrefab(string name) => Keep(_allBuildingPrefabPair, name, name);

    public Prefab? GetDIYItemPrefab(string name) => Find(name);

    public Prefab? GetLockAreaPrefab(string name) => Find(name);

    public Prefab? GetMarivosSkinPrefab(MarivosSkinType skinType) =>
        UICommon.MarivosSkinPrefabNameDic.TryGetValue(skinType, out string? name) ? Find(name) : null;

    /// <summary>
    /// The four rooms named here must come before the general case, which would go by their floor
    /// alone. On any other floor the same types follow the floor's rule. An unknown id gives none.
    /// </summary>
    public AssetDeliveryType QueryAssetDeliveryTypeByBId(int id) =>
        GetBuildingInfo(id) switch
        {
            null => AssetDeliveryType.none,
            { Floor: 1, BType: BuildingType.Cinema or BuildingType.ClothingShop or BuildingType.GiftStore or BuildingType.PetHouse } =>
                AssetDeliveryType.gpfloor1,
            { Floor: int floor } => GPAssetPackMgr.QueryAssetDeliveryTypeByFloorId(floor),
        };

    public void InitBuildingPrefab()
    {
        // Rooms the player owns are kept without asking whether their asset pack is there. Default
        // rooms and those opened by level must pass that test in AddIfOnBoard.
        foreach (int id in Save.BuildingListSaveData.AllBuildingDic.Values.SelectMany(ids => ids))
            if (GetBuildingInfo(id) is { } owned)
                AddBuildingPrefabName(owned.PrefabName);
        foreach (BuildingConfig row in BuildingInfoDic.Values)
            if (row.isDefault)
                AddIfOnBoard(row.Id);
        AddBuildingPrefabByLevel();
    }

    /// <summary>At the start and after each new ship level.</summary>
    public void AddBuildingPrefabByLevel()
    {
        // Stops at the first row above the ship's level, so the list must be sorted by LevelLimit.
        // With limits 1, 3, 2 and level 2, the third row would be missed. Rows kept earlier are
        // met again, which changes nothing.
        foreach (BuildingOrderConfig row in _buildingOrderConfigList.TakeWhile(row => row.LevelLimit <= Save.GetLv()))
            AddIfOnBoard(row.Id);
    }

    public void AddBuildingPrefabName(string name) => Keep(_allBuildingPrefabPair, name, name);

    /// <summary>For the port in which the game starts, or to which the liner is under way. Its first building always stands.</summary>
    public void LoadPortBuilding()
    {
        // At the wharf it is the port of departure, under way the destination.
        PortType port = Save.SailingSaveData.IsAtWharf ? Save.SailingSaveData.StartPort : Save.SailingSaveData.EndPort;
        if (port == PortType.None)
            return;
        // Must come before LoadPortPrefab, which reads the levels from this dictionary. TryAdd
        // leaves a port that already has levels untouched.
        Save.PortBuildingData.UnLockPortLevelDic.TryAdd(port, [1]);
        LoadPortPrefab(port);
    }

    public void LoadPortPrefab(PortType portType)
    {
        // Called for its effect: the result is dropped, but the port is now in _portPrefab.
        GetPortPrefab(portType);
        AsyncLoadPortBuilding(portType);
    }

    public void AsyncLoadPortBuilding(PortType portType)
    {
        // A port without an entry has no levels and loads nothing. Level 2 asks for the port's
        // name followed by "_Building_2".
        foreach (int level in Save.PortBuildingData.UnLockPortLevelDic.GetValueOrDefault(portType) ?? [])
            GetPortBuildingPrefab(portType, $"{portType}_Building_{level}");
    }

    public Prefab? GetPortPrefab(PortType portType) => Keep(_portPrefab, portType, $"{portType}");

    public Prefab? GetPortBuildingPrefab(PortType portType, string name) => Keep(Under(PortBuildingDic, portType), name, name);

    /// <summary>
    /// Ports and their buildings are released apart: this leaves PortBuildingDic as it is, and
    /// ReleaseAllPortBuilding leaves the ports.
    /// </summary>
    public void ReleasePortPrefab() => _portPrefab.Clear();

    public void ReleasePortPrefab(PortType portType) => _portPrefab.Remove(portType);

    public void ReleaseAllPortBuilding() => PortBuildingDic.Clear();

    public void ReleasePortBuilding(string name)
    {
        // The name is taken out under all ports, since the caller doesn't say which one. Ports
        // that lack it are unaffected.
        foreach (Dictionary<string, Prefab> buildings in PortBuildingDic.Values)
            buildings.Remove(name);
    }

    private void AddIfOnBoard(int bId)
    {
        // Skips an id without a row, and a room whose asset pack isn't downloaded. Such a room can
        // still be added later by AddBuildingPrefabByLevel or when GetBuildingPrefab asks for it.
        if (GetBuildingInfo(bId) is { } row && Get<GPAssetPackMgr>().IsDownload(QueryAssetDeliveryTypeByBId(bId)))
            AddBuildingPrefabName(row.PrefabName);
    }

    private void LoadLabel(string label, Dictionary<string, Prefab> byName) =>
        Loader.LoadAssetsAsync(
            label,
            prefabs =>
            {
                // If two templates share a name, the first stays and loading goes on; Add would
                // throw.
                foreach (Prefab prefab in prefabs)
                    byName.TryAdd(prefab.Name, prefab);
            }
        );

    private Prefab? Find(string name) => Prefab.Find(Catalogue, name);

    /// <summary>
    /// A known template is returned without a search. One that isn't found is not stored, so the
    /// next request searches again and no store ever holds a null from here.
    /// </summary>
    private Prefab? Keep<TKey>(Dictionary<TKey, Prefab> kept, TKey key, string name)
        where TKey : notnull =>
        kept.TryGetValue(key, out Prefab? known) ? known
        : Find(name) is { } found ? kept[key] = found
        : null;
}
