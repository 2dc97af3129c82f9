namespace Pelorn;

/// <summary>What the scopes of one game share: who is alive, one of each class; the pause of all; the managers.</summary>
public sealed class LifetimeScopeHelper(LifetimeScope root)
{
    private readonly Dictionary<Type, LifetimeScope> _scopes = [];
    private readonly Dictionary<Type, Manager?> _managers = [];

    public LifetimeScope Root => root;

    /// <summary>Goes to every live scope, and to those that are made later.</summary>
    public bool Pause
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            foreach (LifetimeScope scope in _scopes.Values.ToArray())
                scope.Pause = value;
        }
    }

    public LifetimeScope? GetLifeScopeByType(Type type) => _scopes.GetValueOrDefault(type);

    internal void AddLifetimeScope(LifetimeScope scope) => _scopes.Add(scope.GetType(), scope);

    internal void RemoveLifetimeScope(LifetimeScope scope) => _scopes.Remove(scope.GetType());

    internal T? FindManager<T>()
        where T : class
    {
        if (_managers.TryGetValue(typeof(T), out Manager? known))
            return known as T ?? throw new InvalidOperationException($"{typeof(T).Name} is asked for while its own Init runs");
        if (!typeof(T).IsSubclassOf(typeof(Manager)))
            return null;
        _managers[typeof(T)] = null;
        try
        {
            var manager = (Manager)Activator.CreateInstance(typeof(T), nonPublic: true)!;
            manager.Root = root;
            manager.Init();
            _managers[typeof(T)] = manager;
            return manager as T;
        }
        catch
        {
            _managers.Remove(typeof(T)); // the next who asks tries again
            throw;
        }
    }
}
