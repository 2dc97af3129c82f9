using System.Globalization;

namespace Marivos.Workshop;

public enum Pattern : byte
{
    Plain,
    Wood,
    Stripes,
    Checks,
    Dots,
    Weave,
    Speckle,
    Tiles,
    Marble,
    Rings,
    Leaf,
    Fan,
}

/// <summary>What a shape is made of. Colours are linear light.</summary>
/// <param name="Sharp">How small the highlight is.</param>
/// <param name="Warmth">The red glow under the surface, where light turns into shade.</param>
public sealed record Material(Vector3 Colour, Vector3 Second, float Gloss, float Sharp, float Warmth)
{
    public Pattern Pattern { get; init; }
    public float Scale { get; init; } = 1;
    public float Glow { get; init; }

    /// <summary>Soft clay: hardly any shine.</summary>
    public static Material Clay(string hex, Pattern pattern = Pattern.Plain, string? second = null, float scale = 1) =>
        new(Hex(hex), Hex(second ?? hex), 0.10f, 14, 0.25f) { Pattern = pattern, Scale = scale };

    /// <summary>Glazed clay: a soft highlight.</summary>
    public static Material Glaze(string hex, Pattern pattern = Pattern.Plain, string? second = null, float scale = 1) =>
        new(Hex(hex), Hex(second ?? hex), 0.42f, 48, 0.12f) { Pattern = pattern, Scale = scale };

    public static Material Metal(string hex) => new(Hex(hex), Hex(hex), 0.85f, 36, 0);

    public static Material Skin(string hex) => new(Hex(hex), Hex(hex), 0.12f, 18, 0.7f);

    public static Material Light(string hex, float glow = 1) => new(Hex(hex), Hex(hex), 0.1f, 20, 0.3f) { Glow = glow };

    /// <summary>From "#rrggbb" to linear light.</summary>
    public static Vector3 Hex(string hex)
    {
        int rgb = int.Parse(hex.AsSpan().TrimStart('#'), NumberStyles.HexNumber);
        return new Vector3(Linear(rgb >> 16 & 255), Linear(rgb >> 8 & 255), Linear(rgb & 255));
    }

    private static float Linear(int part)
    {
        float value = part / 255f;
        return value <= 0.04045f ? value / 12.92f : MathF.Pow((value + 0.055f) / 1.055f, 2.4f);
    }
}
