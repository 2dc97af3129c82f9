namespace Zenthal.Core;

public readonly record struct Vector2Int(int X, int Y);

public readonly record struct Vector3Int(int X, int Y, int Z);

/// <summary>An upright box by its middle and half of its size.</summary>
public readonly record struct Bounds(Vector3 Center, Vector3 Extents)
{
    public Vector3 Min => Center - Extents;
    public Vector3 Max => Center + Extents;
}

public readonly record struct BoundsInt(Vector3Int Position, Vector3Int Size);

/// <summary>Component by component. Where a pair can't be compared, the second wins; clamping asks for the minimum first.</summary>
public static class VectorUtil
{
    public static readonly Vector2 NaN2 = Vector2.NaN;
    public static readonly Vector2 NegInf2 = Vector2.NegativeInfinity;
    public static readonly Vector2 PosInf2 = Vector2.PositiveInfinity;
    public static readonly Vector3 NaN3 = Vector3.NaN;
    public static readonly Vector3 NegInf3 = Vector3.NegativeInfinity;
    public static readonly Vector3 PosInf3 = Vector3.PositiveInfinity;

    public static Vector2 AbsComponents(Vector2 vector) => Vector2.Abs(vector);

    public static Vector2 Min(Vector2 a, Vector2 b) => Vector2.ConditionalSelect(Vector2.LessThan(a, b), a, b);

    public static Vector2 Max(Vector2 a, Vector2 b) => Vector2.ConditionalSelect(Vector2.GreaterThan(a, b), a, b);

    public static float SqrDistance(Vector2 a, Vector2 b) => Vector2.DistanceSquared(a, b);

    public static Vector2 ScaleComponents(Vector2 v, Vector2 scale) => v * scale;

    public static bool IsNaN(Vector2 vector) => float.IsNaN(vector.LengthSquared());

    public static Vector2 ClampComponents(Vector2 vector, Vector2 min, Vector2 max) =>
        Vector2.ConditionalSelect(Vector2.LessThan(vector, min), min, Min(max, vector));

    public static Vector3 AbsComponents(Vector3 vector) => Vector3.Abs(vector);

    public static Vector3 Min(Vector3 a, Vector3 b) => Vector3.ConditionalSelect(Vector3.LessThan(a, b), a, b);

    public static Vector3 Max(Vector3 a, Vector3 b) => Vector3.ConditionalSelect(Vector3.GreaterThan(a, b), a, b);

    public static float SqrDistance(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b);

    public static Vector3 ScaleComponents(Vector3 v, Vector3 scale) => v * scale;

    public static bool IsNaN(Vector3 vector) => float.IsNaN(vector.LengthSquared());

    public static Vector3 ClampComponents(Vector3 vector, Vector3 min, Vector3 max) =>
        Vector3.ConditionalSelect(Vector3.LessThan(vector, min), min, Min(max, vector));

    public static Vector4 AbsComponents(Vector4 vector) => Vector4.Abs(vector);

    public static Vector4 Min(Vector4 a, Vector4 b) => Vector4.ConditionalSelect(Vector4.LessThan(a, b), a, b);

    public static Vector4 Max(Vector4 a, Vector4 b) => Vector4.ConditionalSelect(Vector4.GreaterThan(a, b), a, b);

    public static float SqrDistance(Vector4 a, Vector4 b) => Vector4.DistanceSquared(a, b);

    public static Vector4 ClampComponents(Vector4 vector, Vector4 min, Vector4 max) =>
        Vector4.ConditionalSelect(Vector4.LessThan(vector, min), min, Min(max, vector));

    public static Vector2Int AbsComponents(Vector2Int v) => new(Abs(v.X), Abs(v.Y));

    public static Vector2Int Min(Vector2Int a, Vector2Int b) => new(Math.Min(a.X, b.X), Math.Min(a.Y, b.Y));

    public static Vector2Int Max(Vector2Int a, Vector2Int b) => new(Math.Max(a.X, b.X), Math.Max(a.Y, b.Y));

    public static Vector2Int ScaleComponents(Vector2Int v, Vector2Int scale) => new(v.X * scale.X, v.Y * scale.Y);

    public static float SqrDistance(Vector2Int a, Vector2Int b) => new Vector2(a.X - b.X, a.Y - b.Y).LengthSquared();

    public static Vector2Int ClampComponents(Vector2Int v, Vector2Int min, Vector2Int max) =>
        new(Clamp(v.X, min.X, max.X), Clamp(v.Y, min.Y, max.Y));

    public static Vector3Int AbsComponents(Vector3Int v) => new(Abs(v.X), Abs(v.Y), Abs(v.Z));

    public static Vector3Int Min(Vector3Int a, Vector3Int b) => new(Math.Min(a.X, b.X), Math.Min(a.Y, b.Y), Math.Min(a.Z, b.Z));

    public static Vector3Int Max(Vector3Int a, Vector3Int b) => new(Math.Max(a.X, b.X), Math.Max(a.Y, b.Y), Math.Max(a.Z, b.Z));

    public static Vector3Int ScaleComponents(Vector3Int v, Vector3Int scale) => new(v.X * scale.X, v.Y * scale.Y, v.Z * scale.Z);

    public static float SqrDistance(Vector3Int a, Vector3Int b) => new Vector3(a.X - b.X, a.Y - b.Y, a.Z - b.Z).LengthSquared();

    public static Vector3Int ClampComponents(Vector3Int v, Vector3Int min, Vector3Int max) =>
        new(Clamp(v.X, min.X, max.X), Clamp(v.Y, min.Y, max.Y), Clamp(v.Z, min.Z, max.Z));

    /// <summary>Its faces belong to it.</summary>
    public static bool IsInAabb(Vector3 vector, Vector3 center, Vector3 size) =>
        Vector3.LessThanOrEqualAll(center - size / 2, vector) && Vector3.LessThanOrEqualAll(vector, center + size / 2);

    public static bool IsInSphere(Vector3 vector, Vector3 center, float radius) => SqrDistance(vector, center) <= radius * radius;

    public static double PreciseDistance(Vector3 a, Vector3 b) => Vector3d.Distance(a, b);

    /// <summary>All zeros for an empty list.</summary>
    public static (Vector2 Min, Vector2 Max) Bounds(IReadOnlyList<Vector2> vectors) => Corners(vectors, Min, Max);

    public static (Vector2Int Min, Vector2Int Max) Bounds(IReadOnlyList<Vector2Int> vectors) => Corners(vectors, Min, Max);

    public static Bounds Bounds(IReadOnlyList<Vector3> vectors)
    {
        (Vector3 min, Vector3 max) = Corners(vectors, Min, Max);
        return new Bounds((min + max) / 2, (max - min) / 2);
    }

    public static BoundsInt Bounds(IReadOnlyList<Vector3Int> vectors)
    {
        (Vector3Int min, Vector3Int max) = Corners(vectors, Min, Max);
        return new BoundsInt(min, new Vector3Int(max.X - min.X, max.Y - min.Y, max.Z - min.Z));
    }

    private static (T, T) Corners<T>(IReadOnlyList<T> vectors, Func<T, T, T> min, Func<T, T, T> max)
        where T : struct
    {
        if (vectors.Count == 0)
            return default;
        T lowest = vectors[0];
        T highest = vectors[0];
        for (int i = 1; i < vectors.Count; i++)
        {
            lowest = min(lowest, vectors[i]);
            highest = max(highest, vectors[i]);
        }
        return (lowest, highest);
    }

    private static int Abs(int value) => value < 0 ? -value : value;

    private static int Clamp(int value, int min, int max) => value < min ? min : Math.Min(value, max);
}
