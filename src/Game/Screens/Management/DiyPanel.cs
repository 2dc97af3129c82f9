namespace Marivos;

/// <summary>
/// The building mode: the ship stands still and goes dark but for one room, which is built, upgraded or decorated here.
/// Every opening has a fresh panel.
/// </summary>
public sealed partial class DiyPanel : ScenePausingPanel
{
    public const float TweenTime = 0.3f;
    public const float rightObjX = -204;

    /// <summary>Heights over the lower edge at which the sliding parts rest.</summary>
    public const float BarShownY = 130;
    public const float BarHiddenY = -287;
    public const float BackHiddenY = -281.5f;
    public const float ShelfShownY = 71;
    public const float ShelfHiddenY = -341;

    private const int MostBackSteps = 10;

    private readonly Dictionary<Box, Sequence> _slides = [];
    private DIYMode _diyMode = DIYMode.Upgrade;
    private int _bId;
    private BuildingUpgradeEntrance _entrance;
    private Building? _upgradeBuilding;
    private Building? _previewBuilding;
    private Sequence? tween;
    private Sequence? sequence;
    private float _buildViewStartX;
    private float _buildViewEndX;
    private float _rightHiddenX;
    private (Vector2 Place, int Floor) _viewBefore;

    public required BuildOrUpLevelView _buildOrUpLevelView { get; init; }

    /// <summary>The row of buttons beside the card.</summary>
    public required Box DiyBtnObj { get; init; }
    public required Button backBtn { get; init; }
    public required Button DiyBtn { get; init; }
    public required Box diyTips { get; init; }
    public required Button automationBtn { get; init; }
    public required Label autoProgree { get; init; }
    public required Arc AutoRing { get; init; }

    /// <summary>What the ring counts.</summary>
    public required Label automationText { get; init; }
    public required Box autoTagTips { get; init; }

    /// <summary>The way back from decorating, with its bubble.</summary>
    public required Box BackCon { get; init; }
    public required Button BackUpGradeBtn { get; init; }
    public required Box PopBubleBackTips { get; init; }
    public required Box TagTips { get; init; }

    public required Box DIYDes { get; init; }
    public required IReadOnlyList<DIYDesItem> dIYDesItems { get; init; }

    /// <summary>Keeps taps from the shelf while it leaves.</summary>
    public required Box bottomMask { get; init; }

    /// <summary>The balances and the way back to the ship.</summary>
    public required Box rightObj { get; init; }
    public required Button closeBtn { get; init; }
    public required MoneyBtn moneyBtn { get; init; }
    public required DiamondBtn diamondBtn { get; init; }
    public required ExpView expView { get; init; }
    public required GamePauseView gamePauseView { get; init; }

