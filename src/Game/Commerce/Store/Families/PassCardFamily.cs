namespace Marivos;

/// <summary>The tiers of the pass card that are bought.</summary>
public sealed class PassCardFamily : ProductFamily
{
    public override bool IsListed => false;

    private PassCardManager Pass => field ??= Get<PassCardManager>();

    public override bool Has(string id) => Pass.registPassCardInfoDic.Values.Any(tier => tier.InappId == id);

    public override Refusal? WhyNoMore(string id) => Pass.Owns(TierOf(id)) ? Refusal.PassOwned : null;

    public override bool IsOnOffer(string id) => Pass.IsOffered;

    public override AddPropertyType SourceOf(string id) => AddPropertyType.Store;

    public override void Deliver(string id) => Pass.OnUserBuyPassCardSucceed(TierOf(id));

    public override void ShowDelivery(string id, GetRewardInfo reward)
    {
        Get<PassCardBuyPanelUIExecutor>().Close();
        Get<PassCardPanelUIExecutor>().OnUserBuyVipSucceed(TierOf(id));
        ShowBalances();
    }

    private PassCardType TierOf(string id) => Pass.registPassCardInfoDic.Values.First(tier => tier.InappId == id).PassCardType;
}
