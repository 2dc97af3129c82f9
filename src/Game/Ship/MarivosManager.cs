namespace Marivos;

public enum DIYMode
{
    None,
    Build,
    Upgrade,
    DIY,
    DIYSelect,
}

/// <summary>What all aboard share: whether life goes on and how fast, the decorating mode, how many places the liner has.</summary>
public sealed class MarivosManager : Manager<MarivosManager>
{
    /// <summary>The group of movements that stand still in a pause and hurry with the game.</summary>
    public const string ANIMKEY = UICommon.TWEEN_CONTROL_KEY;

    private readonly List<SolicitingRoomInfo> _roomInfos = [];
    private ObjPool<EventAddResView> _eventAddResViewPool = null!;
    private Action<DIYMode>? _onDiyModeChanged;
    private string _gamePauseId = "";

    /// <summary>None in a game without a scene.</summary>
    public MarivosBodyCtrl MarivosBody { get; private set; } = null!;
    public MarivosSaveModel SaveModel => field ??= Get<MarivosSaveModel>();
    public AssetsManager AssetsManager => field ??= Get<AssetsManager>();
    public SceneViewCtrl SceneViewCtrl => field ??= Get<SceneViewCtrl>();
    public GlobalSettings GlobalSettings => AssetsManager.GlobalSettings;

    /// <summary>From the first main screen on. Before it nothing aboard moves.</summary>
    public bool LoadReady { get; set; }
    public bool PauseMark { get; private set; }

    /// <summary>Nobody aboard moves, works or pays: in a pause, and while the liner waits to arrive. Life ashore then goes on.</summary>
    public bool StandsStill => PauseMark || Sailing.WaitsToArrive;

    public float GameSpeed { get; private set; } = 1;
    public bool IsFocusingVisitor { get; set; }
    public bool IsAtWharfMark { get; set; }

    /// <summary>How many have gone ashore in this port.</summary>
    public int ExitVisitorCount { get; set; }
    public int CurCapacity { get; private set; }

    /// <summary>Listeners hear of every assignment, even of the same mode.</summary>
    public DIYMode CurDiyMode
    {
        get;
        set
        {
            field = value;
            _onDiyModeChanged?.Invoke(value);
        }
    }

    /// <summary>Whoever held the ship has let go of her.</summary>
    public event Action? Resumed;

    private SailingManager Sailing => field ??= Get<SailingManager>();

    public void Init(MarivosBodyCtrl body)
    {
        MarivosBody = body;
        _eventAddResViewPool = new(AssetsManager.GetViewPrefab(UICommon.Prefab_EventAddResView)!.Instantiate<EventAddResView>);
    }

    /// <summary>The pause has one owner. Whoever asks while another holds it is not remembered, but may listen to <see cref="Resumed"/>.</summary>
    public void Pause(string pauseId)
    {
        if (MayChangePause(pauseId))
            HandlePause(true, pauseId);
    }

    public void Resume(string pauseId)
    {
        if (MayChangePause(pauseId))
            HandlePause(false, "");
    }

    public void ForcePause(string pauseId) => HandlePause(true, pauseId);

    public void ForceResume() => HandlePause(false, "");

    public void OpenSpeedUp() => HandleSpeedUp(GlobalSettings.GameSpeedUp);

    public void CloseSpeedUp() => HandleSpeedUp(1);

    public void HandleSpeedUp(float speed)
    {
        GameSpeed = speed;
        foreach (Visitor visitor in VisitorManager.I.AllVisitors.Values)
            visitor.AnimSpeed(speed);
        foreach (Building building in BuildingManager.I.GetAllBuildings())
            building.SpeedUp(speed);
        PaceMovements();
        ShipAndWharfManager.I.ShipCtrl?.SurroundingsCtrl.ChangeSpeed(speed);
    }

    public void ListenDIYModeChanged(Action<DIYMode> listener) => _onDiyModeChanged += listener;

    public void RemoveDIYModeChanged(Action<DIYMode> listener) => _onDiyModeChanged -= listener;

    public void ShowDiyCover(bool isShow) => MarivosBody.DiyCover.Show(isShow);

