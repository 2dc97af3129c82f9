namespace Marivos;

/// <summary>
/// All walking aboard. Each deck and the inside of each room is a ground of its own, known by its path id: the number of the
/// floor or of the building. Places are in the space of that ground.
/// </summary>
public sealed class DeckJPSUtility : AbstractUtility, IUpdate
{
    private readonly Dictionary<int, MarivosFloor> _rootDic = [];
    private readonly Dictionary<int, List<LayerHandle>> _layerHandleDic = [];
    private readonly OrderedDictionary<int, PathFinder> _pathFinderDic = [];
    private readonly Stack<Agent2D> _spareAgents = [];

    /// <summary>Those who found no way and were put at their target. They hear of it in the next update, as after any walk.</summary>
    private readonly List<(Node Person, Action? Arrived)> _carried = [];
    private bool _ready;

    private TilemapSettings Settings => field ??= Get<TilemapSettingsModel>().TilemapSettings;
    private MarivosManager Ship => field ??= Get<MarivosManager>();

    /// <summary>The map of a ground that is so many cells large and has its middle there.</summary>
    public static TileTestQuarn MapOf(ELayer layer, Vector2 cells, Vector2 middle) =>
        new()
        {
            layer = layer,
            BaseMap = new TileMap(new GridCell((int)cells.X, (int)cells.Y), middle - new TilemapSettings().OriginOffSet),
        };

    public PathFinder? SelectJPSRoot(int pathId) => _pathFinderDic.GetValueOrDefault(pathId);

    public void AddRoot(int floorId, MarivosFloor floor)
    {
        if (_rootDic.TryAdd(floorId, floor))
            _layerHandleDic[floorId] = [.. floor.RoadBlocks];
    }

    public void AddLockAreas(int floorId) => _layerHandleDic.GetValueOrDefault(floorId)?.AddRange(_rootDic[floorId].LockAreaBlocks);

    /// <summary>Puts a room on its deck. It is in the way from the deck's next bake on.</summary>
    public void AddChildren(int floor, Building children, Vector2 pos)
    {
        _layerHandleDic[floor].Add(children.Footprint);
        children.Place = pos;
    }

    /// <summary>Opens a cleared area to walkers.</summary>
    public void RemoveLockArea(BuildingUnlockingInfo area)
    {
        _layerHandleDic[area.Floor].RemoveAll(_rootDic[area.Floor].AreaBlocks[area.ShadowID].Contains);
        Bake(area.Floor);
    }

    public void Bake(int floor)
    {
        if (_rootDic.TryGetValue(floor, out MarivosFloor? deck))
            Bake(floor, deck.WalkMap, _layerHandleDic[floor], deck.DepthAt);
    }

    public void BakeChildren(int pathId, Building children) => Bake(pathId, children.WalkMap, children.Obstacles, children.DepthAt);

    /// <summary>From now on people move.</summary>
    public void BakeAll()
    {
        foreach (int floor in _rootDic.Keys)
            Bake(floor);
        _ready = true;
    }

    /// <summary>Hangs somebody below a ground, where they stand in the world and at the depth of that place.</summary>
    public void Join(Node person, int pathId) => SelectJPSRoot(pathId)?.Join(person);

    /// <summary>A walk under way is given up, and nobody hears of its end.</summary>
    public void Leave(Node person, int pathId)
    {
        Forget(person);
        SelectJPSRoot(pathId)?.Leave(person);
    }

    /// <summary>
    /// Begins a walk in place of the one under way. One that can't begin is an error, but it still ends, at its target and in the
    /// next update: nobody may keep a seat for ever.
    /// </summary>
    public void Walk(Node person, int pathId, Vector2 tarPos, float moveSpeed, Action<PlayerDir>? stepCb, Action? completeCb)
    {
        Forget(person);
        PathFinder? ground = SelectJPSRoot(pathId);
        Vector2 from = person.Place;
        if (ground?.PointDown(person, from, tarPos, moveSpeed, stepCb, completeCb) == true)
            return;
        PersonData? data = (person as Person)?.Data;
        Log.Error(
            $"[寻路错误] {person.Name} finds no way to {tarPos}"
                + $"\n floor:{data?.Floor} pathId:{pathId} locPos:{from} bId:{data?.BuildingID}"
        );
        ground?.Leave(person);
        person.Place = tarPos;
        person.Z = ground?.DepthAt?.Invoke(tarPos) ?? person.Z;
        _carried.Add((person, completeCb));
    }

    public void PasueAllPlayerTweener(bool isPasue)
    {
        foreach (PathFinder ground in _pathFinderDic.Values)
            ground.PasueAllPlayerTweener(isPasue);
    }

    public void Update(float deltaTime)
    {
        if (!_ready || Ship.StandsStill)
            return;
        for (int due = _carried.Count; due > 0 && _carried is [var (person, arrived), ..]; due--)
        {
            _carried.RemoveAt(0);
            if (!person.Destroyed)
                arrived?.Invoke();
        }
        float gameTime = deltaTime * Ship.GameSpeed;
        for (int i = 0; i < _pathFinderDic.Count; i++)
            _pathFinderDic.GetAt(i).Value.OnUpdate(gameTime);
    }

    protected override void Disposeable(bool disposing)
    {
        base.Disposeable(disposing);
        foreach (PathFinder ground in _pathFinderDic.Values)
            ground.Dispose();
    }

    private void Bake(int pathId, TileTestQuarn map, IEnumerable<LayerHandle> obstacles, Func<Vector2, double> depthAt)
    {
        if (!_pathFinderDic.TryGetValue(pathId, out PathFinder? ground))
            _pathFinderDic[pathId] = ground = new PathFinder { EndsOnTheSpot = true, Spare = _spareAgents };
        ground.DepthAt = depthAt;
        ground.Bake(Settings, map.layer, map.BaseMap.Size, map.BaseMap.Centre + Settings.OriginOffSet, obstacles, map.Parent!);
        ground.AvoidNewObstacles();
    }

    private void Forget(Node person)
    {
        for (int i = _carried.Count - 1; i >= 0; i--)
            if (_carried[i].Person == person)
                _carried.RemoveAt(i);
    }
}
