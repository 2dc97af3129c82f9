/*
 * Ties a tag and a .NET type to a pair of functions for the body, so that AnyNativeData can treat
 * different kinds alike. The classes below only supply that pair and hold no changing state, so
 * one instance serves many readers and writers.
 */
namespace Vandrel;

/// <summary>Reads and writes the bodies of one kind of value.</summary>
public interface INativeDataType
{
    int Type { get; }
    /// <summary>
    /// Also the element type of the arrays that AnyNativeData builds when reading, so it must match
    /// what Read returns.
    /// </summary>
    Type ValueType { get; }

    object? Read(NativeDataReader reader);
    void Write(NativeDataWriter writer, object? value);
}

public abstract class NativeDataType<T>(int id, Func<NativeDataReader, T> read, Action<NativeDataWriter, T> write) : INativeDataType
{
    public int Type => id;
    public Type ValueType => typeof(T);

    public object? Read(NativeDataReader reader) => read(reader);

    /// <summary>
    /// Unboxing needs the exact type: a boxed int fails in the handler for long, and null fails
    /// where T is a value type.
    /// </summary>
    public void Write(NativeDataWriter writer, object? value) => write(writer, (T)value!);
}

public sealed class ByteNativeDataType(int id) : NativeDataType<byte>(id, from => from.ReadByte(), (to, value) => to.Write(value));

public sealed class BoolNativeDataType(int id) : NativeDataType<bool>(id, from => from.ReadBoolean(), (to, value) => to.Write(value));

public sealed class Int16NativeDataType(int id) : NativeDataType<short>(id, from => from.ReadShort(), (to, value) => to.Write(value));

public sealed class Int32NativeDataType(int id) : NativeDataType<int>(id, from => from.ReadInt(), (to, value) => to.Write(value));

public sealed class Int64NativeDataType(int id) : NativeDataType<long>(id, from => from.ReadLong(), (to, value) => to.Write(value));

public sealed class Float32NativeDataType(int id) : NativeDataType<float>(id, from => from.ReadFloat(), (to, value) => to.Write(value));

public sealed class Float64NativeDataType(int id) : NativeDataType<double>(id, from => from.ReadDouble(), (to, value) => to.Write(value));

public sealed class StringNativeDataType(int id)
    : NativeDataType<string?>(id, from => from.ReadString(), (to, value) => to.WriteString(value));

public sealed class BytesNativeDataType(int id)
    : NativeDataType<byte[]?>(id, from => from.ReadBytes(), (to, value) => to.WriteBytes(value));

/// <summary>
/// The body begins with a presence byte even behind a tag, which lets an array of such objects hold
/// null elements.
/// </summary>
public sealed class NativeNativeDataType<TVal>(int id)
    : NativeDataType<TVal?>(id, from => from.ReadNativeData<TVal>(), (to, value) => to.WriteNativeData(value))
    where TVal : INativeData, new();
