/*
 * Assembles the liner seen from outside: hull and houses, gangways, people at the rail, flags,
 * smoke, foam and the scenery that passes. MarivosShip builds what the liveries have in common,
 * with the nodes that its controllers move; MarivosSkin_Original and Liveries build the looks as
 * templates of their own. Points on the ship go through Deck or Ship, and ways along it follow
 * Astern, so that everything keeps the slant of the view. Pictures come from the catalogue by
 * name, and a lower Z is nearer throughout.
 */
using static Marivos.Content.QuayPlan;

namespace Marivos.Content;

/// <summary>The liner from outside, in all its liveries, and the water around it.</summary>
public static class LinerTemplates
{
    /// <summary>
    /// The liner's middle line, counted across the deck. Masts, funnels and house pictures stand on
    /// it.
    /// </summary>
    private const float Middle = 14.5f;
    /// <summary>
    /// The height of a floor on top of one storey; SunDeck is the same on top of three.
    /// </summary>
    private const float Roof = Liner.Storey + Liner.Roof;
    private const float SunDeck = 3 * Liner.Storey + Liner.Roof;

    /// <summary>
    /// One unit to the right and Slope units up, not a vector of length 1: a multiple of it counts
    /// units of X, so Astern * 28 ends 28 further right.
    /// </summary>
    private static readonly Vector2 Astern = new(1, OutsideDepth.Slope);
    private static readonly Colour[] Pennants = [.. ((int[])[0xF0705F, 0xFFC83D, 0x3FC0BC, 0x5F8FE0, 0xFF8FB0]).Select(Colour.Of)];

    /// <summary>
    /// The doors, gangways and foam are each held by more than one controller but have one parent,
    /// or they would be drawn twice. The stairs own the doors, which the skin merely refers to; the
    /// departure owns the churn and refers to wharf and skin, which are children of the ship.
    /// </summary>
    [Template]
    public static MarivosShipCtrl MarivosShip(Catalogue from)
    {
        OutsidePlan plan = ShipLooks.Plan.Outside;
        // The order counts: the first two doors belong to the gangway for entering, the next two
        // to the one for leaving. The plan must give at least four, or the lines below fail on the
        // index.
        Image[] doors = [.. plan.Doors.Select(door => Fitting(from, "liner/gate", door.Closed))];
        Image foredeck = Part(from, "liner/foredeck", 0, 0);
        var skin = new MarivosSkin
        {
            foredeckCon = foredeck,
            Doors = doors,
            NormalDoor = from.Pictures["liner/gate"],
            HallowmasDoor = from.Pictures["liner/autumn gate"],
            Children =
            [
                foredeck,
                .. Rails(from),
                .. AtTheRail(from),
                from.Foam(Waterline(0.2f), new(0.1f, -0.08f), 4, 2, 1.1f, 0.75f),
                new Image
                {
                    Picture = from.Pictures["liner/shade"],
                    Place = Keel,
                    Scale = OutsideArt.ShipScale,
                    Z = Layers.Shade,
                    Pass = Pass.Floor,
                },
            ],
        };
        // The plan's first gangway is the way in and its second the way out; the points of the way
        // out below read the second again.
        Gangway enter = Gangway(from, plan.Gangways[0], doors[0], doors[1]);
        Gangway exit = Gangway(from, plan.Gangways[1], doors[2], doors[3]);
        // The gangways are not taken as children themselves. Parts lists their nodes without the
        // doors, which are therefore added here once.
        var stairs = new StairsCtrl
        {
            Enter = enter,
            Exit = exit,
            Children = [.. doors, .. Parts(enter), .. Parts(exit)],
        };
        // Over the promenade and through the lit door.
        Node inwards = Staging.Points([
            .. ((float[])[-1, 0.6f, 1.6f, 2.4f, 2.7f, 3]).Select(across => (Deck(60, across), PersonDir.LeftUp)),
        ]);
        // Begins on deck before the door and then takes the places of the stairs in the plan's
        // order, so a changed plan moves the walkers too.
        Node outwards = Staging.Points([
            (Deck(68, 1.6f), PersonDir.RigthDown),
            .. plan.Gangways[1].Stairs.Select(place => (place, PersonDir.RigthDown)),
        ]);
        // A little further in than the first point of the way out, 2.3 across against 1.6.
        Node door = new() { Place = Deck(68, 2.3f) };
        // This node and the next start empty, but they are in the tree already, so whatever is put
        // into them later moves and shows with the ship.
        Node sights = new();
        Node props = new();
        var wharf = new WhartCtrl();
        SurroundingsCtrl around = Surroundings(from);
        Node churn = Churn(from);
        // It gets the same churn as a field and as a child: the field to switch it on, the child
        // to have it drawn.
        var departure = new Departure
        {
            Wharf = wharf,
            Skin = skin,
            Churn = churn,
            Children = [churn],
        };
        return new MarivosShipCtrl
        {
            LoutiEnterPointsCon = inwards,
            LoutiExitPointsCon = outwards,
            ExitShipDoorPoint = door,
            wharfCtrl = wharf,
            stairsCtrl = stairs,
            SurroundingsCtrl = around,
            Skin = skin,
            Departure = departure,
            SpecialScenery = sights,
            NewOutboardEvent = props,
            Bounds = new(40, 20.3f),
            Children = [around, skin, wharf, departure, stairs, inwards, outwards, door, sights, props],
        };

        // Leaves out the doors on purpose, since the caller adds all of them together.
        static Node[] Parts(Gangway gangway) => [gangway.Terrace, .. gangway.Stairs, gangway.LastStairs];
    }

