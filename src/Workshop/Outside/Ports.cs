/*
 * Sets how eight ports look on one common plan of the quay. A PortStyle holds colours, light and
 * paving as values and holds shapes as delegates, which draw into the Model they are handed when
 * called, so making a style draws nothing. Ports makes the eight styles once and files them by
 * name in Styles; a caller looks one up, then invokes its delegates or calls Terminal and Houses,
 * which put the style's colours on standard buildings. The shapes themselves come from classes
 * such as Skylines, Landmarks and Gardens.
 */
using static Marivos.Workshop.Paving;

namespace Marivos.Workshop;

/// <summary>All that makes one port a place of its own. The plan of the quay is the same in all.</summary>
public sealed record PortStyle(string[] Walls, Roofing Roofing, string Roof, string Awning)
{
    /// <summary>
    /// Required members make the compiler reject a port that leaves one out; the others fall back
    /// to a default shape, null or false. In all eight styles the monument is a method of Skylines.
    /// </summary>
    public required Action<Model> Monument { get; init; }
    /// <summary>
    /// The array is kept by reference, so changing an entry later changes the style too. Record
    /// equality also compares it by identity: two styles built alike are not equal.
    /// </summary>
    public required Action<Model>[] Landmarks { get; init; }
    public required Action<Model>[] Gardens { get; init; }
    /// <summary>
    /// Four grounds come in order, then Road and Inlay if wanted. The fourth lies where most ports
    /// have lawn, and Venice fills it with Canal. Miami, Barcelona and Melbourne set no Road and
    /// keep what Paving gives.
    /// </summary>
    public required Paving Paving { get; init; }
    /// <summary>
    /// Independent of IsDusk. Hong Kong sets both a dim light, (0.68, 0.69, 0.9), and the flag, so
    /// another port with lit lamps has to set the two together.
    /// </summary>
    public required AmbientLight Light { get; init; }

    /// <summary>It is so late in the day that the lamps are lit.</summary>
    public bool IsDusk { get; init; }

    /// <summary>It lines the quay. The next three stand in the parks.</summary>
    public required Action<Model> Tree { get; init; }
    /// <summary>
    /// It need not be a tree. Venice has water in its parks, so it puts mooring poles here and, at
    /// 0.6 of the size, in Bush.
    /// </summary>
    public required Action<Model> ParkTree { get; init; }
    public required Action<Model> Bush { get; init; }
    /// <summary>
    /// A lawn of 2.8 by 1.6 unless the port brings its own. Boston lays pumpkins, Venice a gondola
    /// and Egypt a pyramid at half size; Amsterdam's bicycle stands on a base of 2.2 by 1.2, within
    /// the lawn's measure.
    /// </summary>
    public Action<Model> Bed { get; init; } = model => Quayside.Lawn(model, 2.8f, 1.6f);
    public Action<Model> Lamp { get; init; } = Lamps.Lantern;

    /// <summary>Without one the square has a fountain.</summary>
    public Action<Model>? Statue { get; init; }
    /// <summary>
    /// Null in every port but Miami. The delegate is handed the model and not the style, so walls,
    /// roof and awning do not reach it.
    /// </summary>
    public Action<Model>? OwnTerminal { get; init; }
    public required Action<Model> Boat { get; init; }

    /// <summary>It runs along x.</summary>
    public Action<Model> Vehicle { get; init; } = Traffic.Bus;
    /// <summary>
    /// Derived from the road, so there is no flag to keep in step. Amsterdam and Venice set Road to
    /// Canal and get true; Boston's tarmac gives false. Canal as the fourth ground does not count.
    /// </summary>
    public bool HasCanal => Paving.Road == Canal;

