namespace Marivos;

/// <summary>What is wrong with one record, for the log.</summary>
public readonly record struct SaveFault(string Key, string What)
{
    public override string ToString() => $"{Key}: {What}";
}

/// <summary>
/// Looks a whole saved game over without starting it. A rule here must hold for every moment of every version's play: what it
/// rejects costs the player all since the copy before.
/// </summary>
public sealed partial class SaveCheck(Tables tables)
{
    private const string Number = "{0}";
    private const string Impossible = "No play leads to what it says.";

    private readonly KnownIds _known = new(tables);

    /// <param name="Key">With a place for the number, if there is one for each room or passenger.</param>
    /// <param name="Fault">Of what a store has under a key; none if it is sound.</param>
    private sealed record Kind(string Key, Func<Store, string, string?> Fault);

    /// <summary>All that are looked at, as <see cref="SaveKeys"/> spells them.</summary>
    public IEnumerable<string> Keys => Kinds().Select(kind => kind.Key);

    /// <summary>None for a sound game, and for a new player's empty store.</summary>
    public List<SaveFault> Faults(Store store)
    {
        List<SaveFault> faults = FaultsWithinRecords(store);
        return faults is [] ? [.. MissingRecords(store).Select(key => new SaveFault(key, "It is missing or incomplete."))] : faults;
    }

    /// <summary>What this version doesn't know of such a game would look like damage, or be lost with the next write.</summary>
    public static bool IsOfLaterVersion(Store store) =>
        JsonUtils.ToObject<UserData>(store[UserManager.UserDataPath]) is { } user
        && Utils.IsVersion(user.Version)
        && Utils.CompareVersion(user.Version, UserManager.RunningVersion) > 0;

    private Kind[] Kinds() =>
        [
            Record<BuildingListSaveData>(SaveKeys.BuildingListPath, IsPossible),
            Record<PropertySaveData>(SaveKeys.PropertyPath, IsPossible),
            Record<PortBuildingData>(SaveKeys.PortBuildingDataPath, IsPossible),
            Record<VisitorIdSaveData>(SaveKeys.VisitorIdDataPath),
            Record<SailingSaveData>(SaveKeys.SailingPath, IsPossible),
            Record<TutorialData>(SaveKeys.TutorialDataPath),
            Record<ShopAdData>(SaveKeys.ShopAdDataPath),
            Record<VisitorEventSaveData>(SaveKeys.VisitorEventSaveDataPath),
            Record<SettleSaveData>(SaveKeys.SettleSaveDataPath),
            Record<UserSettings>(SaveKeys.UserSettingsDataPath),
            Record<SpeedUpSaveData>(SaveKeys.SpeedUpSaveDataPath),
            Record<RoleCollectionListSaveData>(SaveKeys.RoleCollectionListSaveDataPath),
            Record<MarivosSkinSaveData>(SaveKeys.MarivosSkinSaveDataPath),
            Record<RoleCollectedRewardSaveData>(SaveKeys.RoleCollectedRewardSaveDataPath),
            Record<PortCollectedRewardSaveData>(SaveKeys.PortCollectedRewardSaveDataPath),
            Record<EventCollectedRewardSaveData>(SaveKeys.EventCollectedRewardSaveDataPath),
            Record<StatisticalSaveData>(SaveKeys.StatisticalPath),
            Record<MissionSaveData>(SaveKeys.MissionDataPath, IsPossible),
            Record<SolicitingSaveData>(SaveKeys.SolicitingSaveDataDataPath),
            Record<DiyAdjustData>(SaveKeys.DIYAdjustSaveData),
            Record<CollectProgressSaveData>(SaveKeys.CollectProgressSaveDataPath),
            Record<PortCollectSaveData>(SaveKeys.PortCollectRedMarkSaveDataPath),
            Record<StoreIAPData>(SaveKeys.StoreIAPDataPath),
            Record<EventCollectSaveData>(SaveKeys.EventCollectRedMarkSaveDataPath),
            Record<RewardWheelSaveData>(SaveKeys.RewardWheelDataSaveDataPath),
            Record<SignDaySaveData>(SaveKeys.SignDaySaveDataPath),
            Record<PassCardSaveData>(SaveKeys.PassCardSaveDataPath),
            Record<LockRubbishAreaData>(SaveKeys.LockRubbishAreaDataPath, IsPossible),
            Record<AdjustUserKeySaveData>(SaveKeys.AdjustUserKeySaveDataPath),
            Record<LobbyMgrListSaveData>(SaveKeys.LobbyMgrListDataPath, IsPossible),
            Record<FirebaseUserInfo>(SaveKeys.FirebaseUserInfoPath),
            Record<StoreRecordData>(SaveKeys.StoreRecordDataPath),
            Record<UnderWayGiftData>(SaveKeys.UnderWayGiftSaveData),
            Record<GiftSaveData>(SaveKeys.SavingGiftStartData),
            Record<SailingStarGiftData>(SaveKeys.SailingStarGiftData),
            Record<ProgressGiftData>(SaveKeys.ProgressGiftSaveData),
            Record<ShopDoubleDiamondData>(SaveKeys.ShopDoubleDiamondSaveData),
            Record<FirstGiftData>(SaveKeys.FirstGiftSaveData),
            Record<EndlessGiftData>(SaveKeys.EndlessGiftSaveData),
            Record<DailyGiftData>(SaveKeys.DailyGiftSaveData),
            Record<ExternalGiftData>(SaveKeys.ExternalGiftSaveData),
            Record<ShinMergeGiftData>(SaveKeys.ShinMergeGiftSaveData),
            Record<InterstitialGiftData>(SaveKeys.InterstitialGiftSaveData),
            Record<UserData>(UserManager.UserDataPath),
            Record<TrackSaveData>(TrackManager.TrackSaveDataPath),
            Record<NotificationSaveData>(NotificationManager.NotificationSaveDataPath),
            Record<OfflineIAPData>(OfflineIAPManager.OfflineIAPSaveData),
            Record<Dictionary<string, string>>(ABTestManager.ABTestInfoSaveKey),
            Numbered<BuildingSaveData>(SaveKeys.BuildingDataPath, room => room.Id, IsPossible),
            Numbered<BuildingEmployeeSaveData>(SaveKeys.BuildingEmployeeDataPath, staff => staff.BId, IsPossible),
            Numbered<VisitorInfo>(SaveKeys.VisitorDataPath, guest => guest.Id, IsPossible),
            Whole(SaveKeys.VisitorIdKey),
            Whole(SaveKeys.LevelRewardPaidKey),
            Whole(SaveKeys.LevelRewardOwedKey),
            Text(SaveKeys.ReduceDiamondAdjustFirst, IsMark),
            Text(SaveKeys.IsFirstShowSavingGiftPanel, IsMark),
        ];

