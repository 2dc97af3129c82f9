/*
 * Calls a set of delegates in turn while letting them change that set. Adding and removing only
 * note the wish in two waiting lists; Invoke has Settle work these into the active list and then
 * walks it. Clear is the exception: it empties the active list at once, so a running pass ends
 * after the current listener.
 */
namespace Zenthal.Core;

/// <summary>Listeners who may come and go during a pass: that counts from the next. The last one fills the gap of one who goes.</summary>
public abstract class Listeners<TListener>
    where TListener : Delegate
{
    public const int InitialActiveSize = 64;

    private readonly List<TListener> _active = new(InitialActiveSize);
    private readonly List<TListener> _coming = [];
    private readonly List<TListener> _going = [];

    /// <summary>
    /// Holds because a listener waits in _going only while it is active, and in _coming only while
    /// it is not: 3 active, 1 coming and 1 going make 3.
    /// </summary>
    public int Count => _active.Count + _coming.Count - _going.Count;

    public void AddListener(TListener listener)
    {
        ArgumentNullException.ThrowIfNull(listener);
        // Takes back a removal that is still waiting, so the listener keeps its place. Equal
        // delegates count as one and are called once.
        _going.Remove(listener);
        if (!_active.Contains(listener) && !_coming.Contains(listener))
            _coming.Add(listener);
    }

    public void RemoveListener(TListener listener)
    {
        ArgumentNullException.ThrowIfNull(listener);
        _coming.Remove(listener);
        if (_active.Contains(listener) && !_going.Contains(listener))
            _going.Add(listener);
    }

    public bool ContainsListener(TListener? listener) =>
        listener != null && (_coming.Contains(listener) || _active.Contains(listener) && !_going.Contains(listener));

    public void Clear()
    {
        _active.Clear();
        _coming.Clear();
        _going.Clear();
    }

    /// <summary>Those who are called in this pass.</summary>
    protected List<TListener> Settle()
    {
        // Leavers go before newcomers enter. From A, B, C, D with B going and E coming this gives
        // A, D, C, E; the other way round E would fill the gap.
        foreach (TListener listener in _going)
            _active.SwapOut(_active.IndexOf(listener));
        _going.Clear();
        _active.AddRange(_coming);
        _coming.Clear();
        return _active;
    }
}

public sealed class CallController : Listeners<Action>
{
    /// <summary>A listener that fails ends the pass.</summary>
    public void Invoke()
    {
        List<Action> active = Settle();
        // Walked by index, since a foreach would throw once a listener calls Clear.
        for (int i = 0; i < active.Count; i++)
            active[i]();
    }

    public static CallController operator +(CallController controller, Action listener)
    {
        controller.AddListener(listener);
        return controller;
    }

    public static CallController operator -(CallController controller, Action listener)
    {
        controller.RemoveListener(listener);
        return controller;
    }
}

public sealed class CallController<T> : Listeners<Action<T>>
{
    /// <summary>A listener that fails ends the pass.</summary>
    public void Invoke(T value)
    {
        List<Action<T>> active = Settle();
        for (int i = 0; i < active.Count; i++)
            active[i](value);
    }

    public static CallController<T> operator +(CallController<T> controller, Action<T> listener)
    {
        controller.AddListener(listener);
        return controller;
    }

    public static CallController<T> operator -(CallController<T> controller, Action<T> listener)
    {
        controller.RemoveListener(listener);
        return controller;
    }
}
