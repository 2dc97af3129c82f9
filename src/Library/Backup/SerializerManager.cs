using System.Reflection;
using System.Runtime.InteropServices;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Brisvale;

/// <summary>A picture that travels as a PNG file. Pixels are the engine's business.</summary>
public interface IPngImage
{
    /// <exception cref="InvalidDataException">It is no such file, or a damaged one.</exception>
    static abstract object FromPng(byte[] file);

    byte[] ToPng();
}

/// <summary>Single values as bare little-endian bytes, without tag or length: whoever reads must know what was written.</summary>
public static class SerializerManager
{
    public const string Latin = "iso8859-1";
    public const string Utf8 = "utf-8";

    private static readonly JsonSerializerOptions Json = new() { IncludeFields = true };

    /// <summary>Nothing for a kind that it doesn't know.</summary>
    public static byte[]? ConvertObjectToBytes(object? obj, string encoding) =>
        obj switch
        {
            string text => Named(encoding).GetBytes(text),
            bool value => Raw(value),
            byte value => [value],
            char value => Raw(value),
            short value => Raw(value),
            ushort value => Raw(value),
            int value => Raw(value),
            uint value => Raw(value),
            long value => Raw(value),
            ulong value => Raw(value),
            float value => Raw(value),
            double value => Raw(value),
            decimal value => Raw((double)value),
            DateTime time => Raw(time.Ticks),
            TimeSpan span => Raw(span.Ticks),
            Guid id => id.ToByteArray(),
            byte[] bytes => bytes,
            char[] or int[] or uint[] or float[] => Flat((Array)obj),
            MemoryStream memory => memory.ToArray(),
            Stream stream => Rest(stream),
            IPngImage image => image.ToPng(),
            _ => null,
        };

    /// <summary>The default for a kind that it doesn't know. Too few bytes are an <see cref="ArgumentException"/>.</summary>
    public static T? ConvertBytesToObject<T>(byte[] bytes, string encoding) =>
        Value(typeof(T), bytes, encoding) is T value ? value : default;

    public static T? ConvertBytesToObject<T>(byte[] bytes, int offset, int length, string encoding) =>
        ConvertBytesToObject<T>(InterceptBytes(bytes, offset, length), encoding);

    public static byte[] Serialize<T>(T obj) => JsonSerializer.SerializeToUtf8Bytes(obj, Json);

    public static T? Deserialize<T>(byte[] bytes) => JsonSerializer.Deserialize<T>(bytes, Json);

    public static byte[]? ReadFileToBytes(string filePath) => File.Exists(filePath) ? File.ReadAllBytes(filePath) : null;

    public static byte[] InterceptBytes(byte[] sourceArray, int sourceIndex, int length) => [.. sourceArray.AsSpan(sourceIndex, length)];

    /// <exception cref="JsonException">Also for a broken letter or a name used twice, which a node would find only when asked.</exception>
    public static JsonNode? Deserialize(byte[] bytes)
    {
        try
        {
            var node = JsonNode.Parse(Encoding.UTF8.GetString(bytes), documentOptions: new() { AllowDuplicateProperties = false });
            node?.ToJsonString();
            return node;
        }
        catch (InvalidOperationException fault)
        {
            throw new JsonException(fault.Message, fault);
        }
    }

    private static object? Value(Type kind, byte[] bytes, string encoding) =>
        Type.GetTypeCode(kind) switch
        {
            _ when kind.IsEnum => null,
            TypeCode.String => Named(encoding).GetString(bytes),
            TypeCode.Boolean => Read<byte>(bytes) != 0,
            TypeCode.Byte => Read<byte>(bytes),
            TypeCode.Char => Read<char>(bytes),
            TypeCode.Int16 => Read<short>(bytes),
            TypeCode.UInt16 => Read<ushort>(bytes),
            TypeCode.Int32 => Read<int>(bytes),
            TypeCode.UInt32 => Read<uint>(bytes),
            TypeCode.Int64 => Read<long>(bytes),
            TypeCode.UInt64 => Read<ulong>(bytes),
            TypeCode.Single => Read<float>(bytes),
            TypeCode.Double => Read<double>(bytes),
            TypeCode.Decimal => (decimal)Read<double>(bytes),
            TypeCode.DateTime => new DateTime(Read<long>(bytes)),
            _ when kind == typeof(TimeSpan) => new TimeSpan(Read<long>(bytes)),
            _ when kind == typeof(Guid) => Read<Guid>(bytes),
            _ when kind == typeof(byte[]) => bytes,
            _ when kind == typeof(char[]) => ReadAll<char>(bytes),
            _ when kind == typeof(int[]) => ReadAll<int>(bytes),
            _ when kind == typeof(uint[]) => ReadAll<uint>(bytes),
            _ when kind == typeof(float[]) => ReadAll<float>(bytes),
            _ when kind == typeof(Stream) || kind == typeof(MemoryStream) => new MemoryStream(bytes),
            _ when kind.IsClass && kind.IsAssignableTo(typeof(IPngImage)) => kind.GetMethod(nameof(IPngImage.FromPng))!
                .Invoke(null, BindingFlags.DoNotWrapExceptions, null, [bytes], null),
            _ => null,
        };

    private static Encoding Named(string encoding) => encoding == Latin ? Encoding.Latin1 : Encoding.GetEncoding(encoding);

    private static byte[] Raw<T>(T value)
        where T : unmanaged => [.. MemoryMarshal.AsBytes([value])];

    private static T Read<T>(byte[] bytes)
        where T : unmanaged => MemoryMarshal.Read<T>(bytes);

    private static T[] ReadAll<T>(byte[] bytes)
        where T : unmanaged
    {
        T[] values = [.. MemoryMarshal.Cast<byte, T>(bytes)];
        return Buffer.ByteLength(values) == bytes.Length
            ? values
            : throw new ArgumentException("The last value is cut off.", nameof(bytes));
    }

    private static byte[] Flat(Array values)
    {
        byte[] bytes = new byte[Buffer.ByteLength(values)];
        Buffer.BlockCopy(values, 0, bytes, 0, bytes.Length);
        return bytes;
    }

    private static byte[] Rest(Stream stream)
    {
        var rest = new MemoryStream();
        stream.CopyTo(rest);
        return rest.ToArray();
    }
}
