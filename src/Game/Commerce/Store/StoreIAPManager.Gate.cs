namespace Marivos;

// Whether a product can be had. Asking changes nothing. What is taken is said before what is locked or over.
public sealed partial class StoreIAPManager
{
    /// <summary>None if it can be had.</summary>
    public Refusal? WhyNot(string productId)
    {
        if (GetProductData(productId) is not { } product)
            return Refusal.UnknownProduct;
        if (product.Offer.Times > 0 && Save.TimesTaken(productId) >= product.Offer.Times)
            return Refusal.TimesUsedUp;
        if (product.IsOneTime && Save.HadGiftID(productId))
            return Refusal.Delivered;
        if (WhyNoMore(product) is { } taken)
            return taken;
        if (Save.GetLv() < product.Offer.Level)
            return Refusal.LevelTooLow;
        return IsOnOffer(product) ? WhyNotYet(product) : Refusal.OfferNotRunning;
    }

    private Refusal? WhyNoMore(StoreProduct product) =>
        product.Family switch
        {
            ProductFamily.PiggyBank when Gifts.IsPiggyBankSpent => Refusal.QuotaUsedUp,
            ProductFamily.LimitedTime when Gifts.GetSalingStarPayCount(product.Id) >= PackOf(product).Quota => Refusal.QuotaUsedUp,
            ProductFamily.Progress when Gifts.GetProgressGiftIdCount(product.Id) >= PackOf(product).Quota => Refusal.QuotaUsedUp,
            ProductFamily.Daily when Gifts.IsDailyPayId(product.Id) => Refusal.TakenToday,
            ProductFamily.Skin when Skins.IsOwn(SkinPack.Of(product.Id).Skin) => Refusal.SkinOwned,
            ProductFamily.SkinBundle when Skins.OwnsPartOfBundle => Refusal.SkinOwned,
            ProductFamily.PassCard when Pass.Owns(TierOf(product)) => Refusal.PassOwned,
            ProductFamily.Assistant when OfflineIAPManager.I.IsNoAssistantId(AssistantOf(product).AssistantId) => Refusal.Delivered,
            ProductFamily.Engineer when BuildingManager.I.IsBuildEnengineerMax => Refusal.EngineersAtMaximum,
            _ => null,
        };

    private bool IsOnOffer(StoreProduct product) =>
        product.Family switch
        {
            ProductFamily.LimitedTime => Gifts.IsStartSalingStarGift(),
            ProductFamily.Progress => Gifts.GetProgressGiftId(product.Id),
            ProductFamily.Daily => Gifts.IsStartDailyGift(),
            ProductFamily.EndlessStep => Gifts.IsStartEndlessGift(),
            ProductFamily.Skin => Gifts.IsUnlockGift(SkinPack.Of(product.Id).Offer),
            ProductFamily.SkinBundle => Gifts.IsSkinMergeRunning,
            ProductFamily.PassCard => Pass.IsOffered,
            ProductFamily.NoBreaks => Gifts.IsUnlockGift(GiftType.NoAD_Interstitial),
            _ => true,
        };

    private Refusal? WhyNotYet(StoreProduct product) =>
        product.Family switch
        {
            ProductFamily.EndlessStep when Gifts.OpenEndlessStep?.InappId != product.Id => Refusal.NotTheOpenStep,
            ProductFamily.PiggyBank when Gifts.giftSaveData.SavingGiftDiamond < Gifts.PiggyBank.GoodsValue1 => Refusal.PotUnderMark,
            _ => null,
        };
}
