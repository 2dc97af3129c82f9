using System.Globalization;
using Zenthal.Core;

namespace Marivos.Tests;

public sealed class ShapeTests
{
    private readonly Random _luck = new(5);

    [Theory]
    [InlineData("0,0 1,0 1,1 0,1", "012023")]
    [InlineData("0,0 10,-1 8,0 10,1", "012023")]
    [InlineData("0,0 2,-1 4,0 2,1", "013123")]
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
            var star = new Polygon([
                .. Enumerable
                    .Range(0, count)
                    .Select(i =>
                        Math3D.SphericalToCartesian((i + _luck.NextSingle() * 0.9f) * 360 / count, 0) * (1 + _luck.NextSingle() * 9)
                    ),
            ]);
            Mesh mesh = PolygonUtil.ToMesh([star]);
            Assert.Equal(star.Area, mesh.Vertices.Chunk(3).Sum(at => Math3D.TriangleArea(at[0], at[1], at[2])), 0.01f);
            Assert.Equal(star.Area, Assert.Single(Polygon.PolygonizeTriangles(mesh.Vertices, mesh.Triangles)).Area, 0.01f);

            // The last triangle of a fan closes it, and all three of its corners are known by then.
            int[] fan = [.. Enumerable.Range(0, count).SelectMany(i => (int[])[count, i, (i + 1) % count])];
            Assert.Equal(star.Area, Assert.Single(Polygon.PolygonizeTriangles([.. star, Vector3.Zero], fan)).Area, 0.01f);
        }
    }

    [Fact]
    public void Ways_answer_by_the_distance_along_them()
    {
        var way = new LinearPolyline(Points("0,0 3,0 3,0 3,4"));
        way.Insert(1, Vector3.UnitX);
        way[0] = new Vector3(0.0005f, 0, 0);
        var post = new LineSegment(Vector3.One, new Vector3(1, 1, 5));
        CatmullRomSpline straight = new(Points("0,0 10,0"));
        CatmullRomSpline bent = new(Points("0,0 1,3 9,0"));
        CatmullRomSpline none = new([]);
        float centripetal = bent.Length;
        bent.Alpha = 1;
        Examples.Hold(
            ((way.Length, way.GetPoint(5), way.GetPoint(7), way[0]), (7f, new Vector3(3, 2, 0), new Vector3(3, 4, 0), Vector3.Zero)),
            ((way.GetTangent(3), way.ClosestPosition(new(5, 2, 0))), (Vector3.UnitY, 5f)),
            ((way.Remove(Vector3.Zero), way.Length), (true, 6f)),
            ((post.GetPoint(4), post.GetTangent(2)), (post.End, Vector3.UnitZ)),
            ((post.ClosestPosition(new(0, 0, 9)), post.ClosestPosition(new(0, 0, -3))), (4f, 0f)),
            (new Zenthal.Core.Line(Vector3.Zero, new Vector3(0, 0, 1e-6f)).Direction, Vector3.Zero),
            ((Near(straight.GetPoint(2.5f).X), straight.GetTangent(7).X, straight.GetCurvature(3)), (2.5f, 10f, 0f)),
            ((Near(straight.ClosestPosition(new(4, 3, 0))), straight.GetPoint(-1).X, straight.GetPoint(11).X), (4f, 0f, 10f)),
            ((bent.Length == centripetal, bent.Length), (false, new CatmullRomSpline(Points("0,0 1,3 9,0"), 1).Length)),
            (new CatmullRomSpline(Points("0,0 1,0 2,0")).GetTangent(1), Vector3.UnitX),
            ((none.Length, none.GetPoint(1), none.GetTangent(1), none.GetCurvature(1)), (0f, Vector3.Zero, Vector3.UnitZ, float.NaN)),
            (float.IsFinite(new CatmullRomSpline(Points("0,0 1,1 1,1 2,0")).Length), true),
            (
                string.Join(
                    ' ',
                    Math3D.PolylineSegment([.. Points("0,0 1,0 3,0").Select(at => (at, at * 2))], 0.5f, 2).Select(at => at.Item2.X)
                ),
                "1 2 5"
            )
        );
    }

    [Fact]
    public void Polygons_and_solids_are_measured()
    {
        var square = new Polygon(Points("0,0 1,0 1,1 0,1"));
        square.TryMerge(new Polygon(Points("1,0 2,0 2,1 1,1")), 0.001f);
        Assert.Equal(Points("0,0 1,0 2,0 2,1 1,1 0,1"), square);
        square.SimplifyShape();
        Vector3[] corners = [Vector3.Zero, new(3, 0.1f, 0), new(0.3f, 2, 0), new(0, 0.7f, 5)];
        Vector3[] cube = [.. Enumerable.Range(0, 8).Select(i => new Vector3(i & 1, i >> 1 & 1, i >> 2))];
        int[] faces = [.. "023031457476015054267273046062137175".Select(corner => corner - '0')];
        Math3D.CartesianToSpherical(Vector3.UnitY, out float azimuth, out float elevation, out float radius);
        Matrix4x4 camera = Matrix4x4.CreateOrthographic(8, 6, 0, 10);
        Vector3 x = Vector3.UnitX;
        Vector3 y = Vector3.UnitY;
        Vector3 z = Vector3.UnitZ;
        Examples.Hold(
            ((square.VertexCount, square.Area, square.Normal, square.Center), (4, 2f, z, new Vector3(1, 0.5f, 0))),
            ((square.TryMerge(new Polygon(square), 0.001f), square.TryMerge(square, 1), square.VertexCount), (true, false, 4)),
            ((Math3D.IsPolygonConvex([.. square]), Math3D.IsPolygonConvex(Points("0,0 10,-1 8,0 10,1"))), (true, false)),
            (Math3D.IsPolygonConvex(Points("0,0 4,0 5,2 2,4 -1,2"), [0, 2, 4, 1, 3]), false),
            (Math3D.ExactAveragedPolygonNormal([.. square]), -z),
            ((Math3D.InnerAngle(y, default, x, z), Math3D.InnerAngle(y, default, x, -z)), (90f, 270f)),
            (Math3D.InnerAngle(-x, default, x, y), 180f),
            ((Math3D.IsPointInTriangle(default, x, y, x / 2), Math3D.IsPointInTriangle(default, x, y, y / 2)), (false, true)),
            ((Math3D.RayTriangleIntersect(new(0.25f, 0.25f, 2), -z, default, x, y, out Vector3 hit), hit), (true, (x + y) / 4)),
            (
                (Math3D.LinePlaneIntersection(default, z, z * 2, 3), Math3D.LinePlaneIntersection(default, x, z, 3)),
                ((float?)3, (float?)null)
            ),
            ((Math3D.IsIntersectingSphereSphere(default, 1, x * 2, 1), Math3D.ClosestPointInSphere(x * 9, x, 2)), (false, x * 2)),
            ((Near(Math3D.SphereSegmentVolumeClamped(-1, 3)), azimuth, elevation, radius), (4.189f, 0f, 90f, 1f)),
            ((MeshUtil.IsCuboid(cube, faces, 0.01f), MeshUtil.IsConvex(cube, faces)), (true, true)),
            ((MeshUtil.IsCuboid(cube, [.. faces.Reverse()], 0.01f), MeshUtil.IsConvex(cube, [.. faces.Reverse()])), (true, false)),
            (MeshUtil.IsConvex(corners, [0, 2, 1, 0, 1, 3, 1, 2, 3, 2, 0, 3]), true),
            (CameraUtil.GetPointOutsideFrustum(camera, x * 2, 3, 0, 0.5f), new Vector3(-5, 0, -3))
        );
    }

    [Theory]
    [InlineData(1, -6, 11, -6, 3, 3, 1, 2)]
    [InlineData(1, -3, 0, 4, 2, -1, 2, 2)]
    [InlineData(2, 0, 2, -4, 1, 1, float.NaN, float.NaN)]
    [InlineData(1, -3, 2, 0, 3, 0, 1, 2)]
    [InlineData(0, 1, 2, 1, 1, -1, -1, -1)]
    [InlineData(0, 1, 0, 1, 0, float.NaN, float.NaN, float.NaN)]
    [InlineData(0, 0, 0, 5, 0, float.NegativeInfinity, float.NegativeInfinity, float.NegativeInfinity)]
    public void Roots_are_counted_and_found(float a, float b, float c, float d, int count, float first, float second, float third) =>
        Assert.Equal(
            (count, first, second, third),
            (Math3D.SolveCubic(a, b, c, d, out float x1, out float x2, out float x3), Near(x1), Near(x2), Near(x3))
        );

    [Fact]
    public void The_surface_belongs_to_a_volume_and_not_to_its_inverse()
    {
        Sphere ball = new(default, 1);
        Aabb box = new(default, new Vector3(-2, 4, 2));
        VolumePlane floor = new(Vector3.UnitY, 0);
        (IVolume Volume, Vector3 Start, Vector3 End, bool Meets, bool Holds)[] boxes =
        [
            (box, new(1, 2, 1), new(3), true, false),
            (box, new(-1, -2, -1), new(1, 2, 1), true, true),
            (ball, new(1, 0, 0), new(2, 1, 1), true, false),
            (ball, new(-0.5f), new(0.5f), true, true),
            (ball, new(-0.6f), new(0.6f), true, false),
            (floor, new(0, -2, 0), new(1, 0, 1), true, true),
            (floor, new(0, -1, 0), new(1), true, false),
            (floor, new(0, 1, 0), new(1, 2, 1), false, false),
            (new VolumePlane(new Vector3(0, 2, 0), new Vector3(0, 3, 0)), new(0), new(3), true, true),
            (new VolumeInverse<Sphere>(ball), new(2), new(3), true, true),
            (new VolumeInverse<Sphere>(ball), Vector3.UnitX, Vector3.UnitX, false, false),
        ];
        Assert.All(
            boxes,
            asked =>
                Assert.Equal(
                    (asked.Meets, asked.Holds),
                    (asked.Volume.IntersectsAabb(asked.Start, asked.End), asked.Volume.ContainsAabb(asked.Start, asked.End))
                )
        );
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
                Assert.Equal(
                    Enumerable.Range(0, 500).Min(i => Vector3.Distance(off, way.GetPoint(way.Length * i / 500))),
                    way.Distance(off),
                    0.03f
                );
        }
    }

    [Fact]
    public void What_a_volume_says_of_a_box_holds_for_each_point_in_it()
    {
        for (int round = 0; round < 500; round++)
        {
            Sphere ball = new(Anywhere(), 1);
            Aabb box = new(Anywhere(), Anywhere() * 3);
            VolumePlane half = new(Anywhere(), Anywhere());
            Vector3 start = Anywhere();
            Vector3 end = start + Vector3.Abs(Anywhere()) / 2;
            Vector3 point = Vector3.Lerp(start, end, Vector3.Abs(Anywhere()));
            foreach (
                IVolume volume in (IVolume[])
                    [
                        ball,
                        box,
                        half,
                        new VolumeUnion<Sphere, Aabb>(ball, box),
                        new VolumeInverse<Sphere>(ball),
                        new VolumeIntersection<Sphere, VolumePlane>(ball, half),
                        new VolumeDifference<Aabb, Sphere>(box, ball),
                    ]
            )
                Assert.True(volume.ContainsPoint(point) ? volume.IntersectsAabb(start, end) : !volume.ContainsAabb(start, end));
        }
    }

    [Fact]
    public void Nodes_are_found_by_name_before_they_are_made()
    {
        using var robot = new HeadlessRobot();
        Node world = robot.Get<Stage>().World;
        Node inner = OstrelObjectUtil.GetOrCreateHierarchy(world, "/A//B/");
        inner.X = 5;
        inner.Z = 2;
        Assert.Same(inner, OstrelObjectUtil.GetOrCreateChild(OstrelObjectUtil.GetOrCreateHierarchy(world, "A"), "b", ignoreCase: true));
        Assert.True(OstrelObjectUtil.GetOrCreateChild(inner, "PANEL", ignoreCase: true) is { Name: "panel", X: -5, Z: -2 });
        Assert.Equal(
            ("B (1)", "C"),
            (OstrelObjectUtil.MakeObjectNameUnique(world, "B"), OstrelObjectUtil.MakeObjectNameUnique(world, "C"))
        );
    }

    private static float Near(float value) => MathF.Round(value, 3);

    private static Vector3[] Points(string text) =>
        [.. text.Split(' ').Select(point => point.Split(',')).Select(at => new Vector3(Number(at[0]), Number(at[1]), 0))];

    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    private Vector3 Anywhere() => new Vector3(_luck.NextSingle(), _luck.NextSingle(), _luck.NextSingle()) * 2 - Vector3.One;
}
