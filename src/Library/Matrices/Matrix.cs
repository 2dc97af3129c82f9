/*
 * Does the arithmetic, comparison, printing and saving that float and double matrices share. An
 * arithmetic operation asks Zero for a matrix of the result's size, and Fill checks that size,
 * works out the cells through a delegate and copies them in; overloads with an output skip Zero
 * and use the caller's matrix. Scale, CoerceZero, SetRow and SetColumn work on the matrix itself.
 * Products come down to Dot, which takes one line as an array and the other as a function.
 * GetObjectData and Read are two halves of one format, so its layout must change in both.
 */
using System.Globalization;
using System.Runtime.Serialization;

namespace Zenthal.Core;

/// <summary>A dense matrix of either precision, row by row in one array. Results of 3 by 3 and 4 by 4 are of the fixed kinds.</summary>
public abstract class Matrix<TMatrix, T> where TMatrix : Matrix<TMatrix, T> where T : IFloatingPointIeee754<T>
{
    /// <param name="data">Is kept, not copied.</param>
    private protected Matrix(int rows, int columns, T[] data)
    {
        Rows = rows >= 1 ? rows : throw new ArgumentException("A matrix needs at least one row.", nameof(rows));
        Columns = columns >= 1 ? columns : throw new ArgumentException("A matrix needs at least one column.", nameof(columns));
        Cells = data ?? throw new ArgumentNullException(nameof(data), "The matrix data cannot be null.");
        // Multiplied as long, because 65536 by 65536 would wrap to 0 as an int and match an empty
        // array.
        if (data.Length != (long)rows * columns)
            throw new ArgumentException("The data length must be equal to rows*columns.");
    }

    public int Rows { get; }
    public int Columns { get; }

    /// <summary>
    /// The element at row r and column c stands at r * Columns + c: in a 2 by 3 matrix, [1, 2] is
    /// cell 5.
    /// </summary>
    internal T[] Cells { get; }

    /// <summary>
    /// Returned by reference, so callers can assign through it. As uint, a negative index turns
    /// into a huge one, and a single comparison covers both ends.
    /// </summary>
    public ref T this[int index] => ref Cells[(uint)index < Cells.Length ? index : throw new ArgumentOutOfRangeException(nameof(index),
        $"The index must be between 0 (inclusive) and rows*columns = {Cells.Length} (exclusive).")];

    /// <summary>
    /// Row and column are checked separately; otherwise [0, 3] in a matrix of 3 columns would
    /// quietly reach the first element of the next row.
    /// </summary>
    public ref T this[int row, int column] => ref Cells[Within(row, Rows, nameof(row)) * Columns + Within(column, Columns, nameof(column))];

    /// <summary>
    /// Multiplying by one fills a new matrix from Zero, so the kind of the copy is the one that
    /// Zero picks for this size.
    /// </summary>
    public TMatrix Clone() => Multiply(T.One);
    public TMatrix Add(TMatrix other) => Add(other, Zero(Rows, Columns));
    public TMatrix Subtract(TMatrix other) => Subtract(other, Zero(Rows, Columns));
    public TMatrix Negate() => Negate(Zero(Rows, Columns));
    public TMatrix Transpose() => Transpose(Zero(Columns, Rows));
    public TMatrix Multiply(TMatrix other) => Multiply(other, Zero(Rows, other.Columns));
    public TMatrix Multiply(T scale) => Fill(Zero(Rows, Columns), Rows, Columns, (r, c) => this[r, c] * scale);
    public void Scale(T scale) => CollectionUtil.ForAll(Cells, cell => cell * scale);

    /// <summary>
    /// In this group the output must already have the size of the result, and it is returned
    /// itself.
    /// </summary>
    public TMatrix Add(TMatrix other, TMatrix output) => Join(other, output, (a, b) => a + b);
    public TMatrix Subtract(TMatrix other, TMatrix output) => Join(other, output, (a, b) => a - b);
    public TMatrix Negate(TMatrix output) => Fill(output, Rows, Columns, (r, c) => -this[r, c]);
    /// <summary>
    /// The output has rows and columns exchanged, so only a square matrix can be transposed into
    /// itself.
    /// </summary>
    public TMatrix Transpose(TMatrix output) => Fill(output, Columns, Rows, (r, c) => this[c, r]);

    /// <summary>
    /// A 2 by 3 times a 3 by 4 gives a 2 by 4. Each cell is a row of this matrix against a column
    /// of the other: (1, 2) against (3, 4) is 3 + 8 = 11.
    /// </summary>
    public TMatrix Multiply(TMatrix other, TMatrix output) => Columns == other.Rows
        ? Fill(output, Rows, other.Columns, (r, c) => Dot(RowOf(r), k => other[k, c]))
        : throw new ArgumentException("The amount of columns of the left matrix mismatch the amount of rows of the right matrix. " +
            $"(left: {Columns}, right: {other.Rows})");

