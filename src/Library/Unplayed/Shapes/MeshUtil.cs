namespace Zenthal.Core;

/// <param name="Triangles">Three places in the list of vertices for each.</param>
public sealed record Mesh(string Name, IReadOnlyList<Vector3> Vertices, IReadOnlyList<int> Triangles, int SubMeshCount = 1);

public static class MeshUtil
{
    /// <summary>No vertex lies before any triangle; these must be wound to face outwards.</summary>
    public static bool IsConvex(IReadOnlyList<Vector3> vertices, IReadOnlyList<int> triangles)
    {
        for (int i = 0; i < triangles.Count; i += 3)
        {
            Vector3 corner = vertices[triangles[i]];
            Vector3 normal = Math3D.TriangleNormal(corner, vertices[triangles[i + 1]], vertices[triangles[i + 2]]);
            // With a margin: rounding alone would lift a slanted face's own corners off it.
            for (int k = 0; k < vertices.Count; k++)
                if (Vector3.Dot(normal, vertices[k] - corner) > Vector3.Distance(vertices[k], corner) * 1e-5f)
                    return false;
        }
        return true;
    }

    /// <summary>It fills the upright box around it, up to this share.</summary>
    public static bool IsCuboid(IReadOnlyList<Vector3> vertices, IReadOnlyList<int> triangles, float precision)
    {
        Vector3 size = VectorUtil.Bounds(vertices).Extents * 2;
        return MathF.Abs(1 - Math3D.VolumeOfMesh(vertices, triangles) / (size.X * size.Y * size.Z)) < MathF.Abs(precision);
    }
}

public static class CameraUtil
{
    /// <summary>Where a thing of this size sits just beyond the edge of a view.</summary>
    /// <param name="camera">View times projection, as <see cref="Matrix4x4"/> makes them.</param>
    /// <param name="distance">From the near plane.</param>
    /// <param name="horizontalPosition">From 0, the left edge, to 1; the vertical one from the bottom.</param>
    public static Vector3 GetPointOutsideFrustum(
        Matrix4x4 camera,
        Vector3 size,
        float distance,
        float horizontalPosition,
        float verticalPosition
    )
    {
        float h = Math.Clamp(horizontalPosition, 0, 1);
        float v = Math.Clamp(verticalPosition, 0, 1);
        Matrix4x4.Invert(camera, out Matrix4x4 back);
        Vector3 near = OnRay(0);
        Vector3 point = near + Vector3.Normalize(OnRay(1) - near) * distance;
        Vector3 inwards = (1 - h) * Inwards(0, 1) + h * Inwards(0, -1) + (1 - v) * Inwards(1, 1) + v * Inwards(1, -1);
        return point - size.Length() / 2 * inwards;

        Vector3 OnRay(float depth)
        {
            Vector4 at = Vector4.Transform(new Vector3(h * 2 - 1, v * 2 - 1, depth), back);
            return at.AsVector3() / at.W;
        }

        Vector3 Inwards(int axis, int sign) =>
            Vector3.Normalize((Matrix4x4.Transpose(camera)[3] + sign * Matrix4x4.Transpose(camera)[axis]).AsVector3());
    }
}
