/*
 * Chooses how the furniture of the pet house, the gift shop and the clothing shop is drawn, along
 * with a showpiece that depends on style alone. Each method returns an `Action<Model>` made by
 * joining parts with `+`, and the parts draw from left to right when that delegate is given a
 * model. A common pattern is to start from `space.Usual`, `Refit`, `Grand` or `Desk`, recolour the
 * result with `Dye`, and then set things on top, so heights on top must agree with the base
 * beneath. `Cushions` serves the gift shop and `Hat` the clothing shop. The room methods throw for
 * an id and style they do not list.
 */
using static Marivos.Workshop.Dressing;
using static Marivos.Workshop.Material;
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

public static partial class Variants
{
    /// <summary>
    /// In "Sofa" 1 the couch is built in #f0a080 only so that the `Dye` after it can find that
    /// colour and turn it into wicker; the two values must stay equal. The cats are modelled at the
    /// origin, and `Put` then moves, scales and turns them, which keeps their size independent of
    /// their place. On the cake stands the row of figures is one unit shorter than the counter and
    /// shifted towards negative x: with a width of 3 and a shift of 0.5 the span runs from -1.5 to
    /// 0.5, leaving the last unit free.
    /// </summary>
    private static Action<Model> PetHouse(string decoration, int style, FurnitureSpace space) =>
        (decoration, style) switch
        {
            ("Cashier", 0) => space.Usual,
            ("Cashier", 1) => Refit(space, Facade.Planks, Clay("#f0705f"), Oak, Cream, Emblems.Bone)
                + Put(model => PetCorner.Kennels(model, 2, 0.9f), 0.5f, CounterTop, 0, 0.42f),
            ("Cashier", 2) => Grand(space, Facade.Quilted, Clay("#f58fb0"), Emblems.Fish)
                + Put(model => PetCorner.Cat(model, 0, 0, 0, "#fff1d8"), 0.15f, CounterTop, 0, 1.5f),
            ("Sofa", 0) => model => Seats.Couch(model, space.Width - 0.5f, space.Depth, space.Tones),
            ("Sofa", 1) => (model => Seats.Couch(model, space.Width - 0.3f, space.Depth, Tones.Of("#f0a080", "#7fcdbb")))
                + Dye("#f0a080", Wicker)
                + Put(model => PetCorner.Cat(model, 0, 0, 0, "#5b5468"), 0.9f, 0.6f, -0.28f, 1.2f, 70),
            ("Sofa", 2) => (model => Taproom.Settle(model, space.Width, space.Depth, "#9a5fc8"))
                + Dye("#7a452c", Gold)
                + Badge(Emblems.Crown, 0, 0.82f, -0.28f, 0.3f)
                + Pair(space.Width - 0.3f, x => Put(model => PetCorner.Cat(model, 0, 0, 0, "#fff6ea"), x, 0.62f, -0.25f, 1.2f)),
            ("CakeStand", 0) => space.Usual,
            ("CakeStand", 1) => Refit(space, Facade.Stripes, Clay("#d99a5b"), White, Cream, Emblems.Paw)
                + Row(space.Width - 1, 1, (x, _) => Figure(Emblems.Bone, x - 0.4f, CounterTop + 0.14f, 0, 0.17f)),
            ("CakeStand", 2) => Grand(space, Facade.Fluted, Glaze("#7fd0e0"), Emblems.Fish)
                + Row(space.Width - 1, 0.5f, (x, _) => Figure(Emblems.Fish, x - 0.5f, CounterTop + 0.14f, 0, 0.14f)),
            _ => throw Unknown(decoration),
        };

