namespace Utility;

/// <summary>Smallest first. Unlike the runtime's priority queue it can lift an item whose key has become smaller.</summary>
public sealed class FTBinaryHeap<T>(int size = 50)
    where T : IComparable<T>
{
    private T[] _items = size >= 0 ? new T[size] : throw new IndexOutOfRangeException();

    public int Count { get; set; }

    public void Enqueue(T value)
    {
        if (Count == _items.Length)
            Resize(Math.Max(1, Count * 2));
        _items[Count++] = value;
        UpAdjust(Count - 1);
    }

    public T Dequeue()
    {
        T last = RemoveAtEnd();
        if (Count == 0)
            return last;
        T first = _items[0];
        _items[0] = last;
        DownAdjust();
        return first;
    }

    /// <summary>The item in the last slot, which need not be the largest.</summary>
    public T RemoveAtEnd()
    {
        if (Count == 0)
            throw new InvalidOperationException("The heap is empty.");
        T last = _items[--Count];
        _items[Count] = default!;
        return last;
    }

    public void Resize(int newSize)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(newSize, Count);
        Array.Resize(ref _items, newSize);
    }

    public void UpAdjust(int index)
    {
        while (index > 0 && SwapIfSmaller(index, (index - 1) / 2))
            index = (index - 1) / 2;
    }

    public void DownAdjust()
    {
        for (int child = 1; child < Count; child = child * 2 + 1)
        {
            if (child + 1 < Count && _items[child + 1].CompareTo(_items[child]) < 0)
                child++;
            if (!SwapIfSmaller(child, (child - 1) / 2))
                return;
        }
    }

    public void TryUpAdjust(T t) => UpAdjust(GetIndex(t));

    /// <summary>Where this very object is, or -1. Values have no identity and are never found.</summary>
    public int GetIndex(T value) => typeof(T).IsValueType ? -1 : Array.FindIndex(_items, 0, Count, item => ReferenceEquals(item, value));

    private bool SwapIfSmaller(int child, int parent)
    {
        if (_items[child].CompareTo(_items[parent]) >= 0)
            return false;
        (_items[child], _items[parent]) = (_items[parent], _items[child]);
        return true;
    }
}
