/*
 * Supplies the templates for every port in Ports.Styles: one for the port itself and one for each
 * level of its building. Port lays out a shared quay in cells, which Quay turns into units, and
 * fills it through Town, People, Road, Harbour and Shore, with Lamplight added for ports at dusk.
 * The port's name selects its own pictures, while its style decides on statue or fountain, canal
 * and light. Nodes that PortCtrl works with are made once, then given to it both as a property and
 * as a child, so that it handles the very nodes in the scene.
 */
using static Marivos.Content.LinerTemplates;
using static Marivos.Content.QuayPlan;

namespace Marivos.Content;

/// <summary>One quay for all ports, each with its own monument, paving, plants, houses and light.</summary>
public static class PortTemplates
{
    /// <summary>
    /// Must not exceed the number of Plots, since level n stands on Plots[n - 1].
    /// </summary>
    private const int Levels = 5;

    /// <summary>
    /// The same pictures serve all ports here; the lists of plants below are drawn with pictures of
    /// the port's own.
    /// </summary>
    private static readonly (string Picture, float Along, float Inland)[] Furniture =
    [
        ("quay/arch", 2.6f, 3.6f),
        ("quay/ice cart", 7.8f, 6),
        ("quay/stall", -4.2f, 6.4f),
        ("quay/balloons", 8.4f, 10.6f),
        ("quay/bench", 1, 11.6f),
        ("quay/bench", 7, 12.4f),
        ("quay/crate", 12.2f, 1.2f),
        ("quay/crate", 12.9f, 1.6f),
        ("quay/crate", 12, 2),
    ];

    private static readonly (float Along, float Inland)[] Avenue =
    [
        (-23.5f, 2.4f),
        (-19.5f, 2.6f),
        (25.6f, 3),
        (29, 3),
        (33, 3),
        (-5.6f, 15.6f),
    ];

    private static readonly (float Along, float Inland)[] Orchard =
    [
        (-24.5f, 7),
        (-23, 11.5f),
        (-14.8f, 19),
        (-12, 16.8f),
        (-3.8f, 23.6f),
        (2.8f, 23.6f),
        (6.6f, 17),
        (14.6f, 23.2f),
        (19.5f, 17),
        (26.5f, 9),
        (21.4f, 12),
        (33, 8),
        (37.5f, 10.6f),
        (31.6f, 18.4f),
        (38.4f, 19),
    ];

    private static readonly (float Along, float Inland)[] Bushes =
    [
        (-21.6f, 6.6f),
        (-14.6f, 6.6f),
        (-14.4f, 12),
        (-6.4f, 11.8f),
        (-3.2f, 16.8f),
        (3.2f, 16.8f),
        (14, 16.8f),
    ];

    private static readonly (float Along, float Inland)[] Beds = [(-12.4f, 22), (15.6f, 19.4f), (7.2f, 23)];
    private static readonly float[] Lamps = [-26, -20, -14.6f, -6.6f, 6.2f, 22.6f, 28.6f];

    /// <summary>The pools of light at dusk, apart from those of the lamps.</summary>
    private static readonly (Vector2 Place, float Radius)[] Floodlights =
    [
        (Monument + new Vector2(0, 1.4f), 4.2f),
        (Square, 3.2f),
        (Quay(2, 0), 3.4f),
        (Quay(-14, -6), 4.5f),
        (Quay(8, -12), 4.5f),
        .. Plots.Select(plot => (plot, 2.4f)),
    ];

