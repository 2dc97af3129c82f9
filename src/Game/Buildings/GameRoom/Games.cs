/*
 * Drives a guest through the games of the game room, from taking a place to asking the director
 * for what comes next. Poker is a shared round: the state reports its guest as seated, then waits
 * for the director's messages to start and to end. The other games need no such messages; they
 * share the step that follows a stay and differ in how the guest settles at the place.
 */
using static Marivos.VisitorFSMMsg;
using static Marivos.VisitorFSMState;

namespace Marivos;

/// <summary>Sits at the poker table, from before the hand until the director ends it.</summary>
public sealed class VisitorSitPlayTexasState(Visitor visitor) : TouristFSMState(visitor, YLZX_PlayTexasState, ReadyTexasPokerMsg)
{
    /// <summary>
    /// Kept from Begin, because the start and end messages come later and bring no chair with them.
    /// </summary>
    private BITrigger _chair = null!;

    private YLZXFsmImpl Director => (YLZXFsmImpl)FsmImpl;

    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        if (cmd == StartTexasPokerMsg)
            Visitor.SitOn(_chair, "sitplay");
        else if (cmd == EndTexasPokerMsg)
            ToExitTexasTable();
    }

    protected override void Begin(TaskInfo task)
    {
        _chair = task.Target!;
        Visitor.SitOn(_chair);
        Director.AddVisitorReadyTexasPokerList(Visitor);
    }

    /// <summary>
    /// The chair is freed first, so that the guests called from the line at the end can take it.
    /// </summary>
    private void ToExitTexasTable()
    {
        Director.Free(_chair);
        Visitor.GetUp();
        Director.RandomSelectionGame(Visitor);
        Director.NotiVisitorLineUp();
    }
}

/// <summary>A game that needs nobody else.</summary>
public abstract class VisitorSingleGameState(Visitor visitor, VisitorFSMState game) : VisitorStayState(visitor, game)
{
    protected override void GoOn() => ((YLZXFsmImpl)FsmImpl).RandomSelectionGame(Visitor);
}

public sealed class VisitorSitPlayFootBallState(Visitor visitor) : VisitorSingleGameState(visitor, YLZX_PlayFootBall)
{
    /// <summary>
    /// Takes two animations, one for a guest seen from behind and one for a guest seen from the
    /// front.
    /// </summary>
    protected override void Settle() => Visitor.Face(Spot.StandDirA, VisitorAnimState.Back_tablesoccer, VisitorAnimState.Front_tablesoccer);
}

public sealed class VisitorSitPlayGameState(Visitor visitor) : VisitorSingleGameState(visitor, YLZX_PlayGame)
{
    protected override void Settle() => Visitor.Face(Spot.StandDirA, "standplay");
}

public sealed class VisitorSitPlaySlotState(Visitor visitor) : VisitorSingleGameState(visitor, YLZX_PlaySlot)
{
    protected override void Settle() => Visitor.SitOn(Spot, "sitplay");
}
