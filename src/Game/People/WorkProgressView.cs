namespace Marivos;

/// <summary>How all bubbles in the scene come and go.</summary>
public static class PopUpProgressCurve
{
    public const float ShowDua = 0.25f;
    public const float HideDua = 0.15f;
    public static readonly Curve Curve = Ease.OutBack;
    public static readonly Curve HideEase = Ease.InQuad;

    extension(Node bubble)
    {
        /// <summary>Shows it, growing from nothing to scale 1.</summary>
        public Sequence PopIn(float seconds = ShowDua)
        {
            bubble.StopAnimations();
            bubble.Scale = 0;
            bubble.Active = true;
            return bubble.Animate().Append(seconds, bubble.Scaling(0, 1), Curve);
        }

        /// <summary>The same with a movement that began as its <see cref="PopIn"/> and was kept.</summary>
        public void PopInAgain(Sequence kept)
        {
            bubble.StopAnimations();
            bubble.Scale = 0;
            bubble.Active = true;
            kept.Restart();
        }

        /// <summary>Shrinks it to nothing and hides it; at once if there is no time.</summary>
        public void PopOut(float seconds = HideDua)
        {
            if (!bubble.Active)
                return;
            bubble.StopAnimations();
            if (seconds > 0)
                bubble.Animate().Append(seconds, bubble.Scaling(0), HideEase).Call(() => bubble.Active = false);
            else
                bubble.Active = false;
        }
    }
}

/// <summary>Over somebody's head: what work is under way, or how much is being paid, and how far it has come.</summary>
public sealed class WorkProgressView : Node
{
    private const float PopSeconds = 0.1f;

    private bool _up;
    private float _scaleBeforeHiding;

    /// <summary>What pops in and out.</summary>
    public required Node progressView { get; init; }

    /// <summary>A job is a picture in a ring that fills, a payment a sum over a bar.</summary>
    public required Marker Job { get; init; }
    public required WideMarker Bill { get; init; }

    public required Node TutPoint { get; init; }

    /// <summary>Where amounts rise: they stay behind when the person walks on.</summary>
    public Node Container { get; private set; } = null!;

    public OperationType OperationType
    {
        get;
        set
        {
            field = value;
            Bill.Active = value is OperationType.Cash or OperationType.Pay;
            Job.Active = !Bill.Active;
            Job.Body.Shows = IconOf(value);
        }
    }

    // Made once and played again: aboard a full ship several bubbles come and go in each second.
    private Sequence PopIn => field ??= progressView.PopIn(PopSeconds);

    private Sequence PopOut =>
        field ??= progressView
            .Animate()
            .Append(PopUpProgressCurve.HideDua, share => progressView.Scale = _scaleBeforeHiding * (1 - share), PopUpProgressCurve.HideEase)
            .Call(() => progressView.Active = false);

    public static string IconOf(OperationType operation) =>
        operation switch
        {
            OperationType.Drink => "drink",
            OperationType.Clean => "broom",
            OperationType.Deal => "dice",
            OperationType.Yoga => "lotus",
            OperationType.Cash or OperationType.Pay => "coin",
            OperationType.Sing => "music",
            OperationType.Order => "order",
            OperationType.Consult => "clipboard",
            OperationType.Chiropractic => "lotion",
            OperationType.TakeFood => "cloche",
            _ => "pan",
        };

    /// <summary>Without an action, taps go through to whatever lies behind it.</summary>
    public void Init(Node container, OperationType operationType, Action? onClick)
    {
        Container = container;
        OperationType = operationType;
        Job.CatchesTaps = Bill.CatchesTaps = onClick != null;
        Job.Init(onClick);
        Bill.Init(onClick);
    }

    public void ShowProgresCon(bool show)
    {
        Draw(0);
        Job.Done.Active = Bill.Bar.Active = show;
    }

    public void ShowWorkProgress(bool anim)
    {
        _up = true;
        ShowProgresCon(true);
        progressView.PopInAgain(PopIn);
        if (!anim)
            PopIn.Complete();
    }

    public void SetWorkProgress(float progress)
    {
        if (!_up)
            ShowWorkProgress(true);
        Draw(Math.Clamp(progress, 0, 1));
    }

    public void HideProgress(bool anim)
    {
        _up = false;
        if (!anim || !progressView.Active)
        {
            progressView.PopOut(0);
            return;
        }
        _scaleBeforeHiding = progressView.Scale;
        progressView.StopAnimations();
        PopOut.Restart();
    }

    public void SetCoin(int coin) => Bill.Amount.Show((BigNum)coin);

    public void PlayAddCoinAnim(int coin) =>
        MarivosManager.I.PopEventAddResView().Play(coin, Container, Container.ToLocal(TutPoint.WorldPlace));

    public void PlayCollectCoinAnim() => TutPoint.FlyCoins();

    private void Draw(float progress) => Job.Done.Part = Bill.Bar.Part = progress;
}
