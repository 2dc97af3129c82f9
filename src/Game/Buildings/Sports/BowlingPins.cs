namespace Marivos;

public enum PinsMovement
{
    Idle,

    /// <summary>The ball rolls up and the pins fly.</summary>
    Play,

    /// <summary>The fallen are swept away and new ones let down.</summary>
    Take,
}

/// <summary>The pins of one lane and its ball. Its place is the foot of the first pin; each movement leads to the next.</summary>
public sealed class BowlingPins : Node, IUpdate
{
    private const float RollSeconds = 1;
    private const float FallSeconds = 0.5f;
    private const float LieSeconds = 0.6f;
    private const float SweepSeconds = 0.35f;
    private const float LowerSeconds = 0.6f;

    /// <summary>In units, as the next two.</summary>
    private const float Leap = 0.14f;
    private const float LoweredFrom = 0.2f;
    private const float Scatter = 0.09f;

    /// <summary>Before the alley, behind whatever is before that.</summary>
    private const double OverAlley = -2e-5;

    /// <summary>In cells: where the ball drops out of sight, and how far it curls on its way.</summary>
    private static readonly Vector2 Pit = new(0, 0.55f);
    private static readonly Vector2 Curl = new(0.16f, 0);

    private readonly Image _ball;
    private readonly Image[] _pins;
    private readonly Vector2[] _spots;
    private readonly Vector2 _foulLine;
    private float _time;

    /// <param name="pins">Each where it stands.</param>
    /// <param name="foulLine">In cells from the first pin: where the ball sets out.</param>
    public BowlingPins(Image[] pins, Image ball, Vector2 foulLine)
    {
        _pins = pins;
        _spots = [.. pins.Select(pin => pin.Place)];
        _ball = ball;
        _foulLine = foulLine;
        Children = [.. pins, ball];
        Play(PinsMovement.Idle);
    }

    public PinsMovement Playing { get; private set; }

    /// <summary>0 stands still.</summary>
    public float Speed { get; set; } = 1;

    private PieceLook? Alley => field ??= this.Above<Building>()?.Look.Piece(Arena.CustomId_Bowling);

    public void Play(PinsMovement movement)
    {
        Playing = movement;
        _time = 0;
        Show();
    }

    public void Update(float deltaTime)
    {
        // The alley comes to the front while it is decorated.
        if (Shown && Alley != null)
            WorldZ = Alley.WorldZ + OverAlley;
        if (Playing == PinsMovement.Idle)
            return;
        _time += deltaTime * Speed;
        if (Playing == PinsMovement.Play && _time > RollSeconds + FallSeconds + LieSeconds)
            Play(PinsMovement.Take);
        else if (Playing == PinsMovement.Take && _time > SweepSeconds + LowerSeconds)
            Play(PinsMovement.Idle);
        else
            Show();
    }

    private void Show()
    {
        _ball.Active = Playing == PinsMovement.Play;
        if (Playing == PinsMovement.Idle)
            Stand(1);
        else if (Playing == PinsMovement.Play)
        {
            Roll(Share(0, RollSeconds), Share(RollSeconds, FallSeconds));
            Topple(Share(RollSeconds, FallSeconds), alpha: 1);
        }
        else if (_time < SweepSeconds)
            Topple(1, alpha: 1 - Share(0, SweepSeconds));
        else
            Stand(Share(SweepSeconds, LowerSeconds));
    }

    private float Share(float begins, float seconds) => Math.Clamp((_time - begins) / seconds, 0, 1);

    private void Roll(float toPins, float toPit)
    {
        Vector2 cell = _foulLine * (1 - toPins) + Curl * MathF.Sin(toPins * MathF.PI) + Pit * toPit;
        _ball.Place = Cells.ToUnits(cell);
        _ball.Alpha = 1 - toPit * toPit;
    }

    private void Topple(float share, float alpha)
    {
        float way = Ease.OutQuad(share);
        for (int i = 0; i < _pins.Length; i++)
        {
            // No two fall alike.
            (float aside, float back) = MathF.SinCos(i * 2.4f + 1);
            float leap = Leap * (1 + back / 2) * 4 * share * (1 - share);
            _pins[i].Place = _spots[i] + new Vector2(aside, MathF.Abs(back) / 2) * Scatter * way + new Vector2(0, leap);
            _pins[i].Rotation = MathF.CopySign(85 + 30 * back, -aside) * way;
            _pins[i].Alpha = alpha;
        }
    }

    private void Stand(float share)
    {
        for (int i = 0; i < _pins.Length; i++)
        {
            _pins[i].Place = _spots[i] + new Vector2(0, LoweredFrom * (1 - Ease.OutCubic(share)));
            _pins[i].Rotation = 0;
            _pins[i].Alpha = Ease.OutCubic(share);
        }
    }
}
