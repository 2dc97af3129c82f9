/*
 * Adds moving props to four finished rooms: notes, light beams, a film, thrown flowers, cards and
 * running bulbs. Each Dress method takes its room, reads places from the plan and the furniture,
 * and returns the same room. A prop's Runs is a question put to the room's present state, so
 * nothing here switches props on or off. AddTo hangs a prop on a piece of furniture, AddInFront
 * before the whole room; both work out the depth from what is already there, so the order of the
 * calls decides what covers what. Pictures() offers the pictures that the helpers at the end fetch
 * by name.
 */
namespace Marivos.Content;

/// <summary>Gives pub, cinema, opera house and game room what makes a show of them.</summary>
public static class EveningProps
{
    /// <summary>On a piece of furniture, yet behind whoever uses it.</summary>
    private const double OnThePiece = -2e-6;

    private static readonly Colour Limelight = Colour.Of(0xFFE2A0);

    /// <summary>
    /// The name is the key under which Sign finds the picture, so a rename has to reach the callers
    /// of Sign too.
    /// </summary>
    private static readonly (string Name, Emblem Emblem)[] Signs =
    [
        ("reel", Emblems.Reel),
        ("star", Emblems.Star),
        ("sun", Emblems.Sun),
        ("moon", Emblems.Moon),
        ("cloud", Emblems.Cloud),
        ("bolt", Emblems.Bolt),
        ("crown", Emblems.Crown),
        ("heart", Emblems.Heart),
        ("boat", Emblems.Boat),
        ("dolphin", Emblems.Dolphin),
        ("lobster", Emblems.Lobster),
        ("fish", Emblems.Fish),
        ("swan", Emblems.Swan),
        ("lion", Emblems.Lion),
        ("banana", Emblems.Banana),
        ("cherries", Emblems.Cherries),
        ("orange", Emblems.Orange),
        ("rocket", Emblems.Rocket),
        ("joker", Emblems.Joker),
        ("gem", Emblems.Gem),
        ("rose", Emblems.Rose),
        ("coin", Emblems.Coin),
        ("disc", Emblems.Disc),
        ("note", Emblems.Note),
        ("notes", Emblems.Notes),
    ];

    /// <summary>
    /// The position is the card's number, both in the picture's name and among the faces dealt in
    /// the game room.
    /// </summary>
    private static readonly Emblem[] Suits = [Emblems.Heart, Emblems.Crown, Emblems.Gem, Emblems.Anchor];

    /// <summary>
    /// The pool's strength is 1 at a radius of 0.8 and sinks to 0 at the rim, so only its last
    /// fifth is soft.
    /// </summary>
    [Template]
    public static IEnumerable<(string, Recipe)> Pictures() =>
        [
            .. Signs.Select(sign => ($"sign {sign.Name}", Flat(sign.Emblem))),
            .. Suits.Select((suit, number) => ($"card {number}", Card(Colour.White, suit))),
            ("light cone", new Painting(new(-1, -0.15f), new(1, 1), 48, PaintCone)),
            ("light pool", new Painting(new(-1), new(1), 48, (x, y) => Colour.White.Fade((1 - new Vector2(x, y).Length()) * 5))),
            ("card back", Card(Colour.Of(0xD8433F), null)),
            ("chip", new ClayRecipe(model => model.Can(0, 0, 0, 0.07f, 0.036f, 0.012f, Material.Glaze("#ffffff"))) { Ground = false }),
        ];

