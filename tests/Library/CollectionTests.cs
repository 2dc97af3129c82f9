/*
 * Tests the collections, pools, graph, state machines and observable views of the library. The
 * larger structures are driven with random input and compared with a plain model, such as a
 * Dictionary, a sorted list or a table of distances; the others get short scripts whose whole
 * outcome is spelled out. The private types at the end are probes: Counted counts comparisons,
 * Step and Towel write down what is done to them, and Blocks raises a change that
 * ObservableCollection does not raise by itself.
 */
using System.Collections.ObjectModel;
using System.Collections.Specialized;
using System.ComponentModel;
using Utility;
using Zenthal.Collections;
using Zenthal.Core;
using Zenthal.Pooling;

namespace Marivos.Tests;

public sealed class CollectionTests
{
    /// <summary>
    /// The fixed seed makes a failure repeatable. The test framework creates a new instance for
    /// each test, so no test shifts the numbers of another.
    /// </summary>
    private readonly Random _luck = new(1);

    [Fact]
    public void The_balanced_tree_agrees_with_a_dictionary_and_stays_low()
    {
        var tree = new AvlTree<Counted, int>();
        var plain = new Dictionary<int, int>();
        int[] compared = [0];
        for (int i = 0; i < 6000; i++)
        {
            // The first 2000 keys arrive in rising order, which would turn a tree without
            // balancing into a chain. After that they are random, so that adding, setting and
            // removing meet both known and unknown keys.
            int number = i < 2000 ? i : _luck.Next(2500);
            var key = new Counted(number, compared);
            if (i % 3 == 0)
                Assert.Equal(plain.TryAdd(number, i), tree.Add(key, i));
            else if (i % 3 == 1 || i < 2000)
                tree.SetValue(key, plain[number] = i);
            else
                Assert.Equal(plain.Remove(number), tree.Remove(key));
            // The copy shares its Compared array with the keys in the tree, so the counter sees
            // each comparison whichever of the two keys is asked. The new number is looked up
            // whether it is present or not.
            key = key with { Number = _luck.Next(2500) };
            compared[0] = 0;
            Assert.Equal((plain.TryGetValue(key.Number, out int wanted), wanted), (tree.TryGet(key, out int found), found));
            Assert.Equal(plain.Count, tree.Count);
            // An AVL tree is at most about 1.44 * log2(n + 2) levels high. With 2000 keys that
            // allows 15 comparisons, where a chain could need 2000.
            Assert.InRange(compared[0], 1, 1.45 * Math.Log2(tree.Count + 2));
        }
        Assert.Throws<ArgumentException>("key", () => tree[new Counted(-1, compared)]);
    }

    /// <summary>Each key with its level, which is how often it is compared when it is looked for.</summary>
    [Theory]
    [InlineData("1234567", "", "3231323")]
    [InlineData("312", "", "212")]
    [InlineData("132", "", "212")]
    [InlineData("1234567", "4", "323123")]
    [InlineData("21435", "1", "2312")]
    public void The_balanced_tree_turns_once_or_twice(string added, string removed, string levels)
    {
        var tree = new AvlTree<Counted, int>();
        int[] compared = [0];
        // The digits are characters that turn into their int codes, which keep the same order. 312
        // and 132 need a double turn. Taking 1 out of 21435 leaves a right side whose two halves
        // are equally high, which a single turn must settle.
        Assert.All(added, key => Assert.True(tree.Add(new Counted(key, compared), 0)));
        Assert.All(removed, key => Assert.True(tree.Remove(new Counted(key, compared))));
        Assert.Equal(
            levels,
            string.Concat(
                added
                    .Except(removed)
                    .Order()
                    .Select(key =>
                    {
                        // The root is found with one comparison, its children with two and so on,
                        // so the count equals the level. It has to be set back for each key, as
                        // all of them share it.
                        compared[0] = 0;
                        tree.ContainsKey(new Counted(key, compared));
                        return compared[0];
                    })
            )
        );
    }

    [Fact]
    public void The_heap_sorts_from_no_room_at_all_and_lifts_what_has_become_smaller()
    {
        // Starting with a capacity of zero checks that the heap can grow from nothing.
        var heap = new FTBinaryHeap<Counted>(0);
        // Each item gets its own array, which makes items with equal numbers unequal as records,
        // so the heap can tell which one is meant.
        Counted[] items = [.. Enumerable.Range(0, 200).Select(_ => new Counted(_luck.Next(50), [0]))];
        Array.ForEach(items, heap.Enqueue);
        foreach (Counted item in items[..40])
        {
            // The number only falls or stays the same, because TryUpAdjust moves an item in one
            // direction, towards the front.
            item.Number -= _luck.Next(60);
            heap.TryUpAdjust(item);
        }
        // ToList takes the items out just once, before the comparison starts; a lazy sequence
        // would empty the heap again each time it is read.
        Assert.Equal(items.Select(item => item.Number).Order(), items.Select(_ => heap.Dequeue().Number).ToList());
        Assert.Throws<InvalidOperationException>(heap.Dequeue);
    }

