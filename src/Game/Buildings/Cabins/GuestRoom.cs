/*
 * Runs a cabin's rent cycle. OnUpdate moves game time into Data.ChargingTimer until it reaches
 * Data.Buff.ChargingTime, and CompleteCycle then sets _isInComeComplete. While that flag is set
 * the timer stands still; HandleRent clears it, pays the rent out and so lets the next cycle
 * start. A tap leads there, or CheckAutoCollectCoin where the deck has a lobby manager. The timer
 * is saved with Data, while the flag is worked out again in SetUp, which needs incomeView to be
 * assigned already.
 */
namespace Marivos;

/// <summary>A cabin. Its resident pays rent in cycles of game time; the player collects each, or the deck's lobby manager does.</summary>
public class GuestRoom(RoomParts parts) : Building(parts)
{
    public const float InComeUpdateTime = 0.1f;
    public const float InComeSaveTime = 1;

    /// <summary>
    /// Time gathered since the last step and not yet added to Data.ChargingTimer.
    /// </summary>
    private float _incomeUpdateTimer;
    private float _saveTimer;
    private bool _hadSetResident;
    private bool _isInComeComplete;
    /// <summary>
    /// Stays null until a role is found; without it no rent is calculated or booked.
    /// </summary>
    private VisitorConfig? _vConfig;

    public GuestRoomIncomeView incomeView { get; set; } = null!;
    public Node TutResidentPoint => All<ResidentView>() is [var view, ..] ? view.addBtn : Anchor(MarkerKind.TutResidentPoint)!;

    /// <summary>Of one whole cycle.</summary>
    public BigNum RentCash { get; private set; }
    public Node InComeViewTutPoint => incomeView.TutPoint;

    private LobbyMgrSaveData LobbyData => LobbyManager.GetLobbyMgrSaveData(Config.Floor);

    /// <summary>No cycle runs while the safe of the deck is full.</summary>
    private bool IsHalted => LobbyManager.IsStoreCoinCountMax(LobbyData);

    protected override void SetUp()
    {
        base.SetUp();
        incomeView.Init(OnIncomeViewCollectClick, OnIncomeViewProgressClick);
        // Sets _hadSetResident, which is read a few lines below.
        CheckIncomeView();
        Data.RefreshBuff();
        // A saved timer that had reached the full length comes back as rent waiting to be
        // collected. The test for a length above zero keeps 0 >= 0 from counting as a finished
        // cycle.
        _isInComeComplete = Data.Buff.ChargingTime > 0 && Data.ChargingTimer >= Data.Buff.ChargingTime;
        if (!_isInComeComplete && _hadSetResident)
            SetInComeProgress();
        if (IsHalted)
            StopCollectCoin();
        RefreshInComeHeadIcon();
        MarivosManager.I.ListenDIYModeChanged(DIYModeChanged);
    }

    protected override void OnUpdate(float deltaTime)
    {
        base.OnUpdate(deltaTime);

        // A cycle without a length would pay ten times a second.
        if (!_hadSetResident || _isInComeComplete || IsHalted || Data.Buff.ChargingTime <= 0)
            return;
        _incomeUpdateTimer += deltaTime;
        if (_incomeUpdateTimer <= InComeUpdateTime)
            return;
        // The whole gathered time is added, not just the step length. With frames of 0.04 s the
        // sum passes 0.1 on the third frame and 0.12 is added, so no time is lost.
        Data.ChargingTimer += _incomeUpdateTimer;
        _saveTimer += _incomeUpdateTimer;
        _incomeUpdateTimer = 0;
        SetInComeProgress();
        if (Data.ChargingTimer >= Data.Buff.ChargingTime)
        {
            CompleteCycle();
        }
        else if (_saveTimer > InComeSaveTime)
        {
            // Progress within a cycle is saved only after more than a second of it has built up;
            // the end of a cycle saves by itself.
            _saveTimer = 0;
            SaveModel.SaveBuildingData(Data, true);
        }
    }

    public override void RefreshResident()
    {
        base.RefreshResident();
        CheckIncomeView();
        RefreshInComeHeadIcon();
    }

    public override void ResetStatus()
    {
        base.ResetStatus();
        CheckIncomeView();
    }

    public void DIYModeChanged(DIYMode mode) => CheckIncomeView();

    public void CheckIncomeView()
    {
        (_hadSetResident, _, _) = SolicitingManager.IsShowGuestRoomResidentHead(Data);
        // This only hides the view. OnUpdate does not look at it, so rent goes on growing while
        // the cabins are being managed.
        incomeView.Active = _hadSetResident && MarivosManager.I.CurDiyMode == DIYMode.None && Data.BuildingState == BuildingState.None;
    }

