namespace Vandrel.Internal;

/// <summary>The main thread of one game, as callbacks from native code know it.</summary>
public sealed class InternalOstrelContext
{
    private long _lastId = 1;

    private InternalOstrelContext(SynchronizationContext main) => OstrelSyncContext = main;

    public SynchronizationContext OstrelSyncContext { get; }

    public static InternalOstrelContext Install(SynchronizationContext main) => new(main);

    /// <summary>That is the one which steps the game, and not always the one that made it.</summary>
    public bool IsOstrelThread() => SynchronizationContext.Current == OstrelSyncContext;

    public long NewID() => Interlocked.Increment(ref _lastId);
}

/// <summary>What native code calls back, with so many bytes at an address.</summary>
public interface ITaskRun
{
    IOstrelAgentDisposable Disposable { get; }

    void Run(nint address, int size);
}

public sealed class RunT0(Action action, IOstrelAgentDisposable disposable, IScheduler? scheduler) : ITaskRun
{
    private readonly Action _action = action ?? throw new ArgumentNullException(nameof(action));

    public IOstrelAgentDisposable Disposable => disposable;

    public void Run(nint address, int size) => Hand(_action, scheduler);

    /// <summary>At once, unless this is the wrong thread.</summary>
    internal static void Hand(Action task, IScheduler? scheduler)
    {
        if (scheduler?.EqSchedulerThread() == false)
            scheduler.IntoQueue(task);
        else
            task();
    }
}

public interface IOstrelAgentDisposable : IDisposable
{
    bool Disposed { get; }
}

public sealed class RunT1<T>(Action<T?> action, IOstrelAgentDisposable disposable, IScheduler? scheduler) : ITaskRun
    where T : INativeData, new()
{
    private readonly Action<T?> _action = action ?? throw new ArgumentNullException(nameof(action));

    public IOstrelAgentDisposable Disposable => disposable;

    /// <summary>The bytes are read before it returns: they belong to the caller.</summary>
    public void Run(nint address, int size) =>
        Call(
            address == 0 ? default
            : size > 0 ? new NativeDataReader(Message.Copy(address, size)).ReadBody<T>()
            : new T()
        );

    public void Call(T? value) => RunT0.Hand(() => _action(value), scheduler);
}

public sealed class NullOstrelAgentDisposable : IOstrelAgentDisposable
{
    public bool Disposed => true;

    public void Dispose() { }
}

/// <summary>Handles that are given up together. For any thread.</summary>
public sealed class DisposableManager
{
    private readonly HashSet<IOstrelAgentDisposable> _handles = [];

    public void Add(IOstrelAgentDisposable? handle)
    {
        lock (_handles)
            if (handle != null)
                _handles.Add(handle);
    }

    public void Remove(IOstrelAgentDisposable? handle)
    {
        lock (_handles)
            _handles.Remove(handle!);
    }

    public void Clear()
    {
        lock (_handles)
        {
            // A handle may take itself out while it is disposed.
            foreach (IOstrelAgentDisposable handle in _handles.ToArray().Where(handle => !handle.Disposed))
                handle.Dispose();
            _handles.Clear();
        }
    }
}
