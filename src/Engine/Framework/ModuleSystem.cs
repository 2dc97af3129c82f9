namespace Pelorn;

public interface IModule : IExecutor, IDisposable
{
    void Enter();
    void Exit();
    void Foreground();
    void Background();
}

/// <summary>The large pieces of the program by number, and which of them are in the foreground.</summary>
public sealed class ModuleSystem : AbstractSystem
{
    private readonly Dictionary<int, IModule> _modules = [];
    private readonly HashSet<int> _foreground = [];

    public void AddModule(int id, IModule module) => _modules.Add(id, module);

    public bool IsForeground(int target) => _foreground.Contains(target);

    public void Enter(int target)
    {
        _modules[target].Enter();
        EnterForeground(target);
    }

    public void Exit(int target)
    {
        _modules[target].Exit();
        EnterBackGround(target);
    }

    public void EnterForeground(int target)
    {
        IModule module = _modules[target];
        if (_foreground.Add(target))
            module.Foreground();
    }

    public void EnterBackGround(int target)
    {
        if (_foreground.Remove(target))
            _modules[target].Background();
    }

    public void Invoke(int moduleType, int msgID, params object?[] args) => _modules.GetValueOrDefault(moduleType)?.Invoke(msgID, args);

    public object? InvokeReturn(int moduleType, int msgID, params object?[] args) =>
        _modules.GetValueOrDefault(moduleType)?.InvokeReturn(msgID, args);

    protected override void Disposeable(bool disposing)
    {
        foreach (IModule module in _modules.Values)
            module.Dispose();
    }
}
