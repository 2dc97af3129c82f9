namespace Marivos;

public sealed class BuySpeedUpUIExecutor() : DialogExecutor(EUILayer.center, typeof(BuySpeedUpPanel))
{
    public override bool Escape() => InvokeUnlessGuided(BuySpeedUpPanel.InvokeHidePanel);
}

/// <summary>Sells a while at a higher speed: the first time for nothing, then for diamonds or a sponsor break.</summary>
public sealed class BuySpeedUpPanel : CommonPopUpPanel, IShowsToday
{
    public const int InvokeHidePanel = 0;
    public const float DiamondBtnLongW = 400;

    private const string Placement = "ad_speed";
    private const int Percent = 100;

    public required Button closeBtn { get; init; }
    public required SlabButton freeBtn { get; init; }
    public required PriceButton diamondBtn { get; init; }
    public required PriceButton adBuyBtn { get; init; }
    public required Label descrText { get; init; }
    public required Box diamondCon { get; init; }

    public Label adLimintText => adBuyBtn.Caption.Label;

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private TrackManager Track => field ??= Get<TrackManager>();
    private MainUIExecutor Main => field ??= Get<MainUIExecutor>();
    private GlobalSettings Settings => field ??= Get<AssetsManager>().GlobalSettings;

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        closeBtn.OnClick(ClosePanel);
        freeBtn.OnClick(() => HandleBuy(isAD: false));
        diamondBtn.OnClick(PayDiamonds);
        adBuyBtn.OnClick(WatchBreak);
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        descrText.Say(R.Strings.Accelerate_des_full, Convert.ToInt32(Settings.GameSpeedUp * Percent), Settings.SpeedUpDua);
        LockCamera();
        ShowAnim();
        diamondCon.OpenBalances();
        BeginDay();
        Main.ShowAllMainUI(false);
    }

    public void BeginDay()
    {
        Save.ResetADSpeedUp();
        ShowWaysToPay();
    }

    public override void Invoke(int msgID, object?[] args)
    {
        if (msgID == InvokeHidePanel)
            ClosePanel();
    }

    protected override void OnHide()
    {
        base.OnHide();
        // A departure or an arrival has cleared the view for itself, and brings the main screen back when it is done.
        if (GameEnds || Get<SailingManager>().IsAtPort())
            return;
        if (!Save.SailingSaveData.IsAtWharf)
            Main.ShowAllMainUI(true);
        Main.ShowSpeedUp(true);
    }

    private void ShowWaysToPay()
    {
        bool first = Save.SpeedUpSaveData.SpeedUpCount == 0;
        freeBtn.Active = first;
        diamondBtn.Active = !first;
        adBuyBtn.Active = !first && Save.CanWatchSpeedUpAD();
        diamondBtn.ShowPrice(PayType.Diamond, Settings.SpeedUpDiamondCost);
        diamondBtn.Width = adBuyBtn.Active ? adBuyBtn.Width : DiamondBtnLongW;
        if (!adBuyBtn.Active)
            return;
        int limit = Settings.SpeedUpADLimit;
        int left = limit - Save.SpeedUpSaveData.ADCount;
        adLimintText.Compose(() => $"{I18n.GetText(R.Strings.Accelerate_title_surplus)}{left}/{limit}");
        adLimintText.Active = true;
        adBuyBtn.ShowSponsor(Placement, Track.HasAd(AdType.VIDEO));
    }

    private void PayDiamonds()
    {
        if (!this.TryPay(PayType.Diamond, Settings.SpeedUpDiamondCost, UsePropertyType.speedup))
        {
            ClosePanel();
            return;
        }
        Track.AdjustEvent(AdjustTokens.SpeedUpBought);
        HandleBuy(isAD: false);
    }

    private void WatchBreak()
    {
        Get<SponsorBreakExecutor>().Promise("propeller", $"x{Settings.GameSpeedUp}");
        Track.ShowIncentiveVideo(
            Placement,
            rewarded =>
            {
                if (rewarded)
                    HandleBuy(isAD: true);
            }
        );
    }

    /// <summary>A break may end after this screen has gone, and pays all the same.</summary>
    private void HandleBuy(bool isAD)
    {
        Save.BuySpeedUp(isAD);
        if (isAD)
            Track.AdjustEvent(AdjustTokens.SpeedUpVideo);
        Main.RefreshSpeeding();
        if (!Destroyed)
            ClosePanel();
    }
}
