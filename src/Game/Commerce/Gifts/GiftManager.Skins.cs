namespace Marivos;

// An offer for each seasonal livery, and for a while a bundle of three.
public sealed partial class GiftManager
{
    private static readonly GiftType[] SkinOffers =
    [
        GiftType.Christmas_Skin,
        GiftType.Hallowmas_Skin,
        GiftType.Frog_Skin,
        GiftType.Aurora_Skin,
    ];

    public ExternalGiftData ExternalGiftData => Save.ExternalGiftData;
    public ShinMergeGiftData ShinMergeGiftData => Save.ShinMergeGiftData;
    public bool IsSkinMergeRunning => IsUnlockExternalGift(GiftType.ShinMergeGift) == ExternalGiftState.Start;

    /// <summary>A livery is on offer, and the voyages would take less oil in it.</summary>
    public bool OffersOilSaving => SkinOffers.Any(IsUnlockGift) && Skins.WouldSaveMore(Assets.ThriftiestLivery);

    private MarivosSkinManager Skins => field ??= Get<MarivosSkinManager>();

    public void InitGiftActivity()
    {
        BeginSkinOffers();
        AddExternlGift(GiftType.ShinMergeGift);
    }

    /// <summary>The bundle while it runs, or else the wardrobe.</summary>
    public UIExecutor SkinShop => IsSkinMergeRunning ? Get<SkinMergeGiftExecutor>() : Get<MarivosSkinUIExecutor>();

    public void ShowSkinShopPanel() => SkinShop.Show();

    public ExternalGiftState IsUnlockExternalGift(GiftType giftType) => ExternalGiftData.ExternalGift.GetValueOrDefault(giftType);

    /// <summary>Once in a game, and only for somebody who has nothing of the bundle.</summary>
    public void AddExternlGift(GiftType giftType)
    {
        if (Skins.OwnsPartOfBundle || !ExternalGiftData.ExternalGift.TryAdd(giftType, ExternalGiftState.Start))
            return;
        ShinMergeGiftData.ActivityTime = RunTimeOf(GiftType.ShinMergeGift);
        ShinMergeGiftData.ActivityEndTime = TimeSystem.Now.AddSeconds(ShinMergeGiftData.ActivityTime);
        SaveExternalGift();
        OfferChanged?.Invoke(GiftType.ShinMergeGift);
        InitSkinMergeGift();
    }

    /// <summary>Sets the bundle's countdown by the wall clock.</summary>
    public void InitSkinMergeGift()
    {
        if (!IsSkinMergeRunning)
            return;
        ShinMergeGiftData clock = ShinMergeGiftData;
        if (!clock.ActivityEndTime.IsNone)
            clock.ActivityTime = (int)TimeSystem.Until(ref clock.ActivityEndTime, RunTimeOf(GiftType.ShinMergeGift)).TotalSeconds;
        SaveShinMergeGift();
        if (clock.ActivityTime < 1)
            SetExteralGiftState(GiftType.ShinMergeGift);
        OfferChanged?.Invoke(GiftType.ShinMergeGift);
    }

    /// <summary>Ends the bundle's offer for good.</summary>
    public void SetExteralGiftState(GiftType giftType)
    {
        if (IsUnlockExternalGift(giftType) != ExternalGiftState.Start)
            return;
        ExternalGiftData.ExternalGift[giftType] = ExternalGiftState.End;
        ShinMergeGiftData.ActivityTime = 0;
        ShinMergeGiftData.ActivityEndTime = TimeSystem.Now;
        SaveShinMergeGift();
        SaveExternalGift();
        OfferEnded?.Invoke(GiftType.ShinMergeGift);
    }

    public void SaveShinMergeGift() => Save.SaveShinMergeGift();

    public void SaveExternalGift() => Save.SaveExternalGift();

    private void BeginSkinOffers()
    {
        Skins.StartAuroraSkin();
        Skins.StartHallowmas();
        Skins.StartChristmas();
        Skins.StartFrog();
    }

    private void TickSkinMerge()
    {
        ShinMergeGiftData.ActivityTime--;
        Save.Promise<ShinMergeGiftData>();
        SecondPassed?.Invoke(GiftType.ShinMergeGift);
        if (ShinMergeGiftData.ActivityTime < 1)
            SetExteralGiftState(GiftType.ShinMergeGift);
    }
}
