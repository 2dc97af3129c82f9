/*
 * Adds the common 3D transforms to the 4 by 4 matrices: moving, scaling, turning, projecting,
 * looking at a target and inverting. The public methods prepare their arguments, and Transforms
 * computes the cells of rotations, projections and inverses once for both precisions. LookAt is
 * written separately in each class, and the two treat an "up" along the line of sight differently.
 * All cells are laid out for row vectors, so a layout taken from a column-vector text has to be
 * transposed first.
 */
namespace Zenthal.Core;

// Points are rows: a translation sits in the last row, and A * B applies A first. Right-handed, angles in radians.
public sealed partial class Matrix4x4d
{
    public static Matrix4x4d Identity(double scale = 1) => (Matrix4x4d)MatrixFactory.IdentityD(4, scale);
    /// <summary>
    /// The point (1, 2, 3, 1) moved by (10, 20, 30) becomes (11, 22, 33, 1). A row with 0 as its
    /// last part isn't moved, which suits directions.
    /// </summary>
    public static Matrix4x4d Translation(Vector3d by) => new(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, by.X, by.Y, by.Z, 1);
    public static Matrix4x4d Scale(Vector3d scale) => (Matrix4x4d)MatrixFactory.Diagonal([scale.X, scale.Y, scale.Z, 1]);
    public static Matrix4x4d RotationX(double theta) => Rotation(new Vector3d(1, 0, 0), theta);
    public static Matrix4x4d RotationY(double theta) => Rotation(new Vector3d(0, 1, 0), theta);
    public static Matrix4x4d RotationZ(double theta) => Rotation(new Vector3d(0, 0, 1), theta);
    /// <summary>
    /// The shared formula holds only for an axis of length 1, so the axis is normalized first.
    /// </summary>
    public static Matrix4x4d Rotation(Vector3d axis, double angle) => new(Transforms<double>.Rotation(axis.Normalized(), angle));

    public static Matrix4x4d Frustum(double left, double right, double bottom, double top, double near, double far) =>
        new(Transforms<double>.Frustum(left, right, bottom, top, near, far));

    public static Matrix4x4d Orthographic(double left, double right, double bottom, double top, double near, double far) =>
        new(Transforms<double>.Orthographic(left, right, bottom, top, near, far));

    /// <summary>
    /// Centred on the axis: a width of 8 runs from -4 to 4.
    /// </summary>
    public static Matrix4x4d Orthographic(double width, double height, double near, double far) =>
        Orthographic(-width / 2, width / 2, -height / 2, height / 2, near, far);

    /// <param name="fov">The whole angle from bottom to top.</param>
    public static Matrix4x4d Perspective(double fov, double aspect, double near, double far)
    {
        // Half the height of the view at the near plane. With fov = pi / 2 and near = 1 it is
        // tan(pi / 4) = 1, and an aspect of 2 then gives -2 to 2 across.
        double half = double.Tan(fov / 2) * near;
        return Frustum(-half * aspect, half * aspect, -half, half, near, far);
    }

    /// <summary>Looking straight along "up" it picks a side by itself.</summary>
    public static Matrix4x4d LookAt(Vector3d eye, Vector3d target, Vector3d up)
    {
        // z points from the target back to the eye, so the view looks along negative z. With "up"
        // parallel to z the cross product has no direction, which the next line catches.
        Vector3d z = (eye - target).Normalized(), x = Vector3d.Cross(up, z).Normalized();
        x = x.IsNormalized ? x : up == z ? Vector3d.Left : Vector3d.Right;
        // The order z, x keeps the axes right-handed: (0, 0, 1) cross (1, 0, 0) is (0, 1, 0).
        Vector3d y = Vector3d.Cross(z, x).Normalized();
        y = y.IsNormalized ? y : z == x ? Vector3d.Up : Vector3d.Down;
        // Moves the eye to the origin first and only then turns; the axes as columns make each new
        // coordinate a dot product with one axis. Seen from (0, 0, 5) towards the origin, the
        // origin lands at (0, 0, -5).
        return Translation(-eye) * FromColumns(x, y, z, new Vector4d(0, 0, 0, 1));
    }

