/*
 * Checks the library's spatial collections and mesh builder against simpler answers: a scan of all
 * items, a plain list that takes the same changes, or small shapes worked out by hand. The random
 * tests draw from one seeded source, so a failure repeats, and an added draw changes all the data
 * after it. Kinds names the point collections and Make builds the one asked for, which the tests
 * then use through their common interface.
 */
using Zenthal.Collections;
using Zenthal.Core;
using Zenthal.Experimental;

namespace Marivos.Tests;

public sealed class SpatialTests
{
    private readonly Random _luck = new(2);

    [Theory]
    [InlineData(4, 0)]
    [InlineData(1, 2)]
    [InlineData(3, 6)]
    public void The_quad_tree_finds_what_a_look_at_all_finds(int splitCount, int depthLimit)
    {
        var tree = new QuadTree<int>(splitCount, depthLimit, 0, 0, 32, 32);
        // The same list goes into search after search, so a search must drop what the last one
        // left in it.
        List<int>? found = null;
        for (int round = 0; round < 2; round++, tree.Clear())
        {
            Quad[] quads =
            [
                .. Enumerable
                    .Range(0, 150)
                    .Select(_ => (X: _luck.Next(-3, 34), Y: _luck.Next(-3, 34)))
                    .Select(at => new Quad(at.X, at.Y, at.X + _luck.Next(4), at.Y + _luck.Next(4))),
            ];
            int[] all = [.. Enumerable.Range(0, quads.Length)];
            Array.ForEach(all, i => tree.Insert(i, quads[i]));
            Assert.Equal(depthLimit == 0, tree.CountBranches() == 1);
            foreach ((int i, Quad quad) in quads.Index())
            {
                tree.SearchArea(quad, ref found);
                Assert.Equal(all.Where(other => quads[other].Intersects(quad)), found.Order());
                tree.FindCollisions(i, ref found);
                Assert.Equal(all.Where(other => other != i && quads[other].Intersects(quad)), found.Order());
                // The point is a corner of the quad itself, so borders must count as inside; with
                // no hit, found[0] below would throw.
                tree.SearchPoint(quad.MinX, quad.MaxY, ref found);
                Assert.Equal(all.Where(other => quads[other].Contains(quad.MinX, quad.MaxY)), found.Order());
                Assert.Equal(found[0], tree.SearchPoint(new Vector2(quad.MinX, quad.MaxY)));
            }
        }
    }

    /// <summary>Points crowd on the borders of cells and on one spot, so that all splits, merges, grows and shrinks.</summary>
    [Theory, MemberData(nameof(Kinds))]
    public void Points_are_kept_as_a_plain_list_keeps_them(string kind, bool duplicates)
    {
        IPoint3DCollection<int> points = Make(kind, duplicates);
        List<(int Item, Vector3 At)> plain = [];
        for (int step = 0; step < 6000; step++)
        {
            (int item, Vector3 at) = plain is [] || _luck.Next(8) == 0 ? (_luck.Next(150), Point()) : plain[_luck.Next(plain.Count)];
            Assert.Equal(plain.Contains((item, at)), points.Contains(item, at));
            // In the first 1200 of each 3000 steps, 0 to 7 add and 8 removes; after that only 0
            // adds and 1 to 8 remove. A 9 moves in both, so the collection grows and shrinks
            // twice.
            int dice = _luck.Next(10);
            Vector3 to = Point();
            bool adds = dice < (step % 3000 < 1200 ? 8 : 1);
            bool moves = dice == 9;
            bool there = !adds && plain.Remove((item, at));
            if (adds)
                points.Add(item = _luck.Next(150), to);
            else
                Assert.Equal(there, moves ? points.MoveItem(item, at, to) : points.Remove(item, at));
            // Without duplicates, a move onto a pair that is already there still succeeds, but the
            // two become one and the count falls by one.
            if ((adds || moves && there) && (duplicates || !plain.Contains((item, to))))
                plain.Add((item, to));
            Assert.Equal(plain.Count, points.Count);
            if (step % 25 != 0)
                continue;
            var ball = new Sphere(to, _luck.Next(3) * _luck.NextSingle());
            Assert.Equal(plain.Where(one => ball.ContainsPoint(one.At)).Select(one => one.Item).Order(), points.ShapeCast(ball).Order());
            Assert.Equal(plain.Select(one => one.Item).Order(), points.Order());
        }

        // One point in 40 lies far out, 11 share a spot that no split can part, and the rest sit
        // on a grid of 0.3 that ends near 1.5 either way, where the tree's smallest root has its
        // borders.
        Vector3 Point() =>
            _luck.Next(40) switch
            {
                0 => new Vector3(_luck.Next(-100, 101), 0, 100),
                < 12 => new Vector3(0.9f),
                _ => new Vector3(_luck.Next(-5, 6), _luck.Next(-5, 6), _luck.Next(2)) * 0.3f,
            };
    }

    [Theory, MemberData(nameof(Kinds))]
    public void A_walk_fails_once_its_collection_has_changed(string kind, bool duplicates)
    {
        IPoint3DCollection<int> points = Make(kind, duplicates);
        IEnumerable<int> cast = points.ShapeCast(new VolumeAll());
        points.Add(1, Vector3.One);
        // Count asks for a next item after the predicate has run, so the change is noticed even at
        // the last one. Item + 1 is a new pair, a real change without duplicates too.
        Assert.Throws<InvalidOperationException>(() => cast.Count(item => Added(item + 1)));
        Assert.Throws<InvalidOperationException>(() => points.Count(item => points.Remove(item, Vector3.One)));

        bool Added(int item)
        {
            points.Add(item, Vector3.One);
            return true;
        }
    }

