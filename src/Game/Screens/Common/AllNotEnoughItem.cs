namespace Marivos;

/// <summary>One offer of a shortage: a fixed pack for a sponsor break, or exactly what is missing for diamonds.</summary>
public sealed class AllNotEnoughItem : Box, IUpdate
{
    private GoodsConfig? _goods;
    private BigNum _amount;
    private Action<bool> _granted = null!;
    private int _restShown;

    public required Plate Backdrop { get; init; }
    public required Icon currencyImage { get; init; }
    public required Amount currencyNum { get; init; }
    public required SlabButton payBtn { get; init; }
    public required Badge offImage { get; init; }
    public required Badge AdNum { get; init; }

    /// <summary>In diamonds.</summary>
    public int Price { get; private set; }

    private GoodsType Goods => _goods!.GoodsType;
    private bool ByBreak => _goods is { CostType: CostType.Ad };
    private int Count => (int)Math.Min(Math.Round(_amount.ToDouble()), int.MaxValue);
    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private TrackManager Track => field ??= Get<TrackManager>();
    private ShopADManager Rests => field ??= ShopADManager.I;

    private (string Placement, int Watched, int Limit) Allowance =>
        Goods switch
        {
            GoodsType.coin => ("inapp_bill_1", Save.GetCoinAdCount(), OnlineParamManager.CoinAdLimit),
            GoodsType.Oil => ("ad_stamina", Save.GetStaminaAdCount(), OnlineParamManager.StaminaAdLimit),
            _ => ("inapp_diamond_0", Save.GetDiamondAdCount(), OnlineParamManager.DiamondAdLimit),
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
        (_amount, Price) = ByBreak ? (new BigNum(pack), 0) : (missing, PriceOf(missing.ToDouble(), pack, goods.Price));
        (currencyImage.Shows, string icon) = Goods switch
        {
            GoodsType.coin => (ByBreak ? "PIC_coin_pile_1" : "PIC_coin_pile_2", "coin"),
            GoodsType.Oil => (ByBreak ? "PIC_gas_pile_0" : "PIC_gas_pile_1", "oil"),
            GoodsType.diamond => ("PIC_diamond_pile_0", "diamond"),
            _ => ("PIC_certificate_pile_1", "certificate"),
        };
        currencyNum.Show(icon, "+" + _amount);
        (Backdrop.Tone, payBtn.Tone) = ByBreak ? (Theme.Green, Theme.Purple) : (Theme.Yellow, Theme.Yellow);
        offImage.Label.Key = ByBreak ? R.Strings.Turntable_des_free : R.Strings.Main_des_supply;
        AdNum.Active = ByBreak;
        payBtn.RemoveAllListeners();
        payBtn.OnClick(ByBreak ? WatchBreak : PayDiamonds);
        Pulse();
        if (!ByBreak)
        {
            payBtn.Caption.Label.Key = null;
            payBtn.Interactable = true;
            offImage.Active = true;
            payBtn.Caption.Show("diamond", Price.ToString());
            return;
        }
        Save.ShopADTimeStamp(TimeSystem.GetLoacalTime());
        ShowAllowance();
        if (payBtn.Tone == Theme.Purple)
            Track.ADBtnShow(Allowance.Placement, Track.HasAd(AdType.VIDEO));
    }

    public void Update(float deltaTime)
    {
        if (ByBreak && Rests.SecondsLeft(Goods) != _restShown)
            ShowAllowance();
    }

    /// <summary>On offer, resting with the time left, or sold out for today.</summary>
    public void ShowAllowance()
    {
        if (!ByBreak)
            return;
        int left = Math.Max(0, Allowance.Limit - Allowance.Watched);
        int rest = _restShown = Rests.SecondsLeft(Goods);
        AdNum.Text = $"{left}/{Allowance.Limit}";
        offImage.Active = left > 0;
        payBtn.Interactable = left > 0;
        payBtn.Tone = left > 0 && rest == 0 ? Theme.Purple : Theme.Grey;
        payBtn.Caption.Label.Key = null;
        payBtn.Caption.Show(left > 0 ? "sign/film" : null, Utils.MinutesSeconds(rest));
        if (left == 0 || rest == 0)
            payBtn.Caption.Label.Key = left == 0 ? R.Strings.Shop_des_sellout : R.Strings.Advertisement_button_Get;
    }

    private void Pulse()
    {
        offImage.StopAnimations();
        Sequence pulse = offImage.Animate().Loop();
        for (int beat = 0; beat < 2; beat++)
            pulse
                .Append(0.1f, offImage.Scaling(1, 0.9f))
                .Append(0.1f, offImage.Scaling(0.9f, 1.1f))
                .Append(0.15f, offImage.Scaling(1.1f, 1));
        pulse.Interval(2);
    }

    private void PayDiamonds()
    {
        if (Price > Save.GetDiamond())
        {
            Get<NotEnoughDiamondExecutor>().Show(NotEnoughType.Diamond, Price);
            return;
        }
        Save.ReduceDiamond(Price);
        UsePropertyType use = UsePropertyType.completion_certificate;
        if (Goods == GoodsType.coin)
        {
            Save.AddCoin(_amount, AddPropertyType.completion_cash, false);
            use = UsePropertyType.completion_cash;
        }
        else if (Goods == GoodsType.Oil)
        {
            Save.AddOil(Count, AddPropertyType.completion_stamina, overMax: true);
            use = UsePropertyType.completion_stamina;
        }
        else
            Save.AddEmployeeCertificate(Count, AddPropertyType.completion_certificate);
        Track.ResUse(PropertyType.Diamond, use, Price);
        Report("diamond");
        _granted(true);
    }

    private void WatchBreak()
    {
        if (Rests.SecondsLeft(Goods) > 0)
        {
            Get<ToastUIExecutor>().Say(R.Strings.Shop_des_tips);
            return;
        }
        Get<SponsorBreakExecutor>().Promise(currencyNum.Icon.Shows!, currencyNum.Text);
        Track.ShowIncentiveVideo(
            Allowance.Placement,
            rewarded =>
            {
                if (rewarded)
                    GrantPack();
            }
        );
    }

    private void GrantPack()
    {
        switch (Goods)
        {
            case GoodsType.coin:
                Save.AddCoin(_amount, AddPropertyType.ad_popwindows_cash, false);
                Save.ADDCoinAdCount(1);
                break;
            case GoodsType.Oil:
                Save.AddOil(Count, AddPropertyType.ad_popwindows_stamina, overMax: true);
                Save.ADDStaminaAdCount(1);
                break;
            default:
                Save.AddDiamond(Count, AddPropertyType.AD, false);
                Save.ADDDiamondAdCount(1);
                break;
        }
        if (Allowance.Watched < Allowance.Limit)
            Rests.StartCD(Goods);
        if (!Destroyed)
            ShowAllowance();
        Report("ad");
        _granted(false);
    }

    private void Report(string payType)
    {
        if (Goods is GoodsType.coin or GoodsType.Oil)
            Track.NotEnough(Goods, payType);
    }
}
