namespace Marivos;

/// <summary>The number of the class also finds its length in the table of behaviour times.</summary>
public enum CoachFSMstate
{
    Idle = 3000,
    Talk = 3001,
    Yoga = 9038,
}

/// <summary>Greets each guest on the mats and leads the class. Only the class makes the coach busy.</summary>
public sealed class GymnasiumCoach : Employee
{
    public const int GoIdle = 0;
    public const int Lead = 1;
    public const int Greet = 2;

    public GymFsmImpl Director => (GymFsmImpl)FsmImpl!;

    protected override OperationType Operation => OperationType.Yoga;
    protected override (Enum, int)? Rest => (CoachFSMstate.Idle, GoIdle);
}

public sealed class CoachIdleState(GymnasiumCoach coach) : EmployeeFSMState(coach, CoachFSMstate.Idle)
{
    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        if (cmd == GymnasiumCoach.GoIdle)
            coach.AwaitWork();
    }
}

public sealed class CoachTalkState(GymnasiumCoach coach) : EmployeeFSMState(coach, CoachFSMstate.Talk, GymnasiumCoach.Greet)
{
    private const float TalkSeconds = 2;

    protected override void Begin(TaskInfo task)
    {
        coach.Face(coach.Trigger.EmployeeOriDir, "talk");
        PerformDelay(TalkSeconds, coach.Director.CheckYogaStart);
    }
}

public sealed class CoachYogaState(GymnasiumCoach coach) : EmployeeFSMState(coach, CoachFSMstate.Yoga, GymnasiumCoach.Lead)
{
    protected override void Begin(TaskInfo task)
    {
        // Facing as the class does, so that it can copy every move.
        coach.Face(PersonDir.RigthDown, "jumpingjack");
        coach.Data.Status = PersonStatus.Busy;
        PerformDelay(coach.CaluBehaviorTime((int)CoachFSMstate.Yoga), Finish, coach.SetWorkProgress);
    }

    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        if (cmd == CommonFSMMsg.Skip)
            Finish();
    }

    private void Finish()
    {
        coach.HideProgress(true);
        coach.Director.EndYoga();
    }
}
