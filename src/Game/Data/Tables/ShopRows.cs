/*
 * Holds the rows that describe what the game sells or gives away, and the enums that type their
 * columns. Nothing here computes or checks a value: a row gets its properties while it is created,
 * and afterwards they can't be set. Packs, daily rewards and links of the gift chain nest their
 * contents in an Infos list, which starts empty and not null. Records compare by value but their
 * lists by reference, so two rows with the same contents in separate lists are not equal.
 */
namespace Marivos;

/// <summary>
/// Zero is coin, so a row that leaves its GoodsType out means coins; None is -1 and has to be set.
/// The numbers have gaps, and a cast from 8 or 12 gives a value without a name instead of an
/// exception.
/// </summary>
public enum GoodsType
{
    None = -1,
    coin = 0,
    diamond = 1,
    Oil = 2,
    loveHeart = 3,
    Exp = 4,
    EmployeeCertificate = 5,
    Gift = 6,
    DIYShin = 7,
    Visitor = 10,
    Invest = 11,
    Skin = 99,
    PortBuilding = 999,
}

/// <summary>
/// Diamonds are 2 here but 1 in GoodsType and CostType, so convert by name and not by a cast:
/// (GoodsType)PayType.Diamond gives Oil.
/// </summary>
public enum PayType
{
    None = 0,
    Money = 1,
    Diamond = 2,
    video = 3,
    EmployeeCertificate = 4,
}

/// <summary>
/// A row without a CostType reads as Ad, which is zero, and not as Free, which is 3. The number 4
/// has no name.
/// </summary>
public enum CostType
{
    Ad = 0,
    Diamond = 1,
    InApp = 2,
    Free = 3,
    Special = 5,
}

public enum GiftType
{
    None = 0,
    XMAS_Skin = 1,
    Aurora_Skin = 2,
    Gift_Sailing = 3,
    Gift_Daily = 4,
    Gift_Limitedtime = 5,
    Gift_Recharge = 6,
    gift_boatman_b = 7,
    gift_Endless = 8,
    gift_Pass = 9,
    Hallowmas_Skin = 10,
    Christmas_Skin = 11,
    Frog_Skin = 12,
    NoAD_Interstitial = 13,
    ShinMergeGift = 14,
}

/// <summary>
/// The two negative values are no paints, so a loop or an index over the paints has to leave them
/// out. Enum.GetValues sorts by the unsigned bits and returns them last, after Frog.
/// </summary>
public enum MarivosSkinType
{
    Original = 0,
    Xmas = 1,
    BreakIce = 2,
    Hallowmas = 3,
    Frog = 4,
    Lock = -1,
    UnLock = -2,
}

/// <summary>What a product of the store costs. Nothing costs real money.</summary>
public sealed record StoreOffer
{
    public string Id { get; init; } = "";

    /// <summary>0 is a thank-you.</summary>
    public int Diamonds { get; init; }

    /// <summary>The ship level from which it can be had.</summary>
    public int Level { get; init; }

    /// <summary>How often it can be had; 0 for no limit.</summary>
    public int Times { get; init; }
}

/// <summary>Something that the shop sells.</summary>
public sealed record GoodsConfig
{
    public string id { get; init; } = "";
    public string Iosid { get; init; } = "";
    public GoodsType GoodsType { get; init; }
    public int GoodsTypeNumber { get; init; }
    public int Value { get; init; }
    public CostType CostType { get; init; }
    public float Price { get; init; }

    /// <summary>Extra diamonds with the first purchase.</summary>
    public int Off { get; init; }
    public string Subscript { get; init; } = "";
    public string Descr { get; init; } = "";
    public string Icon { get; init; } = "";
}

/// <summary>A gift pack.</summary>
public sealed record GiftConfig
{
    public string Id { get; init; } = "";
    public string Iosid { get; init; } = "";
    public GiftType Type { get; init; }
    public CostType CostType { get; init; }
    public int VirtualPrice { get; init; }
    public float Price { get; init; }
    public int Off { get; init; }

