/*
 * Stores 3x3 matrices in double and in float as nine elements inside the object itself, without a
 * separate array. The same cells are reached by the X properties, by named rows and columns, and
 * by GetAt and SetAt, through which the arithmetic of the base class works. The operators return
 * the 3x3 type by a cast, so most of them depend on MatrixFactory answering a 3x3 request with
 * these classes. Matrix3x3d and Matrix3x3f mirror each other, and only the conversion to float
 * needs a cast.
 */
using System.Runtime.CompilerServices;

namespace Zenthal.Core;

public sealed class Matrix3x3d() : MatrixD(Size, Size)
{
    private const int Size = 3;

    /// <summary>
    /// Laid out row by row: (row, column) is cell row * 3 + column, so X12 is cell 5. The X
    /// properties and the constructor with nine arguments depend on this order.
    /// </summary>
    private InlineArray9<double> _cells;

    public Matrix3x3d(double x00, double x01, double x02, double x10, double x11, double x12, double x20, double x21, double x22)
        : this([x00, x01, x02, x10, x11, x12, x20, x21, x22]) { }

    /// <summary>
    /// The inline array becomes a span over the field, so the cells are copied into this object and
    /// nothing is shared with the source.
    /// </summary>
    private Matrix3x3d(ReadOnlySpan<double> cells)
        : this() => cells.CopyTo(_cells);

    /// <summary>
    /// A reference into the matrix: assigning to it, or to a ref local made from it, changes the
    /// cell.
    /// </summary>
    public ref double X00 => ref _cells[0];
    public ref double X01 => ref _cells[1];
    public ref double X02 => ref _cells[2];
    public ref double X10 => ref _cells[3];
    public ref double X11 => ref _cells[4];
    public ref double X12 => ref _cells[5];
    public ref double X20 => ref _cells[6];
    public ref double X21 => ref _cells[7];
    public ref double X22 => ref _cells[8];

    /// <summary>
    /// Reading builds a new vector, so a change to that does not reach the matrix; assign the whole
    /// row or use the X properties.
    /// </summary>
    public Vector3d Row0
    {
        get => Row(0);
        set
        {
            X00 = value.X;
            X01 = value.Y;
            X02 = value.Z;
        }
    }
    public Vector3d Row1
    {
        get => Row(1);
        set
        {
            X10 = value.X;
            X11 = value.Y;
            X12 = value.Z;
        }
    }
    public Vector3d Row2
    {
        get => Row(2);
        set
        {
            X20 = value.X;
            X21 = value.Y;
            X22 = value.Z;
        }
    }
    /// <summary>
    /// A column crosses the rows, so its cells lie three apart: 0, 3 and 6 here.
    /// </summary>
    public Vector3d Column0
    {
        get => Column(0);
        set
        {
            X00 = value.X;
            X10 = value.Y;
            X20 = value.Z;
        }
    }
    public Vector3d Column1
    {
        get => Column(1);
        set
        {
            X01 = value.X;
            X11 = value.Y;
            X21 = value.Z;
        }
    }
    public Vector3d Column2
    {
        get => Column(2);
        set
        {
            X02 = value.X;
            X12 = value.Y;
            X22 = value.Z;
        }
    }

    /// <summary>
    /// Add returns a MatrixD that came from MatrixFactory.ZeroD; the cast throws if that is of
    /// another class.
    /// </summary>
    public static Matrix3x3d operator +(Matrix3x3d a, Matrix3x3d b) => (Matrix3x3d)a.Add(b);

    public static Matrix3x3d operator -(Matrix3x3d a, Matrix3x3d b) => (Matrix3x3d)a.Subtract(b);

    public static Matrix3x3d operator -(Matrix3x3d a) => (Matrix3x3d)a.Negate();

    public static Matrix3x3d operator *(Matrix3x3d a, Matrix3x3d b) => (Matrix3x3d)a.Multiply(b);