    /// <summary>
    /// The root is 3 wide around 0 and holds its lower border but not its upper one: -1.5 fits, 1.5
    /// needs 15. For 100 it takes 15, 75 and then 375, as 75 reaches only to 37.5.
    /// </summary>
    [Theory]
    [InlineData(-1.5f, 3)]
    [InlineData(1.5f, 15)]
    [InlineData(100, 375)]
    public void The_tree_grows_fivefold_and_shrinks_back(float x, float size)
    {
        var tree = new Spatial3DTree<int>(false);
        // Different items on one spot cannot be parted by splitting, so they drive the tree down
        // to the depth of 16 checked below.
        for (int i = 0; i < 64; i++)
            tree.Add(i, Vector3.One);
        tree.Add(0, new Vector3(x, 0, 0));
        Assert.Equal((size, -size / 2), (tree.Root.Size.X, tree.Root.Start.Y));
        tree.Remove(0, new Vector3(x, 0, 0));
        Assert.Equal((3, 16), (tree.Root.Size.X, tree.Depth));
        Assert.Throws<ArgumentOutOfRangeException>(() => tree.Add(0, Vector3.NaN));
    }

    [Fact]
    public void Boxes_and_spheres_match_nearly_and_are_found_when_they_touch()
    {
        var boxes = new Simple3DBoundsCollection<char>();
        Bounds At(float x) => new(new Vector3(x, 0, 0), Vector3.One);
        // A box reaches one unit each way: A ends at 1, where B begins, and C begins at 3.5. The
        // second A is near enough to be taken for the first.
        Array.ForEach([('A', 0), ('A', 1e-6f), ('B', 2), ('C', 4.5f)], ((char Item, float X) box) => boxes.Add(box.Item, At(box.X)));
        Assert.Equal(['A', 'B'], boxes.FindInBounds(At(0)));
        Assert.Equal(['B'], boxes.FindInRadius(new Vector3(2, 1, 0), 0));
        Assert.True(boxes.Remove('A', At(0)));
        // The last entry fills the gap, so A, B, C becomes C, B.
        Assert.Equal("CB", string.Concat(boxes));

        var balls = new Simple3DSphereCollection<char> { { 'A', Vector3.Zero, 1 } };
        Assert.Equal((true, false), (balls.Contains('A', default, 1.0000005f), balls.Contains('A', default, 1.00001f)));
        Assert.Equal(
            [1, 0, 1],
            [balls.FindInRadius(At(2).Center, 1).Length, balls.FindInRadius(At(2).Center, 0.99f).Length, balls.FindInBounds(At(2)).Length]
        );
    }

    [Fact]
    public void A_mesh_has_each_part_once_and_loses_what_hangs_on_a_vertex()
    {
        var mesh = new MeshBuilder();
        Vector3[] corners = [Vector3.Zero, Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ, new(5e-7f, 0, 0)];
        Assert.Equal([0, 1, 2, 3, 0], corners.Select(mesh.AddVertex).ToList());
        // Four faces close a tetrahedron, which gives each edge two faces. The fifth call names
        // the first face's corners in another order and gets its number.
        int[] faces = [mesh.AddFace(0, 1, 2), mesh.AddFace(3, 1, 0), mesh.AddFace(0, 2, 3), mesh.AddFace([3, 2, 1]), mesh.AddFace(2, 0, 1)];
        Assert.Equal([0, 1, 2, 3, 0], faces);
        Assert.Equal((true, (1, 3)), (mesh.IsTwoManifold(), mesh.GetEdge(mesh.AddEdge(3, 1))));
        Assert.Throws<ArgumentException>(() => mesh.AddFace(0, 1, 2, 0));
        Assert.Throws<InvalidOperationException>(() => mesh.RemoveVertex(0, cascade: false));
        mesh.RemoveVertex(Vector3.Zero, cascade: true);
        // Only the face without the removed corner is left. It and its corners are numbered from 0
        // again, so older numbers no longer hold.
        Assert.Equal([0, 1, 2], mesh.GetFace(0));
        Assert.Equal((false, -1, 3), (mesh.IsTwoManifold(), mesh.GetVertexIndex(Vector3.Zero), mesh.ToMesh().Vertices.Count));

        // A quad that ends with its lowest corner still shares the edges that are there.
        mesh.AddFace(1, 2, mesh.AddVertex(new Vector3(1, -1, 1)), 0);
        // The triangle and the quad share this one edge, so both go with it.
        mesh.RemoveEdge(0, 1, cascade: true);
        Assert.Empty(mesh.ToMesh().Triangles);
    }

    public static MatrixTheoryData<string, bool> Kinds() => new(["list", "octree", "tree"], [false, true]);

    private static IPoint3DCollection<int> Make(string kind, bool duplicates) =>
        kind switch
        {
            "list" => new Simple3DCollection<int>(duplicates),
            "octree" => new PointOctree<int>(Vector3.Zero, new Vector3(200), 0, duplicates),
            _ => new Spatial3DTree<int>(duplicates),
        };
}
