/*
 * Chooses how the furniture of eating and drinking places is built, by decoration name and style
 * number. Each lookup returns a delegate to be run later on a model, made by adding parts that run
 * from left to right, so recolouring and cutting act on what earlier parts have built. Many looks
 * start from space.Usual or from a shared counter, shelf or table helper and add emblems, lights
 * and dishes on top. Where one decoration covers both a table and its chairs, the name in the
 * space decides which is built. A name that no case matches throws.
 */
using static Marivos.Workshop.Dressing;
using static Marivos.Workshop.Material;
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

public static partial class Variants
{
    /// <summary>
    /// The guarded case must stay above the general Table case: style 0 gets the checked cloth for
    /// a table only, while a chair of style 0 falls through to the recoloured version. That general
    /// case takes any style number, so it never reaches Unknown. Cupboard style 2 passes Gold as
    /// its plates, which Dresser also compares against to choose gold over walnut for the desk's
    /// last material.
    /// </summary>
    private static Action<Model> Restaurant(string decoration, int style, FurnitureSpace space) =>
        (decoration, style) switch
        {
            ("Table", 0) when space.Name != "chair" => TableOrChair(space, 0)
                + (model => model.Can(0, 0.45f, 0, 0.42f, 0.03f, 0.012f, Clay("#fff4e2", Pattern.Checks, "#f58f7c", 1.2f))),
            ("Table", _) => TableOrChair(space, style) + Dye("#f6c667", "#3fb0ac"),
            ("FoodDesk", 0) => space.Usual,
            ("FoodDesk", 1) => Refit(space, Facade.Panels, Copper, Marble, Walnut),
            ("FoodDesk", 2) => Grand(space, Facade.Fluted, Glaze("#c23b4e"), Emblems.Lobster),
            ("Cupboard", 0) => space.Usual,
            ("Cupboard", 1) => Dresser(space, Oak, Clay("#f7dfb8"), White)
                + Row(space.Width, 1.5f, (x, _) => Put(model => Plants.PalmPot(model), x, 1.36f, -0.2f, 0.36f)),
            ("Cupboard", 2) => Dresser(space, Pearl, Light("#8fd8e8", 0.55f), Gold)
                + Bulbs(space.Width, 1.3f, 0)
                + Badge(Emblems.Gem, 0, 1.55f, -0.15f, 0.24f),
            _ => throw Unknown(decoration),
        };

    /// <summary>
    /// A name of exactly "chair" gives a chair and any other name a table, so parts added by the
    /// caller land on whichever was built. The style is the base shape and may differ from the
    /// decoration's own: the second dinner area builds its style 1 chair from shape 0.
    /// </summary>
    private static Action<Model> TableOrChair(FurnitureSpace space, int style) =>
        space.Name == "chair" ? model => Dining.Chair(model, style) : model => Dining.Table(model, style, 0, true, 90);

    /// <summary>A cupboard with two rows of plates above it.</summary>
    private static Action<Model> Dresser(FurnitureSpace space, Material wood, Material back, Material plates) =>
        Desk(space.Width, space.Depth, Facade.Panels, wood, wood, plates == Gold ? Gold : Walnut)
        + Board(space.Width, 0.6f, 1.36f, 0.08f - space.Depth / 2, wood, back)
        + (
            model =>
                model
                    .Box(0, 0.96f, 0.2f - space.Depth / 2, space.Width, 0.05f, 0.26f, 0.02f, wood)
                    .Box(0, 1.32f, 0.2f - space.Depth / 2, space.Width + 0.08f, 0.07f, 0.36f, 0.03f, wood)
        )
        + Row(
            space.Width - 0.2f,
            0.32f,
            (x, i) =>
                model =>
                {
                    // The upper plates reach 0.13 below 1.14, which is 1.01, exactly the top of
                    // the shelf that starts at 0.96 and is 0.05 thick; move the two together. The
                    // coloured middle sits 0.02 further forward than the plate and ends 0.015 in
                    // front of it, otherwise the plate would hide it.
                    foreach (float y in (float[])[0.78f, 1.14f])
                        model
                            .Ball(x, y, 0.18f - space.Depth / 2, 0.13f, 0.13f, 0.03f, plates)
                            .Ball(x, y, 0.2f - space.Depth / 2, 0.07f, 0.07f, 0.025f, Glaze(Bright[i % 4]));
                }
        )
        + Row(space.Width, 0.9f, (x, i) => model => Kitchen.Dish(model, x, CounterTop, 0.12f, i * 3));

