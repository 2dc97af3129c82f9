/*
 * Fills the offer when it is shown: the bundle's price, discount and remaining time, and one
 * SkinMergeGiftItem for each part of the bundle, made by the item function. The panel sells the
 * whole bundle under its own id, while each row sells its part under that part's id. After that,
 * messages through Invoke close the panel or rewrite the countdown.
 */
namespace Marivos;

public sealed class SkinMergeGiftExecutor() : GiftExecutor(typeof(SkinMergeGiftPanel));

/// <summary>Three liveries, one by one or cheaper together, for as long as the bundle's clock runs.</summary>
public sealed class SkinMergeGiftPanel : CommonPopUpPanel
{
    public const int HidePanel = GiftPanel.HidePanel;
    public const int RefreshTime = GiftPanel.RefreshTime;

    public required Button closeBtn { get; init; }
    public required OfferButton allPayBtn { get; init; }
    public required Label timeText { get; init; }
    public required Badge offText { get; init; }
    public required Box content { get; init; }
    public required Func<MarivosSkinType, SkinMergeGiftItem> item { get; init; }

    /// <summary>
    /// Looked up on the first read and kept for the panel's life. First throws if the table is
    /// empty.
    /// </summary>
    public GiftConfig Bundle => field ??= Get<AssetsManager>().gift_skinMerge.Values.First();

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        closeBtn.OnClick(ClosePanel);
        allPayBtn.OnClick(() => StoreIAPManager.I.OnPurchaseClicked(Bundle.Id, null));
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        Get<Pointer>().MultiTouch = false;
        PauseScene();
        // Rows already in content are skipped, so a repeated Show doesn't double them: with three
        // parts and three rows, nothing is added. This counts on content holding nothing but these
        // rows, in the order of Infos.
        foreach (GiftInfo part in Bundle.Infos.Skip(content.Children.Count))
        {
            SkinMergeGiftItem row = item(SkinPack.Of(part.GiftId).Skin);
            content.Add(row);
            row.Init(part.GiftId);
        }
        allPayBtn.ShowPrice(StoreIAPManager.I.PriceOf(Bundle.Id), Theme.Yellow);
        offText.Label.Say(R.Strings.Gift_des_discount, Bundle.Off);
        ShowTime();
        ShowAnim();
    }

    public override void Invoke(int msgID, object?[] args)
    {
        if (msgID == HidePanel)
            ClosePanel();
        else if (msgID == RefreshTime)
            ShowTime();
    }

    protected override void OnHide()
    {
        base.OnHide();
        // Undoes what Show set, but leaves multi-touch off when the game ends.
        if (!GameEnds)
            Get<Pointer>().MultiTouch = true;
    }

    private void ShowTime() => Countdown.Write(timeText, GiftManager.I.ShinMergeGiftData.ActivityTime);
}

/// <summary>One livery of the bundle, with its passenger and its own price.</summary>
public sealed class SkinMergeGiftItem : Box
{
    public required Icon shipImg { get; init; }
    public required Icon visitorIcon { get; init; }
    public required Label titleText { get; init; }
    public required Amount oilText { get; init; }
    public required Amount diamondText { get; init; }
    public required OfferButton payBtn { get; init; }

    public void Init(string id)
    {
        var assets = Get<AssetsManager>();
        GiftConfig pack = assets._giftConfig[id];
        MarivosSkinConfig livery = assets.GetSkinConfig(SkinPack.Of(id).Skin)!;
        shipImg.Shows = livery.Texture;
        // The Visitor value completes the picture's name: 12 gives img_illustrate_12.
        visitorIcon.Shows = $"img_illustrate_{pack.ValueOf(GoodsType.Visitor)}";
        titleText.Key = livery.NameKey;
        oilText.Compose("oil", () => Get<MarivosSkinManager>().DescribeGain(livery));
        diamondText.Text = $"+{pack.ValueOf(GoodsType.diamond)}";
        payBtn.ShowPrice(StoreIAPManager.I.PriceOf(id), Theme.Green);
        payBtn.OnClick(() => StoreIAPManager.I.OnPurchaseClicked(id, null));
    }
}
