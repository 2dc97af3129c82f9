/*
 * Sells oil in two dialogs: one with a slider for the amount, one for exactly what the voyage
 * lacks. Their base class listens to the save model from Show to OnHide and calls Refresh at each
 * change, so prices keep up with the purse. It also holds TryBuy, through which both pay and fill
 * the tank. In BuyOilPanel the slider limits the chosen amount and reports it to OnAddOilChanged,
 * and the captions, colours and prices are derived from that.
 */
namespace Marivos;

/// <summary>A dialog that sells oil for coins, and follows the purse while it is open.</summary>
public abstract class OilDealPanel : CommonPopUpPanel
{
    protected MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    protected SailingManager Sailing => field ??= Get<SailingManager>();

    public override void Show(object?[] args)
    {
        base.Show(args);
        // Removing first keeps a single subscription if Show runs again without a hide.
        Save.RemovePropertyChanged(PropertyChanged);
        Save.ListenPropertyChanged(PropertyChanged);
        PauseScene();
        ShowAnim();
    }

    protected abstract void Refresh();

    protected override void GoBack() => ClosePanel();

    protected override void OnHide()
    {
        base.OnHide();
        Save.RemovePropertyChanged(PropertyChanged);
    }

    /// <summary>
    /// Zero litres read as a plain 0, without the minus sign. Poor only marks the button; whether
    /// the purchase succeeds is decided in TryBuy.
    /// </summary>
    protected void ShowCost(PriceButton button, int oil)
    {
        button.Price.Show("coin", oil == 0 ? "0" : $"-{CostOf(oil).ToBigNum()}");
        button.Poor = !Save.Affords(PayType.Money, CostOf(oil));
    }

    /// <summary>What is bought may overfill the tank. Whoever is short of coins is shown the way to them.</summary>
    protected bool TryBuy(int oil, AddPropertyType source, UsePropertyType use)
    {
        // Payment comes first, so a failed one returns before any oil is added.
        if (!this.TryPay(PayType.Money, CostOf(oil), use))
            return false;
        Save.AddOil(oil, source, overMax: true);
        return true;
    }

    /// <summary>
    /// At 5 coins a litre, 40 litres cost 200. The rate is asked for each time and not kept.
    /// </summary>
    private int CostOf(int oil) => oil * Sailing.EachOilCoinCost();

    /// <summary>
    /// The kind of change is ignored, since coins and oil both enter into what the panels draw.
    /// </summary>
    private void PropertyChanged(PropertyType type, PropertyChange change) => Refresh();
}

/// <summary>Shown with whether the purchase also begins the voyage.</summary>
public sealed class BuyOilUIExecutor() : DialogExecutor(EUILayer.center, typeof(BuyOilPanel));

public sealed class BuyOilPanel : OilDealPanel
{
    private int _addOil;

    public required BuyOilSlider _oilSlider { get; init; }
    public required Label dialogText { get; init; }
    public required Amount convertCashText { get; init; }
    public required PriceButton buyOilBtn { get; init; }
    public required PriceButton sailBtn { get; init; }
    public required Button closeBtn { get; init; }
    public required Box coinCon { get; init; }

