/*
 * Builds, once when the class is first used, the table of what the game stores, and answers which
 * entry or key belongs to a record type. The two lists are joined into Entries, from which Records
 * and the lookup by type are derived, so an entry that is added to either list turns up in those
 * without further work. EntryOf and both forms of KeyOf go through that lookup. The Record helpers
 * pair a key with a way to begin an empty record and an optional rule that judges a loaded one.
 */
namespace Marivos;

/// <summary>
/// All that is kept. Each entry is declared here once: its key, what it is, which rule holds for it, and, by the list it stands in,
/// whether it travels with the backup. Saved games depend on the keys: none may ever change.
/// </summary>
public static class SavedGame
{
    /// <summary>The ship and all that belongs to her, in the order in which the backup has it.</summary>
    public static readonly SavedEntry[] Travelling =
    [
        Record("PropertyPath", NewPurse, SaveRules.IsPossible),
        Record<BuildingListSaveData>("BuildingListPath", SaveRules.IsPossible),
        new NumberedRecord<BuildingSaveData>("BuildingDataPath_{0}", "BuildingDataKey", room => room.Id, SaveRules.IsPossible),
        new NumberedRecord<BuildingEmployeeSaveData>(
            "BuildingEmployeeDataPath_{0}",
            "BuildingEmployeeDataKey",
            staff => staff.BId,
            SaveRules.IsPossible
        ),
        Record<LockRubbishAreaData>("LockRubbishAreaDataPath", SaveRules.IsPossible),
        Record<VisitorIdSaveData>("VisitorIdDataPath"),
        new SavedWhole(SaveKeys.VisitorIdKey) { IsCount = true, AlwaysTravels = true },
        new NumberedRecord<VisitorInfo>("VisitorDataPath_{0}", "VisitorInfoSaveKey", guest => guest.Id, SaveRules.IsPossible),
        Record<SolicitingSaveData>("SolicitingSaveDataDataPath"),
        Record<SailingSaveData>("SailingPath", SaveRules.IsPossible),
        Record<SpeedUpSaveData>("SpeedUpSaveDataPath"),
        Record<StatisticalSaveData>("StatisticalPath"),
        Record<VisitorEventSaveData>("VisitorEventSaveDataPath"),
        Record<LobbyMgrListSaveData>("LobbyMgrListDataPath", SaveRules.IsPossible),
        Record<SettleSaveData>("SettleSaveDataPath"),
        Record<MissionSaveData>("MissionDataPath", SaveRules.IsPossible),
        Record<TutorialData>("TutorialDataPath"),
        Record<RewardWheelSaveData>("RewardWheelDataSaveDataPath"),
        Record<SignDaySaveData>("SignDaySaveDataPath"),
        Record("UserSettingsDataPath", () => new UserSettings(I18n.Instance.CurrentLanguageExtend)),
        Record("ShopAdDataPath", () => new ShopAdData(TimeSystem.GetLoacalTime())),
        new SavedText(SaveKeys.ReduceDiamondAdjustFirst, IsMark),
        Record<DiyAdjustData>("DIYAdjustSaveData"),
        Record<RoleCollectionListSaveData>("RoleCollectionListSaveDataPath"),
        Record<CollectProgressSaveData>("CollectProgressSaveDataPath"),
        Record<PortCollectSaveData>("PortCollectRedMarkSaveDataPath"),
        Record<EventCollectSaveData>("EventCollectRedMarkSaveDataPath"),
        Record<RoleCollectedRewardSaveData>("RoleCollectedRewardSaveDataPath"),
        Record<PortCollectedRewardSaveData>("PortCollectedRewardSaveDataPath"),
        Record<EventCollectedRewardSaveData>("EventCollectedRewardSaveDataPath"),
        Record<MarivosSkinSaveData>("MarivosSkinSaveDataPath"),
        Record<StoreIAPData>("StoreIAPDataPath"),
        Record<PassCardSaveData>("PassCardSaveDataPath"),
        Record<PortBuildingData>("PortBuildingDataPath", SaveRules.IsPossible),
        Record<AdjustUserKeySaveData>("AdjustUserKeySaveDataPath"),
        new ServiceRecord<UserData>(UserManager.UserDataPath),
        new SavedText(GPAssetPackMgr.AssetDeliveryCacheDataPath),
        Record<UnderWayGiftData>("UnderWayGiftSaveData"),
        Record<GiftSaveData>("SavingGiftStartData"),
        new SavedText(GiftManager.IsFirstShowSavingGiftPanel, IsMark),
        Record<SailingStarGiftData>("SailingStarGiftData"),
        Record<ProgressGiftData>("ProgressGiftSaveData"),
        Record<ShopDoubleDiamondData>("ShopDoubleDiamondSaveData"),
        Record<FirstGiftData>("FirstGiftSaveData"),
        Record<EndlessGiftData>("EndlessGiftSaveData"),
        Record<DailyGiftData>("DailyGiftSaveData"),
        Record<InterstitialGiftData>("InterstitialGiftSaveData"),
        Record<ShinMergeGiftData>("ShinMergeGiftSaveData"),
        new ServiceRecord<NotificationSaveData>(NotificationManager.NotificationSaveDataPath),
        new ServiceRecord<OfflineIAPData>(OfflineIAPManager.OfflineIAPSaveData),
        new ServiceRecord<StoreRecordData>("StoreRecordDataPath"),
        new ServiceRecord<Dictionary<string, string>>(ABTestManager.ABTestInfoSaveKey),
        new SavedText(TrackManager.USDREVENUE),
        new SavedWhole("first_channel"),
        new SavedWhole("first_ad_game_time"),
        new SavedWhole("MarivosLevelUpTrackKey"),
        new SavedWhole("sum_video"),
        new SavedFloating("sum_money"),
        new SavedWhole("PlayerAdjustADRevenue"),
        new SavedFloating(UserManager.GameTimerKey),
        new ServiceRecord<TrackSaveData>(TrackManager.TrackSaveDataPath),
        Record<ExternalGiftData>("ExternalGiftSaveData"),
        new SavedWhole(SaveKeys.LevelRewardPaidKey) { IsCount = true },
        new SavedWhole(SaveKeys.LevelRewardOwedKey) { IsCount = true },
    ];

