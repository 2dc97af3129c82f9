using System.Globalization;

namespace Brisvale;

/// <summary>Texts and files under keys, back to back in one file.</summary>
public sealed class FormatData(string code, string dataFolder, TimeProvider? time = null)
{
    private const string LastModified = "lastModified";

    private readonly OrderedDictionary<string, IBox> _boxes = [];
    private readonly string _code = IBox.IsPlainName(code) ? code : throw new ArgumentException("A code is a plain name.", nameof(code));

    public string localCreatePath => dataFolder + "/BrisvaleSave/Create/";
    public string localDownloadPath => dataFolder + "/BrisvaleSave/Download/";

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
        AddValue(LastModified, (time ?? TimeProvider.System).GetUtcNow().ToUnixTimeSeconds().ToString(CultureInfo.InvariantCulture));
        using var file = new FileManager(localCreatePath + GetFileName(), FileMode.Create);
        foreach (IBox box in _boxes.Values)
            box.Write(file);
    }

    /// <summary>From the download folder.</summary>
    public void Read() => Read(File.ReadAllBytes(localDownloadPath + GetFileName()));

    /// <exception cref="InvalidDataException">It is damaged. Nothing was taken from it, and no file written.</exception>
    public void Read(ReadOnlyMemory<byte> bytes)
    {
        OrderedDictionary<string, IBox> found = [];
        while (!bytes.IsEmpty)
        {
            var box = new IBox();
            box.Parse(bytes);
            if (_boxes.ContainsKey(box.key!) || !found.TryAdd(box.key!, box))
                throw new InvalidDataException("Two boxes of the container have the same key.");
            bytes = bytes[box.totalSize..];
        }
        foreach (IBox box in found.Values)
        {
            box.Extract(localDownloadPath);
            AddBox(box);
        }
    }
}

/// <summary>The containers of one game, by their codes, and the time stamps that go with them.</summary>
public sealed class BrisvaleSave(string dataFolder, TimeProvider? time = null)
{
    private readonly Dictionary<string, FormatData> _containers = [];

    /// <summary>The one last made for each code.</summary>
    public IReadOnlyDictionary<string, FormatData> fdDic => _containers;

    public FormatData CreateFormatData(string code) => _containers[code] = new FormatData(code, dataFolder, time);

    public static long ConvertDateTimep(DateTime time) => (time.ToUniversalTime() - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerSecond;

    /// <summary>Seconds or milliseconds.</summary>
    public static bool IsTimestamp(string input) => input.Length is 10 or 13 && input.All(char.IsAsciiDigit);

    /// <summary>Local time, to the second.</summary>
    public static DateTime GetTime(string timeStamp) => DateTimeOffset.FromUnixTimeSeconds(
        long.Parse(timeStamp.AsSpan(0, Math.Min(10, timeStamp.Length)), CultureInfo.InvariantCulture)).LocalDateTime;
}
