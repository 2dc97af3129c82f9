namespace Marivos;

public enum PerformerFsmState
{
    PerformerPlayPiano = 60001,
}

public static class PerformerFsmMsg
{
    public const int StarPlayPiano = 1;
    public const int EndPlayPiano = 2;
}

/// <summary>The pianist of the opera house.</summary>
public sealed class Performer : Employee
{
    /// <summary>Or the place beside the stool would be remembered at the next concert.</summary>
    public override void ResetStatus() => GetUp();
}

/// <summary>Goes to the piano and plays. At the end comes a bow, and the way back to the post.</summary>
public sealed class PerformerPianoState(Performer performer)
    : EmployeeFSMState(performer, PerformerFsmState.PerformerPlayPiano, PerformerFsmMsg.StarPlayPiano)
{
    private const float BowSeconds = 4.4f;

    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        if (cmd != PerformerFsmMsg.EndPlayPiano)
            return;
        performer.Data.Status = PersonStatus.Idle;
        performer.Leave();
        performer.GetUp();
        performer.Face(performer.Trigger.EmployeeOriDir, "bowing");
        PerformDelay(BowSeconds, GoHome);
    }

    protected override void Begin(TaskInfo task)
    {
        BITrigger piano = task.Target!;
        CancelPerformDelay();
        performer.Walk(piano, () => performer.SitOn(piano, "playpiano"));
    }

    private void GoHome() => performer.Walk(performer.Trigger.EmployeeOriLocPos, () => Building.ResetEmployee(performer.Trigger));
}
