namespace Marivos;

// A milestone is a bare token. Which there are stands in AdjustTokens; here is when each is reached.
public sealed partial class TrackManager
{
    public static IReadOnlyDictionary<string, string> shopId => AdjustTokens.ShopItems;

    /// <summary>Only if the value is one of the tiers.</summary>
    public void AdjustTier(TokenTiers tiers, int value) => AdjustIfAny(tiers.Of(value));

    public void ShopPanelAdJust(string ID) => AdjustIfAny(shopId.GetValueOrDefault(ID));

    public void StaminaAdjust(int value) => AdjustTier(AdjustTokens.OilPacks, value);

    public void ProductDelivered(StoreProduct product)
    {
        ShopPanelAdJust(product.Id);
        AdjustIfAny(AdjustTokens.Products.GetValueOrDefault(product.Id) ?? AdjustTokens.Families.GetValueOrDefault(product.Family));
        if (product.Family == ProductFamily.EndlessStep)
            AdjustEvent(AdjustTokens.EndlessDelivery);
    }

    private void AdjustIfAny(string? token)
    {
        if (token != null)
            AdjustEvent(token);
    }
}
