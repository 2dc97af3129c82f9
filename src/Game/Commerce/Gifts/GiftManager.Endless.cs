namespace Marivos;

// A chain of packs, of which only the first that is left can be taken.
public sealed partial class GiftManager
{
    public EndlessGiftData EndlessGiftData => Save.EndlessGiftData;

    /// <summary>The links that the offer's screen shows; it fills this itself.</summary>
    public List<EndlessGiftConfig> ItemList { get; } = [];

    /// <summary>None at the end of the chain.</summary>
    public EndlessGiftConfig? OpenEndlessStep => Assets.gift_endless.Find(step => !IsEndPayId(step.Id));

    public void InitEndlessGift()
    {
        if (!OffersAreOn)
            return;
        EndlessGiftData.time = RunTimeOf(GiftType.gift_Endless);
        SaveEndlessGiftData();
        AddGift(GiftType.gift_Endless);
        OfferChanged?.Invoke(GiftType.gift_Endless);
    }

    public bool IsStartEndlessGift() => EndlessGiftData.time > 0;

    public bool IsEndlessShowTipTag() => EndlessGiftData.showTipTag;

    public bool IsEndPayId(int id) => EndlessGiftData.EndPayID.Contains(id);

    public void AddEndPayId(int id)
    {
        if (EndlessGiftData.EndPayID.AddOnce(id))
            SaveEndlessGiftData();
    }

    /// <summary>A link that was free, or had for a sponsor break. The count is saved with that link.</summary>
    public void AddAdCount()
    {
        EndlessGiftData.AdCount++;
        Track.AdjustTier(AdjustTokens.EndlessVideos, EndlessGiftData.AdCount);
    }

    public void SaveEndlessGiftData() => Save.SaveEndlessGiftData();

    private void TickEndless()
    {
        EndlessGiftData.time--;
        Save.Promise<EndlessGiftData>();
        SecondPassed?.Invoke(GiftType.gift_Endless);
        if (!IsStartEndlessGift())
            EndEndless();
    }

    private void EndEndless()
    {
        SetGiftState(GiftType.gift_Endless);
        OfferEnded?.Invoke(GiftType.gift_Endless);
    }

    private void ConvertOldEndlessTime()
    {
        EndlessGiftData offer = EndlessGiftData;
        if (offer.dateTimeEx.IsNone)
            return;
        offer.time = SecondsLeftOfOld(GiftType.gift_Endless, offer.time, ref offer.dateTimeEx);
        SaveEndlessGiftData();
        if (!IsStartEndlessGift())
            EndEndless();
    }
}
