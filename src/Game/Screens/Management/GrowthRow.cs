namespace Marivos;

/// <summary>A value that grows with a level. A light runs over it when it has.</summary>
public sealed class GrowthRow : Box
{
    private Sequence? _pulse;

    public required Change View { get; init; }
    public required Box Light { get; init; }

    public void UpLevelAnima()
    {
        _pulse?.Kill();
        Light.Active = true;
        Light.ScaleX = 0;
        Light.ScaleY = 0;
        _pulse = Animate()
            .Append(0.16f, Light.Scaling(Vector2.One))
            .Append(0.32f, Light.Scaling(new Vector2(1.09f, 0)))
            .Insert(
                0.08f,
                0.3f,
                share => View.Now.Scale = View.Next.Scale = View.Icon.Scale = 1 + 0.2f * MathF.Sin(share * MathF.PI),
                Ease.Linear
            );
    }
}
