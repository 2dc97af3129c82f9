namespace Marivos;

/// <summary>One offer of a shortage: a fixed pack for a sponsor break, or exactly what is missing for diamonds.</summary>
public sealed class AllNotEnoughItem : Box
{
    private GoodsConfig? _goods;
    private BigNum _amount;
    private Action<bool> _granted = null!;
    private SponsoredPack? _sponsored;

    public required Plate Backdrop { get; init; }
    public required Icon currencyImage { get; init; }
    public required Amount currencyNum { get; init; }
    public required OfferButton payBtn { get; init; }
    public required Badge offImage { get; init; }
    public required Badge AdNum { get; init; }

    /// <summary>In diamonds.</summary>
    public int Price { get; private set; }

    private GoodsType Goods => _goods!.GoodsType;
    private bool ByBreak => _goods is { CostType: CostType.Ad };
    private Currency Currency => Currency.Of(Goods)!;
    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private TrackManager Track => field ??= Get<TrackManager>();

    private (string Placement, AddPropertyType Source) Sponsor =>
        Goods switch
        {
            GoodsType.coin => ("inapp_bill_1", AddPropertyType.ad_popwindows_cash),
            GoodsType.Oil => ("ad_stamina", AddPropertyType.ad_popwindows_stamina),
            _ => ("inapp_diamond_0", AddPropertyType.AD),
        };

    /// <summary>The missing share of a pack's price, rounded up: never nothing, and never so much that it turns over.</summary>
    public static int PriceOf(double missing, double pack, float packPrice) =>
        (int)Math.Clamp(Math.Ceiling(missing * packPrice / Math.Max(pack, 1) - 1e-9), 1, int.MaxValue);

    /// <param name="granted">Told whether diamonds have paid. A break may end after the card has gone.</param>
    public void Init(GoodsConfig goods, BigNum missing, Action<bool> granted)
    {
        _goods = goods;
        _granted = granted;
        int pack = Goods == GoodsType.coin ? BuildingManager.I.ShopRewardCoin(goods.Value) : goods.Value;
        _amount = ByBreak ? new BigNum(pack) : missing;
        Price = ByBreak ? 0 : PriceOf(missing.ToDouble(), pack, goods.Price);
        currencyImage.Shows = Goods switch
        {
            GoodsType.coin => ByBreak ? "PIC_coin_pile_1" : "PIC_coin_pile_2",
            GoodsType.Oil when !ByBreak => "PIC_gas_pile_1",
            _ => goods.Icon,
        };
        currencyNum.Show(Currency.Look.Icon, "+" + _amount);
        Backdrop.Tone = ByBreak ? Theme.Green : Theme.Yellow;
        offImage.Label.Key = ByBreak ? R.Strings.Turntable_des_free : R.Strings.Main_des_supply;
        AdNum.Active = ByBreak;
        payBtn.RemoveAllListeners();
        payBtn.OnClick(ByBreak ? WatchBreak : PayDiamonds);
        _sponsored = ByBreak ? new SponsoredPack(this, goods, Sponsor.Placement, Sponsor.Source) : null;
        _sponsored?.Announce();
        offImage.Active = true;
        payBtn.ShowPrice(Price, Theme.Yellow);
        ShowAllowance();
    }

    public void ShowAllowance()
    {
        if (_sponsored == null)
            return;
        _sponsored.ShowOn(payBtn, AdNum);
        offImage.Active = _sponsored.Left > 0;
    }

    private void PayDiamonds()
    {
        if (!this.TryPay(PayType.Diamond, Price, use: null))
        {
            Track.ShortOfDiamondsFor(Goods);
            return;
        }
        Track.ResUse(PropertyType.Diamond, Deliver(), Price);
        Report("diamond");
        _granted(true);
    }

    /// <summary>Tells what the diamonds were used for.</summary>
    private UsePropertyType Deliver()
    {
        Exchange exchange = Currency.Shelf!.Missing;
        Currency.Gain(Save, _amount, exchange.Source);
        Track.MissingBought(_goods!);
        return exchange.Use;
    }

    private void WatchBreak() => _sponsored!.Watch(currencyNum, OnPackGranted);

    private void OnPackGranted()
    {
        if (!Destroyed)
            ShowAllowance();
        if (Goods == GoodsType.coin)
            Track.AdjustEvent(AdjustTokens.ShortageCoinVideo);
        Report("ad");
        _granted(false);
    }

    private void Report(string payType)
    {
        if (Goods is GoodsType.coin or GoodsType.Oil)
            Track.NotEnough(Goods, payType);
    }
}
