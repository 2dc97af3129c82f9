/*
 * Sells liveries in four seasonal shops that share one panel and differ in the kind of pack they
 * offer. The pack gives the product, and through it the livery, the price, the diamonds and the
 * passenger, with which Show fills the sheet before it slides in. Closing always runs through
 * HidePanel, which slides the sheet out once and then, if asked, goes on to the wardrobe. The
 * aurora shop adds a pulsing seal, takes another pack and opens the wardrobe itself.
 */
namespace Marivos;

public abstract class SeasonShopExecutor(EUILayer layer, Type panelType) : DialogExecutor(layer, panelType, late: true)
{
    /// <summary>Its livery has been bought.</summary>
    public void LeadToWardrobe() => Invoke(SeasonShopPanel.HideShipShopPanel);

    public override bool Escape() => InvokeUnlessGuided(SeasonShopPanel.InvokeHidePanel);
}

public sealed class ChristmasShopExecutor() : SeasonShopExecutor(EUILayer.center, typeof(ChristmasShopPanel));

public sealed class FrogShopExecutor() : SeasonShopExecutor(EUILayer.top, typeof(FrogShopPanel));

public sealed class HallowmasShopExecutor() : SeasonShopExecutor(EUILayer.center, typeof(HallowmasShopPanel));

public sealed class SkinShopExecutor() : SeasonShopExecutor(EUILayer.center, typeof(SkinShopPanel));

/// <summary>The sheet that all four shops have, each in the mood of its season.</summary>
public sealed class SeasonSheet : Box
{
    public required Ribbon Title { get; init; }
    public required Icon shipImg { get; init; }
    public required Label staminaDeratePerText { get; init; }
    public required Label diamondText { get; init; }
    public required Box diamondTran { get; init; }
    public required Box GuestRow { get; init; }
    public required Label RoleNameText { get; init; }
    public required Framed HeadImg { get; init; }
    public required OfferButton payBtn { get; init; }
    public required Button closeBtn { get; init; }
}

/// <summary>Sells one livery, with what comes on top of it.</summary>
public abstract class SeasonShopPanel(GiftType offer) : SlidingPanel
{
    public const int HideShipShopPanel = 0;
    public const int InvokeHidePanel = 1;

    private const float RestY = -6;

    /// <summary>
    /// The sheet is also what slides, so the tween target must be a SeasonSheet, or the cast
    /// throws.
    /// </summary>
    public SeasonSheet Sheet => (SeasonSheet)TweenTarget!;
    public string ProductId => Pack.Id;

    public override bool HidesMainScreen => true;

