/*
 * Gives the 4 by 4 matrix its own types in double and float, with cell, row and column access and
 * typed operators. The arithmetic stays in MatrixD and MatrixF; Parts and Vector translate between
 * four-part vectors and the arrays used there, and the operators cast the results down to the 4 by
 * 4 type. Both classes are partial, and their other halves add the transforms such as translation,
 * projection and inversion. Cells are given row by row, which those transforms rely on when they
 * pass sixteen values to the constructor.
 */
namespace Zenthal.Core;

/// <param name="cells">Row by row.</param>
public sealed partial class Matrix4x4d(params double[] cells) : MatrixD(4, 4, cells)
{
    /// <summary>
    /// Needed beside the params constructor, which would otherwise take new Matrix4x4d() as a call
    /// with no cells at all.
    /// </summary>
    public Matrix4x4d() : this(new double[16]) { }

    /// <summary>
    /// A reference to the cell, readable and writable in place. In the row by row order given to
    /// the constructor, Xrc is cell r * 4 + c, so X13 is number 1 * 4 + 3 = 7.
    /// </summary>
    public ref double X00 => ref this[0, 0];
    public ref double X01 => ref this[0, 1];
    public ref double X02 => ref this[0, 2];
    public ref double X03 => ref this[0, 3];
    public ref double X10 => ref this[1, 0];
    public ref double X11 => ref this[1, 1];
    public ref double X12 => ref this[1, 2];
    public ref double X13 => ref this[1, 3];
    public ref double X20 => ref this[2, 0];
    public ref double X21 => ref this[2, 1];
    public ref double X22 => ref this[2, 2];
    public ref double X23 => ref this[2, 3];
    public ref double X30 => ref this[3, 0];
    public ref double X31 => ref this[3, 1];
    public ref double X32 => ref this[3, 2];
    public ref double X33 => ref this[3, 3];

    /// <summary>
    /// Reading makes a new vector; writing replaces all four cells, W included. Setting Row3 to (5,
    /// 6, 7, 1) fills X30 to X33, which moves points by (5, 6, 7) in a translation matrix.
    /// </summary>
    public Vector4d Row0 { get => Row(0); set => SetRow(0, Parts(value)); }
    public Vector4d Row1 { get => Row(1); set => SetRow(1, Parts(value)); }
    public Vector4d Row2 { get => Row(2); set => SetRow(2, Parts(value)); }
    public Vector4d Row3 { get => Row(3); set => SetRow(3, Parts(value)); }
    /// <summary>
    /// A column write touches one cell in each row: Column3 goes to X03, X13, X23 and X33.
    /// </summary>
    public Vector4d Column0 { get => Column(0); set => SetColumn(0, Parts(value)); }
    public Vector4d Column1 { get => Column(1); set => SetColumn(1, Parts(value)); }
    public Vector4d Column2 { get => Column(2); set => SetColumn(2, Parts(value)); }
    public Vector4d Column3 { get => Column(3); set => SetColumn(3, Parts(value)); }

    private protected override bool IsFixed => true;

    /// <summary>
    /// Chosen by the variable's static type, since it hides the base's method: only code that sees
    /// a Matrix4x4d gets a Vector4d here.
    /// </summary>
    public new Vector4d Row(int r) => Vector(RowAt(r));
    public new Vector4d Column(int c) => Vector(ColumnAt(c));

    /// <summary>
    /// Spreads the rows one after another into sixteen cells, so the order of the arguments is the
    /// order of the rows.
    /// </summary>
    public static Matrix4x4d FromRows(Vector4d row0, Vector4d row1, Vector4d row2, Vector4d row3) =>
        new([.. Parts(row0), .. Parts(row1), .. Parts(row2), .. Parts(row3)]);

    /// <summary>
    /// Transposing turns the rows just built into columns. The cast relies on the transposed 4 by 4
    /// being a Matrix4x4d again.
    /// </summary>
    public static Matrix4x4d FromColumns(Vector4d column0, Vector4d column1, Vector4d column2, Vector4d column3) =>
        (Matrix4x4d)FromRows(column0, column1, column2, column3).Transpose();

    public static Matrix4x4d operator +(Matrix4x4d a, Matrix4x4d b) => (Matrix4x4d)a.Add(b);
    public static Matrix4x4d operator -(Matrix4x4d a, Matrix4x4d b) => (Matrix4x4d)a.Subtract(b);
    public static Matrix4x4d operator -(Matrix4x4d a) => (Matrix4x4d)a.Negate();
    /// <summary>
    /// Order matters: with points as rows, a * b applies a first and b second.
    /// </summary>
    public static Matrix4x4d operator *(Matrix4x4d a, Matrix4x4d b) => (Matrix4x4d)a.Multiply(b);
    public static Matrix4x4d operator *(Matrix4x4d a, double s) => (Matrix4x4d)a.Multiply(s);
    public static Matrix4x4d operator *(double s, Matrix4x4d a) => a * s;
    /// <summary>
    /// The row form, which fits the transforms of this class. The column form below needs a
    /// transposed transform for the same effect.
    /// </summary>
    public static Vector4d operator *(Vector4d v, Matrix4x4d a) => Vector(a.After((VectorNd)v, i => v[i]));
    public static Vector4d operator *(Matrix4x4d a, Vector4d v) => Vector(a.Before((VectorNd)v, i => v[i]));
    /// <summary>
    /// Must be asked for, as digits are lost on the way to float. The cells are converted into a
    /// fresh array, so later writes to one matrix don't reach the other.
    /// </summary>
    public static explicit operator Matrix4x4f(Matrix4x4d a) => new(Array.ConvertAll(a.Cells, cell => (float)cell));

