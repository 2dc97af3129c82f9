/*
 * Makes the larger bodies: panels, cards, rows, wells, ribbons and speech bubbles. Soft is the way
 * to a stretched skin for the whole class: it settles the radius, puts it into the name and hands
 * it to the strokes. Bodies whose picture can't be stretched, with rays, tails or stitches, go
 * through Whole instead. Strokes paint from back to front, and what they draw outside the box has
 * to fit into the margin given beside them.
 */
using SkiaSharp;
using static Marivos.Workshop.Brush;
using static Marivos.Workshop.PaintedSkin;

namespace Marivos.Workshop;

/// <summary>The bodies that everything else stands on. Each is a <see cref="Painter"/>, or makes one.</summary>
public static partial class Skins
{
    /// <summary>
    /// These shades carry no alpha; Hex adds it where they are used.
    /// </summary>
    private const uint Wood = 0x5B2E10;
    private const uint Deep = 0x04162A;
    private const uint Earth = 0x3A1E08;

    /// <summary>From the tone's light to its body, without a contour.</summary>
    public static Painter Round(float radius) =>
        (size, tone) => Soft("round", size, tone, radius, 1, (c, r, t, corner) => c.Round(r, corner, Down(r, t.Light, t.Body)));

    /// <summary>A flat block of one tone with its contour.</summary>
    public static Painter Block(float radius = 0) =>
        (size, tone) => Soft("block", size, tone, radius, 4, (c, r, t, corner) => c.Framed(r, corner, 3, t.Contour, t.Light, t.Body));

    /// <summary>
    /// The margin reaches 2.5 times the blur beyond the drop, so the soft edge isn't cut off: a
    /// drop of 6 and a blur of 4 need 16.
    /// </summary>
    public static Painter Shadow(float radius, float drop, float blur) =>
        (size, tone) =>
            Soft($"shadow {drop} {blur}", size, tone, radius, drop + blur * 2.5f, (c, r, _, corner) => c.Shadow(r, corner, drop, blur, 1));

    /// <summary>Lies over a picture and sinks it into its frame.</summary>
    public static Painter Hollow(float radius, float depth) =>
        (size, tone) => Soft($"hollow {depth}", size, tone, radius, 1, (c, r, _, corner) => c.Hollow(r, corner, depth, 1));

    /// <summary>The yellow ring around whatever is chosen.</summary>
    public static Painter Chosen(float radius = 0) =>
        (size, tone) =>
            Soft(
                "chosen",
                size,
                tone,
                radius,
                10,
                (c, r, _, corner) =>
                {
                    // Covers 2 to 9 outside the box. The yellow line above it covers 1.9 to 6.5,
                    // so a dark edge of 2.5 is left around it, and what is chosen stays uncovered.
                    c.Round(Inset(r, -5.5f), corner + 5.5f, Pen(Yellow.Contour, 7));
                    c.Round(Inset(r, -4.2f), corner + 4.2f, Pen(Yellow.Body, 4.6f));
                }
            );

    /// <summary>A coloured field with light behind what it shows.</summary>
    public static Painter Stage(float light) =>
        (size, tone) =>
            Whole(
                $"stage {light}",
                size,
                tone,
                4,
                (c, r, t) =>
                {
                    float radius = Measures.Corner(size);
                    c.Framed(r, radius, 3, t.Contour, t.Light, t.Body);
                    // Taking 0.72 of the longer side carries the rays to the corners even of a
                    // square, whose half diagonal is 0.71 of its side.
                    c.Clip(r, radius, () => c.Rays(r.MidX, r.MidY, MathF.Max(r.Width, r.Height) * 0.72f, Hex(0xFFFFFF, light)));
                    c.Hollow(r, radius, 6, 0.25f, 0x0B2540);
                }
            );

    /// <summary>A stage in a golden frame.</summary>
    public static Skin Treasure(Vector2 size, Tone tone) =>
        Whole(
            "treasure",
            size,
            tone,
            46,
            (c, r, t) =>
            {
                float radius = Measures.Corner(size);
                c.Shadow(r, radius, 12, 14, 0.45f);
                // Gold fills a box 6.5 larger on every side, with a contour of 2.5 beyond that.
                // The stage is painted over its middle next, so the frame lies outside the given
                // size.
                c.Framed(Inset(r, -6.5f), radius + 6.5f, 2.5f, Yellow.Contour, Hex(0xFFF7C0), Hex(0xFFC63A), Hex(0xDE8418));
                c.Round(r, radius, Down(r, t.Light, t.Body, t.Lip));
                c.Clip(r, radius, () => c.Rays(r.MidX, r.MidY, MathF.Max(r.Width, r.Height) * 0.66f, White.WithAlpha(170)));
                c.Rim(r, radius);
            }
        );

