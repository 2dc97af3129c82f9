/*
 * Brings the player to an event from a banner or a sight. FocusEvent pauses the ship, turns the
 * camera to the sight and opens its screen. FocusEventVisitor passes a tap on to a passing prop,
 * or changes to the passenger's floor, blocks input and moves the camera to them. Its local Arrive
 * then lifts the block and opens whatever suits the state of the event.
 */
using static Marivos.EventControlGroup;

namespace Marivos;

// Taking the player to an event.
public sealed partial class EventManager
{
    /// <summary>A camera that is called away never arrives, and the player's hands must not stay tied.</summary>
    private const float LongestFocus = 3;

    /// <summary>To the sight, with the camera in hand.</summary>
    public void FocusEvent()
    {
        SailingEventType type = Record.EventType;
        if (!type.IsSight)
            return;
        ShowRainbowEvent(type);
        Get<SpecialSceneryExecutor>().Show(type);
    }

    public void ShowRainbowEvent(SailingEventType sailingEventType)
    {
        Ship.Pause(sailingEventType.ToString());
        ShipAndWharfManager.I.Event_SetCamera(sailingEventType);
    }

    /// <summary>A tap on a banner.</summary>
    public void FocusEventVisitor(EventControlGroup controlGroup, SailingEventType sailingEventType)
    {
        // Props have no passenger to focus on, so the tap goes to the prop itself, and only while
        // the sailing group is still listed.
        if (controlGroup == SailingEvent && sailingEventType.IsProp)
        {
            FloorManager.ChangeOutside(true);
            MarivosShipCtrl ship = ShipAndWharfManager.I.ShipCtrl;
            if (_sailingEventTypes.ContainsKey(SailingEvent))
                (sailingEventType.IsFlotsam ? ship.EventContainer : (PassingProp?)ship.EventHelicopter)?.BtnClick(sailingEventType);
            return;
        }
        if (CarrierOf(controlGroup) is not { } visitor)
            return;
        EmptyUIExecutor blocker = Get<EmptyUIExecutor>();
        blocker.Show();
        if (controlGroup == FindTreasure)
            Get<TutorialManager>().FindGoods3();
        FloorManager.ChangeFloor(visitor.Data.Floor, true);
        // Runs against the camera: whichever is done first calls Arrive. If these 3 seconds win,
        // the focus is cancelled before Arrive; if the camera wins, Arrive kills the wait so that
        // it can't fire later.
        Sequence patience = Get<LifetimeQuarnUtility>().Animate().Interval(LongestFocus);
        patience.Then(() =>
        {
            Ship.SceneViewCtrl.CancelFocus();
            Arrive();
        });
        Ship.SceneViewCtrl.EventFocus(visitor.WorldPlace, Arrive);

        void Arrive()
        {
            patience.Kill();
            // Lifted before the check below, so that input comes back even if the event has gone.
            blocker.Hide(destroy: true, hard: true);
            // The event may have ended or passed to somebody else while the camera moved; then
            // nothing opens.
            if (CarrierOf(controlGroup) != visitor)
                return;
            // An event already acted on shows its running state again. An untouched one is handled
            // like a tap on the sign over the passenger.
            if (controlGroup == FindTreasure && _searches.IsActedOn)
                RemindOfSearch();
            else if (controlGroup == SailingEvent && _sights.IsActedOn)
                visitor.NewSceneryViewClick();
            else
                visitor.EventTipBtnClick();
        }
    }

    /// <summary>Shows once more what the running search is for.</summary>
    public void RemindOfSearch()
    {
        // A treasure hunt has a panel of its own that needs no passenger. Other searches are shown
        // with their passenger, and without one nothing opens.
        if (Record.TreasureEventType == SailingEventType.Treasure)
            Get<OpenTreasurePanelExecutor>().Show(true, ShowFindGoodsType.ShowTip);
        else if (FindGoodsVisitor != null)
            Get<FindGoodsExecutor>().Show(FindGoodsVisitor, Record.TreasureEventType, true, ShowFindGoodsType.ShowTip);
    }

    /// <summary>
    /// Null if the group has no passenger at the moment, as well as for a kind without a group.
    /// </summary>
    private Visitor? CarrierOf(EventControlGroup kind) => Array.Find(_groups, group => group.Kind == kind)?.Visitor;
}
