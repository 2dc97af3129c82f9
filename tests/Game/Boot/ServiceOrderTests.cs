namespace Marivos.Tests;

public sealed class ServiceOrderTests
{
    private static readonly string[] Order = """
        StorageSystem ResSubSystem TestUIExecutor MainUIExecutor MissionUIExecutor GetRewardUIExecutor SettlementUIExecutor
        TutorialPanelExecutor RatePanelExecutor SettingPanelExecutor LevelUpdateUIExecutor SailingPopUpExecutor EmptyUIExecutor
        CoinAnimUIExecutor ToastUIExecutor FocusVisitorUIExecutor BuySpeedUpUIExecutor CollectBuildingCoinUIExecutor ShopPanelUIExecutor
        IllustratedPanelUIExecutor AssuresUIExecutor DiyUIExecutor PortExecutor CutSenceExecutor BuildSpeedUpUIExecutor
        MarivosSkinUIExecutor AllNotEnoughUIExecutor SkinShopExecutor FloorUnlockHintUIExecutor FloorBuildDetailsUIExecutor
        OpenTreasurePanelExecutor GuestPerformancePanelExecutor FloorUnlockNewUIExecutor IllustratedDetailsPanelUIExecutor
        RewardWheelPanelUIExecutor ResearchPortRewardUIExecutor SpecialSceneryExecutor OfflineRewardUIExecutor
        MaintainSmokePanelExecutor ClearAllDataExecutor RegainDiamondExecutor SignDayPanelExecutor ResidentUIExecutor
        EmployeeInfoExecutor UnLockNewSystemPanelExecutor NoneWaterAndElectricityExecutor ExtraVisitorExecutor FlotsamEventExecutor
        VisitorTipEventExecutor FindGoodsExecutor NewSpecialSceneryExecutor NewSceneryTwoExecutor NewSpecialRewardExecutor
        OilTankNotEnoughExecutor BuyEngineerUIExecutor PassCardBuyPanelUIExecutor ResidentListUIExecutor SavingGiftExecutor
        SailingStarGiftExecutor ProgressGiftExecutor PassCardPanelUIExecutor FirstGiftExecutor EndlessGiftExecutor DailyGiftExecutor
        SkinMergeGiftExecutor BuyLobbyMgrUIExecutor ShipBodyLevelUpUIExecutor NotEnoughDiamondExecutor HallowmasShopExecutor
        NewRolePanelExecutor GPDownloadUIExecutor ChristmasShopExecutor FrogShopExecutor PortBuildingExecutor PortInvestUIExecutor
        PortInvestInfoUIExecutor InterstitialGiftUIExecutor GameQuitUIExecutor RestartPanelExecutor NetworkLoadingPanelExecutor
        LobbyMgrUpgradeUIExecutor PersonalInfoExecutor PortUnderConstructionExecutor EmployeeAutomationExecutor ClickedWaveExecutor
        QuestionnaireUIExecutor PurchaseConfirmExecutor SponsorBreakExecutor SystemPageExecutor BalanceAnnouncer
        MissionManager TutorialManager UserManager TrackManager AudioManager StoreManager SettleManager
        RoleCollectionManager SolicitingManager PortCollectionManager StaminaManager MarivosSkinManager CollectIllustratedManager
        SailingManager EventManager EventCollectionManager NotificationManager RewardWheelManager SignDayManager RemoteGameSavingManager
        PortBuildingManager LobbyManager TilemapSettingsModel TestModel MarivosSaveModel MarivosGlobalSettingsModel MarivosDispatcher
        AssetsManager SceneCreator DeckJPSUtility SceneViewCtrl
        """.Split([' ', '\r', '\n'], StringSplitOptions.RemoveEmptyEntries);

    /// <summary>Services are initialised and called in this order, and rely on it.</summary>
    [Fact]
    public void The_services_of_the_game_stand_in_their_order()
    {
        using var robot = new HeadlessRobot();
        IEnumerable<object> registered = robot.Get<MarivosDispatcher>().ThisScope.Services;
        Assert.Equal(string.Join(' ', Order), string.Join(' ', registered.Select(service => service.GetType().Name)));
    }
}
