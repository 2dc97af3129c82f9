namespace Marivos;

/// <summary>
/// The name of every milestone: six letters and digits each, and no two alike. Saved games hold those that are reported once, so
/// none may ever change.
/// </summary>
public static class AdjustTokens
{
    // Sponsor breaks.
    public const string Video = "advany";
    public static readonly TokenTiers Videos = new("adv", [.. Enumerable.Range(1, 10), 12, 14, 17, 20, 25]);
    public static readonly TokenTiers EndlessVideos = new("ade", [1, 3, 5, 7, 9, 11]);

    public const string SpeedUpVideo = "advspd";
    public const string CoinVideo = "advcsh";
    public const string DiamondVideo = "advdia";
    public const string OilVideo = "advoil";

    // Diamonds spent in the shop, on a shortage or on speed.
    public const string CoinsBought = "buycsh";
    public const string OilBought = "buyoil";
    public const string CertificatesBought = "buystf";
    public const string SpeedUpBought = "buyspd";
    public const string ShortOfDiamonds = "lowdia";

    // The store.
    public const string ShopDelivery = "shpany";
    public const string FirstShopDelivery = "shpfst";
    public const string EndlessDelivery = "endany";
    public const string PassGift = "pasget";
    public static readonly TokenTiers OilPacks = new("oil", [120, 300, 600]);

    /// <summary>The packs of currencies. A pack that was sold under several ids has one token.</summary>
    public static readonly IReadOnlyDictionary<string, string> ShopItems = new Dictionary<string, string>([
        .. Series("inapp_cash_{0}", "csh", 6),
        .. Series("inapp_diamond_{0}", "dia", 6),
        .. Series("inapp_staff_{0}", "stf", 4),
        .. Series("inapp_invest_{0}", "ivs", 5),
    ])
    {
        ["inapp_diamond_1_v1"] = "dia001",
        ["inapp_diamond_2_v3"] = "dia002",
        ["inapp_diamond_3_v3"] = "dia003",
        ["inapp_diamond_4_v3"] = "dia004",
        ["inapp_diamond_5_v2"] = "dia005",
        ["inapp_diamond_6_v2"] = "dia006",
    };

    /// <summary>The products that have a token of their own.</summary>
    public static readonly IReadOnlyDictionary<string, string> Products = new Dictionary<string, string>(
        Series("gift_endless_{0}_b", "end", 6)
    )
    {
        ["dawn_pack_a"] = "skndwn",
        ["dawn_pack_a_v1"] = "skndwn",
        ["gift_halloween_a"] = "sknhal",
        ["gift_christmas_a"] = "sknchr",
        ["gift_christmas_b"] = "sknfrg",
        ["gift_xmas_a"] = "sknxma",
        ["gift_xmas_b"] = "sknxmb",
        ["gift_xmas_c"] = "sknxmc",
        ["gift_limitedtime_b"] = "limitb",
        ["gift_limitedtime_c"] = "limitc",
        ["gift_limitedtime_d"] = "limitd",
        ["gift_sailing_b"] = "prgsai",
        ["gift_navigation_b"] = "prgnav",
        ["gift_daily_b"] = "dailyb",
        ["gift_daily_c"] = "dailyc",
        ["gift_pass_fund2"] = "pasvip",
        ["gift_pass_fund3"] = "passvp",
        ["offline_benefits_1"] = "assis1",
        ["offline_benefits_5"] = "assis5",
        ["offline_benefits_6"] = "assis6",
        ["offline_benefits_7"] = "assis7",
    };

    /// <summary>For all others of a family.</summary>
    public static readonly IReadOnlyDictionary<ProductFamily, string> Families = new Dictionary<ProductFamily, string>
    {
        [ProductFamily.Diamonds] = ShopDelivery,
        [ProductFamily.PiggyBank] = "piggyb",
        [ProductFamily.SkinBundle] = "sknall",
        [ProductFamily.LimitedTime] = "limitx",
        [ProductFamily.Progress] = "prglux",
        [ProductFamily.Daily] = "dailyx",
        [ProductFamily.Engineer] = "engine",
        [ProductFamily.NoBreaks] = "nobrks",
    };

    private static IEnumerable<KeyValuePair<string, string>> Series(string idPattern, string prefix, int count) =>
        Enumerable
            .Range(1, count)
            .Select(number => KeyValuePair.Create(string.Format(idPattern, number), TokenTiers.Spell(prefix, number)));
}
