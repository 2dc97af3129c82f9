namespace Marivos;

public sealed class SailingStarGiftExecutor() : GiftExecutor(typeof(SailingStarGiftPanel));

/// <summary>The packs that are to be had for a few hours of play, each up to its quota.</summary>
public sealed class SailingStarGiftPanel : GiftPanel
{
    public required ScrollRectPro scrollView { get; init; }
    public required Label timeText { get; init; }
    public required Func<SailingStarGiftItem> Item { get; init; }

    public List<SailingStarGiftItem> ItemList { get; } = [];

    protected override void ShowOffer(object?[] args)
    {
        while (ItemList.Count < Assets.gift_limitedtime.Count)
        {
            ItemList.Add(Item());
            scrollView.content.Add(ItemList[^1]);
        }
        foreach ((SailingStarGiftItem row, GiftConfig pack) in ItemList.Zip(Assets.gift_limitedtime.Values))
            row.Init(pack);
    }

    protected override void ShowTime() => Countdown.Write(timeText, Gifts.SailingStarGiftData.time);
}

public sealed class SailingStarGiftItem() : GiftPackItem("gift_limitedtime")
{
    private GiftConfig _pack = null!;

    public required Label restrictText { get; init; }

    protected override bool IsOpen => Left > 0;

    private int Left => _pack.Quota - Gifts.GetSalingStarPayCount(_pack.Id);

    public void Init(GiftConfig giftConfig)
    {
        _pack = giftConfig;
        Name = giftConfig.Id;
        ShowPack(Packs.Of(giftConfig), giftConfig.CostType, giftConfig.Id, giftConfig.Off);
        restrictText.Active = IsOpen;
        restrictText.Compose(() => $"{I18n.GetText(R.Strings.Gift_des_remainder)}{Left}");
        if (!IsOpen)
            ShowTaken();
    }

    protected override void Take(List<PackItem> goods)
    {
        Gifts.AddSalingStarPayCount(_pack.Id);
        GetRewardInfo reward = Packs.Grant(goods, AddPropertyType.gift_limitedtime);
        Track.AdjustEvent(AdjustTokens.LimitedTimeVideo);
        Get<SailingStarGiftExecutor>().Close();
        Get<GetRewardUIExecutor>().Show(reward);
        Get<MainUIExecutor>().RefreshSailingStarBtn();
    }
}
