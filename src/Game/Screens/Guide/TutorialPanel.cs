namespace Marivos;

/// <summary>
/// The overlay of all guides. A guide is a function of its step: it lets the captain speak, points at something, or waits.
/// The step rises when the player taps a line away or when <see cref="TutorialManager"/> reports what the player did.
/// </summary>
public sealed partial class TutorialPanel : UIPanel
{
    public const int TutorialNextStep = 0, SetTutParas = 1, SetCurStep = 2, SetCurMode = 3, CurTutMode = 0, CurStep = 1;
    public const int RestaurantBId = UICommon.TutorialRestaurantBId, GuestAreaId = 200002, WaiterId = 300002;
    public const int RecruitEmployeeMId = 900003, DIYMId = 900017;
    public const float CaptainImgLeftPadding = 54, CaptainImgAnimDua = 0.45f, TalkBgAnimDua = 0.3f, NextTalkBgAnimDua = 0.3f;
    public const float NextHideTalkBgAnimDua = 0.2f, HideDialogueAnimDua = 0.25f;
    public const string Flooring = "Floor";

    private const float BubbleDelay = 0.25f, CaptainTravel = 0.3f;

    private object?[] _tutParas = [];
    private Sequence? _dialogueSeq;
    private bool _completed;

    /// <summary>While it is on, no tap reaches what lies below.</summary>
    public required Button bgBtn { get; init; }
    public required Box dialogueCon { get; init; }

    /// <summary>Dims the scene behind the captain.</summary>
    public required Box mask { get; init; }
    public required Box captainImg { get; init; }
    public required Box talkBgImg { get; init; }
    public required Label dialogueText { get; init; }
    public required Curve showCurve { get; init; }

    public TutMode Mode { get; private set; }
    public int Step { get; private set; }

    /// <summary>The captain has had his say, and a tap anywhere goes on.</summary>
    public bool AwaitsTap => dialogueCon.Active && _dialogueSeq is not { Running: true } && (Mode, Step) is
        (TutMode.Prologue, 1 or 2) or (TutMode.FirstFloor, 2) or (TutMode.Recruit, 1 or 5 or 9) or
        (TutMode.BuildRestaurant or TutMode.MissionReward or TutMode.SecondSail or TutMode.Setport or TutMode.ClearArea, 1) or
        (TutMode.ManualOperation, 2 or 4 or 6 or 8 or 10) or (TutMode.DIY, 1 or 11) or (TutMode.RecruitEmployee, 1 or 5) or
        (TutMode.ResidentVisitor, 1 or 8) or (TutMode.PortInvest, 1 or 5 or 8) or (TutMode.FindGoods, 1 or 6 or 10);

    private TutorialData Done => Get<MarivosSaveModel>().TutorialData;
    private SceneViewCtrl View => field ??= Get<SceneViewCtrl>();
    private MainUIExecutor MainScreen => Get<MainUIExecutor>();
    private DiyUIExecutor Management => Get<DiyUIExecutor>();

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        CatchesTaps = false;
        bgBtn.OnClick(OnBgBtnClick);
        helperBtn.OnClick(OnHelperBtnClick);
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        Get<Pointer>().MultiTouch = false;
        (Mode, Step, _tutParas) = ((TutMode)args[0]!, 1, args);
        _dialogueSeq?.Kill();
        dialogueCon.Active = false;
        LockCamera();
        Hold();
        Perform(args);
    }

    public override void Invoke(int msgID, object?[] args)
    {
        if (msgID == SetTutParas)
            _tutParas = args;
        else if (msgID == SetCurStep && Mode.Equals(args[0]))
            Step = (int)args[1]!;
        else if (msgID == TutorialNextStep && (args is [] || Mode.Equals(args[0])))
            Advance(args);
    }

    public override object? InvokeReturn(int msgID, object?[] args) => msgID switch
    {
        CurTutMode => Mode,
        CurStep => Step,
        _ => null,
    };

    protected override void OnHide()
    {
        base.OnHide();
        _dialogueSeq?.Kill();
        if (Executor is DialogExecutor { GameEnds: true })
            return;
        Get<Pointer>().MultiTouch = true;
        View.Pause(false, nameof(TutorialPanel));
        if (!_completed)
            Get<TutorialManager>().Interrupted();
    }

    private void Advance(params object?[] args)
    {
        Step++;
        Perform(args);
    }

    /// <param name="args">What came with this step. What came before it is in <see cref="_tutParas"/>.</param>
    private void Perform(object?[] args)
    {
        Action<object?[]>? guide = Mode switch
        {
            TutMode.Prologue => Prologue,
            TutMode.FirstFloor => FirstFloor,
            TutMode.BuildRestaurant => BuildRestaurant,
            TutMode.Recruit => Recruit,
            TutMode.ConfirmVisitor => ConfirmVisitor,
            TutMode.ManualOperation => ManualOperation,
            TutMode.MissionReward => MissionReward,
            TutMode.DIY => DIY,
            TutMode.SecondSail => SecondSail,
            TutMode.Setport => Setport,
            TutMode.ClearArea => ClearArea,
            TutMode.RecruitEmployee => RecruitEmployee,
            TutMode.ResidentVisitor => ResidentVisitor,
            TutMode.PortInvest => PortInvest,
            TutMode.FindGoods => FindGoods,
            _ => null,
        };
        guide?.Invoke(args);
    }

    private void OnBgBtnClick()
    {
        if (AwaitsTap)
            Advance();
    }

    private void LockCamera() => View.Pause(true, nameof(TutorialPanel));

    private void SaveData(ref bool flag)
    {
        flag = true;
        Get<MarivosSaveModel>().SaveTutorialData();
        Get<TrackManager>().Guide(Mode);
    }

    private void TutorialComplete()
    {
        TutorialManager guides = Get<TutorialManager>();
        _completed = true;
        Executor.Hide(destroy: true, hard: true);
        guides.Invoke(TutorialManager.TutorialComplete, Mode);
    }

    private void Say(object? textId)
    {
        Hold();
        (dialogueCon.Active, dialogueText.Key, talkBgImg.Scale) = (true, (string)textId!, 0);
        Action<float> rising = captainImg.MovingY(-CaptainTravel * captainImg.Height, CaptainImgLeftPadding);
        rising(0);
        dialogueCon.Alpha = 0;
        Speak().Append(CaptainImgAnimDua, dialogueCon.Fading(0, 1), Ease.Linear).Join(CaptainImgAnimDua, rising, showCurve)
            .Insert(BubbleDelay, TalkBgAnimDua, talkBgImg.Scaling(0, 1), showCurve);
    }

    private void SayNext(object? textId) => Speak()
        .Append(NextHideTalkBgAnimDua, talkBgImg.Scaling(1, 0))
        .Call(() => dialogueText.Key = (string)textId!)
        .Append(NextTalkBgAnimDua, talkBgImg.Scaling(0, 1), showCurve);

    private void HideDialogue(Action then)
    {
        Hold();
        Speak().Append(HideDialogueAnimDua, dialogueCon.Fading(0))
            .Join(HideDialogueAnimDua, captainImg.MovingY(CaptainTravel * captainImg.Height), Ease.InBack)
            .Then(() =>
            {
                dialogueCon.Active = false;
                then();
            });
    }

    private Sequence Speak()
    {
        _dialogueSeq?.Kill();
        return _dialogueSeq = Animate();
    }
}
