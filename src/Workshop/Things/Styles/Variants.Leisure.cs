/*
 * Turns a decoration id, a style number and the space to fill into an `Action<Model>` that draws
 * the piece for the cinema, the game room, the gym, the bath house or the bowling alley. The
 * methods only compose: parts are joined with `+`, and they draw from left to right once the
 * returned delegate is given a model. That order carries meaning, because a `Dye` names a colour
 * used by parts placed before it, while additions meant to keep their own colour come after. The
 * room methods choose by a switch, with `Corners`, `Barbell` and `Flat` as shared pieces. For
 * bowling, `Alley` joins the result of `Lanes` with copies of `Pin`, and `BowlingBall` stands
 * apart.
 */
using static Marivos.Workshop.Dressing;
using static Marivos.Workshop.Material;
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

public static partial class Variants
{
    /// <summary>
    /// An id or style without an arm throws here, while the piece is being chosen, not later when
    /// it is drawn; only "LisureArea" takes any style other than 0 as the same settle. In "Star" 2
    /// the index shapes the trail: star 0 has radius 0.12 at z 0, star 1 has 0.155 at about 0.18,
    /// star 2 has 0.19 at about -0.21, with three colours in turn. In "GoodsContainer" 2 odd cans
    /// are 0.2 taller and their gold tops start 0.2 higher, so change both together. `Bright[i +
    /// 4]` is not wrapped, so that row has to stay short.
    /// </summary>
    private static Action<Model> Cinema(string decoration, int style, FurnitureSpace space) =>
        (decoration, style) switch
        {
            ("Logo", 0) => Badge(Emblems.Star, 0, 1.3f, 0.08f, 0.4f, Light("#fff1d8", 0.3f)),
            ("Logo", 1) => Board(2.5f, 0.9f, 1.4f, 0.06f, Steel, Clay("#4a3558"))
                + Word("CINEMA", 1.15f, 0.14f, 0.26f, Light("#e8f1ff", 0.7f))
                + Pair(2.5f, x => Badge(Emblems.Reel, x, 1.2f, 0.14f, 0.34f)),
            ("Logo", 2) => Board(3, 0.85f, 1.4f, 0.06f, Gold, Clay("#2f3068"))
                + Bulbs(3, 1.42f, 0.1f)
                + Badge(Emblems.Lion, 0, 1.3f, 0.18f, 0.5f)
                + Pair(1.9f, x => Badge(Emblems.Dolphin, x, 1.12f, 0.14f, 0.26f, Gold)),
            ("Star", 0) => Flat(Emblems.Star, 0, 0, 0.38f),
            ("Star", 1) => Row(
                space.Width,
                0.75f,
                (x, _) => (model => model.Box(x, 0, 0, 0.7f, 0.03f, 0.7f, 0.012f, Glaze("#f3d9d0"))) + Flat(Emblems.Star, x, 0, 0.3f)
            ),
            ("Star", 2) => Row(
                space.Width,
                0.36f,
                (x, i) =>
                    Flat(
                        Emblems.Star,
                        x,
                        0.22f * MathF.Sin(i * 2.2f),
                        0.12f + i * 0.035f,
                        Light(
                            i % 3 == 0 ? "#8fe8f6"
                            : i % 3 == 1 ? "#ffd84a"
                            : "#ff9fd8"
                        )
                    )
            ),
            ("CashierDesk", 0) => Refit(space, Facade.Legs, Velvet, Cream, Oak),
            ("CashierDesk", 1) => Refit(space, Facade.Stripes, Velvet, White, Cream, Emblems.Reel)
                + Globes(space.Width, CounterTop, 1, -0.28f),
            ("CashierDesk", 2) => Grand(space, Facade.Fluted, Gold, Emblems.Lion),
            ("GoodsContainer", 0) => Refit(space, Facade.Panels, Cream, Oak, Coral),
            ("GoodsContainer", 1) => Refit(space, Facade.Stripes, Glaze("#e2474c"), White, Cream)
                + Put(model => Terrace.Parasol(model, "#e2474c"), 0.5f, 0.3f, -0.2f, 0.6f)
                + Pair(space.Width * 0.6f, x => Badge(Emblems.Reel, x, 0.22f, space.Depth / 2 + 0.03f, 0.24f, Gold)),
            ("GoodsContainer", 2) => Grand(space, Facade.Quilted, Clay("#ff9fc0"), Emblems.Cone)
                + Row(
                    1.3f,
                    0.42f,
                    (x, i) =>
                        model =>
                            model
                                .Can(
                                    x + 0.3f,
                                    CounterTop,
                                    -0.22f,
                                    0.14f,
                                    0.4f + i % 2 * 0.2f,
                                    0.03f,
                                    Clay(Bright[i + 4], Pattern.Fan, "#fff6e6")
                                )
                                .Can(x + 0.3f, 1.02f + i % 2 * 0.2f, -0.22f, 0.19f, 0.28f, 0.02f, Gold, 0.025f)
                ),
            ("LisureArea", 0) => Pair(0.8f, x => Put(model => Seats.Armchair(model, "#d8707a"), x, -0.04f, 0, 0.9f)),
            ("LisureArea", _) => (model => Taproom.Settle(model, space.Width, space.Depth, "#3f8f8c"))
                + Dye("#7a452c", Gold)
                + Globes(space.Width, 0.4f, 0.9f, -0.28f)
                + Badge(Emblems.Star, 0, 0.8f, -0.26f, 0.2f),
            _ => throw Unknown(decoration),
        };

