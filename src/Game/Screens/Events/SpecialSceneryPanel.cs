namespace Marivos;

public sealed class SpecialSceneryExecutor() : DialogExecutor(EUILayer.center, typeof(SpecialSceneryPanel));

/// <summary>Taking a picture of a sight: a needle runs to and fro, and where it is stopped multiplies the reward.</summary>
public sealed class SpecialSceneryPanel : ScenePausingPanel
{
    public const int HideSpecialSceneryPanel = 0;
    public const float showAnimDua = 0.3f;

    /// <summary>The bands of the bar that score, with both their bounds. The middle one is the best.</summary>
    public static readonly IReadOnlyList<(float From, float To)> RewardPool = [(0.351f, 0.524f), (0.525f, 0.689f), (0.69f, 0.863f)];

    private SailingEventType _sailingEventType;
    private EventControlDetail _eventDetail = null!;
    private Sequence? _sweep;
    private bool _shot;
    private bool _confirmed;

    /// <summary>The finder and the bar.</summary>
    public required Box Camera { get; init; }
    public required Box MiniGameSlider { get; init; }
    public required Box Needle { get; init; }

    /// <summary>What is written on the bar, each with its grade.</summary>
    public required IReadOnlyList<(Label Label, int Grade)> Marks { get; init; }
    public required SlabButton photoBtn { get; init; }
    public required Box photoMask { get; init; }
    public required Box popup { get; init; }
    public required Box popupBg { get; init; }
    public required Postcard SpecialScenery { get; init; }
    public required Label detailTMP { get; init; }
    public required Badge Score { get; init; }
    public required SlabButton confirmBtn { get; init; }

    /// <summary>Where the needle stands, from 0 to 1.</summary>
    public float Value { get; private set; }
    public float GameMultply { get; private set; } = 1;

    /// <summary>0 for a miss, 1 for an outer band, 2 for the middle.</summary>
    public static int GradeOf(float value) =>
        IsIn(1, value) ? 2
        : IsIn(0, value) || IsIn(2, value) ? 1
        : 0;

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        photoBtn.OnClick(Shoot);
        confirmBtn.OnClick(Confirm);
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        _sailingEventType = (SailingEventType)args[0]!;
        _eventDetail = Get<AssetsManager>().GetEventControlDetail(_sailingEventType)!;
        PauseScene();
        foreach ((Label label, int grade) in Marks)
            label.Text = EventPopup.Times(_eventDetail.GameMultply[grade]);
        SpecialScenery.Show(_sailingEventType);
        detailTMP.Say("Event_des_discover", _sailingEventType.StressedTitle);
        ShipAndWharfManager.I.ShipCtrl?.SurroundingsCtrl.SetWaveSk(_sailingEventType == SailingEventType.Sunset_Glow);
        Sweep(0);
        _sweep = Animate().Append(1, Sweep, Ease.Linear).Delay(showAnimDua).Loop(Looping.BackAndForth);
        photoBtn.PopIn(showAnimDua);
    }

    public override void Invoke(int msgID, object?[] args)
    {
        if (msgID == HideSpecialSceneryPanel)
            ClosePanel();
    }

    protected override void OnUpdate(float deltaTime)
    {
        // The space bar stands for the button, so it does not reach through a dialog either.
        if (Get<Pointer>().Typed.Contains(' ') && Get<Stage>().Canvas.Hit(photoBtn.ToWorld(photoBtn.Centre))?.IsWithin(photoBtn) == true)
            Shoot();
    }

    protected override void OnHide()
    {
        base.OnHide();
        this.StopAnimations();
        if (_shot && !_confirmed) // the card that pays for the picture won't come
            Get<MarivosSaveModel>().AddCoin(Get<EventManager>().GetEventCoinReward(_eventDetail, GameMultply), AddPropertyType.Seek);
        if (GameEnds)
            return;
        FloorManager.ChangeFloor1(true);
        ShipAndWharfManager.I.ShipCtrl?.SurroundingsCtrl.SetWaveSk(false);
        if (_confirmed)
            return;
        Get<MainUIExecutor>().ShowAllMainUI(true);
        // No reward follows that would end the event and lift its pause.
        Get<EventManager>().CloseCurEvent();
        MarivosManager.I.Resume(_sailingEventType.ToString());
    }

    private static bool IsIn(int band, float value) => value >= RewardPool[band].From && value <= RewardPool[band].To;

    private void Sweep(float value)
    {
        Value = value;
        Needle.X = (value - 0.5f) * MiniGameSlider.Width;
    }

    private void Shoot()
    {
        if (_shot)
            return;
        _shot = true;
        _sweep?.Kill();
        int grade = GradeOf(Value);
        GameMultply = _eventDetail.GameMultply[grade];
        Score.Text = EventPopup.Times(GameMultply);
        Score.Tone = grade switch
        {
            2 => Theme.Green,
            1 => Theme.Yellow,
            _ => Theme.Red,
        };
        Animate().Append(0.5f, share => Needle.Scale = 1 + 0.35f * float.SinPi(share)).Then(OpenJumpPopup);
    }

    private void OpenJumpPopup()
    {
        EventManager events = Get<EventManager>();
        AudioManager.PlayOnce("se_Photo");
        Get<MarivosSaveModel>().AddCoin(events.GetEventCoinReward(_eventDetail, 1), AddPropertyType.Scenery, Arrives.AtOnce);
        events.AddSailingEvent(_sailingEventType);
        Camera.Active = false;
        photoMask.Active = true;
        popup.Active = true;
        popupBg.Scale = 0.1f;
        Animate().Append(0.2f, photoMask.Fading(1, 0), Ease.InQuad).Then(() => photoMask.Active = false);
        Animate()
            .Append(0.4f, popupBg.Turning(-50, 3), Ease.OutBack)
            .Join(0.4f, popupBg.Scaling(0.1f, 1), Ease.OutBack)
            .Interval(0.1f)
            .Then(() =>
            {
                detailTMP.PopIn(showAnimDua);
                Score.PopIn(showAnimDua);
                confirmBtn.PopIn(showAnimDua);
            });
    }

    private void Confirm()
    {
        if (_confirmed)
            return;
        _confirmed = true;
        NewSpecialRewardExecutor reward = Get<NewSpecialRewardExecutor>();
        MainUIExecutor main = Get<MainUIExecutor>();
        ClosePanel();
        reward.Show(_sailingEventType, GameMultply);
        main.ShowAllMainUI(true); // last, since a guide may begin with the bars unless it sees the card
    }
}
