/*
 * Play runs Billow over 1.3 seconds with a share going from 0 to 1, then calls back.
 */
namespace Marivos;

/// <summary>The clouds that hide a building while it appears.</summary>
public sealed class SmokeBurst : Node
{
    private const float Seconds = 1.3f;

    public void Play(Action complete)
    {
        this.StopAnimations();
        Active = true;
        Animate().Append(Seconds, Billow, Ease.Linear).Then(complete);
    }

    private void Billow(float share)
    {
        // Opaque until the share reaches 0.6, then fades to nothing at 1.
        Alpha = MathF.Min(1, (1 - share) * 2.5f);
        for (int i = 0; i < Children.Count; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.4f);
            // The root spreads the clouds evenly over a disc instead of crowding them in the
            // middle.
            float far = MathF.Sqrt(i / (float)Children.Count) * (0.7f + Ease.OutCubic(share));
            Children[i].Place = new Vector2(cos * far, sin * far + share * 0.5f);
            Children[i].Scale = 1.5f * (1 - share * share * 0.7f);
        }
    }
}
