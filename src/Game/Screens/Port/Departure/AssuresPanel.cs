namespace Marivos;

public enum OPENPATH
{
    NONE,
    ALLNOTENOUGHPANEL,
    MAINPANEL,
}

public sealed class AssuresUIExecutor() : DialogExecutor(EUILayer.center, typeof(AssuresPanel))
{
    public override bool Escape() => InvokeUnlessGuided(AssuresPanel.InvokeHidePanel);
}

/// <summary>The passenger list of the coming voyage. Setting sail from here is the one place where a voyage's oil is spent.</summary>
public sealed partial class AssuresPanel : PortSheetPanel
{
    public const int InvokeHidePanel = 0;
    public const int diamondAssures = 10;

    private OPENPATH _openpath;
    private bool isTutorial;
    private int oilNum;

    public required Func<AssuresItem> AssuresItem { get; init; }
    public required Button NoAssuresBtn { get; init; }
    public required Button startSailingBtn { get; init; }
    public required Button closeBtn { get; init; }
    public required Button desBtn { get; init; }
    public required Label peopleNumText { get; init; }
    public required Amount gasText { get; init; }
    public required Amount gasAnimaText { get; init; }
    public required Box NoContent { get; init; }
    public required Box BeContent { get; init; }
    public required ScrollRect ItemContent { get; init; }
    public required Label NoEarningsTipText { get; init; }
    public required Box newItemContentObj { get; init; }
    public required Box passItemContentObj { get; init; }
    public required Grid newItemContent { get; init; }
    public required Grid passItemContent { get; init; }

    /// <summary>Keeps all taps off while something enters or leaves.</summary>
    public required Box AssuresPanelMask { get; init; }
    public required FuelOilBtn fuelOilBtn { get; init; }
    public required AssuresDesItem DesView { get; init; }

    public override bool HidesMainScreen => true;

