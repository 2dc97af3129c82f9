namespace Marivos;

/// <summary>The main action in port. After a minute in which the player has done nothing at all, a hand points at it until it is used.</summary>
public sealed class BeginSailView : Box, IUpdate
{
    private const float Patience = 60;

    private bool _hints;
    private bool _points;
    private bool _isShowHand;
    private double _hintsFrom;
    private double _deedSeen;

    public required SlabButton beginSailBtn { get; init; }
    public required Box Hand { get; init; }

    protected override bool RestsWhileHidden => true;

    private Clock Clock => field ??= Get<Clock>();
    private Pointer Pointer => field ??= Get<Pointer>();
    private SailingSaveData Voyage => Get<MarivosSaveModel>().SailingSaveData;

    public void Init(Action onSailBtnClick)
    {
        beginSailBtn.OnClick(() =>
        {
            PlayHandAnima(false, false);
            onSailBtnClick();
        });
        Refresh();
    }

    public void Refresh() => beginSailBtn.Active = Get<SailingManager>().IsAtPort();

    public void SetEnable(bool enable) => beginSailBtn.CatchesTaps = enable;

    public Box SailIconRect() => beginSailBtn;

    public void PlayHandAnima(bool IsShow, bool immediately)
    {
        _hints = _points = Hand.Active = false;
        if (Voyage.isFirstSail)
            return;
        if (Get<TutorialManager>().CurMode() != TutMode.None)
            return;
        _isShowHand = Voyage.IsAtWharf;
        _hints = IsShow && _isShowHand;
        _deedSeen = Pointer.LastDeed;
        _hintsFrom = Clock.Seconds + (immediately ? 0 : Patience);
    }

    public void ShowOrHideHand(bool isShow) => _isShowHand = isShow;

    public void Update(float deltaTime)
    {
        if (!_hints)
            return;
        if (!_points)
            WaitForIdleness();
        Hand.Active = _points && _isShowHand && beginSailBtn.Active;
    }

    private void WaitForIdleness()
    {
        if (Pointer.LastDeed > _deedSeen)
        {
            _deedSeen = Pointer.LastDeed;
            _hintsFrom = _deedSeen + Patience;
        }
        _points = Clock.Seconds >= _hintsFrom && Get<TutorialManager>().CurMode() == TutMode.None;
    }
}
