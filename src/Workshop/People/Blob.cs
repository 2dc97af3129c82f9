namespace Marivos.Workshop;

/// <summary>How a blob meets those before it: added, cut away, or all that is kept of them.</summary>
public enum Weld
{
    Add,
    Cut,
    Keep,
}

internal enum BlobShape
{
    Ball,
    Egg,
    Cone,
    Box,
    Ring,
    Disc,
}

/// <summary>One simple shape, known by how far any point is from it.</summary>
internal sealed class Blob(BlobShape shape, Vector3 at, Weld weld, Vector3 turn = default)
{
    private readonly Quaternion? _untwist = turn == default ? null : Quaternion.Conjugate(Modelling.Turning(turn));

    public BlobShape Shape => shape;
    public Weld Weld => weld;

    /// <summary>The other end of a cone.</summary>
    public Vector3 End { get; init; }
    public Vector3 Half { get; init; }
    public float Radius { get; init; }

    /// <summary>The radius at a cone's end, of a ring's tube, of an edge.</summary>
    public float Round { get; init; }

    /// <summary>Bends the sides of a disc upwards.</summary>
    public float Curl { get; init; }

    /// <summary>How wide the seam with the others is.</summary>
    public float Soft { get; set; }

    public float Distance(Vector3 point)
    {
        point -= at;
        if (shape == BlobShape.Ball)
            return point.Length() - Radius;
        if (shape == BlobShape.Cone)
        {
            Vector3 axis = End - at;
            float along = Math.Clamp(Vector3.Dot(point, axis) / MathF.Max(axis.LengthSquared(), 1e-8f), 0, 1);
            return (point - axis * along).Length() - (Radius + (Round - Radius) * along);
        }
        if (_untwist is { } untwist)
            point = Vector3.Transform(point, untwist);
        if (shape == BlobShape.Egg)
        {
            float squeezed = (point / Half).Length();
            return squeezed < 1e-4f
                ? -MathF.Min(Half.X, MathF.Min(Half.Y, Half.Z))
                : squeezed * (squeezed - 1) / (point / Half / Half).Length();
        }
        if (shape == BlobShape.Box)
        {
            Vector3 beyond = Vector3.Abs(point) - Half + new Vector3(Round);
            return Vector3.Max(beyond, Vector3.Zero).Length() + MathF.Min(MathF.Max(beyond.X, MathF.Max(beyond.Y, beyond.Z)), 0) - Round;
        }
        float outside = MathF.Sqrt(point.X * point.X + point.Z * point.Z) - Radius;
        if (shape == BlobShape.Ring)
            return new Vector2(outside, point.Y).Length() - Round;
        Vector2 rim = new Vector2(outside, MathF.Abs(point.Y - Curl * point.X * point.X) - Half.Y) + new Vector2(Round);
        return (MathF.Min(MathF.Max(rim.X, rim.Y), 0) + Vector2.Max(rim, Vector2.Zero).Length() - Round) * (Curl != 0 ? 0.75f : 1);
    }

    public (Vector3 Least, Vector3 Most) Bounds()
    {
        if (shape == BlobShape.Cone)
        {
            var thick = new Vector3(MathF.Max(Radius, Round));
            return (Vector3.Min(at, End) - thick, Vector3.Max(at, End) + thick);
        }
        Vector3 half = shape switch
        {
            BlobShape.Ring => new(Radius + Round, Round, Radius + Round),
            BlobShape.Disc => new(Radius, Half.Y + MathF.Abs(Curl) * Radius * Radius, Radius),
            _ => Half,
        };
        half = Turned(half, Modelling.Turning(turn));
        return (at - half, at + half);
    }

    /// <summary>Half the size of the upright box around a turned one.</summary>
    public static Vector3 Turned(Vector3 half, Quaternion turn) =>
        Vector3.Abs(Vector3.Transform(half * Vector3.UnitX, turn))
        + Vector3.Abs(Vector3.Transform(half * Vector3.UnitY, turn))
        + Vector3.Abs(Vector3.Transform(half * Vector3.UnitZ, turn));
}
