/*
 * Turns enum members into the words that TrackManager puts into its reports. TrackManager looks up
 * a word here and hands it on as a parameter, where null and an empty string differ: a null leaves
 * the parameter or the whole report out, an empty string is still sent. Sources and uses without a
 * word of their own fall back on Lower, so renaming such an enum member changes what is reported.
 */
namespace Marivos;

/// <summary>What things are called in the reports. Old reports are read beside new ones, so no word may change.</summary>
internal static class TrackKeys
{
    // In the order of TutMode.
    private static readonly string?[] Guides =
    [
        null,
        "plot",
        "first_floor",
        "start",
        "restaurant",
        "click_recruit",
        "confirm_list",
        "tourist_interaction",
        "unlock_task",
        "diy",
        "morereward",
        null,
        "setport",
        "evaluate",
        "port_rd",
        "unlock_range",
        "unlock_employee",
        "set_passenger",
        "skin",
        "passenger_order",
        "chef_cooking",
        "plate_delivery",
        "checkout",
        "unlock_checkin",
        "turntable",
        "port_invest",
        "search_event",
    ];

    /// <summary>
    /// The mode's number is the index, so a new mode in the middle of TutMode needs an entry at the
    /// same place. A number outside the list gives null, like the two empty entries, and no guide
    /// report is made.
    /// </summary>
    public static string? Guide(TutMode mode) => Guides.ElementAtOrDefault((int)mode);

    /// <summary>
    /// The currency's own name comes first. Without one, a type above Invest gives its lower-case
    /// name and any other gives null, which makes ResGet report nothing.
    /// </summary>
    public static string? Resource(PropertyType type) => Currency.Of(type)?.ReportName ?? (type > PropertyType.Invest ? Lower(type) : null);

    public static string Source(AddPropertyType source) =>
        source switch
        {
            AddPropertyType.Diamond => "get_cash",
            AddPropertyType.SignDay => "sign",
            AddPropertyType.offlinelvup
            or AddPropertyType.Iecberg
            or AddPropertyType.gift_pass
            or AddPropertyType.auto_employee
            or AddPropertyType.auto_employeelvup => "",
            _ => Lower(source),
        };

    /// <summary>
    /// Coins from these sources are summed by ResGet and reported later; for other resources the
    /// answer has no effect there.
    /// </summary>
    public static bool IsFrequent(AddPropertyType source) =>
        source
            is AddPropertyType.Bubble
                or AddPropertyType.Task
                or AddPropertyType.Seek
                or AddPropertyType.daily_task
                or AddPropertyType.tip
                or AddPropertyType.drift
                or AddPropertyType.room_rev;

    public static string Use(UsePropertyType use) =>
        use switch
        {
            UsePropertyType.Coin => "get_cash",
            UsePropertyType.BuyFacility => "buy_facilities",
            UsePropertyType.DiamondsBuild => "diamonds_build",
            _ => Lower(use),
        };

    public static string AlbumTab(IllustratedType tab) =>
        tab switch
        {
            IllustratedType.Person => "passenger",
            IllustratedType.Port => "port",
            IllustratedType.SpecialEvent => "event",
            _ => "",
        };

    /// <summary>
    /// A number that no member has gives an empty string, because GetName returns null for it.
    /// </summary>
    public static string Lower<T>(T member)
        where T : struct, Enum => Enum.GetName(member)?.ToLowerInvariant() ?? "";
}
