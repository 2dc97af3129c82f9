namespace Marivos;

/// <summary>
/// A room on a deck: its record, its markers, its staff and its director. Kinds derive from it and make their director in
/// <see cref="SetUp"/>. Only <see cref="buildingContainer"/> is ever hidden, so life goes on in a room that is not seen.
/// </summary>
public abstract partial class Building : Node, IListenFloorChange, ITouched, IUpdate
{
    /// <summary>So long after a tap or a drag the player is still at it.</summary>
    private const double BusySeconds = 3;

    private readonly RoomCollider _buildingCollider;
    private readonly IReadOnlyList<Action<int>> _levelSteps;
    private bool _hadInit;

    protected Building(RoomParts parts)
    {
        (Slot, Look, buildingContainer, _levelSteps) = parts;
        buildingContainer.Add(_buildingCollider = new RoomCollider(Plan));
        Add(buildingContainer);
        Add(Footprint = LayerHandle.Blocking(-Plan.Root, Plan.Footprint));
        Add(WalkMap = DeckJPSUtility.MapOf(ELayer.building, Plan.Map.Size, Plan.ToUnits(Plan.Map.Middle)));
        ExitTrigger = Anchor(MarkerKind.Exit)!;
    }

    public SlotPlan Slot { get; }
    public RoomLook Look { get; }
    public RoomPlan Plan => Look.Plan;
    public int bId => Slot.Id;

    /// <summary>All that is seen of it, with its staff and its views. Guests are not below it.</summary>
    public Node buildingContainer { get; }

    /// <summary>What it blocks on its deck.</summary>
    public LayerHandle Footprint { get; }
    public TileTestQuarn WalkMap { get; }
    public BITrigger ExitTrigger { get; set; }
    public Node? ResidentPoint => field ??= Anchor(MarkerKind.ResidentPoint);
    public Node? operationP => field ??= Anchor(MarkerKind.OperationPoint);
    public Node smogCon => this;
    public float smogAnimScale => (Plan.Footprint.X + Plan.Footprint.Y) / 9;

    /// <summary>None while it is only a preview, as the rows.</summary>
    public BuildingSaveData Data { get; private set; } = null!;
    public BuildingConfig Config { get; private set; } = null!;
    public BuildingUpgradeConfig? UpgradeConfig { get; private set; }
    public EmployeeConfig? EmployeeConfig { get; private set; }

    /// <summary>None for the cargo hold.</summary>
    public BuildingFsmImpl? FsmImpl { get; protected set; }
    public BuildingUpgradeEntrance Entrance { get; set; }

    /// <summary>How many guests it holds.</summary>
    public int Capacity => FsmImpl?.Capacity() ?? 0;

    public MarivosSaveModel SaveModel => field ??= Get<MarivosSaveModel>();
    public AssetsManager AssetsManager => field ??= Get<AssetsManager>();
    public MainUIExecutor MainUI => field ??= Get<MainUIExecutor>();
    public TrackManager TrackManager => field ??= Get<TrackManager>();
    public TutorialManager TutorialManager => field ??= Get<TutorialManager>();
    public MissionManager MissionManager => field ??= Get<MissionManager>();
    public SolicitingManager SolicitingManager => field ??= Get<SolicitingManager>();
    public SailingManager SailingManager => field ??= Get<SailingManager>();
    public LobbyManager LobbyManager => field ??= Get<LobbyManager>();

    private MarivosManager Ship => field ??= Get<MarivosManager>();
    private SceneViewCtrl SceneView => field ??= Get<SceneViewCtrl>();
    private bool IsComplete => Data is { CompleteBuild: true };
    private bool IsOnShownFloor => Config.Floor == FloorManager.CurFloorId;

    public void Init()
    {
        if (_hadInit)
            return;
        _hadInit = true;
        InitTriggers();
        CollectCoinView?.Init(OnTapCollectCoinView);
    }

