/*
 * Shows what a voyage has earned and leads on to what follows it. Show fills the sheet and the
 * receipt from the same data, slides in and lets RunLines reveal the bill; when that ends, the
 * chart starts and the confirm button replaces fast forward. Confirming then either hands the
 * coins to the reward popup or, with no earnings, sends the diamonds off and calls Conclude on the
 * executor. The sheet and the receipt are two boxes of one panel, of which ShowBill keeps one
 * active.
 */
namespace Marivos;

public sealed class SettlementUIExecutor() : DialogExecutor(EUILayer.center, typeof(SettlementPanel))
{
    private GiftManager Gifts => field ??= Get<GiftManager>();

    /// <summary>The diamonds that the oil of the voyage has dropped fly into the piggy bank. False if there are none.</summary>
    public bool FillPiggyBank(Node from)
    {
        // The order matters: SaveStartSavingGiftData is called only when there is at least one
        // diamond, and if it returns false nothing flies either.
        if (Gifts.SavingGiftDiamond < 1 || !Gifts.SaveStartSavingGiftData())
            return false;
        Get<CoinAnimUIExecutor>().Fly(from.WorldPlace, Get<MainUIExecutor>().GetSavingDiamondBtn(), GoodsType.diamond);
        return true;
    }

    /// <summary>The player has seen what the voyage has brought: now a guide, or else the question for stars and then the piggy bank.</summary>
    public void Conclude()
    {
        TutorialManager guides = Get<TutorialManager>();
        guides.Setport();
        // Read after Setport, so that a guide begun there holds back both the piggy bank and the
        // question for stars.
        if (GuideRuns)
            return;
        AutoPopLayerManger.I.Insert2PopList(PresentPiggyBank);
        guides.Rate();
    }

    /// <summary>Once in a game.</summary>
    private PanelPopData? PresentPiggyBank()
    {
        Store store = Get<Store>();
        if (Gifts.IsPiggyBankSpent || store.HasKey(GiftManager.IsFirstShowSavingGiftPanel))
            return null;
        // The key is stored as soon as the panel is handed out, not when it is closed, so a later
        // call returns null.
        store[GiftManager.IsFirstShowSavingGiftPanel] = "true";
        return new PanelPopData(Get<SavingGiftExecutor>(), []);
    }
}

/// <summary>What a voyage has earned. It grants nothing: the coins were paid on the way.</summary>
public sealed class SettlementPanel : PortSheetPanel
{
    private const float RunSeconds = 1;
    private const float HurrySeconds = 0.2f;

    private Sequence? scrollViewTween;
    private int _total;
    /// <summary>
    /// The share of the bill revealed so far, from 0 to 1. It outlives a single sequence, so that a
    /// hurried run can go on from where the slow one was stopped.
    /// </summary>
    private float _run;

    public required Box settlementContent { get; init; }
    public required Box billContent { get; init; }