    /// <summary>
    /// The gold long table is stacked by height: a rim from 0.44 to 0.5, a marble slab from 0.47 to
    /// 0.54, then pineapples standing at 0.54. Chair style 2 takes its colour from space.Number
    /// modulo 3, so chairs 0, 1 and 2 differ and chair 3 repeats the first; the same index feeds
    /// the Dye and the parasol to keep them matched, and a negative number would give a negative
    /// index. Backdrops 1 and 2 use the low BottleBar because their murals begin at 0.85.
    /// </summary>
    private static Action<Model> JuiceShop(string decoration, int style, FurnitureSpace space) =>
        (decoration, style) switch
        {
            ("CashierDesk", 0) => Refit(space, Facade.Legs, Clay("#ff9b45"), Oak, Cream),
            ("CashierDesk", 1) => Refit(space, Facade.Planks, Oak, Oak, Clay("#8fcf4d"), Emblems.Orange)
                + Put(model => JuiceBar.Crates(model, 1.4f, 1.2f), 0.5f, CounterTop, 0, 0.42f),
            ("CashierDesk", 2) => Grand(space, Facade.Fluted, Gold, Emblems.Pineapple) + Dye("#e2574c", Gold),
            ("LongTable", 0) => space.Usual + Dye("#e0a765", Glaze("#fff1d8", Pattern.Wood, "#f0dcb8")),
            ("LongTable", 1) => LongTable(space, Bamboo)
                + (
                    model =>
                        model
                            .Ball(
                                0,
                                0.49f,
                                0,
                                space.Width * 0.53f,
                                0.06f,
                                space.Depth * 0.56f,
                                Glaze("#3fc2c4", Pattern.Stripes, "#fff6e6", 0.3f)
                            )
                            .Box(0, 0.5f, 0, space.Width * 0.8f, 0.055f, 0.09f, 0.02f, Glaze("#ff7a5a"))
                ),
            ("LongTable", 2) => LongTable(space, Gold)
                + (
                    model =>
                        model
                            .Box(0, 0.44f, 0, space.Width, 0.06f, space.Depth, 0.025f, Gold)
                            .Box(
                                0,
                                0.47f,
                                0,
                                space.Width - 0.1f,
                                0.07f,
                                space.Depth - 0.1f,
                                0.02f,
                                Glaze("#a5e4ee", Pattern.Marble, "#e4fafc", 0.6f)
                            )
                )
                + Pair(space.Width * 0.55f, x => Figure(Emblems.Pineapple, x, 0.54f, 0, 0.16f)),
            ("ChairSet", 0) => model => Seats.Stool(model),
            ("ChairSet", 1) => model =>
                model
                    .Can(0, 0, 0, 0.21f, 0.27f, 0.04f, Wicker, 0.26f)
                    .Can(0, 0.25f, 0, 0.22f, 0.08f, 0.035f, Clay("#8fd36b"))
                    .Box(0, 0.2f, -0.24f, 0.5f, 0.42f, 0.09f, 0.044f, Wicker, -0.12f, 0.8f),
            ("ChairSet", 2) => (model => Dining.Chair(model, 1))
                + Dye("#3fb0ac", Bright[space.Number % 3])
                + Put(model => Terrace.Parasol(model, Bright[space.Number % 3]), 0.2f, 0.62f, -0.3f, 0.36f),
            ("Worktop", 0) => Refit(space, Facade.Panels, Glaze("#dfe8ee"), Steel, Clay("#ff9b45"), Emblems.Orange),
            ("Worktop", 1) => Refit(space, Facade.Bamboo, Oak, Oak, Leaf, Emblems.Banana),
            ("Worktop", 2) => Grand(space, Facade.Fluted, Marble, Emblems.Pineapple),
            ("Backdrop", 0) => model => Shelves.Shelf(model, space.Width, space.Depth - 0.1f, 1.22f, 0, "#f0e2cc"),
            ("Backdrop", 1) => BottleBar(space, "#c98f5c")
                + Mural(space.Width, 0.85f, 1.7f, -0.22f, "#9fe4f0", "#f7dc9a", Emblems.Palm, Emblems.Boat, Emblems.Palm),
            ("Backdrop", 2) => BottleBar(space, "#8a5236")
                + Mural(space.Width, 0.85f, 1.95f, -0.22f, "#ff9f7a", "#8a5fb8", Emblems.Palm, Emblems.Dolphin, Emblems.Sun)
                + Awning(space.Width, 2.15f, -0.38f, "#ff7a5a")
                + Bulbs(space.Width, 0.86f, -0.14f),
            _ => throw Unknown(decoration),
        };