    /// <summary>
    /// The order matters for those without a name: People passes the index to Extra, which derives
    /// look, number and speed from it, so a row put in between changes those after it.
    /// </summary>
    private static readonly (string Who, string Pastime, Bearing Bearing, float Along, float Inland)[] Bystanders =
    [
        ("Captain", "wave", Bearing.RightDown, 4.9f, 4),
        ("Deckhand_1", "idle", Bearing.RightDown, 0.6f, 2.6f),
        ("", "wave", Bearing.LeftUp, 9.4f, 2.2f),
        ("", "photo", Bearing.LeftUp, -4, 2.4f),
        ("", "cheer", Bearing.LeftUp, -5, 2.2f),
        ("", "talk", Bearing.RightDown, 3.6f, 12.1f),
        ("", "talk", Bearing.LeftUp, 3.7f, 13.1f),
        ("", "idle", Bearing.LeftUp, 7.7f, 7.3f),
        ("", "hop", Bearing.LeftDown, 7.4f, 10.4f),
        ("Guitarist", "guitar", Bearing.RightDown, -2.4f, 11),
        ("", "twist", Bearing.LeftUp, -2.6f, 12.4f),
        ("", "cheer", Bearing.RightUp, -3.9f, 11.9f),
        ("", "talk", Bearing.LeftUp, -4, 7.6f),
        ("", "read", Bearing.LeftDown, 8.8f, 12.4f),
    ];

    [Template]
    public static IEnumerable<(string, Func<Catalogue, Node>)> All()
    {
        foreach ((string port, PortStyle style) in Ports.Styles)
        {
            // Nothing is built until the function is called with a catalogue; each one keeps the
            // port and style of its own turn of the loop.
            yield return (port, from => Port(from, port, style));
            foreach (int level in Enumerable.Range(1, Levels))
                yield return (
                    $"{port}_Building_{level}",
                    from => new PortBuildingItem
                    {
                        Picture = from.Pictures[$"port/{port} building {level}"],
                        Scale = OutsideArt.QuayScale,
                        ItemIndex = level,
                        GetLocation = Plots[level - 1],
                    }
                );
        }
    }

    private static PortCtrl Port(Catalogue from, string port, PortStyle style)
    {
        // Standing and entering points come from the ship's plan and are the same for all ports;
        // the exit and the ways are set here in cells.
        OutsidePlan.Harbour plan = ShipLooks.Plan.Outside.Port;
        Node stand = Staging.Points(plan.standPoints);
        Node enter = Staging.Points(plan.enterStairPoints);
        Node exit = Way((6.6f, 3.8f));
        Node[] ways = [Way((8, 3.8f), (12.5f, 3.8f), (15, 7)), Way((8, 3.6f), (34, 3.6f)), Way((8.9f, 4.6f), (9.4f, 14.5f), (24, 14.5f))];
        // The first plot has no garden, smoke place or button. In all three groups the first child
        // therefore belongs to level 2, and the child at index i to level i + 2.
        Node gardens = Group([.. Plots[1..].Select((plot, i) => from.Standing($"port/{port} garden {i + 2}", plot))]);
        // Put on the plot of level 2 and hidden at first.
        Image site = from.Standing("quay/site", Plots[1]);
        site.Active = false;
        Node smokes = Group([.. Plots[1..].Select(plot => new Node { Place = plot + new Vector2(0, 0.6f) })]);
        Node buttons = Group([.. Enumerable.Range(2, Levels - 1).Select(level => BuildButton(from, level))]);
        // Starts empty, and is handed to the controller as the parent for buildings.
        Node buildings = new();
        Node invest = new() { Place = Quay(3.7f, 4.8f) };
        Node harbour = Harbour(from, port);
        // At 9.9 it lies just above the ground tiles, which are at 10, and still under the gangway
        // layer at 9.
        Image shade = from.Lying("quay/shade", Quay(0, 0), Layers.Quay - 0.1);
        // Sixteen clouds with depths from 0 to 0.15, so that no two share one and their order is
        // settled. The whole burst is hidden at first.
        var smoke = new SmokeBurst
        {
            Active = false,
            Z = Layers.Sky,
            Children =
            [
                .. Enumerable
                    .Range(0, 16)
                    .Select(i => new Image
                    {
                        Picture = from.Pictures["outside/cloud"],
                        Z = i * 0.01,
                        Pass = Pass.Above,
                    }),
            ],
        };
        return new PortCtrl
        {
            standPointsCon = stand,
            enterStairPointsCon = enter,
            exitPointsCon = exit,
            waysCon = ways,
            GetConParent = buildings,
            GetSmokingPos = smokes,
            Gardens = gardens,
            Site = site,
            GetSmoking = smoke,
            BuildList = buttons,
            PortInvestPos = invest,
            Shade = shade,
            Harbour = harbour,
            Light = style.Light,
            Children =
            [
                stand,
                enter,
                exit,
                .. ways,
                gardens,
                site,
                smokes,
                buttons,
                buildings,
                invest,
                smoke,
                shade,
                .. Town(from, port, style),
                .. People(from),
                .. Road(from, port, style),
                harbour,
                .. Shore(from),
                .. style.IsDusk ? Lamplight(from) : [],
            ],
        };
    }

