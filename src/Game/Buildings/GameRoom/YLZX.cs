/*
 * Runs the game room: guests gather at the poker table, play one hand together and then scatter to
 * single games or the till. TryToConsume gives a guest a chair and announces him to the round;
 * once seated, he is counted, and a full table or the timeout calls for cards. A hired dealer then
 * starts the hand at once, while without one a view asks the player to deal. Either way BeginTexas
 * and TexasEnd frame the hand, and RandomSelectionGame decides where each player goes.
 */
using static Marivos.FacilityType;
using static Marivos.VisitorFSMState;

namespace Marivos;

/// <summary>The game room.</summary>
public sealed class YLZX(RoomParts parts) : Building(parts)
{
    /// <summary>
    /// The player's deal lasts as long as the behaviour time of the guests' poker state, whereas a
    /// dealer uses that of his own LicensingState.
    /// </summary>
    public void AddDealView() =>
        AddOperationView(OperationType.Deal, FsmImpl!.CaluBehaviorTime(YLZX_PlayTexasState), operationP!.WorldPlace, FsmImpl, null);

    protected override void SetUp() => FsmImpl = new YLZXFsmImpl(this);

    protected override void SubActivateEmployee(EmployeeSaveData eData, Employee employee)
    {
        if (employee is Dealer dealer)
            GetFsmImpl<YLZXFsmImpl>()!.AddDealer(dealer);
        else if (employee is Cashier cashier)
            FsmImpl!.AddCashier(cashier);
    }
}

/// <summary>Everybody plays a hand of poker, then one other game if any is free, and pays.</summary>
public sealed class YLZXFsmImpl(YLZX room) : BuildingFsmImpl(room)
{
    public const float TexasTimeOut = 15;

    /// <summary>
    /// The hand of poker counts as the first. From a count of 0, it makes 1, which leaves one more
    /// game; after that the count is 2 and the guest pays.
    /// </summary>
    private const int GamesOfAVisit = 2;

    /// <summary>
    /// Pairs a kind of place with the state played there. A new pair also needs its state in
    /// MakeStates, and its places then count towards Capacity.
    /// </summary>
    private static readonly Occupation[] OtherGames =
    [
        new(YLZX_FootBall, YLZX_PlayFootBall),
        new(YLZX_GameMachine, YLZX_PlayGame),
        new(YLZX_Slot, YLZX_PlaySlot),
    ];

    private readonly Gathering _round = new(TexasTimeOut);
    /// <summary>
    /// Null while the player has to deal.
    /// </summary>
    private Dealer? _dealer;

    /// <summary>The round waits for the player to deal, or the player is dealing.</summary>
    private bool _isBusying;

    /// <summary>Cards are on the table.</summary>
    public bool IsHandPlayed { get; private set; }

    /// <summary>Those at the poker table.</summary>
    public IReadOnlyList<Visitor> Players => _round.Seated;

    private int Chairs => room.FindFacilityCount(YLZX_Texas_Chair);

    /// <summary>Nobody joins the table meanwhile.</summary>
    public bool IsBusy() => _isBusying || _dealer?.Data.Status == PersonStatus.Busy;

    public override int Capacity() => Chairs + OtherGames.Sum(other => room.FindFacilityCount(other.Place));

    /// <summary>
    /// Only poker chairs count here, not the other games, since a visit begins at the table. With 6
    /// chairs and a line of 4, a guest may enter while there are at most 9.
    /// </summary>
    public override bool CanEnter() => Visitors.Count < Chairs + room.EnterLineUpCount;

    public void AddDealer(Dealer dealer)
    {
        _dealer = dealer;
        dealer.Follow(this, DealerFSMstate.Idle, new DealerIdleState(dealer), new DealerLicensingState(dealer));
    }

    public override bool HadEmployee(EmployeeType type) => type == EmployeeType.Dealer ? _dealer != null : base.HadEmployee(type);

    protected override FSMState[] MakeStates(Visitor visitor) =>
        [
            new VisitorSitPlayTexasState(visitor),
            new VisitorSitPlayFootBallState(visitor),
            new VisitorSitPlayGameState(visitor),
            new VisitorSitPlaySlotState(visitor),
        ];