    /// <summary>The first call makes a working room of it; later ones only bind the record.</summary>
    /// <param name="initJPSCb">Called when its furniture stands and before anybody moves in.</param>
    public void SetSaveData(BuildingSaveData saveData, Action? initJPSCb = null)
    {
        Data = saveData;
        if (Config != null)
            return;
        FloorManager.ListenFloorChange(this);
        Config = AssetsManager.GetBuildingInfo(bId)!;
        UpgradeConfig = AssetsManager.GetBuildingUpgradeConfig(Data.Type);
        EmployeeConfig = AssetsManager.GetEmployeeConfig(bId);
        KeepLevelInRange();
        SetUpRedDotDIYItemData();
        HandleTriggersByLevel();
        initJPSCb?.Invoke();
        SetUp();
        InitEmployee();
        RefreshCollectCoin(false);
        ChangeBuildingColor(Colour.White);
    }

    public void SaveData() => SaveModel.SaveBuildingData(Data, true);

    public BuildingFsmImpl? GetFsmImpl() => FsmImpl;

    public T? GetFsmImpl<T>()
        where T : BuildingFsmImpl => FsmImpl as T;

    /// <summary>Of whoever stands or sits at a place in the room. On the porch the deck decides, where the queue stands too.</summary>
    public double DepthAt(Vector2 place)
    {
        Vector2 cell = Plan.ToCell(place);
        return Parent is MarivosFloor deck && !new CellBox(Vector2.Zero, Plan.Footprint).Contains(cell)
            ? deck.DepthAt(Place + place) - Slot.Depth
            : Look.DepthAt(cell);
    }

    public void Update(float deltaTime)
    {
        if (Config == null || Ship.StandsStill || !Ship.LoadReady)
            return;
        float gameTime = deltaTime * Ship.GameSpeed;
        FsmImpl?.OnUpdate(deltaTime, gameTime);
        OnUpdate(gameTime);
    }

    public void CheckBuildState()
    {
        buildingContainer.Active = IsComplete && IsOnShownFloor;
        _buildingCollider.Enabled = IsComplete;
    }

    public void CompleteBuild()
    {
        if (IsComplete)
            return;
        BuildingManager.I.CompleteBuild(this);
        CompleteBuildAnim();
    }

    public void CompleteBuildAnim()
    {
        if (buildCompleteView != null)
        {
            if (CanCompleteFocus())
                OptionView.Focus(null);
            if (IsOnShownFloor)
            {
                PlaySmogAnim();
                buildCompleteView.Play(this, Capacity, CheckBuildState);
                return;
            }
            MainUI.RefreshCapacity();
        }
        CheckBuildState();
    }

    /// <summary>The view goes to a room that is finished, but takes nobody away from what they are busy with.</summary>
    public bool CanCompleteFocus() =>
        Ship.CurDiyMode == DIYMode.None
        && !Ship.IsFocusingVisitor
        && !FloorManager.IsOutsideNow()
        && !Get<EventManager>().IsTreasureCD // who searches a deck looks, and does not touch
        && Get<Clock>().Seconds - Get<Pointer>().LastDeed > BusySeconds;

    public bool IsMaxLevel() => UpgradeConfig == null || Data.Level >= Config.LvInfos.Count;

    public BuildingUpgradeInfo NextUpgradeInfo() => UpgradeConfig!.Upgrade[Data.Level - 1];

    public BuildingConfigLevel NextLevelInfo() => NextLevelInfo(Data);

    public BuildingConfigLevel NextLevelInfo(BuildingSaveData bData) => Config.LvInfos[bData.Level];

    public bool EnoughToUpgrade() => !IsMaxLevel() && SaveModel.GetCoin() >= NextLevelInfo().CoinCost.ToBigNum();

    public void CompleteUpgrade()
    {
        Upgrade();
        BuildingManager.I.CompleteUpgrade(this);
    }

