namespace Marivos.Workshop;

public sealed partial class Model
{
    /// <summary>A rounded box; taper narrows the top (share of the width), bend curves it down along x.</summary>
    public Model Box(
        float x,
        float y,
        float z,
        float width,
        float height,
        float depth,
        float round,
        Material material,
        float taper = 0,
        float bend = 0
    )
    {
        float scale = Size;
        round = MathF.Min(round, MathF.Min(width, MathF.Min(height, depth)) * 0.499f);
        float up = bend * width * width / 4;
        Put(
            new()
            {
                Kind = SolidKind.Box,
                A = (width / 2 - round) * scale,
                B = (height / 2 - round) * scale,
                D = (depth / 2 - round) * scale,
                Round = round * scale,
                Taper = taper / (height / 2 * scale),
                Bend = bend / scale,
                Safe =
                    bend != 0 ? 1 / MathF.Sqrt(1 + bend * bend * width * width)
                    : taper != 0 ? 0.92f
                    : 1,
            },
            new(x, y + height / 2, z),
            new(width / 2 * (1 + MathF.Abs(taper)), height / 2 + MathF.Abs(up), depth / 2 * (1 + MathF.Abs(taper))),
            material,
            Matrix4x4.Identity
        );
        return this;
    }

    /// <summary>An upright round body; the top may have another radius.</summary>
    public Model Can(float x, float y, float z, float radius, float height, float round, Material material, float top = -1)
    {
        float scale = Size;
        if (top < 0)
            top = radius;
        round = MathF.Min(round, MathF.Min(height / 2, MathF.Min(radius, top)) * 0.98f);
        float slope = (top - radius) / height;
        Put(
            new()
            {
                Kind = SolidKind.Cylinder,
                A = ((radius + top) / 2 - round) * scale,
                B = (height / 2 - round) * scale,
                D = slope,
                Round = round * scale,
                Taper = 1 / MathF.Sqrt(1 + slope * slope) - 1,
            },
            new(x, y + height / 2, z),
            new(MathF.Max(radius, top), height / 2, MathF.Max(radius, top)),
            material,
            Matrix4x4.Identity
        );
        return this;
    }

    /// <summary>A rod with round ends between two points.</summary>
    public Model Rod(Vector3 a, Vector3 b, float r0, float r1, Material material)
    {
        float scale = Size;
        a = Vector3.Transform(a, _place);
        b = Vector3.Transform(b, _place);
        var way = b - a;
        float length = way.Length();
        if (length < 1e-5f)
        {
            way = new(0, 1e-4f, 0);
            length = 1e-4f;
        }
        Solid solid = new()
        {
            Kind = SolidKind.Capsule,
            Centre = a,
            AxisX = way,
            AxisY = way / length,
            D = 1 / (length * length),
            A = r0 * scale,
            B = (r1 - r0) * scale,
        };
        Finish(solid, (a + b) / 2, new(MathF.Max(r0, r1) * scale, length / 2, 0), material);
        return this;
    }

    public Model Rod(float x0, float y0, float z0, float x1, float y1, float z1, float radius, Material material, float r1 = -1) =>
        Rod(new(x0, y0, z0), new(x1, y1, z1), radius, r1 < 0 ? radius : r1, material);

    /// <summary>A ball or egg, placed by its middle.</summary>
    public Model Ball(float x, float y, float z, float rx, float ry, float rz, Material material, float bend = 0)
    {
        float scale = Size;
        Put(
            new()
            {
                Kind = SolidKind.Ball,
                A = rx * scale,
                B = ry * scale,
                D = rz * scale,
                Bend = bend / scale,
                Safe =
                    (bend != 0 ? 1 / MathF.Sqrt(1 + 4 * bend * bend * rx * rx) : 1)
                    * (MathF.Min(rx, MathF.Min(ry, rz)) < 0.4f * MathF.Max(rx, MathF.Max(ry, rz)) ? 0.8f : 1),
            },
            new(x, y, z),
            new(rx, ry + MathF.Abs(bend) * rx * rx, rz),
            material,
            Matrix4x4.Identity
        );
        return this;
    }

    public Model Ball(float x, float y, float z, float radius, Material material) => Ball(x, y, z, radius, radius, radius, material);

    /// <summary>A lying ring, placed by its middle.</summary>
    public Model Ring(float x, float y, float z, float radius, float thick, Material material)
    {
        float scale = Size;
        Put(
            new()
            {
                Kind = SolidKind.Ring,
                A = radius * scale,
                Round = thick * scale,
            },
            new(x, y, z),
            new(radius + thick, thick, radius + thick),
            material,
            Matrix4x4.Identity
        );
        return this;
    }

    /// <summary>An outline (x, y) in the upright plane, made thick along z.</summary>
    public Model Plate(float x, float y, float z, float thick, float round, Material material, params ReadOnlySpan<float> outline) =>
        Shape(SolidKind.Plate, x, y, z, thick, round, material, outline);

    /// <summary>An outline (radius, y) turned around the upright axis.</summary>
    public Model Lathe(float x, float y, float z, float round, Material material, params ReadOnlySpan<float> outline) =>
        Shape(SolidKind.Lathe, x, y, z, 0, round, material, outline);

    /// <summary>An outline on the ground (x, z), raised to a height; flare widens the top.</summary>
    public Model Slab(float x, float y, float z, float height, float round, Material material, ReadOnlySpan<float> outline, float flare = 0)
    {
        using (At(x, y + height / 2, z, 0, 90))
            return Shape(SolidKind.Plate, 0, 0, 0, height, round, material, outline, flare);
    }

    private Model Shape(
        SolidKind kind,
        float x,
        float y,
        float z,
        float thick,
        float round,
        Material material,
        ReadOnlySpan<float> outline,
        float flare = 0
    )
    {
        float scale = Size;
        float halfX = 0;
        float halfY = 0;
        float[] corners = new float[outline.Length];
        for (int i = 0; i < outline.Length; i += 2)
        {
            corners[i] = outline[i] * scale;
            corners[i + 1] = outline[i + 1] * scale;
            halfX = MathF.Max(halfX, MathF.Abs(outline[i]));
            halfY = MathF.Max(halfY, MathF.Abs(outline[i + 1]));
        }
        Put(
            new()
            {
                Kind = kind,
                Outline = new Outline(corners),
                D = (thick / 2 - round) * scale,
                Round = round * scale,
                Taper = flare / scale,
                Safe = flare != 0 ? 0.85f : 1,
                HalfX = halfX * scale * (1 + MathF.Abs(flare) * thick),
                HalfY = halfY * scale * (1 + MathF.Abs(flare) * thick),
            },
            new(x, y, z),
            new(
                (halfX + round) * (1 + MathF.Abs(flare) * thick),
                (halfY + round) * (1 + MathF.Abs(flare) * thick),
                kind == SolidKind.Lathe ? halfX + round : thick / 2
            ),
            material,
            Matrix4x4.Identity
        );
        return this;
    }
}
