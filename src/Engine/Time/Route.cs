/*
 * Turns a share of a path's whole length into a place on it, from a list of points and the
 * distance walked to each. Laying a path or moving its start refills the distances through
 * Measure, and At reads both lists, so a route must be laid before it is asked. It needs at least
 * one place.
 */
using System.Runtime.InteropServices;

namespace Marivos.Engine;

/// <summary>A way through places, walked at an even pace. One that is kept and laid anew allocates nothing.</summary>
public sealed class Route
{
    private const int SamplesBetweenPoints = 10;

    private readonly List<Vector2> _points = [];
    private readonly List<float> _reached = [];

    public void Lay(ReadOnlySpan<Vector2> places)
    {
        _points.Clear();
        _points.AddRange(places);
        Measure();
    }

    /// <summary>A Catmull-Rom curve through all of them.</summary>
    public void LaySmoothly(ReadOnlySpan<Vector2> places)
    {
        _points.Clear();
        _points.EnsureCapacity((places.Length - 1) * SamplesBetweenPoints + 1);
        for (int part = 0; part < places.Length - 1; part++)
        {
            Vector2 b = places[part];
            Vector2 c = places[part + 1];
            // An end has no outer neighbour, so one is mirrored: places 0 and 4 give -4 as the one
            // before.
            Vector2 a = part > 0 ? places[part - 1] : 2 * b - c;
            Vector2 d = part + 2 < places.Length ? places[part + 2] : 2 * c - b;
            // A part leaves out its end, where the next one begins: three places give 2 * 10 + 1 =
            // 21 points.
            for (int sample = 0; sample < SamplesBetweenPoints; sample++)
            {
                float t = sample / (float)SamplesBetweenPoints;
                _points.Add(b + t / 2 * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a))));
            }
        }
        _points.Add(places[^1]);
        Measure();
    }

    public void BeginAt(Vector2 place)
    {
        _points[0] = place;
        Measure();
    }

    /// <summary>
    /// With distances 0, 4 and 10, a share of 0.7 is 7: passed is 1, and the place lies (7 - 4) /
    /// 6, half way to the next point. After LaySmoothly, passed counts samples, not places.
    /// </summary>
    public Vector2 At(float share, out int passed)
    {
        float way = Math.Clamp(share, 0, 1) * _reached[^1];
        // The strict comparison steps over parts without length, which would divide by zero.
        for (passed = 0; passed < _points.Count - 1; passed++)
            if (way < _reached[passed + 1])
            {
                float beyond = (way - _reached[passed]) / (_reached[passed + 1] - _reached[passed]);
                return Vector2.Lerp(_points[passed], _points[passed + 1], beyond);
            }
        return _points[^1];
    }

    private void Measure()
    {
        CollectionsMarshal.SetCount(_reached, _points.Count);
        _reached[0] = 0;
        for (int i = 1; i < _points.Count; i++)
            _reached[i] = _reached[i - 1] + Vector2.Distance(_points[i - 1], _points[i]);
    }
}
