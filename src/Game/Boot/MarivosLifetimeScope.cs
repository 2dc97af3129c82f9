namespace Marivos;

/// <summary>
/// Every service of the game, in the order in which they are initialised and called. Managers are not among them: they come
/// when they are first asked for.
/// </summary>
public sealed class MarivosLifetimeScope(LifetimeScope parent) : LifetimeScope(parent)
{
    protected override void Configure()
    {
        Serve(new StorageSystem());
    }
}