    /// <summary>
    /// Inverse works on copies and answers null for a singular matrix, so this matrix stays
    /// unchanged either way.
    /// </summary>
    public Matrix4x4d Invert() =>
        new(Transforms<double>.Inverse(Cells) ?? throw new InvalidOperationException("Matrix is singular and cannot be inverted."));
}

public sealed partial class Matrix4x4f
{
    public static Matrix4x4f Identity(float scale = 1) => (Matrix4x4f)MatrixFactory.IdentityF(4, scale);
    public static Matrix4x4f Translation(Vector3 by) => new(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, by.X, by.Y, by.Z, 1);
    public static Matrix4x4f Scale(Vector3 scale) => (Matrix4x4f)MatrixFactory.Diagonal([scale.X, scale.Y, scale.Z, 1]);
    public static Matrix4x4f RotationX(float theta) => Rotation(new Vector3(1, 0, 0), theta);
    public static Matrix4x4f RotationY(float theta) => Rotation(new Vector3(0, 1, 0), theta);
    public static Matrix4x4f RotationZ(float theta) => Rotation(new Vector3(0, 0, 1), theta);
    public static Matrix4x4f Rotation(Vector3 axis, float angle) => new(Transforms<float>.Rotation(Math3D.Normalize(axis), angle));

    public static Matrix4x4f Frustum(float left, float right, float bottom, float top, float near, float far) =>
        new(Transforms<float>.Frustum(left, right, bottom, top, near, far));

    public static Matrix4x4f Orthographic(float left, float right, float bottom, float top, float near, float far) =>
        new(Transforms<float>.Orthographic(left, right, bottom, top, near, far));

    public static Matrix4x4f Orthographic(float width, float height, float near, float far) =>
        Orthographic(-width / 2, width / 2, -height / 2, height / 2, near, far);

    /// <param name="fov">The whole angle from bottom to top.</param>
    public static Matrix4x4f Perspective(float fov, float aspect, float near, float far)
    {
        // The same half height as in the double version, from the full angle.
        float half = float.Tan(fov / 2) * near;
        return Frustum(-half * aspect, half * aspect, -half, half, near, far);
    }

    /// <summary>Looking straight along "up" it has no sides.</summary>
    public static Matrix4x4f LookAt(Vector3 eye, Vector3 target, Vector3 up)
    {
        // Each axis uses the ones before it, so the order is fixed. No substitute side is chosen
        // here, so "up" must not be parallel to the line of sight.
        Vector3 z = Math3D.Normalize(eye - target), x = Math3D.Normalize(Vector3.Cross(up, z)), y = Math3D.Normalize(Vector3.Cross(z, x));
        return Translation(-eye) * FromColumns(x.AsVector4(), y.AsVector4(), z.AsVector4(), Vector4.UnitW);
    }

    public Matrix4x4f Invert() =>
        new(Transforms<float>.Inverse(Cells) ?? throw new InvalidOperationException("MatrixUtil is singular and cannot be inverted."));
}

/// <summary>The sixteen cells, for both precisions.</summary>
internal static class Transforms<T> where T : IFloatingPointIeee754<T>
{
    /// <summary>
    /// Initializers run from left to right, so Two has to come after I.
    /// </summary>
    private static readonly T O = T.Zero, I = T.One, Two = I + I;

