/*
 * Chooses how cabin furniture is built from a decoration name and a style number. The two lookups
 * return a delegate and draw nothing themselves; shapes appear when that delegate is later run on
 * a model. Looks are put together with +, which combines delegates so that they run from left to
 * right on one model, and so a Dye has to follow the parts it recolours. Measures come from the
 * FurnitureSpace, and beds and nightstands are shared by both lookups.
 */
using static Marivos.Workshop.Dressing;
using static Marivos.Workshop.Material;
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

public static partial class Variants
{
    /// <summary>
    /// Covers styles 0 to 2 of each name; another name or number ends in the Unknown exception. In
    /// bed styles 0 and 1 the quilt colour handed to Bed is also the key of a Dye that gives it a
    /// pattern, so "#6fb4dc" must be changed in both places or the stripes are lost. A lambda
    /// joined to other parts needs its parentheses, since without them the + would be read as part
    /// of its body.
    /// </summary>
    private static Action<Model> Cabin(string decoration, int style, FurnitureSpace space) =>
        (decoration, style) switch
        {
            ("Picture", 0) => model =>
                model
                    .Rod(0, space.Up - 0.2f, -0.05f, 0, space.Up - 0.1f, 0.14f, 0.025f, Steel)
                    .Ball(0, space.Up - 0.1f, 0.14f, 0.05f, Brass),
            ("Picture", 1) => Mural(0.9f, space.Up - 0.3f, space.Up + 0.32f, 0.04f, "#7f8fb8", "#2f6f9f", Emblems.Boat)
                + Badge(Emblems.Bolt, 0.28f, space.Up + 0.12f, 0.12f, 0.11f)
                + Dye("#eda73c", Walnut),
            ("Picture", 2) => Board(0.9f, space.Up - 0.3f, space.Up + 0.42f, 0.04f, Gold, Velvet)
                + Badge(Emblems.Fish, 0, space.Up, 0.13f, 0.32f)
                + Badge(Emblems.Crown, 0.14f, space.Up + 0.22f, 0.14f, 0.11f),
            ("Bed", 0) => Bed(space, "#6fb4dc", "#fff1d8", 0)
                + Dye("#fdeed6", Oak)
                + Dye("#6fb4dc", Clay("#6fb4dc", Pattern.Stripes, "#bfe2f3", 0.9f)),
            ("Bed", 1) => Bed(space, "#f58f7c", "#7fcdbb", 1)
                + Dye("#f58f7c", Clay("#f58f7c", Pattern.Dots, "#fff1d8", 0.9f))
                + Badge(Emblems.Swan, 0, 0.72f, 0.18f - space.Depth / 2, 0.16f)
                + (model => model.Box(0, 0.04f, space.Depth / 2 - 0.04f, space.Width, 0.42f, 0.1f, 0.045f, Cream, 0, 0.3f)),
            ("Bed", 2) => Bed(space, "#8a5fb8", "#ffd98a", 2, true),
            ("Lamp", 0) => model =>
                model
                    .Can(0, 0, 0, 0.15f, 0.05f, 0.02f, Oak)
                    .Rod(0, 0, 0, 0, 0.95f, 0, 0.028f, Oak)
                    .Can(0, 0.93f, 0, 0.05f, 0.08f, 0.015f, Steel)
                    .Ball(0, 1.1f, 0, 0.115f, Bulb),
            ("Lamp", 1) => Nightstand(Walnut)
                + (
                    model =>
                        model
                            .Can(0, 0.45f, 0, 0.17f, 0.08f, 0.03f, Brass)
                            .Can(0, 0.52f, 0, 0.14f, 0.26f, 0.05f, Bulb)
                            .Ring(0, 0.65f, 0, 0.14f, 0.016f, Brass)
                            .Can(0, 0.77f, 0, 0.19f, 0.15f, 0.02f, Brass, 0.05f)
                            .Ball(0, 0.95f, 0, 0.05f, Brass)
                ),
            ("Lamp", 2) => Nightstand(Pearl)
                + Figure(Emblems.Moon, 0, 0.5f, 0, 0.36f, Light("#ffe9a0"))
                + (model => model.Ball(0.1f, 1, 0.12f, 0.05f, Bulb)),
            _ => throw Unknown(decoration),
        };

    /// <summary>
    /// Tones are worked out when the delegate runs, not when it is made. The style goes to Tones.Of
    /// along with both colours, and callers choose it freely: the stateroom's bed 1 asks for tone
    /// style 2.
    /// </summary>
    private static Action<Model> Bed(FurnitureSpace space, string quilt, string cushions, int style, bool canopy = false) =>
        model => Bedroom.WideBed(model, space.Width, space.Depth, Tones.Of(quilt, cushions, style), canopy);

