namespace Marivos;

/// <summary>
/// What opens by itself waits here for a moment when the player has the ship: one screen at a time, and the last one first. Guides come
/// before all of them. Neither a guide nor an arrival takes one away: it comes afterwards.
/// </summary>
public sealed class AutoPopLayerManger : Manager<AutoPopLayerManger>
{
    private readonly Stack<Func<PanelPopData?>> _autoOpenUIExecutors = [];

    /// <summary>The last one that has opened, until it closes.</summary>
    private UIExecutor? _opened;

    /// <summary>The next screen comes in this frame. The free moment before it belongs to nobody else.</summary>
    public bool IsAboutToOpen => _autoOpenUIExecutors.Count > 0 && Main.PlayerHasShip && Guides.CurMode() == TutMode.None;

    /// <summary>
    /// An arrival clears the window, so it waits for what the player has not asked for and has hardly seen, and for earnings that come
    /// after an open screen; but not for the offer of more steam, which is of no use in port.
    /// </summary>
    public bool HoldsArrival =>
        IsAboutToOpen
        || _opened is { IsShowing: true } and not BuySpeedUpUIExecutor
        || Get<UISystem>().IsWaiting(Get<OfflineRewardUIExecutor>());

    private TutorialManager Guides => field ??= Get<TutorialManager>();
    private MainUIExecutor Main => field ??= Get<MainUIExecutor>();

    public void Insert2PopList(PanelPopData tempPopData) => Insert2PopList(() => tempPopData);

    /// <param name="choose">Asked when its turn comes. None: there is nothing to show any longer.</param>
    public void Insert2PopList(Func<PanelPopData?> choose) => _autoOpenUIExecutors.Push(choose);

    public void Clear() => _autoOpenUIExecutors.Clear();

    /// <summary>The entry leaves before its screen opens, since that may queue something in its turn.</summary>
    public void PopNextUIExecutor()
    {
        while (_autoOpenUIExecutors.TryPop(out Func<PanelPopData?>? choose))
        {
            if (choose() is not { } next)
                continue;
            _opened = next.Executor;
            next.Executor.Show(next.Args ?? []);
            return;
        }
    }

    /// <summary>The greeting that pays, if any is due, comes before all others.</summary>
    public void ReSetShowList()
    {
        if (Get<SailingManager>().HaveOfflineRevenue)
            Insert2PopList(new PanelPopData(Get<OfflineRewardUIExecutor>(), []));
        else if (Get<SignDayManager>() is { IsNeedAutoPopUI: true } log && log.IsArriveLimitLv())
            Insert2PopList(new PanelPopData(Get<SignDayPanelExecutor>(), []));
        else if (Get<RewardWheelManager>() is { IsNeedAutoPopUI: true } wheel && wheel.IsArriveLimitLv())
            Insert2PopList(new PanelPopData(Get<RewardWheelPanelUIExecutor>(), []));
    }

    /// <summary>An arrival that was cut short goes on first.</summary>
    public void OnEnterOrFocusGameAutoPop()
    {
        if (Guides.CurMode() != TutMode.None)
            return;
        Get<UISystem>().HidePanelByType(EUILayer.top, destroy: true, hard: true, forceClose: true);
        ReSetShowList();
        if (!Get<SailingManager>().OwesArrival)
            PopNextUIExecutor();
    }

    public override void OnUpdate(float deltaTime)
    {
        if (_opened is { IsShowing: false })
            _opened = null;
        if (IsAboutToOpen)
            PopNextUIExecutor();
    }
}