    [Theory]
    [InlineData(GraphConnectionType.Directed)]
    [InlineData(GraphConnectionType.Undirected)]
    public void Paths_in_a_graph_are_as_short_as_any_and_run_backwards(GraphConnectionType kind)
    {
        const int Keys = 24;
        // Stands for no path. It is longer than any real one, which has at most 23 edges, and
        // adding to it never gives less than 99, so Math.Min keeps it.
        const int Never = 99;
        var graph = new Graph<int>(kind);
        graph.MakeEdgeAndNodes(0, 0);
        for (int i = 0; i < 50; i++)
            graph.MakeEdgeAndNodes(i % Keys, _luck.Next(Keys));
        // Removing a node must also take away the edges that lead to it from others, so that the
        // node added again under the same key starts with none.
        Assert.True(graph.Remove(0) && graph.TryAdd(0) && graph.All(node => !node.HasEdgeTo(graph[0])));
        int[] all = [.. Enumerable.Range(0, Keys)];
        int[][] far =
        [
            .. all.Select(a =>
                all.Select(b =>
                        a == b ? 0
                        : graph.HasEdge(a, b) ? 1
                        : Never
                    )
                    .ToArray()
            ),
        ];
        // This is the Floyd-Warshall method, which is right only with via as the outermost loop.
        // Multiples of 5 may not be passed through, yet they may still be the start or the end.
        foreach ((int via, int a, int b) in from via in all where via % 5 != 0 from a in all from b in all select (via, a, b))
            far[a][b] = Math.Min(far[a][b], far[a][via] + far[via][b]);
        foreach ((int a, int b) in from a in all from b in all select (a, b))
        {
            List<int> path = [];
            List<int> reached = [];
            Assert.Equal(far[a][b] < Never, graph.FindShortestPath(a, b, key => key % 5 != 0, path));
            Assert.Equal(far[a][b] < Never ? far[a][b] + 1 : 0, path.Count);
            // The path starts with the goal b and ends with the start a, so each edge runs from
            // the later entry to the one before it. That is why the shifted list comes first in
            // the Zip.
            Assert.True(path is [] || (path[0], path[^1]) == (b, a) && path.Skip(1).Zip(path, graph.HasEdge).All(joined => joined));
            graph.FindConnectedMatches(a, key => key % 5 != 0, key => key == b, reached);
            // The search for matches must agree with the path search: it finds b alone when there
            // is a path and nothing otherwise.
            Assert.Equal(path.Take(1), reached);
        }
    }

    [Fact]
    public void The_nearest_goal_is_the_first_reached()
    {
        var graph = new Graph<char>();
        List<char> path = ['-'];
        Array.ForEach(["ab", "bc", "bd", "de"], edge => graph.MakeEdgeAndNodes(edge[0], edge[1]));
        Assert.True(graph.FindShortestPathToNearest('a', ['e', 'd', 'c'], path) && graph.FindShortestPathToNearest('a', ['a'], path));
        // Both c and d are two edges away and e is three. The edge to c was made before the one to
        // d, and that decides, not the order of the goals. The dash shows that the list is added
        // to and not emptied.
        Assert.Equal("-cba", string.Concat(path));
        Assert.Throws<InvalidOperationException>(() => graph.FindShortestPath('z', 'a', path));
    }

    [Fact]
    public void Pools_reset_what_they_keep_dispose_what_they_drop_and_choose_lists_by_room()
    {
        var pool = new Pool<Towel> { MaxSize = 3 };
        Towel[] towels = [new(), new(), new(), new()];
        Array.ForEach(towels, pool.Put);
        pool.MaxSize = 2;
        // The first three are washed and kept, and the fourth is over the limit and disposed of
        // unwashed. Lowering MaxSize to 2 then disposes of the third, which had already been
        // washed.
        Assert.Equal(["washed", "washed", "washed gone", " gone"], towels.Select(towel => towel.Story));
        // The towel put in last comes out first. The third call finds the pool empty and gets a
        // new towel, which is not in the array, hence -1.
        Assert.Equal([1, 0, -1], towels[..3].Select(_ => Array.IndexOf(towels, pool.Get())).ToList());

        var lists = new ListPool<int>();
        Array.ForEach([16, 128, 256, 10000], room => lists.Put(new List<int>(room) { 1 }));
        // A request gets a list with at least that much room. The one of 10000 was cut down to
        // 4096 when it was put in, so nothing can serve 5000 and a new list without room is
        // returned, while 300 gets the 4096.
        Assert.Equal([128, 0, 4096], new[] { 100, 5000, 300 }.Select(least => lists.Get(least).Capacity).ToList());
        lists.MaxSize = 0;
        // Lists that are already held outlive a MaxSize of 0, and they come back emptied of the 1
        // they were put in with.
        Assert.True(lists.Get() is { Capacity: 256, Count: 0 });
    }

