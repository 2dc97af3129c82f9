namespace Marivos;

/// <summary>
/// What stands around the ship. It keeps nothing of the game: it reads the records and the managers, who tell it when to look again.
/// Its one showing also starts what needs a finished scene: the guide, the music, the earnings of the time away.
/// </summary>
public sealed partial class MainPanel : UIPanel
{
    public required Box shore { get; init; }
    public required Box topCon { get; init; }
    public required Box leftCon { get; init; }
    public required Box rightCon { get; init; }
    public required Box giftBtnsCon { get; init; }
    public required Box capacityCon { get; init; }
    public required Box beginSailCon { get; init; }
    public required Box speedUpCon { get; init; }
    public required Box assistBtnsCon { get; init; }
    public required Box ActivityBtnGroup { get; init; }

    public required ExpView expView { get; init; }
    public required FuelOilBtn fuelOilBtn { get; init; }
    public required DiamondBtn diamondBtn { get; init; }
    public required MoneyBtn moneyBtn { get; init; }
    public required ShippingProgressView shippingProgressView { get; init; }
    public required ShippingTimeView shippingTimeView { get; init; }
    public required Button shippingBtn { get; init; }
    public required BeginSailView beginSailView { get; init; }
    public required SpeedUpBtn speedUpBtn { get; init; }
    public required MissionBtn missionBtn { get; init; }
    public required FloorSelect floorSelect { get; init; }

    /// <summary>The column at the left edge in which the events at sea show their tabs.</summary>
    public required EventBtnControl eventBtnControl { get; init; }

    public required SignDayBtn SignDayBtn { get; init; }
    public required RewardWheelBtn RewardWheelBtn { get; init; }
    public required Button settingBtn { get; init; }
    public required Sticker storeBtn { get; init; }
    public required Sticker skinBtn { get; init; }
    public required Sticker skinMergeBtn { get; init; }
    public required Sticker socialMediaBtn { get; init; }
    public required Sticker residentReplaceBtn { get; init; }
    public required Sticker offlineBtn { get; init; }
    public required Sticker roleCollectBtn { get; init; }
    public required Sticker buildEngineerBtn { get; init; }
    public required Box buildEngineerAdd { get; init; }
    public required Sticker modifierBtn { get; init; }
    public required Button PortBuildBtn { get; init; }
    public required Box PortBuildBtnTagTips { get; init; }

    public required Button capacityBtn { get; init; }
    public required Label capacityText { get; init; }
    public required Box capacityPoint { get; init; }

    /// <summary>The bed that flies in when a cabin is finished.</summary>
    public required Amount capacityIcon { get; init; }

    public Label skinMergeBtnText => skinMergeBtn.Label;

    /// <summary>Where its bars and buttons lie over the ship.</summary>
    public HudOutline Outline => field ??= new HudOutline(this);

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private AssetsManager Assets => field ??= Get<AssetsManager>();
    private SailingManager Sailing => field ??= Get<SailingManager>();
    private SailingSaveData Voyage => Save.SailingSaveData;
    private int Aboard => Save.VisitorIdSaveData.AllIds.Count;

    private bool _built;

    public override void UpdateText()
    {
        shippingProgressView.OnLanguageChanged();
        shippingTimeView.Refresh();
        eventBtnControl.OnLanguageChanged();
        BuildingManager.I.UpdateText();
    }

    protected override void UpdatePanel()
    {
        base.UpdatePanel();
        if (_built)
            return;
        _built = true;
        Save.SetADTime();
        OfflineIAPManager.I.InitManager(ThisScope);
        Save.ListenPropertyChanged(RefreshCoinAndLvUI);
        Save.ListenLevelUp(RefreshShopTip);
        Save.ListenLevelUp(RefreshSkinBtn);
        Get<TutorialManager>().HandleOldUserData();
        GiftManager.I.InitManager();
        PassCardManager.I.InitManager();
        BindButtons();
        InitViews();
        ListenForAbsence();
        TurnTheDay();
        Get<NotificationManager>().SetNoti();
        Get<TrackManager>().SetLoginTime(TimeSystem.GetLoacalTime() - User.UserData.GetDTMark());
        Get<PortCollectionManager>().InitPortInfo();
        Get<CollectIllustratedManager>().RefreshEntranceTip();
        MarivosManager.I.IsAtWharfMark = Sailing.IsAtPort();
        if (Sailing.IsAtPort())
            ShipAndWharfManager.I.ShipCtrl?.SetPortCamera(FloorManager.Outside);
        Get<TutorialManager>().StartTutorial(beginSailView.SailIconRect(), missionBtn, shippingBtn, floorSelect.Floor1BtnRect, speedUpBtn);
        MarivosManager.I.HandleBGM();
        VisitorManager.I.CaluOfflineRevenue();
        Greet();
        beginSailView.PlayHandAnima(true, false);
        SetPortBuildingPos();
        Get<ClickedWaveExecutor>().Show();
    }

    protected override void OnUpdate(float deltaTime)
    {
        WatchForMidnight(deltaTime);
        GiftManager.I.OnUpdate(deltaTime);
        ShopADManager.I.OnUpdate(deltaTime);
        AutoPopLayerManger.I.OnUpdate(deltaTime);
        HearBundleKey();
        GiveOwedNotice();
    }

    protected override void OnDestroy()
    {
        if (!_built)
            return;
        Save.RemovePropertyChanged(RefreshCoinAndLvUI);
        Save.RemoveLevelUp(RefreshShopTip);
        Save.RemoveLevelUp(RefreshSkinBtn);
        StopListeningForAbsence();
    }

