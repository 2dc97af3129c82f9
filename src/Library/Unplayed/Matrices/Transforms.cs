using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Zenthal.Core;

// Points are rows: a translation sits in the last row, and A * B applies A first. Right-handed, angles in radians.
// Projections put the near plane at depth -1 and the far one at 1; the runtime's own begin at 0.
public sealed partial class Matrix4x4d
{
    public static Matrix4x4d Identity(double scale = 1) =>
        new()
        {
            X00 = scale,
            X11 = scale,
            X22 = scale,
            X33 = scale,
        };

    public static Matrix4x4d Scale(Vector3d scale) =>
        new()
        {
            X00 = scale.X,
            X11 = scale.Y,
            X22 = scale.Z,
            X33 = 1,
        };

    public static Matrix4x4d RotationX(double theta) => Turning(from: 1, to: 2, theta);

    public static Matrix4x4d RotationY(double theta) => Turning(from: 2, to: 0, theta);

    public static Matrix4x4d RotationZ(double theta) => Turning(from: 0, to: 1, theta);

    public static Matrix4x4d Translation(Vector3d translation) =>
        new()
        {
            X00 = 1,
            X11 = 1,
            X22 = 1,
            Row3 = new Vector4d(translation.X, translation.Y, translation.Z, 1),
        };

    public static Matrix4x4d Rotation(Vector3d axis, double angle)
    {
        Vector3d unit = axis.Normalized();
        return new Matrix4x4d(Transforms<double>.Rotation(unit.X, unit.Y, unit.Z, angle));
    }

    public static Matrix4x4d Frustum(double left, double right, double bottom, double top, double near, double far) =>
        new(Transforms<double>.Frustum(left, right, bottom, top, near, far));

    public static Matrix4x4d Orthographic(double left, double right, double bottom, double top, double near, double far) =>
        new(Transforms<double>.Orthographic(left, right, bottom, top, near, far));

    public static Matrix4x4d Orthographic(double width, double height, double near, double far) =>
        Orthographic(-width / 2, width / 2, -height / 2, height / 2, near, far);

    /// <param name="fov">The whole angle from bottom to top.</param>
    public static Matrix4x4d Perspective(double fov, double aspect, double near, double far)
    {
        double half = double.Tan(fov / 2) * near;
        return Frustum(-half * aspect, half * aspect, -half, half, near, far);
    }

    /// <summary>Looking straight along "up" it picks a side by itself.</summary>
    public static Matrix4x4d LookAt(Vector3d eye, Vector3d target, Vector3d up)
    {
        Vector3d z = (eye - target).Normalized();
        Vector3d x = Vector3d.Cross(up, z).Normalized();
        if (!x.IsNormalized)
            x = up == z ? Vector3d.Left : Vector3d.Right;
        Vector3d y = Vector3d.Cross(z, x).Normalized();
        if (!y.IsNormalized)
            y = z == x ? Vector3d.Up : Vector3d.Down;
        return Translation(-eye) * FromColumns(x, y, z, new Vector4d(0, 0, 0, 1));
    }

    public Matrix4x4d Invert()
    {
        Matrix4x4d inverse = Clone();
        return Transforms<double>.TryInvert(inverse._cells)
            ? inverse
            : throw new InvalidOperationException("Matrix is singular and cannot be inverted.");
    }

    /// <summary>One axis towards another; the third stays exactly as it is.</summary>
    private static Matrix4x4d Turning(int from, int to, double angle)
    {
        (double sin, double cos) = double.SinCos(angle);
        Matrix4x4d turn = Identity();
        turn[from, from] = cos;
        turn[from, to] = sin;
        turn[to, from] = -sin;
        turn[to, to] = cos;
        return turn;
    }
}

public sealed partial class Matrix4x4f
{
    public static Matrix4x4f Identity(float scale = 1) => Of(Matrix4x4.Identity * scale);

    public static Matrix4x4f Scale(Vector3 scale) => Of(Matrix4x4.CreateScale(scale));

    public static Matrix4x4f RotationX(float theta) => Of(Matrix4x4.CreateRotationX(theta));

    public static Matrix4x4f RotationY(float theta) => Of(Matrix4x4.CreateRotationY(theta));

    public static Matrix4x4f RotationZ(float theta) => Of(Matrix4x4.CreateRotationZ(theta));

    public static Matrix4x4f Translation(Vector3 translation) => Of(Matrix4x4.CreateTranslation(translation));

    public static Matrix4x4f Rotation(Vector3 axis, float angle)
    {
        Vector3 unit = Math3D.Normalize(axis);
        return new Matrix4x4f(Transforms<float>.Rotation(unit.X, unit.Y, unit.Z, angle));
    }

    public static Matrix4x4f Frustum(float left, float right, float bottom, float top, float near, float far) =>
        new(Transforms<float>.Frustum(left, right, bottom, top, near, far));

    public static Matrix4x4f Orthographic(float left, float right, float bottom, float top, float near, float far) =>
        new(Transforms<float>.Orthographic(left, right, bottom, top, near, far));

    public static Matrix4x4f Orthographic(float width, float height, float near, float far) =>
        Orthographic(-width / 2, width / 2, -height / 2, height / 2, near, far);

    /// <param name="fov">The whole angle from bottom to top.</param>
    public static Matrix4x4f Perspective(float fov, float aspect, float near, float far)
    {
        float half = float.Tan(fov / 2) * near;
        return Frustum(-half * aspect, half * aspect, -half, half, near, far);
    }

