using static Marivos.VisitorFSMMsg;

namespace Marivos;

/// <summary>A game, played where one has come to stand.</summary>
public abstract class ArenaGameState(Visitor visitor, VisitorFSMState sport, int begins) : VisitorStayState(visitor, sport, begins)
{
    protected Arena Arena => (Arena)Building;

    protected override void GoOn() => ((ArenaBuildingFsmImpl)FsmImpl).VisitorGotoRest(Visitor);

    protected void PlayBall(string movement)
    {
        Visitor.Face(Spot.StandDirA, movement);
        Arena.Balls[Spot.CustomId].Follow(Visitor.PersonSk);
    }
}

public sealed class VisitorSquashState(Visitor visitor) : ArenaGameState(visitor, VisitorFSMState.PlaySquash, PlaySquashMsg)
{
    protected override void Settle() => PlayBall("playsquash");
}

public sealed class VisitorBasketBallState(Visitor visitor) : ArenaGameState(visitor, VisitorFSMState.PlayBasketBall, PlayBasketBallMsg)
{
    protected override void Settle() => PlayBall("shot");
}

/// <summary>Throw after throw. From the moment that the ball leaves the hand it belongs to the lane's pins.</summary>
public sealed class VisitorBowlingState(Visitor visitor) : ArenaGameState(visitor, VisitorFSMState.PlayBowling, PlayBowlingMsg)
{
    private const float ReleaseSeconds = 1.5f;

    /// <summary>From then until the pins stand again and the joy is over.</summary>
    private const float WatchSeconds = 3.8f;

    private Sequence? _seq;

    protected override void Settle() => Throw(Spot);

    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        if (cmd == ForceExit)
            _seq?.Kill();
    }

    public override void OnExit() => _seq?.Kill();

    private void Throw(BITrigger lane)
    {
        Visitor.PlayAnimation(VisitorAnimState.Back_PlayBowling, lane.StandDirA.IsMirrored, loop: false);
        _seq = Visitor.Animate(MarivosManager.ANIMKEY).Call(ReleaseSeconds, () => Release(lane));
        _seq.Interval(WatchSeconds).Then(() => Throw(lane));
    }

    private void Release(BITrigger lane)
    {
        Arena.PinsOf(lane).Play(PinsMovement.Play);
        Visitor.PlayAnimation("back_strike", lane.StandDirA.IsMirrored, loop: false);
    }
}

public sealed class VisitorRestState(Visitor visitor) : VisitorStayState(visitor, VisitorFSMState.GoToRest, GotoRestMsg)
{
    protected override void Settle() => Visitor.SitOn(Spot);

    protected override void GoOn() => FsmImpl.VisitorPrepareToPay(Visitor);
}
