namespace Marivos;

/// <summary>
/// Every service of the game. They are initialised and called in this order, which matters only where a test says so. Managers
/// are not among them: they come when they are first asked for. The saved game is read after all are initialised.
/// </summary>
public sealed class MarivosLifetimeScope(LifetimeScope parent) : LifetimeScope(parent)
{
    public static Type LifetimeType => typeof(MarivosLifetimeScope);

    public override string Name => "Marivos";

    protected override void Configure()
    {
        TimeSystem.Init(useNetTime: true);
        Serve(new StorageSystem());
        Serve(new ResSubSystem(string.Format(UIHelper.AddressLabel, Name)));
        ServeScreens();
        ServeRules();
        ServeDataAndScene();
    }

    /// <summary>An executor for each screen. Its view is made only when it is shown.</summary>
    private void ServeScreens()
    {
        Serve(new TestUIExecutor());
        Serve(new MainUIExecutor());
        Serve(new MissionUIExecutor());
        Serve(new GetRewardUIExecutor());
        Serve(new SettlementUIExecutor());
        Serve(new TutorialPanelExecutor());
        Serve(new RatePanelExecutor());
        Serve(new SettingPanelExecutor());
        Serve(new LevelUpdateUIExecutor());
        Serve(new SailingPopUpExecutor());
        Serve(new EmptyUIExecutor());
        Serve(new CoinAnimUIExecutor());
        Serve(new ToastUIExecutor());
        Serve(new FocusVisitorUIExecutor());
        Serve(new BuySpeedUpUIExecutor());
        Serve(new CollectBuildingCoinUIExecutor());
        Serve(new ShopPanelUIExecutor());
        Serve(new IllustratedPanelUIExecutor());
        Serve(new AssuresUIExecutor());
        Serve(new DiyUIExecutor());
        Serve(new PortExecutor());
        Serve(new CutSenceExecutor());
        Serve(new BuildSpeedUpUIExecutor());
        Serve(new MarivosSkinUIExecutor());
        Serve(new AllNotEnoughUIExecutor());
        Serve(new SkinShopExecutor());
        Serve(new FloorUnlockHintUIExecutor());
        Serve(new FloorBuildDetailsUIExecutor());
        Serve(new OpenTreasurePanelExecutor());
        Serve(new GuestPerformancePanelExecutor());
        Serve(new FloorUnlockNewUIExecutor());
        Serve(new IllustratedDetailsPanelUIExecutor());
        Serve(new RewardWheelPanelUIExecutor());
        Serve(new ResearchPortRewardUIExecutor());
        Serve(new SpecialSceneryExecutor());
        Serve(new OfflineRewardUIExecutor());
        Serve(new MaintainSmokePanelExecutor());
        Serve(new ClearAllDataExecutor());
        Serve(new RegainDiamondExecutor());
        Serve(new SignDayPanelExecutor());
        Serve(new ResidentUIExecutor());
        Serve(new EmployeeInfoExecutor());
        Serve(new UnLockNewSystemPanelExecutor());
        Serve(new NoneWaterAndElectricityExecutor());
        Serve(new ExtraVisitorExecutor());
        Serve(new FlotsamEventExecutor());
        Serve(new VisitorTipEventExecutor());
        Serve(new FindGoodsExecutor());
        Serve(new NewSpecialSceneryExecutor());
        Serve(new NewSceneryTwoExecutor());
        Serve(new NewSpecialRewardExecutor());
        Serve(new OilTankNotEnoughExecutor());
        Serve(new BuyEngineerUIExecutor());
        Serve(new PassCardBuyPanelUIExecutor());
        Serve(new ResidentListUIExecutor());
        Serve(new SavingGiftExecutor());
        Serve(new SailingStarGiftExecutor());
        Serve(new ProgressGiftExecutor());
        Serve(new PassCardPanelUIExecutor());
        Serve(new FirstGiftExecutor());
        Serve(new EndlessGiftExecutor());
        Serve(new DailyGiftExecutor());
        Serve(new SkinMergeGiftExecutor());
        Serve(new BuyLobbyMgrUIExecutor());
        Serve(new ShipBodyLevelUpUIExecutor());
        Serve(new NotEnoughDiamondExecutor());
        Serve(new HallowmasShopExecutor());
        Serve(new NewRolePanelExecutor());
        Serve(new GPDownloadUIExecutor());
        Serve(new ChristmasShopExecutor());
        Serve(new FrogShopExecutor());
        Serve(new PortBuildingExecutor());
        Serve(new PortInvestUIExecutor());
        Serve(new PortInvestInfoUIExecutor());
        Serve(new InterstitialGiftUIExecutor());
        Serve(new GameQuitUIExecutor());
        Serve(new RestartPanelExecutor());
        Serve(new NetworkLoadingPanelExecutor());
        Serve(new LobbyMgrUpgradeUIExecutor());
        Serve(new PersonalInfoExecutor());
        Serve(new PortUnderConstructionExecutor());
        Serve(new EmployeeAutomationExecutor());
        Serve(new ClickedWaveExecutor());
        Serve(new QuestionnaireUIExecutor());
        if (Get<GameLoop>().Developer)
            Serve(new ModifierExecutor());
        Serve(new PurchaseConfirmExecutor());
        Serve(new SponsorBreakExecutor());
        Serve(new SystemPageExecutor());
        Serve(new BalanceAnnouncer());
        Serve(new OfferAnnouncer());
    }

    private void ServeRules()
    {
        Serve(new MissionManager());
        Serve(new TutorialManager());
        Serve(new UserManager());
        Serve(new TrackManager());
        Serve(new AudioManager());
        Serve(new StoreManager());
        Serve(new SettleManager());
        Serve(new RoleCollectionManager());
        Serve(new SolicitingManager());
        Serve(new PortCollectionManager());
        Serve(new StaminaManager());
        Serve(new MarivosSkinManager());
        Serve(new CollectIllustratedManager());
        Serve(new SailingManager());
        Serve(new SpeedUpManager());
        Serve(new EventManager());
        Serve(new EventCollectionManager());
        Serve(new NotificationManager());
        Serve(new RewardWheelManager());
        Serve(new SignDayManager());
        Serve(new RemoteGameSavingManager());
        Serve(new PortBuildingManager());
        Serve(new LobbyManager());
    }

    private void ServeDataAndScene()
    {
        Serve(new TilemapSettingsModel());
        Serve(new TestModel());
        Serve(new MarivosSaveModel());
        Serve(new MarivosGlobalSettingsModel());
        Serve(new MarivosDispatcher());
        Serve(new AssetsManager());
        Serve(new SceneCreator());
        Serve(new DeckJPSUtility());
        Serve(new SceneViewCtrl());
    }
}
