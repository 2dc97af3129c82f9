/*
 * Makes the skins of buttons, tabs, switches, bars, badges and markers. Each method returns a
 * Skin, or a Painter that makes one for a size and tone; nothing is drawn until the skin is baked
 * and runs its strokes, which go from shadow to contour, body and gloss. Those that go through
 * Soft are painted narrow and stretched between their corners, and those that go through Whole are
 * painted at full size. Whatever else the strokes depend on has to stand in the name, as with the
 * pressed state of Slab.
 */
using SkiaSharp;
using static Marivos.Workshop.Brush;
using static Marivos.Workshop.PaintedSkin;

namespace Marivos.Workshop;

// What is pressed, what fills up, and the small signs on the corners of other things.
public static partial class Skins
{
    /// <summary>
    /// The height stands in the name because the lip is measured from the full height, whereas the
    /// painted box may be capped. The choice of round needs no place there, since it acts through
    /// the radius, which Soft adds.
    /// </summary>
    public static Painter Slab(bool down, bool round = false) =>
        (size, tone) =>
            Soft(
                $"slab {down} {size.Y}",
                size,
                tone,
                round ? size.Y / 2 : Measures.ButtonCorner(size),
                18,
                (c, r, t, radius) =>
                {
                    float lip = Measures.Lip(size.Y);
                    // A pressed slab lies flat and casts no shadow.
                    if (!down)
                        c.Shadow(r, radius, 5, 5, 0.3f, Earth);
                    // The whole box gets the lip's colour first; the face then covers all but a
                    // strip of it.
                    c.Framed(r, radius, 2.5f, t.Contour, t.Lip);
                    // The face keeps its height and moves down by lip - 2 when pressed. With a
                    // height of 80 and a lip of 10 it spans 0 to 70 when up, and 8 to 78 when
                    // down, where 2 of the lip still show below it.
                    var face = new SKRect(0, down ? lip - 2 : 0, r.Right, r.Bottom - (down ? 2 : lip));
                    // Naming the body colour twice ends the fade at mid-height and leaves the
                    // lower half flat.
                    c.Round(face, radius, down ? Fill(t.Body) : Down(face, t.Light, t.Body, t.Body));
                    c.Clip(
                        face,
                        radius,
                        () =>
                        {
                            // Gloss: a paler upper half with a curved lower edge, and a bright rim along the top
                            var half = new SKRect(6, 6, face.Right - 6, face.Height * 0.52f);
                            // The box of this gloss is measured from y = 0, where the face begins
                            // only while the slab is up.
                            if (!down)
                                c.Round(
                                    half,
                                    MathF.Min(radius - 5, half.Height / 2),
                                    Down(half, White.WithAlpha(120), White.WithAlpha(38))
                                );
                            // The foot of this outline lies 13 below the face, so the clip removes
                            // it and the line shows along the top and sides alone.
                            var edge = new SKRect(0.5f, face.Top + 2, face.Right - 0.5f, face.Bottom + 13);
                            c.Round(edge, radius, Pen(White.WithAlpha((byte)(down ? 60 : 170)), 3));
                        }
                    );
                    if (down)
                        c.Hollow(face, radius, 6, 0.35f);
                }
            );

    /// <summary>Open at its foot, where it stands on a shelf.</summary>
    public static Skin Tab(Vector2 size, Tone tone) =>
        Soft(
            "tab",
            size,
            tone,
            20,
            4,
            (c, r, t, radius) =>
            {
                // Cuts everything at the true foot, yet leaves 4 on the other sides for the
                // contour. It must come before the box is lengthened.
                c.ClipRect(new SKRect(-4, -4, r.Right + 4, r.Bottom));
                // Moves the lower corners and the lower contour beneath the cut. The 24 exceeds
                // the corner radius of at most 20, so the sides are still straight where they are
                // cut.
                r.Bottom += 24;
                c.Framed(r, radius, 3, t.Contour, t.Light, t.Body);
                c.Rim(r, radius);
            }
        );

    public static Skin SwitchTrack(Vector2 size, Tone tone) =>
        Soft(
            "switch",
            size,
            tone,
            size.Y / 2,
            4,
            (c, r, t, radius) =>
            {
                // The tone runs from dark to light here, the reverse of a raised body, so the
                // track looks sunk.
                c.Framed(r, radius, 2.5f, t.Contour, t.Lip, t.Body);
                c.Hollow(r, radius, 5, 0.35f, 0x10300C);
            }
        );

    /// <summary>
    /// The strokes ignore the tone: a knob is white to cream whatever it is given.
    /// </summary>
    public static Skin Knob(Vector2 size, Tone tone) =>
        Whole(
            "knob",
            size,
            tone,
            12,
            (c, r, _) =>
            {
                c.Shadow(r, r.Height / 2, 3, 3, 0.4f);
                c.Round(r, r.Height / 2, Down(r, White, Hex(0xE9DFCF)));
            }
        );