    /// <summary>
    /// The fields bear the names of the pictures: the part of the ship, then its level. All the
    /// stages are built and made children at once, and none is hidden here, so the controller has
    /// to choose which are seen. Smoke, flags and guests are grouped with the house that carries
    /// them and come and go with it.
    /// </summary>
    [Template]
    public static OriginalSkinCtrl MarivosSkin_Original(Catalogue from)
    {
        Node lowHouse = Group(Part(from, "OriginalSkin_c1_lv1", 0, 1), Smoke(from, 69, Roof + 1.45f));
        // Order 3 puts the wheelhouse before the cafe and the upper house, which have 2, and these
        // before the houses below, which have 1. The flags hang from its mast, as long as no
        // higher house brings its own.
        Node wheelhouse = Group(Part(from, "OriginalSkin_f_lv1", Roof, 3), Flags(from, 32.5f, Roof, 101, Roof));
        Node cafe = Group(
            Part(from, "OriginalSkin_c2_lv1", Roof, 2),
            from.Extra("", 3, "talk", Bearing.RightDown, Deck(45.5f, 6, Roof)),
            from.Extra("", 10, "drink", Bearing.LeftDown, Deck(54.5f, 5, Roof)),
            from.Extra("", 14, "wave", Bearing.RightDown, Deck(64, 4.5f, Roof))
        );
        // It stands on the same floor as the cafe, being its next level, so its own roof lies at 2
        // * Roof; the flags start from there.
        Node upperHouse = Group(
            Part(from, "OriginalSkin_c2_lv2", Roof, 2),
            Flags(from, 33.5f, 2 * Roof, 101, Roof),
            Smoke(from, 49, 2 * Roof + 1.6f),
            from.Extra("", 3, "photo", Bearing.RightDown, Deck(48, 6, 2 * Roof)),
            from.Extra("", 14, "wave", Bearing.RightDown, Deck(66, 4.5f, Roof))
        );
        Node tallHouse = Part(from, "OriginalSkin_c1_lv3", 0, 1);
        // The crown brings Tops, the same set that the other liveries wear, at the height of three
        // storeys.
        Node crown = Group(Part(from, "OriginalSkin_c2_lv3", SunDeck, 2), Tops(from));
        return new OriginalSkinCtrl
        {
            f_lv1 = wheelhouse,
            c1_lv1 = lowHouse,
            c2_lv1 = cafe,
            c2_lv2 = upperHouse,
            c1_lv3 = tallHouse,
            c2_lv3 = crown,
            Children = [Hull(from, MarivosSkinType.Original), lowHouse, cafe, wheelhouse, upperHouse, tallHouse, crown],
        };
    }

    /// <summary>
    /// The original is left out because it has a template with levels; the others come fully grown,
    /// as one hull and one house. Each key needs its pictures "liner/hull" and "liner/house", which
    /// OutsideArt draws from its table of seasons, so a new livery has to be entered in both
    /// tables.
    /// </summary>
    [Template]
    public static IEnumerable<(string, Func<Catalogue, Node>)> Liveries() =>
        from skin in UICommon.MarivosSkinPrefabNameDic
        where skin.Key != MarivosSkinType.Original
        select (
            skin.Value,
            (Func<Catalogue, Node>)(
                catalogue => Group(Hull(catalogue, skin.Key), Part(catalogue, $"liner/house {skin.Key}", 0, 1), Tops(catalogue))
            )
        );

