/*
 * Ends the events of the three groups, singly, before a port or all at once. The Begin methods
 * only shut a group to new events, while the Close methods end the one under way: they hide its
 * signs, pass it to Drop, clear its type in the record and set the time for the next.
 * CloseDueEvents goes through the group, which leaves an event alone while its own count-down
 * runs.
 */
namespace Marivos;

// How events end. A banner is told to leave before its group is dropped: afterwards it would vanish without its slide.
public sealed partial class EventManager
{
    public void CloseCurEventBegin() => _sights.IsOpen = false;

    public void CloseTreasureBegin() => _searches.IsOpen = false;

    public void CloseTipBegin() => _tips.IsOpen = false;

    /// <summary>The port is near: each group closes in its time.</summary>
    public void CloseDueEvents()
    {
        SailingManager sailing = Get<SailingManager>();
        foreach (EventGroup group in _groups)
            if (sailing.IsClosingTime(group.Kind))
                group.CloseBeforePort();
    }

    public void CloseCurEvent()
    {
        // Comes before the check for a recorded event, so the passenger is let go even if the
        // record holds none.
        if (SceneryVisitor is { } visitor)
        {
            _sights.Visitor = null;
            visitor.DropEvent();
            visitor.Tell(VisitorFSMMsg.CancelSceneryCD);
        }
        if (Record.EventType == SailingEventType.None)
            return;
        ShowSailingEventBtn(false);
        ShipAndWharfManager.I.HideEventPrefab();
        ShipAndWharfManager.I.HideNewEventPrefab();
        // Needs the event's type, so it must run before the record is cleared.
        Drop(_sights, Record.EventType);
        IsDisplaySceneryEvent = IsDistributeVisitor = IsFlotsamEventCD = false;
        Record.Clear(false);
        SetTarTime();
        SaveData();
    }

    public void CloseTreasureEvent()
    {
        // Release says no if the group has no passenger, so a second call changes nothing and the
        // next event's time isn't set again.
        if (!_searches.Release(out Action? carryOn))
            return;
        Ship.MarivosBody.HideTreasure();
        ShowFindGoodsEventBtn(false);
        Drop(_searches, Record.TreasureEventType);
        Record.TreasureEventType = SailingEventType.None;
        SetTreasureTarTime();
        // Last, so that the passenger carries on only when the group and the record are free of
        // the event. It is null for somebody who has moved on.
        carryOn?.Invoke();
    }

    /// <summary>The diner begins to eat, whether the tip was taken or not.</summary>
    public void CloseVisitorTipEvent()
    {
        if (!_tips.Release(out Action? carryOn))
            return;
        ShowTipEventBtn(false);
        Drop(_tips, Record.TipEventType);
        Record.TipEventType = SailingEventType.None;
        SetVisitorTipTarTime();
        carryOn?.Invoke();
    }

    /// <summary>
    /// Shuts all three groups first, then ends what runs in them. The prefab is hidden and the data
    /// saved here as well, because CloseCurEvent returns early when no event is recorded.
    /// </summary>
    public void EndEvent()
    {
        CloseCurEventBegin();
        CloseTreasureBegin();
        CloseTipBegin();
        CloseCurEvent();
        CloseTreasureEvent();
        CloseVisitorTipEvent();
        _sailingEventTypes.Clear();
        ShipAndWharfManager.I.HideEventPrefab();
        SaveData();
    }

    private void Drop(EventGroup group, SailingEventType type)
    {
        RemoveEventControlGrops(group.Kind);
        // An event that the player never touched is tracked as ended by itself, provided its type
        // has a row. The mark is then reset for the group's next event.
        if (!group.IsActedOn && Assets.GetEventControlDetail(type) is { } row)
            Get<TrackManager>().SpecialEventAuto(row.Id);
        group.IsActedOn = false;
    }
}
