namespace Marivos.Content;

/// <summary>Water and light.</summary>
public static class Elements
{
    private const double Horizon = 1000;

    /// <summary>Seen from above at a slant, a round pool of light is this much wider than high.</summary>
    private const float Slant = 1.45f;

    private static readonly Vector3 Lamplight = new(1.00f, 0.72f, 0.40f);

    [Template]
    public static IEnumerable<(string, Recipe)> Pictures() =>
        [
            ("sea water", new SeaTile()),
            ("sea cap", SeaTile.Cap()),
            ("lamp light", Round(distance => MathF.Pow(1 - distance * distance, 2))),
            ("lamp halo", Round(distance => MathF.Pow(1 - distance, 2) * (1.6f - 0.6f * distance) / 1.6f)),
        ];

    /// <summary>Behind everything else.</summary>
    [Template]
    public static Sea OpenSea(Catalogue from) =>
        new()
        {
            Water = from.Pictures["sea water"],
            Cap = from.Pictures["sea cap"],
            Z = Horizon,
        };

    /// <summary>A pool of warm light, seen only where the light is not that of noon. A power of 0.6 makes the hold as bright as day.</summary>
    public static Image Lamp(Catalogue from, Vector2 place, float radius, float power) =>
        new()
        {
            Picture = from.Pictures["lamp light"],
            Pass = Pass.Light,
            Tint = Colour.Of(Lamplight * power),
            Place = place,
            ScaleX = radius,
            ScaleY = radius / Slant,
        };

    /// <summary>The glow around a bulb, by day too. About (0.3, 0.2, 0.08) suits a table lamp.</summary>
    public static Image Halo(Catalogue from, Vector2 place, float radius, Vector3 colour) =>
        new()
        {
            Picture = from.Pictures["lamp halo"],
            Pass = Pass.Glow,
            Tint = Colour.Of(colour * 1.6f),
            Place = place,
            Scale = radius,
        };

    private static Painting Round(Func<float, float> strength) =>
        new(-Vector2.One, Vector2.One, 48, (x, y) => Colour.Of(Vector3.One, strength(MathF.Min(1, new Vector2(x, y).Length()))));
}
