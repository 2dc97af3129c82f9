using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>What fills the four plots of a port until they are built on. It is low, so that a building is a step up.</summary>
public static class Gardens
{
    private const string Flagstones = "#f3e3d4";

    public static readonly Action<Model>[] Miami =
    [
        model => model.Sunbeds(-1, 1.5f, 0).Sunbeds(1.4f, 0.2f, 1).Sunbeds(-1, -1.6f, 2),
        model => model.With(0, 0, 0, Curios.Carousel, 1.1f),
        model => model.Market("#8fcf4d", "#ff8fb0", "#ff8a2b", "#e2474c", "#ffd23f"),
        model => model.Pond(tree => Quayside.Tree(tree, "#ff9fb4")).With(0.3f, 0.15f, 0.2f, Terrace.RubberDuck),
    ];

    public static readonly Action<Model>[] Boston =
    [
        Ballpark,
        model => model.Pond(tree => Quayside.Tree(tree, "#e8503a")).Swan(0.5f, 0.4f).Swan(-0.6f, -0.3f),
        model => model.Market("#2c4a7c", "#c23b4e", "#ff8a2b", "#f5a52f"),
        model => model.Plot("#b98557", Pattern.Wood).Grove(chest => chest.With(0, 0, 0, Cargo.Crate, 1.6f)),
    ];

    public static readonly Action<Model>[] Barcelona =
    [
        Pitch,
        model => model.Market("#e2474c", "#ffc130", "#ff8a2b", "#8fcf4d", "#e2474c"),
        model => model.Plot("#e8b878").Grove(Flora.OrangeTree),
        model => model.Plot("#f3d9a0").Sunbeds(-1.2f, 0, 0).Sunbeds(1.1f, -0.6f, 2),
    ];

    public static readonly Action<Model>[] Amsterdam =
    [
        model => model.Plot("#8a6a4a").With(0, 0.1f, -0.9f, Curios.Tulips).With(0, 0.1f, 0.9f, Curios.Tulips),
        model => model.Plot("#d9a890").Grove(Cheeses),
        model => model.Plot(Flagstones).Grove(rack => rack.With(0, 0, 0, bicycle => Curios.Bicycle(bicycle, 0), 1.5f)),
        model => model.Pond(Flora.Willow).With(0.3f, 0.15f, 0.2f, Terrace.RubberDuck),
    ];

    public static readonly Action<Model>[] Venice =
    [
        model => model.Plot(Flagstones).Tables(-0.9f, -1.5f, 0.6f).Tables(1, -0.6f, 1.6f).With(2, 0.1f, -1.4f, Flora.Cypress),
        Bridge,
        model => model.Plot(Flagstones).Market("#7b4fa3", "#c23b4e", "#f0b04a", "#5fd0d6"),
        model => model.Plot("#8fbf6f").Grove(Flora.Cypress),
    ];

    public static readonly Action<Model>[] Egypt =
    [
        Camp,
        Ruin,
        model => model.Pond(palm => Flora.DatePalm(palm, 2.4f)).With(1.6f, 0, 1.3f, Flora.Papyrus, 1.4f),
        model => model.Market("#3fb0ac", "#e2474c", "#e8742b", "#ffc130"),
    ];

    public static readonly Action<Model>[] HongKong =
    [
        model => model.Market("#e2474c", "#ffb93f", "#fff6e6", "#ff8a2b").Lanterns(2.2f, 2.2f, "#ff4f3f"),
        Gate,
        model => model.Pond(Flora.Bamboo).Box(0, 0.55f, 0, 3.4f, 0.14f, 0.8f, 0.04f, MachineRed, bend: 0.16f),
        model => model.Plot("#6fbf7a").Grove(Flora.Bamboo),
    ];

    public static readonly Action<Model>[] Melbourne =
    [
        BathingBoxes,
        CricketOval,
        model => model.Plot("#f3d9a0").With(0, 0.1f, -1.3f, Curios.Surfboards).Sunbeds(0, 0.2f, 3),
        model => model.Plot("#d98a5f").Grove(Flora.GumTree),
    ];

