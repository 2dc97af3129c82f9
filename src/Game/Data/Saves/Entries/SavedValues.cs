using System.Globalization;

namespace Marivos;

/// <param name="isPossible">Without it, it isn't checked.</param>
public sealed class SavedText(string key, Func<string, bool>? isPossible = null) : SavedEntry(key)
{
    public override bool IsChecked => isPossible != null;

    public override string? FaultOf(Store store, string storeKey, KnownIds known) =>
        isPossible == null || isPossible(store.GetString(storeKey)) ? null : Impossible;

    public override string? Pack(Store store) => store[Key];

    public override void Unpack(Store store, string value) => store.SetString(Key, value);
}

public sealed class SavedWhole(string key) : SavedEntry(key)
{
    /// <summary>It is never below zero, which is checked.</summary>
    public bool IsCount { get; init; }

    /// <summary>The backup has it even if it was never written.</summary>
    public bool AlwaysTravels { get; init; }

    public override bool IsChecked => IsCount;

    public override string? FaultOf(Store store, string storeKey, KnownIds known) =>
        !IsCount || store.GetInt(storeKey, otherwise: -1) >= 0 ? null : "It is no count.";

    public override string? Pack(Store store) =>
        AlwaysTravels || store.HasKey(Key) ? store.GetInt(Key).ToString(CultureInfo.InvariantCulture) : null;

    public override void Unpack(Store store, string value) =>
        store.SetInt(Key, int.TryParse(value, CultureInfo.InvariantCulture, out int number) ? number : throw Unreadable());
}

public sealed class SavedFloating(string key) : SavedEntry(key)
{
    public override bool IsChecked => false;

    public override string? FaultOf(Store store, string storeKey, KnownIds known) => null;

    public override string? Pack(Store store) => store.HasKey(Key) ? store.GetFloat(Key).ToString(CultureInfo.InvariantCulture) : null;

    public override void Unpack(Store store, string value)
    {
        if (!float.TryParse(value, CultureInfo.InvariantCulture, out float number) || !float.IsFinite(number))
            throw Unreadable();
        store.SetFloat(Key, number);
    }
}
