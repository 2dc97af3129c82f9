using System.Collections;

namespace Zenthal.Collections;

/// <summary>One walk through a mapped view. The source is opened with the first step, and closed at the end or at a fault.</summary>
internal sealed class MappingEnumerator<TIn, TOut>(EnumerableMapper<TIn, TOut> owner, IEnumerable<TIn> source) : IEnumerator<TOut>
{
    private IEnumerator<TIn>? _open;
    private bool _begun;

    public TOut Current { get; private set; } = default!;
    object? IEnumerator.Current => Current;

    public bool MoveNext()
    {
        if (!_begun)
        {
            _begun = true;
            _open = source.GetEnumerator();
        }
        bool moved = false;
        try
        {
            if (_open?.MoveNext() == true)
            {
                Current = owner.Mapping(_open.Current);
                moved = true;
            }
            return moved;
        }
        finally
        {
            if (!moved)
                Dispose();
        }
    }

    public void Reset() => throw new NotSupportedException();

    public void Dispose()
    {
        using IEnumerator<TIn>? closing = _open;
        _open = null;
    }
}
