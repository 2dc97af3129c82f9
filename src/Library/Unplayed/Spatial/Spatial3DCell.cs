/*
 * Stores items by position in a tree of boxes. A leaf keeps its entries in Items until it has 64,
 * then splits unless it is at the depth limit; after that, GetChildCellIndex leads each entry to
 * the child whose box holds it. Removals are reported upwards through LostOneIn, which merges a
 * cell whose total falls below 32. TotalItemAmount counts the whole subtree. Cells and child
 * arrays come from pools, so a cell must not be used after it was given to Pool.
 */
using Zenthal.Pooling;

namespace Zenthal.Collections.Internals;

/// <summary>A box without its far faces. It holds a few entries itself, or has split into 5 by 5 by 5, made as needed.</summary>
public sealed class Spatial3DCell<T>
{
    public const int SubdivisionAmount = 5;
    public const int MaxCellPoolItems = 1024;
    public const int MaxChildArrayPoolItems = 128;
    /// <summary>
    /// A leaf splits on its 64th entry and merges back only at 31 in all, so adding and removing
    /// one item at the limit doesn't split and merge in turn.
    /// </summary>
    public const int MaximumChildren = 64;
    public const int MinimumChildren = 32;
    /// <summary>
    /// Entries at one point can't be cut apart; this limit ends the splitting, and a leaf this deep
    /// takes any number.
    /// </summary>
    public const byte MaximumDepth = 16;

    internal const int ChildCount = 125;
    /// <summary>
    /// Slot 62, or 2 + 2 * 5 + 2 * 25: the third of five on each axis.
    /// </summary>
    internal const int MiddleChild = ChildCount / 2;

    // Children are cut and chosen by these very numbers, so rounding can't put an entry into a box that doesn't hold it.
    private readonly Vector3[] _borders = new Vector3[SubdivisionAmount + 1];

    public Spatial3DCell(Vector3 start, Vector3 size) => Span(start, start + size);

    public List<ItemEntry<T>> Items { get; } = [];
    public Spatial3DCell<T>?[]? Children { get; private set; }
    public int TotalItemAmount { get; private set; }
    public Vector3 Start => _borders[0];
    public Vector3 End => _borders[^1];
    public Vector3 Size => End - Start;
    public Vector3 Center => Start + Size / 2;

    // One of each for each thread, so that games side by side need no lock.
    [field: ThreadStatic]
    private static SpecializedPool<Spatial3DCell<T>> CellPool =>
        field ??= new(() => new Spatial3DCell<T>(default, default)) { MaxSize = MaxCellPoolItems };

    [field: ThreadStatic]
    private static SpecializedPool<Spatial3DCell<T>?[]> ChildArrayPool =>
        field ??= new(() => new Spatial3DCell<T>?[ChildCount]) { MaxSize = MaxChildArrayPoolItems };

    public static Spatial3DCell<T> GetCell(Vector3 start, Vector3 size, bool addChildren)
    {
        Spatial3DCell<T> cell = CellPool.Get().Span(start, start + size);
        cell.Children = addChildren ? GetChildArray() : null;
        return cell;
    }

    public static Spatial3DCell<T>?[] GetChildArray() => ChildArrayPool.Get();

    public static void Pool(Spatial3DCell<T> cell)
    {
        if (cell.Children != null)
            Pool(cell.Children);
        // HandDown sets only the borders of a cell it draws, so the rest must be blank before the
        // cell goes back.
        cell.Items.Clear();
        cell.Children = null;
        cell.TotalItemAmount = 0;
        CellPool.Put(cell);
    }

    public static void Pool(Spatial3DCell<T>?[] children)
    {
        foreach (Spatial3DCell<T>? child in children)
            if (child != null)
                Pool(child);
        Array.Clear(children);
        ChildArrayPool.Put(children);
    }

    public int GetCellCount() => 1 + (Children?.Sum(child => child?.GetCellCount()) ?? 0);

    public int GetDepth() => 1 + (Children?.Max(child => child?.GetDepth()) ?? 0);

    public bool Contains(T item, Vector3 position) =>
        Children == null ? Items.Find(item, position) >= 0 : Children[GetChildCellIndex(position)]?.Contains(item, position) == true;

    /// <param name="depth">Of this cell; the root has 1.</param>
    public void AddItem(T item, Vector3 position, byte depth, bool testForDuplicate)
    {
        // Comes before the count rises, and covers the whole path at once, which is why HandDown
        // passes false.
        if (testForDuplicate && Contains(item, position))
            return;
        TotalItemAmount++;
        var entry = new ItemEntry<T>(item, position);
        if (Children != null)
        {
            HandDown(entry, depth);
            return;
        }
        Items.Add(entry);
        if (depth >= MaximumDepth || Items.Count < MaximumChildren)
            return;
        // The total already includes these entries, so only the children count them. If all fall
        // into one child, that one splits in turn.
        Children = GetChildArray();
        foreach (ItemEntry<T> held in Items)
            HandDown(held, depth);
        Items.Clear();
    }

