using System.Runtime.CompilerServices;

namespace Zenthal.Core;

public sealed partial class Matrix4x4d() : MatrixD(Size, Size)
{
    private const int Size = 4;

    private InlineArray16<double> _cells;

    public Matrix4x4d(
        double x00,
        double x01,
        double x02,
        double x03,
        double x10,
        double x11,
        double x12,
        double x13,
        double x20,
        double x21,
        double x22,
        double x23,
        double x30,
        double x31,
        double x32,
        double x33
    )
        : this([x00, x01, x02, x03, x10, x11, x12, x13, x20, x21, x22, x23, x30, x31, x32, x33]) { }

    private Matrix4x4d(ReadOnlySpan<double> cells)
        : this() => cells.CopyTo(_cells);

    private Matrix4x4d(InlineArray16<double> cells)
        : this() => _cells = cells;

    public ref double X00 => ref _cells[0];
    public ref double X01 => ref _cells[1];
    public ref double X02 => ref _cells[2];
    public ref double X03 => ref _cells[3];
    public ref double X10 => ref _cells[4];
    public ref double X11 => ref _cells[5];
    public ref double X12 => ref _cells[6];
    public ref double X13 => ref _cells[7];
    public ref double X20 => ref _cells[8];
    public ref double X21 => ref _cells[9];
    public ref double X22 => ref _cells[10];
    public ref double X23 => ref _cells[11];
    public ref double X30 => ref _cells[12];
    public ref double X31 => ref _cells[13];
    public ref double X32 => ref _cells[14];
    public ref double X33 => ref _cells[15];

    public Vector4d Row0
    {
        get => Row(0);
        set
        {
            X00 = value.X;
            X01 = value.Y;
            X02 = value.Z;
            X03 = value.W;
        }
    }
    public Vector4d Row1
    {
        get => Row(1);
        set
        {
            X10 = value.X;
            X11 = value.Y;
            X12 = value.Z;
            X13 = value.W;
        }
    }
    public Vector4d Row2
    {
        get => Row(2);
        set
        {
            X20 = value.X;
            X21 = value.Y;
            X22 = value.Z;
            X23 = value.W;
        }
    }
    public Vector4d Row3
    {
        get => Row(3);
        set
        {
            X30 = value.X;
            X31 = value.Y;
            X32 = value.Z;
            X33 = value.W;
        }
    }
    public Vector4d Column0
    {
        get => Column(0);
        set
        {
            X00 = value.X;
            X10 = value.Y;
            X20 = value.Z;
            X30 = value.W;
        }
    }
    public Vector4d Column1
    {
        get => Column(1);
        set
        {
            X01 = value.X;
            X11 = value.Y;
            X21 = value.Z;
            X31 = value.W;
        }
    }
    public Vector4d Column2
    {
        get => Column(2);
        set
        {
            X02 = value.X;
            X12 = value.Y;
            X22 = value.Z;
            X32 = value.W;
        }
    }
    public Vector4d Column3
    {
        get => Column(3);
        set
        {
            X03 = value.X;
            X13 = value.Y;
            X23 = value.Z;
            X33 = value.W;
        }
    }

    public static Matrix4x4d operator +(Matrix4x4d a, Matrix4x4d b) => (Matrix4x4d)a.Add(b);

    public static Matrix4x4d operator -(Matrix4x4d a, Matrix4x4d b) => (Matrix4x4d)a.Subtract(b);

    public static Matrix4x4d operator -(Matrix4x4d a) => (Matrix4x4d)a.Negate();

    public static Matrix4x4d operator *(Matrix4x4d a, Matrix4x4d b) => (Matrix4x4d)a.Multiply(b);

    public static Matrix4x4d operator *(Matrix4x4d a, double s) => (Matrix4x4d)a.Multiply(s);

    public static Matrix4x4d operator *(double s, Matrix4x4d a) => a * s;

