/*
 * Keeps used objects and lists for the next caller instead of making new ones. PoolBase holds a
 * stack and leaves only the making of an item to its subclasses, while ListPool chooses among its
 * lists by capacity. Get takes an item out, so the caller owns it until Put, and must not use it
 * afterwards. The static pools pass their calls on to a pool that belongs to the calling thread.
 */
using Zenthal.Core;

namespace Zenthal.Pooling;

public interface IPool<T>
{
    /// <summary>How many it keeps at most; at least 1.</summary>
    int MaxSize { get; set; }

    T Get();
    void Put(T item);
}

/// <summary>Last in, first out. What it keeps is reset on its return, what it drops is disposed.</summary>
public abstract class PoolBase<T> : IPool<T>
    where T : class
{
    /// <summary>
    /// Decided once for each T by the declared type, not by the item's own: in a pool of a base
    /// class, an interface that only a subclass implements isn't seen.
    /// </summary>
    private static readonly bool ImplementsReusable = typeof(T).IsAssignableTo(typeof(IReusable));
    private static readonly bool ImplementsDisposable = typeof(T).IsAssignableTo(typeof(IDisposable));

    private readonly Stack<T> _items = [];

    public int MaxSize
    {
        get;
        set
        {
            // At least 1 is kept, so 0 or a negative value becomes 1. Lowering the limit drops the
            // surplus at once, from the top of the stack.
            field = Math.Max(1, value);
            while (_items.Count > field)
                Drop(_items.Pop());
        }
    } = 128;

    public T Get() => _items.TryPop(out T? item) ? item : CreateItem();

    public void Put(T item)
    {
        ArgumentNullException.ThrowIfNull(item);
        if (_items.Count >= MaxSize)
        {
            Drop(item);
            return;
        }
        // Reset before the push, so an item whose Reuse throws never gets into the pool.
        if (ImplementsReusable)
            ((IReusable)item).Reuse();
        _items.Push(item);
    }

    protected abstract T CreateItem();

    private static void Drop(T item)
    {
        if (ImplementsDisposable)
            ((IDisposable)item).Dispose();
    }
}

public sealed class Pool<T> : PoolBase<T>
    where T : class, new()
{
    protected override T CreateItem() => new();
}

public sealed class SpecializedPool<T>(Func<T> constructor) : PoolBase<T>
    where T : class
{
    private readonly Func<T> _constructor = constructor ?? throw new ArgumentNullException(nameof(constructor));

    protected override T CreateItem() => _constructor();
}

/// <summary>Hands out the smallest list that will do, so that large ones stay for those who need them.</summary>
public sealed class ListPool<T> : IPool<List<T>>
{
    private readonly List<List<T>> _lists = [];

    public int MaxListCapacity
    {
        get;
        set
        {
            field = Math.Max(1, value);
            _lists.ForEach(Trim);
        }
    } = 4096;

    public int MaxSize
    {
        get;
        set
        {
            field = Math.Max(1, value);
            // Get() asks for capacity 0, which any list meets, so the smallest goes first and the
            // largest stay.
            while (_lists.Count > field)
                Get();
        }
    } = 128;

    public List<T> Get() => Get(0);

    /// <summary>If none is large enough: a new one without any room.</summary>
    public List<T> Get(int minCapacity)
    {
        int best = -1;
        // With capacities 16, 64 and 256, a wish for 50 passes over 16, takes 64 and finds 256 no
        // better. Of equal ones the first wins.
        for (int i = 0; i < _lists.Count; i++)
            if (_lists[i].Capacity >= minCapacity && (best < 0 || _lists[i].Capacity < _lists[best].Capacity))
                best = i;
        if (best < 0)
            return [];
        List<T> list = _lists[best];
        _lists.SwapOut(best);
        return list;
    }

    public void Put(List<T> item)
    {
        ArgumentNullException.ThrowIfNull(item);
        // Clear keeps the capacity, which is what makes the list worth keeping. It must come
        // before Trim, because a capacity below the count throws.
        item.Clear();
        if (_lists.Count >= MaxSize)
            return;
        Trim(item);
        _lists.Add(item);
    }

    private void Trim(List<T> list) => list.Capacity = Math.Min(list.Capacity, MaxListCapacity);
}

/// <summary>One for each thread, so that games side by side need no lock.</summary>
public static class GlobalPool<T>
    where T : class, new()
{
    /// <summary>
    /// The backing field is separate for each thread and starts as null there, so it is filled on
    /// first use; an initializer would run on one thread only.
    /// </summary>
    [field: ThreadStatic]
    public static Pool<T> Pool => field ??= new Pool<T>();

    /// <summary>
    /// Reaches the calling thread's pool only; other threads keep their own limit.
    /// </summary>
    public static int MaxSize
    {
        get => Pool.MaxSize;
        set => Pool.MaxSize = value;
    }

    public static T Get() => Pool.Get();

    public static void Put(T item) => Pool.Put(item);
}

/// <inheritdoc cref="GlobalPool{T}"/>
public static class GlobalListPool<T>
{
    [field: ThreadStatic]
    public static ListPool<T> Pool => field ??= new ListPool<T>();

    public static int MaxListCapacity
    {
        get => Pool.MaxListCapacity;
        set => Pool.MaxListCapacity = value;
    }
    public static int MaxSize
    {
        get => Pool.MaxSize;
        set => Pool.MaxSize = value;
    }

    public static List<T> Get() => Pool.Get();

    public static List<T> Get(int minCapacity) => Pool.Get(minCapacity);

    public static void Put(List<T> item) => Pool.Put(item);
}
