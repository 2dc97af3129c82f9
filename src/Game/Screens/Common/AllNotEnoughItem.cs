namespace Marivos;

/// <summary>One offer of a shortage: a fixed pack for a sponsor break, or exactly what is missing for diamonds.</summary>
public sealed class AllNotEnoughItem : Box
{
    private GoodsConfig? _goods;
    private int _pack;

    /// <summary>The balance at which nothing is missing any more.</summary>
    private BigNum _enough;
    private BigNum _shown;
    private Action<bool> _granted = null!;
    private SponsoredPack? _sponsored;

    public required Plate Backdrop { get; init; }
    public required Icon currencyImage { get; init; }
    public required Amount currencyNum { get; init; }
    public required OfferButton payBtn { get; init; }
    public required Badge offImage { get; init; }
    public required Badge AdNum { get; init; }

    /// <summary>What was missing has come by another way.</summary>
    public bool IsSettled => _enough > BigNum.Zero && Missing == BigNum.Zero;

    private GoodsType Goods => _goods!.GoodsType;
    private bool ByBreak => _goods is { CostType: CostType.Ad };
    private Currency Currency => Currency.Of(Goods)!;
    private BigNum Balance => Currency.Balance(Save);
    private BigNum Missing => _enough > Balance ? _enough - Balance : BigNum.Zero;

    /// <summary>In diamonds.</summary>
    private int Price => ByBreak ? 0 : PriceOf(Missing.ToDouble(), _pack, _goods!.Price);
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
        _pack = Goods == GoodsType.coin ? BuildingManager.I.ShopRewardCoin(goods.Value) : goods.Value;
        _enough = ByBreak || missing == BigNum.Zero ? BigNum.Zero : Balance + missing;
        currencyImage.Shows = Goods switch
        {
            GoodsType.coin => ByBreak ? "PIC_coin_pile_1" : "PIC_coin_pile_2",
            GoodsType.Oil when !ByBreak => "PIC_gas_pile_1",
            _ => goods.Icon,
        };
        Backdrop.Tone = ByBreak ? Theme.Green : Theme.Yellow;
        offImage.Label.Key = ByBreak ? R.Strings.Turntable_des_free : R.Strings.Main_des_supply;
        AdNum.Active = ByBreak;
        payBtn.RemoveAllListeners();
        payBtn.OnClick(ByBreak ? WatchBreak : PayDiamonds);
        _sponsored = ByBreak ? new SponsoredPack(this, goods, Sponsor.Placement, Sponsor.Source) : null;
        _sponsored?.Announce();
        offImage.Active = true;
        ShowAmount(ByBreak ? new BigNum(_pack) : Missing);
        ShowAllowance();
    }

    /// <summary>Coins may come while it is open, and then less is missing.</summary>
    public void FollowBalance()
    {
        if (_enough > BigNum.Zero && Missing != _shown)
            ShowAmount(Missing);
    }

    public void ShowAllowance()
    {
        if (_sponsored == null)
            return;
        _sponsored.ShowOn(payBtn, AdNum);
        offImage.Active = _sponsored.Left > 0;
    }

    private void ShowAmount(BigNum amount)
    {
        _shown = amount;
        currencyNum.Show(Currency.Look.Icon, "+" + amount);
        payBtn.ShowPrice(Price, Theme.Yellow);
    }

    private void PayDiamonds()
    {
        int price = Price;
        if (!this.TryPay(PayType.Diamond, price, use: null))
        {
            Track.ShortOfDiamondsFor(Goods);
            return;
        }
        Track.ResUse(PropertyType.Diamond, Deliver(), price);
        Report("diamond");
        _granted(true);
    }

    /// <summary>Tells what the diamonds were used for.</summary>
    private UsePropertyType Deliver()
    {
        Exchange exchange = Currency.Shelf!.Missing;
        Save.Add(Currency, Missing, exchange.Source);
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