    /// <summary>
    /// The standard terminal needs at least two walls, for the house takes Walls[0] and the tower
    /// Walls[1]; with fewer the index throws. A port with its own terminal never gets that far.
    /// </summary>
    public void Terminal(Model model)
    {
        // The standard parts share a base 5.2 wide, from x = -2.6 to 2.6. The house is 3.7 wide
        // about 0.55, so it covers -1.3 to 2.4, and the tower stands at -1.85 in what is left.
        // Widening the house means moving the tower or the base as well.
        if (OwnTerminal != null)
            OwnTerminal(model);
        else
            model
                .Box(0, 0, 0, 5.2f, 0.12f, 3.2f, 0.05f, Palette.QuayStone)
                .ClockTower(-1.85f, 0, 4.4f, Walls[1], Roofing, Roof)
                .House(0.55f, 0, 3.7f, 2.7f, 2, Walls[0], Roofing, Roof, Awning);
    }

    /// <summary>
    /// Hands on the whole array of walls, three in each of the eight ports, where Terminal takes
    /// the first two. Roof shape and colour are the same as the standard terminal's.
    /// </summary>
    public void Houses(Model model) => model.Row(Roofing, Roof, Walls);
}

/// <summary>
/// Styles is filled when the class is initialised, so callers share the same instances, and an
/// exception in one port's method makes all of them unusable. Until the dictionary is complete
/// Styles is null, so Landmarks, Gardens and the like must not read it while they initialise. Keys
/// must match exactly: "HongKong" is found, "Hong Kong" is not. A new port needs a method and an
/// entry here.
/// </summary>
public static class Ports
{
    /// <summary>By the names of the game's ports.</summary>
    public static readonly IReadOnlyDictionary<string, PortStyle> Styles = new Dictionary<string, PortStyle>
    {
        ["Miami"] = Miami(),
        ["Boston"] = Boston(),
        ["Barcelona"] = Barcelona(),
        ["Amsterdam"] = Amsterdam(),
        ["Venice"] = Venice(),
        ["Egypt"] = Egypt(),
        ["HongKong"] = HongKong(),
        ["Melbourne"] = Melbourne(),
    };

    /// <summary>Pastels and palms at noon.</summary>
    private static PortStyle Miami() =>
        new(["#ffc9cf", "#9fe3d2", "#ffe9a8"], Roofing.Flat, "#ffe9c4", "#3fb0ac")
        {
            Monument = Skylines.SunWheel,
            Landmarks = Landmarks.Miami,
            Gardens = Gardens.Miami,
            Paving = new(Slabs("#fbeccb", 1), "#f6a9a0", Floors.Tiles("#fff1d8", "#a9e0d6", 1, 0.2f), Lawn("#97cb62")),
            Light = AmbientLight.Noon,
            Tree = model => model.With(0, 0, 0, palm => Quayside.Palm(palm, 3.4f), yaw: 45),
            ParkTree = model => model.With(0, 0, 0, palm => Quayside.Palm(palm, 2.6f), 0.85f, 160),
            Bush = Quayside.Bush,
            OwnTerminal = Town.Terminal,
            Boat = model => SeaLife.SailBoat(model),
        };

    /// <summary>Brick and maples on an afternoon in autumn.</summary>
    private static PortStyle Boston() =>
        new(["#c9634a", "#fff6e6", "#a9503f"], Roofing.Tiled, "#5d6f8c", "#2c4a7c")
        {
            Monument = Skylines.MeetingHouse,
            Landmarks = Landmarks.Boston,
            Gardens = Gardens.Boston,
            Paving = new(
                Bricks("#b47c6c"),
                "#e6dcd2",
                Bricks("#b4b0b8"),
                Lawn("#98a855").Strewn(0.7f, 0.13f, "#e2502f", "#f5892f", "#ffc130")
            )
            {
                Road = Tarmac("#8a8a9c"),
                Inlay = ("#2c4a7c", "#b8434c"),
            },
            Light = new AmbientLight(new Vector3(1.03f, 0.96f, 0.87f)),
            Tree = model => Quayside.Tree(model, "#ffa52f"),
            ParkTree = model => Quayside.Tree(model, "#e8503a"),
            Bush = model => Flora.Shrub(model, "#b8583a", "#ff8a2b"),
            Bed = Curios.Pumpkins,
            Statue = Statues.Lobster,
            Boat = Boats.TallShip,
        };