    public Box DiamondIcon => diamondBtn.GetGasIconTween();

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private AssetsManager Assets => field ??= Get<AssetsManager>();
    private SceneViewCtrl SceneView => field ??= Get<SceneViewCtrl>();
    private TrackManager Track => field ??= Get<TrackManager>();
    private MissionManager Missions => field ??= Get<MissionManager>();
    private MarivosManager Ship => field ??= Get<MarivosManager>();
    private BuildingManager Buildings => field ??= Get<BuildingManager>();
    private TutorialManager Guides => field ??= Get<TutorialManager>();

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        CatchesTaps = false; // the pins in the room are part of this screen
        backBtn.OnClick(GoBack);
        closeBtn.OnClick(GoBack);
        DiyBtn.OnClick(DiyBtnOnClick);
        automationBtn.OnClick(() => Get<EmployeeAutomationExecutor>().Show(_upgradeBuilding, false));
        BackUpGradeBtn.OnClick(() =>
        {
            if (Guides.CurMode() == TutMode.DIY)
                BackToTheShip();
            else
                GoBack();
        });
        _buildOrUpLevelView.Init(OnBuildBtnClick);
        _buildViewEndX = _buildOrUpLevelView.X;
        _buildViewStartX = _buildViewEndX - _buildOrUpLevelView.Width - 80;
        _rightHiddenX = rightObjX + rightObj.Width + 40;
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        bottomMask.Active = false;
        SceneView.ExitFollow(); // or it would stay with a guest who is just being welcomed
        _viewBefore = (Get<Camera>().Place, FloorManager.CurFloorId);
        Get<MainUIExecutor>().ShowAllMainUI(false);
        SceneView.LimitZoom(true, Executor.PanelName, resetLockId: true); // the view from outside may hold it still
        Ship.ForcePause(Executor.PanelName);
        Ship.HideAllVisitor(true);
        Buildings.EnterDIYMode(true);
        Ship.MarivosBody.DisplayTreasure(false);
        StopListening();
        Save.ListenPropertyChanged(RefreshExpAndCoin);
        Ship.MarivosBody.DiyCover.Clicked += LeaveFromBeside;
        if (FloorManager.IsOutsideNow())
            FloorManager.ChangeFloor1(true);
        _entrance = BuildingUpgradeEntrance.Build;
    }

    public void OnBackBtnClick()
    {
        switch (_diyMode)
        {
            case DIYMode.Build or DIYMode.Upgrade:
                HideDiyPanel();
                break;
            case DIYMode.DIY:
                UpGradeBtnOnClick();
                break;
            case DIYMode.DIYSelect:
                CloseDIYItem();
                break;
        }
    }

    protected override void GoBack()
    {
        OnBackBtnClick();
        if (_diyMode == DIYMode.None)
            TurnViewBack();
    }

    protected override void UpdatePanel()
    {
        base.UpdatePanel();
        Get<Pointer>().MultiTouch = false;
        gamePauseView.Init();
        expView.Init();
        moneyBtn.Init(() => ReportIfShort("cash_add"));
        diamondBtn.Init(() => ReportIfShort("diamond_add"));
        RefreshExpAndCoin(PropertyType.All, PropertyChange.None);
        tween?.Kill();
        _buildOrUpLevelView.X = _buildViewStartX;
        rightObj.X = _rightHiddenX;
        DIYDes.Y = ShelfHiddenY;
        DiyBtnObj.Y = BarHiddenY;
        BackCon.Y = BackHiddenY;
        PopBubleBackTips.Active = TagTips.Active = false;
    }

    /// <summary>The room is put back here and not by the back button, since others close this screen too.</summary>
    protected override void OnHide()
    {
        base.OnHide();
        if (GameEnds)
            return;
        Get<Pointer>().MultiTouch = true;
        StopListening();
        Get<CoinAnimUIExecutor>().CancelAnim();
        PutRoomBack();
        SetMode(DIYMode.None);
        SceneView.CancelFocusCompleteCb();
        SceneView.Pause(false, Executor.PanelName, resetLockId: !GuideRuns);
        SceneView.LimitZoom(false, Executor.PanelName);
        SceneView.ResetBoundLimit();
        Ship.ShowDiyCover(false);
        Ship.HideAllVisitor(false);
        Ship.MarivosBody.DisplayTreasure(true);
        Ship.ForceResume();
        Buildings.EnterDIYMode(false);
        Buildings.NotiAllBuildingContinueToRun();
        Guides.DIYStep11();
        Guides.ResidentVisitor7();
        Guides.CheckNewTutorial();
    }

    /// <summary>A click that misses a pin or a guest, but not the room, was not meant to leave.</summary>
    private void LeaveFromBeside()
    {
        Vector2 clicked = Get<Camera>().ToWorld(Get<Pointer>().Place);
        if (_rim?.Encloses(clicked) != true)
            GoBack();
    }

    private void StopListening()
    {
        Save.RemovePropertyChanged(RefreshExpAndCoin);
        Ship.MarivosBody.DiyCover.Clicked -= LeaveFromBeside;
    }

    private void HideDiyPanel()
    {
        Get<MainUIExecutor>().ShowAllMainUI(true);
        ClosePanel();
    }

    private bool BackToTheShip()
    {
        for (int step = 0; step < MostBackSteps && _diyMode != DIYMode.None; step++)
            OnBackBtnClick();
        TurnViewBack();
        return _diyMode == DIYMode.None;
    }

    /// <summary>Whoever has only had a look sees the same part of the ship again, and as much around it as the view holds.</summary>
    private void TurnViewBack()
    {
        if (!GuideRuns && FloorManager.CurFloorId == _viewBefore.Floor)
            SceneView.Focus(_viewBefore.Place, SceneView.GetCurSizeMax);
    }

    private void SetMode(DIYMode mode)
    {
        Ship.CurDiyMode = _diyMode = mode;
        Ship.MarivosBody.RefreshBuildingOptionView();
        foreach (LockAreaView area in Ship.MarivosBody.FloorDic.Values.SelectMany(floor => floor.LockAreaViews.Values))
            area.SetOptionState(mode == DIYMode.None);
        _upgradeBuilding?.OnDiyModeChanged(mode);
        gamePauseView.Active = mode is DIYMode.Build or DIYMode.Upgrade;
    }

    /// <summary>Gains are counted up by the balances themselves, when they have flown in.</summary>
    private void RefreshExpAndCoin(PropertyType type, PropertyChange change)
    {
        expView.Refresh();
        if (change != PropertyChange.Add)
        {
            moneyBtn.RefreshUI(change, false);
            diamondBtn.RefreshUI(change, false);
        }
        if (type == PropertyType.Coin)
            CoinConAnimation();
    }

    private void CoinConAnimation()
    {
        if (_diyMode != DIYMode.Build)
            _buildOrUpLevelView.UpdateCoinNumColor(_bId, _entrance, _upgradeBuilding);
        else if (!_clickBuy)
            _buildOrUpLevelView.RefreshBuildInfo(_bId, _entrance);
    }

    /// <summary>The card comes from the side and its buttons from below.</summary>
    private void ShowAnima(Action? cb = null)
    {
        sequence?.Kill();
        isTweenEnd = false;
        _buildOrUpLevelView.StandAnew(); // both have been out of sight until now
        DiyBtnObj.StandAnew();
        sequence = Animate()
            .Append(TweenTime, _buildOrUpLevelView.MovingX(_buildViewStartX, _buildViewEndX), Ease.OutSine)
            .Join(TweenTime, DiyBtnObj.MovingY(BarHiddenY, BarShownY), Ease.OutSine)
            .Then(() =>
            {
                isTweenEnd = true;
                cb?.Invoke();
            });
    }

    /// <summary>A newcomer has no use for balances before the first restaurant stands.</summary>
    private void SlideBalances(bool show)
    {
        if (!Save.TutorialData.BuildRestaurant)
            return;
        tween?.Kill();
        tween = Animate().Append(TweenTime, rightObj.MovingX(show ? rightObjX : _rightHiddenX), Ease.OutSine);
    }

    private Sequence Slide(Box part, float y)
    {
        part.StandAnew(); // it has been out of sight, or is on its way there
        _slides.GetValueOrDefault(part)?.Kill();
        return _slides[part] = Animate().Append(TweenTime, part.MovingY(y), Ease.OutSine);
    }

    private void ReportIfShort(string buttonId)
    {
        if (!_buildOrUpLevelView.canBuy)
            Track.UnlockBuild(buttonId);
    }
}
