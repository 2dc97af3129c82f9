namespace Marivos;

public static class RecordCollections
{
    /// <summary>The entry of a key, which begins empty.</summary>
    public static TValue GetOrAdd<TKey, TValue>(this Dictionary<TKey, TValue> map, TKey key)
        where TKey : notnull
        where TValue : new() => map.TryGetValue(key, out TValue? value) ? value : map[key] = new TValue();

    /// <summary>False if the list had it already.</summary>
    public static bool AddOnce<T>(this List<T> list, T item)
    {
        if (list.Contains(item))
            return false;
        list.Add(item);
        return true;
    }
}