    /// <summary>
    /// In "DIY_BeiBan" 1 each picture is built around zero, frame and badge together, and then hung
    /// as a whole at 1.48 or, for odd places, 1.58. Its background index `(i * 3 + 1) % 7` runs 1,
    /// 4, 0, 3, 6, 2, 5, so seven pictures pass before a colour returns. "DIY_AiGui" gives its desk
    /// a height of 0.42 and stands its goods at that same 0.42; in style 2 a box of 0.16 comes
    /// between, so the figures start at 0.58. Change one of these heights and the others must
    /// follow. The parasols read `Bright[i]` unwrapped, so their row must not outgrow that list.
    /// </summary>
    private static Action<Model> GiftStore(string decoration, int style, FurnitureSpace space) =>
        (decoration, style) switch
        {
            ("DIY_ShouYinTai", 0) => space.Usual,
            ("DIY_ShouYinTai", 1) => Refit(space, Facade.Stripes, Clay("#8fd0e4"), White, Cream, Emblems.Bow),
            ("DIY_ShouYinTai", 2) => Grand(space, Facade.Stripes, Glaze("#3fb0ac"), Emblems.Bow, Glaze("#ff9fb0"))
                + Put(Showpieces.Presents, 0.15f, CounterTop, -0.1f, 0.7f),
            ("DIY_ZhanGui", 0) => model => Shelves.Shelf(model, space.Width, space.Depth, 0.86f, 1, "#d9a566"),
            ("DIY_ZhanGui", 1) => (model => Shelves.Shelf(model, space.Width, space.Depth, 0.86f, 1, "#5f9fd8"))
                + Pair(space.Width - 0.3f, x => Figure(Emblems.Boat, x, 0.86f, 0.1f, 0.3f)),
            ("DIY_ZhanGui", 2) => (model => Shelves.Shelf(model, space.Width, space.Depth, 0.86f, 1, "#8c2f48"))
                + Dye("#8c2f48", Gold)
                + Bulbs(space.Width, 0.82f, space.Depth / 2)
                + Row(space.Width, 1.3f, (x, i) => Figure(i % 2 == 0 ? Emblems.Crown : Emblems.Gem, x, 0.86f, 0.18f, 0.22f)),
            ("DIY_BeiBan", 0) => Row(
                space.Width,
                1.1f,
                (x, _) => Put(model => WallHangings.Hang(model, 'f', space.Tones), x, 1.25f, 0.12f)
            ),
            ("DIY_BeiBan", 1) => Board(space.Width, 1.15f, 1.9f, 0.12f, Oak, Clay("#e9c896"))
                + Row(
                    space.Width - 0.3f,
                    0.62f,
                    (x, i) =>
                        Put(
                            Board(0.54f, -0.22f, 0.22f, 0, White, Light(Bright[(i * 3 + 1) % 7], 0.3f))
                                + Badge(
                                    i % 3 == 0 ? Emblems.Palm
                                        : i % 3 == 1 ? Emblems.Boat
                                        : Emblems.Sun,
                                    0,
                                    0,
                                    0.07f,
                                    0.14f
                                ),
                            x,
                            1.48f + i % 2 * 0.1f,
                            0.18f
                        )
                ),
            ("DIY_BeiBan", 2) => Board(space.Width, 1.1f, 2.1f, 0.12f, Gold, Light("#5fbcdc", 0.4f))
                + Bulbs(space.Width, 2.1f, 0.16f)
                + Row(
                    space.Width - 0.4f,
                    0.85f,
                    (x, i) =>
                        i % 2 == 1
                            ? Badge(i == 3 ? Emblems.Dolphin : Emblems.Boat, x, 1.55f, 0.2f, 0.2f)
                            : Badge(Emblems.Cloud, x, 1.75f, 0.17f, 0.42f, Light("#9fd070", 0.3f))
                                + Badge(Emblems.Cloud, x + 0.1f, 1.42f, 0.17f, 0.26f, Light("#ecd08a", 0.3f))
                ),
            ("DIY_ChangGui", 0) => space.Usual,
            ("DIY_ChangGui", 1) => Refit(space, Facade.Panels, Crystal, CaseGlass, White),
            ("DIY_ChangGui", 2) => Refit(space, Facade.Stripes, Clay("#f0705f"), White, Gold)
                + Row(space.Width, 1.5f, (x, i) => Put(model => Terrace.Parasol(model, Bright[i]), x, CounterTop, 0, 0.42f))
                + Bulbs(space.Width, 0.06f, space.Depth / 2 + 0.02f),
            ("DIY_AiGui", 0) => space.Usual,
            ("DIY_AiGui", 1) => Desk(space.Width, space.Depth, Facade.Planks, Clay("#ffc145"), Clay("#5f8fe0"), Coral, 0.42f)
                + Row(space.Width, 0.55f, (x, i) => Figure(i % 2 == 0 ? Emblems.Rocket : Emblems.Die, x, 0.42f, 0, 0.2f)),
            ("DIY_AiGui", 2) => Desk(space.Width, space.Depth, Facade.Fluted, Walnut, Velvet, Gold, 0.42f)
                + Row(
                    space.Width,
                    0.6f,
                    (x, i) =>
                        (
                            model =>
                                model.Box(x, 0.42f, 0, 0.38f, 0.16f, 0.32f, 0.04f, Pearl).Box(x, 0.5f, 0, 0.4f, 0.03f, 0.34f, 0.012f, Gold)
                        ) + Figure(i % 2 == 0 ? Emblems.Swan : Emblems.Mermaid, x, 0.58f, 0, 0.17f)
                ),
            ("DIY_BaoZhen", 0) => space.Usual,
            ("DIY_BaoZhen", 1) => Cushions(space, Emblems.Fish) + Dye("#d99a5b", White),
            ("DIY_BaoZhen", 2) => Cushions(space, Emblems.Star) + Dye("#d99a5b", Gold),
            _ => throw Unknown(decoration),
        };