    private SolicitingManager Soliciting => field ??= Get<SolicitingManager>();
    private MainUIExecutor MainUI => field ??= Get<MainUIExecutor>();
    private ObjPool<AssuresItem> Cards => field ??= new ObjPool<AssuresItem>(AssuresItem);

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        NoAssuresBtn.OnClick(NoAssuresBtnOnClick);
        DiamondAssuresBtn.OnClick(() => AssuresBtnOnClick(byVideo: false));
        AdAssuresBtn.OnClick(() => AssuresBtnOnClick(byVideo: true));
        ConfirmBtn.OnClick(AcceptRecruits);
        startSailingBtn.OnClick(SetSail);
        startSailingBtn.WantsPause = true;
        closeBtn.OnClick(HidePanel);
        desBtn.OnClick(ShowDesView);
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        AudioManager.PlayOnce("Se_PopUp");
        _openpath = args is [OPENPATH path, ..] ? path : OPENPATH.NONE;
        PauseScene();
        isTutorial = GuideRuns;
        SlideIn(
            pause: 0.1f,
            completeCb: () =>
            {
                Get<TutorialManager>().RecruitStep3(NoAssuresBtn);
                TutConfirmVisitor();
            }
        );
    }

    public override void Invoke(int msgID, object?[] args)
    {
        if (msgID != InvokeHidePanel || isTutorial)
            return;
        if (DesView.Active)
            DesView.Active = false;
        else if (!Recruits.Active)
            HidePanel();
    }

    protected override void UpdatePanel()
    {
        base.UpdatePanel();
        Get<Pointer>().MultiTouch = AssuresPanelMask.Active = DesView.Active = gasAnimaText.Active = false;
        Recruits.Init(ShowDesView);
        ShowRecruitList(false);
        fuelOilBtn.Init(isShopPage: true, isClick: true);
        DiamondAssuresBtn.Price.Text = $"{diamondAssures}";
        DiamondAssuresBtn.Diamonds = diamondAssures;
        ShowVideoIcon(Save.TutorialData.Recruit);
        SetVisitorItem(Soliciting.GetNewSolicitingDisplay());
        ListenForVideos();
    }

    protected override void OnHide()
    {
        base.OnHide();
        if (GameEnds)
            return;
        SetObjPool();
        Get<SceneViewCtrl>().Pause(false, Executor.PanelName, resetLockId: true);
        MarivosManager.I.ForceResume();
        Get<Pointer>().MultiTouch = true;
        Track.ClearIncentiveListener();
    }

    private void SetVisitorItem(SolicitingDisplay display)
    {
        SolicitingDisplayType type = display.DisplayType;
        startSailingBtn.Active = type is SolicitingDisplayType.SolicitedNotFull or SolicitingDisplayType.Full;
        NoAssuresBtn.Active = !startSailingBtn.Active;
        NoContent.Active = type == SolicitingDisplayType.Empty;
        BeContent.Active = !NoContent.Active;
        NoEarningsTipText.Active = type != SolicitingDisplayType.SolicitedNotFull;
        NoEarningsTipText.Key = type == SolicitingDisplayType.Full ? R.Strings.Solicit_des_alreadyfull : R.Strings.Solicit_des_vacancy;
        peopleNumText.Text = $"{display.CurVisitorNum}/{display.TotalVisitorNum}";
        if (startSailingBtn.Active)
        {
            Get<SailingManager>().SetRandomEndPort();
            oilNum = Get<StaminaManager>().CaluSailCost(Save.SailingSaveData.EndPort);
            gasText.Text = gasAnimaText.Text = $"-{oilNum}";
        }
        SetObjPool();
        foreach ((int index, SolicitingVisitorInfo recruit) in display.Infos.Index())
            AddCard(newItemContent, recruit, index);
        foreach ((int index, SolicitingVisitorInfo guest) in display.StayInfos.Index())
            AddCard(passItemContent, guest, index).HideMark();
        newItemContentObj.Active = display.Infos.Count > 0;
        passItemContentObj.Active = display.StayInfos.Count > 0;
        ItemContent.content.Y = 0;
    }

    private AssuresItem AddCard(Grid grid, SolicitingVisitorInfo info, int index)
    {
        AssuresItem card = Cards.Pop();
        grid.Add(card);
        card.Active = true;
        card.Init(info, Assets, index, null);
        card.ShowMark();
        return card;
    }

    private void SetObjPool()
    {
        foreach (AssuresItem card in ItemContent.All<AssuresItem>())
        {
            card.Detach();
            Cards.Push(card);
        }
    }

    private void TutConfirmVisitor()
    {
        Get<TutorialManager>().ConfirmVisitor(startSailingBtn);
        Get<TutorialManager>().RecruitStep11(startSailingBtn);
    }

    private void ShowDesView() => DesView.Init(null, null, false);

    private void SetSail()
    {
        if (Leaves)
            return;
        if (Save.GetOil() < oilNum)
        {
            MainUI.ShowAllMainUI(false);
            Get<AllNotEnoughUIExecutor>().Show(GoodsType.Oil, oilNum - Save.GetOil());
            Get<AllNotEnoughUIExecutor>().TweenAction(() => MainUI.ShowAllMainUI(true));
            return;
        }
        Get<TutorialManager>().ConfirmVisitorStep2();
        Get<TutorialManager>().RecruitStep12();
        AssuresPanelMask.Active = gasAnimaText.Active = true;
        Animate().Append(showAnimDua, gasAnimaText.MovingY(gasAnimaText.Y + 200)).Then(() => gasAnimaText.Active = false);
        SlideOut(CastOff);
    }

    private void CastOff()
    {
        Get<SceneViewCtrl>().Pause(false, Executor.PanelName);
        MainUI.BeginSail();
        Track.AdjustEvent(AdjustTokens.Departure);
        if (_openpath == OPENPATH.ALLNOTENOUGHPANEL)
            Track.AdjustEvent(AdjustTokens.RefuelledDeparture);
        Track.ResUse(PropertyType.Oil, UsePropertyType.start, oilNum);
        Save.ReduceOil(oilNum);
        Save.StatisticalOilCost(oilNum);
        ClosePanel();
    }

    private void HidePanel()
    {
        if (Leaves)
            return;
        MainUI.SailingBtnHandTip(true);
        AssuresPanelMask.Active = true;
        SlideOut(() => Executor.Hide(destroy: false));
    }
}
