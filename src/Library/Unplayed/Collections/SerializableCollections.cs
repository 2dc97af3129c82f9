/*
 * Gives a dictionary and a hash set a second form as plain arrays. OnBeforeSerialize fills the
 * arrays from the live collection; OnAfterDeserialize rebuilds the collection from them and then
 * lets them go. The two must be called around storing and loading, since changes to the collection
 * don't reach the arrays by themselves. The subclasses of the dictionary differ only in how a
 * value is put into its array slot and taken out.
 */
namespace Pelorn;

/// <summary>A map for writers that know only arrays: it lays itself out in two before it is stored, and is rebuilt from them.</summary>
public abstract class SerializableDictionaryBase<TKey, TValue, TValueStorage>(IDictionary<TKey, TValue>? map)
    : Dictionary<TKey, TValue>(map ?? new Dictionary<TKey, TValue>())
    where TKey : notnull
{
    public TKey[]? m_keys { get; set; }
    public TValueStorage[]? m_values { get; set; }

    public void CopyFrom(IEnumerable<KeyValuePair<TKey, TValue>> pairs)
    {
        // Copied before Clear, because the pairs may be this map itself or a lazy query over it,
        // which Clear would empty.
        KeyValuePair<TKey, TValue>[] given = [.. pairs];
        Clear();
        foreach ((TKey key, TValue value) in given)
            this[key] = value;
    }

    public void OnBeforeSerialize()
    {
        // Keys and Values run in the same order, so index i means the same entry in both arrays:
        // a=1, b=2 becomes [a, b] and [1, 2].
        m_keys = [.. Keys];
        m_values = new TValueStorage[Count];
        foreach ((int i, TValue value) in Values.Index())
            SetValue(m_values, i, value);
    }

    /// <summary>Arrays that don't match leave it as it was. Of two equal keys the later wins.</summary>
    public void OnAfterDeserialize()
    {
        if (m_keys == null || m_values == null || m_keys.Length != m_values.Length)
            return;
        // The query is lazy, but CopyFrom runs it to its end before clearing, so the arrays may be
        // released right after. Keys [a, b, a] with values [1, 2, 3] give a=3, b=2.
        CopyFrom(m_keys.Select((key, i) => KeyValuePair.Create(key, GetValue(m_values, i))));
        m_keys = null;
        m_values = null;
    }

    protected abstract void SetValue(TValueStorage[] storage, int i, TValue value);
    protected abstract TValue GetValue(TValueStorage[] storage, int i);
}

public static class SerializableDictionary
{
    /// <summary>Wraps a value that can't stand in an array by itself.</summary>
    public class Storage<T>
    {
        public T data { get; set; } = default!;
    }
}

public class SerializableDictionary<TKey, TValue>(IDictionary<TKey, TValue>? map = null)
    : SerializableDictionaryBase<TKey, TValue, TValue>(map)
    where TKey : notnull
{
    protected override void SetValue(TValue[] storage, int i, TValue value) => storage[i] = value;

    protected override TValue GetValue(TValue[] storage, int i) => storage[i];
}

public class SerializableDictionary<TKey, TValue, TValueStorage>(IDictionary<TKey, TValue>? map = null)
    : SerializableDictionaryBase<TKey, TValue, TValueStorage>(map)
    where TKey : notnull
    where TValueStorage : SerializableDictionary.Storage<TValue>, new()
{
    /// <summary>
    /// The slots of a new array are null, so each value needs a wrapper of its own.
    /// </summary>
    protected override void SetValue(TValueStorage[] storage, int i, TValue value) => storage[i] = new TValueStorage { data = value };

    protected override TValue GetValue(TValueStorage[] storage, int i) => storage[i].data;
}

public class SerializableHashSet<T>(IEnumerable<T>? set = null) : HashSet<T>(set ?? [])
{
    public T[]? m_keys { get; set; }

    public void CopyFrom(IEnumerable<T> items)
    {
        T[] given = [.. items];
        Clear();
        UnionWith(given);
    }

    public void OnBeforeSerialize() => m_keys = [.. this];

    public void OnAfterDeserialize()
    {
        // Null leaves the set as it is, while an empty array empties it. As the array is released
        // afterwards, a second call changes nothing.
        if (m_keys != null)
            CopyFrom(m_keys);
        m_keys = null;
    }
}