    public override bool TryToConsume(Visitor visitor, bool isLineUp)
    {
        // IsBusy is asked first, so that no chair is taken for a guest who would be refused.
        if (IsBusy() || Take(YLZX_Texas_Chair, visitor) is not { } chair)
            return false;
        visitor.Data.GameCount = GamesOfAVisit;
        visitor.Data.AddDone(FSMState.NameOf(YLZX_PlayTexasState));
        // He must be expected before he sets out: until he sits, he holds back the timeout, and
        // Seat strikes him off again.
        _round.Expect(visitor);
        ComeIn(visitor, isLineUp, Visit(chair, YLZX_PlayTexasState, VisitorFSMMsg.ReadyTexasPokerMsg));
        return true;
    }

    /// <summary>A player has sat down.</summary>
    public void AddVisitorReadyTexasPokerList(Visitor visitor)
    {
        _round.Seat(visitor);
        if (_round.Seated.Count >= Chairs)
            CallForCards();
    }

    public void BeginTexas()
    {
        IsHandPlayed = true;
        foreach (Visitor player in _round.Seated)
            player.Tell(VisitorFSMMsg.StartTexasPokerMsg);
        _dealer?.Do(new TaskInfo(DealerFSMstate.LicensingState, DealerFSMMsg.LicensingMsg));
    }

    public void TexasEnd()
    {
        IsHandPlayed = false;
        // The round is emptied before anyone is told to leave, because the players' exits call the
        // line, and newcomers belong to the next round.
        Visitor[] players = _round.Release();
        if (players.Length > 0)
            Utils.SysRandom.Pick(players).ShowQiPao_kaixinExpression();
        foreach (Visitor player in players)
            player.Tell(VisitorFSMMsg.EndTexasPokerMsg);
    }

    /// <summary>A game is over, and its place is free.</summary>
    public void RandomSelectionGame(Visitor visitor)
    {
        visitor.Data.AtCount++;
        // AnyFree is asked only if a game is left to play. When it finds nothing, the guest pays
        // early, even after poker alone.
        if (visitor.Data.AtCount >= visitor.Data.GameCount || AnyFree(OtherGames) is not var (place, game))
        {
            VisitorPrepareToPay(visitor);
            return;
        }
        visitor.Data.AddDone(FSMState.NameOf(game));
        // Take cannot come back empty here, as AnyFree has just found such a place and nothing has
        // claimed it since.
        visitor.Do(Visit(Take(place, visitor)!, game));
    }

    public override void StartOperation(ManualOperationView view) => BeginTexas();

    public override void HandleOperationComplete(ManualOperationView view, TaskInfo? task)
    {
        TexasEnd();
        _isBusying = false;
    }

    /// <summary>A new dealer ends the hand that was the player's: first, so that the line finds the chairs free.</summary>
    public override void ContinueToRun()
    {
        if (_dealer != null)
            CompleteAll(OperationType.Deal);
        base.ContinueToRun();
    }

    public override void OnUpdate(float deltaTime, float speedUpDeltaTime)
    {
        base.OnUpdate(deltaTime, speedUpDeltaTime);
        _round.Wait(speedUpDeltaTime);
        // This stays true through the wait for a tap and through the hand, so CallForCards is
        // reached on every update and has to ignore the repeats.
        if (_round.HasWaitedEnough)
            CallForCards();
    }

    public override void RemoveVisitor(Visitor visitor)
    {
        base.RemoveVisitor(visitor);
        // A guest who leaves on his way to the table would otherwise be expected for good, and the
        // timeout could never start the round.
        _round.Remove(visitor);
    }

    public override void ResetStatus()
    {
        base.ResetStatus();
        _round.Clear();
        _isBusying = false;
        IsHandPlayed = false;
    }

    private void CallForCards()
    {
        if (IsBusy())
            return;
        if (_dealer != null)
        {
            BeginTexas();
            return;
        }
        // From here on TryToConsume refuses guests, so nobody new joins while the table waits for
        // the player's tap.
        _isBusying = true;
        room.AddDealView();
    }
}
