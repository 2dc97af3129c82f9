namespace Marivos;

// Building and upgrading. Nothing is spent before supplies, coins and an engineer are there.
public sealed partial class DiyPanel
{
    private bool _clickBuy;
    private bool _enterDIYPageMoving;
    private BuildingUpgradeInfo? _upgradeInfo;
    private RoomRim? _rim;

    private DiyUIExecutor Self => (DiyUIExecutor)Executor;

    private void ReadyBuild()
    {
        LockCamera();
        SetMode(DIYMode.Build);
        Ship.GetBuildingOptionView(_bId)!.HidePlaceholder(false);
        FloorManager.ChangeFloor(Buildings.GetBuildingInfo(_bId)!.Floor, true);
        _previewBuilding = Buildings.GetBuildingDIYPreviewObj(_bId);
        Frame(_previewBuilding, false, null);
        _buildOrUpLevelView.RefreshBuildInfo(_bId, _entrance);
        DiyBtn.Active = automationBtn.Active = false;
        ShowAnima(HandleBuildTutorial);
        SlideBalances(true);
    }

    private void ReadyUpgrade()
    {
        if (HoldRoom())
            EnterUpgradeMode();
    }

    /// <summary>Without a room there is nothing to show, and the ship must not stay stopped.</summary>
    private bool HoldRoom()
    {
        _upgradeBuilding = Buildings.GetBuilding(_bId, true);
        if (_upgradeBuilding == null)
        {
            HideDiyPanel();
            return false;
        }
        return true;
    }

    private void EnterUpgradeMode()
    {
        Building room = _upgradeBuilding!;
        LockCamera();
        SetMode(DIYMode.Upgrade);
        Slide(BackCon, BackHiddenY);
        SlideBalances(true);
        _upgradeInfo = room.IsMaxLevel() ? null : room.NextUpgradeInfo();
        _buildOrUpLevelView.RefreshUpGrade(_bId, _entrance, room);
        diyTips.Active = room.HaveNewDIYItem() && Missions.CanShowRedTips;
        DiyBtn.Active = Assets.HadDIYInfo(room.Data.Type);
        automationBtn.Active = room.EmployeeConfig is { AutomationReward1: > 0 };
        Buildings.EnterUpgradePreview(room);
        UpgradeBuildingFocus(false);
        ShowAnima();
        RefreshAutomate();
    }

    private void RefreshAutomate()
    {
        if (_upgradeBuilding == null || !automationBtn.Active)
            return;
        bool trains = _upgradeBuilding.IsInTraining();
        automationText.Key = trains ? R.Strings.Facilities_button_training : R.Strings.Facilities_button_auto;
        AutoRing.Colour = (trains ? Theme.Yellow : Theme.Green).Body;
        AutoRing.Part = _upgradeBuilding.AutomateProgree();
        autoProgree.Text = Units.Percent(Convert.ToInt32(AutoRing.Part * 100));
        autoTagTips.Active = _upgradeBuilding.AutomateState();
    }

    private void UpgradeBuildingFocus(bool focusCenter, Action? completeCb = null)
    {
        if (_upgradeBuilding is not { } room)
            return;
        _enterDIYPageMoving = true;
        FloorManager.ChangeFloor(room.Config.Floor, true);
        Frame(
            room,
            focusCenter,
            () =>
            {
                if (room.GetDIYBoundsLimit() is var limit && limit != Vector4.Zero)
                {
                    SceneView.AdjustBoundLimit(limit);
                    SceneView.Pause(false, Executor.PanelName);
                }
                _enterDIYPageMoving = false;
                HandleBuildTutorial();
                completeCb?.Invoke();
            }
        );
    }

    /// <summary>Lines the room with gold and brings all of it into view: in the middle, or in what the card leaves free.</summary>
    private void Frame(Building room, bool centred, Action? arrived)
    {
        if (_rim == null)
            room.Add(_rim = new RoomRim(room));
        const float rim = 90;
        const float foot = 60;
        float card = centred ? 0 : _buildOrUpLevelView.Width + 28;
        float below = centred ? 0 : foot;
        Vector2 fit = _rim.Span / new Vector2(Width - card - rim, Height - below - 2 * rim);
        float size = MathF.Max(SceneViewCtrl.FocusTargetSize, MathF.Max(fit.X, fit.Y) * Height / 2);
        SceneView.ResetBoundLimit();
        SceneView.Focus(
            room.ToWorld(_rim.Heart) - new Vector2(I18n.Instance.RightToLeft ? -card : card, below) * size / Height,
            size,
            arrived
        );
    }