    /// <summary>Looking straight along "up" it has no sides.</summary>
    public static Matrix4x4f LookAt(Vector3 eye, Vector3 target, Vector3 up)
    {
        Vector3 z = Math3D.Normalize(eye - target);
        Vector3 x = Math3D.Normalize(Vector3.Cross(up, z));
        Vector3 y = Math3D.Normalize(Vector3.Cross(z, x));
        return Translation(-eye) * FromColumns(x.AsVector4(), y.AsVector4(), z.AsVector4(), Vector4.UnitW);
    }

    public Matrix4x4f Invert()
    {
        Matrix4x4f inverse = Clone();
        return Transforms<float>.TryInvert(inverse._cells)
            ? inverse
            : throw new InvalidOperationException("MatrixUtil is singular and cannot be inverted.");
    }

    private static Matrix4x4f Of(Matrix4x4 matrix) => new(MemoryMarshal.Cast<Matrix4x4, float>([matrix]));
}

/// <summary>The sixteen cells, row by row, for both precisions.</summary>
file static class Transforms<T>
    where T : struct, IFloatingPointIeee754<T>
{
    private const int Size = 4;

    private static readonly T Zero = T.Zero;
    private static readonly T One = T.One;
    private static readonly T Two = One + One;

    /// <summary>About an axis of length 1.</summary>
    public static InlineArray16<T> Rotation(T x, T y, T z, T angle)
    {
        (T sin, T cos) = T.SinCos(angle);
        T rest = One - cos;
        return Cells(
            cos + x * x * rest,
            x * y * rest + z * sin,
            x * z * rest - y * sin,
            Zero,
            x * y * rest - z * sin,
            cos + y * y * rest,
            y * z * rest + x * sin,
            Zero,
            x * z * rest + y * sin,
            y * z * rest - x * sin,
            cos + z * z * rest,
            Zero,
            Zero,
            Zero,
            Zero,
            One
        );
    }

    public static InlineArray16<T> Frustum(T left, T right, T bottom, T top, T near, T far)
    {
        T perWidth = One / (right - left);
        T perHeight = One / (top - bottom);
        T perDepth = One / (far - near);
        return Cells(
            Two * near * perWidth,
            Zero,
            Zero,
            Zero,
            Zero,
            Two * near * perHeight,
            Zero,
            Zero,
            (left + right) * perWidth,
            (bottom + top) * perHeight,
            -(near + far) * perDepth,
            -One,
            Zero,
            Zero,
            -Two * near * far * perDepth,
            Zero
        );
    }

    public static InlineArray16<T> Orthographic(T left, T right, T bottom, T top, T near, T far)
    {
        T perWidth = One / (right - left);
        T perHeight = One / (top - bottom);
        T perDepth = One / (far - near);
        return Cells(
            Two * perWidth,
            Zero,
            Zero,
            Zero,
            Zero,
            Two * perHeight,
            Zero,
            Zero,
            Zero,
            Zero,
            -Two * perDepth,
            Zero,
            -(left + right) * perWidth,
            -(bottom + top) * perHeight,
            -(near + far) * perDepth,
            One
        );
    }

    /// <summary>Gauss-Jordan in place, always on from the largest cell that is left. False if that is as good as 0.</summary>
    public static bool TryInvert(Span<T> cells)
    {
        Span<bool> done = stackalloc bool[Size];
        Span<(int Row, int Column)> pivots = stackalloc (int, int)[Size];
        for (int pass = 0; pass < Size; pass++)
        {
            if (Largest(cells, done) is not (int row, int column) || CommonUtil.Near(cells[row * Size + column], Zero))
                return false;
            pivots[pass] = (row, column);
            done[column] = true;
            for (int c = 0; c < Size; c++)
                CommonUtil.Swap(ref cells[row * Size + c], ref cells[column * Size + c]);
            Eliminate(cells, column);
        }
        // Rows that were exchanged in the matrix are exchanged columns in its inverse.
        for (int pass = Size - 1; pass >= 0; pass--)
        for (int r = 0; r < Size; r++)
            CommonUtil.Swap(ref cells[r * Size + pivots[pass].Row], ref cells[r * Size + pivots[pass].Column]);
        return true;
    }

    private static (int Row, int Column)? Largest(ReadOnlySpan<T> cells, ReadOnlySpan<bool> done)
    {
        (int, int)? place = null;
        T largest = Zero;
        for (int i = 0; i < cells.Length; i++)
            if (!done[i / Size] && !done[i % Size] && T.Abs(cells[i]) > largest)
            {
                place = (i / Size, i % Size);
                largest = T.Abs(cells[i]);
            }
        return place;
    }

    /// <summary>Clears the column of a pivot on the diagonal. The inverse grows in the cells that this sets free.</summary>
    private static void Eliminate(Span<T> cells, int pivot)
    {
        Span<T> pivotRow = cells.Slice(pivot * Size, Size);
        T reciprocal = One / pivotRow[pivot];
        pivotRow[pivot] = One;
        foreach (ref T cell in pivotRow)
            cell *= reciprocal;
        for (int r = 0; r < Size; r++)
        {
            if (r == pivot)
                continue;
            Span<T> row = cells.Slice(r * Size, Size);
            T factor = row[pivot];
            row[pivot] = Zero;
            for (int c = 0; c < Size; c++)
                row[c] -= factor * pivotRow[c];
        }
    }

    private static InlineArray16<T> Cells(params ReadOnlySpan<T> values)
    {
        InlineArray16<T> cells = default;
        values.CopyTo(cells);
        return cells;
    }
}
