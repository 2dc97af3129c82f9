using static Marivos.VisitorFSMMsg;

namespace Marivos;

/// <summary>Sits down in a hall, waits for the show, follows it with body and soul, and leaves.</summary>
public abstract class AudienceState(Visitor visitor, VisitorFSMState name, int sitsDown) : TouristFSMState(visitor, name, sitsDown)
{
    /// <summary>In per cent: how many show a feeling over their heads.</summary>
    private const int Outspoken = 40;

    private const int Tempers = 7;

    private BITrigger _seat = null!;
    private string _movement = "";

    /// <summary>From 0 to 1. Some are slower to react than others, or the rows would move as one body.</summary>
    protected float Slowness => Math.Abs(Visitor.Info.Id * 3 % Tempers) / (float)Tempers;

    protected override void Begin(TaskInfo task)
    {
        _seat = task.Target!;
        Visitor.SitOn(_seat);
        ((TheatreFsmImpl)FsmImpl).CheckToBegin(Visitor);
    }

    /// <summary>Does nothing while the guest is at it already.</summary>
    protected void React(string movement, string? feeling = null)
    {
        if (movement == _movement)
            return;
        _movement = movement;
        Visitor.Face(_seat.Relates[0].StandDirA, movement);
        if (feeling != null && Utils.JudgeProbability(Outspoken))
            Visitor.ShowExpressionAnim(feeling);
    }

    protected void LeaveSeat()
    {
        FsmImpl.Free(_seat);
        Visitor.GetUp();
        FsmImpl.VisitorToExit(Visitor);
    }
}

public sealed class VisitorWatchFilmState(Visitor visitor) : AudienceState(visitor, VisitorFSMState.WatchFilm, Enter)
{
    /// <summary>As a share of the film.</summary>
    private const float SlowestReaction = 0.03f;

    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        if (cmd == WatchMovie && datas is [float seconds])
            PerformDelay(seconds, Exit, Follow);
    }

    private void Exit()
    {
        ((CinemaFsmImpl)FsmImpl).FinishWatchMovie();
        LeaveSeat();
    }

    private void Follow(float share)
    {
        switch (Cinema.ActAt(share - Slowness * SlowestReaction).Act)
        {
            case FilmAct.Journey:
                React("sit_cinema");
                break;
            case FilmAct.Danger:
                React("gasp", Visitor.ExpressionName_ganga);
                break;
            case FilmAct.Joke:
                React("laugh", Visitor.ExpressionName_Kaixin);
                break;
            case FilmAct.HappyEnd:
                React("applaud");
                break;
        }
    }
}

/// <summary>All get up at once after a film, but they take the stair one after the other.</summary>
public sealed class VisitorCinemaLineUpState(Visitor visitor) : TouristFSMState(visitor, VisitorFSMState.CinemaLineUp)
{
    protected override void Begin(TaskInfo task)
    {
        Visitor.PlayIdleAnimation(PersonDir.RigthDown);
        PerformDelay(((CinemaFsmImpl)FsmImpl).TakeTurnAtStair(), Visitor.NextTask);
    }
}

/// <summary>Also draws the ticket from a machine, on the way to the seat.</summary>
public sealed class OperaHouseVisitorState(Visitor visitor)
    : AudienceState(visitor, VisitorFSMState.OperaHouseVisitorState, OperaHouseFindSeatMsg)
{
    private const float SlowestReaction = 2;

    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        if (cmd == OperaHouseTicketMsg && datas is [TaskInfo task])
            DrawTicket(task.Target!);
        else if (cmd == OperaHouseToWatchMsg && datas is [float seconds])
            PerformDelay(seconds, LeaveSeat, Follow);
    }

    private void DrawTicket(BITrigger machine)
    {
        Visitor.Face(machine.StandDirA, "money");
        PerformDelay(FsmImpl.CaluBehaviorTime(VisitorFSMState.OperaHouseTicketState), GoOn);

        void GoOn()
        {
            FsmImpl.Free(machine);
            Visitor.NextTask();
        }
    }

    private void Follow(float share)
    {
        float lag = Slowness * SlowestReaction;
        if (Timer > ((OperaHouseFsmImpl)FsmImpl).FinaleFrom + lag)
            React("applaud", Visitor.ExpressionName_Kaixin);
        else if (Timer > lag)
            React("listen");
    }
}
