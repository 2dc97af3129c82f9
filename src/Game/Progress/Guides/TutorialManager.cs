namespace Marivos;

/// <summary>
/// Decides when a guide begins, and passes on what the player does to the one that waits for it. The screens and the scene
/// report every such moment; a report that no guide waits for is dropped, so nobody has to ask first.
/// </summary>
public sealed partial class TutorialManager : AbstractExecutor, IUpdate
{
    public const string PauseId_TutorialManager = "PauseId_TutorialManager";
    public const int TutorialComplete = 0;

    // What the guides are about.
    public const int RestaurantBId = UICommon.TutorialRestaurantBId;
    public const int GuestAreaId = 200002;
    public const int WaiterId = 300002;
    public const int RecruitEmployeeMId = 900003;
    public const int DIYMId = 900017;
    public const string Flooring = "Floor";

    private Box? _sailBtnRect;
    private Box? _missionBtnRect;
    private Box? _portBtnRect;
    private Box? _floor1BtnRect;
    private TutMode _tutMode;
    private bool _comesAfterFeasts;
    private Action? _delayCb;
    private float _timer;
    private float _tarTime;

    /// <summary>Kept with the other anchors, though no guide points at it.</summary>
    public Box? SpeedUpRect { get; private set; }

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private AssetsManager Assets => field ??= Get<AssetsManager>();
    private TutorialPanelExecutor Panel => field ??= Get<TutorialPanelExecutor>();
    private MainUIExecutor MainScreen => field ??= Get<MainUIExecutor>();
    private EmptyUIExecutor Blocker => field ??= Get<EmptyUIExecutor>();
    private SceneViewCtrl View => field ??= Get<SceneViewCtrl>();
    private SailingManager Sailing => field ??= Get<SailingManager>();
    private TutorialData Done => Save.TutorialData;

    /// <summary>The main screen stands, and no guide is up or about to come.</summary>
    private bool MayBegin => _sailBtnRect != null && CurMode() == TutMode.None && !Sailing.OwesArrival;

    /// <summary>And nothing that opens by itself takes her away in this frame.</summary>
    private bool PlayerKeepsShip => MainScreen.PlayerHasShip && !AutoPopLayerManger.I.IsAboutToOpen;

    public TutMode CurMode() => _tutMode != TutMode.None ? _tutMode : Panel.CurTutMode();

    public int CurStep() => Panel.CurStep();

    public void SetCurStep(TutMode tutMode, int step) => Panel.SetCurStep(tutMode, step);

    public bool IsManualOperationMode() => CurMode() == TutMode.ManualOperation;

    public static string BuyText(string itemNameKey) =>
        $"{I18n.GetText(R.Strings.Facilities_button_purchase)?.TrimEnd()} <color=#00BBF1>{I18n.GetText(itemNameKey)}</color>";

    /// <summary>Once, when the main screen stands: goes on with the first guide that is due.</summary>
    public void StartTutorial(Box sailBtnRect, Box missionRect, Box portBtnRect, Box floor1BtnRect, Box tutSpeedUpRect)
    {
        _sailBtnRect = sailBtnRect;
        _missionBtnRect = missionRect;
        _portBtnRect = portBtnRect;
        _floor1BtnRect = floor1BtnRect;
        SpeedUpRect = tutSpeedUpRect;
        Prologue();
        FirstFloor();
        BuildRestaurant();
        BeginRecruit(sailBtnRect);
        ManualOperation();
        MissionReward();
        DIY();
        SecondSail();
        Setport();
        ClearAreaStep();
        RecruitEmployee();
        ResidentVisitor();
    }

    public void CheckNewTutorial()
    {
        ResidentVisitor();
        RecruitEmployee();
        ClearAreaStep();
    }

