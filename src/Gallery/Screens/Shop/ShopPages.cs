namespace Marivos.Pages;

/// <summary>The shop and the speed-up, opened as the game opens them.</summary>
public static class ShopPages
{
    [Template(Label = Gallery.Label)]
    public static Node SpeedUpFirst(Catalogue _) => SpeedUp(boughtBefore: 0);

    [Template(Label = Gallery.Label)]
    public static Node SpeedUpAgain(Catalogue _) => SpeedUp(boughtBefore: 1);

    private static Gallery.Stand SpeedUp(int boughtBefore) =>
        new(page =>
        {
            page.Get<MarivosSaveModel>().SpeedUpSaveData.SpeedUpCount = boughtBefore;
            page.Get<BuySpeedUpUIExecutor>().Show();
        });
}
