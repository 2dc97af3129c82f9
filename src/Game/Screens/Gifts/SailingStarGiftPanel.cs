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

public sealed class SailingStarGiftItem() : ListedPackItem("gift_limitedtime")
{
    public required Label restrictText { get; init; }

    protected override bool IsOpen => Left > 0;

    private int Left => Pack.Quota - Gifts.GetSalingStarPayCount(Pack.Id);

    public override void Init(GiftConfig giftConfig)
    {
        base.Init(giftConfig);
        restrictText.Active = IsOpen;
        restrictText.Compose(() => $"{I18n.GetText(R.Strings.Gift_des_remainder)}{Left}");
    }

    protected override void Take(List<PackItem> goods)
    {
        Gifts.AddSalingStarPayCount(Pack.Id);
        GetRewardInfo reward = Packs.Grant(goods, AddPropertyType.gift_limitedtime);
        Track.AdjustEvent(AdjustTokens.LimitedTimeVideo);
        Get<SailingStarGiftExecutor>().Close();
        Get<GetRewardUIExecutor>().Show(reward);
        Get<MainUIExecutor>().RefreshSailingStarBtn();
    }
}
