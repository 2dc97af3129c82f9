/*
 * Writes values whose type is known only at run time, and reads them back by the tag in front.
 * Write finds the handler by the value's type in ByType, ReadTagged by the tag in ById, and the
 * handler deals with the body. Both maps are filled with the built-in kinds first; Register adds
 * further ones, which must be done before such values are written or read. Arrays go through
 * WriteMany and ReadMany, which also count the nesting.
 */
using System.Collections.Concurrent;

namespace Vandrel;

public sealed class AnyNativeDataTypeException(string message) : Exception(message);

/// <summary>
/// Values that say what they are: a tag, then the body. 0 is null, a negative tag an array of that kind, -9 an array of anything.
/// Tags are part of the format, so they hold for the whole process and can't be taken back.
/// </summary>
public static class AnyNativeData
{
    private const int BytesTag = 9;
    private const int MixedTag = -9;
    private const int FirstOwnTag = 256;
    private const int DeepestNesting = 64;

    /// <summary>
    /// Kept out of both maps, because its negative tag already means a mixed array. So an array of
    /// byte arrays has no tag of its own here, but byte arrays can stand in an object[].
    /// </summary>
    private static readonly BytesNativeDataType Bytes = new(BytesTag);
    private static readonly ConcurrentDictionary<long, INativeDataType> ById = [];
    private static readonly ConcurrentDictionary<Type, INativeDataType> ByType = [];

    static AnyNativeData() =>
        Array.ForEach<INativeDataType>(
            [
                new ByteNativeDataType(1),
                new BoolNativeDataType(2),
                new Int16NativeDataType(3),
                new Int32NativeDataType(4),
                new Int64NativeDataType(5),
                new Float32NativeDataType(6),
                new Float64NativeDataType(7),
                new StringNativeDataType(8),
            ],
            RegisterInner
        );

    /// <summary>False if the id or the type is taken.</summary>
    public static bool Register<T>(int index)
        where T : INativeData, new()
    {
        if (index < FirstOwnTag)
            throw new ArgumentException("Id range [256, 2147483647)");
        // Checking both maps and filling them must be one step, or two callers could claim the
        // same id or type. Lookups take no lock and rely on the concurrent maps.
        lock (ById)
        {
            if (ById.ContainsKey(index) || ByType.ContainsKey(typeof(T)))
                return false;
            RegisterInner(new NativeNativeDataType<T>(index));
            return true;
        }
    }

    public static void RegisterInner(INativeDataType handler) => ById[handler.Type] = ByType[handler.ValueType] = handler;

    /// <summary>
    /// The cast unboxes, so T must fit what was written: a stored int can't be read as long, and
    /// null needs a T that can be null.
    /// </summary>
    public static T? Read<T>(NativeDataReader reader) => (T?)ReadTagged(reader);

    public static void Write(NativeDataWriter writer, object? value)
    {
        Type? type = value?.GetType();
        // Exact types decide. An object[] must be caught before the general array case, where
        // object would be an unknown kind. An int[] of 5 and 6 becomes -4, 2, 5, 6: four ints, 16
        // bytes.
        if (type == null)
            writer.Write(0);
        else if (type == typeof(object[]))
        {
            writer.Write(MixedTag);
            writer.WriteMany((object?[])value!, element => Write(writer, element));
        }
        else if (type.IsSZArray && type != typeof(byte[]))
        {
            // Looked up before the tag is written, so an unknown type fails without leaving a tag
            // behind.
            INativeDataType kind = KindOf(type.GetElementType()!);
            writer.Write(-kind.Type);
            writer.WriteMany([.. ((Array)value!).Cast<object?>()], element => kind.Write(writer, element));
        }
        else
        {
            INativeDataType kind = type == typeof(byte[]) ? Bytes : KindOf(type);
            writer.Write(kind.Type);
            kind.Write(writer, value);
        }
    }

    internal static void CheckDepth(int depth)
    {
        if (depth > DeepestNesting)
            throw new AnyNativeDataTypeException($"Values lie more than {DeepestNesting} deep inside each other.");
    }

    private static object? ReadTagged(NativeDataReader reader)
    {
        int tag = reader.ReadInt();
        if (tag == 0)
            return null;
        if (tag == MixedTag)
            return reader.ReadMany(Count(reader), () => ReadTagged(reader));
        // Widened to long because the smallest int has no positive counterpart; it then ends as an
        // unknown id instead of an overflow.
        INativeDataType kind =
            tag == BytesTag
                ? Bytes
                : ById.GetValueOrDefault(Math.Abs((long)tag)) ?? throw new NotSupportedException($"Unknown type id: {tag}");
        if (tag > 0)
            return kind.Read(reader);
        if (reader.ReadMany(Count(reader), () => kind.Read(reader)) is not { } values)
            return null;
        // ReadMany yields an object array; copying it into one of the kind's type gives the caller
        // a real int[] or string[] again.
        var typed = Array.CreateInstance(kind.ValueType, values.Length);
        values.CopyTo(typed, 0);
        return typed;
    }

    /// <summary>
    /// Only -1, which stands for null, is accepted below zero.
    /// </summary>
    private static int Count(NativeDataReader reader) =>
        reader.ReadInt() is >= -1 and var count ? count : throw new AnyNativeDataTypeException("An array has a negative length.");

    private static INativeDataType KindOf(Type type) =>
        ByType.GetValueOrDefault(type) ?? throw new NotSupportedException($"Unknown type: {type.Name}");
}