    /// <summary>
    /// Heaps six emblems as cushions on the usual basket. The basket is drawn first, and callers
    /// join their `Dye` for its wood after the whole heap, so that dye comes once both are in
    /// place. Offsets across the basket are fractions of its width and depth, so the heap spreads
    /// with its size, while the heights and the cushion radius of 0.32 stay fixed.
    /// </summary>
    private static Action<Model> Cushions(FurnitureSpace space, Emblem shape) =>
        space.Usual
        + (
            model =>
            {
                // Two rows of three: `i % 3 - 1` gives the column -1, 0 or 1, and the whole-number
                // division `i / 3` gives row 0 or 1. Row 0 lies at height 0.62 towards negative z,
                // row 1 at 0.48 towards positive z. Cushion 4, for example, is in the middle
                // column at 0.48, with z at 0.225 of the depth and a last angle of 28 degrees.
                // That angle grows by 17 from -40 to 45, so no two lie alike. Odd cushions take
                // `Bright` 2, 4 and 6; even ones pass no material. Each placement ends before the
                // next begins.
                for (int i = 0; i < 6; i++)
                    using (
                        model.At(
                            (i % 3 - 1) * space.Width * 0.28f,
                            0.62f - i / 3 * 0.14f,
                            (i / 3 - 0.5f) * space.Depth * 0.45f,
                            -20,
                            -35,
                            i * 17 - 40
                        )
                    )
                        shape.Build(model, Vector3.Zero, 0.32f, i % 2 == 0 ? null : Clay(Bright[i + 1]));
            }
        );

