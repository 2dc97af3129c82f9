namespace Marivos;

/// <summary>Starts the game, once.</summary>
public sealed class GameManager(LifetimeScope engine, bool withScene)
{
    /// <summary>Off for gallery pages and small tests: no loading screen either.</summary>
    public bool WithScene => withScene;

    public bool Loaded { get; internal set; }

    public void GameStart() => new GamePrepareLifetimeScope(engine, this).Pelorn();
}