    /// <summary>
    /// The body ends at 0.42 and the top runs from 0.4 to 0.46, so the two overlap by 0.02. Lamps
    /// placed on it start at 0.45, just inside the top, which keeps them from floating; move those
    /// heights along with this one.
    /// </summary>
    private static Action<Model> Nightstand(Material wood) =>
        model =>
            model
                .Box(0, 0, 0, 0.38f, 0.42f, 0.38f, 0.04f, wood)
                .Box(0, 0.4f, 0, 0.44f, 0.06f, 0.44f, 0.025f, Cream)
                .Ball(0, 0.27f, 0.2f, 0.03f, Gold);

    /// <summary>
    /// The twin beds get a copy of the space with a smaller Width, so the caller's space stays as
    /// it was; at width 2 each bed is 0.92 wide and the spacing 0.94, which must stay the larger.
    /// The television starts at 0.42 and the tank at 0.36, the same figures given to Desk as the
    /// last argument, so change them together. Fish colours step by two modulo 7 (0, 2, 4, 6, 1, 3,
    /// 5), using seven different ones before repeating. Sofa shells are built at the origin and
    /// then placed, so the half turn spins each about itself.
    /// </summary>
    private static Action<Model> Stateroom(string decoration, int style, FurnitureSpace space) =>
        (decoration, style) switch
        {
            ("Bed", 0) => Pair(
                space.Width * 0.47f,
                x => Put(Bed(space with { Width = space.Width * 0.46f }, space.Tones.Accent, space.Tones.Trim, 0), x, 0, 0)
            ),
            ("Bed", 1) => Bed(space, "#3f9c94", "#ffd98a", 2)
                + Row(
                    space.Width,
                    0.36f,
                    (x, _) => model => model.Box(x, 0.35f, 0.14f - space.Depth / 2, 0.35f, 0.6f, 0.14f, 0.065f, Clay("#5fb8ac"))
                ),
            ("Bed", 2) => Bed(space, "#9fc4f5", "#ffe9a0", 1) + (model => Showpieces.CloudBedding(model, space.Width, space.Depth)),
            ("Sofa", 0) => space.Usual,
            ("Sofa", 1) => (model => Taproom.Settle(model, space.Width, space.Depth, "#8a4fa0")) + Dye("#7a452c", Gold),
            ("Sofa", 2) => space.In("#ffb8b4", "#fffaf0")
                + Row(space.Width, 0.9f, (x, _) => Put(Badge(Emblems.Shell, 0, 0, 0, 0.46f), x, 0.48f, -space.Depth / 2, 1, 180)),
            ("TVCabinet", 0) => Desk(space.Width, space.Depth, Facade.Legs, Oak, Oak, Oak, 0.42f)
                + (
                    model =>
                        model
                            .Box(0, 0.42f, 0, 0.7f, 0.5f, 0.4f, 0.09f, Glaze("#e8a060"))
                            .Box(-0.06f, 0.49f, 0.17f, 0.46f, 0.36f, 0.1f, 0.049f, Light("#9fdcd8", 0.6f))
                            .Ball(0.26f, 0.72f, 0.2f, 0.035f, Cream)
                )
                + Pair(0.4f, x => model => model.Rod(0, 0.9f, 0, x, 1.2f, 0, 0.016f, Steel)),
            ("TVCabinet", 1) => space.In("#8a5236", "#fff1d8", 2),
            ("TVCabinet", 2) => Desk(space.Width, space.Depth, Facade.Fluted, Pearl, Gold, Gold, 0.36f)
                + (
                    model =>
                        model
                            .Box(0, 0.36f, 0, space.Width - 0.06f, 0.8f, space.Depth - 0.1f, 0.04f, Light("#4fc0dc", 0.5f))
                            .Box(0, 1.14f, 0, space.Width, 0.07f, space.Depth, 0.03f, Gold)
                )
                + Row(
                    space.Width - 0.1f,
                    0.38f,
                    (x, i) =>
                        Badge(Emblems.Fish, x, 0.72f + i % 2 * 0.22f, space.Depth / 2 - 0.04f, 0.16f, Light(Bright[i * 2 % 7], 0.4f))
                        + Badge(i % 2 == 0 ? Emblems.Shell : Emblems.Star, x, 0.46f, space.Depth / 2 - 0.04f, 0.09f)
                ),
            ("Lamp", 0) => Nightstand(Oak) + Put(Lamps.FloorLamp, 0, 0.45f, 0, 0.42f),
            ("Lamp", 1) => Put(Lamps.FloorLamp, -0.11f, 0, -0.06f, 0.95f) + Put(Lamps.FloorLamp, 0.13f, 0, 0.12f, 0.68f),
            ("Lamp", 2) => Showpieces.Chandelier,
            _ => throw Unknown(decoration),
        };
}
