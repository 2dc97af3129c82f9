namespace Marivos;

/// <summary>What is built and invested ashore. Both count down in real time, also while the game is closed.</summary>
public sealed class PortBuildingManager : AbstractExecutor, IUpdate
{
    public const int HighestLevel = 5;

    /// <summary>The bar of a construction is drawn between these two widths.</summary>
    public const float EmptyProgress = 20;
    public const float FullProgress = 110;

    private float _sinceRefresh;

    /// <summary>The screen of the port's development is open: the liner waits with its arrival.</summary>
    public bool IsPortBuilding { get; set; }

    /// <summary>The red mark on the way to that screen has been shown.</summary>
    public bool IsShowTip { get; set; }

    /// <summary>Of the investment and of the construction that were refreshed last.</summary>
    public string portTime { get; private set; } = "";
    public string portBuildTime { get; private set; } = "";
    public float progree { get; private set; }

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private PortBuildingData Record => Save.PortBuildingData;

    public void Update(float deltaTime)
    {
        if (!MarivosManager.I.LoadReady)
            return;
        _sinceRefresh += deltaTime;
        if (_sinceRefresh < 1)
            return;
        _sinceRefresh = 0;
        foreach ((PortType port, PortInvestDate investment) in Record.PortInvestTime)
            if (investment.IsBeginCD)
                RefreshPortInvestTime(port);
        foreach ((PortType port, PortBuildInfo site) in Record.PortBuildData)
            if (site.IsBeginCD && !MarivosManager.I.PauseMark)
                RefreshPortBuildTime(port);
    }

    /// <summary>It takes the time of the port's present level: start it before the new one is noted.</summary>
    public void StartPortBuildTime(PortType portType, int buildId)
    {
        int level = Record.PortLevelDic.GetValueOrDefault(portType, 1);
        int seconds = Get<AssetsManager>().GetPortData(portType)?.Infos.ElementAtOrDefault(level - 1)?.UpgradeTime ?? 0;
        PortBuildInfo site = Record.PortBuildData.GetOrAdd(portType);
        site.dateTime = TimeSystem.Now.AddSeconds(seconds);
        site.BuildId = buildId;
        site.MaxTime = seconds;
        site.IsBeginCD = true;
        site.IsPlayAnima = false;
        Save.SavePortBuildingData();
        RefreshPortBuildTime(portType);
    }

    /// <summary>Finishes it at once.</summary>
    public void EndPortBuildTime(PortType portType)
    {
        if (!IsBeginPortBuild(portType)) // it may have ended by itself during the sponsor break
            return;
        Record.PortBuildData[portType].dateTime = TimeSystem.Now;
        RefreshPortBuildTime(portType);
    }

    public void RefreshPortBuildTime(PortType portType)
    {
        if (Record.PortBuildData.GetValueOrDefault(portType) is not { } site)
            return;
        long? left = SecondsUntil(ref site.dateTime, site.MaxTime);
        portBuildTime = Utils.HoursMinutesSeconds(left ?? 0);
        progree = float.Lerp(EmptyProgress, FullProgress, Math.Max(1 - (left ?? 0) / (float)Math.Max(site.MaxTime, 1), 0));
        if (left == null && site.IsBeginCD)
        {
            site.dateTime = default;
            site.IsBeginCD = false;
            site.IsPlayAnima = true;
            Save.SavePortBuildingData();
            Get<MainUIExecutor>().ShowPortBuildBtnTagTips();
        }
        Get<PortBuildingExecutor>().RefreshPortBuildTime(portType, portBuildTime, progree);
    }

    public bool IsBeginPortBuild(PortType portType) => Record.PortBuildData.GetValueOrDefault(portType) is { IsBeginCD: true };

    public bool IsPlaySmokingAnima(PortType portType) => Record.PortBuildData.GetValueOrDefault(portType) is { IsPlayAnima: true };

    /// <summary>The player sees the finished building appear.</summary>
    public void PlaySmokingAnima(PortType portType)
    {
        if (Record.PortBuildData.GetValueOrDefault(portType) is not { } site)
            return;
        site.IsBeginCD = site.IsPlayAnima = false;
        Save.SavePortBuildingData();
    }