    /// <summary>What a restored ship finds as it is.</summary>
    public static readonly SavedEntry[] ThisMachines =
    [
        new ServiceRecord<FirebaseUserInfo>("FirebaseUserInfoPath"),
        new SavedText(TimeSystem.LastTickTime_SaveKey),
        new SavedText(TimeSystem.LastLocalTime_SaveKey),
        new SavedText(TrustedTime.BootKey),
        new SavedWhole(GameManager.GameInitTimeOutKey),
        new SavedText(ABTestUIExecutor.AB_NAME),
        new SavedText(VibrationExecutor.VibrationDataPath),
    ];

    /// <summary>
    /// Must stand below both lists. Static fields are initialised in the order of the text, so
    /// above them it would spread a list that is still null, and the class could not be used at
    /// all. For the same reason Records and ByType have to follow it.
    /// </summary>
    public static readonly SavedEntry[] Entries = [.. Travelling, .. ThisMachines];

    /// <summary>Those of <see cref="MarivosSaveModel"/>.</summary>
    public static readonly ISavedRecord[] Records = [.. Entries.OfType<ISavedRecord>()];

    /// <summary>
    /// Entries whose Type is null cannot be found this way and are left out. ToDictionary throws on
    /// a key that comes twice, so two entries with the same Type, in whichever of the lists, would
    /// make the initialisation of the whole class fail. A second value of a kind that is stored
    /// already therefore needs a type of its own.
    /// </summary>
    private static readonly Dictionary<Type, SavedEntry> ByType = Entries
        .Where(entry => entry.Type != null)
        .ToDictionary(entry => entry.Type!);

    /// <summary>
    /// Throws KeyNotFoundException for a type that no entry declares; a new record has to be put in
    /// one of the lists before anything asks for it here.
    /// </summary>
    public static SavedEntry EntryOf<T>() => ByType[typeof(T)];

    /// <summary>
    /// Lets callers name the type instead of repeating the text of the key:
    /// KeyOf&lt;SailingSaveData&gt;() gives "SailingPath".
    /// </summary>
    public static string KeyOf<T>() => EntryOf<T>().Key;

    /// <summary>Of one room's or passenger's record.</summary>
    public static string KeyOf<T>(int id) => ((NumberedRecord<T>)EntryOf<T>()).KeyOf(id);

    /// <summary>
    /// For types with a constructor that takes no arguments; their field initialisers are the state
    /// of a new game. The compiler tells the two overloads apart by the shape of the second
    /// argument: a function of a record and the KnownIds is a rule and lands here, one without
    /// parameters is a beginning and lands below. Without a rule, null is handed on.
    /// </summary>
    private static SavedRecord<T> Record<T>(string key, Func<T, KnownIds, bool>? isPossible = null)
        where T : class, new() => new(key, () => new T(), isPossible);

    /// <summary>
    /// For types that need values to begin with, such as UserSettings with its language. The
    /// function is handed on and not called here, so the language or the day is read when a record
    /// is begun, not when the table is built.
    /// </summary>
    private static SavedRecord<T> Record<T>(string key, Func<T> begin, Func<T, KnownIds, bool>? isPossible = null)
        where T : class => new(key, begin, isPossible);

    /// <summary>
    /// Passed to its entry as a method and not as a finished purse, so that building the table does
    /// not need the settings yet.
    /// </summary>
    private static PropertySaveData NewPurse()
    {
        // Needs a running scope that can supply the AssetsManager, so a purse can only be begun
        // after that is set up.
        GlobalSettings settings = LifetimeScope.Running.Get<AssetsManager>().GlobalSettings;
        // Only coins and diamonds come from the settings. The rest keeps the defaults of the
        // record: level 1, one BuildEnengineer, and no oil, water or power.
        return new PropertySaveData(settings.BeginMoney.ToBigNum(), settings.BeginDiamond);
    }

    /// <summary>
    /// The rule for the two texts that serve as flags. The comparison is exact, so "True", which
    /// bool.ToString() would give, does not pass, and neither does "1" or an empty text.
    /// </summary>
    private static bool IsMark(string text) => text == "true";
}
