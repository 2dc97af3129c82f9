namespace Marivos;

/// <summary>All that floats over a passenger with an event. Few ever have one, so each part is made when it is first needed.</summary>
public sealed class EventSigns : Node
{
    private FindGoodsCDView? _search;
    private NewSceneryCDView? _detour;

    public required Node Tip { get; init; }
    public required WideMarker eventTipBtn { get; init; }
    public required Func<FindGoodsCDView> MakeSearch { private get; init; }
    public required Func<NewSceneryCDView> MakeDetour { private get; init; }
    public Action? DetourClicked { private get; set; }

    public FindGoodsCDView Search
    {
        get
        {
            if (_search == null)
                Add(_search = MakeSearch());
            return _search;
        }
    }

    public NewSceneryCDView Detour
    {
        get
        {
            if (_detour != null)
                return _detour;
            Add(_detour = MakeDetour());
            _detour.progressView.Init(DetourClicked);
            return _detour;
        }
    }

    public void Hide()
    {
        Tip.PopOut(0);
        _search?.HideView();
        _detour?.HideView();
    }
}

/// <summary>Over a passenger while the player searches. The passenger's own wait drives it.</summary>
public sealed class FindGoodsCDView : Node
{
    public required WideMarker progressView { get; init; }

    private EventClock Clock => field ??= new EventClock(EventControlGroup.FindTreasure, progressView);

    public void Init(SailingEventType sailingEventType)
    {
        progressView.Icon.Shows = sailingEventType.Icon;
        progressView.Bar.Part = 1;
        progressView.Init(Get<EventManager>().RemindOfSearch);
        Clock.Reset();
        this.PopIn();
    }

    /// <param name="time">The share of the search that has passed.</param>
    /// <param name="timer">Seconds left.</param>
    public void SetCD(float time, float timer)
    {
        time = MathF.Min(time, 1);
        progressView.Bar.Part = 1 - time;
        Clock.Show(timer, time);
    }

    public void HideView() => this.PopOut(0);
}

/// <summary>Over a passenger who wants to see a sight: it fills on the way there, and empties while a picture can be taken.</summary>
public sealed class NewSceneryCDView : Node
{
    private float _durTime;
    private Sequence? _tweener;

    public required WideMarker progressView { get; init; }

    public void Init(SailingEventType sailingEventType, bool isPhone)
    {
        _durTime = Get<EventManager>().SecondsFor(sailingEventType);
        progressView.Icon.Shows = isPhone ? EventKinds.PhotoIcon : $"img_pop_Event_{sailingEventType}_mission";
        this.PopIn();
    }

    public void SetCD(Action action, bool isFirstTrigger)
    {
        var clock = new EventClock(EventControlGroup.SailingEvent, progressView);
        progressView.Tone = isFirstTrigger ? Theme.Cream : Theme.Yellow;
        _tweener?.Kill();
        _tweener = Animate(MarivosManager.ANIMKEY)
            .Append(
                _durTime,
                share =>
                {
                    progressView.Bar.Part = isFirstTrigger ? share : 1 - share;
                    clock.Show(_durTime * (1 - share), 1 - progressView.Bar.Part);
                },
                Ease.Linear
            )
            .Then(action);
    }

    public void HideView()
    {
        _tweener?.Kill();
        this.PopOut(0);
    }
}