    /// <summary>Each point with the direction in which one leaves the one before it.</summary>
    private static Node Way(params (float Along, float Inland)[] cells) =>
        Staging.Points(
            cells.Select(
                (cell, i) =>
                {
                    Vector2 place = Quay(cell.Along, cell.Inland);
                    // The first point has none before it and takes a fixed way, right and down. A
                    // way with no X counts as right and one with no Y as down, so a repeated cell
                    // also gives RigthDown.
                    Vector2 way = i == 0 ? new(1, -1) : place - Quay(cells[i - 1].Along, cells[i - 1].Inland);
                    return (
                        place,
                        way.X < 0
                            ? way.Y > 0
                                ? PersonDir.LeftUp
                                : PersonDir.LeftDown
                            : way.Y > 0
                                ? PersonDir.RigthUp
                                : PersonDir.RigthDown
                    );
                }
            )
        );

    /// <summary>
    /// A hidden plus sign 0.9 units above the plot of its level. The controller's item refers to
    /// the marker itself, while the scene holds it wrapped by Kit.ForWorld.
    /// </summary>
    private static PortBuildingBtnItem BuildButton(Catalogue from, int level)
    {
        Marker marker = new Kit(from).Marker(0, 0, "sign/plus", Theme.Yellow, 92);
        marker.Name = $"portBuildBtn{level}";
        return new PortBuildingBtnItem
        {
            Id = level,
            buildBtn = marker,
            BuildTip2D = marker.Dot,
            Place = Plots[level - 1] + new Vector2(0, 0.9f),
            Z = Layers.Sky,
            Active = false,
            Children = [Kit.ForWorld(marker)],
        };
    }

    private static IEnumerable<Node> Town(Catalogue from, string port, PortStyle style)
    {
        // A tile's index names its picture, so GroundTiles must keep the order of the numbered
        // ground pictures. The bollards run from -31.5 to 36.5 along, one every 4 cells. Only the
        // two kinds of trees are wrapped to sway.
        return
        [
            .. OutsideArt.GroundTiles.Select(
                (middle, i) => from.Lying($"port/{port} ground {i}", middle * OutsideArt.QuayScale, Layers.Quay)
            ),
            from.Standing($"port/{port} monument", Monument),
            style.Statue == null ? Fountain(from) : from.Standing($"port/{port} statue", Square),
            .. Furniture.Select(thing => from.Standing(thing.Picture, Quay(thing.Along, thing.Inland))),
            .. Enumerable.Range(-8, 18).Select(i => from.Standing("quay/bollard", Quay(i * 4 + 0.5f, 0.42f))),
            .. Lamps.Select(along => from.Standing($"port/{port} lamp", LampAt(along))),
            .. Own("tree", Avenue).Select(Swaying),
            .. Own("park tree", Orchard).Select(Swaying),
            .. Own("bush", Bushes),
            .. Own("bed", Beds),
            .. Own("houses", [(-4, 33), (2, 33), (8, 33)]),
        ];

        IEnumerable<Image> Own(string thing, (float Along, float Inland)[] cells) =>
            cells.Select(cell => from.Standing($"port/{port} {thing}", Quay(cell.Along, cell.Inland)));
    }

