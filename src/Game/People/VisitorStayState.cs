namespace Marivos;

/// <summary>Spends a while at the place that the task names, then gives it back. The guest has walked there already.</summary>
public abstract class VisitorStayState(Visitor visitor, VisitorFSMState name, int begins = VisitorFSMMsg.Enter)
    : TouristFSMState(visitor, name, begins)
{
    /// <summary>Names how long it takes; mostly the state itself.</summary>
    protected virtual VisitorFSMState Time { get; } = name;

    protected BITrigger Spot => Visitor.FirstTask().Target!;

    protected override void Begin(TaskInfo task)
    {
        Settle();
        Resume();
    }

    /// <summary>Sits down, lies down or takes up a pose.</summary>
    protected abstract void Settle();

    /// <summary>The guest stands again, and the place is free.</summary>
    protected abstract void GoOn();

    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        if (cmd == VisitorFSMMsg.Resume)
            Resume();
    }

    /// <summary>The whole time again.</summary>
    public override void Resume() => PerformDelay(FsmImpl.CaluBehaviorTime(Time), End);

    protected void End()
    {
        Visitor.ShowMosaic(false);
        Visitor.GetUp();
        FsmImpl.Free(Spot);
        GoOn();
    }
}
