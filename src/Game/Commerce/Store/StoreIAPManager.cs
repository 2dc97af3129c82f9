namespace Marivos;

/// <summary>
/// The one way to a product: the gate, a question, the gate again, and then payment and delivery in one step. Nothing costs real
/// money. Screens ask <see cref="WhyNot"/> and <see cref="PriceOf"/>, and know no rule and no price of their own.
/// </summary>
public sealed partial class StoreIAPManager : Manager<StoreIAPManager>
{
    public const string gift_christmas_a = nameof(gift_christmas_a);
    public const string gift_christmas_b = nameof(gift_christmas_b);
    public const string dawn_pack_a = nameof(dawn_pack_a);
    public const string dawn_pack_a_v1 = nameof(dawn_pack_a_v1);
    public const string gift_halloween_a = nameof(gift_halloween_a);

    private static readonly EUILayer[] OverTheShortage = [EUILayer.overlay, EUILayer.top];

    /// <summary>Where the goods of the last request fly from.</summary>
    public Node? currencyIcon { get; private set; }

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private AssetsManager Assets => field ??= Get<AssetsManager>();
    private TrackManager Track => field ??= Get<TrackManager>();
    private GiftManager Gifts => field ??= Get<GiftManager>();
    private PassCardManager Pass => field ??= Get<PassCardManager>();
    private PackGoods Packs => field ??= Get<PackGoods>();
    private MarivosSkinManager Skins => field ??= Get<MarivosSkinManager>();
    private PurchaseConfirmExecutor Question => field ??= Get<PurchaseConfirmExecutor>();

    /// <summary>A screen's request for a product. It gets no answer: the delivery tells the screens that it concerns.</summary>
    /// <param name="tran">Where the goods are to fly from.</param>
    public void OnPurchaseClicked(string productId, Node? tran)
    {
        if (Question.GetPanel() != null || Admit(productId) is not { } product)
            return;
        currencyIcon = tran;
        Track.Pay_Start(productId);
        if (product.HasOwnDialog)
            Sell(product);
        else
            Question.Show(product);
    }

    /// <summary>The player has said yes. The offer may have ended while the question stood.</summary>
    public void Confirm(string productId)
    {
        if (Admit(productId) is { } product)
            Sell(product);
        else
            Track.Pay_Cancel(productId);
    }

    /// <summary>The product if it can be had and paid; otherwise the player is shown why not.</summary>
    private StoreProduct? Admit(string productId)
    {
        if (WhyNot(productId) is { } refusal)
        {
            Get<ToastUIExecutor>().Say(TextOf(refusal));
            return null;
        }
        if (CanAfford(productId))
            return GetProductData(productId);
        ShowShortage(PriceOf(productId));
        return null;
    }

    // No frame passes in here and nothing goes to disk before the end, so a saved game has both the payment and the goods, or neither.
    private void Sell(StoreProduct product)
    {
        if (product.Price > 0)
        {
            Save.ReduceDiamond(product.Price, product.Id);
            Track.ResUse(PropertyType.Diamond, UsePropertyType.store, product.Price);
        }
        ProcessPurchase(product.Id);
    }

    /// <summary>An offer on a higher layer would hide the ways to more diamonds, so it closes.</summary>
    private void ShowShortage(int price)
    {
        List<UIExecutor> above = [.. OverTheShortage.SelectMany(Get<UISystem>().GetShowingPanel)];
        foreach (UIExecutor screen in above)
            (screen.GetPanel() as ScenePausingPanel)?.ClosePanel();
        Get<NotEnoughDiamondExecutor>().Show(NotEnoughType.Diamond, price);
    }

    private static string TextOf(Refusal refusal) =>
        refusal switch
        {
            Refusal.EngineersAtMaximum => R.Strings.Main_des_boatman_limit,
            Refusal.LevelTooLow or Refusal.NotTheOpenStep or Refusal.PotUnderMark => R.Strings.Purchase_tip_notyet,
            Refusal.UnknownProduct or Refusal.OfferNotRunning => R.Strings.Purchase_tip_closed,
            _ => R.Strings.Shop_des_sellout,
        };
}
