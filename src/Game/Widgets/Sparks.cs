namespace Marivos;

/// <summary>A flash, and small stars that fly out of it to the rim of the box. Unseen between two bursts.</summary>
public sealed class Sparks : Box
{
    private Sequence? _burst;

    public required Box Flash { get; init; }
    public required IReadOnlyList<Box> Stars { get; init; }

    public void Burst()
    {
        _burst?.Kill();
        Active = true;
        Spread(0);
        _burst = Animate().Append(0.7f, Spread, Ease.Linear).Then(() => Active = false);
    }

    private void Spread(float time)
    {
        float way = Ease.OutCubic(time);
        Flash.Scale = 0.3f + way;
        Flash.Alpha = (1 - time) * (1 - time);
        for (int i = 0; i < Stars.Count; i++)
        {
            (float sin, float cos) = MathF.SinCos((i + 0.3f) * MathF.Tau / Stars.Count);
            float reach = Width / 2 * (i % 2 == 0 ? 1 : 0.72f);
            Stars[i].Place = new Vector2(cos * way, sin * way - 0.18f * time * time) * reach;
            Stars[i].Scale = MathF.Sin(MathF.Sqrt(time) * MathF.PI);
            Stars[i].Rotation = i * 50 + 200 * way;
        }
    }
}