    public BuildingOptionView? GetBuildingOptionView(int bId) => MarivosBody.GetBuildingOptionView(bId);

    public Vector2 GetLocPosInDeck(int floor, Node itemTran) => GetLocPosInDeck(floor, itemTran.WorldPlace);

    public Vector2 GetLocPosInDeck(int floor, Vector2 worldPos) => MarivosBody.GetFloor(floor).ToLocal(worldPos);

    public MarivosLvInfo? CurLvInfo() => AssetsManager.GetMarivosLvInfo(SaveModel.GetLv());

    /// <summary>One entry for each place aboard, always in the same list. Rooms that are still being built count too.</summary>
    /// <param name="actualInToShip">Only those that residents and staying guests leave free.</param>
    public List<SolicitingRoomInfo> GetSolicitingRoomInfos(bool actualInToShip)
    {
        int places = 0;
        foreach (BuildingType type in UICommon.GuestRoomTypes.Prepend(BuildingType.Foredeck))
        foreach (Building room in BuildingManager.I.GetBuildings(type, true))
        {
            bool taken = actualInToShip && SaveModel.SolicitingSaveData.ResidentVisitorDic.ContainsKey(room.bId);
            places += Math.Max(0, room.Capacity - (taken ? 1 : 0));
        }
        for (int level = 1; level <= SaveModel.GetLv(); level++)
            places += Math.Max(0, AssetsManager.GetMarivosLvInfo(level)?.PeopleUnlock ?? 0);
        if (actualInToShip)
            places -= Get<SolicitingManager>().GetStayVisitorCount(UICommon.NoBId);
        _roomInfos.Clear();
        while (_roomInfos.Count < places)
            _roomInfos.Add(new SolicitingRoomInfo(BuildingType.None, UICommon.NoBId));
        return _roomInfos;
    }

    public int GetTotalCapacity() => CurCapacity = GetSolicitingRoomInfos(false).Count;

    public void ClearAtWharfData() => ExitVisitorCount = 0;

    public void PrepareSail()
    {
        IsAtWharfMark = false;
        ShipAndWharfManager.I.PrepareSail();
    }

    public void AllColliderEnabled(bool isEnabled) => BuildingManager.I.AllColliderEnabled(isEnabled);

    public void HideAllVisitor(bool isHide)
    {
        foreach (Visitor visitor in VisitorManager.I.AllVisitors.Values)
            if (visitor.Data != null)
                visitor.ShowContent(!isHide && visitor.Data.Floor == FloorManager.CurFloorId);
    }

    public void HandleBGM() => AudioManager.PlayBGM(Sailing.IsAtPort() ? MusicInPort() : MusicAtSea());

    public EventAddResView PopEventAddResView() => _eventAddResViewPool.Pop();

    public void PushEventAddResView(EventAddResView resView)
    {
        resView.Active = false;
        MarivosBody.tmpCon.Add(resView);
        _eventAddResViewPool.Push(resView);
    }

    private string MusicInPort() =>
        SaveModel.SailingSaveData.StartPort switch
        {
            PortType.Egypt => "Se_Port_MiddleEast",
            PortType.HongKong => "Se_Port_Asia",
            _ => "Se_Port_Europe",
        };

    private string MusicAtSea() =>
        AssetsManager.GetSkinConfig(SaveModel.MarivosSkinSaveData.CurSkin)?.BGM is { Length: > 0 } own ? own : "Se_bgm";

    private bool MayChangePause(string pauseId) => _gamePauseId == "" || _gamePauseId == pauseId;

    private void HandlePause(bool isPause, string owner)
    {
        PauseMark = isPause;
        _gamePauseId = owner;
        PaceMovements();
        Get<DeckJPSUtility>().PasueAllPlayerTweener(isPause);
        foreach (Building building in BuildingManager.I.GetAllBuildings())
            building.Pause(isPause);
        foreach (Visitor visitor in VisitorManager.I.AllVisitors.Values)
            visitor.PauseAnim(isPause);
        if (!isPause)
            Resumed?.Invoke();
    }

    private void PaceMovements() => Get<Tweens>().SetSpeed(ANIMKEY, PauseMark ? 0 : GameSpeed);
}
