/*
 * Keeps the camera on one passenger while the main interface is hidden and the colliders are off.
 * Show marks the passenger, changes the floor if needed and starts the camera; OnFocusComplete
 * then sets isTweenEnd, without which GoBack does nothing. Both ways out, the button and the loss
 * of the passenger, go through Leave, and OnHide undoes the flags, the colliders and the
 * interface. The panel outlives a hide, so Show must reset what the last passenger left.
 */
namespace Marivos;

/// <summary>Shown with a passenger, and perhaps with whether to tell them when the camera has arrived.</summary>
public sealed class FocusVisitorUIExecutor() : DialogExecutor(EUILayer.center, typeof(FocusVisitorPanel))
{
    public void ShowBackBtn(bool show) => Invoke(FocusVisitorPanel.ShowBackBtn, show);
}

/// <summary>The camera walks with one passenger, up and down the stairs too. It is only hidden, and serves the next one.</summary>
public sealed class FocusVisitorPanel : ScenePausingPanel
{
    public const int ShowBackBtn = 0;

    private Visitor? _visitor;
    private bool _needFocusCb;

    public required Box Title { get; init; }
    public required Label nameText { get; init; }
    public required Button backBtn { get; init; }
    public required Button dropMoneyBtn { get; init; }

    private SceneViewCtrl View => field ??= Get<SceneViewCtrl>();

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        // The shift is added to the present place, so it belongs in Init. In Show it would grow
        // with each passenger.
        backBtn.X += Get<ISystemServices>().CutOuts.Left;
        backBtn.OnClick(GoBack);
        dropMoneyBtn.OnClick(() => _visitor?.ShowExpressionAnim(Visitor.ExpressionName_Kaixin));
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        isTweenEnd = false;
        // True only for exactly two arguments of which the second is true. A passenger alone gives
        // false.
        _needFocusCb = args is [_, true];
        // If Show runs twice without a hide between, the earlier passenger would otherwise stay
        // marked as followed.
        _visitor?.Data.IsFollowing = false;
        _visitor = (Visitor)args[0]!;
        string name = Get<AssetsManager>().GetVisitorConfig(_visitor.Info.RoleType)!.Name;
        nameText.Compose(() => $"{I18n.GetText(R.Strings.Main_des_following)}<color=#0FA7FF>{I18n.GetText(name)}</color>");
        dropMoneyBtn.Active = _visitor.Info.RoleType == RoleType.Tuhao;
        ShowControls(true);
        Follow(_visitor);
        Get<MainUIExecutor>().ShowAllMainUI(false);
        LockCamera();
    }

    public override void Invoke(int msgID, object?[] args)
    {
        if (msgID == ShowBackBtn)
            ShowControls(args is [true]);
    }

    protected override void GoBack()
    {
        if (isTweenEnd)
            Leave();
    }

    protected override void OnUpdate(float deltaTime)
    {
        // This does not wait for isTweenEnd, since a passenger who is gone may vanish while the
        // camera is still moving. With no passenger neither pattern matches.
        if (_visitor is { Destroyed: true } or { Active: false })
            Leave();
    }

    protected override void OnHide()
    {
        base.OnHide();
        // When the game ends, the view, the main screen and the passenger are left as they are.
        if (GameEnds)
            return;
        _visitor?.Data.IsFollowing = false;
        _visitor = null;
        // Drops the pending arrival, for a panel that is hidden while the camera is still on its
        // way.
        View.CancelFocusCompleteCb();
        View.ExitFollow();
        MarivosManager.I.IsFocusingVisitor = false;
        MarivosManager.I.AllColliderEnabled(true);
        Get<MainUIExecutor>().ShowAllMainUI(true);
    }

    private void Follow(Visitor visitor)
    {
        if (visitor.Data.Floor != FloorManager.CurFloorId)
            FloorManager.ChangeFloor(visitor.Data.Floor, true);
        visitor.Data.IsFollowing = true;
        MarivosManager.I.IsFocusingVisitor = true;
        MarivosManager.I.AllColliderEnabled(false);
        View.Focus(visitor.WorldPlace, SceneViewCtrl.FocusVisitorSize, OnFocusComplete);
        View.Follow(visitor);
    }

    private void OnFocusComplete()
    {
        isTweenEnd = true;
        if (_needFocusCb)
            _visitor?.OnFocusVisitorComplete();
    }

    /// <summary>
    /// Both controls also need the manual operation to be complete, so a request to show them may
    /// still leave them hidden.
    /// </summary>
    private void ShowControls(bool show) => Title.Active = backBtn.Active = show && Get<MarivosSaveModel>().IsManualOperationComplete();

    private void Leave()
    {
        View.CancelFocus();
        View.SetTarSize = View.GetCurSizeMax;
        Executor.Hide(destroy: false, hard: true);
    }
}
