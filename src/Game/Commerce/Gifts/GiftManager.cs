namespace Marivos;

/// <summary>
/// Which offers run, and what has been taken of each. An offer is begun once and ended once; it never becomes new again.
/// </summary>
public sealed partial class GiftManager : Manager<GiftManager>
{
    public const string IsFirstShowSavingGiftPanel = nameof(IsFirstShowSavingGiftPanel);
    public const string gift_recharge_a = nameof(gift_recharge_a);
    public const string gift_interstitial_a = nameof(gift_interstitial_a);

    /// <summary>At the start of the game, only the first of these that runs may show itself.</summary>
    public IReadOnlyList<GiftType> showGiftTypes { get; } = [GiftType.ShinMergeGift, GiftType.Frog_Skin, GiftType.Gift_Limitedtime];

    /// <summary>One has come into the gift bar, or has left it.</summary>
    public event Action? RunningOffersChanged;

    /// <summary>There is news about an offer, which its entrance shows.</summary>
    public event Action<GiftType>? OfferChanged;

    /// <summary>An offer that runs has a second less.</summary>
    public event Action<GiftType>? SecondPassed;

    /// <summary>An offer's time is up, or nothing is left of it.</summary>
    public event Action<GiftType>? OfferEnded;

    public UnderWayGiftData UnderWayGiftData => Save.UnderWayGiftData;

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private AssetsManager Assets => field ??= Get<AssetsManager>();
    private TrackManager Track => field ??= Get<TrackManager>();
    private bool OffersAreOn => Get<ABTestManager>().ABType_Gift == ABType_Gift.B;

    /// <summary>When the main screen is built: the offers catch up with the time away and with the level.</summary>
    public void InitManager()
    {
        SavingGiftDiamond = 0;
        ConvertOldLimitedTime();
        ConvertOldProgressPacks();
        ConvertOldEndlessTime();
        CatchUpWithTheClock();
        BeginOffersOfFeast();
        BeginEndlessOffer();
        UnlockChests();
    }

    public Dictionary<GiftType, bool> GetUnderWayGiftList() => UnderWayGiftData.UnderWayGift;

    public bool IsUnlockGift(GiftType giftType) => GetUnderWayGiftList().GetValueOrDefault(giftType);

    public void AddGift(GiftType giftType)
    {
        if (AddSkinGift(giftType))
            RunningOffersChanged?.Invoke();
    }

    /// <summary>Begins an offer that has no button in the gift bar. False if it was begun before.</summary>
    public bool AddSkinGift(GiftType giftType)
    {
        if (!GetUnderWayGiftList().TryAdd(giftType, true))
            return false;
        SaveUnderWayGift();
        return true;
    }

    /// <summary>Ends an offer.</summary>
    public void SetGiftState(GiftType giftType)
    {
        if (SetSkinGiftState(giftType))
            RunningOffersChanged?.Invoke();
    }

    /// <summary>Ends an offer that has no button in the gift bar. False if it was never begun.</summary>
    public bool SetSkinGiftState(GiftType giftType)
    {
        if (!WasBegun(giftType))
            return false;
        GetUnderWayGiftList()[giftType] = false;
        SaveUnderWayGift();
        return true;
    }

    public void SaveUnderWayGift() => Save.SaveUnderWayGift();

    private bool WasBegun(GiftType giftType) => GetUnderWayGiftList().ContainsKey(giftType);

    /// <summary>In seconds.</summary>
    private int RunTimeOf(GiftType giftType) => Assets._giftTimeConfigs[giftType].LimitedTime;
}
