namespace Marivos;

/// <summary>Has everything loaded as soon as the game's services stand, and then the scene built.</summary>
public sealed class MarivosDispatcher : Scope, IInitialized
{
    public void Initialized()
    {
        TimeSystem.GetLoacalTime();   // renews the record point
        Get<AssetsManager>().LoadAllAssets(OnLoaded);
    }

    private void OnLoaded()
    {
        var manager = Get<GameManager>();
        if (manager.WithScene)
            Get<SceneCreator>().Invoke(SceneCreator.Start);
        else
            manager.Loaded = true;
    }
}
