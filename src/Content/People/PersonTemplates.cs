/*
 * Assembles the visitor and three kinds of employee from shared parts, and paints the pictures
 * that float around them. Parts makes the common tree: a side step holds a storey, which holds the
 * body with its puppet, the work bubble and whatever else the caller passes. Visitor builds its
 * markers, rings and feelings first, hands them to Parts, and then adds to the body it gets back.
 * The puppets come from the catalogue by address, and the pictures by the names listed in
 * Pictures, so those strings must agree.
 */
using static Marivos.Visitor;

namespace Marivos.Content;

/// <summary>Passengers and staff as the rules hold them: a puppet, and what floats over it.</summary>
public static class PersonTemplates
{
    private const float OverHead = 0.88f;
    private const float SignMiddle = 0.5f;
    private const float SignsPerUnit = 130;

    /// <summary>The next person is ten times as far.</summary>
    private const double Hair = 1e-7;

    [Template(Label = AssetsManager.PersonLabel)]
    public static Visitor Visitor(Catalogue from)
    {
        var k = new Kit(from);
        Marker order = k.JobMarker(0, 0, "order").Named("orderBox");
        Marker consult = k.JobMarker(0, 0, "clipboard").Named("enterBuildingBox");
        WideMarker pay = k.PayMarker(0, 0, "").Named("payBox");
        // Hung wraps each marker for display, while the visitor below keeps the markers
        // themselves. At Z = -1 the group lies far in front of the tiny steps between people.
        var buttons = new Node
        {
            Y = OverHead,
            Z = -1,
            Active = false,
            Children = [Hung(order), Hung(consult), Hung(pay)],
        };
        var feeling = new Image { Pass = Pass.Marks };
        var feelings = new Node
        {
            X = 0.12f,
            Y = StandExpressionConY,
            Active = false,
            Children = [feeling],
        };
        // The offsets of four Hairs keep neighbours apart. With the next person 1e-6 behind, his
        // steam lies at 6e-7, still behind this person's ring at 4e-7.
        var mosaic = new Image
        {
            Picture = from.Pictures["steam cover"],
            Z = -4 * Hair,
            Active = false,
        };
        // This point hangs from the storey, so it needs the full height, 0.88 + 0.5 = 1.38. The
        // one in Parts sits inside the bubble, which is already raised by 0.88.
        var point = new Node { Y = OverHead + SignMiddle };
        Image blue = Ring(0x58C8FF);
        Image yellow = Ring(0xFFD23C);
        PersonParts parts = Parts(from, "Visitor_490001", blue, yellow, feelings, buttons, point);
        var popcorn = new Image { Picture = from.Pictures["popcorn tub"], Active = false };
        // The steam and the popcorn belong to the body and turn with it, unlike the nodes passed
        // to Parts. They can be added only now, because Parts creates the body.
        parts.Body.Add(mosaic);
        parts.Body.Add(popcorn);
        return new Visitor
        {
            Parts = parts,
            blueCircle = blue,
            yellowCircle = yellow,
            mosaic = mosaic,
            popcorn = popcorn,
            expressionCon = feelings,
            expressionIcon = feeling,
            manualCon = buttons,
            orderBox = order,
            enterBuildingBox = consult,
            payBox = pay,
            TimeOutPoint = point,
            MakeEventSigns = () => EventMarkers.Signs(from, OverHead),
        };

        // The picture is painted white, so the tint alone tells the blue ring from the yellow. A
        // positive Z puts it behind the person.
        Image Ring(int colour) =>
            new()
            {
                Picture = from.Pictures["guest ring"],
                Tint = Colour.Of(colour),
                Z = 4 * Hair,
                Active = false,
            };
    }

    /// <summary>
    /// Cashier_1 is the address of the first rank in PeopleTemplates.Staff; a profession missing
    /// there would have no puppet to start from.
    /// </summary>
    [Template(Label = AssetsManager.PersonLabel)]
    public static Cashier Employee_Cashier(Catalogue from) => new() { Parts = Parts(from, "Cashier_1") };

    [Template(Label = AssetsManager.PersonLabel)]
    public static ClothingShopSale Employee_Salesman(Catalogue from) => new() { Parts = Parts(from, "Salesman_1") };

    [Template(Label = AssetsManager.PersonLabel)]
    public static Cleaner Employee_Cleaner(Catalogue from) => new() { Parts = Parts(from, "Cleaner_1") };

