/*
 * Maps names of seats, wall pieces, plants and deck furniture to actions, many of them put
 * together from smaller ones. Put, Row, Pair, Mural and Board are called during the lookup and
 * give back actions, which + joins into one that runs its parts from left to right on the same
 * Model. A lambda joined this way needs its own brackets, or the + after it would become part of
 * its body. Wall pieces are placed by up, the height of their middle: with up at 1.6 the ship
 * picture reaches from 1.28 to 1.94. An unknown name gives null, and Find moves on to AmongHold.
 */
using static Marivos.Workshop.Dressing;
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

public static partial class Stock
{
    /// <summary>Seats, what hangs on a wall with its middle at a height, and what the decks list.</summary>
    private static Action<Model>? AmongFixtures(string name, float width, float depth, Tones tones, int number, float up) =>
        name switch
        {
            "chair" or "card chair" => model => Dining.Chair(model, tones.Style),
            "cinema seat" or "velvet chair" => model => PictureHouse.CinemaSeat(model, true, true),
            "picture of a sailing ship" => Mural(1.3f, up - 0.32f, up + 0.34f, 0.04f, "#a5dff0", "#2fa7c0", Emblems.Boat),
            "stuffed marlin" => Put(model => WallHangings.Hang(model, 'm', tones), 0, up, 0.03f, 1.2f),
            "dart board" => Put(model => WallHangings.Hang(model, 'd', tones), 0, up, 0.1f),
            "round window" => Put(model => WallHangings.Hang(model, 'o', tones), 0, up, 0.03f, 1),
            "round window with curtain" => Put(model => WallHangings.Hang(model, 'o', tones), 0, up, 0.03f, 1)
                + Drapes(0.9f, up - 0.36f, up + 0.4f, tones.Accent),
            "balcony door" => Board(1.1f, 0.05f, 1.9f, 0.08f, Cream, Material.Light("#8fdaf0", 0.7f))
                + (
                    model =>
                        model
                            .Box(0, 0.1f, 0.13f, 0.98f, 0.6f, 0.04f, 0.01f, Material.Light("#3fb0cf", 0.7f))
                            .Box(0, 0.05f, 0.15f, 0.06f, 1.8f, 0.05f, 0.02f, Cream)
                )
                + Drapes(1.25f, 0.1f, 1.95f, tones.Accent),
            "balcony rail with sea view" => Mural(width - 0.3f, 0.2f, 1.2f, -0.02f, "#9fe0f3", "#2fa7c0", Emblems.Boat, Emblems.Cloud)
                + Put(model => ShipSide.Rail(model, width), 0, 0, 0.12f),
            "golden taps and lamps" => Row(width, 1.25f, (x, _) => Figure(Emblems.Dolphin, x, 1.3f, 0.05f, 0.2f, Gold))
                + Bulbs(width, 1.66f, 0.02f),
            "tree in a tub" => Plants.Topiary,
            "orange tree" => Plants.OrangeTree,
            "potted palm" => model => Plants.PalmPot(model),
            "planter" => model => Plants.Planter(model, width),
            "street lamp" => Lamps.StreetLamp,
            "park bench" => model => Terrace.SeatBench(model, width, depth),
            "steamer chair" => model => Terrace.Steamer(model, tones.Accent),
            "side table" => Terrace.SideTable,
            "luggage trolley" => Terrace.Trolley,
            "newspaper counter" => model => Halls.NewsCounter(model, width, depth),
            "rack of magazines" => model => Halls.Magazines(model, width),
            "grand stair with clock" or "grand stair, middle landing" => model => Halls.GrandStair(model, tones.Accent),
            "grand stair under a glass dome" => model => Halls.StairToTheBridge(model, tones.Accent),
            "model of the liner in a glass case" => model => Halls.LinerModel(model, width, depth),
            "lifeboat on davits" => Put(ShipSide.LifeBoat, 0, -0.7f, 0.1f),
            "gangway door, enter" or "gangway door, leave" => ShipSide.Gate,
            "whirlpool" => model => Baths.RoundPool(model, width / 2 - 0.1f),
            "café tables under parasols" => Row(
                width + 0.4f,
                1.8f,
                (x, i) =>
                    Put(model => Dining.Table(model, 0), x, 0, 0, 0.9f)
                    + Put(model => Terrace.Parasol(model, Bright[i % 2]), x + 0.7f, 0, -0.8f)
            ),
            "sun chairs" => Row(width, 1, (x, i) => Put(model => Terrace.Steamer(model, Bright[i % 3]), x, 0, 0, 1, -90)),
            "chess tables" => Pair(
                1.6f,
                x =>
                    (model => Courts.ChessTable(model, x))
                    + Pair(1.3f, z => Put(model => Dining.Chair(model, 0), x, 0, z, 1, z > 0 ? 180 : 0))
            ),
            "reading corner" => Put(model => Rugs.Rug(model, "#4fae86", "#fff1d8", 2.8f, 1.2f), 0, 0, 0)
                + Put(Lamps.FloorLamp, 0, 0, -0.2f)
                + Pair(
                    1.8f,
                    x => Put(model => Seats.Couch(model, 0.95f, 0.78f, Tones.Of(x < 0 ? "#e9a04f" : "#c9584f", "#fff1d8")), x, 0.03f, 0)
                ),
            "harp and chairs" => Put(Opera.Harp, 0, 0, -0.4f)
                + Put(model => Seats.Stool(model, "#c23b4e"), 0.7f, 0, -0.3f)
                + Row(width, 0.85f, (x, _) => Put(model => Dining.Chair(model, 2), x, 0, 0.55f, 1, 180)),
            "heap of chain" => model => Worksite.Chain(model, number),
            _ => null,
        };

    /// <summary>
    /// Makes a pair of curtains under a golden rail, as an action to be added to a window or door
    /// with +. Pair calls the builder once for each side, and each call draws its half of the rail
    /// from x to the middle, so the two halves meet at 0. The cloth starts at foot and is top -
    /// foot high, so top must lie above foot: a round window with up at 1.5 passes 1.14 and 1.9 and
    /// gets 0.76 of cloth. Both parts stand at z 0.12, in front of the window pieces they are
    /// joined to.
    /// </summary>
    private static Action<Model> Drapes(float width, float foot, float top, string hex) =>
        Pair(
            width,
            x =>
                model =>
                    model
                        .Rod(x, top, 0.12f, 0, top, 0.12f, 0.03f, Gold)
                        .Can(x, foot, 0.12f, 0.07f, top - foot, 0.04f, Material.Clay(hex), 0.13f)
        );
}