    public static Vector4d operator *(Vector4d v, Matrix4x4d a) => v.X * a.Row0 + v.Y * a.Row1 + v.Z * a.Row2 + v.W * a.Row3;

    public static Vector4d operator *(Matrix4x4d a, Vector4d v) => a.Column0 * v.X + a.Column1 * v.Y + a.Column2 * v.Z + a.Column3 * v.W;

    public static explicit operator Matrix4x4f(Matrix4x4d a) => (Matrix4x4f)(MatrixF)(MatrixD)a;

    public static Matrix4x4d FromRows(Vector4d row0, Vector4d row1, Vector4d row2, Vector4d row3) =>
        new()
        {
            Row0 = row0,
            Row1 = row1,
            Row2 = row2,
            Row3 = row3,
        };

    public static Matrix4x4d FromColumns(Vector4d column0, Vector4d column1, Vector4d column2, Vector4d column3) =>
        new()
        {
            Column0 = column0,
            Column1 = column1,
            Column2 = column2,
            Column3 = column3,
        };

    /// <summary>Zeros beyond the last.</summary>
    public new Vector4d Row(int r) => new(GetAt(SquareCells.CheckedRow(r), 0), GetAt(r, 1), GetAt(r, 2), GetAt(r, 3));

    public new Vector4d Column(int c) => new(GetAt(0, SquareCells.CheckedColumn(c)), GetAt(1, c), GetAt(2, c), GetAt(3, c));

    public override Matrix4x4d Clone() => new(_cells);

    public override bool Equals(object? obj) => obj is Matrix4x4d other && this == other;

    public override int GetHashCode() => CommonUtil.HashCode(Row0, Row1, Row2, Row3);

    public override void GetObjectData(IDictionary<string, object?> record)
    {
        base.GetObjectData(record);
        SquareCells.Write<double>(_cells, Size, record);
    }

    protected internal override double GetAt(int row, int column) => SquareCells.Get<double>(_cells, Size, row, column);

    protected internal override void SetAt(int row, int column, double value) => SquareCells.Set(_cells, Size, row, column, value);
}

public sealed partial class Matrix4x4f() : MatrixF(Size, Size)
{
    private const int Size = 4;

    private InlineArray16<float> _cells;

    public Matrix4x4f(
        float x00,
        float x01,
        float x02,
        float x03,
        float x10,
        float x11,
        float x12,
        float x13,
        float x20,
        float x21,
        float x22,
        float x23,
        float x30,
        float x31,
        float x32,
        float x33
    )
        : this([x00, x01, x02, x03, x10, x11, x12, x13, x20, x21, x22, x23, x30, x31, x32, x33]) { }

    private Matrix4x4f(ReadOnlySpan<float> cells)
        : this() => cells.CopyTo(_cells);

    private Matrix4x4f(InlineArray16<float> cells)
        : this() => _cells = cells;

    public ref float X00 => ref _cells[0];
    public ref float X01 => ref _cells[1];
    public ref float X02 => ref _cells[2];
    public ref float X03 => ref _cells[3];
    public ref float X10 => ref _cells[4];
    public ref float X11 => ref _cells[5];
    public ref float X12 => ref _cells[6];
    public ref float X13 => ref _cells[7];
    public ref float X20 => ref _cells[8];
    public ref float X21 => ref _cells[9];
    public ref float X22 => ref _cells[10];
    public ref float X23 => ref _cells[11];
    public ref float X30 => ref _cells[12];
    public ref float X31 => ref _cells[13];
    public ref float X32 => ref _cells[14];
    public ref float X33 => ref _cells[15];

