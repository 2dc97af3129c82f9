namespace Marivos;

public sealed class RatePanelExecutor() : DialogExecutor(EUILayer.center, typeof(RatePanel), late: true)
{
    public override bool Escape() => InvokeUnlessGuided(RatePanel.InvokeHidePanel);
}

/// <summary>One to five stars. Until one is chosen a finger passes below them and shows how.</summary>
public sealed class RatePanel : CommonPopUpPanel
{
    public const int InvokeHidePanel = 0;
    public const float FingerMinX = 8;
    public const float FingerMaxX = 588;
    public const float FingerAnimDua = 1.5f;
    public const float FingerAnimEndStay = 1;

    private const int StarsOfPraise = 4;

    private int _stars;
    private bool _canClickStarBtn;
    private Sequence? _fingerSeq;

    public required SlabButton okBtn { get; init; }
    public required Button closeBtn { get; init; }
    public required Box fingerCon { get; init; }

    /// <summary>Measured from the same edge as the finger. The second child of each is its filled star.</summary>
    public required IReadOnlyList<Button> starBtns { get; init; }

    private TrackManager Track => field ??= Get<TrackManager>();

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        okBtn.OnClick(OnOkBtnClick);
        closeBtn.OnClick(Cancel);
        foreach ((int index, Button star) in starBtns.Index())
            star.OnClick(() => Choose(index + 1));
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        PauseScene();
        ShowAnim(true, PlayFingerAnim);
        Track.RatePopUp();
    }

    public override void Invoke(int msgID, object?[] args)
    {
        if (msgID == InvokeHidePanel)
            Cancel();
    }

    private static void Fill(Button star, bool filled) => star.Children[1].Active = filled;

    private void PlayFingerAnim()
    {
        _canClickStarBtn = true;
        fingerCon.Active = true;
        _fingerSeq?.Kill();
        _fingerSeq = Animate().Append(FingerAnimDua, MoveFinger, Ease.Linear).Interval(FingerAnimEndStay).Loop();
    }

    private void MoveFinger(float share)
    {
        fingerCon.X = float.Lerp(FingerMinX, FingerMaxX, share);
        for (int i = 0; i < starBtns.Count; i++)
            Fill(starBtns[i], starBtns[i].X <= fingerCon.X);
    }

    private void Choose(int stars)
    {
        if (!_canClickStarBtn)
            return;
        _stars = stars;
        _fingerSeq?.Kill();
        fingerCon.Active = false;
        okBtn.Tone = Theme.Green;
        foreach ((int index, Button star) in starBtns.Index())
            Fill(star, index < stars);
        foreach (Button star in starBtns.Take(stars))
            ((Box)star.Children[1]).Enter(Entrance.Pop);
    }

    private void OnOkBtnClick()
    {
        if (_stars == 0)
        {
            okBtn.Body.Shake();
            PlayFingerAnim(); // from the first star on, or its light would hide the others
            foreach (Button star in starBtns)
                ((Box)star.Children[0]).Enter(Entrance.Pop); // here is what it waits for
            return;
        }
        Track.EvaluateOwn(false, _stars);
        Track.RateClick();
        Track.Guide(TutMode.Evaluate);
        if (_stars == starBtns.Count)
            Track.AdjustUserEvent(AdjustTokens.FiveStars);
        Get<UserManager>().SetCompleteRate();
        MainUIExecutor mainScreen = Get<MainUIExecutor>();
        ClosePanel();
        if (_stars >= StarsOfPraise)
            mainScreen.OpenAndroidReview();
        else
            Calvex.Instance.ShowFeedback();
    }

    private void Cancel()
    {
        Track.EvaluateOwn(true, 0);
        ClosePanel();
    }
}