    public void RefreshInComeHeadIcon()
    {
        (_hadSetResident, _, RoleType role) = SolicitingManager.IsShowGuestRoomResidentHead(Data);
        // An empty role leaves _vConfig and RentCash as they were.
        if (role == RoleType.None)
            return;
        _vConfig = AssetsManager.GetVisitorConfig(role);
        CaluRentCash();
        incomeView.Refresh(_isInComeComplete, role);
    }

    public void CaluRentCash()
    {
        if (_vConfig == null)
            return;
        RentCash = BuildingManager.I.GetResidentInCome(_vConfig, Config);
        incomeView.SetCash(RentCash);
    }

    /// <summary>
    /// A timer of 15 in a cycle of 60 gives a bar of 0.25.
    /// </summary>
    public void SetInComeProgress() => incomeView.SetProgress(Data.ChargingTimer / Data.Buff.ChargingTime);

    /// <summary>Books a completed cycle: into the lobby manager's store, or to the player.</summary>
    public void HandleRent(bool isAuto)
    {
        // Since the flag is cleared right below, a second call books nothing until another cycle
        // is complete.
        if (!_isInComeComplete || _vConfig == null)
            return;
        _isInComeComplete = false;
        Data.ChargingTimer = 0;
        _incomeUpdateTimer = 0;
        _saveTimer = 0;
        SaveModel.SaveBuildingData(Data, true);
        SetInComeProgress();
        // The clamped int serves the flying coins and the sailing total; the store, the player's
        // coins and the revenue statistics get the full RentCash.
        int rent = RentCash.ToInt32Clamped();
        if (!isAuto && Config.Floor == FloorManager.CurFloorId)
        {
            incomeView.PlayCollectCoinAnim();
            MarivosManager.I.PopEventAddResView().Play(rent, incomeView, new Vector2(0, 1));
        }
        SailingManager.AddRentEarning(rent);
        SaveModel.StatisticalGuestRoomRevenue(RentCash);
        if (isAuto)
            Store();
        else
            SaveModel.AddCoin(RentCash, AddPropertyType.room_rev);
        // Snaps back to the progress marker and kills the swap that CompleteCycle may have
        // started.
        incomeView.ShowCollectCon(false, false);
    }

    public void OnIncomeViewCollectClick()
    {
        HandleRent(false);
        // Has to follow HandleRent, because it may clear the config that HandleRent needs.
        RecheckResidentVisitor();
    }

    public void OnIncomeViewProgressClick()
    {
        if (IsHalted)
            LobbyManager.FocusServiceCenter(Config.Floor);
        else if (!_isInComeComplete)
            Get<ResidentUIExecutor>().Show(Data);
    }

    public void CheckAutoCollectCoin()
    {
        if (!LobbyData.HadLobbyMgr || IsHalted)
            return;
        // Does nothing for an unfinished cycle, so this may be called at any point of one.
        HandleRent(true);
        RecheckResidentVisitor();
    }

    /// <summary>
    /// A full bar stands for the halt; the timer itself is not touched.
    /// </summary>
    public void StopCollectCoin() => incomeView.SetProgress(1);

    /// <summary>Rent that already waits for a tap is not lost by it.</summary>
    public void ResetAndBeginCollectCoin()
    {
        if (_isInComeComplete)
            return;
        Data.ChargingTimer = 0;
        SaveModel.SaveBuildingData(Data, true);
        SetInComeProgress();
    }

    /// <summary>Where residents leave, the cabin keeps their face until their last rent is collected.</summary>
    public void RecheckResidentVisitor()
    {
        // Goes on only under a scheme where residents leave, and only once the room has no
        // resident set.
        if (!CheckIn.Scheme.ResidentsLeave || SolicitingManager.IsRoomHadSetResidentVisitor(Data.Id).Item1)
            return;
        Data.ResidentRole = RoleType.None;
        SaveModel.SaveBuildingData(Data, false);
        RefreshResident();
        OptionView.Refresh();
        // Cleared by hand, as RefreshInComeHeadIcon returns on an empty role without touching it.
        _vConfig = null;
    }

    private void CompleteCycle()
    {
        // Drops the overshoot: 60.05 of 60 becomes 60, and nothing carries over into the next
        // cycle.
        Data.ChargingTimer = Data.Buff.ChargingTime;
        _isInComeComplete = true;
        if (!LobbyData.HadLobbyMgr)
            incomeView.ShowCollectCon(true, true);
        CaluRentCash();
        SaveModel.SaveBuildingData(Data, true);
        // Comes last, since HandleRent needs both the flag and the RentCash just calculated.
        CheckAutoCollectCoin();
    }

    private void Store()
    {
        LobbyData.StorageCash += RentCash;
        // Goes up by one for each cycle, whatever the rent was.
        LobbyData.StoreCoinCount++;
        LobbyManager.SaveData(LobbyData);
        LobbyManager.RefreshLobbyMgrView(Config.Floor);
    }
}
