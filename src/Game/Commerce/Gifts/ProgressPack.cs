namespace Marivos;

/// <summary>One of the three chests that open up as the ship grows.</summary>
/// <param name="OpensAt">Finds its level; none for the chest that a voyage opens.</param>
public sealed record ProgressPack(string Id, string Chest, Tone Tone, Func<MarivosLvInfo, bool>? OpensAt)
{
    public static IReadOnlyList<ProgressPack> All { get; } =
    [
        new(GiftManager.gift_sailing_b, "chest", Theme.Blue, null),
        new(GiftManager.gift_navigation_b, "treasure", Theme.Purple, level => level.NavigationUnlock),
        new(GiftManager.gift_luxurious_b, "chest-royal", Theme.Red, level => level.LuxuriousUnlock),
    ];

    /// <summary>The first that can be bought, or simply the first.</summary>
    public static ProgressPack Foremost => All.FirstOrDefault(pack => pack.IsOnOffer) ?? All[0];

    public bool IsUnlocked => GiftManager.I.GetProgressGiftId(Id);
    public bool IsOnOffer => StoreIAPManager.I.WhyNot(Id) == null;
}
