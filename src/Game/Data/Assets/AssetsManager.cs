namespace Marivos;

/// <summary>The door to everything that designers made: tables, templates and pictures.</summary>
public sealed partial class AssetsManager : AbstractSystem
{
    private ResSubSystem Loader => field ??= Get<ResSubSystem>();

    /// <summary>The order matters: the test groups choose the tables, the settings fill a new purse, the saved game filters the missions.</summary>
    public void LoadAllAssets(Action action)
    {
        var settings = Get<MarivosGlobalSettingsModel>();
        settings.Init();
        GlobalSettings = settings.Settings!;
        Get<MarivosSaveModel>().Init();
        Get<AudioManager>().LoadClips();
        LoadAllJson();
        LoadBuildingConfig();
        LoadBuildingOrderConfig();
        Loader.LoadUIPanel();
        Loader.AddLoadedCall(() => Get<MarivosSaveModel>().CorrectionMarivosLv(MarivosMaxLv));
        Loader.AddLoadedCall(action);
        Loader.Loading();
    }
}