    /// <summary>
    /// Both rows hold four waves, and the stagger times four is the pass: 4 * 5 = 20 and 4 * 6 =
    /// 24. So the waves are spread evenly over the way, and the first can begin again when the last
    /// has had its turn. Change one number and the other has to follow.
    /// </summary>
    [Template]
    public static WaveControl HullWaves(Catalogue from)
    {
        Sea sea = Elements.OpenSea(from);
        WaveRow[] rows = [Row(new(-14, -10.74f), new(-16, -11.3f), 5, 20), Row(new(-14, -11.2f), new(-16, -11.65f), 6, 24)];
        return new WaveControl
        {
            Sea = sea,
            Rows = rows,
            Children = [sea, .. rows.Select(row => row.Container)],
        };

        // Builds a row with two ways, one for the open sea and one for the port, each 28 units of
        // X long.
        WaveRow Row(Vector2 start, Vector2 inPort, float stagger, float pass)
        {
            // All four lie at the start of the way; it is the stagger that draws them apart.
            Node waves = Group([.. Enumerable.Range(0, 4).Select(_ => from.Lying("outside/wave", start, 65))]);
            waves.Alpha = 0.7f;
            return new WaveRow(waves, (start, start + Astern * 28), (inPort, inPort + Astern * 28), stagger, pass);
        }
    }

    /// <summary>Bow wave and wake of a liner under way.</summary>
    internal static (Node Side, Node Stern) Spray(Catalogue from)
    {
        // The forward points of the waterline, kept in an array because three foams read them. Two
        // of those split them at Y -4.8, without overlap: what lies below is thrown out to the
        // near side, the rest upwards beyond the bow.
        Vector2[] bow = [.. Waterline(0.42f).Where(place => place.X < -6.5f)];
        // The side has four foams: one trailing along the whole waterline, then three at the bow.
        // The stern is one row of seven sources, from -2.55 to 2.55 across the ship, that streams
        // away along Astern. They come back apart so that the callers can dim or move them singly.
        return (
            Group(
                from.Foam(Waterline(0.3f), Astern * 2.2f + new Vector2(0.35f, -0.35f), 2.2f, 4, 1.5f),
                from.Foam(bow.Where(place => place.Y < -4.8f), new(6, 1.7f), 5, 9, 1.8f, 0.5f),
                from.Foam(bow, new(0.1f, -0.3f), 1.1f, 3, 1.3f),
                from.Foam(bow.Where(place => place.Y >= -4.8f), new(1, 4.5f), 5, 5, 1.9f, 0.6f)
            ),
            from.Foam(Enumerable.Range(-3, 7).Select(i => Ship(i * 0.85f, 0, Liner.Z(106))), Astern * 12, 10, 22, 2.6f, 0.5f)
        );
    }

    /// <summary>From the bow over the bridge's mast to the one aft; each by its place along and the height of its floor.</summary>
    internal static Node Flags(
        Catalogue from,
        float bridge,
        float bridgeFloor,
        float aft,
        float aftFloor,
        string pennant = "outside/pennant"
    )
    {
        // Both lines share this point, a touch below the tip of the mast, so they meet there
        // wherever the bridge stands. It depends on the bridge's own floor, which is why the
        // houses pass different heights.
        Vector2 top = Deck(bridge + Liner.MastAft, Middle, bridgeFloor + Liner.MastTop - 0.05f);
        return Group(Line(Deck(4.4f, Middle, 1.8f), top), Line(top, Deck(aft, Middle, aftFloor + 1.45f)));

        // End is counted from Place, not from the ship, hence the subtraction.
        Bunting Line(Vector2 start, Vector2 end) =>
            new()
            {
                Rope = from.Pictures["outside/rope"],
                Pennant = from.Pictures[pennant],
                Colours = Pennants,
                Place = start,
                End = end - start,
                Z = Layers.Sky + 2,
            };
    }

    internal static Node Group(params Node[] nodes) => new() { Children = nodes };

