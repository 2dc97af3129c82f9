namespace Marivos;

/// <summary>Three liveries at once, for somebody who has none of them.</summary>
public sealed class LiveryBundleFamily : PackFamily
{
    public override bool IsOneTime => true;
    public override string Milestone => AdjustTokens.LiveryBundle;

    protected override IReadOnlyDictionary<string, GiftConfig> Table => Assets.gift_skinMerge;

    public override Refusal? WhyNoMore(string id) => Get<MarivosSkinManager>().OwnsPartOfBundle ? Refusal.SkinOwned : null;

    public override bool IsOnOffer(string id) => Gifts.IsSkinMergeRunning;

    public override List<PackItem> GoodsOf(string id)
    {
        int diamonds = PacksIn(id).SelectMany(Packs.Of).Sum(item => item.Diamonds);
        return [new PackItem(GoodsType.diamond, diamonds)];
    }

    public override AddPropertyType SourceOf(string id) => AddPropertyType.gift_combopack_a;

    public override void Deliver(string id) => Get<LiveryFamily>().BringAboard(PacksIn(id), SourceOf(id));

    public override void ShowDelivery(string id, GetRewardInfo reward)
    {
        Get<MarivosSkinUIExecutor>().Show();
        ShowBalances();
    }

    // The lines hold only what comes on top of the liveries.
    public override ProductLook LookOf(string id) =>
        new(R.Strings.Gift_title_combopack, "liner") { CaptionKey = R.Strings.Gift_des_allthree };

    private List<GiftConfig> PacksIn(string id) => [.. Table[id].Infos.Select(part => Assets.allGiftConfigs[part.GiftId])];
}
