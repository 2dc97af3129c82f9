namespace Marivos;

/// <summary>One thing to wait for, in whatever time it is fed with. The next one replaces it.</summary>
public sealed class Delay
{
    private float _length;
    private Action? _done;
    private Action<float>? _progress;

    public float Timer { get; set; }

    /// <summary>Holds it where it is.</summary>
    public bool Paused { get; set; }

    /// <summary>Progress goes from 0 to exactly 1.</summary>
    public void Begin(float seconds, Action done, Action<float>? progress)
    {
        Timer = 0;
        _length = seconds;
        _done = done;
        _progress = progress;
        Paused = false;
    }

    public void Cancel()
    {
        Timer = 0;
        _done = null;
        _progress = null;
    }

    public void Update(float seconds)
    {
        if (_done == null || Paused)
            return;
        Timer += seconds;
        _progress?.Invoke(Timer < _length ? Timer / _length : 1);
        if (Timer <= _length || _done is not { } done)
            return;
        // Gone before it is called: it may well begin the next one.
        _done = null;
        done();
    }
}
