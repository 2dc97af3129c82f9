namespace Marivos;

public sealed class SailingSaveData
{
    /// <summary>With this many seconds to go the arrival is prepared.</summary>
    public const int BeginLeftTime = 30;

    /// <summary>About to leave: still at the wharf, but no longer in port.</summary>
    public bool SailMark;
    public bool IsAtWharf = true;

    /// <summary>From reaching the port until the player has put the bill away.</summary>
    public bool IsArriving;
    public int ConsumeEarning;
    public int RentEarning;
    public int SailCount;
    public int CompleteSailCount;
    public int ArrivePortCount;
    public bool isFirstSail = true;
    public PortType StartPort;
    public PortType EndPort;
    public Dictionary<PortType, bool> UnLockPortDic = [];

    /// <summary>How long this voyage takes, in seconds, and how many of them are sailed.</summary>
    public float DuaTime;
    public float SailingTotalTimer;
    public int OilCost;
    public Dictionary<OfflineRoleType, int>? LastRewardCoinDic;

    /// <summary>What the assistants hold for the player, all together.</summary>
    public int UnclaimedCoins;

    public float ResidueTime { get; private set; }
    public float CurProgress { get; private set; }

    public void SetDuaTime(float firstDua, float dua) => DuaTime = isFirstSail ? firstDua : dua;

    public void RefreshResidueTime() => ResidueTime = MathF.Max(DuaTime - SailingTotalTimer, 0);

    public void RefreshProgress() => CurProgress = DuaTime > 0 ? MathF.Min((DuaTime - ResidueTime) / DuaTime, 1) : 0;

    public void Clear()
    {
        ConsumeEarning = RentEarning = 0;
        DuaTime = SailingTotalTimer = 0;
    }
}

/// <summary>The bill of the last voyage.</summary>
public sealed class SettleSaveData
{
    public int ConsumeEarning;
    public int RentEarning;
    public int TotalEarning;

    /// <summary>The total that the player was shown last.</summary>
    public int PreEarning;

    /// <summary>Oldest first.</summary>
    public List<int> TotalEarningHistoryList = [];
    public int TotalEarningHighRecord;
}

public sealed class SpeedUpSaveData
{
    /// <summary>Seconds that are left of it.</summary>
    public float Timer;
    public bool IsSpeeding;
    public int SpeedUpCount;

    /// <summary>The day that <see cref="ADCount"/> belongs to.</summary>
    public DateTimeEx? ADDateTime;
    public int ADCount;

    /// <summary>The voyage on which one was last bought.</summary>
    public int SailCount = -1;

    public bool CanSpeeding() => Timer > 0;
}

/// <summary>What is happening at sea, and what has happened before.</summary>
public sealed class VisitorEventSaveData
{
    public SailingEventType EventType;
    public SailingEventType TreasureEventType;
    public SailingEventType TipEventType;
    public SailingEventType FlotsamEventType;
    public SailingEventType ExtraVisitorEventType;
    public Dictionary<SailingEventType, int> PerformCountDic = [];

    /// <summary>The events met so far.</summary>
    public Dictionary<SailingEventType, bool> SailingEventDic = [];
    public List<RoleType> RoleTypes = [];
    public float EventTotalTime;
    public float EventTimer;
    public float EventClickCount;
    public float CoinIntervalTimer;
    public RoleType EventRole;
    public bool HadWatchAd;

    public void Init()
    {
        PerformCountDic ??= [];
        SailingEventDic ??= [];
        RoleTypes ??= [];
    }

    public void AddRoleType(RoleType roleType) => RoleTypes.AddOnce(roleType);

    public void Clear(bool clearSet)
    {
        EventType = SailingEventType.None;
        EventTotalTime = EventTimer = EventClickCount = CoinIntervalTimer = 0;
        EventRole = RoleType.None;
        HadWatchAd = false;
        if (clearSet)
            PerformCountDic.Clear();
    }
}
