namespace Marivos;

/// <summary>A pack that brings a livery, with what the records and the reports call it.</summary>
public sealed record SkinPack(MarivosSkinType Skin, GiftType Offer, PropertyType Property, AddPropertyType Source, string TitleKey)
{
    private static readonly SkinPack Aurora = new(
        MarivosSkinType.BreakIce,
        GiftType.Aurora_Skin,
        PropertyType.Skin_dawn_pack_a,
        AddPropertyType.Dawn_pack,
        R.Strings.Hull_title_Aurora
    );
    private static readonly SkinPack Hallowmas = new(
        MarivosSkinType.Hallowmas,
        GiftType.Hallowmas_Skin,
        PropertyType.Skin_gift_halloween_a,
        AddPropertyType.gift_halloween_a,
        R.Strings.Hull_title_halloween
    );
    private static readonly SkinPack Frog = new(
        MarivosSkinType.Frog,
        GiftType.Frog_Skin,
        PropertyType.Skin_gift_christmas_b,
        AddPropertyType.gift_christmas_b,
        R.Strings.Hull_title_frog
    );
    private static readonly SkinPack Christmas = new(
        MarivosSkinType.Xmas,
        GiftType.Christmas_Skin,
        PropertyType.Skin_gift_christmas_a,
        AddPropertyType.gift_christmas_a,
        R.Strings.Hull_title_christmas
    );

    /// <summary>The frog really is sold under a name of Christmas.</summary>
    public static SkinPack Of(string productId) =>
        productId switch
        {
            StoreIAPManager.dawn_pack_a or StoreIAPManager.dawn_pack_a_v1 => Aurora,
            StoreIAPManager.gift_halloween_a => Hallowmas,
            StoreIAPManager.gift_christmas_b => Frog,
            _ => Christmas,
        };
}
