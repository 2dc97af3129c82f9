namespace Zenthal.Core;

public static class PolygonUtil
{
    /// <summary>In degrees: a corner that is sharper has no area to give, and one that is wider is straight or points inwards.</summary>
    private const float Sharpest = 0.002f;
    private const float Widest = 179.999f;

    public static int[] TriangulateWithCuttingEars(IReadOnlyList<Vector3> vertices) =>
        TriangulateWithCuttingEars(vertices, Math3D.PlanarPolygonNormal(vertices));

    public static void TriangulateWithCuttingEars(IReadOnlyList<Vector3> vertices, List<int> triangles) =>
        triangles.AddRange(TriangulateWithCuttingEars(vertices));

    /// <summary>If it fails, the list stays as it was.</summary>
    public static void TriangulateWithCuttingEars(IReadOnlyList<Vector3> vertices, Vector3 normal, List<int> triangles) =>
        triangles.AddRange(TriangulateWithCuttingEars(vertices, normal));

    /// <summary>Cuts off one corner after the other. Each triangle keeps the ring's direction.</summary>
    public static int[] TriangulateWithCuttingEars(IReadOnlyList<Vector3> vertices, Vector3 normal)
    {
        if (vertices.Count < 3)
            return [];
        if (vertices is [var p0, var p1, var p2, var p3])
            return TriangulateQuad(p0, p1, p2, p3);
        List<int> ring = [.. Enumerable.Range(0, vertices.Count)];
        List<int> triangles = [];
        while (ring.Count > 3)
        {
            // Corners that are no wider than the average give the best triangles, but some shapes have no such ear.
            float average = 180 - 360f / ring.Count + 1e-5f;
            int ear =
                FindEar(vertices, ring, normal, average)
                ?? FindEar(vertices, ring, normal, Widest)
                ?? throw new ArgumentException("This polygon cannot be triangulated.");
            (int before, int tip, int after) = Corner(ring, ear);
            triangles.AddRange(before, tip, after);
            ring.RemoveAt(ear);
        }
        return [.. triangles, .. ring];
    }

    /// <summary>Each corner of each triangle gets a vertex of its own.</summary>
    public static Mesh ToMesh(IReadOnlyCollection<IPolygon<Vector3>> polygons)
    {
        if (polygons.Count == 0)
            throw new ArgumentException("At least one polygon is required to build a mesh.", nameof(polygons));
        List<Vector3> vertices = [];
        foreach (IPolygon<Vector3> polygon in polygons)
        {
            List<int> triangles = [];
            polygon.Triangulate(triangles);
            vertices.AddRange(triangles.Select(index => polygon[index]));
        }
        return new Mesh("Generated polygon mesh", vertices, [.. Enumerable.Range(0, vertices.Count)]);
    }

    /// <summary>Along the shorter diagonal, unless that one lies outside.</summary>
    private static int[] TriangulateQuad(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3)
    {
        bool firstIsLonger = Vector3.DistanceSquared(p0, p2) > Vector3.DistanceSquared(p1, p3);
        bool alongSecond = LiesInside(p1, p2, p3, p0) && (firstIsLonger || !LiesInside(p0, p1, p2, p3));
        return alongSecond ? [0, 1, 3, 1, 2, 3] : [0, 1, 2, 0, 2, 3];

        // The diagonal from a to c does if both halves face the same way.
        static bool LiesInside(Vector3 a, Vector3 b, Vector3 c, Vector3 d) =>
            Vector3.Dot(Vector3.Cross(b - a, c - a), Vector3.Cross(c - a, d - a)) > 0;
    }

    private static (int Before, int Tip, int After) Corner(List<int> ring, int at) =>
        (ring[CommonUtil.Mod(at - 1, ring.Count)], ring[at], ring[(at + 1) % ring.Count]);

    /// <summary>The first corner of the ring that is sharp enough and has no other vertex in its triangle.</summary>
    private static int? FindEar(IReadOnlyList<Vector3> vertices, List<int> ring, Vector3 normal, float widest)
    {
        for (int at = 0; at < ring.Count; at++)
        {
            (int before, int tip, int after) = Corner(ring, at);
            float angle = Math3D.InnerAngle(vertices[before], vertices[tip], vertices[after], normal);
            if (angle > Sharpest && angle <= widest && IsEmpty(before, tip, after))
                return at;
        }
        return null;

        bool IsEmpty(int before, int tip, int after)
        {
            foreach (int other in ring)
                if (
                    other != before
                    && other != tip
                    && other != after
                    && Math3D.IsPointInTriangle(vertices[before], vertices[tip], vertices[after], vertices[other])
                )
                    return false;
            return true;
        }
    }
}