    /// <summary>What everybody is made of. The puppet is only the first look: role and level choose the real one.</summary>
    /// <param name="more">Shown and hidden with the person, but never mirrored.</param>
    public static PersonParts Parts(Catalogue from, string puppet, params Node[] more)
    {
        var k = new Kit(from);
        Marker job = k.JobMarker(0, 0, "pan");
        WideMarker bill = k.WideMarker(0, 0, 186, 78, Theme.Cream, "coin", "", bar: Theme.Green);
        var shown = new Node { Active = false, Children = [Hung(job), Hung(bill)] };
        var point = new Node { Y = SignMiddle };
        var bubble = new WorkProgressView
        {
            Y = OverHead,
            Z = -0.5,
            progressView = shown,
            Job = job,
            Bill = bill,
            TutPoint = point,
            Children = [shown, point],
        };
        var figure = from.Make<Puppet>(puppet);
        var body = new Node { Children = [figure] };
        var storey = new Node { Children = [body, bubble, .. more] };
        // Whoever holds the parts can turn the body without touching the bubble beside it, as both
        // hang from the storey. The side step wraps them all, so they move together.
        return new PersonParts(figure, body, bubble, storey, new Node { Children = [new SideStep(figure) { Children = [storey] }] });
    }

    [Template]
    public static IEnumerable<(string, Recipe)> Pictures() =>
        [
            (ExpressionName_Shengqi, Emoticon.Of(Feeling.Angry)),
            (ExpressionName_Wulian, Emoticon.Of(Feeling.Carefree)),
            (ExpressionName_ganga, Emoticon.Of(Feeling.Awkward)),
            (ExpressionName_Kaixin, Emoticon.Of(Feeling.Happy)),
            (ExpressionName_Yiwen, Emoticon.Of(Feeling.Puzzled)),
            (ExpressionName_Tanqi, Emoticon.Of(Feeling.Weary)),
            ("popcorn tub", new ClayRecipe(model => PictureHouse.PopcornTub(model, 0, -0.1f, 0, 1.35f)) { Ground = false }),
            ("guest ring", new Painting(new(-0.36f, -0.24f), new(0.36f, 0.24f), 180, PaintRing)),
            ("steam cover", new Painting(new(-0.65f, -0.1f), new(0.65f, 0.95f), 120, PaintSteam)),
        ];

    /// <summary>The marker itself keeps a scale of 1, from which it shrinks under a tap.</summary>
    private static Node Hung(Box marker)
    {
        // A hundred people carry five markers each: what they never show would still be stepped in every frame.
        foreach (Node spare in marker.Children.Where(part => part is Dot or Stars or Badge).ToArray())
            spare.Detach();
        // The marker must leave its old parent and lose its old place before the wrapper takes it,
        // so that it sits in the middle. Scaling for the world is applied to the wrapper.
        marker.Detach();
        marker.Anchor = Box.Middle;
        marker.Place = default;
        return Kit.ForWorld(new Box { Children = [marker] }, SignsPerUnit);
    }

    private static Colour PaintRing(float x, float y)
    {
        // Dividing by the two radii turns the ellipse into a unit circle, so 1 is its rim. The
        // band from 0.82 to 1 is nearly solid; inside, opacity falls towards the centre: x = 0.17,
        // y = 0 gives 0.5 and so 0.1.
        float away = new Vector2(x / 0.34f, y / 0.2125f).Length();
        return Colour.Of(
            Vector3.One,
            away > 1 ? 0
                : away > 0.82f ? 0.95f
                : 0.4f * away * away
        );
    }

    private static Colour PaintSteam(float x, float y)
    {
        // Read in threes: centre x, centre y, radius. The length must stay a multiple of three,
        // and each disc must fit the bounds given to the steam cover in Pictures or it is cut off.
        ReadOnlySpan<float> puffs = [0, 0.2f, 0.28f, -0.33f, 0.26f, 0.26f, 0.33f, 0.26f, 0.26f, -0.18f, 0.55f, 0.28f, 0.2f, 0.58f, 0.27f];
        // The first disc that holds the point wins, so earlier ones cover later ones: (0.2, 0.3)
        // lies in the first and the third and takes the first's shade. Shade deepens with the
        // squared distance from a highlight at the upper left, reaching at most 2.25, where red
        // falls to 0.775.
        for (int i = 0; i < puffs.Length; i += 3)
            if (new Vector2(x - puffs[i], y - puffs[i + 1]) / puffs[i + 2] is var at && at.Length() < 1)
                return Colour.Of(Vector3.One - new Vector3(0.1f, 0.053f, 0.013f) * Vector2.DistanceSquared(at, new(-0.3f, 0.4f)));
        return Colour.Clear;
    }
}
