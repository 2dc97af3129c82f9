/*
 * Keeps items with points, boxes or spheres in a plain list and answers spatial queries by testing
 * the entries in turn. PlacedItems holds the list, the linear search and two ways of asking: Find
 * gathers an array at once, At walks lazily. Subclasses supply Same, which decides when two places
 * count as equal for lookups, removals and moves. The point collection adds a hash set when it
 * refuses duplicates, and set and list must then change together.
 */
using System.Collections;
using Zenthal.Core;

namespace Zenthal.Collections;

/// <summary>Items and their places in one plain list: the best for a few. The last entry fills the gap of one that is removed.</summary>
public abstract class PlacedItems<T, TPlace>(int capacity = 0) : IEnumerable<T>
{
    /// <summary>
    /// A buffer kept between calls of Find, so that it need not grow anew for each query. Only one
    /// call at a time may use it.
    /// </summary>
    private readonly List<T> _found = [];

    public int Count => Entries.Count;

    protected List<(T Item, TPlace Place)> Entries { get; } = new(capacity);

    public virtual void Clear() => Entries.Clear();

    public IEnumerator<T> GetEnumerator() => At(_ => true).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    protected abstract bool Same(TPlace stored, TPlace other);

    /// <summary>
    /// Gives the first match or -1. Place and item must both agree, so one item may be listed at
    /// several places.
    /// </summary>
    protected int IndexOf(T item, TPlace place)
    {
        for (int i = 0; i < Count; i++)
            if (Same(Entries[i].Place, place) && Places.Equal(Entries[i].Item, item))
                return i;
        return -1;
    }

    protected void AddOnce(T item, TPlace place)
    {
        if (IndexOf(item, place) < 0)
            Entries.Add((item, place));
    }

    /// <summary>Allocates only its answer, as long as the test needs nothing but the query.</summary>
    protected T[] Find<TQuery>(TQuery query, Func<TPlace, TQuery, bool> meets)
    {
        foreach ((T item, TPlace place) in Entries)
            if (meets(place, query))
                _found.Add(item);
        T[] found = [.. _found];
        _found.Clear(); // or it would keep alive what has been removed since
        return found;
    }

    /// <summary>
    /// Runs only while it is enumerated, straight over the list: if an entry is added during a
    /// walk, the next step throws.
    /// </summary>
    protected IEnumerable<T> At(Predicate<TPlace> wanted)
    {
        foreach ((T item, TPlace place) in Entries)
            if (wanted(place))
                yield return item;
    }
}

/// <summary>Points must match exactly.</summary>
public sealed class Simple3DCollection<T>(int capacity, bool allowDuplicates) : PlacedItems<T, Vector3>(capacity), IPoint3DCollection<T>
{
    /// <summary>
    /// Null if duplicates are allowed, which the methods below use as their switch. Otherwise it
    /// holds the same pairs as Entries.
    /// </summary>
    private readonly HashSet<(T, Vector3)>? _lookup = allowDuplicates ? null : [];

    public Simple3DCollection(bool allowDuplicates)
        : this(0, allowDuplicates) { }

    public bool AllowsDuplicates => _lookup == null;

    public bool Contains(T item, Vector3 position) => _lookup?.Contains((item, position)) ?? IndexOf(item, position) >= 0;

    public IEnumerable<T> ShapeCast<TShape>(TShape shape)
        where TShape : IVolume => At(shape.ContainsPoint);

    public void Add(T item, Vector3 position)
    {
        // Without a set the left side is null, which differs from false, so the item is always
        // added; with one, only a new pair is.
        if (_lookup?.Add((item, position)) != false)
            Entries.Add((item, position));
    }

    public override void Clear()
    {
        base.Clear();
        _lookup?.Clear();
    }

    public bool MoveItem(T item, Vector3 from, Vector3 to)
    {
        int index = IndexOf(item, from);
        if (index < 0)
            return false;
        // The old pair leaves the set first, so that a move to the same point does not collide
        // with itself. If the new pair is there already, this entry is dropped and the two become
        // one; the answer is still true.
        _lookup?.Remove((item, from));
        if (_lookup?.Add((item, to)) == false)
            Entries.RemoveAt(index);
        else
            Entries[index] = (item, to);
        return true;
    }

    /// <summary>
    /// With a set, an unknown pair ends the call before the list is searched.
    /// </summary>
    public bool Remove(T item, Vector3 position) => _lookup?.Remove((item, position)) != false && Entries.SwapOut(IndexOf(item, position));

    /// <summary>
    /// Must agree with the equality the set uses, or a pair found in the one would be missed in the
    /// other.
    /// </summary>
    protected override bool Same(Vector3 stored, Vector3 other) => stored.Equals(other);
}

/// <summary>Boxes that only touch what is asked for are found too.</summary>
public sealed class Simple3DBoundsCollection<T> : PlacedItems<T, Bounds>, IBounds3DCollection<T>
{
    public void Add(T item, Bounds bounds) => AddOnce(item, bounds);

    public bool Contains(T item, Bounds bounds) => IndexOf(item, bounds) >= 0;

    public bool MoveItem(T item, Bounds oldBounds, Bounds newBounds) => Entries.Replace(IndexOf(item, oldBounds), (item, newBounds));

    public bool Remove(T item, Bounds bounds) => Entries.SwapOut(IndexOf(item, bounds));

    public T[] FindInRadius(Vector3 center, float radius) =>
        Find(new Sphere(center, radius), static (box, ball) => ball.IntersectsAabb(box.Min, box.Max));

    public T[] FindInBounds(Bounds bounds) =>
        Find(new Aabb(bounds.Center, bounds.Extents * 2), static (box, other) => other.IntersectsAabb(box.Min, box.Max));

    /// <summary>
    /// Centres and extents may each be off by a distance just under 1e-5, so a box with small
    /// rounding errors still finds its entry.
    /// </summary>
    protected override bool Same(Bounds stored, Bounds other) =>
        Places.Same(stored.Center, other.Center) && Places.Same(stored.Extents, other.Extents);
}

/// <summary>Spheres that only touch what is asked for are found too.</summary>
public sealed class Simple3DSphereCollection<T> : PlacedItems<T, (Vector3 Center, float Radius)>, ISphere3DCollection<T>
{
    public void Add(T item, Vector3 position, float radius) => AddOnce(item, (position, radius));

    public bool Contains(T item, Vector3 position, float radius) => IndexOf(item, (position, radius)) >= 0;

    public bool Remove(T item, Vector3 position, float radius) => Entries.SwapOut(IndexOf(item, (position, radius)));

    public T[] FindInBounds(Bounds bounds) =>
        Find(bounds, static (ball, box) => new Sphere(ball.Center, ball.Radius).IntersectsAabb(box.Min, box.Max));

    /// <summary>
    /// Two balls meet if their centres are no farther apart than both radii together: radii 1 and 2
    /// touch at a distance of 3.
    /// </summary>
    public T[] FindInRadius(Vector3 center, float radius) =>
        Find((center, radius), static (ball, other) => VectorUtil.IsInSphere(ball.Center, other.center, ball.Radius + other.radius));

    public bool MoveAndResizeItem(T item, Vector3 oldPosition, float oldRadius, Vector3 newPosition, float newRadius) =>
        Entries.Replace(IndexOf(item, (oldPosition, oldRadius)), (item, (newPosition, newRadius)));

    protected override bool Same((Vector3 Center, float Radius) stored, (Vector3 Center, float Radius) other) =>
        Places.Same(stored.Center, other.Center) && CommonUtil.Approximately(stored.Radius, other.Radius);
}
