namespace Marivos;

/// <summary>
/// Screens that open by themselves wait here for each other; whichever closes asks for the next. The last one comes first.
/// </summary>
public sealed class AutoPopLayerManger : Manager<AutoPopLayerManger>
{
    private readonly Stack<PanelPopData> _autoOpenUIExecutors = [];

    public void Insert2PopList(PanelPopData tempPopData) => _autoOpenUIExecutors.Push(tempPopData);

    public void Clear() => _autoOpenUIExecutors.Clear();

    /// <summary>The entry leaves before its screen opens, since that may queue or clear in its turn.</summary>
    public void PopNextUIExecutor()
    {
        if (_autoOpenUIExecutors.TryPop(out PanelPopData next))
            next.Executor.Show(next.Args ?? []);
    }

    /// <summary>
    /// Two feasts in a row are enough: what else waits comes when the player has had the ship again, and is back from something there.
    /// </summary>
    /// <param name="opens">Comes before all others, unless it finds that there is nothing to show.</param>
    public async void PopAfterAPause(Func<bool>? opens)
    {
        PanelPopData[] waiting = [.. _autoOpenUIExecutors];
        Clear();
        if (waiting is [] && opens == null)
            return;
        await OnTheShip(true);
        await OnTheShip(false);
        await OnTheShip(true);
        foreach (PanelPopData screen in waiting.Reverse())
            Insert2PopList(screen);
        if (opens?.Invoke() != true)
            PopNextUIExecutor();
    }

    /// <summary>Leaves only the greetings: one that pays, if any is due, and after it the liveries on offer.</summary>
    public void ReSetShowList()
    {
        Clear();
        if (Get<MarivosSaveModel>().GetLv() >= MarivosSkinManager.FromLevel)
            Get<TutorialManager>().QueueSkinMergeShop();
        if (Get<SailingManager>().HaveOfflineRevenue)
            Insert2PopList(new PanelPopData(Get<OfflineRewardUIExecutor>(), []));
        else if (Get<SignDayManager>() is { IsNeedAutoPopUI: true } log && log.IsArriveLimitLv())
            Insert2PopList(new PanelPopData(Get<SignDayPanelExecutor>(), [true]));
        else if (Get<RewardWheelManager>() is { IsNeedAutoPopUI: true } wheel && wheel.IsArriveLimitLv())
            Insert2PopList(new PanelPopData(Get<RewardWheelPanelUIExecutor>(), [true]));
    }

    public void OnEnterOrFocusGameAutoPop()
    {
        if (Get<TutorialManager>().CurMode() != TutMode.None)
            return;
        Get<UISystem>().HidePanelByType(EUILayer.top, destroy: true, hard: true, forceClose: true);
        ReSetShowList();
        PopNextUIExecutor();
    }

    private Task OnTheShip(bool there)
    {
        var ship = Get<MainUIExecutor>();
        return Get<MainThread>().Until(() => (ship.IsAtRest && Get<UISystem>().IsClear) == there, ship.GetPanel());
    }
}