    /// <summary>Waves of mosaic, pines and oranges in a high sun.</summary>
    private static PortStyle Barcelona() =>
        new(["#ffcf6b", "#ff9f80", "#fff0d0"], Roofing.Tiled, "#e0603f", "#c23b4e")
        {
            Monument = Skylines.Cathedral,
            Landmarks = Landmarks.Barcelona,
            Gardens = Gardens.Barcelona,
            Paving = new(
                Patterns.Waves("#f6e2c0", "#f0c8a0", "#e6ab84", 1.528f),
                "#3f8fd6",
                Slabs("#fff6e6", 0.5f).Strewn(0.5f, 0.23f, "#8fc0e8", "#ffe0a0", "#9fdcd2", "#b4d8f0"),
                Lawn("#a9b85a")
            )
            {
                Inlay = ("#2f7fc4", "#f0803f"),
            },
            Light = new AmbientLight(new Vector3(1.05f, 1.01f, 0.95f)),
            Tree = Flora.UmbrellaPine,
            ParkTree = Flora.OrangeTree,
            Bush = model => Flora.Shrub(model, "#c45fc0", "#ff8fd0"),
            Statue = Statues.Salamander,
            Boat = model => SeaLife.SailBoat(model, "#ffc130", "#ff8a6b"),
        };

    /// <summary>Clinker, willows and fields of tulips on a cool morning.</summary>
    private static PortStyle Amsterdam() =>
        new(["#b8553f", "#4f6f96", "#e6b566"], Roofing.Gabled, "#55617a", "#ff8a2b")
        {
            Monument = Skylines.CanalFront,
            Landmarks = Landmarks.Amsterdam,
            Gardens = Gardens.Amsterdam,
            Paving = new(
                Patterns.Herringbone("#b89888"),
                "#c9504a",
                Floors.Tiles("#f6f6f6", "#6f9ad6", 1, 0.3f),
                BulbFields("#e8374c", "#ffcf2f", "#ff8fb8", "#a86fe0", "#ff8a2b")
            )
            {
                Road = Canal,
                Inlay = ("#2f56a8", "#8fb4e6"),
            },
            Light = new AmbientLight(new Vector3(0.93f, 0.98f, 1.05f)),
            Tree = Flora.Willow,
            ParkTree = model => Quayside.Tree(model, "#6fb85a"),
            Bush = model => Flora.Shrub(model, "#4f9f4a", "#e8374c"),
            Bed = model =>
                model.Box(0, 0, 0, 2.2f, 0.1f, 1.2f, 0.04f, Palette.Oak).With(0, 0.1f, 0, bicycle => Curios.Bicycle(bicycle, 1), 1.4f),
            Statue = Statues.Clog,
            Boat = Boats.Barge,
            Vehicle = Boats.Barge,
        };

    /// <summary>Water where others have lawns, in the rose of the evening.</summary>
    private static PortStyle Venice() =>
        new(["#ffb9a3", "#d9765a", "#ffdc9a"], Roofing.Domed, "#7fc4b0", "#a8465a")
        {
            Monument = Skylines.Campanile,
            Landmarks = Landmarks.Venice,
            Gardens = Gardens.Venice,
            Paving = new(Slabs("#d6ccd0", 1), "#fff6ee", Fretwork("#a09cb0", "#fff6ee"), Canal)
            {
                Road = Canal,
                Inlay = ("#8c2f48", "#d98a8a"),
            },
            Light = new AmbientLight(new Vector3(1.05f, 0.91f, 0.9f)),
            Tree = Flora.Cypress,
            ParkTree = model => Curios.MooringPoles(model, "#e2474c"),
            Bush = model => model.With(0, 0, 0, poles => Curios.MooringPoles(poles, "#3f6fc4"), 0.6f),
            Bed = model => model.With(0, 0, 0, Curios.Gondola, 1.3f, 80),
            Statue = Statues.WingedLion,
            Boat = model => model.With(0, 0, 0, Curios.Gondola, 1.1f),
            Vehicle = Curios.Gondola,
        };

