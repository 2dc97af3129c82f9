namespace Marivos;

/// <summary>The switches of the tools for testing. They outlast the screen.</summary>
public sealed class ModifierInfo
{
    public bool NoIncentiveAd { get; set; }
    public bool NoInterstitialAd { get; set; }
    public bool StorePay { get; set; }

    public int GameSpeed { get; set; } = 1;
    public bool GameSpeedUp3 => GameSpeed == 3;
    public bool GameSpeedUp10 => GameSpeed == 10;
    public bool GameSpeedUp30 => GameSpeed == 30;
}

/// <summary>There only in a game that was started with --developer.</summary>
public sealed class ModifierExecutor : UIExecutor
{
    public override EUILayer UILayer => EUILayer.center;
    public override Type PanelType => typeof(ModifierPanel);

    public ModifierInfo ModifierInfo { get; } = new();

    public override bool Escape()
    {
        Hide(destroy: true, hard: true);
        return true;
    }
}

/// <summary>Short cuts to any state of the game, for those who test it.</summary>
public sealed class ModifierPanel : CommonPopUpPanel
{
    private const AddPropertyType Gift = AddPropertyType.None;

    public required Button closeBtn { get; init; }
    public required Label abSchemeText { get; init; }
    public required IReadOnlyDictionary<string, SlabButton> Buttons { get; init; }

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private AssetsManager Assets => field ??= Get<AssetsManager>();
    private MainUIExecutor Main => field ??= Get<MainUIExecutor>();
    private ModifierInfo Info => ((ModifierExecutor)Executor).ModifierInfo;

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        closeBtn.OnClick(ClosePanel);
        On("coinBtn", () => Save.AddCoin(999_000_000.ToBigNum(), Gift, Arrives.AtOnce));
        On("diamondBtn", () => Save.AddDiamond(9999, Gift, Arrives.AtOnce));
        On("staminaBtn", () => Save.AddOil(9999, Gift, overMax: true));
        On("waterBtn", () => Save.SetWater(10_000));
        On("powerBtn", () => Save.SetPower(10_000));
        On("InvestBtn", () => Save.AddInvest(1000, Gift));
        On("certificateBtn", () => Save.AddEmployeeCertificate(1000, Gift));
        On("expBtn", NextLevel);
        On("UpLeve9Btn", () => Save.PropertySaveData.Lv = Math.Min(Save.GetLv() + 9, Assets.MarivosMaxLv));
        On("UpLeve10Btn", () => Save.PropertySaveData.Lv = Math.Min(Save.GetLv() + 10, Assets.MarivosMaxLv));
        On("marivosMaxLvBtn", TopLevel);
        On("AddSail3Btn", () => Save.SailingSaveData.CompleteSailCount += 3);
        On("floor1BuildingsBtn", () => UnlockBuildings(1));
        On("floor2BuildingsBtn", () => UnlockBuildings(2));
        On("floor3BuildingsBtn", () => UnlockBuildings(3));
        On("buildingsMaxLvBtn", UpgradeBuildings);
        On("employeeUnlockBtn", HireEverybody);
        On("employeeMaxLvBtn", () => BuildingManager.I.GetAllBuildings(true).ForEach(building => building.EmployeeUpgradeToMax()));
        On("gameSpeed3Btn", () => ToggleSpeed(3));
        On("gameSpeed10Btn", () => ToggleSpeed(10));
        On("gameSpeed30Btn", () => ToggleSpeed(30));
        On("noIncentiveBtn", () => Info.NoIncentiveAd ^= true);
        On("noInterstitial", () => Info.NoInterstitialAd ^= true);
        On("StorePayOptionBtn", () => Info.StorePay ^= true);
        On("turntableBtn", ResetWheel);
        On("signInBtn", ResetSignIn);
        On("clearDataBtn", WipeAndQuit);
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        ShowAnim();
        PauseScene();
    }

    public void UnlockBuildings(int floorId)
    {
        if (MarivosManager.I.MarivosBody?.FloorDic.ContainsKey(floorId) != true)
            return;
        HashSet<int> areas = [];
        foreach (BuildingConfig room in Assets.BuildingInfoDic.Values)
        {
            if (room.Floor != floorId || room.IsScenery || Save.LoadBuildingData(room.Id) != null)
                continue;
            BuildingManager.I.CreateBuilding(BuildingUpgradeEntrance.None, room.BType, room.Id, isDefault: true);
            if (!Save.IsAreaUnlock(room.ShadowID))
                areas.Add(room.ShadowID);
        }
        foreach (int area in areas)
            MarivosManager.I.MarivosBody.GetFloor(floorId).LockAreaViews.GetValueOrDefault(area)?.OnClearBtnClick();
        Get<DeckJPSUtility>().Bake(floorId);
        Main.RefreshCapacity();
        Main.CompleteBuild();
    }

    protected override void UpdatePanel()
    {
        Mark("gameSpeed3Btn", Info.GameSpeedUp3);
        Mark("gameSpeed10Btn", Info.GameSpeedUp10);
        Mark("gameSpeed30Btn", Info.GameSpeedUp30);
        Mark("noIncentiveBtn", Info.NoIncentiveAd);
        Mark("noInterstitial", Info.NoInterstitialAd);
        Mark("StorePayOptionBtn", Info.StorePay);
        abSchemeText.Text =
            $"__ {ABTestManager.CUR_ABTEST_NAME}:{ABTestManager.I.CurABTestScheme}"
            + (Get<TrackManager>().ADCtrlInfo?.insCtrl is { } breaks ? $" 插屏原生开关:{breaks.@switch}" : "");

        void Mark(string name, bool on) => Buttons[name].Tone = on ? Theme.Yellow : Theme.Cream;
    }

    private void On(string name, Action action) =>
        Buttons[name]
            .OnClick(() =>
            {
                action();
                UpdatePanel();
            });

    private void ToggleSpeed(int speed) => MarivosManager.I.HandleSpeedUp(Info.GameSpeed = Info.GameSpeed == speed ? 1 : speed);

    private void NextLevel()
    {
        if (Save.AddExp(Assets.GetMarivosLvExpDemand(Save.GetLv()) - Save.GetLvExp()))
            Get<LevelUpdateUIExecutor>().Show();
    }

    private void TopLevel()
    {
        Save.PropertySaveData.Exp = 0;
        Save.PropertySaveData.Lv = Assets.MarivosMaxLv;
        Save.AddExp(0);
        Save.CallOnLevelUp();
        Get<PortCollectionManager>().AddPort();
        Main.RefreshCapacity();
        MarivosManager.I.MarivosBody.RefreshBuildingOptionView();
        MarivosManager.I.MarivosBody.RefreshRubbish();
        Get<MissionManager>().AddMissionWithNotComplete();
    }

    private void UpgradeBuildings()
    {
        foreach (Building building in BuildingManager.I.GetAllBuildings(true).Where(building => !building.IsMaxLevel()))
        {
            building.Data.Level = building.Config.LvInfos.Count;
            building.Data.RefreshBuff();
            building.HandleTriggersByLevel();
            building.SaveData();
        }
        Main.RefreshCapacity();
    }

    private static void HireEverybody()
    {
        foreach (Building building in BuildingManager.I.GetAllBuildings(true).Where(building => building.EmployeeConfig != null))
        {
            foreach (int id in building.EmployeeTriggerDic.Keys.Except(building.UnlockEmployeeDic.Keys).ToList())
                building.UnlockNewEmployee(PayType.None, id, isDefault: false);
            building.FsmImpl?.ContinueToRun();
        }
    }

    private void ResetWheel()
    {
        RewardWheelSaveData wheel = Save.RewardWheelSaveData;
        wheel.RecordDate = TimeSystem.GetLoacalTime().Date;
        wheel.TurnTimes = 0;
        wheel.CurShowWheelId = -1;
        Save.SaveRewardWheelSaveData();
        Main.RefreshWheelBtn();
    }

    private void ResetSignIn()
    {
        SignDaySaveData log = Save.SignDaySaveData;
        log.SignDayIndex = 0;
        log.CurShowConfigIndex = 0;
        log.WeekIndex = 0;
        log.LastSignTime = DateTime.MinValue;
        Save.SaveSignDaySaveData();
        Main.RefreshSignDayBtn();
    }

    private void WipeAndQuit()
    {
        Get<RemoteGameSavingManager>().DeleteLocalData();
        Calvex.Instance.QuitApp();
    }
}
