/*
 * Keeps a second list of the source items that pass the filter and tells listeners when it
 * changes. Items come in through Enter and go out through Leave, whether the change began here, in
 * Add, Remove or Clear, or in the source, in OnSourceChanged. Changes begun here are written to
 * the source with its echo muted by _changingSource, as they would be counted twice otherwise.
 * Rejected items are watched as well, since a change of theirs may let them pass later.
 */
using System.Collections;
using System.Collections.Specialized;
using System.ComponentModel;
using Zenthal.Core;
using static System.Collections.Specialized.NotifyCollectionChangedAction;
using Change = System.Collections.Specialized.NotifyCollectionChangedEventArgs;

namespace Zenthal.Collections;

/// <summary>
/// The items of a collection that pass a filter, in the order in which they passed. It follows what is added to the source and removed
/// from it, but no replacements or moves, and asks again about an item that tells of a change.
/// </summary>
public class ObservableFilteredCollection<T> : ICollection<T>, INotifyCollectionChanged, INotifyPropertyChanged
{
    /// <summary>
    /// Goes by the declared type: if T itself doesn't promise the interface, items that have it are
    /// not watched.
    /// </summary>
    private static readonly bool IsItemObservable = typeof(T).IsAssignableTo(typeof(INotifyPropertyChanged));

    private readonly List<T> _accepted = [];
    /// <summary>
    /// What is subscribed to, accepted or not, with one entry for each subscription, so that
    /// Initialize can undo them when the source no longer has the items.
    /// </summary>
    private readonly List<INotifyPropertyChanged> _watched = [];
    private readonly ICollection<T> _source;
    private readonly IFilter<T> _filter;
    private bool _changingSource;

    public ObservableFilteredCollection(ICollection<T> source, Predicate<T> function, params string[]? usedProperties)
        : this(source, new FuncFilter(function), usedProperties) { }

    public ObservableFilteredCollection(ICollection<T> source, IFilter<T> filter, params string[]? usedProperties)
    {
        _source = source ?? throw new ArgumentNullException(nameof(source));
        _filter = filter ?? throw new ArgumentNullException(nameof(filter));
        UsedProperties = usedProperties is [] ? null : usedProperties;
        Initialize();
        if (source is INotifyCollectionChanged telling)
            telling.CollectionChanged += OnSourceChanged;
    }

    public event NotifyCollectionChangedEventHandler? CollectionChanged;
    public event PropertyChangedEventHandler? PropertyChanged;

    public int Count => _accepted.Count;
    public bool IsReadOnly => false;

    /// <summary>What the filter reads. An item is asked about again whichever property has changed.</summary>
    public IReadOnlyList<string>? UsedProperties { get; }

    public bool Contains(T item) => _accepted.Contains(item);

    public void CopyTo(T[] array, int arrayIndex) => _accepted.CopyTo(array, arrayIndex);

    public IEnumerator<T> GetEnumerator() => _accepted.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public void Add(T item)
    {
        // The source gets the item even if the filter then rejects it; in that case listeners here
        // hear nothing.
        Unheard(() => _source.Add(item));
        if (Enter(item))
            Tell(new Change(NotifyCollectionChangedAction.Add, item));
    }

    public bool Remove(T item)
    {
        int index = _accepted.IndexOf(item);
        if (index < 0)
            return false;
        // Hands on the stored object, because an equal one from the caller may be another object,
        // whose event was never subscribed to.
        TakeFromSource(_accepted[index]);
        Tell(new Change(NotifyCollectionChangedAction.Remove, item, index));
        return true;
    }

    /// <summary>What the filter rejects stays in the source.</summary>
    public void Clear()
    {
        // Walks a copy, as each step removes from _accepted. Listeners get a single Reset instead
        // of a change for each item.
        _accepted.ToList().ForEach(TakeFromSource);
        Tell(new Change(Reset));
    }

    protected virtual void OnCollectionChanged(Change record)
    {
        try
        {
            // Handlers ahead of one that throws get this change and then the Reset too. If the
            // Reset throws as well, that exception reaches the caller.
            CollectionChanged?.Invoke(this, record);
        }
        catch (Exception)
        {
            // Some listeners can't digest a change without an index, but all understand this.
            CollectionChanged?.Invoke(this, new Change(Reset));
        }
    }

    protected virtual void OnPropertyChanged(string propertyName) =>
        PropertyChanged?.Invoke(this, new PropertyChangedEventArgs(propertyName));

    private void Initialize()
    {
        // Without this, items that survive a Reset would be subscribed to twice.
        _watched.ForEach(item => item.PropertyChanged -= OnItemPropertyChanged);
        _watched.Clear();
        _accepted.Clear();
        foreach (T item in _source)
            Enter(item);
    }

    private bool Enter(T item)
    {
        if (IsItemObservable && item is INotifyPropertyChanged telling)
        {
            _watched.Add(telling);
            telling.PropertyChanged += OnItemPropertyChanged;
        }
        bool accepted = _filter.Filter(item);
        if (accepted)
            _accepted.Add(item);
        return accepted;
    }

    /// <summary>
    /// The result says whether the item was visible, not whether it was watched. An item that is in
    /// the source twice is watched twice, and each call undoes one of these.
    /// </summary>
    private bool Leave(T item)
    {
        if (item is INotifyPropertyChanged telling && _watched.Remove(telling))
            telling.PropertyChanged -= OnItemPropertyChanged;
        return _accepted.Remove(item);
    }

    private void TakeFromSource(T item)
    {
        Unheard(() => _source.Remove(item));
        Leave(item);
    }

    private void Unheard(Action change)
    {
        _changingSource = true;
        try
        {
            change();
        }
        finally
        {
            // Lifted even when the source throws; otherwise its later changes would all be
            // ignored.
            _changingSource = false;
        }
    }

    private void Tell(Change record)
    {
        OnCollectionChanged(record);
        OnPropertyChanged(nameof(Count));
    }

    private void OnSourceChanged(object? sender, Change record)
    {
        if (_changingSource)
            return;
        if (record.Action == Reset)
            Initialize();
        // Count is used for its side effect: it runs Enter or Leave on each item. Any would stop
        // at the first accepted one and leave the rest of the batch out.
        bool changed = record.Action switch
        {
            NotifyCollectionChangedAction.Add => record.NewItems!.Cast<T>().Count(Enter) > 0,
            NotifyCollectionChangedAction.Remove => record.OldItems!.Cast<T>().Count(Leave) > 0,
            _ => record.Action == Reset,
        };
        if (changed)
            Tell(record);
    }

    private void OnItemPropertyChanged(object? sender, PropertyChangedEventArgs record)
    {
        // The sender has to be the item itself, as nothing else tells which one has changed.
        if (sender is not T item)
            return;
        // Acts only when the answer differs from the present state. An item that fails stays
        // watched, and if it passes again it goes to the end: from A, B, C, a change of A and back
        // leaves B, C, A.
        if (!_filter.Filter(item))
        {
            if (_accepted.Remove(item))
                OnCollectionChanged(new Change(NotifyCollectionChangedAction.Remove, item));
        }
        else if (!_accepted.Contains(item))
        {
            _accepted.Add(item);
            OnCollectionChanged(new Change(NotifyCollectionChangedAction.Add, item));
        }
    }

    /// <summary>
    /// Lets a plain function serve where a filter object is expected, so the class has only one
    /// kind to deal with.
    /// </summary>
    private sealed class FuncFilter(Predicate<T> function) : IFilter<T>
    {
        private readonly Predicate<T> _function = function ?? throw new ArgumentNullException(nameof(function));

        public bool Filter(T item) => _function(item);
    }
}