    private List<SaveFault> FaultsWithinRecords(Store store)
    {
        List<SaveFault> faults = [];
        foreach (Kind kind in Kinds())
        foreach (string key in KeysOf(store, kind.Key))
            if (kind.Fault(store, key) is { } what)
                faults.Add(new SaveFault(key, what));
        return faults;
    }

    private static Kind Record<T>(string key, Func<T, bool>? isPossible = null) =>
        new(key, (store, _) => FaultOf(store.GetString(key), isPossible));

    private static Kind Numbered<T>(string pattern, Func<T, int> id, Func<T, bool> isPossible) =>
        new(
            pattern,
            (store, key) => FaultOf<T>(store.GetString(key), record => key == SaveKeys.Numbered(pattern, id(record)) && isPossible(record))
        );

    private static Kind Whole(string key) => new(key, (store, _) => store.GetInt(key, otherwise: -1) >= 0 ? null : "It is no count.");

    private static Kind Text(string key, Func<string, bool> isPossible) =>
        new(key, (store, _) => isPossible(store.GetString(key)) ? null : Impossible);

    private static bool IsMark(string text) => text == "true";

    private static string? FaultOf<T>(string text, Func<T, bool>? isPossible)
    {
        if (RecordForm.Fault(text, typeof(T)) is { } fault)
            return fault;
        if (isPossible == null)
            return null;
        return JsonUtils.ToObject<T>(text) is { } record && isPossible(record) ? null : Impossible;
    }

    /// <summary>Those that the store has.</summary>
    private static IEnumerable<string> KeysOf(Store store, string pattern)
    {
        if (!pattern.EndsWith(Number, StringComparison.Ordinal))
            return store.HasKey(pattern) ? [pattern] : [];
        string stem = pattern[..^Number.Length];
        return store.Keys.Where(key => key.StartsWith(stem, StringComparison.Ordinal) && char.IsAsciiDigit(key[^1]));
    }
}
