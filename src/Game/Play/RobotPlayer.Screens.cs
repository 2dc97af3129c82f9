/*
 * Finds the panel in front and picks the tap that answers it. Act passes what FrontPanel finds to
 * Answer, and waits half a second if that returns false. A mission spans several rounds:
 * ChooseMission sets _errand and taps an item, RunErrand tries the main button of the screen that
 * follows, and RunTheShip clears the flag.
 */
namespace Marivos;

// What it does with each screen. One that it doesn't know gets the back key.
public sealed partial class RobotPlayer
{
    private static readonly EUILayer[] FrontToBack = [.. Enum.GetValues<EUILayer>().Reverse()];

    /// <summary>A mission has led it here, and it has not yet tried the screen's main button.</summary>
    private bool _errand;
    /// <summary>
    /// Grows with each errand and is taken modulo the list's length, so three open missions get
    /// their turns as 0, 1, 2, 0.
    /// </summary>
    private int _errands;

    private static bool IsDone(MissionItemInfo mission) => mission.ItemState == MissionItemState.Completed;

    /// <summary>
    /// Children are searched from last to first within a layer. The excluded panels are passed over
    /// so that the one beneath them gets the answer.
    /// </summary>
    private UIPanel? FrontPanel() => FrontToBack
        .SelectMany(layer => _robot.Get<Stage>().Canvas[layer].Children.Reverse().OfType<UIPanel>())
        .FirstOrDefault(panel => panel is { Shown: true } and not (ToastPanel or CoinAnimPanel or ClickedWavePanel or TutorialPanel));

    /// <summary>
    /// The named panels come before the errand arm, so an errand does not change how they are
    /// answered.
    /// </summary>
    private bool Answer(UIPanel panel) => panel switch
    {
        GetRewardPanel reward => TapAny(reward.GetRewardBtn, reward.bgImg),
        FeastPanel feast => TapAny(feast.bgImg),
        OfflineRewardPanel away => TapAny(away.receiveBtn, away.closeBtn),
        MissionPanel missions => ChooseMission(missions),
        AssuresPanel list => TapAny(list.DesView.closeBtn, list.startSailingBtn, list.ConfirmBtn, list.NoAssuresBtn),
        PortPanel chart => TapAny([chart.ShowPortItemBtn, .. chart.All<PortItem>().Select(port => port.SetBtn), chart.switchBtn]),
        SettlementPanel bill => Settle(bill),
        EmployeeAutomationPanel automation => TapNamed(automation, "receiveBtn") || GoBack(),
        EventPopup news => TapNamed(news, "TakeBtn", "NoProblemBtn", "goBtn") || GoBack(),
        _ when _errand => RunErrand(panel),
        _ => GoBack(),
    };

    /// <summary>
    /// Stops at the first tap that succeeds, so the arguments stand in order of preference.
    /// </summary>
    private bool TapAny(params Box?[] buttons) => buttons.Any(_robot.TryTap);

    /// <summary>
    /// Here the panel's own order of buttons decides, not the order of the names.
    /// </summary>
    private bool TapNamed(UIPanel panel, params string[] names) =>
        TapAny([.. panel.All<Button>().Where(button => names.Contains(button.Name))]);

    private bool ChooseMission(MissionPanel panel)
    {
        _robot.Run(0.5f);
        List<MissionItem> items = panel.All<MissionItem>().FindAll(item => _robot.Reach(item.ItemBtn) != null);
        if (items.Find(item => IsDone(item.Info)) is { } done)
        {
            Note($"mission {done.Info.MissionConfig.Id}");
            return TapAny(done.ItemBtn);
        }
        items.RemoveAll(item => item.Info.ItemState != MissionItemState.NotStarted);
        // An errand still open on this list means that it is back without having tried a main
        // button. Leaving keeps it from picking missions here over and over.
        if (_errand || items is [])
            return GoBack();
        _errand = true;
        return TapAny(items[_errands++ % items.Count].ItemBtn);
    }

    private bool RunErrand(UIPanel panel)
    {
        _robot.Run(1);
        // If another panel has come up during the wait, the errand stays open for that one.
        if (FrontPanel() != panel)
            return true;
        // Cleared before the tap, so if the panel stays, the next round goes back.
        _errand = false;
        return TapNamed(panel, "buildingBtn", "lockBtn", "upgradeBtn", "SignBtn", "DrawBtn");
    }

    private bool Settle(SettlementPanel bill)
    {
        // Rounds in which confirmBtn is out of reach leave no line in the diary.
        if (_robot.Reach(bill.confirmBtn) != null)
            Note($"settlement {Save.SailingSaveData.CompleteSailCount}");
        return TapAny(bill.tutorialConBtn, bill.confirmBtn, bill.fastForwardBtn);
    }

    private bool GoBack()
    {
        _robot.Escape();
        return true;
    }
}
