namespace Marivos;

/// <summary>
/// All that lasts of a player's game. Whoever changes a record calls its writer; currencies and level change only through the
/// operations that tell the listeners. The records are there after <see cref="Init"/>, not yet while services are initialised.
/// </summary>
public sealed partial class MarivosSaveModel : AbstractModel, ITick
{
    private const int FloorsWithLobby = 3;

    public BuildingListSaveData BuildingListSaveData { get; set; } = null!;
    public PropertySaveData PropertySaveData { get; set; } = null!;
    public PortBuildingData PortBuildingData { get; set; } = null!;
    public VisitorIdSaveData VisitorIdSaveData { get; set; } = null!;
    public SailingSaveData SailingSaveData { get; set; } = null!;
    public TutorialData TutorialData { get; set; } = null!;
    public ShopAdData ShopAdData { get; set; } = null!;
    public VisitorEventSaveData VisitorEventSaveData { get; set; } = null!;
    public SettleSaveData SettleSaveData { get; set; } = null!;
    public UserSettings UserSettings { get; set; } = null!;
    public SpeedUpSaveData SpeedUpSaveData { get; set; } = null!;
    public RoleCollectionListSaveData RoleCollectionListSaveData { get; set; } = null!;
    public MarivosSkinSaveData MarivosSkinSaveData { get; set; } = null!;
    public RoleCollectedRewardSaveData RoleCollectedRewardSaveData { get; set; } = null!;
    public PortCollectedRewardSaveData PortCollectedRewardSaveData { get; set; } = null!;
    public EventCollectedRewardSaveData EventCollectedRewardSaveData { get; set; } = null!;
    public StatisticalSaveData StatisticalSaveData { get; set; } = null!;
    public MissionSaveData MissionSaveData { get; set; } = null!;
    public SolicitingSaveData SolicitingSaveData { get; set; } = null!;
    public DiyAdjustData diyAdjustData { get; set; } = null!;
    public CollectProgressSaveData CollectProgressSaveData { get; set; } = null!;
    public PortCollectSaveData PortCollectSaveData { get; set; } = null!;
    public StoreIAPData StoreIAPData { get; set; } = null!;
    public EventCollectSaveData EventCollectSaveData { get; set; } = null!;
    public RewardWheelSaveData RewardWheelSaveData { get; set; } = null!;
    public SignDaySaveData SignDaySaveData { get; set; } = null!;
    public PassCardSaveData PassCardSaveData { get; set; } = null!;
    public LockRubbishAreaData LockRubbishAreaData { get; set; } = null!;
    public AdjustUserKeySaveData AdjustUserKeySaveData { get; set; } = null!;
    public LobbyMgrListSaveData LobbyMgrListData { get; set; } = null!;

    private StorageSystem Storage => field ??= Get<StorageSystem>();
    private Store Store => field ??= Get<Store>();
    private TrackManager Track => field ??= Get<TrackManager>();
    private AssetsManager Assets => field ??= Get<AssetsManager>();

