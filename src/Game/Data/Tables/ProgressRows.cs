namespace Marivos;

public enum MissionType
{
    Build = 0,
    Turntable = 1,
    SignIn = 2,
    UnlockEmployee = 3,
    BuildingCollectCoin = 4,
    OpenIllustrated = 5,
    UnlockArea = 6,
    WatchVideo = 7,
    BuildUpgrade = 9,
    EmployeeLevel = 10,
    SailCount = 11,
    FindGoods = 12,
    DailyTaskCount = 13,
    RecruitmentCumulativeStar = 14,
    PortInvestCount = 15,
    Login = 16,
    Questionnaire = 17,
}

public enum IllustratedType
{
    None = -1,
    Person = 0,
    Port = 1,
    SpecialEvent = 2,
}

public enum SocialMediaType
{
    None = -1,
    Discord = 0,
    Facebook = 1,
    Twitter = 2,
    Instagram = 3,
    Youtube = 4,
}

/// <summary>A ship level: what it asks for, gives and opens.</summary>
public sealed record MarivosLvInfo
{
    public int Level { get; init; }

    /// <summary>Experience needed to leave this level; -1 at the top.</summary>
    public int ExpDemand { get; init; }
    public int FuelPricePort { get; init; }
    public int FuelPriceNavigation { get; init; }
    public int LvUpOliReward { get; init; }
    public int LvUpcertificate { get; init; }
    public bool BuildingUnlock { get; init; }
    public bool PortUnlock { get; init; }
    public int PeopleUnlock { get; init; }
    public float EventRewardMulti { get; init; }
    public bool PortResearchUnlock { get; init; }
    public bool signinUnlock { get; init; }
    public bool TurntableUnlock { get; init; }
    public bool DawnUnlock { get; init; }
    public bool LimitedtimeUnlock { get; init; }
    public bool InterstitialUnlock { get; init; }
    public bool NavigationUnlock { get; init; }
    public bool LuxuriousUnlock { get; init; }
    public bool RechargeUnlock { get; init; }
    public bool EndlessUnlock { get; init; }
    public bool PortUPUnlock { get; init; }
    public float Certificate { get; init; }

    /// <summary>About a minute of income. Gifts and events count in it.</summary>
    public int BasicReward { get; init; }
    public int UnderlyingEarning { get; init; }
    public int LvUpinvest { get; init; }
}

/// <summary>A main or a daily mission.</summary>
public sealed record MissionConfig
{
    public int Id { get; init; }

    /// <summary>The mission that must be done first; 0 for none.</summary>
    public int FrontId { get; init; }
    public IReadOnlyList<int> PostId { get; init; } = [];
    public bool Service { get; init; }
    public bool Prompt { get; init; }
    public int STime { get; init; }
    public int Level { get; init; }
    public MissionType Type { get; init; }
    public int Value { get; init; }
    public int ExpReward { get; init; }
    public int CoinReward { get; init; }
    public int DiamondReward { get; init; }
    public int InvestReward { get; init; }
    public int CertificateReward { get; init; }
    public BuildingType BType { get; init; }
    public int BId { get; init; }
    public int EId { get; init; }
    public int AreaId { get; init; }
    public string Texture { get; init; } = "";
    public string Descr { get; init; } = "";

    /// <summary>No column: true for the rows of the daily table.</summary>
    public bool IsDaily { get; internal init; }
}

/// <summary>A lane of the pass, with a reward for each of its ship levels.</summary>
public sealed record PassCardConfig
{
    public int Id { get; init; }
    public int CostType { get; init; }
    public string InappId { get; init; } = "";
    public string Iosid { get; init; } = "";
    public float Price { get; init; }
    public IReadOnlyList<PassCardGiftItemInfo> Infos { get; init; } = [];
}

public sealed record PassCardGiftItemInfo
{
    public int GiftBagId { get; init; }

    /// <summary>The ship level.</summary>
    public int Level { get; init; }
    public int GoodsType { get; init; }
    public int GoodsValue { get; init; }
    public string FacilitiesId { get; init; } = "";

    /// <summary>Which choice of the decoration.</summary>
    public int OrderId { get; init; }
}

/// <summary>A period of the captain's log.</summary>
public sealed record SignConfig
{
    public int PeriodID { get; init; }
    public IReadOnlyList<SignInfo> Infos { get; init; } = [];
}

public sealed record SignInfo
{
    /// <summary>The gift bag.</summary>
    public int Id { get; init; }

    /// <summary>A sponsor break doubles this day.</summary>
    public bool Enable { get; init; }
}

/// <summary>What a day of the captain's log gives.</summary>
public sealed record GiftBag
{
    public int GiftBagId { get; init; }
    public string Icon { get; init; } = "";
    public IReadOnlyList<GiftSignInfo> Infos { get; init; } = [];
}

public sealed record GiftSignInfo
{
    public GoodsType Type { get; init; }
    public int num { get; init; }
    public int Skin { get; init; }
}

/// <summary>The prizes of the lucky wheel.</summary>
public sealed record WheelConfig
{
    public int PoolID { get; init; }
    public int Rate { get; init; }
    public IReadOnlyList<WheelInfo> Infos { get; init; } = [];
}

public sealed record WheelInfo
{
    public GoodsType TypeId { get; init; }

    /// <summary>The amount of the prize.</summary>
    public int CoinCost { get; init; }
    public int Weight { get; init; }
    public string Icon { get; init; } = "";
}

/// <summary>A milestone of a collection. Whether the player has taken it is in the saved game.</summary>
public sealed record IconcollectionprogressItem
{
    public int Id { get; init; }
    public IllustratedType BType { get; init; }
    public int Value { get; init; }
    public int CoinReward { get; init; }
    public int DiamondReward { get; init; }
    public bool IsPickedUp { get; init; }
}

public sealed record EventCollectionConfig
{
    public int Id { get; init; }
    public SailingEventType EventType { get; init; }
    public int Level { get; init; }
    public string NameKey { get; init; } = "";
    public string EventIcon { get; init; } = "";
    public string DesKey { get; init; } = "";
    public int Reward { get; init; }
}

public sealed record PortCollectionConfig
{
    public PortType Id { get; init; }
    public int Level { get; init; }
    public string NameKey { get; init; } = "";
    public string PortTexture { get; init; } = "";
    public string PortIcon { get; init; } = "";
    public string DesKey { get; init; } = "";
    public int Reward { get; init; }
}

/// <summary>Diamonds handed to a player who starts anew from a level.</summary>
public sealed record ReturnConfig
{
    public int Level { get; init; }
    public int Diamond { get; init; }
}

public sealed record QuestionnaireConfig
{
    public int Problem { get; init; }
    public string DesText { get; init; } = "";
    public string OptionText { get; init; } = "";

    public IReadOnlyList<string> Options => field ??= OptionText.Split('|');
}

public sealed record SocialMediaConfig
{
    public SocialMediaType ID { get; init; }
    public string Title { get; init; } = "";
    public string Url { get; init; } = "";
    public int Diamond { get; init; }
}
