namespace Zenthal.Core;

/// <summary>The one place that picks a matrix's kind from its size. Data comes row by row and is copied.</summary>
public static class MatrixFactory
{
    public static MatrixD ZeroD(int rows, int columns) => GetD(RowCount(rows), ColumnCount(columns));

    public static MatrixD OneD(int rows, int columns, double scale = 1) => Filled(ZeroD(rows, columns), (_, _) => scale);

    public static MatrixD IdentityD(int size, double scale = 1) => Filled(GetD(Side(size), size), (r, c) => r == c ? scale : 0);

    public static MatrixD Diagonal(double[] diagonalElements) => FromDiagonal(GetD, diagonalElements);

    public static MatrixD Build(int rows, int columns, IList<double> data) => FromList(GetD, rows, columns, data);

    public static MatrixD Build(double[,] data) => FromTable(GetD, data);

    public static MatrixD Build(int columnAmount, double[]?[] rows) => FromRows(GetD, columnAmount, rows);

    public static MatrixF ZeroF(int rows, int columns) => GetF(RowCount(rows), ColumnCount(columns));

    public static MatrixF OneF(int rows, int columns, float scale = 1) => Filled(ZeroF(rows, columns), (_, _) => scale);

    public static MatrixF IdentityF(int size, float scale = 1) => Filled(GetF(Side(size), size), (r, c) => r == c ? scale : 0);

    public static MatrixF Diagonal(float[] diagonalElements) => FromDiagonal(GetF, diagonalElements);

    public static MatrixF Build(int rows, int columns, IList<float> data) => FromList(GetF, rows, columns, data);

    public static MatrixF Build(float[,] data) => FromTable(GetF, data);

    public static MatrixF Build(int columnAmount, float[]?[] rows) => FromRows(GetF, columnAmount, rows);

    private static MatrixD GetD(int rows, int columns) =>
        (rows, columns) switch
        {
            (3, 3) => new Matrix3x3d(),
            (4, 4) => new Matrix4x4d(),
            _ => new MatrixMxNd(rows, columns),
        };

    private static MatrixF GetF(int rows, int columns) =>
        (rows, columns) switch
        {
            (3, 3) => new Matrix3x3f(),
            (4, 4) => new Matrix4x4f(),
            _ => new MatrixMxNf(rows, columns),
        };

    private static int RowCount(int rows) =>
        rows >= 1 ? rows : throw new ArgumentOutOfRangeException(nameof(rows), rows, "At least one row is required.");

    private static int ColumnCount(int columns) =>
        columns >= 1 ? columns : throw new ArgumentOutOfRangeException(nameof(columns), columns, "At least one column is required.");

    private static int Side(int size) =>
        size >= 1 ? size : throw new ArgumentOutOfRangeException(nameof(size), size, "The size must be at least 1.");

    private static TMatrix FromDiagonal<TMatrix, T>(Func<int, int, TMatrix> make, T[] diagonalElements)
        where TMatrix : Matrix<TMatrix, T>
        where T : struct, IFloatingPointIeee754<T>
    {
        ArgumentNullException.ThrowIfNull(diagonalElements);
        if (diagonalElements is [])
            throw new ArgumentOutOfRangeException(nameof(diagonalElements), 0, "The diagonal elements need at least one value.");
        return Filled(make(diagonalElements.Length, diagonalElements.Length), (r, c) => r == c ? diagonalElements[r] : T.Zero);
    }

    private static TMatrix FromList<TMatrix, T>(Func<int, int, TMatrix> make, int rows, int columns, IList<T> data)
        where TMatrix : Matrix<TMatrix, T>
        where T : struct, IFloatingPointIeee754<T>
    {
        ArgumentNullException.ThrowIfNull(data);
        long required = (long)rows * columns;
        if (data.Count != required)
            throw new ArgumentOutOfRangeException(
                nameof(data),
                $"Rows:{rows}, Columns:{columns}, Data amount:{data.Count}, Required amount:{required}",
                "The data doesn't match the dimension of the matrix.."
            );
        return Filled(make(rows, columns), (r, c) => data[r * columns + c]);
    }

    private static TMatrix FromTable<TMatrix, T>(Func<int, int, TMatrix> make, T[,] data)
        where TMatrix : Matrix<TMatrix, T>
        where T : struct, IFloatingPointIeee754<T>
    {
        ArgumentNullException.ThrowIfNull(data);
        return Filled(make(data.GetLength(0), data.GetLength(1)), (r, c) => data[r, c]);
    }

    /// <summary>What a row lacks, or a row that is missing, is zero.</summary>
    private static TMatrix FromRows<TMatrix, T>(Func<int, int, TMatrix> make, int columns, T[]?[] rows)
        where TMatrix : Matrix<TMatrix, T>
        where T : struct, IFloatingPointIeee754<T>
    {
        ArgumentNullException.ThrowIfNull(rows);
        TMatrix matrix = make(rows.Length, columns);
        if (Array.Find(rows, row => row?.Length > columns) is { } tooLong)
            throw new ArgumentOutOfRangeException(
                nameof(rows),
                $"Columns:{columns}, Row length:{tooLong.Length}",
                "No row can be longer than the provided column amount."
            );
        return Filled(matrix, (r, c) => c < rows[r]?.Length ? rows[r]![c] : T.Zero);
    }

    private static TMatrix Filled<TMatrix, T>(TMatrix matrix, Func<int, int, T> element)
        where TMatrix : Matrix<TMatrix, T>
        where T : struct, IFloatingPointIeee754<T>
    {
        for (int row = 0; row < matrix.Rows; row++)
        for (int column = 0; column < matrix.Columns; column++)
            matrix.SetAt(row, column, element(row, column));
        return matrix;
    }
}
