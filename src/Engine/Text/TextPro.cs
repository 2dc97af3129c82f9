namespace Marivos.Engine;

/// <summary>A label that can write itself out letter by letter.</summary>
public sealed class TextPro : Label, IUpdate
{
    private Action? _effectCall;
    private float _wait, _untilNext;
    private bool _playing;

    /// <summary>Off: it is seen also beyond the edge of a list or window that it lies in.</summary>
    public bool Maskable { get; set; } = true;

    /// <summary>Setting it shows all of it at once.</summary>
    public string? text
    {
        get => Text;
        set => (Text, Revealed) = (value, int.MaxValue);
    }

    /// <summary>The first character comes at once, the callback one wait after the last. An empty text does nothing.</summary>
    public void PlayEffect(float wait, Action? callback)
    {
        if (LetterCount > 0)
            (_effectCall, _wait, _untilNext, _playing, Revealed) = (callback, wait, wait, true, 1);
    }

    /// <summary>Shows the rest at once. The callback still comes with the next step.</summary>
    public void EffectEnd() => Revealed = int.MaxValue;

    public void Update(float deltaTime)
    {
        if (!_playing)
            return;
        for (_untilNext -= deltaTime; _untilNext <= 0 && Revealed < LetterCount; _untilNext += _wait)
            Revealed++;
        if (_untilNext > 0)
            return;
        (_playing, Revealed) = (false, int.MaxValue);
        _effectCall?.Invoke();
    }

    protected internal override void Draw(Frame frame)
    {
        if (!Maskable)
            frame.PushNoClip();
        base.Draw(frame);
        if (!Maskable)
            frame.PopClip();
    }
}
