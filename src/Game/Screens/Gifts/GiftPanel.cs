namespace Marivos;

/// <summary>The screen of an offer, as the gifts and the store know it.</summary>
public abstract class GiftExecutor(Type panelType, EUILayer layer = EUILayer.center) : DialogExecutor(layer, panelType, late: true)
{
    public override string AddressableSyncPath => UICommon.AddressableSyncGiftPath;

    /// <summary>The offer is over, or has been taken.</summary>
    public void Close() => Invoke(GiftPanel.HidePanel);

    public void RefreshTime() => Invoke(GiftPanel.RefreshTime);

    public override bool Escape() => InvokeUnlessGuided(GiftPanel.HidePanel);
}

/// <summary>An offer: it springs up, holds the ship, and follows the clock of the gifts, which closes it when the time is up.</summary>
public abstract class GiftPanel : CommonPopUpPanel
{
    public const int HidePanel = 0;
    public const int RefreshTime = 1;

    public required Button closeBtn { get; init; }

    protected GiftManager Gifts => field ??= Get<GiftManager>();
    protected StoreIAPManager Shop => field ??= Get<StoreIAPManager>();
    protected AssetsManager Assets => field ??= Get<AssetsManager>();
    protected virtual bool HoldsShip => true;

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        closeBtn.OnClick(CloseBtnClick);
        if (HidesMainScreen)
            FadeScreensBelow();
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        if (HoldsShip)
            PauseScene();
        ShowOffer(args);
        ShowTime();
        if (!Executor.IsShowing)
            ShowAnim();
    }

    public override void Invoke(int msgID, object?[] args)
    {
        if (msgID == HidePanel)
            CloseBtnClick();
        else if (msgID == RefreshTime)
            ShowTime();
    }

    protected abstract void ShowOffer(object?[] args);

    /// <summary>Each second, for an offer that ends.</summary>
    protected virtual void ShowTime() { }

    protected virtual void CloseBtnClick() => ClosePanel();
}
