using System.Diagnostics.CodeAnalysis;

namespace Marivos;

/// <summary>A director: tells the passengers in its care what to do.</summary>
public abstract class BaseFsmImpl
{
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

    /// <param name="speedUpDeltaTime">Game time.</param>
    public virtual void OnUpdate(float deltaTime, float speedUpDeltaTime) { }

    /// <summary>Forgets everybody; the passengers themselves stay as they are.</summary>
    public virtual void ResetStatus() => Visitors.Clear();
}
