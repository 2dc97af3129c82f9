using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using Lanes = System.Runtime.Intrinsics.Vector256<float>;

namespace Marivos.Workshop;

/// <summary>A closed outline in the plane, ready for the march. Few of a hull's many sides matter to any one place.</summary>
internal sealed class Outline
{
    private const int SidesInAGroup = 6;

    /// <summary>Rounding must not hide a side that is as near as the nearest so far.</summary>
    private const float Doubt = 0.999f;

    private readonly Side[] _sides;
    private readonly Group[] _groups;

    /// <summary>From a corner, along the run to the one before it.</summary>
    private readonly record struct Side(Vector2 Corner, Vector2 Before, Vector2 Run, float PerSquaredLength);

    private readonly record struct Group(Vector2 Least, Vector2 Most, int First, int End);

    /// <param name="corners">Each as x and y.</param>
    public Outline(float[] corners)
    {
        Corners = corners;
        _sides = new Side[corners.Length / 2];
        var before = new Vector2(corners[^2], corners[^1]);
        for (int i = 0; i < _sides.Length; i++)
        {
            var corner = new Vector2(corners[2 * i], corners[2 * i + 1]);
            Vector2 run = before - corner;
            _sides[i] = new Side(corner, before, run, 1 / (run.X * run.X + run.Y * run.Y));
            before = corner;
        }
        _groups = new Group[(_sides.Length + SidesInAGroup - 1) / SidesInAGroup];
        for (int i = 0; i < _groups.Length; i++)
            _groups[i] = GroupFrom(i * SidesInAGroup);
    }

    public float[] Corners { get; }

    /// <summary>How far eight points are from it; less than nothing inside.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public Lanes Distance(Lanes x, Lanes y)
    {
        var best = Vector256.Create(1e9f);
        var sign = Lanes.Zero;
        foreach (ref readonly Group group in _groups.AsSpan())
            if (_groups.Length == 1 || Matters(group, x, y, best))
                foreach (ref readonly Side side in _sides.AsSpan(group.First, group.End - group.First))
                    Measure(side, x, y, ref best, ref sign);
        return Vector256.Sqrt(best) ^ sign;
    }

    /// <summary>Only a side that may be the nearest, or lies level with a point, can tell anything about it.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static bool Matters(in Group group, Lanes x, Lanes y, Lanes best)
    {
        Lanes below = Vector256.Create(group.Least.Y) - y;
        Lanes above = y - Vector256.Create(group.Most.Y);
        Lanes beyond = Vector256.MaxNative(below, above);
        if (!Vector256.GreaterThanAll(beyond, Lanes.Zero))
            return true;
        Lanes beside = Vector256.MaxNative(
            Vector256.MaxNative(Vector256.Create(group.Least.X) - x, x - Vector256.Create(group.Most.X)),
            Lanes.Zero
        );
        return !Vector256.GreaterThanAll((beyond * beyond + beside * beside) * Doubt, best);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static void Measure(in Side side, Lanes x, Lanes y, ref Lanes best, ref Lanes sign)
    {
        var wx = x - Vector256.Create(side.Corner.X);
        var wy = y - Vector256.Create(side.Corner.Y);
        var h = (wx * side.Run.X + wy * side.Run.Y) * side.PerSquaredLength;
        h = Vector256.MinNative(Vector256.MaxNative(h, Lanes.Zero), Lanes.One);
        var bx = wx - h * side.Run.X;
        var by = wy - h * side.Run.Y;
        best = Vector256.MinNative(best, bx * bx + by * by);
        var c1 = Vector256.GreaterThanOrEqual(y, Vector256.Create(side.Corner.Y));
        var c2 = Vector256.LessThan(y, Vector256.Create(side.Before.Y));
        var c3 = Vector256.GreaterThan(wy * side.Run.X, wx * side.Run.Y);
        sign ^= ((c1 & c2 & c3) | ~(c1 | c2 | c3)) & Vector256.Create(-0f);
    }

    private Group GroupFrom(int first)
    {
        int end = Math.Min(first + SidesInAGroup, _sides.Length);
        Vector2 least = _sides[first].Before;
        Vector2 most = least;
        for (int i = first; i < end; i++)
        {
            least = Vector2.Min(least, _sides[i].Corner);
            most = Vector2.Max(most, _sides[i].Corner);
        }
        return new Group(least, most, first, end);
    }
}