    /// <summary>
    /// This cast rests on Clone instead of the factory, as Multiply scales a clone.
    /// </summary>
    public static Matrix3x3d operator *(Matrix3x3d a, double s) => (Matrix3x3d)a.Multiply(s);

    public static Matrix3x3d operator *(double s, Matrix3x3d a) => a * s;

    /// <summary>
    /// The vector is a row here, and its components weigh the rows: (1, 0, 0) gives Row0. On the
    /// right of the matrix the same vector gives Column0.
    /// </summary>
    public static Vector3d operator *(Vector3d v, Matrix3x3d a) => v.X * a.Row0 + v.Y * a.Row1 + v.Z * a.Row2;

    public static Vector3d operator *(Matrix3x3d a, Vector3d v) => a.Column0 * v.X + a.Column1 * v.Y + a.Column2 * v.Z;

    /// <summary>
    /// Going up to MatrixD first picks the conversion declared there; the last cast then only
    /// narrows the reference to the result.
    /// </summary>
    public static explicit operator Matrix3x3f(Matrix3x3d a) => (Matrix3x3f)(MatrixF)(MatrixD)a;

    public static Matrix3x3d FromRows(Vector3d row0, Vector3d row1, Vector3d row2) =>
        new()
        {
            Row0 = row0,
            Row1 = row1,
            Row2 = row2,
        };

    /// <summary>
    /// The same three vectors give the transpose of what FromRows makes of them.
    /// </summary>
    public static Matrix3x3d FromColumns(Vector3d column0, Vector3d column1, Vector3d column2) =>
        new()
        {
            Column0 = column0,
            Column1 = column1,
            Column2 = column2,
        };

    /// <summary>Zeros beyond the last.</summary>
    public new Vector3d Row(int r) => new(GetAt(SquareCells.CheckedRow(r), 0), GetAt(r, 1), GetAt(r, 2));

    /// <summary>
    /// Hides the base method, which returns IVectorD and still runs when the matrix is held as a
    /// MatrixD. Arguments are evaluated in order, so CheckedColumn sees the number before the other
    /// two reads use it.
    /// </summary>
    public new Vector3d Column(int c) => new(GetAt(0, SquareCells.CheckedColumn(c)), GetAt(1, c), GetAt(2, c));

    public override Matrix3x3d Clone() => new(_cells);

    /// <summary>
    /// Stricter than ==, which goes by size and elements and accepts another kind of matrix.
    /// </summary>
    public override bool Equals(object? obj) => obj is Matrix3x3d other && this == other;

    public override int GetHashCode() => CommonUtil.HashCode(Row0, Row1, Row2);

    public override void GetObjectData(IDictionary<string, object?> record)
    {
        base.GetObjectData(record);
        // Restore reads these cells with SquareCells.Read, provided that GeneralCells.Key is not
        // in the record.
        SquareCells.Write<double>(_cells, Size, record);
    }

    protected internal override double GetAt(int row, int column) => SquareCells.Get<double>(_cells, Size, row, column);

    protected internal override void SetAt(int row, int column, double value) => SquareCells.Set(_cells, Size, row, column, value);
}

public sealed class Matrix3x3f() : MatrixF(Size, Size)
{
    private const int Size = 3;

    private InlineArray9<float> _cells;

    public Matrix3x3f(float x00, float x01, float x02, float x10, float x11, float x12, float x20, float x21, float x22)
        : this([x00, x01, x02, x10, x11, x12, x20, x21, x22]) { }

    private Matrix3x3f(ReadOnlySpan<float> cells)
        : this() => cells.CopyTo(_cells);

    public ref float X00 => ref _cells[0];
    public ref float X01 => ref _cells[1];
    public ref float X02 => ref _cells[2];
    public ref float X10 => ref _cells[3];
    public ref float X11 => ref _cells[4];
    public ref float X12 => ref _cells[5];
    public ref float X20 => ref _cells[6];
    public ref float X21 => ref _cells[7];
    public ref float X22 => ref _cells[8];

