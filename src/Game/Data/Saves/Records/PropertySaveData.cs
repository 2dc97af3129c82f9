namespace Marivos;

/// <summary>The currencies and the level. They change through <see cref="MarivosSaveModel"/>, which tells whoever listens.</summary>
public sealed class PropertySaveData(BigNum coin, int diamond)
{
    public BigNum Coin = coin;
    public int Lv = 1;

    /// <summary>Within the level.</summary>
    public int Exp;
    public int Diamond = diamond;
    public int Oil;
    public int Water;
    public int Power;
    public int MaxOil;
    public int EmployeeCertificate;
    public int BuildEnengineer = 1;
    public int Invest;
    public bool isVip;
    public bool isSVip;

    /// <summary>When the wait for the next portion of oil began.</summary>
    public string? StaminaDT;

    private Instant staminaDT;

    /// <summary>A date that is missing or damaged must not count as ages ago, nor one in the future hold the oil up.</summary>
    public Instant GetStaminaDT()
    {
        if (staminaDT.IsNone)
            staminaDT = Instant.Parse(StaminaDT);
        if (staminaDT.IsNone || staminaDT > TimeSystem.Now)
            SetStaminaDT();
        return staminaDT;
    }

    public void SetStaminaDT()
    {
        staminaDT = TimeSystem.Now;
        StaminaDT = staminaDT.ToString();
    }
}

/// <summary>Totals of a whole career, for the missions.</summary>
public sealed class StatisticalSaveData
{
    /// <summary>Since it was last reset.</summary>
    public int BuildingEarnCoin;

    /// <summary>The daily mission counts for itself: it begins and ends at other times than the one of the chain.</summary>
    public int DailyBuildingEarnCoin;
    public ulong OilCost;
    public ulong NumberOfServices;
    public ulong GuestRoomRevenue;
    public ulong Recruitment3StarVisitor;
    public ulong RecruitmentCumulativeStar;
    public ulong FindGoodsCount;
    public ulong SailCount;
    public double SailSpeedUpTime;
    public Dictionary<BuildingType, List<int>> BuildingFullLevelDic = [];
}
