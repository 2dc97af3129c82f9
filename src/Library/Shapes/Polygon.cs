/*
 * Holds flat rings of vertices, joins those that share edges, and cuts them into triangles for a
 * mesh. PolygonizeTriangles builds larger rings through TryMerge, which finds a common vertex, the
 * direction in which both rings run on from it and the length of the shared run, and then splices
 * them. Triangulate hands the ring to PolygonUtil, which answers with places in that ring, and
 * ToMesh turns such places into vertices. Neighbours are looked up through Around, so indices may
 * run past either end of a ring.
 */
using System.Collections;

namespace Zenthal.Core;

public interface IPolygon<out T>
{
    T this[int index] { get; }
    int VertexCount { get; }

    /// <summary>Appends three places in its own list of vertices for each triangle.</summary>
    void Triangulate(List<int> triangles);
}

/// <summary>A closed ring of vertices in one plane.</summary>
public sealed class Polygon(params Vector3[] vertices) : IPolygon<Vector3>, IEnumerable<Vector3>
{
    private List<Vector3> _ring = [.. vertices];

    public Polygon(Polygon other) : this([.. other ?? throw new ArgumentNullException(nameof(other))]) { }

    public Vector3 this[int index] { get => _ring[index]; set => _ring[index] = value; }
    public int VertexCount => _ring.Count;
    public float Area => Math3D.PlanarPolygonArea(_ring);
    /// <summary>
    /// The mean of the vertices, which need not be the middle of the area if they crowd on one
    /// side.
    /// </summary>
    public Vector3 Center => _ring.Aggregate(Vector3.Zero, Vector3.Add) / VertexCount;
    public Vector3 Normal => Math3D.PlanarPolygonNormal(_ring);

    /// <summary>Joins triangles that share edges, each to all that it meets.</summary>
    public static Polygon[] PolygonizeTriangles(IReadOnlyList<Vector3> vertices, IReadOnlyList<int> triangles)
    {
        List<Polygon> polygons = [];
        // The number of indices has to be a multiple of 3, or the last chunk is too short to read.
        // Merging compares positions and not planes, so the triangles are expected to lie in one
        // plane.
        foreach (Polygon fresh in triangles.Chunk(3).Select(at => new Polygon(vertices[at[0]], vertices[at[1]], vertices[at[2]])))
        {
            // Counting down keeps RemoveAt from moving the places still to be visited. The
            // triangle grows as it takes polygons in, so it can bridge several that shared nothing
            // before.
            for (int i = polygons.Count - 1; i >= 0; i--)
                if (fresh.TryMerge(polygons[i], 1e-4f))
                    polygons.RemoveAt(i);
            polygons.Add(fresh);
        }
        return [.. polygons];
    }

    public void Triangulate(List<int> triangles) => PolygonUtil.TriangulateWithCuttingEars(_ring, Normal, triangles);
    public void Flip() => _ring.Reverse();
    public void Translate(Vector3 offset) => Math3D.TranslatePoints(_ring, offset);
    public void InsertVertex(int index, Vector3 vertex) => _ring.Insert(index, vertex);

    public void RemoveVertexAt(int index) => _ring.RemoveAt(VertexCount > 3 ? index
        : throw new InvalidOperationException("Can't remove vertex from polygon. A polygon needs at least 3 vertices."));

    /// <summary>Drops the vertices that lie on a line with their neighbours.</summary>
    public void SimplifyShape()
    {
        // After a removal the next vertex has moved into place i, so i steps back and that place
        // is tested again.
        for (int i = 0; i < VertexCount && VertexCount > 3; i++)
            if (Math3D.IsLinearExtension(Around(i - 1), Around(i), Around(i + 1), 1e-5f))
                _ring.RemoveAt(i--);
    }

    /// <summary>Takes in a polygon that shares a run of its boundary.</summary>
    public bool TryMerge(Polygon other, float maxError)
    {
        ArgumentNullException.ThrowIfNull(other);
        float error = maxError * maxError;
        (int mine, int theirs) = other == this ? (-1, -1) : FindFirstMatch(other, error);
        // It is 0 for the polygon itself, for no common vertex, and where no neighbours of the
        // match meet, so rings aren't joined at a mere point.
        int way = mine < 0 ? 0 : FindOtherConnectionDirection(other, mine, theirs, error);
        if (way == 0)
            return false;
        // The first match may lie in the middle of the shared run, so the run is followed both
        // ways; back is 0 or negative.
        int forth = FindLastMatch(other, mine, theirs, 1, way, error), back = FindLastMatch(other, mine, theirs, -1, -way, error);
        // For triangles ABC and ACD the match is A, forth is 0 and back is -1, so 2 vertices are
        // shared. The new ring takes A, B, C from this one and D from the other.
        int shared = forth - back + 1;
        if (forth + 1 == VertexCount || forth + 1 == other.VertexCount || shared > Math.Min(VertexCount, other.VertexCount))
            return true;
        // From the end of the shared run round to its start, then on through what only the other has.
        _ring =
        [
            .. Enumerable.Range(mine + forth, VertexCount - shared + 2).Select(Around),
            .. Enumerable.Range(1, other.VertexCount - shared).Select(step => other.Around(theirs + way * (back - step))),
        ];
        return true;
    }

    public (int ThisIndex, int OtherIndex) FindFirstMatch(Polygon other, float maxSqError) => Enumerable.Range(0, VertexCount)
        .SelectMany(i => Enumerable.Range(0, other.VertexCount).Select(j => (i, j)))
        .FirstOrDefault(pair => Meets(pair.Item1, other, pair.Item2, maxSqError), (-1, -1));

