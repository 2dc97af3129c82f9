/*
 * Reads a JSON list of rows into an array of records by following the wanted type down. Read
 * starts ReadList on the outermost list; ReadValue then chooses by type and calls ReadList or
 * ReadRecord, which come back to it for what they hold. Rows have no defaults here: columns may
 * stand in another order, but each has to be given exactly once. The instance lives for one call
 * of Read and keeps the columns of the types met and the path to the current value, from which
 * Read words an error.
 */
using System.Reflection;
using System.Text.Json;

namespace Marivos.Engine;

/// <summary>
/// Reads a table into records of numbers, switches, texts, enumerations and lists. The general serialiser would generate and
/// compile code for each of some seventy records first, which takes longer than the whole start may.
/// </summary>
internal sealed class RowReader
{
    /// <summary>
    /// Filled by ColumnsOf, so that reflection looks through a type once and not for each row.
    /// </summary>
    private readonly Dictionary<Type, Column[]> _columns = [];
    /// <summary>
    /// A throw skips the removal of a step, so what remains leads to the faulty value: 2 and "Cost"
    /// are printed as [2].Cost.
    /// </summary>
    private readonly List<object> _path = [];

    private sealed record Column(string Name, FieldInfo Field);

    public static T[] Read<T>(string table, byte[] text)
    {
        var rows = new RowReader();
        var json = new Utf8JsonReader(text);
        try
        {
            // Until this call the reader stands before the first token. An empty text throws here.
            json.Read();
            var read = (T[])rows.ReadList(ref json, typeof(T));
            return json.Read() ? throw new JsonException("something follows the table") : read;
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException) // the second: a text that is no Unicode
        {
            string path = string.Concat(rows._path.Select(step => step is int ? $"[{step}]" : $".{step}"));
            throw new InvalidDataException($"{table}{path}: {fault.Message}", fault);
        }
    }

    private object ReadValue(ref Utf8JsonReader json, Type type)
    {
        bool isNumber = json.TokenType == JsonTokenType.Number;
        if (type == typeof(int))
            return isNumber && json.TryGetInt32(out int whole) ? whole : throw Wanted("a whole number of 32 bits");
        // A number such as 1e39 is too large for a float and parses as infinity, hence the test
        // for finite ones.
        if (type == typeof(float))
            return isNumber && json.TryGetSingle(out float number) && float.IsFinite(number) ? number : throw Wanted("a number");
        if (type == typeof(bool))
            return json.TokenType is JsonTokenType.True or JsonTokenType.False ? json.GetBoolean() : throw Wanted("true or false");
        if (type == typeof(string))
            return json.TokenType == JsonTokenType.String ? json.GetString()! : throw Wanted("a text");
        // A generic type is taken for a list of its first argument, any other for a record.
        if (!type.IsEnum)
            return type.IsGenericType ? ReadList(ref json, type.GenericTypeArguments[0]) : ReadRecord(ref json, type);
        // Only numbers are taken for a member: its name in quotes fails in this call.
        int value = (int)ReadValue(ref json, typeof(int));
        object member = Enum.ToObject(type, value);
        // A cell that doesn't apply to its row holds 0, be that a member or not.
        return value == 0 || Enum.IsDefined(type, member) ? member : throw Wanted($"a {type.Name}");
    }

    private Array ReadList(ref Utf8JsonReader json, Type entry)
    {
        if (json.TokenType != JsonTokenType.StartArray)
            throw Wanted("a list");
        List<object> entries = [];
        while (json.Read() && json.TokenType != JsonTokenType.EndArray)
        {
            _path.Add(entries.Count);
            entries.Add(ReadValue(ref json, entry));
            _path.RemoveAt(_path.Count - 1);
        }
        // Made with the entry type itself, so that Read may cast the outermost list to T[].
        var list = Array.CreateInstance(entry, entries.Count);
        for (int i = 0; i < entries.Count; i++)
            list.SetValue(entries[i], i);
        return list;
    }

    private object ReadRecord(ref Utf8JsonReader json, Type type)
    {
        if (json.TokenType != JsonTokenType.StartObject)
            throw Wanted("a row");
        Column[] columns = ColumnsOf(type);
        bool[] seen = new bool[columns.Length];
        // Needs a public constructor without arguments. What that sets in a column is overwritten,
        // as none may be missing.
        object row = Activator.CreateInstance(type)!;
        for (int place = 0; json.Read() && json.TokenType != JsonTokenType.EndObject; place++)
        {
            // The place is only a first guess, which spares making a string; Find settles the
            // rest.
            int index = place < columns.Length && json.ValueTextEquals(columns[place].Name) ? place : Find(columns, json.GetString()!);
            if (seen[index])
                throw new JsonException($"the column {columns[index].Name} stands twice");
            seen[index] = true;
            _path.Add(columns[index].Name);
            json.Read();
            columns[index].Field.SetValue(row, ReadValue(ref json, columns[index].Field.FieldType));
            _path.RemoveAt(_path.Count - 1);
        }
        // Names just the first missing column, in the order of the columns.
        int missing = Array.IndexOf(seen, false);
        return missing < 0 ? row : throw new JsonException($"the column {columns[missing].Name} is missing");
    }

    private static int Find(Column[] columns, string name) =>
        Array.FindIndex(columns, column => column.Name == name) is >= 0 and int index
            ? index
            : throw new JsonException($"there is no column {name}");

    // Written through the compiler's own fields: calling a setter by reflection would compile a stub for each.
    private Column[] ColumnsOf(Type type)
    {
        if (_columns.TryGetValue(type, out Column[]? known))
            return known;
        List<Column> columns = [];
        foreach (PropertyInfo property in type.GetProperties())
            if (property.GetSetMethod() != null)
                columns.Add(
                    new Column(
                        property.Name,
                        type.GetField($"<{property.Name}>k__BackingField", BindingFlags.Instance | BindingFlags.NonPublic)!
                    )
                );
        return _columns[type] = [.. columns];
    }

    /// <summary>
    /// Returned and not thrown, so that it can stand in a throw expression. Read adds the table and
    /// the path.
    /// </summary>
    private static JsonException Wanted(string what) => new($"{what} is wanted");
}
