using System.Buffers.Binary;
using System.Text;

namespace Brisvale;

public enum IBoxType
{
    KVAL = 2000,
    KFIL,
    KVFI,
}

public static class BoxCommon
{
    public const string KVAL_BOX = "kval";
    public const string KFIL_BOX = "kfil";
    public const string KVFI_BOX = "kvfi";
}

/// <summary>
/// An entry of a container: its tag, its whole size, the size of its key, the key, and then a text, a file, or the size of a text and both.
/// </summary>
public sealed class IBox()
{
    internal const int HeaderSize = 12;

    private const int LongestName = 200;

    private string? _type;
    private string? _value;
    private string? _filePath;
    private ReadOnlyMemory<byte> _content;

    /// <param name="value">For any kind but a text, the path of a file.</param>
    public IBox(string key, string value, IBoxType boxType)
        : this() =>
        (this.key, _type, _value, _filePath) =
            boxType == IBoxType.KVAL ? (key, BoxCommon.KVAL_BOX, value, null) : (key, BoxCommon.KFIL_BOX, (string?)null, (string?)value);

    public IBox(string key, string value, string filePath)
        : this()
    {
        this.key = key;
        _type = BoxCommon.KVFI_BOX;
        _value = value;
        _filePath = filePath;
    }

    public IBox(int position, string type, int totalSize, int keySize, string key)
        : this()
    {
        this.position = position;
        _type = type;
        this.totalSize = totalSize;
        this.keySize = keySize;
        this.key = key;
    }

    public IBox(byte[] bytes, string downloadFolder)
        : this() => Read(bytes, downloadFolder);

    public string? key { get; set; }
    public int position { get; }
    public int totalSize { get; private set; }
    public int keySize { get; private set; }

    /// <summary>Stored only where a file follows the text.</summary>
    public int valueSize { get; private set; }

    private bool HasValue => _type != BoxCommon.KFIL_BOX;
    private bool HasFile => _type != BoxCommon.KVAL_BOX;

    public new string? GetType() => _type;

    public string? GetValue() => _value;

    public string? GetFilePath() => _filePath;

    public void MoveFileTo(string newPath)
    {
        if (File.Exists(_filePath))
            File.Move(_filePath, newPath);
    }

    public void Write(FileManager file)
    {
        CheckKey();
        int start = file.Length;
        keySize = key!.Length;
        file.WriteObject(_type!);
        file.WriteObject(keySize);
        file.WriteObject(key);
        if (HasValue && HasFile)
            file.WriteObject(valueSize = Encoding.UTF8.GetByteCount(_value ?? ""));
        if (HasValue)
            file.WriteString_UTF_8(_value ?? "");
        if (HasFile)
            file.WriteWhileReading(_filePath!);
        totalSize = file.Length - start + sizeof(int);
        file.WriteObject(totalSize, start + _type!.Length);
    }

    /// <summary>A file that it carries is left in the folder, named after the key.</summary>
    /// <exception cref="InvalidDataException">A size doesn't fit, or the key of a file would lead out of the folder.</exception>
    public void Read(byte[] bytes, string downloadFolder)
    {
        Parse(bytes);
        Extract(downloadFolder);
    }

    internal static bool IsPlainName(string name) =>
        name.Length <= LongestName && !name.Contains("..") && !name.Any(letter => char.IsControl(letter) || @"/\:*?""<>|".Contains(letter));

    /// <summary>Takes the box that the bytes begin with.</summary>
    internal void Parse(ReadOnlyMemory<byte> bytes)
    {
        totalSize = Size(bytes.Span, at: 4, most: bytes.Length);
        ReadOnlySpan<byte> box = bytes.Span[..totalSize];
        keySize = Size(box, at: 8, most: totalSize - HeaderSize);
        _type = Encoding.Latin1.GetString(box[..4]);
        key = Encoding.Latin1.GetString(box.Slice(HeaderSize, keySize));
        CheckKey();
        int start = HeaderSize + keySize;
        int textSize = HasValue ? totalSize - start : 0;
        if (HasValue && HasFile)
        {
            textSize = valueSize = Size(box, start, most: textSize - sizeof(int));
            start += sizeof(int);
        }
        _value = HasValue ? Encoding.UTF8.GetString(box.Slice(start, textSize)) : null;
        _content = bytes[(start + textSize)..totalSize];
    }

    internal void Extract(string folder)
    {
        if (HasFile)
            File.WriteAllBytes(_filePath = Path.Combine(Directory.CreateDirectory(folder).FullName, key + ".tmp"), _content.Span);
        _content = default;
    }

    // Also before writing: a save that could not be read back must not pass for one.
    private void CheckKey()
    {
        if (HasFile && !IsPlainName(Encoding.Latin1.GetString(Encoding.Latin1.GetBytes(key!))))
            throw new InvalidDataException("The key of a file in the container is no plain name.");
    }

    private static int Size(ReadOnlySpan<byte> bytes, int at, int most) =>
        bytes.Length - at >= sizeof(int) && BinaryPrimitives.ReadInt32LittleEndian(bytes[at..]) is >= 0 and var size && size <= most
            ? size
            : throw new InvalidDataException("A size in the container doesn't fit the bytes that are there.");
}
