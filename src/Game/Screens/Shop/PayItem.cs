/*
 * Fills the shop's rows with product cards and carries a card through its life: filled once,
 * redrawn as often as needed, tapped to get the goods. A row pairs its cards with the products by
 * position and passes redraws on. Whether a card holds a SponsoredPack, and otherwise whether its
 * goods are diamonds, picks one of three ways, and Refresh and PayClick ask in the same order so
 * that look and tap agree. Sponsored cards leave counting and granting to the pack, diamonds go to
 * the store manager, and the rest are paid for here with diamonds.
 */
namespace Marivos;

/// <summary>The products of one kind of goods, side by side under their name.</summary>
public sealed class CurrencyItem : Box
{
    public required Label titleText { get; init; }
    public required IReadOnlyList<PayItem> payItems { get; init; }

    public void Init(Currency currency, IReadOnlyList<GoodsConfig> products)
    {
        titleText.Key = currency.Shelf!.Title;
        if (currency == Currency.Diamond)
            Get<TrackManager>().Pay_BtnShow("");
        // Zip stops at the shorter list, so a product without a card is left out; the row has to
        // be made with as many cards as there are products.
        foreach ((PayItem card, GoodsConfig product) in payItems.Zip(products))
            card.Init(product);
    }

    public void RefreshItem()
    {
        foreach (PayItem card in payItems)
            card.Refresh();
    }
}

/// <summary>One product of the shop: for a sponsor break, for diamonds, or diamonds as a thank-you for a level.</summary>
public sealed class PayItem : Box
{
    private readonly Heartbeat _pulse = new();
    /// <summary>
    /// Null unless the product costs a sponsor break. Init sets it once, and from then on it
    /// decides how the card looks and what a tap does.
    /// </summary>
    private SponsoredPack? _sponsored;
    /// <summary>
    /// What one purchase brings. For coins it is worked out from the buildings when Init runs and
    /// then kept, so the number promised on the card is the number granted.
    /// </summary>
    private int _amount;

    public required Plate currencyBg { get; init; }
    public required Icon currencyImage { get; init; }
    public required Amount currencyNum { get; init; }
    public required Label descrText { get; init; }
    public required OfferButton payBtn { get; init; }
    public required Badge offImage { get; init; }
    public required Badge AdNum { get; init; }

    public GoodsConfig Product { get; private set; } = null!;

    private GoodsType Goods => Product.GoodsType;
    private Currency Currency => Currency.Of(Goods)!;
    private Shelf Shelf => Currency.Shelf!;
    private int Price => (int)Product.Price;
    private bool IsFeatured => Product.Subscript != "";
    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private TrackManager Track => field ??= Get<TrackManager>();
    private ShopPanelUIExecutor Shop => field ??= Get<ShopPanelUIExecutor>();

    public void Init(GoodsConfig goods)
    {
        Product = goods;
        Name = goods.id;
        _amount = Goods == GoodsType.coin ? BuildingManager.I.ShopRewardCoin(goods.Value) : goods.Value;
        currencyBg.Tone = Shelf.Tone;
        currencyImage.Shows = goods.Icon;
        currencyNum.Show(Currency.Look.Icon, $"+{Currency.Write(_amount)}");
        // The pack has to exist before the lines below: AdNum shows only if there is one, and
        // Refresh would otherwise draw the card with a price.
        if (goods.CostType == CostType.Ad)
        {
            _sponsored = new SponsoredPack(this, goods, goods.id, AddPropertyType.AD);
            _sponsored.Announce();
            payBtn.Add(_pulse);
        }
        AdNum.Active = _sponsored != null;
        payBtn.OnClick(PayClick);
        Refresh();
    }

    public void Refresh()
    {
        // Asked before the goods, because a pack for a sponsor break may hold diamonds too and
        // would then be drawn as a store offer.
        if (_sponsored != null)
            ShowAllowance(_sponsored);
        else if (Goods == GoodsType.diamond)
            ShowThankYou();
        else
            ShowPrice();
    }

