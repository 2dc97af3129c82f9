using System.Globalization;
using Brisvale;

namespace Marivos;

/// <summary>
/// Which keys of the store are the ship and travel, and which are this machine's own. A new key belongs in one of the two lists; a
/// test looks for those that are in neither.
/// </summary>
public static class SaveEntries
{
    public const string BuildingDataKey = nameof(BuildingDataKey);
    public const string BuildingEmployeeDataKey = nameof(BuildingEmployeeDataKey);
    public const string VisitorInfoSaveKey = nameof(VisitorInfoSaveKey);

    private const int TokenLength = 6;

    private static readonly Entry[] Carried =
    [
        new Text(SaveKeys.PropertyPath),
        new Text(SaveKeys.BuildingListPath),
        new Map<BuildingSaveData>(BuildingDataKey, SaveKeys.BuildingDataPath, room => room.Id),
        new Map<BuildingEmployeeSaveData>(BuildingEmployeeDataKey, SaveKeys.BuildingEmployeeDataPath, staff => staff.BId),
        new Text(SaveKeys.LockRubbishAreaDataPath),
        new Text(SaveKeys.VisitorIdDataPath),
        new Whole(SaveKeys.VisitorIdKey, Always: true),
        new Map<VisitorInfo>(VisitorInfoSaveKey, SaveKeys.VisitorDataPath, visitor => visitor.Id),
        new Text(SaveKeys.SolicitingSaveDataDataPath),
        new Text(SaveKeys.SailingPath),
        new Text(SaveKeys.SpeedUpSaveDataPath),
        new Text(SaveKeys.StatisticalPath),
        new Text(SaveKeys.VisitorEventSaveDataPath),
        new Text(SaveKeys.LobbyMgrListDataPath),
        new Text(SaveKeys.SettleSaveDataPath),
        new Text(SaveKeys.MissionDataPath),
        new Text(SaveKeys.TutorialDataPath),
        new Text(SaveKeys.RewardWheelDataSaveDataPath),
        new Text(SaveKeys.SignDaySaveDataPath),
        new Text(SaveKeys.UserSettingsDataPath),
        new Text(SaveKeys.ShopAdDataPath),
        new Text(SaveKeys.ReduceDiamondAdjustFirst),
        new Text(SaveKeys.DIYAdjustSaveData),
        new Text(SaveKeys.RoleCollectionListSaveDataPath),
        new Text(SaveKeys.CollectProgressSaveDataPath),
        new Text(SaveKeys.PortCollectRedMarkSaveDataPath),
        new Text(SaveKeys.EventCollectRedMarkSaveDataPath),
        new Text(SaveKeys.RoleCollectedRewardSaveDataPath),
        new Text(SaveKeys.PortCollectedRewardSaveDataPath),
        new Text(SaveKeys.EventCollectedRewardSaveDataPath),
        new Text(SaveKeys.MarivosSkinSaveDataPath),
        new Text(SaveKeys.StoreIAPDataPath),
        new Text(SaveKeys.PassCardSaveDataPath),
        new Text(SaveKeys.PortBuildingDataPath),
        new Text(SaveKeys.AdjustUserKeySaveDataPath),
        new Text(UserManager.UserDataPath),
        new Text(GPAssetPackMgr.AssetDeliveryCacheDataPath),
        new Text(SaveKeys.UnderWayGiftSaveData),
        new Text(SaveKeys.SavingGiftStartData),
        new Text(SaveKeys.IsFirstShowSavingGiftPanel),
        new Text(SaveKeys.SailingStarGiftData),
        new Text(SaveKeys.ProgressGiftSaveData),
        new Text(SaveKeys.ShopDoubleDiamondSaveData),
        new Text(SaveKeys.FirstGiftSaveData),
        new Text(SaveKeys.EndlessGiftSaveData),
        new Text(SaveKeys.DailyGiftSaveData),
        new Text(SaveKeys.InterstitialGiftSaveData),
        new Text(SaveKeys.ShinMergeGiftSaveData),
        new Text(NotificationManager.NotificationSaveDataPath),
        new Text(OfflineIAPManager.OfflineIAPSaveData),
        new Text(SaveKeys.StoreRecordDataPath),
        new Text(ABTestManager.ABTestInfoSaveKey),
        new Text(TrackManager.USDREVENUE),
        new Whole("first_channel"),
        new Whole("first_ad_game_time"),
        new Whole("MarivosLevelUpTrackKey"),
        new Whole("sum_video"),
        new Floating("sum_money"),
        new Whole("PlayerAdjustADRevenue"),
        new Floating(UserManager.GameTimerKey),
        new Text(TrackManager.TrackSaveDataPath),
        new Text(SaveKeys.ExternalGiftSaveData),
        new Whole(SaveKeys.LevelRewardPaidKey),
        new Whole(SaveKeys.LevelRewardOwedKey),
    ];

