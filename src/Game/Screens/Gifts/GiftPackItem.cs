namespace Marivos;

/// <summary>One pack of an offer. It is free, or had for a sponsor break, or a product of the store.</summary>
public abstract class GiftPackItem(string placement) : Box
{
    private Tone _paper;
    private CostType _costType;
    private string _productId = "";
    private List<PackItem> _goods = [];

    public required Card ItemBg
    {
        get;
        init
        {
            field = value;
            _paper = value.Tone;
        }
    }
    public required IReadOnlyList<Goods> giftIcons { get; init; }
    public required Box Free { get; init; }
    public required Tag Discount { get; init; }
    public required Box TagTips { get; init; }
    public required OfferButton payBtn { get; init; }

    /// <summary>None for a pack that the store does not sell.</summary>
    public string? ProductId => _costType == CostType.InApp ? _productId : null;

    protected GiftManager Gifts => field ??= Get<GiftManager>();
    protected PackGoods Packs => field ??= Get<PackGoods>();
    protected TrackManager Track => field ??= Get<TrackManager>();

    /// <summary>By the offer's record, which is ahead of the button while a reward is on its way.</summary>
    protected abstract bool IsOpen { get; }

    public void PayClick()
    {
        if (!IsOpen)
            return;
        if (_costType == CostType.InApp)
            StoreIAPManager.I.OnPurchaseClicked(_productId, payBtn);
        else if (_costType == CostType.Ad)
            WatchBreak();
        else
            Take(_goods);
    }

    protected override void OnStart() => payBtn.OnClick(PayClick);

    /// <summary>For all that the store does not deliver: marks the pack as taken, and only then hands it over.</summary>
    protected abstract void Take(List<PackItem> goods);

    protected void ShowPack(List<PackItem> goods, CostType costType, string productId, int off)
    {
        _goods = goods;
        _costType = costType;
        _productId = productId;
        ItemBg.Tone = _paper;
        GoodsRow.Fill(giftIcons, goods);
        int price = ProductId is { } id ? StoreIAPManager.I.PriceOf(id) : 0;
        Free.Active = costType == CostType.Ad;
        Discount.Active = price > 0;
        Discount.Text = Units.Percent(off);
        TagTips.Active = IsOpen && costType != CostType.InApp;
        if (costType == CostType.Ad)
            payBtn.ShowBreak();
        else
            payBtn.ShowPrice(price, Theme.Yellow);
        payBtn.Glints = IsOpen;
        if (IsOpen && costType == CostType.Ad)
            Track.ADBtnShow(placement, Track.HasAd(AdType.VIDEO));
    }

    protected void ShowTaken()
    {
        ItemBg.Tone = Theme.Faded;
        foreach (Goods slot in giftIcons)
            slot.Off = true;
        Free.Active = false;
        Discount.Active = false;
        payBtn.ShowTaken();
    }

    // What was promised is paid even if the offer ends during the break.
    private void WatchBreak()
    {
        List<PackItem> promised = _goods;
        Get<SponsorBreakExecutor>().Promise(promised[0].Icon, promised[0].Gain);
        Track.ShowIncentiveVideo(
            placement,
            rewarded =>
            {
                if (rewarded && IsOpen)
                    Take(promised);
            }
        );
    }
}

/// <summary>A pack with a row of its own in the offer's table.</summary>
public abstract class ListedPackItem(string placement) : GiftPackItem(placement)
{
    protected GiftConfig Pack { get; private set; } = null!;

    public virtual void Init(GiftConfig giftConfig)
    {
        Pack = giftConfig;
        Name = giftConfig.Id;
        ShowPack(Packs.Of(giftConfig), giftConfig.CostType, giftConfig.Id, giftConfig.Off);
        if (!IsOpen)
            ShowTaken();
    }
}