    /// <summary>Paper in a sea-blue frame.</summary>
    public static Skin Panel(Vector2 size, Tone tone) =>
        Soft(
            "panel",
            size,
            tone,
            Measures.PanelCorner,
            72,
            (c, r, _, radius) =>
            {
                c.Shadow(r, radius, 18, 22, 0.42f);
                c.Framed(r, radius, 3, Hex(0x124A7C), Hex(0x7FD4F7), Hex(0x3FA5E3), Hex(0x2B86CC));
                c.Rim(r, radius, 150);
                // Each inner box lowers its radius by its inset, which keeps the corners
                // concentric. Paper is named twice so that the upper half stays even and only the
                // lower half darkens.
                c.Framed(Inset(r, 13), radius - 13, 3, Hex(0x1D69A8), Of(Theme.Paper), Of(Theme.Paper), Of(Theme.PaperLow));
                c.Round(Inset(r, 15), radius - 15, Pen(White, 4));
            }
        );

    /// <summary>
    /// The radius of 0 asks Soft for the corner that suits a card of this size.
    /// </summary>
    public static Skin Card(Vector2 size, Tone tone) =>
        Soft(
            "card",
            size,
            tone,
            0,
            20,
            (c, r, t, radius) =>
            {
                c.Shadow(r, radius, 5, 6, 0.22f, Wood);
                // The lip serves as the contour, for a softer edge than the tone's own contour
                // would give.
                c.Framed(r, radius, 2, t.Lip, t.Light, t.Body);
                c.Rim(r, radius, 200);
            }
        );

    /// <summary>The pale field of one thing that is given.</summary>
    public static Skin Goods(Vector2 size, Tone tone) =>
        Soft(
            "goods",
            size,
            tone,
            0,
            4,
            (c, r, t, radius) =>
            {
                c.Framed(r, radius, 2.5f, t.Lip, t.Light, t.Body);
                c.Rim(r, radius);
            }
        );

    /// <summary>A passenger's card with the pale window for the face.</summary>
    public static Painter Guest(float foot) =>
        (size, tone) =>
            Soft(
                $"guest {foot}",
                size,
                tone,
                0,
                20,
                (c, r, t, radius) =>
                {
                    c.Shadow(r, radius, 5, 6, 0.25f, Wood);
                    c.Framed(r, radius, 2.5f, t.Contour, t.Light, t.Body, t.Lip);
                    // The window keeps 7 from the sides and leaves foot free below: on a card 200
                    // high with a foot of 50 it ends at 143. As the foot shapes the picture, it
                    // stands in the name.
                    var view = new SKRect(7, 7, r.Right - 7, r.Bottom - 7 - foot);
                    // Half-clear white, so the card's own tone shines through.
                    c.Round(view, radius - 6, Down(view, Hex(0xFFFFFF, 0.7f), Hex(0xFFFFFF, 0.2f)));
                }
            );

    public static Skin Pill(Vector2 size, Tone tone) =>
        Soft(
            "pill",
            size,
            tone,
            size.Y / 2,
            17,
            (c, r, _, radius) =>
            {
                c.Shadow(r, radius, 4, 5, 0.25f, Wood);
                c.Framed(r, radius, 2, Cream.Lip, White, Hex(0xFFF3DC));
            }
        );

    /// <summary>A field in the tone's body colour, sunk into paper.</summary>
    public static Painter Well(bool pill) =>
        (size, tone) => Soft("well", size, tone, pill ? size.Y / 2 : 0, 3, (c, r, t, radius) => Sunken(c, r, radius, t.Body));

    public static Skin Row(Vector2 size, Tone tone) =>
        Soft(
            "row",
            size,
            tone,
            MathF.Min(size.Y * 0.32f, 30),
            5,
            (c, r, _, radius) =>
            {
                // The same box 4 lower in a flat colour, of which only the lower edge stays
                // visible, like the thickness of a board. The margin of 5 holds it.
                c.Round(SKRect.Create(0, 4, r.Width, r.Height), radius, Fill(Hex(0xDFB988)));
                c.Round(r, radius, Down(r, White, Hex(0xFFF3DC)));
            }
        );

    /// <summary>
    /// The greens are fixed, so the tone has no effect on the picture.
    /// </summary>
    public static Skin GoodRow(Vector2 size, Tone tone) =>
        Soft("good row", size, tone, 28, 4, (c, r, _, radius) => c.Framed(r, radius, 2.5f, Green.Lip, Hex(0xF2FFE4), Hex(0xD2F2B4)));

