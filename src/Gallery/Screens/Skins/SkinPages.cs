namespace Marivos.Pages;

/// <summary>The wardrobe, the four shops and the bundle, for a player to whom all are on offer.</summary>
public static class SkinPages
{
    [Template(Label = Gallery.Label)]
    public static Node LiveryWardrobe(Catalogue _) =>
        Page(page =>
        {
            page.Get<MarivosSaveModel>().MarivosSkinSaveData.OwnSkins.Add(MarivosSkinType.BreakIce);
            page.Get<MarivosSkinUIExecutor>().Show();
        });

    [Template(Label = Gallery.Label)]
    public static Node LiveryShopWinter(Catalogue _) => Page<ChristmasShopExecutor>();

    [Template(Label = Gallery.Label)]
    public static Node LiveryShopAurora(Catalogue _) => Page<SkinShopExecutor>();

    [Template(Label = Gallery.Label)]
    public static Node LiveryShopHaunted(Catalogue _) => Page<HallowmasShopExecutor>();

    [Template(Label = Gallery.Label)]
    public static Node LiveryShopSecond(Catalogue _) =>
        Page(page =>
        {
            page.Get<MarivosSaveModel>().MarivosSkinSaveData.CurSkin = MarivosSkinType.Frog;
            page.Get<SkinShopExecutor>().Show();
        });

    [Template(Label = Gallery.Label)]
    public static Node LiveryShopPond(Catalogue _) => Page<FrogShopExecutor>();

    [Template(Label = Gallery.Label)]
    public static Node LiveryBundle(Catalogue _) => Page<SkinMergeGiftExecutor>();

    [Template(Label = Gallery.Label)]
    public static Node ShortOfOilWithLivery(Catalogue _) =>
        Page(page =>
        {
            SailingSaveData voyage = page.Get<MarivosSaveModel>().SailingSaveData;
            voyage.StartPort = PortType.Miami;
            voyage.EndPort = PortType.Boston;
            page.Get<AllNotEnoughUIExecutor>().Show(GoodsType.Oil, 37);
        });

    private static Gallery.Stand Page<TScreen>()
        where TScreen : UIExecutor => Page(page => page.Get<TScreen>().Show());

    private static Gallery.Stand Page(Action<Node> open) =>
        new(page =>
        {
            var save = page.Get<MarivosSaveModel>();
            save.PropertySaveData.Lv = 14;
            save.PropertySaveData.Diamond = 1280;
            GiftManager.I.InitGiftActivity();
            open(page);
        });
}
