namespace Marivos;

/// <summary>Something that the store keeps: how damage to it is noticed, and how it travels with the backup.</summary>
public abstract class SavedEntry(string key)
{
    protected const string Impossible = "No play leads to what it says.";

    /// <summary>In the store. With a place for the number, if there is one for each room or passenger.</summary>
    public string Key { get; } = key;

    /// <summary>In the backup.</summary>
    public virtual string BackupKey => Key;

    /// <summary>Of a record. None for a plain value.</summary>
    public virtual Type? Type => null;

    /// <summary>Otherwise the check of a saved game doesn't look at it.</summary>
    public virtual bool IsChecked => true;

    public virtual bool Holds(string storeKey) => storeKey == Key;

    /// <summary>Those of its keys that the store has.</summary>
    public virtual IEnumerable<string> KeysIn(Store store) => store.HasKey(Key) ? [Key] : [];

    /// <summary>What is wrong with what the store has under one of its keys. None if it is sound.</summary>
    public abstract string? FaultOf(Store store, string storeKey, KnownIds known);

    /// <summary>What was never written is left out of the backup, and begins anew on the other side as it would here.</summary>
    public abstract string? Pack(Store store);

    /// <exception cref="InvalidDataException">It can't be read.</exception>
    public abstract void Unpack(Store store, string value);

    protected InvalidDataException Unreadable() => new($"The entry {BackupKey} can't be read.");
}
