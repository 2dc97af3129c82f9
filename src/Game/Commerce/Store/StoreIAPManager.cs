namespace Marivos;

/// <summary>
/// The one way to a product: the gate, a question, the gate again, and then payment and delivery in one step. Nothing costs real
/// money. Screens ask <see cref="WhyNot"/> and <see cref="PriceOf"/>, and know no rule and no price of their own.
/// </summary>
public sealed class StoreIAPManager : Manager<StoreIAPManager>
{
    public const string gift_christmas_a = nameof(gift_christmas_a);
    public const string gift_christmas_b = nameof(gift_christmas_b);
    public const string dawn_pack_a = nameof(dawn_pack_a);
    public const string dawn_pack_a_v1 = nameof(dawn_pack_a_v1);
    public const string gift_halloween_a = nameof(gift_halloween_a);

    /// <summary>Where the goods of the last request fly from.</summary>
    public Node? currencyIcon { get; private set; }

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private AssetsManager Assets => field ??= Get<AssetsManager>();
    private TrackManager Track => field ??= Get<TrackManager>();
    private PurchaseConfirmExecutor Question => field ??= Get<PurchaseConfirmExecutor>();

    private IReadOnlyList<ProductFamily> Families =>
        field ??= [
            Get<DiamondFamily>(),
            Get<PiggyBankFamily>(),
            Get<LiveryFamily>(),
            Get<LiveryBundleFamily>(),
            Get<LimitedTimeFamily>(),
            Get<ChestFamily>(),
            Get<EndlessChainFamily>(),
            Get<DailyPackFamily>(),
            Get<PassCardFamily>(),
            Get<AssistantFamily>(),
            Get<EngineerFamily>(),
            Get<NoBreaksFamily>(),
        ];

    /// <summary>None for an id that the store does not sell.</summary>
    public StoreProduct? GetProductData(string productId)
    {
        if (Assets.StoreOffers.GetValueOrDefault(productId) is not { } offer)
            return null;
        foreach (ProductFamily family in Families)
            if (family.Has(productId))
                return new StoreProduct(family, offer);
        return null;
    }

    /// <summary>In diamonds; 0 is free.</summary>
    public int PriceOf(string productId) => GetProductData(productId)?.Price ?? 0;

    public bool CanAfford(string productId) => Save.GetDiamond() >= PriceOf(productId);

    /// <summary>None if it can be had. Asking changes nothing. What is taken is said before what is locked or over.</summary>
    public Refusal? WhyNot(string productId)
    {
        if (GetProductData(productId) is not { Family: var family, Offer: var offer })
            return Refusal.UnknownProduct;
        if (offer.Times > 0 && Save.TimesTaken(productId) >= offer.Times)
            return Refusal.TimesUsedUp;
        if (family.IsOneTime && Save.HadGiftID(productId))
            return Refusal.Delivered;
        if (family.WhyNoMore(productId) is { } taken)
            return taken;
        if (Save.GetLv() < offer.Level)
            return Refusal.LevelTooLow;
        return family.IsOnOffer(productId) ? family.WhyNotYet(productId) : Refusal.OfferNotRunning;
    }

    /// <summary>A screen's request for a product. It gets no answer: the delivery tells the screens that it concerns.</summary>
    /// <param name="tran">Where the goods are to fly from.</param>
    public void OnPurchaseClicked(string productId, Node? tran)
    {
        if (Question.GetPanel() != null || Admit(productId) is not { } product)
            return;
        currencyIcon = tran;
        Track.Pay_Start(productId);
        if (product.Family.LookOf(productId) is { } look)
            Question.Show(QuestionOf(product, look));
        else
            Sell(product);
    }

    /// <summary>Delivers a product that has passed the gate and is paid. A one-time product is never delivered again.</summary>
    public void ProcessPurchase(string productId)
    {
        if (GetProductData(productId) is not { } product || product.Family.IsOneTime && Save.HadGiftID(productId))
            return;
        List<PackItem> goods = product.Goods;
        GetRewardInfo reward = Get<PackGoods>().Grant(goods, product.Family.SourceOf(productId));
        Get<UserManager>().SetShopPayDiamond(goods.Sum(item => item.Diamonds));
        Record(product);
        product.Family.Deliver(productId);
        AudioManager.PlayOnce("Se_Purchase");
        product.Family.ShowDelivery(productId, reward);
        Get<Store>().Flush();
    }

    /// <summary>They are aboard at once. Their feast is left out while a guide has the screen.</summary>
    public void ReplenishSpecialVisitor(IReadOnlyList<RoleType> roleTypes)
    {
        if (roleTypes.Count == 0)
            return;
        if (Get<TutorialManager>().CurMode() == TutMode.None && Save.TutorialData.MissionReward)
            Get<NewRolePanelExecutor>().Show(roleTypes);
        else
            VisitorManager.I.ReplenishSpecialVisitor(roleTypes, playFocus: false);
    }

    private PurchaseQuestion QuestionOf(StoreProduct product, ProductLook look) =>
        new(product.Id, look, product.Price, product.Goods, Yes: () => Confirm(product.Id))
        {
            No = () => Track.Pay_Cancel(product.Id),
            SayThanks = product.Family.SayThanks,
        };

    /// <summary>The player has said yes. The offer may have ended while the question stood.</summary>
    private void Confirm(string productId)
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
        Get<NotEnoughDiamondExecutor>().ReplaceOffers(PriceOf(productId));
        return null;
    }

    // No frame passes in here and nothing goes to disk before the end, so a saved game has both the payment and the goods, or neither.
    private void Sell(StoreProduct product)
    {
        int price = product.Price;
        if (price > 0)
        {
            Save.ReduceDiamond(price, product.Id);
            Track.ResUse(PropertyType.Diamond, UsePropertyType.store, price);
        }
        ProcessPurchase(product.Id);
    }

    private void Record(StoreProduct product)
    {
        Save.CountTaken(product.Id);
        if (product.Family.IsListed)
            Save.AddGiftID(product.Id);
        Get<GiftManager>().AddFirstGiftGoodsId(product.Id);
        Get<RemoteGameSavingManager>().ResetManualUploadDT();
        Track.ProductDelivered(product);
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