    /// <summary>Reads every record by itself: one that is missing or damaged begins anew and costs no other.</summary>
    public new void Init()
    {
        BuildingListSaveData = ReadOrNew<BuildingListSaveData>(SaveKeys.BuildingListPath);
        LoadProperty();
        PortBuildingData = ReadOrNew<PortBuildingData>(SaveKeys.PortBuildingDataPath);
        VisitorIdSaveData = ReadOrNew<VisitorIdSaveData>(SaveKeys.VisitorIdDataPath);
        SailingSaveData = ReadOrNew<SailingSaveData>(SaveKeys.SailingPath);
        Get<SailingManager>().InitSailingData();
        TutorialData = ReadOrNew<TutorialData>(SaveKeys.TutorialDataPath);
        ShopAdData = Read<ShopAdData>(SaveKeys.ShopAdDataPath) ?? new(TimeSystem.GetLoacalTime());
        VisitorEventSaveData = ReadOrNew<VisitorEventSaveData>(SaveKeys.VisitorEventSaveDataPath);
        VisitorEventSaveData.Init();
        SettleSaveData = ReadOrNew<SettleSaveData>(SaveKeys.SettleSaveDataPath);
        LoadUserSettings();
        SpeedUpSaveData = ReadOrNew<SpeedUpSaveData>(SaveKeys.SpeedUpSaveDataPath);
        SpeedUpSaveData.ADDateTime ??= TimeSystem.GetLoacalTime();
        RoleCollectionListSaveData = ReadOrNew<RoleCollectionListSaveData>(SaveKeys.RoleCollectionListSaveDataPath);
        MarivosSkinSaveData = ReadOrNew<MarivosSkinSaveData>(SaveKeys.MarivosSkinSaveDataPath);
        MarivosSkinSaveData.OwnSkins = [.. MarivosSkinSaveData.OwnSkins.Distinct()]; // reading adds to the first skin
        RoleCollectedRewardSaveData = ReadOrNew<RoleCollectedRewardSaveData>(SaveKeys.RoleCollectedRewardSaveDataPath);
        PortCollectedRewardSaveData = ReadOrNew<PortCollectedRewardSaveData>(SaveKeys.PortCollectedRewardSaveDataPath);
        EventCollectedRewardSaveData = ReadOrNew<EventCollectedRewardSaveData>(SaveKeys.EventCollectedRewardSaveDataPath);
        I18n.Init(UserSettings.LanguageFlag);
        StatisticalSaveData = ReadOrNew<StatisticalSaveData>(SaveKeys.StatisticalPath);
        MissionSaveData = ReadOrNew<MissionSaveData>(SaveKeys.MissionDataPath);
        SolicitingSaveData = ReadOrNew<SolicitingSaveData>(SaveKeys.SolicitingSaveDataDataPath);
        diyAdjustData = ReadOrNew<DiyAdjustData>(SaveKeys.DIYAdjustSaveData);
        CollectProgressSaveData = ReadOrNew<CollectProgressSaveData>(SaveKeys.CollectProgressSaveDataPath);
        PortCollectSaveData = ReadOrNew<PortCollectSaveData>(SaveKeys.PortCollectRedMarkSaveDataPath);
        StoreIAPData = ReadOrNew<StoreIAPData>(SaveKeys.StoreIAPDataPath);
        EventCollectSaveData = ReadOrNew<EventCollectSaveData>(SaveKeys.EventCollectRedMarkSaveDataPath);
        RewardWheelSaveData = ReadOrNew<RewardWheelSaveData>(SaveKeys.RewardWheelDataSaveDataPath);
        Get<RewardWheelManager>().RefreshTime();
        SignDaySaveData = ReadOrNew<SignDaySaveData>(SaveKeys.SignDaySaveDataPath);
        PassCardSaveData = ReadOrNew<PassCardSaveData>(SaveKeys.PassCardSaveDataPath);
        LockRubbishAreaData = ReadOrNew<LockRubbishAreaData>(SaveKeys.LockRubbishAreaDataPath);
        AdjustUserKeySaveData = ReadOrNew<AdjustUserKeySaveData>(SaveKeys.AdjustUserKeySaveDataPath);
        LoadLobbyManagers();
        LoadOffers();
        _visitorId = Store.GetInt(SaveKeys.VisitorIdKey);
    }

    /// <summary>Nothing waits for a frame: each change is written as it is made.</summary>
    public void Tick(float deltaTime) { }

    public void SaveBuildingListData() => Write(SaveKeys.BuildingListPath, BuildingListSaveData);

    public void SaveProperty() => Write(SaveKeys.PropertyPath, PropertySaveData);

    public void SavePortBuildingData() => Write(SaveKeys.PortBuildingDataPath, PortBuildingData);

    public void SaveVisitorIdData() => Write(SaveKeys.VisitorIdDataPath, VisitorIdSaveData);

    public void SaveSailingData() => Write(SaveKeys.SailingPath, SailingSaveData);

    public void SaveTutorialData() => Write(SaveKeys.TutorialDataPath, TutorialData);

    public void SaveShopADDate() => Write(SaveKeys.ShopAdDataPath, ShopAdData);

    public void SaveVisitorEventData() => Write(SaveKeys.VisitorEventSaveDataPath, VisitorEventSaveData);

    public void SaveSettleData() => Write(SaveKeys.SettleSaveDataPath, SettleSaveData);

    public void SaveUserSettings() => Write(SaveKeys.UserSettingsDataPath, UserSettings);

    public void SaveSpeedUpData() => Write(SaveKeys.SpeedUpSaveDataPath, SpeedUpSaveData);

    public void SaveRoleCollectionData() => Write(SaveKeys.RoleCollectionListSaveDataPath, RoleCollectionListSaveData);

    public void SaveMarivosSkinData() => Write(SaveKeys.MarivosSkinSaveDataPath, MarivosSkinSaveData);

    public void SaveRoleCollectedReward() => Write(SaveKeys.RoleCollectedRewardSaveDataPath, RoleCollectedRewardSaveData);

    public void SavePortCollectedReward() => Write(SaveKeys.PortCollectedRewardSaveDataPath, PortCollectedRewardSaveData);

