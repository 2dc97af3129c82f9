/*
 * Turns a row of points into cubic segments and answers questions by distance along the curve:
 * point, tangent, curvature and nearest place. The Segments getter fills _segments, _lengths and
 * _tangents together through Shape, so it has to be read before the other two are used. Find turns
 * a distance into a segment and its parameter, and Nearest goes the other way. Moving a point
 * reshapes the segments around it at once, whereas a new Alpha or Tension drops them all until the
 * next reading. Nothing is locked, and even reading can write these fields.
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

        /// <summary>
        /// The cross product of slope and second derivative over the cubed speed. Where the slope
        /// is zero this is 0 / 0, not-a-number.
        /// </summary>
        public float Curvature(float t) => Vector3.Cross(Slope(t), 6 * t * a + 2 * b).Length() / MathF.Pow(Slope(t).Length(), 3);
    }

    private readonly Vector3[] _points = [.. points];
    /// <summary>
    /// Empty means not worked out yet, or fewer than two points.
    /// </summary>
    private Segment[] _segments = [];
    private float[] _lengths = [];
    private Vector3[] _tangents = [];
    private float? _length;

    public float Alpha
    {
        get;
        set => Change(ref field, value);
    } = alpha;
    public float Tension
    {
        get;
        set => Change(ref field, value);
    } = tension;
    public int Count => _points.Length;

    /// <summary>As last worked out, like <see cref="Tangents"/>.</summary>
    public IReadOnlyList<float> SegmentLengths => _lengths;
    public IReadOnlyList<Vector3> Tangents => _tangents;
    public float Length => _length ??= Segments is [] ? 0 : _lengths.Sum();

    public Vector3 this[int index]
    {
        // The cast turns a negative index into a huge one, so one comparison covers both ends.
        get => _points[(uint)index < Count ? index : throw new ArgumentOutOfRangeException(nameof(index))];
        set
        {
            if (CommonUtil.Approximately(Vector3.DistanceSquared(this[index], value), 0))
                return;
            _points[index] = value;
            _length = null;
            // Shape(i) reads points i - 1 to i + 2, so a move touches segments index - 2 to index
            // + 1: with 6 points, moving point 3 redoes segments 1 to 4. Before the first build
            // the array is empty and the loop does nothing.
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
            _segments = new Segment[Count - 1];
            _lengths = new float[Count - 1];
            _tangents = new Vector3[Count];
            for (int i = 0; i < Count - 1; i++)
                Shape(i);
            return _segments;
        }
    }

    /// <summary>Beyond an end, that end.</summary>
    public Vector3 GetPoint(float position)
    {
        if (Count < 2 || position >= Length)
            return _points.LastOrDefault();
        (Segment segment, float t) = Find(position);
        return segment.At(t);
    }

    /// <summary>Not of length 1.</summary>
    public Vector3 GetTangent(float position)
    {
        if (Count < 2)
            return Vector3.UnitZ;
        (Segment segment, float t) = Find(position);
        return segment.Slope(t);
    }

    public float GetCurvature(float position)
    {
        if (Count < 2)
            return float.NaN;
        (Segment segment, float t) = Find(position);
        return segment.Curvature(t);
    }

    public Vector3 ClosestPoint(Vector3 point) =>
        Count switch
        {
            0 => throw new InvalidOperationException("The catmull rom spline needs at least one point to determine the closest point."),
            1 => _points[0],
            _ => Nearest(point).Point,
        };

    public float ClosestPosition(Vector3 point) => Count < 2 ? 0 : Nearest(point).Position;

    /// <summary>Tries even steps between two parameters. One of them replaces the best so far only if it is nearer.</summary>
    private static float Search(Segment segment, Vector3 point, float from, float to, float best)
    {
        float least = Vector3.DistanceSquared(point, segment.At(best));
        for (int step = 0; step <= Segmentation; step++)
        {
            float t = from + (to - from) * step / Segmentation;
            float distance = Vector3.DistanceSquared(point, segment.At(t));
            if (distance < least)
            {
                best = t;
                least = distance;
            }
        }
        return best;
    }

    private static float Measure(Segment segment)
    {
        float length = 0;
        // step is a float so that step / Segmentation keeps its fraction; two integers would lose
        // it.
        for (float step = 0; step < Segmentation; step++)
            length += Vector3.Distance(segment.At(step / Segmentation), segment.At((step + 1) / Segmentation));
        return length;
    }

    private void Change(ref float setting, float value)
    {
        if (!CommonUtil.Approximately(setting, value))
        {
            setting = value;
            _segments = [];
            _length = null;
        }
    }

    /// <summary>
    /// Needs at least one segment, so callers deal with fewer than two points first. With lengths 4
    /// and 6, position 7 leaves 3 for the second segment and t = 0.5. A negative position gives t =
    /// 0 on the first segment, and a segment without length gives 0 instead of a division by zero.
    /// </summary>
    private (Segment Segment, float T) Find(float position)
    {
        Segment[] segments = Segments;
        int i = 0;
        while (i < segments.Length - 1 && position > _lengths[i])
            position -= _lengths[i++];
        return (segments[i], _lengths[i] > 0 ? Math.Clamp(position / _lengths[i], 0, 1) : 0);
    }

    /// <summary>Each segment is searched whole, and then more finely one step to either side of the best.</summary>
    private (Vector3 Point, float Position) Nearest(Vector3 point)
    {
        const float Step = 1f / Segmentation;
        (Vector3 Point, float Position) nearest = (_points[0], 0);
        float passed = 0;
        // Reading Segments in the condition makes _segments and _lengths ready for the body.
        for (int i = 0; i < Segments.Length; passed += _lengths[i++])
        {
            float coarse = Search(_segments[i], point, 0, 1, 0);
            // A coarse hit at 0.35 is refined from 0.3 to 0.4 in steps of 0.005. Passing coarse as
            // the best so far means this search can't end farther away.
            float t = Search(_segments[i], point, MathF.Max(0, coarse - Step), MathF.Min(1, coarse + Step), coarse);
            if (Vector3.DistanceSquared(point, _segments[i].At(t)) < Vector3.DistanceSquared(point, nearest.Point))
                nearest = (_segments[i].At(t), passed + _lengths[i] * t);
        }
        return nearest;
    }

    private void Shape(int i)
    {
        bool isFirst = i == 0;
        bool isLast = i == Count - 2;
        Vector3 from = _points[i];
        Vector3 to = _points[i + 1];
        Vector3 chord = to - from;
        // The first segment has no point before it and the last none after it, so there the chord
        // alone gives the direction.
        Vector3 leaving = Tension * (isFirst ? chord : chord + Bend(_points[i - 1], from, to));
        // Subtracted because Bend looks back from the far end here, so its vectors point against
        // the curve.
        Vector3 arriving = Tension * (isLast ? chord : chord - Bend(_points[i + 2], to, from));
        // These coefficients make At(0) = from and At(1) = to, with the slopes leaving and
        // arriving there.
        _segments[i] = new Segment(leaving - 2 * chord + arriving, 3 * chord - 2 * leaving - arriving, leaving, from);
        _lengths[i] = Measure(_segments[i]);
        _tangents[i] = leaving;
        // No segment starts at the last point, so its tangent has to be stored here.
        if (isLast)
            _tangents[i + 1] = arriving;
    }

    /// <summary>What the point beyond one end adds to the tangent there; nothing if it lies on that end.</summary>
    private Vector3 Bend(Vector3 beyond, Vector3 end, Vector3 otherEnd)
    {
        // With Alpha 0 both powers are 1: for places 0, 2 and 6 on a line, the bend at 2 is 2 - 6
        // / 2 = -1. Added to the chord of 4 it gives 3, half the way from 0 to 6.
        float outer = MathF.Pow(Vector3.Distance(beyond, end), Alpha);
        float inner = MathF.Pow(Vector3.Distance(end, otherEnd), Alpha);
        return outer == 0 ? Vector3.Zero : inner * ((end - beyond) / outer - (otherEnd - beyond) / (outer + inner));
    }
}