    /// <summary>
    /// A radius of 0 means a pill here, not a card's corner as in Soft, because the half height is
    /// passed on instead.
    /// </summary>
    public static Painter Glass(float radius, float alpha) =>
        (size, tone) =>
            Soft(
                $"glass {alpha}",
                size,
                tone,
                radius > 0 ? radius : size.Y / 2,
                14,
                (c, r, _, corner) =>
                {
                    // The body is painted with alpha, so where that is below 1 this shadow also
                    // darkens the glass from beneath.
                    c.Shadow(r, corner, 3, 4, 0.25f);
                    c.Round(r, corner, Down(r, Hex(0x0F2F50, alpha), Hex(0x1E5280, alpha)));
                    c.Hollow(r, corner, 5, 0.45f, Deep);
                    c.Round(Inset(r, 1), corner - 1, Pen(White.WithAlpha(75), 2));
                }
            );

    public static Skin Shelf(Vector2 size, Tone tone) =>
        Soft(
            "shelf",
            size,
            tone,
            34,
            4,
            (c, r, _, _) =>
            {
                // The curves drawn here use 26 and 18, not the 34 given to Soft; that only sets
                // how much of each corner is kept from stretching. The inner curve ends at 10 + 18
                // = 28, within it.
                c.Framed(r, 26, 3, Yellow.Contour, Hex(0xFFD65C), Hex(0xFFC545));
                Sunken(c, Inset(r, 10), 18, Hex(0xFFEFCB));
            }
        );

    /// <summary>Its tails lie in the margin. It is painted in steps of one stitch, and stretched by the little that is left.</summary>
    public static Skin Ribbon(Vector2 size, Tone tone) =>
        Whole(
            "ribbon",
            size with
            {
                X = MathF.Ceiling(size.X / 21) * 21 - 2,
            },
            tone,
            MathF.Ceiling(size.Y * 0.64f + 4),
            (c, r, t) =>
            {
                // The margin is this length plus 4, rounded up, which leaves room for the contour
                // of the tails.
                float tail = r.Height * 0.64f;
                float drop = r.Height * 0.2f;
                // The sign mirrors the geometry: -1 makes the left tail and 1 the right one.
                for (int side = -1; side <= 1; side += 2)
                {
                    float end = r.MidX + side * r.Width / 2;
                    // The tail starts 34 inside the ribbon's end, where the body later hides it.
                    float inner = end - side * 34;
                    float outer = end + side * tail;
                    float low = r.Bottom + drop;
                    using SKPath flag = Polygon(
                        new(inner, drop),
                        new(outer, drop),
                        new(outer - side * tail * 0.45f, r.MidY + drop),
                        new(outer, low),
                        new(inner, low)
                    );
                    using SKPath fold = Polygon(new(end, r.Bottom - 2), new(inner, r.Bottom - 2), new(inner, low));
                    c.Trace(flag, Pen(t.Contour, 6));
                    c.Trace(flag, Fill(t.Lip));
                    // The dark triangle joins the ribbon's foot to the lower tail, and reads as
                    // the back of the fold.
                    c.Trace(fold, Fill(t.Contour));
                }
                // Painted after the tails and before the body, so that the shadow falls on the
                // tails.
                c.Shadow(r, 12, 6, 6, 0.3f, Earth);
                c.Framed(r, 12, 3, t.Contour, t.Light, t.Body, t.Body, t.Lip);
                // A stitch of 12 and a gap of 9 make 21, the step of the width. A width of 200
                // becomes 208; less 14 at both ends that is 180, or eight steps and one last full
                // stitch.
                foreach (float y in (float[])[9, r.Bottom - 9])
                    c.Stroke(14, y, r.Right - 14, y, Pen(White.WithAlpha(110), 2.5f).Dashed(12, 9));
            }
        );

