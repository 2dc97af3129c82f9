/*
 * Draws the track of the pass card: the steps with their stars and gifts, and the bar along them.
 * PassCardStep.Show passes a level to its star and to the gift of each tier, which GiftBtnItem
 * looks up by tier and level. Nothing about a claim is stored here: Refresh reads it from
 * PassCardManager, both when a step is filled and after a gift is taken. ProgressBar works apart
 * from the steps, from the list of levels and the player's own.
 */
namespace Marivos;

/// <summary>One level of the pass card: its star, and below it a gift in each row.</summary>
public sealed class PassCardStep : Box
{
    public required lvLogoItem Star { get; init; }
    public required IReadOnlyDictionary<PassCardType, GiftBtnItem> GiftBtnItems { get; init; }

    public void Show(int level)
    {
        Star.SetLv(level);
        foreach ((PassCardType tier, GiftBtnItem gift) in GiftBtnItems)
            gift.Init(tier, level);
    }
}

public sealed class lvLogoItem : Box
{
    public required Box lvLogoLock { get; init; }
    public required Box lvUnlock { get; init; }
    public required Label textLv { get; init; }

    public void SetLv(int lv)
    {
        bool reached = Get<MarivosSaveModel>().GetLv() >= lv;
        lvUnlock.Active = reached;
        lvLogoLock.Active = !reached;
        textLv.Text = lv.ToString();
        textLv.Outline = reached ? Theme.Yellow.Contour : Theme.Grey.Contour;
    }
}

/// <summary>One gift of the pass card: locked, waiting or taken.</summary>
public sealed class GiftBtnItem : Box
{
    private const float TakenAlpha = 0.6f;

    private PassCardType _passCardType;

    public required SlabButton GiftBtn { get; init; }
    public required Icon GiftLogo { get; init; }
    public required Label GiftNum { get; init; }
    public required Box GetLogo { get; init; }
    public required Box GiftLock { get; init; }
    public required Box GiftNotice { get; init; }
    public required Tone RowTone { get; init; }

    public int Level { get; private set; }

    private static PassCardManager Pass => PassCardManager.I;

    public void Init(PassCardType passCardType, int level)
    {
        _passCardType = passCardType;
        Level = level;
        // A step is filled anew while scrolling, so the handler of its last use must go before
        // this one is added.
        GiftBtn.RemoveAllListeners();
        GiftBtn.OnClick(OnClickGiftBtn);
        Refresh();
    }

    public void Refresh()
    {
        PassCardGiftItemInfo? gift = Pass.GetItemConf(_passCardType, Level);
        // A tier without a gift at this level leaves an empty place in its row.
        Active = gift != null;
        if (gift == null)
            return;
        ShowGoods(PassCardManager.GoodsOf(gift));
        PassCardGetStateSaveData? claim = Pass.GetItemGetStateSaveData(_passCardType, Level);
        // Open needs both the tier and a claim that may be collected; a missing claim counts as
        // neither open nor taken.
        bool open = Pass.Owns(_passCardType) && claim is { isCanGet: true };
        bool taken = claim is { isGeted: true };
        GiftBtn.Tone = Get<MarivosSaveModel>().GetLv() < Level ? Theme.Grey : RowTone;
        // A locked gift still takes taps: OnUserGetGift decides about them, and a refusal changes
        // nothing here.
        GiftBtn.Interactable = !taken;
        GiftBtn.Glints = open && !taken;
        GiftNotice.Active = open && !taken;
        GiftLock.Active = !open;
        GetLogo.Active = taken;
        GiftLogo.Alpha = taken ? TakenAlpha : 1;
    }

    public void OnClickGiftBtn()
    {
        if (!Pass.OnUserGetGift(_passCardType, Level))
            return;
        var goods = (GoodsType)Pass.GetItemConf(_passCardType, Level)!.GoodsType;
        // This kind of goods is announced by a toast; the others fly to a counter.
        if (goods == GoodsType.DIYShin)
            Get<ToastUIExecutor>().Say(R.Strings.Gift_des_pass_reward);
        else
            Get<PassCardPanelUIExecutor>().ShowAnima(this, goods);
        Refresh();
    }

    private void ShowGoods(PackItem goods)
    {
        GiftLogo.Shows = goods.Icon;
        GiftNum.Text = goods.Type == GoodsType.DIYShin ? "x 1" : goods.Gain;
    }
}

/// <summary>The bar from the first star to the last, with the liner where the player stands.</summary>
public sealed class ProgressBar : Box
{
    public required Bar ProgressBarFill { get; init; }
    public required Box progressBarPoint { get; init; }

    /// <summary>Pales the rows from the liner on.</summary>
    public required Box maskPanelRt { get; init; }

    /// <summary>From one star to the next.</summary>
    public required float Step { get; init; }

    /// <summary>
    /// Needs steps in ascending order of level, as the count of levels reached serves as a
    /// position. With steps at 1, 3, 5 and 8 and a player at level 5, three are reached, so the
    /// liner stands at index 2: the bar is 2/3 full and the mask covers 3 - 2 + 1 = 2 steps. Below
    /// the first level the index is held at 0. At the last star the liner disappears and the mask
    /// still covers one step.
    /// </summary>
    public void SetPercent(IReadOnlyList<PassCardGiftItemInfo> steps, int level)
    {
        int lastStep = steps.Count - 1;
        int reached = Math.Max(0, steps.Count(step => step.Level <= level) - 1);
        Width = lastStep * Step;
        // The lower limit of 1 keeps a track with a single step from dividing zero by zero.
        ProgressBarFill.Part = reached / (float)Math.Max(1, lastStep);
        progressBarPoint.X = reached * Step;
        progressBarPoint.Active = reached < lastStep;
        maskPanelRt.Width = (lastStep - reached + 1) * Step;
    }
}