    private SailingSaveData Voyage => Save.SailingSaveData;
    private int OilAfterwards => Save.PropertySaveData.Oil + _addOil;
    /// <summary>
    /// The first test matters when the voyage costs 0: an empty tank would otherwise pass, as 0
    /// &gt;= 0.
    /// </summary>
    private bool IsOilEnough => OilAfterwards > 0 && OilAfterwards >= Voyage.OilCost;

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        closeBtn.OnClick(ClosePanel);
        buyOilBtn.OnClick(OnBuyOilBtnClick);
        sailBtn.OnClick(OnSailBtnClick);
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        sailBtn.Active = (bool)args[0]!;
        buyOilBtn.Active = !sailBtn.Active;
        coinCon.OpenBalances();
        convertCashText.Text = $"{Sailing.EachOilCoinCost().ToBigNum()}";
        Advise();
        PropertySaveData tank = Save.PropertySaveData;
        // Without a voyage cost nothing is suggested. A need of 80 with 30 in the tank starts the
        // slider at 50; with 100 in the tank the difference is negative and becomes 0.
        int costOil = Voyage.OilCost == 0 ? 0 : Sailing.RemainingSailNeedOil();
        // Init reports the starting amount through OnAddOilChanged, which sets _addOil and draws
        // the buttons. That is why Show has no call to Refresh.
        _oilSlider.Init(tank.Oil, costOil, Math.Max(0, costOil - tank.Oil), tank.MaxOil, OnAddOilChanged);
    }

    protected override void Refresh()
    {
        sailBtn.Caption.Label.Key = IsOilEnough ? R.Strings.Main_button_setsail : R.Strings.Main_button_setsail2;
        sailBtn.Glints = IsOilEnough;
        // For a voyage that costs 80, a total of 80 is green, 50 is red because the ship would
        // leave short, and 0 is grey because the click is refused.
        sailBtn.Tone =
            IsOilEnough ? Theme.Green
            : OilAfterwards == 0 ? Theme.Grey
            : Theme.Red;
        buyOilBtn.Tone = _addOil > 0 ? Theme.Green : Theme.Grey;
        ShowCost(sailBtn, _addOil);
        ShowCost(buyOilBtn, _addOil);
    }

    private void Advise()
    {
        string port = Get<AssetsManager>().GetPortName(Voyage.EndPort)!;
        // The missing destination is tested first, and the name of the port is used only while the
        // ship lies in one.
        if (Voyage.EndPort == PortType.None)
            dialogText.Key = R.Strings.Main_des_Noset;
        else if (Sailing.IsAtPort())
            dialogText.Say(R.Strings.Main_des_refuel, new Phrase(() => I18n.GetText(port)), Voyage.OilCost);
        else
            dialogText.Key = R.Strings.Main_des_refuel2;
    }

    private void OnAddOilChanged(int oil)
    {
        _addOil = oil;
        Refresh();
    }

    private void OnBuyOilBtnClick()
    {
        AddPropertyType source = Sailing.IsAtPort() ? AddPropertyType.stop_click_add : AddPropertyType.marivo_click_add;
        // With nothing chosen the click does nothing and the panel stays open.
        if (_addOil > 0 && TryBuy(_addOil, source, UsePropertyType.normal_start))
            ClosePanel();
    }

    private void OnSailBtnClick()
    {
        // Both reasons are settled before TryBuy, which raises the oil in the tank while _addOil
        // stays the same. With 30 in the tank, 40 chosen and a cost of 80, the total is 70 now but
        // would count as 110 afterwards, and a forced start would look like a normal one.
        AddPropertyType source = IsOilEnough ? AddPropertyType.stop_normal_start : AddPropertyType.stop_force_start;
        UsePropertyType use = IsOilEnough ? UsePropertyType.normal_start : UsePropertyType.force_start;
        // Too little oil does not stop the voyage, only none at all. With enough in the tank and 0
        // chosen, TryBuy asks for 0 coins.
        if (OilAfterwards == 0 || !TryBuy(_addOil, source, use))
            return;
        Get<TrackManager>().AdjustEvent(AdjustTokens.Departure);
        MainUIExecutor mainScreen = Get<MainUIExecutor>();
        Get<AssuresUIExecutor>().Hide(destroy: true, hard: true);
        ClosePanel();
        mainScreen.BeginSail();
    }
}

/// <summary>The tank from empty to full. The handle moves by whole litres, between what is in it and the brim.</summary>
public sealed class BuyOilSlider : Box
{
    private int _curOil;
    private int _costOil;
    private int _maxOil;
    /// <summary>
    /// The width of one litre along the slider.
    /// </summary>
    private float _eachW;
    private Action<int>? _addOilCb;

    public required Slider sliderArea { get; init; }

