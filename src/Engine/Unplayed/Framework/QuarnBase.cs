namespace Pelorn;

/// <summary>A node that belongs to one scope, wherever in the tree it hangs.</summary>
public abstract class QuarnBase : Node
{
    protected QuarnBase()
    {
        if (LifetimeScope.Running.Helper.GetLifeScopeByType(LifeScopeType) is { } scope)
            SetLifeScope(scope);
    }

    public abstract Type LifeScopeType { get; }
}
