namespace Marivos;

/// <summary>One way to behave. It answers messages and may wait for one thing at a time, in game time.</summary>
/// <param name="begins">The message with which a task begins it.</param>
public abstract class FSMState(string name, int begins = VisitorFSMMsg.Enter)
{
    /// <summary>Each visit has a dozen states of its own, and most of them never wait.</summary>
    private Delay? _delay;

    protected FSMState(Enum name, int begins = VisitorFSMMsg.Enter)
        : this(NameOf(name), begins) { }

    public string Name => name;

    /// <summary>Seconds into the delay.</summary>
    public float Timer
    {
        get => _delay?.Timer ?? 0;
        set => Delay.Timer = value;
    }

    private Delay Delay => _delay ??= new Delay();

    public static string NameOf(Enum state) => state is VisitorFSMState ofGuests ? NameOf(ofGuests) : state.ToString();

    /// <summary>Consult has the number of the running machine, and the runtime doesn't promise which of the two names it gives.</summary>
    public static string NameOf(VisitorFSMState state) =>
        state == VisitorFSMState.RunningMachine ? nameof(VisitorFSMState.RunningMachine) : Enum.GetName(state) ?? $"{state}";

    public virtual void OnEnter() { }

    public virtual void OnExit() { }

    /// <summary>Numbers that a state doesn't know do nothing.</summary>
    public virtual void OnHandleMessage(int cmd, params object?[] datas)
    {
        if (cmd == begins && datas is [TaskInfo task])
            Begin(task);
        else if (cmd == CommonFSMMsg.CancelDelay)
            CancelPerformDelay();
    }

    protected virtual void Begin(TaskInfo task) { }

    /// <summary>Never over within this call. It outlasts the state's end, but runs only while the state is on.</summary>
    public void PerformDelay(float second, Action cb, Action<float>? progressCb = null) => Delay.Begin(second, cb, progressCb);

    public void HandleDealy(float second, Action cb, Action<float>? progressCb = null) => PerformDelay(second, cb, progressCb);

    public void PauseDealy(bool pause) => Delay.Paused = pause;

    public void CancelPerformDelay() => _delay?.Cancel();

    public void OnUpdate(float gameTime) => _delay?.Update(gameTime);
}

/// <summary>Something that passengers do. It is made for one visit, and knows the room that they are bound for then.</summary>
public abstract class TouristFSMState(Visitor visitor, VisitorFSMState name, int begins = VisitorFSMMsg.Enter)
    : FSMState(NameOf(name), begins)
{
    protected Visitor Visitor => visitor;

    /// <summary>The states of the open deck have none, and never ask.</summary>
    protected Building Building { get; } = BuildingManager.I.GetBuilding(visitor.Data.BuildingType, visitor.Data.BuildingID, true)!;

    protected BuildingFsmImpl FsmImpl => Building.FsmImpl!;

    /// <summary>Goes on after something has held it up.</summary>
    public virtual void Resume() { }

    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        if (cmd == VisitorFSMMsg.TriggerEvent)
            CancelPerformDelay();
    }
}

/// <summary>Something that staff do.</summary>
public abstract class EmployeeFSMState(Employee employee, Enum name, int begins = VisitorFSMMsg.Enter) : FSMState(name, begins)
{
    protected Employee Employee => employee;
    protected Building Building => employee.Building;
    protected BuildingFsmImpl FsmImpl => Building.FsmImpl!;

    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        if (cmd == CommonFSMMsg.Skip)
            CancelPerformDelay();
    }
}
