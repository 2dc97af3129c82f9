namespace Marivos;

// A few packs for a few hours of play.
public sealed partial class GiftManager
{
    public SailingStarGiftData SailingStarGiftData => Save.SailingStarGiftData;

    public void InitSailingStarGift()
    {
        if (!OffersAreOn)
            return;
        SailingStarGiftData.time = RunTimeOf(GiftType.Gift_Limitedtime);
        SetSalingStarData();
        AddGift(GiftType.Gift_Limitedtime);
        OfferChanged?.Invoke(GiftType.Gift_Limitedtime);
    }

    public bool IsStartSalingStarGift() => SailingStarGiftData.time > 0;

    public int GetSalingStarPayCount(string id) => SailingStarGiftData.PayGiftCount.GetValueOrDefault(id);

    public void AddSalingStarPayCount(string id)
    {
        SailingStarGiftData.PayGiftCount[id] = GetSalingStarPayCount(id) + 1;
        SetSalingStarData();
    }

    /// <summary>Whether the pack for a sponsor break can still be had.</summary>
    public bool RefreshSailingStarRedDot() =>
        Assets.gift_limitedtime.Values.FirstOrDefault(pack => pack.CostType == CostType.Ad) is { } sponsored
        && GetSalingStarPayCount(sponsored.Id) < sponsored.Quota;

    public void SetSalingStarData() => Save.SaveSailingStarGiftData();

    private void TickLimitedTime()
    {
        SailingStarGiftData.time--;
        Save.Promise<SailingStarGiftData>();
        SecondPassed?.Invoke(GiftType.Gift_Limitedtime);
        if (!IsStartSalingStarGift())
            EndLimitedTime();
    }

    private void EndLimitedTime()
    {
        SetGiftState(GiftType.Gift_Limitedtime);
        OfferEnded?.Invoke(GiftType.Gift_Limitedtime);
    }

    private void ConvertOldLimitedTime()
    {
        SailingStarGiftData offer = SailingStarGiftData;
        if (offer.dateTimeEx.IsNone)
            return;
        offer.time = SecondsLeftOfOld(GiftType.Gift_Limitedtime, offer.time, ref offer.dateTimeEx);
        SetSalingStarData();
        if (!IsStartSalingStarGift())
            EndLimitedTime();
    }
}
