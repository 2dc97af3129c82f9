namespace Marivos;

/// <summary>
/// The overlay of all guides. A guide is a table of its steps: each lets the captain speak, points at something, or waits.
/// The step rises when the player taps a line away or when <see cref="TutorialManager"/> reports what the player did.
/// </summary>
public sealed partial class TutorialPanel : UIPanel
{
    public const int TutorialNextStep = 0;
    public const int SetTutParas = 1;
    public const int SetCurStep = 2;
    public const int SetCurMode = 3;
    public const int CurTutMode = 0;
    public const int CurStep = 1;
    public const int RestaurantBId = TutorialManager.RestaurantBId;
    public const int GuestAreaId = TutorialManager.GuestAreaId;
    public const int WaiterId = TutorialManager.WaiterId;
    public const int RecruitEmployeeMId = TutorialManager.RecruitEmployeeMId;
    public const int DIYMId = TutorialManager.DIYMId;
    public const float CaptainImgLeftPadding = 54;
    public const float CaptainImgAnimDua = 0.45f;
    public const float TalkBgAnimDua = 0.3f;
    public const float NextTalkBgAnimDua = 0.3f;
    public const float NextHideTalkBgAnimDua = 0.2f;
    public const float HideDialogueAnimDua = 0.25f;
    public const string Flooring = TutorialManager.Flooring;

    private const float BubbleDelay = 0.25f;
    private const float CaptainTravel = 0.3f;

    private object?[] _tutParas = [];
    private Sequence? _dialogueSeq;
    private Guide? _guide;
    private bool _completed;
    private bool _speaks;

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
    public bool AwaitsTap => _speaks && _dialogueSeq is not { Running: true };

    private SceneViewCtrl View => field ??= Get<SceneViewCtrl>();
    private MainUIExecutor MainScreen => Get<MainUIExecutor>();
    private DiyUIExecutor Management => Get<DiyUIExecutor>();

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        CatchesTaps = false;
        bgBtn.GoesOn = true;
        bgBtn.OnClick(OnBgBtnClick);
        helperBtn.OnClick(OnHelperBtnClick);
        loginBtn.OnClick(OnLoginBtnClick);
        _loginRest = loginBtn.Place;
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        Get<Pointer>().MultiTouch = false;
        Mode = (TutMode)args[0]!;
        Step = 1;
        _tutParas = args;
        _dialogueSeq?.Kill();
        dialogueCon.Active = false;
        _guide = GuideOf(Mode);
        OfferLogin();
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

    public override object? InvokeReturn(int msgID, object?[] args) =>
        msgID switch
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
        if (Destroyed) // the player left while the camera was on its way
            return;
        Step++;
        Perform(args);
    }

    /// <param name="args">What came with this step. What came before it is in <see cref="_tutParas"/>.</param>
    private void Perform(object?[] args)
    {
        if (Step == _guide?.SavedAt)
            SaveData();
        _guide?.GetValueOrDefault(Step)?.Invoke(args);
    }

    private Guide? GuideOf(TutMode mode) =>
        mode switch
        {
            TutMode.Prologue => Prologue(),
            TutMode.FirstFloor => FirstFloor(),
            TutMode.BuildRestaurant => BuildRestaurant(),
            TutMode.Recruit => Recruit(),
            TutMode.ConfirmVisitor => ConfirmVisitor(),
            TutMode.ManualOperation => ManualOperation(),
            TutMode.MissionReward => MissionReward(),
            TutMode.DIY => DIY(),
            TutMode.SecondSail => SecondSail(),
            TutMode.Setport => Setport(),
            TutMode.ClearArea => ClearArea(),
            TutMode.RecruitEmployee => RecruitEmployee(),
            TutMode.ResidentVisitor => ResidentVisitor(),
            TutMode.PortInvest => PortInvest(),
            TutMode.FindGoods => FindGoods(),
            _ => null,
        };

    private void OnBgBtnClick()
    {
        if (AwaitsTap)
            Advance();
    }

    private void LockCamera() => View.Pause(true, nameof(TutorialPanel));

    private void SaveData()
    {
        _guide!.Mark(Get<MarivosSaveModel>().TutorialData);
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
        _speaks = true;
        dialogueCon.Active = true;
        dialogueText.Key = (string)textId!;
        talkBgImg.Scale = 0;
        Action<float> rising = captainImg.MovingY(-CaptainTravel * captainImg.Height, CaptainImgLeftPadding);
        rising(0);
        dialogueCon.Alpha = 0;
        Speak()
            .Append(CaptainImgAnimDua, dialogueCon.Fading(0, 1), Ease.Linear)
            .Join(CaptainImgAnimDua, rising, showCurve)
            .Insert(BubbleDelay, TalkBgAnimDua, talkBgImg.Scaling(0, 1), showCurve);
    }

    private void SayNext(object? textId) =>
        Speak()
            .Append(NextHideTalkBgAnimDua, talkBgImg.Scaling(1, 0))
            .Call(() => dialogueText.Key = (string)textId!)
            .Append(NextTalkBgAnimDua, talkBgImg.Scaling(0, 1), showCurve);

    private void HideDialogue(Action then)
    {
        Hold();
        Speak()
            .Append(HideDialogueAnimDua, dialogueCon.Fading(0))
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

    /// <summary>What happens at each step, given what came with it.</summary>
    /// <param name="savedAt">From this step on the guide does not come again, even if the game ends now.</param>
    private sealed class Guide(int? savedAt, Action<TutorialData> mark) : Dictionary<int, Action<object?[]>>
    {
        public int? SavedAt => savedAt;
        public Action<TutorialData> Mark => mark;
    }
}
