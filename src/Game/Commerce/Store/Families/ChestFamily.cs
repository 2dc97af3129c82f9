namespace Marivos;

/// <summary>The chests that open up as the ship grows. They are sold in the shop, and in a dialog that presents a new one.</summary>
public sealed class ChestFamily : PackFamily
{
    public override string Milestone => AdjustTokens.Chest;

    protected override IReadOnlyDictionary<string, GiftConfig> Table => Assets.gift_progress;

    public override Refusal? WhyNoMore(string id) => Gifts.GetProgressGiftIdCount(id) >= Table[id].Quota ? Refusal.QuotaUsedUp : null;

    public override bool IsOnOffer(string id) => Gifts.GetProgressGiftId(id);

    public override AddPropertyType SourceOf(string id) =>
        id switch
        {
            GiftManager.gift_sailing_b => AddPropertyType.gift_sailing,
            GiftManager.gift_navigation_b => AddPropertyType.gift_navigation,
            _ => AddPropertyType.gift_luxurious,
        };

    public override void Deliver(string id) => Gifts.AddProgressGiftId(id, 1);

    public override void ShowDelivery(string id, GetRewardInfo reward)
    {
        Get<ProgressGiftExecutor>().CloseIfItShows(id);
        if (Get<ShopPanelUIExecutor>() is { IsShowing: true } shop)
            shop.ShowGain(reward, Get<StoreIAPManager>().currencyIcon);
        else
            ShowReward(reward);
    }

    public override ProductLook LookOf(string id) => new(GiftManager.GetTitleName(id), ProgressPack.All.First(pack => pack.Id == id).Chest);
}
