namespace Marivos.Pages;

/// <summary>The wardrobe, the four shops and the bundle, for a player to whom all are on offer.</summary>
public static class SkinPages
{
    [Template(Label = Gallery.Label)]
    public static Node LiveryWardrobe(Catalogue _) => Page<MarivosSkinUIExecutor>(owned: MarivosSkinType.BreakIce);

    [Template(Label = Gallery.Label)]
    public static Node LiveryShopWinter(Catalogue _) => Page<ChristmasShopExecutor>();

    [Template(Label = Gallery.Label)]
    public static Node LiveryShopAurora(Catalogue _) => Page<SkinShopExecutor>();

    [Template(Label = Gallery.Label)]
    public static Node LiveryShopHaunted(Catalogue _) => Page<HallowmasShopExecutor>();

    [Template(Label = Gallery.Label)]
    public static Node LiveryShopPond(Catalogue _) => Page<FrogShopExecutor>();

    [Template(Label = Gallery.Label)]
    public static Node LiveryBundle(Catalogue _) => Page<SkinMergeGiftExecutor>();

    private static Gallery.Stand Page<TScreen>(MarivosSkinType owned = MarivosSkinType.Original)
        where TScreen : UIExecutor =>
        new(page =>
        {
            var save = page.Get<MarivosSaveModel>();
            save.PropertySaveData.Lv = 14;
            save.PropertySaveData.Diamond = 1280;
            save.MarivosSkinSaveData.OwnSkins.AddOnce(owned);
            GiftManager.I.InitGiftActivity();
            page.Get<TScreen>().Show();
        });
}