    public static Pub Dress(Catalogue from, Pub pub)
    {
        // Matches the role by the class name. A pub without a marker for a singer makes this
        // throw.
        MarkerPlan post = pub.Plan.Markers.First(marker => marker.Role == nameof(Singer));
        Vector2 feet = pub.Plan.ToUnits(post.At!.Value) + new Vector2(0, post.Height);
        AddInFront(pub, Notes(from, Sings, 5), feet + new Vector2(0, 0.6f));
        // What hangs on a piece is placed from that piece, so the singer's feet are measured from
        // the middle of the arena.
        Vector2 onStage = feet - pub.Plan.ToUnits(pub.Look.Piece("Arena")!.Plan.Box.Middle);
        // One lamp on either side, mirrored by the sign of side: pink at -1, blue at 1.
        foreach ((int side, Colour shade) in ((int, Colour)[])[(-1, Colour.Of(0xFF6AC0)), (1, Colour.Of(0x5AC8FF))])
        {
            // Relative to the singer's feet, where the beam itself is placed.
            Vector2 lamp = Pane.Along * (side * 1.1f) + Pane.Across * 0.9f + new Vector2(0, 0.75f);
            var beam = new Beam(Cone(from), lamp)
            {
                Runs = Sings,
                Radius = 0.3f,
                Sweep = side * 0.6f,
                Shade = shade.Glowing.Fade(0.6f),
            };
            // The same sweep as the beam, so that the spot on the floor goes along with the light.
            var pool = new PoolOfLight(Pool(from))
            {
                Runs = Sings,
                Radius = 0.36f,
                Sweep = side * 0.6f,
                Shade = shade.Fade(0.55f),
            };
            AddTo(pub, "Arena", beam, onStage);
            AddTo(pub, "Arena", pool, onStage);
        }
        // The jukebox falls silent while a singer is employed. The test for null is needed, since
        // Sings() is also false when there is no state machine yet.
        AddTo(pub, "Jukebox", Notes(from, () => pub.FsmImpl != null && !Sings(), 2), new Vector2(0, 0.55f));
        return pub;

        bool Sings() => pub.FsmImpl?.HadEmployee(EmployeeType.Singer) == true;
    }

    public static Cinema Dress(Catalogue from, Cinema cinema)
    {
        PieceLook screen = cinema.Look.Piece(Cinema.CustomId_MovieSk)!;
        Vector2 wall = cinema.Plan.Lifted(screen.Plan.Box.Middle);
        // The screen stands along the room's depth, so the width of the cloth comes from the Y of
        // its size, less 0.24 for the frame.
        var cloth = new Pane(Pane.Upright * 0.27f - Pane.Along * 0.09f, -Pane.Across, Pane.Upright, new(screen.Plan.Size.Y - 0.24f, 1.66f));
        // Added first, so that the beam and the film lie before the darkness and stay bright.
        AddInFront(cinema, new HouseLightsDown(cinema.Plan) { Name = Cinema.CustomId_LightSk, Runs = Shows }, default);

        Vector2 projector = cinema.Plan.Lifted(cinema.Look.Piece("Projector")!.Plan.Box.Middle) + Pane.Along * 0.45f + Pane.Upright;
        // Half way up the cloth, which is where the beam ends.
        Vector2 picture = wall + cloth.At(new(0, cloth.Size.Y / 2));
        // The lamp is given as seen from the beam's own place, hence the difference.
        var beam = new Beam(Cone(from), projector - picture)
        {
            Runs = Shows,
            Radius = 0.95f,
            Shade = Colour.Of(0xBFDCFF).Glowing.Fade(0.17f),
        };
        AddInFront(cinema, beam, picture);
        AddInFront(cinema, new Film(cinema, cloth, Sets(from), Casts(from)) { Runs = Shows }, wall);

        // Either stair has its own level from which it lights up, and the lights run the way it
        // carries its guests.
        LightStairs(from, cinema, Cinema.CustomId_LiftLeftSk, VisitorLiftState.RidesUpFrom, upwards: true);
        LightStairs(from, cinema, Cinema.CustomId_LiftRightSk, VisitorLiftState.RidesDownFrom, upwards: false);
        return cinema;

        bool Shows() => cinema.IsShowing;
    }