    /// <summary>
    /// The test on T.Zero asks for the type, not the value, and so picks the tolerance by
    /// precision.
    /// </summary>
    public void CoerceZero() => CoerceZero(T.Zero is float ? T.CreateChecked(CommonUtil.FloatEpsilon) : T.Epsilon);
    /// <summary>
    /// The limit itself counts as zero. NaN fails the comparison and stays, and a negative zero
    /// becomes a plain one.
    /// </summary>
    public void CoerceZero(T epsilon) => CollectionUtil.ForAll(Cells, cell => T.Abs(cell) <= epsilon ? T.Zero : cell);

    /// <summary>
    /// The left side is typed as the base because C# wants an operator to take its containing type
    /// at least once.
    /// </summary>
    public static TMatrix operator +(Matrix<TMatrix, T> a, TMatrix b) => a.Add(b);
    public static TMatrix operator -(Matrix<TMatrix, T> a, TMatrix b) => a.Subtract(b);
    public static TMatrix operator -(Matrix<TMatrix, T> a) => a.Negate();
    public static TMatrix operator *(Matrix<TMatrix, T> a, TMatrix b) => a.Multiply(b);
    public static TMatrix operator *(Matrix<TMatrix, T> a, T s) => a.Multiply(s);
    public static TMatrix operator *(T s, Matrix<TMatrix, T> a) => a.Multiply(s);

    /// <summary>With a tolerance. Two that are missing are not equal.</summary>
    public static bool operator ==(Matrix<TMatrix, T>? a, Matrix<TMatrix, T>? b) => a is not null && b is not null &&
        (a.Rows, a.Columns) == (b.Rows, b.Columns) && a.Cells.Zip(b.Cells, CommonUtil.Near).All(near => near);

    /// <summary>
    /// Since == is false as soon as one side is null, "m != null" holds even for a null m; test
    /// with "is null" instead.
    /// </summary>
    public static bool operator !=(Matrix<TMatrix, T>? a, Matrix<TMatrix, T>? b) => !(a == b);

    public override bool Equals(object? obj) => obj is TMatrix other && this == other && (!IsFixed || other.IsFixed);
    public override int GetHashCode() => CommonUtil.HashCode((ReadOnlySpan<T>)Cells);

    public override string ToString()
    {
        // The longest text of each column sets its width, so that the columns line up.
        int[] widths = [.. Enumerable.Range(0, Columns).Select(c => ColumnOf(c).Max(cell => CommonUtil.Short(cell).Length))];
        return $"MatrixUtil {Rows}x{Columns} ({(T.Zero is float ? "Float" : "Double")})" + string.Concat(Cells.Chunk(Columns)
            .Select(row => "\n " + string.Join("  ", row.Select((cell, c) => CommonUtil.Short(cell).PadLeft(widths[c])))));
    }

    /// <summary>A fixed kind writes each element under its name, any other all of them as one text, column by column.</summary>
    public void GetObjectData(IDictionary<string, object?> record)
    {
        (record["rows"], record["columns"]) = (Rows, Columns);
        // The name is x, then row, then column: in a 3 by 3, cell 5 is "x12". Single digits
        // suffice, since Read looks for these names only at sizes 3 and 4.
        for (int i = 0; IsFixed && i < Cells.Length; i++)
            record[$"x{i / Columns}{i % Columns}"] = Cells[i];
        if (!IsFixed)
            record["data"] = string.Join(';', Enumerable.Range(0, Columns)
                .Select(c => string.Join(' ', ColumnOf(c).Select(cell => CommonUtil.Digits(cell, CultureInfo.InvariantCulture)))));
    }

    /// <summary>
    /// Decides the layout of the record and counts in Equals. A kind that overrides it with true
    /// must be 3 by 3 or 4 by 4, or Read won't look for its named elements.
    /// </summary>
    private protected virtual bool IsFixed => false;

    /// <summary>
    /// Must return exactly the size asked for, as Fill refuses any other.
    /// </summary>
    private protected abstract TMatrix Zero(int rows, int columns);

    /// <summary>Zeros for a row that it doesn't have.</summary>
    private protected T[] RowOf(int r) => (uint)r < Rows ? Cells[(r * Columns)..((r + 1) * Columns)] : new T[Columns];
    /// <summary>
    /// A copy, so writing to it leaves the matrix alone. A column that doesn't exist gives Rows
    /// zeros.
    /// </summary>
    private protected T[] ColumnOf(int c) => [.. Enumerable.Range(0, Rows).Select(r => (uint)c < Columns ? this[r, c] : T.Zero)];

    /// <summary>
    /// Refuses only a negative index; one past the last row still gives the zeros of RowOf.
    /// ColumnAt does the same for columns.
    /// </summary>
    private protected T[] RowAt(int r) =>
        RowOf(r >= 0 ? r : throw new ArgumentOutOfRangeException(nameof(r), "The row index must be positive."));

    private protected T[] ColumnAt(int c) =>
        ColumnOf(c >= 0 ? c : throw new ArgumentOutOfRangeException(nameof(c), "The column index must be positive."));

    /// <summary>
    /// Takes exactly Columns values: the length isn't checked, and a longer list would run on into
    /// the next row.
    /// </summary>
    private protected void SetRow(int r, params T[] values) => values.CopyTo(Cells, r * Columns);

