/*
 * Measures how far a point is from a body made of blobs that are added or cut in list order; a cut
 * carves only what stands before it. The blobs and any Tilt have to be in place before Close,
 * which works out the box in Middle and Half. AtLeast then answers from that box alone, while
 * Distance walks the whole chain.
 */
using System.Runtime.InteropServices;

namespace Marivos.Workshop;

/// <summary>A chain of blobs that melt into each other. Who only throws a shade on others is no more than this.</summary>
public abstract class Form
{
    private const float Endless = 1e9f;

    private Quaternion? _tilt;
    private Vector3 _tiltedAbout;

    internal List<Blob> Blobs { get; } = [];
    internal Vector3 Middle { get; private set; }
    internal Vector3 Half { get; private set; }

    /// <summary>Tilts it as a whole, paint and all, in degrees around a point.</summary>
    public void Tilt(Vector3 turn, Vector3 about)
    {
        _tilt = Modelling.Turning(turn);
        _tiltedAbout = about;
    }

    public float Distance(Vector3 point)
    {
        point = Local(point);
        float nearest = Endless;
        foreach (ref readonly Blob blob in CollectionsMarshal.AsSpan(Blobs))
        {
            // Beyond this distance an added blob can neither be the nearest nor blend, so it is
            // skipped; cuts are worked out every time.
            float room = nearest + blob.Soft + blob.Reach;
            if (blob.Weld == Weld.Add && (room <= 0 || (point - blob.Middle).LengthSquared() > room * room))
                continue;
            float distance = blob.Weld == Weld.Cut ? -blob.Distance(point) : blob.Distance(point);
            float overlap = blob.Soft - MathF.Abs(nearest - distance);
            // Largest where both distances are equal: Soft² / (4 * Soft) = Soft / 4, the margin by
            // which Close widens the box. With Soft at 0 there is no overlap, so nothing is
            // divided by zero.
            float seam = overlap > 0 ? overlap * overlap / (4 * blob.Soft) : 0;
            nearest = blob.Weld == Weld.Add ? MathF.Min(nearest, distance) - seam : MathF.Max(nearest, distance) + seam;
        }
        return nearest;
    }

    /// <summary>Never more than the real distance, and cheap.</summary>
    internal float AtLeast(Vector3 point) => Vector3.Max(Vector3.Abs(point - Middle) - Half, Vector3.Zero).Length();

    /// <summary>
    /// Turns the point back, which spares turning each blob forward.
    /// </summary>
    protected Vector3 Local(Vector3 point) =>
        _tilt is { } tilt ? Vector3.Transform(point - _tiltedAbout, Quaternion.Conjugate(tilt)) + _tiltedAbout : point;

    /// <summary>Measures the box around it.</summary>
    protected void Close()
    {
        Vector3 least = new(Endless);
        Vector3 most = new(-Endless);
        foreach (ref readonly Blob blob in CollectionsMarshal.AsSpan(Blobs))
        {
            if (blob.Weld != Weld.Add)
                continue;
            (Vector3 from, Vector3 to) = blob.Bounds();
            var seam = new Vector3(blob.Soft / 4);
            least = Vector3.Min(least, from - seam);
            most = Vector3.Max(most, to + seam);
        }
        Middle = (least + most) / 2;
        Half = (most - least) / 2;
        if (_tilt is { } tilt)
        {
            Middle = Vector3.Transform(Middle - _tiltedAbout, tilt) + _tiltedAbout;
            Half = Blob.Turned(Half, tilt);
        }
    }
}
