namespace Marivos;

/// <summary>
/// A deck: the ground that its rooms and people hang below. It is never hidden itself, only its look and each thing on it, so
/// that life goes on while another deck is shown.
/// </summary>
public sealed class MarivosFloor : Node, IListenFloorChange
{
    /// <summary>Of the way from the middle of the view to its edge.</summary>
    private const float AboutTheMiddle = 0.35f;

    private readonly List<StrollPoint> _treasurePoints = [];
    private Vector2 _firstCell;
    private Vector2 _lastCell;

    /// <summary>All that is seen of it but its rooms and people.</summary>
    public required DeckLook Look { get; init; }
    public required TileTestQuarn WalkMap { get; init; }

    /// <summary>What is always in the way. The place of a room is, as a building site, even before the room stands.</summary>
    public required IReadOnlyList<LayerHandle> RoadBlocks { get; init; }

    /// <summary>The next three by lock area; 0 for what belongs to none.</summary>
    public required ILookup<int, LayerHandle> AreaBlocks { get; init; }
    public required ILookup<int, StrollPoint> strollPointsCon { get; init; }
    public required ILookup<int, StrollPoint> treasurePointsCon { get; init; }

    /// <summary>The stairs, where people change decks.</summary>
    public required StrollPoint ConvertPoint { get; init; }

    /// <summary>Only the first deck has these: where people come aboard, and where camera and guide meet them.</summary>
    public required IReadOnlyList<Node> EnterShipPoints { get; init; }
    public required Node? TutEventPoint { get; init; }
    public required Node? ReplenishFocusPoint { get; init; }

    /// <summary>Only the hold has one.</summary>
    public LowerHoldHelper? LowerHoldHelper { get; init; }

    public DeckPlan Plan => Look.Plan;
    public int FloorId => Plan.Floor;

    /// <summary>Those that can be reached now.</summary>
    public List<StrollPoint> StrollPoints { get; } = [];

    /// <summary>Of the areas that were not cleared when the deck was set up.</summary>
    public List<LayerHandle> LockAreaBlocks { get; } = [];
    public Dictionary<int, LockAreaView> LockAreaViews { get; } = [];
    public Dictionary<int, BuildingOptionView> BuildingOptionViewDic { get; } = [];

    /// <summary>Some of it lies about the middle of the view, and not just a strip at the edge.</summary>
    public bool IsInView
    {
        get
        {
            Camera camera = Get<Camera>();
            Vector2 way = Vector2.Abs(Nearest(camera.Place) - camera.Place);
            float reach = camera.Size * AboutTheMiddle;
            return way.X < reach * camera.View.Width / MathF.Abs(camera.View.Height) && way.Y < reach;
        }
    }

    private AssetsManager Assets => field ??= Get<AssetsManager>();
    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();

    /// <summary>Of whoever stands at a place outside the rooms.</summary>
    public double DepthAt(Vector2 place) => Look.DepthAt(Plan.ToCell(place));

    /// <summary>The place itself if it lies aboard. All are places in the world.</summary>
    public Vector2 Nearest(Vector2 place)
    {
        Vector2 cell = Plan.ToCell(ToLocal(place));
        return ToWorld(Plan.ToUnits(Vector2.Clamp(cell, _firstCell, _lastCell)));
    }

    public void Init()
    {
        _firstCell = Plan.Outline.Aggregate(Vector2.Min);
        _lastCell = Plan.Outline.Aggregate(Vector2.Max);
        FloorManager.ListenFloorChange(this);
        FloorChange(FloorManager.CurFloorId);
        InitBuildingOptionViews();
        Look.Uncovered.Init();
        UnlockAllStrollPoints(0);
    }

    public void InitLockAreas()
    {
        foreach (BuildingUnlockingInfo area in Assets._BuildingUnlockingInfos.Values.Where(area => area.Floor == FloorId))
        {
            bool cleared = Save.IsAreaUnlock(area.ShadowID);
            Look.ShowLocked(area.ShadowID, !cleared);
            if (cleared)
            {
                UnlockAllStrollPoints(area.ShadowID);
                continue;
            }
            LockAreaBlocks.AddRange(AreaBlocks[area.ShadowID]);
            LockAreaView view = LockAreaViews[area.ShadowID] = Assets.GetLockAreaPrefab(area.NameKey)!.Instantiate<LockAreaView>();
            Add(view);
            view.Init(area, OnAreaUnlock);
        }
    }

    /// <summary>Brings back saved rooms that waited for this deck, and puts up those that come with it.</summary>
    public void UnlockDefaultBuilding()
    {
        BuildingManager buildings = BuildingManager.I;
        buildings.OldUserIgnoreBIdsDic.Remove(FloorId, out List<int>? waiting);
        foreach (int id in waiting ?? [])
            buildings.RecoverSingleBuilding(Assets.GetBuildingInfo(id), Save.LoadBuildingData(id));
        foreach (BuildingConfig row in Assets.BuildingInfoDic.Values.Where(row => row.isDefault && row.Floor == FloorId))
            if (Save.LoadBuildingData(row.Id) is { } saved && saved.Type == row.BType)
                buildings.RecoverSingleBuilding(row, saved);
            else
                buildings.CreateBuilding(BuildingUpgradeEntrance.None, row.BType, row.Id, true);
        buildings.RefreshUseWaterAndElectric();
        LowerHoldHelper?.Init();
        RefreshOptionViews();
    }

    public void UnlockAllStrollPoints(int areaId)
    {
        StrollPoints.AddRange(strollPointsCon[areaId]);
        _treasurePoints.AddRange(treasurePointsCon[areaId]);
    }

    /// <summary>After an area was saved as cleared and opened to walkers.</summary>
    public void OnAreaUnlock(int areaId)
    {
        Look.ShowLocked(areaId, false);
        UnlockAllStrollPoints(areaId);
        LowerHoldHelper?.Init();
        Get<MissionManager>().NotifiRefreshUI();
    }

    /// <summary>The stairs, on a deck that hides no treasure.</summary>
    public Node GetRandomTreasurePoint() => _treasurePoints is [] ? ConvertPoint : Get<RandomSource>().Pick(_treasurePoints);

    public void FloorChange(int cur)
    {
        Look.Active = cur == FloorId;
        if (!Look.Active)
            return;
        Get<Stage>().World.AmbientLight = Look.AmbientLight;
        Get<SceneViewCtrl>().Aboard = Nearest;
        SailingSaveData voyage = Save.SailingSaveData;
        Look.Waterside.Show(voyage.IsAtWharf && !Plan.IsHold ? voyage.StartPort : PortType.None);
    }

    public void InitBuildingOptionViews()
    {
        foreach (BuildingOptionView view in All<BuildingOptionView>())
        {
            view.Init();
            BuildingOptionViewDic.Add(view.BId, view);
        }
    }

    public void RefreshOptionViews()
    {
        foreach (BuildingOptionView view in BuildingOptionViewDic.Values)
            view.Refresh();
    }

    public void PlayClearRubbishAnima()
    {
        foreach (LockAreaView view in LockAreaViews.Values.Where(view => !view.Destroyed))
            view.Refresh();
    }
}
