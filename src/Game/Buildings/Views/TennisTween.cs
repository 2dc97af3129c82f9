namespace Marivos;

/// <summary>Two passengers who keep a ball going for ever. It stands still and hurries with the ship.</summary>
public sealed class TennisTween : Node
{
    public const string EventName = "huipai";

    private const string Swing = "wangqiu_da";
    private const string Ready = "wangqiu";
    private const float FlightSeconds = 1;
    private const float Arc = 0.3f;

    /// <summary>So long after a hit the other one draws back, to meet the ball when it comes.</summary>
    private const float DrawsBackAt = 0.42f;

    public required Puppet startSpine { get; init; }
    public required Puppet endSpine { get; init; }
    public required Node ball { get; init; }
    public required Vector2 startPos { get; init; }
    public required Vector2 endPos { get; init; }

    /// <summary>Who has hit last: the first player, or the second.</summary>
    public bool IsStart { get; private set; }
    public bool IsEnd { get; private set; }

    public void PlayStartAnima() => Strike(startSpine);

    public void PlayEndAnima() => Strike(endSpine);

    protected override void OnStart()
    {
        startSpine.Happened += name => Hit(name, byFirst: true);
        endSpine.Happened += name => Hit(name, byFirst: false);
    }

    /// <summary>Nobody plays on a deck that is not seen: the rally begins anew each time.</summary>
    protected override void OnShown(bool shown)
    {
        this.StopAnimations();
        if (!shown)
            return;
        ball.Place = startPos;
        startSpine.Play(Ready);
        endSpine.Play(Ready);
        Animate().Call(0.5f, PlayStartAnima);
    }

    private static void Strike(Puppet player)
    {
        player.Play(Swing, false);
        player.Queue(Ready);
    }

    private void Hit(string happened, bool byFirst)
    {
        if (happened != EventName)
            return;
        IsStart = byFirst;
        IsEnd = !byFirst;
        this.StopAnimations();
        Animate(MarivosManager.ANIMKEY).Append(FlightSeconds, Fly, Ease.Linear).Call(DrawsBackAt, byFirst ? PlayEndAnima : PlayStartAnima);
    }

    private void Fly(float share) =>
        ball.Place = Vector2.Lerp(startPos, endPos, IsStart ? share : 1 - share) + new Vector2(0, 4 * Arc * share * (1 - share));
}
