namespace Pelorn;

/// <summary>A template of the catalogue, at hand: makes a fresh tree each time.</summary>
public sealed class Prefab(Catalogue catalogue, string name)
{
    public string Name => name;

    public T Instantiate<T>()
        where T : Node => catalogue.Make<T>(name);

    /// <summary>Folders and an ending in the address don't count: "Grid/MarivosBody.prefab" finds MarivosBody.</summary>
    public static Prefab? Find(Catalogue catalogue, string address)
    {
        // The bare name first: that an address is unknown can be told only when all of the content has been read.
        string bare = Path.GetFileNameWithoutExtension(address);
        string name = catalogue.Has(bare) ? bare : address;
        return catalogue.Has(name) ? new Prefab(catalogue, name) : null;
    }
}

/// <summary>
/// The loads of one scope. They are queued, and run from <see cref="Loading"/> on; all callbacks come on the main thread. A load
/// that fails is logged and gives its callback nothing.
/// </summary>
public sealed class ResSubSystem(string panelLabel) : AbstractSystem
{
    private readonly Queue<Func<LoadHandle>> _starters = [];
    private readonly Dictionary<string, Prefab> _prefabs = [];
    private readonly List<Node> _instances = [];
    private string _uiLabel = panelLabel;
    private Action? _loaded;

    private ResSystem ResSystem => field ??= Get<ResSystem>();
    private Catalogue Catalogue => field ??= Get<Catalogue>();

    public void SetUILabel(string label) => _uiLabel = label;

    /// <summary>Anything that takes time and can tell how far it is.</summary>
    public void Enqueue(Func<LoadHandle> starter) => _starters.Enqueue(starter);

    /// <summary>Reads on a worker, so <paramref name="read"/> must touch nothing of the running game.</summary>
    public void Load<T>(string what, Func<T> read, Action<T?>? completedCall)
        where T : class =>
        Enqueue(() =>
        {
            var reading = new Task<T>(read);
            if (ResSystem.UsesWorkers)
                reading.Start(TaskScheduler.Default);
            else
                reading.RunSynchronously(TaskScheduler.Default);
            return new LoadHandle(
                () => reading.IsCompleted ? 1 : 0,
                () =>
                {
                    if (reading.Exception?.InnerException is { } fault)
                        Log.Error($"{what} can't be loaded", fault);
                    completedCall?.Invoke(reading.IsCompletedSuccessfully ? reading.Result : null);
                }
            );
        });

    /// <summary>A <see cref="Prefab"/>; any other kind is a table, read into that kind.</summary>
    public void LoadAssetAsync<T>(string key, Action<T?>? completedCall = null)
        where T : class
    {
        Catalogue catalogue = Catalogue;
        Load(
            key,
            () =>
                typeof(T) == typeof(Prefab)
                    ? Prefab.Find(catalogue, key) as T ?? throw new KeyNotFoundException($"There is no template \"{key}\"")
                    : catalogue.Tables.Read<T>(Path.ChangeExtension(Path.GetFileName(key), null)),
            completedCall
        );
    }

    /// <summary>All templates under a label, none for an unknown one. They can be had by name afterwards.</summary>
    public void LoadAssetsAsync(string key, Action<IReadOnlyList<Prefab>>? completedCall = null) =>
        Enqueue(() => new LoadHandle(() => 1, () => Gather(key, completedCall)));

    public void LoadUIPanel()
    {
        if (_uiLabel != "")
            LoadAssetsAsync(_uiLabel);
    }

    public void InstantiateAsync(string key, Action<Node?>? call = null) =>
        LoadAssetAsync<Prefab>(
            key,
            prefab =>
            {
                Node? instance = Make(prefab);
                call?.Invoke(instance);
            }
        );

    /// <summary>Runs when all is loaded and the loading screen's bar is full.</summary>
    public void AddLoadedCall(Action action) => _loaded = _loaded - action + action;

    public void Loading() => ResSystem.AddLoadTask(this, _starters, _loaded);

    public Prefab? GetPrefabWithPair(string name) => _prefabs.GetValueOrDefault(name);

    /// <summary>From a template that a label has brought. It is destroyed with the scope.</summary>
    public Node? Instantiate(string key) => Make(GetPrefabWithPair(key));

    /// <summary>Whether there is a <see cref="Prefab"/> or a <see cref="Picture"/> at this address.</summary>
    public bool AssetLocate<T>(string key) =>
        typeof(T) == typeof(Picture)
            ? Catalogue.Pictures.Has(Path.GetFileNameWithoutExtension(key))
            : typeof(T) == typeof(Prefab) && Prefab.Find(Catalogue, key) != null;

    protected override void Disposeable(bool disposing)
    {
        ResSystem.FinishTask(this);
        _starters.Clear();
        _instances.ForEach(instance => instance.Destroy());
    }

    private void Gather(string key, Action<IReadOnlyList<Prefab>>? completedCall)
    {
        Prefab[] found = Prefab.Find(Catalogue, key) is { } one
            ? [one]
            : [.. Catalogue.Under(key).Select(name => new Prefab(Catalogue, name))];
        foreach (Prefab prefab in found)
            _prefabs.TryAdd(prefab.Name, prefab);
        completedCall?.Invoke(found);
    }

    private Node? Make(Prefab? prefab)
    {
        Node? instance = prefab?.Instantiate<Node>();
        if (instance != null)
            _instances.Add(instance);
        return instance;
    }
}
