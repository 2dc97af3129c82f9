namespace Marivos;

// The records of the offers. They change through GiftManager.
public sealed partial class MarivosSaveModel
{
    public UnderWayGiftData UnderWayGiftData { get; set; } = null!;
    public GiftSaveData GiftSaveData { get; set; } = null!;
    public SailingStarGiftData SailingStarGiftData { get; set; } = null!;
    public ProgressGiftData ProgressGiftData { get; set; } = null!;
    public ShopDoubleDiamondData ShopDoubleDiamondData { get; set; } = null!;
    public FirstGiftData FirstGiftData { get; set; } = null!;
    public EndlessGiftData EndlessGiftData { get; set; } = null!;
    public DailyGiftData DailyGiftData { get; set; } = null!;
    public ExternalGiftData ExternalGiftData { get; set; } = null!;
    public ShinMergeGiftData ShinMergeGiftData { get; set; } = null!;
    public InterstitialGiftData InterstitialGiftData { get; set; } = null!;

    public void SaveUnderWayGift() => Write(SaveKeys.UnderWayGiftSaveData, UnderWayGiftData);

    public void SaveSavingGiftData() => Write(SaveKeys.SavingGiftStartData, GiftSaveData);

    public void SaveSailingStarGiftData() => Write(SaveKeys.SailingStarGiftData, SailingStarGiftData);

    public void SaveProgressData() => Write(SaveKeys.ProgressGiftSaveData, ProgressGiftData);

    public void SaveShopDoubleDiamondData() => Write(SaveKeys.ShopDoubleDiamondSaveData, ShopDoubleDiamondData);

    public void SaveFirstGiftData() => Write(SaveKeys.FirstGiftSaveData, FirstGiftData);

    public void SaveEndlessGiftData() => Write(SaveKeys.EndlessGiftSaveData, EndlessGiftData);

    public void SaveDailyGiftData() => Write(SaveKeys.DailyGiftSaveData, DailyGiftData);

    public void SaveExternalGift() => Write(SaveKeys.ExternalGiftSaveData, ExternalGiftData);

    public void SaveShinMergeGift() => Write(SaveKeys.ShinMergeGiftSaveData, ShinMergeGiftData);

    public void SaveInterstitialGiftData() => Write(SaveKeys.InterstitialGiftSaveData, InterstitialGiftData);

    private void LoadOffers()
    {
        UnderWayGiftData = ReadOrNew<UnderWayGiftData>(SaveKeys.UnderWayGiftSaveData);
        GiftSaveData = ReadOrNew<GiftSaveData>(SaveKeys.SavingGiftStartData);
        SailingStarGiftData = ReadOrNew<SailingStarGiftData>(SaveKeys.SailingStarGiftData);
        ProgressGiftData = ReadOrNew<ProgressGiftData>(SaveKeys.ProgressGiftSaveData);
        ShopDoubleDiamondData = ReadOrNew<ShopDoubleDiamondData>(SaveKeys.ShopDoubleDiamondSaveData);
        FirstGiftData = ReadOrNew<FirstGiftData>(SaveKeys.FirstGiftSaveData);
        EndlessGiftData = ReadOrNew<EndlessGiftData>(SaveKeys.EndlessGiftSaveData);
        DailyGiftData = ReadOrNew<DailyGiftData>(SaveKeys.DailyGiftSaveData);
        ExternalGiftData = ReadOrNew<ExternalGiftData>(SaveKeys.ExternalGiftSaveData);
        ShinMergeGiftData = ReadOrNew<ShinMergeGiftData>(SaveKeys.ShinMergeGiftSaveData);
        InterstitialGiftData = ReadOrNew<InterstitialGiftData>(SaveKeys.InterstitialGiftSaveData);
    }
}