    private static void Ballpark(Model model)
    {
        model.Plot("#6fb85a", Pattern.Stripes).Box(0, 0.1f, 0, 3, 0.08f, 3, 0.03f, Material.Clay("#d9905c"));
        model
            .Box(0, 0.12f, 0, 1.9f, 0.08f, 1.9f, 0.03f, Material.Clay("#6fb85a"))
            .Ball(0, 0.2f, 0, 0.3f, 0.08f, 0.3f, Material.Clay("#d9905c"));
        foreach (int side in Sides)
        foreach (int end in Sides)
            model.Box(side * 1.2f, 0.15f, end * 1.2f, 0.3f, 0.09f, 0.3f, 0.03f, White);
        model.Box(0, 0.1f, -1.8f, 4.9f, 1.1f, 0.16f, 0.04f, Material.Clay("#2f7f5f"));
        model.Box(0, 0.5f, -1.72f, 2, 0.5f, 0.08f, 0.02f, Material.Clay("#2a4a40", Pattern.Dots, "#fff6e6", 0.8f));
    }

    private static void Pitch(Model model)
    {
        model.Plot("#5fb85a", Pattern.Stripes).Ring(0, 0.14f, 0, 0.65f, 0.045f, White).Rod(0, 0.14f, -1.8f, 0, 0.14f, 1.8f, 0.045f, White);
        model.Ball(0.9f, 0.38f, 0.5f, 0.24f, Material.Glaze("#fffaf0", Pattern.Dots, "#2a2433"));
        foreach (int side in Sides)
        {
            model.Rod(side * 2.3f, 1.1f, -0.8f, side * 2.3f, 1.1f, 0.8f, 0.06f, White);
            foreach (int end in Sides)
                model.Rod(side * 2.3f, 0.1f, end * 0.8f, side * 2.3f, 1.1f, end * 0.8f, 0.06f, White);
        }
    }

    private static void Cheeses(Model model)
    {
        for (int i = 0; i < 3; i++)
            model.Can(i % 2 * 0.08f, i * 0.3f, 0, 0.55f - i * 0.07f, 0.3f, 0.13f, Material.Glaze(i == 2 ? "#e2474c" : "#ffbf2f"));
    }

    private static void Bridge(Model model)
    {
        model.Box(0, 1.05f, 0, 5.6f, 0.3f, 2, 0.05f, Cream, bend: 0.13f);
        foreach (int side in Sides)
        {
            model.Box(side * 2.7f, 0, 0, 0.9f, 0.45f, 2.3f, 0.05f, QuayStone);
            for (int bay = -3; bay <= 3; bay++)
                using (model.At(bay * 0.72f, 1.25f - bay * bay * 0.067f, side * 0.7f, size: bay == 0 ? 1.3f : 1))
                    model
                        .Box(0, 0, 0, 0.74f, 0.95f, 0.5f, 0.03f, Towel)
                        .Archway(0, 0.1f, 0.25f, 0.42f, 0.68f, Navy)
                        .Box(0, 0.92f, 0, 0.82f, 0.14f, 0.66f, 0.04f, Coral);
        }
    }

    private static void Camp(Model model)
    {
        model.Box(0.9f, 0, 0.8f, 2.2f, 0.06f, 1.5f, 0.02f, Material.Clay("#c23b4e", Pattern.Checks, "#f0b04a", 0.7f));
        using (model.At(-0.6f, 0, -0.9f))
            model
                .Box(0, 0, 0, 2.8f, 1, 2, 0.06f, Material.Clay("#fff1d8", Pattern.Stripes, "#2f9fc0", 0.5f))
                .Hip(0.95f, 3.1f, 2.3f, 0.9f, 0.08f, Cream)
                .Archway(0, 0, 1, 0.8f, 0.9f, Soil);
        model.With(-1.6f, 0, 1.4f, camel => Curios.Camel(camel, 0, "#e2474c"), 1.1f, 70);
    }

    private static void Ruin(Model model)
    {
        var stone = Material.Clay("#ecc583");
        model.Plot("#f3d9a0").Box(-0.8f, 2.4f, -1, 2.5f, 0.35f, 0.8f, 0.05f, stone).Rod(0.2f, 0.45f, 1.1f, 1.6f, 0.45f, 0.7f, 0.32f, stone);
        foreach (float x in (float[])[-1.6f, 0, 1.6f])
            model
                .Can(x, 0.1f, -1, 0.32f, 1.9f, 0.04f, stone)
                .Ring(x, 1.6f, -1, 0.32f, 0.06f, Coral)
                .Can(x, 1.9f, -1, 0.3f, 0.5f, 0.04f, Material.Clay("#3fb0ac", Pattern.Fan, "#ffe9a8"), 0.55f);
        model.Can(-1.6f, 0.1f, 1.1f, 0.32f, 0.8f, 0.08f, stone);
    }

