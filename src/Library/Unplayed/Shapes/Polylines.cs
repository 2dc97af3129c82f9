/*
 * Measures and walks along straight paths, either one segment or a chain of points. Both kinds of
 * IPolyline turn a position into a point or tangent, refusing positions outside 0 to Length, and a
 * point into the nearest place on the path; PolylineUtil derives distances from that. Line has no
 * ends and so no positions, and stands apart. LinearPolyline keeps running lengths beside its
 * points, and each change to the collection must bring them up to date before the next lookup.
 */
using System.Collections.ObjectModel;

namespace Zenthal.Core;

/// <summary>A way through space. A position is a distance along it.</summary>
public interface IPolyline
{
    float Length { get; }
    Vector3 ClosestPoint(Vector3 point);
    float ClosestPosition(Vector3 point);
    Vector3 GetPoint(float position);
    Vector3 GetTangent(float position);
}

public static class PolylineUtil
{
    public static float Distance(this IPolyline polyline, Vector3 point) => MathF.Sqrt(polyline.SqrDistance(point));

    public static float SqrDistance(this IPolyline polyline, Vector3 point) => Vector3.DistanceSquared(point, polyline.ClosestPoint(point));
}

/// <summary>Without ends.</summary>
public readonly struct Line(Vector3 origin, Vector3 direction)
{
    public Vector3 Origin { get; } = origin;
    public Vector3 Direction { get; } = Math3D.Normalize(direction);

    /// <summary>
    /// Direction has length 1, so the dot product is already the distance along the line. With a
    /// zero direction the result is Origin.
    /// </summary>
    public Vector3 ClosestPoint(Vector3 point) => Origin + Direction * Vector3.Dot(point - Origin, Direction);
}

public sealed class LineSegment(Vector3 start = default, Vector3 end = default) : IPolyline
{
    public Vector3 Start { get; set; } = start;
    public Vector3 End { get; set; } = end;
    public float Length => Vector3.Distance(Start, End);

    public Vector3 ClosestPoint(Vector3 point) => Math3D.ClosestPointOnLineSegment(point, Start, End);

    public float ClosestPosition(Vector3 point) => Math.Clamp(Math3D.RelativeClosestPositionToLine(point, Start, End), 0, 1) * Length;

    public Vector3 GetPoint(float position) => Start + (End - Start) * (Checked(position) / Length);

    public Vector3 GetTangent(float position)
    {
        // Called only for its exception, since the tangent is the same everywhere.
        Checked(position);
        return (End - Start) / Length;
    }

    /// <summary>
    /// Not-a-number fails both comparisons and is refused too.
    /// </summary>
    private float Checked(float position) =>
        position >= 0 && position <= Length
            ? position
            : throw new ArgumentOutOfRangeException(
                nameof(position),
                "The position must be non-negative and less than or equal to the length."
            );
}

/// <summary>Straight from point to point. It keeps the length up to each, so a position is found by halving.</summary>
public sealed class LinearPolyline : Collection<Vector3>, IPolyline
{
    /// <summary>The square of a move too small to count.</summary>
    private const float Still = 1e-6f;

    /// <summary>
    /// Entry i is the length up to point i: points at 0, 3 and 7 on an axis give [0, 3, 7]. The
    /// leading 0 stays even without points, so Length can read the last entry. Doubles keep long
    /// sums from drifting.
    /// </summary>
    private readonly List<double> _distances = [0];

    /// <summary>
    /// The base constructor takes the list as a whole without calling InsertItem, so the lengths
    /// have to be measured here.
    /// </summary>
    public LinearPolyline(params IEnumerable<Vector3> points)
        : base([.. points]) => RecalculateLength();

    public float Length => (float)_distances[^1];

    public void RecalculateLength() => MeasureFrom(0);

    public Vector3 GetPoint(float position)
    {
        int i = SegmentAt(position);
        // Position 5 on points at 0, 3 and 7 lies (5 - 3) / 4 = 0.5 into segment 1. A lone point
        // or a segment without length would divide by zero and gives its start instead.
        return HasLength(i) ? this[i] + (this[i + 1] - this[i]) * (float)((position - _distances[i]) / LengthOf(i)) : this[i];
    }

    public Vector3 GetTangent(float position)
    {
        int i = SegmentAt(position);
        // Comes after SegmentAt so that a lone point still refuses a bad position.
        if (Count == 1)
            return Vector3.UnitZ;
        return HasLength(i) ? (this[i + 1] - this[i]) / (float)LengthOf(i) : Vector3.Zero;
    }

    public Vector3 ClosestPoint(Vector3 point) => Nearest(point).Point;

    public float ClosestPosition(Vector3 point)
    {
        (int i, Vector3 nearest) = Nearest(point);
        return (float)(_distances[i] + Vector3.Distance(nearest, this[i]));
    }

    protected override void InsertItem(int index, Vector3 item)
    {
        base.InsertItem(index, item);
        // Must follow the base call, as it reads the changed points. Entries before the index stay
        // valid.
        MeasureFrom(index);
    }

    protected override void RemoveItem(int index)
    {
        base.RemoveItem(index);
        MeasureFrom(index);
    }

    protected override void SetItem(int index, Vector3 item)
    {
        // A move of less than 0.001 isn't stored at all, so reading the point back gives the old
        // one.
        if (Vector3.DistanceSquared(this[index], item) < Still)
            return;
        base.SetItem(index, item);
        MeasureFrom(index);
    }

    protected override void ClearItems()
    {
        base.ClearItems();
        MeasureFrom(0);
    }

    private void MeasureFrom(int index)
    {
        // The first entry is always 0 and is never measured again.
        int kept = Math.Max(1, index);
        _distances.RemoveRange(kept, _distances.Count - kept);
        for (int i = kept; i < Count; i++)
            _distances.Add(_distances[i - 1] + VectorUtil.PreciseDistance(this[i - 1], this[i]));
    }

    private double LengthOf(int segment) => _distances[segment + 1] - _distances[segment];

    /// <summary>
    /// The count is checked first because LengthOf reads the entry after the segment.
    /// </summary>
    private bool HasLength(int segment) => segment + 1 < Count && LengthOf(segment) > 0;

    private void ThrowIfEmpty()
    {
        if (Count == 0)
            throw new InvalidOperationException("The polyline has no points, thus cannot get a point at a position.");
    }

    /// <summary>A joint belongs to the segment after it.</summary>
    private int SegmentAt(float position)
    {
        ThrowIfEmpty();
        // Written as a negation so that not-a-number is refused as well.
        if (!(position >= 0 && position <= Length))
            throw new ArgumentOutOfRangeException(nameof(position));
        // The last point starts no segment, so the end of the path counts to the one before it.
        // The Max keeps a lone point at 0.
        return Math.Min(CollectionUtil.BinarySearchLocation(_distances, (double)position), Math.Max(0, Count - 2));
    }

    /// <summary>Of two that are equally near, the earlier.</summary>
    private (int Segment, Vector3 Point) Nearest(Vector3 point)
    {
        ThrowIfEmpty();
        (int Segment, Vector3 Point) nearest = (0, this[0]);
        for (int i = 0; i < Count - 1; i++)
        {
            Vector3 candidate = Math3D.ClosestPointOnLineSegment(point, this[i], this[i + 1]);
            // A segment without length yields not-a-number, which is never less, so it is passed
            // over.
            if (Vector3.DistanceSquared(candidate, point) < Vector3.DistanceSquared(nearest.Point, point))
                nearest = (i, candidate);
        }
        return nearest;
    }
}
