namespace Marivos;

public sealed class SavingGiftExecutor() : GiftExecutor(typeof(SavingGiftPanel));

/// <summary>The piggy bank: what it holds, from which mark on it can be emptied, and what waiting would bring.</summary>
public sealed class SavingGiftPanel : GiftPanel
{
    public required OfferButton payBtn { get; init; }
    public required Bar giftSlider { get; init; }
    public required Amount atDiamondText { get; init; }
    public required Label centerText { get; init; }
    public required Label endText { get; init; }
    public required Box Pin { get; init; }
    public required Label termsText { get; init; }

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        payBtn.OnClick(() => Shop.OnPurchaseClicked(Gifts.PiggyBank.Id, null));
    }

    protected override void OnHide()
    {
        base.OnHide();
        if (!GameEnds)
            Get<TutorialManager>().SecondSail();
    }

    protected override void ShowOffer(object?[] args)
    {
        PiggyBankConfig bank = Gifts.PiggyBank;
        int saved = Gifts.giftSaveData.SavingGiftDiamond;
        bool isOpen = Shop.WhyNot(bank.Id) == null;
        atDiamondText.Text = $"{saved}";
        centerText.Text = $"{bank.GoodsValue1}";
        endText.Text = $"{bank.GoodsValue2}";
        Pin.X = giftSlider.X + giftSlider.Width * (bank.GoodsValue1 / (float)bank.GoodsValue2 - 0.5f);
        giftSlider.Tone = isOpen ? Theme.Green : Theme.Blue;
        giftSlider.Glide(saved / (float)bank.GoodsValue2);
        Get<PiggyBankFamily>().SayThanks(termsText);
        payBtn.Glints = isOpen;
        int price = Shop.PriceOf(bank.Id);
        if (isOpen)
            payBtn.ShowPrice(price, Theme.Yellow);
        else
            payBtn.ShowLocked(price);
    }
}
