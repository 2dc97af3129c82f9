/*
 * Shows the figures of passengers and staff: their looks, clothes, movements, seats and portraits.
 * The pages make puppets, mostly through Playing, and pass them to OnDeck, which wraps them, lays
 * them out with Gallery.Grid and puts the patterned floor beneath. Pair adds a name and furniture
 * to a movement, while Round lets a Stroll carry its puppet round a square frame by frame. The
 * portraits go without a deck, as they fill a Box on the canvas.
 */
namespace Marivos.Pages;

public static class PeoplePages
{
    /// <summary>
    /// The usual distance between neighbours, for pages that give OnDeck none of their own.
    /// </summary>
    private static readonly Vector2 Apart = new(0.85f, 1.15f);

    [Template(Label = Gallery.Label)]
    public static Node PeoplePassengers(Catalogue from) => OnDeck(12, from.Under(PeopleTemplates.PassengerLabel).Select(from.Make<Puppet>));

    [Template(Label = Gallery.Label)]
    public static Node PeopleFromBehind(Catalogue from) =>
        OnDeck(12, from.Under(PeopleTemplates.PassengerLabel).Select(address => Playing(from, address, "idle", Bearing.LeftUp)));

    /// <summary>
    /// Sixteen columns and sixteen numbers, 0 to 15, so that every role has a row to itself. Change
    /// both together.
    /// </summary>
    [Template(Label = Gallery.Label)]
    public static Node PeopleCrowd(Catalogue from) =>
        OnDeck(
            16,
            PassengerLooks.Ordinary.Keys.SelectMany(role =>
                Enumerable.Range(0, 16).Select(number => Playing(from, $"Visitor_{role}", "idle", Bearing.LeftDown, number))
            )
        );

    [Template(Label = Gallery.Label)]
    public static Node PeopleStaff(Catalogue from) =>
        OnDeck(12, from.Under(PeopleTemplates.StaffLabel).Concat(from.Under(PeopleTemplates.ExtraLabel)).Select(from.Make<Puppet>));

    /// <summary>
    /// Each role runs through all attires before the next begins. A row has 12 places, so a role
    /// need not begin at the left.
    /// </summary>
    [Template(Label = Gallery.Label)]
    public static Node PeopleClothes(Catalogue from) =>
        OnDeck(
            12,
            ((int[])[400001, 400004, 400010, 400016, 400035, 400033, 490002, 400022]).SelectMany(role =>
                Enum.GetValues<Attire>().Select(attire => new Puppet { Figure = from.Figure($"Visitor_{role}")!, Attire = attire })
            )
        );

    /// <summary>Each from the front and from behind, in the order of their files.</summary>
    [Template(Label = Gallery.Label)]
    public static IEnumerable<(string, Func<Catalogue, Node>)> PeopleMovements() =>
        Repertoires
            .Motions.Chunk(20)
            .Select(
                (motions, page) =>
                    (
                        $"PeopleMovements{page + 1}",
                        (Func<Catalogue, Node>)(
                            from =>
                                OnDeck(
                                    5,
                                    motions.Select((motion, i) => Pair(from, page == 2 ? "Deckhand_1" : "Visitor_490002", motion, i % 4)),
                                    new Vector2(2.1f, 1.35f)
                                )
                        )
                    )
            );

    /// <summary>Strolling, walking and hurrying round a square, on a floor whose pattern gives away a foot that slides.</summary>
    [Template(Label = Gallery.Label)]
    public static Node PeopleWalking(Catalogue from) =>
        OnDeck(
            3,
            ((string[])["walk", "serve"]).SelectMany(motion => ((float[])[0.4f, 1, 2]).Select(speed => Round(from, motion, speed))),
            new Vector2(3.6f, 3)
        );

