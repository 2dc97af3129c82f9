/*
 * Shows a row of mission cards for one of two tabs, main or daily, while the scene is paused.
 * UpdatePanel asks MissionManager which tab to show, fills it through SetPanelInfo and starts the
 * opening animation, whose last step, Opened, unlocks the close button and plays the progress. A
 * click on a tab runs SetPanelInfo again, this time with its own shorter fan-out. The chosen tab
 * lives in the manager as missionItemType, which SetPanelInfo sets, ShowProgress reads and OnHide
 * clears.
 */
namespace Marivos;

public sealed class MissionUIExecutor() : DialogExecutor(EUILayer.center, typeof(MissionPanel))
{
    /// <summary>
    /// This way of closing goes through Invoke straight to ClosePanel, without the guide and
    /// animation checks that the close button makes.
    /// </summary>
    public void Close() => Invoke(MissionPanel.Close);

    public override bool Escape() => CloseUnlessGuided();
}

/// <summary>What there is to do and what it pays: a row of cards for the ship's story, and one for today.</summary>
public sealed class MissionPanel : ScenePausingPanel
{
    public const int RefreshMission = 0;
    public const int Close = 1;
    /// <summary>
    /// Seconds for both the fan-out and the fading in of the mask, so the two end together.
    /// </summary>
    public const float showAnimDua = 0.45f;

    private const float LeftPadding = 30;
    private const float Spacing = 36;

    /// <summary>
    /// A pool that only grows. _itemList holds the cards at its front that have a mission now; the
    /// rest stay hidden until a longer list needs them.
    /// </summary>
    private readonly List<MissionItem> _cards = [];
    private List<MissionItem> _itemList = [];

    public required Button closeBtn { get; init; }
    public required Button maskBtn { get; init; }
    public required SideTab mainMissionBtn { get; init; }
    public required SideTab dailyMissionBtn { get; init; }
    public required ScrollRect scrollView { get; init; }
    public required Line _horizontalLayout { get; init; }
    public required Func<MissionItem> missionItem { get; init; }
    public required GamePauseView pauseView { get; init; }
    public required DiamondBtn diamondBtn { get; init; }
    public required MoneyBtn moneyBtn { get; init; }
    public required Box Task_des_refresh { get; init; }
    public required Box mainNoMissionItem { get; init; }
    public required Button moreGameBtn { get; init; }
    public required Box dailyNoMissionItem { get; init; }

    /// <summary>For a player who has not had a daily mission yet.</summary>
    public required Box DailyComesLater { get; init; }

    /// <summary>The ship level that brings the first of them.</summary>
    public required Label DailyOpening { get; init; }

    /// <summary>For a player who has done the last of the ship's missions.</summary>
    public required Box Finale { get; init; }

    public override bool HidesMainScreen => true;

