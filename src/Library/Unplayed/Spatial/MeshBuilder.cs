/*
 * Builds an editable mesh whose vertices, edges and faces are entries linked by reference, while
 * callers see only list indices. Adding a face sorts its corners, looks for an equal face, creates
 * the edges that are missing and then enters the face in its corners and edges. Lookups and
 * cascading removals follow these back links, so links and lists must change together. Indices are
 * worked out from ids that rise along each list, so no entry stores its own.
 */
using Zenthal.Collections;
using Zenthal.Core;

namespace Zenthal.Experimental;

/// <summary>
/// Vertices, edges and faces that know each other. What is added twice is there once; a face keeps its corners in the order of their
/// indices. Removing something moves all behind it one index forward.
/// </summary>
public sealed class MeshBuilder(float maxDistanceForVertexEquality = 0.000001f)
{
    private readonly Numbered<VertexEntry> _vertices = [];
    private readonly Numbered<EdgeEntry> _edges = [];
    private readonly Numbered<FaceEntry> _faces = [];
    /// <summary>
    /// Holds the entries of _vertices by position, so that a near vertex is found without a scan.
    /// Both must gain and lose an entry together.
    /// </summary>
    private readonly Spatial3DTree<VertexEntry> _places = new(allowDuplicates: false);

    public Vector3 GetVertex(int index) => _vertices[index].Vertex;

    public (int, int) GetEdge(int index) => (_vertices.Locate(_edges[index].V0), _vertices.Locate(_edges[index].V1));

    public int[] GetFace(int index) => [.. _faces[index].Vertices.Select(_vertices.Locate)];

    /// <summary>
    /// An edge without faces, such as one made by AddEdge alone, makes this false. A builder
    /// without edges gives true.
    /// </summary>
    public bool IsTwoManifold() => _edges.All(edge => edge.Faces.Count == 2);

    /// <summary>
    /// Takes the first vertex the cast yields within the tolerance, without comparing distances. No
    /// hit gives null, which Locate turns into -1.
    /// </summary>
    public int GetVertexIndex(Vector3 vertex) =>
        _vertices.Locate(_places.ShapeCast(new Sphere(vertex, MathF.Abs(maxDistanceForVertexEquality))).FirstOrDefault());

    public int GetEdgeIndex(int v0, int v1) => _edges.Locate(FindEdge(_vertices[v0], _vertices[v1]));

    public int GetFaceIndex(int v0, int v1, int v2) => GetFaceIndex([v0, v1, v2]);

    public int GetFaceIndex(int v0, int v1, int v2, int v3) => FindFace(Corners(v0, v1, v2, v3));

    /// <summary>Sorts the array.</summary>
    public int GetFaceIndex(int[] vertexIndices) => FindFace(Corners(vertexIndices, vertexIndices.Length));

    /// <summary>
    /// A vertex within the tolerance of a stored one is not added: the caller gets the older index,
    /// and the older position stays.
    /// </summary>
    public int AddVertex(Vector3 vertex)
    {
        if (GetVertexIndex(vertex) is >= 0 and var index)
            return index;
        var entry = new VertexEntry(vertex);
        _places.Add(entry, vertex);
        return _vertices.Append(entry);
    }

    public int AddEdge(int v0, int v1) => _edges.Locate(Join(_vertices[v0], _vertices[v1]));

    public int AddFace(int v0, int v1, int v2) => AddFace([v0, v1, v2]);

    /// <summary>The fourth corner stays the last.</summary>
    public int AddFace(int v0, int v1, int v2, int v3) => AddFace(Corners(v0, v1, v2, v3));

    /// <summary>Sorts the array.</summary>
    public int AddFace(int[] vertexIndices) => AddFace(Corners(vertexIndices, vertexIndices.Length));

    public void RemoveFace(int index) => Remove(_faces[index]);

    public void RemoveFace(int v0, int v1, int v2) =>
        RemoveFace(Found(GetFaceIndex(v0, v1, v2), "No faces between vertices v0, v1 and v2 exists."));

    public void RemoveFace(int v0, int v1, int v2, int v3) =>
        RemoveFace(Found(GetFaceIndex(v0, v1, v2, v3), "No faces between vertices v0, v1, v2 and v3 exists."));

    public void RemoveFace(int[] vertexIndices) =>
        RemoveFace(Found(GetFaceIndex(vertexIndices), "No faces between the given vertices exists."));

    public void RemoveEdge(int v0, int v1, bool cascade) =>
        RemoveEdge(Found(GetEdgeIndex(v0, v1), "No edge between vertices v0 and v1 exists."), cascade);

    public void RemoveEdge(int index, bool cascade)
    {
        // Checked before anything is touched, so a refusal leaves the mesh as it was.
        if (!cascade && _edges[index].Faces.Count > 0)
            throw new InvalidOperationException("Some faces still depend on this edge.");
        Remove(_edges[index]);
    }

    public void RemoveVertex(Vector3 vertex, bool cascade) =>
        RemoveVertex(
            Found(GetVertexIndex(vertex), "The mesh doesn't have a vertex that is equal to the provided vertex.", nameof(vertex)),
            cascade
        );

    public void RemoveVertex(int index, bool cascade)
    {
        VertexEntry entry = _vertices[index];
        // Each of its faces lies on two of its edges, and goes with them.
        if (!cascade && entry.Edges.Count > 0)
            throw new InvalidOperationException("The vertex is still part of some edges.");
        // Remove shortens entry.Edges at each pass, which ends the loop. It takes out no vertices,
        // so index still holds afterwards.
        while (entry.Edges.Count > 0)
            Remove(entry.Edges[^1]);
        _vertices.RemoveAt(index);
        _places.Remove(entry, entry.Vertex);
    }

