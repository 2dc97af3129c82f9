/*
 * Gives the 3 by 3 matrix its own types in double and float, on top of the general MatrixD and
 * MatrixF, which do the arithmetic. Typed vectors are unpacked by Parts before they go to the base
 * and packed again by Vector when they come back. The operators call the base's methods and cast
 * the result down to the 3 by 3 type. The two classes mirror each other, so a change in one
 * usually belongs in the other as well.
 */
namespace Zenthal.Core;

/// <param name="cells">Row by row.</param>
public sealed class Matrix3x3d(params double[] cells) : MatrixD(3, 3, cells)
{
    /// <summary>
    /// Without this constructor, new Matrix3x3d() would bind to the params one with an empty array,
    /// not with nine zeros.
    /// </summary>
    public Matrix3x3d() : this(new double[9]) { }

    /// <summary>
    /// Returns a reference, so m.X00 += 1 writes into the cell itself without a setter. The first
    /// digit is the row, the second the column.
    /// </summary>
    public ref double X00 => ref this[0, 0];
    public ref double X01 => ref this[0, 1];
    public ref double X02 => ref this[0, 2];
    public ref double X10 => ref this[1, 0];
    public ref double X11 => ref this[1, 1];
    public ref double X12 => ref this[1, 2];
    public ref double X20 => ref this[2, 0];
    public ref double X21 => ref this[2, 1];
    public ref double X22 => ref this[2, 2];

    /// <summary>
    /// The getter builds a separate vector, so changing that vector leaves the matrix alone. Assign
    /// a whole vector to write the row.
    /// </summary>
    public Vector3d Row0 { get => Row(0); set => SetRow(0, Parts(value)); }
    public Vector3d Row1 { get => Row(1); set => SetRow(1, Parts(value)); }
    public Vector3d Row2 { get => Row(2); set => SetRow(2, Parts(value)); }
    public Vector3d Column0 { get => Column(0); set => SetColumn(0, Parts(value)); }
    public Vector3d Column1 { get => Column(1); set => SetColumn(1, Parts(value)); }
    public Vector3d Column2 { get => Column(2); set => SetColumn(2, Parts(value)); }

    private protected override bool IsFixed => true;

    /// <summary>
    /// Hides the base's Row instead of overriding it: through a variable of the base type the
    /// base's version runs.
    /// </summary>
    public new Vector3d Row(int r) => Vector(RowAt(r));
    public new Vector3d Column(int c) => Vector(ColumnAt(c));

    public static Matrix3x3d FromRows(Vector3d row0, Vector3d row1, Vector3d row2) =>
        new([.. Parts(row0), .. Parts(row1), .. Parts(row2)]);

    /// <summary>
    /// Lays the columns out as rows first and then transposes, so column0 ends up in X00, X10, X20.
    /// </summary>
    public static Matrix3x3d FromColumns(Vector3d column0, Vector3d column1, Vector3d column2) =>
        (Matrix3x3d)FromRows(column0, column1, column2).Transpose();

    /// <summary>
    /// The cast needs a result that is a Matrix3x3d at run time. MatrixFactory.Build picks that
    /// kind for 3 by 3, and another kind would throw InvalidCastException.
    /// </summary>
    public static Matrix3x3d operator +(Matrix3x3d a, Matrix3x3d b) => (Matrix3x3d)a.Add(b);
    public static Matrix3x3d operator -(Matrix3x3d a, Matrix3x3d b) => (Matrix3x3d)a.Subtract(b);
    public static Matrix3x3d operator -(Matrix3x3d a) => (Matrix3x3d)a.Negate();
    public static Matrix3x3d operator *(Matrix3x3d a, Matrix3x3d b) => (Matrix3x3d)a.Multiply(b);
    public static Matrix3x3d operator *(Matrix3x3d a, double s) => (Matrix3x3d)a.Multiply(s);
    public static Matrix3x3d operator *(double s, Matrix3x3d a) => a * s;
    public static Vector3d operator *(Vector3d v, Matrix3x3d a) => Vector(a.After((VectorNd)v, i => v[i]));
    public static Vector3d operator *(Matrix3x3d a, Vector3d v) => Vector(a.Before((VectorNd)v, i => v[i]));
    /// <summary>
    /// Explicit because narrowing loses digits, and a value beyond the range of float becomes
    /// infinity. ConvertAll fills a new array, so the two matrices share no cells.
    /// </summary>
    public static explicit operator Matrix3x3f(Matrix3x3d a) => new(Array.ConvertAll(a.Cells, cell => (float)cell));