    /// <summary>
    /// Lays an emblem on the floor instead of standing it up, centred on x and z. A caller that
    /// names no material has null handed on to `Build`, as the plain star does, while the trail of
    /// small stars passes a glowing one.
    /// </summary>
    private static Action<Model> Flat(Emblem emblem, float x, float z, float radius, Material? material = null) =>
        model =>
        {
            // The quarter turn tips the emblem over, and 0.02 lifts it off the floor plane so the
            // two do not coincide. Position and turn belong to the placement, which is why the
            // emblem itself is built at zero; leaving the `using` ends the placement, so whatever
            // is joined on after this starts from its own frame.
            using (model.At(x, 0.02f, z, 0, -90))
                emblem.Build(model, Vector3.Zero, radius, material);
        };

    /// <summary>
    /// Both slot machine ids share their arms, so a change to one look reaches the other. On the
    /// sign of style 1 the board spans 1.45 to 2.3 and its two rows of bulbs sit 0.02 inside those
    /// edges, at 1.47 and 2.28; move the board and they must follow. "youxiji" 1 replaces the usual
    /// machine with a claw machine 0.05 narrower than the space, whereas style 2 keeps the usual
    /// one, recolours it, and only then adds the rocket and the glowing rods. An unmatched pair
    /// throws.
    /// </summary>
    private static Action<Model> GameRoom(string decoration, int style, FurnitureSpace space) =>
        (decoration, style) switch
        {
            ("zhaopai", 0) => Board(2.4f, 1.5f, 2.2f, 0.05f, Oak, Cream) + Word("GAMES", 1.85f, 0.12f, 0.36f, Clay("#e0457b")),
            ("zhaopai", 1) => Board(3.2f, 1.45f, 2.3f, 0.05f, Gold, Clay("#c2386a"))
                + Word("GAMES", 1.87f, 0.13f, 0.44f, Bulb)
                + Bulbs(3.2f, 2.28f, 0.1f)
                + Bulbs(3.2f, 1.47f, 0.1f),
            ("zhaopai", 2) => Board(4.6f, 1.4f, 2.45f, 0.05f, Light("#ff7fd0"), Clay("#2f2552"))
                + Word("JACKPOT", 1.92f, 0.14f, 0.42f, Light("#6fe8f0"))
                + Pair(3.7f, x => Badge(Emblems.Joker, x, 1.95f, 0.16f, 0.44f, glow: 0.9f)),
            ("fuwutai", 0) => space.In("#8f7fc0", "#fff1d8", 0),
            ("fuwutai", 1) => Refit(space, Facade.Quilted, Velvet, Clay("#3fa06a"), Walnut, Emblems.Die),
            ("fuwutai", 2) => Grand(space, Facade.Fluted, Glaze("#3a3050"), Emblems.Gem, Gold),
            ("laohuji" or "laohujibeimian", 0) => space.Usual + Dye("#e0457b", Glaze("#6f9fd8")) + Dye("#7a3fa8", Glaze("#4f78b8")),
            ("laohuji" or "laohujibeimian", 1) => space.Usual + Dye("#7a3fa8", White) + Figure(Emblems.Cherries, 0, 1.24f, -0.05f, 0.24f),
            ("laohuji" or "laohujibeimian", 2) => space.Usual
                + Dye("#e0457b", Gold)
                + Globes(space.Width + 0.06f, 0.5f, 1.22f, 0.1f)
                + Figure(Emblems.Crown, 0, 1.24f, -0.05f, 0.3f),
            ("youxiji", 0) => space.Usual,
            ("youxiji", 1) => model => Amusements.Claw(model, space.Width - 0.05f),
            ("youxiji", 2) => space.Usual
                + Dye("#7b4fa3", Pale)
                + Dye("#ff8fb0", Light("#6fe8f0"))
                + Dye("#53d8e0", Light("#3f48a8"))
                + Figure(Emblems.Rocket, 0, 1.3f, -0.12f, 0.32f)
                + Pair(0.72f, x => model => model.Rod(x, 0.1f, 0.2f, x, 1.15f, -0.1f, 0.04f, Light("#ff7fd0"))),
            _ => throw Unknown(decoration),
        };