    private static readonly string[] ThisMachines =
    [
        SaveKeys.FirebaseUserInfoPath,
        TimeSystem.LastTickTime_SaveKey,
        TimeSystem.LastLocalTime_SaveKey,
        TrustedTime.BootKey,
        GameManager.GameInitTimeOutKey,
        ABTestUIExecutor.AB_NAME,
        VibrationExecutor.VibrationDataPath,
    ];

    public static bool IsCarried(string key) => Carried.Any(entry => entry.Holds(key));

    public static bool IsThisMachines(string key) => ThisMachines.Contains(key) || IsMilestoneMark(key);

    /// <summary>A record that was never written is left out, and begins anew on the other side as it would here.</summary>
    public static void Pack(Store store, FormatData container)
    {
        foreach (Entry entry in Carried)
            if (entry.Read(store) is { } value)
                container.AddValue(entry.Key, value);
    }

    /// <summary>Into a store of its own, where it can be looked at without harm. Entries that aren't known are ignored.</summary>
    /// <exception cref="InvalidDataException">A number or a map is none.</exception>
    public static Store Unpack(FormatData container)
    {
        var store = new Store();
        foreach (string key in container.GetKeys())
            ParsingValue(store, key, container.GetBox(key).GetValue() ?? "");
        return store;
    }

    /// <summary>That this machine has reported a milestone is noted under its token. What travels is the record of them all.</summary>
    private static bool IsMilestoneMark(string key) => key.Length == TokenLength && key.All(char.IsAsciiLetterOrDigit);

    private static void ParsingValue(Store store, string key, string value) =>
        Carried.FirstOrDefault(entry => entry.Key == key)?.Write(store, value);

    private abstract record Entry(string Key)
    {
        protected InvalidDataException Unreadable => new($"The entry {Key} can't be read.");

        public virtual bool Holds(string storeKey) => storeKey == Key;

        public abstract string? Read(Store store);

        public abstract void Write(Store store, string value);
    }

    private sealed record Text(string Key) : Entry(Key)
    {
        public override string? Read(Store store) => store[Key];

        public override void Write(Store store, string value) => store.SetString(Key, value);
    }

    private sealed record Whole(string Key, bool Always = false) : Entry(Key)
    {
        public override string? Read(Store store) =>
            Always || store.HasKey(Key) ? store.GetInt(Key).ToString(CultureInfo.InvariantCulture) : null;

        public override void Write(Store store, string value) =>
            store.SetInt(Key, int.TryParse(value, CultureInfo.InvariantCulture, out int number) ? number : throw Unreadable);
    }

    private sealed record Floating(string Key) : Entry(Key)
    {
        public override string? Read(Store store) => store.HasKey(Key) ? store.GetFloat(Key).ToString(CultureInfo.InvariantCulture) : null;

        public override void Write(Store store, string value)
        {
            if (!float.TryParse(value, CultureInfo.InvariantCulture, out float number) || !float.IsFinite(number))
                throw Unreadable;
            store.SetFloat(Key, number);
        }
    }

    /// <summary>All numbered records of a kind. Each is stored under its own id: a key from outside must not choose the place.</summary>
    private sealed record Map<T>(string Key, string Pattern, Func<T, int> IdOf) : Entry(Key)
    {
        private readonly string _prefix = Pattern[..Pattern.IndexOf('{')];

        public override bool Holds(string storeKey) =>
            storeKey.StartsWith(_prefix, StringComparison.Ordinal) && int.TryParse(storeKey.AsSpan(_prefix.Length), out _);

        public override string Read(Store store) => JsonUtils.ToJson(store.Keys.Where(Holds).ToDictionary(key => key, key => store[key]));

        public override void Write(Store store, string value)
        {
            foreach (string json in JsonUtils.ToObject<Dictionary<string, string>>(value)?.Values ?? throw Unreadable)
            {
                T record = JsonUtils.ToObject<T>(json) ?? throw Unreadable;
                store.SetString(_prefix + IdOf(record).ToString(CultureInfo.InvariantCulture), json);
            }
        }
    }
}
