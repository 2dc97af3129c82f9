namespace Marivos.Pages;

/// <summary>The pass card of a player at level 6.</summary>
public static class PassPages
{
    [Template(Label = Gallery.Label)]
    public static Node PassCard(Catalogue _) => Page(page => page.Get<PassCardPanelUIExecutor>().Show());

    [Template(Label = Gallery.Label)]
    public static Node PassCardInUse(Catalogue _) =>
        Page(page =>
        {
            PassCardManager.I.OnUserBuyPassCardSucceed(PassCardType.VipCard);
            foreach (int level in (int[])[2, 3, 4])
                PassCardManager.I.OnUserGetGift(PassCardType.Normal, level);
            page.Get<PassCardPanelUIExecutor>().Show();
        });

    [Template(Label = Gallery.Label)]
    public static Node PassCardPurchase(Catalogue _) => Page(_ => PassCardManager.I.OnUserBuyPassCard(PassCardType.SVipCard));

    [Template(Label = Gallery.Label)]
    public static Node ShortOfDiamondsWithPass(Catalogue _) => Page(page => page.Get<NotEnoughDiamondExecutor>().Show());

    private static Gallery.Stand Page(Action<Node> open) =>
        new(page =>
        {
            var save = page.Get<MarivosSaveModel>();
            save.PropertySaveData.Lv = 6;
            save.PropertySaveData.Diamond = 1280;
            save.PropertySaveData.Oil = 86;
            save.PropertySaveData.MaxOil = 120;
            save.SailingSaveData.CompleteSailCount = 2;
            PassCardManager.I.InitManager();
            open(page);
        });
}
