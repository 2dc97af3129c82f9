/*
 * Carries an event at sea from the sign over a passenger to the screen that handles it.
 * ShowEventTip stores the event, its action and where the passenger waits, and CallPlayer raises
 * the sign a frame later. A tap ends in EventTipBtnClick, which picks the manager call and the
 * screen by type. A sight has a second stage: until PlaySceneryEventCD has run,
 * NewSceneryViewClick answers with a toast only. DropEvent clears the type, which also stops a
 * sign that is still due.
 */
namespace Marivos;

// A passenger who has seen a sight, lost something or wants to tip.
public sealed partial class Visitor
{
    private EventSigns? _eventSigns;
    private SailingEventType _sailingEventType;
    private Action? _visitorTipAction;
    /// <summary>
    /// Machine and state name as they stood at the last ShowEventTip. HasMovedOn compares both, so
    /// a new state within the same machine counts as moving on too.
    /// </summary>
    private (FSMSystem? Machine, string? State) _waitsIn;

    public required Func<EventSigns> MakeEventSigns { private get; init; }

    /// <summary>The ship is still on its way to the sight.</summary>
    public bool IsFirstScenery { get; private set; } = true;

    /// <summary>No longer waits where the event began.</summary>
    public bool HasMovedOn => _waitsIn.Machine != Fsm || _waitsIn.State != Fsm?.CurStateName;

    public FindGoodsCDView FindGoodsCdView => EventSigns.Search;
    public NewSceneryCDView NewSceneryCDView => EventSigns.Detour;

    private EventSigns EventSigns
    {
        get
        {
            if (_eventSigns != null)
                return _eventSigns;
            // Built on first use and hung beside manualCon, not under it, so hiding the buttons
            // leaves these signs alone. manualCon must already have a parent.
            manualCon.Parent!.Add(_eventSigns = MakeEventSigns());
            _eventSigns.eventTipBtn.Init(EventTipBtnClick);
            _eventSigns.DetourClicked = NewSceneryViewClick;
            return _eventSigns;
        }
    }

    public void ShowEventTip(SailingEventType sailingEventType, Action? aciton, bool isShowTip, string titleId)
    {
        _sailingEventType = sailingEventType;
        _visitorTipAction = aciton;
        _waitsIn = (Fsm, Fsm?.CurStateName);
        IsFirstScenery = true;
        orderBox.Active = false;
        if (isShowTip)
            CallPlayer(sailingEventType, titleId);
    }

    public void HideEventTip() => _eventSigns?.Tip.PopOut(0);

    /// <summary>Takes down every sign of the event.</summary>
    public void DropEvent()
    {
        _sailingEventType = SailingEventType.None;
        _visitorTipAction = null;
        // Asks the field, because the property would build the signs just to hide them.
        _eventSigns?.Hide();
    }

    public void EventTipBtnClick()
    {
        EventManager events = Get<EventManager>();
        SailingEventType type = _sailingEventType;
        if (type.IsSight)
        {
            events.SceneryEventOperation();
            Get<NewSpecialSceneryExecutor>().Show(this, type);
            HideEventTip();
        }
        else if (type.IsTip)
        {
            events.VisitorTipEventOperation();
            Get<VisitorTipEventExecutor>().Show(this, type, _visitorTipAction);
        }
        else if (type.IsLostThing)
        {
            events.TreasureHadOperation();
            Get<FindGoodsExecutor>().Show(this, type, true);
        }
        else if (type == SailingEventType.Treasure)
        {
            events.TreasureHadOperation();
            Get<OpenTreasurePanelExecutor>().Show(true);
        }
    }

    /// <summary>The sight is reached: for a while a picture can be taken.</summary>
    public void PlaySceneryEventCD()
    {
        int id = Assets.GetEventControlDetail(_sailingEventType)!.Id;
        IsFirstScenery = false;
        NewSceneryCDView.Init(_sailingEventType, true);
        Get<MainUIExecutor>().ShowEventBtn(EventControlGroup.SailingEvent, true, firstSailingEvent: true);
        NewSceneryCDView.SetCD(
            () =>
            {
                // The id was read at the start, so the event reported here is the one that began
                // then, even if _sailingEventType has changed since.
                Get<EventManager>().CloseCurEvent();
                Get<TrackManager>().SpecialEventIncomplete(id);
            },
            false
        );
    }

    public void NewSceneryViewClick()
    {
        if (IsFirstScenery)
        {
            Get<ToastUIExecutor>().Say("Event_des_destination");
            return;
        }
        NewSceneryCDView.HideView();
        Get<NewSceneryTwoExecutor>().Show(this, _sailingEventType);
    }

    /// <summary>From the next frame on: with all that decides about the event, its first sign would make this one slow.</summary>
    private async void CallPlayer(SailingEventType type, string titleId)
    {
        await this.NextFrame();
        // During that frame DropEvent or a different event may have changed the type, and then
        // this sign is no longer wanted.
        if (_sailingEventType != type)
            return;
        HideExpressionAnim();
        EventSigns.eventTipBtn.Icon.Shows = type.Icon;
        EventSigns.eventTipBtn.Amount.Compose(null, () => I18n.GetText(titleId));
        EventSigns.Tip.PopIn();
    }
}
