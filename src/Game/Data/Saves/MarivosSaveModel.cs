namespace Marivos;

/// <summary>
/// All that lasts of a player's game. Whoever changes a record calls its writer; currencies and level change only through the
/// operations that tell the listeners. The records are there after <see cref="Init"/>, not yet while services are initialised. Which
/// there are says <see cref="SavedGame"/>; the properties and writers here are only shorter names.
/// </summary>
public sealed partial class MarivosSaveModel : AbstractModel, ITick
{
    private const int FloorsWithLobby = 3;

    private readonly Dictionary<Type, Held> _records = [];

    public BuildingListSaveData BuildingListSaveData => Record<BuildingListSaveData>();
    public PropertySaveData PropertySaveData => Record<PropertySaveData>();
    public PortBuildingData PortBuildingData => Record<PortBuildingData>();
    public VisitorIdSaveData VisitorIdSaveData => Record<VisitorIdSaveData>();
    public SailingSaveData SailingSaveData => Record<SailingSaveData>();
    public TutorialData TutorialData => Record<TutorialData>();
    public ShopAdData ShopAdData => Record<ShopAdData>();
    public VisitorEventSaveData VisitorEventSaveData => Record<VisitorEventSaveData>();
    public SettleSaveData SettleSaveData => Record<SettleSaveData>();
    public UserSettings UserSettings => Record<UserSettings>();
    public SpeedUpSaveData SpeedUpSaveData => Record<SpeedUpSaveData>();
    public RoleCollectionListSaveData RoleCollectionListSaveData => Record<RoleCollectionListSaveData>();
    public MarivosSkinSaveData MarivosSkinSaveData => Record<MarivosSkinSaveData>();
    public RoleCollectedRewardSaveData RoleCollectedRewardSaveData => Record<RoleCollectedRewardSaveData>();
    public PortCollectedRewardSaveData PortCollectedRewardSaveData => Record<PortCollectedRewardSaveData>();
    public EventCollectedRewardSaveData EventCollectedRewardSaveData => Record<EventCollectedRewardSaveData>();
    public StatisticalSaveData StatisticalSaveData => Record<StatisticalSaveData>();
    public MissionSaveData MissionSaveData => Record<MissionSaveData>();
    public SolicitingSaveData SolicitingSaveData => Record<SolicitingSaveData>();
    public DiyAdjustData diyAdjustData => Record<DiyAdjustData>();
    public CollectProgressSaveData CollectProgressSaveData => Record<CollectProgressSaveData>();
    public PortCollectSaveData PortCollectSaveData => Record<PortCollectSaveData>();
    public StoreIAPData StoreIAPData => Record<StoreIAPData>();
    public EventCollectSaveData EventCollectSaveData => Record<EventCollectSaveData>();
    public RewardWheelSaveData RewardWheelSaveData => Record<RewardWheelSaveData>();
    public SignDaySaveData SignDaySaveData => Record<SignDaySaveData>();
    public PassCardSaveData PassCardSaveData => Record<PassCardSaveData>();
    public LockRubbishAreaData LockRubbishAreaData => Record<LockRubbishAreaData>();
    public AdjustUserKeySaveData AdjustUserKeySaveData => Record<AdjustUserKeySaveData>();
    public LobbyMgrListSaveData LobbyMgrListData => Record<LobbyMgrListSaveData>();

    private StorageSystem Storage => field ??= Get<StorageSystem>();
    private Store Store => field ??= Get<Store>();
    private TrackManager Track => field ??= Get<TrackManager>();
    private AssetsManager Assets => field ??= Get<AssetsManager>();

    /// <summary>Reads every record by itself: one that is missing or damaged begins anew and costs no other.</summary>
    public new void Init()
    {
        foreach (ISavedRecord record in SavedGame.Records)
            _records[record.Type] = new Held(record.Key, record.ReadOrBegin(Storage));
        CompleteProperty();
        Get<SailingManager>().InitSailingData();
        VisitorEventSaveData.Init();
        CompleteUserSettings();
        SpeedUpSaveData.ADDateTime ??= TimeSystem.GetLoacalTime();
        MarivosSkinSaveData.OwnSkins = [.. MarivosSkinSaveData.OwnSkins.Distinct()]; // reading adds to the first skin
        I18n.Init(UserSettings.LanguageFlag);
        Get<RewardWheelManager>().RefreshTime();
        CompleteLobbyManagers();
        _visitorId = Store.GetInt(SaveKeys.VisitorIdKey);
    }

    /// <summary>The record as it is now. Whoever changes it calls <see cref="Write"/>.</summary>
    public T Record<T>()
        where T : class => (T)_records[typeof(T)].Value;

