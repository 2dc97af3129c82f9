namespace Marivos.Workshop;

/// <summary>
/// A piece of a person in one material: its form, and the way it is painted. Other than the shapes of furniture it can be painted point
/// by point, which faces and cloth need. Seal it when it is complete.
/// </summary>
public sealed class Lump(Vector3 tint) : Form
{
    public Vector3 Tint { get; set; } = tint;

    /// <summary>The colour of each point, where one tint is not enough. It may hold nothing but values: see <see cref="Likeness"/>.</summary>
    public Func<Vector3, Vector3>? Paint { get; set; }

    /// <summary>Folds and strands: they turn the surface to the light without moving it.</summary>
    public Func<Vector3, float>? Bump { get; set; }

    public float Gloss { get; set; } = 0.12f;
    public float Sharp { get; set; } = 24;
    public float Skin { get; init; }
    public float Glow { get; set; }

    /// <summary>Cloth that hangs over a joint: it belongs to the upper half of a limb only.</summary>
    public bool Upper { get; set; }

    /// <summary>What sits at the end of a limb, and so belongs to its lower half only.</summary>
    public bool Lower { get; set; }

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

    public Lump Seal()
    {
        Close();
        return this;
    }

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

    private Lump With(Blob blob)
    {
        Blobs.Add(blob.Measured());
        return this;
    }
}
