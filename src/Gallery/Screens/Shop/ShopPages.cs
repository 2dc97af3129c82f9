namespace Marivos.Pages;

/// <summary>The shop and the speed-up, opened as the game opens them.</summary>
public static class ShopPages
{
    [Template(Label = Gallery.Label)]
    public static Node SpeedUpFirst(Catalogue _) => SpeedUp(boughtBefore: 0);

    [Template(Label = Gallery.Label)]
    public static Node SpeedUpAgain(Catalogue _) => SpeedUp(boughtBefore: 1);

    [Template(Label = Gallery.Label)]
    public static Node ShopPacks(Catalogue _) => Shop(GoodsType.Gift, GiftManager.gift_sailing_b, GiftManager.gift_navigation_b);

    [Template(Label = Gallery.Label)]
    public static Node ShopPacksLocked(Catalogue _) => Shop(GoodsType.Gift);

    [Template(Label = Gallery.Label)]
    public static Node ShopDiamonds(Catalogue _) => Shop(GoodsType.diamond);

    [Template(Label = Gallery.Label)]
    public static Node ShopOil(Catalogue _) => Shop(GoodsType.Oil);

    private static Gallery.Stand Shop(GoodsType goods, params string[] openChests) =>
        new(page =>
        {
            PropertySaveData purse = page.Get<MarivosSaveModel>().PropertySaveData;
            purse.Lv = 14;
            purse.Diamond = 115;
            purse.Oil = 86;
            purse.MaxOil = 120;
            foreach (string chest in openChests)
                GiftManager.I.AddProgressGiftId(chest, 0);
            page.Get<ShopPanelUIExecutor>().Show(goods);
        });

    private static Gallery.Stand SpeedUp(int boughtBefore) =>
        new(page =>
        {
            page.Get<MarivosSaveModel>().SpeedUpSaveData.SpeedUpCount = boughtBefore;
            page.Get<BuySpeedUpUIExecutor>().Show();
        });
}
