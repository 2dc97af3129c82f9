namespace Marivos;

// The store's table has the terms of each product; what it is and what it holds stands in the table of its family.
public sealed partial class StoreIAPManager
{
    /// <summary>None for an id that the store does not sell.</summary>
    public StoreProduct? GetProductData(string productId)
    {
        if (Assets.StoreOffers.GetValueOrDefault(productId) is not { } offer || FamilyOf(productId) is not { } family)
            return null;

        // The chain can't be taken past a link, so one that brings nothing new costs nothing.
        bool bringsNothing = family == ProductFamily.EndlessStep && Packs.Of(Assets.gift_endlessInapp[productId]).TrueForAll(Packs.IsOwned);
        return new StoreProduct(family, bringsNothing ? offer with { Diamonds = 0 } : offer);
    }

    /// <summary>In diamonds; 0 is free.</summary>
    public int PriceOf(string productId) => GetProductData(productId)?.Price ?? 0;

    public bool CanAfford(string productId) => Save.GetDiamond() >= PriceOf(productId);

    /// <summary>The currencies and decorations that it would bring now.</summary>
    public List<PackItem> GoodsOf(StoreProduct product) =>
        product.Family switch
        {
            ProductFamily.Diamonds => [new PackItem(GoodsType.diamond, DiamondsIn(Assets._goodsValue[product.Id]))],
            ProductFamily.PiggyBank => [new PackItem(GoodsType.diamond, Gifts.giftSaveData.SavingGiftDiamond)],
            ProductFamily.SkinBundle => [new PackItem(GoodsType.diamond, PacksIn(product).SelectMany(Packs.Of).Sum(DiamondsIn))],
            ProductFamily.EndlessStep => Packs.Of(StepOf(product)),
            ProductFamily.Assistant => BackPayOf(product) is > 0 and var coins ? [new PackItem(GoodsType.coin, coins)] : [],
            ProductFamily.Skin or ProductFamily.LimitedTime or ProductFamily.Progress or ProductFamily.Daily => Packs.Of(PackOf(product)),
            _ => [],
        };

    public OfflineLvUpConfig AssistantOf(StoreProduct product) => Assets.OfflineLvUpConfigs.Values.First(row => row.Id == product.Id);

    private ProductFamily? FamilyOf(string id)
    {
        if (Assets.allGiftConfigs.TryGetValue(id, out GiftConfig? pack))
            return FamilyOf(pack.Type);
        if (Assets._goodsValue.GetValueOrDefault(id) is { GoodsType: GoodsType.diamond, CostType: CostType.InApp })
            return ProductFamily.Diamonds;
        if (Assets.piggyBankConfig.Exists(row => row.Id == id))
            return ProductFamily.PiggyBank;
        if (Assets.gift_endlessInapp.ContainsKey(id))
            return ProductFamily.EndlessStep;
        if (Pass.registPassCardInfoDic.Values.Any(tier => tier.InappId == id))
            return ProductFamily.PassCard;
        return Assets.OfflineLvUpConfigs.Values.Any(row => row.Id == id) ? ProductFamily.Assistant : null;
    }

    private static ProductFamily? FamilyOf(GiftType type) =>
        type switch
        {
            GiftType.XMAS_Skin or GiftType.Aurora_Skin or GiftType.Hallowmas_Skin => ProductFamily.Skin,
            GiftType.Christmas_Skin or GiftType.Frog_Skin => ProductFamily.Skin,
            GiftType.ShinMergeGift => ProductFamily.SkinBundle,
            GiftType.Gift_Limitedtime => ProductFamily.LimitedTime,
            GiftType.Gift_Sailing => ProductFamily.Progress,
            GiftType.Gift_Daily => ProductFamily.Daily,
            GiftType.gift_boatman_b => ProductFamily.Engineer,
            GiftType.NoAD_Interstitial => ProductFamily.NoBreaks,
            _ => null,
        };

    private GiftConfig PackOf(StoreProduct product) => Assets.allGiftConfigs[product.Id];

    private List<GiftConfig> PacksIn(StoreProduct bundle) => [.. PackOf(bundle).Infos.Select(part => Assets.allGiftConfigs[part.GiftId])];

    private EndlessGiftConfig StepOf(StoreProduct product) => Assets.gift_endlessInapp[product.Id];

    private PassCardType TierOf(StoreProduct product) =>
        Pass.registPassCardInfoDic.Values.First(tier => tier.InappId == product.Id).PassCardType;

    /// <summary>What the assistant brings along: the pay of a whole shift, however short the last absence was.</summary>
    private int BackPayOf(StoreProduct product) => Get<SailingManager>().BuyAssistantExtraCoin(AssistantOf(product).AssistantId);

    private int DiamondsIn(GoodsConfig pack) => Gifts.IsShopDoubleDiamond(pack.id) ? pack.Value : pack.Value + pack.Off;

    private static int DiamondsIn(PackItem item) => item.Type == GoodsType.diamond ? item.Amount : 0;
}