    /// <summary>Every build on a dining chair in all four directions, and on what else there is to rest on.</summary>
    [Template(Label = Gallery.Label)]
    public static Node PeopleSeated(Catalogue from)
    {
        // In the order of their values, on which the comparisons with RightUp and the slice below
        // rely.
        Bearing[] bearings = Enum.GetValues<Bearing>();
        (string Who, int Number)[] diners = [("400009", 0), ("400001", 0), ("400004", 0), ("400017", 0), ("490002", 4), ("400010", 0)];
        // Six diners in four bearings give 24 chairs, three rows of eight, and the resting guests
        // fill the fourth. For bearings up to RightUp the back of the chair is a picture of its
        // own, so that it can lie over the guest; for the others the chair is one picture behind
        // the guest. Motion and chair both follow i % 3, so diners 0 and 3 sit alike.
        IEnumerable<Node> chairs = diners.SelectMany(
            (diner, i) =>
                bearings.Select(bearing =>
                    Seated(
                        Playing(from, "Visitor_" + diner.Who, ((string[])["sit", "food", "juice"])[i % 3], bearing, diner.Number),
                        Piece($"seat {i % 3}", bearing, model => Dining.Chair(model, i % 3, backPart: bearing > Bearing.RightUp)),
                        bearing > Bearing.RightUp
                            ? null
                            : Piece($"back {i % 3}", bearing, model => Dining.Chair(model, i % 3, false), ground: false)
                    )
                )
        );
        (string Motion, Action<Model> Build)[] rests =
        [
            ("read", model => Seats.Armchair(model)),
            ("halfrecline", model => Seats.Armchair(model)),
            ("sidesit", model => Seats.Sofa(model)),
            ("lie", model => Terrace.DeckChair(model)),
        ];
        // Only the last two bearings, so four kinds of rest give eight guests. The index also
        // serves as the guest's number.
        IEnumerable<Node> resting = rests.SelectMany(
            (rest, i) =>
                bearings[2..]
                    .Select(bearing =>
                        Seated(Playing(from, "Visitor_490004", rest.Motion, bearing, i), Piece(rest.Motion, bearing, rest.Build), null)
                    )
        );
        return OnDeck(8, chairs.Concat(resting), new Vector2(1.25f, 1.25f));

        // The name under which the picture is added has to tell apart whatever changes the recipe,
        // here the piece and its bearing. The yaw is looked up at the bearing's value less one, so
        // the values must run from 1 to 4.
        Image Piece(string name, Bearing bearing, Action<Model> build, bool ground = true) =>
            new()
            {
                Picture = from.Pictures.Add(
                    $"Gallery {name} {bearing}",
                    new ClayRecipe(build) { Yaw = ((float[])[-90, 180, 0, 90])[(int)bearing - 1], Ground = ground }
                ),
            };

        static Node Seated(Puppet guest, Image seat, Image? back)
        {
            // The guest stays at depth 0, between the seat at 0.1 behind and the back at -0.1 in
            // front. Without a back the next line does nothing.
            seat.Z = 0.1;
            back?.Z = -0.1;
            return new Node { Children = back == null ? [seat, guest] : [seat, guest, back] };
        }
    }

    [Template(Label = Gallery.Label)]
    public static Node PeoplePortraits(Catalogue from)
    {
        var page = new Box { Fills = true };
        string[] kinds = ["img_photo_{0}", "img_pop_head_{0}", "img_head_{0}", "img_photo_{0}_default"];
        // Sixteen to a row, from -885 to 885 across. The first 32 roles show the first kind of
        // picture, the rest take the four kinds in turn: role 33 gets kind 1, in the third row at
        // 470 - 256 = 214.
        foreach ((int i, int role) in PassengerLooks.Named.Keys.Index())
            page.Add(Framed(string.Format(kinds[i < 32 ? 0 : i % 4], role), 116, new Vector2(i % 16 * 118 - 885, 470 - i / 16 * 128)));
        foreach ((int i, int role) in ((int[])[400030, 400034, 400035, 400042, 400043, 400053]).Index())
            page.Add(Framed($"img_illustrate_{role}", 300, new Vector2(i * 240 - 820, -60)));
        foreach ((int i, int assistant) in StaffLooks.Assistants.Keys.Index())
            page.Add(Framed($"VisitorName_{assistant}", 256, new Vector2(i * 270 - 780, -380)));
        Puppet waiter = Playing(from, "Waiter_3", "handsup", Bearing.RightDown);
        waiter.Place = new Vector2(720, -480);
        // The canvas counts in far smaller units than the world, so the puppet needs a large scale
        // to stand beside pictures 256 wide.
        waiter.Scale = 560;
        page.Add(waiter);
        return page;

        Image Framed(string name, float size, Vector2 place) =>
            new()
            {
                Picture = from.Pictures[name],
                KeepsSize = true,
                Width = size,
                Height = size,
                Place = place,
            };
    }

    /// <summary>
    /// A chequered floor of slanted tiles, a little wider than the view of a page. The sum of two
    /// tile numbers decides the colour by its last bit, which also works below zero: at (0, 0.4)
    /// the numbers are 0 and -1, the sum is odd, and the second colour is used.
    /// </summary>
    [Template("Gallery floor")]
    public static Recipe Floor() =>
        new Painting(
            new Vector2(-9, -5),
            new Vector2(9, 5),
            24,
            (x, y) => Colour.Of(((int)MathF.Floor(x + y * 1.6f) + (int)MathF.Floor(x - y * 1.6f) & 1) == 0 ? 0xEBCB9C : 0xE4C08E)
        );

    /// <summary>
    /// The number is set before the movement starts. For staff and passengers alike the address
    /// must be that of a Puppet.
    /// </summary>
    private static Puppet Playing(Catalogue from, string address, string motion, Bearing bearing, int number = 0)
    {
        var puppet = from.Make<Puppet>(address);
        puppet.Number = number;
        puppet.Play(motion, bearing);
        return puppet;
    }