    /// <summary>
    /// Here the name of the space takes part in the choice, since one decoration id covers both a
    /// floor area and the machines on it. The arms for "running area" and "spinning area" must stay
    /// above the arms with `_` for the same id: the first match wins, so below them styles 1 and 2
    /// would get the look of the machines. Inside those arms style 1 has its own colours and higher
    /// styles share the other set. Unlike the other rooms, no match means the usual piece and no
    /// exception, which is how style 0 is served except for "RestChair".
    /// </summary>
    private static Action<Model> Gym(string decoration, int style, FurnitureSpace space) =>
        (decoration, space.Name, style) switch
        {
            ("CashierDesk", _, 1) => Refit(space, Facade.Planks, Glaze("#3f8fd0"), White, White, Emblems.Bolt),
            ("CashierDesk", _, 2) => Grand(space, Facade.Fluted, Glaze("#35508c"), Emblems.Medal),
            ("YogaArea", _, 1) => space.Usual
                + Dye("#86c98f", Clay("#ecdcb4", Pattern.Rings, "#dcc898", 0.9f))
                + Dye("#fff6e0", Walnut)
                + Corners(space, Showpieces.Cairn),
            ("YogaArea", _, 2) => space.Usual
                + Dye("#86c98f", BathWater)
                + Dye("#fff6e0", Gold)
                + Corners(space, Figure(Emblems.Lotus, 0, 0.02f, 0, 0.26f)),
            ("RunningArea", "running area", > 0) => space.Usual
                + Dye("#6f86a8", style == 1 ? "#5fb8d8" : "#4a3f88")
                + Dye("#8fa3c0", style == 1 ? Cream : Gold),
            ("RunningArea", _, 1) => space.Usual
                + Dye("#ff6f5e", Glaze("#3fb0cf"))
                + Dye("#f0705f", Light("#7fe0f0", 0.7f))
                + Figure(Emblems.Dolphin, 0.3f, 0.8f, 0.78f, 0.17f),
            ("RunningArea", _, 2) => space.Usual
                + Dye("#55617a", Gold)
                + Dye("#f0705f", Light("#ffb53d"))
                + Pair(
                    0.9f,
                    x =>
                        model =>
                            model
                                .Rod(x, 0.2f, -0.5f, x, 0.2f, 0.3f, 0.13f, White)
                                .Rod(x, 0.2f, 0.3f, x, 0.2f, 0.62f, 0.125f, MachineRed, 0.03f)
                                .Rod(x, 0.2f, -0.6f, x, 0.2f, -0.88f, 0.1f, Light("#ffb53d"), 0.02f)
                ),
            ("SpinningArea", "spinning area", > 0) => space.Usual
                + Dye("#f09a5a", style == 1 ? Clay("#55617a", Pattern.Checks, "#f2f4f7", 0.7f) : Clay("#8a5fb8"))
                + Dye("#ffc08a", style == 1 ? MachineRed : Gold),
            ("SpinningArea", _, 1) => space.Usual + Dye("#ff6f5e", Glaze("#ffd23f")) + Dye("#55617a", Glaze("#2fa7a0")),
            ("SpinningArea", _, 2) => Put(space.Usual, 0.5f, 0, 0, 0.9f)
                + space.Usual
                + Dye("#55617a", Gold)
                + Dye("#ff6f5e", Glaze("#ff7fb8")),
            ("WeightliftingArea", _, 1) => space.Usual + Dye("#6f7d95", "#c9584f") + Barbell(space, Steel, Black),
            ("WeightliftingArea", _, 2) => space.Usual
                + Dye("#6f7d95", Marble)
                + Dye("#55617a", Gold)
                + Dye("#5d6a80", Gold)
                + Barbell(space, Gold, Gold)
                + Badge(Emblems.Lion, 0, 1.3f, 0.12f - space.Depth / 2, 0.28f),
            ("RestChair", _, 0) => space.Usual
                + Pair(
                    space.Width - 0.2f,
                    x =>
                        model => model.Rod(x, 0.2f, -0.3f, x, 0.5f, -0.33f, 0.03f, Grey).Rod(x, 0.5f, -0.33f, 0, 0.5f, -0.33f, 0.035f, Grey)
                ),
            ("RestChair", _, 1) => space.In("#5fb8d8", "#fff1d8")
                + Row(
                    space.Width,
                    0.55f,
                    (x, _) => model => model.Box(x, 0.28f, 0.08f - space.Depth / 2, 0.52f, 0.3f, 0.16f, 0.075f, Clay("#8fd4e8"))
                ),
            ("RestChair", _, 2) => (model => Taproom.Settle(model, space.Width, space.Depth, "#c23b4e"))
                + Dye("#7a452c", Gold)
                + Figure(Emblems.Crown, 0, 0.62f, 0.1f - space.Depth / 2, 0.22f),
            ("Cabinet", _, 1) => space.In("#3f8fd8", "#8fc8f0"),
            ("Cabinet", _, 2) => space.In("#e2474c", "#fffaf0")
                + Dye("#fff1d8", Gold)
                + Row(space.Width, 0.66f, (x, i) => Figure(i == 1 ? Emblems.Cup : Emblems.Medal, x, 1.22f, 0.15f, 0.22f)),
            _ => space.Usual,
        };

