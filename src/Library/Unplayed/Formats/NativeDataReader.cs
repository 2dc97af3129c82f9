/*
 * Reads back what NativeDataWriter lays out, moving one position forward through a byte array.
 * Fixed-size reads end in Take, the one place that moves the position; arrays and nested objects
 * go through ReadMany and ReadBody, which track the depth. Values carry no names or types here, so
 * they must be read in the order and with the types in which they were written. Null data acts
 * like an empty array.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;

namespace Vandrel;

/// <summary>
/// Walks through little-endian bytes. A read with a default answers it where the bytes run out, and stays where it is;
/// one without fails. No count is believed that the remaining bytes could not hold.
/// </summary>
public sealed class NativeDataReader(byte[]? data)
{
    private int _position;
    private int _depth;

    public byte[]? Data => data;
    public bool Null => data == null;

    private int Left => (data?.Length ?? 0) - _position;

    public byte ReadByte() => Read<byte>();

    public bool ReadBoolean() => Read<byte>() != 0;

    public short ReadShort() => Read<short>();

    public int ReadInt() => Read<int>();

    public long ReadLong() => Read<long>();

    public float ReadFloat() => Read<float>();

    public double ReadDouble() => Read<double>();

    public byte ReadByte(byte otherwise) => ReadOr(otherwise);

    public bool ReadBoolean(bool otherwise) => Left > 0 ? ReadBoolean() : otherwise;

    public short ReadShort(short otherwise) => ReadOr(otherwise);

    public int ReadInt(int otherwise) => ReadOr(otherwise);

    public long ReadLong(long otherwise) => ReadOr(otherwise);

    public float ReadFloat(float otherwise) => ReadOr(otherwise);

    public double ReadDouble(double otherwise) => ReadOr(otherwise);

    /// <summary>Empty if its length runs past the end.</summary>
    public byte[]? ReadBytes() => ReadBlock<byte>();

    public int[]? ReadIntArray() => ReadBlock<int>();

    public float[]? ReadFloatArray() => ReadBlock<float>();

    public string? ReadString() => ReadBytes() is { } bytes ? Encoding.UTF8.GetString(bytes) : null;

    /// <summary>
    /// The first byte tells whether a value follows. At the end of the data it counts as absent.
    /// </summary>
    public T? ReadNativeData<T>()
        where T : INativeDataReader, new() => ReadBoolean(false) ? ReadBody<T>() : default;

    public T?[]? ReadNativeDataArray<T>()
        where T : INativeDataReader, new() => ReadMany(ReadInt(-1), ReadNativeData<T>);

    public List<T?>? ReadNativeDataList<T>()
        where T : INativeDataReader, new() => ReadNativeDataArray<T>()?.ToList();

    /// <summary>A value without the byte that tells whether it is there.</summary>
    public T ReadBody<T>()
        where T : INativeDataReader, new() =>
        Nested(() =>
        {
            var value = new T();
            value.Reader(this);
            return value;
        });

    /// <summary>Nothing for a negative count.</summary>
    internal T[]? ReadMany<T>(int count, Func<T> read)
    {
        // A value takes at least one byte, so a count above the bytes left can't be true. Checked
        // before the array is made, so that a wrong count can't ask for a huge one.
        if (count > Left)
            throw new AnyNativeDataTypeException($"{count} values can't lie in {Left} bytes.");
        // ToArray must stay inside Nested: the query is lazy, and its reads would otherwise run
        // after the depth was lowered again.
        return count < 0 ? null : Nested(() => Enumerable.Range(0, count).Select(_ => read()).ToArray());
    }

    private T Nested<T>(Func<T> read)
    {
        try
        {
            // Raised inside the try, so that a refused depth is taken back as well and the count
            // stays right after an exception.
            AnyNativeData.CheckDepth(++_depth);
            return read();
        }
        finally
        {
            _depth--;
        }
    }

    private T Read<T>()
        where T : unmanaged => MemoryMarshal.Read<T>(Take(Unsafe.SizeOf<T>()));

    /// <summary>
    /// Too few bytes for the whole value count as none: an int with 3 bytes left gives the default,
    /// and those 3 remain unread.
    /// </summary>
    private T ReadOr<T>(T otherwise)
        where T : unmanaged => Left < Unsafe.SizeOf<T>() ? otherwise : Read<T>();

    /// <summary>
    /// The length counts bytes, not elements: 8 gives two ints. Bytes that don't fill an element
    /// are passed over but not returned. A length beyond the end moves the position past the length
    /// only; a negative or missing one gives null.
    /// </summary>
    private T[]? ReadBlock<T>()
        where T : unmanaged =>
        ReadInt(-1) is >= 0 and var length ? MemoryMarshal.Cast<byte, T>(length > Left ? [] : Take(length)).ToArray() : null;

    /// <summary>
    /// The result is a view into the data, not a copy. The count must not be negative; ReadBlock
    /// makes sure of that for lengths it has read.
    /// </summary>
    private ReadOnlySpan<byte> Take(int count)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(count, Left);
        _position += count;
        return data.AsSpan(_position - count, count);
    }
}