    /// <summary>How often it may be bought.</summary>
    public int Quota { get; init; }
    public IReadOnlyList<GiftInfo> Infos { get; init; } = [];
}

/// <summary>
/// One item of a pack. With nothing set it stands for 0 coins, and its two ids are empty strings,
/// so test them for empty and not for null.
/// </summary>
public sealed record GiftInfo
{
    public GoodsType GoodsType { get; init; }
    public int GoodsValue { get; init; }
    public string GiftId { get; init; } = "";
    public string FacilitiesId { get; init; } = "";

    /// <summary>Which choice of the decoration.</summary>
    public int OrderId { get; init; }
}

/// <summary>How long a kind of gift pack is on offer, and when it returns.</summary>
public sealed record GiftTimeConfig
{
    public GiftType Type { get; init; }
    public int LimitedTime { get; init; }
    public int RefreshTime { get; init; }
}

public sealed record DailyConfig
{
    public int ID { get; init; }
    public string Iosid { get; init; } = "";
    public int ExpDemand { get; init; }
    public IReadOnlyList<DailyInfo> Infos { get; init; } = [];
}

public sealed record DailyInfo
{
    public GoodsType GoodsType { get; init; }
    public int GoodsValue { get; init; }
}

/// <summary>A link in the chain of gifts.</summary>
public sealed record EndlessGiftConfig
{
    public int Id { get; init; }
    public string InappId { get; init; } = "";
    public string Iosid { get; init; } = "";
    public CostType CostType { get; init; }
    public float Price { get; init; }
    public int Off { get; init; }
    public IReadOnlyList<EndlessGiftInfo> Infos { get; init; } = [];
}

public sealed record EndlessGiftInfo
{
    public GoodsType GoodsType { get; init; }
    /// <summary>
    /// Can hold a fraction, while GiftInfo and DailyInfo count in whole numbers; a cast on the way
    /// to them would cut 1.5 down to 1.
    /// </summary>
    public float GoodsValue { get; init; }
    public string FacilitiesId { get; init; } = "";
    public int OrderId { get; init; }
}

public sealed record PiggyBankConfig
{
    public string Id { get; init; } = "";
    public string Iosid { get; init; } = "";
    public CostType CostType { get; init; }
    public float VirtualPrice { get; init; }
    public float Price { get; init; }
    public float Off { get; init; }
    public int Quota { get; init; }
    /// <summary>
    /// A plain number where the other rows use the enum, so it takes a cast to compare:
    /// (GoodsType)1 is diamond, and 0, the value when left out, is coin.
    /// </summary>
    public int GoodsType { get; init; }
    public int GoodsValue1 { get; init; }
    public int GoodsValue2 { get; init; }
    public float Proportion { get; init; }
}

/// <summary>A paint of the hull.</summary>
public sealed record MarivosSkinConfig
{
    public MarivosSkinType Id { get; init; }
    public string NameKey { get; init; } = "";

    /// <summary>Per cent of oil saved.</summary>
    public int StaminaDeratePer { get; init; }

    /// <summary>The music at sea; empty for the usual one.</summary>
    public string BGM { get; init; } = "";
    public string Texture { get; init; } = "";
    public bool Activity { get; init; }
}

/// <summary>
/// The port is a PortType and falls back to None when left out, whereas the goods fall back to
/// coin.
/// </summary>
public sealed record HalloweenConfig
{
    public int ID { get; init; }
    public PortType PortId { get; init; }
    public GoodsType GoodsType { get; init; }
    public int GoodsValue { get; init; }
    public IReadOnlyList<Articles> Infos { get; init; } = [];
}

public sealed record Articles
{
    public int ArticlesId { get; init; }
    public string ArticlesIcon { get; init; } = "";
}

public sealed record ActivityTimeConfig
{
    public int Type { get; init; }
    public int LimitedTime { get; init; }
    public int Value { get; init; }
    public GoodsType GoodsType { get; init; }
    /// <summary>
    /// A role and not an amount, unlike the GoodsValue of the other rows, so it can't be added up
    /// or handed on as a count.
    /// </summary>
    public RoleType GoodsValue { get; init; }
}
