namespace Marivos;

/// <summary>Gives <see cref="Calvex"/> its only advertisement. Every break is answered exactly once.</summary>
public sealed class SponsorBreakExecutor() : DialogExecutor(EUILayer.overlay, typeof(SponsorBreakPanel))
{
    private (string Icon, string Amount)? _promise;
    private int _breaks;

    /// <summary>What was promised is not swept away with other screens.</summary>
    public override bool IsClosePanel => false;

    /// <summary>What the next break pays, for its card to show. Without this it shows a gift.</summary>
    public void Promise(string icon, string amount) => _promise = (icon, amount);

    protected override void OnInit()
    {
        _breaks = TimeSystem.GetLoacalTime().DayOfYear; // or who takes one break a day would always see the same firm
        Calvex.Instance.SponsorBreak = end =>
        {
            var promise = _promise;
            _promise = null;
            Show(end, _breaks++, promise?.Icon, promise?.Amount);
        };
    }
}

/// <summary>Three seconds of a firm from our own world, or less for whoever taps; then it closes and pays.</summary>
public sealed class SponsorBreakPanel : ScenePausingPanel
{
    public const int Seconds = 3;

    private Action<AdResult>? _end;
    private int _secondsShown;

    /// <summary>All of the screen.</summary>
    public required Button Backdrop { get; init; }
    public required Box Board { get; init; }

    /// <summary>They take turns.</summary>
    public required IReadOnlyList<Box> Posters { get; init; }
    public required Ring Countdown { get; init; }
    public required Amount Prize { get; init; }

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        Backdrop.GoesOn = true;
        Backdrop.OnClick(Finish);
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        _end = (Action<AdResult>)args[0]!;
        PauseScene();
        foreach ((int number, Box poster) in Posters.Index())
            poster.Active = number == (int)args[1]! % Posters.Count;
        Prize.Show(args[2] as string ?? "gift", args[3] as string ?? "");
        Backdrop.Enter(Entrance.Fade);
        Board.Enter(Entrance.Pop);
        CountDown(0);
        Animate().Append(Seconds, CountDown, Ease.Linear).Insert(Seconds - 0.15f, 0.15f, this.Fading(1, 0)).Then(Finish);
    }

    protected override void OnHide()
    {
        base.OnHide();
        TakeEnd()?.Invoke(GameEnds ? AdResult.FAIL : AdResult.REWARD);
    }

    private void CountDown(float share)
    {
        Countdown.Arc.Part = 1 - share;
        int left = Math.Max(1, (int)MathF.Ceiling(Seconds * (1 - share)));
        if (left == _secondsShown)
            return;
        Countdown.Label.Text = (_secondsShown = left).ToString();
        Animate().Append(0.3f, Countdown.Label.Scaling(1.5f, 1), Ease.OutBack);
    }

    // The card is gone before it answers: whoever is paid may pause the ship, or ask for the next break.
    private void Finish()
    {
        Action<AdResult>? end = TakeEnd();
        ClosePanel();
        end?.Invoke(AdResult.REWARD);
    }

    private Action<AdResult>? TakeEnd()
    {
        Action<AdResult>? end = _end;
        _end = null;
        return end;
    }
}
