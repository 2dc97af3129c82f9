namespace Marivos;

/// <summary>The door to everything that designers made: tables, templates and pictures.</summary>
public sealed partial class AssetsManager : AbstractSystem
{
    private ResSubSystem Loader => field ??= Get<ResSubSystem>();
    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();

    /// <summary>
    /// Queues all that the first screen needs and has <paramref name="action"/> called when it is there. The order matters: the
    /// test groups choose the tables, the settings fill a new player's purse, the saved game filters the missions.
    /// </summary>
    public void LoadAllAssets(Action action)
    {
        var settings = Get<MarivosGlobalSettingsModel>();
        settings.Init();
        GlobalSettings = settings.Settings!;
        Save.Init();
        Get<AudioManager>().LoadClips();
        LoadAllJson();
        LoadBuildingConfig();
        LoadBuildingOrderConfig();
        InitBuildingPrefab();
        LoadPortBuilding();
        _plotPrefab = Save.TutorialData.Plot ? null : Find("NightSceneFilm");
        LoadLabel(SceneryLabel, allSprcialSceneryPair);
        Loader.LoadUIPanel();
        LoadLabel(ViewLabel, allViewPrefabPair);
        LoadLabel(PersonLabel, allPersonPrefabPair);
        Loader.AddLoadedCall(action);
        Loader.Loading();
    }
}
