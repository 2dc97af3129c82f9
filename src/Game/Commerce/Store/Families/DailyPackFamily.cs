namespace Marivos;

/// <summary>The packs that are renewed each day. Each brings the day's prizes nearer.</summary>
public sealed class DailyPackFamily : PackFamily
{
    public override string Milestone => AdjustTokens.DailyPack;

    protected override IReadOnlyDictionary<string, GiftConfig> Table => Assets.gift_daily;

    public override Refusal? WhyNoMore(string id) => Gifts.IsDailyPayId(id) ? Refusal.TakenToday : null;

    public override bool IsOnOffer(string id) => Gifts.IsStartDailyGift();

    public override AddPropertyType SourceOf(string id) => AddPropertyType.gift_daily;

    public override void Deliver(string id)
    {
        Gifts.AddDailyPayId(id);
        Gifts.ADDExpDemand();
    }

    public override void ShowDelivery(string id, GetRewardInfo reward) =>
        Get<DailyGiftExecutor>().ShowGain(reward, Get<StoreIAPManager>().currencyIcon);

    public override ProductLook LookOf(string id) => new(R.Strings.Gift_title_daily, "gift");
}
