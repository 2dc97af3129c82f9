namespace Marivos;

// It looks into the offers now and then, takes what is free, and empties the piggy bank once that is full.
public sealed partial class RobotPlayer
{
    private const float BetweenOfferVisits = 900;
    private const float BetweenVisitsForNews = 120;

    private GiftManager Gifts => field ??= _robot.Get<GiftManager>();

    /// <summary>It can be emptied only once.</summary>
    private bool PiggyBankIsWorthIt => Gifts.RoomInPiggyBank == 0;

    private bool VisitOffers(MainPanel main) =>
        PiggyBankIsWorthIt && TapAndRest(main.savingGiftBtn.savingGiftBtn, BetweenVisitsForNews)
        || main.firstGiftBtn.TagTips.Shown && Visit(main.firstGiftBtn)
        || ((GiftEntrance[])[main.DailyBtn, main.sailingStarBtn, main.EndlessBtn]).Any(Visit);

    private bool Visit(GiftEntrance entrance) =>
        entrance.Tile.Shown && TapAndRest(entrance.Tile, entrance.TagTips.Shown ? BetweenVisitsForNews : BetweenOfferVisits);

    private bool Consider(GiftPanel offer) =>
        offer switch
        {
            EndlessGiftPanel { animaMask.Shown: true } => false,
            DailyGiftPanel daily when daily.countItem.Any(prize => prize.TagTips.Shown && TapOnce(prize.btn)) => Did(Deed.Gift),
            FirstGiftPanel welcome when welcome.TagTips.Shown && TapOnce(welcome.payBtn) => Did(Deed.Gift),
            SavingGiftPanel bank when PiggyBankIsWorthIt && TapOnce(bank.payBtn) => true,
            ProgressGiftPanel chest when BuyChest(chest.View) => true,
            _ => offer.All<GiftPackItem>().Any(TakePack) || GoBack(),
        };

    private bool TakePack(GiftPackItem pack) =>
        pack.ProductId is { } id ? WantsToBuy(id) && TapOnce(pack.payBtn) : pack.TagTips.Shown && TapOnce(pack.payBtn) && Did(Deed.Gift);
}
