using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Marivos.Workshop;

/// <summary>
/// A thing made of shapes. One floor cell is 1 long, y points up, the viewer looks from +x +z.
/// Shapes are placed by the middle of their underside.
/// </summary>
public sealed partial class Model
{
    private readonly Stack<Matrix4x4> _places = new();
    private Matrix4x4 _place = Matrix4x4.Identity;
    private Joint _next = Joint.Add;
    private float _seam;
    private int _lump = -1;
    private int _lumps;
    private bool _joined;

    /// <summary>It stands on a floor, which darkens its foot and takes its shadow.</summary>
    public bool Ground { get; set; } = true;

    internal List<Solid> Solids { get; } = [];

    public static readonly Vector3 Right = Vector3.Normalize(new(1, 0, -1));
    public static readonly Vector3 Into = new(-0.7806f * 0.70711f, -0.625f, -0.7806f * 0.70711f);
    public static readonly Vector3 Up = new(-0.625f * 0.70711f, 0.7806f, -0.625f * 0.70711f);
    public static readonly Vector3 Sun = Vector3.Normalize(new(-0.36f, 1.02f, 0.52f));
    public static readonly Vector3 SunU = Vector3.Normalize(Vector3.Cross(Sun, Vector3.UnitX));
    public static readonly Vector3 SunV = Vector3.Cross(Sun, SunU);

    /// <summary>Everything inside the returned scope is moved and turned (degrees).</summary>
    public Scope At(float x, float y, float z, float yaw = 0, float pitch = 0, float roll = 0, float size = 1)
    {
        _places.Push(_place);
        const float degree = MathF.PI / 180;
        _place =
            Matrix4x4.CreateScale(size)
            * Matrix4x4.CreateFromYawPitchRoll(yaw * degree, pitch * degree, roll * degree)
            * Matrix4x4.CreateTranslation(x, y, z)
            * _place;
        return new(this, false);
    }

    /// <summary>Shapes inside the returned scope melt into one lump.</summary>
    public Scope Melt(float seam)
    {
        _places.Push(_place);
        _joined = true;
        _lump = -1;
        _seam = seam;
        return new(this, true);
    }

    public readonly struct Scope(Model model, bool melt) : IDisposable
    {
        public void Dispose()
        {
            model._place = model._places.Pop();
            if (melt)
            {
                model._joined = false;
                model._seam = 0;
            }
        }
    }

    /// <summary>The next shape is cut out of the lump instead of added.</summary>
    public Model Cut()
    {
        _next = Joint.Cut;
        return this;
    }

    /// <summary>Only what lies inside the next shape is kept of the lump.</summary>
    public Model Keep()
    {
        _next = Joint.Keep;
        return this;
    }

    private void Put(Solid solid, Vector3 centre, Vector3 half, Material material, Matrix4x4 own)
    {
        var t = own * _place;
        float size = new Vector3(t.M11, t.M12, t.M13).Length();
        solid.Centre = Vector3.Transform(centre, t);
        solid.AxisX = Vector3.Normalize(new(t.M11, t.M12, t.M13));
        solid.AxisY = Vector3.Normalize(new(t.M21, t.M22, t.M23));
        solid.AxisZ = Vector3.Normalize(new(t.M31, t.M32, t.M33));
        solid.Turned = solid.AxisX.X < 0.9999f || solid.AxisY.Y < 0.9999f;
        half *= size;
        Finish(solid, solid.Centre, half, material);
    }

    private void Finish(Solid solid, Vector3 c, Vector3 half, Material material)
    {
        solid.Material = material;
        if (solid.Safe == 0)
            solid.Safe = 1;
        if (!_joined)
        {
            solid.Join = Joint.Start;
            solid.Lump = _lumps++;
        }
        else if (_lump < 0)
        {
            solid.Join = Joint.Start;
            solid.Lump = _lump = _lumps++;
        }
        else
        {
            solid.Join = _next;
            solid.Lump = _lump;
            solid.Seam = _seam;
        }
        _next = Joint.Add;
        solid.InView = Measure(c, half, solid, Right, Up, Into);
        solid.InSun = Measure(c, half, solid, SunU, SunV, Sun);
        Solids.Add(solid);
    }

