/*
 * Pins down edge cases of the library's mapped walk, list pool, graph and mesh builder, in tests
 * that do not depend on each other. Countdown is both a sequence and its own enumerator, so the
 * first test can see how often the walk has closed its source.
 */
using System.Collections;
using Zenthal.Collections;
using Zenthal.Experimental;
using Zenthal.Pooling;

namespace Marivos.Tests;

public sealed class ViewAndMeshTests
{
    /// <summary>
    /// Countdown gives 2, 1, 0. The first two map to 4 and 2; 0 divides by zero, which ends the
    /// walk and closes the source. Closing before the first step has no effect, and closing twice
    /// counts once.
    /// </summary>
    [Theory]
    [InlineData("next next next next", "4 2 fault end 2", 1)]
    [InlineData("close next", "4", 0)]
    [InlineData("next close close next", "4 end 4", 1)]
    public void A_mapped_walk_closes_its_source_once_however_it_ends(string steps, string seen, int closings)
    {
        var source = new Countdown();
        IEnumerator<int> walk = new EnumerableMapper<int, int>(source, number => number * 2 / Math.Sign(number)).GetEnumerator();
        List<string> heard = [];
        foreach (string step in steps.Split(' '))
            if (step == "close")
                walk.Dispose();
            else if (Record.Exception(() => heard.Add(walk.MoveNext() ? $"{walk.Current}" : $"end {walk.Current}")) != null)
                heard.Add("fault");
        Assert.Equal((seen, closings), (string.Join(' ', heard), source.Closings));
    }

    [Fact]
    public void Of_two_pooled_lists_with_the_same_room_the_first_goes_first()
    {
        var pool = new ListPool<int>();
        List<int>[] lists = [new(16), new(128), new(256), new(128)];
        Array.ForEach(lists, pool.Put);
        pool.MaxSize = 2;
        List<int> surplus = [1];
        pool.Put(surplus);
        Assert.Empty(surplus);
        // A wish for 100 gets the first list of 128, and the 256 comes next. The limit of 2 has
        // dropped the others, so the third list is none of the four and gives -1.
        Assert.Equal([1, 2, -1], new[] { pool.Get(100), pool.Get(), pool.Get() }.Select(list => Array.IndexOf(lists, list)));
    }

    [Fact]
    public void An_edge_runs_one_way_or_both_and_a_rejected_goal_is_still_reached()
    {
        Graph<char>[] graphs = [new(GraphConnectionType.Directed), new()];
        Array.ForEach(graphs, graph => graph.MakeEdgeAndNodes('a', 'b'));
        Assert.All(graphs, graph => Assert.True(graph.FindShortestPath('a', 'b', _ => false, []) && !graph.TryMakeEdge('a', 'b')));
        // Only the graph without a stated direction has an edge back, and removing that also takes
        // the edge out of 'a'.
        Assert.Equal([false, true], graphs.Select(graph => graph.RemoveEdge('b', 'a')).ToList());
        Assert.Equal([1, 0], graphs.Select(graph => graph['a'].Count));
        Assert.True(graphs[0].Remove('b') && graphs[0]['a'].Count == 0);
    }

    [Fact]
    public void A_quad_becomes_two_triangles_and_leaves_its_edges_behind()
    {
        var mesh = new MeshBuilder();
        Array.ForEach([Vector3.Zero, Vector3.UnitX, new(1, 1, 0), Vector3.UnitY], corner => mesh.AddVertex(corner));
        Assert.Equal([1, 2, 3, 0], mesh.GetFace(mesh.AddFace(3, 1, 2, 0)));
        Assert.Equal([0, 1, 2, 3, 4, 5], mesh.ToMesh().Triangles);
        Assert.Throws<InvalidOperationException>(() => mesh.RemoveEdge(3, 0, cascade: false));
        mesh.RemoveFace(1, 2, 3, 0);
        mesh.RemoveEdge(3, 0, cascade: false);
        // The edges were numbered 1-2, 2-3, 3-0, 0-1 from 0 up. With 3-0 gone, 0-1 moves from 3 to
        // 2.
        Assert.Equal((-1, 2), (mesh.GetEdgeIndex(0, 3), mesh.GetEdgeIndex(1, 0)));
        int[] corners = [2, 0, 1];
        Assert.Throws<ArgumentException>(() => mesh.RemoveFace(corners));
        // RemoveFace works on the caller's own array and has sorted it by the time it throws.
        Assert.Equal([0, 1, 2], corners);
    }

    private sealed class Countdown : IEnumerable<int>, IEnumerator<int>
    {
        public int Closings { get; private set; }
        public int Current { get; private set; } = 3;
        object IEnumerator.Current => Current;

        public bool MoveNext() => Current-- > -3;

        public void Reset() => Current = 3;

        public void Dispose() => Closings++;

        public IEnumerator<int> GetEnumerator() => this;

        IEnumerator IEnumerable.GetEnumerator() => this;
    }
}
