namespace Marivos;

/// <summary>The packs of the limited-time offer.</summary>
public sealed class LimitedTimeFamily : PackFamily
{
    public override string Milestone => AdjustTokens.LimitedTimePack;

    protected override IReadOnlyDictionary<string, GiftConfig> Table => Assets.gift_limitedtime;

    public override Refusal? WhyNoMore(string id) => Gifts.GetSalingStarPayCount(id) >= Table[id].Quota ? Refusal.QuotaUsedUp : null;

    public override bool IsOnOffer(string id) => Gifts.IsStartSalingStarGift();

    public override AddPropertyType SourceOf(string id) => AddPropertyType.gift_limitedtime;

    public override void Deliver(string id) => Gifts.AddSalingStarPayCount(id);

    public override void ShowDelivery(string id, GetRewardInfo reward)
    {
        Get<SailingStarGiftExecutor>().Close();
        ShowReward(reward);
    }

    public override ProductLook LookOf(string id) => new(R.Strings.Gift_title_limitedtime, "gift");
}
