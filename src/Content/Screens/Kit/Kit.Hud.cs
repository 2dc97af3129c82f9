/*
 * Builds the pieces laid over the edges of the scene: level plate, strips for port and sea, large
 * round and slab buttons, the lift and event tabs. A typical builder makes a group for its
 * rectangle, takes a kit for that group with In, puts the parts in and hands group and typed view
 * to Become, whose result the caller gets. Positions inside a group are still those of the place
 * around it, so one rectangle serves the group and its parts. Parts that depend on later state are
 * made at once, hidden or empty, and the view keeps hold of them.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

// What stands at the edges of the scene.
public sealed partial class Kit
{
    /// <summary>
    /// The lift's stops from the top down; a stop's place here decides both its height in the shaft
    /// and its index in Stops. An empty number leaves the picture alone, and Stop then draws it at
    /// 54 instead of 44.
    /// </summary>
    private static readonly (string Icon, string Number)[] Decks =
    [
        ("liner", ""),
        ("parasol", "3"),
        ("bed", "2"),
        ("plate", "1"),
        ("engine", ""),
    ];

    /// <summary>
    /// Two bars share the rectangle way: Top is full, carries topLevel and starts hidden, Bar
    /// starts empty and visible. Their middle is y + 37 + 15 = y + 52, which is also cy and the
    /// middle of the glass, so move them together.
    /// </summary>
    public LevelPlate Level(string? avatar, string topLevel, float x = 24, float y = 10)
    {
        float cx = x + 58;
        float cy = y + 52;
        Box group = Group(new Rect(x, y, 340, 110));
        Kit k = In(group);
        var way = new Rect(x + 128, y + 37, 190, 30);
        k.Glass(new Rect(x + 64, y + 24, 272, 56), 28);
        Bar top = k.Bar(way, 1, Yellow, topLevel, paper: false).Hidden();
        // The crown goes into the top bar and not into the group, so it is hidden and shown along
        // with that bar.
        k.In(top).Icon("crown", way.Right - 6, way.MidY - 4, 56, turn: 14);
        return Become(
            group,
            new LevelPlate
            {
                Bar = k.Bar(way, 0, Blue, paper: false),
                Top = top,
                Body = k.Plate(Rect.Disc(cx, cy, 50), Skins.BrassDisc),
                Ring = k.Chosen(Rect.Disc(cx, cy, 52), 52).Hidden(),
                Avatar = k.Portrait(Rect.Disc(cx, cy, 42), avatar, Blue, round: true),
                Star = k.Icon("star", x + 116, y + 88, 58),
                Level = k.Write("", x + 116, y + 91, 26, White, Align.Center, contour: Yellow.Contour),
                Dot = k.Dot(x + 100, y + 12, null),
            }
        );
    }

    /// <summary>The gauge of the main screen.</summary>
    public OilGauge Tank(float x, float cy = Measures.TopLine) => Oil(x, cy, 325);

    /// <summary>Passengers aboard and beds.</summary>
    public Counter Capacity(float x, float cy) => Counter(x, cy, 204, "guests", "", false);

    public PortStrip PortStrip(float left, float right, float cy = Measures.TopLine)
    {
        Rect r = Rect.Between(left, cy - 38, right, cy + 38);
        // The berth's text starts 122 from the left edge, so this leaves 28 free on the right: a
        // strip 500 wide gives 350, and the text ends at 472 at the latest.
        float room = r.Width - 150;
        Box group = Group(r);
        Kit wide = In(group).At(Side.Wide);
        Kit start = In(group).At(Side.Left);
        wide.Glass(r, 36, 0.84f);
        start.Plate(new Rect(r.Left + 16, r.Bottom - 28, 92, 18), Skins.Water(false));
        start.Icon("liner", r.Left + 58, r.Bottom - 34, 70);
        return Become(
            group,
            new PortStrip
            {
                Berth = start.Write("", r.Left + 122, r.Top + 22, 26, White, contour: Night, maxWidth: room),
                Next = start.Sum("pin", " ", r.Left + 116, r.Top + 54, 24, Gold, Night, room, Align.Left).Label,
            }
        );
    }

    public SeaStrip SeaStrip(float left, float right, float cy = Measures.TopLine)
    {
        Rect r = Rect.Between(left, cy - 34, right, cy + 34);
        Rect tab = new(r.MidX - 112, r.Bottom, 224, 38);
        var sea = new Rect(r.Left + 62, r.MidY - 3, r.Width - 124, 26);
        Box group = Group(r);
        Kit k = In(group);
        Kit wide = k.At(Side.Wide);
        // The rounded shape starts 18 above the tab, which is its corner radius, and is 38 + 18 =
        // 56 high. The clip cuts off the upper corners, so the tab meets the strip with a straight
        // edge and is round only below.
        In(k.Clip(tab)).Round(tab with { Top = tab.Top - 18, Height = 56 }, 18, Hex(0x0F2F50, 0.84f));
        wide.Glass(r, 34, 0.84f);
        wide.Plate(sea, Skins.Water(true));
        var waves = new TileImageAnimator
        {
            Tile = 126,
            Speed = -0.3f,
            Clips = true,
        };
        wide.Put(waves, sea with { Left = sea.Left + 14, Width = sea.Width - 28 });
        // This water is one tile wider than the sea. Shifted left by a whole tile of 126 it still
        // ends at sea.Right, 14 past the window of the waves, so no gap shows.
        In(waves).At(Side.Wide).Plate(sea with { Width = sea.Width + waves.Tile }, Skins.Water(true));
        k.At(Side.Left).Icon("anchor", r.Left + 36, r.MidY + 3, 48);
        k.At(Side.Right).Icon("pin", r.Right - 36, r.MidY - 2, 52);
        // A line without height for the ship, 34 short of the sea at both ends. With its middle on
        // an end, a ship of 78 reaches 39 - 34 = 5 past the sea.
        Box way = wide.Group(new Rect(sea.Left + 34, sea.MidY - 17, sea.Width - 68, 0));
        return Become(
            group,
            new SeaStrip
            {
                Time = k.Sum("hourglass", "", tab.MidX, tab.Bottom - 19, 25, Gold, Night, tab.Width - 20),
                Ship = In(way).Icon("liner", sea.MidX, sea.MidY - 17, 78).Bobs(3).With(ship => ship.TurnsWithLayout = true),
                Part = 0,
            }
        );
    }

    /// <summary>The main action in port. Its helm is named "helm".</summary>
    public SlabButton SetSail(Rect r, string caption)
    {
        (Box group, Slab body, Rect face) = Solid(r);
        // The disc scales with the face, but the caption's size of 43 does not. On a face 200 high
        // the disc is centred 78 down with a radius of 67 and ends at 145, just above a caption
        // centred at 168.
        float cy = face.Top + face.Height * 0.39f;
        float size = face.Height * 0.33f;
        Kit k = In(group);
        k.Block(Rect.Disc(face.MidX, cy, size + 1), Blue with { Body = Blue.Lip, Contour = Yellow.Contour }, size + 1);
        body.Icons.Add(k.Icon("helm", face.MidX, cy, size * 1.92f, turn: 12).Named("helm"));
        Amount words = k.Caption(body, null, caption, face.MidX, face.Bottom - face.Height * 0.16f, 43, face.Width - 24);
        return Become(
            group,
            new SlabButton
            {
                Body = body,
                Caption = words,
                Tone = Yellow,
            }
        );
    }

    /// <summary>
    /// The caption goes to the badge at the lower edge; the slab's own Caption starts empty.
    /// </summary>
    public SpeedUp SpeedUp(float cx, float cy, string caption)
    {
        const float Radius = 88;
        const float Gauge = Radius - 26;
        // The gauge is a ring open at the bottom. It runs from 0.6175 of a turn clockwise through
        // twelve o'clock to 1.3825, the same place as 0.3825. The gap of 0.235 thus lies evenly
        // about six o'clock, where the badge sits. For another sweep, From has to be 1 - sweep /
        // 2.
        const float From = 0.6175f;
        const float To = From + 0.765f;
        (Box group, Slab body, _) = Solid(Rect.Disc(cx, cy, Radius), true);
        Rect hole = Rect.Disc(cx, cy - 4, Radius - 13);
        Kit k = In(group);
        k.Round(hole, Radius, Hex(0x3C2272), Hex(0x5B38A0));
        k.Hollow(hole, Radius, 7, 0.5f);
        // The dark track is 17 wide and the lime gauge on the same radius 12, so a rim of 2.5
        // shows on both sides.
        k.Arc(cx, hole.MidY, Gauge, 17, Hex(0x24104E), 1, From, To);
        return Become(
            group,
            new SpeedUp
            {
                Body = body,
                Caption = k.Caption(body, null, "", cx, cy, 30, 0),
                Gauge = k.Arc(cx, hole.MidY, Gauge, 12, Lime, 1, From, To),
                Rays = k.Rays(cx, hole.MidY, Gauge * 0.95f, Hex(0xB07CFF, 0.55f), 9),
                Propeller = k.Icon("propeller", cx, hole.MidY - 3, 95),
                Badge = k.Badge(cx, cy + Radius - 26, caption, Yellow, 31, maxWidth: 200),
                Dot = k.Dot(cx + Radius - 26, cy - Radius + 24, null),
                Tone = Purple,
                Left = null,
            }
        );
    }

    /// <summary>The view from outside, three decks and the hold, from the top down.</summary>
    public (Plate Shaft, LiftButton[] Stops) Lift(float x, float bottom)
    {
        // Five stops at a pitch of 70 end at 11 + 4 * 70 + 62 = 353, which leaves 11 below as
        // above. The height is fixed, so another entry in Decks would overrun the shaft.
        var r = new Rect(x, bottom - 364, 112, 364);
        Plate shaft = Glass(r, 30, 0.86f);
        return (
            shaft,
            [.. Decks.Select((deck, i) => In(shaft).Stop(new Rect(r.Left + 10, r.Top + 11 + i * 70, 92, 62), deck.Icon, deck.Number))]
        );
    }

    /// <summary>An event at sea, half outside the left edge, which is at x.</summary>
    public EventTab EventTab(float cy, string? icon, Tone tone, float x = 0)
    {
        // The tab ends at x + 112 and its corners are 46, so x + 66 is the centre of its round
        // right end.
        float cx = x + 66;
        (Box group, Plate body, Plate ring) = Body(new Rect(x - 40, cy - 46, 152, 92), Skins.Badge(4), tone, false, 46);
        Kit k = In(group);
        k.Round(Rect.Disc(cx, cy, 39), 39, Hex(0xE2F7FF), Hex(0x86D2F5));
        Arc left = k.Arc(cx, cy, 38, 8, Gold);
        // The pale track is a child of the gauge, so both are hidden together; the sorting order
        // puts it behind its parent.
        In(left).Arc(cx, cy, 38, 8, Feast.Fade(0.55f)).SortingOrder = -1;
        return Become(
            group,
            new EventTab
            {
                Body = body,
                Ring = ring,
                Left = left,
                Icon = k.Icon(icon, cx, cy - 2, 60),
                Time = k.Write("", cx, cy + 40, 24, White, Align.Center, contour: Night),
                Title = k.Hint("", x + 118, cy, Side.Left, 26).Hidden(),
            }
        );
    }

    /// <summary>
    /// The lock goes into the caption, a row that arranges its own parts, hence the position 0, 0.
    /// The arrow stands outside the button and, as Lift leaves 10 beside it, reaches 6 + 20 - 10 =
    /// 16 past the shaft.
    /// </summary>
    private LiftButton Stop(Rect r, string icon, string number)
    {
        (Box group, Slab body, Rect face) = Solid(r);
        Kit k = In(group);
        Amount caption = k.Caption(body, icon, number, face.MidX, face.MidY, 36, 0);
        caption.Icon.Extent = new Vector2(number == "" ? 54 : 44);
        return Become(
            group,
            new LiftButton
            {
                Body = body,
                Caption = caption,
                Lock = In(caption).Icon("lock", 0, 0, 32).Hidden(),
                Tone = Blue,
                Arrow = k.Plate(new Rect(r.Right + 6, face.MidY - 15, 20, 30), Skins.Pointer, Yellow).Hidden(),
            }
        );
    }
}
