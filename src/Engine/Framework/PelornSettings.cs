namespace Pelorn;

public enum ESaveMode
{
    Preferences,
    File,
}

public enum EEncrypt
{
    None,
    AES,
}

public sealed class PelornSettingModel : AbstractModel
{
    public PelornSettings PelornSettings { get; } = new();
}

public sealed class PelornSettings
{
    public UISettings UISettings { get; } = new();
    public StorageSettings StorageSettings { get; } = new();
}

public sealed class UISettings
{
    public Vector2 StandardResolution { get; set; } = new(1920, 1080);

    /// <summary>Added on each side on which the screen has a cut-out.</summary>
    public (int Left, int Right, int Top, int Bottom) SafeAreaOffset { get; set; }

    /// <summary>The layers on which screens wait for each other.</summary>
    public EUILayer LayerQueueFlag { get; set; } = EUILayer.top;
}

public sealed class StorageSettings
{
    /// <summary>Seconds between two pushes of committed records.</summary>
    public float AutoSaveInterval { get; set; } = 0.02f;

    public ESaveMode SaveMode { get; set; }
    public EEncrypt Encrypt { get; set; }
}