    private MissionManager Missions => field ??= Get<MissionManager>();

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        closeBtn.OnClick(OnCloseBtnClick);
        moreGameBtn.Interactable = Get<Calvex>().HasAdCard();
        moreGameBtn.OnClick(() => Get<Calvex>().ShowAdCard("", ""));
        mainMissionBtn.Clicked += () => SetPanelInfo(false, MissionItemType.Main);
        dailyMissionBtn.Clicked += () => SetPanelInfo(false, MissionItemType.Daily);
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        AudioManager.PlayOnce("Se_PopUp");
        PauseScene(force: true);
    }

    public override void UpdateText() => _itemList.ForEach(card => card.DescribeUI());

    public override void Invoke(int msgID, object?[] args)
    {
        if (msgID == Close)
            ClosePanel();
    }

    /// <summary>
    /// With isInit true the cards are filled but neither fanned out nor given their progress,
    /// because UpdatePanel starts its own opening and Opened plays the progress later.
    /// </summary>
    public void SetPanelInfo(bool isInit, MissionItemType itemType)
    {
        bool daily = (Missions.missionItemType = itemType) == MissionItemType.Daily;
        (daily ? dailyMissionBtn : mainMissionBtn).SetIsOnWithoutNotify(true);
        // A dot counts finished missions on the tab that is not open; the open tab gets 0, since
        // its cards are in view.
        mainMissionBtn.Dot.Count = daily ? Finished(MissionItemType.Main) : 0;
        dailyMissionBtn.Dot.Count = daily ? 0 : Finished(MissionItemType.Daily);
        List<MissionItemInfo> missions = Missions.GetMissionItems(itemType);
        // With 3 cards in the pool and 5 missions, two cards are made; with 3 cards and 2
        // missions, none is made and the loop below hides the third.
        while (_cards.Count < missions.Count)
        {
            _cards.Add(missionItem());
            _horizontalLayout.Add(_cards[^1]);
        }
        foreach ((int place, MissionItem card) in _cards.Index())
        {
            card.Active = place < missions.Count;
            // Orders run 0, -1, -2 and so on, so an earlier card lies over the later ones while
            // the fan is closed.
            card.SortingOrder = -place;
        }
        // The slice is a new list, so cards added to the pool later don't slip into it.
        _itemList = _cards[..missions.Count];
        foreach ((MissionItem card, MissionItemInfo mission) in _itemList.Zip(missions))
            card.Init(mission);
        scrollView.Active = missions.Count > 0;
        Task_des_refresh.Active = daily && missions.Count > 0;
        bool none = missions.Count == 0;
        bool earned = Get<MarivosSaveModel>().MissionSaveData.DailyCompleteIds.Count > 0;
        // At most one of the four empty notices shows. Finale must be set before the next line,
        // which reads it back; the two daily notices are told apart by whether a daily mission was
        // ever completed.
        Finale.Active = none && !daily && Missions.IsChainComplete;
        mainNoMissionItem.Active = none && !daily && !Finale.Active;
        dailyNoMissionItem.Active = none && daily && earned;
        DailyComesLater.Active = none && daily && !earned;
        DailyOpening.Compose(() =>
            $"<sprite name=icon/lock> {I18n.GetFormattedText(R.Strings.Build_text_Unlock, Missions.FirstDailyLevel)}"
        );
        // Momentum left from a swipe on the other tab would otherwise push the row away from its
        // start.
        scrollView.StopMovement();
        _horizontalLayout.X = 0;
        if (isInit)
            return;
        FanOut(_horizontalLayout.Animate(), 0.6f);
        ShowProgress();
    }

    /// <summary>A click beside a few cards meets what lies behind.</summary>
    protected override void OnUpdate(float deltaTime) => scrollView.CatchesTaps = scrollView.hScrollingNeeded;

    protected override void UpdatePanel()
    {
        base.UpdatePanel();
        // OnCloseBtnClick refuses to close until Opened sets this back to true.
        isTweenEnd = false;
        scrollView.horizontal = closeBtn.Active = !GuideRuns;
        pauseView.Init();
        dailyMissionBtn.Icon.Shows = Get<MarivosSaveModel>().GetLv() < Missions.FirstDailyLevel ? "lock" : "calendar";
        diamondBtn.Init(isClick: false);
        moneyBtn.Init(isClick: false);
        SetPanelInfo(true, Missions.PrioritizeDisplayItem());
        // This has to follow SetPanelInfo, which turns a tab on: during a guide only that tab
        // stays interactable.
        foreach (SideTab tab in (SideTab[])[mainMissionBtn, dailyMissionBtn])
        {
            tab.Interactable = tab.isOn || !GuideRuns;
            tab.CatchesTaps = !GuideRuns;
        }
        // An opening still running from an earlier call would otherwise move the same cards and
        // mask alongside the new one.
        this.StopAnimations();
        maskBtn.Alpha = 0;
        FanOut(Animate(), 0).Join(showAnimDua, maskBtn.Fading(0, CommonPopUpPanel.DimAlpha)).Then(Opened);
    }

    protected override void OnHide()
    {
        base.OnHide();
        Missions.missionItemType = MissionItemType.None;
        Missions.IsClaiming = false;
    }

    private int Finished(MissionItemType tab) =>
        Missions.GetMissionItems(tab).Count(mission => mission.ItemState == MissionItemState.Completed);

    /// <summary>The cards slide out from under each other like a hand of them.</summary>
    private Sequence FanOut(Sequence sequence, float from)
    {
        // Sets the starting layout at once, so the cards aren't seen at rest before the first step
        // of the animation.
        Spread(0);
        return sequence.Append(showAnimDua, Spread, Ease.OutBack);

        void Spread(float share)
        {
            // From 0.6 the left padding starts at -62 and the spacing at -74.4; from 0 they start
            // at -200 and -240. OutBack overshoots, so both briefly pass their resting values of
            // 30 and 36.
            float way = float.Lerp(from, 1, share);
            _horizontalLayout.Padding = _horizontalLayout.Padding with { Left = float.Lerp(-200, LeftPadding, way) };
            _horizontalLayout.Spacing = float.Lerp(-240, Spacing, way);
        }
    }

    private void Opened()
    {
        isTweenEnd = true;
        // The tutorial needs the button of a real card, so an empty list skips the step. It waits
        // for the end of the fan-out, when the card has reached its place.
        if (Get<TutorialManager>().CurMode() == TutMode.MissionReward && _itemList is [var first, ..])
            Get<TutorialManager>().MissionRewardStep4(first.ItemBtnRect());
        ShowProgress();
    }

    private void ShowProgress()
    {
        // Only cards in use are animated. The record that follows goes to the tab held in
        // missionItemType, so that must still name the one on show.
        _itemList.ForEach(card => card.PlayProgressAnim());
        Missions.RecordMissionLastProgress(Missions.missionItemType);
    }

    private void OnCloseBtnClick()
    {
        if (GuideRuns || !isTweenEnd)
            return;
        ClosePanel();
        Missions.GetMissionItems(MissionItemType.None);
    }
}
