namespace Marivos;

// The tables, keyed the way the game asks. Filled once by the start-up load and only read afterwards; lists keep the file's order.
public sealed partial class AssetsManager
{
    private readonly Dictionary<RoleType, VisitorConfig> _visitorConfigDic = [];
    private readonly Dictionary<int, BehaviorTimeInfo> _behaviorTimeInfoDic = [];
    private readonly Dictionary<BuildingType, BuildingUpgradeConfig> _buildingUpgradeDic = [];
    private readonly Dictionary<int, MissionConfig> _missionConfigDic = [];
    private readonly List<MissionConfig> _missionWithOutCompleted = [];
    private readonly Dictionary<PortType, List<RoleType>> _roleAppearInPortDic = [];
    private readonly Dictionary<MarivosSkinType, MarivosSkinConfig> _marivosSkinConfigDic = [];
    private readonly Dictionary<SailingEventType, EventControlDetail> _eventControlDetailDic = [];
    private readonly Dictionary<BuildingType, Dictionary<int, int>> _offlineRevenueDic = [];
    private readonly Dictionary<int, EmployeeConfig> _employeeConfigDic = [];
    private readonly Dictionary<int, EmployeeUpgradeConfig> _employeeUpgradeConfigDic = [];
    private readonly Dictionary<RecruitPoolID, RecruitConfig> _recruitConfigDic = [];
    private readonly Dictionary<int, int> _floorBuildingTotalDic = [];
    private readonly Dictionary<int, BuildingOrderConfig> _buildingLvLimitConfigDic = [];

    public GlobalSettings GlobalSettings { get; private set; } = new();

    public Dictionary<int, BuildingConfig> BuildingInfoDic { get; } = [];
    public Dictionary<BuildingType, List<int>> BuildingTypeIdsDic { get; } = [];
    public Dictionary<BuildingType, List<BuildingConfig>> BuildingTypeInfosDic { get; } = [];
    public List<BuildingOrderConfig> _buildingOrderConfigList { get; } = [];
    public Dictionary<BuildingType, Dictionary<string, DIYItemInfo>> _diyItemInfoDic { get; } = [];

    /// <summary>The buildings under each locked area.</summary>
    public Dictionary<int, List<int>> _buildingShadowInfos { get; } = [];
    public Dictionary<int, BuildingUnlockingInfo> _BuildingUnlockingInfos { get; } = [];

    /// <summary>By deck, the types of building in which guests pay.</summary>
    public Dictionary<int, List<BuildingType>> ConsumptionPlaceDic { get; } = [];
    public Dictionary<int, FloorUnlocking> GetFloorUnlockings { get; } = [];
    public Dictionary<int, IReadOnlyList<FloorUnlockHintItemInfo>> FloorUnlockHintItemInfo { get; } = [];
    public Dictionary<int, LobbyManagerConfig> LobbyManagerConfigDic { get; } = [];

    public List<RoleType> SpecialRoleTypes { get; } = [];
    public List<RoleType> NormalRoleTypes { get; } = [];
    public Dictionary<RoleType, RoleCollectionConfig> _roleCollectionConfigDic { get; } = [];
    public List<RoleType> _roleCollectionList { get; } = [];
    public Dictionary<OfflineRoleType, OfflineLvUpConfig> OfflineLvUpConfigs { get; } = [];

    public Dictionary<int, MarivosLvInfo> _marivosLvInfoDic { get; } = [];
    public int MarivosMaxLv { get; private set; }
    public int SigninUnlockLv { get; private set; }
    public int TurntableUnlockLv { get; private set; }

    /// <summary>Of the main missions alone.</summary>
    public int TotalMissionCount { get; private set; }
    public Dictionary<int, MissionConfig> DailyMissionConfigDic { get; } = [];
    public Dictionary<int, PassCardConfig> _passCardGiftBagConfig { get; } = [];
    public Dictionary<int, WheelConfig> _rewardWheelConfig { get; } = [];
    public Dictionary<int, SignConfig> _signConfig { get; } = [];
    public Dictionary<int, GiftBag> _signGiftBags { get; } = [];
    public Dictionary<int, EventCollectionConfig> _eventCollectionConfigDic { get; } = [];
    public Dictionary<PortType, PortCollectionConfig> _portCollectionConfigDic { get; } = [];
    public Dictionary<IllustratedType, List<IconcollectionprogressItem>> CollectProgressDictionary { get; } = [];

    /// <summary>Diamonds by ship level.</summary>
    public Dictionary<int, int> ReturnConfigDic { get; } = [];
    public Dictionary<SocialMediaType, SocialMediaConfig> SocialMediaConfigDic { get; } = [];
    public List<QuestionnaireConfig> QuestionnaireConfigs { get; } = [];

    public Dictionary<PortType, PortData> _portDataDic { get; } = [];
    public Dictionary<PortType, PortInvestComfig> PortInvestComfigs { get; } = [];
    public Dictionary<EventControlGroup, EventControlConfig> EventControlConfigDic { get; } = [];
    public Dictionary<SailingEventType, EventControlGroup> EventDetailGroupDic { get; } = [];

    /// <summary>By product.</summary>
    public Dictionary<string, StoreOffer> StoreOffers { get; } = [];
    public Dictionary<GoodsType, List<GoodsConfig>> _goodsConfig { get; } = [];
    public Dictionary<string, GoodsConfig> _goodsValue { get; } = [];
    public Dictionary<string, GiftConfig> allGiftConfigs { get; } = [];

    /// <summary>The packs that bring a paint of the hull.</summary>
    public Dictionary<string, GiftConfig> _giftConfig { get; } = [];
    public Dictionary<string, IReadOnlyList<GiftInfo>> _giftValue { get; } = [];
    public Dictionary<string, GiftConfig> gift_progress { get; } = [];
    public Dictionary<string, GiftConfig> gift_daily { get; } = [];
    public Dictionary<string, GiftConfig> gift_limitedtime { get; } = [];
    public Dictionary<string, GiftConfig> gift_first { get; } = [];
    public Dictionary<string, GiftConfig> gift_boatman { get; } = [];
    public Dictionary<string, GiftConfig> InterstitialGift { get; } = [];
    public Dictionary<string, GiftConfig> gift_skinMerge { get; } = [];
    public Dictionary<int, DailyConfig> gift_dailyCount { get; } = [];
    public List<EndlessGiftConfig> gift_endless { get; } = [];
    public Dictionary<string, EndlessGiftConfig> gift_endlessInapp { get; } = [];
    public List<PiggyBankConfig> piggyBankConfig { get; } = [];
    public Dictionary<GiftType, GiftTimeConfig> _giftTimeConfigs { get; } = [];
    public List<MarivosSkinConfig> MarivosSkinConfigs { get; } = [];
    public Dictionary<int, HalloweenConfig> halloweenConfigDic { get; } = [];
    public List<ActivityTimeConfig> ActivityTimeConfigList { get; } = [];
}