    /// <summary>Triangles that share no vertices.</summary>
    public Mesh ToMesh()
    {
        // Each face brings its own copies of its corners, so the indices simply run 0, 1, 2 and so
        // on. Vertices and edges without a face are left out.
        List<Vector3> points = [];
        foreach (FaceEntry face in _faces)
        {
            Vector3[] ring = [.. face.Vertices.Select(corner => corner.Vertex)];
            points.AddRange(PolygonUtil.TriangulateWithCuttingEars(ring).Select(corner => ring[corner]));
        }
        return new Mesh("", points, [.. Enumerable.Range(0, points.Count)]);
    }

    private static int Found(int index, string complaint, string? parameter = null) =>
        index >= 0 ? index : throw new ArgumentException(complaint, parameter);

    private static EdgeEntry? FindEdge(VertexEntry a, VertexEntry b) =>
        a.Edges.Find(edge => (edge.V0, edge.V1) == (a, b) || (edge.V0, edge.V1) == (b, a));

    /// <summary>
    /// A face is listed at each of its corners, so the list of the first is enough. Comparing in
    /// order works because Corners sorts the same way each time and removals keep the relative
    /// order of vertices.
    /// </summary>
    private int FindFace(VertexEntry[] corners) => _faces.Locate(corners[0].Faces.Find(face => face.Vertices.SequenceEqual(corners)));

    /// <summary>
    /// Only the first three are sorted: 5, 2, 9, 1 becomes 2, 5, 9, 1. The array overloads sort all
    /// four into 1, 2, 5, 9, which counts as another face.
    /// </summary>
    private VertexEntry[] Corners(int v0, int v1, int v2, int v3) => Corners([v0, v1, v2, v3], sorted: 3);

    private VertexEntry[] Corners(int[] indices, int sorted)
    {
        if (indices.Length < 3)
            throw new ArgumentException("A face needs at least 3 vertices.");
        Array.Sort(indices, 0, sorted);
        if (indices.Distinct().Count() < indices.Length)
            throw new ArgumentException("A face cannot have duplicate vertices.");
        return [.. indices.Select(index => _vertices[index])];
    }

    /// <summary>
    /// Gives the edge between two vertices and makes it if missing. The end with the smaller id,
    /// and so the smaller index, becomes V0, which fixes the order of the pair from GetEdge.
    /// </summary>
    private EdgeEntry Join(VertexEntry a, VertexEntry b)
    {
        if (FindEdge(a, b) is { } edge)
            return edge;
        edge = a.Id < b.Id ? new EdgeEntry(a, b) : new EdgeEntry(b, a);
        a.Edges.Add(edge);
        b.Edges.Add(edge);
        _edges.Append(edge);
        return edge;
    }

    private int AddFace(VertexEntry[] corners)
    {
        if (FindFace(corners) is >= 0 and var index)
            return index;
        // The remainder closes the ring: corners 0, 1, 2 give the edges 0-1, 1-2 and 2-0. Edges
        // that neighbours have made are reused, and so come to have several faces.
        var face = new FaceEntry(corners, [.. corners.Select((corner, i) => Join(corner, corners[(i + 1) % corners.Length]))]);
        Array.ForEach(face.Vertices, corner => corner.Faces.Add(face));
        Array.ForEach(face.Edges, edge => edge.Faces.Add(face));
        return _faces.Append(face);
    }

    /// <summary>
    /// Edges and vertices stay, even if no face uses them any more.
    /// </summary>
    private void Remove(FaceEntry face)
    {
        Array.ForEach(face.Vertices, corner => corner.Faces.Remove(face));
        Array.ForEach(face.Edges, edge => edge.Faces.Remove(face));
        _faces.RemoveAt(_faces.Locate(face));
    }

    private void Remove(EdgeEntry edge)
    {
        while (edge.Faces.Count > 0)
            Remove(edge.Faces[^1]);
        edge.V0.Edges.Remove(edge);
        edge.V1.Edges.Remove(edge);
        _edges.RemoveAt(_edges.Locate(edge));
    }

    private abstract class Entry : IComparable<Entry>
    {
        public uint Id { get; set; }

        public int CompareTo(Entry? other) => other == null ? 1 : Id.CompareTo(other.Id);
    }

    private sealed class VertexEntry(Vector3 vertex) : Entry
    {
        public Vector3 Vertex => vertex;
        public List<EdgeEntry> Edges { get; } = [];
        public List<FaceEntry> Faces { get; } = [];
    }

    private sealed class EdgeEntry(VertexEntry v0, VertexEntry v1) : Entry
    {
        public VertexEntry V0 => v0;
        public VertexEntry V1 => v1;
        public List<FaceEntry> Faces { get; } = [];
    }

    private sealed class FaceEntry(VertexEntry[] vertices, EdgeEntry[] edges) : Entry
    {
        public VertexEntry[] Vertices => vertices;
        public EdgeEntry[] Edges => edges;
    }

    /// <summary>Ids rise along the list, so an entry's index is found by halving.</summary>
    private sealed class Numbered<TEntry> : List<TEntry>
        where TEntry : Entry
    {
        /// <summary>
        /// If the ids are 1, 3 and 4 after a removal, the entry with id 3 is found at index 1. An
        /// entry that is not in the list gives some negative number, so test the sign and not for
        /// -1.
        /// </summary>
        public int Locate(TEntry? entry) => entry == null ? -1 : BinarySearch(entry);

        public int Append(TEntry entry)
        {
            // Not Count + 1: when 1, 2, 3 has lost its 2, that would give 3 again and break the
            // binary search, while the last id plus one gives 4.
            entry.Id = Count == 0 ? 1 : this[^1].Id + 1;
            Add(entry);
            return Count - 1;
        }
    }
}
