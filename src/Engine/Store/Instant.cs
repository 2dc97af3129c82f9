using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Pelorn;

/// <summary>
/// A point in universal time, from or up to which a duration is reckoned. It is stored as the local date with its offset, so
/// neither a journey nor the end of summer time moves it. The default is none, and lies before all others.
/// </summary>
[JsonConverter(typeof(StoredForm))]
public readonly record struct Instant(DateTimeOffset Time)
{
    public bool IsNone => Time == default;

    /// <summary>None for a text that is no date. One without an offset, as the first version wrote them, is local time.</summary>
    public static Instant Parse(string? text) =>
        DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, out DateTimeOffset time) && time.Year > 1 ? new Instant(time) : default;

    public Instant AddSeconds(double seconds) => new(Time.AddSeconds(seconds));

    public override string ToString() => Time.ToString(CultureInfo.InvariantCulture);

    public static TimeSpan operator -(Instant later, Instant earlier) => later.Time - earlier.Time;

    public static bool operator <(Instant first, Instant second) => first.Time < second.Time;

    public static bool operator >(Instant first, Instant second) => first.Time > second.Time;

    /// <summary>That of a <see cref="DateTimeEx"/>, which older saved games have in its place.</summary>
    private sealed class StoredForm : JsonConverter<Instant>
    {
        public override Instant Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
            Parse(JsonSerializer.Deserialize<DateTimeEx>(ref reader, options)?.str);

        public override void Write(Utf8JsonWriter writer, Instant value, JsonSerializerOptions options)
        {
            writer.WriteStartObject();
            writer.WriteString(nameof(DateTimeEx.str), value.ToString());
            writer.WriteEndObject();
        }
    }
}
