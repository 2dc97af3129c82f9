using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Brisvale;

/// <summary>Texts and files under keys, back to back in one file.</summary>
public sealed class FormatData(string code, BrisvaleSave library)
{
    private const string LastModified = "lastModified";
    private const string Seal = "sha256";
    private const int HashLength = 64;

    private readonly OrderedDictionary<string, IBox> _boxes = [];
    private readonly string _code = IBox.IsPlainName(code) ? code : throw new ArgumentException("A code is a plain name.", nameof(code));

    private static int SealSize => IBox.HeaderSize + Seal.Length + HashLength;

    public string localCreatePath => library.CreateFolder;
    public string localDownloadPath => library.DownloadFolder;

    /// <summary>
    /// The last box holds the hash of all before it; without one, a file that is cut between two boxes reads as sound. Set it before
    /// writing. After reading it tells whether such a box was there and is right.
    /// </summary>
    public bool IsSealed { get; set; }

    /// <summary>It ends with a seal, which is right.</summary>
    public static bool IsWhole(ReadOnlySpan<byte> container) =>
        container.Length > SealSize && Encoding.Latin1.GetString(container[^HashLength..]) == HashOf(container[..^SealSize]);

    public string GetCode() => _code;

    public string GetFileName() => _code + ".fd";

    public List<string> GetKeys() => [.. _boxes.Keys];

    /// <summary>An empty one for a key that it doesn't have.</summary>
    public IBox GetBox(string key) => _boxes.GetValueOrDefault(key) ?? new IBox();

    /// <summary>In Unix seconds; 0 if it was never written.</summary>
    public long GetLastModified() => long.TryParse(GetBox(LastModified).GetValue(), CultureInfo.InvariantCulture, out long at) ? at : 0;

    /// <summary>One that replaces another takes its place in the order.</summary>
    public void AddBox(IBox box) => _boxes[box.key!] = box;

    public void AddValue(string key, string value) => AddBox(new IBox(key, value, IBoxType.KVAL));

    /// <summary>The file is read only when the container is written.</summary>
    public void AddFile(string key, string filePath) => AddBox(new IBox(key, filePath, IBoxType.KFIL));

    /// <summary>Nothing happens unless both are there.</summary>
    public void AddValueAndFile(string key, string? value, string filePath)
    {
        if (!string.IsNullOrEmpty(value) && File.Exists(filePath))
            AddBox(new IBox(key, value, filePath));
    }

    public void GenerateAndWriteFDFile()
    {
        Directory.CreateDirectory(localCreatePath);
        AddValue(LastModified, library.TimeStamp());
        _boxes.Remove(Seal);
        using var file = new FileManager(localCreatePath + GetFileName(), FileMode.Create);
        foreach (IBox box in _boxes.Values)
            box.Write(file);
        if (IsSealed)
            new IBox(Seal, HashOf(file.ReadFromStart()), IBoxType.KVAL).Write(file);
    }

    /// <summary>Writes it first. If that fails, the callback hears it like any other failure.</summary>
    public void UpLoad(LoadCallback callback)
    {
        try
        {
            GenerateAndWriteFDFile();
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            LogMgr.ShowLogError(fault);
            callback(LoadState.Failed, new LoadResult { msg = fault.Message });
            return;
        }
        library.UpLoad(this, callback);
    }

    /// <summary>What arrives is in a new container, in the result.</summary>
    public void DownLoad(LoadCallback callback) => library.DownLoadSave(_code, callback);

    public void Delete(LoadCallback? callback) => library.DeleteSave(this, callback);

    /// <summary>From the download folder.</summary>
    public void Read() => Read(File.ReadAllBytes(localDownloadPath + GetFileName()));

    /// <exception cref="InvalidDataException">It is damaged. Nothing was taken from it, and no file written.</exception>
    public void Read(ReadOnlyMemory<byte> bytes)
    {
        OrderedDictionary<string, IBox> found = [];
        ReadOnlyMemory<byte> whole = bytes;
        while (!bytes.IsEmpty)
        {
            var box = new IBox();
            box.Parse(bytes);
            if (_boxes.ContainsKey(box.key!) || !found.TryAdd(box.key!, box))
                throw new InvalidDataException("Two boxes of the container have the same key.");
            bytes = bytes[box.totalSize..];
        }
        IsSealed = IsWhole(whole.Span);
        foreach (IBox box in found.Values)
        {
            box.Extract(localDownloadPath);
            AddBox(box);
        }
    }

    private static string HashOf(ReadOnlySpan<byte> bytes) => Convert.ToHexString(SHA256.HashData(bytes));
}
