/*
 * Gives the shared matrix code its two precisions, MatrixD and MatrixF, each with a general class
 * that keeps its elements in one array, row after row. The abstract classes add what needs a
 * concrete number type: products with vectors, conversion to the other precision, and Restore,
 * which reads back what GetObjectData wrote. Zero asks MatrixFactory for new matrices, so the
 * class of a result follows from its size and not from its operands.
 */
namespace Zenthal.Core;

public abstract class MatrixD : Matrix<MatrixD, double>
{
    protected MatrixD(int rows, int columns)
        : base(rows, columns) { }

    public static IVectorD operator *(IVectorD left, MatrixD right) => Vector(right.After(left));

    public static IVectorD operator *(MatrixD left, IVectorD right) => Vector(left.Before(right));

    /// <summary>
    /// Explicit, as a double may lose digits or become infinite as a float. The elements go into a
    /// new matrix.
    /// </summary>
    public static explicit operator MatrixF(MatrixD matrix) =>
        matrix.CopyTo<MatrixF, float>(MatrixFactory.ZeroF(matrix.Rows, matrix.Columns));

    /// <summary>Of the kind that wrote the record.</summary>
    public static MatrixD Restore(IDictionary<string, object?> record)
    {
        // The casts unbox, so the record must hold exactly int; a boxed long would throw.
        int rows = (int)record["rows"]!;
        int columns = (int)record["columns"]!;
        // A general matrix writes GeneralCells.Key even at 3x3 or 4x4, so the size alone does not
        // decide. At other sizes the key has to be there.
        return (rows, columns) is (3, 3) or (4, 4) && !record.ContainsKey(GeneralCells.Key)
            ? MatrixFactory.Build(rows, columns, SquareCells.Read<double>(rows, record))
            : new MatrixMxNd(rows, columns, GeneralCells.Read<double>(rows, columns, (string?)record[GeneralCells.Key]));
    }

    /// <summary>
    /// RowOf fills a new array, so the vector does not share its elements with the matrix.
    /// </summary>
    public IVectorD Row(int r) => Vector(RowOf(r));

    public IVectorD Column(int c) => Vector(ColumnOf(c));

    private protected sealed override MatrixD Zero(int rows, int columns) => MatrixFactory.ZeroD(rows, columns);

    private static IVectorD Vector(double[] values) => VectorFactory.Build(ref values);
}

/// <summary>Of any size. An array that it is given is kept, a list is copied.</summary>
public sealed class MatrixMxNd(int rows, int columns, double[] data) : MatrixD(rows, columns)
{
    private readonly double[] _cells = GeneralCells.Checked(rows, columns, data);

    public MatrixMxNd(int rows, int columns)
        : this(rows, columns, GeneralCells.Zeros<double>(rows, columns)) { }

    public MatrixMxNd(int rows, int columns, IList<double> data)
        : this(rows, columns, data?.ToArray()!) { }

    /// <summary>
    /// The ref only selects this overload; the caller's variable is not reassigned.
    /// </summary>
    public MatrixMxNd(int rows, int columns, ref double[] data)
        : this(rows, columns, data) { }

    public override void GetObjectData(IDictionary<string, object?> record)
    {
        // The base adds the rows and columns that Restore needs to read the cells. The cells are
        // handed over by columns although they are stored by rows: 1 2 3 over 4 5 6 goes as 1 4, 2
        // 5, 3 6.
        base.GetObjectData(record);
        record[GeneralCells.Key] = GeneralCells.Write(Enumerable.Range(0, Columns).Select(ColumnOf));
    }

    /// <summary>
    /// In a 2x3 matrix (1, 2) is cell 5. The column is not checked: (0, 3) leads to cell 3, which
    /// is also (1, 0).
    /// </summary>
    protected internal override double GetAt(int row, int column) => _cells[row * Columns + column];

    protected internal override void SetAt(int row, int column, double value) => _cells[row * Columns + column] = value;
}

public abstract class MatrixF : Matrix<MatrixF, float>
{
    protected MatrixF(int rows, int columns)
        : base(rows, columns) { }

    public static IVectorF operator *(IVectorF left, MatrixF right) => Vector(right.After(left));

    public static IVectorF operator *(MatrixF left, IVectorF right) => Vector(left.Before(right));

    /// <summary>
    /// Implicit, as a double holds every float exactly.
    /// </summary>
    public static implicit operator MatrixD(MatrixF matrix) =>
        matrix.CopyTo<MatrixD, double>(MatrixFactory.ZeroD(matrix.Rows, matrix.Columns));

    /// <summary>Of the kind that wrote the record.</summary>
    public static MatrixF Restore(IDictionary<string, object?> record)
    {
        int rows = (int)record["rows"]!;
        int columns = (int)record["columns"]!;
        return (rows, columns) is (3, 3) or (4, 4) && !record.ContainsKey(GeneralCells.Key)
            ? MatrixFactory.Build(rows, columns, SquareCells.Read<float>(rows, record))
            : new MatrixMxNf(rows, columns, GeneralCells.Read<float>(rows, columns, (string?)record[GeneralCells.Key]));
    }

    public IVectorF Row(int r) => Vector(RowOf(r));

    public IVectorF Column(int c) => Vector(ColumnOf(c));

    private protected sealed override MatrixF Zero(int rows, int columns) => MatrixFactory.ZeroF(rows, columns);

    private static IVectorF Vector(float[] values) => new VectorNf(ref values);
}

/// <summary>Of any size. An array that it is given is kept, a list is copied.</summary>
public sealed class MatrixMxNf(int rows, int columns, float[] data) : MatrixF(rows, columns)
{
    /// <summary>
    /// The field is fixed, but not the elements, which SetAt changes in place.
    /// </summary>
    private readonly float[] _cells = GeneralCells.Checked(rows, columns, data);

    public MatrixMxNf(int rows, int columns)
        : this(rows, columns, GeneralCells.Zeros<float>(rows, columns)) { }

    public MatrixMxNf(int rows, int columns, IList<float> data)
        : this(rows, columns, data?.ToArray()!) { }

    public MatrixMxNf(int rows, int columns, ref float[] data)
        : this(rows, columns, data) { }

    public override void GetObjectData(IDictionary<string, object?> record)
    {
        base.GetObjectData(record);
        record[GeneralCells.Key] = GeneralCells.Write(Enumerable.Range(0, Columns).Select(ColumnOf));
    }

    protected internal override float GetAt(int row, int column) => _cells[row * Columns + column];

    protected internal override void SetAt(int row, int column, float value) => _cells[row * Columns + column] = value;
}