    [Fact]
    public void Listeners_come_and_go_with_the_next_pass()
    {
        var calls = new CallController<int>();
        string heard = "";
        Action<int>[] listeners = [.. "ABCD".Select(name => (Action<int>)(value => heard += $"{name}{value}"))];
        calls += _ => calls.RemoveListener(listeners[1]);
        Array.ForEach(listeners, calls.AddListener);
        calls.Invoke(1);
        calls.Invoke(2);
        // B is removed by the listener ahead of it but is still called in the running pass. In the
        // next one D stands before C, because the last listener has moved into the gap B left.
        Assert.Equal("A1B1C1D1A2D2C2", heard);
    }

    [Fact]
    public void A_mapped_view_writes_only_with_a_way_back_but_always_removes()
    {
        List<int> source = [1, 2, 3, 4];
        var view = new ListMapper<int, int>(source, number => number * 2);
        Assert.Equal((true, 2, -1), (view.IsReadOnly, view.IndexOf(6), view.IndexOf(5)));
        Assert.Throws<NotSupportedException>(() => view.Add(8));
        // Adding the count to this index would overflow an int, and the range check has to hold
        // even then.
        Assert.Throws<ArgumentException>(() => view.CopyTo(new int[4], int.MaxValue));
        // Removal needs no way back, since the mapped value can be searched for: 4 takes out the
        // 2, and -4 takes out the 4, which leaves 1 and 3.
        Assert.True(view.Remove(4) && new CollectionMapper<int, int>(source, number => -number).Remove(-4));
        view.ReverseMapping = number => number / 2;
        view.Add(8);
        view[0] = 10;
        Assert.Equal([5, 3, 4], source);
        List<int> read = [];
        foreach (int item in view)
        {
            view.Mapping = number => -number;
            read = [.. read, item];
        }
        // The mapping is applied as each item is read, so only the first still comes out doubled,
        // and changing it does not break off the loop.
        Assert.Equal([10, -3, -4], read);
    }

    [Fact]
    public void A_mirror_follows_every_change_and_releases_each_item_once()
    {
        var source = new Blocks();
        List<string> released = [];
        var mirror = new ObservableCollectionMapper<int, string>(source, number => $"{number}", released.Add);
        for (int i = 0; i < 400; i++)
        {
            // Staying below Count - 1 guarantees a second item after this place, which MoveTwo
            // needs.
            int at = _luck.Next(Math.Max(0, source.Count - 1));
            released.Clear();
            int[] before = [.. source];
            // Below four items it always inserts. Otherwise, out of 41, 15 insert, 5 remove, 5
            // replace, 15 move and 1 clears, so the list grows between the rare clearings.
            Action change = (source.Count < 4 ? 0 : _luck.Next(41)) switch
            {
                < 15 => () => source.Insert(at, i),
                < 20 => () => source.RemoveAt(at),
                < 25 => () => source[at] = i,
                < 40 => () => source.MoveTwo(at, _luck.Next(source.Count - 1)),
                _ => source.Clear,
            };
            change();
            Assert.Equal(source.Select(number => $"{number}"), mirror);
            // Each i is used once, so Except gives exactly the items that left. Moved ones are
            // still in the source and must not be released.
            Assert.Equal(before.Except(source).Select(number => $"{number}"), released);
        }
    }

    [Fact]
    public void A_filtered_view_follows_its_source_and_the_items_that_are_still_in_it()
    {
        Towel[] towels = [.. "12345".Select(number => new Towel { Size = number - '0' })];
        ObservableCollection<Towel> source = [.. towels[..4]];
        var even = new ObservableFilteredCollection<Towel>(source, towel => towel.Size % 2 == 0);
        List<string> heard = [];
        even.CollectionChanged += (_, change) => heard.Add($"{change.Action}");
        even.Add(towels[4]);
        Assert.True(!even.Remove(towels[2]) && even.Remove(towels[1]));
        // This towel has left the collection, so becoming even must not bring it back. The next
        // two lines change towels that are still in the source: 5 becomes 50 and enters the view,
        // 4 becomes 41 and drops out.
        towels[1].Size = 20;
        towels[4].Size = 50;
        towels[3].Size = 41;
        even.CollectionChanged += (_, change) => Assert.Equal(NotifyCollectionChangedAction.Reset, change.Action);
        source.Add(new Towel { Size = 6 });
        Assert.Equal([50, 6], even.Select(towel => towel.Size));
        even.Clear();
        // Clearing the view removes just the items it showed, 50 and 6, from the source. The 41
        // stays, although it was once in the view as a 4.
        Assert.Equal([1, 3, 41], source.Select(towel => towel.Size));
        Assert.Equal("Remove Add Remove Add Reset Reset", string.Join(' ', heard));
    }

