namespace Pelorn;

/// <summary>One load on its way. One that fails is done as well.</summary>
/// <param name="progress">From 0 to 1; asked once a frame.</param>
/// <param name="completed">On the main thread, in the frame in which it reaches 1.</param>
public sealed class LoadHandle(Func<float> progress, Action? completed = null)
{
    public float PercentComplete { get; private set; }
    public bool IsDone => PercentComplete >= 1;

    internal void Poll()
    {
        try
        {
            PercentComplete = MathF.Min(progress(), 1);
            if (IsDone)
                completed?.Invoke();
        }
        catch (Exception fault)
        {
            PercentComplete = 1;
            Log.Error("A load failed", fault);
        }
    }
}

/// <summary>Works off the queues of loads, one after the other, and tells the loading screen how far it is.</summary>
public sealed class ResSystem : AbstractSystem
{
    /// <summary>The value of <see cref="Process"/> when a pass is over.</summary>
    public const float Finished = 2;

    private sealed record LoadTaskData(ResSubSystem Owner, Queue<Func<LoadHandle>> Starters, Action? Completed);

    private readonly List<LoadTaskData> _tasks = [];
    private Action? _loadCompleted;
    private bool _busy;

    /// <summary>How many loads may be on their way at once.</summary>
    public int LoadTaskCount { get; set; } = 10;

    /// <summary>Off where nobody watches: loading then takes the same frames every time, and a run can be repeated.</summary>
    public bool UsesWorkers { get; set; }

    /// <summary>From 0 to 1 for each queue, then <see cref="Finished"/>.</summary>
    public BindableProperty<float> Process { get; } = new(0);

    private Node Driver => field ??= Get<LifetimeQuarnUtility>();

    /// <summary>Runs the actions, one in a frame, and then a pass over whatever they have asked for.</summary>
    public async void AddressableInit(Queue<Action> actions)
    {
        _busy = true;
        Process.Value = 0;
        while (actions.TryDequeue(out Action? action))
        {
            await Driver.NextFrame();
            action();
        }
        Loading();
    }

    /// <summary>A pass that is running takes it along.</summary>
    public void AddLoadTask(ResSubSystem subSystem, Queue<Func<LoadHandle>> taskQueue, Action? completedCall)
    {
        var task = new LoadTaskData(subSystem, taskQueue, completedCall);
        if (_tasks.FindIndex(other => other.Owner == subSystem) is >= 0 and var known)
            _tasks[known] = task;
        else
            _tasks.Add(task);
        if (!_busy)
            Loading();
    }

    /// <summary>Drops what it has asked for; nobody is called back.</summary>
    public void FinishTask(ResSubSystem subSystem) => _tasks.RemoveAll(task => task.Owner == subSystem);

    /// <summary>The loading screen's bar is full: only now do those who waited hear of it.</summary>
    public void UILoadFinish()
    {
        Action? completed = _loadCompleted;
        _loadCompleted = null;
        completed?.Invoke();
    }

    public void LoadFinish()
    {
        _tasks.Clear();
        _busy = false;
        Process.Value = Finished;
    }

    private async void Loading()
    {
        _busy = true;
        Process.Value = 0;
        await Driver.NextFrame();
        while (_tasks is [var next, ..])
            await ExecuteLoadingTask(next.Owner, next.Starters);
        LoadFinish();
    }

    private async Task ExecuteLoadingTask(ResSubSystem owner, Queue<Func<LoadHandle>> starters)
    {
        List<LoadHandle> inFlight = [];
        float total = Math.Max(starters.Count, 1);
        float completed = 0;
        Process.Value = 0;
        while (_tasks is [var task, ..] && task.Owner == owner)
        {
            if (inFlight.Count == 0 && starters.Count == 0)
            {
                _loadCompleted += task.Completed;
                _tasks.RemoveAt(0);
                return;
            }
            while (inFlight.Count < LoadTaskCount && starters.TryDequeue(out Func<LoadHandle>? start))
                inFlight.Add(start());
            inFlight.ForEach(load => load.Poll());
            completed += inFlight.RemoveAll(load => load.IsDone);
            // Loads may bring further ones, but above 1 the loading screen would take the pass for over.
            Process.Value = MathF.Min((completed + inFlight.Sum(load => load.PercentComplete)) / total, 1);
            await Driver.NextFrame();
        }
    }
}
