namespace Marivos;

/// <summary>Numbers and names that many parts of the game must agree on.</summary>
public static class UICommon
{
    /// <summary>The group of all movements aboard: they pause and hurry together.</summary>
    public const string TWEEN_CONTROL_KEY = "ANIMKEY";
    public const string Tag_Person = "Person";

    public const int DIYCover_Z = -40;
    public const int WalkIntoShip_Z = -26;
    public const int NoBId = -1;
    public const int ForedeckBId = 200000;
    public const int TutorialRestaurantBId = 102001;

    /// <summary>By so many per cent a broken room earns less.</summary>
    public const int BuildingReducePer = 20;
    public const int MaxBuildEngineerNum = 2;

    /// <summary>The levels at which the hull grows.</summary>
    public const int ShipBodyLv2 = 4;
    public const int ShipBodyLv3 = 10;

    public const string EnoughCoinTextColor = "FFF9EF";
    public const string NotEnoughCoinRedColor = "FF3A3A";
    public const string EnoughCoinGreenColor = "00CB00";

    public const string Prefab_DIYOptionView = "DIYOptionView";
    public const string Prefab_EventAddResView = "EventAddResView";
    public const string Prefab_EmployeeUnlockView = "EmployeeUnlockView";
    public const string Prefab_EmployeeUpgradeBtn = "EmployeeUpgradeBtn";
    public const string Prefab_ServeManualView = "ServeManualView";
    public const string Prefab_ResidentView = "ResidentView";
    public const string Prefab_ManualOperationView = "ManualOperationView";
    public const string Prefab_BuildingEngineer = "BuildingEngineer";
    public const string Prefab_BuildSmogAnim = "BuildSmogAnim";

    public const string AddressableSyncPath = "MarivosCore/UIPanelsSync/{0}";
    public const string AddressableSyncQuestionnairePath = "MarivosCore/UIPanelsSync/Questionnaire/{0}";
    public const string AddressableSyncGiftPath = "MarivosCore/UIPanelsSync/Gift/{0}";
    public const string AddressableSyncLobbyMgrPath = "MarivosCore/UIPanelsSync/LobbyMgr/{0}";

    public static readonly Vector3 InsideCameraDefaultPos = new(1.27f, 3.5f, 0);

    public static readonly IReadOnlyList<BuildingType> GuestRoomTypes =
    [
        BuildingType.GuestRoomLv1,
        BuildingType.GuestRoomLv2,
        BuildingType.PresidentialSuite,
    ];

    /// <summary>The staff who walk about their room.</summary>
    public static readonly IReadOnlyList<EmployeeType> PathfindEmployeeTypes =
    [
        EmployeeType.Waiter,
        EmployeeType.Cleaner,
        EmployeeType.Performer,
        EmployeeType.Engineer,
    ];

    /// <summary>The flags of the languages that the game offers, in the order of their list.</summary>
    public static readonly IReadOnlyList<int> LanguageExtends =
    [
        SystemLanguageExtend.English,
        SystemLanguageExtend.ChineseSimplified,
        SystemLanguageExtend.ChineseTraditional,
        SystemLanguageExtend.Japanese,
        SystemLanguageExtend.Korean,
        SystemLanguageExtend.French,
        SystemLanguageExtend.German,
        SystemLanguageExtend.Indonesian,
        SystemLanguageExtend.Italian,
        SystemLanguageExtend.Portuguese,
        SystemLanguageExtend.Spanish,
        SystemLanguageExtend.Thai,
        SystemLanguageExtend.Vietnamese,
        SystemLanguageExtend.Hindi,
        SystemLanguageExtend.Malay,
        SystemLanguageExtend.Russian,
        SystemLanguageExtend.Arabic,
        SystemLanguageExtend.Polish,
        SystemLanguageExtend.Turkish,
    ];

    public static readonly IReadOnlyDictionary<MarivosSkinType, string> MarivosSkinPrefabNameDic = new Dictionary<MarivosSkinType, string>
    {
        [MarivosSkinType.Original] = "MarivosSkin_Original",
        [MarivosSkinType.Xmas] = "MarivosSkin_Xmas",
        [MarivosSkinType.BreakIce] = "MarivosSkin_Aurora",
        [MarivosSkinType.Hallowmas] = "MarivosSkin_Hallowmas",
        [MarivosSkinType.Frog] = "MarivosSkin_Frog",
    };
}
