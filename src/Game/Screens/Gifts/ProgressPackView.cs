namespace Marivos;

/// <summary>A chest with its goods and its price, in the shop and in a dialog of its own.</summary>
public class ProgressPackView : Box
{
    private const int Percent = 100;

    public required Plate giftItemInfo { get; init; }
    public required Icon xiangzi { get; init; }
    public required Label titleText { get; init; }
    public required GoodsRow awardItems { get; init; }
    public required Label quotaText { get; init; }
    public required Amount virtualPriceText { get; init; }
    public required Tag offImage { get; init; }
    public required OfferButton payBtn { get; init; }

    public string PayId { get; private set; } = "";

    protected AssetsManager Assets => field ??= Get<AssetsManager>();

    public virtual void SetGiftItemInfo(ProgressPack pack)
    {
        GiftConfig config = Assets.gift_progress[pack.Id];
        PayId = pack.Id;
        giftItemInfo.Tone = pack.Tone;
        xiangzi.Shows = pack.Chest;
        titleText.Key = GiftManager.GetTitleName(pack.Id);
        quotaText.Outline = pack.Tone.Contour;
        awardItems.Show(PackGoods.I.Of(config));
        offImage.Text = Units.Percent(config.Off);
        virtualPriceText.Text = $"{StoreIAPManager.I.PriceOf(pack.Id) * config.Off / Percent}";
        ShowPrice(pack, config.Quota - GiftManager.I.GetProgressGiftIdCount(pack.Id));
    }

    protected override void OnStart() => payBtn.OnClick(() => StoreIAPManager.I.OnPurchaseClicked(PayId, payBtn));

    private void ShowPrice(ProgressPack pack, int left)
    {
        quotaText.Active = pack.IsOnOffer;
        quotaText.Compose(() => $"{I18n.GetText(R.Strings.Gift_des_remainder)}{left}");
        virtualPriceText.Active = left > 0;
        offImage.Active = left > 0;
        if (left > 0)
            payBtn.ShowPrice(StoreIAPManager.I.PriceOf(pack.Id), Theme.Yellow);
        else
            payBtn.ShowTaken();
        payBtn.Interactable = pack.IsOnOffer;
    }
}
