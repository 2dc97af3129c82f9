/*
 * Builds one gallery page for each way the store asks about a purchase, by sending a product id
 * through the store manager's own click handler. Each template gives its id to Asking, whose
 * callback fills the save data, starts the gift manager and then clicks; the id is the only thing
 * that differs between the pages.
 */
namespace Marivos.Pages;

/// <summary>The store's question, for each way in which it looks.</summary>
public static class PurchasePages
{
    [Template(Label = Gallery.Label)]
    public static Node PurchasePack(Catalogue _) => Asking(GiftManager.gift_navigation_b);

    [Template(Label = Gallery.Label)]
    public static Node PurchaseDecoration(Catalogue _) => Asking("gift_limitedtime_d");

    [Template(Label = Gallery.Label)]
    public static Node PurchaseThankYou(Catalogue _) => Asking("inapp_diamond_2");

    [Template(Label = Gallery.Label)]
    public static Node PurchasePiggyBank(Catalogue _) => Asking("gift_savingpot_a");

    [Template(Label = Gallery.Label)]
    public static Node PurchaseLivery(Catalogue _) => Asking(StoreIAPManager.gift_halloween_a);

    [Template(Label = Gallery.Label)]
    public static Node PurchaseBundle(Catalogue _) => Asking("gift_combopack_a");

    [Template(Label = Gallery.Label)]
    public static Node PurchaseAssistant(Catalogue _) => Asking("offline_benefits_5");

    private static Gallery.Stand Asking(string productId) =>
        new(page =>
        {
            PropertySaveData property = page.Get<MarivosSaveModel>().PropertySaveData;
            property.Lv = 12;
            property.Diamond = 1280;
            // Level and diamonds are in the save before the two init calls, while the saving
            // gift's amount is written after them, so neither call can run later than that write.
            GiftManager.I.InitManager();
            GiftManager.I.InitGiftActivity();
            GiftManager.I.giftSaveData.SavingGiftDiamond = 320;
            StoreIAPManager.I.OnPurchaseClicked(productId, null);
        });
}
