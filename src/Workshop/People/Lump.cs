namespace Marivos.Workshop;

/// <summary>
/// A piece of a person in one material: a chain of blobs that melt into each other, and the way it is painted. Other than the
/// shapes of furniture it can be painted point by point, which faces and cloth need. Seal it when it is complete.
/// </summary>
public sealed class Lump(Vector3 tint)
{
    private const float Endless = 1e9f;

    private (Blob Blob, Vector3 Middle, float Radius)[] _chain = [];
    private Quaternion? _tilt;
    private Vector3 _tiltedAbout;

    public Vector3 Tint { get; set; } = tint;

    /// <summary>The colour of each point, where one tint is not enough.</summary>
    public Func<Vector3, Vector3>? Paint { get; set; }

    /// <summary>Folds and strands: they turn the surface to the light without moving it.</summary>
    public Func<Vector3, float>? Bump { get; set; }

    public float Gloss { get; set; } = 0.12f;
    public float Sharp { get; set; } = 24;
    public float Skin { get; init; }
    public float Glow { get; set; }

    /// <summary>Cloth that hangs over a joint: it belongs to the upper half of a limb only.</summary>
    public bool Upper { get; set; }

    internal List<Blob> Blobs { get; } = [];
    internal Vector3 Middle { get; private set; }
    internal Vector3 Half { get; private set; }

    public Lump Ball(Vector3 at, float radius, float soft = 0, Weld weld = Weld.Add) =>
        With(
            new Blob(BlobShape.Ball, at, weld)
            {
                Radius = radius,
                Half = new Vector3(radius),
                Soft = soft,
            }
        );

    public Lump Egg(Vector3 at, Vector3 half, float soft = 0, Weld weld = Weld.Add, Vector3 turn = default) =>
        With(new Blob(BlobShape.Egg, at, weld, turn) { Half = half, Soft = soft });

    public Lump Cone(Vector3 from, Vector3 to, float radius, float endRadius, float soft = 0, Weld weld = Weld.Add) =>
        With(
            new Blob(BlobShape.Cone, from, weld)
            {
                End = to,
                Radius = radius,
                Round = endRadius,
                Soft = soft,
            }
        );

    public Lump Box(Vector3 at, Vector3 half, float round, float soft = 0, Weld weld = Weld.Add, Vector3 turn = default) =>
        With(
            new Blob(BlobShape.Box, at, weld, turn)
            {
                Half = half,
                Round = round,
                Soft = soft,
            }
        );

    public Lump Ring(Vector3 at, float radius, float thick, float soft = 0, Vector3 turn = default) =>
        With(
            new Blob(BlobShape.Ring, at, Weld.Add, turn)
            {
                Radius = radius,
                Round = thick,
                Soft = soft,
            }
        );

    public Lump Disc(
        Vector3 at,
        float radius,
        float half,
        float round,
        float soft = 0,
        Weld weld = Weld.Add,
        Vector3 turn = default,
        float curl = 0
    ) =>
        With(
            new Blob(BlobShape.Disc, at, weld, turn)
            {
                Radius = radius,
                Half = new(0, half, 0),
                Round = round,
                Soft = soft,
                Curl = curl,
            }
        );

    /// <summary>Tilts it as a whole, paint and all, in degrees around a point.</summary>
    public void Tilt(Vector3 turn, Vector3 about)
    {
        _tilt = Modelling.Turning(turn);
        _tiltedAbout = about;
    }

    public Lump Seal()
    {
        _chain = new (Blob, Vector3, float)[Blobs.Count];
        Vector3 least = new(Endless);
        Vector3 most = new(-Endless);
        for (int i = 0; i < Blobs.Count; i++)
        {
            (Vector3 from, Vector3 to) = Blobs[i].Bounds();
            _chain[i] = (Blobs[i], (from + to) / 2, (to - from).Length() / 2);
            var seam = new Vector3(Blobs[i].Soft / 4);
            if (Blobs[i].Weld == Weld.Add)
            {
                least = Vector3.Min(least, from - seam);
                most = Vector3.Max(most, to + seam);
            }
        }
        Middle = (least + most) / 2;
        Half = (most - least) / 2;
        if (_tilt is { } tilt)
        {
            Middle = Vector3.Transform(Middle - _tiltedAbout, tilt) + _tiltedAbout;
            Half = Blob.Turned(Half, tilt);
        }
        return this;
    }

    public float Distance(Vector3 point)
    {
        point = Local(point);
        float nearest = Endless;
        foreach ((Blob blob, Vector3 middle, float radius) in _chain)
        {
            float room = nearest + blob.Soft + radius;
            if (blob.Weld == Weld.Add && (room <= 0 || (point - middle).LengthSquared() > room * room))
                continue;
            float distance = blob.Weld == Weld.Cut ? -blob.Distance(point) : blob.Distance(point);
            float overlap = blob.Soft - MathF.Abs(nearest - distance);
            float seam = overlap > 0 ? overlap * overlap / (4 * blob.Soft) : 0;
            nearest = blob.Weld == Weld.Add ? MathF.Min(nearest, distance) - seam : MathF.Max(nearest, distance) + seam;
        }
        return nearest;
    }

    /// <summary>Never more than the real distance, and cheap.</summary>
    internal float AtLeast(Vector3 point) => Vector3.Max(Vector3.Abs(point - Middle) - Half, Vector3.Zero).Length();

    internal Vector3 ColourAt(Vector3 point) => Paint?.Invoke(Local(point)) ?? Tint;

    internal Vector3 NormalAt(Vector3 point)
    {
        var slope = new Vector3(1e-9f);
        foreach (Vector3 corner in (ReadOnlySpan<Vector3>)[new(1, -1, -1), new(-1, -1, 1), new(-1, 1, -1), new(1, 1, 1)])
        {
            Vector3 near = point + corner * 0.0012f;
            slope += corner * (Distance(near) + (Bump?.Invoke(Local(near)) ?? 0));
        }
        return Vector3.Normalize(slope);
    }

    private Vector3 Local(Vector3 point) =>
        _tilt is { } tilt ? Vector3.Transform(point - _tiltedAbout, Quaternion.Conjugate(tilt)) + _tiltedAbout : point;

    private Lump With(Blob blob)
    {
        Blobs.Add(blob);
        return this;
    }
}