    public Vector4 Row0
    {
        get => Row(0);
        set
        {
            X00 = value.X;
            X01 = value.Y;
            X02 = value.Z;
            X03 = value.W;
        }
    }
    public Vector4 Row1
    {
        get => Row(1);
        set
        {
            X10 = value.X;
            X11 = value.Y;
            X12 = value.Z;
            X13 = value.W;
        }
    }
    public Vector4 Row2
    {
        get => Row(2);
        set
        {
            X20 = value.X;
            X21 = value.Y;
            X22 = value.Z;
            X23 = value.W;
        }
    }
    public Vector4 Row3
    {
        get => Row(3);
        set
        {
            X30 = value.X;
            X31 = value.Y;
            X32 = value.Z;
            X33 = value.W;
        }
    }
    public Vector4 Column0
    {
        get => Column(0);
        set
        {
            X00 = value.X;
            X10 = value.Y;
            X20 = value.Z;
            X30 = value.W;
        }
    }
    public Vector4 Column1
    {
        get => Column(1);
        set
        {
            X01 = value.X;
            X11 = value.Y;
            X21 = value.Z;
            X31 = value.W;
        }
    }
    public Vector4 Column2
    {
        get => Column(2);
        set
        {
            X02 = value.X;
            X12 = value.Y;
            X22 = value.Z;
            X32 = value.W;
        }
    }
    public Vector4 Column3
    {
        get => Column(3);
        set
        {
            X03 = value.X;
            X13 = value.Y;
            X23 = value.Z;
            X33 = value.W;
        }
    }

    public static Matrix4x4f operator +(Matrix4x4f a, Matrix4x4f b) => (Matrix4x4f)a.Add(b);

    public static Matrix4x4f operator -(Matrix4x4f a, Matrix4x4f b) => (Matrix4x4f)a.Subtract(b);

    public static Matrix4x4f operator -(Matrix4x4f a) => (Matrix4x4f)a.Negate();

    public static Matrix4x4f operator *(Matrix4x4f a, Matrix4x4f b) => (Matrix4x4f)a.Multiply(b);

    public static Matrix4x4f operator *(Matrix4x4f a, float s) => (Matrix4x4f)a.Multiply(s);

    public static Matrix4x4f operator *(float s, Matrix4x4f a) => a * s;

    public static Vector4 operator *(Vector4 v, Matrix4x4f a) => v.X * a.Row0 + v.Y * a.Row1 + v.Z * a.Row2 + v.W * a.Row3;

    public static Vector4 operator *(Matrix4x4f a, Vector4 v) => a.Column0 * v.X + a.Column1 * v.Y + a.Column2 * v.Z + a.Column3 * v.W;

    public static implicit operator Matrix4x4d(Matrix4x4f a) => (Matrix4x4d)(MatrixD)(MatrixF)a;

    public static Matrix4x4f FromRows(Vector4 row0, Vector4 row1, Vector4 row2, Vector4 row3) =>
        new()
        {
            Row0 = row0,
            Row1 = row1,
            Row2 = row2,
            Row3 = row3,
        };

    public static Matrix4x4f FromColumns(Vector4 column0, Vector4 column1, Vector4 column2, Vector4 column3) =>
        new()
        {
            Column0 = column0,
            Column1 = column1,
            Column2 = column2,
            Column3 = column3,
        };

    /// <summary>Zeros beyond the last.</summary>
    public new Vector4 Row(int r) => new(GetAt(SquareCells.CheckedRow(r), 0), GetAt(r, 1), GetAt(r, 2), GetAt(r, 3));

    public new Vector4 Column(int c) => new(GetAt(0, SquareCells.CheckedColumn(c)), GetAt(1, c), GetAt(2, c), GetAt(3, c));

    public override Matrix4x4f Clone() => new(_cells);

    public override bool Equals(object? obj) => obj is Matrix4x4f other && this == other;

    public override int GetHashCode() => CommonUtil.HashCode(Row0, Row1, Row2, Row3);

    public override void GetObjectData(IDictionary<string, object?> record)
    {
        base.GetObjectData(record);
        SquareCells.Write<float>(_cells, Size, record);
    }

    protected internal override float GetAt(int row, int column) => SquareCells.Get<float>(_cells, Size, row, column);

    protected internal override void SetAt(int row, int column, float value) => SquareCells.Set(_cells, Size, row, column, value);
}
