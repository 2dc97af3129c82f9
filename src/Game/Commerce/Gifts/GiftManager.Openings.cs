namespace Marivos;

// When each offer begins. All that a reached level brings is looked at each time, so a feast that was never seen costs no offer.
public sealed partial class GiftManager
{
    /// <summary>The first voyage, and the first start of the game, belong to the guides.</summary>
    private const int QuietVoyages = 1;
    private const int QuietStarts = 1;

    /// <summary>As the feast of a new level opens.</summary>
    public void BeginOffersOfFeast()
    {
        if (HasReached(level => level.LimitedtimeUnlock) && !WasBegun(GiftType.Gift_Limitedtime))
            InitSailingStarGift();
        if (HasReached(level => level.RechargeUnlock) && !WasBegun(GiftType.Gift_Recharge))
            AddFirstGiftShowBtn();
        if (HasReached(level => level.InterstitialUnlock))
            AddInterstitialGiftShowBtn();
        BeginSkinOffers();
    }

    /// <summary>As it closes. True if there is a new chain of packs.</summary>
    public bool BeginEndlessOffer()
    {
        if (!HasReached(level => level.EndlessUnlock) || WasBegun(GiftType.gift_Endless))
            return false;
        InitEndlessGift();
        return IsStartEndlessGift();
    }

    /// <summary>As it closes. The answer is those that are new.</summary>
    public List<string> UnlockChests()
    {
        List<string> chests = [];
        if (HasReached(level => level.NavigationUnlock) && UnlockChest(gift_navigation_b))
            chests.Add(gift_navigation_b);
        if (HasReached(level => level.LuxuriousUnlock) && UnlockChest(gift_luxurious_b))
            chests.Add(gift_luxurious_b);
        return chests;
    }

    /// <summary>At a departure, which presents the chest, and at the start of the game. True if it is new.</summary>
    public bool BeginSailingPack() => Save.SailingSaveData.SailCount > QuietVoyages && UnlockChest(gift_sailing_b);

    /// <summary>Counts a start of the game. True if the daily offer begins with it.</summary>
    public bool BeginDailyOffer()
    {
        AddDailyStartCount();
        bool isDue = DailyGiftData is { IsShowBtn: true, StartCount: > QuietStarts } && Save.TutorialData.Setport;
        if (!isDue || !OffersAreOn || Get<TutorialManager>().CurMode() != TutMode.None)
            return false;
        InitDailyGift();
        OfferChanged?.Invoke(GiftType.Gift_Daily);
        return true;
    }

    private bool HasReached(Func<MarivosLvInfo, bool> unlocks) =>
        Assets.GetMarivosLvInfos().Values.Any(level => level.Level <= Save.GetLv() && unlocks(level));
}
