namespace Marivos.Library;

/// <summary>
/// Who hides whom on the slanted floor; the smaller depth is in front. Long things can't be sorted by their middle: a waiter
/// may stand before a counter and yet farther along than its middle. So each thing comes one step before all that reaches
/// behind it along both axes, and people come in between.
/// </summary>
public sealed class DepthOrder
{
    /// <param name="Layer">Of two that share floor, the higher is in front: a machine on its counter, a shelf before its wall.</param>
    /// <param name="Depth">Given from outside: a room on its deck.</param>
    /// <param name="Thickness">What it holds reaches so far before its own depth.</param>
    public readonly record struct Thing(CellBox Box, int Layer = 0, double? Depth = null, double Thickness = 0);

    /// <summary>Neighbours may overlap by so much of a cell and still count as apart.</summary>
    private const float Tolerance = 0.06f;

    /// <summary>No floor measures more, along and across together.</summary>
    private const double Extent = 400;

    private readonly double[] _depths;
    private readonly (Vector2 High, double Front)[] _nearToFar;

    public DepthOrder(IReadOnlyList<Thing> things, double step)
    {
        Step = step;
        _depths = new double[things.Count];
        bool[] begun = new bool[things.Count];
        for (int i = 0; i < things.Count; i++)
            Rank(i);
        _nearToFar = [.. things.Select((thing, i) => (thing.Box.High, Front: _depths[i] - thing.Thickness)).OrderBy(thing => thing.Front)];

        void Rank(int index)
        {
            // Three things can hide each other in a ring; the one that is met again gives way.
            if (begun[index])
                return;
            begun[index] = true;
            double behind = 0;
            for (int other = 0; other < things.Count && things[index].Depth == null; other++)
            {
                if (other == index || !Hides(things[index], things[other]))
                    continue;
                Rank(other);
                behind = Math.Min(behind, _depths[other] - things[other].Thickness);
            }
            _depths[index] = things[index].Depth ?? behind - step;
        }
    }

    public double Step { get; }

    /// <summary>The depth of a thing, by its place in the list.</summary>
    public double this[int thing] => _depths[thing];

    /// <summary>Of whoever stands at a place, or sits or lies on the thing there: 0.3 to 0.8 steps before what is behind.</summary>
    public double At(Vector2 cell)
    {
        double behind = 0;
        foreach ((Vector2 high, double front) in _nearToFar)
            if (cell.X < high.X && cell.Y < high.Y)
            {
                behind = front;
                break;
            }
        return behind + ((cell.X + cell.Y) / Extent - 0.75) * Step;
    }

    /// <summary>Whether the first must be drawn after the second.</summary>
    public static bool Hides(in Thing near, in Thing far)
    {
        if (!Reaches(far.Box, near.Box))
            return false;
        if (!Reaches(near.Box, far.Box))
            return true;
        if (near.Layer != far.Layer)
            return near.Layer > far.Layer;
        return near.Box.Middle.X + near.Box.Middle.Y < far.Box.Middle.X + far.Box.Middle.Y;
    }

    private static bool Reaches(in CellBox box, in CellBox behind) =>
        box.High.X - Tolerance > behind.Low.X && box.High.Y - Tolerance > behind.Low.Y;
}
