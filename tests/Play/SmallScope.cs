namespace Marivos.Tests;

/// <summary>A scope with just what a test puts in, alone or inside a running game.</summary>
public sealed class SmallScope(Action<LifetimeScope> configure, LifetimeScope? parent = null) : LifetimeScope(parent)
{
    protected override void Configure() => configure(this);
}
