namespace Marivos;

/// <summary>Those who work for the player during an absence.</summary>
public sealed class AssistantFamily : ProductFamily
{
    public override bool IsOneTime => true;

    private SailingManager Voyages => field ??= Get<SailingManager>();

    public override bool Has(string id) => Assets.OfflineLvUpConfigs.Values.Any(row => row.Id == id);

    public override Refusal? WhyNoMore(string id) => OfflineIAPManager.I.IsNoAssistantId(RowOf(id).AssistantId) ? Refusal.Delivered : null;

    /// <summary>The pay of a whole shift, however short the last absence was.</summary>
    public override List<PackItem> GoodsOf(string id)
    {
        int coins = Voyages.BuyAssistantExtraCoin(RowOf(id).AssistantId);
        return coins > 0 ? [new PackItem(GoodsType.coin, coins)] : [];
    }

    public override AddPropertyType SourceOf(string id) => AddPropertyType.offline_benefits;

    public override void Deliver(string id)
    {
        OfflineRoleType assistant = RowOf(id).AssistantId;
        Voyages.ClearOfflineRevenue(assistant);
        OfflineIAPManager.I.SaveOfflineIAP(assistant);
    }

    public override void ShowDelivery(string id, GetRewardInfo reward)
    {
        if (reward.RewardInfos.Count > 0 && Get<TutorialManager>().CurMode() == TutMode.None)
            ShowReward(reward);
        else
            ShowBalances();
    }

    public override ProductLook LookOf(string id)
    {
        OfflineLvUpConfig assistant = RowOf(id);
        return new ProductLook(assistant.NameKey, assistant.NameKey)
        {
            HoursOfWork = (int)TimeSpan.FromMinutes(assistant.Duration).TotalHours,
        };
    }

    private OfflineLvUpConfig RowOf(string id) => Assets.OfflineLvUpConfigs.Values.First(row => row.Id == id);
}
