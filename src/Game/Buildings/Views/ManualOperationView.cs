namespace Marivos;

/// <summary>A job that waits for the player's tap because nobody is hired for it. Once tapped, its ring fills in game time.</summary>
public sealed class ManualOperationView : Node
{
    private BuildingFsmImpl? _fsmImpl;
    private Sequence? _tap;
    private float _timer;
    private float _targetTime;
    private float _costTime;
    private bool _ready;
    private bool _canClick;

    public required Marker manualBtn { get; init; }
    public required Marker progressView { get; init; }
    public required Node TutPoint { get; init; }

    public OperationType OperationType { get; private set; }

    /// <summary>Handed back to the director when the job is done.</summary>
    public TaskInfo? Task { get; set; }
    public bool IsWorking { get; private set; }

    public void Init(OperationType operationType, float costTime, BuildingFsmImpl? fsmImpl, TaskInfo? task)
    {
        OperationType = operationType;
        _costTime = costTime;
        _fsmImpl = fsmImpl;
        Task = task;
        _canClick = true;
        _tap?.Kill();
        manualBtn.StopAnimations();
        manualBtn.Scale = 1;
        manualBtn.Active = true;
        manualBtn.Init(OnManualBtnClick);
        manualBtn.Body.Shows = progressView.Body.Shows = WorkProgressView.IconOf(operationType);
        ShowProgresCon(false);
        ShowView(true);
    }

    public void ShowView(bool anim)
    {
        Sequence pop = this.PopIn();
        if (!anim)
            pop.Complete();
    }

    public void OnManualBtnClick()
    {
        if (!_canClick)
            return;
        _canClick = false;
        Z = -1;
        _tap = this.Swap(manualBtn, progressView);
        if (Get<TutorialManager>().IsManualOperationMode())
            _costTime = 1;
        PerformDelay(_costTime);
        IsWorking = true;
        _fsmImpl?.StartOperation(this);
    }

    public void ForceBegin() => OnManualBtnClick();

    public void PerformDelay(float second)
    {
        _timer = 0;
        _targetTime = second;
        _ready = true;
    }

    public void OnUpdate(float detalTime)
    {
        if (!_ready)
            return;
        _timer += detalTime;
        SetWorkProgress(_timer / _targetTime);
        if (_timer <= _targetTime)
            return;
        _ready = false;
        OnComplete();
    }

    public void OnComplete()
    {
        Hide(true);

        // First, since the director may take this very view from the pool again for its next job.
        IsWorking = false;
        _fsmImpl?.OnOperationComplete(this, true);
    }

    public void Hide(bool anim)
    {
        _tap?.Kill();
        this.PopOut(anim ? PopUpProgressCurve.HideDua : 0);
    }

    /// <summary>A job that was under way is never reported.</summary>
    public void Close()
    {
        _fsmImpl = null;
        _ready = false;
        _canClick = false;
        IsWorking = false;
    }

    public void ShowProgresCon(bool show)
    {
        progressView.Done.Part = 0;
        progressView.Active = show;
    }

    public void SetWorkProgress(float progress) => progressView.Done.Part = progress;
}

/// <summary>A bubble that tells which place of its room was tapped.</summary>
public sealed class ServeManualView : Node
{
    private string _customId = "";
    private Action<ServeManualView, string>? _cb;

    public required Marker btn { get; init; }
    public required Node TutPoint { get; init; }

    public void Init(string customId, Action<ServeManualView, string>? cb)
    {
        _customId = customId;
        _cb = cb;
        Place = default;
        btn.Init(OnClick);
        this.PopIn();
    }

    public void OnClick() => _cb?.Invoke(this, _customId);
}