    /// <summary>
    /// Used for the posts as well as for their pools and halos, so light and lamp stay together
    /// when the row is moved.
    /// </summary>
    private static Vector2 LampAt(float along) => Quay(along, 5.3f);

    /// <summary>
    /// The basin stands at the depth of Square; the spray is put 0.01 before it, or the two would
    /// share one depth. Its source is 0.4 units above that place.
    /// </summary>
    private static Node Fountain(Catalogue from) =>
        Group(
            from.Standing("quay/fountain", Square),
            new Plume
            {
                Puff = from.Pictures["outside/puff"],
                Sources = [Square + new Vector2(0, 0.4f)],
                Way = new(0, 0.3f),
                Stray = 0.16f,
                Seconds = 0.9f,
                PuffsPerSource = 14,
                Sizes = (0.1f, 0.06f),
                Tint = Colour.Of(0xD8F8FF),
                Z = OutsideDepth.Ashore(Square) - 0.01,
            }
        );

    /// <summary>
    /// Each lamp gets a pool of light at its foot and a halo 0.65 units higher. Floodlights are
    /// already in units, so they do not go through Quay again.
    /// </summary>
    private static IEnumerable<Node> Lamplight(Catalogue from) =>
        [
            .. Floodlights.Select(light => Elements.Lamp(from, light.Place, light.Radius, 0.42f)),
            .. Lamps.Select(along => Elements.Lamp(from, LampAt(along), 1.3f, 0.4f)),
            .. Lamps.Select(along => Elements.Halo(from, LampAt(along) + new Vector2(0, 0.65f), 0.6f, new Vector3(0.6f, 0.25f, 0.1f))),
        ];

    /// <summary>
    /// The tree is both what the breeze moves and its child; without the latter it would not be in
    /// the scene.
    /// </summary>
    private static Node Swaying(Image tree) => new Breeze { Tree = tree, Children = [tree] };

    private static IEnumerable<Node> People(Catalogue from)
    {
        // Only the first point has the fixed direction of Way; the other two face along the path
        // towards -24.
        Node path = Way((27, 14.2f), (26, 14.2f), (-24, 14.2f));
        // Bystanders use the numbers 0 to 13 and unnamed strollers 15 to 20. Extra splits a number
        // into one of six visitors and a Number, so 15 gives Visitor_490004 with Number 2; a
        // number used twice would give the same pair again. In the round of 19 the corner (5, 15)
        // comes twice, so that the last point lies straight in line with the first.
        return
        [
            .. Bystanders.Select((one, i) => from.Extra(one.Who, i, one.Pastime, one.Bearing, Quay(one.Along, one.Inland))),
            from.Strolling("", 15, "photo", Quay(-9, 3.6f), Quay(-23, 3.6f)),
            from.Strolling("", 16, "idle", Quay(-16, 1.6f), Quay(-7, 1.6f)),
            from.Strolling("", 17, "wave", Quay(11, 3.2f), Quay(27, 3.2f)),
            from.Strolling("", 18, "idle", Quay(18.8f, 13), Quay(18.8f, 5)),
            from.Strolling("", 19, "photo", Quay(5, 23), Quay(5, 15), Quay(-8, 15), Quay(5, 15)),
            from.Strolling("", 20, "stretch", Quay(-12, 14.8f), Quay(12, 14.8f)),
            from.Strolling("Deckhand_3", 0, "check", Quay(13.8f, 1), Quay(23, 1)),
            new ConWalk
            {
                conWalk = path,
                commonVisitor = () => PersonTemplates.Visitor(from),
                Count = 4,
                Children = [path],
            },
        ];
    }