    /// <summary>One level up, at once and for free.</summary>
    public void Upgrade()
    {
        if (IsMaxLevel())
            return;
        BuildingManager.I.HandleUpgradeBuildData(Entrance, Data);
        BuildingManager.I.ReplenishNormalVisitors(Config.Tag);
        HandleTriggersByLevel();
        FsmImpl?.BuildingUpgrade();
        BuildingManager.I.RefreshUseWaterAndElectric();
        if (IsOnShownFloor)
            PlaySmogAnim();
        if (Ship.CurDiyMode == DIYMode.None)
            FsmImpl?.ContinueToRun();
        (this as GuestRoom)?.CheckIncomeView();
        if (Data.IsGuestRoom)
            OptionView.Refresh();
    }

    public bool WantsPause => true;

    public MouseShape ShapeOver(Box target) =>
        target == _buildingCollider && Ship.CurDiyMode == DIYMode.None && !Config.IsScenery ? MouseShape.Hand : MouseShape.Arrow;

    public void Touch(TouchPhase phase)
    {
        if (phase == TouchPhase.Click && Get<Pointer>().Target == _buildingCollider)
            OnPointerClick();
    }

    public virtual void OnPointerClick()
    {
        if (!IsComplete || Config.IsScenery || Ship.CurDiyMode != DIYMode.None || !Get<GlobalClickedUtils>().AllowClicked)
            return;
        AudioManager.PlayOnce("se_Click");
        Get<DiyUIExecutor>().OpenUpgrade(Data.Id, BuildingUpgradeEntrance.Interface_build);
    }

    public virtual void FloorChange(int cur)
    {
        HideContent(cur != Config.Floor);
        // Dust and ribbon hang outside the content, since they come before the room is seen.
        buildCompleteView?.Ribbon.Active = cur == Config.Floor;
        if (cur != Config.Floor)
            Children.OfType<BuildSmogAnim>().FirstOrDefault()?.Active = false;
    }

    public void HideContent(bool hide)
    {
        if (IsComplete)
            buildingContainer.Active = !hide;
    }

    public void ColliderEnabled(bool isEnabled)
    {
        if (!IsComplete)
            return;
        _buildingCollider.Enabled = isEnabled && !Ship.IsFocusingVisitor;
        CollectCoinView?.ColliderEnabled(_buildingCollider.Enabled);
    }

    /// <param name="focusCenter">On its middle, not on the place of its slot's button.</param>
    public void Focus(bool focusCenter, float targetSize, Action? completeCb = null) =>
        SceneView.Focus(focusCenter ? WorldPlace : ToWorld(Slot.FocusPoint - Slot.Place), targetSize, completeCb);

    public void FocusCenter() => Focus(true, SceneView.GetCurSizeMax);

    public virtual void Pause(bool isPause)
    {
        ColliderEnabled(!isPause);
        foreach (Employee employee in UnlockEmployeeDic.Values)
            employee.PauseAnim(isPause);
    }

    public virtual void SpeedUp(float speed)
    {
        foreach (Employee employee in UnlockEmployeeDic.Values)
            employee.AnimSpeed(speed);
    }

    /// <summary>Empties queues and seats and sends the staff back to their posts. The record stays as it is.</summary>
    public virtual void ResetStatus()
    {
        FsmImpl?.ResetStatus();
        RefreshCollectCoin(false);
        CollectCoinView?.ResetUI();
        foreach (FacilityData facility in FacilitiesDataDic.Values.SelectMany(ofType => ofType.Values))
            facility.SetIdle();
        foreach (BITrigger post in EmployeeTriggerDic.Values)
            ResetEmployee(post);
        RemoveAllOperationViews();
    }

    /// <summary>Once, when record, rows and furniture are there and the staff is not yet.</summary>
    protected virtual void SetUp() { }

    /// <summary>Each frame of life aboard, in game time.</summary>
    protected virtual void OnUpdate(float deltaTime) { }

    private void KeepLevelInRange()
    {
        int level = Math.Clamp(Data.Level, 1, Math.Max(1, Config.LvInfos.Count));
        if (level == Data.Level)
            return;
        Data.Level = level;
        Data.RefreshBuff();
        SaveModel.SaveBuildingData(Data, false);
    }
}
