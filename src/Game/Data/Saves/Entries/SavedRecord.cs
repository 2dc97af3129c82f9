using System.Globalization;

namespace Marivos;

/// <summary>A record that <see cref="MarivosSaveModel"/> holds.</summary>
public interface ISavedRecord
{
    string Key { get; }
    Type Type { get; }

    /// <summary>A new one if there is none that can be read.</summary>
    object ReadOrBegin(StorageSystem storage);
}

/// <summary>A record whose owner reads and writes it by itself.</summary>
/// <param name="isPossible">Whether play can lead to what a well-formed one says.</param>
public class ServiceRecord<T>(string key, Func<T, KnownIds, bool>? isPossible = null) : SavedEntry(key)
{
    public override Type Type => typeof(T);

    public override string? FaultOf(Store store, string storeKey, KnownIds known)
    {
        string text = store.GetString(storeKey);
        if (RecordForm.Fault(text, Type) is { } fault)
            return fault;
        if (isPossible == null)
            return null;
        bool isSound = JsonUtils.ToObject<T>(text) is { } record && Belongs(record, storeKey) && isPossible(record, known);
        return isSound ? null : Impossible;
    }

    public override string? Pack(Store store) => store[Key];

    public override void Unpack(Store store, string value) => store.SetString(Key, value);

    protected virtual bool Belongs(T record, string storeKey) => true;
}

/// <inheritdoc cref="ISavedRecord"/>
public sealed class SavedRecord<T>(string key, Func<T> begin, Func<T, KnownIds, bool>? isPossible = null)
    : ServiceRecord<T>(key, isPossible),
        ISavedRecord
    where T : class
{
    public object ReadOrBegin(StorageSystem storage) => storage.ReadData<T>(Key) ?? begin();
}

/// <summary>One for each room or passenger. Nobody holds them: they are read anew each time.</summary>
public sealed class NumberedRecord<T>(string key, string backupKey, Func<T, int> idOf, Func<T, KnownIds, bool> isPossible)
    : ServiceRecord<T>(key, isPossible)
{
    private const string Number = "{0}";

    private readonly string _stem = key[..^Number.Length];

    public override string BackupKey => backupKey;

    public string KeyOf(int id) => _stem + id.ToString(CultureInfo.InvariantCulture);

    public override bool Holds(string storeKey) => storeKey.StartsWith(_stem, StringComparison.Ordinal) && char.IsAsciiDigit(storeKey[^1]);

    public override IEnumerable<string> KeysIn(Store store) => store.Keys.Where(Holds);

    /// <summary>All of them, in one map.</summary>
    public override string Pack(Store store) => JsonUtils.ToJson(KeysIn(store).ToDictionary(key => key, key => store[key]));

    /// <summary>Each is stored under its own id: a key from outside must not choose the place.</summary>
    public override void Unpack(Store store, string value)
    {
        foreach (string json in JsonUtils.ToObject<Dictionary<string, string>>(value)?.Values ?? throw Unreadable())
        {
            T record = JsonUtils.ToObject<T>(json) ?? throw Unreadable();
            store.SetString(KeyOf(idOf(record)), json);
        }
    }

    protected override bool Belongs(T record, string storeKey) => storeKey == KeyOf(idOf(record));
}
