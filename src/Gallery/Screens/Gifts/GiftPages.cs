/*
 * Shows the gift offers as gallery pages, each brought into a chosen state by writing to the
 * shared GiftManager before its window opens. Templates name the executor type and pass an action
 * to Offer, which sets up a common purse, initialises the manager, runs the action and shows the
 * window. The endless offer goes through Chain, which turns a number of taken steps into recorded
 * ids.
 */
namespace Marivos.Pages;

/// <summary>The offers, each in the states in which it looks different.</summary>
public static class GiftPages
{
    [Template(Label = Gallery.Label)]
    public static Node GiftLimitedTime(Catalogue _) =>
        Offer<SailingStarGiftExecutor>(gifts => gifts.AddSalingStarPayCount("gift_limitedtime_c"));

    [Template(Label = Gallery.Label)]
    public static Node GiftDaily(Catalogue _) =>
        Offer<DailyGiftExecutor>(gifts =>
        {
            // DailyGiftData is written only after InitDailyGift has run; keep the init first in
            // this block.
            gifts.InitDailyGift();
            gifts.DailyGiftData.ExpDemand = 4;
            gifts.AddDailyCountId(1);
            gifts.AddDailyPayId("gift_daily_d");
        });

    [Template(Label = Gallery.Label)]
    public static Node GiftEndless(Catalogue _) => Chain(taken: 0);

    [Template(Label = Gallery.Label)]
    public static Node GiftEndlessLast(Catalogue _) => Chain(taken: 14);

    [Template(Label = Gallery.Label)]
    public static Node GiftEndlessDone(Catalogue _) => Chain(taken: 18);

    [Template(Label = Gallery.Label)]
    public static Node GiftWelcomeBefore(Catalogue _) => Offer<FirstGiftExecutor>(_ => { });

    [Template(Label = Gallery.Label)]
    public static Node GiftWelcome(Catalogue _) => Offer<FirstGiftExecutor>(gifts => gifts.AddFirstGiftGoodsId("inapp_diamond_1"));

    [Template(Label = Gallery.Label)]
    public static Node GiftChest(Catalogue _) => Offer<ProgressGiftExecutor>(_ => { }, GiftManager.gift_navigation_b);

    [Template(Label = Gallery.Label)]
    public static Node GiftPiggyBank(Catalogue _) => Offer<SavingGiftExecutor>(gifts => gifts.SavingGiftAddDiamond(3600));

    [Template(Label = Gallery.Label)]
    public static Node GiftPiggyBankEarly(Catalogue _) => Offer<SavingGiftExecutor>(gifts => gifts.SavingGiftAddDiamond(900));

    [Template(Label = Gallery.Label)]
    public static Node GiftNoBreaks(Catalogue _) => Offer<InterstitialGiftUIExecutor>(gifts => gifts.AddGift(GiftType.NoAD_Interstitial));

    [Template(Label = Gallery.Label)]
    public static Node GiftForShortage(Catalogue _) => Offer<NotEnoughDiamondExecutor>(gifts => gifts.SavingGiftAddDiamond(3600));

    /// <summary>
    /// Marks steps 1 to taken as paid: 14 adds the ids 1 to 14, and 0 adds an empty range, so the
    /// chain stays as InitManager left it.
    /// </summary>
    private static Gallery.Stand Chain(int taken) =>
        Offer<EndlessGiftExecutor>(gifts => gifts.EndlessGiftData.EndPayID.AddRange(Enumerable.Range(1, taken)));

    /// <summary>
    /// The args reach Show as they are; a page that gives none passes an empty array, not null.
    /// </summary>
    private static Gallery.Stand Offer<T>(Action<GiftManager> arrange, params object?[] args)
        where T : UIExecutor =>
        new(page =>
        {
            PropertySaveData purse = page.Get<MarivosSaveModel>().PropertySaveData;
            purse.Lv = 15;
            purse.Coin = 12_400_000.ToBigNum();
            purse.Diamond = 280;
            GiftManager.I.InitManager();
            // The action has to run after InitManager, on which it builds, and before Show, so
            // that the window opens on the finished state.
            arrange(GiftManager.I);
            page.Get<T>().Show(args);
        });
}
