/*
 * Answers geometric questions about points, planes, triangles and meshes without keeping any
 * state. The closest-point methods for lines, segments and rays share one relative position and
 * differ only in how they limit it. A ray meets a triangle by way of its plane, and the hit is
 * then tested through barycentric weights. Normalize and Angle give zero for what has no
 * direction, and the plane and corner tests build on that.
 */
using static System.Numerics.Vector3;

namespace Zenthal.Core;

/// <summary>
/// Points, lines, triangles and polygons in space. Shapes without extent give infinities or not-a-number, never an error.
/// </summary>
public static partial class Math3D
{
    /// <summary>What is too short to have a direction gives the zero vector.</summary>
    public static Vector3 Normalize(Vector3 vector) => vector.Length() is > 1e-5f and var length ? vector / length : Zero;

    /// <summary>0 at a, 1 at b.</summary>
    public static float RelativeClosestPositionToLine(Vector3 p, Vector3 a, Vector3 b) => Dot(p - a, b - a) / DistanceSquared(a, b);

    public static Vector3 ClosestPointOnLine(Vector3 p, Vector3 a, Vector3 b) => a + (b - a) * RelativeClosestPositionToLine(p, a, b);

    /// <summary>
    /// The limits turn a foot beyond either end into that end. They don't catch not-a-number, which
    /// comes out when start and end coincide.
    /// </summary>
    public static Vector3 ClosestPointOnLineSegment(Vector3 p, Vector3 start, Vector3 end) =>
        start + (end - start) * Math.Clamp(RelativeClosestPositionToLine(p, start, end), 0, 1);

    /// <summary>
    /// Only the near side is limited. The length of the direction cancels out, so it needn't be 1.
    /// </summary>
    public static Vector3 ClosestPointOnRay(Vector3 p, Vector3 start, Vector3 direction) =>
        start + direction * MathF.Max(RelativeClosestPositionToLine(p, start, start + direction), 0);

    public static Vector3 ClosestPointInAabb(Vector3 p, Vector3 min, Vector3 max) => VectorUtil.ClampComponents(p, min, max);

    /// <summary>
    /// Chooses on each axis by itself, so the result is a corner of the box; on a tie it takes max.
    /// </summary>
    public static Vector3 FurthestPositionInAabb(Vector3 p, Vector3 min, Vector3 max) =>
        ConditionalSelect(GreaterThan(Abs(min - p), Abs(max - p)), min, max);

    /// <summary>Counted from the centre.</summary>
    public static Vector3 ClosestPointInSphere(Vector3 p, Vector3 c, float r) =>
        IsPointInSphere(p, c, r) ? p - c : (p - c) / Distance(p, c) * r;

    public static bool IsPointInSphere(Vector3 itemPosition, Vector3 center, float radius) =>
        VectorUtil.IsInSphere(itemPosition, center, radius);

    /// <summary>Two that only touch don't.</summary>
    public static bool IsIntersectingSphereSphere(Vector3 c0, float r0, Vector3 c1, float r1) =>
        DistanceSquared(c0, c1) < (r0 + r1) * (r0 + r1);

    /// <summary>The edge from p0 to p1 is outside, so that neighbouring triangles don't share it.</summary>
    public static bool IsPointInTriangle(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 point) =>
        PointToBarycentric(p0, p1, p2, point) is { X: >= 0 and var u, Y: >= 0 and var v } && u + v < 1;

    /// <summary>
    /// The cross product's length is twice the triangle's area, so maxError is an area and not a
    /// distance: the same sideways offset counts for more between distant points. Coinciding points
    /// pass.
    /// </summary>
    public static bool IsLinearExtension(Vector3 v0, Vector3 v1, Vector3 v2, float maxError) =>
        Cross(v1 - v0, v2 - v0).LengthSquared() <= maxError * maxError;

    /// <summary>So many directions from the start; none if the line runs beside the plane.</summary>
    public static float? LinePlaneIntersection(Vector3 start, Vector3 direction, Vector3 planeNormal, float planeDistance)
    {
        // The plane holds the points whose dot product with the unit normal is planeDistance. The
        // direction keeps its length: from (0, 5, 0) along (0, -2, 0) to height 1 gives (1 - 5) /
        // -2 = 2.
        Vector3 normal = Normalize(planeNormal);
        float rise = Dot(direction, normal);
        return rise == 0 ? null : (planeDistance - Dot(start, normal)) / rise;
    }

    public static bool RayPlaneIntersection(Vector3 orig, Vector3 dir, Vector3 normal, Vector3 planeOrig, out Vector3 hit)
    {
        float rise = Dot(dir, normal);
        // Dividing by a zero rise does no harm, as both lines below check for it. A plane behind
        // the start returns false but still sets hit.
        float t = Dot(normal, planeOrig - orig) / rise;
        hit = rise == 0 ? Zero : orig + dir * t;
        return rise != 0 && t >= 0;
    }

    /// <summary>
    /// A triangle without a normal gives a rise of zero and ends here as a miss. Hits count from
    /// both sides.
    /// </summary>
    public static bool RayTriangleIntersect(Vector3 orig, Vector3 dir, Vector3 v0, Vector3 v1, Vector3 v2, out Vector3 hit) =>
        RayPlaneIntersection(orig, dir, TriangleNormal(v0, v1, v2), v0, out hit) && IsPointInTriangle(v0, v1, v2, hit);

