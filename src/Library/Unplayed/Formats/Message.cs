/*
 * Carries one answer from native code, with a type byte that decides how its bytes may be read.
 * Text and raw bytes are opened with CovertData, structured values with CovertNativeData; the
 * wrong one of the two throws.
 */
using System.Runtime.InteropServices;
using System.Text;

namespace Vandrel;

/// <summary>An answer of native code. Key and state mean what the sender likes.</summary>
public sealed class Message(int key, int state, byte type, byte[]? data)
{
    public const byte TypeString = 1;
    public const byte TypeBytes = 2;
    public const byte TypeNothing = 3;
    public const byte TypeNativeData = 4;

    /// <summary>
    /// The bytes are copied during construction, so the message doesn't depend on the native memory
    /// afterwards.
    /// </summary>
    public Message(int key, int state, byte type, nint address, int byteSize)
        : this(key, state, type, Copy(address, byteSize)) { }

    public int Key => key;
    public int State => state;
    public byte DataType => type;
    public byte[]? RawData => data;

    /// <summary>Nothing for no address or a negative size.</summary>
    public static byte[]? Copy(nint address, int byteSize)
    {
        if (address == 0 || byteSize < 0)
            return null;
        // Size 0 at a real address gives an empty array, which stays distinct from null.
        byte[] bytes = new byte[byteSize];
        Marshal.Copy(address, bytes, 0, byteSize);
        return bytes;
    }

    /// <summary>
    /// T must be exactly string for text and byte[] for bytes, and null data then gives null. A
    /// message of nothing answers the default for whatever T is asked.
    /// </summary>
    public T? CovertData<T>() =>
        type switch
        {
            TypeString when typeof(T) == typeof(string) => (T?)(object?)(data == null ? null : Encoding.UTF8.GetString(data)),
            TypeBytes when typeof(T) == typeof(byte[]) => (T?)(object?)data,
            TypeString or TypeBytes => throw new InvalidCastException($"Input Type is error.type code: {type}"),
            TypeNothing => default,
            TypeNativeData => throw new ArgumentException("please call CovertNativeData"),
            _ => throw new ArgumentException($"type error.type code: {type}"),
        };

    /// <summary>
    /// The payload is the bare body, without a leading presence byte, hence ReadBody.
    /// </summary>
    public T? CovertNativeData<T>()
        where T : INativeData, new() =>
        type != TypeNativeData ? throw new ArgumentException("type is not NativeData")
        : data == null ? default
        : new NativeDataReader(data).ReadBody<T>();

    public override string ToString()
    {
        // Only text is decoded; other data shows as hex pairs, so the bytes 1 and 171 become
        // "01-AB".
        string text = data == null ? "null" : $"\"{(type == TypeString ? CovertData<string>() : BitConverter.ToString(data))}\"";
        return $$"""{ "Key": {{key}}, "State": {{state}}, "Type": {{type}}, "RawData": {{text}}}""";
    }
}
