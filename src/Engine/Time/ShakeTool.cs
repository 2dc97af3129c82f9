namespace Marivos.Engine;

/// <summary>Shakes a value with smooth noise: at full strength for half of the time, then dying down, and back to where it was.</summary>
public static class ShakeTool
{
    public const float RandomRange = 1234.5f;

    /// <param name="host">The shake ends with it, wherever the value is.</param>
    public static async void Shake(
        Node host, float magnitude, float speed, float duration, Func<Vector3> OnGetOriginal,
            Action<Vector3> OnShake, Action? OnComplete = null)
    {
        (Chance chance, Clock clock, Vector3 start) = (host.Get<Chance>(), host.Get<Clock>(), OnGetOriginal());
        float Offset() => chance.Between(-RandomRange, RandomRange);
        Vector3 offsets = new(Offset(), Offset(), Offset());
        for (float elapsed = 0; elapsed < duration; await host.NextFrame())
        {
            float share = (elapsed += clock.FrameTime) / duration;
            Vector3 at = offsets + new Vector3(share * speed);
            OnShake(start + new Vector3(Noise(at.X), Noise(at.Y), Noise(at.Z)) * magnitude * MathF.Min(1, (1 - share) * 2));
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

/// <summary>Places are those in the world. Our nodes are flat: they turn about one axis and have no scale in depth.</summary>
public static class ShakeExtensions
{
    extension(Node node)
    {
        public void SetPositionX(float x) => node.WorldPlace = node.WorldPlace with { X = x };
        public void SetPositionY(float y) => node.WorldPlace = node.WorldPlace with { Y = y };
        public void SetPositionZ(double z) => node.Z += z - node.WorldZ;
        public void SetPositionXY(Vector2 place) => node.WorldPlace = place;
        public void SetScaleXY(Vector2 scale) => (node.ScaleX, node.ScaleY) = (scale.X, scale.Y);

        public void ShakePositionX(float magnitude, float speed, float duration, Action? then = null) =>
            ShakeTool.Shake(node, magnitude, speed, duration, () => new(node.WorldPlace, 0), to => node.SetPositionX(to.X), then);

        public void ShakePositionY(float magnitude, float speed, float duration, Action? then = null) =>
            ShakeTool.Shake(node, magnitude, speed, duration, () => new(node.WorldPlace, 0), to => node.SetPositionY(to.Y), then);

        public void ShakePositionZ(float magnitude, float speed, float duration, Action? then = null) =>
            ShakeTool.Shake(node, magnitude, speed, duration, () => new((float)node.WorldZ), to => node.SetPositionZ(to.Z), then);

        public void ShakePositionXY(float magnitude, float speed, float duration, Action? then = null) =>
            ShakeTool.Shake(node, magnitude, speed, duration, () => new(node.WorldPlace, 0), to =>
                node.SetPositionXY(to.AsVector2()), then);

        public void ShakePosition(float magnitude, float speed, float duration, Action? then = null) =>
            ShakeTool.Shake(node, magnitude, speed, duration, () => new(node.WorldPlace, (float)node.WorldZ), to =>
            {
                node.SetPositionXY(to.AsVector2());
                node.SetPositionZ(to.Z);
            }, then);

        public void ShakeScaleX(float magnitude, float speed, float duration, Action? then = null) =>
            ShakeTool.Shake(node, magnitude, speed, duration, () => new(node.ScaleX), to => node.ScaleX = to.X, then);

        public void ShakeScaleY(float magnitude, float speed, float duration, Action? then = null) =>
            ShakeTool.Shake(node, magnitude, speed, duration, () => new(node.ScaleY), to => node.ScaleY = to.Y, then);

        public void ShakeScaleXY(float magnitude, float speed, float duration, Action? then = null) =>
            ShakeTool.Shake(node, magnitude, speed, duration, () => new(node.ScaleX, node.ScaleY, 0), to =>
                node.SetScaleXY(to.AsVector2()), then);

        public void ShakeRotationZ(float magnitude, float speed, float duration, Action? then = null) =>
            ShakeTool.Shake(node, magnitude, speed, duration, () => new(node.Rotation), to => node.Rotation = to.Z, then);
    }
}
