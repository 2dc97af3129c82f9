/*
 * Walks the JSON of a saved record beside the type it should become, and reports the first thing
 * that doesn't fit. Fault parses the text and starts Examine, which goes by the serializer's
 * metadata: objects, dictionaries and lists lead back to Examine for their contents, and single
 * values are deserialized and tested. A misfit travels up as an exception, which Fault turns into
 * a message.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Marivos;

/// <summary>
/// Whether a text is one that the game could have written for a kind of record. Reading forgives much, and what it forgives is
/// lost without a word; this forgives only members that are unknown or missing, as between two versions.
/// </summary>
internal static class RecordForm
{
    /// <summary>None if all is well.</summary>
    public static string? Fault(string text, Type kind)
    {
        try
        {
            using JsonDocument document = JsonDocument.Parse(text);
            Examine(document.RootElement, kind);
            return null;
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException or FormatException or KeyNotFoundException)
        {
            // The JSON calls throw some of these by themselves: InvalidOperationException for a
            // value of the wrong kind, KeyNotFoundException for an absent property.
            return fault.Message;
        }
    }

    private static void Examine(JsonElement stored, Type kind)
    {
        // ExamineMembers passes over a null that its member may hold, so one that arrives here is
        // a fault, in lists and dictionaries too.
        Require(stored.ValueKind != JsonValueKind.Null, "Something in it is null.");
        JsonTypeInfo shape = JsonUtils.ShapeOf(Nullable.GetUnderlyingType(kind) ?? kind);
        // Dates go before objects: a walk through the members would accept any text as the date.
        if (shape.Type == typeof(Instant) || shape.Type == typeof(DateTimeEx))
            ExamineDate(stored.GetProperty(nameof(DateTimeEx.str)).GetString());
        else if (shape.Kind == JsonTypeInfoKind.Object)
            ExamineMembers(stored, shape);
        else if (shape.Kind == JsonTypeInfoKind.Dictionary)
            ExamineEntries(stored, shape);
        else if (shape.Kind == JsonTypeInfoKind.Enumerable)
            foreach (JsonElement element in stored.EnumerateArray())
                Examine(element, shape.ElementType!);
        else if (!IsPossible(stored.Deserialize(shape), stored))
            throw new FormatException($"{stored} is no {kind.Name}.");
    }

    private static void ExamineDate(string? text) =>
        Require(text == null || DateTime.TryParse(text, CultureInfo.InvariantCulture, out _), "A date in it is none.");

    private static void ExamineMembers(JsonElement stored, JsonTypeInfo shape)
    {
        bool anyKnown = false;
        foreach (JsonPropertyInfo member in shape.Properties)
        {
            if (!stored.TryGetProperty(member.Name, out JsonElement value))
                continue;
            anyKnown = true;
            // A member with neither setter nor constructor parameter is not read back, so its
            // content can't matter.
            bool isRead = member.Set != null || member.AssociatedParameter != null;
            bool isLeftEmpty = value.ValueKind == JsonValueKind.Null && member.IsGetNullable;
            if (isRead && !isLeftEmpty)
                Examine(value, member.PropertyType);
        }
        Require(anyKnown, "It has none of its members.");
    }

    private static void ExamineEntries(JsonElement stored, JsonTypeInfo shape)
    {
        foreach (JsonProperty entry in stored.EnumerateObject())
        {
            if (!IsKey(entry.Name, shape.KeyType!))
                throw new FormatException($"{entry.Name} is no {shape.KeyType!.Name}.");
            Examine(entry.Value, shape.ElementType!);
        }
    }

    /// <summary>
    /// Enum.TryParse takes any number that fits, such as 99, so IsDefined must confirm the member.
    /// Keys that are neither enum nor int pass.
    /// </summary>
    private static bool IsKey(string name, Type kind) =>
        kind.IsEnum
            ? Enum.TryParse(kind, name, out object? member) && Enum.IsDefined(kind, member)
            : kind != typeof(int) || int.TryParse(name, CultureInfo.InvariantCulture, out _);

    /// <summary>
    /// BigNum turns a negative mantissa into zero, so the sign is looked up in the stored JSON. A
    /// mantissa of 1 with unit 103 would be 1E309, beyond a double, and fails.
    /// </summary>
    private static bool IsPossible(object? value, JsonElement stored) =>
        value switch
        {
            float number => float.IsFinite(number),
            double number => double.IsFinite(number),
            Enum member => Enum.IsDefined(member.GetType(), member),
            BigNum amount => double.IsFinite(amount.ToDouble()) && stored.GetProperty(nameof(BigNum.TempValue)).GetDouble() >= 0,
            _ => true,
        };

    private static void Require(bool holds, string otherwise)
    {
        if (!holds)
            throw new FormatException(otherwise);
    }
}