    public void PortUpLevel(PortType portType)
    {
        Record.PortLevelDic[portType] = Math.Min(Record.PortLevelDic.GetValueOrDefault(portType, 1) + 1, HighestLevel);
        Save.SavePortBuildingData();
    }

    public void SaveUnLockPortRawardData(PortType portType, int level, UnLockPortRawardState isRaward)
    {
        List<UnLockPortRawardInfo> chests = Record.UnLockPortRawardDic.GetOrAdd(portType);
        if (chests.Find(each => each.BuildId == level) is { } chest)
            chest.RawardState = isRaward;
        else
            chests.Add(new UnLockPortRawardInfo { BuildId = level, RawardState = isRaward });
        Save.SavePortBuildingData();
    }

    /// <summary>The return is settled now, by the ship's present level.</summary>
    public void StartPortInvestTime(PortType portType, PortInvertInfo portInvertInfo, int level)
    {
        int basic = Save.CurLvInfo?.BasicReward ?? 0;
        Get<NotificationManager>().PortRevenueNoti(portInvertInfo.CDTime);
        PortInvestDate investment = Record.PortInvestTime.GetOrAdd(portType);
        investment.dateTime = TimeSystem.Now.AddSeconds(portInvertInfo.CDTime);
        investment.MaxTime = portInvertInfo.CDTime;
        investment.level = level;
        investment.InvestReward = new BigNum(Utils.WholeCoins(portInvertInfo.ReturnAmount * basic + basic));
        investment.IsShowBtn = investment.IsCardAnima = true;
        Enter(investment, PortInvestState.BeginCD);
        RefreshPortInvestTime(portType);
    }

    public void RefreshPortInvestTime(PortType portType)
    {
        PortInvestDate investment = Record.PortInvestTime[portType];
        long? left = SecondsUntil(ref investment.dateTime, investment.MaxTime);
        portTime = Utils.HoursMinutesSeconds(left ?? 0);
        if (left == null && investment.IsBeginCD)
        {
            Enter(investment, PortInvestState.Receive);
            Get<MainUIExecutor>().ShowPortBuildBtnTagTips();
        }
        Get<PortInvestUIExecutor>().RefreshPortInvestItem(portType, portTime);
        Get<PortBuildingExecutor>().ShowInvestTimeTextBtn(portType, portTime);
    }

    /// <summary>The return has been paid: the port is free for the next investment.</summary>
    public void ReceivePortInvest(PortType portType)
    {
        PortInvestDate investment = Record.PortInvestTime[portType];
        investment.level = 1;
        investment.InvestReward = BigNum.Zero;
        investment.IsShowBtn = investment.IsCardAnima = false;
        Enter(investment, PortInvestState.Invest);
    }

    public void PortInvestNum(PortType portType, BigNum bigNum)
    {
        Record.PortInvestTime[portType].InvestNum += bigNum;
        Save.SavePortBuildingData();
    }

    public void SetCardAanim(PortType portType)
    {
        Record.PortInvestTime[portType].IsCardAnima = false;
        Save.SavePortBuildingData();
    }

    private void Enter(PortInvestDate investment, PortInvestState state)
    {
        investment.PortInvestState = state;
        investment.IsBeginCD = state == PortInvestState.BeginCD;
        investment.IsRedTip = investment.IsReceive = state == PortInvestState.Receive;
        if (!investment.IsBeginCD)
            investment.dateTime = default;
        Save.SavePortBuildingData();
    }

    /// <summary>Whole seconds; none once it is reached.</summary>
    private long? SecondsUntil(ref Instant end, int wholeSeconds)
    {
        Instant stored = end;
        TimeSpan left = TimeSystem.Until(ref end, wholeSeconds);
        if (end != stored) // or each start would bring it forward anew, and the wait begin again
            Save.SavePortBuildingData();
        return left > TimeSpan.Zero ? (long)left.TotalSeconds : null;
    }
}
