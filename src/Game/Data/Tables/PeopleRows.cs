/*
 * Gives shape to the table rows about people: passengers, staff, recruiting pools, guest book
 * pages and away-time assistants. The records only carry data, and a list that is never set is
 * empty rather than null. AssetsManager looks rows up and hands out the stored instance itself, so
 * callers share it, and the init-only properties keep them from reassigning its values. Rows refer
 * to each other by key: a RoleType finds both a VisitorConfig and a RoleCollectionConfig, and the
 * EId of a post finds the EmployeeUpgradeConfig with its levels.
 */
namespace Marivos;

/// <summary>
/// The numbers have gaps, so a range check does not prove that a value is a member. A member added
/// without a number takes the one before it plus one: after Ghostbride that would be 400046.
/// </summary>
public enum RoleType
{
    None = 0,
    Model = 400001,
    Cartoonist = 400002,
    Explorer = 400003,
    Foodie = 400004,
    Backpacker = 400005,
    Gardener = 400006,
    Painter = 400007,
    Bartender = 400008,
    Businessman = 400009,
    Cooker = 400010,
    Student = 400011,
    Reporter = 400012,
    Doctor = 400013,
    Youtuber = 400015,
    Geshou = 400016,
    Banqiu = 400017,
    Zuqiu = 400018,
    Zhanbushi = 400019,
    Douniu = 400020,
    Mi = 400021,
    Chonglang = 400022,
    Caoqun = 400023,
    Gejubiaoyanjia = 400024,
    Xunshou = 400025,
    Balei = 400026,
    Gongfu = 400027,
    Dancer = 400028,
    Moshushi = 400029,
    HaiShen = 400030,
    Haiyang = 400031,
    Qianshui = 400032,
    Youlun = 400033,
    Haidao = 400034,
    Mao = 400035,
    Shangren = 400036,
    Cosplay = 400037,
    Xiaotou = 400038,
    Aijiyanhou = 400039,
    Jisi = 400040,
    Tuhao = 400041,
    Sorceress = 400042,
    jackalope = 400043,
    GothGirl = 400044,
    Ghostbride = 400045,
    SantaClaus = 400051,
    Diver = 400052,
    RobotGirl = 400053,
    Normal1 = 490001,
    Normal2 = 490002,
    Normal3 = 490003,
    Normal4 = 490004,
    Normal5 = 490005,
    Normal6 = 490006,
}

/// <summary>
/// Zero is a real member here, so a row that leaves its type unset reads as Waiter.
/// </summary>
public enum EmployeeType
{
    Waiter = 0,
    Chef = 1,
    Cashier = 2,
    Salesman = 3,
    Cleaner = 4,
    GymCoach = 5,
    Singer = 6,
    Dealer = 7,
    Performer = 8,
    Chiropractor = 9,
    Engineer = 10,
}

public enum EmployeeSkill
{
    MoveSpeed = 0,
    WorkingSpeed = 1,
    CoinCapacity = 2,
    BuildingRevenue = 3,
}

public enum RecruitPoolID
{
    Normal = 0,
    AD = 1,
    Diamond = 2,
}

/// <summary>
/// The number inside each name is not its value: VisitorName_400046 is 600001. Those inner numbers
/// are absent from RoleType, so a cast between the two enums finds no member. Nothing here is 0, so
/// an unset AssistantId matches no member.
/// </summary>
public enum OfflineRoleType
{
    VisitorName_400046 = 600001,
    VisitorName_400047 = 600002,
    VisitorName_400048 = 600003,
    VisitorName_400049 = 600004,
    VisitorName_400050 = 600005,
}

/// <summary>A type of passenger.</summary>
public sealed record VisitorConfig
{
    /// <summary>
    /// GetVisitorConfig gives null for a role without a row. The guest book is looked up
    /// separately, so finding one row does not promise the other.
    /// </summary>
    public RoleType RoleType { get; init; }
    public string SkName { get; init; } = "";
    public string Name { get; init; } = "";
    public string RoleIcon { get; init; } = "";
    public string HeadIcon { get; init; } = "";
    public bool IsSpecial { get; init; }

    /// <summary>A factor on all payments; 0 for none.</summary>
    public float AdditionalBenefits { get; init; }
    public int HousingIncome { get; init; }
    public string EventText { get; init; } = "";

    /// <summary>How long the passenger stays aboard; -1 for ever.</summary>
    public int Duration { get; init; }
}

/// <summary>How long something that a person does takes.</summary>
public sealed record BehaviorTimeInfo
{
    /// <summary>
    /// The length of Value decides the answer for this id. With [5, 9] GetBehaviorTime draws from
    /// that range and GetFirstBehaviorTime gives 5; with [5] both give 5. An empty list or an
    /// unknown id gives 4, and entries after the second are ignored.
    /// </summary>
    public int Id { get; init; }

    /// <summary>Seconds: one number, or the least and the most.</summary>
    public IReadOnlyList<int> Value { get; init; } = [];
}

