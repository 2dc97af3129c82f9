using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Marivos.Engine;

/// <summary>
/// The store on disk. A new file is written beside the old one and takes its place in one step, so a killed process leaves
/// one or the other. The one before is kept, and a file that can't be read is set aside, never overwritten.
/// </summary>
internal sealed class StoreFile(string path)
{
    private const string Mark = "store";
    private const string Texts = "texts";
    private const string Wholes = "wholes";
    private const string Floatings = "floatings";
    private const int Version = 1;

    private bool _unreachable;

    public string Path => path;
    public List<string> Faults { get; } = [];

    private string Before => path + ".old";

    public Dictionary<string, StoredValue> Read() => Read(path) ?? Read(Before) ?? [];

    public void Write(KeyValuePair<string, StoredValue>[] values)
    {
        if (_unreachable)
            throw new IOException($"{path} could not be read at the start and is left as it is");
        Replace(
            path,
            Before,
            file =>
            {
                var options = new JsonWriterOptions { Indented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
                using var json = new Utf8JsonWriter(file, options);
                json.WriteStartObject();
                json.WriteNumber(Mark, Version);
                WriteGroup(json, Texts, values, value => value.Text);
                WriteGroup(json, Wholes, values, value => value.Whole?.ToString(CultureInfo.InvariantCulture));
                WriteGroup(json, Floatings, values, value => value.Floating?.ToString(CultureInfo.InvariantCulture));
                json.WriteEndObject();
            }
        );
    }

    /// <summary>Gives a file new contents, whole or not at all.</summary>
    public static void Replace(string path, string? keepOldAs, Action<Stream> write)
    {
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(path)!);
        string draft = path + ".new";
        using (var file = new FileStream(draft, FileMode.Create, FileAccess.Write, FileShare.None))
        {
            write(file);
            file.Flush(flushToDisk: true);
        }
        if (File.Exists(path))
            File.Replace(draft, path, keepOldAs);
        else
            File.Move(draft, path);
    }

    private static void WriteGroup(
        Utf8JsonWriter json,
        string name,
        KeyValuePair<string, StoredValue>[] values,
        Func<StoredValue, string?> asText
    )
    {
        json.WriteStartObject(name);
        foreach ((string key, StoredValue value) in values)
            if (asText(value) is { } text)
                json.WriteString(key, text);
        json.WriteEndObject();
    }

    private Dictionary<string, StoredValue>? Read(string file)
    {
        try
        {
            return File.Exists(file) ? ParseOrSetAside(file) : null;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            _unreachable = true; // it may be perfectly sound
            Faults.Add($"The saved game {file} can't be opened, so nothing will be saved this time: {fault.Message}");
            return null;
        }
    }

    private Dictionary<string, StoredValue>? ParseOrSetAside(string file)
    {
        try
        {
            return Parse(File.ReadAllBytes(file));
        }
        catch (Exception fault)
            when (fault is JsonException or InvalidOperationException or KeyNotFoundException or FormatException or OverflowException)
        {
            string aside = file + ".bad";
            for (int number = 2; File.Exists(aside); number++)
                aside = $"{file}.bad{number}";
            File.Move(file, aside);
            Faults.Add($"The saved game can't be read and was set aside as {aside}: {fault.Message}");
            return null;
        }
    }

    private static Dictionary<string, StoredValue> Parse(byte[] bytes)
    {
        using JsonDocument document = JsonDocument.Parse(bytes);
        JsonElement root = document.RootElement;
        if (!root.TryGetProperty(Mark, out JsonElement version) || version.GetInt32() != Version)
            throw new FormatException("It was not written by this version of the game.");
        Dictionary<string, StoredValue> values = [];
        ReadGroup(Texts, text => new StoredValue(Text: text));
        ReadGroup(Wholes, text => new StoredValue(Whole: int.Parse(text, CultureInfo.InvariantCulture)));
        ReadGroup(Floatings, text => new StoredValue(Floating: float.Parse(text, CultureInfo.InvariantCulture)));
        return values;

        void ReadGroup(string name, Func<string, StoredValue> parse)
        {
            foreach (JsonProperty entry in root.GetProperty(name).EnumerateObject())
                values[entry.Name] = parse(entry.Value.GetString() ?? throw new FormatException($"{entry.Name} has no value."));
        }
    }
}