    private static IEnumerable<Node> Road(Catalogue from, string port, PortStyle style)
    {
        // The name must equal that of the enum member, or camels give way to cars. A canal leaves
        // out the taxi and gives the vehicle 41 seconds instead of 23 for the same 60 cells. The
        // cast to Node[] is needed because two bare collection expressions give the conditional no
        // type.
        if (port != nameof(PortType.Egypt))
            return
            [
                Drive($"port/{port} vehicle", 27.7f, style.HasCanal ? 41 : 23),
                .. style.HasCanal ? (Node[])[] : [Drive("quay/taxi", 26.1f, 11)],
            ];
        // Twelve points, 3.5 cells apart, from -16 to 22.5 along.
        Node way = Group([
            .. Enumerable.Range(0, 12).Select(i => new CamelPoint { Place = Quay(i * 3.5f - 16, 27), camelDir = CamelDir.Rigth }),
        ]);
        return
        [
            new CamelCtrl
            {
                // A function, so each call makes a fresh pair, one with each blanket.
                camel = () => Group(Camel(0), Camel(1)),
                waysCon = way,
                Children = [way],
            },
        ];

        CarMove Drive(string picture, float inland, float seconds)
        {
            // The run starts from the place of the picture itself, so the car does not jump when
            // it sets off.
            Image car = from.Standing(picture, Quay(-20, inland));
            return new CarMove
            {
                car = car,
                startPos = car.Place,
                endPos = Quay(40, inland),
                Seconds = seconds,
                Children = [car],
            };
        }

        // Dividing by CamelScale means that under a parent scaled by that amount the camel comes
        // out at QuayScale.
        Flipbook Camel(int blanket) =>
            new()
            {
                Scale = OutsideArt.QuayScale / CamelCtrl.CamelScale,
                Loops = new Dictionary<string, IReadOnlyList<Picture?>>
                {
                    [CamelCtrl.b_walk] = Walk(blanket, 180),
                    [CamelCtrl.z_walk] = Walk(blanket, 0),
                },
            };

        // One picture for each stride, from 0 to Strides - 1, in the order of the loop.
        Picture?[] Walk(int blanket, int yaw) =>
            [.. Enumerable.Range(0, OutsideArt.Strides).Select(stride => from.Pictures[$"camel {blanket} {yaw} {stride}"])];
    }

    /// <summary>
    /// These places are in units, not cells. The port's boat and the buoy have the same start and
    /// end and so stay where they are; the boat's depth goes from 25 to 24, which puts it before
    /// the others afloat.
    /// </summary>
    private static Node Harbour(Catalogue from, string port) =>
        Group(
            from.Passing($"port/{port} boat", Drift.Floats, new(-8.4f, 1.8f), new(-8.4f, 1.8f), 280, 0).With(boat => boat.Z -= 1),
            from.Passing("sea/blue boat", Drift.Floats, new(-16, -1), new(6, 12.6f), 150, 0.5f),
            from.Passing("sea/buoy", Drift.Floats, new(-9.9f, -0.2f), new(-9.9f, -0.2f), 280, 0.3f)
        );

    /// <summary>
    /// Foam rises from 64 places, 1.8 cells apart and just off the edge, with 2 puffs each. For the
    /// gulls i / 2 is a whole number, which makes pairs: 0 and 1 take 30 seconds with phases 0.25
    /// and 0.27, 2 and 3 take 37 with 0.53 and 0.55, and the last flies alone with 44 and 0.81.
    /// </summary>
    private static IEnumerable<Node> Shore(Catalogue from) =>
        [
            from.Foam(Enumerable.Range(-22, 64).Select(i => Quay(i * 1.8f - 8, -0.2f)), new(-0.12f, 0.14f), 5, 2, 1, 0.6f),
            .. Enumerable
                .Range(0, 5)
                .Select(i => from.Gull(new(-16, -5 + i * 1.3f), new(17, 4 + i * 1.9f), 30 + i / 2 * 7, 0.25f + i / 2 * 0.24f + i * 0.02f)),
        ];
}
