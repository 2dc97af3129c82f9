/*
 * Lays a cubic piece between neighbouring points and answers questions by distance along the whole
 * curve. Pieces, lengths and tangents are built together when Segments is read; an empty _segments
 * is the sign that this is still to be done. Shape works out one piece, Find turns a distance into
 * a piece and a place in it, and Nearest goes the other way, from a point in space. Code that
 * needs current lengths must read Segments first.
 */
namespace Zenthal.Core;

/// <summary>A smooth curve through its points. It is worked out when first asked, and after a move only around that point.</summary>
/// <param name="alpha">0 is uniform, 0.5 centripetal, 1 chordal.</param>
public sealed class CatmullRomSpline(IEnumerable<Vector3> points, float alpha = 0.5f, float tension = 1) : IPolyline
{
    /// <summary>The straight pieces by which a segment is measured and searched.</summary>
    public const int Segmentation = 20;

    public readonly record struct Segment(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        public Vector3 At(float t) => ((a * t + b) * t + c) * t + d;
        public Vector3 Slope(float t) => (3 * t * a + 2 * b) * t + c;
    }

    private readonly Vector3[] _points = [.. points];
    private Segment[] _segments = [];
    private float[] _lengths = [];
    private Vector3[] _tangents = [];

    /// <summary>
    /// The right side is evaluated before either assignment, so the test sees the old value, and
    /// only a real change throws the pieces away.
    /// </summary>
    public float Alpha { get; set => (_segments, field) = (value == field ? _segments : [], value); } = alpha;
    public float Tension { get; set => (_segments, field) = (value == field ? _segments : [], value); } = tension;
    public int Count => _points.Length;

    /// <summary>As last worked out, like <see cref="Tangents"/>.</summary>
    public IReadOnlyList<float> SegmentLengths => _lengths;
    public IReadOnlyList<Vector3> Tangents => _tangents;
    public float Length => Segments is [] ? 0 : _lengths.Sum();

    public Vector3 this[int index]
    {
        get => _points[(uint)index < Count ? index : throw new ArgumentOutOfRangeException(nameof(index))];
        set
        {
            if (this[index] == value)
                return;
            _points[index] = value;
            // Piece i depends on points i - 1 to i + 2, so moving point 3 of 6 reshapes pieces 1
            // to 4. Before the first build _segments is empty and the loop does nothing.
            for (int i = Math.Max(index - 2, 0); i <= Math.Min(_segments.Length - 1, index + 1); i++)
                Shape(i);
        }
    }

    private Segment[] Segments
    {
        get
        {
            if (_segments is not [] || Count < 2)
                return _segments;
            (_segments, _lengths, _tangents) = (new Segment[Count - 1], new float[Count - 1], new Vector3[Count]);
            for (int i = 0; i < Count - 1; i++)
                Shape(i);
            return _segments;
        }
    }

    public Vector3 GetPoint(float position) => Count < 2 ? _points.FirstOrDefault() : position >= Length
        ? _points[^1] : Find(position, static (s, t) => s.At(t));

    /// <summary>Not of length 1.</summary>
    public Vector3 GetTangent(float position) => Count < 2 ? Vector3.UnitZ : Find(position, static (segment, t) => segment.Slope(t));

    public float GetCurvature(float position) => Count < 2 ? float.NaN : Find(position, static (segment, t) =>
        Vector3.Cross(segment.Slope(t), 6 * t * segment.a + 2 * segment.b).Length() / MathF.Pow(segment.Slope(t).Length(), 3));

    public Vector3 ClosestPoint(Vector3 point) => Count switch
    {
        0 => throw new InvalidOperationException("The catmull rom spline needs at least one point to determine the closest point."),
        1 => _points[0],
        _ => Nearest(point).Point,
    };

    public float ClosestPosition(Vector3 point) => Count < 2 ? 0 : Nearest(point).Position;

    private T Find<T>(float position, Func<Segment, float, T> read)
    {
        int i = 0;
        // Reading Segments here builds _lengths before it is used. With lengths 2 and 3, position
        // 3.5 leaves 1.5 for the second piece, so t is 0.5; positions before the start or past the
        // end are clamped.
        for (; i < Segments.Length - 1 && position > _lengths[i]; i++)
            position -= _lengths[i];
        return read(_segments[i], _lengths[i] > 0 ? Math.Clamp(position / _lengths[i], 0, 1) : 0);
    }

    private (Vector3 Point, float Position) Nearest(Vector3 point) => Segments.Select((segment, i) =>
    {
        float Best(IEnumerable<float> tries) => tries.MinBy(t => Vector3.DistanceSquared(point, segment.At(t)));
        float coarse = Best(Steps(0, 1));
        // The second pass looks closely around the best of the first: a coarse 0.4 is refined from
        // 0.35 to 0.45 in steps of 0.005. The coarse one stays among the tries, so the result
        // can't get worse.
        float t = Best([coarse, .. Steps(MathF.Max(0, coarse - 1f / Segmentation), MathF.Min(1, coarse + 1f / Segmentation))]);
        return (Point: segment.At(t), _lengths[..i].Sum() + _lengths[i] * t);
    }).MinBy(near => Vector3.DistanceSquared(point, near.Point));

    private static IEnumerable<float> Steps(float from, float to) =>
        Enumerable.Range(0, Segmentation + 1).Select(step => from + (to - from) * step / Segmentation);

    private void Shape(int i)
    {
        Vector3 from = _points[i], to = _points[i + 1], chord = to - from;
        Vector3 m1 = Tension * (chord + (i > 0 ? Bend(_points[i - 1], from, to) : Vector3.Zero));
        Vector3 m2 = Tension * (chord - (i < Count - 2 ? Bend(_points[i + 2], to, from) : Vector3.Zero));
        // These factors put the piece at from with slope m1 for t = 0, and at to with slope m2 for
        // t = 1.
        Segment segment = _segments[i] = new Segment(m1 - 2 * chord + m2, 3 * chord - 2 * m1 - m2, m1, from);
        (_tangents[i], _tangents[i + 1]) = (m1, i == Count - 2 ? m2 : _tangents[i + 1]);
        _lengths[i] = Steps(0, 1).Zip(Steps(0, 1).Skip(1), (t, next) => Vector3.Distance(segment.At(t), segment.At(next))).Sum();
    }

    /// <summary>What the point beyond one end adds to the tangent there; nothing if it lies on that end.</summary>
    private Vector3 Bend(Vector3 beyond, Vector3 end, Vector3 otherEnd)
    {
        // With Alpha 0 both weights are 1: for points at 0, 1 and 3 the bend at the middle one is
        // 1 - 1.5 = -0.5, which turns the chord of 2 into 1.5, half the way from first to third.
        float outer = MathF.Pow(Vector3.Distance(beyond, end), Alpha), inner = MathF.Pow(Vector3.Distance(end, otherEnd), Alpha);
        return outer == 0 ? Vector3.Zero : inner * ((end - beyond) / outer - (otherEnd - beyond) / (outer + inner));
    }
}