    private static double[] Parts(Vector4d v) => [v.X, v.Y, v.Z, v.W];
    /// <summary>
    /// Reads exactly four entries in the order in which Parts writes them. A shorter array would
    /// throw.
    /// </summary>
    private static Vector4d Vector(double[] parts) => new(parts[0], parts[1], parts[2], parts[3]);
}

/// <param name="cells">Row by row.</param>
public sealed partial class Matrix4x4f(params float[] cells) : MatrixF(4, 4, cells)
{
    /// <summary>
    /// Sixteen zeros, not an identity; Identity gives that.
    /// </summary>
    public Matrix4x4f() : this(new float[16]) { }

    public ref float X00 => ref this[0, 0];
    public ref float X01 => ref this[0, 1];
    public ref float X02 => ref this[0, 2];
    public ref float X03 => ref this[0, 3];
    public ref float X10 => ref this[1, 0];
    public ref float X11 => ref this[1, 1];
    public ref float X12 => ref this[1, 2];
    public ref float X13 => ref this[1, 3];
    public ref float X20 => ref this[2, 0];
    public ref float X21 => ref this[2, 1];
    public ref float X22 => ref this[2, 2];
    public ref float X23 => ref this[2, 3];
    public ref float X30 => ref this[3, 0];
    public ref float X31 => ref this[3, 1];
    public ref float X32 => ref this[3, 2];
    public ref float X33 => ref this[3, 3];

    public Vector4 Row0 { get => Row(0); set => SetRow(0, Parts(value)); }
    public Vector4 Row1 { get => Row(1); set => SetRow(1, Parts(value)); }
    public Vector4 Row2 { get => Row(2); set => SetRow(2, Parts(value)); }
    public Vector4 Row3 { get => Row(3); set => SetRow(3, Parts(value)); }
    public Vector4 Column0 { get => Column(0); set => SetColumn(0, Parts(value)); }
    public Vector4 Column1 { get => Column(1); set => SetColumn(1, Parts(value)); }
    public Vector4 Column2 { get => Column(2); set => SetColumn(2, Parts(value)); }
    public Vector4 Column3 { get => Column(3); set => SetColumn(3, Parts(value)); }

    private protected override bool IsFixed => true;

    public new Vector4 Row(int r) => Vector(RowAt(r));
    public new Vector4 Column(int c) => Vector(ColumnAt(c));

    public static Matrix4x4f FromRows(Vector4 row0, Vector4 row1, Vector4 row2, Vector4 row3) =>
        new([.. Parts(row0), .. Parts(row1), .. Parts(row2), .. Parts(row3)]);

    /// <summary>
    /// Goes through rows and a transposition, like the double version.
    /// </summary>
    public static Matrix4x4f FromColumns(Vector4 column0, Vector4 column1, Vector4 column2, Vector4 column3) =>
        (Matrix4x4f)FromRows(column0, column1, column2, column3).Transpose();

    public static Matrix4x4f operator +(Matrix4x4f a, Matrix4x4f b) => (Matrix4x4f)a.Add(b);
    public static Matrix4x4f operator -(Matrix4x4f a, Matrix4x4f b) => (Matrix4x4f)a.Subtract(b);
    public static Matrix4x4f operator -(Matrix4x4f a) => (Matrix4x4f)a.Negate();
    public static Matrix4x4f operator *(Matrix4x4f a, Matrix4x4f b) => (Matrix4x4f)a.Multiply(b);
    public static Matrix4x4f operator *(Matrix4x4f a, float s) => (Matrix4x4f)a.Multiply(s);
    public static Matrix4x4f operator *(float s, Matrix4x4f a) => a * s;
    public static Vector4 operator *(Vector4 v, Matrix4x4f a) => Vector(a.After((VectorNf)v, i => v[i]));
    public static Vector4 operator *(Matrix4x4f a, Vector4 v) => Vector(a.Before((VectorNf)v, i => v[i]));
    /// <summary>
    /// Widening keeps each value exact, so float matrices can be passed wherever double ones are
    /// expected.
    /// </summary>
    public static implicit operator Matrix4x4d(Matrix4x4f a) => new(Array.ConvertAll(a.Cells, cell => (double)cell));

    private static float[] Parts(Vector4 v) => [v.X, v.Y, v.Z, v.W];
    private static Vector4 Vector(float[] parts) => new(parts[0], parts[1], parts[2], parts[3]);
}
