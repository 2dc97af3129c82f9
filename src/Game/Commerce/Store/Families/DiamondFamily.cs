namespace Marivos;

/// <summary>The shop's packs of diamonds: thank-yous for reaching a level. The first of each brings a bonus.</summary>
public sealed class DiamondFamily : ProductFamily
{
    public override bool IsListed => false;
    public override string Milestone => AdjustTokens.ShopDelivery;

    public override bool Has(string id) =>
        Assets._goodsValue.GetValueOrDefault(id) is { GoodsType: GoodsType.diamond, CostType: CostType.InApp };

    public override List<PackItem> GoodsOf(string id)
    {
        GoodsConfig pack = Assets._goodsValue[id];
        var diamonds = new PackItem(GoodsType.diamond, pack.Value);
        var bonus = new PackItem(GoodsType.diamond, pack.Off);
        return Gifts.IsShopDoubleDiamond(id) ? [diamonds] : [diamonds, bonus];
    }

    public override AddPropertyType SourceOf(string id) => AddPropertyType.Store;

    public override void Deliver(string id)
    {
        Gifts.AddShopDoubleDiamondId(id);
        if (Save.ShopAdData.PayCount > 0)
            return;
        Save.ShopPayCount();
        Track.AdjustEvent(AdjustTokens.FirstShopDelivery);
    }

    public override void ShowDelivery(string id, GetRewardInfo reward)
    {
        if (Get<ShopPanelUIExecutor>() is { IsShowing: true } shop)
            shop.ShowGain(reward, Get<StoreIAPManager>().currencyIcon);
        else
            ShowBalances();
    }

    public override ProductLook LookOf(string id) => new(R.Strings.Main_des_diamond, Assets._goodsValue[id].Icon) { IsTheGoods = true };
}
