/*
 * Builds the floating views for jobs, staff, residents, construction dust and smoke, and the
 * pointing hand. A typical template makes its markers with a Kit, hangs them through Hang, and
 * returns a view that holds them both as children and as properties. Hang names the marker, widens
 * its tap area and converts it to world units, so the tip rests on the view's origin unless a lift
 * is given. Middle, Dotted and Hang serve the other parts of this class too, and the dust picture
 * is shared by two effects.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>All that floats over the ship. Each view stands on the point that is meant, and its marker hangs there on its tip.</summary>
public static partial class MarkerTemplates
{
    /// <summary>
    /// Label under which the catalogue lists the views of this kind.
    /// </summary>
    private const string Pooled = AssetsManager.ViewLabel;

    /// <summary>In the marker's own units: a near miss still counts.</summary>
    private const float Forgiving = 14;

    /// <summary>In units above the tip: the middle of a round marker, and the head of somebody who stands there.</summary>
    private const float MarkerMiddle = 0.7f;
    private const float OverHead = 0.85f;

    [Template(Label = Pooled)]
    public static ManualOperationView ManualOperationView(Catalogue from)
    {
        var k = new Kit(from);
        Marker button = k.JobMarker(0, 0, "pan").Bobs(8);
        // Takes the button's place at the same point, so it starts hidden.
        Marker ring = k.JobMarker(0, 0, "pan").Hidden();
        Node middle = Middle();

        // It catches taps, or an impatient second one would open the room below.
        ring.Done.Active = true;
        // Set by hand because Kit.ForWorld, unlike Hang, does not widen the tap area.
        ring.TapMargin = Forgiving;
        return new ManualOperationView
        {
            manualBtn = button,
            progressView = ring,
            TutPoint = middle,
            Children = [Hang(button, "manualBtn"), Kit.ForWorld(ring), middle],
        };
    }

    [Template(Label = Pooled)]
    public static ServeManualView ServeManualView(Catalogue from)
    {
        Marker button = new Kit(from).JobMarker(0, 0, "cloche").Bobs(8);
        Node middle = Middle();
        return new ServeManualView
        {
            btn = button,
            TutPoint = middle,
            Children = [Hang(button, "serveBtn"), middle],
        };
    }

    [Template(Label = Pooled)]
    public static EventAddResView EventAddResView(Catalogue from)
    {
        // The same Amount goes into the tree and into the NumMeshRenderer, so the number written
        // through the renderer is the one on screen.
        Amount sum = new Kit(from).Income(0, 0, "+0");
        return new EventAddResView { resNumText = new NumMeshRenderer(sum), Children = [Kit.ForWorld(sum, 85)] };
    }

    [Template(Label = Pooled)]
    public static DIYOptionView DIYOptionView(Catalogue from)
    {
        var k = new Kit(from);
        Marker button = k.Marker(0, 0, "brush", size: 84).Bobs();
        Node middle = Middle();
        // Placed inside the button, so it goes wherever the button goes.
        Badge news = k.In(button).Badge(36, -102, "$Portrait_des_new", Red, 23, maxWidth: 150).Hidden();
        return new DIYOptionView
        {
            btn = button,
            newBtn = news,
            TutPoint = middle,
            Children = [Hang(button, "diyOptionBtn"), middle],
        };
    }

    [Template(Label = Pooled)]
    public static EmployeeUnlockView EmployeeUnlockView(Catalogue from)
    {
        var k = new Kit(from);
        // The dot is set before the marker hangs, and the plus sign below is added to the marker
        // itself.
        Marker button = Dotted(k.Marker(0, 0, "@Waiter", Blue, 88)).Bobs();
        Node middle = Middle();
        k.In(button).Sign(-34, -36, 36, "plus", Green);
        return new EmployeeUnlockView
        {
            btn = button,
            TutPoint = middle,
            Children = [Hang(button, "hireBtn"), middle],
        };
    }

    [Template(Label = Pooled)]
    public static EmployeeUpgradeBtn EmployeeUpgradeBtn(Catalogue from)
    {
        Marker button = Dotted(new Kit(from).Marker(0, 0, "sign/upgrade", Green)).Bobs();
        Node middle = Middle();
        return new EmployeeUpgradeBtn
        {
            btn = button,
            TutPoint = middle,
            Children = [Hang(button, "trainBtn"), middle],
        };
    }

    [Template(Label = Pooled)]
    public static ResidentView ResidentView(Catalogue from)
    {
        var k = new Kit(from);
        Marker add = k.ResidentMarker(0, 0, null).Bobs();
        Marker replace = k.ResidentMarker(0, 0, "Painter", 1).Bobs().Hidden();
        // A part of the replace marker, so it can be seen only while that marker is shown,
        // whatever its own state.
        Framed better = k.In(replace).Sign(38, -106, 38, "upgrade", Green).Breathes(1.2f).Hidden();
        return new ResidentView
        {
            addBtn = add,
            replaceBtn = replace,
            betterIcon = better,
            Children = [Hang(add, "addResidentBtn"), Hang(replace, "replaceResidentBtn")],
        };
    }

    [Template(Label = Pooled)]
    public static BuildingEngineer BuildingEngineer(Catalogue from)
    {
        WideMarker bubble = new Kit(from).WorkMarker(0, 0, "Engineer", "");
        // The catalogue must know this address. The puppet gets a stand of its own, so it can be
        // moved without the bubble, which hangs at head height.
        var builder = from.Make<Puppet>("Engineer_1");
        builder.Play("check", Bearing.RightDown);
        var stand = new Node { Children = [builder] };
        return new BuildingEngineer
        {
            progressBtn = bubble,
            animCon = stand,
            Children = [stand, Hang(bubble, "speedUpBtn", OverHead)],
        };
    }

    [Template(Label = Pooled)]
    public static BuildSmogAnim BuildSmogAnim(Catalogue from)
    {
        // Applied to the inner node, which leaves the view's own Z free for whoever places it.
        const double behindMarkers = 100;
        Picture? dust = from.Pictures["dust puff"];
        // The 22 images share one picture and get neither place nor size here.
        Image[] puffs = [.. Enumerable.Range(0, 22).Select(_ => new Image { Picture = dust, Pass = Pass.Marks })];
        // Indices 0, 3 and 6 become stars and the other six sparkles. The small negative Z puts
        // them in front of the puffs.
        Icon[] sparks =
        [
            .. Enumerable
                .Range(0, 9)
                .Select(i => new Icon
                {
                    Shows = i % 3 == 0 ? "star" : "sparkles",
                    Extent = new(0.24f),
                    Pass = Pass.Marks,
                    Z = -0.01,
                }),
        ];
        return new BuildSmogAnim
        {
            Active = false,
            Puffs = puffs,
            Sparks = sparks,
            Children = [new Node { Z = behindMarkers, Children = [.. puffs, .. sparks] }],
        };
    }

    [Template(Label = Pooled)]
    public static SmokingItem SmokingItem(Catalogue from)
    {
        Marker button = new Kit(from).Marker(0, 0, "wrench", Red).Bobs(8);
        // Two sources with 6 puffs each give 12 puffs. With Z at 1 the smoke stays behind the
        // button.
        var smoke = new Plume
        {
            Puff = from.Pictures["dust puff"],
            Sources = [new(-0.75f, 0), new(0.65f, 0.1f)],
            Way = new(0.35f, 1.5f),
            Stray = 0.18f,
            Seconds = 2.4f,
            PuffsPerSource = 6,
            Sizes = (0.4f, 1.5f),
            Tint = Colour.Of(0x9A94A6),
            Pass = Pass.Marks,
            Z = 1,
        };
        return new SmokingItem
        {
            Active = false,
            smokingAnimObj = smoke,
            smokingBtn = button,
            Children = [smoke, Hang(button, "smokingBtn")],
        };
    }

    /// <summary>
    /// The name must match the one that BuildSmogAnim and SmokingItem look up. Overlapping balls of
    /// different sizes merge into one lumpy cloud, and their near-white clay lets a Tint decide the
    /// colour, as the grey of the smoke does.
    /// </summary>
    [Template("dust puff")]
    public static Recipe DustPuff() =>
        new ClayRecipe(
            model =>
            {
                Material dust = Material.Clay("#fffaf2");
                model.Ball(0, 0, 0, 0.3f, dust);
                model.Ball(0.24f, -0.06f, -0.1f, 0.21f, dust);
                model.Ball(-0.16f, -0.08f, 0.22f, 0.22f, dust);
                model.Ball(0.14f, -0.12f, 0.2f, 0.18f, dust);
                model.Ball(-0.2f, 0.1f, -0.08f, 0.18f, dust);
            },
            320
        )
        {
            Ground = false,
        };

    public static HandCtrl2D Hand(Catalogue from)
    {
        // Nearer than OverAll at -7, so the hand also covers the completion ribbon.
        const double inFrontOfMarkers = -9;
        // Moves the first child of the kit's hand, so that hand must have at least one child.
        Node finger = Kit.ForWorld(new Kit(from).Hand(0, 0, turn: 0, size: 120).With(it => it.Children[0].Place = new(14, -50)));
        // Offsets the finger against HandOriY: when handTrans stands at that height, the finger is
        // back at the origin of con.
        finger.Y = -HandCtrl2D.HandOriY;
        var hand = new Node { Children = [finger] };
        var con = new Node { Z = inFrontOfMarkers, Children = [hand] };
        return new HandCtrl2D
        {
            Active = false,
            con = con,
            handTrans = hand,
            Children = [con],
        };
    }

    /// <summary>
    /// Makes a new node at each call, since each view takes it as a child of its own.
    /// </summary>
    private static Node Middle() => new() { Name = "TutPoint", Y = MarkerMiddle };

    private static Marker Dotted(Marker marker) => marker.With(it => it.Dot.Text = "!");

    /// <summary>
    /// The name goes on the marker and the lift on the hanger around it. The marker's own position
    /// stays untouched, and the lift counts in world units: 0.85 is head height whatever units
    /// says.
    /// </summary>
    internal static Node Hang(Box marker, string name, float lift = 0, float units = 100)
    {
        marker.Name = name;
        marker.TapMargin = Forgiving;
        Node hanger = Kit.ForWorld(marker, units);
        hanger.Y = lift;
        return hanger;
    }
}
