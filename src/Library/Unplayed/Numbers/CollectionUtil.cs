/*
 * Searches, builds, drains, rewrites and shuffles sequences, next to two small contracts for
 * pooled objects and item filters. The helpers hold no state of their own. Extracting, shuffling
 * and the modifying forms of ForAll change the caller's list in place, while Filter, Map and the
 * Create methods hand back new collections. All four extractors end in the private TryExtract.
 */
namespace Zenthal.Core;

/// <summary>Is made ready for its next user when it comes back to a pool.</summary>
public interface IReusable
{
    void Reuse();
}

public interface IFilter<in T>
{
    /// <summary>True keeps it.</summary>
    bool Filter(T item);
}

public static class CollectionUtil
{
    /// <summary>In a rising list, the last item that is not greater than the value; -1 if all are.</summary>
    public static int BinarySearchLocation<T>(IReadOnlyList<T> items, T value, IComparer<T>? comparer = null) =>
        BinarySearchLocation<T, T>(items, value, (comparer ?? Comparer<T>.Default).Compare);

    /// <summary>
    /// The comparer must agree with the order of the list. Items before low are known to be not
    /// greater, and items from high on to be greater, so low ends just past the last match. For 1,
    /// 3, 3, 7 and the value 3, low goes from 0 to 3 and high from 4 to 3, which gives 2. An empty
    /// list gives -1.
    /// </summary>
    public static int BinarySearchLocation<TCol, TVal>(IReadOnlyList<TCol> items, TVal value, Func<TCol, TVal, int> comparer)
    {
        int low = 0;
        int high = items.Count;
        while (low < high)
        {
            int middle = low + (high - low) / 2;
            (low, high) = comparer(items[middle], value) > 0 ? (low, middle) : (middle + 1, high);
        }
        return low - 1;
    }

    /// <summary>Each item after the first is made from the one before it.</summary>
    public static T[] CreateArray<T>(int length, T first, Func<T, T> next)
    {
        if (length < 0)
            throw new ArgumentOutOfRangeException(nameof(length), "Length must be non-negative.");
        T[] items = length == 0 ? [] : new T[length];
        // For a length of 0 or 1, next is never called.
        for (int i = 0; i < length; i++)
            items[i] = i == 0 ? first : next(items[i - 1]);
        return items;
    }

    public static List<T> CreateList<T>(int length, T first, Func<T, T> next) => [.. CreateArray(length, first, next)];

    public static T ExtractFirst<T>(IList<T> items) =>
        TryExtractFirst(items, out T? item)
            ? item!
            : throw new InvalidOperationException("Can't extract the first element of an empty list.");

    public static T ExtractLast<T>(IList<T> items) =>
        TryExtractLast(items, out T? item)
            ? item!
            : throw new InvalidOperationException("Can't extract the last element of an empty list.");

    public static bool TryExtractFirst<T>(IList<T> items, out T? item) => TryExtract(items, 0, out item);

    /// <summary>
    /// On an empty list the index is -1, but TryExtract looks at the count before it uses the
    /// index.
    /// </summary>
    public static bool TryExtractLast<T>(IList<T> items, out T? item) => TryExtract(items, items.Count - 1, out item);

    public static T[] Filter<T>(IList<T> items, Func<T, bool> filter) => [.. items.Where(filter)];

    public static TOut[] Map<TIn, TOut>(IList<TIn> items, Func<TIn, TOut> mapper)
    {
        ArgumentNullException.ThrowIfNull(items);
        ArgumentNullException.ThrowIfNull(mapper);
        return [.. items.Select(mapper)];
    }

    public static void ForAll<T>(IEnumerable<T> items, Action<T> action)
    {
        foreach (T item in items)
            action(item);
    }

    public static void ForAll<T>(IList<T> items, Func<T, T> modifier) => ForAll(items, (item, _) => modifier(item));

    public static void ForAll<T>(IList<T> items, Func<T, int, T> modifier)
    {
        for (int i = 0; i < items.Count; i++)
            items[i] = modifier(items[i], i);
    }

    /// <summary>Every order is equally likely.</summary>
    public static void Shuffle<T>(IList<T> items, Random? luck = null)
    {
        ArgumentNullException.ThrowIfNull(items);
        for (int i = 0; i < items.Count; i++)
        {
            // The draw starts at i, so settled places stay settled and an item may keep its own.
            // Drawing from the whole list would spread 27 equal paths over the 6 orders of 3
            // items, which can't come out even.
            int other = (luck ?? Random.Shared).Next(i, items.Count);
            (items[i], items[other]) = (items[other], items[i]);
        }
    }

    /// <summary>From where it stands.</summary>
    public static void CopyTo<T>(IEnumerator<T> enumerator, IList<T> output)
    {
        // MoveNext comes first, so an item the enumerator already stands on is left out. The
        // enumerator is not disposed here.
        while (enumerator.MoveNext())
            output.Add(enumerator.Current);
    }

    public static T[] ToArray<T>(IEnumerator<T> enumerator)
    {
        List<T> rest = [];
        CopyTo(enumerator, rest);
        return [.. rest];
    }

    private static bool TryExtract<T>(IList<T> items, int index, out T? item)
    {
        item = default;
        if (items.Count == 0)
            return false;
        item = items[index];
        items.RemoveAt(index);
        return true;
    }
}
