namespace Marivos;

// The records of the offers. They change through GiftManager.
public sealed partial class MarivosSaveModel
{
    public UnderWayGiftData UnderWayGiftData => Record<UnderWayGiftData>();
    public GiftSaveData GiftSaveData => Record<GiftSaveData>();
    public SailingStarGiftData SailingStarGiftData => Record<SailingStarGiftData>();
    public ProgressGiftData ProgressGiftData => Record<ProgressGiftData>();
    public ShopDoubleDiamondData ShopDoubleDiamondData => Record<ShopDoubleDiamondData>();
    public FirstGiftData FirstGiftData => Record<FirstGiftData>();
    public EndlessGiftData EndlessGiftData => Record<EndlessGiftData>();
    public DailyGiftData DailyGiftData => Record<DailyGiftData>();
    public ExternalGiftData ExternalGiftData => Record<ExternalGiftData>();
    public ShinMergeGiftData ShinMergeGiftData => Record<ShinMergeGiftData>();
    public InterstitialGiftData InterstitialGiftData => Record<InterstitialGiftData>();

    public void SaveUnderWayGift() => Write<UnderWayGiftData>();

    public void SaveSavingGiftData() => Write<GiftSaveData>();

    public void SaveSailingStarGiftData() => Write<SailingStarGiftData>();

    public void SaveProgressData() => Write<ProgressGiftData>();

    public void SaveShopDoubleDiamondData() => Write<ShopDoubleDiamondData>();

    public void SaveFirstGiftData() => Write<FirstGiftData>();

    public void SaveEndlessGiftData() => Write<EndlessGiftData>();

    public void SaveDailyGiftData() => Write<DailyGiftData>();

    public void SaveExternalGift() => Write<ExternalGiftData>();

    public void SaveShinMergeGift() => Write<ShinMergeGiftData>();

    public void SaveInterstitialGiftData() => Write<InterstitialGiftData>();
}