    private static void Gate(Model model)
    {
        model.Plot("#c4bcc8");
        foreach (int side in Sides)
            model
                .Can(side * 0.8f, 0.1f, 0, 0.15f, 2.4f, 0.03f, MachineRed)
                .Can(side * 2, 0.1f, 0, 0.15f, 1.6f, 0.03f, MachineRed)
                .With(side * 1.6f, 0, 0, wing => wing.Roof(1.7f, 0.9f, 0.4f, Roofing.Curved, "#ffb93f"));
        model.Box(0, 1.9f, 0, 1.8f, 0.5f, 0.2f, 0.04f, Teal).Roof(2.5f, 1.7f, 0.5f, Roofing.Curved, "#ffb93f");
    }

    private static void BathingBoxes(Model model)
    {
        model.Plot("#f3d9a0");
        for (int i = 0; i < 4; i++)
            using (model.At((i - 1.5f) * 1.22f, 0.1f, -0.5f))
            {
                model.Plate(
                    0,
                    0,
                    0,
                    1.5f,
                    0.03f,
                    Material.Clay(Bright[i], Pattern.Stripes, "#fff6e6", 0.7f),
                    -0.5f,
                    0,
                    0.5f,
                    0,
                    0.5f,
                    1.2f,
                    0,
                    1.65f,
                    -0.5f,
                    1.2f
                );
                model.Box(0, 0, 0.76f, 0.5f, 0.95f, 0.08f, 0.03f, Material.Glaze(Bright[i + 2]));
                foreach (int side in Sides)
                    using (model.At(side * 0.28f, 1.4f, 0, 0, 0, side * -42))
                        model.Box(0, 0, 0, 0.85f, 0.1f, 1.7f, 0.04f, Material.Glaze(Bright[i]));
            }
    }

    private static void CricketOval(Model model)
    {
        model
            .Can(0, 0, 0, 2.3f, 0.12f, 0.04f, Material.Clay("#5fb85a", Pattern.Rings, "#74c468", 0.4f))
            .Ring(0, 0.2f, 0, 2.3f, 0.1f, White);
        model.Box(0, 0.1f, 0, 2.6f, 0.06f, 0.7f, 0.02f, Material.Clay("#f0d8a0")).Ball(0.3f, 0.28f, 0.1f, 0.12f, Velvet);
        foreach (int side in Sides)
            for (int stump = -1; stump <= 1; stump++)
                model.Rod(side * 1.15f, 0.1f, stump * 0.18f, side * 1.15f, 0.8f, stump * 0.18f, 0.05f, Oak);
    }

    extension(Model model)
    {
        private Model Sunbeds(float x, float z, int colour) =>
            model
                .With(x, 0.1f, z, top => Terrace.Parasol(top, Bright[colour]), 1.1f)
                .With(x - 0.3f, 0.1f, z + 0.9f, chair => Terrace.DeckChair(chair, Bright[colour]))
                .With(x + 0.8f, 0.1f, z + 0.9f, chair => Terrace.DeckChair(chair, Bright[colour]));

        private Model Market(string awning, string otherAwning, params string[] wares) =>
            model.Booth(-1.3f, -0.8f, awning, wares).Booth(0.8f, -0.8f, otherAwning, wares).Tables(1.2f, -1.4f, 1.2f);

        private Model Pond(Action<Model> tree) => model.Basin(0, 0, 2.8f, 2.2f).With(-2, 0, -1, tree, 1.1f);

        private Model Grove(Action<Model> thing) =>
            model
                .With(-1.6f, 0.15f, -1, thing)
                .With(1.2f, 0.15f, -1.1f, thing, 0.9f)
                .With(-1.2f, 0.15f, 1.1f, thing, 0.8f)
                .With(1.6f, 0.15f, 1, thing, 0.85f);

        private Model Swan(float x, float z) =>
            model
                .Ball(x, 0.34f, z, 0.42f, 0.22f, 0.26f, White)
                .Rod(x + 0.3f, 0.35f, z, x + 0.3f, 0.9f, z, 0.08f, White)
                .Rod(x + 0.36f, 0.9f, z, x + 0.55f, 0.84f, z, 0.07f, Coral, 0.03f);
    }
}
