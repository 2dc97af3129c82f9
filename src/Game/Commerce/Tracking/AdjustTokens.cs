namespace Marivos;

/// <summary>
/// The name of every milestone: six letters and digits each. Only the chests and the entries of the album share some. Saved games hold
/// those that are reported once, so none may ever change.
/// </summary>
public static class AdjustTokens
{
    // The liner.
    public const string TopLevel = "h2a276";
    public const string Deck2 = "deck02";
    public const string Deck3 = "deck03";
    public static readonly TokenTiers Levels = new("lvl", [.. Enumerable.Range(2, 12), 15, 18, 21, 25, 30, 35, 40, 45, 50]);
    public static readonly TokenTiers Areas = new("area", [.. Enumerable.Range(200001, 8)]);

    // Rooms.
    public const string Built = "builtb";
    public const string BuiltForDiamonds = "spddia";
    public const string BuiltForVideo = "spdadv";
    public const string ResidentSelected = "ressel";
    public const string ResidentConfirmed = "rescfm";
    public static readonly TokenTiers Rooms = new(
        "br",
        [
            .. (int[])[101002, 101004, 101006, 101008, 101010, 101012, 101017, 101031, 101032, 103001],
            .. Enumerable.Range(101022, 8),
            .. Enumerable.Range(102002, 4),
            .. Enumerable.Range(102007, 5),
            .. Enumerable.Range(102014, 5),
        ]
    );
    public static readonly TokenTiers Upgrades = new("upn", [30, 35, 40, 45, 50, 60]);
    public static readonly TokenTiers SupplyUpgrades = TokenTiers.Among(
        "sup",
        BuildingType.LH_WaterRoom,
        BuildingType.LH_PowerRoom,
        BuildingType.LH_DynamicRoom
    );
    public static readonly TokenTiers FullRooms = TokenTiers.Among(
        "ful",
        BuildingType.Restaurant,
        BuildingType.FruitJuiceShop,
        BuildingType.Cinema,
        BuildingType.ClothingShop,
        BuildingType.Hydrotherapy,
        BuildingType.Gym,
        BuildingType.YLZX,
        BuildingType.Buffet,
        BuildingType.Pub,
        BuildingType.GiftStore,
        BuildingType.PetHouse,
        BuildingType.LH_WaterRoom,
        BuildingType.LH_PowerRoom,
        BuildingType.LH_DynamicRoom,
        BuildingType.OperaHouse,
        BuildingType.Arena,
        BuildingType.SaunaRoom,
        BuildingType.WestrnRestaurant,
        BuildingType.JewelryStore,
        BuildingType.GuestRoomLv1,
        BuildingType.GuestRoomLv2,
        BuildingType.PresidentialSuite
    );

    // Decorations.
    public const string Decorated = "diyany";
    public const string DecoratedForDiamonds = "diydia";
    public const string DecoratedForVideo = "diyadv";
    public const string DecorationPaid = "diypay";
    public const string FirstDecorationPaid = "diyfst";
    public static readonly TokenTiers DIYMoneyTimes = new("diym", [1, 3, 5, 10, 15, 20]);
    public static readonly TokenTiers DIYDiamondTimes = new("diyd", [1, 3, 5, 10, 15, 20]);
    public static readonly TokenTiers DIYADTimes = new("diyv", [1, 3, 5, 10, 15]);

    // Staff.
    public const string Hired = "hirany";
    public const string Trained = "risany";
    public const string FullyTrained = "rismax";
    public const string LobbyManagerTried = "lobtry";
    public const string LobbyManagerBought = "lobbuy";
    private static readonly EmployeeType[] HiredStaff =
    [
        EmployeeType.Waiter,
        EmployeeType.Chef,
        EmployeeType.Cashier,
        EmployeeType.Salesman,
        EmployeeType.GymCoach,
        EmployeeType.Dealer,
    ];
    public static readonly TokenTiers Hirings = TokenTiers.Among("hire", HiredStaff);
    public static readonly TokenTiers Trainings = TokenTiers.Among("rise", [.. HiredStaff, EmployeeType.Cleaner, EmployeeType.Singer]);
    public static readonly TokenTiers TrainingPayments = TokenTiers.Among("rispy", PayType.Diamond, PayType.EmployeeCertificate);
    public static readonly TokenTiers TrainingCounts = new("risn", [4, 7, 10, 13, 19]);
    public static readonly TokenTiers LobbyManagersTried = new("lobt", [1, 2, 3]);
    public static readonly TokenTiers LobbyManagersBought = new("lobb", [1, 2, 3]);

    // Voyages and ports.
    public const string PortChosen = "gd7p2c";
    public const string RedrawForVideo = "askvid";
    public const string RedrawForDiamonds = "askdia";
    public const string Departure = "depart";
    public const string RefuelledDeparture = "depoil";
    public const string SpeedUpOfVoyage = "h2a280";
    public const string Arrival = "salany";
    public const string BillDoubledForVideo = "bilvid";
    public const string BillDoubledForDiamonds = "bildia";
    public const string Investment = "invest";
    public const string PortBuilt = "prtbld";
    public const string PortBuiltForVideo = "prtvid";
    public const string PortBuiltForDiamonds = "prtdia";
    public const string ResearchBegun = "rsrbeg";
    public const string ResearchEnded = "rsrend";
    public static readonly TokenTiers Redraws = new("askn", [1, 2, 3]);
    public static readonly TokenTiers SpeedUps = new("spd", [1, 3, 5, 7, 10, 15, 20, 25, 30]);
    public static readonly TokenTiers Arrivals = new("sal", [.. Enumerable.Range(1, 16), 18, 20, 22, 24]);
    public static readonly TokenTiers DoubledBills = new("biln", [1, 2]);