    public Vector3 Row0
    {
        get => Row(0);
        set
        {
            X00 = value.X;
            X01 = value.Y;
            X02 = value.Z;
        }
    }
    public Vector3 Row1
    {
        get => Row(1);
        set
        {
            X10 = value.X;
            X11 = value.Y;
            X12 = value.Z;
        }
    }
    public Vector3 Row2
    {
        get => Row(2);
        set
        {
            X20 = value.X;
            X21 = value.Y;
            X22 = value.Z;
        }
    }
    public Vector3 Column0
    {
        get => Column(0);
        set
        {
            X00 = value.X;
            X10 = value.Y;
            X20 = value.Z;
        }
    }
    public Vector3 Column1
    {
        get => Column(1);
        set
        {
            X01 = value.X;
            X11 = value.Y;
            X21 = value.Z;
        }
    }
    public Vector3 Column2
    {
        get => Column(2);
        set
        {
            X02 = value.X;
            X12 = value.Y;
            X22 = value.Z;
        }
    }

    public static Matrix3x3f operator +(Matrix3x3f a, Matrix3x3f b) => (Matrix3x3f)a.Add(b);

    public static Matrix3x3f operator -(Matrix3x3f a, Matrix3x3f b) => (Matrix3x3f)a.Subtract(b);

    public static Matrix3x3f operator -(Matrix3x3f a) => (Matrix3x3f)a.Negate();

    public static Matrix3x3f operator *(Matrix3x3f a, Matrix3x3f b) => (Matrix3x3f)a.Multiply(b);

    public static Matrix3x3f operator *(Matrix3x3f a, float s) => (Matrix3x3f)a.Multiply(s);

    public static Matrix3x3f operator *(float s, Matrix3x3f a) => a * s;

    public static Vector3 operator *(Vector3 v, Matrix3x3f a) => v.X * a.Row0 + v.Y * a.Row1 + v.Z * a.Row2;

    public static Vector3 operator *(Matrix3x3f a, Vector3 v) => a.Column0 * v.X + a.Column1 * v.Y + a.Column2 * v.Z;

    /// <summary>
    /// Implicit, as no float changes its value as a double. The step to MatrixF picks the
    /// conversion declared there, which fills a new matrix.
    /// </summary>
    public static implicit operator Matrix3x3d(Matrix3x3f a) => (Matrix3x3d)(MatrixD)(MatrixF)a;

    public static Matrix3x3f FromRows(Vector3 row0, Vector3 row1, Vector3 row2) =>
        new()
        {
            Row0 = row0,
            Row1 = row1,
            Row2 = row2,
        };

    public static Matrix3x3f FromColumns(Vector3 column0, Vector3 column1, Vector3 column2) =>
        new()
        {
            Column0 = column0,
            Column1 = column1,
            Column2 = column2,
        };

    /// <summary>Zeros beyond the last.</summary>
    public new Vector3 Row(int r) => new(GetAt(SquareCells.CheckedRow(r), 0), GetAt(r, 1), GetAt(r, 2));

    public new Vector3 Column(int c) => new(GetAt(0, SquareCells.CheckedColumn(c)), GetAt(1, c), GetAt(2, c));

    /// <summary>
    /// Copies the cells, so either matrix can change without the other. The product with a number
    /// needs the Matrix3x3f that this returns.
    /// </summary>
    public override Matrix3x3f Clone() => new(_cells);

    public override bool Equals(object? obj) => obj is Matrix3x3f other && this == other;

    public override int GetHashCode() => CommonUtil.HashCode(Row0, Row1, Row2);

    public override void GetObjectData(IDictionary<string, object?> record)
    {
        base.GetObjectData(record);
        SquareCells.Write<float>(_cells, Size, record);
    }

    protected internal override float GetAt(int row, int column) => SquareCells.Get<float>(_cells, Size, row, column);

    protected internal override void SetAt(int row, int column, float value) => SquareCells.Set(_cells, Size, row, column, value);
}
