/*
 * Builds matrices from sizes, repeated values, diagonals, jagged rows, two-dimensional arrays or
 * flat lists. Each public method prepares its input and ends in the Build that takes rows, columns
 * and a flat list, where the length is checked and the concrete class chosen. Size 3 by 3 and 4 by
 * 4 get their own classes, which the casts in those classes depend on; other sizes get the general
 * one. The double and float halves share the generic helpers at the end.
 */
namespace Zenthal.Core;

/// <summary>The one place that picks a matrix's kind from its size.</summary>
public static class MatrixFactory
{
    public static MatrixD ZeroD(int rows, int columns) => OneD(rows, columns, 0);
    public static MatrixD OneD(int rows, int columns, double scale = 1) => Build(rows, columns, Repeated(rows, columns, scale));
    /// <summary>
    /// IdentityD(3, 2) repeats 2 three times, puts the values on a diagonal and comes out as a
    /// Matrix3x3d.
    /// </summary>
    public static MatrixD IdentityD(int size, double scale = 1) => Diagonal(Repeated(size, scale));
    public static MatrixD Diagonal(double[] diagonalElements) => Build(Slanted(diagonalElements));
    public static MatrixD Build(int columnAmount, double[]?[] rows) => Build(Padded(columnAmount, rows));
    /// <summary>
    /// Cast walks the array with the last index running fastest, which is the row by row order
    /// needed. Known comes first, so null is reported before data is used.
    /// </summary>
    public static MatrixD Build(double[,] data) => Build(Known(data).GetLength(0), data.GetLength(1), data.Cast<double>().ToArray());

    /// <summary>
    /// Fitting runs before an arm is chosen, so the length is checked for any size. It also copies
    /// the list, so later changes to data don't reach the matrix.
    /// </summary>
    public static MatrixD Build(int rows, int columns, IList<double> data) => (rows, columns, Fitting(rows, columns, data)) switch
    {
        (3, 3, var cells) => new Matrix3x3d(cells),
        (4, 4, var cells) => new Matrix4x4d(cells),
        var (_, _, cells) => new MatrixMxNd(rows, columns, cells),
    };

    public static MatrixF ZeroF(int rows, int columns) => OneF(rows, columns, 0);
    public static MatrixF OneF(int rows, int columns, float scale = 1) => Build(rows, columns, Repeated(rows, columns, scale));
    public static MatrixF IdentityF(int size, float scale = 1) => Diagonal(Repeated(size, scale));
    public static MatrixF Diagonal(float[] diagonalElements) => Build(Slanted(diagonalElements));
    public static MatrixF Build(int columnAmount, float[]?[] rows) => Build(Padded(columnAmount, rows));
    public static MatrixF Build(float[,] data) => Build(Known(data).GetLength(0), data.GetLength(1), data.Cast<float>().ToArray());

    public static MatrixF Build(int rows, int columns, IList<float> data) => (rows, columns, Fitting(rows, columns, data)) switch
    {
        (3, 3, var cells) => new Matrix3x3f(cells),
        (4, 4, var cells) => new Matrix4x4f(cells),
        var (_, _, cells) => new MatrixMxNf(rows, columns, cells),
    };

    private static T Known<T>(T data) => data ?? throw new ArgumentNullException(nameof(data));

    /// <summary>
    /// Multiplies as long because int would wrap: 65536 * 65536 would become 0 and match an empty
    /// list.
    /// </summary>
    private static T[] Fitting<T>(int rows, int columns, IList<T> data) => Known(data).Count == (long)rows * columns ? [.. data]
        : throw new ArgumentOutOfRangeException(nameof(data),
            $"Rows:{rows}, Columns:{columns}, Data amount:{data.Count}, Required amount:{(long)rows * columns}",
            "The data doesn't match the dimension of the matrix..");

    /// <summary>
    /// Checks both sizes before multiplying, so the error names the wrong one. A product beyond
    /// int, such as 50000 * 50000, throws OverflowException.
    /// </summary>
    private static T[] Repeated<T>(int rows, int columns, T value) => (rows, columns) switch
    {
        ( < 1, _) => throw new ArgumentOutOfRangeException(nameof(rows), rows, "At least one row is required."),
        (_, < 1) => throw new ArgumentOutOfRangeException(nameof(columns), columns, "At least one column is required."),
        _ => Repeated(checked(rows * columns), value),
    };

    private static T[] Repeated<T>(int size, T value) =>
        size >= 1 ? [.. Enumerable.Repeat(value, size)] : throw new ArgumentOutOfRangeException(nameof(size),
            size, "The size must be at least 1.");

    /// <summary>
    /// Puts the values on the diagonal of a square array that starts out zeroed: [2, 3] gives the
    /// rows (2, 0) and (0, 3).
    /// </summary>
    private static T[,] Slanted<T>(T[] diagonalElements)
    {
        ArgumentNullException.ThrowIfNull(diagonalElements);
        if (diagonalElements is [])
            throw new ArgumentOutOfRangeException(nameof(diagonalElements), 0, "The diagonal elements need at least one value.");
        var cells = new T[diagonalElements.Length, diagonalElements.Length];
        for (int i = 0; i < diagonalElements.Length; i++)
            cells[i, i] = diagonalElements[i];
        return cells;
    }

    /// <summary>
    /// Fills short or null rows up with zeros: with 3 columns, [1, 2] and null become (1, 2, 0) and
    /// (0, 0, 0).
    /// </summary>
    private static T[,] Padded<T>(int columns, T[]?[] rows)
    {
        ArgumentNullException.ThrowIfNull(rows);
        // A negative size would make the allocation itself throw, so it counts as 0 here, and the
        // first row with a value reports the column amount.
        var cells = new T[rows.Length, Math.Max(0, columns)];
        // For a null row the comparison with row?.Length is false, so the inner loop doesn't run.
        // A row that is too long throws at its first surplus cell.
        foreach ((int r, T[]? row) in rows.Index())
            for (int c = 0; c < row?.Length; c++)
                cells[r, c < columns ? c : throw new ArgumentOutOfRangeException(nameof(rows),
                    $"Columns:{columns}, Row length:{row.Length}", "No row can be longer than the provided column amount.")] = row[c];
        return cells;
    }
}
