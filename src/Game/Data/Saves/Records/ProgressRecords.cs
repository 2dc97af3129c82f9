namespace Marivos;

/// <summary>Which guides are done.</summary>
public sealed class TutorialData
{
    public bool Plot;
    public bool Prologue;
    public bool FirstFloor;
    public bool BuildRestaurant;
    public bool Recruit;
    public bool ConfirmVisitor;
    public bool ManualOperation;
    public bool MissionReward;
    public bool DIY;
    public bool Setport;
    public bool SailSettle;
    public bool SecondSail;
    public bool ClearArea;
    public bool RecruitEmployee;
    public bool ResidentVisitor;
    public bool SkinShop;
    public bool PortInvest;
    public bool FindGoods;
    public bool MissionRewardMark;

    /// <summary>All but the skin shop's.</summary>
    public void CloseAll()
    {
        Plot = Prologue = FirstFloor = BuildRestaurant = Recruit = ConfirmVisitor = ManualOperation = MissionReward = DIY = true;
        Setport = SailSettle = SecondSail = ClearArea = RecruitEmployee = ResidentVisitor = PortInvest = FindGoods = true;
        MissionRewardMark = true;
    }
}

public sealed class MissionSaveData
{
    public List<int> CurIds = [];
    public Dictionary<int, int> CompleteIds = [];

    /// <summary>Those that were announced already.</summary>
    public Dictionary<int, int> NotiIdDic = [];
    public bool RedDotSwitch;

    /// <summary>What each coin mission had counted when their common counter began anew for another.</summary>
    public Dictionary<int, int> CarriedCoins = [];

    /// <summary>What each mission of the chain had counted on earlier days: the counters below begin anew every day.</summary>
    public Dictionary<int, int> CarriedCounts = [];

    /// <summary>The day that the daily missions and their counters belong to.</summary>
    public DateTimeEx? DailyDT;
    public Dictionary<int, int> DailyCompleteIds = [];
    public Dictionary<int, int> DailyNotiIdDic = [];
    public int IncentiveVideoCount;
    public int SailCount;
    public int FindGoodsCount;
    public bool OpenIllustratedMark;
    public int RecruitmentCumulativeStar;
    public int PortInvestCount;
    public bool OpenLoginMark;
    public bool QuestionnaireMark;

    /// <summary>A new day.</summary>
    public void Clear()
    {
        IncentiveVideoCount = SailCount = FindGoodsCount = RecruitmentCumulativeStar = PortInvestCount = 0;
        DailyCompleteIds.Clear();
        DailyNotiIdDic.Clear();
    }

    public void SetDailyDTToday() => DailyDT = TimeSystem.GetLoacalTime().Date;
}

public sealed class RewardWheelSaveData
{
    public bool isFirstTurn = true;

    /// <summary>The day that <see cref="TurnTimes"/> belongs to.</summary>
    public DateTime RecordDate = TimeSystem.GetLoacalTime().Date;
    public int TurnTimes;
    public int CurShowWheelId = -1;
}

public sealed class SignDaySaveData
{
    public int CurShowConfigIndex;
    public int WeekIndex;
    public int SignDayIndex;
    public DateTime LastSignTime;
}

public enum PassCardType
{
    Normal = 1,
    VipCard,
    SVipCard,
}

public sealed class PassCardSaveData
{
    /// <summary>The rows of each tier, in the order of the table.</summary>
    public Dictionary<PassCardType, List<PassCardGetStateSaveData>> GetPassCardGiftData { get; init; } = [];

    public void Add(PassCardType nPassCardType, CostType tCostType, int nGiftID, bool bIsCanGet, bool bIsGeted, int nLv) =>
        GetPassCardGiftData.GetOrAdd(nPassCardType).Add(new(nPassCardType, tCostType, nGiftID, bIsCanGet, bIsGeted, nLv));
}

public sealed class PassCardGetStateSaveData(
    PassCardType passCardType,
    CostType costTCostType,
    int giftBagId,
    bool isCanGet,
    bool isGeted,
    int lv
)
{
    public CostType CostTCostType = costTCostType;
    public PassCardType PassCardType = passCardType;
    public int GiftBagId = giftBagId;
    public bool isCanGet = isCanGet;
    public bool isGeted = isGeted;
    public int Lv = lv;
}
