namespace Marivos;

/// <summary>
/// A dialog that springs up with a sound. Its own <c>Show</c> calls this one, then <see cref="ShowAnim(bool, Action?, bool)"/>.
/// It closes at once, without a movement.
/// </summary>
public abstract class CommonPopUpPanel : ScenePausingPanel
{
    public const float StartScale = 0.3f;
    public const float DimAlpha = 0.7f;

    private Sequence? _showSeq;

    /// <summary>For a dialog with a movement of its own.</summary>
    public Curve showCurve { get; init; } = Ease.OutBack;
    public Curve GetShowCurve => showCurve;
    public float showAnimDua { get; init; } = 0.3f;

    /// <summary>The dimmer, needed if it is to fade in.</summary>
    public Box? bgImg { get; init; }

    public override void Show(object?[] args)
    {
        base.Show(args);
        AudioManager.PlayOnce("Se_PopUp");
    }

    public void ShowAnim(bool isShow = true, Action? completeCb = null, bool bgImgAnim = true) =>
        ShowAnim(TweenTarget!, isShow, completeCb, bgImgAnim);

    public void ShowAnim(Box target, bool isShow, Action? completeCb, bool bgImgAnim)
    {
        if (!isShow)
        {
            completeCb?.Invoke();
            return;
        }
        _showSeq?.Kill();
        isTweenEnd = false;
        target.Active = true;
        target.Scale = StartScale;
        _showSeq = Animate()
            .Append(showAnimDua, target.Scaling(StartScale, 1), Ease.OutBack)
            .Then(() =>
            {
                isTweenEnd = true;
                completeCb?.Invoke();
            });
        if (!bgImgAnim || bgImg == null)
            return;
        bgImg.Alpha = 0;
        _showSeq.Join(showAnimDua, bgImg.Fading(0, DimAlpha));
    }

    protected override void OnHide()
    {
        _showSeq?.Kill();
        base.OnHide();
    }
}

/// <summary>A screen that may stop the ship and the camera. They go on when it closes, but the ship only once no other screen stops her.</summary>
public abstract class ScenePausingPanel : UIPanel
{
    private const float FadeSeconds = 0.15f;

    private UIPanel[] _below = [];
    private bool _holdsCamera;
    private bool _holdsShip;

    /// <summary>It has a top line of its own, through which that of the main screen, or of a port, must not show.</summary>
    public virtual bool HidesMainScreen => false;

    protected bool GameEnds => Executor is DialogExecutor { GameEnds: true };
    protected bool GuideRuns => Executor is DialogExecutor { GuideRuns: true };

    private MarivosManager Ship => field ??= Get<MarivosManager>();

    /// <summary>At once and for good.</summary>
    public void ClosePanel() => UISystem.HidePanel(Executor, destroy: true, hard: true);

    protected void LockCamera()
    {
        _holdsCamera = true;
        Get<SceneViewCtrl>().Pause(true, Executor.PanelName);
    }

    /// <summary>For a screen that stands on no sheet: the words of the dialogs of its layer would show through, until it closes.</summary>
    protected void FadeScreensBelow()
    {
        _below = [.. Parent!.Children.OfType<UIPanel>().Where(panel => panel != this && panel is { Shown: true, Alpha: > 0 })];
        foreach (UIPanel panel in _below)
            Animate().Append(FadeSeconds, panel.Fading(0));
    }

    /// <param name="force">Takes the pause from whoever has it.</param>
    protected void PauseScene(bool force = false)
    {
        LockCamera();
        if (!_holdsShip)
            Ship.Resumed += KeepPaused;
        _holdsShip = true;
        if (force)
            Ship.ForcePause(Executor.PanelName);
        else
            Ship.Pause(Executor.PanelName);
    }

    protected override void OnHide()
    {
        base.OnHide();
        if (_below is not [])
            this.StopAnimations();
        foreach (UIPanel panel in _below)
            panel.Alpha = 1;
        LetGo(ofCamera: _holdsCamera && !GameEnds, ofShip: _holdsShip && !GameEnds);
    }

    protected override void OnShowFailed() => LetGo(ofCamera: true, ofShip: true);

    /// <summary>Another screen or a guide had the pause, and was the first to let go of the ship.</summary>
    private void KeepPaused() => PauseScene();

    private void LetGo(bool ofCamera, bool ofShip)
    {
        Ship.Resumed -= KeepPaused;
        _holdsCamera = _holdsShip = false;
        if (ofCamera)
            Get<SceneViewCtrl>().Pause(false, Executor.PanelName);
        if (ofShip)
            Ship.Resume(Executor.PanelName);
    }
}

/// <summary>A dialog within another screen. It springs up in silence and is hidden by being switched off.</summary>
public abstract class CommonPopUpView : Box
{
    private Sequence? _showSeq;

    public required Box Content { get; init; }
    public float showAnimDua { get; init; } = 0.3f;

    public void ShowAnim(Action? completeCb = null)
    {
        Active = Content.Active = true;
        _showSeq?.Kill();
        Content.Scale = CommonPopUpPanel.StartScale;
        _showSeq = Animate().Append(showAnimDua, Content.Scaling(Content.Scale, 1), Ease.OutBack).Then(() => completeCb?.Invoke());
    }
}
