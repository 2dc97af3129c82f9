namespace Marivos;

// It claims what the pass card holds, and buys a row when it can spare the diamonds.
public sealed partial class RobotPlayer
{
    private const float BetweenPassVisits = 300;

    private PassCardManager Pass => field ??= _robot.Get<PassCardManager>();

    private bool OpenPass(MainPanel main)
    {
        PassGiftBtn entrance = main.PassGiftBtn;
        if (!entrance.IsOpen || !IsRested(entrance.Tile) || Pass.FirstWaitingLevel() == null && WantedRow() == null)
            return false;
        if (main.GiftCon.animaBtn.Shown)
            return TapAndRest(main.GiftCon.animaBtn, Doze);
        return TapAndRest(entrance.Tile, BetweenPassVisits);
    }

    private bool Claim(PassCardPanel pass)
    {
        List<GiftBtnItem> gifts = pass.All<GiftBtnItem>().FindAll(gift => gift.Shown);
        if (gifts.Any(gift => gift.GiftNotice.Shown && _robot.TryTap(gift.GiftBtn)))
            return Did(Deed.PassGift);
        if (Pass.FirstWaitingLevel() is { } level)
            return Scroll(pass.rightScrollView, gifts.MinBy(gift => Math.Abs(gift.Level - level))!);
        return WantedRow() is { } row && TapOnce(pass.middleDescItems[row.PassCardType].cardBtn);
    }

    /// <summary>It only comes here for a row that it wants.</summary>
    private bool BuyRow(PassCardBuyPanel offer)
    {
        if (WantedRow() == null || !TapOnce(offer.buyBtn))
            return false;
        Diary.Note($"takes {offer.TitleText.Text} from the store");
        Diary.Remember(Deed.Purchase);
        return Did(Deed.Purchase);
    }

    private RegisterPassCardInfoData? WantedRow() => Pass.registPassCardInfoDic.Values.FirstOrDefault(row => WantsToBuy(row.InappId));
}
