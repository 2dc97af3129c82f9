/*
 * Stores items by position in an octree whose root is node 0 and whose cells split and merge as
 * they fill and empty. Operations on a position use Descend to reach the slot that covers it, then
 * work on that slot's leaf, if there is one. Add splits full leaves first; Remove frees an empty
 * leaf and folds thin nodes back into leaves. Each node counts the items below it, the lists of
 * the leaves come from a pool, and _version lets a running enumeration notice changes.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Zenthal.Core;
using Zenthal.Pooling;

namespace Zenthal.Collections;

/// <summary>Items at points in a fixed box, its faces included. Nodes and leaves are small records in two flat lists.</summary>
public sealed class PointOctree<T> : IPoint3DCollection<T>
{
    public const int DefaultLeafCapacity = 64;
    public const int InitialNodeCapacity = 64;
    public const int MaxDepth = 16;
    /// <summary>
    /// Half the leaf capacity, so that adding and removing around one size does not split and merge
    /// over and over: a node collapses at 31 items, and the leaf it becomes splits only when it
    /// holds 64 and another comes.
    /// </summary>
    public const int NodeCollapseCount = 32;

    private readonly List<OctreeNode> _nodes;
    private readonly List<OctreeLeaf> _leaves;
    /// <summary>
    /// Numbers of collapsed nodes, for Split to use again. They are not taken out of _nodes,
    /// because slots and parents refer to nodes by index.
    /// </summary>
    private readonly Stack<int> _spareNodes = [];
    private readonly Vector3 _min;
    private readonly Vector3 _max;
    private int _version;

    /// <summary>
    /// Room for 63 * 64 = 4032 items, which the other constructor turns into 4032 / 64 + 1 = 64
    /// nodes.
    /// </summary>
    public PointOctree(Vector3 center, Vector3 size, bool allowDuplicates)
        : this(center, size, (InitialNodeCapacity - 1) * DefaultLeafCapacity, allowDuplicates) { }

    public PointOctree(Vector3 center, Vector3 size, int capacity, bool allowDuplicates)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(capacity);
        _min = center - size / 2;
        _max = center - size / 2 + size;
        AllowsDuplicates = allowDuplicates;
        _nodes = new List<OctreeNode>(capacity / DefaultLeafCapacity + 1) { default };
        _leaves = new List<OctreeLeaf>(_nodes.Capacity);
    }

    public bool AllowsDuplicates { get; }
    public int Count => _nodes[0].Count;

    /// <summary>
    /// Fetch it anew once _nodes may have grown, since an older span can still point at the
    /// previous array. Through it the structs are changed in place, which the list's indexer does
    /// not allow.
    /// </summary>
    private Span<OctreeNode> Nodes => CollectionsMarshal.AsSpan(_nodes);

    public bool Contains(T item, Vector3 position) => Covers(position) && IndexOf(Descend(position), item, position) >= 0;

    public void Add(T item, Vector3 position)
    {
        if (!Covers(position))
            throw new ArgumentOutOfRangeException(nameof(position));
        _version++;
        if (!AllowsDuplicates && Contains(item, position))
            return;
        Spot spot = Descend(position);
        // One split may send all items to the same octant, so the descent is repeated until the
        // leaf has room. At depth 16 splitting stops and the leaf grows beyond 64, which ends the
        // loop even for many items at one point.
        for (; Content(spot)?.Count >= DefaultLeafCapacity && spot.Depth < MaxDepth; spot = Descend(position))
            Split(spot);
        Put(spot, new ItemEntry<T>(item, position));
        Recount(spot.Node, 1);
    }

    public bool Remove(T item, Vector3 position)
    {
        if (!Covers(position))
            return false;
        _version++;
        Spot spot = Descend(position);
        if (Content(spot) is not { } content || !content.SwapOut(content.Find(item, position)))
            return false;
        if (content.Count == 0)
            GlobalListPool<ItemEntry<T>>.Put(TakeLeaf(spot.Node, spot.Octant));
        Recount(spot.Node, -1);
        // Climbs while nodes are thin. The root is left alone, as no slot above it could take the
        // leaf.
        for (int node = spot.Node; node != 0 && Nodes[node].Count < NodeCollapseCount; )
            node = Collapse(node);
        return true;
    }

    /// <summary>Where duplicates are refused, an item that is moved onto its equal merges with it.</summary>
    public bool MoveItem(T item, Vector3 from, Vector3 to)
    {
        if (!Covers(from) || !Covers(to))
            return false;
        _version++;
        Spot spot = Descend(from);
        int index = IndexOf(spot, item, from);
        if (index < 0)
            return false;
        // Within one leaf the entry is replaced and no count changes. It is excepted from the
        // search, or a tiny move would find the item itself as its duplicate.
        if (Descend(to) == spot && (AllowsDuplicates || Content(spot)!.Find(item, to, except: index) < 0))
            return Content(spot)!.Replace(index, new ItemEntry<T>(item, to));
        // The removal may collapse nodes and so outdate spot, which is why Add descends again. If
        // an equal item is at the target, Add stores nothing and Count falls by one.
        Remove(item, from);
        Add(item, to);
        return true;
    }

    public void Clear()
    {
        _version++;
        _leaves.ForEach(leaf => GlobalListPool<ItemEntry<T>>.Put(leaf.Content));
        _leaves.Clear();
        _spareNodes.Clear();
        _nodes.Clear();
        // Node 0 must exist even in an empty tree: Count reads it and each descent starts there.
        _nodes.Add(default);
    }

    public IEnumerable<T> ShapeCast<TShape>(TShape shape)
        where TShape : IVolume => Places.Guarded(Cast(shape), () => _version, Places.ChangedDuringCast);

    public IEnumerator<T> GetEnumerator() =>
        Places
            .Guarded(
                _leaves.SelectMany(leaf => leaf.Content, (_, entry) => entry.Item),
                () => _version,
                "The octree was modified after the enumerator was created."
            )
            .GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private IEnumerable<T> Cast<TShape>(TShape shape)
        where TShape : IVolume
    {
        // Walks depth first without recursion. Once a box lies wholly inside the shape, all below
        // it is yielded without further tests.
        Stack<(int Slot, Box Box, bool Inside)> ahead = [];
        ahead.Push((0, new Box(_min, _max), shape.ContainsAabb(_min, _max)));
        while (ahead.TryPop(out (int Slot, Box Box, bool Inside) at))
        {
            if (at.Slot < 0)
            {
                foreach (ItemEntry<T> entry in _leaves[~at.Slot].Content)
                    if (at.Inside || shape.ContainsPoint(entry.Position))
                        yield return entry.Item;
                continue;
            }
            for (int octant = 7; octant >= 0; octant--)
            {
                int slot = Nodes[at.Slot].Slots[octant];
                Box box = at.Box.Octant(octant);
                if (slot != 0 && (at.Inside || shape.IntersectsAabb(box.Min, box.Max)))
                    ahead.Push((slot, box, at.Inside || shape.ContainsAabb(box.Min, box.Max)));
            }
        }
    }

    private bool Covers(Vector3 point) => Vector3.GreaterThanOrEqualAll(point, _min) && Vector3.LessThanOrEqualAll(point, _max);

    private int IndexOf(Spot spot, T item, Vector3 position) => Content(spot)?.Find(item, position) ?? -1;

    private List<ItemEntry<T>>? Content(Spot spot) =>
        Nodes[spot.Node].Slots[spot.Octant] is < 0 and var leaf ? _leaves[~leaf].Content : null;

    private Spot Descend(Vector3 point)
    {
        var box = new Box(_min, _max);
        for (int node = 0, depth = 0; ; depth++)
        {
            int octant = box.OctantOf(point);
            box = box.Octant(octant);
            if (Nodes[node].Slots[octant] <= 0)
                return new Spot(node, octant, depth, box);
            node = Nodes[node].Slots[octant];
        }
    }

    private void Recount(int node, int change)
    {
        // Node 0 ends the climb, so the root is counted after the loop.
        for (; node != 0; node = Nodes[node].Parent)
            Nodes[node].Count += change;
        Nodes[0].Count += change;
    }

    private void Put(Spot spot, ItemEntry<T> entry) =>
        (Content(spot) ?? AddLeaf(spot.Node, spot.Octant, GlobalListPool<ItemEntry<T>>.Get())).Add(entry);

    private List<ItemEntry<T>> AddLeaf(int node, int octant, List<ItemEntry<T>> content)
    {
        // The complement keeps leaf 0 apart from an empty slot: leaf 0 is stored as -1, leaf 4 as
        // -5.
        Nodes[node].Slots[octant] = ~_leaves.Count;
        _leaves.Add(new OctreeLeaf(node, octant, content));
        return content;
    }

    private List<ItemEntry<T>> TakeLeaf(int node, int octant)
    {
        int slot = Nodes[node].Slots[octant];
        List<ItemEntry<T>> content = _leaves[~slot].Content;
        // The last leaf will fill the gap, so its slot is redirected: if leaf 1 of 0 to 4 goes,
        // the slot with -5 becomes -2. The taken slot is cleared only afterwards, because the
        // taken leaf may itself be the last.
        Nodes[_leaves[^1].Node].Slots[_leaves[^1].Octant] = slot;
        Nodes[node].Slots[octant] = 0;
        _leaves.SwapOut(~slot);
        return content;
    }

    private void Split(Spot spot)
    {
        List<ItemEntry<T>> content = TakeLeaf(spot.Node, spot.Octant);
        if (!_spareNodes.TryPop(out int node))
        {
            node = _nodes.Count;
            _nodes.Add(default);
        }
        // Overwrites what a reused node still held. The count starts with the items taken over,
        // which the ancestors' counts already include.
        Nodes[node] = new OctreeNode
        {
            Parent = spot.Node,
            Octant = spot.Octant,
            Count = content.Count,
        };
        Nodes[spot.Node].Slots[spot.Octant] = node;
        foreach (ItemEntry<T> entry in content)
            Put(spot with { Node = node, Octant = spot.Box.OctantOf(entry.Position) }, entry);
        GlobalListPool<ItemEntry<T>>.Put(content);
    }

    // Only leaves lie below a node with so few items. Answers the parent.
    private int Collapse(int node)
    {
        // A child node that fell below 32 items was collapsed at once, so a node with fewer has
        // none. TakeLeaf relies on this: it would misread a node's number as a leaf.
        List<ItemEntry<T>> gathered = GlobalListPool<ItemEntry<T>>.Get(NodeCollapseCount);
        for (int octant = 0; octant < 8; octant++)
            if (Nodes[node].Slots[octant] != 0)
            {
                List<ItemEntry<T>> content = TakeLeaf(node, octant);
                gathered.AddRange(content);
                GlobalListPool<ItemEntry<T>>.Put(content);
            }
        AddLeaf(Nodes[node].Parent, Nodes[node].Octant, gathered);
        _spareNodes.Push(node);
        return Nodes[node].Parent;
    }

    private readonly record struct OctreeLeaf(int Node, int Octant, List<ItemEntry<T>> Content);

    /// <summary>The slot where a descent has ended, and the box of that slot.</summary>
    private readonly record struct Spot(int Node, int Octant, int Depth, Box Box);

    private readonly record struct Box(Vector3 Min, Vector3 Max)
    {
        private Vector3 Middle => Min + (Max - Min) / 2;

        /// <summary>The middle belongs to the lower half.</summary>
        public int OctantOf(Vector3 point) => (point.X > Middle.X ? 4 : 0) + (point.Y > Middle.Y ? 2 : 0) + (point.Z > Middle.Z ? 1 : 0);

        /// <summary>
        /// Takes the sum from OctantOf apart again. In a box from 0 to 8 the point (5, 4, 1)
        /// exceeds the middle only in X, so its octant is 4, which spans (4, 0, 0) to (8, 4, 4).
        /// </summary>
        public Box Octant(int octant)
        {
            Vector3 upper = Vector3.GreaterThan(new Vector3(octant & 4, octant & 2, octant & 1), Vector3.Zero);
            return new Box(Vector3.ConditionalSelect(upper, Middle, Min), Vector3.ConditionalSelect(upper, Max, Middle));
        }
    }

    private struct OctreeNode
    {
        public int Parent;
        public int Octant;
        public int Count;
        public Octants Slots;
    }

    /// <summary>Each is 0, the number of a node, or the complement of the number of a leaf.</summary>
    [InlineArray(8)]
    private struct Octants
    {
        /// <summary>
        /// The attribute repeats this field eight times inside the node, so the slots need no array
        /// of their own and a default node starts with empty ones.
        /// </summary>
        public int First;
    }
}