    /// <summary>
    /// The order matters: KeepAbove works on what the model holds when it runs, so the usual table
    /// must come before it and the new legs after it, or they would be cut too. The legs end at
    /// 0.47 and the cut is at 0.53, so callers add a top that bridges the gap, such as the gold and
    /// marble one from 0.44 to 0.54.
    /// </summary>
    private static Action<Model> LongTable(FurnitureSpace space, Material legs) =>
        space.Usual
        + (model => model.KeepAbove(0.53f))
        + Pair(space.Width * 0.6f, x => model => model.Can(x, 0, 0, 0.2f, 0.05f, 0.02f, legs).Can(x, 0, 0, 0.07f, 0.47f, 0.02f, legs));

    /// <summary>
    /// Passes 0.7 where the plain juice backdrop passes 1.22, which leaves the wall above free for
    /// a mural.
    /// </summary>
    private static Action<Model> BottleBar(FurnitureSpace space, string wood) =>
        model => Shelves.Shelf(model, space.Width, space.Depth - 0.1f, 0.7f, 0, wood);

    /// <summary>
    /// Shells over the doorframe follow a parabola, 1.9 - 0.36x²: 1.9 in the middle and 1.54 at x =
    /// 1, close to the tops of the 1.5 high columns. The large shell is the one with index 3, so it
    /// is central only while Row makes seven. Several Dyes in a row each see the result of the one
    /// before, so a new colour must not equal a later key. Both machines take any style and leave
    /// the choice to their helpers; Dispenser starts its tank colours at 3, 5 or 0 for styles 0, 1
    /// and 2.
    /// </summary>
    private static Action<Model> Buffet(string decoration, int style, FurnitureSpace space) =>
        (decoration, style) switch
        {
            ("Doorframe", 0) => Pair(
                space.Width,
                x => model => model.Box(x, 0, 0, 0.18f, 0.85f, 0.2f, 0.05f, Cream).Ball(x, 0.95f, 0, 0.11f, Bulb)
            ),
            ("Doorframe", 1) => space.Usual,
            ("Doorframe", 2) => Pair(
                space.Width,
                x => model => model.Can(x, 0, 0, 0.15f, 0.12f, 0.04f, Gold).Can(x, 0, 0, 0.1f, 1.5f, 0.03f, Pearl)
            )
                + Row(
                    space.Width + 0.3f,
                    0.33f,
                    (x, i) => Badge(Emblems.Shell, x, 1.9f - x * x * 0.36f, i % 2 * 0.04f, i == 3 ? 0.34f : 0.22f)
                ),
            ("StandingSign", 0) => space.Usual,
            ("StandingSign", 1) => Showpieces.Chef,
            ("StandingSign", 2) => model =>
                model
                    .Can(0, 0, 0, 0.22f, 0.08f, 0.03f, Gold)
                    .Can(0, 0, 0, 0.13f, 0.62f, 0.03f, Marble)
                    .Ball(0, 0.68f, 0, 0.26f, 0.27f, 0.26f, Gold)
                    .Can(0, 0.42f, 0, 0.14f, 0.24f, 0.03f, Marble, 0.34f)
                    .Ball(0, 0.99f, 0, 0.055f, Gold),
            ("CashierDesk", 0) => space.Usual,
            ("CashierDesk", 1) => Refit(space, Facade.Stripes, Clay("#8fcf6a"), White, Cream, Emblems.Cherries)
                + Figure(Emblems.Pineapple, 0.75f, CounterTop, 0.1f, 0.2f),
            ("CashierDesk", 2) => Grand(space, Facade.Quilted, Clay("#3f78a8"), Emblems.Lobster),
            ("DinnerArea1", 0) => TableOrChair(space, 0),
            ("DinnerArea1", 1) => TableOrChair(space, 1)
                + Dye("#3fb0ac", "#f58fb0")
                + Dye("#fbe9cf", "#8fcf8a")
                + Dye("#fff4e2", "#dff3cf"),
            ("DinnerArea1", 2) => TableOrChair(space, 2) + Dye("#8a5236", Pearl) + Dye("#c23b4e", "#8fd8dc") + OnBack(space, Emblems.Shell),
            ("DinnerArea2", 0) => TableOrChair(space, 0) + Dye("#f6c667", "#f58f7c"),
            ("DinnerArea2", 1) => space.Name == "chair"
                ? TableOrChair(space, 0)
                    + Dye("#d99a5b", DarkWood)
                    + Dye("#f6c667", Clay("#e2574c", Pattern.Stripes, "#fff1d8", 1.6f))
                    + OnBack(space, Emblems.Skull)
                : Made(model => Taproom.Barrel(model, 1.05f)) + Pair(0.24f, x => model => Taproom.Beer(model, x, 0.49f, 0.05f, 1.1f)),
            ("DinnerArea2", 2) => space.Name == "chair"
                ? TableOrChair(space, 2) + OnBack(space, Emblems.Crown)
                : TableOrChair(space, 1) + Dye("#fff4e2", "#c9485a") + Dye("#3fb0ac", Gold),
            ("CenterTable", 0) => Desk(space.Width, space.Depth, Facade.Panels, Teal, White, Cream)
                + (model => Kitchen.Dish(model, 0, CounterTop, 0, 5)),
            ("CenterTable", 1) => Desk(space.Width, space.Depth, Facade.Fluted, Glaze("#8fd0e4"), Marble, White)
                + Figure(Emblems.Swan, 0, CounterTop, 0, 0.36f, Crystal),
            ("CenterTable", 2) => Desk(space.Width, space.Depth, Facade.Quilted, Clay("#8a4a3a"), Marble, Gold)
                + Put(Showpieces.ChocolateFountain, 0, CounterTop, 0),
            ("BeverageMachine", _) => Put(Dispenser(style), -0.1f, CounterTop, 0),
            ("IceCreamMachine", _) => Put(IceCream(style), 0.2f, CounterTop, 0),
            ("Worktop", 0) => Refit(space, Facade.Panels, Glaze("#dfe8ee"), Steel, Clay("#f08a4a")),
            ("Worktop", 1) => Refit(space, Facade.Planks, Oak, Walnut, Clay("#8fcf6a"), Emblems.Wheat),
            ("Worktop", 2) => Grand(space, Facade.Fluted, Copper, Emblems.Lobster),
            ("Backdrop", 0) => Board(space.Width, 1, 1.4f, 0.1f, Cream, Clay("#fffaf0", Pattern.Tiles, "#e9dcc6")),
            ("Backdrop", 1) => Mural(
                space.Width,
                1,
                1.8f,
                0.12f,
                "#9fe0f3",
                "#3fa8cf",
                Emblems.House,
                Emblems.Boat,
                Emblems.House,
                Emblems.Fish
            ),
            ("Backdrop", 2) => Mural(
                space.Width,
                1,
                1.9f,
                0.12f,
                "#b5523f",
                "#8fb84a",
                Emblems.Wheat,
                Emblems.Cherries,
                Emblems.Sun,
                Emblems.Pineapple
            ) + Bulbs(space.Width, 1.9f, 0.16f),
            _ => throw Unknown(decoration),
        };