    /// <summary>The sums on the sheet, and the same on the receipt.</summary>
    public required BillItem BillItem { get; init; }
    public required BillItem Receipt { get; init; }
    public required BarChartView _barChartView { get; init; }
    public required Button confirmBtn { get; init; }
    public required Button billBtn { get; init; }
    public required Button billCloseBtn { get; init; }
    public required Button fastForwardBtn { get; init; }
    public required Box tutorialCon { get; init; }
    public required Button tutorialConBtn { get; init; }
    public required SettlementExplain historyExplain { get; init; }
    public required SettlementExplain detailExplain { get; init; }

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        confirmBtn.GoesOn = fastForwardBtn.GoesOn = tutorialConBtn.GoesOn = true;
        confirmBtn.OnClick(ConfirmBtnClick);
        billBtn.OnClick(ShowBillWindows);
        billCloseBtn.OnClick(ShowSettlementWindows);
        fastForwardBtn.OnClick(FastForwardClick);
        tutorialConBtn.OnClick(() =>
        {
            Get<TutorialManager>().SailSettle();
            tutorialCon.Active = false;
            // The tutorial's button takes the tap in place of the bill button, so a tap at that
            // spot is passed on by hand and opens the receipt.
            if (billBtn.Covers(Get<Pointer>().Place))
                ShowBillWindows();
        });
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        AudioManager.PlayOnce("se_SailEnd");
        Get<LevelUpdateUIExecutor>().Hide(destroy: true, hard: true);
        LockCamera();
        SettleDisplayData bill = Get<SettleManager>().GetDisplayData();
        _total = bill.TotalEarning;
        BillItem.InitTotalRecords(bill);
        Receipt.InitTotalRecords(bill);
        // The sheet slides in with its rows invisible and its total at 0. The receipt is not
        // revealed step by step and shows its full sums from the start.
        BillItem.Reveal(_run = 0);
        ShowBill(false);
        fastForwardBtn.Active = true;
        confirmBtn.Active = false;
        tutorialCon.Active = false;
        SlideIn(() =>
        {
            // Fast forward may have been tapped during the slide. It has then hidden its button
            // and started the quick run, which this slow one would replace.
            if (fastForwardBtn.Active)
                RunLines(RunSeconds);
        });
    }

    public void ShowBillWindows() => ShowBill(true);

    public void ShowSettlementWindows() => ShowBill(false);

    protected override void GoBack()
    {
        // Going back undoes the topmost thing first: it closes the receipt, then hurries the
        // lines, and only then confirms. While the tutorial is up it does nothing.
        if (billContent.Active)
            ShowSettlementWindows();
        else if (fastForwardBtn.Active)
            FastForwardClick();
        else if (!tutorialCon.Active)
            ConfirmBtnClick();
    }

    protected override void OnHide()
    {
        scrollViewTween?.Kill();
        // The arrival ends here and not in the confirm click, so it does so however the panel is
        // hidden, unless the game itself is ending.
        if (!GameEnds)
            Get<SailingManager>().EndArrival();
        base.OnHide();
    }

    private void ShowBill(bool show)
    {
        billContent.Active = show;
        settlementContent.Active = !show;
        if (show)
            billContent.Enter(Entrance.Pop);
    }

    private void FastForwardClick()
    {
        fastForwardBtn.Active = false;
        RunLines(HurrySeconds);
    }

    private void RunLines(float seconds)
    {
        // Starting from the share already reached avoids a jump back: tapped at 0.4, the bill runs
        // from 0.4 to 1 in 0.2 seconds. The old sequence is killed first, since both would write
        // _run.
        float from = _run;
        scrollViewTween?.Kill();
        scrollViewTween = Animate().Append(seconds, share => BillItem.Reveal(_run = float.Lerp(from, 1, share))).Then(EndScrollViewTween);
    }

    private void EndScrollViewTween()
    {
        // Sets the exact end state before the bars begin to grow, so that the chart follows the
        // bill.
        BillItem.Reveal(1);
        _barChartView.Init();
        fastForwardBtn.Active = false;
        confirmBtn.Active = true;
        confirmBtn.Enter(Entrance.Pop);
        if (Save.TutorialData.SailSettle)
            return;
        // The receipt can have been opened while the lines ran; the sheet must be back before its
        // explanations pop up.
        ShowBill(false);
        tutorialCon.Active = true;
        historyExplain.Init(R.Strings.Settlement_des_income);
        detailExplain.Init(R.Strings.Settlement_des_detailed);
    }

    private void ConfirmBtnClick()
    {
        // A further tap while the panel is leaving must not show the reward or send the diamonds a
        // second time.
        if (Leaves)
            return;
        Get<MainUIExecutor>().ResetShipIconPos();
        // With earnings the reward popup takes over, and neither FillPiggyBank nor Conclude is
        // called from here. Without them, both are this method's task.
        if (_total > 0)
        {
            Get<GetRewardUIExecutor>()
                .Show(new GetRewardInfo { Type = GetRewardPanelType.Settlement, RewardInfos = [new RewardInfo(GoodsType.coin, _total)] });
            SlideOut(ClosePanel);
            return;
        }
        var voyages = (SettlementUIExecutor)Executor;
        voyages.FillPiggyBank(confirmBtn);
        SlideOut(() =>
        {
            // The panel closes before Conclude, so that a guide or another panel does not start
            // beneath it.
            ClosePanel();
            voyages.Conclude();
        });
    }
}

/// <summary>A bubble that is as large as its text.</summary>
public sealed class SettlementExplain : Box
{
    public const float TextMaxWidth = 410;
    public const float ExplainMinHeight = 91;
    public const float TextLRPadding = 22;
    public const float TextTBPadding = 20;

    public required Label descrText { get; init; }

    public void Init(string textKey)
    {
        descrText.MaxWidth = TextMaxWidth;
        descrText.Key = textKey;
        // The width limit and the key are set first because the size is measured from the text. A
        // text of 300 by 40 gives 344 by 91, the minimum height; one 60 high gives 100.
        Extent = new Vector2(descrText.Width + 2 * TextLRPadding, MathF.Max(descrText.Height + 2 * TextTBPadding, ExplainMinHeight));
        this.Enter(Entrance.Pop);
    }
}
