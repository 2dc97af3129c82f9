namespace Marivos;

public enum UnLockPortRawardState
{
    None,
    Claimable,
    UnClaimable,
}

public enum PortInvestState
{
    None,
    Invest,
    BeginCD,
    Receive,
}

/// <summary>What the player has built and invested ashore.</summary>
public sealed class PortBuildingData
{
    /// <summary>The levels that are built, in the order in which they were.</summary>
    public Dictionary<PortType, List<int>> UnLockPortLevelDic = [];
    public Dictionary<PortType, List<UnLockPortRawardInfo>> UnLockPortRawardDic = [];
    public Dictionary<PortType, int> PortLevelDic = [];
    public Dictionary<PortType, PortInvestDate> PortInvestTime = [];
    public Dictionary<PortType, PortBuildInfo> PortBuildData = [];
}

/// <summary>The chest of a level that is built.</summary>
public sealed class UnLockPortRawardInfo
{
    public int BuildId;
    public UnLockPortRawardState RawardState;
}

/// <summary>The construction that runs, or the last one.</summary>
public sealed class PortBuildInfo
{
    /// <summary>Its end; none once it is finished.</summary>
    public Instant dateTime;
    public int BuildId;
    public int MaxTime;
    public bool IsBeginCD;

    /// <summary>Finished, and the player has not seen the smoke yet.</summary>
    public bool IsPlayAnima;

    public TimeSpan TimeLeft() => TimeSystem.Until(ref dateTime, MaxTime);
}

public sealed class PortInvestDate
{
    /// <summary>The end of the investment that runs, else none.</summary>
    public Instant dateTime;

    /// <summary>How long it takes, in seconds. The first version did not keep that.</summary>
    public int MaxTime = int.MaxValue;
    public int level;
    public BigNum InvestReward;
    public bool IsRedTip;
    public bool IsBeginCD;
    public bool IsReceive;
    public bool IsShowBtn;
    public bool IsCardAnima;

    /// <summary>All that was collected here so far.</summary>
    public BigNum InvestNum;
    public PortInvestState PortInvestState;

    public TimeSpan TimeLeft() => TimeSystem.Until(ref dateTime, MaxTime);
}