    /// <summary>
    /// Hats and stands share their sums. In "ShowCase" 1 a stand rises from 0.36 by 0.5 less 0.3
    /// times its distance from the middle, so at x = 0.62 it tops out at 0.674, just where its hat
    /// is put. Likewise the "Hanger" 1 shelf ends at 1.08 and the "Wardrobe" 2 top at 1.52. In
    /// "FittingRoom" 2 the colour to replace depends on the booth: numbers 0, 1 and 2 look up
    /// `Bright` 4, 0 and 3. In "ShowCase" 2 each gown is followed by its own `Dye` before the next
    /// is drawn, so keep the two paired.
    /// </summary>
    private static Action<Model> ClothingShop(string decoration, int style, FurnitureSpace space) =>
        (decoration, style) switch
        {
            ("FittingRoom", 0) => space.Usual,
            ("FittingRoom", 1) => space.Usual
                + Dye("#ffe3e6", Clay("#fff6ea", Pattern.Stripes, "#f07f9f", 0.9f))
                + Awning(space.Width - 0.1f, 1.68f, 0.25f, "#f07f9f"),
            ("FittingRoom", 2) => space.Usual
                + Dye("#ffe3e6", Crystal)
                + Dye("#fff1d8", Crystal)
                + Dye(Bright[(space.Number * 3 + 4) % 7], "#a8406f")
                + Bulbs(space.Width, 1.5f, space.Depth / 2 - 0.04f)
                + Badge(Emblems.Crown, 0, 1.72f, space.Depth / 2 - 0.08f, 0.24f),
            ("Hanger", 0) => space.Usual + Dye("#eda73c", Steel),
            ("Hanger", 1) => space.Usual
                + Dye("#eda73c", Walnut)
                + (model => model.Box(0, 1.02f, 0, space.Width, 0.06f, 0.3f, 0.025f, Oak))
                + Row(space.Width, 0.8f, (x, i) => Hat(x, 1.08f, i)),
            ("Hanger", 2) => space.Usual
                + (model => model.Box(0, 0, 0, space.Width, 0.1f, space.Depth + 0.1f, 0.04f, Marble))
                + Row(space.Width, 1, (x, _) => Figure(Emblems.Swan, x, 1, 0, 0.24f)),
            ("ShowCase", 0) => space.Usual,
            ("ShowCase", 1) => Desk(space.Width, space.Depth, Facade.Stripes, Clay("#f58fb0"), White, Cream, 0.36f)
                + Row(
                    space.Width,
                    0.62f,
                    (x, i) =>
                        (
                            model =>
                                model.Can(
                                    x,
                                    0.36f,
                                    0,
                                    0.2f,
                                    0.5f - MathF.Abs(x) * 0.3f,
                                    0.03f,
                                    Clay(Bright[(i + 3) % 7], Pattern.Fan, "#fff6e6")
                                )
                        ) + Hat(x, 0.86f - MathF.Abs(x) * 0.3f, i)
                ),
            ("ShowCase", 2) => Desk(space.Width, space.Depth, Facade.Quilted, Clay("#8a5fb8"), Marble, Gold, 0.3f)
                + Row(space.Width, 1, (x, i) => Put(Boutique.Gown, x, 0.3f, 0, 0.6f) + Dye("#f0568a", Bright[i + 1])),
            ("Wardrobe", 0) => model => Boutique.CoatRail(model, space.Width, space.Depth - 0.1f),
            ("Wardrobe", 1) => Desk(
                space.Width,
                space.Depth,
                Facade.Planks,
                Glaze("#2f5c94"),
                Clay("#fff6e6", Pattern.Stripes, "#4f86c0", 1.4f),
                Brass
            )
                + Board(space.Width, 0.6f, 1.25f, -0.26f, Glaze("#2f5c94"), Velvet)
                + Badge(Emblems.Anchor, 0, 0.93f, -0.17f, 0.24f)
                + Row(space.Width, 0.55f, (x, i) => Hat(x, CounterTop, i)),
            ("Wardrobe", 2) => Board(space.Width, 0, 1.5f, -0.28f, Pearl, Light("#ffd9c4", 0.5f))
                + (model => Boutique.CoatRail(model, space.Width - 0.1f, 0.45f))
                + Pair(space.Width - 0.08f, x => model => model.Box(x, 0, 0, 0.1f, 1.45f, space.Depth, 0.03f, Pearl))
                + (model => model.Box(0, 1.42f, 0, space.Width + 0.08f, 0.1f, space.Depth + 0.04f, 0.04f, Gold))
                + Bulbs(space.Width, 1.38f, 0.3f)
                + Row(space.Width, 0.55f, (x, i) => Hat(x, 1.52f, i)),
            ("Mirror", 0) => Put(space.Usual, 0, 0, 0, 0.75f) + Dye("#eda73c", Oak),
            ("Mirror", 1) => space.Usual + Badge(Emblems.Shell, 0, 1.42f, -0.1f, 0.24f, Gold),
            ("Mirror", 2) => (model => Jeweller.LampMirror(model, space.Width, space.Depth))
                + Dye("#eda73c", Glaze("#f0568a"))
                + Bulbs(space.Width, 1.33f, -0.06f)
                + Badge(Emblems.Star, 0, 1.58f, -0.12f, 0.24f, glow: 0.9f),
            ("Signboard", 0) => Board(2, 1.65f, 2.25f, 0.05f, Oak, Clay("#4a5f5a")) + Word("MODA", 1.95f, 0.12f, 0.28f, Cream),
            ("Signboard", 1) => Board(3.2f, 1.65f, 2.3f, 0.05f, Brass, Glaze("#8c3558"))
                + Word("BOUTIQUE", 1.97f, 0.13f, 0.36f, Light("#ffd070", 0.5f)),
            ("Signboard", 2) => Board(3.8f, 1.6f, 2.4f, 0.05f, Gold, Clay("#352a58"))
                + Word("COUTURE", 2, 0.14f, 0.4f, Light("#ff8fd0"), 0.35f)
                + Badge(Emblems.Needle, -1.4f, 2.02f, 0.15f, 0.38f, glow: 1)
                + Bulbs(3.8f, 2.4f, 0.1f),
            _ => throw Unknown(decoration),
        };

