namespace Marivos;

/// <summary>The first thing that a player sees. Shown with true, it first fetches what is missing of the game.</summary>
public sealed class LoadingPanel : Pelorn.LoadingPanel, IEscaped
{
    public const float progressMinW = 70;
    public const float progressMaxW = 647;
    public const float DownloadProgress = 0.5f;

    private const float BetweenDots = 0.3f;
    private const float FadeSeconds = 0.3f;

    /// <summary>So much of the bar is left for the first scene's pictures: when they are read, and when they must be baked.</summary>
    private const float ShareOfReading = 0.25f;
    private const float ShareOfBaking = 0.9f;

    private const float NearlyAll = 0.99f;
    private const float SecondsForTheLast = 10;

    private int _dots;
    private float _sinceDots;
    private bool _needDownload;
    private float _shareOfPictures;
    private float _picturesCome;

    public required Image bgImg { get; init; }

    /// <summary>The harbour and the game's name. Aboard they would look like a fresh start.</summary>
    public required Box TitlePicture { get; init; }
    public required Bar progressBar { get; init; }
    public required Label progressText { get; init; }
    public required IReadOnlyList<Node> points { get; init; }
    public required Button retryBtn { get; init; }
    public required Box downloadFailCon { get; init; }
    public required Label Words { get; init; }

    /// <summary>Rides on the end of the bar; it counts its place from the bar's beginning.</summary>
    public required Box Liner { get; init; }

    private Pictures Pictures => field ??= Get<Pictures>();
    private I18n Languages => field ??= Get<I18n>();

    public override void Show(object?[] args)
    {
        base.Show(args);
        Stage!.Curtained = true;
        if (Pictures.HasAtlas)
        {
            Pictures.InAHurry = Pictures.CacheIsNew;
            _shareOfPictures = Pictures.InAHurry ? ShareOfBaking : ShareOfReading;
        }
        downloadFailCon.Active = false;
        _needDownload = args is [true, ..];
        if (_needDownload)
            BeginDownload();
        else
            ShowShare(0);
    }

    public override void SetProcess(float value) =>
        ShowShare(float.Lerp(_needDownload ? DownloadProgress : 0, 1, value * (1 - _shareOfPictures) + _picturesCome * _shareOfPictures));

    /// <summary>Keeps the key from what it hides.</summary>
    public void Escape() { }

    /// <summary>For a scene that is late: it shows nothing but how many of its pictures have come.</summary>
    public void ShowAsCurtain()
    {
        downloadFailCon.Active = TitlePicture.Active = Words.Active = false;
        _shareOfPictures = 1;
        ShowPicturesCome(0);
    }

    /// <summary>What comes may show that more is needed, but the bar never goes back.</summary>
    public void ShowPicturesCome(float share)
    {
        _picturesCome = MathF.Max(_picturesCome, share);
        SetProcess(1);
    }

    /// <summary>The dots come one by one, so the text gives up its own.</summary>
    public override void UpdateText() => Words.Text = I18n.GetText("Main_des_loading")!.TrimEnd('…', '\u00a0');

    protected override void OnStart()
    {
        retryBtn.OnClick(BeginDownload);
        Languages.Changed += UpdateText; // the player's own language is known only when the saved game has been read
    }

    protected override void OnDestroy() => Languages.Changed -= UpdateText;

    protected override void OnUpdate(float deltaTime)
    {
        _sinceDots += deltaTime;
        if (_sinceDots <= BetweenDots)
            return;
        _sinceDots = 0;
        for (int i = 0; i < points.Count; i++)
            points[i].Active = i < _dots;
        _dots = (_dots + 1) % (points.Count + 1);
    }

    /// <summary>
    /// It stays in front until the scene behind it is whole: nobody should watch the ship being put together, nor read what greets
    /// the player before there is a ship.
    /// </summary>
    protected override async void QuitAnimation()
    {
        Stage!.Canvas.Add(this); // over all layers
        await this.Until(() => Get<GameManager>().Loaded);
        if (Pictures.HasAtlas)
            await AwaitPictures();
        Get<Stage>().Curtained = false;
        Transition(FadeSeconds, Ease.InOutSine, EPanelAction.quit, this.Fading(0));
        LetsTapsThrough = false; // nobody means what only shines through
    }

    /// <summary>
    /// Life goes on behind it, and on a slow machine somebody always takes up a movement that is not painted yet. So it doesn't wait
    /// for the very last ones for ever.
    /// </summary>
    private async Task AwaitPictures()
    {
        Task? patience = null;
        do
        {
            await this.NextFrame(); // a frame that is drawn orders them
            float come = Pictures.InAHurry ? Pictures.ProgressInView : Pictures.Progress;
            ShowPicturesCome(come);
            if (come > NearlyAll)
                patience ??= this.Wait(SecondsForTheLast);
        } while ((Pictures.InAHurry ? Pictures.Lacking : Pictures.Awaited > 0) && patience is not { IsCompleted: true });
        Pictures.InAHurry = false;
        Leftovers.Sweep();
    }

    private void BeginDownload()
    {
        downloadFailCon.Active = false;
        ShowShare(0);
        Get<GPAssetPackMgr>()
            .OldUserBeginDownload(
                share => ShowShare(share * DownloadProgress),
                arrived =>
                {
                    if (arrived)
                        Get<MainDispatcher>().StartMarivos();
                    else
                        downloadFailCon.Active = true;
                }
            );
    }

    private void ShowShare(float share)
    {
        Liner.X = float.Lerp(progressMinW, progressMaxW, share);
        progressBar.Part = Liner.X / progressMaxW;
        progressText.Text = Units.Percent($"{share * 100:N2}");
    }
}
