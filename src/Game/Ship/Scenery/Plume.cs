namespace Marivos;

/// <summary>Puffs that leave their sources one after another, grow and fade: smoke, spray, foam. It keeps nothing but the time.</summary>
public sealed class Plume : Drawn, IUpdate
{
    private double _time = 100;

    public required Picture? Puff { get; init; }
    public required Vector2[] Sources { get; init; }

    /// <summary>How far a puff gets in its life, and by how much it may stray from that.</summary>
    public required Vector2 Way { get; init; }
    public float Stray { get; init; }
    public required float Seconds { get; init; }
    public required int PuffsPerSource { get; init; }
    public required (float First, float Last) Sizes { get; init; }
    public float Speed { get; set; } = 1;

    protected override float Reach =>
        field > 0 ? field : field = Sources.Max(source => source.Length()) + Way.Length() + Stray + Sizes.Last;

    public void Update(float deltaTime) => _time += deltaTime * Speed;

    protected override void Draw(Frame frame)
    {
        if (Puff == null)
            return;
        for (int i = 0; i < Sources.Length * PuffsPerSource; i++)
        {
            int source = i / PuffsPerSource;
            double life = _time / Seconds + i / (double)PuffsPerSource + source * 0.618;
            float age = (float)(life % 1);
            double luck = i * 2.4 + Math.Floor(life) * 1.7;
            var stray = new Vector2((float)Math.Sin(luck * 5), (float)Math.Cos(luck * 3) * OutsideDepth.Slope);
            Vector2 at = Sources[source] + Way * age + stray * Stray * (0.25f + 0.75f * age);
            float size = float.Lerp(Sizes.First, Sizes.Last, MathF.Sqrt(age)) * (1 + 0.25f * stray.X);
            frame.Put(Puff, new Matrix3x2(size, 0, 0, size, at.X, at.Y) * InWorld, Light.Fade(MathF.Min(age * 7, 1) * (1 - age * age)));
        }
    }
}