/// <summary>The posts of a building.</summary>
public sealed record EmployeeConfig
{
    public int BId { get; init; }
    public int AutomationReward1 { get; init; }
    public int AutomationReward2 { get; init; }
    /// <summary>
    /// No posts can show in two ways: an empty list here, or null from GetEmployeeConfig when the
    /// building has no row.
    /// </summary>
    public IReadOnlyList<EmployeeInfo> Employees { get; init; } = [];
}

public sealed record EmployeeInfo
{
    public int EId { get; init; }
    public EmployeeType EType { get; init; }
    public bool Recruit { get; init; }
}

/// <summary>A member of staff, level by level.</summary>
public sealed record EmployeeUpgradeConfig
{
    public int EId { get; init; }
    public EmployeeType EType { get; init; }
    public string NameKey { get; init; } = "";
    public string DesKey { get; init; } = "";
    public IReadOnlyList<EmployeeUpgradeInfo> Upgrades { get; init; } = [];
    public int AnimationId { get; init; }

    /// <summary>
    /// Counts entries and does not read their Lv, so it equals the top level only while the levels
    /// run from 1 without gaps. Three entries give 3, and an empty list gives 0.
    /// </summary>
    public int MaxLv => Upgrades.Count;
}

public sealed record EmployeeUpgradeInfo
{
    public int Lv { get; init; }
    public string SkName { get; init; } = "";
    public PayType PayType { get; init; }
    public int Cost { get; init; }
    public IReadOnlyList<EmployeeSkillInfo> Skill { get; init; } = [];
}

public sealed record EmployeeSkillInfo
{
    public EmployeeSkill Type { get; init; }
    public float Value { get; init; }
}

/// <summary>A pool from which the passengers of a voyage are drawn.</summary>
public sealed record RecruitConfig
{
    public RecruitPoolID PoolID { get; init; }
    /// <summary>
    /// Order matters: GetRecruitConfigUpgrade uses its times argument as an index, clamped to the
    /// list. With three entries, 0 gives the first, 2 the third, and 7 still the third. An empty
    /// list gives null.
    /// </summary>
    public IReadOnlyList<RecruitConfigUpgrade> Upgrade { get; init; } = [];
}

public sealed record RecruitConfigUpgrade
{
    /// <summary>
    /// Not read by GetRecruitConfigUpgrade, which goes by position alone, so changing this number
    /// does not change which entry it picks.
    /// </summary>
    public int Times { get; init; }

    /// <summary>The share of one-star passengers: below 1 a fraction of all places, else a number.</summary>
    public float Percentage1 { get; init; }
    public float Percentage2 { get; init; }
    public float Percentage3 { get; init; }

    /// <summary>The most of them, counted in the same way; 0 for no limit.</summary>
    public float Toplimit1 { get; init; }
    public float Toplimit2 { get; init; }
    public float Toplimit3 { get; init; }
    public IReadOnlyList<RecruitConfigWeight> Weight { get; init; } = [];
}

public sealed record RecruitConfigWeight
{
    public int Level { get; init; }
    public int Weight { get; init; }
}

/// <summary>A page of the guest book.</summary>
public sealed record RoleCollectionConfig
{
    /// <summary>
    /// GetRoleLevel answers 0 for a role without a page. Only GetRoleCollectionConfig, which gives
    /// null, tells that apart from a page whose Level is 0.
    /// </summary>
    public RoleType Id { get; init; }

    /// <summary>None boards everywhere.</summary>
    public PortType Port { get; init; }

    /// <summary>Stars.</summary>
    public int Level { get; init; }
    public int Weight { get; init; }
    public int Weight2 { get; init; }
    public string NameKey { get; init; } = "";
    public string RoleTexture { get; init; } = "";
    public string RoleIcon { get; init; } = "";
    public string DesKey { get; init; } = "";
    public int Reward { get; init; }
    public IReadOnlyList<RoleCollectionTag> Tag { get; init; } = [];
}

public sealed record RoleCollectionTag
{
    public int EventId { get; init; }
    public string TagIcon { get; init; } = "";
    public string TagText { get; init; } = "";
}

/// <summary>An assistant who keeps the ship earning while the player is away.</summary>
public sealed record OfflineLvUpConfig
{
    public OfflineRoleType AssistantId { get; init; }

    /// <summary>Minutes.</summary>
    public int Duration { get; init; }
    public int Reward { get; init; }
    public float Coefficient { get; init; }

    /// <summary>The product in the store.</summary>
    public string Id { get; init; } = "";
    public CostType CostType { get; init; }
    /// <summary>
    /// A float holds an amount such as 4.99 only approximately, so an exact comparison with a
    /// decimal or double can fail.
    /// </summary>
    public float Price { get; init; }
    public int Level { get; init; }
    public string PostKey { get; init; } = "";
    public string NameKey { get; init; } = "";
}
