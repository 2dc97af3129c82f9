using static System.Numerics.Vector3;

namespace Zenthal.Core;

// Whole lists of points: closed rings in one plane, and open lines.
public static partial class Math3D
{
    /// <summary>In degrees: a straight corner may seem to turn back by so much through rounding.</summary>
    private const float StraightEnough = 0.05f;

    public static float PlanarPolygonArea(IReadOnlyList<Vector3> v) => new Ring(v).DoubleArea().Length() / 2;

    /// <summary>By its area: a vote among the corners goes wrong where half of them point inwards.</summary>
    public static Vector3 PlanarPolygonNormal(IReadOnlyList<Vector3> v, bool isConvex = false) =>
        isConvex && v.Count >= 3 ? TriangleNormal(v[0], v[1], v[2]) : Normalize(new Ring(v).DoubleArea());

    /// <summary>The mean over its corners. It points the other way than <see cref="PlanarPolygonNormal"/>.</summary>
    public static Vector3 ExactAveragedPolygonNormal(IReadOnlyList<Vector3> v)
    {
        if (v.Count < 3)
            return Zero;
        var ring = new Ring(v);
        Vector3 sum = Zero;
        for (int i = 0; i < ring.Count; i++)
            sum -= TriangleNormal(ring[i - 1], ring[i], ring[i + 1]);
        return sum / ring.Count;
    }

    /// <summary>It turns the same way at every corner, and round only once.</summary>
    public static bool IsPolygonConvex(IReadOnlyList<Vector3> polygon) => IsConvex(new Ring(polygon));

    public static bool IsPolygonConvex(IReadOnlyList<Vector3> vertices, IReadOnlyList<int> indices) =>
        IsConvex(new Ring(vertices, indices));

    public static void TranslatePoints(IList<Vector3> points, Vector3 offset)
    {
        for (int i = 0; i < points.Count; i++)
            points[i] += offset;
    }

    /// <summary>The first of each pair is the place; the second travels along.</summary>
    public static float PolylineLength(IReadOnlyList<(Vector3, Vector3)> polyline)
    {
        float length = 0;
        for (int i = 1; i < polyline.Count; i++)
            length += Distance(polyline[i - 1].Item1, polyline[i].Item1);
        return length;
    }

    /// <summary>The piece of this length that begins so far along, or as much of it as there is.</summary>
    public static (Vector3, Vector3)[] PolylineSegment(IReadOnlyList<(Vector3, Vector3)> polyline, float start, float size)
    {
        if (start < 0)
            throw new ArgumentOutOfRangeException(nameof(start), "Start cannot be negative.");
        if (size < 0)
            return [];
        List<(Vector3, Vector3)> piece = [];
        float passed = 0;
        for (int i = 1; i < polyline.Count; i++)
        {
            float length = Distance(polyline[i - 1].Item1, polyline[i].Item1);
            float from = start - passed;
            float to = start + size - passed;
            passed += length;
            if (from > length)
                continue;
            if (piece is [])
                piece.Add(Between(polyline[i - 1], polyline[i], from / length));
            piece.Add(Between(polyline[i - 1], polyline[i], to / length));
            if (to <= length)
                break;
        }
        return [.. piece];
    }

    private static (Vector3, Vector3) Between((Vector3, Vector3) from, (Vector3, Vector3) to, float share) =>
        share < 1 ? (Lerp(from.Item1, to.Item1, share), Lerp(from.Item2, to.Item2, share)) : to;

    private static bool IsConvex(Ring ring)
    {
        if (ring.Count < 3)
            throw new ArgumentException("A polygon cannot have less than 3 vertices.");
        Vector3 normal = ring.DoubleArea();
        float turned = 0;
        for (int i = 0; i < ring.Count; i++)
        {
            float turn = 180 - InnerAngle(ring[i - 1], ring[i], ring[i + 1], normal);
            if (turn < -StraightEnough)
                return false;
            turned += turn;
        }
        return normal != Zero && MathF.Round(turned / 360) == 1;
    }

    /// <summary>Points that go round: after the last comes the first again.</summary>
    private readonly struct Ring(IReadOnlyList<Vector3> points, IReadOnlyList<int>? chosen = null)
    {
        public int Count => chosen?.Count ?? points.Count;
        public Vector3 this[int index] => points[chosen?[CommonUtil.Mod(index, Count)] ?? CommonUtil.Mod(index, Count)];

        /// <summary>Along its normal.</summary>
        public Vector3 DoubleArea()
        {
            Vector3 sum = Zero;
            for (int i = 1; i < Count - 1; i++)
                sum += Cross(this[i] - this[0], this[i + 1] - this[0]);
            return sum;
        }
    }
}
