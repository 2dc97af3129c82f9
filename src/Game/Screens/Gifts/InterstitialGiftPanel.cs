namespace Marivos;

public sealed class InterstitialGiftUIExecutor() : GiftExecutor(typeof(InterstitialGiftPanel), EUILayer.overlay);

/// <summary>An end to unasked breaks. There are none unless the remote settings switch them on, so neither is there this offer.</summary>
public sealed class InterstitialGiftPanel : GiftPanel
{
    public required OfferButton payBtn { get; init; }

    protected override bool HoldsShip => false;

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        payBtn.OnClick(() => Shop.OnPurchaseClicked(GiftManager.gift_interstitial_a, null));
    }

    protected override void ShowOffer(object?[] args)
    {
        if (Gifts.IsInterstitialCount())
            payBtn.ShowTaken();
        else
            payBtn.ShowPrice(Shop.PriceOf(GiftManager.gift_interstitial_a), Theme.Yellow);
    }
}
