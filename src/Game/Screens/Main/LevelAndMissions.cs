namespace Marivos;

/// <summary>The player's picture, the ship's level and the way to the next one.</summary>
public sealed class ExpView : Box
{
    public const float ProgressAnimDua = 0.5f;

    private const int LastLevelWithoutTip = 10;

    private int _lvMark;
    private int _lvExpMark;
    private Sequence? _expTweener;

    public required LevelPlate View { get; init; }

    /// <summary>Invites the player to choose a face, until the first tap.</summary>
    public Box TagTips => View.Dot;

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private AssetsManager Assets => field ??= Get<AssetsManager>();
    private UserManager User => field ??= Get<UserManager>();

    public void Init(Action? onClick = null)
    {
        RefreshPersonalIcon();
        RefreshTagTips();
        View.RemoveAllListeners();
        View.OnClick(() =>
        {
            onClick?.Invoke();
            OpenPersonalInfo();
        });
    }

    /// <summary>Where flying stars land.</summary>
    public Box GetExpIcon() => View.Star;

    public void RefreshPersonalIcon() => View.Avatar.Icon.Picture = Assets.GetFacilitySprite(User.UserData.PersonalID!);

    public void HandleMax(bool isMax)
    {
        View.Top.Active = isMax;
        View.Bar.Active = !isMax;
    }

    /// <summary>Cheap while nothing has changed. The first time it shows the state at once, later the bar fills.</summary>
    public void Refresh()
    {
        int level = Save.GetLv();
        int exp = Save.GetLvExp();
        Bar bar = View.Bar;
        RefreshTagTips();
        if (level == _lvMark && exp == _lvExpMark)
            return;
        bool first = _lvMark == 0;
        int from = _lvExpMark;
        if (level > _lvMark && !Save.IsMaxLevel())
        {
            bar.Part = 0;
            from = 0;
        }
        _lvMark = level;
        _lvExpMark = exp;
        View.Level.Text = level.ToString();
        HandleMax(Save.IsMaxLevel());
        int demand = Math.Max(Assets.GetMarivosLvExpDemand(level), 0);
        float part = Math.Clamp(Save.ExpProgress(), 0, 1);
        float seconds = (1 - (part - bar.Part)) * ProgressAnimDua;
        if (first)
        {
            bar.Part = part;
            bar.Text = $"{exp}/{demand}";
            return;
        }
        AudioManager.PlayOnce("se_Progress");
        _expTweener?.Kill();
        _expTweener = Animate()
            .Append(seconds, Movements.Counting(bar.Part, part, now => bar.Part = now), Ease.OutSine)
            .Join(seconds, Movements.Counting(from, exp, now => bar.Text = $"{MathF.Round(now)}/{demand}"));
    }

    private void RefreshTagTips() => TagTips.Active = Save.GetLv() > LastLevelWithoutTip && User.UserData.IsShowPersonalTip;

    private void OpenPersonalInfo()
    {
        Get<PersonalInfoExecutor>().Show();
        if (!TagTips.Active)
            return;
        Get<TrackManager>().FirstClickInfo();
        User.UserData.IsShowPersonalTip = false;
        User.SaveData();
        RefreshTagTips();
    }
}

/// <summary>Leads to the missions, and says so when one is done.</summary>
public sealed class MissionBtn : Box
{
    public const float CompleteAnimDua = 0.3f;

    private const float NoticeSeconds = 1.5f;

    private Sequence? _completeSeq;

    public required Button btn { get; init; }
    public required Box tips { get; init; }
    public required Box completeView { get; init; }

    public void Init(Action onClick)
    {
        btn.OnClick(onClick);
        Get<MarivosSaveModel>().ListenPropertyChanged(PropertyChanged);
        CheckRedDot(true);
    }

    public void CheckRedDot(bool isInit) => tips.Active = Get<MissionManager>().IsShowReddot(isInit);

    public void ShowComplete()
    {
        if (_completeSeq is { Running: true })
            return;
        completeView.Active = true;
        completeView.Scale = 0;
        _completeSeq = Animate()
            .Append(CompleteAnimDua, completeView.Scaling(0, 1), Ease.OutSine)
            .Interval(NoticeSeconds)
            .Append(CompleteAnimDua, completeView.Scaling(1, 0), Ease.OutSine)
            .Then(() => completeView.Active = false);
    }

    /// <summary>The bubble is wider than the way that the button slides: its end would stay in sight.</summary>
    public void HideComplete()
    {
        _completeSeq?.Kill();
        completeView.Active = false;
    }

    private void PropertyChanged(PropertyType propertyType, PropertyChange change)
    {
        if (!Destroyed && Currency.Of(propertyType)?.Price != null)
            CheckRedDot(false);
    }
}

/// <summary>A strip for one mission, which lights up when that is done and when the next one comes.</summary>
public sealed class MissionProgress : Box
{
    public const string notEnoughColorStr = "#FF6C6C";
    public const string enoughColorStr = "#8AFF5F";
    public const float CompleteAnimDua = 0.3f;

    private const float NoticeSeconds = 1.5f;

    public required Icon icon { get; init; }
    public required string defaultTaskSp { get; init; }
    public required Label progText { get; init; }
    public required Box completeView { get; init; }
    public required Box nextTaskView { get; init; }
    public required UIShinyDataQuarn bgShiny { get; init; }

    public void Init()
    {
        icon.Shows = defaultTaskSp;
        bgShiny.PlaysByItself = false;
        bgShiny.SetLoop = false;
    }

    public void ShowNextMission() => ShowPopView(nextTaskView, null);

    public void ShowComplete(Action? cb) => ShowPopView(completeView, cb);

    /// <summary>A second call begins the pop anew; the first caller still hears of its own end.</summary>
    private void ShowPopView(Box view, Action? cb)
    {
        bgShiny.Play();
        view.StopAnimations();
        view.Active = true;
        view.Scale = 0;
        Sequence pop = view.Animate()
            .Append(CompleteAnimDua, view.Scaling(0, 1), Ease.OutSine)
            .Interval(NoticeSeconds)
            .Append(CompleteAnimDua, view.Scaling(1, 0), Ease.OutSine)
            .Then(() => view.Active = false);
        if (cb != null)
            Animate().Call(pop.Seconds, cb);
    }
}

/// <summary>Says on a screen that the ship stands still behind it.</summary>
public sealed class GamePauseView : Box
{
    public const float MaxTextW = 450;

    public required Label Label { get; init; }

    public void Init()
    {
        Label.Key = R.Strings.Main_title_timestop;
        Label.MaxWidth = MaxTextW;
    }
}
