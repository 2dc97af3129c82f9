/*
 * Mirrors a source list index by index: the item made for source[i] is at i in the target. The
 * constructor makes the first items and then subscribes, and from there Follow repeats each change
 * of the source on the target. This relies on the source giving the right indexes with its
 * changes, and on nothing else writing to the target.
 */
using System.Collections;
using System.Collections.ObjectModel;
using System.Collections.Specialized;

namespace Zenthal.Collections;

/// <summary>One item, made once, for each item of a list that tells of its changes, and in the same order.</summary>
public sealed class ObservableCollectionMapper<TSource, TTarget> : IReadOnlyList<TTarget>, INotifyCollectionChanged
{
    private readonly IList<TSource> _source;
    private readonly Func<TSource, TTarget> _factory;
    private readonly ObservableCollection<TTarget> _target;

    public ObservableCollectionMapper(IList<TSource> source, Func<TSource, TTarget> newItemFactory)
    {
        _source = source ?? throw new ArgumentNullException(nameof(source));
        _factory = newItemFactory ?? throw new ArgumentNullException(nameof(newItemFactory));
        if (source is not INotifyCollectionChanged telling)
            throw new ArgumentException("The source needs to implement the INotifyCollectionChanged interface.");
        _target = [.. source.Select(_factory)];
        // Subscribed only after the target is filled. The handler holds this mapper, so it keeps
        // following for as long as the source keeps the handler.
        telling.CollectionChanged += (_, change) => Follow(change);
    }

    public ObservableCollectionMapper(IList<TSource> source, Func<TSource, TTarget> newItemFactory, Action<TTarget> removeAction)
        : this(source, newItemFactory) => RemoveAction = removeAction ?? throw new ArgumentNullException(nameof(removeAction));

    public event NotifyCollectionChangedEventHandler? CollectionChanged
    {
        // Handlers are attached to the inner collection, which is therefore the sender they are
        // given.
        add => _target.CollectionChanged += value;
        remove => _target.CollectionChanged -= value;
    }

    /// <summary>Gets each made item just before it leaves.</summary>
    public Action<TTarget>? RemoveAction { get; set; }
    public int Count => _target.Count;
    public TTarget this[int index] => _target[index];

    public IEnumerator<TTarget> GetEnumerator() => _target.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private void Follow(NotifyCollectionChangedEventArgs change)
    {
        int from = change.OldStartingIndex;
        int to = change.NewStartingIndex;
        int count = change.OldItems?.Count ?? 0;
        switch (change.Action)
        {
            case NotifyCollectionChangedAction.Add:
                // Two items added at index 2 go in at 2 and 3, each told to listeners as a change
                // of its own.
                foreach (TSource item in change.NewItems!)
                    _target.Insert(to++, _factory(item));
                break;
            case NotifyCollectionChangedAction.Remove:
                // Runs backwards so that the indexes still to come stay valid: from 1 with 3 items
                // it removes 3, 2, 1.
                for (int i = from + count - 1; i >= from; i--)
                {
                    RemoveAction?.Invoke(_target[i]);
                    _target.RemoveAt(i);
                }
                break;
            case NotifyCollectionChangedAction.Replace:
                foreach (TSource item in change.NewItems!)
                {
                    RemoveAction?.Invoke(_target[from]);
                    _target[from++] = _factory(item);
                }
                break;
            case NotifyCollectionChangedAction.Move:
                // The front of the block goes first, so that none of it is pushed aside.
                for (int i = 0; i < count; i++)
                {
                    // Moving B, C in A, B, C, D, E from 1 to 3 takes offset 1 first: Move(2, 4)
                    // gives A, B, D, E, C, and Move(1, 3) gives A, D, E, B, C. With B first, C
                    // would slip to index 1 and the second step would take D. The made items are
                    // kept, so neither the factory nor RemoveAction is called.
                    int offset = to < from ? i : count - 1 - i;
                    _target.Move(from + offset, to + offset);
                }
                break;
            case NotifyCollectionChangedAction.Reset:
                // The change doesn't carry the old items, so they are taken from the target before
                // it is emptied and rebuilt.
                foreach (TTarget item in _target)
                    RemoveAction?.Invoke(item);
                _target.Clear();
                foreach (TSource item in _source)
                    _target.Add(_factory(item));
                break;
        }
    }
}
