using System.Globalization;
using System.Runtime.Serialization;

namespace Zenthal.Core;

/// <summary>The elements of a matrix of any size, row by row in one array. A record holds them as one text, column by column.</summary>
internal static class GeneralCells
{
    public const string Key = "data";

    /// <summary>The counts of a record are believed only as far as its text bears them out.</summary>
    private const int MostWithoutText = 1 << 20;

    public static T[] Zeros<T>(int rows, int columns) => new T[checked(Math.Max(0, rows) * Math.Max(0, columns))];

    public static T[] Checked<T>(int rows, int columns, T[]? data)
    {
        if (rows < 1)
            throw new ArgumentException("A matrix needs at least one row.", nameof(rows));
        if (columns < 1)
            throw new ArgumentException("A matrix needs at least one column.", nameof(columns));
        if (data == null)
            throw new ArgumentNullException(nameof(data), "The matrix data cannot be null.");
        if (data.Length != (long)rows * columns)
            throw new ArgumentException("The data length must be equal to rows*columns.");
        return data;
    }

    public static string Write<T>(IEnumerable<T[]> columns)
        where T : IFloatingPointIeee754<T> =>
        string.Join(
            ';',
            columns.Select(column => string.Join(' ', column.Select(cell => CommonUtil.Digits(cell, CultureInfo.InvariantCulture))))
        );

    public static T[] Read<T>(int rows, int columns, string? text)
        where T : struct, IFloatingPointIeee754<T>
    {
        if (text == null)
            return rows >= 1 && columns >= 1 && (long)rows * columns <= MostWithoutText
                ? new T[rows * columns]
                : throw new SerializationException($"A matrix of {rows}x{columns} can't be restored without its data.");
        string[] pieces = text.Split(';');
        if (pieces.Length != columns)
            throw new SerializationException("The amount of columns mismatch the stored amount of columns.");
        T[][] read = [.. pieces.Select((piece, column) => ReadColumn<T>(piece, rows, column))];
        return [.. Enumerable.Range(0, rows * columns).Select(i => read[i % columns][i / columns])];
    }

    private static T[] ReadColumn<T>(string piece, int rows, int column)
        where T : struct, IFloatingPointIeee754<T>
    {
        string[] parts = piece.Split(' ');
        if (parts.Length != rows)
            throw new SerializationException($"The amount of rows mismatch the stored amount of rows on column {column}.");
        var cells = new T[rows];
        for (int row = 0; row < rows; row++)
            if (!T.TryParse(parts[row], NumberStyles.Float, CultureInfo.InvariantCulture, out cells[row]))
                throw new SerializationException(
                    $"The value at row {row} and column {column} could not be converted to a {(T.Zero is float ? "float" : "double")}."
                );
        return cells;
    }
}

/// <summary>The elements of a 3 by 3 or 4 by 4 matrix, row by row. A record holds each under its own name.</summary>
internal static class SquareCells
{
    /// <summary>Zero outside the matrix.</summary>
    public static T Get<T>(ReadOnlySpan<T> cells, int size, int row, int column)
        where T : struct => (uint)row < size && (uint)column < size ? cells[row * size + column] : default;

    public static void Set<T>(Span<T> cells, int size, int row, int column, T value)
    {
        if ((uint)row >= size)
            throw new ArgumentOutOfRangeException(nameof(row));
        if ((uint)column >= size)
            throw new ArgumentOutOfRangeException(nameof(column));
        cells[row * size + column] = value;
    }

    public static int CheckedRow(int r) => r >= 0 ? r : throw new ArgumentOutOfRangeException(nameof(r), "The row index must be positive.");

    public static int CheckedColumn(int c) =>
        c >= 0 ? c : throw new ArgumentOutOfRangeException(nameof(c), "The column index must be positive.");

    public static void Write<T>(ReadOnlySpan<T> cells, int size, IDictionary<string, object?> record)
    {
        for (int i = 0; i < cells.Length; i++)
            record[Name(i, size)] = cells[i];
    }

    public static T[] Read<T>(int size, IDictionary<string, object?> record) =>
        [.. Enumerable.Range(0, size * size).Select(i => (T)record[Name(i, size)]!)];

    private static string Name(int index, int size) => $"x{index / size}{index % size}";
}
