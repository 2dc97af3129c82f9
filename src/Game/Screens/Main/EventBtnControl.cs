namespace Marivos;

/// <summary>The banners at the left edge, one for each group of events. Each has its own place, or one would slip under a tap for another.</summary>
public sealed class EventBtnControl : Box
{
    public const float SlideSeconds = 0.3f;

    /// <summary>The event's own sign comes first: both at once would make a slow frame.</summary>
    private const float AfterSign = 0.1f;

    private float _shownX;

    public required SailingEventBtn sailingEventBtn { get; init; }
    public required SailingEventBtn treasureEventBtn { get; init; }
    public required SailingEventBtn TipEventBtn { get; init; }

    private float HiddenX => _shownX - Width;
    private Dictionary<EventControlGroup, SailingEventType> Running => field ??= Get<EventManager>()._sailingEventTypes;

    public void Init()
    {
        _shownX = sailingEventBtn.X;
        sailingEventBtn.Init(EventControlGroup.SailingEvent);
        treasureEventBtn.Init(EventControlGroup.FindTreasure);
        TipEventBtn.Init(EventControlGroup.TipEvent);
    }

    /// <param name="IsSailingEventFirst">The sight is reached: its banner goes out and comes back with a camera.</param>
    public async void ShowCruEventUI(EventControlGroup eventType, bool show, bool IsSailingEventFirst)
    {
        if (BannerOf(eventType) is not { } banner)
            return;
        if (show)
            await this.Wait(AfterSign);
        if (IsSailingEventFirst && eventType == EventControlGroup.SailingEvent)
            EventBtnAnima(banner, false, () => Present(banner, eventType, show, true));
        else
            Present(banner, eventType, show, false);
    }

    public void UpdateProgress(EventControlGroup group, string timeStr, float progress) =>
        BannerOf(group)?.UpdateProgress(timeStr, progress);

    public void Hide()
    {
        sailingEventBtn.Hide();
        treasureEventBtn.Hide();
    }

    public void HideEventName() => All<SailingEventBtn>().ForEach(banner => banner.HideEventName());

    public void OnLanguageChanged() => All<SailingEventBtn>().ForEach(banner => banner.RefreshText());

    /// <param name="action">Runs as the banner begins to come in, or when it has gone out.</param>
    public void EventBtnAnima(Box eventBtn, bool isShowAnima, Action? action)
    {
        // Or the end of an earlier slide would hide a banner that has just come in.
        eventBtn.StopAnimations();
        if (isShowAnima)
        {
            eventBtn.X = HiddenX;
            eventBtn.Active = true;
            eventBtn.Animate().Append(SlideSeconds, eventBtn.MovingX(_shownX), Ease.OutSine);
            action?.Invoke();
            return;
        }
        eventBtn
            .Animate()
            .Append(SlideSeconds, eventBtn.MovingX(HiddenX), Ease.OutSine)
            .Then(() =>
            {
                eventBtn.Active = false;
                action?.Invoke();
            });
    }

    private void Present(SailingEventBtn banner, EventControlGroup group, bool show, bool photo)
    {
        if (!Running.TryGetValue(group, out SailingEventType type))
        {
            banner.Hide();
            return;
        }
        banner.Tab.CatchesTaps = show;
        if (show)
            banner.Show(type, photo);
        else
            banner.HideEventName();
        EventBtnAnima(banner, show, null);
        if (show && group == EventControlGroup.FindTreasure)
            Get<TutorialManager>().StartFindGoods(banner.Tab);
    }

    private SailingEventBtn? BannerOf(EventControlGroup group) =>
        group switch
        {
            EventControlGroup.SailingEvent => sailingEventBtn,
            EventControlGroup.FindTreasure => treasureEventBtn,
            EventControlGroup.TipEvent => TipEventBtn,
            _ => null,
        };
}

/// <summary>One banner: what is going on, for how much longer, and at first its name.</summary>
public sealed class SailingEventBtn : Box
{
    public const float EventNameAnimDua = 0.3f;

    private const float NameSeconds = 4;

    private SailingEventType _type;

    public required EventTab Tab { get; init; }

    public void Init(EventControlGroup eventGroup)
    {
        EventManager events = Get<EventManager>();
        Tab.OnClick(() =>
        {
            if (events._sailingEventTypes.TryGetValue(eventGroup, out SailingEventType type))
                events.FocusEventVisitor(eventGroup, type);
        });
        Hide();
    }

    public void Show(SailingEventType sailingEvent, bool IsSailingEventFirst)
    {
        _type = sailingEvent;
        Tab.Icon.Shows = IsSailingEventFirst ? EventKinds.PhotoIcon : sailingEvent.Icon ?? Tab.Icon.Shows;
        Tab.Left.Active = Tab.Time.Active = false;
        RefreshText();
        Tab.Title.PopOut(0);
        if (Tab.Title.Text != "")
            Tab.Title.Animate().Interval(EventBtnControl.SlideSeconds).Then(ShowEventName);
    }

    public void UpdateProgress(string timeStr, float progress)
    {
        Tab.Left.Active = Tab.Time.Active = true;
        Tab.Time.Text = timeStr;
        Tab.Left.Part = 1 - progress;
    }

    public void RefreshText() =>
        Tab.Title.Text =
            _type.IsSight ? I18n.GetFormattedText("Event_des_appear", _type.StressedTitle)
            : _type.IsLostThing ? I18n.GetText("Event_des_004")!
            : _type == SailingEventType.Treasure ? I18n.GetText("Event_des_001")!
            : "";

    public void HideEventName()
    {
        Tab.Title.StopAnimations(); // it may be just about to come
        Tab.Title.PopOut(EventNameAnimDua);
    }

    public void Hide()
    {
        this.StopAnimations();
        Active = false;
    }

    private void ShowEventName() => Tab.Title.PopIn(EventNameAnimDua).Interval(NameSeconds).Then(HideEventName);
}