    private static Extent3 Measure(Vector3 c, Vector3 h, in Solid solid, Vector3 u, Vector3 v, Vector3 w)
    {
        float a = Span(u, h, solid);
        float b = Span(v, h, solid);
        float d = Span(w, h, solid);
        float cu = Vector3.Dot(c, u);
        float cv = Vector3.Dot(c, v);
        float cw = Vector3.Dot(c, w);
        return new()
        {
            U0 = cu - a,
            U1 = cu + a,
            V0 = cv - b,
            V1 = cv + b,
            W0 = cw - d,
            W1 = cw + d,
        };
    }

    private static float Span(Vector3 n, Vector3 h, in Solid solid) =>
        solid.Kind == SolidKind.Capsule
            ? h.X + MathF.Abs(Vector3.Dot(n, solid.AxisY)) * h.Y
            : MathF.Abs(Vector3.Dot(n, solid.AxisX)) * h.X
                + MathF.Abs(Vector3.Dot(n, solid.AxisY)) * h.Y
                + MathF.Abs(Vector3.Dot(n, solid.AxisZ)) * h.Z;

    private float Size => new Vector3(_place.M11, _place.M12, _place.M13).Length();

    /// <summary>Where the front of the scope looks now.</summary>
    public Vector3 Turned => new(_place.M31, _place.M32, _place.M33);

    /// <summary>Drops the lumps that lie before a line across the model: what is left is the back of a seat.</summary>
    public void KeepBehind(float z) => KeepBeyond(-Vector3.Normalize(Turned), -z);

    /// <summary>Drops the lumps behind such a line.</summary>
    public void KeepBefore(float z) => KeepBeyond(Vector3.Normalize(Turned), z);

    /// <summary>Drops the lumps below a height: what is left stood on a counter.</summary>
    public void KeepAbove(float y) => KeepBeyond(Vector3.UnitY, y);

    /// <summary>Makes all shapes of a colour, as far as they are there by now, of another material.</summary>
    public void Swap(string hex, Material material)
    {
        Vector3 colour = Material.Hex(hex);
        for (int i = 0; i < Solids.Count; i++)
            if (Solids[i].Material.Colour == colour)
                Solids[i] = Solids[i] with { Material = material };
    }

    private void KeepBeyond(Vector3 way, float far)
    {
        HashSet<int> kept =
        [
            .. Solids
                .GroupBy(solid => solid.Lump)
                .Where(lump => lump.Average(solid => Vector3.Dot(solid.Centre, way)) > far)
                .Select(lump => lump.Key),
        ];
        Solids.RemoveAll(solid => !kept.Contains(solid.Lump));
    }

    /// <summary>The same for models that look the same, whatever code made them.</summary>
    public string Fingerprint()
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        void Take(params ReadOnlySpan<float> numbers) => hash.AppendData(MemoryMarshal.AsBytes(numbers));
        Take(Ground ? 1 : 0);
        foreach (Solid solid in Solids)
        {
            Material material = solid.Material;
            Take((int)solid.Kind, (int)solid.Join, solid.Seam, solid.A, solid.B, solid.D, solid.Round, solid.Taper, solid.Bend);
            Take((int)material.Pattern, material.Scale, material.Gloss, material.Sharp, material.Warmth, material.Glow);
            Take(
                MemoryMarshal.Cast<Vector3, float>([solid.Centre, solid.AxisX, solid.AxisY, solid.AxisZ, material.Colour, material.Second])
            );
            Take(solid.Outline?.Corners);
        }
        return Convert.ToHexStringLower(hash.GetHashAndReset(), 0, 16);
    }
}
