namespace Marivos;

/// <summary>Something that the store sells, with its terms.</summary>
public sealed record StoreProduct(ProductFamily Family, StoreOffer Offer)
{
    public string Id => Offer.Id;

    /// <summary>In diamonds; 0 is free.</summary>
    public int Price => Family.PriceOf(Offer);

    /// <summary>The currencies and decorations that it would bring now.</summary>
    public List<PackItem> Goods => Family.GoodsOf(Id);
}

/// <summary>Why a product can't be had now. A lack of diamonds is none of them: that has a remedy.</summary>
public enum Refusal
{
    UnknownProduct,
    LevelTooLow,
    TimesUsedUp,
    Delivered,
    PassOwned,
    QuotaUsedUp,
    TakenToday,
    NotTheOpenStep,
    OfferNotRunning,
    SkinOwned,
    PotUnderMark,
    EngineersAtMaximum,
}
