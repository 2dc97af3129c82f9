namespace Zenthal;

internal static class Lists
{
    /// <summary>Removes without shifting: the last one fills the gap. False for -1, the answer of a search in vain.</summary>
    public static bool SwapOut<T>(this List<T> list, int index)
    {
        if (index < 0)
            return false;
        list[index] = list[^1];
        list.RemoveAt(list.Count - 1);
        return true;
    }

    /// <summary>False for -1.</summary>
    public static bool Replace<T>(this List<T> list, int index, T item)
    {
        if (index >= 0)
            list[index] = item;
        return index >= 0;
    }
}
