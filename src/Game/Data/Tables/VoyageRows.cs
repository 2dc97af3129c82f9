/*
 * Describes the ports, the events at sea and the trade routes, as rows that are filled when
 * created and only read afterwards. PortType is the key that ties a port's voyage and building in
 * PortData to its routes in PortInvestComfig. Events are gathered under an EventControlGroup, each
 * with its own odds, limits and rewards. Numbers that a row leaves out are 0 and lists are empty.
 */
namespace Marivos;

/// <summary>
/// AllPort is numbered among the real ports, so a loop over the values has to skip it as well as
/// None. 500004 has no name, so the number less 500000 is no index: Miami gives 5 but is the fourth
/// port.
/// </summary>
public enum PortType
{
    None = 0,
    AllPort = 500000,
    Egypt = 500001,
    HongKong = 500002,
    Melbourne = 500003,
    Miami = 500005,
    Boston = 500006,
    Barcelona = 500007,
    Amsterdam = 500008,
    Venice = 500009,
}

/// <summary>
/// The numbers have gaps, such as 2 to 6 and 14. The two hot air balloons, 7 and 28, are separate
/// values, so a test for one misses the other.
/// </summary>
public enum SailingEventType
{
    None = 0,
    Treasure = 1,
    Hot_Air_Balloon = 7,
    Statue = 8,
    Rainbow = 9,
    Aurora = 10,
    Whale = 11,
    Sunset_Glow = 12,
    Dolphin = 13,
    BowTie = 15,
    Headset = 16,
    Guitar = 17,
    Camera = 18,
    Picture = 19,
    Wallet = 20,
    Tip_1 = 21,
    Tip_2 = 22,
    Tip_3 = 23,
    WoodenBox = 24,
    SmallContainer = 25,
    LargeContainer = 26,
    Helicopter = 27,
    New_Hot_Air_Balloon = 28,
}

public enum EventControlGroup
{
    None = 0,
    SailingEvent = 1,
    FindTreasure = 2,
    TipEvent = 3,
}

/// <summary>A port: the voyage there and the levels of its building.</summary>
public sealed record PortData
{
    public PortType Id { get; init; }
    public string NameKey { get; init; } = "";
    public int order { get; init; }
    public int Location { get; init; }
    public int UnlockLevel { get; init; }

    /// <summary>Minutes.</summary>
    public int TimeCost { get; init; }
    public int OilCost { get; init; }
    /// <summary>
    /// An entry carries no level number, so only its place in the list tells the levels apart; keep
    /// them in order.
    /// </summary>
    public IReadOnlyList<PortInfo> Infos { get; init; } = [];
}

/// <summary>
/// CDTime counts seconds while the port's TimeCost counts minutes: 180 here lasts as long as 3
/// there.
/// </summary>
public sealed record PortInfo
{
    public PayType ConsumptionType { get; init; }
    public int ConsumptionNum { get; init; }
    public string AreaName { get; init; } = "";
    public GoodsType RewardType { get; init; }
    public int RewardNum { get; init; }

    /// <summary>Seconds between two rewards.</summary>
    public int CDTime { get; init; }
    public int UpgradeTime { get; init; }
    public int CoinReward { get; init; }
    public int DiamondReward { get; init; }
}

/// <summary>Events at sea of which one at a time is drawn.</summary>
public sealed record EventControlConfig
{
    public EventControlGroup Group { get; init; }
    public IReadOnlyList<EventControlDetail> Events { get; init; } = [];
}

/// <summary>
/// Check the Count of a list before picking from it, since an index into an empty one throws.
/// </summary>
public sealed record EventControlDetail
{
    public int Id { get; init; }
    public SailingEventType EventType { get; init; }

    /// <summary>No more is drawn when the voyage has only so many seconds left.</summary>
    public int EventCloseTime { get; init; }
    public int Weight { get; init; }
    public int MaxCount { get; init; }
    public float Duration { get; init; }
    public IReadOnlyList<RoleType> RoleTypes { get; init; } = [];
    public IReadOnlyList<int> BuildTypes { get; init; } = [];
    public IReadOnlyList<float> CoinReward { get; init; } = [];
    public IReadOnlyList<int> DiamondReward { get; init; } = [];
    public IReadOnlyList<int> CertificateReward { get; init; } = [];
    public IReadOnlyList<int> InvestReward { get; init; } = [];
    public int Hp { get; init; }
    public int SecAtk { get; init; }
    public int ClickAtk { get; init; }
    public float ClickRate { get; init; }
    public int ClickMax { get; init; }
    public int CoinInterval { get; init; }
    public float EachCoin { get; init; }
    public float ClickCoin { get; init; }

    /// <summary>The template that passes the ship.</summary>
    public string EventTexture { get; init; } = "";
    public IReadOnlyList<float> GameMultply { get; init; } = [];
    /// <summary>
    /// Left out, this is 0 and not 1, and a reward multiplied by it would vanish.
    /// </summary>
    public float RewardMultiplier { get; init; }
}

/// <summary>The trade routes of a port.</summary>
public sealed record PortInvestComfig
{
    public PortType Id { get; init; }
    public IReadOnlyList<PortInvertInfo> Infos { get; init; } = [];
}

/// <summary>
/// With a basic reward of 200, a ReturnAmount of 1.5 makes 300, and one left out makes 0. Unlike
/// PortInfo, each route names its Level itself.
/// </summary>
public sealed record PortInvertInfo
{
    public int Level { get; init; }
    public string PortName { get; init; } = "";
    public string ThemeImage { get; init; } = "";
    public string ThemeIcon { get; init; } = "";
    public int CDTime { get; init; }

    /// <summary>A factor on the level's basic reward.</summary>
    public float ReturnAmount { get; init; }
    public int ReturnRatio { get; init; }
    public int InvestmentAmount { get; init; }
}
