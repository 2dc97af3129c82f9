using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>What the player builds in each port, from the second level to the fifth. A plot is 5.2 by 4 cells.</summary>
public static class Landmarks
{
    private const string Brick = "#c9634a";
    private const string Slate = "#5d6f8c";
    private const string Tile = "#e8684a";
    private const string Sand = "#f3d9a0";
    private const string Lawn = "#97cb62";
    private const string Planks = "#d9a066";
    private const string Paving = "#f3e3c4";
    private const string Jade = "#3f9f80";

    public static readonly Action<Model>[] Miami =
    [
        model =>
            model
                .Plot(Planks, Pattern.Wood)
                .Basin(1.3f, 0.9f, 1.9f, 1.4f)
                .With(-0.6f, 0.1f, -0.6f, Resort.Market, 0.78f)
                .With(1.9f, 0.1f, -1, Curios.Pelican, 1.5f, -45)
                .With(0.9f, 0.15f, 1, Curios.Pelican, 0.8f, 20),
        model =>
            model
                .Plot(Paving)
                .Row(Roofing.Flat, "#ffe9c4", "#ffb9c9", "#9fe3d2", "#ffe08a")
                .With(0.8f, 2.5f, -0.6f, Curios.Cone)
                .With(1.5f, 0.1f, 1.4f, Quayside.IceCart)
                .Tables(1.4f, -1.7f),
        model => model.With(0, 0, 0, Resort.Hotel, 1.1f),
        model =>
            model
                .Plot(Lawn, Pattern.Speckle)
                .Basin(0.3f, 0.3f, 3.4f, 2.4f)
                .With(-2, 0.1f, -1.3f, palm => Quayside.Palm(palm))
                .With(0.2f, 0.1f, -0.4f, Curios.Flamingo, 1.9f, -45)
                .With(1.5f, 0.1f, 0.7f, Curios.Flamingo, 1, 140)
                .With(-0.8f, 0.1f, 1, Curios.Flamingo, 1.1f, -20)
                .With(2, 0.1f, -1.5f, Quayside.Bush),
    ];

    public static readonly Action<Model>[] Boston =
    [
        model =>
            model
                .Plot(Paving)
                .House(0, -0.6f, 3.8f, 2.3f, 2, "#8fb8d6", Roofing.Tiled, Slate, "#e2474c")
                .Tables(1.45f, -1.7f, 1.7f)
                .Box(1.2f, 2.5f, -1, 0.45f, 1.1f, 0.45f, 0.04f, Material.Clay(Brick)),
        model => model.Plot(Lawn).With(-0.9f, 0, -0.2f, Town.Lighthouse).House(1.5f, 0.5f, 1.6f, 1.7f, 1, "#fffaf0", Roofing.Tiled, Tile),
        model =>
            model
                .Plot(Planks, Pattern.Wood)
                .House(-1.2f, -0.3f, 2.3f, 3, 2, "#b8483f", Roofing.Gabled, Slate)
                .With(1.4f, 0.3f, 0.2f, boat => SeaLife.SailBoat(boat, "#2c5590"), 1.4f, -70),
        model => model.Plot(Paving).House(0, -0.55f, 4.4f, 2.4f, 2, Brick, Roofing.Domed, "#f0b04a").Colonnade(1.4f, 3, 1.7f),
    ];

    public static readonly Action<Model>[] Barcelona =
    [
        model => model.Plot(Paving).Row(Roofing.Tiled, Tile, "#ffcf6b", "#ff9f80", "#fff0d0").Tables(1.4f, -1.7f, 0, 1.7f),
        model => model.Plot(Sand).With(0, 0.1f, 0, Curios.MosaicSteps),
        model =>
            model.Plot(Sand, Pattern.Speckle).With(0, 0.1f, -0.5f, stage => Curios.Shell(stage, "#ff8f6b")).Lanterns(2, 1.7f, "#ffd86b"),
        model => model.Plot(Paving).With(0, 0.1f, 0, Curios.Belvedere),
    ];

