namespace Marivos;

// It takes what the shop gives away, and buys a little when diamonds pile up.
public sealed partial class RobotPlayer
{
    private const float BetweenShopVisits = 1200;
    private const string FewCertificates = "inapp_staff_1";

    private bool RaiseSteam(SpeedUpBtn button) => (button.tagTips.Shown || IsRich) && TapAndRest(button.SpeedUpConBtn, 60);

    private bool GoShopping(MainPanel main) =>
        IsRested(main.storeBtn)
        && (main.storeBtn.Dot.Shown || IsOpen(MissionType.WatchVideo) || SpareCertificates() < 0 && SpareDiamonds() > 0)
        && TapAndRest(main.storeBtn, BetweenShopVisits);

    private bool Browse(ShopPanel shop) =>
        BuyChest(shop.giftComponent) || shop.All<PayItem>().Where(IsWanted).Any(card => Take(shop, card));

    private bool BuyChest(ProgressPackView chests) => WantsToBuy(chests.PayId) && TapOnce(chests.payBtn);

    private bool IsWanted(PayItem card) =>
        !_tried.Contains(card.payBtn)
        && card.Product.GoodsType switch
        {
            GoodsType.diamond => WantsToBuy(card.Product.id) || card.payBtn.Tone == Theme.Purple,
            GoodsType.EmployeeCertificate => card.Product.id == FewCertificates
                && SpareCertificates() < 0
                && CanSpare(PayType.Diamond, (int)card.Product.Price),
            _ => false,
        };

    private bool Take(ShopPanel shop, PayItem card)
    {
        if (TapOnce(card.payBtn))
            return Did(Deed.Shopping);
        return TapOnce(shop.goodsBtn[ShopPanel.CategoryOf(card.Product.GoodsType)]);
    }
}