    /// <summary>
    /// Puts the emblem where guests would see it for either piece. On a chair the badge is built at
    /// the origin, given a half turn and moved behind the backrest, so it faces backwards and the
    /// turn doesn't shift it sideways; on a table it becomes a small figure at 0.47.
    /// </summary>
    private static Action<Model> OnBack(FurnitureSpace space, Emblem emblem) =>
        space.Name == "chair" ? Put(Badge(emblem, 0, 0, 0, 0.17f), 0, 0.62f, -0.33f, 1, 180) : Figure(emblem, 0.3f, 0.47f, -0.1f, 0.1f);

    /// <summary>One tank, two, or three under a lit roof.</summary>
    private static Action<Model> Dispenser(int style) =>
        (model => model.Box(0, 0, 0, 0.36f + style * 0.26f, 0.1f, 0.34f, 0.03f, style == 2 ? Gold : Steel))
        + Row(
            0.3f + style * 0.27f,
            0.28f,
            (x, i) =>
                model =>
                    model
                        .Can(x, 0.1f, 0, 0.12f, 0.34f, 0.04f, Light(Bright[(i * 2 + style * 2 + 3) % 7], 0.35f))
                        .Can(x, 0.43f, 0, 0.13f, 0.06f, 0.02f, White, 0.08f)
                        .Rod(x, 0.16f, 0.1f, x, 0.16f, 0.19f, 0.025f, Steel)
        )
        + (
            style == 2 ? Board(0.9f, 0.5f, 0.76f, 0, Gold, Glaze("#e2474c")) + Word("SODA", 0.63f, 0.07f, 0.13f, Bulb)
            : style == 1 ? Figure(Emblems.Orange, 0, 0.48f, 0, 0.15f)
            : null
        );

