namespace Marivos.Workshop;

/// <summary>The ground of a port. All paints repeat after <see cref="PierPiece"/> cells along, so that a pier has no seams.</summary>
/// <param name="Stone">The quay and the walks.</param>
/// <param name="Band">The colour of the lines in them.</param>
/// <param name="Park">What the plots lie in.</param>
public sealed record Paving(FloorPaint Stone, string Band, FloorPaint Plaza, FloorPaint Park)
{
    public const float PierPiece = 12;
    public const float PierWidth = 13;

    /// <summary>From its top to the water, in units.</summary>
    public const float PierHeight = 0.35f;

    /// <summary>The middle of the square, along the quay and inland.</summary>
    public static readonly Vector2 Square = new(4.4f, 8.8f);

    public static readonly FloorPaint Canal = Ripples("#1f9fb4", "#5fd0d2");

    private static readonly FloorPaint Kerb = Slabs("#fff5e2", 1);

    public FloorPaint Road { get; init; } = Tarmac("#b0a8ba");

    /// <summary>The round inlay of the square: dark and light. Without them it is a compass.</summary>
    public (string Dark, string Light)? Inlay { get; init; }

    public static FloorPaint Slabs(string hex, float size) => Floors.Tiles(hex, Palette.Shade(hex, 0.965f), size, 0.15f);

    public static FloorPaint Bricks(string hex) => Floors.Planks(hex, 0.5f, 1);

    public static FloorPaint Lawn(string hex) => Floors.Carpet(hex, Palette.Shade(hex, 0.94f), 1, 0.5f);

    /// <summary>What the wind leaves on sand and on water.</summary>
    public static FloorPaint Ripples(string hex, string crest)
    {
        Vector3 trough = Material.Hex(hex);
        Vector3 light = Material.Hex(crest);
        return (along, across) =>
        {
            float wave = MathF.Sin((along + across) * 3.4f + Paint.Noise(new Vector3(along * 0.7f, across * 0.7f, 1)) * 9);
            float patch = Paint.Noise(new Vector3(along * 0.9f, across * 0.9f, 5));
            return Floors.Lit(Vector3.Lerp(trough, light, Floors.Step(0.55f, 1, wave) * patch + patch * 0.15f));
        };
    }

    /// <summary>Pale lines that draw squares within squares on a darker stone.</summary>
    public static FloorPaint Fretwork(string hex, string lines)
    {
        FloorPaint field = Slabs(hex, 0.5f);
        FloorPaint line = Slabs(lines, 1);
        return (along, across) =>
        {
            float fromMiddle = MathF.Max(MathF.Abs(Floors.Fract(along / 3) - 0.5f), MathF.Abs(Floors.Fract(across / 3) - 0.5f));
            return fromMiddle is > 0.34f and < 0.41f or < 0.09f ? line(along, across) : field(along, across);
        };
    }

    /// <summary>Rows of flowers along the quay, two of each colour.</summary>
    public static FloorPaint BulbFields(params string[] colours)
    {
        FloorPaint leaves = Lawn("#4f9f4a");
        FloorPaint[] rows = [.. colours.Select(hex => Floors.Carpet(hex, Palette.Shade(hex, 0.82f), 1, 0.3f))];
        return (along, across) =>
        {
            float row = MathF.Abs(across) / 0.7f;
            float scallop = 0.06f * MathF.Sin(along * 14);
            return Floors.Fract(row) < 0.3f + scallop ? leaves(along, across) : rows[(int)row / 2 % rows.Length](along, across);
        };
    }

    public static FloorPaint Tarmac(string hex)
    {
        FloorPaint road = Floors.Carpet(hex, hex, 0);
        return (along, across) =>
            MathF.Abs(across + 27) < 0.09f && Floors.Fract(along / 2) < 0.55f ? Kerb(along, across) : road(along, across);
    }

    /// <summary>In cells along the quay and across it; its edge is at 0 and the town lies below.</summary>
    public FloorPaint Town()
    {
        FloorPaint band = Slabs(Band, 0.5f);
        return (along, across) =>
        {
            float inland = -across;
            FloorPaint paint = inland switch
            {
                < 0.6f or > 24.8f and <= 25.2f or >= 28.8f and < 29.2f => Kerb,
                > 4.3f and < 4.9f or > 13.5f and < 13.8f or > 15.2f and < 15.5f => band,
                > 25.2f and < 28.8f => Road,
                _ when IsPark(along, inland, 0) => IsPark(along, inland, 0.22f) ? Park : Kerb,
                > 5.6f and < 12.8f when along is > -4.6f and < 10 => Plaza,
                _ => Stone,
            };
            Vector3 colour = paint(along, across);
            return paint == Plaza ? Inlaid(along - Square.X, Square.Y - inland, colour) : colour;
        };
    }

    /// <summary>The same for a pier with water on both sides. Its near wall is painted on as if it lay flat.</summary>
    public FloorPaint Pier()
    {
        FloorPaint band = Slabs(Band, 0.5f);
        FloorPaint wall = Slabs("#a08878", 1);
        return (along, across) =>
            -across switch
            {
                > PierWidth => wall(along - across, across * 2),
                < 0.6f or > PierWidth - 0.6f => Kerb(along, across),
                > 3.5f and < 4 or > 9 and < 9.5f => band(along, across),
                >= 4 and <= 9 => Plaza(along, across),
                _ => Stone(along, across),
            };
    }

    private static bool IsPark(float along, float inland, float margin) =>
        MathF.Abs(inland - 9.4f) < 3.5f - margin && (along < -5.2f - margin || along > 19.2f + margin)
        || MathF.Abs(inland - 20.1f) < 4.2f - margin && MathF.Abs(along - 5) > 0.8f + margin
        || inland > 30 + margin;

    private Vector3 Inlaid(float along, float across, Vector3 under) =>
        Inlay is var (dark, light)
            ? DeckFloors.Medallion(along, across, 2.6f, dark, light, under)
            : DeckFloors.Compass(along, across, 3.1f, under);
}
