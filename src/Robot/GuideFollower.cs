namespace Marivos;

/// <summary>Does what the captain says: taps his lines away, and taps where the hand points. It knows none of the guides.</summary>
public sealed class GuideFollower(Robot robot)
{
    /// <summary>No step keeps a player waiting as long as this.</summary>
    private const float Patience = 90;
    private const float Glance = 0.4f;

    /// <summary>Of the window's height: no further goes a hand in a glance that only swings with what it points at.</summary>
    private const float Swing = 0.01f;

    private (TutMode Mode, int Step) _at;
    private double _since;

    /// <summary>A step waits for its tap, and is about to get it.</summary>
    public event Action<TutMode, int>? Asked;

    private TutorialManager Guides => robot.Get<TutorialManager>();
    private TutorialPanel? Overlay => robot.Get<TutorialPanelExecutor>().Overlay;

    /// <summary>A step that somebody else has left open gets the whole patience.</summary>
    public void TakeOver() => _since = robot.Seconds;

    /// <summary>Taps once, or waits a little. False if no guide is up or if it leaves the screen to the player.</summary>
    public bool Follow()
    {
        (TutMode Mode, int Step) now = (Guides.CurMode(), Guides.CurStep());
        if (now != _at)
        {
            _at = now;
            _since = robot.Seconds;
        }
        if (now.Mode == TutMode.None)
            return false;
        if (robot.Seconds - _since > Patience)
            throw new TimeoutException($"The guide {now.Mode} does not get past step {now.Step}");
        if (Overlay is { SignsIn: true })
        {
            robot.Escape(); // no guide asks for that form, but a stray tap opens it
            return true;
        }
        if (Overlay is { StandsAside: true } || Overlay is { AwaitsTap: true } covered && robot.Reach(covered.bgBtn) == null)
            return false;
        Vector2? before = Aim();
        robot.Run(Glance);
        if (before is not { } then || Aim() is not { } rests || Vector2.Distance(then, rests) > Swing * robot.Get<IScreen>().Height)
            return true;
        Asked?.Invoke(Guides.CurMode(), Guides.CurStep());
        if (Aim() is { } pixel)
            robot.TapAt(pixel);
        return true;
    }

    private Vector2? Aim() =>
        Overlay is not { } overlay || robot.Get<CutSenceExecutor>().IsShowing ? null
        : overlay.AwaitsTap ? robot.PixelOf(overlay.dialogueText)
        : overlay.Fingertip;
}
