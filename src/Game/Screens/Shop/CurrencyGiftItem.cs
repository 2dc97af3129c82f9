namespace Marivos;

/// <summary>The three chests at the top of the shop. It shows one at a time.</summary>
public sealed class CurrencyGiftItem : ProgressPackView
{
    public required IReadOnlyList<SlabButton> giftBtns { get; init; }

    public void Init() => SetGiftItemInfo(ProgressPack.Foremost);

    public override void SetGiftItemInfo(ProgressPack pack)
    {
        base.SetGiftItemInfo(pack);
        titleText.Outline = pack.Tone.Contour;
        if (!pack.IsUnlocked)
            ShowLocked(pack);
        foreach ((SlabButton tab, ProgressPack each) in giftBtns.Zip(ProgressPack.All))
            ShowTab(tab, each);
    }

    protected override void OnStart()
    {
        base.OnStart();
        foreach ((SlabButton tab, ProgressPack pack) in giftBtns.Zip(ProgressPack.All))
            tab.OnClick(() => SetGiftItemInfo(pack));
    }

    private void ShowTab(SlabButton tab, ProgressPack pack)
    {
        tab.Interactable = pack.IsUnlocked;
        tab.Tone = pack.Id == PayId ? Theme.Yellow : Theme.Blue;
        if (tab.Interactable)
            tab.Caption.Compose(pack.Chest, () => I18n.GetText(GiftManager.GetTitleName(pack.Id)));
        else
            tab.Caption.Compose("lock", () => WhatUnlocks(pack));
    }

    private void ShowLocked(ProgressPack pack)
    {
        quotaText.Active = true;
        quotaText.Compose(() => WhatUnlocks(pack));
    }

    private string? WhatUnlocks(ProgressPack pack) =>
        pack.OpensAt == null
            ? I18n.GetText(R.Strings.Gift_des_unlock)
            : I18n.GetFormattedText(R.Strings.Build_text_Unlock, Assets.GetMarivosLvInfos().Values.Last(pack.OpensAt).Level);
}
