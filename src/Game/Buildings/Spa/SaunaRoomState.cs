using static Marivos.VisitorFSMMsg;

namespace Marivos;

/// <summary>All three stations of the sauna; the message of the task tells which. On the bed only the director's word ends the wait.</summary>
public sealed class SaunaRoomState(Visitor visitor) : TouristFSMState(visitor, VisitorFSMState.SaunaRoomState)
{
    private SaunaRoomFsmImpl Director => (SaunaRoomFsmImpl)FsmImpl;
    private BITrigger Spot => Visitor.FirstTask().Target!;

    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        switch (cmd)
        {
            case SaunaRoomChangeMsg:
                Visitor.SetVisitorSaunaState(VisitorSaunaSate.idle);
                Visitor.SitOn(Spot, "idle");
                Stay(VisitorFSMState.SaunaRoomChangeState, Visitor.NextTask);
                break;
            case SaunaRoomSeatMsg:
                Visitor.SetVisitorSaunaState(VisitorSaunaSate.Seat);
                Visitor.SitOn(Spot);
                Stay(VisitorFSMState.SaunaRoomSeatState, () => Director.AfterSeat(Visitor));
                break;
            case SaunaRoomWaitChiropracticMsg:
                Visitor.Recline(Spot);
                Director.AddChiropracticWorkTask(Visitor);
                break;
            case SaunaRoomEndChiropracticMsg:
                LeaveStation(() => Director.VisitorPrepareToPay(Visitor));
                break;
        }
    }

    private void Stay(VisitorFSMState time, Action goOn) => PerformDelay(Director.CaluBehaviorTime(time), () => LeaveStation(goOn));

    private void LeaveStation(Action goOn)
    {
        Visitor.GetUp();
        Director.Free(Spot);
        goOn();
    }
}
