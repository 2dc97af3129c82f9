namespace Marivos.Engine;

/// <summary>
/// Shakes a value with smooth noise: at full strength for half of the time, then dying down, and back to where it was.
/// A shake ends with its host, wherever the value is then.
/// </summary>
public static class ShakeTool
{
    public const float RandomRange = 1234.5f;

    public static void Shake(
        Node host,
        float magnitude,
        float speed,
        float duration,
        Func<float> OnGetOriginal,
        Action<float> OnShake,
        Action? OnComplete = null
    ) => Shake(host, magnitude, speed, duration, () => new Vector3(OnGetOriginal()), to => OnShake(to.X), OnComplete);

    public static void Shake(
        Node host,
        float magnitude,
        float speed,
        float duration,
        Func<Vector2> OnGetOriginal,
        Action<Vector2> OnShake,
        Action? OnComplete = null
    ) => Shake(host, magnitude, speed, duration, () => new Vector3(OnGetOriginal(), 0), to => OnShake(to.AsVector2()), OnComplete);

    public static async void Shake(
        Node host,
        float magnitude,
        float speed,
        float duration,
        Func<Vector3> OnGetOriginal,
        Action<Vector3> OnShake,
        Action? OnComplete = null
    )
    {
        RandomSource random = host.Get<RandomSource>();
        Clock clock = host.Get<Clock>();
        Vector3 start = OnGetOriginal();
        float Offset() => random.Between(-RandomRange, RandomRange);
        Vector3 offsets = new(Offset(), Offset(), Offset());
        float elapsed = 0;
        while (elapsed < duration)
        {
            elapsed += clock.FrameTime;
            // The last frame may reach beyond the end, and by much in a short shake: the strength must not turn over there.
            float share = elapsed / duration;
            float strength = magnitude * Math.Clamp((1 - share) * 2, 0, 1);
            Vector3 at = offsets + new Vector3(share * speed);
            OnShake(start + new Vector3(Noise(at.X), Noise(at.Y), Noise(at.Z)) * strength);
            await host.NextFrame();
        }
        OnShake(start);
        OnComplete?.Invoke();
    }

    /// <summary>Gradient noise from -1 to 1.</summary>
    private static float Noise(float at)
    {
        int whole = (int)MathF.Floor(at);
        float part = at - whole;
        return 2 * float.Lerp(Slope(whole) * part, Slope(whole + 1) * (part - 1), part * part * (3 - 2 * part));

        static float Slope(int at)
        {
            uint bits = (uint)at * 0x9E3779B1;
            return ((bits ^ bits >> 15) * 0x85EBCA6B >> 16) / 32767.5f - 1;
        }
    }
}

public static partial class ShakeExtensions
{
    extension(Node node)
    {
        public void ShakePositionXY(float magnitude, float speed, float duration, Action? then = null) =>
            ShakeTool.Shake(node, magnitude, speed, duration, () => node.WorldPlace, place => node.WorldPlace = place, then);
    }
}
