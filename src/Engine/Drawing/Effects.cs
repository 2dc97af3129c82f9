namespace Marivos.Engine;

/// <summary>What happens to the colours of a sprite after its tint. It travels in the corners, so it never breaks a batch.</summary>
/// <param name="Band">A plane over the view: the shine lies where it is between -1 and 1.</param>
public readonly record struct Effects(float Grey, Colour Wash, float WashFactor, Vector3? Band = null);

/// <summary>The band of light that sweeps over what is precious.</summary>
public static class Shine
{
    public const float Sweep = 0.8f;
    public const float Pause = 2;

    private const float Width = 0.141f;
    private const float Degrees = 124;

    /// <summary>Where the band lies over a rectangle at this moment; nowhere during the pause.</summary>
    public static Vector3? At(double seconds, in Matrix3x2 place, Vector2 corner, Vector2 size)
    {
        float progress = (float)(seconds % (Sweep + Pause)) / Sweep;
        if (progress >= 1 || !Matrix3x2.Invert(place, out Matrix3x2 back))
            return null;
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(Degrees));
        var way = new Vector2(sin, cos);
        float length = Vector2.Dot(Vector2.Abs(way), size);
        if (length <= 0)
            return null;
        Vector2 slope = way / (length * Width);
        float middle = (progress - 0.5f) * (1 / Width + 2);
        return new Vector3(
            Vector2.Dot(slope, new Vector2(back.M11, back.M12)),
            Vector2.Dot(slope, new Vector2(back.M21, back.M22)),
            Vector2.Dot(slope, back.Translation - corner - size / 2) - middle
        );
    }
}

/// <summary>The light of a place: every colour is multiplied by it and by the lamps of <see cref="Pass.Light"/>.</summary>
public readonly record struct AmbientLight(Vector3 Ambient)
{
    public static readonly AmbientLight Noon = new(Vector3.One);
    public static readonly AmbientLight Afternoon = new(new Vector3(1.035f, 0.985f, 0.925f));
    public static readonly AmbientLight Hold = new(new Vector3(0.42f, 0.50f, 0.68f));
}