    public static readonly Action<Model>[] Amsterdam =
    [
        model =>
            model
                .Plot(Lawn)
                .With(0, 0.1f, 0.9f, Curios.Tulips)
                .Booth(-1.6f, -1, "#e2474c", "#ff5f7a", "#ffd23f")
                .Booth(0, -1, "#ff8a2b", "#c58be8", "#fff6e6")
                .Booth(1.6f, -1, "#5f8fe0", "#ff8a2b", "#e2474c"),
        model =>
            model
                .Plot(Planks, Pattern.Wood)
                .House(0, -1, 4.2f, 1.6f, 1, "#3f8f6a", Roofing.Tiled, Tile, "#ff8a2b")
                .With(-1.6f, 0.15f, 1.2f, bicycle => Curios.Bicycle(bicycle, 0))
                .With(0, 0.15f, 1.2f, bicycle => Curios.Bicycle(bicycle, 1))
                .With(1.6f, 0.15f, 1.2f, bicycle => Curios.Bicycle(bicycle, 2))
                .With(0, 1.95f, -1, bicycle => Curios.Bicycle(bicycle, 3), 1.7f),
        model =>
            model
                .Plot(Paving)
                .Row(Roofing.Gabled, Slate, Brick, "#4f6f96", "#e6b566")
                .Basin(0, 1.45f, 4.6f, 0.7f)
                .With(0.4f, 0.2f, 1.45f, Curios.Gondola, 0.8f),
        model => model.Plot(Lawn).With(0, 0.1f, -0.7f, Curios.Windmill).With(0, 0.1f, 1.3f, Curios.Tulips, 0.7f),
    ];

    public static readonly Action<Model>[] Venice =
    [
        model =>
            model
                .Plot(Planks, Pattern.Wood)
                .House(-0.4f, -1.1f, 3.6f, 1.5f, 1, "#d98a5f", Roofing.Tiled, Tile)
                .Basin(0, 0.9f, 4.6f, 1.7f)
                .With(-0.7f, 0.2f, 0.5f, Curios.Gondola)
                .With(0.7f, 0.2f, 1.3f, Curios.Gondola)
                .Can(2.2f, 0, 0, 0.09f, 1.9f, 0.04f, Material.Glaze("#e2474c", Pattern.Rings, "#fffaf0")),
        model =>
            model
                .Plot(Paving)
                .House(0, -0.4f, 3.6f, 2.6f, 2, "#d9a0d0", Roofing.Flat, "#f3d0b0", "#7b4fa3")
                .With(0, 3.2f, -0.2f, Curios.Mask, 1.2f, 40),
        model =>
            model
                .Plot(Paving)
                .House(-0.5f, -0.6f, 3.4f, 2.2f, 2, Brick, Roofing.Tiled, Tile)
                .With(0, 0.1f, 1.3f, Curios.Vases)
                .Can(1.85f, 0, -1, 0.42f, 4.2f, 0.05f, Material.Clay(Brick, Pattern.Rings, "#a94f3c"), 0.26f),
        model => model.Plot(Paving).House(0, -0.5f, 4.4f, 2.6f, 2, "#ffd0c0", Roofing.Domed, "#7fc4b0").Colonnade(1.45f, 3.6f, 2),
    ];

