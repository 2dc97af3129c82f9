namespace Marivos;

/// <summary>Tells the main screen and the offers' own screens what has changed in the gifts.</summary>
public sealed class OfferAnnouncer : AbstractExecutor
{
    /// <summary>Who shows an offer: its entrance on the main screen, the time there, and the screen behind the entrance.</summary>
    private sealed record Display(Action RefreshEntrance, Action RefreshTime, GiftExecutor Screen);

    private readonly Dictionary<GiftType, Display> _displays = [];

    private GiftManager Gifts => field ??= Get<GiftManager>();
    private MainUIExecutor Main => field ??= Get<MainUIExecutor>();
    private DailyGiftExecutor DailyScreen => field ??= Get<DailyGiftExecutor>();

    protected override void OnInit()
    {
        _displays[GiftType.Gift_Daily] = new(Main.RefreshDailyBtn, Main.RefreshDailyBtnTime, DailyScreen);
        _displays[GiftType.Gift_Limitedtime] = new(
            Main.RefreshSailingStarBtn,
            Main.RefreshSailingStarBtnTime,
            Get<SailingStarGiftExecutor>()
        );
        _displays[GiftType.gift_Endless] = new(Main.RefreshEndlessBtn, Main.RefreshEndlessBtnTime, Get<EndlessGiftExecutor>());
        _displays[GiftType.ShinMergeGift] = new(Main.RefreshSkinMergeGiftBtn, Main.RefreshSkinMergeGiftTime, Get<SkinMergeGiftExecutor>());
        _displays[GiftType.Gift_Recharge] = new(Main.RefreshFirstGiftBtn, Main.RefreshFirstGiftBtn, Get<FirstGiftExecutor>());

        Gifts.RunningOffersChanged += Main.RefreshGiftList;
        Gifts.OfferChanged += ShowNews;
        Gifts.SecondPassed += ShowTime;
        Gifts.OfferEnded += ShowEnd;
        Gifts.DailyPacksRenewed += ShowNewPacks;
        Gifts.PiggyBankShown += Main.RefreshSavingDiamond;
    }

    /// <summary>The gifts may outlive this game, and the next one listens for itself.</summary>
    protected override void Disposeable(bool disposing)
    {
        Gifts.RunningOffersChanged -= Main.RefreshGiftList;
        Gifts.OfferChanged -= ShowNews;
        Gifts.SecondPassed -= ShowTime;
        Gifts.OfferEnded -= ShowEnd;
        Gifts.DailyPacksRenewed -= ShowNewPacks;
        Gifts.PiggyBankShown -= Main.RefreshSavingDiamond;
    }

    private void ShowNews(GiftType offer) => _displays[offer].RefreshEntrance();

    private void ShowTime(GiftType offer)
    {
        Display display = _displays[offer];
        display.RefreshTime();
        display.Screen.RefreshTime();
    }

    private void ShowEnd(GiftType offer)
    {
        Display display = _displays[offer];
        display.RefreshEntrance();
        display.Screen.Close();
    }

    private void ShowNewPacks()
    {
        Main.RefreshDailyBtn();
        DailyScreen.RefreshItemInfo();
    }
}