    /// <summary>
    /// Chosen at first use and then kept, so the price shown and the product bought belong to the
    /// same pack.
    /// </summary>
    protected GiftConfig Pack => field ??= Choose(Assets._giftConfig.Values.Where(pack => pack.Type == offer));
    protected MarivosSkinConfig Livery => Assets.GetSkinConfig(SkinPack.Of(ProductId).Skin)!;
    protected AssetsManager Assets => field ??= Get<AssetsManager>();
    protected MarivosSkinManager Skins => field ??= Get<MarivosSkinManager>();
    protected MarivosSkinUIExecutor Wardrobe => field ??= Get<MarivosSkinUIExecutor>();

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        Sheet.payBtn.OnClick(PayGift);
        Sheet.closeBtn.OnClick(() => HidePanel(null));
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        LockCamera();
        Sheet.Title.Label.Key = Livery.NameKey;
        Sheet.shipImg.Shows = Livery.Texture;
        Sheet.staminaDeratePerText.Compose(() => Skins.DescribeGain(Livery));
        Sheet.diamondText.Text = $"+{Pack.ValueOf(GoodsType.diamond)}";
        // Without a passenger for this number the row for the guest is not touched, and the sheet
        // shows the livery and diamonds alone.
        if (Assets.GetVisitorConfig((RoleType)Pack.ValueOf(GoodsType.Visitor)) is { } companion)
            Introduce(companion);
        Sheet.payBtn.ShowPrice(StoreIAPManager.I.PriceOf(ProductId), Theme.Yellow);
        Get<TrackManager>().Pay_BtnShow(ProductId);
        // Last, when the sheet is filled, so that it does not slide in with empty fields.
        SlideIn(null, RestY);
    }

    public override void Invoke(int msgID, object?[] args)
    {
        // Both messages close the shop; the first also leads on to the wardrobe, as after a
        // purchase.
        if (msgID == HideShipShopPanel)
            HidePanel(ShowSkinPanel);
        else if (msgID == InvokeHidePanel)
            HidePanel(null);
    }

    /// <summary>
    /// Decides which pack counts if several are of the same kind. First throws if there is none, so
    /// the configuration must hold at least one.
    /// </summary>
    protected virtual GiftConfig Choose(IEnumerable<GiftConfig> packs) => packs.First();

    /// <summary>
    /// Only asks the wardrobe to refresh its cards, and does not show it; a shop that has to open
    /// it overrides this.
    /// </summary>
    protected virtual void ShowSkinPanel() => Wardrobe.Invoke(MarivosSkinPanel.RefreshSkin);

    /// <summary>The passenger who comes with the livery.</summary>
    private void Introduce(VisitorConfig companion)
    {
        Sheet.GuestRow.Active = true;
        Sheet.RoleNameText.Key = companion.Name;
        Sheet.HeadImg.Shows = companion.RoleIcon;
    }

    private void PayGift()
    {
        // The button can still be hit while the sheet slides out, and a purchase must not begin
        // then.
        if (!Leaves)
            StoreIAPManager.I.OnPurchaseClicked(ProductId, Sheet.diamondTran);
    }

    private void HidePanel(Action? ac)
    {
        // The first call decides what follows: if the sheet is already leaving, a later request is
        // dropped together with its action.
        if (Leaves)
            return;
        SlideOut(() =>
        {
            // The panel is closed before the action runs, so the wardrobe does not come up while
            // this shop is still open.
            ClosePanel();
            ac?.Invoke();
        });
    }
}

public sealed class ChristmasShopPanel() : SeasonShopPanel(GiftType.Christmas_Skin);

public sealed class FrogShopPanel() : SeasonShopPanel(GiftType.Frog_Skin);

public sealed class HallowmasShopPanel() : SeasonShopPanel(GiftType.Hallowmas_Skin);

/// <summary>The shop of the northern lights.</summary>
public sealed class SkinShopPanel() : SeasonShopPanel(GiftType.Aurora_Skin)
{
    private const float PulsePause = 4;
    private const float RestingScale = 0.95f;

    private Sequence? _sequence;

    public required Tag img_christmas_countdown_big { get; init; }

    public override void Show(object?[] args)
    {
        Skins.StartAuroraSkin();
        Get<TrackManager>().AdjustEvent(AdjustTokens.AuroraShopShown);
        base.Show(args);
        // The seal appears only if the skin manager finds that this livery would save more; its
        // text is written either way.
        img_christmas_countdown_big.Active = Skins.WouldSaveMore(Livery);
        img_christmas_countdown_big.Text = $"-{Units.Percent(Livery.StaminaDeratePer)}";
        CountdownBG();
    }

    /// <summary>
    /// The last pack of its kind, where the other shops take the first.
    /// </summary>
    protected override GiftConfig Choose(IEnumerable<GiftConfig> packs) => packs.Last();

    protected override void ShowSkinPanel() => Wardrobe.Show();

    private void CountdownBG()
    {
        Tag seal = img_christmas_countdown_big;
        // Show can run again, and two pulses would then pull at the same scale. The old one may
        // have stopped halfway, so the scale is set back as well.
        _sequence?.Kill();
        seal.Scale = RestingScale;
        // One round waits 4 seconds, grows from 0.95 to 1 and shrinks back, so it ends at the
        // scale where the next begins and the loop does not jump.
        _sequence = Animate()
            .Interval(PulsePause)
            .Append(showAnimDua, seal.Scaling(RestingScale, 1), showCurve)
            .Append(showAnimDua, seal.Scaling(1, RestingScale), showCurve)
            .Loop();
    }
}
