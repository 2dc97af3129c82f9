/*
 * Stores each key in a pooled node that lists its neighbours directly, so a walk needs no further
 * lookups. The searches all go through Walk, which leaves in each reached node a link to the one
 * it came from; WritePath follows these links back from the goal. Links and queue belong to the
 * graph, so one walk must end before the next begins, and the predicates given to a search must
 * neither start another nor change the graph.
 */
using System.Collections;
using Zenthal.Core;
using Zenthal.Pooling;

namespace Zenthal.Collections;

public enum GraphConnectionType
{
    Directed,
    Undirected,
}

/// <summary>A key and its neighbours. Don't keep it after the key has left the graph: it will serve another.</summary>
public interface IGraphNode<T> : IReadOnlyCollection<IGraphNode<T>>
{
    T Key { get; }

    bool HasEdgeTo(IGraphNode<T>? node);
}

/// <summary>Keys and edges without weights. Paths are appended to the output from the goal back to the start.</summary>
public sealed class Graph<T>(GraphConnectionType connectionType = GraphConnectionType.Undirected) : IEnumerable<IGraphNode<T>>
    where T : notnull
{
    private readonly Dictionary<T, GraphNode> _nodes = [];
    private readonly Queue<GraphNode> _frontier = [];

    public GraphConnectionType ConnectionType => connectionType;
    public IGraphNode<T> this[T key] => _nodes[key];

    private bool BothWays => connectionType == GraphConnectionType.Undirected;

    public bool Contains(T key) => _nodes.ContainsKey(key);

    public bool TryGetNode(T key, out IGraphNode<T>? node) => (node = Find(key)) != null;

    /// <summary>
    /// An unknown key gives null on either side, which counts as no edge.
    /// </summary>
    public bool HasEdge(T from, T to) => Find(from)?.HasEdgeTo(Find(to)) == true;

    public IEnumerator<IGraphNode<T>> GetEnumerator() => _nodes.Values.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public bool TryAdd(T key)
    {
        if (Contains(key))
            return false;
        (_nodes[key] = GlobalPool<GraphNode>.Get()).Key = key;
        return true;
    }

    public void Add(T key)
    {
        if (!TryAdd(key))
            throw new InvalidOperationException("The key already exists in the graph.");
    }

    public bool Remove(T key)
    {
        if (!_nodes.Remove(key, out GraphNode? node))
            return false;
        // Undirected edges are listed at both ends, so the node's own neighbours are the ones that
        // refer to it. Directed edges are known only at their start, so all nodes have to be
        // searched.
        foreach (GraphNode other in BothWays ? node.Edges : _nodes.Values.AsEnumerable())
            if (other != node)
                other.Edges.Remove(node);
        // Goes back to the pool only now that no other node lists it; otherwise old neighbours
        // would point at whatever key it serves next.
        GlobalPool<GraphNode>.Put(node);
        return true;
    }

    public void Clear()
    {
        foreach (GraphNode node in _nodes.Values)
            GlobalPool<GraphNode>.Put(node);
        _nodes.Clear();
    }

    public bool TryMakeEdge(T from, T to)
    {
        // Refusing an edge that exists keeps a neighbour from being listed twice, so that a single
        // Remove is enough to take the edge out.
        if (Find(from) is not { } start || Find(to) is not { } end || start.HasEdgeTo(end))
            return false;
        start.Edges.Add(end);
        // An undirected edge from a key to itself is entered twice in the same list, and
        // RemoveEdge takes both entries out again.
        if (BothWays)
            end.Edges.Add(start);
        return true;
    }

    public void MakeEdgeAndNodes(T from, T to)
    {
        TryAdd(from);
        TryAdd(to);
        TryMakeEdge(from, to);
    }

    public bool RemoveEdge(T from, T to)
    {
        if (Find(from) is not { } start || Find(to) is not { } end || !start.Edges.Remove(end))
            return false;
        if (BothWays)
            end.Edges.Remove(start);
        return true;
    }

    public bool FindShortestPath(T from, T to, IList<T> output) => FindShortestPath(from, to, _ => true, output);

    /// <param name="canUseNode">Which nodes a path may pass through. It is not asked about the two ends.</param>
    public bool FindShortestPath(T from, T to, Predicate<T> canUseNode, IList<T> output)
    {
        ArgumentNullException.ThrowIfNull(output);
        // If both ends are the same key, the path is that one key. A goal that isn't in the graph
        // is not an error: the walk runs dry and the answer is false.
        return WritePath(Walk(Start(from), canUseNode, key => EqualityComparer<T>.Default.Equals(key, to)), output);
    }

    /// <summary>Appends nothing if the start is a goal.</summary>
    public bool FindShortestPathToNearest(T from, IList<T> to, IList<T> output)
    {
        ArgumentNullException.ThrowIfNull(to);
        if (to.Count == 0)
            throw new ArgumentException("Needs at least one goal key to find the path.", nameof(to));
        ArgumentNullException.ThrowIfNull(output);
        GraphNode start = Start(from);
        return to.Contains(from) || WritePath(Walk(start, _ => true, to.Contains), output);
    }

    /// <summary>A node that can't be passed may still match.</summary>
    public void FindConnectedMatches(T from, Predicate<T> canUseNode, Predicate<T> match, ICollection<T> output)
    {
        GraphNode start = Start(from);
        if (output == null)
            throw new ArgumentNullException(nameof(output), "The output collection must not be null.");
        // The function never ends the walk, so everything within reach is tested once, the start
        // included.
        Walk(
            start,
            canUseNode,
            key =>
            {
                if (match(key))
                    output.Add(key);
                return false;
            }
        );
    }

    private GraphNode? Find(T key) => _nodes.GetValueOrDefault(key);

    private GraphNode Start(T key) => Find(key) ?? throw new InvalidOperationException("The from key is not part of the graph.");

    // Breadth first. Each node is asked once, when it is first reached, whether the walk ends there.
    private GraphNode? Walk(GraphNode start, Predicate<T> canUseNode, Predicate<T> endsAt)
    {
        foreach (GraphNode node in _nodes.Values)
            node.Previous = null;
        // A node that is its own predecessor marks the start. It counts as reached, so the walk
        // won't enter it again, and WritePath knows where to stop.
        start.Previous = start;
        if (endsAt(start.Key))
            return start;
        // A walk that found its goal early leaves nodes waiting here.
        _frontier.Clear();
        _frontier.Enqueue(start);
        while (_frontier.TryDequeue(out GraphNode? node))
            foreach (GraphNode next in node.Edges)
            {
                // The first link is kept, as breadth first reaches a node by a shortest way. Later
                // ways are no shorter.
                if (next.Previous != null)
                    continue;
                next.Previous = node;
                // Asked before canUseNode, so a goal is found even where the path could not go on.
                // A node that can't be used stays marked but is not queued, so nothing is reached
                // through it.
                if (endsAt(next.Key))
                    return next;
                if (canUseNode(next.Key))
                    _frontier.Enqueue(next);
            }
        return null;
    }

    private static bool WritePath(GraphNode? goal, IList<T> output)
    {
        // For a path A, B, C this adds C, B, A: the link of A is A itself, which ends the loop.
        for (GraphNode? node = goal; node != null; node = node.Previous == node ? null : node.Previous)
            output.Add(node.Key);
        return goal != null;
    }

    private sealed class GraphNode : IGraphNode<T>, IReusable
    {
        public readonly List<GraphNode> Edges = [];
        public GraphNode? Previous;

        public T Key { get; set; } = default!;
        public int Count => Edges.Count;

        public bool HasEdgeTo(IGraphNode<T>? node) => node is GraphNode other && Edges.Contains(other);

        public IEnumerator<IGraphNode<T>> GetEnumerator() => Edges.GetEnumerator();

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

        /// <summary>
        /// Brings the node back to the state of a new one and lets go of its key and neighbours.
        /// </summary>
        public void Reuse()
        {
            Edges.Clear();
            Key = default!;
            Previous = null;
        }
    }
}
