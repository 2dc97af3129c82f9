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

/// <summary>One simple shape, known by how far any point is from it. All of it are numbers without gaps, so its bytes tell all of it.</summary>
internal readonly struct Blob(BlobShape shape, Vector3 at, Weld weld, Vector3 turn = default)
{
    private readonly Vector3 _at = at;
    private readonly Vector3 _turn = turn;
    private readonly Quaternion _untwist = turn == default ? default : Quaternion.Conjugate(Modelling.Turning(turn));

    public BlobShape Shape { get; } = shape;
    public Weld Weld { get; } = weld;

    /// <summary>The other end of a cone.</summary>
    public Vector3 End { get; init; }
    public Vector3 Half { get; init; }
    public float Radius { get; init; }

    /// <summary>The radius at a cone's end, of a ring's tube, of an edge.</summary>
    public float Round { get; init; }

    /// <summary>Bends the sides of a disc upwards.</summary>
    public float Curl { get; init; }

    /// <summary>How wide the seam with the others is.</summary>
    public float Soft { get; init; }

    /// <summary>Around this point and so far it may reach: from elsewhere it need not be measured.</summary>
    public Vector3 Middle { get; private init; }
    public float Reach { get; private init; }

    public Blob Measured()
    {
        (Vector3 least, Vector3 most) = Bounds();
        return this with { Middle = (least + most) / 2, Reach = (most - least).Length() / 2 };
    }

    public float Distance(Vector3 point)
    {
        point -= _at;
        if (Shape == BlobShape.Ball)
            return point.Length() - Radius;
        if (Shape == BlobShape.Cone)
        {
            Vector3 axis = End - _at;
            float along = Math.Clamp(Vector3.Dot(point, axis) / MathF.Max(axis.LengthSquared(), 1e-8f), 0, 1);
            return (point - axis * along).Length() - (Radius + (Round - Radius) * along);
        }
        if (_turn != default)
            point = Vector3.Transform(point, _untwist);
        if (Shape == BlobShape.Egg)
        {
            float squeezed = (point / Half).Length();
            return squeezed < 1e-4f
                ? -MathF.Min(Half.X, MathF.Min(Half.Y, Half.Z))
                : squeezed * (squeezed - 1) / (point / Half / Half).Length();
        }
        if (Shape == BlobShape.Box)
        {
            Vector3 beyond = Vector3.Abs(point) - Half + new Vector3(Round);
            return Vector3.Max(beyond, Vector3.Zero).Length() + MathF.Min(MathF.Max(beyond.X, MathF.Max(beyond.Y, beyond.Z)), 0) - Round;
        }
        float outside = MathF.Sqrt(point.X * point.X + point.Z * point.Z) - Radius;
        if (Shape == BlobShape.Ring)
            return new Vector2(outside, point.Y).Length() - Round;
        Vector2 rim = new Vector2(outside, MathF.Abs(point.Y - Curl * point.X * point.X) - Half.Y) + new Vector2(Round);
        return (MathF.Min(MathF.Max(rim.X, rim.Y), 0) + Vector2.Max(rim, Vector2.Zero).Length() - Round) * (Curl != 0 ? 0.75f : 1);
    }

    public (Vector3 Least, Vector3 Most) Bounds()
    {
        if (Shape == BlobShape.Cone)
        {
            var thick = new Vector3(MathF.Max(Radius, Round));
            return (Vector3.Min(_at, End) - thick, Vector3.Max(_at, End) + thick);
        }
        Vector3 half = Shape switch
        {
            BlobShape.Ring => new(Radius + Round, Round, Radius + Round),
            BlobShape.Disc => new(Radius, Half.Y + MathF.Abs(Curl) * Radius * Radius, Radius),
            _ => Half,
        };
        half = Turned(half, Modelling.Turning(_turn));
        return (_at - half, _at + half);
    }

    /// <summary>Half the size of the upright box around a turned one.</summary>
    public static Vector3 Turned(Vector3 half, Quaternion turn) =>
        Vector3.Abs(Vector3.Transform(half * Vector3.UnitX, turn))
        + Vector3.Abs(Vector3.Transform(half * Vector3.UnitY, turn))
        + Vector3.Abs(Vector3.Transform(half * Vector3.UnitZ, turn));
}