    private void PutRoomBack()
    {
        _rim?.Destroy();
        _rim = null;
        if (_previewBuilding != null)
            Buildings.CacheBuildingObj(_previewBuilding, _bId);
        _previewBuilding = null;
        _upgradeInfo = null;
        if (_upgradeBuilding is not { } room)
            return;
        if (_diyMode == DIYMode.DIYSelect)
            LeaveDIYItem();
        room.ShowDIYOption(false);
        Buildings.ExitUpgradePreview(room);
        SceneView.SetTarSize = SceneView.GetCurSizeMax;
    }

    /// <summary>Each guide knows whether it waits for this.</summary>
    private void HandleBuildTutorial()
    {
        Guides.BuildRestaurantStep4(_buildOrUpLevelView.GetBtnRectTran());
        Guides.DIYStep4(DiyBtn);
        Guides.ResidentVisitor3();
        if (_bId == UICommon.TutorialRestaurantBId && !Save.TutorialData.RecruitEmployee)
            Guides.RecruitEmployeeStep3();
    }

    private void OnBuildBtnClick()
    {
        if (_diyMode == DIYMode.Upgrade)
            OnUpgradeBtnClick();
        else if (_diyMode == DIYMode.Build && !_clickBuy)
            Build(Buildings.GetBuildingInfo(_bId)!);
    }

    private void Build(BuildingConfig config)
    {
        if (!Buildings.EnoughToBuild(_bId))
            Track.UnlockBuild("build");
        if (!CanBegin(config.CoinCost))
            return;
        _clickBuy = true;
        PutRoomBack();
        Save.ReduceCoin(config.CoinCost.ToBigNum());
        Track.ResUse(PropertyType.Coin, UsePropertyType.Building, config.CoinCost);
        Buildings.CreateBuilding(_entrance, config.BType, config.Id, false);
        Guides.BuildRestaurantStep5();
        if (!GuideRuns)
            Track.AdjustEvent(AdjustTokens.Built);
        Ship.ShowDiyCover(false);
        SlideBalances(false);
        LetsTapsThrough = true;
        sequence!.PlayBackwards(HideDiyPanel);
    }

    private void OnUpgradeBtnClick()
    {
        if (_upgradeInfo == null || _upgradeBuilding is not { Data.BuildingState: BuildingState.None } room)
            return;
        int cost = room.NextLevelInfo().CoinCost;
        if (!CanBegin(cost))
            return;
        MissionManager missions = Missions;
        TrackManager track = Track;
        Save.ReduceCoin(cost.ToBigNum());
        room.Entrance = _entrance;
        Buildings.BuildingUpgrade(room);
        OnBackBtnClick();
        missions.NotifiRefreshUI();
        track.ResUse(PropertyType.Coin, UsePropertyType.BuyFacility, cost);
    }

    /// <summary>If not, the player is shown the way to what is missing.</summary>
    private bool CanBegin(int cost)
    {
        if (Save.GetCoin() < cost.ToBigNum())
            Self.OfferCoins(cost.ToBigNum() - Save.GetCoin());
        else if (!Buildings.HadIdleBuildEngineer)
            HandleOtherBuildSpeedUp();
        else
            return true;
        return false;
    }

    private void HandleOtherBuildSpeedUp()
    {
        if (!Buildings.IsBuildEnengineerMax)
        {
            Get<BuyEngineerUIExecutor>().Show(false);
            return;
        }
        // This screen goes first: it would let go of the camera and the ship under the dialog.
        var hurry = Get<BuildSpeedUpUIExecutor>();
        Building? site = Buildings.FindEngineerWorkingBuilding();
        OnBackBtnClick();
        if (site == null)
            return;
        site.OptionView.Focus();
        hurry.Show(site);
    }
}
