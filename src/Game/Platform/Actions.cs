using System.Text.Json;

namespace Marivos;

/// <summary>An answer of the system services, and whom it is for.</summary>
public sealed record CallbackPayload(string? Identifier, string? Value)
{
    /// <summary>None for a text that is no such record.</summary>
    public static CallbackPayload? FromJson(string? json) => FlattenAction.Read<CallbackPayload>(json);
}

/// <summary>The value of an answer that has none.</summary>
public sealed class Unit
{
    private Unit() { }

    public static Unit Value { get; } = new();
}

/// <summary>A callback of any shape as one that takes the text of an answer. An answer that makes no sense to it is dropped.</summary>
public sealed class FlattenAction(Action<string?> successAction)
{
    private static readonly JsonSerializerOptions Answers = new(JsonSerializerDefaults.Web) { IncludeFields = true };

    public static FlattenAction UnitFlatten(Action action) => UnitFlatten(_ => action());

    public static FlattenAction UnitFlatten(Action<Unit> action) => new(_ => action(Unit.Value));

    public static FlattenAction EnumFlatten<T>(Action<T> action)
        where T : struct, Enum =>
        new(text =>
        {
            if (Member<T>(text) is { } member)
                action(member);
        });

    public static FlattenAction JsonFlatten<T>(Action<T> action)
        where T : class =>
        new(text =>
        {
            if (Read<T>(text) is { } record)
                action(record);
        });

    public void CallOk(string? text) => successAction(text);

    /// <summary>By its name in any case, never by its number.</summary>
    internal static T? Member<T>(string? name)
        where T : struct, Enum =>
        Enum.GetNames<T>().Contains(name, StringComparer.OrdinalIgnoreCase) ? Enum.Parse<T>(name!, ignoreCase: true) : null;

    internal static T? Read<T>(string? json)
        where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<T>(json ?? "null", Answers);
        }
        catch (Exception fault) when (fault is JsonException or ArgumentException)
        {
            Log.Warning($"An answer of the system is dropped: {fault.Message}");
            return null;
        }
    }
}

/// <summary>The callbacks that wait for an answer, by the id that the answer will carry. Each runs once at most.</summary>
public sealed class Actions
{
    private readonly Dictionary<string, FlattenAction> _waiting = [];
    private readonly Dictionary<string, List<string>> _categories = [];

    public string _AddAction(FlattenAction action)
    {
        string id = Guid.NewGuid().ToString();
        _waiting[id] = action;
        return id;
    }

    /// <summary>When one of a category ends well, all others of it are dropped.</summary>
    public void _AddOneshotActioId(string category, string id) =>
        _categories[category] = [.. _categories.GetValueOrDefault(category, []).Where(_waiting.ContainsKey), id];

    public void _Result(CallbackPayload payload)
    {
        // Cleared away first: the callback may ask for the next of its kind.
        FlattenAction? action = PopActionFromPayload(payload);
        RemoveInvalidCallbacks(payload);
        action?.CallOk(payload.Value);
    }

    private FlattenAction? PopActionFromPayload(CallbackPayload payload) =>
        payload.Identifier != null && _waiting.Remove(payload.Identifier, out FlattenAction? action) ? action : null;

    private void RemoveInvalidCallbacks(CallbackPayload payload)
    {
        if (
            payload is not { Identifier: { } id, Value: nameof(AdResult.COMPLETE) or nameof(AdResult.REWARD) }
            || _categories.FirstOrDefault(category => category.Value.Contains(id)) is not ({ } name, var ids)
        )
            return;
        ids.ForEach(other => _waiting.Remove(other));
        _categories.Remove(name);
    }
}