    /// <summary>
    /// Reversing the order of the corners flips the result. Corners on a line give the zero vector.
    /// </summary>
    public static Vector3 TriangleNormal(Vector3 p0, Vector3 p1, Vector3 p2) => Normalize(Cross(p1 - p0, p2 - p1));

    public static float TriangleArea(Vector3 p0, Vector3 p1, Vector3 p2) => Cross(p0 - p1, p2 - p1).Length() / 2;

    public static Vector3 TriangleCenter(Vector3 p0, Vector3 p1, Vector3 p2) => (p0 + p1 + p2) / 3;

    /// <summary>
    /// Half the cross product of the diagonals, so the corners must come in order around a flat
    /// shape. The unit square gives 2 / 2 = 1.
    /// </summary>
    public static float QuadrilateralArea(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3) => Cross(p2 - p0, p3 - p1).Length() / 2;

    /// <summary>In degrees, above 180 where the corner turns against the normal.</summary>
    public static float InnerAngle(Vector3 prev, Vector3 current, Vector3 next, Vector3 normal)
    {
        float between = Angle(prev - current, next - current);
        // Angle stops at 180, so the corner's own normal has to tell which way it turns. On a
        // straight corner that normal is zero, Angle gives 0, and the result stays near 180.
        return Angle(normal, TriangleNormal(prev, current, next)) < 90 ? between : 360 - between;
    }

    /// <summary>The weights of the three corners.</summary>
    public static Vector3 PointToBarycentric(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 point)
    {
        Vector3 e0 = p1 - p0;
        Vector3 e1 = p2 - p0;
        Vector3 q = point - p0;
        float d00 = Dot(e0, e0);
        float d01 = Dot(e0, e1);
        float d11 = Dot(e1, e1);
        float d20 = Dot(e0, q);
        float d21 = Dot(e1, q);
        // The squared length of the edges' cross product, which is zero for a triangle without
        // area. A point off the plane gets the weights of its foot on it, so the caller has to
        // check the height.
        float whole = d00 * d11 - d01 * d01;
        float v = (d11 * d20 - d01 * d21) / whole;
        float w = (d00 * d21 - d01 * d20) / whole;
        return new Vector3(1 - v - w, v, w);
    }

    /// <summary>
    /// The fourth corner is the origin. The sign follows the order of the other three.
    /// </summary>
    public static float SignedVolumeOfTetrahedron(Vector3 p1, Vector3 p2, Vector3 p3) => Dot(p1, Cross(p2, p3)) / 6;

    public static float VolumeOfMesh(Mesh mesh) => VolumeOfMesh(mesh.Vertices, mesh.Triangles);

    public static float VolumeOfMesh(IReadOnlyList<Vector3> vertices, IReadOnlyList<int> triangles)
    {
        // What the tetrahedra cover outside the mesh cancels out by sign. That needs a closed
        // surface with all triangles wound alike; which way doesn't matter, because of the Abs at
        // the end.
        float volume = 0;
        for (int i = 0; i < triangles.Count; i += 3)
            volume += SignedVolumeOfTetrahedron(vertices[triangles[i]], vertices[triangles[i + 1]], vertices[triangles[i + 2]]);
        return MathF.Abs(volume);
    }

    /// <summary>
    /// A height of twice the radius gives the whole sphere, 4/3 π r³.
    /// </summary>
    public static float SphereSegmentVolume(float radius, float height) => MathF.PI * height * height * (3 * radius - height) / 3;

    public static float SphereSegmentVolumeClamped(float radius, float height) =>
        SphereSegmentVolume(MathF.Abs(radius), Math.Clamp(height, 0, 2 * MathF.Abs(radius)));

    /// <summary>In degrees; y is up.</summary>
    public static Vector3 SphericalToCartesian(float azimuth, float elevation)
    {
        (float sinA, float cosA) = float.SinCosPi(azimuth / 180);
        (float sinE, float cosE) = float.SinCosPi(elevation / 180);
        // Azimuth 0 points along x and 90 along z.
        return new Vector3(cosA * cosE, sinE, sinA * cosE);
    }

    public static void CartesianToSpherical(Vector3 v, out float azimuth, out float elevation, out float radius)
    {
        radius = v.Length();
        // The tiny divisor turns x = 0 into 90 or -90 degrees, or 0 if z is 0 too. Negative x adds
        // half a turn, so the range runs from -90 to 270: (-1, 0, -1) gives 45 + 180 = 225.
        azimuth = float.AtanPi(v.Z / (v.X == 0 ? float.Epsilon : v.X)) * 180 + (v.X < 0 ? 180 : 0);
        // For the zero vector this is 0 / 0, so the elevation is not-a-number.
        elevation = float.AsinPi(v.Y / radius) * 180;
    }

    /// <summary>In degrees; 0 if one of them has no direction.</summary>
    private static float Angle(Vector3 a, Vector3 b)
    {
        float lengths = MathF.Sqrt(a.LengthSquared() * b.LengthSquared());
        // Rounding can lift the cosine of parallel vectors just past 1, which would give
        // not-a-number.
        return lengths < 1e-15f ? 0 : float.AcosPi(Math.Clamp(Dot(a, b) / lengths, -1, 1)) * 180;
    }
}