    /// <summary>
    /// Nesting one `Pair` in another runs the same action at the four combinations of x and z. The
    /// 0.45 comes off the whole span in each direction, which keeps the copies inside the edges,
    /// and 0.03 raises them from the floor. A caller wanting them further in passes a smaller
    /// space, as the bathtub does.
    /// </summary>
    private static Action<Model> Corners(FurnitureSpace space, Action<Model> thing) =>
        Pair(space.Width - 0.45f, x => Pair(space.Depth - 0.45f, z => Put(thing, x, 0.03f, z)));

    /// <summary>
    /// Draws the rack and its bar in two mirrored halves, one for each x that `Pair` gives. Taking
    /// 0.5 off the width leaves room for the bar and discs, which reach further out than the
    /// uprights.
    /// </summary>
    private static Action<Model> Barbell(FurnitureSpace space, Material bar, Material discs) =>
        Pair(
            space.Width - 0.5f,
            x =>
                model =>
                {
                    // Sets everything 0.12 in from the edge at negative z: a depth of 1.2 gives
                    // -0.48. The lion badge of the gold style repeats this sum to line up with the
                    // bar, so the two go together.
                    float z = 0.12f - space.Depth / 2;
                    // With x = 0.8 the upright stands at 0.8, the disc hangs at 0.96 and the bar
                    // ends at 1.08, so the disc is always between the upright and the tip. The bar
                    // runs from there to x = 0, where the half from the other side meets it. The
                    // disc is a ball squeezed to 0.07 along the bar and 0.24 across it.
                    model
                        .Rod(x, 0, z, x, 0.98f, z, 0.04f, bar)
                        .Rod(x * 1.35f, 1, z, 0, 1, z, 0.03f, bar)
                        .Ball(x * 1.2f, 1, z, 0.07f, 0.24f, 0.24f, discs);
                }
        );

    /// <summary>
    /// Draws a single pin standing at the origin, so the caller decides where it goes; `Alley` puts
    /// one on each spot. Any style besides 0 and 1 gives the penguin, slightly shrunk and turned by
    /// 30 degrees, so no number is refused here.
    /// </summary>
    public static Action<Model> Pin(int style) =>
        style switch
        {
            0 => model => SportsHall.Pin(model, White, Coral),
            1 => model => SportsHall.Pin(model, Light("#e6fdff", 0.6f), Light("#ff7fd0")),
            _ => Put(Showpieces.Penguin, 0, 0, 0, 0.95f, -30),
        };

