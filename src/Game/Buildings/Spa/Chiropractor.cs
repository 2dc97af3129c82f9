namespace Marivos;

/// <summary>One state does all; the number of the massage finds its length in the table of behaviour times.</summary>
public enum ChiropractorFSMState
{
    Idle = 3000,
    Walk = 3001,
    Massaging = 9074,
}

/// <summary>Massages whoever lies on one bed, and never leaves it.</summary>
public sealed class Chiropractor : Employee
{
    public const int GoIdle = 0;
    public const int Massage = 1;

    protected override OperationType Operation => OperationType.Chiropractic;
    protected override (Enum, int)? Rest => (ChiropractorFSMState.Idle, GoIdle);
}

public sealed class ChiropractorWorkState(Chiropractor chiropractor)
    : EmployeeFSMState(chiropractor, ChiropractorFSMState.Idle, Chiropractor.Massage)
{
    protected override void Begin(TaskInfo task)
    {
        chiropractor.Data.Status = PersonStatus.Busy;
        chiropractor.Face(chiropractor.Trigger.EmployeeOriDir, "massaging");
        float seconds = chiropractor.CaluBehaviorTime((int)ChiropractorFSMState.Massaging);
        PerformDelay(seconds, () => SetStateIdle(task), chiropractor.SetWorkProgress);
    }

    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        if (cmd == Chiropractor.GoIdle)
            chiropractor.AwaitWork();
    }

    private void SetStateIdle(TaskInfo massage)
    {
        ((SaunaRoomFsmImpl)FsmImpl).OnChiropractorComplete(massage);
        chiropractor.HideProgress(true);
        chiropractor.SwitchIdleState();
    }
}