    /// <summary>These are measured from the empty end.</summary>
    public required Box handle { get; init; }
    public required Box costMark { get; init; }
    public required Box greenBar { get; init; }
    public required Box blueBar { get; init; }
    public required Box redBar { get; init; }

    public required Box leftArrow { get; init; }
    public required Box rightArrow { get; init; }
    public required Label addOilText { get; init; }
    public required Label displayOilText { get; init; }

    public void Init(int curOil, int costOil, int addOil, int maxOil, Action<int> addOilCb)
    {
        _maxOil = Math.Max(0, maxOil);
        // A purchase may overfill the tank, so the level is cut to the brim: 120 in a tank of 100
        // counts as 100 and leaves no room to add.
        _curOil = Math.Clamp(curOil, 0, _maxOil);
        _costOil = costOil;
        _addOilCb = addOilCb;
        // The lower limit of 1 avoids a division by zero for a tank that holds nothing.
        _eachW = sliderArea.Width / Math.Max(1, _maxOil);
        redBar.Active = _curOil == 0;
        greenBar.Active = _curOil > 0;
        greenBar.Width = BarUpTo(_curOil);
        costMark.Active = costOil > 0;
        // A voyage that needs more than the tank holds has its mark at the brim, while _costOil
        // keeps the full need for the colour of the number.
        costMark.X = OilValueToPosX(Math.Min(costOil, _maxOil));
        sliderArea.Value = OilValueToPosX(_curOil + addOil) / sliderArea.Width;
        // Rounding up makes a started litre count as whole: a share of 0.423 of 100 gives 43, and
        // with 30 in the tank that adds 13. Left of the present level the result is negative, and
        // OilChanged makes it 0.
        sliderArea.onValueChanged = share => OilChanged((int)MathF.Ceiling(share * _maxOil) - _curOil);
        OilChanged(addOil);
    }

    public float OilValueToPosX(int oil) => _eachW * oil;

    /// <summary>Never shorter than the stub of an empty tank, or its round ends would cross.</summary>
    private float BarUpTo(int oil) => MathF.Max(redBar.Width, OilValueToPosX(oil));

    /// <summary>
    /// Limits the wish to what fits, then draws it. With 30 of 100 in the tank, a wish for 90 adds
    /// 70 and the total is 100. The callback gets the limited amount, so the panel does not price
    /// litres the slider cannot show.
    /// </summary>
    private void OilChanged(int wanted)
    {
        int add = Math.Clamp(wanted, 0, _maxOil - _curOil);
        int total = _curOil + add;
        handle.X = OilValueToPosX(total);
        leftArrow.Active = add > 0;
        rightArrow.Active = total < _maxOil;
        blueBar.Active = add > 0;
        // The bar reaches from the empty end to the new total, not just over the part that is
        // added.
        blueBar.Width = BarUpTo(total);
        addOilText.Text = $"+{add}";
        string colour = total < _costOil ? UICommon.NotEnoughCoinRedColor : UICommon.EnoughCoinGreenColor;
        displayOilText.Text = $"<color=#{colour}>{total}</color>/{_maxOil}";
        _addOilCb!(add);
    }
}

public sealed class RescueUIExecutor() : DialogExecutor(EUILayer.center, typeof(RescuePanel));

/// <summary>A tug brings the oil that the voyage still needs.</summary>
public sealed class RescuePanel : OilDealPanel
{
    public required PriceButton rescueBtn { get; init; }
    public required Button homeBtn { get; init; }

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        rescueBtn.OnClick(Rescue);
        homeBtn.OnClick(ClosePanel);
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        // Draws the first price. Later ones come with changes in the save model.
        Refresh();
    }

    protected override void Refresh() => ShowCost(rescueBtn, Sailing.RemainingSailNeedOil());

    private void Rescue()
    {
        // The need is asked for again at the click, so the purchase covers what is lacking now and
        // not what was last drawn. If payment fails, the panel stays open.
        if (TryBuy(Sailing.RemainingSailNeedOil(), AddPropertyType.marivo_rescue_start, UsePropertyType.rescue_start))
            ClosePanel();
    }
}