    // What is met at sea.
    public const string EventVideo = "evtvid";
    public const string EventReward = "evtrew";
    public const string ChestSought = "chstgo";
    public const string GuestWelcomed = "gstvid";
    public static readonly EventTokens Sight = new("sgttak", ["sgtvid", EventVideo, VideoReward], EventReward);
    public static readonly EventTokens Find = new("fndtak", [EventVideo, VideoReward, "fndvid"], null);
    public static readonly EventTokens Flotsam = new("flotak", ["flovid", "floopn", EventVideo, VideoReward], EventReward);
    public static readonly EventTokens Tip = new("tiptak", ["tipvid", EventVideo, VideoReward], EventReward);
    public static readonly TokenTiers EventCounts = new("evt", [23, 29, 37, 47, 55, 61, 67]);

    // Missions, album, log and wheel.
    public const string AllMissions = "misall";
    public const string AlbumEntry = "albany";
    public const string LogDoubled = "logdbl";
    public const string WheelTurn = "whlany";
    public const string WheelTurnForVideo = "whlvid";
    public const string FiveStars = "rated5";
    public const string SocialReward = "social";
    public static readonly TokenTiers Missions = new(
        "mis",
        [5, 6, 8, 10, 12, 14, 16, 20, 25, 30, 35, 40, 45, 50, 55, 60, 70, 80, 100, 120, 150, 180, 210, 250, 300]
    );
    public static readonly TokenTiers DailyMissions = TokenTiers.Among(
        "dms",
        MissionType.Turntable,
        MissionType.SignIn,
        MissionType.OpenIllustrated,
        MissionType.WatchVideo
    );
    public static readonly TokenTiers AlbumChests = new("alb", [1, 2, 4, 6, 8, 10, 12, 15, 21, 24, 27, 30, 33]);
    public static readonly TokenTiers AlbumEntries = new("alb", [21, 24, 27, 30, 33]);
    public static readonly TokenTiers LogDays = new("log", [.. Enumerable.Range(1, 7)]);
    public static readonly TokenTiers DaysSinceFirstSeen = new("day", [1, 3, 7, 14]);

    // The time away.
    public const string AbsenceClaimed = "offtak";
    public const string AbsenceDoubled = "offvid";
    public static readonly TokenTiers AssistantsDoubled = TokenTiers.Among("offv", Enum.GetValues<OfflineRoleType>());

    // Sponsor breaks. Their revenue is counted in thousandths.
    public const string Video = "advany";
    public const string VideoReward = "advrew";
    public static readonly TokenTiers FirstRevenue = new("rf", [4, 5, 10, 20, 30, 40, 50, 60, 70, 80, 90, 100]);
    public static readonly TokenTiers TotalRevenue = new("rt", [60, 100, 150, 200, 300, 500, 700, 900, 1200, 1500]);
    public static readonly TokenTiers Videos = new("adv", [.. Enumerable.Range(1, 10), 12, 14, 17, 20, 25]);
    public static readonly TokenTiers EndlessVideos = new("ade", [1, 3, 5, 7, 9, 11]);

    public const string SpeedUpVideo = "advspd";
    public const string CoinVideo = "advcsh";
    public const string ShortageCoinVideo = "advlck";
    public const string DiamondVideo = "advdia";
    public const string OilVideo = "advoil";

    // Diamonds spent in the shop, on a shortage or on speed.
    public const string CoinsBought = "buycsh";
    public const string OilBought = "buyoil";
    public const string CertificatesBought = "buystf";
    public const string SpeedUpBought = "buyspd";
    public const string ShortOfDiamonds = "lowdia";

    // The store.
    public const string FirstDiamondsSpent = "h2a278";
    public const string DiamondsSpent = "h2a279";
    public const string ShopDelivery = "shpany";
    public const string FirstShopDelivery = "shpfst";
    public const string EndlessDelivery = "endany";
    public const string AuroraShopShown = "sknaur";
    public const string FirstEndlessStep = "endfst";
    public const string EndlessVideo = "endvid";
    public const string LimitedTimeVideo = "limvid";
    public const string DailyPackVideo = "dayvid";
    public const string WelcomeGift = "welcom";
    public const string PassGift = "pasget";
    public static readonly TokenTiers OilPacks = new("oil", [120, 300, 600]);
    public static readonly IReadOnlyDictionary<string, string> OilProducts = Series("inapp_oil_{0}", "gas", 3).ToDictionary();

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

    // For a product of these families that has no token of its own.
    public const string PiggyBank = "piggyb";
    public const string LiveryBundle = "sknall";
    public const string LimitedTimePack = "limitx";
    public const string Chest = "prglux";
    public const string DailyPack = "dailyx";
    public const string Engineer = "engine";
    public const string NoBreaks = "nobrks";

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

    private static IEnumerable<KeyValuePair<string, string>> Series(string idPattern, string prefix, int count) =>
        Enumerable
            .Range(1, count)
            .Select(number => KeyValuePair.Create(string.Format(idPattern, number), TokenTiers.Spell(prefix, number)));
}
