/*
 * Takes the liner through a call at a port, seen from outside. PrepareSail has the recruits made
 * and, after a pause, Board sends them walking to the ship; each arrival restarts a short timer
 * that OnUpdate watches. CastOff follows when all are aboard or the timer runs out, and its stair
 * animation ends in BeginSail, which empties the quay and starts the voyage. ReachTheWharf is the
 * way back: when the stairs have played their entrance, WalkOff sends the waiting visitors ashore.
 * _boarding and _leaving hold those still walking, so that BeginSail can settle them.
 */
namespace Marivos;

/// <summary>The liner from outside, with its wharf: boarding, casting off and arriving.</summary>
public sealed partial class MarivosShipCtrl : Node
{
    private const int MostWhoWalkOff = 11;
    private const float BeforeBoarding = 1;
    private const float WaitForStragglers = 1;

    private readonly List<Visitor> _waitingExitShipVisitors = [];
    private readonly List<Visitor> _boarding = [];
    private readonly List<Visitor> _leaving = [];
    private bool _beginInShip;
    /// <summary>
    /// Raised by CastOff and lowered only by PrepareSail, so further calls of CastOff in between do
    /// not start the exit animation again.
    /// </summary>
    private bool _castingOff;
    /// <summary>
    /// Game time since the latest arrival. It grows only while _beginInShip is set.
    /// </summary>
    private float _checkInShipTimer;
    /// <summary>
    /// Board keeps its arrival step here so that ClearTheWharf can put latecomers through the same
    /// bookkeeping as those who finish their walk.
    /// </summary>
    private Action<Visitor>? _comeAboard;

    public required Node LoutiEnterPointsCon { get; init; }
    public required Node LoutiExitPointsCon { get; init; }
    public required Node ExitShipDoorPoint { get; init; }
    public required WhartCtrl wharfCtrl { get; init; }
    public required StairsCtrl stairsCtrl { get; init; }
    public required SurroundingsCtrl SurroundingsCtrl { get; init; }
    public required MarivosSkin Skin { get; init; }
    public required Departure Departure { get; init; }

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private AssetsManager Assets => field ??= Get<AssetsManager>();
    private SailingSaveData Voyage => Save.SailingSaveData;
    /// <summary>
    /// The port left last, or the destination while no start port is recorded.
    /// </summary>
    private PortType Port => Voyage.StartPort == PortType.None ? Voyage.EndPort : Voyage.StartPort;

    public MarivosSkin GetMarivosSkin() => Skin;

    public WhartCtrl GetWharfCtrl() => wharfCtrl;

    public void Init()
    {
        FloorManager.ListenFloorChange(this);
        stairsCtrl.Init();
        SurroundingsCtrl.Init();
        wharfCtrl.Active = Voyage.IsAtWharf;
        // At sea the stairs and the door stay as their own Init leaves them; only a game resumed
        // at the wharf needs them open without an animation.
        if (Voyage.IsAtWharf)
        {
            wharfCtrl.DisplayPort(Port);
            stairsCtrl.SetStairsUnfold();
            stairsCtrl.SetDoorOpen();
        }
        Skin.Init();
    }

    public async void PrepareSail()
    {
        VisitorManager visitors = VisitorManager.I;
        _castingOff = false;
        visitors.SolicitCreateVisitorsAtSharf([.. Save.SolicitingSaveData.ConfirmInfos], wharfCtrl, wharfCtrl.GetStandPoints());
        // With nobody recruited there will be no arrival to set off the departure, so it is
        // started here.
        if (visitors.NewVisitorsList.Count == 0)
            CastOff();
        else
            SignOn(visitors.NewVisitorsList);
        Get<MainUIExecutor>().RefreshCapacity();
        Get<SailingManager>().SetSailMark(true);
        Get<SailingManager>().SetSailCount();
        Get<MissionManager>().AddSailCount();
        await Wait(BeforeBoarding);
        // Read after the wait, so it takes whoever is on the list by then. It is a copy because
        // the arrival step goes on using its order and count after ClearSolicitVisitorList has
        // run.
        Board([.. visitors.AtPortVisitorsList]);
        visitors.ClearSolicitVisitorList();
    }

    /// <param name="deltaTime">Game time.</param>
    public void OnUpdate(float deltaTime)
    {
        // The && keeps the timer still until somebody has arrived. With frames of 0.4 it reads
        // 0.4, 0.8, then 1.2, and the third frame casts off without the stragglers.
        if (_beginInShip && (_checkInShipTimer += deltaTime) > WaitForStragglers)
            CastOff();
    }

    public void BeginSail()
    {
        _beginInShip = false;
        Departure.End();
        ClearTheWharf();
        FloorManager.ChangeFloor(1, true);
        MarivosManager.I.MarivosBody.GetFloor(1).Look.Waterside.CastOff();
        Get<TutorialManager>().CheckNewTutorial();
        if (Save.IsManualOperationComplete())
            Get<MainUIExecutor>().ShowAllMainUI(true);
        SurroundingsCtrl.PlayWaveAnim(WaveState.Travel);
        wharfCtrl.BeginLeaveWhart();
        Get<EventManager>().BeginNewEvent();
        MarivosManager.I.ClearAtWharfData();
        Get<SailingManager>().ExitWharf();
        MarivosManager.I.MarivosBody.waveControl.Refresh();
        Get<MainUIExecutor>().RefreshShippingProgress(true);
        // BeginSailingPack is called only when no tutorial mode is current, since && stops at the
        // first false.
        if (Get<TutorialManager>().CurMode() == TutMode.None && GiftManager.I.BeginSailingPack())
            AutoPopLayerManger.I.Insert2PopList(new PanelPopData(Get<ProgressGiftExecutor>(), [GiftManager.gift_sailing_b]));
        MarivosManager.I.HandleBGM();
        wharfCtrl.ReleasePortBuilding();
        if (Voyage.EndPort != PortType.None)
            wharfCtrl.Expect(Voyage.EndPort);
    }

