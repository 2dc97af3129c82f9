namespace Marivos;

/// <summary>The ways in which somebody can behave, one of them at a time. Of two with one name, the first counts.</summary>
public sealed class FSMSystem
{
    private readonly List<FSMState> _states;
    private FSMState? _curState;
    private FSMState? _preState;

    public FSMSystem(params ReadOnlySpan<FSMState> states)
    {
        _states = new List<FSMState>(states.Length);
        foreach (FSMState state in states)
            Add(state);
    }

    public string CurStateName => _curState?.Name ?? "";
    public string PreStateName => _preState?.Name ?? "";

    public bool IsIn(Enum state) => CurStateName == FSMState.NameOf(state);

    public void Add(FSMState fsmState)
    {
        ArgumentNullException.ThrowIfNull(fsmState);
        _states.AddOnce(fsmState);
    }

    public FSMState? GetState(string name)
    {
        foreach (FSMState state in _states)
            if (state.Name == name)
                return state;
        return null;
    }

    /// <summary>The state to begin with.</summary>
    public void Run(string name)
    {
        _preState = _curState = GetState(name);
        _curState?.OnEnter();
    }

    /// <summary>Leaves one state for another, or for itself. An unknown name changes nothing.</summary>
    public void Perform(string name)
    {
        ArgumentException.ThrowIfNullOrEmpty(name);
        if (GetState(name) is not { } next)
            return;
        _preState = _curState;
        _curState?.OnExit();
        _curState = next;
        next.OnEnter();
    }

    public void HandleMessage(int cmd, params object?[] msg) => _curState?.OnHandleMessage(cmd, msg);

    public void Update(float gameTime) => _curState?.OnUpdate(gameTime);
}
