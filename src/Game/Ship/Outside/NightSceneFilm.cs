/*
 * Plays the opening film and hands over to the game. Init pauses the scene view, sets the night
 * light and waits for the loading screen to give way; Play then starts all movements side by side.
 * The longest chain, with zoom, black and hint, ends in EnterGame, which undoes what Init set up,
 * opens the main panel and destroys the film.
 */
namespace Marivos;

/// <summary>The first seven seconds of a new game: the liner under the moon.</summary>
public sealed class NightSceneFilm : Node
{
    private const float FarSize = 18;
    private const float NearSize = 12;
    private const float ZoomSeconds = 3;
    private const float WaveSeconds = 7;
    private const float FlightSeconds = 3.5f;
    private const float moveSpeed = 0.1f;

    private static readonly AmbientLight Night = new(new Vector3(0.29f, 0.36f, 0.66f));
    private static readonly Vector2 tarPos = new(24, 15);
    /// <summary>
    /// Seconds from the start of the film, matched to the dolphins by position. Zip stops at the
    /// shorter list, so a dolphin beyond the seventh would get no time.
    /// </summary>
    private static readonly float[] DolphinsComeAt = [0, 0.4f, 0.1f, 0.4f, 0.1f, 0.6f, 0.6f];

    /// <summary>Holds the black and the hint; it goes on the canvas.</summary>
    public required Box Overlay { get; init; }
    public required Box blackBg { get; init; }
    public required Label hint_Txt { get; init; }
    public required Node haiLang { get; init; }
    public required IReadOnlyList<(Node Bird, Vector2 From, Vector2 Over, Vector2 To)> seagull { get; init; }
    public required IReadOnlyList<Node> dolphin { get; init; }

    private SceneViewCtrl View => field ??= Get<SceneViewCtrl>();

    public async void Init()
    {
        Stage stage = Get<Stage>();
        // Paused under this node's Name; EnterGame has to release it with the same one.
        View.Pause(true, Name);
        View.SetMainCamera(default, FarSize);
        stage.World.AmbientLight = Night;
        stage.Canvas[EUILayer.top].Add(Overlay);
        blackBg.Alpha = hint_Txt.Alpha = 0;
        // The loading screen stays until these are baked, and the film is too short to begin behind it.
        this.PreparePictures();
        ShipAndWharfManager.I.ShipCtrl.PreparePictures();
        // The wait ends as soon as the panel is hidden or begins to fade. Without a loading panel
        // the film starts at once.
        if (stage.Canvas.All<LoadingPanel>() is [var loading, ..])
            await this.Until(() => loading is not { Shown: true, Alpha: 1 });
        Play();
    }

    public void EnterGame()
    {
        MarivosSaveModel save = Get<MarivosSaveModel>();
        // Saved before the main panel is made, so the film already counts as seen by then.
        save.TutorialData.Plot = true;
        save.SaveTutorialData();
        Get<TrackManager>().Guide(TutMode.Plot);
        View.Pause(false, Name);
        Get<Stage>().World.AmbientLight = AmbientLight.Noon;
        Active = false;
        // The film has had the camera: back to the quay.
        FloorManager.ChangeFloor(FloorManager.CurFloorId, false);
        Get<SceneCreator>().Invoke(SceneCreator.CreateMainPanel);
        // The overlay hangs on the canvas, not on this node, so it needs its own Destroy. Its fade
        // runs on the overlay itself and goes on after the film is gone.
        Overlay.Animate().Append(0.5f, Overlay.Fading(0)).Then(Overlay.Destroy);
        Destroy();
        Get<AssetsManager>().ReleasePlot();
    }

    private void Play()
    {
        AudioManager.PlayBGM("Se_bgm");
        AudioManager.PlayOnce("se_Sail");
        // 24 * 0.1 * 7 is 16.8 across and 15 * 0.1 * 7 is 10.5 up, which keeps to the ship's slope
        // of 0.625.
        Animate().Append(WaveSeconds, haiLang.Moving(default, tarPos * moveSpeed * WaveSeconds), Ease.Linear);
        foreach ((Node bird, Vector2 from, Vector2 over, Vector2 to) in seagull)
            Animate().Append(FlightSeconds, t => bird.Place = TweenTools.OnArc(from, over, to, t), Ease.Linear);
        foreach ((Node leaper, float at) in dolphin.Zip(DolphinsComeAt))
            Animate().Call(at, () => leaper.Active = true);
        // Zoom until 3, hold until 3.5, black by 4.5, hint in by 5, held until 6 and gone at 7, as
        // long as WaveSeconds. The camera jumps to its default size only once the black is opaque,
        // so the jump is not seen.
        Animate()
            .Append(ZoomSeconds, Movements.Counting(FarSize, NearSize, View.SetMainCameraSize), Ease.OutSine)
            .Interval(0.5f)
            .Append(1, blackBg.Fading(0, 1), Ease.Linear)
            .Call(() => View.SetMainCameraSize(SceneViewCtrl.DefaultCameraSize))
            .Append(0.5f, hint_Txt.Fading(0, 1), Ease.Linear)
            .Interval(1)
            .Append(1, hint_Txt.Fading(1, 0), Ease.Linear)
            .Then(EnterGame);
    }
}
