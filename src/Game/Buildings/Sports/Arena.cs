using static Marivos.FacilityType;
using static Marivos.VisitorFSMMsg;

namespace Marivos;

public sealed class Arena(RoomParts parts) : Building(parts)
{
    public const string CustomId_Bowling = "Bowling";

    /// <summary>Of each place for squash or basketball, by its id.</summary>
    public required IReadOnlyDictionary<string, BallInPlay> Balls { get; init; }

    /// <summary>Of the look that the player has chosen, in the order of the lanes.</summary>
    private IEnumerable<BowlingPins> Pins =>
        GetCurDIYItemTrigger(FindTrigger(CustomId_Bowling)!)?.Relates.SelectMany(lane => lane.All<BowlingPins>()) ?? [];

    public BowlingPins PinsOf(BITrigger lane) => Pins.ElementAt(lane.FMark);

    public void ChangeSkSpeed(float speed)
    {
        foreach (BowlingPins pins in Pins)
            pins.Speed = speed;
    }

    public override void Pause(bool isPause)
    {
        base.Pause(isPause);
        ChangeSkSpeed(isPause ? 0 : MarivosManager.I.GameSpeed);
    }

    public override void SpeedUp(float speed)
    {
        base.SpeedUp(speed);
        if (!MarivosManager.I.PauseMark)
            ChangeSkSpeed(speed);
    }

    public override void ResetStatus()
    {
        base.ResetStatus();
        foreach (BowlingPins pins in All<BowlingPins>())
            pins.Play(PinsMovement.Idle);
    }

    protected override void SetUp() => FsmImpl = new ArenaBuildingFsmImpl(this);

    protected override void SubActivateEmployee(EmployeeSaveData eData, Employee employee)
    {
        if (employee is Cashier cashier)
            FsmImpl!.AddCashier(cashier);
    }
}

/// <summary>One game, then a rest in the locker room if a bench is free.</summary>
public sealed class ArenaBuildingFsmImpl(Arena arena) : BuildingFsmImpl(arena)
{
    /// <summary>A guest plays the first that has a free place.</summary>
    private static readonly (FacilityType Place, VisitorFSMState Sport, int Message)[] Games =
    [
        (PlaySquashFacility, VisitorFSMState.PlaySquash, PlaySquashMsg),
        (BowlingFacility, VisitorFSMState.PlayBowling, PlayBowlingMsg),
        (BasketBallFacility, VisitorFSMState.PlayBasketBall, PlayBasketBallMsg),
    ];

    public override int Capacity()
    {
        int places = arena.FindFacilityCount(LockerRoomFacility);
        foreach (var game in Games)
            places += arena.FindFacilityCount(game.Place);
        return places;
    }

    public override bool CanEnter() => Visitors.Count < arena.EnterLineUpCount + Capacity();

    protected override FSMState[] MakeStates(Visitor visitor) =>
        [
            new VisitorSquashState(visitor),
            new VisitorBowlingState(visitor),
            new VisitorBasketBallState(visitor),
            new VisitorRestState(visitor),
        ];

    public override bool TryToConsume(Visitor visitor, bool isLineUp)
    {
        foreach ((FacilityType type, VisitorFSMState sport, int message) in Games)
            if (Take(type, visitor) is { } place)
            {
                ComeIn(visitor, isLineUp, Visit(place, sport, message));
                return true;
            }
        return false;
    }

    /// <summary>The game is over and its place is free: the next in the line need not wait for this guest's rest.</summary>
    public void VisitorGotoRest(Visitor visitor)
    {
        if (Take(LockerRoomFacility, visitor) is not { } bench)
        {
            VisitorPrepareToPay(visitor);
            return;
        }
        visitor.Do(Visit(bench, VisitorFSMState.GoToRest, GotoRestMsg));
        NotiVisitorLineUp();
    }
}