    private static double[] Parts(Vector3d v) => [v.X, v.Y, v.Z];
    private static Vector3d Vector(double[] parts) => new(parts[0], parts[1], parts[2]);
}

/// <param name="cells">Row by row.</param>
public sealed class Matrix3x3f(params float[] cells) : MatrixF(3, 3, cells)
{
    public Matrix3x3f() : this(new float[9]) { }

    public ref float X00 => ref this[0, 0];
    public ref float X01 => ref this[0, 1];
    public ref float X02 => ref this[0, 2];
    public ref float X10 => ref this[1, 0];
    public ref float X11 => ref this[1, 1];
    public ref float X12 => ref this[1, 2];
    public ref float X20 => ref this[2, 0];
    public ref float X21 => ref this[2, 1];
    public ref float X22 => ref this[2, 2];

    public Vector3 Row0 { get => Row(0); set => SetRow(0, Parts(value)); }
    public Vector3 Row1 { get => Row(1); set => SetRow(1, Parts(value)); }
    public Vector3 Row2 { get => Row(2); set => SetRow(2, Parts(value)); }
    public Vector3 Column0 { get => Column(0); set => SetColumn(0, Parts(value)); }
    public Vector3 Column1 { get => Column(1); set => SetColumn(1, Parts(value)); }
    public Vector3 Column2 { get => Column(2); set => SetColumn(2, Parts(value)); }

    private protected override bool IsFixed => true;

    public new Vector3 Row(int r) => Vector(RowAt(r));
    public new Vector3 Column(int c) => Vector(ColumnAt(c));

    public static Matrix3x3f FromRows(Vector3 row0, Vector3 row1, Vector3 row2) =>
        new([.. Parts(row0), .. Parts(row1), .. Parts(row2)]);

    /// <summary>
    /// The same detour as in the double class: rows first, then transposed.
    /// </summary>
    public static Matrix3x3f FromColumns(Vector3 column0, Vector3 column1, Vector3 column2) =>
        (Matrix3x3f)FromRows(column0, column1, column2).Transpose();

    public static Matrix3x3f operator +(Matrix3x3f a, Matrix3x3f b) => (Matrix3x3f)a.Add(b);
    public static Matrix3x3f operator -(Matrix3x3f a, Matrix3x3f b) => (Matrix3x3f)a.Subtract(b);
    public static Matrix3x3f operator -(Matrix3x3f a) => (Matrix3x3f)a.Negate();
    public static Matrix3x3f operator *(Matrix3x3f a, Matrix3x3f b) => (Matrix3x3f)a.Multiply(b);
    public static Matrix3x3f operator *(Matrix3x3f a, float s) => (Matrix3x3f)a.Multiply(s);
    public static Matrix3x3f operator *(float s, Matrix3x3f a) => a * s;
    /// <summary>
    /// The vector on the left is taken as a row, the one on the right in the next operator as a
    /// column, so the two generally give different results.
    /// </summary>
    public static Vector3 operator *(Vector3 v, Matrix3x3f a) => Vector(a.After((VectorNf)v, i => v[i]));
    public static Vector3 operator *(Matrix3x3f a, Vector3 v) => Vector(a.Before((VectorNf)v, i => v[i]));
    /// <summary>
    /// Implicit because a double holds any float value exactly.
    /// </summary>
    public static implicit operator Matrix3x3d(Matrix3x3f a) => new(Array.ConvertAll(a.Cells, cell => (double)cell));

    private static float[] Parts(Vector3 v) => [v.X, v.Y, v.Z];
    private static Vector3 Vector(float[] parts) => new(parts[0], parts[1], parts[2]);
}
