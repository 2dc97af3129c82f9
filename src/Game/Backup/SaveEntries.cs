using Brisvale;

namespace Marivos;

/// <summary>The saved game as the backup carries it, and what belongs to this machine alone.</summary>
public static class SaveEntries
{
    private const int TokenLength = 6;

    public static bool IsCarried(string key) => SavedGame.Travelling.Any(entry => entry.Holds(key));

    public static bool IsThisMachines(string key) => SavedGame.ThisMachines.Any(entry => entry.Holds(key)) || IsMilestoneMark(key);

    /// <summary>A record that was never written is left out, and begins anew on the other side as it would here.</summary>
    public static void Pack(Store store, FormatData container)
    {
        foreach (SavedEntry entry in SavedGame.Travelling)
            if (entry.Pack(store) is { } value)
                container.AddValue(entry.BackupKey, value);
    }

    /// <summary>Into a store of its own, where it can be looked at without harm. Entries that aren't known are ignored.</summary>
    /// <exception cref="InvalidDataException">A number or a map is none.</exception>
    public static Store Unpack(FormatData container)
    {
        var store = new Store();
        foreach (string key in container.GetKeys())
            ParsingValue(store, key, container.GetBox(key).GetValue() ?? "");
        return store;
    }

    /// <summary>That this machine has reported a milestone is noted under its token. What travels is the record of them all.</summary>
    private static bool IsMilestoneMark(string key) => key.Length == TokenLength && key.All(char.IsAsciiLetterOrDigit);

    private static void ParsingValue(Store store, string key, string value) =>
        SavedGame.Travelling.FirstOrDefault(entry => entry.BackupKey == key)?.Unpack(store, value);
}