    public static OperaHouse Dress(Catalogue from, OperaHouse house)
    {
        RoomPlan plan = house.Plan;
        Vector2 piano = plan.Lifted(house.Look.Piece("PianoLook")!.Plan.Box.Middle);
        Vector2 stool = plan.Lifted(house.Look.Piece("StoolLook")!.Plan.Box.Middle);
        // The director is asked afresh each time. While there is none, the pattern fails and no
        // notes rise.
        AddInFront(house, Notes(from, () => Director() is { PianoSounds: true }, 7), piano + new Vector2(0, 0.5f));

        CellBox stage = plan.Upper[0].Rect;
        // The light falls between piano and stool, two fifths of the way from the piano.
        Vector2 pianist = Vector2.Lerp(piano, stool, 0.4f);
        // The middle of the stage at floor level. Taking it from a lifted place leaves the height
        // of the boards in the offset.
        Vector2 boards = plan.ToUnits(stage.Middle);
        var beam = new Beam(Cone(from), new(-0.5f, 2.4f))
        {
            Runs = Plays,
            Radius = 0.9f,
            Shade = Limelight.Glowing.Fade(0.3f),
        };
        var pool = new PoolOfLight(Pool(from))
        {
            Runs = Plays,
            Radius = 1.05f,
            Shade = Limelight.Fade(0.6f),
        };
        // The hall and the raised stage are dimmed separately, since each is a surface of its own
        // height. The pool of light is added to the stage after its dimming, and so lies over it.
        AddTo(house, "Floor", new DimmedFloor(plan.Footprint) { Runs = Plays, Pass = Pass.Floor }, default);
        AddTo(house, "Stage", new DimmedFloor(stage.Size) { Runs = Plays }, plan.Lifted(stage.Middle) - boards);
        AddTo(house, "Stage", pool, pianist - boards);
        AddInFront(house, beam, pianist);
        // The row starts 0.3 cells in from one end of the stage and is 0.6 shorter than it, which
        // leaves 0.3 at the other end too.
        var footlights = new RunningLights(Glow(from))
        {
            Runs = Plays,
            Pass = Pass.Glow,
            End = Pane.Across * (stage.Size.Y - 0.6f),
            Bulbs = 11,
            Shade = Limelight,
        };
        AddInFront(house, footlights, plan.Lifted(stage.Low + new Vector2(0.12f, 0.3f)) + new Vector2(0, 0.02f));

        // Seats on the first level that belong to no region. Their order in the plan numbers the
        // flights.
        IEnumerable<MarkerPlan> frontRow = plan.Markers.Where(marker => marker is { Seat: not null, Region: null, Level: 1 });
        // From 0.6 above the seat to a spot on the stage.
        var flights = frontRow.Select((seat, i) => (plan.ToUnits(seat.Seat!.Value) + new Vector2(0, 0.6f), plan.Lifted(Landing(i))));
        AddInFront(house, new ThrownFlowers(Sign(from, "rose"), [.. flights]) { Runs = () => Director() is { IsFinale: true } }, default);
        return house;

        OperaHouseFsmImpl? Director() => house.GetFsmImpl<OperaHouseFsmImpl>();
        bool Plays() => Director() is { IsPlaying: true };
        // The remainder runs 0, 2, 1, so the flowers do not land in one line: the first three fall
        // 0.5, 1 and 0.75 in from the edge, each 0.7 further along.
        Vector2 Landing(int number) => stage.Low + new Vector2(0.5f + number * 5 % 3 * 0.25f, 0.4f + number * 0.7f);
    }

    public static YLZX Dress(Catalogue from, YLZX room)
    {
        // In the order of the suits, so a face's index is the number in its picture's name.
        Picture[] faces = [.. Suits.Select((_, number) => from.Pictures[$"card {number}"]!)];
        CellBox table = room.Look.Piece("PokerTable")!.Plan.Box;
        var hand = new PokerHand(room, table, from.Pictures["card back"]!, faces, from.Pictures["chip"]!)
        {
            Runs = () => room.GetFsmImpl<YLZXFsmImpl>() is { IsHandPlayed: true },
        };
        AddTo(room, "PokerTable", hand, default);

        Picture[] fruits = [Sign(from, "cherries"), Sign(from, "star"), Sign(from, "orange"), Sign(from, "gem")];
        foreach (int number in (int[])[1, 2, 3])
        {
            // True while the machine's visitor can be found and does not give way. The reels and
            // the bulbs share this one question, and so start and stop together.
            Func<bool> played = IsPlayed(room, FacilityType.YLZX_Slot, $"Slot{number}");
            AddTo(room, $"SlotLook{number}", new SlotReels(fruits, Sign(from, "coin")) { Runs = played }, default);
            Blink(from, room, $"SlotLook{number}", played, 0xFFE680);
        }
        // The fourth machine gets bulbs but no reels. The negative front moves the bulbs to the
        // opposite side of the piece.
        Blink(from, room, "SlotBack1", IsPlayed(room, FacilityType.YLZX_Slot, "Slot4"), 0xFFE680, front: -0.26f);
        foreach (int number in (int[])[1, 2])
            Blink(from, room, $"ArcadeLook{number}", IsPlayed(room, FacilityType.YLZX_GameMachine, $"Game{number}"), 0x8FF0FF, front: 0);

        Func<bool> home = IsPlayed(room, FacilityType.YLZX_FootBall, "Foot1");
        Func<bool> away = IsPlayed(room, FacilityType.YLZX_FootBall, "Foot2");
        // The ball keeps to a field 0.3 cells smaller than the table each way.
        Vector2 field = room.Look.Piece("Football1")!.Plan.Size - new Vector2(0.3f);
        // One player is enough to set the ball going.
        AddTo(room, "Football1", new KickedBall(field, Sign(from, "disc")) { Runs = () => home() || away() }, default);
        return room;
    }

