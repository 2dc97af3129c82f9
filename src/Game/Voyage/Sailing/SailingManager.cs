namespace Marivos;

/// <summary>
/// The round of the liner: a port is chosen, the ship casts off, the voyage runs in game time and ends at the next wharf.
/// </summary>
public sealed partial class SailingManager : AbstractExecutor, ITick
{
    public const float SaveDataTarTime = 1;

    /// <summary>So close to the wharf it is too late to begin the count-down.</summary>
    private const float LastSeconds = 5;

    private float _saveTimer;

    /// <summary>Voyages completed since the game was started.</summary>
    public int ThisRoundSailCount { get; private set; }

    /// <summary>The last game ended during an arrival, which is played again as soon as the ship runs.</summary>
    public bool OwesArrival { get; private set; }

    /// <summary>The voyage is over, and the player has something open that the arrival would sweep away.</summary>
    public bool WaitsToArrive { get; private set; }

    /// <summary>The count-down to the arrival runs.</summary>
    public bool IsNearPort => !Voyage.IsAtWharf && Voyage.ResidueTime <= SailingSaveData.BeginLeftTime;

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private AssetsManager Assets => field ??= Get<AssetsManager>();
    private PortCollectionManager Ports => field ??= Get<PortCollectionManager>();
    private MainUIExecutor MainUI => field ??= Get<MainUIExecutor>();
    private SailingSaveData Voyage => Save.SailingSaveData;
    private bool MayArrive => !Get<PortBuildingManager>().IsPortBuilding && !AutoPopLayerManger.I.HoldsArrival;

    public void Tick(float deltaTime)
    {
        MarivosManager ship = MarivosManager.I;
        if (!ship.LoadReady || !Save.TutorialData.MissionReward)
            return;
        if (!ship.PauseMark)
            GoOn(deltaTime, ship.GameSpeed);
        AudioManager.HushCountDown(ship.StandsStill || !IsNearPort || Get<PortBuildingManager>().IsPortBuilding);
    }

    /// <summary>Completes the records of voyage and ports while the saved game is read. The tables are not there yet.</summary>
    public void InitSailingData()
    {
        Voyage.LastRewardCoinDic ??= Enum.GetValues<OfflineRoleType>().ToDictionary(assistant => assistant, _ => 0);
        if (Voyage.StartPort == PortType.None)
            Voyage.StartPort = PortType.Miami;
        if (Voyage.SailMark)
            ExitWharf();
        if (!Voyage.IsAtWharf)
        {
            Voyage.RefreshResidueTime();
            Voyage.RefreshProgress();
        }
        OwesArrival = Voyage.IsArriving && IsAtPort();
        SaveData();
        CompletePortRecord();
    }

    public bool IsAtPort() => Voyage.IsAtWharf && !Voyage.SailMark;

    public int EachOilCoinCost()
    {
        MarivosLvInfo level = Assets.GetMarivosLvInfo(Save.GetLv())!;
        return IsAtPort() ? level.FuelPricePort : level.FuelPriceNavigation;
    }

    /// <summary>None: a voyage takes all its oil when it begins.</summary>
    public int RemainingSailNeedOil() => 0;

    public void SaveData() => Save.SaveSailingData();

    public void SetEndPort(PortType port)
    {
        Voyage.Clear();
        Voyage.EndPort = port;
        Voyage.OilCost = Get<StaminaManager>().CaluSailCost(port);
        Voyage.SetDuaTime(Assets.GlobalSettings.FirstMarivoTime, Ports.GetSailingTime(Voyage.StartPort, port));
        SaveData();
        MainUI.RefreshShippingProgress(sailing: false);
        MainUI.RefreshSailBtn();
    }

    /// <summary>Unless the player has chosen.</summary>
    public void SetRandomEndPort()
    {
        if (Voyage.EndPort == PortType.None)
            SetEndPort(Ports.GetPort());
    }

    /// <summary>Of a port that is open already only the mark changes.</summary>
    public void AddPort(PortType port, bool isShowNewIcon)
    {
        bool isNew = !Voyage.UnLockPortDic.ContainsKey(port);
        Voyage.UnLockPortDic[port] = isShowNewIcon;
        if (isNew)
        {
            Ports.OnUnlockedNewPort(port);
            OpenForBuilding(port);
            MainUI.ShowPortBuildBtnTagTips();
        }
        SaveData();
    }

    public void SetSailMark(bool mark)
    {
        Voyage.SailMark = mark;
        EndArrival();
    }

    public void SetSailCount()
    {
        Voyage.SailCount++;
        SaveData();
    }

    public void ExitWharf()
    {
        Voyage.SailMark = Voyage.IsAtWharf = false;
        SaveData();
    }

    /// <summary>The bill is put away, or the liner leaves again.</summary>
    public void EndArrival()
    {
        Voyage.IsArriving = false;
        OwesArrival = false;
        SaveData();
    }