    /// <summary>
    /// Style 2 is a giant cone; the others are a cabinet whose width grows with the style, 0.4 for
    /// 0 and 0.66 for 1, with a row of cone badges on its front. Style 1 adds a figure at 0.42, the
    /// cabinet's top. The null for style 0 is harmless, since adding null to a delegate leaves it
    /// unchanged; Dispenser relies on the same rule for its single tank.
    /// </summary>
    private static Action<Model> IceCream(int style) =>
        style == 2
            ? model =>
            {
                // The cone ends at 0.2 and the first scoop reaches down to 0.14, so the ice cream
                // sits in it.
                model.Can(0, 0, 0, 0.12f, 0.2f, 0.02f, Gold, 0.3f);
                // Scoops climb 0.05 at a time and turn 2.4 radians, about 137.5 degrees, so
                // neighbours in the sequence land on different sides. The distance from the axis
                // shrinks from 0.2 to 0.013 at i = 11; a thirteenth scoop would make it negative,
                // so a taller swirl needs a smaller step than 0.017. Colours repeat after seven
                // scoops.
                for (int i = 0; i < 12; i++)
                    model.Ball(
                        MathF.Cos(i * 2.4f) * (0.2f - i * 0.017f),
                        0.26f + i * 0.05f,
                        MathF.Sin(i * 2.4f) * (0.2f - i * 0.017f),
                        0.12f,
                        Clay(Bright[i * 2 % 7])
                    );
                // The last scoop is centred at 0.81 and ends at 0.93, so this ball, reaching down
                // to 0.91, is sunk 0.02 into it.
                model.Ball(0, 0.96f, 0, 0.05f, Glaze("#e2474c"));
            }
            : (model => model.Box(0, 0, -0.03f, 0.4f + style * 0.26f, 0.42f, 0.3f, 0.07f, style == 0 ? Pale : Glaze("#ff9fb8")))
                + Row(0.3f + style * 0.3f, 0.3f, (x, _) => Badge(Emblems.Cone, x, 0.22f, 0.14f, 0.16f))
                + (style == 1 ? Figure(Emblems.Cone, 0, 0.42f, 0, 0.2f) : null);

