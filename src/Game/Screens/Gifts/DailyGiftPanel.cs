namespace Marivos;

public sealed class DailyGiftExecutor() : GiftExecutor(typeof(DailyGiftPanel))
{
    public void RefreshItemInfo() => Invoke(DailyGiftPanel.RefreshItemInfo);

    /// <summary>Goods that have been granted fly to the counters, and the rows show what is left.</summary>
    public void ShowGain(GetRewardInfo reward, Node? from)
    {
        if (!IsShowing || from is not { Destroyed: false })
            Get<CoinAnimUIExecutor>().ShowBalances();
        else
            foreach (RewardInfo goods in reward.RewardInfos)
                Invoke(DailyGiftPanel.PlayAnima, goods.Type, from);
        RefreshItemInfo();
    }
}

/// <summary>Packs that are renewed each day, under a bar of prizes that each pack taken brings nearer.</summary>
public sealed class DailyGiftPanel : GiftPanel
{
    public const int RefreshDailyMaxTime = RefreshTime;
    public const int PlayAnima = 2;
    public const int RefreshItemInfo = 3;

    private int _hoursShown = -1;

    public required Bar slider { get; init; }
    public required Label timeText { get; init; }
    public required Label countText { get; init; }
    public required IReadOnlyList<DailyCountItem> countItem { get; init; }
    public required IReadOnlyList<DailyPayItem> dailyPayItem { get; init; }
    public required EmpBtn EmpBtn { get; init; }
    public required DiamondBtn DiamondBtn { get; init; }
    public required MoneyBtn MoneyBtn { get; init; }

    public override bool HidesMainScreen => true;

    private int LastMark => Assets.gift_dailyCount.Values.Max(prize => prize.ExpDemand);

    public override void Invoke(int msgID, object?[] args)
    {
        if (msgID == PlayAnima)
            PlayAnimation((GoodsType)args[0]!, (Node)args[1]!);
        else if (msgID == RefreshItemInfo)
            RefreshItem();
        else
            base.Invoke(msgID, args);
    }

    protected override void ShowOffer(object?[] args)
    {
        EmpBtn.Init();
        DiamondBtn.Init();
        MoneyBtn.Init();
        foreach ((DailyCountItem item, DailyConfig prize) in countItem.Zip(Assets.gift_dailyCount.Values))
            item.X = slider.X + slider.Width * (prize.ExpDemand / (float)LastMark - 0.5f);
        RefreshItem();
    }

    // The text changes once an hour, so it is not written anew each second.
    protected override void ShowTime()
    {
        int hours = (int)TimeSpan.FromSeconds(Gifts.DailyGiftData.MaxTime).TotalHours;
        if (hours != _hoursShown)
            timeText.Text = Gifts.SetDailyMaxTime("");
        _hoursShown = hours;
    }

    private void RefreshItem()
    {
        foreach ((DailyCountItem item, DailyConfig prize) in countItem.Zip(Assets.gift_dailyCount.Values))
            item.Init(prize);
        foreach ((DailyPayItem item, GiftConfig pack) in dailyPayItem.Zip(Assets.gift_daily.Values))
            item.Init(pack);
        countText.Text = $"{Gifts.GetExpDemand()}";
        slider.Glide(Gifts.GetExpDemand() / (float)LastMark);
    }

    private void PlayAnimation(GoodsType goodsType, Node from)
    {
        if (goodsType != GoodsType.Oil) // its gauge moves by itself
            Get<CoinAnimUIExecutor>().FlyHome(from.WorldPlace, goodsType);
    }
}

/// <summary>A prize for so many packs taken, once for the whole offer.</summary>
public sealed class DailyCountItem : Box
{
    private DailyConfig _prize = null!;

    public required Button btn { get; init; }
    public required Goods itemBg { get; init; }
    public required Badge countText { get; init; }
    public required Box TagTips { get; init; }

    private GiftManager Gifts => field ??= Get<GiftManager>();
    private bool IsReached => Gifts.GetExpDemand() >= _prize.ExpDemand;
    private bool IsClaimed => Gifts.IsDailyCountId(_prize.ID);
    private bool IsOpen => Gifts.IsDailyPrizeOpen(_prize);

    public void Init(DailyConfig prize)
    {
        _prize = prize;
        PackItem goods = PackGoods.I.Of(prize);
        itemBg.Show(goods.Icon, goods.Gain);
        itemBg.Tone = IsReached ? Theme.Yellow : Theme.Ice;
        if (IsClaimed)
            itemBg.Tone = Theme.Green;
        itemBg.Tick.Active = IsClaimed;
        itemBg.Chosen = IsOpen;
        TagTips.Active = IsOpen;
        btn.Interactable = IsOpen;
        countText.Text = $"{prize.ExpDemand}";
        countText.Tone = IsReached ? Theme.Yellow : Theme.Blue;
    }

    public void GetClick()
    {
        if (IsOpen)
            Get<DailyGiftExecutor>().ShowGain(Gifts.GrantDailyPrizes([_prize]), itemBg);
    }

    protected override void OnStart() => btn.OnClick(GetClick);
}

public sealed class DailyPayItem() : ListedPackItem("gift_daily")
{
    protected override bool IsOpen => !Gifts.IsDailyPayId(Pack.Id);

    protected override void Take(List<PackItem> goods)
    {
        Gifts.AddDailyPayId(Pack.Id);
        Gifts.ADDExpDemand();
        GetRewardInfo reward = Packs.Grant(goods, AddPropertyType.gift_daily);
        Track.AdjustEvent(AdjustTokens.DailyPackVideo);
        Get<DailyGiftExecutor>().ShowGain(reward, payBtn);
        Gifts.SetDailyBtnTip(false);
    }
}
