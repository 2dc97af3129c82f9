namespace Marivos;

/// <summary>Read before all other tables and before the saved game: a new player's purse comes from it.</summary>
public sealed class MarivosGlobalSettingsModel : AbstractModel
{
    public GlobalSettings? Settings { get; private set; }

    /// <summary>
    /// For the start-up load, once the test groups are known. Without these numbers there is no game, so a fault is thrown.
    /// </summary>
    public new void Init()
    {
        string name = Get<ABTestManager>().VariantOf("GlobalSettings", hadValueB: true, hadValueC: true);
        Settings = Get<Tables>().Rows<GlobalSettings>(name) is [var first, ..]
            ? first
            : throw new InvalidDataException($"{name} has no row");
    }
}