    /// <summary>
    /// Walks along the outline and yields points for foam that lie more than 0.55 apart. It is
    /// lazy, so each reading walks again.
    /// </summary>
    private static IEnumerable<Vector2> Waterline(float grow)
    {
        // Pairs each corner with the next and does not join the last to the first; the outline has
        // to repeat its first corner if it is to be closed.
        Vector2[] edge = Liner.Outline(grow);
        // Far away from any corner, so that the first visible point is taken.
        Vector2 last = new(99);
        foreach ((Vector2 start, Vector2 end) in edge.Zip(edge[1..]))
            for (float share = 0; share < 1; share += 0.02f)
            {
                // An edge is sampled at every fiftieth of its length. One of length 5 gives steps
                // of 0.1, and since 0.5 is too near, the points come 0.6 apart. The distance
                // carries over from edge to edge, so short edges do not crowd the foam at the
                // corners.
                var point = Vector2.Lerp(start, end, share);
                // The far side is hidden by the hull itself.
                if (Vector2.Distance(point, last) > 0.55f && (point.X > 0 || point.Y > 9))
                    yield return Ship((last = point).X, 0, point.Y);
            }
    }

    /// <summary>
    /// What stands on the roof of a fully grown liner, shared by the crown of the original and all
    /// other liveries: flags, two smoking funnels and five guests. The places fit a roof at
    /// SunDeck.
    /// </summary>
    private static Node Tops(Catalogue from) =>
        Group(
            Flags(from, 35.5f, SunDeck, 89, SunDeck),
            Smoke(from, 48, SunDeck + 1.8f),
            Smoke(from, 62, SunDeck + 1.8f),
            from.Extra("", 3, "photo", Bearing.RightDown, Deck(48.5f, 5.8f, SunDeck)),
            from.Extra("", 10, "talk", Bearing.RightDown, Deck(59.5f, 7.4f, SunDeck)),
            from.Extra("", 17, "drink", Bearing.LeftDown, Deck(62, 6, SunDeck)),
            from.Extra("", 14, "wave", Bearing.RightDown, Deck(87, 6, SunDeck)),
            from.Extra("", 5, "cheer", Bearing.RightDown, Deck(79, 5.4f, SunDeck))
        );

    /// <summary>What the screws and thrusters stir up while the liner pushes off.</summary>
    private static Node Churn(Catalogue from)
    {
        (Node side, Node stern) = Spray(from);
        // The spray is made for full speed, so along the side it is dimmed here, and a slower foam
        // is laid beside it.
        side.Alpha = 0.45f;
        Node churn = Group(side, stern, from.Foam(Waterline(0.2f), new(0.7f, -0.75f), 0.9f, 2, 1.2f, 0.8f));
        // Still until the departure switches it on.
        churn.Active = false;
        return churn;
    }

    private static Node Smoke(Catalogue from, float along, float height)
    {
        // The light wisps and the heavy billows both rise from this point, so a moved funnel needs
        // one change.
        Vector2 funnel = Deck(along, Middle, height);
        // It lies flat in the wind: the view of a port has little sky.
        var billows = new Plume
        {
            Puff = from.Pictures["outside/cloud"],
            Sources = [funnel + new Vector2(0, 0.15f)],
            Way = new(4.6f, 0.7f),
            Stray = 0.45f,
            Seconds = 2,
            PuffsPerSource = 14,
            Sizes = (0.5f, 1.9f),
            Z = Layers.Sky,
        };
        // The wisps are always on, while the billows wait in an inactive FullSteam until the ship
        // gives steam.
        return Group(Wisps(from, funnel), new FullSteam { Active = false, Children = [billows] });
    }

    /// <summary>
    /// Thin smoke of a ship at rest: it climbs more than it drifts, and at half opacity. It lies
    /// one layer behind the billows.
    /// </summary>
    private static Plume Wisps(Catalogue from, Vector2 funnel) =>
        new()
        {
            Puff = from.Pictures["outside/puff"],
            Sources = [funnel],
            Way = new(1.5f, 2.1f),
            Stray = 0.25f,
            Seconds = 4.5f,
            PuffsPerSource = 9,
            Sizes = (0.3f, 1.4f),
            Z = Layers.Sky + 1,
            Alpha = 0.5f,
        };

