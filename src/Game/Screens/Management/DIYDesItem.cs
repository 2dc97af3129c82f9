namespace Marivos;

/// <summary>One style on the shelf. A tap shows it in the room; only the style that is shown has a button.</summary>
public sealed class DIYDesItem : Box
{
    public const string AdId = "ad_diy";

    /// <summary>How much the picture gives way to the button.</summary>
    private const float Lift = 44;
    private const float PopSeconds = 0.1f;

    private Building building = null!;
    private DIYItemDetail? _detail;
    private string _customId = "";
    private Sequence? _sequence;
    private float _popped;

    public required CardButton FDesBtn { get; init; }

    /// <summary>Hangs on its upper edge.</summary>
    public required Box Backdrop { get; init; }
    public required Icon facilities { get; init; }
    public required Box Words { get; init; }
    public required Label DiyItemName { get; init; }
    public required Label DiyItemDesText { get; init; }
    public required Box yes { get; init; }

    /// <summary>The price of a style that is neither owned nor shown.</summary>
    public required Amount shoping { get; init; }
    public required Label in_UseText { get; init; }
    public required PriceButton PayBtn { get; init; }

    public int Order => _detail?.Order ?? 0;

    /// <summary>A sponsor break is under way.</summary>
    public bool IsEndBtn { get; private set; }

    private bool Owned => building.Data.DIYItemHadOrderId(_customId, Order);
    private int Watched => building.Data.GetDIYOrderVideoCount(_customId, Order);
    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private TrackManager Track => field ??= Get<TrackManager>();
    private DiyUIExecutor Screen => field ??= Get<DiyUIExecutor>();

    public void Init(DIYItemDetail detail, string customId, Building upgradeBuilding, IReadOnlyList<DIYItemDefaultIcon> defaults)
    {
        if (_detail == null)
        {
            FDesBtn.OnClick(FdesBtnOnClick);
            PayBtn.OnClick(PayBtnOnClick);
        }
        _detail = detail;
        _customId = customId;
        building = upgradeBuilding;
        int current = building.Data.GetCurDIYItemOrderId(customId);
        if (current == 0)
            building.Data.SetDIYItemOrder(customId, 0);
        string? own = building.SampleOf(customId) ?? defaults.LastOrDefault(icon => icon.Level <= building.Data.Level)?.Texture;
        facilities.Shows = Order == 0 && own != null ? own : detail.Texture;
        DiyItemName.Key = detail.NameKey;
        DiyItemDesText.Key = detail.DescribeKey;
        Pop(0);
        Refresh(current);
    }

    /// <param name="OrderId">The style that is to be seen in the room.</param>
    public void Refresh(int OrderId)
    {
        if (_detail == null)
            return;
        bool shown = OrderId == Order;
        bool used = building.Data.GetCurDIYItemOrderId(_customId) == Order;
        FDesBtn.Chosen = shown;
        yes.Active = used;
        in_UseText.Active = Owned;
        shoping.Active = !Owned && !shown;
        in_UseText.Key = used ? R.Strings.Diy_button_being : R.Strings.Build_text_Purchased;
        in_UseText.Tint = used ? Theme.Good : Theme.InkSoft;
        Track.RemoveIncentiveListener(UpdateADBtn);
        if (!Owned)
            ShowPrice(_detail);
        float from = _popped;
        float to = shown && !Owned ? 1 : 0;
        _sequence?.Kill();
        _sequence = Animate().Append(PopSeconds, share => Pop(float.Lerp(from, to, share)), Ease.InSine);
    }

    public void UpdateADBtn(bool ready)
    {
        PayBtn.Tone = ready ? Theme.Purple : Theme.Grey;
        Track.ADBtnShow(AdId, ready);
    }

    public void FdesBtnOnClick()
    {
        Screen.RefreshDIYItem(Order, Owned);
        Get<TutorialManager>().DIYStep9(PayBtn);
    }