    public void ReachTheWharf()
    {
        wharfCtrl.DisplayPort(Port);
        SurroundingsCtrl.PlayWaveAnim(WaveState.ReachTheWharf);
        // Who watched the arrival from outside has changed no floor, and still has the camera of the open sea.
        SetPortCamera(FloorManager.CurFloorId);
        // Zeroed before the stairs move, because WalkOff counts up from here when they call back.
        MarivosManager.I.ExitVisitorCount = 0;
        stairsCtrl.EntranceAnim(() =>
        {
            WalkOff();
            Get<MainUIExecutor>().ShowSettlement();
            Get<MainUIExecutor>().RefreshSailBtn();
            Get<MainUIExecutor>().SailingBtnHandTip(true);
        });
    }

    public void VisitorAddToWaitingExitShip(Visitor visitor)
    {
        if (_waitingExitShipVisitors.Contains(visitor))
            return;
        // Eleven get a place in the walk ashore; from the twelfth on they are handed straight to
        // Push.
        if (_waitingExitShipVisitors.Count < MostWhoWalkOff)
            _waitingExitShipVisitors.Add(visitor);
        else
            VisitorManager.I.Push(visitor);
    }

    /// <summary>The port's building view shows the quay without the liner.</summary>
    public void PortBuildingTranState(bool isShow) =>
        stairsCtrl.Active = SurroundingsCtrl.Active = Skin.Active = SpecialScenery.Active = NewOutboardEvent.Active = isShow;

    public void LastStairPrepareToExit() => stairsCtrl.LastStairPrepareToExit();

    private void SignOn(List<Visitor> recruits)
    {
        SolicitingManager soliciting = Get<SolicitingManager>();
        foreach (Visitor visitor in recruits)
        {
            VisitorManager.I.AddAndSaveVisitorInfo(visitor);
            if (visitor.Info.IsStay)
                soliciting.AddStayVisitor(visitor.Info);
        }
        // A recruit without a RoleConfig adds nothing: levels 2 and 3 and one without make 5.
        Get<MissionManager>().AddRecruitmentCumulativeStar(recruits.Sum(visitor => visitor.RoleConfig?.Level ?? 0));
        soliciting.RefreshSpecialVisitorInfos();
        soliciting.CheckResidentListBtnTips(false);
        soliciting.SaveNewRoleType(recruits);
    }

    private void Board(List<Visitor> recruits)
    {
        _boarding.AddRange(recruits);
        _comeAboard = visitor =>
        {
            // Remove is also the guard: somebody no longer on the list has been counted already,
            // and a second call for the same visitor changes nothing.
            if (!_boarding.Remove(visitor))
                return;
            _checkInShipTimer = 0;
            // Somebody who arrives during the exit animation still goes inside, but must not start
            // the timer again.
            _beginInShip = !_castingOff;
            DeckFsmImpl.I.VisitorOutsideToInside(visitor, recruits.IndexOf(visitor));
            // Holds for the first arrival: of five recruits, four are then left. With a single
            // recruit the next test holds as well, and the ship casts off in the same call.
            if (_boarding.Count == recruits.Count - 1 && !Save.IsManualOperationComplete())
                Get<TutorialManager>().ManualOperation();
            if (_boarding.Count == 0)
                CastOff();
        };
        List<StrollPoint> points = LoutiEnterPointsCon.All<StrollPoint>();
        foreach ((int i, Visitor visitor) in recruits.Index())
            visitor.IntoShipWalk(wharfCtrl, points, i, () => _comeAboard(visitor));
    }

    /// <summary>Once for each boarding, whoever comes late.</summary>
    private void CastOff()
    {
        _beginInShip = false;
        _checkInShipTimer = 0;
        if (_castingOff)
            return;
        _castingOff = true;
        Departure.Begin();
        stairsCtrl.ExitAnim(BeginSail);
    }

    private void WalkOff()
    {
        List<StrollPoint> points = LoutiExitPointsCon.All<StrollPoint>();
        foreach ((int i, Visitor visitor) in _waitingExitShipVisitors.Index())
        {
            wharfCtrl.Add(visitor);
            _leaving.Add(visitor);
            visitor.ExitShipWalk(wharfCtrl, points, i, null, () => GoAshore(visitor));
            MarivosManager.I.ExitVisitorCount++;
        }
        _waitingExitShipVisitors.Clear();
    }

    private void GoAshore(Visitor visitor)
    {
        // Does nothing for visitors who come straight from the waiting list, as they never entered
        // _leaving.
        _leaving.Remove(visitor);
        visitor.StopWharfWalks();
        VisitorManager.I.Push(visitor);
    }

    /// <summary>Nobody stays behind on a quay that is taken away.</summary>
    private void ClearTheWharf()
    {
        // Copied, because _comeAboard takes each one off _boarding. It is set whenever the list
        // has anyone in it, since Board fills the one and assigns the other together. The last
        // latecomer calls CastOff again, which returns early while _castingOff is up.
        foreach (Visitor late in _boarding.ToArray())
        {
            late.StopWharfWalks();
            _comeAboard!(late);
        }
        // Copied for the same reason: GoAshore shortens _leaving. Those still waiting for the
        // stairs go the same way and are then struck off below.
        foreach (Visitor late in _leaving.Concat(_waitingExitShipVisitors).ToArray())
            GoAshore(late);
        _waitingExitShipVisitors.Clear();
    }
}
