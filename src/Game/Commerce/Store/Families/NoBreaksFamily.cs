namespace Marivos;

/// <summary>The end of the sponsor breaks that nobody asked for.</summary>
public sealed class NoBreaksFamily : PackFamily
{
    public override bool IsOneTime => true;
    public override string Milestone => AdjustTokens.NoBreaks;

    protected override IReadOnlyDictionary<string, GiftConfig> Table => Assets.InterstitialGift;

    public override bool IsOnOffer(string id) => Gifts.IsUnlockGift(GiftType.NoAD_Interstitial);

    public override AddPropertyType SourceOf(string id) => AddPropertyType.Store;

    public override void Deliver(string id) => Gifts.SetInterstitialGiftShowBtn(id);

    public override void ShowDelivery(string id, GetRewardInfo reward) => Get<InterstitialGiftUIExecutor>().Close();

    public override ProductLook LookOf(string id) => new(R.Strings.Gift_title_interstitial, "sign/shield");
}