    /// <summary>A movement over its name. Who sits has a stool, and who lies a deck chair.</summary>
    private static Node Pair(Catalogue from, string address, Motion motion, int number)
    {
        // The stance of the movement chooses the furniture; null means that the figure stands on
        // the bare floor.
        Action<Model>? rest = motion.Stance switch
        {
            Stance.Sit => model => model.Can(0, 0, 0, 0.26f, 0.31f, 0.08f, Palette.Coral),
            Stance.Lie => model => Terrace.DeckChair(model),
            _ => null,
        };
        var name = new Label
        {
            Text = motion.Name,
            Size = 0.14f,
            Outline = Colour.Of(0x154F87),
            Y = -0.2f,
            Pass = Pass.Marks,
        };
        return new Node { Children = [One(Bearing.RightDown, -0.45f), One(Bearing.RightUp, 0.45f), name] };

        // Called twice, for the front and the back view. The furniture is named after the stance
        // alone, which is enough because its recipe and yaw depend on nothing else.
        Node One(Bearing bearing, float x)
        {
            var place = new Node { X = x, Children = [Playing(from, address, motion.Name, bearing, number)] };
            if (rest != null)
                place.Add(
                    new Image { Picture = from.Pictures.Add($"Gallery {motion.Stance}", new ClayRecipe(rest) { Yaw = 90 }), Z = 0.1 }
                );
            return place;
        }
    }

    private static Node Round(Catalogue from, string motion, float speed)
    {
        Puppet puppet = from.Make<Puppet>(motion == "serve" ? "Waiter_2" : "Visitor_490002");
        // The speeds 0.4, 1 and 2 become the numbers 0, 1 and 2, so the three differ in looks as
        // well.
        puppet.Number = (int)speed;
        if (motion == "serve")
        {
            // Only the middle speed, exactly 1, carries drinks. The tray is made a child of the
            // puppet and then tied to the left hand, so that it follows the arm.
            var order = new Image { Picture = from.Pictures[speed == 1 ? "tray_drink" : "tray_food"] };
            puppet.Add(order);
            puppet.Stick(order, Bone.HandL);
        }
        return new Node { Children = [new Stroll(puppet, motion, speed) { Children = [puppet] }] };
    }

    private static Node OnDeck(int columns, IEnumerable<Node> people, Vector2? apart = null)
    {
        // Three layers: Grid places the outer node, the inner one lowers the figure by 0.45 so
        // that it stands around the middle of its cell, and the figure keeps its own place. The
        // falling Z puts later people, who stand lower in the picture, in front. The sequence is
        // lazy: Grid runs through it once, and a second run would build new wrappers.
        var places = people.Select((one, i) => new Node { Z = -i, Children = [new Node { Y = -0.45f, Children = [one] }] });
        return new Gallery.Stand(page => page.Add(new Image { Picture = page.Get<Pictures>()["Gallery floor"], Pass = Pass.Floor }))
        {
            Children = [Gallery.Grid(columns, apart ?? Apart, places)],
        };
    }

    /// <summary>
    /// Moves itself along the square and takes the puppet with it as its child. The puppet is told
    /// to play only when the side changes.
    /// </summary>
    private sealed class Stroll(Puppet puppet, string motion, float speed) : Node, IUpdate
    {
        /// <summary>
        /// In walking order from the top, clockwise. The sides are equally long, about 1.7, and run
        /// along the lines of the floor, since 1.44 / 0.9 is the 1.6 in its pattern. Other
        /// proportions would spoil both the even speed and the check for sliding feet.
        /// </summary>
        private static readonly Vector2[] Corners = [new(0, 0.9f), new(1.44f, 0), new(0, -0.9f), new(-1.44f, 0)];
        /// <summary>
        /// The bearing at an index belongs to the side that starts at the corner with the same
        /// index.
        /// </summary>
        private static readonly Bearing[] Bearings = [Bearing.RightDown, Bearing.LeftDown, Bearing.LeftUp, Bearing.RightUp];

        /// <summary>
        /// The way walked, counted in sides: from 0 up to but not including 4.
        /// </summary>
        private float _way;
        /// <summary>
        /// No side yet, so the first Update starts the movement.
        /// </summary>
        private int _side = -1;

        public void Update(float deltaTime)
        {
            // Dividing by the length of a side turns units into sides. At speed 1 that is about
            // 0.59 sides a second, and a round takes nearly 7 seconds.
            _way = (_way + speed * deltaTime / Vector2.Distance(Corners[0], Corners[1])) % Corners.Length;
            if (_side != (int)_way)
                puppet.Play(motion, Bearings[_side = (int)_way]);
            // The whole part of the way is the side, the rest the share of it: 1.25 gives a
            // quarter of the way from corner 1 to corner 2, at (1.08, -0.225). The last side leads
            // back to corner 0.
            Place = Vector2.Lerp(Corners[_side], Corners[(_side + 1) % Corners.Length], _way - _side);
        }
    }
}
