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

    public Polygon(Polygon other)
        : this([.. other ?? throw new ArgumentNullException(nameof(other))]) { }

    public Vector3 this[int index]
    {
        get => _ring[index];
        set => _ring[index] = value;
    }
    public int VertexCount => _ring.Count;
    public float Area => Math3D.PlanarPolygonArea(_ring);
    public Vector3 Center => _ring.Aggregate(Vector3.Zero, Vector3.Add) / VertexCount;
    public Vector3 Normal => Math3D.PlanarPolygonNormal(_ring);

    /// <summary>Joins triangles that share edges, each to all that it meets.</summary>
    public static Polygon[] PolygonizeTriangles(IReadOnlyList<Vector3> vertices, IReadOnlyList<int> triangles)
    {
        List<Polygon> polygons = [];
        foreach (Polygon fresh in triangles.Chunk(3).Select(at => new Polygon(vertices[at[0]], vertices[at[1]], vertices[at[2]])))
        {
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

    public void RemoveVertexAt(int index)
    {
        if (VertexCount <= 3)
            throw new InvalidOperationException("Can't remove vertex from polygon. A polygon needs at least 3 vertices.");
        _ring.RemoveAt(index);
    }

    /// <summary>Drops the vertices that lie on a line with their neighbours.</summary>
    public void SimplifyShape()
    {
        for (int i = 0; i < VertexCount && VertexCount > 3; i++)
            if (Math3D.IsLinearExtension(Around(i - 1), Around(i), Around(i + 1), 1e-5f))
                _ring.RemoveAt(i--);
    }

    /// <summary>Takes in a polygon that shares a run of its boundary. What is left of its own vertices keeps its order.</summary>
    public bool TryMerge(Polygon other, float maxError)
    {
        ArgumentNullException.ThrowIfNull(other);
        float maxSqError = maxError * maxError;
        (int mine, int theirs) = FindFirstMatch(other, maxSqError);
        if (other == this || mine < 0)
            return false;
        int direction = FindOtherConnectionDirection(other, mine, theirs, maxSqError);
        if (direction == 0)
            return false;
        int forth = FindLastMatch(other, mine, theirs, 1, direction, maxSqError);
        int back = FindLastMatch(other, mine, theirs, -1, -direction, maxSqError);
        int shared = forth - back + 1;
        int fewer = Math.Min(VertexCount, other.VertexCount);
        // One that runs wholly along the other in the same direction lies on it. Against it, it fills a notch and does count.
        if (shared > fewer || forth + 1 == fewer && direction == 1)
            return true;
        List<Vector3> merged = [];
        for (int i = 0; i < VertexCount; i++)
        {
            int inRun = CommonUtil.Mod(i - (mine + back), VertexCount);
            if (inRun == 0 || inRun >= shared - 1)
                merged.Add(_ring[i]);
            for (int step = 1; inRun == 0 && step <= other.VertexCount - shared; step++)
                merged.Add(other.Around(theirs + direction * (back - step)));
        }
        _ring = merged;
        return true;
    }

    /// <summary>The first two vertices that meet; (-1, -1) if none do.</summary>
    public (int ThisIndex, int OtherIndex) FindFirstMatch(Polygon other, float maxSqError)
    {
        for (int mine = 0; mine < VertexCount; mine++)
        for (int theirs = 0; theirs < other.VertexCount; theirs++)
            if (Meets(mine, other, theirs, maxSqError))
                return (mine, theirs);
        return (-1, -1);
    }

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
        if (thisDirection is not (1 or -1))
            throw new ArgumentException("The direction for this polygon needs to be 1 or -1.");
        if (otherDirection is not (1 or -1))
            throw new ArgumentException("The direction for the other polygon needs to be 1 or -1.");
        int matches = 0;
        int most = Math.Min(VertexCount, other.VertexCount);
        while (matches < most && Meets(thisIndex + matches * thisDirection, other, otherIndex + matches * otherDirection, maxSqError))
            matches++;
        return thisDirection * (matches - 1);
    }

    public IEnumerator<Vector3> GetEnumerator() => _ring.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private Vector3 Around(int index) => _ring[CommonUtil.Mod(index, VertexCount)];

    private bool Meets(int mine, Polygon other, int theirs, float maxSqError) =>
        Vector3.DistanceSquared(Around(mine), other.Around(theirs)) <= maxSqError;
}