    /// <summary>Sand and sandstone in the heat.</summary>
    private static PortStyle Egypt() =>
        new(["#f0c890", "#fff0d0", "#e6a870"], Roofing.Domed, "#3fb0ac", "#2f9fc0")
        {
            Monument = Skylines.Pyramids,
            Landmarks = Landmarks.Egypt,
            Gardens = Gardens.Egypt,
            Paving = new(Floors.Planks("#f3e6cc", 1, 2), "#2f9fc0", Fretwork("#f0dcb4", "#5fbcc4"), Ripples("#e6bc7c", "#fbe6b4"))
            {
                Road = Ripples("#cf9858", "#e6b878"),
                Inlay = ("#234f9a", "#3fb0b8"),
            },
            Light = new AmbientLight(new Vector3(1.05f, 0.99f, 0.88f)),
            Tree = model => Flora.DatePalm(model, 3.3f),
            ParkTree = model => Flora.DatePalm(model, 2.1f),
            Bush = Flora.Papyrus,
            Bed = model => model.With(0, 0, 0, Curios.Pyramid, 0.5f),
            Statue = Statues.Cat,
            Boat = Boats.Felucca,
        };

    /// <summary>Lanterns and bamboo in the blue hour.</summary>
    private static PortStyle HongKong() =>
        new(["#fff0d0", "#e2574c", "#ffc96b"], Roofing.Curved, "#3f9f80", "#c23b4e")
        {
            Monument = Skylines.Pagoda,
            Landmarks = Landmarks.HongKong,
            Gardens = Gardens.HongKong,
            Paving = new(Slabs("#b4b0c0", 1), "#e2503f", Fretwork("#c4453a", "#f0b04a"), Lawn("#4fa870").Strewn(0.9f, 0.09f, "#ffb4d0"))
            {
                Road = Tarmac("#7f8498"),
                Inlay = ("#1f7f66", "#4fb894"),
            },
            Light = new AmbientLight(new Vector3(0.68f, 0.69f, 0.9f)),
            IsDusk = true,
            Tree = Flora.Bamboo,
            ParkTree = model => Quayside.Tree(model, "#ff8fc4"),
            Bush = model => Flora.Shrub(model, "#3c8548", "#ff4f6f"),
            Lamp = Curios.PaperLanterns,
            Statue = Statues.GoldenFlower,
            Boat = Boats.Junk,
            Vehicle = Curios.Tram,
        };

    /// <summary>Bluestone, boardwalk, red earth and gum trees in a clear light.</summary>
    private static PortStyle Melbourne() =>
        new(["#7fcdd6", "#fff6e6", "#d9765a"], Roofing.Tiled, "#e2705f", "#ffc145")
        {
            Monument = Skylines.Station,
            Landmarks = Landmarks.Melbourne,
            Gardens = Gardens.Melbourne,
            Paving = new(
                Bricks("#8f9fbc"),
                "#ffcf4a",
                Floors.Planks("#e0b888", 0.5f, 4, across: true),
                Lawn("#d07f4f").Strewn(1.1f, 0.2f, "#a9b85a", "#c4c468")
            )
            {
                Inlay = ("#2f8f6a", "#f2c44a"),
            },
            Light = new AmbientLight(new Vector3(0.99f, 1.03f, 1.03f)),
            Tree = Flora.GumTree,
            ParkTree = model => Quayside.Tree(model, "#a08af0"),
            Bush = model => Flora.Shrub(model, "#e8c83f", "#fff3a0"),
            Statue = Statues.Kangaroo,
            Boat = model => SeaLife.SailBoat(model, "#2f9f6a", "#ffe08a"),
            Vehicle = Curios.Tram,
        };
}
