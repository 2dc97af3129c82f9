namespace Marivos;

// Questions to the tables. None of them fails: each has its answer for a key that no row has.
public sealed partial class AssetsManager
{
    private const int NeverOffered = 10000;
    private const int UsualBehaviorTime = 4;

    /// <summary>None as long as nothing readable has come from outside; the first that does is kept.</summary>
    public RemoteParam? RemoteParam => field ??= JsonUtils.ToObject<RemoteParam>(Get<Calvex>().GetOnlineParam(nameof(RemoteParam)));

    public bool GetHallowmasSwitch() => RemoteParam?.HallowmasSwitch ?? false;

    public VisitorConfig? GetVisitorConfig(RoleType role) => _visitorConfigDic.GetValueOrDefault(role);

    public EventControlDetail? GetEventControlDetail(SailingEventType type) => _eventControlDetailDic.GetValueOrDefault(type);

    public PortData? GetPortData(PortType port) => _portDataDic.GetValueOrDefault(port);

    public BuildingConfig? GetBuildingInfo(int id) => BuildingInfoDic.GetValueOrDefault(id);

    public RoleCollectionConfig? GetRoleCollectionConfig(RoleType role) => _roleCollectionConfigDic.GetValueOrDefault(role);

    public PortCollectionConfig? GetPortCollectionConfig(PortType port) => _portCollectionConfigDic.GetValueOrDefault(port);

    public EventCollectionConfig? GetEventCollectionConfig(int id) => _eventCollectionConfigDic.GetValueOrDefault(id);

    public MarivosLvInfo? GetMarivosLvInfo(int level) => _marivosLvInfoDic.GetValueOrDefault(level);

    public MarivosSkinConfig? GetSkinConfig(MarivosSkinType skin) => _marivosSkinConfigDic.GetValueOrDefault(skin);

    public MissionConfig? GetMissionConfig(int id) => _missionConfigDic.GetValueOrDefault(id);

    public BuildingUpgradeConfig? GetBuildingUpgradeConfig(BuildingType type) => _buildingUpgradeDic.GetValueOrDefault(type);

    public EmployeeConfig? GetEmployeeConfig(int bId) => _employeeConfigDic.GetValueOrDefault(bId);

    public EmployeeUpgradeConfig? GetEmployeeUpgradeConfig(int eId) => _employeeUpgradeConfigDic.GetValueOrDefault(eId);

    public DIYItemInfo? GetDIYItemInfo(BuildingType type, string id) => _diyItemInfoDic.GetValueOrDefault(type)?.GetValueOrDefault(id);

    /// <summary>The ship level from which it may be built.</summary>
    public int GetBuildingLvLimitConfig(int id) => _buildingLvLimitConfigDic.GetValueOrDefault(id)?.LevelLimit ?? NeverOffered;

    public int GetRoleLevel(RoleType role) => GetRoleCollectionConfig(role)?.Level ?? 0;

    public int GetBuildingCount(BuildingType type) => BuildingTypeIdsDic.GetValueOrDefault(type)?.Count ?? 0;

    public int GetFloorBuildingTotal(int floor) => _floorBuildingTotalDic.GetValueOrDefault(floor);

    public int GetMarivosLvExpDemand(int level) => GetMarivosLvInfo(level)?.ExpDemand ?? -1;

    public bool IsMaxMarivosLv(int level) => GetMarivosLvExpDemand(level) == -1;

    public int GetMarivosLvGradeReward(int level) => GetMarivosLvInfo(level)?.BasicReward ?? 0;

    public bool IsDailyMission(int id) => DailyMissionConfigDic.ContainsKey(id);

    public bool HadDIYInfo(BuildingType type) => type != BuildingType.Foredeck && _diyItemInfoDic.ContainsKey(type);

    public int GetBuildingOfflineRevenue(BuildingType type, int level) =>
        _offlineRevenueDic.GetValueOrDefault(type)?.GetValueOrDefault(level) ?? 0;

    /// <summary>The id of its text.</summary>
    public string? GetPortName(PortType port) => port == PortType.None ? "PortName_500000" : GetPortData(port)?.NameKey;

    public Dictionary<PortType, PortData> GetPortDic() => _portDataDic;

    public Dictionary<int, MarivosLvInfo> GetMarivosLvInfos() => _marivosLvInfoDic;

    public List<RoleType> GetRoleCollectionList() => _roleCollectionList;

    /// <summary>Seconds, drawn anew at each call where the table gives a range.</summary>
    public int GetBehaviorTime(int id) =>
        _behaviorTimeInfoDic.GetValueOrDefault(id)?.Value is [int least, int most, ..]
            ? Get<RandomSource>().Between(least, most)
            : GetFirstBehaviorTime(id);

    public int GetFirstBehaviorTime(int id) =>
        _behaviorTimeInfoDic.GetValueOrDefault(id)?.Value is [int first, ..] ? first : UsualBehaviorTime;

    /// <summary>The main missions up to a ship level that were open when the game started.</summary>
    public List<MissionConfig> GetMissionConfigsWithNotComplete(int level) =>
        _missionWithOutCompleted.FindAll(mission => mission.Level <= level);

    public List<RoleType> GetRoleTypesInPort(PortType port) => [.. _roleAppearInPortDic.GetValueOrDefault(port) ?? []];

    /// <summary>Who may board for a voyage: those of both ports, then those who are found everywhere.</summary>
    public List<RoleType> GetRoleTypesInPortBySoliciting(PortType start, PortType end) =>
        [.. GetRoleTypesInPort(start), .. GetRoleTypesInPort(end), .. GetRoleTypesInPort(PortType.None)];

    public RecruitConfigUpgrade? GetRecruitConfigUpgrade(RecruitPoolID pool, int times) =>
        _recruitConfigDic.GetValueOrDefault(pool)?.Upgrade is [_, ..] steps ? steps[Math.Clamp(times, 0, steps.Count - 1)] : null;
}