    private void ShowAllowance(SponsoredPack pack)
    {
        pack.ShowOn(payBtn, AdNum);
        payBtn.Glints = payBtn.Tone == Theme.Purple;
        // Both depend on the breaks left today and not on the rest between them: with 2 of 5 left
        // the card keeps pulsing while it rests, and at 0 it stops.
        offImage.Active = _pulse.Active = pack.Left > 0;
        offImage.Tone = Theme.Green;
        offImage.Label.Key = R.Strings.Turntable_des_free;
    }

    private void ShowPrice()
    {
        payBtn.ShowPrice(Price);
        offImage.Active = IsFeatured;
        if (!offImage.Active)
            return;
        offImage.Label.Key = R.Strings.Shop_des_hot;
        descrText.Key = Shelf.Praise;
    }

    private void ShowThankYou()
    {
        Refusal? refusal = StoreIAPManager.I.WhyNot(Product.id);
        int level = Get<AssetsManager>().StoreOffers[Product.id].Level;
        descrText.Say(refusal == Refusal.LevelTooLow ? R.Strings.Build_text_Unlock : R.Strings.Shop_des_Adiamonds, level);
        offImage.Active = !GiftManager.I.IsShopDoubleDiamond(Product.id);
        if (IsFeatured)
            offImage.Label.Key = R.Strings.Shop_des_hot;
        else
            offImage.Text = $"+{Product.Off}<sprite=2>";
        payBtn.Glints = true;
        int price = StoreIAPManager.I.PriceOf(Product.id);
        // No refusal means that it can be had now. A level too low still shows the price, but
        // locked; for every other refusal the offer counts as taken.
        if (refusal == null)
            payBtn.ShowPrice(price);
        else if (refusal == Refusal.LevelTooLow)
            payBtn.ShowLocked(price);
        else
            payBtn.ShowTaken();
    }

    private void PayClick()
    {
        if (_sponsored != null)
            _sponsored.Watch(currencyNum, OnPackGranted);
        else if (Goods == GoodsType.diamond)
            StoreIAPManager.I.OnPurchaseClicked(Product.id, currencyImage);
        else if (Save.Affords(PayType.Diamond, Price))
            Get<PurchaseConfirmExecutor>().Show(Question());
        else
            BuyWithDiamonds(); // which shows the way to more of them
    }

    private PurchaseQuestion Question()
    {
        var look = new ProductLook(Currency.Look.Title, currencyImage.Shows!) { IsTheGoods = true };
        return new PurchaseQuestion(Product.id, look, Price, [new PackItem(Goods, _amount)], BuyWithDiamonds);
    }

    private void BuyWithDiamonds()
    {
        // Nothing is delivered unless the payment went through; a shortage is only reported.
        if (!this.TryPay(PayType.Diamond, Price, use: null))
        {
            Track.ShortOfDiamondsFor(Goods);
            return;
        }
        // Deliver runs while the arguments are gathered, so the goods are in the save before the
        // use of the diamonds is reported.
        Track.ResUse(PropertyType.Diamond, Deliver(), Price);
        Track.ShopPanelAdJust(Product.id);
        ShowGain();
    }

    /// <summary>Tells what the diamonds were used for.</summary>
    private UsePropertyType Deliver()
    {
        Save.Gain(Goods, _amount, Shelf.Pack.Source);
        if (Goods == GoodsType.coin)
            Track.AdjustEvent(AdjustTokens.CoinsBought);
        else if (Goods == GoodsType.Oil)
            Track.OilPackBought(Product.id, _amount);
        return Shelf.Pack.Use;
    }

    /// <summary>
    /// The pack has already credited the goods and counted the break when it calls this, so here
    /// they are only reported and shown; adding them again would pay twice.
    /// </summary>
    private void OnPackGranted()
    {
        if (Goods == GoodsType.coin)
            Track.AdjustEvent(AdjustTokens.VideoReward);
        ShowGain();
    }

    private void ShowGain()
    {
        // A break can outlast the card. Its nodes are then left alone, and the balances are shown
        // without a flight from the picture.
        if (Destroyed)
        {
            Get<CoinAnimUIExecutor>().ShowBalances();
            return;
        }
        Refresh();
        Shop.ShowAnima(currencyImage, Goods);
    }
}