    /// <summary>Once the stairs move by themselves, light runs along their near rail.</summary>
    private static void LightStairs(Catalogue from, Cinema cinema, string id, int fromLevel, bool upwards)
    {
        // The piece with this id must exist, and the plan must have an upper level, whose height
        // is where the stairs end.
        Vector2 size = cinema.Look.Piece(id)!.Plan.Size;
        // Just inside the low edge of the stairs, at their lower end, and 0.3 up for the rail.
        Vector2 foot = Cells.ToUnits(new(0.06f - size.X / 2, -size.Y / 2)) + Pane.Upright * 0.3f;
        Vector2 rise = Pane.Across * size.Y + new Vector2(0, cinema.Plan.Upper[0].Height);
        // Without data the comparison is false, so an unbuilt cinema stays dark. For the stairs
        // down, the row begins at the top and its end is the same way reversed.
        var lights = new RunningLights(Glow(from))
        {
            Runs = () => cinema.Data?.Level >= fromLevel,
            Pass = Pass.Glow,
            End = upwards ? rise : -rise,
            Bulbs = 9,
            Shade = Limelight,
        };
        AddTo(cinema, id, lights, upwards ? foot : foot + rise);
    }

    /// <summary>The bulbs over a machine.</summary>
    private static void Blink(Catalogue from, YLZX room, string id, Func<bool> played, int shade, float front = 0.26f)
    {
        var lights = new RunningLights(Glow(from))
        {
            Runs = played,
            Pass = Pass.Glow,
            End = Pane.Along * 0.56f,
            Bulbs = 5,
            Shade = Colour.Of(shade),
        };
        // The row is 0.56 long and begins 0.28 before the middle, so it is centred on the machine.
        AddTo(room, id, lights, Pane.Upright * 1.16f - Pane.Across * front - Pane.Along * 0.28f);
    }

    /// <summary>Its guest has arrived, and is at it.</summary>
    private static Func<bool> IsPlayed(Building room, FacilityType type, string id) =>
        () => room.FindFacilityData(type, id) is { } place && BaseFsmImpl.FindVisitor(place.VisitorID) is { GivesWay: false };

    private static RisingNotes Notes(Catalogue from, Func<bool> runs, int count) =>
        new(Sign(from, "note"), Sign(from, "notes")) { Runs = runs, Count = count };

    private static FilmSets Sets(Catalogue from) =>
        new(
            Sign(from, "reel"),
            Sign(from, "star"),
            Sign(from, "sun"),
            Sign(from, "bolt"),
            Sign(from, "crown"),
            Sign(from, "heart"),
            Sign(from, "disc")
        );

    private static FilmCast[] Casts(Catalogue from)
    {
        // Three films, each with four figures, something that drifts by, and the colours of sky
        // and ground. The names must be among the signs.
        return
        [
            Cast("rocket", "star", "joker", "gem", "moon", 0x4A3F98, 0xB98FE0),
            Cast("boat", "dolphin", "lobster", "fish", "cloud", 0x5FC0F0, 0x2F9FD4),
            Cast("swan", "fish", "lion", "banana", "cloud", 0x58B8D8, 0x4FC0A0),
        ];

        FilmCast Cast(string hero, string friend, string monster, string toy, string drifter, int sky, int ground) =>
            new(
                Sign(from, hero),
                Sign(from, friend),
                Sign(from, monster),
                Sign(from, toy),
                Sign(from, drifter),
                Colour.Of(sky),
                Colour.Of(ground)
            );
    }

