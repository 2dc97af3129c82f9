namespace Marivos;

// What is offered without a clock: the progress packs, the welcome gift, the end of unasked breaks, the bonus of diamonds.
public sealed partial class GiftManager
{
    public const string gift_sailing_b = nameof(gift_sailing_b);
    public const string gift_navigation_b = nameof(gift_navigation_b);
    public const string gift_luxurious_b = nameof(gift_luxurious_b);

    private static readonly (string Old, string New)[] RenamedPacks =
    [
        ("gift_sailing_a", gift_sailing_b),
        ("gift_navigation_a", gift_navigation_b),
        ("gift_luxurious_a", gift_luxurious_b),
    ];

    public static IReadOnlyDictionary<string, string> TitleName { get; } =
        new Dictionary<string, string>
        {
            [gift_sailing_b] = R.Strings.Gift_title_sailing,
            [gift_navigation_b] = R.Strings.Gift_title_navigation,
            [gift_luxurious_b] = R.Strings.Gift_title_luxurious,
        };

    public ProgressGiftData ProgressGiftData => Save.ProgressGiftData;
    public FirstGiftData FirstGiftData => Save.FirstGiftData;
    public InterstitialGiftData InterstitialGiftData => Save.InterstitialGiftData;
    public ShopDoubleDiamondData ShopDoubleDiamondData => Save.ShopDoubleDiamondData;

    public static string GetTitleName(string giftId) => TitleName.GetValueOrDefault(giftId, TitleName[gift_sailing_b]);

    /// <summary>None before the first has been unlocked.</summary>
    public string? NewestChest => Array.Find([gift_luxurious_b, gift_navigation_b, gift_sailing_b], GetProgressGiftId);

    public bool HasChestsLeft(string id) => GetProgressGiftIdCount(id) < Assets.gift_progress[id].Quota;

    /// <summary>Whether the pack is unlocked.</summary>
    public bool GetProgressGiftId(string id) => ProgressGiftData.PayProgressId.ContainsKey(id);

    public int GetProgressGiftIdCount(string id) => ProgressGiftData.PayProgressId.GetValueOrDefault(id);

    /// <summary>The first call unlocks the pack, whatever the count; later ones count purchases.</summary>
    public void AddProgressGiftId(string id, int count)
    {
        if (!ProgressGiftData.PayProgressId.TryAdd(id, 0))
            ProgressGiftData.PayProgressId[id] += count;
        SaveProgressData();
    }

    public void SaveProgressData() => Save.SaveProgressData();

    public void AddFirstGiftShowBtn()
    {
        if (!OffersAreOn)
            return;
        FirstGiftData.IsShowBtn = true;
        SaveFirstGiftData();
        AddGift(GiftType.Gift_Recharge);
        OfferChanged?.Invoke(GiftType.Gift_Recharge);
    }

    /// <summary>Hears of every product; the first one earns the welcome gift.</summary>
    public void AddFirstGiftGoodsId(string id)
    {
        if (FirstGiftIsTopUp())
            return;
        FirstGiftData.IsShowTip = true;
        FirstGiftData.FirstGiftId.Add(id);
        SaveFirstGiftData();
        OfferChanged?.Invoke(GiftType.Gift_Recharge);
    }

    public bool FirstGiftIsTopUp() => FirstGiftData.FirstGiftId.Count > 0;

    public bool FirstGiftIsShowTip() => FirstGiftData.IsShowTip;

    public bool FirstGiftIsShowBtn() => FirstGiftData.IsShowBtn;

    /// <summary>The welcome gift is taken.</summary>
    public void SetFirstGiftShowBtn()
    {
        if (!Save.WasWritten<FirstGiftData>())
            return;
        FirstGiftData.IsShowBtn = false;
        SaveFirstGiftData();
        SetGiftState(GiftType.Gift_Recharge);
    }

    public void SaveFirstGiftData() => Save.SaveFirstGiftData();

    /// <summary>Only where there are unasked breaks to be rid of.</summary>
    public void AddInterstitialGiftShowBtn()
    {
        if (Track.ADCtrlInfo is { insCtrl.@switch: true })
            AddGift(GiftType.NoAD_Interstitial);
    }

    public void SetInterstitialGiftShowBtn(string payID)
    {
        if (!InterstitialGiftData.InterstitialPayID.AddOnce(payID))
            return;
        SaveInterstitialGiftData();
        AddSkinGift(GiftType.NoAD_Interstitial); // so that it can't be begun later
        SetGiftState(GiftType.NoAD_Interstitial);
    }

    public bool InterstitialGiftIsTopUp(string payID) => InterstitialGiftData.InterstitialPayID.Contains(payID);

    public bool IsInterstitialCount() => InterstitialGiftData.InterstitialPayID.Count > 0;

    public void SaveInterstitialGiftData() => Save.SaveInterstitialGiftData();

    /// <summary>Whether that pack of diamonds has given its bonus.</summary>
    public bool IsShopDoubleDiamond(string id) => ShopDoubleDiamondData.DoubleDiamondId.Contains(id);

    public void AddShopDoubleDiamondId(string id)
    {
        if (ShopDoubleDiamondData.DoubleDiamondId.AddOnce(id))
            SaveShopDoubleDiamondData();
    }

    public void SaveShopDoubleDiamondData() => Save.SaveShopDoubleDiamondData();

    /// <summary>True only the first time.</summary>
    private bool UnlockChest(string id)
    {
        if (GetProgressGiftId(id))
            return false;
        AddProgressGiftId(id, 0);
        return true;
    }

    private void ConvertOldProgressPacks()
    {
        foreach ((string old, string renamed) in RenamedPacks)
        {
            if (!GetProgressGiftId(old) || GetProgressGiftId(renamed))
                continue;
            AddProgressGiftId(renamed, 0);
            if (GetProgressGiftIdCount(old) > 0)
                AddProgressGiftId(renamed, 1);
        }
    }
}
