namespace Marivos;

/// <summary>Has everything loaded as soon as the game's services stand, and then the scene built.</summary>
public sealed class MarivosDispatcher : Scope, IInitialized
{
    /// <summary>Games that were begun before it can't go on.</summary>
    private const string OldestVersion = "1.2.0";

    public void Initialized()
    {
        TimeSystem.GetLoacalTime(); // renews the record point
        Get<AssetsManager>().LoadAllAssets(() => Get<GameManager>().Attempt(OnLoaded));
    }

    private void OnLoaded()
    {
        var manager = Get<GameManager>();
        if (manager.WithScene && Get<UserManager>().FirstVersionLowThan(OldestVersion))
            Get<ClearAllDataExecutor>().Show();
        else if (manager.WithScene)
            Get<SceneCreator>().Invoke(SceneCreator.Start);
        manager.Loaded = true;
    }
}