    /// <summary>
    /// Wall pieces are layered by z: panelling first, then hangings at 0.1 and badges at 0.13 in
    /// front of it. In background 2 odd places get a hanging and even ones a badge, with i % 4
    /// switching between them, so the run is skull, hanging, anchor, hanging, skull. Lanterns are
    /// built before their Dye, which turns the warm light green. Sofas and stages measure from half
    /// the space's depth, negative towards the back and positive towards the front edge, so their
    /// trimmings follow when the depth changes.
    /// </summary>
    private static Action<Model> Pub(string decoration, int style, FurnitureSpace space) =>
        (decoration, style) switch
        {
            ("Bg", 0) => Panelling(space, Clay("#c9705a", Pattern.Tiles, "#e9c8a8", 0.9f)),
            ("Bg", 1) => Panelling(space, Clay("#4c8064", Pattern.Stripes, "#5a9072", 0.8f))
                + Row(
                    space.Width,
                    1.5f,
                    (x, i) => Put(model => WallHangings.Hang(model, i % 2 == 0 ? 'd' : 'l', space.Tones), x, 1.02f, 0.1f, 0.9f)
                ),
            ("Bg", 2) => Panelling(space, DarkWood)
                + Row(
                    space.Width,
                    1,
                    (x, i) =>
                        i % 2 == 0
                            ? Badge(i % 4 == 0 ? Emblems.Skull : Emblems.Anchor, x, 1.02f, 0.13f, 0.3f)
                            : Put(model => WallHangings.Hang(model, 'o', space.Tones), x, 1.02f, 0.1f, 0.8f)
                ),
            ("LightBoard", 0) => Row(
                2,
                1,
                (x, _) => model => model.Rod(x, 1.4f, 0.1f, x, 1.8f, 0.1f, 0.025f, Brass).Ball(x, 1.88f, 0.1f, 0.1f, Bulb)
            ),
            ("LightBoard", 1) => Row(space.Width, 0.8f, (x, _) => Put(Lamps.Lantern, x, 1.15f, 0.1f, 0.85f))
                + Dye("#ffe7a8", Light("#8ff0a0")),
            ("LightBoard", 2) => Board(2.6f, 1.6f, 2.4f, 0.1f, Brass, Clay("#2f3560"))
                + Badge(Emblems.Mermaid, -0.75f, 2.05f, 0.2f, 0.46f, glow: 1)
                + Word("PUB", 2, 0.19f, 0.38f, Light("#6fe8f0"), 0.42f),
            ("BarCounter", 0) => space.Usual,
            ("BarCounter", 1) => Refit(space, Facade.Planks, Glaze("#2f5c94"), Oak, White, Emblems.Anchor)
                + Pair(space.Width - 0.3f, x => Figure(Emblems.Boat, x, CounterTop, 0, 0.22f)),
            ("BarCounter", 2) => Grand(space, Facade.Fluted, Copper, Emblems.Mermaid, Copper, lamps: 0.5f),
            ("SofaSet", 0) => model => Taproom.Settle(model, space.Width, space.Depth, "#b8504a"),
            ("SofaSet", 1) => (model => Taproom.Settle(model, space.Width, space.Depth, "#3f9c74"))
                + Row(space.Width, 1.1f, (x, _) => model => model.Box(x, 0.2f, 0.09f - space.Depth / 2, 1, 0.56f, 0.2f, 0.06f, DarkWood)),
            ("SofaSet", 2) => (model => Taproom.Settle(model, space.Width, space.Depth, "#9a3f88"))
                + Dye("#7a452c", Gold)
                + Globes(space.Width, 0.4f, 0.95f, 0.1f - space.Depth / 2),
            ("Arena", 0) => space.Usual,
            ("Arena", 1) => Curtained(space, "#3f78a8")
                + Row(space.Width - 0.6f, 1.2f, (x, _) => Badge(Emblems.Anchor, x, 1.15f, 0.38f - space.Depth / 2, 0.28f))
                + Row(
                    space.Width,
                    0.16f,
                    (x, i) =>
                        model => model.Ball(x, 0.32f, space.Depth / 2 - 0.02f, 0.1f, 0.06f, 0.06f, Clay(i % 2 == 0 ? "#e8c890" : "#d0a868"))
                ),
            ("Arena", 2) => Curtained(space, "#4a3f98")
                + Dye("#d99a5b", Glaze("#e9dcf6"))
                + Bulbs(space.Width, 1.64f, 0.36f - space.Depth / 2)
                + Row(
                    space.Width - 0.8f,
                    0.5f,
                    (x, i) => Badge(Emblems.Star, x, 0.95f + i % 2 * 0.38f, 0.38f - space.Depth / 2, 0.17f, glow: 1)
                ),
            _ => throw Unknown(decoration),
        };

    /// <summary>
    /// Leaves 0.1 of the width bare at either end and covers heights 0.65 to 1.41. Its front lies
    /// at z 0.07, so whatever hangs on it has to be placed further forward. It draws the panel
    /// alone, without space.Usual.
    /// </summary>
    private static Action<Model> Panelling(FurnitureSpace space, Material face) =>
        model => model.Box(0, 0.65f, 0.04f, space.Width - 0.2f, 0.76f, 0.06f, 0.015f, face);

    /// <summary>
    /// Recolours the usual stage by swapping three reds: the main one becomes the given colour, the
    /// darker one its 0.88 shade and the lighter one its 1.15 shade, so the folds keep their
    /// contrast. The three keys must match the colours used in space.Usual. Callers add their own
    /// parts afterwards, so these swaps run before those parts exist.
    /// </summary>
    private static Action<Model> Curtained(FurnitureSpace space, string hex) =>
        space.Usual + Dye("#c8414f", hex) + Dye("#b23545", Shade(hex, 0.88f)) + Dye("#d8505f", Shade(hex, 1.15f));
}