    public bool RemoveItem(T item, Vector3 position)
    {
        if (Children == null)
            return Drop(Items.Find(item, position));
        int slot = GetChildCellIndex(position);
        if (Children[slot]?.RemoveItem(item, position) != true)
            return false;
        LostOneIn(slot);
        return true;
    }

    public bool MoveItem(T item, Vector3 from, Vector3 to, byte depth, bool testForDuplicate)
    {
        if (Children == null)
        {
            int index = Items.Find(item, from);
            // If an equal entry is already at the target, the moved one is dropped and the total
            // falls by one. For an item not found, Drop gets a negative index and returns false.
            return testForDuplicate && Items.Find(item, to, except: index) >= 0 ? Drop(index) : Items.Replace(index, new(item, to));
        }
        int slot = GetChildCellIndex(from);
        if (slot != GetChildCellIndex(to))
        {
            // This may merge the cell into a leaf, so AddItem starts afresh from here. If the
            // target holds a duplicate the item is gone, yet the move returns true.
            bool found = RemoveItem(item, from);
            if (found)
                AddItem(item, to, depth, testForDuplicate);
            return found;
        }
        if (Children[slot] is not { TotalItemAmount: var before } child || !child.MoveItem(item, from, to, Below(depth), testForDuplicate))
            return false;
        // A duplicate dropped further down shows only as a smaller total.
        if (child.TotalItemAmount < before)
            LostOneIn(slot);
        return true;
    }

    internal Spatial3DCell<T> Span(Vector3 start, Vector3 end)
    {
        for (int i = 0; i < SubdivisionAmount; i++)
            _borders[i] = start + (end - start) / SubdivisionAmount * i;
        _borders[^1] = end;
        return this;
    }

    /// <summary>A larger cell with this one as its middle child.</summary>
    internal Spatial3DCell<T> Wrapped(Vector3 start, Vector3 end)
    {
        Spatial3DCell<T> outer = CellPool.Get().Span(start, end);
        // The computed borders may differ from this cell's own by rounding, and would then send an
        // entry near a face to the wrong child.
        outer._borders[2] = Start;
        outer._borders[3] = End;
        outer.TotalItemAmount = TotalItemAmount;
        outer.Children = GetChildArray();
        outer.Children[MiddleChild] = this;
        return outer;
    }

    private static byte Below(byte depth) => (byte)(depth + 1);

    // A point outside is sent to the nearest child, where nothing is found.
    private int GetChildCellIndex(Vector3 point)
    {
        int index = 0;
        // Each inner border reached adds one step on its axis: three on X, none on Y and one on Z
        // give 3 + 0 + 25 = 28. A point on a border belongs to the upper side. The outer borders
        // aren't tested, so each axis stays within 0 to 4.
        for (int i = 1; i < SubdivisionAmount; i++)
            index += (point.X >= _borders[i].X ? 1 : 0) + (point.Y >= _borders[i].Y ? 5 : 0) + (point.Z >= _borders[i].Z ? 25 : 0);
        return index;
    }

    /// <summary>
    /// Undoes GetChildCellIndex: slot 28 gives 3, 0 and 1 as border numbers. With far as 0 it is
    /// the near corner, with 1 the opposite one.
    /// </summary>
    private Vector3 Corner(int slot, int far) =>
        new(_borders[slot % 5 + far].X, _borders[slot / 5 % 5 + far].Y, _borders[slot / 25 + far].Z);

    private void HandDown(ItemEntry<T> entry, byte depth)
    {
        int slot = GetChildCellIndex(entry.Position);
        Spatial3DCell<T> child = Children![slot] ??= CellPool.Get().Span(Corner(slot, 0), Corner(slot, 1));
        child.AddItem(entry.Item, entry.Position, Below(depth), testForDuplicate: false);
    }

    private bool Drop(int index)
    {
        if (index < 0)
            return false;
        Items.RemoveAt(index);
        TotalItemAmount--;
        return true;
    }

    private void LostOneIn(int slot)
    {
        if (--TotalItemAmount < MinimumChildren)
        {
            // The children have still fewer, so they have merged already.
            foreach (Spatial3DCell<T>? child in Children!)
                if (child != null)
                    Items.AddRange(child.Items);
            // Only after the entries are copied, as Pool clears the lists they come from.
            Pool(Children);
            Children = null;
        }
        else if (Children![slot] is { TotalItemAmount: 0 } empty)
        {
            Pool(empty);
            Children[slot] = null;
        }
    }
}
