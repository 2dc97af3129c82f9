/*
 * Implements matrix arithmetic, comparison and printing once for both precisions. The operations
 * come in pairs: the method without an output makes one through Zero and calls the method with an
 * output, which checks the sizes and then runs the Internal method that does the arithmetic. The
 * Internal methods rely on those checks, and an override replaces only the arithmetic. Elements
 * are reached by row and column, or by one index that counts along the rows.
 */
using System.Text;

namespace Zenthal.Core;

/// <summary>
/// A dense matrix of either precision. A kind of matrix only stores the elements; all else is done here, through
/// <see cref="GetAt"/> and <see cref="SetAt"/>. New matrices come from the <see cref="MatrixFactory"/>, which picks the kind by the size.
/// </summary>
public abstract class Matrix<TMatrix, T>
    where TMatrix : Matrix<TMatrix, T>
    where T : struct, IFloatingPointIeee754<T>
{
    private protected Matrix(int rows, int columns)
    {
        Rows = rows;
        Columns = columns;
    }

    public int Rows { get; }
    public int Columns { get; }

    /// <summary>Counted row by row.</summary>
    public T this[int index]
    {
        // RowOfIndex runs first and checks the index, so a matrix without columns is refused
        // before the remainder would divide by zero. In a 2x3 matrix index 4 is row 1, column 1.
        get => GetAt(RowOfIndex(index), index % Columns);
        set => SetAt(RowOfIndex(index), index % Columns, value);
    }

    public T this[int row, int column]
    {
        get => GetAt(Within(row, Rows, nameof(row)), Within(column, Columns, nameof(column)));
        set => SetAt(Within(row, Rows, nameof(row)), Within(column, Columns, nameof(column)), value);
    }

    /// <summary>
    /// C# wants the declaring type among the operands of an operator, and the type parameter
    /// TMatrix does not count as that; hence the wider type on the left.
    /// </summary>
    public static TMatrix operator +(Matrix<TMatrix, T> a, TMatrix b) => a.Add(b);

    public static TMatrix operator -(Matrix<TMatrix, T> a, TMatrix b) => a.Subtract(b);

    public static TMatrix operator -(Matrix<TMatrix, T> a) => a.Negate();

    public static TMatrix operator *(Matrix<TMatrix, T> a, TMatrix b) => a.Multiply(b);

    public static TMatrix operator *(Matrix<TMatrix, T> a, T s) => a.Multiply(s);

    public static TMatrix operator *(T s, Matrix<TMatrix, T> a) => a.Multiply(s);

    /// <summary>
    /// The opposite of ==, so a missing matrix differs from everything, another missing one
    /// included. To test for null, use "is null".
    /// </summary>
    public static bool operator !=(Matrix<TMatrix, T>? a, Matrix<TMatrix, T>? b) => !(a == b);

    /// <summary>With a tolerance. Two that are missing are not equal.</summary>
    public static bool operator ==(Matrix<TMatrix, T>? a, Matrix<TMatrix, T>? b)
    {
        if (a is null || b is null || a.Rows != b.Rows || a.Columns != b.Columns)
            return false;
        // The sizes agree here, so one index means the same cell in both.
        for (int i = 0; i < a.Rows * a.Columns; i++)
            if (!CommonUtil.Near(a[i], b[i]))
                return false;
        return true;
    }

    /// <summary>
    /// The copy is of the kind that Zero gives for this size, unless a kind overrides the method.
    /// </summary>
    public virtual TMatrix Clone() => CopyTo(Zero(Rows, Columns));

    public TMatrix Add(TMatrix other) => Add(other, Zero(Rows, Columns));

    public TMatrix Subtract(TMatrix other) => Subtract(other, Zero(Rows, Columns));

    public TMatrix Negate() => Negate(Zero(Rows, Columns));

    public TMatrix Transpose() => Transpose(Zero(Columns, Rows));

    public TMatrix Multiply(TMatrix other) => Multiply(other, Zero(Rows, other.Columns));

    public virtual TMatrix Multiply(T scale)
    {
        // Scaling a clone leaves this matrix as it was and gives the product the kind that Clone
        // returns.
        TMatrix product = Clone();
        product.Scale(scale);
        return product;
    }

    public virtual void Scale(T scale)
    {
        for (int i = 0; i < Rows * Columns; i++)
            this[i] *= scale;
    }

    // In these five the output may be one of the operands.
    public TMatrix Add(TMatrix other, TMatrix output)
    {
        AddInternal(Sized(other, Rows, Columns, nameof(other)), Sized(output, Rows, Columns, nameof(output)));
        return output;
    }

    public TMatrix Subtract(TMatrix other, TMatrix output)
    {
        SubtractInternal(Sized(other, Rows, Columns, nameof(other)), Sized(output, Rows, Columns, nameof(output)));
        return output;
    }

    public TMatrix Negate(TMatrix output)
    {
        NegateInternal(Sized(output, Rows, Columns, nameof(output)));
        return output;
    }

    public TMatrix Transpose(TMatrix output)
    {
        if (output.Rows != Columns || output.Columns != Rows)
            throw new ArgumentException(WrongSize(output, Columns, Rows, nameof(output)));
        // Only a square matrix gets here as its own output. Written in place, cell (1, 0) would be
        // overwritten by (0, 1) before it is read, so the result is built apart and copied back.
        if (ReferenceEquals(output, this))
            return Transpose().CopyTo(output);
        TransposeInternal(output);
        return output;
    }

    public TMatrix Multiply(TMatrix other, TMatrix output)
    {
        if (Columns != other.Rows)
            throw new ArgumentException(
                "The amount of columns of the left matrix mismatch the amount of rows of the right matrix. "
                    + $"(left: {Columns}, right: {other.Rows})"
            );
        Sized(output, Rows, other.Columns, nameof(output));
        // Each cell of a product needs a whole row and a whole column, which earlier results would
        // have overwritten; so this too is built apart and copied back.
        if (ReferenceEquals(output, this) || ReferenceEquals(output, other))
            return Multiply(other).CopyTo(output);
        MultiplyInternal(other, output);
        return output;
    }

    /// <summary>For doubles only the very smallest count as zero, for floats all up to a millionth.</summary>
    public void CoerceZero() => CoerceZero(T.Zero is float ? T.CreateChecked(CommonUtil.FloatEpsilon) : T.Epsilon);

    /// <summary>
    /// The limit itself counts as zero. NaN fails the comparison and stays, and minus zero becomes
    /// plain zero.
    /// </summary>
    public virtual void CoerceZero(T epsilon)
    {
        for (int i = 0; i < Rows * Columns; i++)
            if (T.Abs(this[i]) <= epsilon)
                this[i] = T.Zero;
    }

    public virtual void GetObjectData(IDictionary<string, object?> record)
    {
        // Restore looks up these two names, so they have to change together.
        record["rows"] = Rows;
        record["columns"] = Columns;
    }

    /// <summary>
    /// Different kinds of the same precision can be equal, as TMatrix is their common base.
    /// </summary>
    public override bool Equals(object? obj) => obj is TMatrix other && this == other;

    public override int GetHashCode() => CommonUtil.HashCode(Enumerable.Range(0, Rows * Columns).Select(i => this[i]));

    public override string ToString()
    {
        // The widths are found before any row is written, as padding needs the longest text of the
        // column: 1 in a column with -10 is padded to three characters.
        int[] widths = [.. Enumerable.Range(0, Columns).Select(column => ColumnOf(column).Max(cell => CommonUtil.Short(cell).Length))];
        var text = new StringBuilder($"MatrixUtil {Rows}x{Columns} ({(T.Zero is float ? "Float" : "Double")})");
        for (int row = 0; row < Rows; row++)
            text.Append("\n ").AppendJoin("  ", RowOf(row).Select((cell, column) => CommonUtil.Short(cell).PadLeft(widths[column])));
        return text.ToString();
    }

    /// <summary>Unchecked: what lies outside the matrix is up to the kind.</summary>
    protected internal abstract T GetAt(int row, int column);
    protected internal abstract void SetAt(int row, int column, T value);

    protected virtual void AddInternal(TMatrix other, TMatrix output)
    {
        // Each step reads only the cells at the index that it then writes, so output may be this
        // or other.
        for (int i = 0; i < Rows * Columns; i++)
            output[i] = this[i] + other[i];
    }

    protected virtual void SubtractInternal(TMatrix other, TMatrix output)
    {
        for (int i = 0; i < Rows * Columns; i++)
            output[i] = this[i] - other[i];
    }

    protected virtual void NegateInternal(TMatrix output)
    {
        for (int i = 0; i < Rows * Columns; i++)
            output[i] = -this[i];
    }

    protected virtual void TransposeInternal(TMatrix output)
    {
        for (int row = 0; row < Rows; row++)
        for (int column = 0; column < Columns; column++)
            output.SetAt(column, row, GetAt(row, column));
    }

    protected virtual void MultiplyInternal(TMatrix other, TMatrix output)
    {
        for (int row = 0; row < Rows; row++)
        for (int column = 0; column < other.Columns; column++)
        {
            // For 1 2 over 3 4 times 5 6 over 7 8, the first cell is 1*5 + 2*7 = 19. The unchecked
            // GetAt suffices, as k stays below Columns, which equals other.Rows.
            T sum = T.Zero;
            for (int k = 0; k < Columns; k++)
                sum += GetAt(row, k) * other.GetAt(k, column);
            output.SetAt(row, column, sum);
        }
    }

    /// <summary>Into a matrix of the same size and either precision.</summary>
    internal TOther CopyTo<TOther, TNumber>(TOther output)
        where TOther : Matrix<TOther, TNumber>
        where TNumber : struct, IFloatingPointIeee754<TNumber>
    {
        // The shapes are not compared. One index means the same cell only if the columns agree:
        // 2x3 into 3x2 would run through, but put cells elsewhere.
        for (int i = 0; i < Rows * Columns; i++)
            output[i] = TNumber.CreateTruncating(this[i]);
        return output;
    }

    /// <summary>
    /// A new array each time, so writing to it does not reach the matrix.
    /// </summary>
    internal T[] RowOf(int row) => [.. Enumerable.Range(0, Columns).Select(column => GetAt(row, column))];

    internal T[] ColumnOf(int column) => [.. Enumerable.Range(0, Rows).Select(row => GetAt(row, column))];

    private protected abstract TMatrix Zero(int rows, int columns);

    /// <summary>A row vector times this.</summary>
    private protected T[] After<TVector>(TVector left)
        where TVector : IVector<TVector, T>
    {
        ArgumentNullException.ThrowIfNull(left);
        if (left.Dimension != Rows)
            throw new ArgumentException("The dimension of the vector must match the amount of rows in the matrix.", "right");
        // The new array starts with zeros, so each row can add its share. The row vector 1 2 times
        // 1 2 over 3 4 gives 7 10.
        var product = new T[Columns];
        for (int row = 0; row < Rows; row++)
        for (int column = 0; column < Columns; column++)
            product[column] += left[row] * GetAt(row, column);
        return product;
    }

    /// <summary>This times a column vector.</summary>
    private protected T[] Before<TVector>(TVector right)
        where TVector : IVector<TVector, T>
    {
        ArgumentNullException.ThrowIfNull(right);
        if (right.Dimension != Columns)
            throw new ArgumentException("The dimension of the vector must match the amount of columns in the matrix.", nameof(right));
        // The same matrix times the column vector 1 2 gives 5 11, as each row adds up into one
        // element.
        var product = new T[Rows];
        for (int row = 0; row < Rows; row++)
        for (int column = 0; column < Columns; column++)
            product[row] += GetAt(row, column) * right[column];
        return product;
    }

    /// <summary>
    /// As uint, a negative number becomes larger than any count, so one comparison covers both
    /// ends.
    /// </summary>
    private static int Within(int at, int count, string name) =>
        (uint)at < count ? at : throw new ArgumentException($"The {name} must be between 0 (inclusive) and {count} (exclusive).", name);

    private static TMatrix Sized(TMatrix matrix, int rows, int columns, string name) =>
        matrix.Rows == rows && matrix.Columns == columns
            ? matrix
            : throw new ArgumentException(WrongSize(matrix, rows, columns, name), name);

    private static string WrongSize(TMatrix matrix, int rows, int columns, string name) =>
        $"The {name} matrix has the wrong size (Size: {matrix.Rows}x{matrix.Columns}, Required: {rows}x{columns}";

    private TMatrix CopyTo(TMatrix output) => CopyTo<TMatrix, T>(output);

    private int RowOfIndex(int index) =>
        (uint)index < Rows * Columns
            ? index / Columns
            : throw new ArgumentOutOfRangeException(
                nameof(index),
                $"The index must be between 0 (inclusive) and rows*columns = {Rows * Columns} (exclusive)."
            );
}
