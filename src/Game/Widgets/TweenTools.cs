namespace Marivos;

/// <summary>Flight paths, and numbers that count.</summary>
public static class TweenTools
{
    /// <summary>A ninth of the way.</summary>
    public static Vector2 Point(Vector2 start, Vector2 end) => start + (end - start) / 9;

    public static Vector2 ControlPoint(Vector2 startPosition, Vector2 endPosition) => (startPosition + endPosition) / 2 + new Vector2(0, 5);

    /// <summary>The place at a share of a way that is drawn towards the bend.</summary>
    public static Vector2 OnArc(Vector2 start, Vector2 bend, Vector2 end, float share) =>
        Vector2.Lerp(Vector2.Lerp(start, bend, share), Vector2.Lerp(bend, end, share), share);

    /// <summary>One place more than the count, from the first point to the third, drawn towards the second.</summary>
    public static Vector2[] BezierCurveWithThree(Vector2 point1, Vector2 point2, Vector2 point3, int count)
    {
        var points = new Vector2[count + 1];
        BezierCurveWithThree(point1, point2, point3, points);
        return points;
    }

    public static void BezierCurveWithThree(Vector2 point1, Vector2 point2, Vector2 point3, Span<Vector2> points)
    {
        for (int i = 0; i < points.Length; i++)
            points[i] = OnArc(point1, point2, point3, (float)i / (points.Length - 1));
    }

    /// <summary>
    /// Flies between two pixels and is hidden on arrival. The bend <paramref name="cPoint"/> is in units of the layout, so that
    /// the arc looks the same in every window.
    /// </summary>
    public static Sequence BezierCurveWithThree(Vector2 startPos, Vector2 EndPos, Node trans, Vector2 cPoint, float dua, Action? cb = null)
    {
        trans.WorldPlace = EndPos;
        Vector2 end = trans.Place;
        trans.WorldPlace = startPos;
        Vector2[] points = BezierCurveWithThree(trans.Place, Point(trans.Place, end) + cPoint, end, 5);
        return trans
            .Animate()
            .Append(dua, trans.Curving(points[1..]), Ease.OutSine)
            .Then(() =>
            {
                cb?.Invoke();
                trans.Active = false;
            });
    }

    /// <summary>Tells each value on the way, then once more the last with true. It ends in silence with its owner.</summary>
    public static Sequence ToiL(
        this Node owner,
        int iFrom,
        int iTo,
        float fDuration,
        Action<int, bool>? callback,
        Curve? easeType = null,
        float delay = 0
    ) => Count(owner, share => (int)Math.Round(double.Lerp(iFrom, iTo, share)), iTo, fDuration, callback, easeType, delay);

    public static Sequence ToiL(
        this Node owner,
        long iFrom,
        long iTo,
        float fDuration,
        Action<long, bool>? callback,
        Curve? easeType = null,
        float delay = 0
    ) => Count(owner, share => (long)Math.Round(double.Lerp(iFrom, iTo, share)), iTo, fDuration, callback, easeType, delay);

    public static Sequence ToiL(
        this Node owner,
        float iFrom,
        float iTo,
        float fDuration,
        Action<float, bool>? callback,
        Curve? easeType = null,
        float delay = 0
    ) => Count(owner, share => float.Lerp(iFrom, iTo, share), iTo, fDuration, callback, easeType, delay);

    private static Sequence Count<T>(
        Node owner,
        Func<float, T> at,
        T last,
        float seconds,
        Action<T, bool>? tell,
        Curve? ease,
        float wait
    ) =>
        owner
            .Animate()
            .Delay(wait)
            .Append(seconds, share => tell?.Invoke(share == 1 ? last : at(share), false), ease)
            .Then(() => tell?.Invoke(last, true));
}
