using System.Diagnostics.CodeAnalysis;

namespace Marivos;

/// <summary>A director: tells the passengers in its care what to do, and may wait for one thing at a time, in game time.</summary>
public abstract class BaseFsmImpl
{
    private readonly Delay _delay = new();

    /// <summary>By id. A passenger has one director at a time.</summary>
    protected Dictionary<int, Visitor> Visitors { get; } = [];

    /// <summary>With those who are still on their way here.</summary>
    public int GuestCount => Visitors.Count;

    public abstract void AddVisitor(Visitor visitor);

    /// <summary>The passenger's time here is over.</summary>
    public abstract void VisitorExit(Visitor visitor);

    public virtual void RemoveVisitor(Visitor visitor)
    {
        visitor.Data.ExitBuilding();
        Visitors.Remove(visitor.Data.Id);
    }

    public bool Holds([NotNullWhen(true)] Visitor? visitor) => visitor != null && Visitors.GetValueOrDefault(visitor.Info.Id) == visitor;

    /// <summary>Among all aboard.</summary>
    public static Visitor? FindVisitor(int id) => VisitorManager.I.AllVisitors.GetValueOrDefault(id);

    public void PerformDelay(float second, Action cb, Action<float>? progressCb = null) => _delay.Begin(second, cb, progressCb);

    public void CancelPerformDelay() => _delay.Cancel();

    public void PauseDealy(bool pause) => _delay.Paused = pause;

    /// <param name="speedUpDeltaTime">Game time.</param>
    public virtual void OnUpdate(float deltaTime, float speedUpDeltaTime) => _delay.Update(speedUpDeltaTime);

    /// <summary>Forgets everybody; the passengers themselves stay as they are.</summary>
    public virtual void ResetStatus()
    {
        _delay.Cancel();
        Visitors.Clear();
    }
}