    /// <summary>
    /// Needs an axis of length 1; the cells aren't a pure rotation otherwise.
    /// </summary>
    public static T[] Rotation(Vector3d unitAxis, T angle)
    {
        (T s, T c) = T.SinCos(angle);
        (T x, T y, T z, T k) = (T.CreateChecked(unitAxis.X), T.CreateChecked(unitAxis.Y), T.CreateChecked(unitAxis.Z), I - c);
        // Around z by a quarter turn s = 1, c = 0 and k = 1, so the first row is (0, 1, 0, 0): the
        // x axis turns to the y axis. Swapping the signs of the s terms would turn the other way.
        return
        [
            c + x * x * k, x * y * k + z * s, x * z * k - y * s, O,
            x * y * k - z * s, c + y * y * k, y * z * k + x * s, O,
            x * z * k + y * s, y * z * k - x * s, c + z * z * k, O,
            O, O, O, I,
        ];
    }

    /// <summary>
    /// The -I cell puts -z into w, and dividing by w makes far things small. Depth then runs from
    /// -1 at near to 1 at far: with near 1 and far 3, z = -3 gives (6 - 3) / 3 = 1. Two equal
    /// bounds divide by zero, which yields cells that aren't finite, not an exception.
    /// </summary>
    public static T[] Frustum(T left, T right, T bottom, T top, T near, T far)
    {
        (T wide, T high, T deep) = (I / (right - left), I / (top - bottom), I / (far - near));
        return
        [
            Two * near * wide, O, O, O,
            O, Two * near * high, O, O,
            (left + right) * wide, (bottom + top) * high, -(near + far) * deep, -I,
            O, O, -Two * near * far * deep, O,
        ];
    }

    /// <summary>
    /// Maps the box to -1 to 1 on each axis and leaves w alone, so there is no shrinking with
    /// distance. From left 0 to right 8, x = 8 gives 2 * 8 / 8 - 1 = 1.
    /// </summary>
    public static T[] Orthographic(T left, T right, T bottom, T top, T near, T far)
    {
        (T wide, T high, T deep) = (I / (right - left), I / (top - bottom), I / (far - near));
        return
        [
            Two * wide, O, O, O,
            O, Two * high, O, O,
            O, O, -Two * deep, O,
            -(left + right) * wide, -(bottom + top) * high, -(near + far) * deep, I,
        ];
    }

    /// <summary>Gauss-Jordan beside an identity, always on from the largest cell that is left. None if that is as good as 0.</summary>
    public static T[]? Inverse(T[] cells)
    {
        // Each row becomes eight cells long: its own four, then its row of the identity. Whatever
        // is done to the left half happens to the right half too.
        T[][] rows = [.. cells.Chunk(4).Select((row, r) => row.Concat(Enumerable.Range(0, 4).Select(c => c == r ? I : O)).ToArray())];
        // Holds the indexes that have had no pivot yet. The search stays within them for rows and
        // columns alike, so finished rows aren't picked again.
        for (List<int> left = [0, 1, 2, 3]; left.Count > 0;)
        {
            (int row, int at) = left.SelectMany(r => left.Select(c => (r, c))).MaxBy(cell => T.Abs(rows[cell.r][cell.c]));
            (rows[row], rows[at]) = (rows[at], rows[row]);
            // The swap has brought the pivot's row to the index of its column, so it sits on the
            // diagonal and the columns need no reordering at the end.
            T pivot = rows[at][at];
            // Written as a negated comparison so that NaN, which fails any comparison, is refused
            // along with 0.
            if (!(T.Abs(pivot) > O) || CommonUtil.Near(pivot, O))
                return null;
            // Dividing the whole row turns the pivot into 1.
            T[] unit = Array.ConvertAll(rows[at], cell => cell / pivot);
            // Clears column "at" in the other rows. New rows are built instead of writing in
            // place, because other[at] must keep its old value until the whole row is done.
            rows = [.. rows.Select((other, r) => r == at ? unit : [.. other.Select((cell, c) => cell - other[at] * unit[c])])];
            left.Remove(at);
        }
        // The left halves now form the identity, so the last four cells of each row are the
        // inverse, joined row by row.
        return [.. rows.SelectMany(row => row[4..])];
    }
}
