namespace Marivos;

/// <summary>
/// Every service of the game, in the order in which they are initialised and called; a test holds it. Managers are not among
/// them: they come when they are first asked for. The saved game is read after all are initialised.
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

    private void ServeScreens()
    {
        // The sample and the main screen, missions, rewards, settlement, the guide
        Serve(new TestUIExecutor());
        Serve(new MainUIExecutor());
        Serve(new MissionUIExecutor());
        Serve(new GetRewardUIExecutor());
        Serve(new SettlementUIExecutor());
        Serve(new TutorialPanelExecutor());

        // Rating, settings, a new level, casting off
        Serve(new LevelUpdateUIExecutor());
        Serve(new SailingPopUpExecutor());

        // The input blocker, flying coins, toasts
        Serve(new EmptyUIExecutor());
        Serve(new CoinAnimUIExecutor());
        Serve(new ToastUIExecutor());

        // A guest in focus, speed-up, a room's takings, the shop, the album
        Serve(new CollectBuildingCoinUIExecutor());
        Serve(new IllustratedPanelUIExecutor());
        Serve(new AssuresUIExecutor());

        // The crew's assurance, decorating, the chart, cut scenes, hurrying a site
        Serve(new DiyUIExecutor());
        Serve(new PortExecutor());
        Serve(new CutSenceExecutor());
        Serve(new BuildSpeedUpUIExecutor());

        // Liveries and their shop, shortages, deck hints and details
        Serve(new AllNotEnoughUIExecutor());
        Serve(new FloorUnlockHintUIExecutor());
        Serve(new FloorBuildDetailsUIExecutor());

        // Treasure, performances, a new deck, album details, the wheel
        Serve(new OpenTreasurePanelExecutor());
        Serve(new FloorUnlockNewUIExecutor());
        Serve(new IllustratedDetailsPanelUIExecutor());
        Serve(new RewardWheelPanelUIExecutor());

        // Research rewards, scenery, time away, smoke
        Serve(new ResearchPortRewardUIExecutor());
        Serve(new SpecialSceneryExecutor());
        Serve(new OfflineRewardUIExecutor());
        Serve(new MaintainSmokePanelExecutor());

        // Clearing data, diamonds back, check-in, residents, staff, new features, water and power
        Serve(new ClearAllDataExecutor());
        Serve(new SignDayPanelExecutor());
        Serve(new ResidentUIExecutor());
        Serve(new EmployeeInfoExecutor());
        Serve(new UnLockNewSystemPanelExecutor());
        Serve(new NoneWaterAndElectricityExecutor());

        // What happens at sea
        Serve(new ExtraVisitorExecutor());
        Serve(new FlotsamEventExecutor());
        Serve(new VisitorTipEventExecutor());
        Serve(new FindGoodsExecutor());
        Serve(new NewSpecialSceneryExecutor());
        Serve(new NewSceneryTwoExecutor());
        Serve(new NewSpecialRewardExecutor());

        // Oil, engineers, buying the pass, the list of residents
        Serve(new OilTankNotEnoughExecutor());
        Serve(new BuyEngineerUIExecutor());
        Serve(new ResidentListUIExecutor());

        // Gifts and the pass

        // Lobby managers for hire, the hull, missing diamonds, the autumn shop, new roles
        Serve(new BuyLobbyMgrUIExecutor());
        Serve(new ShipBodyLevelUpUIExecutor());
        Serve(new NotEnoughDiamondExecutor());
        Serve(new NewRolePanelExecutor());

        // Downloads, the winter and frog shops
        Serve(new GPDownloadUIExecutor());

        // Port buildings and investments, the gift for breaks
        Serve(new PortBuildingExecutor());
        Serve(new PortInvestUIExecutor());
        Serve(new PortInvestInfoUIExecutor());

        // Quitting, restarting, waiting for the network
        Serve(new GameQuitUIExecutor());
        Serve(new RestartPanelExecutor());
        Serve(new NetworkLoadingPanelExecutor());

        // Lobby upgrades, the profile, ports under construction, automation, tap waves, the questionnaire
        Serve(new LobbyMgrUpgradeUIExecutor());
        Serve(new PortUnderConstructionExecutor());
        Serve(new EmployeeAutomationExecutor());
        Serve(new ClickedWaveExecutor());
        if (Get<GameLoop>().Developer)
            Serve(new ModifierExecutor());
        Serve(new SponsorBreakExecutor());
    }

    private void ServeRules()
    {
        // Missions and the guide
        Serve(new MissionManager());
        Serve(new TutorialManager());

        Serve(new UserManager());

        Serve(new TrackManager());

        Serve(new AudioManager());

        // The store

        // Settlement, collections of roles and ports, soliciting
        Serve(new SettleManager());
        Serve(new RoleCollectionManager());
        Serve(new SolicitingManager());
        Serve(new PortCollectionManager());

        Serve(new StaminaManager());

        // Liveries and the album
        Serve(new MarivosSkinManager());
        Serve(new CollectIllustratedManager());

        // Sailing and its events
        Serve(new SailingManager());
        Serve(new EventManager());
        Serve(new EventCollectionManager());

        // Reminders
        Serve(new NotificationManager());

        // The wheel, check-in, the cloud, port buildings
        Serve(new RewardWheelManager());
        Serve(new SignDayManager());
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

        // The scene
        Serve(new SceneCreator());

        Serve(new DeckJPSUtility());

        // The camera
        Serve(new SceneViewCtrl());
    }
}