    /// <summary>
    /// Draws a hat resting on height y, which callers set to the top of whatever is beneath. The
    /// brim is a flattened ball whose underside falls 0.005 below y, so no gap shows. Crown and
    /// brim repeat the same index and have to change together; the cream band circles the crown at
    /// the height of its centre. `number * 2 % 7` gives 0, 2, 4, 6, 1, 3, 5, so neighbours differ
    /// and seven hats pass before a colour returns. The number must not be negative, since the
    /// remainder would then be a negative index.
    /// </summary>
    private static Action<Model> Hat(float x, float y, int number) =>
        model =>
            model
                .Ball(x, y + 0.03f, 0, 0.22f, 0.035f, 0.22f, Clay(Bright[number * 2 % 7]))
                .Ball(x, y + 0.07f, 0, 0.115f, Clay(Bright[number * 2 % 7]))
                .Ring(x, y + 0.07f, 0, 0.11f, 0.022f, Cream);

    /// <summary>
    /// Styles 0 and 1 have their own arms and any other number gets the pool, so nothing is
    /// refused. In style 1 the desk is 0.45 high and the swan and gems stand at 0.45. In the pool
    /// the marble pedestal starts at 0.2 and is 0.3 high, which puts the mermaid at 0.5. `Made` is
    /// needed there because the first two parts are both bare lambdas: `+` cannot join them until
    /// one side has a delegate type. Elsewhere a neighbour such as `Dye` or `Desk` already supplies
    /// it.
    /// </summary>
    private static Action<Model> Showpiece(int style, FurnitureSpace space) =>
        style switch
        {
            0 => space.Usual,
            1 => Desk(space.Width, space.Depth, Facade.Fluted, Pearl, Clay("#4f5fa8"), Gold, 0.45f)
                + Figure(Emblems.Swan, 0, 0.45f, 0, 0.48f, Crystal)
                + Pair(space.Width * 0.7f, x => Figure(Emblems.Gem, x, 0.45f, 0, 0.18f)),
            _ => Made(model => Baths.Whirlpool(model, space.Width, space.Depth))
                + (model => model.Can(0, 0.2f, 0, 0.26f, 0.3f, 0.06f, Marble))
                + Figure(Emblems.Mermaid, 0, 0.5f, 0, 0.55f)
                + Pair(space.Width * 0.68f, x => Figure(Emblems.Shell, x, 0.34f, 0, 0.22f)),
        };
}
