namespace Zenthal.Core;

/// <summary>Listeners who may come and go during a pass: that counts from the next. The last one fills the gap of one who goes.</summary>
public sealed class CallController
{
    public const int InitialActiveSize = 64;

    private readonly List<Action> _active = new(InitialActiveSize), _coming = [], _going = [];

    public int Count => _active.Count + _coming.Count - _going.Count;

    public void AddListener(Action listener)
    {
        ArgumentNullException.ThrowIfNull(listener);
        _going.Remove(listener);
        if (!_active.Contains(listener) && !_coming.Contains(listener))
            _coming.Add(listener);
    }

    public void RemoveListener(Action listener)
    {
        ArgumentNullException.ThrowIfNull(listener);
        _coming.Remove(listener);
        if (_active.Contains(listener) && !_going.Contains(listener))
            _going.Add(listener);
    }

    public bool ContainsListener(Action? listener) =>
        listener != null && (_coming.Contains(listener) || _active.Contains(listener) && !_going.Contains(listener));

    public void Clear()
    {
        _active.Clear();
        _coming.Clear();
        _going.Clear();
    }

    /// <summary>A listener that fails ends the pass.</summary>
    public void Invoke()
    {
        foreach (Action listener in _going)
        {
            _active[_active.IndexOf(listener)] = _active[^1];
            _active.RemoveAt(_active.Count - 1);
        }
        _going.Clear();
        _active.AddRange(_coming);
        _coming.Clear();
        for (int i = 0; i < _active.Count; i++)
            _active[i]();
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
