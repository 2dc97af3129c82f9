namespace Marivos;

/// <summary>The first thing that a player sees. Shown with true, it first fetches what is missing of the game.</summary>
public sealed class LoadingPanel : Pelorn.LoadingPanel
{
    public const float progressMinW = 70;
    public const float progressMaxW = 647;
    public const float DownloadProgress = 0.5f;

    private const float BetweenDots = 0.3f;
    private const float FadeSeconds = 0.3f;
    private const float LongestWaitForPictures = 3;

    private int _dots;
    private float _sinceDots;
    private bool _needDownload;

    public required Image bgImg { get; init; }
    public required Bar progressBar { get; init; }
    public required Label progressText { get; init; }
    public required IReadOnlyList<Node> points { get; init; }
    public required Button retryBtn { get; init; }
    public required Box downloadFailCon { get; init; }
    public required Label Words { get; init; }

    /// <summary>Rides on the end of the bar; it counts its place from the bar's beginning.</summary>
    public required Box Liner { get; init; }

    public override void Show(object?[] args)
    {
        base.Show(args);
        downloadFailCon.Active = false;
        _needDownload = args is [true, ..];
        if (_needDownload)
            BeginDownload();
        else
            ShowShare(0);
    }

    public override void SetProcess(float value) => ShowShare(_needDownload ? float.Lerp(DownloadProgress, 1, value) : value);

    /// <summary>The dots come one by one, so the text gives up its own.</summary>
    public override void UpdateText() => Words.Text = I18n.GetText("Main_des_loading")!.TrimEnd('.', '…');

    protected override void OnStart() => retryBtn.OnClick(BeginDownload);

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

    /// <summary>It stays in front until the scene behind it is whole: nobody should watch the ship being put together.</summary>
    protected override async void QuitAnimation()
    {
        SortingOrder = 1;
        await this.Until(() => Get<GameManager>().Loaded);
        double latest = Get<Clock>().Seconds + LongestWaitForPictures;
        await this.Until(() => !Get<Pictures>().Busy || Get<Clock>().Seconds > latest);
        CatchesTaps = false;
        Transition(FadeSeconds, Ease.InOutSine, EPanelAction.quit, this.Fading(0));
    }

    private void BeginDownload()
    {
        downloadFailCon.Active = false;
        ShowShare(0);
        progressText.Text = "0%";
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
        progressText.Text = $"{share * 100:N2}%";
    }
}
