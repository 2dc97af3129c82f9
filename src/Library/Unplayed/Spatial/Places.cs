using Zenthal.Core;

namespace Zenthal.Collections;

/// <summary>Items at points. An item may be stored at several.</summary>
public interface IPoint3DCollection<T> : IEnumerable<T>
{
    /// <summary>Whether an item may also be stored twice at the same point.</summary>
    bool AllowsDuplicates { get; }
    int Count { get; }

    void Add(T item, Vector3 position);
    void Clear();
    bool Contains(T item, Vector3 position);
    bool MoveItem(T item, Vector3 from, Vector3 to);
    bool Remove(T item, Vector3 position);

    /// <summary>Reads nothing until it is walked, and anew for each walk.</summary>
    IEnumerable<T> ShapeCast<TShape>(TShape shape)
        where TShape : IVolume;
}

public interface IBounds3DCollection<T> : IEnumerable<T>
{
    int Count { get; }

    void Add(T item, Bounds bounds);
    void Clear();
    bool Contains(T item, Bounds bounds);
    T[] FindInBounds(Bounds bounds);
    T[] FindInRadius(Vector3 center, float radius);
    bool MoveItem(T item, Bounds oldBounds, Bounds newBounds);
    bool Remove(T item, Bounds bounds);
}

public interface ISphere3DCollection<T> : IEnumerable<T>
{
    int Count { get; }

    void Add(T item, Vector3 position, float radius);
    void Clear();
    bool Contains(T item, Vector3 position, float radius);
    T[] FindInBounds(Bounds bounds);
    T[] FindInRadius(Vector3 center, float radius);
    bool MoveAndResizeItem(T item, Vector3 oldPosition, float oldRadius, Vector3 newPosition, float newRadius);
    bool Remove(T item, Vector3 position, float radius);
}

public readonly record struct ItemEntry<T>(T Item, Vector3 Position);

internal static class Places
{
    public const string ChangedDuringCast = "The enumerator has been modified since the last step and cannot be used anymore.";

    public static bool Same(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) < 1e-5f * 1e-5f;

    public static bool Equal<T>(T stored, T other) => EqualityComparer<T>.Default.Equals(stored, other);

    public static int Find<T>(this List<ItemEntry<T>> entries, T item, Vector3 position, int except = -1)
    {
        for (int i = 0; i < entries.Count; i++)
            if (i != except && Same(entries[i].Position, position) && Equal(entries[i].Item, item))
                return i;
        return -1;
    }

    /// <summary>
    /// A walk that fails if its tree has changed and there is more to tell. It keeps one step ahead,
    /// so it never goes on through cells that have gone back to their pool.
    /// </summary>
    public static IEnumerable<T> Guarded<T>(IEnumerable<T> walk, Func<int> version, string complaint)
    {
        using IEnumerator<T> steps = walk.GetEnumerator();
        int seen = version();
        int told = 0;
        bool more = steps.MoveNext();
        while (more)
        {
            T item = steps.Current;
            more = steps.MoveNext();
            yield return item;
            told++;
            if (version() == seen)
                continue;
            // Is there more? A fresh walk tells: anything at all if a step was waiting, else anything beyond what was told.
            if (walk.Skip(more ? 0 : told).Any())
                throw new InvalidOperationException(complaint);
            yield break;
        }
    }
}
