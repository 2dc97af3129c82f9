namespace Zenthal.Components;

/// <summary>Knows the singletons of one game, and holds those that had to be made.</summary>
public sealed class SingletonHelper : Scope, IFixedUpdate
{
    private const string ContainerName = "Singleton Container";

    private readonly List<Node> _registered = [];
    private Node? _container;

    public bool IsQuitting { get; set; }

    public Node Container
    {
        get
        {
            if (_container is not { Destroyed: false })
                Get<Stage>().World.Add(_container = new Node { Name = ContainerName });
            return _container;
        }
    }

    public void OnApplicationExit() => IsQuitting = true;

    public void RemoveEmptyContainers()
    {
        foreach (Node node in Get<Stage>().World.All<Node>())
        {
            if (node is not { Name: ContainerName, Active: true, Children: [] })
                continue;
            node.Destroy();
            _container = _container == node ? null : _container;
        }
    }

    /// <summary>The stage has no even steps for nodes.</summary>
    public void FixedUpdate(float fixedDeltaTime)
    {
        for (int i = 0; i < _registered.Count; i++)
            (_registered[i] as IFixedUpdate)?.FixedUpdate(fixedDeltaTime);
    }

    internal T? Find<T>()
        where T : Node => _registered.OfType<T>().FirstOrDefault();

    internal void Add(Node singleton) => _registered.Add(singleton);

    internal void Remove(Node singleton) => _registered.Remove(singleton);
}

/// <summary>A node of which one serves the whole game. A second one that is shown destroys itself.</summary>
public abstract class SingletonBehaviour<T> : Node
    where T : SingletonBehaviour<T>, new()
{
    private static SingletonHelper Helper => LifetimeScope.Running.Get<SingletonHelper>();

    /// <summary>Whether asking would bring a new one: false as soon as there is one.</summary>
    public static bool CanAccessInstance => Helper.Find<T>() == null && !Helper.IsQuitting;

    public static T Instance
    {
        get
        {
            if (Helper.Find<T>() is { } known)
                return known;
            if (Helper.IsQuitting)
                throw new InvalidOperationException(
                    "Can't access the singleton instance after it has been destroyed and the application is quitting."
                );
            var made = new T();
            Helper.Container.Add(made);
            return made;
        }
    }

    protected override void OnShown(bool shown)
    {
        T? known = Get<SingletonHelper>().Find<T>();
        if (!shown || known == this)
            return;
        if (known == null)
        {
            Get<SingletonHelper>().Add(this);
            return;
        }
        Log.Info($"Singleton instance of {GetType().FullName} already exists.");
        Destroy();
    }

    protected override void OnDestroy() => Get<SingletonHelper>().Remove(this);
}