    /// <summary>1 if both rings run the same way from where they meet, -1 if against each other, 0 if they only touch.</summary>
    public int FindOtherConnectionDirection(Polygon other, int thisIndex, int otherIndex, float maxSqError)
    {
        foreach ((int mine, int theirs) in (ReadOnlySpan<(int, int)>)[(1, 1), (1, -1), (-1, 1), (-1, -1)])
            if (Meets(thisIndex + mine, other, otherIndex + theirs, maxSqError))
                return mine * theirs;
        return 0;
    }

    /// <summary>How far, with the sign of this ring's direction, the two go on together.</summary>
    public int FindLastMatch(Polygon other, int thisIndex, int otherIndex, int thisDirection, int otherDirection, float maxSqError)
    {
        if (thisDirection is not (1 or -1) || otherDirection is not (1 or -1))
            throw new ArgumentException(
                $"The direction for {(thisDirection is 1 or -1 ? "the other" : "this")} polygon needs to be 1 or -1.");
        // k = 0 is the starting pair itself, so 1 is taken off the count. The smaller ring limits
        // k, or two equal rings would be followed round without end.
        return thisDirection * (Enumerable.Range(0, Math.Min(VertexCount, other.VertexCount))
            .TakeWhile(k => Meets(thisIndex + k * thisDirection, other, otherIndex + k * otherDirection, maxSqError)).Count() - 1);
    }

    public IEnumerator<Vector3> GetEnumerator() => _ring.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private Vector3 Around(int index) => _ring[CommonUtil.Mod(index, VertexCount)];

    private bool Meets(int mine, Polygon other, int theirs, float error) =>
        Vector3.DistanceSquared(Around(mine), other.Around(theirs)) <= error;
}

public static class PolygonUtil
{
    public static int[] TriangulateWithCuttingEars(IReadOnlyList<Vector3> vertices) =>
        TriangulateWithCuttingEars(vertices, Math3D.PlanarPolygonNormal(vertices));

    public static void TriangulateWithCuttingEars(IReadOnlyList<Vector3> vertices, List<int> triangles) =>
        triangles.AddRange(TriangulateWithCuttingEars(vertices));

    /// <summary>If it fails, the list stays as it was.</summary>
    public static void TriangulateWithCuttingEars(IReadOnlyList<Vector3> vertices, Vector3 normal, List<int> triangles) =>
        triangles.AddRange(TriangulateWithCuttingEars(vertices, normal));

    /// <summary>Cuts off one corner after the other, sharp ones first. Each triangle keeps the ring's direction.</summary>
    public static int[] TriangulateWithCuttingEars(IReadOnlyList<Vector3> vertices, Vector3 normal)
    {
        if (vertices is [var p0, var p1, var p2, var p3])
        {
            // Along the shorter diagonal, if both lie inside.
            bool Halves(Vector3 a, Vector3 b, Vector3 c, Vector3 d) =>
                Vector3.Dot(Vector3.Cross(b - a, c - a), Vector3.Cross(c - a, d - a)) > 0;
            bool longer = Vector3.DistanceSquared(p0, p2) > Vector3.DistanceSquared(p1, p3);
            // A diagonal divides the shape if the other two corners lie on opposite sides of it.
            // For (0, 0), (4, 0), (1, 1), (0, 4) only the one from first to third does, which
            // gives 0, 1, 2 and 0, 2, 3. The same answer comes out if neither does.
            return Halves(p1, p2, p3, p0) && (longer || !Halves(p0, p1, p2, p3)) ? [0, 1, 3, 1, 2, 3] : [0, 1, 2, 0, 2, 3];
        }
        List<int> ring = [.. Enumerable.Range(0, vertices.Count)], triangles = [];
        while (ring.Count > 3)
        {
            // The first bound is the mean corner of a ring of this size, 108 degrees for 5. Only
            // if no corner up to that can be cut is a wider one taken, short of a flat one.
            int ear = FindEar(180 - 360f / ring.Count + 1e-4f) ?? FindEar(179.999f) ??
                throw new ArgumentException("This polygon cannot be triangulated.");
            triangles.AddRange(Corner(ear));
            ring.RemoveAt(ear);
        }
        // The last three corners form a triangle themselves; a ring that began with fewer gives
        // nothing.
        return ring.Count < 3 ? [] : [.. triangles, .. ring];

        int[] Corner(int i) => [ring[CommonUtil.Mod(i - 1, ring.Count)], ring[i], ring[(i + 1) % ring.Count]];

        // Nullable numbers let FirstOrDefault answer null for none, since 0 is a valid place.
        int? FindEar(float widest) => Enumerable.Range(0, ring.Count).Cast<int?>().FirstOrDefault(i =>
        {
            int[] corner = Corner(i!.Value);
            (Vector3 before, Vector3 at, Vector3 after) = (vertices[corner[0]], vertices[corner[1]], vertices[corner[2]]);
            // A sliver is passed over, and so is a corner whose triangle holds another vertex,
            // since cutting it off would run across the ring.
            return Math3D.InnerAngle(before, at, after, normal) is > 0.002f and var angle && angle <= widest &&
                !ring.Except(corner).Any(other => Math3D.IsPointInTriangle(before, at, after, vertices[other]));
        });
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
            // The places count within this one polygon, so they are resolved here and the mesh
            // gets plain running indices: a quad adds 6 vertices.
            vertices.AddRange(triangles.Select(index => polygon[index]));
        }
        return new Mesh("Generated polygon mesh", vertices, [.. Enumerable.Range(0, vertices.Count)]);
    }
}
