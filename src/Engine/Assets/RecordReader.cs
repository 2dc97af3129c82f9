/*
 * Walks a JSON text and the wanted type side by side and builds the object as it goes. Read starts
 * at the outermost value; ReadValue chooses by type, and lists, dictionaries and records call back
 * into it for what they hold. The reader is a struct passed by reference: ReadValue is entered
 * with it on the first token of a value and leaves it on the last. One instance serves one call of
 * Read and holds the shapes met so far and the path to the current value, which a failure leaves
 * standing for the message.
 */
using System.Collections;
using System.Reflection;
using System.Text.Json;
using Marivos.Library;

namespace Marivos.Engine;

/// <summary>
/// Reads tables and plans into records of numbers, switches, texts, places, enumerations, lists and further records. The general
/// serialiser would generate and compile code for each of some hundred records first, which takes longer than the whole start may.
/// </summary>
internal sealed class RecordReader
{
    // Calling constructors by reflection would compile a stub for each.
    private static readonly Func<object, object> Copy = typeof(object)
        .GetMethod(nameof(MemberwiseClone), BindingFlags.Instance | BindingFlags.NonPublic)!
        .CreateDelegate<Func<object, object>>();

    private readonly Dictionary<Type, Shape> _shapes = [];
    /// <summary>
    /// An int is a place in a list, a string a column or a name. Steps are removed only after a
    /// value has been read, not in a finally, so after a throw they still lead to the fault.
    /// </summary>
    private readonly List<object> _path = [];

    /// <param name="Blank">With the defaults. Each record begins as a copy of it.</param>
    private sealed record Shape(object Blank, Column[] Columns);

    private sealed record Column(string Name, FieldInfo Field, bool HasDefault);

    public static T Read<T>(string table, byte[] text)
        where T : class
    {
        var records = new RecordReader();
        var json = new Utf8JsonReader(text);
        try
        {
            json.Read();
            var read = (T)records.ReadValue(ref json, typeof(T));
            return json.Read() ? throw new JsonException("something follows the end") : read;
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException) // the second: a text that is no Unicode
        {
            // The steps 3, "Size" and 0 become [3].Size[0].
            string path = string.Concat(records._path.Select(step => step is int ? $"[{step}]" : $".{step}"));
            throw new InvalidDataException($"{table}{path}: {fault.Message}", fault);
        }
    }

    /// <summary>
    /// No branch takes a null, not even the one for a nullable type: such a column is left out of
    /// the text instead, which needs a default.
    /// </summary>
    private object ReadValue(ref Utf8JsonReader json, Type type)
    {
        // Asked first, since the TryGet methods throw on a token that is no number, and the
        // message would then not say what is wanted.
        bool isNumber = json.TokenType == JsonTokenType.Number;
        if (type == typeof(int))
            return isNumber && json.TryGetInt32(out int whole) ? whole : throw Wanted("a whole number of 32 bits");
        if (type == typeof(float))
            return isNumber && json.TryGetSingle(out float number) && float.IsFinite(number) ? number : throw Wanted("a number");
        if (type == typeof(double))
            return isNumber && json.TryGetDouble(out double precise) && double.IsFinite(precise) ? precise : throw Wanted("a number");
        if (type == typeof(bool))
            return json.TokenType is JsonTokenType.True or JsonTokenType.False ? json.GetBoolean() : throw Wanted("true or false");
        if (type == typeof(string))
            return json.TokenType == JsonTokenType.String ? json.GetString()! : throw Wanted("a text");
        if (type == typeof(Vector2))
            return ReadNumbers(ref json) is [var x, var y] ? new Vector2(x, y) : throw Wanted("a pair of numbers");
        if (type == typeof(CellBox))
            return ReadNumbers(ref json) is [var left, var near, var right, var far]
                ? new CellBox(new Vector2(left, near), new Vector2(right, far))
                : throw Wanted("a rectangle of four numbers");
        // Has to come before the next test: an enumeration isn't generic either and would be read
        // as a record.
        if (type.IsEnum)
            return ReadMember(ref json, type);
        if (!type.IsGenericType)
            return ReadRecord(ref json, type);
        // A nullable type has one type argument too and would pass for a list below.
        if (Nullable.GetUnderlyingType(type) is { } given)
            return ReadValue(ref json, given);
        // A list comes as an array, so its column needs a generic type that an array can be
        // assigned to, such as IReadOnlyList. The first argument of a dictionary isn't looked at:
        // its keys are texts.
        return type.GenericTypeArguments is [var entry]
            ? ReadList(ref json, entry)
            : ReadDictionary(ref json, type.GenericTypeArguments[1]);
    }

    private float[] ReadNumbers(ref Utf8JsonReader json) => (float[])ReadList(ref json, typeof(float));