    [Fact]
    public void Steps_are_walked_in_order_and_a_graph_bars_other_ways()
    {
        List<string> heard = [];
        var steps = new ProcedureFsm();
        var machine = new FiniteStateMachine { Graph = new FsmGraph("c") };
        foreach (Step step in "abc".Select(name => new Step($"{name}", heard)))
        {
            steps.AddNode(step);
            machine.AddNode(step);
        }
        // SwitchLast on the first step and SwitchNext on the last do nothing, so five calls leave
        // only three entries from a to c.
        Array.ForEach<Action>([steps.Run, steps.SwitchLast, steps.SwitchNext, steps.SwitchNext, steps.SwitchNext], act => act());
        machine.Graph.AddTransition("a", ["a"]);
        machine.Run("a");
        Array.ForEach(["b", "a", "c", "c", "x"], machine.Transition);
        // With a graph, a may go to itself because of its transition, and to c because the graph
        // was made with it. The ways to b, from c to c again and to the unknown x leave no trace.
        Assert.Equal("+a-a+b-b+c" + "+a-a+a-a+c", string.Concat(heard));
    }

    [Fact]
    public void Maps_are_rebuilt_from_arrays_that_match_and_two_keys_make_their_own_room()
    {
        var map = new SerializableDictionary<string, int, SerializableDictionary.Storage<int>> { ["a"] = 1, ["b"] = 2 };
        map.OnBeforeSerialize();
        // One key against two values does not match, so the map keeps a and b, and the stored
        // values remain for the next try.
        map.m_keys = ["x"];
        map.OnAfterDeserialize();
        Assert.Equal(["a", "b"], map.Keys);
        map.m_keys = ["x", "x"];
        map.OnAfterDeserialize();
        // Of two equal keys the later value wins, and a rebuild that succeeds lets go of its
        // arrays.
        Assert.Equal((KeyValuePair.Create("x", 2), null), (map.Single(), map.m_keys));

        var cabins = new MultiKeyDictionary<int, int, string>();
        cabins[1][2] = "Ada";
        // Reading cabins[1] creates the inner level by itself, whereas asking for the pair 2, 1
        // creates nothing, so the count stays at 1.
        Assert.Equal((true, false, 1), (cabins.ContainsKey(1, 2), cabins.ContainsKey(2, 1), cabins.Count));
    }

    private sealed record Counted(int Number, int[] Compared) : IComparable<Counted>
    {
        /// <summary>
        /// Declared again to give it a setter, as the property a record makes by itself can only be
        /// set at creation and the heap test lowers numbers later.
        /// </summary>
        public int Number { get; set; } = Number;

        public int CompareTo(Counted? other)
        {
            Compared[0]++;
            return Number.CompareTo(other!.Number);
        }
    }

    private sealed record Step(string Name, List<string> Heard) : IFsmNode
    {
        public void OnEnter() => Heard.Add("+" + Name);

        public void OnExit() => Heard.Add("-" + Name);

        public void OnUpdate() { }

        public void OnHandleMessage(object[] datas) { }
    }

    private sealed class Towel : IReusable, IDisposable, INotifyPropertyChanged
    {
        public event PropertyChangedEventHandler? PropertyChanged;

        public string Story { get; private set; } = "";

        public int Size
        {
            get;
            set
            {
                field = value;
                PropertyChanged?.Invoke(this, new PropertyChangedEventArgs(nameof(Size)));
            }
        }

        public void Reuse() => Story += "washed";

        public void Dispose() => Story += " gone";
    }

    private sealed class Blocks : ObservableCollection<int>
    {
        /// <summary>
        /// Moves two neighbours as a single change; the Move of ObservableCollection handles one
        /// item. Here to is the place counted after the two have been taken out, so it may be Count
        /// - 2 at most.
        /// </summary>
        public void MoveTwo(int from, int to)
        {
            // Working on the inner list raises no events, so the one below is all that listeners
            // hear. Going through the collection itself would report each item separately.
            var items = (List<int>)Items;
            List<int> block = items[from..(from + 2)];
            items.RemoveRange(from, 2);
            items.InsertRange(to, block);
            OnCollectionChanged(new NotifyCollectionChangedEventArgs(NotifyCollectionChangedAction.Move, block, to, from));
        }
    }
}