    /// <summary>
    /// The ball's centre is at 0.13, equal to its radius, so it touches height 0 and can be placed
    /// by the surface it lies on.
    /// </summary>
    public static Action<Model> BowlingBall(int style)
    {
        // One shell for each style, in order, so the position in the array is the style number.
        // The array is made once per call and kept by the returned action.
        Material[] shells = [Glaze("#5f4bd0"), Light("#b8ff6a", 0.7f), Glaze("#3f8fe0")];
        // The lookup happens when the action runs, so a style outside 0 to 2 passes through this
        // method and throws only on drawing. A new style needs a new shell above.
        return model => model.Ball(0, 0.13f, 0, 0.13f, shells[style]);
    }

    /// <summary>In the room the pins are pictures of their own.</summary>
    private static Action<Model> Alley(int style, FurnitureSpace space)
    {
        // The lanes come first in the chain, so the colours dyed in them are settled before any
        // pin is added.
        Action<Model> alley = Lanes(style, space);
        // `OnCard` sits in the loop condition, so away from a card the loop ends before its first
        // round and no pins are added; drawing them here as well would double those shown
        // separately in the room.
        for (int lane = 0; space.OnCard && lane < SportsHall.Lanes; lane++)
            foreach (Vector2 spot in SportsHall.PinSpots)
            {
                // Adds the spot's offset to the head pin of this lane, both measured on the floor
                // plan, where Y is the second floor axis and not height.
                Vector2 cell = SportsHall.HeadPin(lane, space.Width, space.Depth) + spot;
                // The plan's Y runs against the model's z, hence the minus sign, and `LaneHeight`
                // stands the pin on the lane instead of the floor. Joining makes a new delegate,
                // so `space.Usual`, which style 0 starts from, is left as it was.
                alley += Put(Pin(style), cell.X, SportsHall.LaneHeight, -cell.Y);
            }
        // Draws the lanes and then the pins lane by lane; without a card this is exactly what
        // `Lanes` returned.
        return alley;
    }

    /// <summary>
    /// Style 1 adds glowing tubes along the lanes. Their spacing, 0.244 of the width, is a fifth of
    /// their span, 1.22 of the width, so their number does not depend on the size: a width of 5
    /// gives 1.22 within 6.1. For a depth of 8 they run from z -3.5 to 3.9, in two colours by
    /// turns. The tubes follow the dyes, and any style above 1 gets the pale lanes.
    /// </summary>
    private static Action<Model> Lanes(int style, FurnitureSpace space) =>
        style switch
        {
            0 => space.Usual,
            1 => space.Usual
                + Dye("#f0bd78", Glaze("#4a3f98"))
                + Dye("#e9b069", Glaze("#5a48a8"))
                + Dye("#ff8a3d", Light("#ff7fd0", 0.7f))
                + Row(
                    space.Width * 1.22f,
                    space.Width * 0.244f,
                    (x, i) =>
                        model =>
                            model.Rod(
                                x,
                                0.13f,
                                0.5f - space.Depth / 2,
                                x,
                                0.13f,
                                space.Depth / 2 - 0.1f,
                                0.05f,
                                Light(i % 2 == 0 ? "#6fe8f0" : "#ff7fd0")
                            )
                ),
            _ => space.Usual + Dye("#f0bd78", Glaze("#cfeefa")) + Dye("#e9b069", Glaze("#b5e2f6")) + Dye("#ff8a3d", White),
        };