    /// <summary>Tables number the members of an enumeration, and plans name them.</summary>
    private object ReadMember(ref Utf8JsonReader json, Type type)
    {
        // Checked before parsing, since Enum.Parse would also take a number in quotes or several
        // names with commas between them.
        if (json.TokenType == JsonTokenType.String)
            return json.GetString() is { } name && Enum.IsDefined(type, name) ? Enum.Parse(type, name) : throw Wanted($"a {type.Name}");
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
        // Made with the exact entry type, on which the cast in ReadNumbers and the setting of
        // fields rely.
        var list = Array.CreateInstance(entry, entries.Count);
        for (int i = 0; i < entries.Count; i++)
            list.SetValue(entries[i], i);
        return list;
    }

    private IDictionary ReadDictionary(ref Utf8JsonReader json, Type entry)
    {
        if (json.TokenType != JsonTokenType.StartObject)
            throw Wanted("a list of names");
        var named = (IDictionary)Activator.CreateInstance(typeof(Dictionary<,>).MakeGenericType(typeof(string), entry))!;
        while (json.Read() && json.TokenType != JsonTokenType.EndObject)
        {
            string name = json.GetString()!;
            // A name that stands twice keeps its later value, whereas a record refuses a repeated
            // column.
            named[name] = ReadCell(ref json, name, entry);
        }
        return named;
    }

    private object ReadRecord(ref Utf8JsonReader json, Type type)
    {
        if (json.TokenType != JsonTokenType.StartObject)
            throw Wanted("a row");
        Shape shape = ShapeOf(type);
        Column[] columns = shape.Columns;
        bool[] seen = new bool[columns.Length];
        // A shallow copy: a default that is an object is shared by the rows that leave its column
        // out.
        object row = Copy(shape.Blank);
        for (int place = 0; json.Read() && json.TokenType != JsonTokenType.EndObject; place++)
        {
            // Columns in the expected order are matched by place, without making a string. With
            // columns A, B, C and a text in the order A, C, B, the first matches at once, and Find
            // then gives 2 and 1.
            int index = place < columns.Length && json.ValueTextEquals(columns[place].Name) ? place : Find(columns, json.GetString()!);
            if (seen[index])
                throw new JsonException($"the column {columns[index].Name} stands twice");
            seen[index] = true;
            columns[index].Field.SetValue(row, ReadCell(ref json, columns[index].Name, columns[index].Field.FieldType));
        }
        for (int i = 0; i < columns.Length; i++)
            if (!seen[i] && !columns[i].HasDefault)
                throw new JsonException($"the column {columns[i].Name} is missing");
        return row;
    }

    private object ReadCell(ref Utf8JsonReader json, string column, Type type)
    {
        _path.Add(column);
        json.Read();
        object value = ReadValue(ref json, type);
        _path.RemoveAt(_path.Count - 1);
        return value;
    }

    private static int Find(Column[] columns, string name) =>
        Array.FindIndex(columns, column => column.Name == name) is >= 0 and int index
            ? index
            : throw new JsonException($"there is no column {name}");

    private Shape ShapeOf(Type type)
    {
        if (_shapes.TryGetValue(type, out Shape? known))
            return known;
        ConstructorInfo constructor = type.GetConstructors()[0];
        ParameterInfo[] parameters = constructor.GetParameters();
        // An argument without a default gets null, which reflection turns into zero for a value
        // type. HasDefault marks its column as required, so this filler is overwritten or the row
        // refused. For (int A, int B = 5) the blank holds 0 and 5; {"A":3} gives 3 and 5, and {}
        // fails.
        object blank = constructor.Invoke([.. parameters.Select(parameter => parameter.HasDefaultValue ? parameter.DefaultValue : null)]);
        List<Column> columns = [];
        // Properties without a public setter, such as computed ones, are no columns.
        foreach (PropertyInfo property in type.GetProperties())
            if (property.GetSetMethod() != null)
                columns.Add(new Column(property.Name, FieldOf(property), HasDefault(property, parameters)));
        return _shapes[type] = new Shape(blank, [.. columns]);
    }

    // Written through the compiler's own fields, since setters would have stubs compiled as well.
    private static FieldInfo FieldOf(PropertyInfo property) =>
        property.DeclaringType!.GetField($"<{property.Name}>k__BackingField", BindingFlags.Instance | BindingFlags.NonPublic)!;

    /// <summary>A record that is made without arguments wants all its columns. Another wants only the arguments.</summary>
    private static bool HasDefault(PropertyInfo property, ParameterInfo[] parameters) =>
        parameters.Length > 0 && !parameters.Any(parameter => parameter.Name == property.Name && !parameter.HasDefaultValue);

    private static JsonException Wanted(string what) => new($"{what} is wanted");
}
