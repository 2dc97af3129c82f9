namespace Marivos;

public enum VibrationType
{
    Default,
    Pop,
    Peek,
    Nope,
    Light,
    Medium,
    Heavy,
    Rigid,
    Soft,
    Error,
    Success,
    Warning,
    SelectionChanged,
    Custom,
    Pattern,
}

// For machines that can shake, and players who let them. A pattern is milliseconds of pause and of vibration in turn.
public sealed partial class UserManager
{
    private static LifetimeScope Running => LifetimeScope.Running;

    public static void TapVibration(int millSeconds) => VibrateAndroid(0, millSeconds);

    public static void CoinAnimVibration() => TapVibration(10);

    public static void ShipLvUpStarVibration() => TapVibration(10);

    public static void ShipLvUpArrowVibration() => TapVibration(10);

    public static void ShipLvUpZoomInVibration() => VibrateAndroid(0, 50, 50, 50, 50, 50);

    public static void IntoShipVibration() => VibrateAndroid(300, 20, 200, 20, 200, 20, 200, 20);

    public static void BeginSailVibration() => VibrateAndroid(500, 3200);

    // These two moments are meant to be still.
    public static void RewardWheelVibration() { }

    public static void VibrationTest() { }

    public static async void SmogAnimVibration(int delay)
    {
        await Pause(delay);
        VibrateAndroid(0, 50, 50, 50, 50, 50);
    }

    public static void VibrateAndroid(params ReadOnlySpan<int> pattern)
    {
        if (Running.Get<MarivosSaveModel>().UserSettings.OpenShake && !pattern.IsEmpty)
            Running.Get<ISystemServices>().Vibrate(pattern);
    }

    /// <summary>The first number is a <see cref="VibrationType"/>; each further one is the pause before one such vibration.</summary>
    public static async void VibrateIOS(int[] pattern)
    {
        foreach (int pause in pattern.Skip(1))
        {
            await Pause(pause);
            VibrationImpl((VibrationType)pattern[0], 20, null);
        }
    }

    public static void VibrationImpl(VibrationType type, int custom, int[]? pattern) =>
        VibrateAndroid(
            type switch
            {
                VibrationType.Default => [0, 400],
                VibrationType.Pop => [0, 50],
                VibrationType.Peek => [0, 100],
                VibrationType.Nope => [0, 50, 50, 50],
                VibrationType.Custom => [0, custom],
                VibrationType.Pattern => pattern,
                _ => [],
            }
        );

    private static Task Pause(int milliseconds) => Running.Get<MainThread>().Wait(milliseconds / 1000f);
}
