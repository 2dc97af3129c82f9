namespace Marivos;

/// <summary>Shown with a finished text or a <see cref="Phrase"/>.</summary>
public sealed class ToastUIExecutor() : DialogExecutor(EUILayer.overlay, typeof(ToastPanel))
{
    public override bool OnlyFloats => true;

    public void Say(string textId) => Show(new Phrase(() => I18n.GetTextOrNull(textId)));

    public void SetText(string text) => Invoke(ToastPanel.SetText, text);

    /// <summary>Puts a text on the clipboard, and says so.</summary>
    public void Copy(string text)
    {
        Get<ISystemServices>().Clipboard = text;
        Say(R.Strings.Setting_title_copied);
    }
}

/// <summary>A short message that goes by itself; the pointer passes through it. A second one takes the place of the first.</summary>
public sealed class ToastPanel : UIPanel
{
    public const int SetText = 0;
    public const float stayDua = 1;
    public const float topPadding = 57;
    public const float contentMinHeight = 236;

    private const float LettersReadPerSecond = 22;

    private Sequence? _seq;

    public ToastPanel() => CatchesTaps = false;

    public required Box content { get; init; }
    public required Label toastText { get; init; }

    public override void Show(object?[] args)
    {
        base.Show(args);
        Invoke(SetText, args);
        content.Height = MathF.Max(toastText.Height + 2 * topPadding, contentMinHeight);
        content.Scale = 0.5f;
        content.Alpha = 1;
        _seq?.Kill();
        _seq = Animate()
            .Append(0.3f, content.Scaling(0.5f, 1), Ease.OutBack)
            .Interval(MathF.Max(stayDua, toastText.Text.Length / LettersReadPerSecond))
            .Append(0.2f, content.Scaling(1, 0), Ease.InQuad)
            .Join(0.15f, content.Fading(1, 0), Ease.InQuad)
            .Then(() => Executor.Hide(destroy: true, hard: true));
    }

    public override void Invoke(int msgID, object?[] args)
    {
        if (msgID == SetText)
            toastText.Compose(() => args.FirstOrDefault()?.ToString());
    }

    protected override void OnHide()
    {
        base.OnHide();
        _seq?.Kill();
    }
}

/// <summary>Shown with the ids of a title and of a sentence.</summary>
public sealed class RestartPanelExecutor() : DialogExecutor(EUILayer.center, typeof(RestartPanel), late: true)
{
    public override bool IsClosePanel => false;

    public void ShowRestored() => Show(R.Strings.Setting_des_downloadsuccessful, R.Strings.Setting_des_downloadconfirmation);

    public void ShowDeleted() => Show(R.Strings.Setting_des_delete_title, R.Strings.Setting_des_delete_description);
}

/// <summary>The saved game was replaced or deleted: all stops, and the only way on is to leave.</summary>
public sealed class RestartPanel : CommonPopUpPanel
{
    public required Label titleText { get; init; }
    public required Label descrText { get; init; }
    public required Button confirmBtn { get; init; }

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        confirmBtn.OnClick(Calvex.Instance.QuitApp);
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        titleText.Key = (string?)args[0];
        descrText.Key = (string?)args[1];
    }

    protected override void UpdatePanel()
    {
        base.UpdatePanel();
        Get<SceneViewCtrl>().Pause(true, Executor.PanelName, resetLockId: true);
        MarivosManager.I.ForcePause(Executor.PanelName);
        UISystem.OpensNoMore = true; // first, since a screen that closes may want to open the next
        UISystem.HideBesidesBottomAllPanel();
    }
}

public sealed class GameQuitUIExecutor() : DialogExecutor(EUILayer.overlay, typeof(GameQuitPanel), late: true)
{
    public override bool Escape() => CloseUnlessGuided();
}

public sealed class GameQuitPanel : CommonPopUpPanel
{
    public required Button resumeBtn { get; init; }
    public required Button quitBtn { get; init; }
    public required Button CloseBtn { get; init; }

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        quitBtn.OnClick(Calvex.Instance.QuitApp);
        resumeBtn.OnClick(ClosePanel);
        CloseBtn.OnClick(ClosePanel);
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        PauseScene();
        ShowAnim();
    }
}

/// <summary>Shown with what a player does who won't wait any longer.</summary>
public sealed class NetworkLoadingPanelExecutor() : DialogExecutor(EUILayer.overlay, typeof(NetworkLoadingPanel), late: true)
{
    public void Show(Action cancel) => base.Show(cancel);
}

/// <summary>Covers all while an answer is awaited.</summary>
public sealed class NetworkLoadingPanel : UIPanel
{
    private Action? _cancel;

    public required Button cancelBtn { get; init; }

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        cancelBtn.OnClick(GoBack);
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        _cancel = args is [Action cancel] ? cancel : null;
        cancelBtn.Active = _cancel != null;
        cancelBtn.Interactable = true;
    }

    /// <summary>The answer that then comes soon closes it.</summary>
    protected override void GoBack()
    {
        cancelBtn.Interactable = false;
        _cancel?.Invoke();
    }
}

public sealed class EmptyUIExecutor() : DialogExecutor(EUILayer.overlay, typeof(EmptyPanel));

/// <summary>Nothing to see: it keeps the player's hands off while the camera moves by itself.</summary>
public sealed class EmptyPanel : ScenePausingPanel
{
    public override void Show(object?[] args)
    {
        base.Show(args);
        LockCamera();
    }
}