    public void PayBtnOnClick()
    {
        if (Owned)
            Screen.RefreshDIYItem(Order, true);
        else if (_detail!.PayType == PayType.Money)
            PayCoins(_detail.Value);
        else if (_detail.PayType == PayType.Diamond)
            PayDiamonds(_detail.Value);
        else if (_detail.PayType == PayType.video && !IsEndBtn)
        {
            IsEndBtn = true;
            Get<SponsorBreakExecutor>().Promise(_detail.Texture, $"{Watched + 1}/{_detail.Value}");
            Track.ShowIncentiveVideo(AdId, OnWatched);
        }
    }

    private void ShowPrice(DIYItemDetail style)
    {
        (string? icon, string price) = style.PayType switch
        {
            PayType.video => ("sign/film", style.Value == 1 ? I18n.GetText(R.Strings.Diy_button_use)! : $"{Watched}/{style.Value}"),
            _ when Currency.Of(style.PayType) is { } currency => (currency.Look.Icon, $"{style.Value.ToBigNum()}"),
            _ => (null, ""),
        };
        shoping.Show(icon, price);
        PayBtn.Price.Show(icon, price);
        PayBtn.Tone = style.PayType == PayType.Diamond ? Theme.Yellow : Theme.Green;
        PayBtn.Costs(style.PayType, style.Value);
        if (style.PayType == PayType.video)
            Track.AddIncentiveListener(UpdateADBtn);
    }

    private void Pop(float share)
    {
        float more = share - _popped;
        Backdrop.Height -= Lift * more;
        Words.Y += Lift * more;
        _popped = share;
        facilities.Scale = float.Lerp(1, 0.72f, share);
        PayBtn.Active = share > 0;
        PayBtn.Alpha = share;
    }

    private void PayCoins(int price)
    {
        if (Save.GetCoin() < price.ToBigNum())
        {
            Screen.OfferCoins(price.ToBigNum() - Save.GetCoin());
            return;
        }
        if (building.bId == UICommon.TutorialRestaurantBId)
        {
            Get<TutorialManager>().DIYEnd();
            Screen.Invoke(DiyPanel.TutDiyStep10);
        }
        Track.DIYTimes(PayType.Money);
        Save.ReduceCoin(price.ToBigNum());
        Track.ResUse(PropertyType.Coin, UsePropertyType.diy_facilities_cash, price);
        PayDIYAdjust();
        Unlock();
    }

    private void PayDiamonds(int price)
    {
        if (!this.TryPay(PayType.Diamond, price, UsePropertyType.diy_facilities_diamonds))
            return;
        Track.DIYTimes(PayType.Diamond);
        Track.AdjustEvent(AdjustTokens.DecoratedForDiamonds);
        PayDIYAdjust();
        Unlock();
    }

    private void OnWatched(bool rewarded)
    {
        IsEndBtn = false;
        if (!rewarded)
            return;
        building.Data.SetDIYOrderVideoCount(_customId, Order);
        building.SaveData();
        if (Watched < _detail!.Value)
        {
            Screen.RefreshDIYItem(Order, false);
            return;
        }
        Track.DIYTimes(PayType.video);
        PayDIYAD_Adjust();
        Track.AdjustEvent(AdjustTokens.DecoratedForVideo);
        Unlock();
    }

    /// <summary>The room gets it directly: what is paid for must not depend on the screen being open.</summary>
    private void Unlock()
    {
        building.ChangeDIYItem(_customId, Order, true);
        Screen.RefreshDIYItem(Order, true);
        Track.DIYItemUnlock(building.bId, _customId, (int)_detail!.PayType);
    }

    private void PayDIYAdjust()
    {
        Track.AdjustEvent(AdjustTokens.DecorationPaid);
        if (building.Data.PayDIYCount != 0)
            return;
        Track.AdjustEvent(AdjustTokens.FirstDecorationPaid);
        building.PayDIYCountEvent();
        PayDIYAD_Adjust();
    }

    private void PayDIYAD_Adjust()
    {
        if (building.Data.PayDIY_Ad_Count == 0)
            building.PayDIY_AD_CountEvent();
    }
}
