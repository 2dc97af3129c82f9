using Utility;

namespace Marivos;

/// <summary>Turns what is loaded and what was saved into the running scene. Each step relies on those before it.</summary>
public sealed class SceneCreator : AbstractExecutor
{
    public const int Start = 0;
    public const int CreateMainPanel = 2;
    public const int GetMarivosBody = 100;
    public const int HadShowingPanel = 101;

    /// <summary>How far the camera may go.</summary>
    public const float LimitBounds_L = -50;
    public const float LimitBounds_R = 50;
    public const float LimitBounds_T = 38;
    public const float LimitBounds_B = -27;

    private const float CameraDeceleration = 0.0675f;

    /// <summary>From a room's middle to the edge of the view: half a small room and the bars of the main screen.</summary>
    private const float RoomMargin = 3;

    private MarivosBodyCtrl? _bodyCtrl;

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();

    public override void Invoke(int msgID, params object?[] args)
    {
        if (msgID == Start)
            StartGame();
        else if (msgID == CreateMainPanel)
            CreateMainPanelUI();
    }

    public override object? InvokeReturn(int msgID, object? defaultValue, params object?[] args) =>
        msgID switch
        {
            GetMarivosBody => _bodyCtrl,
            HadShowingPanel => CheckHadShowingPanel(),
            _ => defaultValue,
        };

    public bool CheckHadShowingPanel() => Get<UISystem>().HasDialogOpen;

    protected override void Disposeable(bool disposing)
    {
        base.Disposeable(disposing);
        _bodyCtrl?.Destroy();
    }

    private void StartGame()
    {
        CreateSceneUI();
        PayDebts();
        Get<TrackManager>().SetGameStartTime();
        if (!Save.TutorialData.Plot && Get<UserManager>().UserData.FirstVersion == UserManager.RunningVersion)
        {
            _bodyCtrl!.Active = ShipAndWharfManager.I.ShipCtrl.Active = false;
            var film = Get<AssetsManager>().GetPlotPrefab()!.Instantiate<NightSceneFilm>();
            Get<Stage>().World.Add(film);
            film.Init();
            return;
        }
        CreateMainPanelUI();
    }

    private void CreateSceneUI()
    {
        _bodyCtrl = Get<AssetsManager>().MarivosBodyPrefab!.Instantiate<MarivosBodyCtrl>();
        Get<StaminaManager>().Start();
        Get<RemoteGameSavingManager>().Init();
        Get<UserManager>().CaluOfflineTime(isFirst: true);
        Get<Stage>().World.Add(_bodyCtrl);
        ReadyCamera();
        var walking = Get<DeckJPSUtility>();
        foreach ((int id, MarivosFloor floor) in _bodyCtrl.GetFloorDic())
            walking.AddRoot(id, floor);
        _bodyCtrl.Init();
        foreach (int id in _bodyCtrl.FloorDic.Keys)
            walking.AddLockAreas(id);
        walking.BakeAll();
        ShipAndWharfManager.I.Init(_bodyCtrl);
        VisitorManager.I.RecoverAllVisitor();
        FrameOpenRooms();
        FloorManager.ChangeFloor(Save.SailingSaveData.IsAtWharf ? FloorManager.Outside : 1, false);
        Get<MissionManager>().Launch();
        Get<LobbyManager>().HandleOldUserData();
        Get<RoleCollectionManager>().HandleOldUserData();
    }

    private void PayDebts()
    {
        Save.GrantLevelRewards();
        Get<SailingManager>().PayUnclaimed();
    }

    private void ReadyCamera()
    {
        bool weak = Get<Performance>().QualityLevel == Performance.WeakestQuality;
        float widest = weak ? SceneViewCtrl.SizeMaxDefault_PoorPerformance : SceneViewCtrl.SizeMaxDefault;
        Get<Camera>().Place = UICommon.InsideCameraDefaultPos.AsVector2();
        Get<Camera>().Size = widest;
        Get<SceneViewCtrl>()
            .Ready(
                SceneViewCtrl.SizeMinDefault,
                widest,
                CameraDeceleration,
                [
                    new(LimitBounds_L, LimitBounds_B),
                    new(LimitBounds_L, LimitBounds_T),
                    new(LimitBounds_R, LimitBounds_B),
                    new(LimitBounds_R, LimitBounds_T),
                ]
            );
    }

    /// <summary>
    /// The first view of the first deck moves as little as it must to show all open rooms, while they are few enough for that.
    /// </summary>
    private void FrameOpenRooms()
    {
        Camera camera = Get<Camera>();
        Vector2[] rooms =
        [
            .. BuildingManager
                .I.GetAllBuildings()
                .Where(room => room.Config.Floor == 1 && room.Data.Type != BuildingType.Foredeck)
                .Select(room => room.WorldPlace)
                .Append(camera.Place),
        ];
        Vector2 reach = new Vector2(camera.View.Width / 2, camera.Size) - new Vector2(RoomMargin);
        Vector2 least = rooms.Aggregate(Vector2.Max) - reach;
        Vector2 most = rooms.Aggregate(Vector2.Min) + reach;
        if (least.X <= most.X && least.Y <= most.Y)
            Get<SceneViewCtrl>().SetMainCamera(Vector2.Clamp(camera.Place, least, most), camera.Size);
    }

    private void CreateMainPanelUI()
    {
        _bodyCtrl!.Active = true;
        Get<MainUIExecutor>().Show();
        VisitorManager.I.BeginCreateCacheVisitor();
        Get<EventManager>().RestartEventData();
        ShipAndWharfManager.I.ShipCtrl.Active = true;
        MarivosManager.I.LoadReady = true;
    }
}