    /// <summary>The last one comes first: what pays, then the offers, then the liveries.</summary>
    private void Greet()
    {
        if (Save.GetLv() >= MarivosSkinManager.FromLevel)
            Get<TutorialManager>().SkinMergeShop();
        RefreshGiftCon();
        AutoPopLayerManger.I.OnEnterOrFocusGameAutoPop();
    }

    private void BindButtons()
    {
        missionBtn.Init(OnMissionBtnClick);
        PortBuildBtn.OnClick(OnPortBuildBtnClick);
        residentReplaceBtn.OnClick(() => Get<ResidentListUIExecutor>().Show());
        offlineBtn.OnClick(() => Get<OfflineRewardUIExecutor>().Show());
        capacityBtn.OnClick(OnCapacityBtnClick);
        storeBtn.OnClick(() => Get<ShopPanelUIExecutor>().Show());
        shippingBtn.OnClick(OnShippingBtnClick);
        roleCollectBtn.OnClick(() => Get<IllustratedPanelUIExecutor>().Show());
        RewardWheelBtn.OnClick(() => Get<RewardWheelPanelUIExecutor>().Show());
        SignDayBtn.OnClick(() => Get<SignDayPanelExecutor>().Show());
        buildEngineerBtn.OnClick(OnBuildEngineerBtnClick);
        BindGiftButtons();
        settingBtn.OnClick(() => Get<SettingPanelExecutor>().Show());
        socialMediaBtn.OnClick(OnSocialMediaBtnClick);
        BindDeveloperButtons();
    }

    private void InitViews()
    {
        moneyBtn.Init();
        diamondBtn.Init();
        RefreshActivities();
        RefreshResidentButton();
        RefreshSocialMediaBtn();
        offlineBtn.Active = Save.CanCaluOfflineTime;
        Get<SolicitingManager>().CheckResidentListBtnTips(true);
        floorSelect.Init();
        speedUpBtn.Init();
        eventBtnControl.Init();
        missionBtn.Active = assistBtnsCon.Active = Save.IsManualOperationComplete();
        beginSailView.Init(OnBeginSailBtnClick);
        shippingProgressView.Init();
        expView.Init(() => HideAllPopUpView());
        fuelOilBtn.Init(isShopPage: false, isClick: true);
        ShowPortBuildBtnTagTipsUI();
        PortBuildBtn.Active = PortsAreOpen();
        expView.Refresh();
        RefreshCapacityText();
        RefreshEngineers();
        beginSailCon.X = Voyage.IsAtWharf ? 0 : beginSailCon.Width;
        speedUpCon.X = Voyage.IsAtWharf ? speedUpCon.Width : 0;
        speedUpBtn.Active = !Voyage.isFirstSail;
    }

    /// <summary>A gain is left to the goods that fly to its counter.</summary>
    private void RefreshCoinAndLvUI(PropertyType type, PropertyChange change)
    {
        if (change != PropertyChange.Add)
            ShowBalances();
        expView.Refresh();
        RefreshSocialMediaBtn();
    }

    private void ShowBalances()
    {
        moneyBtn.RefreshUI(PropertyChange.None, false);
        diamondBtn.RefreshUI(PropertyChange.None, false);
    }

    private void RefreshCapacityText() => capacityText.Text = $"{Aboard}/{MarivosManager.I.GetTotalCapacity()}";

    private void RefreshEngineers()
    {
        BuildingManager buildings = BuildingManager.I;
        buildEngineerBtn.Label.Text = $"{buildings.BusyBuildEngineer}/{Save.PropertySaveData.BuildEnengineer}";
        buildEngineerBtn.Tone = buildings.HadIdleBuildEngineer ? Theme.Cream : Theme.Yellow;
        buildEngineerAdd.Active = !buildings.IsBuildEnengineerMax;
    }

    private void RefreshResidentButton() => residentReplaceBtn.Active |= BuildingManager.I.GetAllGuestRooms().Count > 0;

    private void RefreshActivities()
    {
        RewardWheelBtn.Active = Get<RewardWheelManager>().IsArriveLimitLv();
        SignDayBtn.Active = Get<SignDayManager>().IsArriveLimitLv();
        RewardWheelBtn.Alpha = SignDayBtn.Alpha = 1;
        RefreshActivityTips();
    }

    private void RefreshActivityTips()
    {
        RewardWheelBtn.Init();
        SignDayBtn.Refresh();
    }

    private void OnMissionBtnClick()
    {
        Get<MissionUIExecutor>().Show();
        Get<TutorialManager>().MissionRewardStep3();
        HideAllPopUpView();
    }

    private void RefreshSocialMediaBtn()
    {
        UserManager user = Get<UserManager>();
        socialMediaBtn.Active = user.HasSocialMedia && !user.IsSocialMediaAllCompleted();
    }

    private void OnSocialMediaBtnClick()
    {
        Get<SettingPanelExecutor>().Show();
        Get<SettingPanelExecutor>().ShowSocialMedia();
    }

    private void OnCapacityBtnClick()
    {
        HideAllPopUpView();
        Toast(R.Strings.Main_des_people);
    }

    private void OnBuildEngineerBtnClick()
    {
        if (BuildingManager.I.IsBuildEnengineerMax)
            Toast(R.Strings.Main_des_boatman_limit);
        else
            Get<BuyEngineerUIExecutor>().Show(true);
    }

    private void Toast(string textId) => Get<ToastUIExecutor>().Say(textId);
}