    /// <summary>The tip counts from the upper left corner; beyond the right or the lower edge it keeps its distance to that edge.</summary>
    public static Painter Bubble(Vector2 tip, Vector2 planned) =>
        (size, tone) =>
        {
            // Splits the tip into a part within the planned box, which scales with the real size,
            // and a part beyond it, which doesn't. With 200 by 100 planned, a tip at (50, 120) and
            // a real size of 300 by 150, it lands at (75, 170). Both planned sides must be above
            // zero, as they are divided by.
            Vector2 inside = Vector2.Clamp(tip, Vector2.Zero, planned);
            Vector2 beyond = tip - inside;
            Vector2 at = inside / planned * size + beyond;
            return Whole(
                $"bubble {at.X:0} {at.Y:0}",
                size,
                tone,
                MathF.Max(32, MathF.Ceiling(beyond.Length()) + 16),
                (c, r, _) =>
                {
                    float radius = MathF.Min(34, r.Height * 0.36f);
                    // A tip straight above or below gets a tail on that edge. One that is beyond a
                    // side, even diagonally, gets it on the side, narrower where the bubble is
                    // low.
                    float half = beyond.X == 0 ? 22 : Math.Clamp(r.Height / 2 - radius, 12, 20);
                    // How far the tail's root may stray from the middle without reaching the round
                    // corners. At 300 by 150 with a radius of 34 and a half width of 22 the root
                    // stays between 60 and 240 across. A bubble too small for this gets 0, which
                    // pins the root to the middle.
                    Vector2 room = Vector2.Max(Vector2.Zero, size / 2 - new Vector2(radius + half + 4));
                    Vector2 root = Vector2.Clamp(at, size / 2 - room, size / 2 + room);
                    // The root is set slightly inside the edge, so that the union leaves no seam.
                    float x = beyond.X < 0 ? 6 : r.Right - 6;
                    float y = beyond.Y > 0 ? r.Bottom - 2 : 2;
                    using SKPath whole =
                        beyond.X == 0
                            ? Pointed(r, radius, new(root.X - half, y), new(at.X, at.Y), new(root.X + half, y))
                            : Pointed(r, radius, new(x, root.Y - half), new(at.X, at.Y), new(x, root.Y + half));
                    c.Raised(whole, r, Hex(0x9A6B3F), White, Hex(0xFFF3DC), 8, 9);
                }
            );
        };

    /// <summary>A bubble whose <see cref="LooseTail"/> slides along its lower edge.</summary>
    public static Skin Tailless(Vector2 size, Tone tone) =>
        Soft(
            "tailless",
            size,
            tone,
            34,
            32,
            (c, r, _, radius) =>
            {
                using var outline = new SKPathBuilder();
                outline.AddRoundRect(r, radius, radius);
                using SKPath body = outline.Detach();
                // Uses the same colours, drop and blur as Bubble, so the two kinds look alike.
                c.Raised(body, r, Hex(0x9A6B3F), White, Hex(0xFFF3DC), 8, 9);
            }
        );

    public static Skin LooseTail(Vector2 size, Tone tone) =>
        Whole(
            "loose tail",
            size,
            tone,
            6,
            (c, r, _) =>
            {
                using var outline = new SKPathBuilder();
                // Left open so that the pen draws the two slopes and no line across the top, where
                // the tail meets its bubble. The fill closes the shape by itself.
                outline.AddPoly([new(0, 5), new(r.MidX, r.Bottom), new(r.Right, 5)], close: false);
                using SKPath tail = outline.Detach();
                c.DrawPath(tail, Pen(Hex(0x9A6B3F), 6));
                c.DrawPath(tail, Fill(Hex(0xFFF3DC)));
                // Covers the upper part of the line's round ends, in the colour that the bubble
                // has at its foot.
                c.DrawRect(new SKRect(-4, -2, r.Right + 4, 5.5f), Fill(Hex(0xFFF3DC)));
            }
        );

    private static void Sunken(SKCanvas c, SKRect r, float radius, SKColor colour)
    {
        c.Round(r, radius, Fill(colour));
        c.Hollow(r, radius, 6, 0.28f);
        // Comes last and slightly outside, so the shade doesn't dim it: a lit edge around the
        // sunken field, reaching 2.25 beyond the box.
        c.Round(Inset(r, -1), radius + 1, Pen(White.WithAlpha(170), 2.5f));
    }

    /// <summary>A nine-part skin that is told its radius: with 0, that of a card of its size.</summary>
    private static Skin Soft(
        string name,
        Vector2 size,
        Tone tone,
        float radius,
        float margin,
        Action<SKCanvas, SKRect, Shades, float> strokes
    )
    {
        // The radius never exceeds half the shorter side: 30 on a box of 40 by 100 becomes 20.
        radius = MathF.Min(radius > 0 ? radius : MathF.Round(Measures.Corner(size)), MathF.Min(size.X, size.Y) / 2);
        // The strokes may get a box narrower than size. With a radius of 20 and a margin of 4 it
        // is at most 56 wide, so boxes 300 and 500 wide of one height and tone share a name.
        // Strokes that read the full size must therefore put what they read into the name.
        return NinePart($"{name} {radius}", size, tone, radius, MathF.Ceiling(margin), (c, r, t) => strokes(c, r, t, radius));
    }
}
