using System.Text;
using System.Text.Json.Nodes;

namespace Brisvale;

/// <summary>An open file with a place to write at.</summary>
public sealed class FileManager(string filePath, FileMode mode) : IDisposable
{
    private readonly FileStream _file = new(filePath, mode);

    public int Length => checked((int)_file.Length);

    public void Write(ReadOnlySpan<byte> buffer) => _file.Write(buffer);

    public void WriteString_UTF_8(string str) => Write(Encoding.UTF8.GetBytes(str));

    public void Close() => _file.Dispose();

    void IDisposable.Dispose() => Close();

    /// <summary>Over what was there.</summary>
    public void Insert(int offset, ReadOnlySpan<byte> buffer)
    {
        _file.Position = offset;
        Write(buffer);
    }

    /// <summary>At the current place; or, given an offset, there, moving back all that follows.</summary>
    public void WriteObject(object obj, int offset = 0)
    {
        byte[] bytes =
            SerializerManager.ConvertObjectToBytes(obj, SerializerManager.Latin)
            ?? throw new ArgumentException($"A {obj.GetType().Name} can't be written.", nameof(obj));
        if (offset == 0)
        {
            Write(bytes);
            return;
        }
        _file.Position = offset;
        Insert(offset, [.. bytes, .. ReadAllBytes()]);
    }

    public void WriteWhileReading(string sourceFilePath)
    {
        using FileStream source = File.OpenRead(sourceFilePath);
        source.CopyTo(_file);
    }

    /// <param name="callback">Hears the length of the file after each chunk.</param>
    public void WriteWhileReading(Stream stream, Action<long>? callback)
    {
        Span<byte> chunk = stackalloc byte[8192];
        while (stream.Read(chunk) is > 0 and var count)
        {
            Write(chunk[..count]);
            callback?.Invoke(_file.Length);
        }
    }

    /// <summary>The rest of the file as one JSON value: bytes from outside never choose a class to be made.</summary>
    public JsonNode? ReadObject() => SerializerManager.Deserialize(ReadAllBytes());

    /// <summary>All of it; the place is then at its end.</summary>
    public byte[] ReadFromStart()
    {
        _file.Position = 0;
        return ReadAllBytes();
    }

    /// <summary>From the current place on.</summary>
    public byte[] ReadAllBytes()
    {
        byte[] bytes = new byte[_file.Length - _file.Position];
        _file.ReadExactly(bytes);
        return bytes;
    }
}
