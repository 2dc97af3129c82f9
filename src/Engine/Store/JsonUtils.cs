using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Pelorn;

/// <summary>
/// One form for all that is kept: fields first, then properties; numbers for the members of an enumeration. A list or map that
/// a record begins with is filled up, not replaced. What is computed is written and not read back.
/// </summary>
public static class JsonUtils
{
    private static readonly JsonSerializerOptions Settings = new()
    {
        IncludeFields = true,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals | JsonNumberHandling.AllowReadingFromString,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new CalendarDate() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { Shape } },
    };

    /// <summary>For settings that leave out whatever can't be both read and written.</summary>
    public static IJsonTypeInfoResolver CustomResolver { get; } = new DefaultJsonTypeInfoResolver { Modifiers = { DropOneWayMembers } };

    /// <summary>Works out how a kind is read and written, which is most of what its first use costs. On any thread.</summary>
    public static JsonTypeInfo ShapeOf(Type kind)
    {
        Settings.MakeReadOnly();
        return Settings.GetTypeInfo(kind);
    }

    public static string ToJson(object? obj) => JsonSerializer.Serialize(obj, Settings);

    /// <summary>Nothing if it can't be read.</summary>
    public static T? ToObject<T>(string? data)
    {
        try
        {
            return Read<T>(data);
        }
        catch (JsonException)
        {
            return default;
        }
    }

    public static T? ToObjectEx<T>(JsonElement value) => ToObject<T>(value.GetRawText());

    internal static T? Read<T>(string? data) => string.IsNullOrEmpty(data) ? default : JsonSerializer.Deserialize<T>(data, Settings);

    private static void Shape(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object)
            return;
        if (type.ConstructorAttributeProvider is ConstructorInfo constructor && !constructor.GetParameters().All(IsMember))
            type.CreateObject = () => constructor.Invoke(new object?[constructor.GetParameters().Length]);
        foreach (JsonPropertyInfo member in type.Properties)
        {
            if (member.AttributeProvider is FieldInfo)
                member.Order--;
            if (member.Get != null && !member.PropertyType.IsValueType && !IsComputed(member))
                member.Set = Keeping(member, member.Get, member.Set);
        }

        bool IsMember(ParameterInfo argument) =>
            type.Properties.Any(member =>
                member.PropertyType == argument.ParameterType && member.Name.Equals(argument.Name, StringComparison.OrdinalIgnoreCase)
            );
    }

    private static bool IsComputed(JsonPropertyInfo member) =>
        member is { Set: null, AttributeProvider: PropertyInfo property }
        && !property.GetMethod!.IsDefined(typeof(CompilerGeneratedAttribute));

    /// <summary>Fills the collection that is there, and lets no stored null into it, nor into a member that is never null.</summary>
    private static Action<object, object?>? Keeping(JsonPropertyInfo member, Func<object, object?> get, Action<object, object?>? set)
    {
        MethodInfo? add = member.PropertyType.IsAssignableTo(typeof(IEnumerable)) ? member.PropertyType.GetMethod("Add") : null;
        if (add == null && set == null)
            return null;
        bool mayBeNull = member.IsSetNullable;
        return (record, value) =>
        {
            if (value is IEnumerable stored && add != null && get(record) is { } there)
                Fill(there, stored, add);
            else if (value != null || mayBeNull)
                set?.Invoke(record, value);
        };
    }

    private static void Fill(object there, IEnumerable stored, MethodInfo add)
    {
        if (there is IDictionary map)
        {
            foreach (DictionaryEntry entry in (IDictionary)stored)
                if (entry.Value != null)
                    map[entry.Key] = entry.Value;
        }
        else
            foreach (object element in stored.OfType<object>())
                add.Invoke(there, [element]);
    }

    private static void DropOneWayMembers(JsonTypeInfo type)
    {
        foreach (JsonPropertyInfo member in type.Properties.Where(member => member.Get == null || member.Set == null).ToArray())
            type.Properties.Remove(member);
    }

    /// <summary>
    /// A date in a record is one of the player's calendar. Earlier versions wrote an offset behind it, and in another time zone it
    /// must not turn into the day before.
    /// </summary>
    private sealed class CalendarDate : JsonConverter<DateTime>
    {
        public override DateTime Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
        {
            DateTime date = reader.GetDateTime();
            bool hasOffset = date.Kind != DateTimeKind.Unspecified;
            return hasOffset ? reader.GetDateTimeOffset().DateTime : date;
        }

        public override void Write(Utf8JsonWriter writer, DateTime value, JsonSerializerOptions options) => writer.WriteStringValue(value);
    }
}
