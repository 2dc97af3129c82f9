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

/// <summary>Places and angles are those in the world. Our nodes are flat: they turn about one axis and have no scale in depth.</summary>
public static class TransformExtensions
{
    extension(Node node)
    {
        public void SetPositionX(float x) => node.WorldPlace = node.WorldPlace with { X = x };

        public void SetPositionY(float y) => node.WorldPlace = node.WorldPlace with { Y = y };

        public void SetPositionZ(double z) => node.WorldZ = z;

        public void SetPositionXY(Vector2 place) => node.WorldPlace = place;

        public void SetScaleX(float x) => node.ScaleX = x;

        public void SetScaleY(float y) => node.ScaleY = y;

        public void SetScaleXY(Vector2 scale)
        {
            node.ScaleX = scale.X;
            node.ScaleY = scale.Y;
        }

        public void SetRotationZ(float degrees) => node.WorldRotation = degrees;
    }
}

public static class ShakeExtensions
{
    extension(Node node)
    {
        public void ShakePositionX(float magnitude, float speed, float duration, Action? then = null) =>
            ShakeTool.Shake(node, magnitude, speed, duration, () => node.WorldPlace.X, node.SetPositionX, then);

        public void ShakePositionY(float magnitude, float speed, float duration, Action? then = null) =>
            ShakeTool.Shake(node, magnitude, speed, duration, () => node.WorldPlace.Y, node.SetPositionY, then);

        public void ShakePositionXY(float magnitude, float speed, float duration, Action? then = null) =>
            ShakeTool.Shake(node, magnitude, speed, duration, () => node.WorldPlace, node.SetPositionXY, then);

        /// <summary>Only the way from the start is shaken: depths are finer than a float, and must come back exactly.</summary>
        public void ShakePositionZ(float magnitude, float speed, float duration, Action? then = null)
        {
            double start = node.Z;
            ShakeTool.Shake(node, magnitude, speed, duration, () => 0f, away => node.Z = start + away, then);
        }

        public void ShakePosition(float magnitude, float speed, float duration, Action? then = null)
        {
            node.ShakePositionZ(magnitude, speed, duration);
            node.ShakePositionXY(magnitude, speed, duration, then);
        }

        public void ShakeScaleX(float magnitude, float speed, float duration, Action? then = null) =>
            ShakeTool.Shake(node, magnitude, speed, duration, () => node.ScaleX, node.SetScaleX, then);

        public void ShakeScaleY(float magnitude, float speed, float duration, Action? then = null) =>
            ShakeTool.Shake(node, magnitude, speed, duration, () => node.ScaleY, node.SetScaleY, then);

        public void ShakeScaleXY(float magnitude, float speed, float duration, Action? then = null) =>
            ShakeTool.Shake(node, magnitude, speed, duration, () => new Vector2(node.ScaleX, node.ScaleY), node.SetScaleXY, then);

        public void ShakeScale(float magnitude, float speed, float duration, Action? then = null) =>
            node.ShakeScaleXY(magnitude, speed, duration, then);

        public void ShakeRotationZ(float magnitude, float speed, float duration, Action? then = null) =>
            ShakeTool.Shake(node, magnitude, speed, duration, () => node.WorldRotation, node.SetRotationZ, then);

        public void ShakeRotation(float magnitude, float speed, float duration, Action? then = null) =>
            node.ShakeRotationZ(magnitude, speed, duration, then);
    }
}