    public static readonly Action<Model>[] Egypt =
    [
        model =>
            model
                .Plot(Sand)
                .House(0, -1.1f, 4.6f, 1.5f, 2, "#f0c890", Roofing.Domed, "#3fb0ac")
                .Booth(-1.6f, 1, "#e2474c", "#e8742b", "#c9342b")
                .Booth(0, 1, "#3fb0ac", "#ffc130", "#8f9f3d")
                .Booth(1.6f, 1, "#ff8a2b", "#a9532b", "#ffc130"),
        model =>
            model
                .Plot(Sand)
                .Basin(0.7f, 0.2f, 3.2f, 3)
                .House(-1.7f, -0.8f, 1.4f, 1.8f, 1, "#fff0d0", Roofing.Domed, "#5f8fe0")
                .With(0.7f, 0.2f, 0.2f, boat => SeaLife.SailBoat(boat, "#c98a4f"), 1.4f, -30),
        model =>
            model
                .Plot(Lawn)
                .Basin(0, 0.4f, 1.4f, 2.4f)
                .With(
                    0,
                    0.1f,
                    -1.4f,
                    obelisk => obelisk.Hip(0, 0.6f, 0.6f, 3.2f, 0.6f, Material.Clay(Sand)).Hip(3.2f, 0.38f, 0.38f, 0.4f, 0.05f, Gold)
                )
                .With(-1.8f, 0.1f, -1, palm => Quayside.Palm(palm))
                .With(1.8f, 0.1f, -1, palm => Quayside.Palm(palm, 2.6f))
                .With(-1.8f, 0.1f, 1.2f, palm => Quayside.Palm(palm, 2), 0.8f)
                .With(1.8f, 0.1f, 1.2f, Quayside.Bush),
        model =>
            model
                .Plot(Sand, Pattern.Speckle)
                .Box(0, 0.1f, 0, 3.4f, 0.5f, 3.6f, 0.06f, Material.Clay(Sand, Pattern.Stripes, "#3fb0ac", 0.4f))
                .With(0, 0.6f, -0.1f, Curios.Sphinx, 1.5f),
    ];

    public static readonly Action<Model>[] HongKong =
    [
        model => model.Plot(Paving).Row(Roofing.Curved, Jade, "#e2574c", "#fff0d0", "#ffc96b").Lanterns(1.9f, 1.6f, "#ff4f3f"),
        model =>
            model
                .Plot(Planks, Pattern.Wood)
                .House(-0.7f, -0.5f, 2.8f, 2.2f, 1, "#e2574c", Roofing.Curved, "#ffb93f")
                .With(1.7f, 0.1f, 0.9f, Curios.Noodles)
                .Tables(1.45f, -1.7f, -0.2f),
        model => model.Plot(Paving).House(0, -1.2f, 3.8f, 1.2f, 1, "#fff0d0", Roofing.Curved, "#e2574c").With(0, 0.15f, 0.9f, Curios.Tram),
        model => model.Plot(Paving).With(0, 0.1f, 0, Curios.Skyscraper).With(2, 0.1f, 1.2f, tree => Quayside.Tree(tree, "#ff9fb4"), 0.8f),
    ];

    public static readonly Action<Model>[] Melbourne =
    [
        model =>
            model
                .Plot(Sand, Pattern.Speckle)
                .House(-0.5f, -0.7f, 3.4f, 2, 1, "#5fd0d6", Roofing.Tiled, "#e6bf6b", "#ffc145")
                .With(0.6f, 0.1f, 1.4f, Curios.Surfboards)
                .With(1.9f, 0.1f, -1.2f, palm => Quayside.Palm(palm, 2.6f)),
        model =>
            model
                .Plot(Paving)
                .With(-0.8f, 0.05f, -0.5f, Town.Cafe, 0.9f)
                .House(1.65f, -0.6f, 1.5f, 2.2f, 3, Brick, Roofing.Gabled, Slate)
                .Tables(1.5f, 0.2f, 1.8f),
        model =>
            model
                .Plot(Sand, Pattern.Speckle)
                .Basin(0.8f, 0.9f, 3, 1.5f)
                .Ball(-1.2f, 0.1f, -0.8f, 1.2f, 0.8f, 0.9f, Material.Clay("#b9b0a8"))
                .With(-1.2f, 0.8f, -0.8f, Showpieces.Penguin, 2.6f, 45)
                .With(0.6f, 0.1f, -0.8f, Showpieces.Penguin, 1.6f, 30)
                .With(1.7f, 0.1f, -0.6f, Showpieces.Penguin, 1.3f, 60)
                .With(-1.6f, 0.1f, 1.1f, Showpieces.Penguin, 1.4f, 50),
        model => model.Plot(Lawn).With(0, 0.1f, -0.1f, Curios.Glasshouse).With(2.1f, 0.1f, 1.4f, Quayside.Bush),
    ];
}
