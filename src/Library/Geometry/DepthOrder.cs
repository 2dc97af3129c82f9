namespace Marivos.Library;

/// <summary>
/// Who hides whom on the slanted floor. Long things can't be sorted by their middle: a waiter may stand before a counter
/// and yet farther along than its middle. So each thing gets a rank by comparing it with all others.
/// </summary>
public sealed class DepthOrder
{
    private readonly double _step;
    private readonly List<Thing> _farToNear = [];

    private readonly record struct Thing(Vector2 Low, Vector2 High)
    {
        public bool Hides(Vector2 place) => place.X >= High.X || place.Y >= High.Y;
        public bool LiesBehind(Thing other) => other.Hides(Low) && !Hides(other.Low);
    }

    /// <param name="step">From one thing to the next; people come in between.</param>
    public DepthOrder(IEnumerable<(Vector2 Corner, Vector2 Size)> things, double step)
    {
        _step = step;
        List<Thing> left = [.. things.Select(thing => new Thing(thing.Corner, thing.Corner + thing.Size))];
        while (left.Count > 0)
        {
            // The next is one that has nothing behind it.
            int next = Math.Max(0, left.FindIndex(thing => !left.Exists(other => other.LiesBehind(thing))));
            _farToNear.Add(left[next]);
            left.RemoveAt(next);
        }
    }

    /// <summary>Of whoever stands at a place, or of whatever lies on the thing that stands there.</summary>
    public double At(Vector2 place)
    {
        int before = _farToNear.Count - 1;
        while (before >= 0 && _farToNear[before].Hides(place))
            before--;
        return (-(before + 0.5) + (place.X + place.Y) * 0.005) * _step;
    }

    public double Of(Vector2 corner) => -_farToNear.FindIndex(thing => thing.Low == corner) * _step;
}
