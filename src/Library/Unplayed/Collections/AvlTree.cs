/*
 * Orders keys by CompareTo, so a lookup, an insertion or a removal follows one path down from the
 * root. Add and Remove search for the key first and only then call With or Without, which recurse
 * to the spot and hang each changed subtree back into its parent on the way up. Rebalance runs at
 * each level of that return, since it relies on the stored heights of the children being right
 * already.
 */
namespace Zenthal.Collections;

/// <summary>A map in a search tree whose two sides never differ in height by more than one.</summary>
public sealed class AvlTree<TKey, TValue>
    where TKey : IComparable<TKey>
{
    private AvlNode? _root;

    public int Count { get; private set; }

    public TValue this[TKey key] =>
        Find(key) is { } node ? node.Value : throw new ArgumentException("The key isn't part of this collection.", nameof(key));

    public bool ContainsKey(TKey key) => Find(key) != null;

    public bool TryGet(TKey key, out TValue? value)
    {
        AvlNode? node = Find(key);
        value = node == null ? default : node.Value;
        return node != null;
    }

    /// <summary>False for a key that is there already; its value stays.</summary>
    public bool Add(TKey key, TValue value)
    {
        if (ContainsKey(key))
            return false;
        _root = With(_root, new AvlNode(key, value));
        Count++;
        return true;
    }

    public void SetValue(TKey key, TValue value)
    {
        if (Find(key) is { } node)
            node.Value = value;
        else
            Add(key, value);
    }

    public bool Remove(TKey key)
    {
        if (!ContainsKey(key))
            return false;
        _root = Without(_root!, key);
        Count--;
        return true;
    }

    private AvlNode? Find(TKey key)
    {
        AvlNode? node = _root;
        while (node != null && key.CompareTo(node.Key) is not 0 and var side)
            node = side < 0 ? node.Left : node.Right;
        return node;
    }

    private static AvlNode With(AvlNode? node, AvlNode leaf)
    {
        if (node == null)
            return leaf;
        // The reference is to the parent's own field, so the assignment below hangs in whichever
        // node tops the subtree after a rotation.
        ref AvlNode? child = ref leaf.Key.CompareTo(node.Key) < 0 ? ref node.Left : ref node.Right;
        child = With(child, leaf);
        return Rebalance(node);
    }

    private static AvlNode? Without(AvlNode node, TKey key)
    {
        if (key.CompareTo(node.Key) is not 0 and var side)
        {
            ref AvlNode? child = ref side < 0 ? ref node.Left : ref node.Right;
            child = Without(child!, key);
            return Rebalance(node);
        }
        // With one child or none, that child or null moves up; it is balanced and measured
        // already.
        if (node.Left == null || node.Right == null)
            return node.Left ?? node.Right;
        AvlNode successor = node.Right;
        while (successor.Left != null)
            successor = successor.Left;
        // The successor is cut out while its Left is still null, which ends the recursion in the
        // branch above. With Left set first it would look like a node with two children.
        successor.Right = Without(node.Right, successor.Key);
        successor.Left = node.Left;
        return Rebalance(successor);
    }

    private static AvlNode Rebalance(AvlNode node)
    {
        if (node.Lean < -1)
        {
            // A right child that leans left is turned first. Adding 1, 3, 2 gives node 1 a lean of
            // 0 - 2 = -2 and node 3 a lean of 1: turning 3 lifts 2 above it, and turning 1 then
            // puts 2 on top of both.
            if (node.Right!.Lean > 0)
                node.Right = RightRotation(node.Right);
            return LeftRotation(node);
        }
        if (node.Lean > 1)
        {
            if (node.Left!.Lean < 0)
                node.Left = LeftRotation(node.Left);
            return RightRotation(node);
        }
        return node.Measured();
    }

    private static AvlNode LeftRotation(AvlNode node)
    {
        AvlNode top = node.Right!;
        node.Right = top.Left;
        // The old top is now the lower node and is measured first, because the new top's height
        // builds on it.
        top.Left = node.Measured();
        return top.Measured();
    }

    private static AvlNode RightRotation(AvlNode node)
    {
        AvlNode top = node.Left!;
        node.Left = top.Right;
        top.Right = node.Measured();
        return top.Measured();
    }

    private sealed class AvlNode(TKey key, TValue value)
    {
        public readonly TKey Key = key;
        public TValue Value = value;
        public AvlNode? Left;
        public AvlNode? Right;
        private int _height = 1;

        /// <summary>By how much the left side is higher.</summary>
        public int Lean => (Left?._height ?? 0) - (Right?._height ?? 0);

        public AvlNode Measured()
        {
            _height = Math.Max(Left?._height ?? 0, Right?._height ?? 0) + 1;
            return this;
        }
    }
}