    /// <summary>Before all else in the room, and before what was added earlier.</summary>
    private static void AddInFront(Building room, Prop prop, Vector2 place)
    {
        prop.Place = place;
        // Each prop already there brings the next one 2e-6 nearer: the first lies at the depth of
        // cell zero, the third 4e-6 before it. Counted before adding, so that the prop does not
        // count itself.
        prop.Z = room.Look.DepthAt(Vector2.Zero) + OnThePiece * room.buildingContainer.Children.OfType<Prop>().Count();
        room.buildingContainer.Add(prop);
    }

    /// <summary>It comes and goes with that piece of furniture.</summary>
    private static void AddTo(Building room, string pieceId, Prop prop, Vector2 place)
    {
        prop.Place = place;
        PieceLook piece = room.Look.Piece(pieceId)!;
        // Counts children of every sort, not just props, so a new prop lies before what the piece
        // already carries. With two children there it gets -4e-6.
        prop.Z = OnThePiece * piece.Children.Count;
        piece.Add(prop);
    }

    private static Picture Glow(Catalogue from) => from.Pictures["lamp halo"]!;

    private static Picture Cone(Catalogue from) => from.Pictures["light cone"]!;

    private static Picture Pool(Catalogue from) => from.Pictures["light pool"]!;

    /// <summary>Brightest at the lamp, and soft at its sides and its foot.</summary>
    private static Colour PaintCone(float x, float y)
    {
        // The lamp is at y = 1, where the cone is 0.04 wide to either side; at y = 0 it is 1.04.
        // The extra 0.04 keeps the divisor above zero up to the picture's top edge.
        float aside = MathF.Abs(x) / (1.04f - y);
        // Full over the inner two thirds of the width, then fading to the sides. The foot rises
        // from nothing at y = -0.15 to full at y = 0.1.
        float edge = Math.Clamp((1 - aside) * 3, 0, 1) * Math.Clamp((y + 0.15f) * 4, 0, 1);
        // On the middle line at y = 0 the edge is 0.6 and the brightness 0.45, which gives 0.27.
        return Colour.White.Fade(edge * (0.45f + 0.55f * y));
    }

    private static Picture Sign(Catalogue from, string name) => from.Pictures[$"sign {name}"]!;

    /// <summary>Two units wide, as the emblem itself.</summary>
    private static Recipe Flat(Emblem emblem) =>
        new Painting(new(-1.05f), new(1.05f), 48, (x, y) => Paint(emblem, new(x, y)) ?? Colour.Clear);

    /// <summary>
    /// Beyond 0.8 and 1.25 comes a white rim. Dividing the place by 0.8 shrinks the emblem to fit
    /// within it, and the paper shows wherever the emblem has no colour. Without a suit the whole
    /// inside is paper.
    /// </summary>
    private static Recipe Card(Colour paper, Emblem? suit) =>
        new Painting(
            new(-1, -1.45f),
            new(1, 1.45f),
            16,
            (x, y) =>
                MathF.Abs(x) > 0.8f || MathF.Abs(y) > 1.25f ? Colour.White
                : suit == null ? paper
                : Paint(suit, new Vector2(x, y) / 0.8f) ?? paper
        );

    /// <summary>
    /// Null where the emblem has nothing, so that the caller chooses the ground: clear for a sign,
    /// paper for a card.
    /// </summary>
    private static Colour? Paint(Emblem emblem, Vector2 place) =>
        emblem.ColourAt(place) is { } light ? Colour.Of(new Vector3(Gamma(light.X), Gamma(light.Y), Gamma(light.Z))) : null;

    /// <summary>
    /// Lightens the middle tones and leaves 0 and 1 as they are: 0.5 becomes about 0.73. The light
    /// must not be negative, or the power has no real value.
    /// </summary>
    private static float Gamma(float light) => MathF.Pow(light, 1 / 2.2f);
}
