namespace Marivos.Workshop;

/// <summary>The colours, plants and houses of one port. The plan of the quay is the same in all.</summary>
public sealed record PortStyle(
    string Stone,
    string Band,
    string Plaza,
    string[] Walls,
    Roofing Roofing,
    string Roof,
    Action<Model>[] Landmarks
)
{
    public string Grass { get; init; } = "#97cb62";
    public string Blossom { get; init; } = "#ff9fb4";
    public string Road { get; init; } = "#b0a8ba";
    public bool Palms { get; init; }
    public bool HasCanal { get; init; }
    public Action<Model>? OwnTerminal { get; init; }

    /// <summary>Stands in the park from the start.</summary>
    public required Action<Model> Sight { get; init; }

    /// <summary>It runs along x.</summary>
    public Action<Model> Vehicle { get; init; } = Traffic.Bus;

    public void Terminal(Model model)
    {
        if (OwnTerminal != null)
            OwnTerminal(model);
        else
            model
                .Box(0, 0, 0, 5.2f, 0.12f, 3.2f, 0.05f, Palette.QuayStone)
                .ClockTower(-1.85f, 0, 4.4f, Walls[1], Roofing, Roof)
                .House(0.55f, 0, 3.7f, 2.7f, 2, Walls[0], Roofing, Roof, Palette.Shade(Plaza, 0.72f));
    }

    public void Houses(Model model) => model.Row(Roofing, Roof, Walls);
}

public static class Ports
{
    private const float PlazaAlong = 4.4f;
    private const float PlazaInland = 8.8f;

    /// <summary>By the names of the game's ports.</summary>
    public static readonly IReadOnlyDictionary<string, PortStyle> Styles = new Dictionary<string, PortStyle>
    {
        ["Miami"] = new("#fbeccb", "#f6bda9", "#bfe6df", ["#ffc9cf", "#9fe3d2", "#ffe9a8"], Roofing.Flat, "#ffe9c4", Landmarks.Miami)
        {
            Palms = true,
            OwnTerminal = Town.Terminal,
            Sight = Town.Cafe,
        },
        ["Boston"] = new("#eddcc8", "#c9705a", "#c4d0e6", ["#c9634a", "#fff6e6", "#a9503f"], Roofing.Tiled, "#5d6f8c", Landmarks.Boston)
        {
            Grass = "#a9c45a",
            Blossom = "#f5893f",
            Road = "#9a9aac",
            Sight = Town.Cafe,
        },
        ["Barcelona"] = new(
            "#fbdfb4",
            "#7fb8e0",
            "#ffc48f",
            ["#ffcf6b", "#ff9f80", "#fff0d0"],
            Roofing.Tiled,
            "#e0603f",
            Landmarks.Barcelona
        )
        {
            Palms = true,
            Blossom = "#c58be8",
            Sight = model => model.With(0, 0, 0, Resort.Market, 0.85f),
        },
        ["Amsterdam"] = new(
            "#ecd0b8",
            "#d98060",
            "#f5b97f",
            ["#b8553f", "#4f6f96", "#e6b566"],
            Roofing.Gabled,
            "#55617a",
            Landmarks.Amsterdam
        )
        {
            Grass = "#7fc45f",
            Blossom = "#ffd6e0",
            HasCanal = true,
            Vehicle = model => SeaLife.SailBoat(model, "#ff8a2b"),
            Sight = Curios.Tulips,
        },
        ["Venice"] = new("#f6e6da", "#d9a8a0", "#e6b8b0", ["#ffb9a3", "#d9765a", "#ffdc9a"], Roofing.Domed, "#7fc4b0", Landmarks.Venice)
        {
            Grass = "#8fbf6f",
            HasCanal = true,
            Vehicle = Curios.Gondola,
            Sight = model => model.ClockTower(0, 0, 2.8f, "#d9765a", Roofing.Tiled, "#7fc4b0"),
        },
        ["Egypt"] = new("#fbe3ae", "#5fc0c4", "#9fd8e0", ["#f0c890", "#fff0d0", "#e6a870"], Roofing.Domed, "#3fb0ac", Landmarks.Egypt)
        {
            Palms = true,
            Grass = "#f0cc7f",
            Blossom = "#a9c45a",
            Road = "#e0b878",
            Sight = Curios.Pyramid,
        },
        ["HongKong"] = new(
            "#e9e2da",
            "#e2705f",
            "#f5b0a0",
            ["#fff0d0", "#e2574c", "#ffc96b"],
            Roofing.Curved,
            "#3f9f80",
            Landmarks.HongKong
        )
        {
            Grass = "#6fbf7a",
            Road = "#8f94a8",
            Vehicle = Curios.Tram,
            Sight = model => model.House(0, 0, 2, 2, 1, "#e2574c", Roofing.Curved, "#ffb93f"),
        },
        ["Melbourne"] = new(
            "#f3e9d2",
            "#8fc4d6",
            "#ffe08f",
            ["#f5c860", "#d9765a", "#7fcdd6"],
            Roofing.Domed,
            "#5fae96",
            Landmarks.Melbourne
        )
        {
            Grass = "#a9d06b",
            Blossom = "#a995f0",
            Vehicle = Curios.Tram,
            Sight = Curios.Surfboards,
        },
    };

    /// <summary>In cells along the quay and across it; its edge is at 0 and the town lies below.</summary>
    public static FloorPaint Ground(PortStyle port)
    {
        FloorPaint stone = Paving(port.Stone, 1);
        FloorPaint band = Paving(port.Band, 0.5f);
        FloorPaint kerb = Paving("#fff5e2", 1);
        FloorPaint plaza = Floors.Tiles("#fff1d8", port.Plaza, 1, 0.2f);
        FloorPaint grass = Floors.Carpet(port.Grass, Palette.Shade(port.Grass, 0.94f), 1, 0.5f);
        FloorPaint road = port.HasCanal ? Patterns.Waves("#35aec4", "#8fdbe8", "#2a9ab8") : Floors.Carpet(port.Road, port.Road, 3, 1.2f);
        return (along, across) =>
        {
            float inland = -across;
            FloorPaint paint = inland switch
            {
                < 0.6f or > 24.8f and <= 25.2f or >= 28.8f and < 29.2f => kerb,
                > 4.3f and < 4.9f or > 13.5f and < 13.8f or > 15.2f and < 15.5f => band,
                > 25.2f and < 28.8f => !port.HasCanal && MathF.Abs(inland - 27) < 0.09f && Floors.Fract(along / 2) < 0.55f ? kerb : road,
                _ when IsLawn(along, inland, 0) => IsLawn(along, inland, 0.22f) ? grass : kerb,
                > 5.6f and < 12.8f when along is > -4.6f and < 14.2f => plaza,
                _ => stone,
            };
            Vector3 colour = paint(along, across);
            return paint == plaza ? DeckFloors.Compass(along - PlazaAlong, PlazaInland - inland, 3.1f, colour) : colour;
        };

        static FloorPaint Paving(string hex, float size) => Floors.Tiles(hex, Palette.Shade(hex, 0.965f), size, 0.15f);
    }

    private static bool IsLawn(float along, float inland, float margin) =>
        MathF.Abs(inland - 9.4f) < 3.5f - margin && (along < -5.2f - margin || along > 22.6f + margin)
        || MathF.Abs(inland - 20.1f) < 4.2f - margin && MathF.Abs(along - 5) > 0.8f + margin
        || inland > 30 + margin;
}
