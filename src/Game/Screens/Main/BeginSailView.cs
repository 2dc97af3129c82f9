namespace Marivos;

/// <summary>The main action in port. After a minute in which the player has not used it, a hand points at it.</summary>
public sealed class BeginSailView : Box
{
    private const float Patience = 60;

    private Sequence? _waiting;
    private bool _handStarted;
    private bool _isShowHand;

    public required SlabButton beginSailBtn { get; init; }
    public required Box Hand { get; init; }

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
        _waiting?.Kill();
        _handStarted = Hand.Active = false;
        if (Voyage.isFirstSail)
            return;
        if (Get<TutorialManager>().CurMode() != TutMode.None)
            return;
        _isShowHand = Voyage.IsAtWharf;
        if (IsShow && _isShowHand)
            _waiting = Animate().Interval(immediately ? 0 : Patience).Then(StartHand);
    }

    public void ShowOrHideHand(bool isShow)
    {
        _isShowHand = isShow;
        Hand.Active = isShow && _handStarted;
    }

    private void StartHand()
    {
        if (Get<TutorialManager>().CurMode() != TutMode.None)
            return;
        _handStarted = true;
        Hand.Active = _isShowHand;
    }
}
