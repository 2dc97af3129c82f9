using Zenthal.Core;

namespace Marivos.Tests;

public sealed class ShapeTests
{
    private readonly Random _luck = new(5);

    [Theory]
    [InlineData("0,0 1,0 1,1 0,1", "012023")]
    [InlineData("0,0 10,-1 8,0 10,1", "012023")]
    [InlineData("0,0 4,0 5,2 2,4 -1,2", "123013034")]
    [InlineData("0,0 2,0 2,1 1,1 1,2 0,2", "012023503345")]
    [InlineData("0,0 1,0 2,0 2,2 0,2", "401123134")]
    [InlineData("0,0 1,0", "")]
    public void Ears_are_cut_in_order(string ring, string triangles) =>
        Assert.Equal(triangles, string.Concat(PolygonUtil.TriangulateWithCuttingEars(Points(ring))));

    [Fact]
    public void The_triangles_of_any_star_cover_it_exactly_and_merge_into_it_again()
    {
        for (int round = 0; round < 1000; round++)
        {
            int count = _luck.Next(4, 11);
            var star = new Polygon([.. Enumerable.Range(0, count).Select(i =>
                Math3D.SphericalToCartesian((i + _luck.NextSingle() * 0.9f) * 360 / count, 0) * (1 + _luck.NextSingle() * 9))]);
            Mesh mesh = PolygonUtil.ToMesh([star]);
            Assert.Equal(star.Area, mesh.Vertices.Chunk(3).Sum(at => Math3D.TriangleArea(at[0], at[1], at[2])), 0.01f);
            if (count == 4)
                Assert.Equal(star.Area, Assert.Single(Polygon.PolygonizeTriangles(mesh.Vertices, mesh.Triangles)).Area, 0.01f);
        }
    }

    [Fact]
    public void Examples_hold()
    {
        var way = new LinearPolyline(Points("0,0 3,0 3,0 3,4"));
        way.Insert(1, Vector3.UnitX);
        var straight = new CatmullRomSpline(Points("0,0 10,0"));
        var square = new Polygon(Points("0,0 1,0 1,1 0,1"));
        square.TryMerge(new Polygon(Points("1,0 2,0 2,1 1,1")), 0.001f);
        int merged = square.VertexCount;
        square.SimplifyShape();
        Vector3[] corners = [Vector3.Zero, new(3, 0.1f, 0), new(0.3f, 2, 0), new(0, 0.7f, 5)];
        Matrix4x4 camera = Matrix4x4.CreateOrthographic(8, 6, 0, 10);
        (object Is, object Should)[] examples =
        [
            ((way.Length, way.GetPoint(5), way.GetTangent(3), way.ClosestPosition(new(5, 2, 0))),
                (7f, new Vector3(3, 2, 0), Vector3.UnitY, 5f)),
            ((straight.GetPoint(2.5f).X, straight.GetCurvature(3), straight.ClosestPosition(new(4, 3, 0))), (2.5f, 0f, 4f)),
            (float.IsFinite(new CatmullRomSpline(Points("0,0 1,1 1,1 2,0")).Length), true),
            ((merged, square.VertexCount, square.Area, Math3D.IsPolygonConvex([.. square])), (6, 4, 2f, true)),
            (Math3D.IsPolygonConvex(Points("0,0 10,-1 8,0 10,1")), false),
            (Math3D.InnerAngle(Vector3.UnitY, Vector3.Zero, Vector3.UnitX, -Vector3.UnitZ), 270f),
            ((Math3D.SolveCubic(-3, 0, 4, out float x1, out float x2, out _), x1, x2), (2, -1f, 2f)),
            ((Math3D.SolveCubic(-6, 11, -6, out x1, out x2, out _), MathF.Round(x1, 3), MathF.Round(x2, 3)), (3, 3f, 1f)),
            ((Math3D.SolveCubic(0, 0, 0, 5, out x1, out _, out _), x1), (0, float.NegativeInfinity)),
            (string.Join(' ', Math3D.PolylineSegment([.. Points("0,0 1,0 3,0").Select(at => (at, at))], 0.5f, 2)
                .Select(at => at.Item2.X * 2)), "1 2 5"),
            ((MeshUtil.IsConvex(corners, [0, 2, 1, 0, 1, 3, 1, 2, 3, 2, 0, 3]), MeshUtil.IsConvex(corners, [0, 1, 2])), (true, false)),
            (CameraUtil.GetPointOutsideFrustum(camera, new Vector3(2, 0, 0), 3, 0, 0.5f), new Vector3(-5, 0, -3)),
        ];
        Assert.All(examples, example => Assert.Equal(example.Should, example.Is));
    }

    [Fact]
    public void A_moved_point_gives_the_same_curve_as_a_new_one_and_nothing_on_it_is_nearer_than_the_nearest()
    {
        Vector3[] points = [.. Enumerable.Range(0, 7).Select(_ => Anywhere())];
        var curve = new CatmullRomSpline(points);
        var line = new LinearPolyline(points);
        for (int round = 0; round < 50; round++)
        {
            curve[round % 7] = line[round % 7] = points[round % 7] = Anywhere();
            Assert.Equal((new CatmullRomSpline(points).Length, new LinearPolyline(points).Length), (curve.Length, line.Length));
            Vector3 off = Anywhere();
            foreach (IPolyline way in (IPolyline[])[curve, line])
                Assert.Equal(Enumerable.Range(0, 500).Min(i => Vector3.Distance(off, way.GetPoint(way.Length * i / 500))),
                    way.Distance(off), 0.03f);
        }
    }

    [Fact]
    public void What_a_volume_says_of_a_box_holds_for_each_point_in_it()
    {
        for (int round = 0; round < 500; round++)
        {
            (Sphere ball, Aabb box, VolumePlane half) = (new(Anywhere(), 1), new(Anywhere(), Anywhere() * 3), new(Anywhere(), Anywhere()));
            Vector3 start = Anywhere(), end = start + Vector3.Abs(Anywhere()) / 2,
                point = Vector3.Lerp(start, end, Vector3.Abs(Anywhere()));
            foreach (IVolume volume in
                (IVolume[])[ball, box, half, new VolumeUnion<Sphere, Aabb>(ball, box), new VolumeInverse<Sphere>(ball),
                new VolumeIntersection<Sphere, VolumePlane>(ball, half), new VolumeDifference<Aabb, Sphere>(box, ball)])
                Assert.True(volume.ContainsPoint(point) ? volume.IntersectsAabb(start, end) : !volume.ContainsAabb(start, end));
        }
    }

    [Fact]
    public void Nodes_are_found_by_name_before_they_are_made()
    {
        using var robot = new HeadlessRobot();
        Node world = robot.Get<Stage>().World, inner = OstrelObjectUtil.GetOrCreateHierarchy(world, "/A//B/");
        inner.X = 5;
        Assert.Same(inner, OstrelObjectUtil.GetOrCreateChild(OstrelObjectUtil.GetOrCreateHierarchy(world, "A"), "b", ignoreCase: true));
        Assert.Equal((-5, "B (1)"), (OstrelObjectUtil.GetOrCreateChild(inner, "C").X, OstrelObjectUtil.MakeObjectNameUnique(world, "B")));
    }

    private static Vector3[] Points(string text) =>
        [.. text.Split(' ').Select(point => point.Split(',')).Select(at => new Vector3(int.Parse(at[0]), int.Parse(at[1]), 0))];

    private Vector3 Anywhere() => new Vector3(_luck.NextSingle(), _luck.NextSingle(), _luck.NextSingle()) * 2 - Vector3.One;
}
