namespace Marivos.Engine;

/// <summary>A node or a service that wants to know when the player turns to the window and away. It hears true right after its start.</summary>
public interface IFocus
{
    void OnApplicationFocus(bool focus);
}

/// <summary>What happens to the program as a whole. The game goes on without the focus.</summary>
public sealed class AppEvents(Store store)
{
    private readonly List<IFocus> _listeners = [];

    public bool Focused { get; private set; } = true;
    public bool Minimised { get; private set; }
    public bool IsQuitting { get; private set; }

    public event Action<bool>? MinimisedChanged;

    /// <summary>Once, while all services are still there: the last moment to save.</summary>
    public event Action? Quitting;

    internal void Add(IFocus listener)
    {
        _listeners.Add(listener);
        Tell(listener.OnApplicationFocus, true);
    }

    internal void Remove(IFocus listener) => _listeners.Remove(listener);

    internal void Take(bool focused, bool minimised)
    {
        if (minimised != Minimised)
        {
            Minimised = minimised;
            foreach (Action<bool> listener in Delegate.EnumerateInvocationList(MinimisedChanged))
                Tell(listener, minimised);
        }
        if (Focused == (focused && !minimised))
            return;
        Focused = !Focused;
        foreach (IFocus listener in _listeners.ToArray())
            if (_listeners.Contains(listener))
                Tell(listener.OnApplicationFocus, Focused);
        store.Flush();
    }

    internal void Quit()
    {
        if (IsQuitting)
            return;
        IsQuitting = true;
        foreach (Action listener in Delegate.EnumerateInvocationList(Quitting))
            Tell(_ => listener(), true);
    }

    private static void Tell(Action<bool> listener, bool value)
    {
        try
        {
            listener(value);
        }
        catch (Exception fault)
        {
            Log.Error("A listener to the window failed", fault);
        }
    }
}
