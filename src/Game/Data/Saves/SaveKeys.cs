using System.Globalization;

namespace Marivos;

/// <summary>Where each record lies in the store. Saved games depend on these names: none may ever change.</summary>
public static class SaveKeys
{
    public const string BuildingListPath = nameof(BuildingListPath);
    public const string PropertyPath = nameof(PropertyPath);
    public const string PortBuildingDataPath = nameof(PortBuildingDataPath);
    public const string VisitorIdDataPath = nameof(VisitorIdDataPath);
    public const string SailingPath = nameof(SailingPath);
    public const string TutorialDataPath = nameof(TutorialDataPath);
    public const string ShopAdDataPath = nameof(ShopAdDataPath);
    public const string VisitorEventSaveDataPath = nameof(VisitorEventSaveDataPath);
    public const string SettleSaveDataPath = nameof(SettleSaveDataPath);
    public const string UserSettingsDataPath = nameof(UserSettingsDataPath);
    public const string SpeedUpSaveDataPath = nameof(SpeedUpSaveDataPath);
    public const string RoleCollectionListSaveDataPath = nameof(RoleCollectionListSaveDataPath);
    public const string MarivosSkinSaveDataPath = nameof(MarivosSkinSaveDataPath);
    public const string RoleCollectedRewardSaveDataPath = nameof(RoleCollectedRewardSaveDataPath);
    public const string PortCollectedRewardSaveDataPath = nameof(PortCollectedRewardSaveDataPath);
    public const string EventCollectedRewardSaveDataPath = nameof(EventCollectedRewardSaveDataPath);
    public const string StatisticalPath = nameof(StatisticalPath);
    public const string MissionDataPath = nameof(MissionDataPath);
    public const string SolicitingSaveDataDataPath = nameof(SolicitingSaveDataDataPath);
    public const string DIYAdjustSaveData = nameof(DIYAdjustSaveData);
    public const string CollectProgressSaveDataPath = nameof(CollectProgressSaveDataPath);
    public const string PortCollectRedMarkSaveDataPath = nameof(PortCollectRedMarkSaveDataPath);
    public const string StoreIAPDataPath = nameof(StoreIAPDataPath);
    public const string EventCollectRedMarkSaveDataPath = nameof(EventCollectRedMarkSaveDataPath);
    public const string RewardWheelDataSaveDataPath = nameof(RewardWheelDataSaveDataPath);
    public const string SignDaySaveDataPath = nameof(SignDaySaveDataPath);
    public const string PassCardSaveDataPath = nameof(PassCardSaveDataPath);
    public const string LockRubbishAreaDataPath = nameof(LockRubbishAreaDataPath);
    public const string AdjustUserKeySaveDataPath = nameof(AdjustUserKeySaveDataPath);
    public const string LobbyMgrListDataPath = nameof(LobbyMgrListDataPath);
    public const string FirebaseUserInfoPath = nameof(FirebaseUserInfoPath);

    // The store and its offers.
    public const string StoreRecordDataPath = nameof(StoreRecordDataPath);
    public const string UnderWayGiftSaveData = nameof(UnderWayGiftSaveData);
    public const string SavingGiftStartData = nameof(SavingGiftStartData);
    public const string SailingStarGiftData = nameof(SailingStarGiftData);
    public const string ProgressGiftSaveData = nameof(ProgressGiftSaveData);
    public const string ShopDoubleDiamondSaveData = nameof(ShopDoubleDiamondSaveData);
    public const string FirstGiftSaveData = nameof(FirstGiftSaveData);
    public const string EndlessGiftSaveData = nameof(EndlessGiftSaveData);
    public const string DailyGiftSaveData = nameof(DailyGiftSaveData);
    public const string ExternalGiftSaveData = nameof(ExternalGiftSaveData);
    public const string ShinMergeGiftSaveData = nameof(ShinMergeGiftSaveData);
    public const string InterstitialGiftSaveData = nameof(InterstitialGiftSaveData);

    // One for each room or passenger.
    public const string BuildingDataPath = "BuildingDataPath_{0}";
    public const string BuildingEmployeeDataPath = "BuildingEmployeeDataPath_{0}";
    public const string VisitorDataPath = "VisitorDataPath_{0}";

    // Plain values.
    public const string VisitorIdKey = nameof(VisitorIdKey);
    public const string LevelRewardPaidKey = nameof(LevelRewardPaidKey);
    public const string LevelRewardOwedKey = nameof(LevelRewardOwedKey);
    public const string IsFirstShowSavingGiftPanel = nameof(IsFirstShowSavingGiftPanel);
    public const string ReduceDiamondAdjustFirst = nameof(ReduceDiamondAdjustFirst);

    /// <summary>The key of one room's or passenger's record.</summary>
    public static string Numbered(string pattern, int id) => string.Format(CultureInfo.InvariantCulture, pattern, id);
}
