/*
 * Takes a crate, container, helicopter or balloon through one visit beside the ship. Init runs the
 * visit as one animation: five seconds from startPoint to centerPoint, then Offer, then a
 * countdown as long as the event's Duration, then Leave, which moves it to endPoint and closes the
 * event. A tap on the marker or on the thing goes through Tapped to the subclass's BtnClick, but
 * only while isClick holds, and both subclasses clear that flag once they have called Show.
 */
namespace Marivos;

/// <summary>Something that comes up beside the ship, stays for a while under a marker, and moves on.</summary>
public abstract class PassingProp : Node
{
    public const float WaySeconds = 5;

    private SailingEventType _type;

    /// <summary>What travels: one look for each type, and the marker.</summary>
    public required Node Body { get; init; }

    /// <summary>Each look, and how high the marker stands over it.</summary>
    public required IReadOnlyDictionary<SailingEventType, (Node Look, float Height)> Looks { get; init; }
    public required Node TagTips2D { get; init; }
    public required WideMarker Marker { get; init; }

    /// <summary>Over the thing itself, which may be tapped like its marker.</summary>
    public required ScaleButton2D Handle { get; init; }
    public required Vector2 startPoint { get; init; }
    public required Vector2 centerPoint { get; init; }
    public required Vector2 endPoint { get; init; }

    /// <summary>It is on offer, and a tap counts.</summary>
    public bool isClick { get; protected set; }

    protected EventManager Events => field ??= Get<EventManager>();

    public void Init(SailingEventType sailingEventType)
    {
        // A countdown still running from an earlier visit would otherwise end in Leave and close
        // the new event.
        this.StopAnimations();
        _type = sailingEventType;
        isClick = false;
        Body.Place = startPoint;
        TagTips2D.Active = false;
        foreach ((SailingEventType type, (Node look, _)) in Looks)
            look.Active = type == _type;
        TagTips2D.Y = Looks[_type].Height;
        Marker.Icon.Shows = _type.Icon;
        Marker.Bar.Part = 1;
        Marker.Init(Tapped);
        Handle.Init(Tapped);
        float duration = Get<AssetsManager>().GetEventControlDetail(_type)!.Duration;
        var clock = new EventClock(EventControlGroup.SailingEvent, Marker);
        Animate(MarivosManager.ANIMKEY)
            .Append(WaySeconds, Body.Moving(startPoint, centerPoint), Ease.Linear)
            .Call(() =>
            {
                Offer();
                clock.Show(duration, 0);
            })
            .Append(0.3f, TagTips2D.Scaling(0.3f, 1), Ease.OutBack)
            .Append(
                duration,
                share =>
                {
                    // The share runs from 0 to 1: with a duration of 40 and a share of 0.25 the
                    // bar stands at 0.75 and the clock is given 30 seconds.
                    Marker.Bar.Part = 1 - share;
                    clock.Show(duration * (1 - share), share);
                },
                Ease.Linear
            )
            .Then(() => Leave(null));
    }

    public abstract void BtnClick(SailingEventType sailingEventType);

    public virtual void SetCDView(bool isShow) => TagTips2D.Active = isShow;

    /// <summary>
    /// Stops the countdown first, so that a visit ended early does not leave a second time. The
    /// event stays open until the way to endPoint is done; gone runs just before it closes.
    /// </summary>
    protected void Leave(Action? gone)
    {
        this.StopAnimations();
        TagTips2D.Active = isClick = false;
        Events.ShowSailingEventBtn(false);
        Animate(MarivosManager.ANIMKEY)
            .Append(WaySeconds, Body.Moving(endPoint), Ease.Linear)
            .Then(() =>
            {
                gone?.Invoke();
                Events.CloseCurEvent();
            });
    }

    private void Offer()
    {
        TagTips2D.Active = true;
        TagTips2D.Scale = 0.3f;
        isClick = true;
        // Adds only to an empty group: when TriggerEvent has entered the type before, that entry
        // stays.
        Events.AddEventContorlGrops(EventControlGroup.SailingEvent, _type);
        Events.IsFlotsamEventCD = true;
        Events.ShowSailingEventBtn(true);
    }

    private void Tapped()
    {
        if (isClick)
            BtnClick(_type);
    }
}

/// <summary>A crate or a container adrift.</summary>
public sealed class Event_Container : PassingProp
{
    public override void BtnClick(SailingEventType sailingEventType)
    {
        Events.SceneryEventOperation();
        Events.ShowSailingEventBtn(false);
        Get<FlotsamEventExecutor>().Show(sailingEventType);
        isClick = false;
    }

    /// <summary>
    /// After a tap the marker is neither shown again nor hidden from here, because BtnClick has
    /// cleared isClick.
    /// </summary>
    public override void SetCDView(bool isShow)
    {
        if (isClick)
            base.SetCDView(isShow);
    }
}

/// <summary>A helicopter or a balloon with a wealthy guest.</summary>
public sealed class Event_Helicopter : PassingProp
{
    public override void BtnClick(SailingEventType sailingEventType)
    {
        // Read ahead, because the callback reports it only when the way out is over.
        int id = Get<AssetsManager>().GetEventControlDetail(sailingEventType)!.Id;
        Events.SceneryEventOperation();
        Get<ExtraVisitorExecutor>().Show(sailingEventType, () => Leave(() => Get<TrackManager>().SpecialEventIncomplete(id)));
        isClick = false;
    }
}
