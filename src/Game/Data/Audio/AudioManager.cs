namespace Marivos;

/// <summary>Music and effects for the game that runs on this thread, as far as the player wants to hear them.</summary>
public sealed class AudioManager : AbstractExecutor
{
    private const string CountDown = "se_CountDown";

    private static Sounds Sounds => LifetimeScope.Running.Get<Sounds>();

    public static void Mute(bool value) => Sounds.MusicMuted = value;

    public static void PlayBGM(string clipName) => Sounds.PlayMusic(clipName);

    public static void PauseBGM(bool pause) => Sounds.PauseMusic(pause);

    public static void PlayOnce(string clipName) => Sounds.PlayOnce(clipName);

    public static void StopSound() => Sounds.StopEffects();

    public static void PlayCountDown() => Sounds.PlayLoop(CountDown);

    public static void HushCountDown(bool hush) => Sounds.HushLoop(hush);

    public static void StopCountDown() => Sounds.StopLoop();

    /// <summary>Once the saved game is read. The recordings themselves are read when they are first heard.</summary>
    public void LoadClips()
    {
        MarivosSaveModel save = Get<MarivosSaveModel>();
        Sounds.EffectsOn = () => save.UserSettings.OpenSound;
        Mute(!save.UserSettings.OpenBgm);
    }
}
