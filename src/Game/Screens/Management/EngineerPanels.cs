/*
 * Offers the player ways around a wait for building work: ending the work on one room at once, for
 * diamonds or a video, or hiring another engineer. Both panels keep the whole seconds they last
 * showed and redraw the time only when that number changes. BuildSpeedUpPanel sends both ways of
 * paying through Finish, which completes the build or the upgrade. BuyEngineerPanel leaves the
 * purchase to StoreIAPManager and watches for an engineer who becomes free in the meantime.
 */
namespace Marivos;

/// <summary>Shown with a room under work; any second argument says that the player came for want of an engineer.</summary>
public sealed class BuildSpeedUpUIExecutor() : DialogExecutor(EUILayer.overlay, typeof(BuildSpeedUpPanel))
{
    public override bool Escape() => CloseUnlessGuided();
}

/// <summary>Finishes a build or an upgrade at once. Its price falls with the time left, and it closes when the work ends by itself.</summary>
public sealed class BuildSpeedUpPanel : CommonPopUpPanel
{
    public const int InvokeHidePanel = 0;
    public const string AdId = "build_speedUp";

    private const float WidthAlone = 400;

    private Building _building = null!;
    /// <summary>
    /// The price last put on the button, which is also the amount charged, so a tap costs what the
    /// player has read.
    /// </summary>
    private int _costDiamond;
    private int _secondsShown;

    public required Label TitleText { get; init; }
    public required Label DescrText { get; init; }
    public required Bar progress { get; init; }
    public required PriceButton diamondBuyBtn { get; init; }

    /// <summary>The room under work.</summary>
    public required Badge Site { get; init; }
    public required PriceButton adBuyBtn { get; init; }
    public required Button closeBtn { get; init; }
    public required Box diamondCon { get; init; }

    public override bool HidesMainScreen => true;

    private TrackManager Track => field ??= Get<TrackManager>();

    /// <summary>
    /// Rounded up, so 0.2 seconds still count as 1 and zero is reached only when no time is left.
    /// OnUpdate closes the panel on that zero.
    /// </summary>
    private int SecondsLeft => (int)Math.Ceiling(_building.Data.WorkLeft.TotalSeconds);

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        closeBtn.OnClick(ClosePanel);
        diamondBuyBtn.OnClick(OnDiamondBuyBtnClick);
        adBuyBtn.OnClick(OnAdBtnClick);
        diamondCon.OpenBalances();
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        _building = (Building)args[0]!;
        (TitleText.Key, DescrText.Key) =
            args.Length > 1
                ? (R.Strings.Main_title_boatman2, R.Strings.Main_des_boatman2)
                : (R.Strings.Build_des_construction, R.Strings.Build_des_advertisement);
        Site.Label.Compose(() => _building.Config.DisplayName);
        LockCamera();
        ShowAnim();
        // The offer of a video starts afresh with each showing. The listener goes, the button is
        // hidden and the diamond button gets its full width, all before ShowRest, which makes the
        // offer only while the ad button is inactive.
        Track.RemoveIncentiveListener(UpdateBtn);
        adBuyBtn.Active = false;
        diamondBuyBtn.Width = WidthAlone;
        ShowRest(SecondsLeft);
        MoveBar();
    }

    public override void Invoke(int msgID, object?[] args)
    {
        if (msgID == InvokeHidePanel)
            ClosePanel();
    }

    protected override void OnUpdate(float deltaTime)
    {
        int seconds = SecondsLeft;
        // The price and the text change at most once for each whole second, while the bar below
        // moves with every update.
        if (seconds <= 0)
            ClosePanel();
        else if (seconds != _secondsShown)
            ShowRest(seconds);
        MoveBar();
    }

    protected override void OnHide()
    {
        base.OnHide();
        // The counterpart to the listener added in OfferBreak; without it the tracker would go on
        // calling a panel that is gone.
        Track.RemoveIncentiveListener(UpdateBtn);
    }

    private void ShowRest(int seconds)
    {
        _secondsShown = seconds;
        _costDiamond = BuildingManager.I.DiamondSpeedUpCost(_building);
        diamondBuyBtn.ShowPrice(PayType.Diamond, _costDiamond);
        progress.Label.Compose(() => Units.TimeLeft(TimeSpan.FromSeconds(_secondsShown)));
        // Asked again with each new second, since the offer may become possible only later. Once
        // made, it stays for the rest of the showing, and the test on Active keeps the listener
        // from being added twice.
        if (!adBuyBtn.Active && BuildingManager.I.CanWatchAdSpeedUp(_building))
            OfferBreak();
    }

    private void MoveBar()
    {
        BuildingSaveData work = _building.Data;
        // A room under work is either being upgraded or being built, and each has its own
        // progress; whatever is not an upgrade is read as a build.
        progress.Part = work.IsUpgrading ? work.UpgradeProgress : work.BuildProgress;
    }

    private void OfferBreak()
    {
        adBuyBtn.Active = true;
        // Two buttons now share the space, so the wide one shrinks to the width of its neighbour.
        diamondBuyBtn.Width = adBuyBtn.Width;
        Track.AddIncentiveListener(UpdateBtn);
    }

    private void UpdateBtn(bool ready) => adBuyBtn.ShowSponsor(AdId, ready);

    private void OnDiamondBuyBtnClick()
    {
        // A payment that does not go through closes the panel as well, and the work runs on as
        // before.
        if (this.TryPay(PayType.Diamond, _costDiamond, UsePropertyType.DiamondsBuild))
            Finish(AdjustTokens.BuiltForDiamonds);
        else
            ClosePanel();
    }

    private void OnAdBtnClick()
    {
        Get<SponsorBreakExecutor>().Promise("hammer", progress.Text);
        Track.ShowIncentiveVideo(
            AdId,
            rewarded =>
            {
                // A video that ends without a reward changes nothing, and the panel stays open.
                if (rewarded)
                    Finish(AdjustTokens.BuiltForVideo);
            }
        );
    }

    private void Finish(string token)
    {
        Track.AdjustEvent(token);
        ClosePanel();
        // The state is read now and not when the panel opened. Work that ended by itself while a
        // video ran fits neither case, so it is not completed a second time.
        if (_building.Data.IsUpgrading)
            _building.CompleteUpgrade();
        else if (_building.Data.IsBuilding)
            _building.CompleteBuild();
    }
}