    public void AddConsumeEarning(int value) => Tally(ref Voyage.ConsumeEarning, value);

    public void AddRentEarning(int value) => Tally(ref Voyage.RentEarning, value);

    public void AddSailingTime(int time)
    {
        Voyage.DuaTime += time;
        Voyage.RefreshResidueTime();
        SaveData();
    }

    /// <summary>Whether the port is so near that no event of this group may go on.</summary>
    public bool IsClosingTime(EventControlGroup group)
    {
        IReadOnlyList<EventControlDetail> events = Assets.EventControlConfigDic.GetValueOrDefault(group)?.Events ?? [];
        for (int i = 0; i < events.Count; i++)
            if (events[i].EventCloseTime >= Voyage.ResidueTime)
                return true;
        return false;
    }

    private void GoOn(float deltaTime, float speed)
    {
        if (OwesArrival)
            ResumeArrival();
        else if (!Voyage.IsAtWharf)
            Sail(deltaTime * speed);
        if (WaitsToArrive) // she stands still, and uses no steam
            return;
        Get<SpeedUpManager>().RunDown(deltaTime);
        MainUI.Update(deltaTime);
    }

    private void Sail(float step)
    {
        Voyage.SailingTotalTimer = MathF.Min(Voyage.SailingTotalTimer + step, Voyage.DuaTime);
        Voyage.RefreshResidueTime();
        _saveTimer += step;
        if (_saveTimer >= SaveDataTarTime)
        {
            _saveTimer = 0;
            Save.PromiseSailingData();
        }
        if (IsNearPort && Voyage.ResidueTime > LastSeconds)
            MainUI.PrepareExitShip();
        Voyage.RefreshProgress();
        Get<EventManager>().CloseDueEvents();
        bool isOver = Voyage.ResidueTime <= 0;
        WaitsToArrive = isOver && !MayArrive;
        if (isOver && !WaitsToArrive)
            Arrive();
    }

    private void Arrive()
    {
        Get<EventManager>().EndEvent();
        Get<SettleManager>().AtPortSettle();
        if (Voyage.EndPort != PortType.None) // a damaged record must not leave the ship in no port at all
            Voyage.StartPort = Voyage.EndPort;
        Voyage.EndPort = PortType.None;
        Voyage.SailingTotalTimer = Voyage.OilCost = 0;
        Voyage.SailMark = Voyage.isFirstSail = false;
        Voyage.IsAtWharf = true;
        Voyage.IsArriving = true;
        Voyage.CompleteSailCount++;
        Voyage.ArrivePortCount++;
        ThisRoundSailCount++;
        Save.StatisticalSailCount();
        _saveTimer = 0;
        SaveData();
        MarivosManager.I.MarivosBody?.waveControl.Refresh();
        MainUI.ReachTheWharf();
        PassCardManager.I.ShowEntrance();
        Get<TrackManager>().SailEnd();
    }

    /// <summary>The books were done the first time; who has not gone ashore yet goes now, and the bill follows.</summary>
    private void ResumeArrival()
    {
        OwesArrival = false;
        Get<SettleManager>().ForgetShowing();
        MainUI.ReachTheWharf();
    }

    private void Tally(ref int earning, int value)
    {
        if (IsAtPort())
            return;
        earning = earning.Plus(value);
        Save.PromiseSailingData();
    }

    private void OpenForBuilding(PortType port)
    {
        Save.PortBuildingData.UnLockPortLevelDic.TryAdd(port, [1]);
        Save.PortBuildingData.UnLockPortRawardDic.TryAdd(port, []);
    }

    private void CompletePortRecord()
    {
        PortBuildingData record = Save.PortBuildingData;
        foreach (PortType port in Enum.GetValues<PortType>())
        {
            record.PortLevelDic.TryAdd(port, 1);
            record.PortInvestTime.TryAdd(port, new PortInvestDate { level = 1, PortInvestState = PortInvestState.Invest });
        }
        foreach (PortType port in Voyage.UnLockPortDic.Keys)
            OpenForBuilding(port);
        foreach ((PortType port, List<UnLockPortRawardInfo> chests) in record.UnLockPortRawardDic)
        foreach (int level in record.UnLockPortLevelDic.GetValueOrDefault(port) ?? [])
            if (level != 1 && !GoesUp(port, level) && !chests.Exists(chest => chest.BuildId == level))
                chests.Add(new UnLockPortRawardInfo { BuildId = level, RawardState = UnLockPortRawardState.Claimable });
        Save.SavePortBuildingData();

        // Its chest comes when it is finished; before that it would light red dots that lead to nothing.
        bool GoesUp(PortType port, int level) =>
            record.PortBuildData.GetValueOrDefault(port) is { IsBeginCD: true } site && site.BuildId == level;
    }
}