    public void Write<T>()
        where T : class => Storage.SaveData(_records[typeof(T)].Key, Record<T>());

    /// <summary>For a record that changes all the time: its text is made only when it is wanted.</summary>
    public void Promise<T>()
        where T : class => Storage.PromiseData(_records[typeof(T)].Key, _records[typeof(T)].Text);

    public bool WasWritten<T>()
        where T : class => Store.HasKey(_records[typeof(T)].Key);

    /// <summary>Nothing waits for a frame: each change is written as it is made.</summary>
    public void Tick(float deltaTime) { }

    public void SaveBuildingListData() => Write<BuildingListSaveData>();

    public void SaveProperty() => Write<PropertySaveData>();

    public void SavePortBuildingData() => Write<PortBuildingData>();

    public void SaveVisitorIdData() => Write<VisitorIdSaveData>();

    public void SaveSailingData() => Write<SailingSaveData>();

    public void SaveTutorialData() => Write<TutorialData>();

    public void SaveShopADDate() => Write<ShopAdData>();

    public void SaveVisitorEventData() => Write<VisitorEventSaveData>();

    public void SaveSettleData() => Write<SettleSaveData>();

    public void SaveUserSettings() => Write<UserSettings>();

    public void SaveSpeedUpData() => Write<SpeedUpSaveData>();

    public void SaveRoleCollectionData() => Write<RoleCollectionListSaveData>();

    public void SaveMarivosSkinData() => Write<MarivosSkinSaveData>();

    public void SaveRoleCollectedReward() => Write<RoleCollectedRewardSaveData>();

    public void SavePortCollectedReward() => Write<PortCollectedRewardSaveData>();

    public void SaveEventCollectedReward() => Write<EventCollectedRewardSaveData>();

    /// <summary>It changes with every guest who pays.</summary>
    public void SaveStatisticalData() => Promise<StatisticalSaveData>();

    public void SaveMissionData() => Write<MissionSaveData>();

    public void SaveSolicitingData() => Write<SolicitingSaveData>();

    public void SaveDIYAdjustData() => Write<DiyAdjustData>();

    public void SaveCollectionProgress() => Write<CollectProgressSaveData>();

    public void SavePortCollectRedMark() => Write<PortCollectSaveData>();

    public void SaveStoreIAPData() => Write<StoreIAPData>();

    public void SaveEventCollectRedMark() => Write<EventCollectSaveData>();

    public void SaveRewardWheelSaveData() => Write<RewardWheelSaveData>();

    public void SaveSignDaySaveData() => Write<SignDaySaveData>();

    public void SavePassCardSaveData() => Write<PassCardSaveData>();

    public void SaveLockRubbishAreaData() => Write<LockRubbishAreaData>();

    public void SaveAdjustUserKeyData() => Write<AdjustUserKeySaveData>();

    public void SaveLobbyMgrListData() => Write<LobbyMgrListSaveData>();

    /// <summary>For the voyage's clock and takings, which change every second.</summary>
    public void PromiseSailingData() => Promise<SailingSaveData>();

    /// <summary>What is left of a speed-up, and how much of them was used.</summary>
    public void PromiseSpeedUpTime()
    {
        Promise<SpeedUpSaveData>();
        SaveStatisticalData();
    }

    private void CompleteProperty()
    {
        PropertySaveData.Lv = Math.Max(PropertySaveData.Lv, 1); // a level without a row would count as the highest
        if (!WasWritten<PropertySaveData>())
            SaveProperty();
    }

    private void CompleteUserSettings()
    {
        UserSettings.OpenShake &= Get<ISystemServices>().HasVibrator;
        if (UICommon.LanguageExtends.Contains(UserSettings.LanguageFlag))
            return;
        UserSettings.LanguageFlag = SystemLanguageExtend.English;
        SaveUserSettings();
    }

    private void CompleteLobbyManagers()
    {
        int stored = LobbyMgrListData.LobbyMgrDic.Count;
        for (int floor = 1; floor <= FloorsWithLobby; floor++)
            if (LobbyMgrListData.LobbyMgrDic.TryAdd(floor, new LobbyMgrSaveData(floor)))
                LobbyMgrListData.LobbyMgrDic[floor].SetAdDTToday();
        if (LobbyMgrListData.LobbyMgrDic.Count > stored)
            SaveLobbyMgrListData();
    }

    /// <param name="value">The record.</param>
    private sealed class Held(string key, object value)
    {
        public string Key { get; } = key;
        public object Value { get; } = value;
        public Func<string> Text { get; } = () => JsonUtils.ToJson(value);
    }
}
