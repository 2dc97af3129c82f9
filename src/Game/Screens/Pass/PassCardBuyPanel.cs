/*
 * Asks the player to buy one paid row of the pass card. The executor turns Close and Escape into
 * the HidePanel message, which Invoke answers with ClosePanel. Show needs the row's sale data as
 * its first argument and keeps the product id from it; the buy button, wired in Init, reads that
 * id at the tap, so it sells the row shown last.
 */
namespace Marivos;

/// <summary>Shown with the <see cref="RegisterPassCardInfoData"/> of a row that is for sale.</summary>
public sealed class PassCardBuyPanelUIExecutor() : DialogExecutor(EUILayer.overlay, typeof(PassCardBuyPanel))
{
    public void Close() => Invoke(PassCardBuyPanel.HidePanel);

    public override bool Escape() => InvokeUnlessGuided(PassCardBuyPanel.HidePanel);
}

/// <summary>Sells a row of the pass card. It is the store's question too: its button charges at once.</summary>
public sealed class PassCardBuyPanel : CommonPopUpPanel
{
    public const int HidePanel = 0;

    private string _productId = "";

    public required Ribbon TitleText { get; init; }
    public required Label DescText { get; init; }
    public required Label termsText { get; init; }
    public required OfferButton buyBtn { get; init; }
    public required Button closeBtn { get; init; }

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        closeBtn.OnClick(ClosePanel);
        buyBtn.OnClick(() => StoreIAPManager.I.OnPurchaseClicked(_productId, null));
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        var sale = (RegisterPassCardInfoData)args[0]!;
        bool best = sale.PassCardType == PassCardType.SVipCard;
        _productId = sale.InappId;
        TitleText.Label.Key = best ? R.Strings.Gift_title_pass_fund3 : R.Strings.Gift_title_pass_fund2;
        TitleText.Tone = best ? Theme.Purple : Theme.Blue;
        DescText.Key = best ? R.Strings.Gift_des_pass_reward4 : R.Strings.Gift_des_pass_reward3;
        int price = StoreIAPManager.I.PriceOf(_productId);
        buyBtn.ShowPrice(price, Theme.Yellow);
        // The remainder is worked out either way, 500 diamonds less a price of 300 giving 200, but
        // the line is seen only if CanAfford agrees.
        termsText.Active = StoreIAPManager.I.CanAfford(_productId);
        termsText.Say(R.Strings.Purchase_des_left, Get<MarivosSaveModel>().GetDiamond() - price);
        ShowAnim();
    }

    public override void Invoke(int msgID, object?[] args)
    {
        if (msgID == HidePanel)
            ClosePanel();
    }
}
