/*
 * Closes the generic matrix over double and float and adds what needs the concrete type: products
 * with vectors, conversion between the precisions and restoring from a record. Each abstract class
 * supplies Zero, from which the base takes its new results, and wraps the base's arrays as
 * vectors. The two halves mirror each other, so a change to one usually belongs in the other too.
 */
namespace Zenthal.Core;

public abstract class MatrixD : Matrix<MatrixD, double>
{
    private protected MatrixD(int rows, int columns, double[] data) : base(rows, columns, data) { }

    /// <summary>
    /// An index outside the matrix gives a vector of zeros, not an exception, as RowOf and ColumnOf
    /// do.
    /// </summary>
    public IVectorD Row(int r) => Vector(RowOf(r));
    public IVectorD Column(int c) => Vector(ColumnOf(c));

    /// <summary>
    /// The vector counts as a row here and as a column in the operator below. The lambda runs only
    /// after After has checked for null and for the dimension.
    /// </summary>
    public static IVectorD operator *(IVectorD left, MatrixD right) => Vector(right.After(left, i => left[i]));
    public static IVectorD operator *(MatrixD left, IVectorD right) => Vector(left.Before(right, i => right[i]));

    /// <summary>
    /// Explicit because precision can be lost; the way back from float is implicit.
    /// </summary>
    public static explicit operator MatrixF(MatrixD matrix) =>
        MatrixFactory.Build(matrix.Rows, matrix.Columns, Array.ConvertAll(matrix.Cells, cell => (float)cell));

    public static MatrixD Restore(IDictionary<string, object?> record)
    {
        (int rows, int columns, double[] cells) = Read(record);
        // Only matrices that aren't fixed write "data", so its presence keeps a 3 by 3 of the
        // general kind from coming back as a fixed one.
        return record.ContainsKey("data") ? new MatrixMxNd(rows, columns, cells) : MatrixFactory.Build(rows, columns, cells);
    }

    private protected override MatrixD Zero(int rows, int columns) => MatrixFactory.ZeroD(rows, columns);

    private static IVectorD Vector(double[] values) => VectorFactory.Build(ref values);
}

/// <summary>Of any size. An array that it is given is kept, a list is copied.</summary>
public sealed class MatrixMxNd(int rows, int columns, double[] data) : MatrixD(rows, columns, data)
{
    /// <summary>
    /// Clamping lets a negative count reach the base constructor, which names the bad argument; the
    /// array allocation would otherwise fail first.
    /// </summary>
    public MatrixMxNd(int rows, int columns) : this(rows, columns, new double[Math.Max(0, rows) * Math.Max(0, columns)]) { }
    /// <summary>
    /// A null list is passed on as null, for the base constructor to refuse.
    /// </summary>
    public MatrixMxNd(int rows, int columns, IList<double> data) : this(rows, columns, data?.ToArray()!) { }
}

public abstract class MatrixF : Matrix<MatrixF, float>
{
    private protected MatrixF(int rows, int columns, float[] data) : base(rows, columns, data) { }

    public IVectorF Row(int r) => Vector(RowOf(r));
    public IVectorF Column(int c) => Vector(ColumnOf(c));

    public static IVectorF operator *(IVectorF left, MatrixF right) => Vector(right.After(left, i => left[i]));
    public static IVectorF operator *(MatrixF left, IVectorF right) => Vector(left.Before(right, i => right[i]));

    public static implicit operator MatrixD(MatrixF matrix) =>
        MatrixFactory.Build(matrix.Rows, matrix.Columns, Array.ConvertAll(matrix.Cells, cell => (double)cell));

    public static MatrixF Restore(IDictionary<string, object?> record)
    {
        (int rows, int columns, float[] cells) = Read(record);
        return record.ContainsKey("data") ? new MatrixMxNf(rows, columns, cells) : MatrixFactory.Build(rows, columns, cells);
    }

    private protected override MatrixF Zero(int rows, int columns) => MatrixFactory.ZeroF(rows, columns);

    /// <summary>
    /// Unlike the double version, this doesn't go through VectorFactory: the result is a VectorNf
    /// whatever its length.
    /// </summary>
    private static IVectorF Vector(float[] values) => new VectorNf(ref values);
}

/// <summary>Of any size. An array that it is given is kept, a list is copied.</summary>
public sealed class MatrixMxNf(int rows, int columns, float[] data) : MatrixF(rows, columns, data)
{
    public MatrixMxNf(int rows, int columns) : this(rows, columns, new float[Math.Max(0, rows) * Math.Max(0, columns)]) { }
    public MatrixMxNf(int rows, int columns, IList<float> data) : this(rows, columns, data?.ToArray()!) { }
}
