namespace Marivos;

/// <summary>The inside of the liner: it holds the decks, adds them as the ship grows, and hands game time to all aboard.</summary>
public sealed class MarivosBodyCtrl : Node, IUpdate, ILateUpdate
{
    /// <summary>Hidden: what is not in use waits below it.</summary>
    public required Node tmpCon { get; init; }
    public required Node bodyCon { get; init; }
    public required MarivosCover DiyCover { get; init; }
    public required WaveControl waveControl { get; init; }
    public required TreasureItem treasureItem { get; init; }

    /// <summary>The decks that are open. None ever leaves.</summary>
    public Dictionary<int, MarivosFloor> FloorDic { get; } = [];

    public Dictionary<int, BuildingOptionView> BuildingOptionViewDic { get; } = [];

    public IReadOnlyList<Node> EnterShipPoints => FloorDic[1].EnterShipPoints;
    public Node TutEventPoint => FloorDic[1].TutEventPoint!;

    private MarivosManager Ship => field ??= Get<MarivosManager>();
    private BuildingManager Buildings => field ??= Get<BuildingManager>();
    private DeckFsmImpl Decks => field ??= DeckFsmImpl.I;
    private VisitorManager Visitors => field ??= Get<VisitorManager>();
    private CrowdSpacing CrowdSpacing => field ??= Get<CrowdSpacing>();
    private GPAssetPackMgr Packs => field ??= Get<GPAssetPackMgr>();
    private Foredeck? Foredeck => field ??= Buildings.GetBuildingByType(BuildingType.Foredeck) as Foredeck;

    public MarivosFloor GetFloor(int floor) => FloorDic[floor];

    /// <summary>The first call loads the decks that the ship's level opens.</summary>
    public Dictionary<int, MarivosFloor> GetFloorDic()
    {
        if (FloorDic.Count == 0)
            foreach (int id in FloorManager.AllFloorIds.Where(id => FloorManager.IsFloorUnlock(id) && Packs.IsDownloadByFloorId(id)))
                LoadFloor(id);
        return FloorDic;
    }

    /// <summary>Once, when the decks are loaded and known to the walk service. Each step relies on those before it.</summary>
    public void Init()
    {
        treasureItem.Init();
        Ship.Init(this);
        Packs.ListenAssetTypeComplete(_ => UnlockDueFloors());
        Ship.SaveModel.ListenLevelUp(_ => UnlockDueFloors());
        DiyCover.Init();
        waveControl.Init();
        Visitors.Init(this, tmpCon);
        Buildings.SetInitialWater();
        foreach (MarivosFloor floor in FloorDic.Values)
            InitFloor(floor);
        Buildings.RecoverBuilding();
        foreach (MarivosFloor floor in FloorDic.Values)
            floor.UnlockDefaultBuilding();
        RefreshBuildingOptionView();
    }

    /// <summary>Adds a deck during play, with the rooms that come with it. Nothing happens for one that is there.</summary>
    public void UnlockNewFloor(int floorId)
    {
        if (FloorDic.ContainsKey(floorId) || !Packs.IsDownloadByFloorId(floorId))
            return;
        MarivosFloor floor = LoadFloor(floorId);
        DeckJPSUtility walking = Get<DeckJPSUtility>();
        walking.AddRoot(floorId, floor);
        InitFloor(floor);
        floor.UnlockDefaultBuilding();
        walking.AddLockAreas(floorId);
        walking.Bake(floorId);
    }

    public void Update(float deltaTime)
    {
        if (!Ship.LoadReady || Ship.StandsStill)
            return;
        float gameTime = deltaTime * Ship.GameSpeed;
        Buildings.OnUpdate(gameTime);
        Decks.OnUpdate(deltaTime, gameTime);
        Visitors.OnUpdate(gameTime);
        ShipAndWharfManager.I.ShipCtrl?.OnUpdate(gameTime);
    }

    public void ILateUpdate(float deltaTime) => CrowdSpacing.OnUpdate(Ship.StandsStill ? 0 : deltaTime * Ship.GameSpeed);

    public BuildingOptionView? GetBuildingOptionView(int bId) => BuildingOptionViewDic.GetValueOrDefault(bId);

    public void RefreshBuildingOptionView()
    {
        foreach (MarivosFloor floor in FloorDic.Values)
            floor.RefreshOptionViews();
    }

    public void RefreshRubbish()
    {
        foreach (MarivosFloor floor in FloorDic.Values)
            floor.PlayClearRubbishAnima();
    }

    public TreasureItem GetTreasureItem() => treasureItem;

    public void ShowTreasure(int floorId) => treasureItem.Show(FloorDic[floorId]);

    public void DisplayTreasure(bool show) => treasureItem.Display(show);

    public void HideTreasure() => treasureItem.Reset();

    public void ShowParty() => Foredeck?.BeginParty();

    public void FouceParty() => Foredeck?.FocusParty();

    public void PartyAddCoin() => Foredeck?.PartyAddCoin();

    public void UpdatePartyProgress(float progress) => Foredeck?.UpdatePartyProgress(progress);

    public void HideParty() => Foredeck?.HideParty();

    private void UnlockDueFloors()
    {
        foreach (int id in FloorManager.AllFloorIds.Where(FloorManager.IsFloorUnlock))
            UnlockNewFloor(id);
    }

    private MarivosFloor LoadFloor(int id)
    {
        MarivosFloor floor = FloorDic[id] = Get<AssetsManager>().GetFloorPrefab(id)!.Instantiate<MarivosFloor>();
        bodyCon.Add(floor);
        return floor;
    }

    private void InitFloor(MarivosFloor floor)
    {
        floor.Init();
        foreach ((int bId, BuildingOptionView view) in floor.BuildingOptionViewDic)
            BuildingOptionViewDic.Add(bId, view);
        floor.InitLockAreas();
    }
}