    public void SaveEventCollectedReward() => Write(SaveKeys.EventCollectedRewardSaveDataPath, EventCollectedRewardSaveData);

    /// <summary>It changes with every guest who pays, so its text is made only when it is wanted.</summary>
    public void SaveStatisticalData() => Storage.PromiseData(SaveKeys.StatisticalPath, StatisticalJson);

    public void SaveMissionData() => Write(SaveKeys.MissionDataPath, MissionSaveData);

    public void SaveSolicitingData() => Write(SaveKeys.SolicitingSaveDataDataPath, SolicitingSaveData);

    public void SaveDIYAdjustData() => Write(SaveKeys.DIYAdjustSaveData, diyAdjustData);

    public void SaveCollectionProgress() => Write(SaveKeys.CollectProgressSaveDataPath, CollectProgressSaveData);

    public void SavePortCollectRedMark() => Write(SaveKeys.PortCollectRedMarkSaveDataPath, PortCollectSaveData);

    public void SaveStoreIAPData() => Write(SaveKeys.StoreIAPDataPath, StoreIAPData);

    public void SaveEventCollectRedMark() => Write(SaveKeys.EventCollectRedMarkSaveDataPath, EventCollectSaveData);

    public void SaveRewardWheelSaveData() => Write(SaveKeys.RewardWheelDataSaveDataPath, RewardWheelSaveData);

    public void SaveSignDaySaveData() => Write(SaveKeys.SignDaySaveDataPath, SignDaySaveData);

    public void SavePassCardSaveData() => Write(SaveKeys.PassCardSaveDataPath, PassCardSaveData);

    public void SaveLockRubbishAreaData() => Write(SaveKeys.LockRubbishAreaDataPath, LockRubbishAreaData);

    public void SaveAdjustUserKeyData() => Write(SaveKeys.AdjustUserKeySaveDataPath, AdjustUserKeySaveData);

    public void SaveLobbyMgrListData() => Write(SaveKeys.LobbyMgrListDataPath, LobbyMgrListData);

    private T? Read<T>(string key)
        where T : class => Storage.ReadData<T>(key);

    private T ReadOrNew<T>(string key)
        where T : class, new() => Read<T>(key) ?? new T();

    /// <summary>For the voyage's clock and takings, which change every second.</summary>
    public void PromiseSailingData() => Storage.PromiseData(SaveKeys.SailingPath, SailingJson);

    /// <summary>What is left of a speed-up, and how much of them was used.</summary>
    public void PromiseSpeedUpTime()
    {
        Storage.PromiseData(SaveKeys.SpeedUpSaveDataPath, SpeedUpJson);
        SaveStatisticalData();
    }

    private Func<string> SailingJson => field ??= () => JsonUtils.ToJson(SailingSaveData);
    private Func<string> SpeedUpJson => field ??= () => JsonUtils.ToJson(SpeedUpSaveData);
    private Func<string> StatisticalJson => field ??= () => JsonUtils.ToJson(StatisticalSaveData);

    private void Write(string key, object record) => Storage.SaveData(key, record);

    private void LoadProperty()
    {
        PropertySaveData? stored = Read<PropertySaveData>(SaveKeys.PropertyPath);
        PropertySaveData = stored ?? new(Assets.GlobalSettings.BeginMoney.ToBigNum(), Assets.GlobalSettings.BeginDiamond);
        PropertySaveData.Lv = Math.Max(PropertySaveData.Lv, 1); // a level without a row would count as the highest
        if (stored == null)
            SaveProperty();
    }

    private void LoadUserSettings()
    {
        UserSettings = Read<UserSettings>(SaveKeys.UserSettingsDataPath) ?? new(I18n.Instance.CurrentLanguageExtend);
        UserSettings.OpenShake &= Get<ISystemServices>().HasVibrator;
        if (UICommon.LanguageExtends.Contains(UserSettings.LanguageFlag))
            return;
        UserSettings.LanguageFlag = SystemLanguageExtend.English;
        SaveUserSettings();
    }

    private void LoadLobbyManagers()
    {
        LobbyMgrListData = ReadOrNew<LobbyMgrListSaveData>(SaveKeys.LobbyMgrListDataPath);
        int stored = LobbyMgrListData.LobbyMgrDic.Count;
        for (int floor = 1; floor <= FloorsWithLobby; floor++)
            if (LobbyMgrListData.LobbyMgrDic.TryAdd(floor, new LobbyMgrSaveData(floor)))
                LobbyMgrListData.LobbyMgrDic[floor].SetAdDTToday();
        if (LobbyMgrListData.LobbyMgrDic.Count > stored)
            SaveLobbyMgrListData();
    }
}