/// <summary>Shown with true by the engineers' own button, with false when all of them are busy.</summary>
public sealed class BuyEngineerUIExecutor() : DialogExecutor(EUILayer.overlay, typeof(BuyEngineerPanel))
{
    public void Close() => Invoke(BuyEngineerPanel.HidePanel);

    public override bool Escape() => CloseUnlessGuided();
}

/// <summary>Hires the second engineer, for the diamonds that the store asks.</summary>
public sealed class BuyEngineerPanel : CommonPopUpPanel
{
    public const int HidePanel = 0;

    /// <summary>
    /// Null when there is nobody to wait for; OnUpdate then has nothing to do.
    /// </summary>
    private Building? _firstReady;
    private int _secondsShown;
    private bool _isAskedFor;

    public required Label TitleText { get; init; }

    /// <summary>Where the engineer who is free first still works, and for how long. That may be soon enough.</summary>
    public required Badge Site { get; init; }
    public required PriceButton buyBtn { get; init; }
    public required Button closeBtn { get; init; }
    public required Box diamondCon { get; init; }

    public override bool HidesMainScreen => true;

    private AssetsManager Assets => field ??= Get<AssetsManager>();
    /// <summary>
    /// The first key of the store's table, or the text gift_boatman_b, this property's own name, if
    /// the table is empty. The price and the purchase both ask here, so they mean the same item.
    /// </summary>
    private string gift_boatman_b => Assets.gift_boatman.Keys.FirstOrDefault() ?? nameof(gift_boatman_b);

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        closeBtn.OnClick(ClosePanel);
        buyBtn.OnClick(() => StoreIAPManager.I.OnPurchaseClicked(gift_boatman_b, null));
        diamondCon.OpenBalances();
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        // Only a single argument that is true counts as asked for. This decides the title and
        // whether the panel outlives the wait.
        _isAskedFor = args is [true];
        TitleText.Key = _isAskedFor ? R.Strings.Main_title_boatman : R.Strings.Main_title_boatman2;
        // With an idle engineer there is no wait to show, so the search is skipped and the badge
        // stays hidden.
        _firstReady = BuildingManager.I.HadIdleBuildEngineer ? null : BuildingManager.I.FindEngineerWorkingBuilding();
        Site.Active = _firstReady != null;
        if (_firstReady != null)
            ShowWork(_firstReady);
        buyBtn.ShowPrice(PayType.Diamond, StoreIAPManager.I.PriceOf(gift_boatman_b));
        PauseScene();
        ShowAnim();
    }

    public override void Invoke(int msgID, object?[] args)
    {
        if (msgID == HidePanel)
            ClosePanel();
    }

    protected override void OnUpdate(float deltaTime)
    {
        if (_firstReady == null)
            return;
        // Tested before the time, so the badge is taken away rather than redrawn once somebody is
        // free.
        if (BuildingManager.I.HadIdleBuildEngineer)
            StopWaiting();
        else if (BuildingManager.WholeSecondsLeft(_firstReady) != _secondsShown)
            ShowWork(_firstReady);
    }

    private void ShowWork(Building site)
    {
        _secondsShown = BuildingManager.WholeSecondsLeft(site);
        Site.Label.Compose(() => BuildingManager.DescribeWork(site));
    }

    /// <summary>Whoever was stopped by a lack of engineers can go on as soon as one is free. An offer that was asked for stays.</summary>
    private void StopWaiting()
    {
        // Also ends the checks in OnUpdate, so the wait is called off only once in a showing.
        _firstReady = null;
        Site.Active = false;
        if (!_isAskedFor)
            ClosePanel();
    }
}
