namespace Marivos;

// One livery saves as much oil as the next, so it buys one, wears it, and leaves the others in their shops.
public sealed partial class RobotPlayer
{
    private const float BetweenWardrobeVisits = 600;
    private const string FavouriteLivery = StoreIAPManager.gift_christmas_a;

    private bool WantsLivery => !Save.MarivosSkinSaveData.HadBuySkin() && WantsToBuy(FavouriteLivery);
    private bool WearsNoneOfItsLiveries => Save.MarivosSkinSaveData is { CurSkin: MarivosSkinType.Original } own && own.HadBuySkin();

    private bool OpenWardrobe(MainPanel main) => (WantsLivery || WearsNoneOfItsLiveries) && TapAndRest(main.skinBtn, BetweenWardrobeVisits);

    private bool Dress(MarivosSkinPanel wardrobe)
    {
        if (!wardrobe.isTweenEnd)
            return _robot.Within(Doze, () => wardrobe.isTweenEnd);
        List<MarivosSkinItem> cards = wardrobe.All<MarivosSkinItem>();
        if (WearsNoneOfItsLiveries)
            return cards.Any(card => TapOnce(card.useBtn));
        MarivosSkinType favourite = SkinPack.Of(FavouriteLivery).Skin;
        return WantsLivery && cards.Any(card => card.SkinConfig.Id == favourite && TapOnce(card.activityBtn));
    }

    private bool BuyLivery(SeasonShopPanel shop) => WantsLivery && WantsToBuy(shop.ProductId) && TapOnce(shop.Sheet.payBtn);
}
