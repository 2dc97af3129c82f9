using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Marivos.Engine;

/// <summary>What stands in a store's file.</summary>
internal static class StoreText
{
    private const string Mark = "store";
    private const string Keys = "keys";
    private const string Texts = "texts";
    private const string Wholes = "wholes";
    private const string Floatings = "floatings";
    private const int Version = 1;

    public static void Write(Stream file, KeyValuePair<string, StoredValue>[] values)
    {
        var options = new JsonWriterOptions { Indented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
        using var json = new Utf8JsonWriter(file, options);
        json.WriteStartObject();
        json.WriteNumber(Mark, Version);
        WriteGroup(json, Texts, values, value => value.Text);
        WriteGroup(json, Wholes, values, value => value.Whole?.ToString(CultureInfo.InvariantCulture));
        WriteGroup(json, Floatings, values, value => value.Floating?.ToString(CultureInfo.InvariantCulture));
        json.WriteStartArray(Keys);
        foreach ((string key, _) in values)
            json.WriteStringValue(key);
        json.WriteEndArray();
        json.WriteEndObject();
    }

    /// <exception cref="FormatException">It is damaged, or somebody else's.</exception>
    /// <exception cref="NotSupportedException">A later version has written it.</exception>
    public static Dictionary<string, StoredValue> Parse(byte[] bytes)
    {
        try
        {
            using JsonDocument document = JsonDocument.Parse(bytes);
            return Parse(document.RootElement);
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException or KeyNotFoundException or OverflowException)
        {
            throw new FormatException(fault.Message, fault);
        }
    }

    private static Dictionary<string, StoredValue> Parse(JsonElement root)
    {
        int version = root.GetProperty(Mark).GetInt32();
        if (version > Version)
            throw new NotSupportedException("A later version of the game has written it.");
        if (version < Version)
            throw new FormatException("No version of the game has written it.");
        Dictionary<string, StoredValue> values = [];
        ReadGroup(Texts, text => new StoredValue(Text: text));
        ReadGroup(Wholes, text => new StoredValue(Whole: int.Parse(text, CultureInfo.InvariantCulture)));
        ReadGroup(Floatings, text => new StoredValue(Floating: float.Parse(text, CultureInfo.InvariantCulture)));

        // A value that has vanished must not pass for one that was never written: it comes back as an empty text.
        if (root.TryGetProperty(Keys, out JsonElement written))
            foreach (JsonElement key in written.EnumerateArray())
                values.TryAdd(key.ToString(), new StoredValue(Text: ""));
        return values;

        void ReadGroup(string name, Func<string, StoredValue> parse)
        {
            foreach (JsonProperty entry in root.GetProperty(name).EnumerateObject())
                values[entry.Name] = parse(entry.Value.GetString() ?? throw new FormatException($"{entry.Name} has no value."));
        }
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
}
