namespace Marivos;

/// <summary>
/// Things of one template, kept for the next taker, oldest first. Showing, placing and resetting them is the taker's business.
/// </summary>
public sealed class ObjPool<T>(Func<T> template) : IDisposable
{
    private readonly Queue<T> _queue = new(4);
    private readonly Lock _lock = new();

    public T Pop()
    {
        lock (_lock)
            if (_queue.TryDequeue(out T? idle))
                return idle;
        return template();
    }

    public void Push(T item)
    {
        lock (_lock)
            _queue.Enqueue(item);
    }

    public int Count() => _queue.Count;

    /// <summary>Forgets the idle things; they stay in the scene as they are.</summary>
    public void Dispose()
    {
        lock (_lock)
            _queue.Clear();
    }
}
