/*
 * Gives views of a sequence, a collection and a list, each class building on the one before.
 * Reading runs the source's items through Mapping; writing runs the given item through
 * ReverseMapping and hands the result to the source. Without a way back, adding and replacing
 * throw, while searches map the source items one by one and compare the results. Removing and
 * clearing act on the source in both cases.
 */
using System.Collections;

namespace Zenthal.Collections;

/// <summary>A sequence seen through a function. Nothing is copied or kept: every read maps anew.</summary>
public class EnumerableMapper<TIn, TOut>(IEnumerable<TIn> source, Func<TIn, TOut> mapping) : IEnumerable<TOut>
{
    private readonly IEnumerable<TIn> _source = source ?? throw new ArgumentNullException(nameof(source));

    /// <summary>A new one counts at once, also for walks that are under way.</summary>
    public Func<TIn, TOut> Mapping
    {
        get;
        // The initial value below goes straight to the field and not through this setter, so it
        // needs its own null check.
        set => field = value ?? throw new ArgumentNullException();
    } = mapping ?? throw new ArgumentNullException(nameof(mapping));

    public IEnumerator<TOut> GetEnumerator() => new MappingEnumerator<TIn, TOut>(this, _source);

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

/// <summary>With a way back it also takes items in, and searches by the equality of the source.</summary>
public class CollectionMapper<TIn, TOut>(ICollection<TIn> source, Func<TIn, TOut> mapping, Func<TOut, TIn>? reverseMapping = null)
    : EnumerableMapper<TIn, TOut>(source, mapping),
        ICollection<TOut>
{
    private readonly ICollection<TIn> _source = source;

    public Func<TOut, TIn>? ReverseMapping
    {
        get;
        // The constructor accepts null, but once a way back is set it can only be exchanged, not
        // withdrawn.
        set => field = value ?? throw new ArgumentNullException();
    } = reverseMapping;
    public int Count => _source.Count;
    public bool IsReadOnly => _source.IsReadOnly || ReverseMapping == null;

    public void Add(TOut item) => _source.Add(Back(item));

    public void Clear() => _source.Clear();

    /// <summary>
    /// The two functions should be inverses, or the answer depends on which is used. With 12 in the
    /// source, x / 10 as mapping and y * 10 as the way back, 1 is found by mapping (12 / 10 = 1)
    /// but not by going back, which looks for 10.
    /// </summary>
    public virtual bool Contains(TOut item) => ReverseMapping == null ? SourcesOf(item).Any() : _source.Contains(Back(item));

    /// <summary>
    /// ToList ends the walk through the source before the removal changes it. The pattern matches
    /// when one item was found, even if that item is null.
    /// </summary>
    public virtual bool Remove(TOut item) =>
        ReverseMapping == null ? SourcesOf(item).Take(1).ToList() is [var found] && _source.Remove(found) : _source.Remove(Back(item));

    public void CopyTo(TOut[] array, int arrayIndex)
    {
        if (array == null)
            throw new ArgumentNullException(nameof(array), "Array is null.");
        if (arrayIndex < 0)
            throw new ArgumentOutOfRangeException(nameof(arrayIndex), "ArrayIndex is less than 0.");
        // Checked before the first write, so the array is never half filled. An index past the end
        // gives a negative difference and fails too, even for an empty source.
        if (array.Length - arrayIndex < Count)
            throw new ArgumentException(
                "The number of elements in the source ICollection<T> is greater than the available space "
                    + "from arrayIndex to the end of the destination array."
            );
        foreach (TOut item in this)
            array[arrayIndex++] = item;
    }

    protected TIn Back(TOut item) =>
        ReverseMapping != null
            ? ReverseMapping(item)
            : throw new NotSupportedException(
                "Adding or replacing items in the mapped collection is not supported unless a reverse mapping is provided."
            );

    protected bool MapsTo(TIn candidate, TOut item) => EqualityComparer<TOut>.Default.Equals(Mapping(candidate), item);

    private IEnumerable<TIn> SourcesOf(TOut item) => _source.Where(candidate => MapsTo(candidate, item));
}

public sealed class ListMapper<TIn, TOut>(IList<TIn> source, Func<TIn, TOut> mapping, Func<TOut, TIn>? reverseMapping = null)
    : CollectionMapper<TIn, TOut>(source, mapping, reverseMapping),
        IList<TOut>
{
    private readonly IList<TIn> _source = source;

    public TOut this[int index]
    {
        get => Mapping(_source[index]);
        set => _source[index] = Back(value);
    }

    public void Insert(int index, TOut item) => _source.Insert(index, Back(item));

    public void RemoveAt(int index) => _source.RemoveAt(index);

    public override bool Contains(TOut item) => IndexOf(item) >= 0;

    public int IndexOf(TOut item)
    {
        if (ReverseMapping != null)
            return _source.IndexOf(Back(item));
        for (int i = 0; i < Count; i++)
            if (MapsTo(_source[i], item))
                return i;
        return -1;
    }

    /// <summary>
    /// Removes by position, so it takes out the very item that IndexOf matched rather than another
    /// that the source holds equal to it.
    /// </summary>
    public override bool Remove(TOut item)
    {
        int index = IndexOf(item);
        if (index >= 0)
            RemoveAt(index);
        return index >= 0;
    }
}
