using static Marivos.EventControlGroup;

namespace Marivos;

// How events end. A banner is told to leave before its group is dropped: afterwards it would vanish without its slide.
public sealed partial class EventManager
{
    public void CloseCurEventBegin() => Begin = false;

    public void CloseTreasureBegin() => FindGoodsBegin = false;

    public void CloseTipBegin() => TipBegin = false;

    public void CloseCurEvent()
    {
        if (SceneryVisitor is { } visitor)
        {
            SceneryVisitor = null;
            visitor.DropEvent();
            visitor.Tell(VisitorFSMMsg.CancelSceneryCD);
        }
        if (Record.EventType == SailingEventType.None)
            return;
        ShowSailingEventBtn(false);
        ShipAndWharfManager.I.HideEventPrefab();
        ShipAndWharfManager.I.HideNewEventPrefab();
        Drop(SailingEvent, Record.EventType, ref _SceneryEventOperation);
        IsDisplaySceneryEvent = IsDistributeVisitor = IsFlotsamEventCD = false;
        Record.Clear(false);
        SetTarTime();
        SaveData();
    }

    public void CloseTreasureEvent()
    {
        if (FindGoodsVisitor is not { } visitor)
            return;
        Action? carryOn = visitor.HasMovedOn ? null : TreasureEventAction;
        FindGoodsVisitor = null;
        TreasureEventAction = null;
        IsTreasureCD = false;
        visitor.DropEvent();
        Ship.MarivosBody.HideTreasure();
        ShowFindGoodsEventBtn(false);
        Drop(FindTreasure, Record.TreasureEventType, ref _treasureHadOperation);
        Record.TreasureEventType = SailingEventType.None;
        SetTreasureTarTime();
        carryOn?.Invoke();
    }

    /// <summary>The diner begins to eat, whether the tip was taken or not.</summary>
    public void CloseVisitorTipEvent()
    {
        if (_tipVisitor is not { } visitor)
            return;
        Action? carryOn = visitor.HasMovedOn ? null : _tipAction;
        _tipVisitor = null;
        _tipAction = null;
        visitor.DropEvent();
        ShowTipEventBtn(false);
        Drop(TipEvent, Record.TipEventType, ref _VisitorTipEventOperation);
        Record.TipEventType = SailingEventType.None;
        SetVisitorTipTarTime();
        carryOn?.Invoke();
    }

    public void EndEvent()
    {
        Begin = FindGoodsBegin = TipBegin = false;
        CloseCurEvent();
        CloseTreasureEvent();
        CloseVisitorTipEvent();
        _sailingEventTypes.Clear();
        ShipAndWharfManager.I.HideEventPrefab();
        SaveData();
    }

    /// <summary>A room that is rebuilt sends its guests away, and a cabin changes hands: an event ends with its passenger's wait.</summary>
    private void CloseAbandonedEvents()
    {
        if (SceneryVisitor is { HasMovedOn: true })
            CloseCurEvent();
        if (FindGoodsVisitor is { HasMovedOn: true })
            CloseTreasureEvent();
        if (_tipVisitor is { HasMovedOn: true })
            CloseVisitorTipEvent();
    }

    private void Drop(EventControlGroup group, SailingEventType type, ref bool actedOn)
    {
        RemoveEventControlGrops(group);
        if (!actedOn && Assets.GetEventControlDetail(type) is { } row)
            Get<TrackManager>().SpecialEventAuto(row.Id);
        actedOn = false;
    }
}
