/*
 * Holds what a guest does at each station of the gym: mat, machine and chair. The mat state
 * reports the arrival to GymFsmImpl and then acts on its StartYoga and EndYoga messages. The
 * machine states differ only in movement and height and lead to the chair; the chair leads to
 * paying.
 */
namespace Marivos;

/// <summary>Stands on the mat until the director begins the class, and joins in until he ends it.</summary>
public sealed class VisitorYogaState(Visitor visitor) : TouristFSMState(visitor, VisitorFSMState.Yoga)
{
    private GymFsmImpl Director => (GymFsmImpl)FsmImpl;
    private BITrigger Mat => Visitor.FirstTask().Target!;

    protected override void Begin(TaskInfo task)
    {
        Visitor.SitOn(Mat, "idle");
        Director.AddVisitorToYogaList(Visitor);
    }

    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        if (cmd == VisitorFSMMsg.StartYoga)
            Visitor.Face(Mat.Relates[0].StandDirA, "jumpingjack");
        else if (cmd == VisitorFSMMsg.EndYoga)
            LeaveMat();
    }

    private void LeaveMat()
    {
        Visitor.GetUp();
        // Mat is read from the guest's first task, so it is freed before AfterYogaPushNextSport
        // hands out new tasks. That method also calls on the waiting line, which needs the mat to
        // be free.
        Director.Free(Mat);
        Director.AfterYogaPushNextSport(Visitor);
    }
}

/// <param name="height">In units: how far above the floor the machine holds its guest.</param>
public abstract class GymMachineState(Visitor visitor, VisitorFSMState sport, string movement, float height)
    : VisitorStayState(visitor, sport)
{
    protected override void Settle()
    {
        Visitor.Elevation = height;
        Visitor.SitOn(Spot, movement);
    }

    protected override void GoOn()
    {
        // Reset before the guest moves on, or the machine's height would go along to the chair.
        Visitor.Elevation = 0;
        ((GymFsmImpl)FsmImpl).ToRestChiar(Visitor);
    }
}

public sealed class VisitorGymRunningState(Visitor visitor)
    : GymMachineState(visitor, VisitorFSMState.RunningMachine, "run", height: 0.09f);

public sealed class VisitorGymSpinningState(Visitor visitor) : GymMachineState(visitor, VisitorFSMState.Spinning, "spining", height: 0.16f);

public sealed class VisitorGymWeightliftingState(Visitor visitor)
    : GymMachineState(visitor, VisitorFSMState.Weightlifting, "weightlifting", height: 0.045f);

public sealed class VisitorGymChiarState(Visitor visitor) : VisitorStayState(visitor, VisitorFSMState.RestChair)
{
    protected override void Settle() => Visitor.SitOn(Spot);

    protected override void GoOn() => FsmImpl.VisitorPrepareToPay(Visitor);
}