    /// <summary>Who began with another version is shown no guide, and is given the restaurant that they would have led to.</summary>
    public void HandleOldUserData()
    {
        bool oldUser = Get<UserManager>().UserData.OldUser();
        if (oldUser)
        {
            Done.CloseAll();
            if (Save.LoadBuildingData(RestaurantBId) == null)
            {
                BuildingManager.I.CreateBuilding(BuildingUpgradeEntrance.None, BuildingType.Restaurant, RestaurantBId, true);
                MarivosManager.I.GetBuildingOptionView(RestaurantBId)?.Refresh();
            }
            Get<DeckJPSUtility>().Bake(1);
        }
        if (oldUser || Done is { MissionRewardMark: true, MissionReward: false })
        {
            Done.MissionReward = true;
            Save.SaveTutorialData();
        }
        if (Done.Recruit)
            return;
        Save.SolicitingSaveData.Clear();
        Save.SaveSolicitingData();
    }

    /// <summary>Only one waits: the next takes its place.</summary>
    public void PerformDelay(float second, Action cb)
    {
        _delayCb = cb;
        _timer = 0;
        _tarTime = second;
    }

    /// <summary>
    /// A guide clears the screen, and a new level brings one feast after the other. The guide that the level allows comes when the
    /// player has seen them all.
    /// </summary>
    public void BeginAfterFeasts() => _comesAfterFeasts = true;

    public void Update(float deltaTime)
    {
        if (_comesAfterFeasts && !Decorating && PlayerKeepsShip)
        {
            _comesAfterFeasts = false;
            ClearAreaStep();
            RecruitEmployee();
            DIY();
        }
        if (_delayCb is not { } due || (_timer += deltaTime) <= _tarTime)
            return;
        _delayCb = null;
        due();
    }

    public override void Invoke(int msgID, params object?[] args)
    {
        if (msgID != TutorialComplete)
            return;
        switch (args[0])
        {
            case TutMode.Prologue:
                FirstFloor();
                break;
            case TutMode.FirstFloor:
                BuildRestaurant();
                break;
            case TutMode.BuildRestaurant:
                BeginRecruit(_sailBtnRect!);
                break;
            case TutMode.ManualOperation:
                MissionReward();
                break;
            case TutMode.MissionReward:
                Get<ToastUIExecutor>().Say(R.Strings.Guide_text_21);
                break;
            case TutMode.Setport:
                Get<TrackManager>().AdjustEvent(AdjustTokens.PortChosen);
                break;
            case TutMode.ClearArea:
                MarivosManager.I.Resume(PauseId_TutorialManager);
                break;
            case TutMode.ResidentVisitor:
                MarivosManager.I.ForceResume();
                break;
        }
    }

    /// <summary>The overlay was closed from outside. Its guide comes again when it is next due; the ship must not wait for that.</summary>
    internal void Interrupted()
    {
        _delayCb = null;
        MarivosManager.I.Resume(PauseId_TutorialManager);
    }

    private bool At(TutMode mode, int step) => CurMode() == mode && CurStep() == step;

    /// <summary>Moves a guide on if it stands at this step.</summary>
    private void After(TutMode mode, int step, params object?[] args)
    {
        if (At(mode, step))
            Panel.TutorialNextStep([mode, .. args]);
    }

    /// <summary>The player has found the thing without the captain.</summary>
    private void Skip(TutMode mode, ref bool flag)
    {
        flag = true;
        Save.SaveTutorialData();
        Get<TrackManager>().Guide(mode);
    }

    /// <summary>From here on the guide counts as running, so that no other begins while the camera is on its way.</summary>
    private void Announce(TutMode mode)
    {
        _tutMode = mode;
        Blocker.Show();
    }

    /// <summary>Clears the screen for a guide.</summary>
    private void Open(TutMode mode, params object?[] args)
    {
        Blocker.Hide();
        MainScreen.HideAllOverlayPanel();
        MainScreen.ShowBeginSailHand(false);
        _tutMode = TutMode.None;
        Panel.Show([mode, .. args]);
    }

    /// <summary>Written anew when the language changes.</summary>
    private static Func<string> Caption(string textId) => () => I18n.GetText(textId) ?? "";
}
