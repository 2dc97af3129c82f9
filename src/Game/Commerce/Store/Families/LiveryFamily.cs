namespace Marivos;

/// <summary>The seasonal liveries, each with diamonds and mostly a passenger.</summary>
public sealed class LiveryFamily : PackFamily
{
    public override bool IsOneTime => true;

    protected override IReadOnlyDictionary<string, GiftConfig> Table => Assets._giftConfig;

    private MarivosSkinManager Skins => field ??= Get<MarivosSkinManager>();

    public override Refusal? WhyNoMore(string id) => Skins.IsOwn(SkinPack.Of(id).Skin) ? Refusal.SkinOwned : null;

    public override bool IsOnOffer(string id) => Gifts.IsUnlockGift(SkinPack.Of(id).Offer);

    public override AddPropertyType SourceOf(string id) => SkinPack.Of(id).Source;

    public override void Deliver(string id) => BringAboard([Table[id]], SourceOf(id));

    /// <summary>Liveries and passengers. A livery that comes alone is put on at once.</summary>
    public void BringAboard(IReadOnlyList<GiftConfig> packs, AddPropertyType source)
    {
        foreach (SkinPack livery in packs.Select(pack => SkinPack.Of(pack.Id)))
        {
            Skins.AddSkin(livery.Skin, livery.Property, source, isMergeGift: packs.Count > 1);
            if (livery.Offer == GiftType.Aurora_Skin)
                Gifts.SetGiftState(livery.Offer);
            else
                Gifts.SetSkinGiftState(livery.Offer);
        }
        IEnumerable<GiftInfo> passengers = packs.SelectMany(pack => pack.Infos).Where(part => part.GoodsType == GoodsType.Visitor);
        Get<StoreIAPManager>().ReplenishSpecialVisitor([.. passengers.Select(part => (RoleType)part.GoodsValue)]);
    }

    public override void ShowDelivery(string id, GetRewardInfo reward)
    {
        Skins.ShopOf(SkinPack.Of(id).Skin)?.LeadToWardrobe();
        Get<MarivosSkinUIExecutor>().Close();
        ShowBalances();
    }

    public override ProductLook LookOf(string id)
    {
        SkinPack livery = SkinPack.Of(id);
        return new ProductLook(livery.TitleKey, Assets.GetSkinConfig(livery.Skin)!.Texture);
    }
}
