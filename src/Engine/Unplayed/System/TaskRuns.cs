namespace Vandrel.Internal;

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
