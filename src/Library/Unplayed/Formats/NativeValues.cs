/*
 * Wraps single values and string-keyed maps so that each can write itself to a NativeDataWriter
 * and be filled again from a NativeDataReader. Reader and Writer of a class must handle the same
 * fields in the same order, because nothing in the data would reveal a mismatch. The parameterless
 * constructor gives an instance whose value Reader then replaces. Both dictionary classes hand the
 * pairs they read to Pairs, which turns them into a map.
 */
namespace Vandrel;

public interface INativeDataReader
{
    void Reader(NativeDataReader reader);
}

public interface INativeDataWriter
{
    void Writer(NativeDataWriter writer);
}

/// <summary>A value that reads and writes itself, with no length and no tag of its own.</summary>
public interface INativeData : INativeDataReader, INativeDataWriter;

public sealed class BoolNativeData(bool data) : INativeData
{
    public BoolNativeData()
        : this(false) { }

    public bool Data { get; set; } = data;

    public void Reader(NativeDataReader reader) => Data = reader.ReadBoolean();

    public void Writer(NativeDataWriter writer) => writer.Write(Data);
}

public sealed class IntNativeData(int data) : INativeData
{
    public IntNativeData()
        : this(0) { }

    public int Data { get; set; } = data;

    /// <summary>
    /// ReadInt has to stay paired with the Write overload that the type of Data selects; another
    /// type there changes what is written, but not what is read here.
    /// </summary>
    public void Reader(NativeDataReader reader) => Data = reader.ReadInt();

    public void Writer(NativeDataWriter writer) => writer.Write(Data);
}

public sealed class FloatNativeData(float data) : INativeData
{
    public FloatNativeData()
        : this(0) { }

    public float Data { get; set; } = data;

    public void Reader(NativeDataReader reader) => Data = reader.ReadFloat();

    public void Writer(NativeDataWriter writer) => writer.Write(Data);
}

public sealed class DoubleNativeData(double data) : INativeData
{
    public DoubleNativeData()
        : this(0) { }

    public double Data { get; set; } = data;

    public void Reader(NativeDataReader reader) => Data = reader.ReadDouble();

    public void Writer(NativeDataWriter writer) => writer.Write(Data);
}

public sealed class StringNativeData(string? data) : INativeData
{
    public StringNativeData()
        : this(null) { }

    public string? Data { get; set; } = data;

    public void Reader(NativeDataReader reader) => Data = reader.ReadString();

    public void Writer(NativeDataWriter writer) => writer.WriteString(Data);
}

public sealed class StringKeyValueNativeData(string? key, string? value) : INativeData
{
    public StringKeyValueNativeData()
        : this(null, null) { }

    public string? Key { get; set; } = key;
    public string? Value { get; set; } = value;

    /// <summary>
    /// Key first, then value, as in Writer. If only one side were swapped, the two strings would
    /// trade places without an error.
    /// </summary>
    public void Reader(NativeDataReader reader)
    {
        Key = reader.ReadString();
        Value = reader.ReadString();
    }

    public void Writer(NativeDataWriter writer)
    {
        writer.WriteString(Key);
        writer.WriteString(Value);
    }
}

public sealed class StringDictNativeData(Dictionary<string, string?>? data) : INativeData
{
    public StringDictNativeData()
        : this(null) { }

    public Dictionary<string, string?>? Data { get; set; } = data;

    /// <summary>
    /// A null array leaves Data null, while an empty one gives an empty map. A null element becomes
    /// a pair without a key and so drops out in Pairs.ToMap.
    /// </summary>
    public void Reader(NativeDataReader reader) =>
        Data = Pairs.ToMap(reader.ReadNativeDataArray<StringKeyValueNativeData>()?.Select(pair => (pair?.Key, pair?.Value)));

    public void Writer(NativeDataWriter writer) =>
        writer.WriteMany(Data, pair => writer.WriteNativeData(new StringKeyValueNativeData(pair.Key, pair.Value)));
}

public sealed class NativeDictNativeData(Dictionary<string, object?>? data) : INativeData
{
    public NativeDictNativeData()
        : this(null) { }

    public Dictionary<string, object?>? Data { get; set; } = data;

    /// <summary>
    /// The count is read before ReadMany is called, then key and value in turn, as a tuple is
    /// evaluated from left to right.
    /// </summary>
    public void Reader(NativeDataReader reader) =>
        Data = Pairs.ToMap(reader.ReadMany(reader.ReadInt(), () => (reader.ReadString(), AnyNativeData.Read<object>(reader))));

    public void Writer(NativeDataWriter writer) =>
        writer.WriteMany(
            Data,
            pair =>
            {
                writer.WriteString(pair.Key);
                AnyNativeData.Write(writer, pair.Value);
            }
        );
}

/// <summary>
/// Null stays null. The pairs (a, 1), (null, 2), (b, 3), (a, 4) give a = 4 and b = 3; without the
/// grouping, ToDictionary would throw at the second a.
/// </summary>
file static class Pairs
{
    /// <summary>Of two equal keys the later wins; a pair without a key is passed over.</summary>
    public static Dictionary<string, T>? ToMap<T>(IEnumerable<(string? Key, T Value)>? pairs) =>
        pairs?.Where(pair => pair.Key != null).GroupBy(pair => pair.Key!).ToDictionary(same => same.Key, same => same.Last().Value);
}