    /// <summary>
    /// Hull and shade have the same place and scale, as both pictures are drawn around the keel.
    /// </summary>
    private static Image Hull(Catalogue from, MarivosSkinType skin) =>
        new()
        {
            Picture = from.Pictures[$"liner/hull {skin}"],
            Place = Keel,
            Scale = OutsideArt.ShipScale,
            Z = Layers.Hull,
            Pass = Pass.Floor,
        };

    /// <summary>
    /// All houses share one place along and across, since their pictures have the same origin; they
    /// differ in the floor they stand on. A higher order brings a house nearer, so one that stands
    /// before another needs the larger number.
    /// </summary>
    private static Image Part(Catalogue from, string picture, float floor, int order) =>
        new()
        {
            Picture = from.Pictures[picture],
            Place = Deck(55, Middle, floor),
            Scale = OutsideArt.ShipScale,
            Z = Layers.Houses - order,
            Pass = Pass.Floor,
        };

    /// <summary>
    /// A tenth nearer than the rail, so that a gate is drawn over the rail beside it.
    /// </summary>
    private static Image Fitting(Catalogue from, string picture, Vector2 place) =>
        new()
        {
            Picture = from.Pictures[picture],
            Place = place,
            Scale = OutsideArt.ShipScale,
            Z = OutsideDepth.Rail - 0.1,
        };

    /// <summary>With a gap at each gangway.</summary>
    private static IEnumerable<Image> Rails(Catalogue from) =>
        Enumerable
            .Range(0, 10)
            .Select(i => 25.6f + i * OutsideArt.RailCells)
            .Concat(Enumerable.Range(0, 11).Select(i => 70.4f + i * OutsideArt.RailCells))
            .Append(62.4f)
            .Select(along => new Image
            {
                Picture = from.Pictures["liner/rail"],
                Place = Deck(along, -0.3f),
                Scale = OutsideArt.ShipScale,
                Z = OutsideDepth.Rail,
            });

    /// <summary>
    /// Nobody stands between 54 and 74, where the ways over the gangways run at 60 and 68. The
    /// moods go round in fours: wave, cheer, wave, idle. The number of the guest is i + 7, so
    /// neighbours differ.
    /// </summary>
    private static IEnumerable<Node> AtTheRail(Catalogue from) =>
        [
            .. ((float[])[33, 36, 41, 49.5f, 54, 74, 78, 90]).Select(
                (along, i) =>
                    from.Extra(
                        "",
                        i + 7,
                        (i % 4) switch
                        {
                            1 => "cheer",
                            3 => "idle",
                            _ => "wave",
                        },
                        Bearing.RightDown,
                        Deck(along, 0.9f)
                    )
            ),
            from.Extra("", 21, "photo", Bearing.LeftDown, Deck(8, 9)),
            from.Strolling("Deckhand_2", 0, "mop", Deck(19, 3.2f), Deck(30, 1.6f)),
        ];

    /// <summary>
    /// The places in the plan run from the hinge onwards. Every place gets a node, even the first,
    /// which stays empty, so the pieces can be moved by the same index as the plan's stairs.
    /// </summary>
    private static Gangway Gangway(Catalogue from, OutsidePlan.Gangway plan, Node left, Node right)
    {
        // A piece reaches up to the one before it; the first is only the hinge.
        Node[] pieces = [.. plan.Stairs.Select((place, i) => new Node { Place = place, Children = i == 0 ? [] : Piece(place, i) })];
        // In depth the landing lies behind the pieces and the foot before them. That holds while a
        // piece's own step, i * 0.01, stays under the foot's 0.1, which allows for nine pieces
        // after the hinge.
        return new Gangway(
            left,
            right,
            from.Lying("gangway/landing", plan.Terrace, Layers.Gangway + 0.1),
            pieces,
            from.Lying("gangway/foot", plan.Stairs[0], Layers.Gangway - 0.1)
        );

        // Floor and rail sit at zero inside their node, so moving the node carries both.
        Node[] Piece(Vector2 place, int i)
        {
            Image rail = from.Standing("gangway/rail", default);
            // The rail stands, so it is sorted by its place on the quay like the people, taken 0.3
            // nearer so that whoever walks on the piece is behind it. The floor merely lies, each
            // piece 0.01 above the one before.
            rail.Z = OutsideDepth.Ashore(place - new Vector2(0, 0.3f));
            return [from.Lying("gangway/piece", default, Layers.Gangway - i * 0.01), rail];
        }
    }