    /// <summary>
    /// In "HydTable" 1 the box uses the very colour that the first `Dye` replaces, so it has to
    /// stay behind it. In "HydTable" 2 the glowing band is 0.03 wider than the marble base and so
    /// shows 0.015 on each side. The bathtub's feet get a smaller copy made by `with`, leaving the
    /// caller's space untouched. The bottles of "HydContainer" 2 vary by index: `i * 5 % 3` gives
    /// 0, 2, 1, hence heights of 0.25, 0.49 and 0.37. The chimes of "HydOrnament" 1 hang from 1.28
    /// and each ends 0.06 higher than the last.
    /// </summary>
    private static Action<Model> BathHouse(string decoration, int style, FurnitureSpace space) =>
        (decoration, style) switch
        {
            ("HydCounter", 0) => Refit(space, Facade.Legs, Clay("#7fcdbb"), White, Cedar),
            ("HydCounter", 1) => Refit(space, Facade.Bamboo, Cedar, Cedar, Leaf, Emblems.Lotus),
            ("HydCounter", 2) => Grand(space, Facade.Fluted, BathWater, Emblems.Dolphin) + Put(Salon.Fountain, 0.15f, CounterTop, 0, 0.45f),
            ("bathtub", 0) => space.Usual + Dye("#fffaf0", Glaze("#b9cbd6")) + Dye("#eda73c", Steel),
            ("bathtub", 1) => space.Usual
                + Dye("#f7dfb8", Marble)
                + Corners(
                    space with
                    {
                        Width = space.Width - 0.15f,
                        Depth = space.Depth - 0.1f,
                    },
                    model => model.Ball(0, 0.1f, 0, 0.11f, Gold).Rod(0, 0.1f, 0, 0, 0.26f, 0, 0.06f, Gold)
                ),
            ("bathtub", 2) => space.Usual
                + Dye("#fffaf0", Glaze("#ffd0cc"))
                + Dye("#f7dfb8", Gold)
                + Badge(Emblems.Shell, 0, 0.8f, -space.Depth * 0.46f, 0.75f),
            ("anMoChair", 0) => Put(model => Terrace.DeckChair(model, "#3fb0ac"), 0, 0, 0, 0.78f),
            ("anMoChair", 1) => space.Usual,
            ("anMoChair", 2) => space.In("#8f7fe0", "#ffffff")
                + Dye("#dca068", White)
                + (model => model.Ring(0, 0.05f, 0, 0.44f, 0.035f, Light("#6fe8f0")).Ball(0, 0.55f, -0.42f, 0.44f, 0.48f, 0.14f, White)),
            ("HydTable", 0) => space.Usual + Dye("#7fcdbb", Cedar) + Dye("#bfe9e2", Towel),
            ("HydTable", 1) => space.Usual
                + Dye("#7fcdbb", "#f7a8b8")
                + Dye("#d99a5b", White)
                + (model => model.Box(0, 0.12f, 0, space.Width, 0.16f, space.Depth, 0.07f, Clay("#7fcdbb"))),
            ("HydTable", 2) => space.Usual
                + Dye("#7fcdbb", "#8a5fb8")
                + (
                    model =>
                        model
                            .Box(0, 0, 0, space.Width + 0.1f, 0.25f, space.Depth + 0.1f, 0.05f, Marble)
                            .Box(0, 0.05f, 0, space.Width + 0.13f, 0.05f, space.Depth + 0.13f, 0.02f, Light("#ffb35c"))
                )
                + Pair(space.Width - 0.1f, x => Put(Showpieces.Cairn, x, 0.28f, space.Depth / 2 - 0.1f, 0.6f)),
            ("HydContainer", 0) => space.Usual,
            ("HydContainer", 1) => model => Shelves.Shelf(model, space.Width, space.Depth - 0.1f, 0.72f, 0, "#8a5236"),
            ("HydContainer", 2) => Desk(space.Width, space.Depth, Facade.Panels, Crystal, Marble, Gold, 0.5f)
                + Row(
                    space.Width - 0.1f,
                    0.26f,
                    (x, i) =>
                        model =>
                            model.Can(
                                x,
                                0.5f,
                                i % 2 * 0.16f - 0.08f,
                                0.11f,
                                0.25f + i * 5 % 3 * 0.12f,
                                0.015f,
                                Light(
                                    i % 3 == 0 ? "#c9a0ff"
                                        : i % 3 == 1 ? "#8fe8f0"
                                        : "#ffb0d0",
                                    0.5f
                                ),
                                0.02f
                            )
                ),
            ("HydOrnament", 0) => Put(model => Plants.Ficus(model), 0, 0, 0, 1.1f),
            ("HydOrnament", 1) => Put(Salon.Fountain, 0, 0, 0, 0.7f)
                + Pair(
                    1.1f,
                    x =>
                        model =>
                            model
                                .Rod(x, 0, -0.2f, x, 1.4f, -0.2f, 0.045f, Bamboo)
                                .Rod(x * 1.15f, 1.36f, -0.2f, 0, 1.36f, -0.2f, 0.04f, Bamboo)
                )
                + Row(
                    0.85f,
                    0.14f,
                    (x, i) => model => model.Rod(x, 1.28f, -0.2f, x, 0.75f + i * 0.06f, -0.2f, 0.035f, i % 2 == 0 ? Gold : Steel)
                ),
            ("HydOrnament", 2) => (model => Baths.RoundPool(model, 0.7f)) + Put(Showpieces.Seal, 0, 0.25f, 0),
            _ => throw Unknown(decoration),
        };
}