    /// <summary>Wooden on paper, dark over the scene.</summary>
    public static Painter Groove(bool paper) =>
        (size, tone) =>
            Soft(
                $"groove {paper}",
                size,
                tone,
                size.Y / 2,
                4,
                (c, r, _, radius) =>
                {
                    // The tone isn't used; the colours hang on paper alone, which is why it stands
                    // in the name.
                    c.Framed(r, radius, 2.5f, paper ? Hex(0xA97B4E) : Night, Hex(paper ? 0xD9B588u : 0x21486E));
                    c.Hollow(r, radius, 5, 0.5f, paper ? Wood : Deep);
                }
            );

    public static Skin BarFill(Vector2 size, Tone tone) =>
        Soft(
            "fill",
            size,
            tone,
            size.Y / 2,
            1,
            (c, r, t, radius) =>
            {
                c.Round(r, radius, Down(r, t.Light, t.Body, t.Lip));
                // At a height of 30 this is a band from 4.8 to 11.4 that starts 9 in from the end;
                // its radius of 0.11 of the height is half its own height, so its ends are round.
                // On a fill narrower than it is high, Soft lowers the radius and the band still
                // fits.
                var gloss = new SKRect(radius * 0.6f, r.Height * 0.16f, r.Right - radius * 0.6f, r.Height * 0.38f);
                c.Round(gloss, r.Height * 0.11f, Fill(White.WithAlpha(140)));
            }
        );

    /// <summary>White, to be tinted. Its box is one unit larger than it on every side.</summary>
    public static Skin Ring(float radius, float width) =>
        Whole(
            $"ring {width}",
            new Vector2(radius * 2 + width + 2),
            default,
            0,
            (c, r, _) => c.Round(Disc(r.MidX, r.MidY, radius), radius, Pen(White, width))
        );

    /// <summary>A coloured pill or disc with a white rim: badges, dots, round signs, the tabs of events.</summary>
    public static Painter Badge(float rim) =>
        (size, tone) =>
            Soft(
                $"badge {rim}",
                size,
                tone,
                size.Y / 2,
                14,
                (c, r, t, radius) =>
                {
                    c.Shadow(r, radius, 3, 3.5f, 0.35f);
                    // The white contour is the rim, and it lies outside the given size.
                    c.Framed(r, radius, rim, White, t.Light, t.Body, t.Lip);
                }
            );

    public static Skin Tick(Vector2 size, Tone tone) =>
        Whole(
            "tick",
            size,
            tone,
            15,
            (c, r, _) =>
            {
                c.Shadow(r, r.Height / 2, 4, 4, 0.35f, 0x10300C);
                // The contour is the theme's green whatever the tone.
                c.Framed(r, r.Height / 2, 2.5f, Green.Contour, White, Hex(0xEAF8DC));
            }
        );

    public static Skin Seal(Vector2 size, Tone tone) =>
        Whole(
            "seal",
            size,
            tone,
            20,
            (c, r, t) =>
            {
                // Taken from the width alone, so the seal is meant to be square. The 32 points lie
                // by turns at 1 and 0.88 of it, which makes 16 teeth.
                float radius = r.Width / 2;
                using SKPath star = Polygon([
                    .. Enumerable.Range(0, 32).Select(i => Around(r, i / 32f, radius * (i % 2 == 0 ? 1 : 0.88f))),
                ]);
                // A slightly smaller disc stands in for the toothed outline, as the blur hides the
                // difference.
                c.Shadow(Inset(r, radius * 0.1f), radius, 6, 6, 0.4f, Earth);
                // The star painted next covers the inner half, so 4.5 of white stays around the
                // teeth.
                c.Trace(star, Pen(White, 9));
                c.Trace(star, Down(r, t.Light, t.Body, t.Lip));
                c.Round(Inset(r, radius * 0.23f), radius, Pen(White.WithAlpha(120), 2.5f).Dashed(8, 6));
            }
        );

    /// <summary>Enamel in a golden ring; in grey, the ring is grey as well.</summary>
    public static Skin Emblem(Vector2 size, Tone tone) =>
        Whole(
            "emblem",
            size,
            tone,
            24,
            (c, r, t) =>
            {
                // Compares the tone itself, not its shades. The skin's name holds the tone, so the
                // grey and golden kinds never share one.
                bool known = tone != Theme.Grey;
                // The ring is what the enamel leaves uncovered: 7.5 on an emblem 100 wide.
                SKRect inner = Inset(r, r.Width * 0.075f);
                c.Shadow(r, r.Width, 6, 7, 0.35f, Earth);
                c.Framed(r, r.Width / 2, 3, known ? Yellow.Contour : t.Contour, known ? Brass : [t.Light, t.Lip]);
                c.Round(inner, inner.Width / 2, known ? Down(inner, t.Light, t.Body, t.Lip) : Down(inner, Hex(0xBDB9B4), Hex(0x8F8B87)));
                c.Hollow(inner, inner.Width / 2, r.Width * 0.04f, 0.35f);
            }
        );

