namespace Marivos;

/// <summary>The links of the endless chain that cost something. Only the open one can be had.</summary>
public sealed class EndlessChainFamily : ProductFamily
{
    public override bool Has(string id) => Assets.gift_endlessInapp.ContainsKey(id);

    public override bool IsOnOffer(string id) => Gifts.IsStartEndlessGift();

    public override Refusal? WhyNotYet(string id) => Gifts.OpenEndlessStep?.InappId == id ? null : Refusal.NotTheOpenStep;

    // The chain can't be taken past a link, so one that brings nothing new costs nothing.
    public override int PriceOf(StoreOffer offer) => GoodsOf(offer.Id).TrueForAll(Packs.IsOwned) ? 0 : base.PriceOf(offer);

    public override List<PackItem> GoodsOf(string id) => Packs.Of(Assets.gift_endlessInapp[id]);

    public override AddPropertyType SourceOf(string id) => AddPropertyType.gift_endless;

    public override void Deliver(string id)
    {
        Track.AdjustEvent(AdjustTokens.EndlessDelivery);
        Gifts.AddEndPayId(Assets.gift_endlessInapp[id].Id);
    }

    public override void ShowDelivery(string id, GetRewardInfo reward)
    {
        reward.Type = GetRewardPanelType.EndlessGift;
        ShowReward(reward);
    }

    public override ProductLook LookOf(string id) => new(R.Strings.Gift_title_endless, "gift");
}
