namespace Marivos;

// The statistics, and the small lists of what has been reached.
public sealed partial class MarivosSaveModel
{
    public const ulong StatisticalMaxValue = ulong.MaxValue - 20_000_000_000;

    /// <summary>Time away counts from the first resident on.</summary>
    public bool CanCaluOfflineTime => TutorialData.ResidentVisitor;

    private StatisticalSaveData Statistics => StatisticalSaveData;

    public void StatisticalOilCost(int value) => Count(ref Statistics.OilCost, value);

    public void StatisticalNumberOfServices() => Count(ref Statistics.NumberOfServices, 1);

    public void StatisticalGuestRoomRevenue(BigNum value) => Count(ref Statistics.GuestRoomRevenue, value.ToDouble());

    public void StatisticalSailCount() => Count(ref Statistics.SailCount, 1);

    public void StatisticalFindGoodsCount() => Count(ref Statistics.FindGoodsCount, 1);

    public void StatisticalRecruitment3StarVisitor(int value)
    {
        if (value != 0)
            Count(ref Statistics.Recruitment3StarVisitor, value);
    }

    public void StatisticalRecruitmentCumulativeStar(int value)
    {
        if (value != 0)
            Count(ref Statistics.RecruitmentCumulativeStar, value);
    }

    /// <summary>Comes every frame, so the caller writes.</summary>
    public void StatisticalSailSpeedUpTime(double value) =>
        Statistics.SailSpeedUpTime = Math.Min(Statistics.SailSpeedUpTime + value, StatisticalMaxValue);

    public void ResetBuildingEarnCoin(bool daily = false)
    {
        (daily ? ref Statistics.DailyBuildingEarnCoin : ref Statistics.BuildingEarnCoin) = 0;
        SaveStatisticalData();
    }

    public void AddAllBuildingEarnCoin(int value)
    {
        Statistics.BuildingEarnCoin = Statistics.BuildingEarnCoin.Plus(value);
        Statistics.DailyBuildingEarnCoin = Statistics.DailyBuildingEarnCoin.Plus(value);
        SaveStatisticalData();
    }

    public void AddFullLevelBuilding(BuildingType bType, int bId)
    {
        if (Statistics.BuildingFullLevelDic.GetOrAdd(bType).AddOnce(bId))
            SaveStatisticalData();
    }

    public int GetFullLevelBuildingCount(BuildingType bType) => Statistics.BuildingFullLevelDic.GetValueOrDefault(bType)?.Count ?? 0;

    public int GetAllFullLevelBuildingCount() => Enum.GetValues<BuildingType>().Sum(GetFullLevelBuildingCount);

    public List<int> GetAreaList() => LockRubbishAreaData._areaList;

    public bool IsAreaUnlock(int shadowId) => shadowId == 0 || GetAreaList().Contains(shadowId);

    public void SetLockRubbishAreaId(int areaId)
    {
        if (IsAreaUnlock(areaId))
            return;
        GetAreaList().Add(areaId);
        SaveLockRubbishAreaData();
    }

    public bool HadGiftID(string giftID) => StoreIAPData.GiftIDs.Contains(giftID);

    public void AddGiftID(string giftID)
    {
        if (StoreIAPData.GiftIDs.AddOnce(giftID))
            SaveStoreIAPData();
    }

    public int TimesTaken(string productId) => StoreIAPData.Taken.GetValueOrDefault(productId);

    public void CountTaken(string productId)
    {
        StoreIAPData.Taken[productId] = TimesTaken(productId).Plus(1);
        SaveStoreIAPData();
    }

    public bool IsPortBuildingDataContainsKey(PortType portType, int id) =>
        PortBuildingData.UnLockPortLevelDic.GetValueOrDefault(portType)?.Contains(id) ?? false;

    /// <summary>Notes a level of a port as built. The first has always been.</summary>
    public void SavePortBuildingData(PortType portType, int id)
    {
        PortBuildingData.UnLockPortLevelDic.TryAdd(portType, [1]);
        if (!PortBuildingData.UnLockPortLevelDic[portType].AddOnce(id))
            return;
        Get<PortBuildingManager>().PortUpLevel(portType);
        SavePortBuildingData();
    }

    public void AddAdjustUserKey(string key)
    {
        if (AdjustUserKeySaveData.KeyDic.TryAdd(key, 0))
            SaveAdjustUserKeyData();
    }

    public bool IsManualOperationComplete() => TutorialData.ManualOperation;

    public bool HadSoliciting() => SolicitingSaveData.ConfirmInfos.Count > 0;

    private void Count(ref ulong counter, double amount)
    {
        UInt128 sum = (UInt128)counter + ulong.CreateSaturating(Math.Round(amount));
        counter = (ulong)UInt128.Min(sum, StatisticalMaxValue);
        SaveStatisticalData();
    }
}
