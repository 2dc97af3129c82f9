namespace Marivos;

/// <summary>The three chests that open up as the ship grows, at the top of the shop. It shows one at a time.</summary>
public sealed class CurrencyGiftItem : Box
{
    private const int Percent = 100;

    private static readonly Pack[] Packs =
    [
        new(GiftManager.gift_sailing_b, "chest", Theme.Blue, null),
        new(GiftManager.gift_navigation_b, "treasure", Theme.Purple, level => level.NavigationUnlock),
        new(GiftManager.gift_luxurious_b, "chest-royal", Theme.Red, level => level.LuxuriousUnlock),
    ];

    public required IReadOnlyList<SlabButton> giftBtns { get; init; }
    public required Plate giftItemInfo { get; init; }
    public required Icon xiangzi { get; init; }
    public required Label titleText { get; init; }
    public required GoodsRow awardItems { get; init; }
    public required Label quotaText { get; init; }
    public required Amount virtualPriceText { get; init; }
    public required Tag offImage { get; init; }
    public required OfferButton payBtn { get; init; }

    public string PayId { get; private set; } = "";

    private static GiftManager Gifts => GiftManager.I;
    private AssetsManager Assets => field ??= Get<AssetsManager>();

    /// <summary>Begins with the first chest that can be bought.</summary>
    public void Init() => SetGiftItemInfo(Packs.FirstOrDefault(pack => IsUnlocked(pack) && Left(pack) > 0) ?? Packs[0]);

    protected override void OnStart()
    {
        payBtn.OnClick(() => StoreIAPManager.I.OnPurchaseClicked(PayId, payBtn));
        foreach ((SlabButton tab, Pack pack) in giftBtns.Zip(Packs))
            tab.OnClick(() => SetGiftItemInfo(pack));
    }

    private static bool IsUnlocked(Pack pack) => Gifts.GetProgressGiftId(pack.Id);

    private int Left(Pack pack) => Assets.gift_progress[pack.Id].Quota - Gifts.GetProgressGiftIdCount(pack.Id);

    private void SetGiftItemInfo(Pack pack)
    {
        GiftConfig config = Assets.gift_progress[pack.Id];
        PayId = pack.Id;
        giftItemInfo.Tone = pack.Tone;
        xiangzi.Shows = pack.Chest;
        titleText.Key = GiftManager.GetTitleName(pack.Id);
        titleText.Outline = pack.Tone.Contour;
        quotaText.Outline = pack.Tone.Contour;
        awardItems.Show(config.Infos.Select(goods => GoodsRow.Describe(goods.GoodsType, goods.GoodsValue)));
        offImage.Text = $"{config.Off}%";
        virtualPriceText.Text = $"{StoreIAPManager.I.PriceOf(pack.Id) * config.Off / Percent}";
        ShowPrice(pack);
        foreach ((SlabButton tab, Pack each) in giftBtns.Zip(Packs))
            ShowTab(tab, each);
    }

    private void ShowPrice(Pack pack)
    {
        int left = Left(pack);
        quotaText.Active = IsUnlocked(pack) && left > 0;
        quotaText.Compose(() => $"{I18n.GetText(R.Strings.Gift_des_remainder)}{left}");
        virtualPriceText.Active = left > 0;
        offImage.Active = left > 0;
        if (left > 0)
            payBtn.ShowPrice(StoreIAPManager.I.PriceOf(pack.Id), Theme.Yellow);
        else
            payBtn.ShowTaken();
        payBtn.Interactable = quotaText.Active;
    }

    private void ShowTab(SlabButton tab, Pack pack)
    {
        tab.Interactable = IsUnlocked(pack);
        tab.Tone = pack.Id == PayId ? Theme.Yellow : Theme.Blue;
        if (tab.Interactable)
            tab.Caption.Compose(pack.Chest, () => I18n.GetText(GiftManager.GetTitleName(pack.Id)));
        else
            tab.Caption.Compose("lock", () => WhatUnlocks(pack));
    }

    private string? WhatUnlocks(Pack pack) =>
        pack.OpensAt == null
            ? I18n.GetText(R.Strings.Gift_des_unlock)
            : I18n.GetFormattedText(R.Strings.Build_text_Unlock, Assets.GetMarivosLvInfos().Values.Last(pack.OpensAt).Level);

    /// <param name="OpensAt">Finds its level; none for the chest that a voyage opens.</param>
    private sealed record Pack(string Id, string Chest, Tone Tone, Func<MarivosLvInfo, bool>? OpensAt);
}
