using System.Text;

namespace Marivos.Engine;

public sealed class BadLanguageTextAsset() : Exception("LanguageTextAsset not supported.");

/// <summary>
/// The texts of one language as the game ships them: a header, then items to the end. An item is a flag, the length of its key,
/// that of its value plus one (0 for no value), and both in UTF-8.
/// </summary>
public static class LanguageTextAsset
{
    public const string StrChecked = "QLTA";
    public const uint CurrentVersion = 1;

    public readonly record struct Header(string Checked, uint Version)
    {
        public static Header Reader(BinaryReader reader) => new(Encoding.ASCII.GetString(reader.ReadBytes(4)), reader.ReadUInt32());

        public void Writer(BinaryWriter writer)
        {
            writer.Write(Encoding.ASCII.GetBytes(Checked));
            writer.Write(Version);
        }
    }

    public static void Writer(BinaryWriter writer, Dictionary<string, string?> dict)
    {
        new Header(StrChecked, CurrentVersion).Writer(writer);
        foreach ((string key, string? value) in dict)
            WriteItem(writer, key, value);
    }

    public static void WriteItem(BinaryWriter writer, string key, string? value)
    {
        byte[] keyBytes = Encoding.UTF8.GetBytes(key ?? throw new NullReferenceException("Key must be non-null."));
        byte[] valueBytes = Encoding.UTF8.GetBytes(value ?? "");
        if (keyBytes.Length > byte.MaxValue)
            throw new ArgumentException($"Key length: {keyBytes.Length}, It is bigger.");
        if (valueBytes.Length + 1 > ushort.MaxValue)
            throw new ArgumentException($"Value length: {valueBytes.Length + 1}, It is bigger.");
        writer.Write((byte)0);
        writer.Write((byte)keyBytes.Length);
        writer.Write((ushort)(value == null ? 0 : valueBytes.Length + 1));
        writer.Write(keyBytes);
        writer.Write(valueBytes);
    }

    public static void Reader(byte[] asset, Dictionary<string, string?> dict) => Reader(new MemoryStream(asset), dict);

    /// <summary>Closes the stream. A table of a newer version reads as empty.</summary>
    public static void Reader(Stream stream, Dictionary<string, string?> dict)
    {
        using var reader = new BinaryReader(stream);
        var header = Header.Reader(reader);
        if (header.Checked != StrChecked)
            throw new BadLanguageTextAsset();
        if (header.Version > CurrentVersion)
            return;
        byte[] keyBuffer = new byte[byte.MaxValue];
        byte[] valueBuffer = new byte[ushort.MaxValue];
        while (stream.Position < stream.Length)
            ReadItem(reader, dict, keyBuffer, valueBuffer);
    }

    /// <summary>An item with a flag that we don't know is passed over.</summary>
    public static void ReadItem(BinaryReader reader, Dictionary<string, string?> dict, byte[] keyBuffer, byte[] valueBuffer)
    {
        byte flag = reader.ReadByte();
        byte keyLength = reader.ReadByte();
        ushort valueLength = reader.ReadUInt16();
        Span<byte> key = keyBuffer.AsSpan(0, keyLength);
        Span<byte> value = valueBuffer.AsSpan(0, Math.Max(0, valueLength - 1));
        if (key.Length + value.Length > reader.BaseStream.Length - reader.BaseStream.Position)
            throw new BadLanguageTextAsset();
        reader.BaseStream.ReadExactly(key);
        reader.BaseStream.ReadExactly(value);
        if (flag == 0)
            dict[Encoding.UTF8.GetString(key)] = valueLength == 0 ? null : Encoding.UTF8.GetString(value);
    }
}
