namespace Marivos;

public enum Drift
{
    Floats,
    Leaps,

    /// <summary>Where a leaper on the same way leaves the water, and where it falls back.</summary>
    Splashes,
    Flies,
}

/// <summary>Something that passes the ship on a straight line, again and again. Nothing depends on it.</summary>
public sealed class Drifter : Image, IUpdate
{
    private const float LeapEvery = 4.5f;
    private const float LeapSeconds = 1.5f;
    private const float FallsBack = 1.3f;
    private const float SplashSeconds = 0.8f;

    private double _time;
    private float _size = 1;

    public required Vector2 From { get; init; }
    public required Vector2 To { get; init; }
    public required float Seconds { get; init; }

    /// <summary>How much of its way it has behind it at first.</summary>
    public required float Phase { get; init; }
    public required Drift Drift { get; init; }
    public required IReadOnlyList<Picture?> Frames { get; init; }

    protected override void OnStart() => _size = ScaleY;

    protected override bool RestsWhileHidden => true;

    public void Update(float deltaTime)
    {
        _time += deltaTime;
        float time = (float)((_time + Phase * Seconds) % Seconds);
        float up = MathF.Sin(time * 1.3f) * 0.04f;
        int frame = 0;
        switch (Drift)
        {
            case Drift.Floats:
                Rotation = MathF.Sin(time * 0.9f) * 2;
                break;
            case Drift.Leaps:
                float leap = MathF.Min(1, time % LeapEvery / LeapSeconds);
                float arc = float.SinPi(leap);
                up = arc * 0.55f - 0.15f;
                Rotation = 20 - leap * 85;
                Alpha = Math.Clamp(arc * 3, 0, 1);
                break;
            case Drift.Splashes:
                float beat = time % LeapEvery;
                float age = MathF.Min(1, (beat < FallsBack ? beat : beat - FallsBack) / SplashSeconds);
                up = -0.2f;
                Alpha = MathF.Min(1, (1 - age) * 2);
                Scale = _size * (0.5f + 0.8f * Ease.OutCubic(age));
                break;
            case Drift.Flies:
                // A few beats, then it glides.
                up = MathF.Sin(time * 0.7f) * 0.3f;
                frame = time % 4 < 1.5f ? (int)(time * 8) % Frames.Count : 0;
                break;
        }
        Picture = Frames[frame];
        Place = Vector2.Lerp(From, To, time / Seconds) + new Vector2(0, up);
    }
}