    private static SurroundingsCtrl Surroundings(Catalogue from)
    {
        (Node side, Node stern) = Spray(from);
        // Both ways are much longer than the view is wide: they are shifted to begin a little outside it.
        Image lighthouse = from.Lying("sea/island", default, Layers.Afloat).With(island => island.Active = false);
        // It starts 60 units of X along the way, outside the view, with the lighthouse hidden at
        // its origin.
        Node coast = new() { Place = Astern * 60 - new Vector2(0, 36.25f), Children = [lighthouse] };
        // An empty holder for the clouds that the controller makes with cloudObj.
        Node sky = new() { Place = Astern * 70, Z = Layers.Sky - 1 };
        // The last number of a way is its phase, from 0 to 1, and the phases differ so that the
        // sights come one by one. The dolphins form two schools of three by whole division: i = 0
        // to 2 start at 0.3, 0.317 and 0.334, and i = 3 to 5 half a way later. The gulls take the
        // remainder of i * 0.37, so the fourth has 0.11.
        Node passing = Group([
            coast,
            sky,
            Land("sea/island", -13, 0.05f),
            Land("sea/cay", -12, 0.37f),
            Land("sea/cay", -13, 0.7f),
            Pass("sea/red boat", Drift.Floats, -8, 110, 0.55f),
            Pass("sea/blue boat", Drift.Floats, 7.8f, 100, 0.24f),
            Pass("sea/red boat", Drift.Floats, 7, 110, 0.02f),
            Pass("sea/blue boat", Drift.Floats, -8.8f, 110, 0.2f),
            Pass("sea/blue boat", Drift.Floats, -7.4f, 110, 0.88f),
            Pass("sea/buoy", Drift.Floats, -7, 66, 0.3f),
            .. Enumerable.Range(0, 6).SelectMany(i => Dolphin(-5 - i % 3 * 0.7f, 0.3f + i / 3 * 0.5f + i % 3 * 0.017f)),
            .. Enumerable.Range(0, 6).Select(i => from.Gull(new(-28, -17 + i * 2.6f), new(28, 11 + i * 2.2f), 34 + i * 4, i * 0.37f % 1)),
            Cloud(10, 84, 0.5f, 2.4f),
            Cloud(14, 104, 0.24f, 2),
            Cloud(-13, 76, 0.64f, 3.2f),
        ]);
        // cloudObj is a function and not a node: each call makes a new cloud. It holds on to the
        // catalogue for as long as the controller lives.
        return new SurroundingsCtrl
        {
            waveSideSk = side,
            waveBackSk = stern,
            Passing = passing,
            lightHouse = lighthouse,
            cloudCon = sky,
            cloudObj = () => new Image { Picture = from.Pictures["sight/cloud"], Scale = 1.7f },
            Children = [side, stern, passing],
        };

        // Nearer than the boats, which pass behind its palms.
        Drifter Land(string picture, float line, float phase) =>
            Pass(picture, Drift.Floats, line, 150, phase, 70).With(land => land.Z -= 1);

        // The splash has the same line, time and phase as its dolphin, or it would rise where none
        // leaps.
        Drifter[] Dolphin(float line, float phase) =>
            [Pass("sea/dolphin", Drift.Leaps, line, 41, phase), Pass("sea/splash", Drift.Splashes, line, 41, phase)];

        // Their ways lie to both sides, so that they never hide the liner.
        Drifter Cloud(float line, float seconds, float phase, float size) =>
            Pass("sight/cloud", Drift.Flies, line, seconds, phase)
                .With(cloud =>
                {
                    cloud.Scale = size;
                    // One nearer than the smoke of the funnels.
                    cloud.Z = Layers.Sky - 1;
                    // Written in full because the local function Pass hides the enum of that name.
                    cloud.Pass = Engine.Pass.Things;
                });

        // The line is the height at which the way crosses X = 0; from there it reaches as far to
        // both sides along Astern. With line -7 and far 32 it runs from X -32 to 32. A longer way
        // in the same time is also a faster one.
        Drifter Pass(string picture, Drift drift, float line, float seconds, float phase, float far = 32) =>
            from.Passing(picture, drift, new Vector2(0, line) - Astern * far, new Vector2(0, line) + Astern * far, seconds, phase);
    }
}