    private protected void SetColumn(int c, params T[] values)
    {
        // Needs at least Rows values; if they run out, the rows already written stay changed.
        for (int r = 0; r < Rows; r++)
            this[r, c] = values[r];
    }

    /// <summary>A row vector times this.</summary>
    private protected T[] After(IVector left, Func<int, T> component) =>
        (left ?? throw new ArgumentNullException(nameof(left))).Dimension == Rows
        ? [.. Enumerable.Range(0, Columns).Select(c => Dot(ColumnOf(c), component))]
        : throw new ArgumentException("The dimension of the vector must match the amount of rows in the matrix.", "right");

    /// <summary>This times a column vector.</summary>
    private protected T[] Before(IVector right, Func<int, T> component) =>
        (right ?? throw new ArgumentNullException(nameof(right))).Dimension == Columns
            ? [.. Enumerable.Range(0, Rows).Select(r => Dot(RowOf(r), component))]
            : throw new ArgumentException("The dimension of the vector must match the amount of columns in the matrix.", nameof(right));

    /// <summary>The counts of a record are believed only as far as its text bears them out.</summary>
    private protected static (int Rows, int Columns, T[] Cells) Read(IDictionary<string, object?> record)
    {
        // 1,048,576 cells, such as 1024 by 1024. Without text nothing but the two counts would
        // decide how much memory is taken.
        const int MostWithoutText = 1 << 20;
        (int rows, int columns) = ((int)record["rows"]!, (int)record["columns"]!);
        // The cast unboxes, so the stored elements must be of exactly type T; a boxed double can't
        // be read as a float.
        if (!record.TryGetValue("data", out object? data) && rows == columns && rows is 3 or 4)
            return (rows, columns, [.. Enumerable.Range(0, rows * rows).Select(i => (T)record[$"x{i / rows}{i % rows}"]!)]);
        // Without text the matrix comes back full of zeros, if its counts are within the limit.
        if (data is not string text)
            return rows >= 1 && columns >= 1 && (long)rows * columns <= MostWithoutText ? (rows, columns, new T[rows * columns])
                : throw new SerializationException($"A matrix of {rows}x{columns} can't be restored without its data.");
        string[] pieces = text.Split(';');
        // Checked against the real pieces, as the rows are below, so the product of the counts
        // can't outgrow the text.
        if (pieces.Length != columns)
            throw new SerializationException("The amount of columns mismatch the stored amount of columns.");
        T[][] read = [.. pieces.Select((piece, c) => piece.Split(' ') is var parts && parts.Length == rows
            ? parts.Select((part, r) => T.TryParse(part, NumberStyles.Float, CultureInfo.InvariantCulture, out T? value) ? value
                : throw new SerializationException($"The value at row {r} and column {c} could not be converted to a double.")).ToArray()
            : throw new SerializationException($"The amount of rows mismatch the stored amount of rows on column {c}."))];
        // Turns columns back into rows: "1 3;2 4" is read as the columns (1, 3) and (2, 4) and
        // gives the cells 1, 2, 3, 4.
        return (rows, columns, [.. Enumerable.Range(0, rows * columns).Select(i => read[i % columns][i / columns])]);
    }

    /// <summary>
    /// Asks for the other side by position, so a column or a vector needn't be copied into an array
    /// first.
    /// </summary>
    private static T Dot(T[] line, Func<int, T> other) =>
        line.Index().Aggregate(T.Zero, (sum, cell) => sum + cell.Item * other(cell.Index));

    private static int Within(int at, int count, string what) =>
        (uint)at < count ? at : throw new ArgumentException($"The {what} must be between 0 (inclusive) and {count} (exclusive).", what);

    private static void Expect(TMatrix matrix, int rows, int columns, string what)
    {
        if ((matrix.Rows, matrix.Columns) != (rows, columns))
            throw new ArgumentException(
                $"The {what} matrix has the wrong size (Size: {matrix.Rows}x{matrix.Columns}, Required: {rows}x{columns}", what);
    }

    private TMatrix Join(TMatrix other, TMatrix output, Func<T, T, T> join)
    {
        // Fill checks only the output; without this, a larger operand would be cut to size
        // unnoticed.
        Expect(other, Rows, Columns, nameof(other));
        return Fill(output, Rows, Columns, (r, c) => join(this[r, c], other[r, c]));
    }

    /// <summary>All is worked out before anything is written, so the output may be one of the operands.</summary>
    private static TMatrix Fill(TMatrix output, int rows, int columns, Func<int, int, T> cell)
    {
        Expect(output, rows, columns, nameof(output));
        // ToArray ends all reading before CopyTo starts, which a.Multiply(a, a) relies on; if a
        // cell throws, the output is still untouched. With 3 columns, i = 5 is row 1, column 2.
        Enumerable.Range(0, rows * columns).Select(i => cell(i / columns, i % columns)).ToArray().CopyTo(output.Cells, 0);
        return output;
    }
}
