/*
 * Keeps one root cell whose box is the first box scaled by a power of five, with _timesGrown as
 * the exponent, so the two must change together. Adding and moving first grow the box until the
 * new position fits, since cells don't check that a point is inside; moving and removing then
 * shrink it as far as the entries allow. Casts walk the cells lazily, and _version lets them
 * notice a change made meanwhile.
 */
using System.Collections;
using Zenthal.Collections.Internals;
using Zenthal.Core;

namespace Zenthal.Collections;

/// <summary>Items at points anywhere: its box grows fivefold around its centre until they fit, and shrinks back when it can.</summary>
public sealed class Spatial3DTree<T> : IPoint3DCollection<T>
{
    // Beyond it a box that holds the point would not fit a float.
    private const float Farthest = 1e36f;

    /// <summary>
    /// Goes up even when a call changes nothing in the end, such as removing a missing item.
    /// </summary>
    private int _version;
    private int _timesGrown;

    public Spatial3DTree(bool allowDuplicates)
        : this(new Vector3(3), Vector3.Zero, allowDuplicates) { }

    public Spatial3DTree(Vector3 size, Vector3 center, bool allowDuplicates)
    {
        if (!Vector3.GreaterThanAll(size, Vector3.Zero))
            throw new ArgumentOutOfRangeException(nameof(size));
        InitialSize = Reachable(size);
        Center = Reachable(center);
        AllowsDuplicates = allowDuplicates;
        Root = Spatial3DCell<T>.GetCell(center - size / 2, size, addChildren: false);
    }

    public Vector3 Center { get; }
    public Vector3 InitialSize { get; }
    public bool AllowsDuplicates { get; }
    public Spatial3DCell<T> Root { get; private set; }
    public int Count => Root.TotalItemAmount;
    public int Depth => Root.GetDepth();
    public int TotalCellCount => Root.GetCellCount();

    public bool Contains(T item, Vector3 position) => Root.Contains(item, position);

    public void Add(T item, Vector3 position)
    {
        GrowTo(position);
        Root.AddItem(item, position, 1, !AllowsDuplicates);
    }

    public void AddRange(IList<T> items, IList<Vector3> positions)
    {
        ArgumentNullException.ThrowIfNull(items);
        ArgumentNullException.ThrowIfNull(positions);
        if (items.Count != positions.Count)
            throw new ArgumentException("The amount of items doesn't match the amount of positions.");
        // All positions are checked and fitted first, so a bad one throws before any item is
        // added; the growing in Add then has nothing left to do.
        foreach (Vector3 position in positions)
            GrowTo(position);
        for (int i = 0; i < items.Count; i++)
            Add(items[i], positions[i]);
    }

    public bool MoveItem(T item, Vector3 from, Vector3 to)
    {
        GrowTo(to);
        bool moved = Root.MoveItem(item, from, to, 1, !AllowsDuplicates);
        // Takes back the growth if the item wasn't found, and follows it inwards if it was the
        // last one far out.
        Shrink();
        return moved;
    }

    public bool Remove(T item, Vector3 position)
    {
        _version++;
        bool removed = Root.RemoveItem(item, position);
        Shrink();
        return removed;
    }

    public void Clear()
    {
        _version++;
        Spatial3DCell<T>.Pool(Root);
        Root = Spatial3DCell<T>.GetCell(Center - InitialSize / 2, InitialSize, addChildren: false);
        _timesGrown = 0;
    }

    public IEnumerable<T> ShapeCast<TShape>(TShape shape)
        where TShape : IVolume => Places.Guarded(Cast(shape), () => _version, Places.ChangedDuringCast);

    public IEnumerator<T> GetEnumerator() => ShapeCast(new VolumeAll()).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private IEnumerable<T> Cast<TShape>(TShape shape)
        where TShape : IVolume
    {
        Stack<(Spatial3DCell<T> Cell, bool Inside)> ahead = [];
        // Inside means that the shape holds the whole box, so nothing below needs testing. The
        // root goes in without an intersection test; unless it is inside, its entries and children
        // are tested one by one.
        ahead.Push((Root, shape.ContainsAabb(Root.Start, Root.End)));
        while (ahead.TryPop(out (Spatial3DCell<T> Cell, bool Inside) at))
        {
            foreach (ItemEntry<T> entry in at.Cell.Items)
                if (at.Inside || shape.ContainsPoint(entry.Position))
                    yield return entry.Item;
            // Backwards, so that the lowest slot is popped first.
            for (int slot = (at.Cell.Children?.Length ?? 0) - 1; slot >= 0; slot--)
                if (at.Cell.Children![slot] is { } child && (at.Inside || shape.IntersectsAabb(child.Start, child.End)))
                    ahead.Push((child, at.Inside || shape.ContainsAabb(child.Start, child.End)));
        }
    }

    /// <summary>
    /// NaN and infinity fail the comparison and throw as well.
    /// </summary>
    private static Vector3 Reachable(Vector3 position) =>
        Vector3.LessThanAll(Vector3.Abs(position), new Vector3(Farthest))
            ? position
            : throw new ArgumentOutOfRangeException(nameof(position));

    /// <summary>
    /// The far faces are left out, as in the cells: with a box from -1.5 to 1.5, a point at 1.5
    /// makes it grow.
    /// </summary>
    private static bool Fits(Vector3 point, Vector3 start, Vector3 end) =>
        Vector3.GreaterThanOrEqualAll(point, start) && Vector3.LessThanAll(point, end);

    // From the first box each time, so that growing and shrinking never drift.
    private (Vector3 Start, Vector3 End) Box(int timesGrown)
    {
        // A first size of 3 gives halves of 1.5, 7.5 and 37.5, so around a centre of 0 a point at
        // 10 needs two steps.
        Vector3 half = InitialSize * MathF.Pow(Spatial3DCell<T>.SubdivisionAmount, timesGrown) / 2;
        return (Center - half, Center + half);
    }

    private void GrowTo(Vector3 position)
    {
        Reachable(position);
        _version++;
        while (!Fits(position, Root.Start, Root.End))
        {
            (Vector3 start, Vector3 end) = Box(++_timesGrown);
            // A leaf has no children cut to its borders and can simply be stretched; a split root
            // stays as it is and becomes the middle of a larger one.
            Root = Root.Children == null ? Root.Span(start, end) : Root.Wrapped(start, end);
        }
    }

    private void Shrink()
    {
        // ShrinkLeaf needs _timesGrown to be still the exponent of the present box, so it drops
        // only after success. An empty leaf goes back to the first box.
        while (_timesGrown > 0 && (Root.Children == null ? ShrinkLeaf() : KeepOnlyMiddle(Root.Children)))
            _timesGrown--;
    }

    private bool ShrinkLeaf()
    {
        (Vector3 start, Vector3 end) = Box(_timesGrown - 1);
        foreach (ItemEntry<T> entry in Root.Items)
            if (!Fits(entry.Position, start, end))
                return false;
        Root.Span(start, end);
        return true;
    }

    private bool KeepOnlyMiddle(Spatial3DCell<T>?[] children)
    {
        if (children[Spatial3DCell<T>.MiddleChild] is not { } middle || middle.TotalItemAmount < Count)
            return false;
        // Taken out first, or pooling the old root would clear the new one with it.
        children[Spatial3DCell<T>.MiddleChild] = null;
        Spatial3DCell<T>.Pool(Root);
        Root = middle;
        return true;
    }
}