    /// <summary>A round marker whose point lies below it.</summary>
    public static Skin Marker(Vector2 size, Tone tone) =>
        Whole(
            "marker",
            size,
            tone,
            MathF.Ceiling(size.X * 0.28f + 20),
            (c, r, t) =>
            {
                // The foot of the point has to be buried in the disc. At 0.86 of the height a disc
                // 100 wide is still 34.7 wide to either side of its middle, more than the 28 used
                // here. The tip lies 0.28 of the height below the box, for which the margin makes
                // room.
                float half = r.Width * 0.28f;
                float y = r.Height * 0.86f;
                using SKPath whole = Pointed(r, r.Width / 2, new(r.MidX - half, y), new(r.MidX, r.Height * 1.28f), new(r.MidX + half, y));
                c.Raised(whole, r, t.Contour, t.Light, t.Body);
                c.Round(Inset(r, 3), r.Width, Pen(White.WithAlpha(190), 3));
            }
        );

    /// <summary>A wide marker whose point lies 24 below it.</summary>
    public static Skin WideMarker(Vector2 size, Tone tone) =>
        Whole(
            "wide marker",
            size,
            tone,
            44,
            (c, r, t) =>
            {
                // The point's foot lies 3 above the lower edge, so that box and point merge into
                // one outline. The margin of 44 holds the 24 of the point and 20 for contour and
                // shadow.
                float radius = MathF.Min(r.Height / 2, 34);
                using SKPath whole = Pointed(
                    r,
                    radius,
                    new(r.MidX - 17, r.Bottom - 3),
                    new(r.MidX, r.Bottom + 24),
                    new(r.MidX + 17, r.Bottom - 3)
                );
                c.Raised(whole, r, t.Contour, t.Light, t.Body);
                c.Rim(r, radius, 190);
            }
        );

    /// <summary>A small arrow head that points to the right.</summary>
    public static Skin Pointer(Vector2 size, Tone tone) =>
        Whole(
            "pointer",
            size,
            tone,
            4,
            (c, r, t) =>
            {
                using SKPath tip = Polygon(new(0, 0), new(r.Right, r.MidY), new(0, r.Bottom));
                // Drawn before the fill, so only its outer 3 remain, within the margin of 4.
                c.Trace(tip, Pen(t.Contour, 6));
                c.Trace(tip, Fill(t.Body));
            }
        );

    /// <summary>The strip of sea on which the ship makes her way.</summary>
    public static Painter Water(bool moving) =>
        (size, tone) =>
            Whole(
                $"water {moving}",
                size,
                tone,
                4,
                (c, r, _) =>
                {
                    c.Framed(r, r.Height / 2, 2.5f, Night, Hex(0x57CFF5), Hex(0x1E8FD6), Hex(0x1566AE));
                    using var waves = new SKPathBuilder();
                    // Arches 18 long repeat every 21 units. On a box 100 wide there are five, and
                    // the last, from 90 to 108, is cut by the clip.
                    for (int i = 0; i * 21 < r.Right; i++)
                    {
                        float x = 6 + i * 21;
                        // Odd waves stand at 1.04 of the height, just under the foot, so only
                        // their crests, 4.5 higher, peep in as a second row.
                        float y = r.Height * (0.54f + i % 2 * 0.5f);
                        waves.MoveTo(x, y);
                        waves.QuadTo(x + 9, y - 9, x + 18, y);
                    }
                    using SKPath crests = waves.Detach();
                    c.Clip(r, r.Height / 2, () => c.Trace(crests, Pen(White.WithAlpha((byte)(moving ? 170 : 90)), 4)));
                    // Painted after the waves, so that the shade falls on them too.
                    c.Hollow(r, r.Height / 2, 5, 0.4f, Deep);
                }
            );

    private static SKColor[] Brass => [Hex(0xFFF3A8), Hex(0xFFC233), Hex(0xD97D17)];

    /// <summary>
    /// The turn is a share of a full circle: 0 lies to the right and 0.25 at the foot, because y
    /// grows downwards.
    /// </summary>
    private static SKPoint Around(SKRect r, float turn, float radius) =>
        new(r.MidX + radius * MathF.Cos(turn * MathF.Tau), r.MidY + radius * MathF.Sin(turn * MathF.Tau));
}
